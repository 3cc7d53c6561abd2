/*
 * A form with an email, an optional name and a role, whose title, texts and action come from the
 * caller. On submit it checks the input, then runs the caller's action under a busy flag and
 * empties the text fields if that succeeded. Refused input goes to `report`; telling the outcome
 * of the action itself is left to the caller.
 */
import { type FormEvent, useState } from "react";
import { useBusy } from "../../../../lib/hooks";
import { refuse } from "../../../../lib/result";
import { AdminCard } from "../../../../staff/kit/AdminCard";
import { BUTTON_PRIMARY_CLASS } from "../../../../staff/kit/button-classes";
import type { AdminRole } from "../../../../staff/records";
import { BusyButton } from "../../../../widgets/BusyButton";
import { TextField } from "../../../../widgets/TextField";
import type { ReportResult } from "../use-team-message";
import { RoleSelect } from "./RoleSelect";

type AddMemberFormProps = {
  title: string;
  text?: string;
  placeholder: string;
  submitText: string;
  busyText: string;
  roles: readonly AdminRole[];
  report: ReportResult;
  /** Resolves to true if it succeeded. */
  onAdd: (email: string, role: AdminRole, name: string) => Promise<boolean>;
};

/** Adds an existing account to the team with a role. */
export function AddMemberForm({
  title,
  text,
  placeholder,
  submitText,
  busyText,
  roles,
  report,
  onAdd,
}: AddMemberFormProps) {
  // The role is kept as an id, with "" for none chosen, and is looked up in the current list when
  // the form is sent.
  const [email, setEmail] = useState("");
  const [name, setName] = useState("");
  const [roleId, setRoleId] = useState("");
  const { busy, run } = useBusy();

  function submit(event: FormEvent) {
    event.preventDefault();
    // A role that has left the list since it was picked is not found, and the form is refused as
    // if none had been chosen.
    const role = roles.find(({ id }) => id === roleId);
    const address = email.trim();
    // Checked before `run`, so a refusal never makes the button busy. An address of spaces alone
    // is empty after the trim and is refused too.
    if (!address || !role) return report(refuse("Enter an email and pick a role."));
    run(async () => {
      // On failure everything typed stays, ready for another try.
      if (!(await onAdd(address, role, name))) return;
      setEmail("");
      // The role is not reset, so several people can be added to the same one in a row.
      setName("");
    });
  }

  return (
    <AdminCard>
      <form aria-label={title} onSubmit={submit} className="grid grid-cols-1 gap-2">
        <h2 className="text-base text-console-heading">{title}</h2>
        {text && <p className="text-console-muted">{text}</p>}
        <TextField
          type="email"
          aria-label="Email"
          placeholder={placeholder}
          autoComplete="off"
          value={email}
          onChange={setEmail}
        />
        <TextField
          aria-label="Name"
          placeholder="Name that colleagues see (optional)"
          autoComplete="off"
          maxLength={60}
          value={name}
          onChange={setName}
        />
        <RoleSelect
          label="Role"
          none="Select role…"
          roles={roles}
          value={roleId}
          onChange={setRoleId}
        />
        <BusyButton
          type="submit"
          busy={busy}
          busyText={busyText}
          look={BUTTON_PRIMARY_CLASS}
          className="justify-self-start"
        >
          {submitText}
        </BusyButton>
      </form>
    </AdminCard>
  );
}
