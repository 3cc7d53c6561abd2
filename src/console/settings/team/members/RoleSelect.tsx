/*
 * Renders a dropdown of roles whose options carry the role ids and show the role names. The extra
 * choice labelled by none exists only while value matches no role, so a user cannot switch from a
 * real role back to it.
 */
import type { AdminRole } from "../../../../staff/records";
import { Select } from "../../../../widgets/Select";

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
  className,
}: RoleSelectProps) {
  // With roles A and B, a value of B offers just A and B; a value of C, perhaps a deleted role,
  // puts the none choice first and selects it.
  const isKnown = roles.some(({ id }) => id === value);
  return (
    <Select
      aria-label={label}
      value={isKnown ? value : ""}
      disabled={disabled}
      options={[
        ...(isKnown ? [] : [["", none] as const]),
        ...roles.map(({ id, name }) => [id, name] as const),
      ]}
      onChange={onChange}
      className={className}
    />
  );
}
