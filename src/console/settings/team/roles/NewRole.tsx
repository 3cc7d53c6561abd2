/*
 * Offers the starting points for a new role: a blank one or one of the presets. Nothing is stored
 * here; a click hands a RoleStart to onStart, and the parent opens the editor with it.
 */
import { AdminCard } from "../../../../staff/kit/AdminCard";
import { Button } from "../../../../staff/kit/Button";
import { ROLE_PRESETS } from "../../../../staff/roles";
import { NO_PERMISSIONS, type PermissionMap } from "../../../../staff/rules";
import type { TeamPage } from "../team-pages";

/** Initial values of a new role. */
export type RoleStart = { name: string; permissions: PermissionMap; note: string };

/**
 * The permission map is handed on by reference, as are those of the presets, so whoever receives a
 * RoleStart must copy the map before changing it. RoleEditor does so by spreading it into a new
 * object.
 */
const BLANK: RoleStart = { name: "", permissions: NO_PERMISSIONS, note: "" };

type NewRoleProps = {
  page: TeamPage;
  onStart: (start: RoleStart) => void;
  onCancel: () => void;
};

/**
 * A preset's name is used twice, as the initial role name and inside the note from page.seeded.
 * Its id serves only as the React key and is not passed on, so the new role keeps no tie to the
 * preset.
 */
export const NewRole = ({ page, onStart, onCancel }: NewRoleProps) => (
  <AdminCard className="grid grid-cols-1 gap-3 p-4">
    <h3 className="text-console-heading">Start from…</h3>
    <StartButton
      title="Blank role (fully custom)"
      text={page.blankStart}
      onClick={() => onStart(BLANK)}
    />
    {ROLE_PRESETS.map(({ id, name, description, permissions }) => (
      <StartButton
        key={id}
        title={`Template: ${name}`}
        text={description}
        onClick={() => onStart({ name, permissions, note: page.seeded(name) })}
      />
    ))}
    <Button onClick={onCancel} className="justify-self-start">
      Cancel
    </Button>
  </AdminCard>
);

type StartButtonProps = { title: string; text: string; onClick: () => void };

/**
 * The explicit button type keeps a click from submitting a surrounding form, which is what a plain
 * button does by default.
 */
const StartButton = ({ title, text, onClick }: StartButtonProps) => (
  <button
    type="button"
    onClick={onClick}
    className="rounded-card border border-line px-4 py-3 text-left hover:bg-alt"
  >
    <span className="block font-semibold text-console-heading">{title}</span>
    <span className="block text-console-muted text-xs">{text}</span>
  </button>
);
