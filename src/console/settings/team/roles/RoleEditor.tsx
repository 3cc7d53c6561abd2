import { type FormEvent, useState } from "react";
import { FormButtons } from "../../../../staff/kit/FormButtons";
import { FormText } from "../../../../staff/kit/FormText";
import type { AdminRole } from "../../../../staff/records";
import type { PermissionMap } from "../../../../staff/rules";
import type { TeamPage } from "../team-pages";
import { PermissionMatrix } from "./PermissionMatrix";

type RoleEditorProps = {
  page: TeamPage;
  /** The role as it is stored, or what a new one starts from. */
  role: Pick<AdminRole, "name" | "permissions">;
  saveText: string;
  saving: boolean;
  onSave: (name: string, permissions: Partial<PermissionMap>) => void;
  onCancel: () => void;
};

export function RoleEditor({ page, role, saveText, saving, onSave, onCancel }: RoleEditorProps) {
  // Another owner may save the same role meanwhile: only what is changed here is laid over it.
  const [typedName, setTypedName] = useState<string | null>(null);
  const [changes, setChanges] = useState<Partial<PermissionMap>>({});
  const name = typedName ?? role.name;
  const permissions = { ...role.permissions, ...changes };

  function submit(event: FormEvent) {
    event.preventDefault();
    if (name.trim()) onSave(name, permissions);
  }

  return (
    <form onSubmit={submit} className="grid grid-cols-1 gap-4">
      <FormText
        label="Role Name"
        placeholder={page.roleExample}
        autoFocus={!role.name}
        value={name}
        onChange={setTypedName}
      />
      <PermissionMatrix
        permissions={permissions}
        focus={page.focus}
        onChange={(section, level) => setChanges({ ...changes, [section]: level })}
      />
      <FormButtons busy={saving} busyText="Saving…" disabled={!name.trim()} onClose={onCancel}>
        {saveText}
      </FormButtons>
    </form>
  );
}
