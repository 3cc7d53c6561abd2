/*
 * Lets staff select rows of a queue and run one action on all of them. Pressing an action either
 * runs it at once or first opens a question, depending on whether the action has `confirm`. Both
 * ways end in `take`, which tries each row, clears the selection and reports how many succeeded
 * and which were refused. The selection itself belongs to the caller's `picks`; only the open
 * question, the rows in progress and the last outcome are kept here.
 */
import { useState } from "react";
import { useBusy } from "../../lib/hooks";
import { attemptEach, type Result } from "../../lib/result";
import { inEnglish } from "../../lib/sentence";
import { Spinner } from "../../widgets/BusyButton";
import { BulkBar, BulkOutcome, NOTHING_DONE, SelectAll } from "./BulkBar";
import { BulkQuestion } from "./BulkQuestion";
import { Button } from "./Button";
import type { QueuePicks } from "./use-queue";

export type BulkAction<Row> = {
  label: string;
  hint?: string;
  /**
   * Picked rows that fail this test are left out of the run and of the count on the button.
   */
  appliesTo: (row: Row) => boolean;
  /** Placeholder of the note field. Without it, staff only confirm. */
  placeholder?: string;
  question?: (count: number) => string;
  /** Label of the confirm button. Without it, the action runs at once. */
  confirm?: (count: number) => string;
  /**
   * `note` is an empty string when the action runs without a question.
   */
  run: (row: Row, note: string) => Promise<Result<unknown>>;
  /**
   * Gets the number of rows that were not refused, which can be 0.
   */
  done: (count: number) => string;
};

type QueueBulkBarProps<Row extends { id: string }> = {
  picks: QueuePicks<Row>;
  onSeen: (rows: readonly Row[]) => void;
  actions: readonly BulkAction<Row>[];
  /** Names a row in an error message. */
  nameOf: (row: Row) => string;
  backText?: string;
};

/** Actions on the selected rows of a queue. */
export function QueueBulkBar<Row extends { id: string }>({
  picks: { shown, picked, pickAll, clear },
  onSeen,
  actions,
  nameOf,
  backText = "Back",
}: QueueBulkBarProps<Row>) {
  const { busy, run } = useBusy();
  // The action whose question is open. It stays null for an action that runs at once, which is why
  // the spinner below looks for busy without an action.
  const [action, setAction] = useState<BulkAction<Row> | null>(null);
  const [outcome, setOutcome] = useState(NOTHING_DONE);
  // Rows disappear from the list one by one while the action runs, so keep them here.
  const [running, setRunning] = useState<readonly Row[]>([]);
  // While busy, the count in the question stays at the number of rows the run started with, even
  // as the selection shrinks. With no action chosen the filter leaves nothing.
  const targets = busy ? running : picked.filter((row) => action?.appliesTo(row));

  function ask(next: BulkAction<Row> | null) {
    setAction(next);
    setOutcome(NOTHING_DONE);
  }

  function drop() {
    setOutcome(NOTHING_DONE);
    clear();
  }

  // With 5 rows of which 2 are refused, `done` gets 3 and the outcome lists 2 failures. The whole
  // selection is cleared afterwards, refused rows included.
  const take = (chosen: BulkAction<Row>, rows: readonly Row[], note = "") =>
    run(async () => {
      setRunning(rows);
      setOutcome(NOTHING_DONE);
      const refused = await attemptEach(rows, (row) => chosen.run(row, note));
      setAction(null);
      clear();
      setOutcome({
        text: chosen.done(rows.length - refused.length),
        failures: refused.map(({ item, reason }) => ({
          id: item.id,
          name: nameOf(item),
          reason: inEnglish(reason),
        })),
      });
    });

  // The last row may have left the list because of the action, so the bar stays while it runs and
  // while there is an outcome to read.
  if (shown.length === 0 && !outcome.text && !busy) return null;
  return (
    <BulkBar>
      <div className="flex flex-wrap items-center gap-2">
        {shown.length > 0 && (
          <SelectAll
            checked={picked.length === shown.length}
            disabled={busy}
            onChange={(checked) => {
              setOutcome(NOTHING_DONE);
              if (checked) pickAll();
              else clear();
            }}
          >
            {picked.length > 0 ? `${picked.length} selected` : `Select all ${shown.length}`}
          </SelectAll>
        )}
        {picked.length > 0 && !busy && (
          <>
            <Button
              onClick={() => {
                // Takes every picked row, whichever actions apply to them.
                onSeen(picked);
                drop();
              }}
            >
              Mark seen
            </Button>
            {actions.map((its) => {
              // If 3 of 5 picked rows qualify, the button reads "(3)" and only those 3 are passed
              // on. At 0 it is disabled.
              const rows = picked.filter(its.appliesTo);
              // A second press on the action whose question is open closes it again.
              const press = its.confirm
                ? () => ask(action === its ? null : its)
                : () => take(its, rows);
              return (
                <Button
                  key={its.label}
                  title={its.hint}
                  disabled={rows.length === 0}
                  aria-expanded={its.confirm && action === its}
                  onClick={press}
                >
                  {its.label} ({rows.length})
                </Button>
              );
            })}
            <Button onClick={drop}>Clear</Button>
          </>
        )}
        {busy && !action && <Spinner />}
      </div>
      {action?.confirm && targets.length > 0 && (
        <BulkQuestion
          key={action.label}
          placeholder={action.placeholder}
          question={action.question?.(targets.length)}
          confirmText={action.confirm(targets.length)}
          backText={backText}
          busy={busy}
          onConfirm={(note) => take(action, targets, note)}
          onBack={() => ask(null)}
        />
      )}
      <BulkOutcome outcome={outcome} />
    </BulkBar>
  );
}
