/*
 * Edits the name and permission map of a role, whether it is new or already stored; the caller
 * decides through onSave what saving means. The role prop feeds useRecordForm, the fields display
 * form.typed, and input goes back through form.change. On submit, form.save supplies the edit that
 * is passed to onSave next to the typed values.
 */
import type { FormEvent } from "react";
import { useRecordForm } from "../../../../base/use-record-form";
import { useBusy } from "../../../../lib/hooks";
import type { Edit } from "../../../../lib/record-edit";
import type { Result } from "../../../../lib/result";
import { ChangedByColleague } from "../../../../staff/kit/ChangedByColleague";
import { FormButtons } from "../../../../staff/kit/FormButtons";
import type { RoleFields } from "../../../../staff/roles";
import { PERMISSION_SECTION_LABELS, PERMISSION_SECTIONS } from "../../../../staff/rules";
import { TextField } from "../../../../widgets/TextField";
import type { TeamPage } from "../team-pages";
import { PermissionMatrix } from "./PermissionMatrix";

type RoleEditorProps = {
  page: TeamPage;
  /** The stored role, or the initial values of a new one. */
  role: RoleFields;
  saveText: string;
  /** Receives the typed role and its changes. */
  onSave: (role: RoleFields, edit: Edit<RoleFields>) => Promise<Result<unknown>>;
  onCancel: () => void;
};

/**
 * Labels for ChangedByColleague, keyed by field path. A section gets a dotted key such as
 * permissions.marketplace, because permissions is a nested map inside the form's record.
 */
const NAMES = {
  name: "Role Name",
  ...Object.fromEntries(
    PERMISSION_SECTIONS.map((section) => [
      `permissions.${section}`,
      PERMISSION_SECTION_LABELS[section],
    ]),
  ),
};

export function RoleEditor({ page, role, saveText, onSave, onCancel }: RoleEditorProps) {
  // Only the two editable fields are picked out. The object passed as role can carry more, such as
  // the note of a RoleStart or the id of a stored role, and that must not become part of the form.
  const form = useRecordForm<RoleFields>(
    { name: role.name, permissions: role.permissions },
    `role ${role.name}`,
  );
  // Changing one level sends a whole new map: the current one is spread and a single section
  // overwritten, so the other sections keep their typed levels.
  const { name, permissions } = form.typed;
  const { busy, run } = useBusy();

  // The typed values are discarded first, because the parent's onCancel takes this editor off the
  // page.
  function cancel() {
    form.discard();
    onCancel();
  }

  function submit(event: FormEvent) {
    // Without this the browser would submit the form itself and load a new page.
    event.preventDefault();
    // A name made only of spaces is empty after trimming and ends the submit here, matching the
    // condition that disables the button.
    if (!name.trim()) return;
    run(async () => {
      await form.save((edit) => onSave(form.typed, edit));
    });
  }

  return (
    <form onSubmit={submit} className="grid grid-cols-1 gap-4">
      <TextField
        label="Role Name"
        placeholder={page.roleExample}
        autoFocus={!role.name}
        value={name}
        onChange={(next) => form.change({ name: next })}
      />
      <PermissionMatrix
        permissions={permissions}
        focus={page.focus}
        onChange={(section, level) =>
          form.change({ permissions: { ...permissions, [section]: level } })
        }
      />
      <ChangedByColleague form={form} names={NAMES} />
      <FormButtons busy={busy} busyText="Saving…" disabled={!name.trim()} onClose={cancel}>
        {saveText}
      </FormButtons>
    </form>
  );
}
