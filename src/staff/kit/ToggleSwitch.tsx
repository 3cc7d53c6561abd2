/**
 * An on/off switch made from a button, whose state is held by the caller.
 */
type ToggleSwitchProps = {
  label: string;
  title?: string;
  isOn: boolean;
  disabled?: boolean;
  /** Receives the new state. */
  onChange: (isOn: boolean) => void;
};

/**
 * A press reports the opposite of `isOn` and changes nothing by itself, so the knob moves only
 * when the caller passes the new value. The button has no text, hence `aria-label`.
 */
export const ToggleSwitch = ({ label, title, isOn, disabled, onChange }: ToggleSwitchProps) => (
  <button
    type="button"
    role="switch"
    aria-checked={isOn}
    aria-label={label}
    title={title}
    disabled={disabled}
    onClick={() => onChange(!isOn)}
    className={`relative block h-5 w-9 shrink-0 rounded-full transition-colors disabled:opacity-50 pointer-coarse:after:absolute pointer-coarse:after:-inset-3 ${isOn ? "bg-accent" : "bg-line-strong"}`}
  >
    <span
      className={`absolute top-0.5 left-0.5 size-4 rounded-full bg-white transition-transform ${isOn ? "translate-x-4" : ""}`}
    />
  </button>
);
