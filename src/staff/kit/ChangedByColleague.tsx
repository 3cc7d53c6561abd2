import { ChangedMeanwhile, type ChangedMeanwhileProps } from "../../widgets/ChangedMeanwhile";
import { BUTTON_SECONDARY_CLASS } from "./button-classes";

/** What a colleague has saved while a form was open, in the console's look. */
export const ChangedByColleague = (props: Omit<ChangedMeanwhileProps, "look">) => (
  <ChangedMeanwhile {...props} look={BUTTON_SECONDARY_CLASS} />
);
