import { EditConflictNotice, type EditConflictNoticeProps } from "../../widgets/EditConflictNotice";
import { BUTTON_SECONDARY_CLASS } from "./button-classes";

/** Shows what a colleague has saved while this form was open. */
export const ChangedByColleague = (props: Omit<EditConflictNoticeProps, "look">) => (
  <EditConflictNotice {...props} look={BUTTON_SECONDARY_CLASS} />
);
