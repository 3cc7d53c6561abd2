/*
 * Offers the status, snooze, assignment and AI switch of a conversation in one scrolling row. Each
 * control sends a change through `actions.change` and keeps no state of its own, so what it shows
 * comes from the thread. All of them are disabled while any action runs. `assignees` builds the
 * choices for the assignment and `assignment` turns the chosen one back into a change.
 */
import type { SnoozeHours } from "../../../../chat/inbox/agent-operations";
import type { InboxThread } from "../../../../chat/inbox/inbox-thread";
import type { InboxTeamMember } from "../../../../chat/inbox/live-inbox";
import { formatDateTime } from "../../../../lib/time-text";
import { Select } from "../../../../widgets/Select";
import type { InboxMember } from "../inbox-member";
import { ThreadButton } from "./ThreadButton";
import type { ThreadActions } from "./use-thread-actions";

/**
 * Hours that are sent as they are: 72 is 3 × 24 and 168 is 7 × 24, while "Tomorrow" is a fixed 20
 * hours and not a time of day.
 */
const SNOOZES: readonly (readonly [hours: SnoozeHours, label: string])[] = [
  [1, "1 hour"],
  [4, "4 hours"],
  [20, "Tomorrow"],
  [72, "3 days"],
  [168, "1 week"],
];

type ThreadToolsProps = { thread: InboxThread; member: InboxMember; actions: ThreadActions };

/** Status of a conversation, and the member who handles it. */
export function ThreadTools({ thread, member, actions }: ThreadToolsProps) {
  // The selects and the plain AI button need this check themselves; `ThreadButton` has its own.
  const isBusy = actions.running !== "";
  // Built on every render but used only when the status is snoozed. It then becomes the label of
  // the blank option, which stays selected because the snooze select always has an empty value.
  // Choosing that blank option changes nothing.
  const snoozed = `Snoozed till ${formatDateTime(thread.snoozeUntil)}`;
  return (
    <div className="zm-admin-scroll relative flex items-center gap-2 overflow-x-auto border-line border-b px-3 py-0.5 [&_select]:w-auto! [&_select]:pr-7! [&_select]:pl-2! md:[&_select]:text-xs!">
      {thread.status === "resolved" ? (
        <ThreadButton
          actions={actions}
          name="reopen"
          onClick={() => actions.change("reopen", { status: "open" })}
        >
          Reopen
        </ThreadButton>
      ) : (
        <ThreadButton
          actions={actions}
          name="resolve"
          onClick={() => actions.change("resolve", { status: "resolved", attention: false })}
        >
          Resolve
        </ThreadButton>
      )}
      <Select
        className="shrink-0"
        aria-label="Snooze"
        disabled={isBusy}
        value=""
        options={[
          ["", thread.status === "snoozed" ? snoozed : "Snooze…"],
          ...SNOOZES.map(([hours, label]) => [String(hours), label] as const),
        ]}
        onChange={(hours) =>
          hours && actions.change("snooze", { snoozeHours: Number(hours) as SnoozeHours })
        }
      />
      <Select
        className="shrink-0"
        aria-label="Assign to"
        disabled={isBusy}
        value={thread.assignedTo ?? ""}
        options={assignees(thread, member)}
        onChange={(uid) => actions.change("assign", assignment(uid, member))}
      />
      {thread.aiOff ? (
        <span className="shrink-0 px-1 text-console-muted text-xs">AI off in this chat</span>
      ) : (
        <button
          type="button"
          disabled={isBusy}
          onClick={() => actions.change("ai-off", { aiOff: true })}
          className="w-26 shrink-0 text-left text-[11px] text-console-muted leading-tight underline underline-offset-2 hover:text-console-heading disabled:opacity-50 pointer-coarse:min-h-11"
        >
          Turn AI off here (spam / private)
        </button>
      )}
    </div>
  );
}

function assignees(
  { assignedTo, assignedName }: InboxThread,
  { uid, shortName, team }: InboxMember,
) {
  const others = team.filter((one) => one.uid !== uid);
  // An assigned person can be absent from the team list. With me as A, a team of A and B, and a
  // thread assigned to C, C is added as an extra option; without it the select would have no
  // option for its value.
  const isKnown = !assignedTo || [uid, ...others.map((one) => one.uid)].includes(assignedTo);
  const unknown: InboxTeamMember[] = isKnown
    ? []
    : [{ uid: assignedTo, name: assignedName ?? "Team member" }];
  // The member comes first as "Me" and was filtered out of the others, so they aren't listed
  // twice.
  return [
    ["", "Not assigned"],
    [uid, `Me (${shortName})`],
    ...[...others, ...unknown].map((one) => [one.uid, one.name] as const),
  ] as const;
}

function assignment(to: string, { uid, shortName, team }: InboxMember) {
  // The empty choice is sent as null with an empty name, which clears both fields together.
  if (!to) return { assignTo: null, assignName: "" };
  // The member's own entry is saved under the short name, not as the "Me (…)" label, since other
  // staff see this name too.
  const name = to === uid ? shortName : team.find((one) => one.uid === to)?.name;
  return { assignTo: to, assignName: name ?? "Team" };
}
