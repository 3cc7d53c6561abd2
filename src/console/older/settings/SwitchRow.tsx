/*
 * Draws a labelled switch with its explanation. Leaving out onChange is what makes it read-only:
 * the switch is then disabled, and the optional call does nothing should a change still arrive.
 */
import { ToggleSwitch } from "../../../staff/kit/ToggleSwitch";

type SwitchRowProps = {
  label: string;
  text: string;
  isOn: boolean;
  /** Without it, the row only shows the state. */
  onChange?: (isOn: boolean) => void;
};

export const SwitchRow = ({ label, text, isOn, onChange }: SwitchRowProps) => (
  <div className="flex items-center justify-between gap-4 py-2">
    <div className="min-w-0">
      <p className="font-semibold text-console-heading">{label}</p>
      <p className="text-console-muted text-xs">{text}</p>
    </div>
    <ToggleSwitch
      label={label}
      isOn={isOn}
      disabled={!onChange}
      onChange={(next) => onChange?.(next)}
    />
  </div>
);
