/*
 * Lists users in a table where role, trust level and status can be changed in place. It holds no
 * state: a select or step button hands the row's user and the wanted change to the parent, which
 * saves it and passes in new rows. The colours follow the value shown, so they change together
 * with it.
 */
import { isClosed, type OlderUser, type UserChanges } from "../../../older/user-account";
import { ProgressBar } from "../../../staff/kit/ProgressBar";
import { Select } from "../../../widgets/Select";
import type { Column } from "../../../widgets/Table";
import { Table } from "../../../widgets/Table";
import { IconButton } from "../IconButton";
import { UserPicture } from "./UserPicture";
import { ROLES, STATUSES, TRUST_LEVELS, toneOf, withStoredChoice } from "./user-choices";
import { rowSteps, type UserStep } from "./user-steps";

type UserTableProps = {
  users: OlderUser[];
  onOpen: (user: OlderUser) => void;
  /**
   * Called with one field at a time, as soon as a choice is made.
   */
  onChange: (user: OlderUser, changes: UserChanges) => void;
  /**
   * The step's question hasn't been asked yet when this is called.
   */
  onStep: (user: OlderUser, step: UserStep) => void;
};

/**
 * Called as a cell function, so it takes the user itself and not a props object. Closed accounts
 * are dimmed.
 */
const Person = (user: OlderUser) => (
  <span className={`flex items-center gap-3 ${isClosed(user.status) ? "opacity-60" : ""}`}>
    <UserPicture user={user} className="size-10 text-sm" />
    <span className="wrap-anywhere min-w-0 md:min-w-28">
      <b className="block">{user.fullName || "—"}</b>
      <span className="font-normal text-console-muted text-xs">{user.email}</span>
    </span>
  </span>
);

export function UserTable({ users, onOpen, onChange, onStep }: UserTableProps) {
  /** A select that saves at once. */
  const chosen = (
    user: OlderUser,
    label: string,
    field: "role" | "trustLevel" | "status",
    choices: typeof ROLES,
  ) => {
    // An empty field shows the first choice, such as "new" for a missing trust level. This is
    // display only; nothing is saved until someone chooses.
    const value = user[field] || choices[0]?.[0] || "";
    // The colour travels through a custom property, because the class has to reach the select
    // nested inside. The cast is there because React's style type doesn't list custom properties.
    return (
      <span
        className="block w-32 [&_select]:font-semibold [&_select]:text-(--tone)! [&_select]:text-xs!"
        style={{ "--tone": toneOf(value).color } as object}
      >
        <Select
          aria-label={`${label} of ${user.fullName || user.email}`}
          value={value}
          options={withStoredChoice(choices, value)}
          onChange={(next) => onChange(user, { [field]: next })}
        />
      </span>
    );
  };

  const columns: Column<OlderUser>[] = [
    { head: "User Profile", cell: Person },
    { head: "Role", cell: (user) => chosen(user, "Role", "role", ROLES) },
    { head: "Contact", cell: ({ phone }) => phone || "No phone" },
    {
      head: "Trust",
      // Only a null score leaves out the bar; a score of 0 still draws one.
      cell: (user) => (
        <span className="grid gap-1">
          {chosen(user, "Trust", "trustLevel", TRUST_LEVELS)}
          {user.trustScore !== null && (
            <ProgressBar
              value={user.trustScore}
              max={100}
              color={toneOf(user.trustLevel || "new").color}
            />
          )}
        </span>
      ),
    },
    { head: "Status", cell: (user) => chosen(user, "Status", "status", STATUSES) },
    {
      head: "Actions",
      // Labels can serve as keys, because the steps of one row never share a label.
      cell: (user) => (
        <span className="flex">
          {rowSteps(user).map((step) => (
            <IconButton
              key={step.label}
              title={step.label}
              Icon={step.Icon}
              onClick={() => onStep(user, step)}
            />
          ))}
        </span>
      ),
    },
  ];

  return (
    <Table
      rows={users}
      rowKey={({ id }) => id}
      columns={columns}
      onOpen={onOpen}
      isDense
      empty="No users found"
    />
  );
}
