import { EditConflictNotice, type EditConflictNoticeProps } from "../../widgets/EditConflictNotice";
import { BUTTON_SECONDARY_CLASS } from "./button-classes";

/** What a colleague has saved while a form was open, in the console's look. */
export const ChangedByColleague = (props: Omit<EditConflictNoticeProps, "look">) => (
  <EditConflictNotice {...props} look={BUTTON_SECONDARY_CLASS} />
);
