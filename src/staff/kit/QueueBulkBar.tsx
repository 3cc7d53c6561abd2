import { type FormEvent, useState } from "react";
import { useLang } from "../../base/lang";
import { useBusy } from "../../lib/hooks";
import type { Result } from "../../lib/result";
import type { Sentence } from "../../lib/sentence";
import { BusyButton } from "../../widgets/BusyButton";
import { BUTTON_PRIMARY_CLASS, BUTTON_SECONDARY_CLASS, INPUT_CLASS } from "./button-classes";

export type BulkAction<Row> = {
  label: string;
  hint?: string;
  appliesTo: (row: Row) => boolean;
  /** Of the field for a note; without it there is a question instead. */
  placeholder?: string;
  question?: (count: number) => string;
  confirm: (count: number) => string;
  run: (row: Row, note: string) => Promise<Result<unknown>>;
  done: (count: number) => string;
};

const NOBODY: ReadonlySet<string> = new Set();

type Outcome = { text: string; failures: { id: string; name: string; reason: Sentence }[] };

const NOTHING: Outcome = { text: "", failures: [] };

type QueueBulkBarProps<Row> = {
  shown: readonly Row[];
  picked: readonly Row[];
  onPick: (ids: ReadonlySet<string>) => void;
  onSeen: (rows: readonly Row[]) => void;
  actions: readonly BulkAction<Row>[];
  /** By which staff know a row that could not be dealt with. */
  nameOf: (row: Row) => string;
  backText?: string;
};

/** What can be done with several rows of a queue at once; it stays in view above them. */
export function QueueBulkBar<Row extends { id: string }>({
  shown,
  picked,
  onPick,
  onSeen,
  actions,
  nameOf,
  backText = "Back",
}: QueueBulkBarProps<Row>) {
  const { busy, run } = useBusy();
  const { say } = useLang();
  const [action, setAction] = useState<BulkAction<Row> | null>(null);
  const [note, setNote] = useState("");
  const [outcome, setOutcome] = useState(NOTHING);
  // While they are dealt with, they leave the list one by one.
  const [running, setRunning] = useState<readonly Row[]>([]);
  const targets = busy ? running : picked.filter((row) => action?.appliesTo(row));

  function choose(ids: ReadonlySet<string>) {
    setOutcome(NOTHING);
    onPick(ids);
  }

  function ask(next: BulkAction<Row> | null) {
    setAction(next);
    setNote("");
    setOutcome(NOTHING);
  }

  const submit = (event: FormEvent) => {
    event.preventDefault();
    if (!action || targets.length === 0) return;
    run(async () => {
      setRunning(targets);
      const failures: Outcome["failures"] = [];
      for (const row of targets) {
        const answer = await action.run(row, note.trim());
        if (!answer.ok) failures.push({ id: row.id, name: nameOf(row), reason: answer.reason });
      }
      ask(null);
      onPick(NOBODY);
      setOutcome({ text: action.done(targets.length - failures.length), failures });
    });
  };

  if (shown.length === 0 && !outcome.text && !busy) return null;
  return (
    <div className="sticky top-bar z-20 grid grid-cols-1 gap-2 rounded-2xl border border-line bg-white px-4 py-2">
      <div className="flex flex-wrap items-center gap-2">
        {shown.length > 0 && (
          <label className="mr-2 flex min-h-11 items-center gap-3 font-semibold text-console-heading md:min-h-9">
            <input
              type="checkbox"
              checked={picked.length === shown.length}
              disabled={busy}
              onChange={({ target }) =>
                choose(target.checked ? new Set(shown.map(({ id }) => id)) : NOBODY)
              }
              className="size-5 shrink-0 accent-console"
            />
            {picked.length > 0 ? `${picked.length} selected` : `Select all ${shown.length}`}
          </label>
        )}
        {picked.length > 0 && !busy && (
          <>
            <button
              type="button"
              onClick={() => {
                onSeen(picked);
                choose(NOBODY);
              }}
              className={BUTTON_SECONDARY_CLASS}
            >
              Mark seen
            </button>
            {actions.map((its) => {
              const count = picked.filter(its.appliesTo).length;
              return (
                <button
                  key={its.label}
                  type="button"
                  title={its.hint}
                  disabled={count === 0}
                  aria-expanded={action === its}
                  onClick={() => ask(action === its ? null : its)}
                  className={BUTTON_SECONDARY_CLASS}
                >
                  {its.label} ({count})
                </button>
              );
            })}
            <button type="button" onClick={() => choose(NOBODY)} className={BUTTON_SECONDARY_CLASS}>
              Clear
            </button>
          </>
        )}
      </div>
      {action && targets.length > 0 && (
        <form onSubmit={submit} className="flex flex-wrap items-center gap-2">
          {action.placeholder ? (
            <input
              key={action.label}
              // biome-ignore lint/a11y/noAutofocus: it opens below the button that was pressed.
              autoFocus
              aria-label="Note"
              placeholder={action.placeholder}
              maxLength={200}
              value={note}
              readOnly={busy}
              onChange={({ target }) => setNote(target.value)}
              className={`${INPUT_CLASS} min-w-0 flex-1 basis-64`}
            />
          ) : (
            <p className="min-w-0 flex-1 basis-64">{action.question?.(targets.length)}</p>
          )}
          <BusyButton type="submit" busy={busy} look={BUTTON_PRIMARY_CLASS}>
            {action.confirm(targets.length)}
          </BusyButton>
          <button
            type="button"
            disabled={busy}
            onClick={() => ask(null)}
            className={BUTTON_SECONDARY_CLASS}
          >
            {backText}
          </button>
        </form>
      )}
      <p role="status" className="text-console-muted empty:hidden">
        {outcome.text}
      </p>
      {outcome.failures.length > 0 && (
        <ul role="alert" className="wrap-anywhere max-h-40 overflow-y-auto text-live">
          {outcome.failures.map(({ id, name, reason }) => (
            <li key={id}>
              <b>{name}</b>: {say(reason)}
            </li>
          ))}
        </ul>
      )}
    </div>
  );
}
