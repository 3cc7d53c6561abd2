/*
 * Lists the roles and lets the user create, edit and delete them. Two independent states drive the
 * view: newRole leads from the button through the choice of a start to the editor, and editedId
 * replaces one card by an editor. Saving in either editor runs a handler here that calls the staff
 * module, reports the outcome, closes the editor if report returns a truthy value, and returns the
 * result to the editor's form.
 */
import { Plus } from "lucide-react";
import { useState } from "react";
import type { Edit } from "../../../../lib/record-edit";
import type { LiveList } from "../../../../platform/live";
import { AdminCard } from "../../../../staff/kit/AdminCard";
import { Button } from "../../../../staff/kit/Button";
import { EmptyCard } from "../../../../staff/kit/EmptyCard";
import type { AdminRole } from "../../../../staff/records";
import { createAdminRole, type RoleFields, updateAdminRole } from "../../../../staff/roles";
import { WhenLoaded } from "../../../../widgets/WhenLoaded";
import { countOrPlaceholder } from "../count-or-placeholder";
import type { TeamPage } from "../team-pages";
import type { ReportResult } from "../use-team-message";
import { NewRole, type RoleStart } from "./NewRole";
import { RoleCard } from "./RoleCard";
import { RoleEditor } from "./RoleEditor";

type RolesTabProps = { page: TeamPage; roles: LiveList<AdminRole>; report: ReportResult };

export function RolesTab({ page, roles, report }: RolesTabProps) {
  // Null shows the New Role button, "choosing" shows the list of starts, and a RoleStart opens the
  // editor filled with it. The value "choosing" has to be excluded before newRole is used as an
  // object.
  const [newRole, setNewRole] = useState<RoleStart | "choosing" | null>(null);
  // Holds one id, so opening a second role for editing closes the editor of the first. If the role
  // with this id leaves the list, no row matches and no editor is shown.
  const [editedId, setEditedId] = useState<string | null>(null);

  // Only the message trims the name; createAdminRole gets it as typed. For " Cook " the message
  // speaks of "Cook", while the call receives the spaces too.
  async function create({ name, permissions }: RoleFields) {
    const created = await createAdminRole(name, permissions);
    // A failed creation leaves newRole as it is, so the editor stays open and the user can try
    // again.
    if (report(created, `Role "${name.trim()}" created.`)) setNewRole(null);
    // The result must be returned even though it has been reported, because form.save in
    // RoleEditor waits for the outcome of onSave.
    return created;
  }
  // Only the edit is sent to the stored role, not the full typed record. The name is here just for
  // the message, which page.roleUpdated words for the current page.
  async function update(id: string, name: string, edit: Edit<RoleFields>) {
    const updated = await updateAdminRole(id, edit);
    if (report(updated, page.roleUpdated(name.trim()))) setEditedId(null);
    return updated;
  }

  return (
    <>
      <div className="flex flex-wrap items-center justify-between gap-2">
        <h2 className="text-base text-console-heading">
          Roles ({countOrPlaceholder(roles, roles.rows.length)})
        </h2>
        {!newRole && (
          <Button primary onClick={() => setNewRole("choosing")}>
            {page.hasIcons ? <Plus size={15} aria-hidden="true" /> : "+"} New Role
          </Button>
        )}
      </div>
      {newRole === "choosing" && (
        <NewRole page={page} onStart={setNewRole} onCancel={() => setNewRole(null)} />
      )}
      {newRole && newRole !== "choosing" && (
        <AdminCard>
          {newRole.note && <p className="mb-3 text-console-muted">{newRole.note}</p>}
          <RoleEditor
            page={page}
            role={newRole}
            saveText="Create Role"
            onSave={create}
            onCancel={() => setNewRole(null)}
          />
        </AdminCard>
      )}
      <WhenLoaded
        of={roles}
        failure="Could not load the roles."
        empty={!newRole && <EmptyCard text="No roles yet — create one to invite a sub-admin." />}
      >
        {roles.rows.map((role) =>
          role.id === editedId ? (
            <AdminCard key={role.id}>
              <RoleEditor
                page={page}
                role={role}
                saveText="Save Role"
                onSave={({ name }, edit) => update(role.id, name, edit)}
                onCancel={() => setEditedId(null)}
              />
            </AdminCard>
          ) : (
            <RoleCard
              key={role.id}
              page={page}
              role={role}
              report={report}
              onEdit={() => setEditedId(role.id)}
            />
          ),
        )}
      </WhenLoaded>
    </>
  );
}
