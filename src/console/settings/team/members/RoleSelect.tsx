import { INPUT_CLASS } from "../../../../staff/kit/button-classes";
import type { AdminRole } from "../../../../staff/records";

type RoleSelectProps = {
  label: string;
  roles: readonly AdminRole[];
  /** Id of the selected role. */
  value: string;
  /** Label of the empty choice. */
  none: string;
  disabled?: boolean;
  onChange: (roleId: string) => void;
  className?: string;
};

export function RoleSelect({
  label,
  roles,
  value,
  none,
  disabled,
  onChange,
  className = "",
}: RoleSelectProps) {
  const isKnown = roles.some(({ id }) => id === value);
  return (
    <select
      aria-label={label}
      value={isKnown ? value : ""}
      disabled={disabled}
      onChange={({ target }) => onChange(target.value)}
      className={`${INPUT_CLASS} ${className}`}
    >
      {!isKnown && (
        <option value="" disabled>
          {none}
        </option>
      )}
      {roles.map(({ id, name }) => (
        <option key={id} value={id}>
          {name}
        </option>
      ))}
    </select>
  );
}
