/*
 * Lets a master start, stop and continue a reading of past chats, and shows others how far it got.
 * The state of the run belongs to the learning-run module; the code here reads it through
 * useLearning and calls that module's functions. Suggesting style notes is a separate step that
 * needs saved replies from a run. Its notes go to the parent through onSuggest and are not stored
 * here, and its messages go through the learning module instead of local state.
 */
import { useState } from "react";
import { callInboxAgent } from "../../../chat/inbox/call-inbox-agent";
import { LEARN_RANGES, type LearnState, skippedText } from "../../../chat/inbox/learning";
import { formatDhakaDate } from "../../../lib/dhaka-dates";
import { useNow } from "../../../lib/hooks";
import { timeAgo } from "../../../lib/time-text";
import { counted } from "../../../lib/words";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { Button } from "../../../staff/kit/Button";
import { toMessage } from "../../../staff/kit/DeskNotice";
import { OutcomeText } from "../../../staff/kit/OutcomeText";
import { panelClass } from "../../../staff/kit/panel-class";
import { Select } from "../../../widgets/Select";
import { learnFromPastChats, showLearningOutcome, stopLearning, useLearning } from "./learning-run";

type LearnFromChatsCardProps = {
  /**
   * Swaps the controls for a short note when false. Progress and outcome are shown either way.
   */
  isMaster: boolean;
  /** Receives a suggested writing style. */
  onSuggest: (styleNotes: string) => void;
};

/** Lets the assistant learn from the team's past replies. */
export function LearnFromChatsCard({ isMaster, onSuggest }: LearnFromChatsCardProps) {
  // Without a state there is no progress box, and the start button says `Read past chats` instead
  // of `Read again`.
  const { state, isRunning, outcome } = useLearning();
  return (
    <AdminCard className="grid grid-cols-1 gap-3 p-4">
      <h2 className="font-body font-bold text-base text-console-heading">
        Learn from your past chats
      </h2>
      <p className="text-console-muted">
        Reads earlier Messenger chats and keeps how your team really answered, so the AI sounds like
        you. Replies with prices, payment details or phone numbers and the old bot's messages are
        left out. The AI still says it's Zemora's assistant if a customer asks.
      </p>
      {state && <Progress state={state} isRunning={isRunning} />}
      {isMaster ? (
        <Controls state={state} isRunning={isRunning} onSuggest={onSuggest} />
      ) : (
        <p className="text-console-muted">Only a master admin can run this.</p>
      )}
      <OutcomeText outcome={outcome} />
    </AdminCard>
  );
}

/**
 * An unfinished run reads as reading or paused, depending on isRunning, e.g. `120 chats read · 340
 * real replies learned · paused`. A finished one gets neither word.
 */
function Progress({ state, isRunning }: { state: LearnState; isRunning: boolean }) {
  const now = useNow();
  // Zero has a meaning in both times: updatedAt 0 hides the last-run line, and sinceMs 0 means
  // that the run had no start date and covers all chats.
  const { conversations, saved, done, updatedAt, sinceMs } = state;
  const skipped = skippedText(state);
  return (
    <div className={panelClass()}>
      <p className="font-semibold text-console-heading tabular-nums">
        {conversations.toLocaleString()} chats read · {saved.toLocaleString()} real replies learned
        {!done && (isRunning ? " · reading…" : " · paused")}
      </p>
      {skipped && <p className="text-console-muted">{skipped}</p>}
      {updatedAt > 0 && (
        <p className="text-console-muted text-xs">
          Last run {timeAgo(updatedAt, now)}
          {sinceMs > 0 ? ` · chats since ${formatDhakaDate(sinceMs)}` : " · all chats"}
        </p>
      )}
    </div>
  );
}

type ControlsProps = Pick<LearnFromChatsCardProps, "onSuggest"> & {
  state: LearnState | null;
  isRunning: boolean;
};

/**
 * While a run is on, Stop replaces the start and continue buttons and the range is locked.
 * Continue sends `step` and appears only for an unfinished state, while the other button sends
 * `start`. Suggesting needs a saved count above 0 and no run in progress.
 */
function Controls({ state, isRunning, onSuggest }: ControlsProps) {
  // Zero means no limit, and sinceDays is then left out of the request. With 30 chosen, the
  // request is `start` with sinceDays 30. The choice has no effect on Continue, which sends no
  // range. Select works with text, so the number is turned into a string and back.
  const [days, setDays] = useState(0);

  // Asks the agent for notes and common questions, passes the notes on and reports what was added.
  // The old message is cleared first, as the request can take a while.
  async function suggest() {
    showLearningOutcome({ ok: true, text: "" });
    const answer = await callInboxAgent("learn-style", {});
    // Ends before onSuggest, so a failure leaves the parent's text as it was. The success text is
    // empty because only failures reach toMessage here.
    if (!answer.ok) return showLearningOutcome(toMessage(answer, ""));
    const { styleNotes, drafts, basedOn } = answer.data;
    // Empty notes are not passed on, because the parent replaces its whole text with what it gets.
    if (styleNotes) onSuggest(styleNotes);
    // drafts is a count and not a list, so 0 picks the second sentence.
    const added = drafts
      ? `${counted(drafts, "common question")} added to Drafts to review in Entries.`
      : "No new common questions found.";
    showLearningOutcome({ ok: true, text: `Read ${basedOn} replies. ${added}` });
  }

  return (
    <>
      <div className="flex flex-wrap items-center gap-2">
        <div className="w-44">
          <Select
            aria-label="Which chats"
            value={String(days)}
            options={LEARN_RANGES.map(([value, label]) => [String(value), label] as const)}
            onChange={(next) => setDays(Number(next))}
            disabled={isRunning}
          />
        </div>
        {isRunning ? (
          <Button onClick={stopLearning}>Stop</Button>
        ) : (
          <>
            <Button
              primary={!state}
              onClick={() =>
                learnFromPastChats({ op: "start", ...(days > 0 && { sinceDays: days }) })
              }
            >
              {state ? "Read again" : "Read past chats"}
            </Button>
            {state && !state.done && (
              <Button primary onClick={() => learnFromPastChats({ op: "step" })}>
                Continue
              </Button>
            )}
          </>
        )}
        <ActionButton disabled={isRunning || !state?.saved} onClick={suggest}>
          Suggest style notes
        </ActionButton>
      </div>
      {isRunning && (
        <p className="text-console-muted text-xs">
          Reading 20 chats at a time. You can leave this open; Stop keeps what's done.
        </p>
      )}
    </>
  );
}
