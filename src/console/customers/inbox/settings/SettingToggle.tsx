/*
 * Draws one setting as a checkbox with a bold label; it keeps no state and reports clicks through
 * onChange.
 */
import { Checkbox } from "../../../../widgets/Checkbox";

type SettingToggleProps = {
  label: string;
  hint: string;
  checked: boolean;
  disabled: boolean;
  onChange: (checked: boolean) => void;
};

export const SettingToggle = ({ label, hint, onChange, ...box }: SettingToggleProps) => (
  <Checkbox {...box} hint={hint} onChange={onChange}>
    <b className="text-console-heading">{label}</b>
  </Checkbox>
);
