/*
 * Renders one row of radio buttons per permission section, from which one level is chosen. It
 * holds no choice of its own: a click goes up through onChange with the section and the level, and
 * the row changes once the parent passes a new permissions map. The order of rows and of levels
 * follows the imported constants.
 */
import { useId } from "react";
import {
  PERMISSION_SECTION_LABELS,
  PERMISSION_SECTIONS,
  type PermissionLevel,
  type PermissionMap,
  type PermissionSection,
} from "../../../../staff/rules";
import { LEVEL_COLORS, PERMISSION_LEVELS } from "../level-colors";

type PermissionMatrixProps = {
  permissions: Partial<PermissionMap>;
  /**
   * Highlights the row of this section; with null no row is highlighted. It has no effect on which
   * sections can be changed.
   */
  focus: PermissionSection | null;
  onChange: (section: PermissionSection, level: PermissionLevel) => void;
};

export const PermissionMatrix = ({ permissions, focus, onChange }: PermissionMatrixProps) => (
  <div className="grid grid-cols-1 gap-x-6 xl:grid-cols-2">
    {PERMISSION_SECTIONS.map((section) => (
      <SectionLevel
        key={section}
        label={PERMISSION_SECTION_LABELS[section]}
        isFocus={section === focus}
        value={permissions[section]}
        onChange={(level) => onChange(section, level)}
      />
    ))}
  </div>
);

type SectionLevelProps = {
  label: string;
  isFocus: boolean;
  /**
   * Undefined means that the map has no entry for this section. No radio button is checked then,
   * while RoleCard reads the same gap as "none".
   */
  value: PermissionLevel | undefined;
  onChange: (level: PermissionLevel) => void;
};

/**
 * The real inputs are transparent but cover their labels, so clicks, keyboard control and focus
 * still work natively. What the user sees comes from the label: inline colours for the chosen
 * level, and styles that react to the checked and focused input.
 */
function SectionLevel({ label, isFocus, value, onChange }: SectionLevelProps) {
  // Radio buttons of one name within a form exclude each other, so a name shared between rows
  // would let one section clear another. A generated id keeps the rows apart, also when two
  // matrices are on the page.
  const name = useId();
  return (
    <div
      role="radiogroup"
      aria-label={label}
      className={`flex items-center justify-between gap-3 border px-2 py-1.5 ${isFocus ? "rounded-card border-accent bg-accent-surface" : "border-transparent border-b-line"}`}
    >
      <span className="min-w-0">{label}</span>
      <span className="flex shrink-0 gap-1">
        {PERMISSION_LEVELS.map((level) => (
          <label
            key={level}
            className="relative inline-flex min-h-8 cursor-pointer items-center rounded-full border border-line bg-white px-2.5 font-bold text-[11px] text-console-muted uppercase has-checked:border-current has-focus-visible:outline-2 has-focus-visible:outline-focus pointer-coarse:min-h-11"
            style={
              level === value
                ? { background: LEVEL_COLORS[level].bg, color: LEVEL_COLORS[level].color }
                : undefined
            }
          >
            <input
              type="radio"
              name={name}
              checked={level === value}
              onChange={() => onChange(level)}
              className="absolute inset-0 cursor-pointer opacity-0"
            />
            {level}
          </label>
        ))}
      </span>
    </div>
  );
}
