/*
 * Brings together the user list, its filters, the table and the profile drawer. Rows come from the
 * users hook with pending edits already applied, pass through the filter and are split into open
 * and closed accounts. Changes from the table and the drawer take the same path: an optional
 * question, the save, then a message with the result. The drawer is found by id among the current
 * rows, so it shows edits as soon as the table does.
 */
import { UserPlus } from "lucide-react";
import { useMemo, useState } from "react";
import { Link } from "react-router";
import { useAddressChoices, useAddressText } from "../../../base/address-choices";
import { consolePaths } from "../../../base/paths";
import type { Result } from "../../../lib/result";
import {
  filterUsers,
  isClosed,
  type OlderUser,
  type UserChanges,
} from "../../../older/user-account";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { DeskNotice, toMessage, useDeskMessage } from "../../../staff/kit/DeskNotice";
import { QueueSearch } from "../../../staff/kit/QueueSearch";
import { Checkbox } from "../../../widgets/Checkbox";
import { Select } from "../../../widgets/Select";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { UserProfileCard } from "./UserProfileCard";
import { UserTable } from "./UserTable";
import { useUsers } from "./use-users";
import type { UserStep } from "./user-steps";

const ROLE_FILTER = [
  ["all", "All Roles"],
  ["admin", "Admins"],
] as const;

/** All accounts, with the roles and trust levels of the older pages. */
export function UsersManagement() {
  const users = useUsers();
  // The checkbox is kept as the word "yes" or "no", because these choices are texts.
  const [filter, choose] = useAddressChoices({ q: "", role: "all", blocked: "no" });
  // Holds an id and not a user object, which would go stale after the next update.
  const [openId, setOpenId] = useAddressText("user");
  const [message, report] = useDeskMessage();
  const [showsClosed, setShowsClosed] = useState(false);

  const shown = useMemo(() => filterUsers(users.rows, filter), [users.rows, filter]);
  // Split after filtering, so the button counts matching accounts only: with five matches of which
  // two are closed, it says "completed (2)", while the subtitle still counts all five.
  const closed = shown.filter(({ status }) => isClosed(status));
  const open = shown.filter(({ status }) => !isClosed(status));
  // Searched in all rows, not in the filtered ones. Otherwise the drawer would vanish when an edit
  // makes the user drop out of the filter. An id without a row simply opens no drawer.
  const profile = users.rows.find(({ id }) => id === openId);

  // Takes a save that is already running. A refusal arrives as a result and not as an exception,
  // so callers that wait for this continue in both cases.
  const saving = async (save: Promise<Result>) => report(toMessage(await save, "✓ Saved"));
  const change = ({ id }: OlderUser, changes: UserChanges) => saving(users.save(id, changes));
  // Steps without a question, such as Suspend, are saved at once. Declining a question leaves
  // everything unchanged.
  async function take(user: OlderUser, { question, changes }: UserStep) {
    if (!question || window.confirm(question)) await change(user, changes);
  }

  // Shown in one place at a time: inside the drawer while a profile is open, otherwise on the
  // page.
  const notice = <DeskNotice message={message} onClose={() => report(null)} />;
  // Closed accounts are placed after the open ones when they are unfolded.
  return (
    <AdminFrame title="Users">
      <AdminPageHeader
        title="Users"
        subtitle={!users.loading && `${shown.length} / ${users.rows.length} users`}
        actions={
          <Link to={consolePaths.team} className={BUTTON_SECONDARY_CLASS}>
            <UserPlus size={15} aria-hidden="true" /> INVITE ADMIN
          </Link>
        }
      />
      {!profile && notice}
      <div className="flex flex-wrap items-center gap-x-4 gap-y-2">
        <QueueSearch
          q={filter.q}
          onQ={(q) => choose({ q })}
          placeholder="Search by name, email, or phone..."
        />
        <div className="min-w-36">
          <Select
            aria-label="Role"
            value={filter.role}
            options={ROLE_FILTER}
            onChange={(role) => choose({ role })}
          />
        </div>
        <Checkbox
          checked={filter.blocked === "yes"}
          onChange={(isTicked) => choose({ blocked: isTicked ? "yes" : "no" })}
        >
          🔴 Blocked Only
        </Checkbox>
      </div>
      <WhenLoaded of={users}>
        {closed.length > 0 && (
          <Button
            aria-expanded={showsClosed}
            className="justify-self-end"
            onClick={() => setShowsClosed(!showsClosed)}
          >
            {showsClosed ? "Hide" : "Show"} completed ({closed.length})
          </Button>
        )}
        <UserTable
          users={showsClosed ? [...open, ...closed] : open}
          onOpen={({ id }) => setOpenId(id)}
          onChange={change}
          onStep={take}
        />
      </WhenLoaded>
      {profile && (
        <UserProfileCard
          user={profile}
          notice={notice}
          onChange={(changes) => change(profile, changes)}
          onStep={(step) => take(profile, step)}
          onSave={saving}
          onClose={() => setOpenId("")}
        />
      )}
    </AdminFrame>
  );
}
