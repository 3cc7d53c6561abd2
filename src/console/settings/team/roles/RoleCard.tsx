/*
 * Shows one role as a card with a pill for each section it grants, and buttons to edit or delete
 * it. Editing is only signalled through onEdit, since the parent swaps the card for an editor.
 * Deleting is done here, after a confirmation, and its outcome goes to report; the card itself
 * goes away when the parent stops passing the role.
 */
import { AdminCard } from "../../../../staff/kit/AdminCard";
import { Button } from "../../../../staff/kit/Button";
import { Pill } from "../../../../staff/kit/Pill";
import type { AdminRole } from "../../../../staff/records";
import { deleteAdminRole } from "../../../../staff/roles";
import {
  PERMISSION_SECTION_LABELS,
  PERMISSION_SECTIONS,
  type PermissionLevel,
} from "../../../../staff/rules";
import { BinButton } from "../BinButton";
import { LEVEL_COLORS } from "../level-colors";
import type { TeamPage } from "../team-pages";
import type { ReportResult } from "../use-team-message";

type RoleCardProps = { page: TeamPage; role: AdminRole; report: ReportResult; onEdit: () => void };

export function RoleCard({ page, role, report, onEdit }: RoleCardProps) {
  const { id, name, permissions } = role;
  // Walks the known sections rather than the keys of the map, which gives every card the same pill
  // order. Returning an empty array from flatMap drops a section, so filtering and mapping happen
  // in one pass.
  const held = PERMISSION_SECTIONS.flatMap((section) => {
    // A missing entry and an explicit "none" are treated alike. A role whose only other level is
    // on marketplace yields one pill, and a role with nothing but gaps and "none" gets the
    // sentence that no permissions are set.
    const level: PermissionLevel = permissions[section] ?? "none";
    return level === "none" ? [] : [{ section, level }];
  });

  async function remove() {
    // Declining the dialog ends here, before the delete call is made.
    if (!window.confirm(page.askToDeleteRole(name))) return;
    report(await deleteAdminRole(id), `Role "${name}" deleted.`);
  }

  return (
    <AdminCard>
      <div className="flex flex-wrap items-center justify-between gap-2">
        <h3 className="wrap-anywhere min-w-0 text-base text-console-heading">{name}</h3>
        <div className="flex gap-2">
          <Button aria-label={`Edit ${name}`} onClick={onEdit}>
            Edit
          </Button>
          <BinButton word="Delete" name={name} hasIcon={page.hasIcons} onClick={remove} />
        </div>
      </div>
      {held.length > 0 ? (
        <ul className="mt-2 flex flex-wrap gap-1.5">
          {held.map(({ section, level }) => (
            <li key={section}>
              <Pill
                wraps
                label={`${PERMISSION_SECTION_LABELS[section]}: ${level}`}
                {...LEVEL_COLORS[level]}
              />
            </li>
          ))}
        </ul>
      ) : (
        <p className="mt-2 text-console-muted">No permissions set.</p>
      )}
    </AdminCard>
  );
}
