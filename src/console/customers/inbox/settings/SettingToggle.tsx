import { CheckboxField } from "../../../../widgets/CheckboxField";

type SettingToggleProps = {
  label: string;
  hint: string;
  checked: boolean;
  disabled: boolean;
  onChange: (checked: boolean) => void;
};

export const SettingToggle = ({ label, hint, onChange, ...box }: SettingToggleProps) => (
  <CheckboxField {...box} hint={hint} onChange={({ target }) => onChange(target.checked)}>
    <b className="text-console-heading">{label}</b>
  </CheckboxField>
);
