/*
 * Lists the planned messages and calls of a conversation and lets staff book new ones or close
 * those that wait for them. The rows come from a live hook, so neither booking nor closing touches
 * the list here: both send a call to the inbox agent, and the changed row arrives through the
 * hook. Errors, and the success of a booking, go to the panel's shared report. Each row keeps its
 * own typed outcome, and the booking form keeps its own fields.
 */
import { MessageCircle, Phone } from "lucide-react";
import { useState } from "react";
import type { FollowupHours } from "../../../../chat/inbox/agent-operations";
import { callInboxAgent } from "../../../../chat/inbox/call-inbox-agent";
import type { AgentFollowup, FollowupStatus } from "../../../../chat/inbox/followup";
import { useThreadFollowups } from "../../../../chat/inbox/live-inbox";
import { ignoreDoubleTaps } from "../../../../lib/ignore-double-taps";
import { ownValue } from "../../../../lib/records";
import { formatDateTime } from "../../../../lib/time-text";
import { type Report, toMessage } from "../../../../staff/kit/DeskNotice";
import { RadioGroup } from "../../../../widgets/RadioGroup";
import { Select } from "../../../../widgets/Select";
import { OneLineForm } from "./OneLineForm";
import { PanelSection } from "./PanelSection";

/**
 * The Record type makes the type checker ask for words whenever a status is added to
 * FollowupStatus.
 */
const FOLLOWUP_STATUS_WORDS: Record<FollowupStatus, string> = {
  pending: "waiting",
  sent: "sent by AI",
  drafted: "drafted for you",
  needs_human: "you need to do it",
  done: "done",
  skipped: "not needed — they wrote",
  replaced: "replaced",
  cancelled: "cancelled",
  working: "sending…",
};

/**
 * Further rows are cut without a hint, so the order in which the hook delivers them decides what
 * staff get to see.
 */
const MOST_SHOWN = 6;

type FollowupsProps = { threadId: string; report: Report };

/** Planned messages and calls to the customer. */
export function Followups({ threadId, report }: FollowupsProps) {
  // An empty list is announced only when loading is over and has not failed; before that, no rows
  // does not mean no follow-ups.
  const { rows, loading, failed } = useThreadFollowups(threadId);
  return (
    <PanelSection title="Follow-ups & calls">
      {rows.length === 0 && !loading && !failed && (
        <p className="text-console-muted">
          None. When a customer says "pore janabo", the AI books one by itself.
        </p>
      )}
      <ul ref={ignoreDoubleTaps} className="grid grid-cols-1 gap-2 empty:hidden">
        {rows.slice(0, MOST_SHOWN).map((followup) => (
          <FollowupLine key={followup.id} followup={followup} report={report} />
        ))}
      </ul>
      <BookFollowup threadId={threadId} report={report} />
    </PanelSection>
  );
}

/** True if only a person can do it. */
const waitsForTeam = ({ status, kind }: AgentFollowup): boolean =>
  status === "needs_human" || (kind === "call" && status === "pending");

function FollowupLine({ followup, report }: { followup: AgentFollowup; report: Report }) {
  const { id, threadId, kind, note, dueAt, status, createdBy, outcome } = followup;
  const [typed, setTyped] = useState("");
  const Icon = kind === "call" ? Phone : MessageCircle;
  // Parts of the small line under the note. Empty and false ones are filtered out before joining,
  // so a finished call set by staff ends in "done · She loves it". A status without words is shown
  // as it is stored.
  const state = [
    formatDateTime(dueAt),
    ownValue<string>(FOLLOWUP_STATUS_WORDS, status) ?? status,
    createdBy === "ai" && "set by AI",
    outcome,
  ];

  // Closes the follow-up with the typed outcome, which may be empty because the form is always
  // ready. Success is not reported: once the row arrives as done, its Outcome field disappears,
  // and that is the visible answer.
  async function finish() {
    // Clears the message of an earlier action, so it is not taken for the result of this one.
    report(null);
    const answer = await callInboxAgent("followup-done", {
      threadId,
      followupId: id,
      outcome: typed,
    });
    // Only failures get here, so the text for success can stay empty.
    if (!answer.ok) report(toMessage(answer, ""));
  }

  return (
    <li className="flex items-start gap-2">
      <Icon size={15} aria-hidden="true" className="mt-0.5 shrink-0 text-console-muted" />
      <div className="min-w-0 grow">
        <p>
          <span className="sr-only">{kind === "call" ? "Call: " : "Message: "}</span>
          {note}
        </p>
        <p className="mb-1 text-console-muted text-xs">{state.filter(Boolean).join(" · ")}</p>
        {waitsForTeam(followup) && (
          <OneLineForm
            label="Outcome"
            placeholder="What happened? (e.g. will order Friday)"
            value={typed}
            onChange={setTyped}
            isReady
            onSubmit={finish}
          >
            Done
          </OneLineForm>
        )}
      </div>
    </li>
  );
}

const KINDS = [
  ["message", "AI message"],
  ["call", "Call reminder (you call)"],
] as const;

/**
 * Select works with strings, so the hours are kept as text. The template type still ties them to
 * FollowupHours: a delay that the agent does not accept fails the type check.
 */
const DELAYS: readonly (readonly [hours: `${FollowupHours}`, label: string])[] = [
  ["3", "3 h"],
  ["12", "12 h"],
  ["20", "20 h"],
  ["48", "2 days"],
  ["168", "1 week"],
];

/**
 * Both the starting state and what the form returns to after a booking, with an AI message in 20
 * hours preselected.
 */
const EMPTY: { hours: `${FollowupHours}`; note: string; kind: AgentFollowup["kind"] } = {
  hours: "20",
  note: "",
  kind: "message",
};

function BookFollowup({ threadId, report }: FollowupsProps) {
  const [form, setForm] = useState(EMPTY);
  const { hours, note, kind } = form;

  // Runs inside OneLineForm, which blocks its button until this promise settles, so one press
  // books once.
  async function book() {
    report(null);
    // Turns the text back into a number, such as "48" into 48. The cast holds because the state
    // can only contain texts made from FollowupHours.
    const inHours = Number(hours) as FollowupHours;
    const booked = await callInboxAgent("followup", { threadId, inHours, note, kind });
    report(toMessage(booked, "Follow-up booked."));
    // Resets note, delay and type together, but only after success; a refused booking keeps what
    // was typed for another try.
    if (booked.ok) setForm(EMPTY);
  }

  return (
    <div className="grid grid-cols-1 justify-items-start gap-2">
      <RadioGroup
        aria-label="Follow-up type"
        value={kind}
        options={KINDS}
        onChange={(next) => setForm({ ...form, kind: next })}
      />
      <Select
        aria-label="In how many hours"
        value={hours}
        options={DELAYS}
        onChange={(next) => setForm({ ...form, hours: next })}
      />
      <div className="w-full">
        <OneLineForm
          label="What to ask"
          placeholder="Ask if they want to order"
          value={note}
          onChange={(text) => setForm({ ...form, note: text })}
          onSubmit={book}
        >
          Book
        </OneLineForm>
      </div>
    </div>
  );
}
