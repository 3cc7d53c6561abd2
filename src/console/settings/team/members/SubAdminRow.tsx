/*
 * Shows one sub-admin with role and status, and offers to change the role, switch the status or
 * remove the member. Each action calls the staff module with the member's uid, passes the result
 * to report, and makes its announcement only if report returns a truthy value. What the row
 * displays comes from the member prop, not from the answers, so it changes when the parent passes
 * a new record.
 */
import { announce } from "../../../../base/announce";
import { formatDhakaDate } from "../../../../lib/dhaka-dates";
import { useBusy } from "../../../../lib/hooks";
import { ActionButton } from "../../../../staff/kit/ActionButton";
import { Pill } from "../../../../staff/kit/Pill";
import { changeAdminRole, removeAdmin, setAdminStatus } from "../../../../staff/members";
import type { AdminRole, AdminUser } from "../../../../staff/records";
import { BinButton } from "../BinButton";
import { LEVEL_COLORS } from "../level-colors";
import type { TeamPage } from "../team-pages";
import type { ReportResult } from "../use-team-message";
import { RoleSelect } from "./RoleSelect";

type SubAdminRowProps = {
  page: TeamPage;
  member: AdminUser;
  roles: readonly AdminRole[];
  report: ReportResult;
};

export function SubAdminRow({ page, member, roles, report }: SubAdminRowProps) {
  const { uid, email, shortId, roleId, status, createdAt } = member;
  const { busy, run } = useBusy();
  const isActive = status === "active";
  // A permission map without a marketplace entry counts as "none". The level is used only by the
  // pill, which appears when the page focuses on the marketplace.
  const level = member.permissions.marketplace ?? "none";

  // Going through run lets busy disable the dropdown while the change is under way. The dropdown
  // keeps showing the stored roleId until the record itself changes, so a refused change does not
  // leave the wrong role on display.
  const changeRole = (next: string) =>
    run(async () => {
      if (report(await changeAdminRole(uid, next))) announce(`The role of ${email} is changed.`);
    });
  async function toggle() {
    // Any status other than "active" leads to "active", and "active" leads to "disabled". The same
    // word ends the announcement, so it has to read well after "is".
    const next = isActive ? "disabled" : "active";
    if (report(await setAdminStatus(uid, next))) announce(`${email} is ${next}.`);
  }
  async function remove() {
    // The browser dialog blocks until it is answered; declining it returns before anything is
    // sent. The question comes from the page, since the two team pages word it differently.
    if (!window.confirm(page.askToRemove(email))) return;
    if (report(await removeAdmin(uid))) announce(`${email} is removed.`);
  }

  return (
    <li className="flex flex-wrap items-center gap-x-4 gap-y-2 py-3 last:pb-0">
      <div className="wrap-anywhere min-w-0 flex-1 basis-64">
        <p className="font-semibold text-console-heading">
          {email}{" "}
          <span className="font-mono font-normal text-console-muted text-xs">{shortId}</span>
        </p>
        <p className="text-console-muted">
          {roles.find(({ id }) => id === roleId)?.name ?? "—"} ·{" "}
          <span className={isActive ? "text-teal-deep" : "text-warning"}>{status}</span>
          {page.focus && createdAt && ` · added ${formatDhakaDate(createdAt)}`}
        </p>
        {page.focus === "marketplace" && (
          <Pill label={`Marketplace: ${level.toUpperCase()}`} {...LEVEL_COLORS[level]} />
        )}
      </div>
      <div className="flex flex-wrap items-center gap-2 max-md:w-full">
        <RoleSelect
          label={`Role of ${email}`}
          none="—"
          roles={roles}
          value={roleId}
          disabled={busy}
          onChange={changeRole}
          className="w-36! max-md:grow md:w-44!"
        />
        <ActionButton onClick={toggle}>{isActive ? "Disable" : "Enable"}</ActionButton>
        <BinButton word="Remove" name={email} hasIcon={page.hasIcons} onClick={remove} />
      </div>
    </li>
  );
}
