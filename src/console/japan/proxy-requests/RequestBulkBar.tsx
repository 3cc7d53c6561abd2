import { type FormEvent, useState } from "react";
import { useBusy } from "../../../lib/hooks";
import { deleteV4ProxyRequest, markV4ProxyRequestUnavailable } from "../../../proxy/change-request";
import type { ProxyRequest } from "../../../proxy/request";
import {
  BUTTON_PRIMARY_CLASS,
  BUTTON_SECONDARY_CLASS,
  INPUT_CLASS,
} from "../../../staff/kit/button-classes";
import { BusyButton } from "../../../widgets/BusyButton";
import { isClosedRequest, isOpenRequest } from "./request-list";
import { closeProxyRequest, markSeen, reportStaffDone, SOLD_OUT } from "./staff-actions";

type BulkAction = {
  label: string;
  hint?: string;
  appliesTo: (request: ProxyRequest) => boolean;
  /** Of the field for a note; without it there is a question instead. */
  placeholder?: string;
  question?: (count: number) => string;
  confirm: (count: number) => string;
  /** Answers whether it was done. */
  run: (request: ProxyRequest, note: string) => Promise<boolean>;
  done: (count: number) => string;
};

const ACTIONS: BulkAction[] = [
  {
    label: "Not buying — close",
    appliesTo: isOpenRequest,
    placeholder: "Why? (No reply from the customer)",
    confirm: (count) => `Close ${count}`,
    run: ({ id }, note) => closeProxyRequest(id, note),
    done: (count) => `${count} closed.`,
  },
  {
    label: "Sold out",
    appliesTo: ({ status }) => !["accepted", "unavailable"].includes(status),
    placeholder: `Note to the customers (${SOLD_OUT})`,
    confirm: (count) => `Mark ${count} sold out`,
    async run(request, note) {
      const { ok } = await markV4ProxyRequestUnavailable(request.id, note || SOLD_OUT, request);
      if (ok) reportStaffDone(request.id);
      return ok;
    },
    done: (count) => `${count} marked sold out — each customer was told.`,
  },
  {
    label: "Delete",
    hint: "Only sold-out or closed requests can be deleted",
    appliesTo: isClosedRequest,
    question: (count) =>
      `Delete ${count} sold-out / closed request${count === 1 ? "" : "s"} for good? This can’t be undone.`,
    confirm: (count) => `Delete ${count}`,
    run: async ({ id }) => (await deleteV4ProxyRequest(id)).ok,
    done: (count) => `${count} deleted.`,
  },
];

const NOBODY: ReadonlySet<string> = new Set();

type RequestBulkBarProps = {
  shown: readonly ProxyRequest[];
  picked: readonly ProxyRequest[];
  onPick: (ids: ReadonlySet<string>) => void;
};

/** What can be done with several requests at once; it stays in view above them. */
export function RequestBulkBar({ shown, picked, onPick }: RequestBulkBarProps) {
  const { busy, run } = useBusy();
  const [action, setAction] = useState<BulkAction | null>(null);
  const [note, setNote] = useState("");
  const [outcome, setOutcome] = useState("");
  // While they are dealt with, they leave the list one by one.
  const [running, setRunning] = useState<readonly ProxyRequest[]>([]);
  const targets = busy ? running : picked.filter((request) => action?.appliesTo(request));

  function choose(ids: ReadonlySet<string>) {
    setOutcome("");
    onPick(ids);
  }

  function ask(next: BulkAction | null) {
    setAction(next);
    setNote("");
    setOutcome("");
  }

  const submit = (event: FormEvent) => {
    event.preventDefault();
    if (!action || targets.length === 0) return;
    run(async () => {
      setRunning(targets);
      let count = 0;
      for (const request of targets) {
        if (await action.run(request, note.trim())) count++;
      }
      ask(null);
      onPick(NOBODY);
      setOutcome(action.done(count));
    });
  };

  if (shown.length === 0 && !outcome && !busy) return null;
  return (
    <div className="sticky top-0 z-20 grid grid-cols-1 gap-2 rounded-2xl border border-line bg-white px-4 py-2">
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
                markSeen(picked);
                choose(NOBODY);
              }}
              className={BUTTON_SECONDARY_CLASS}
            >
              Mark seen
            </button>
            {ACTIONS.map((its) => {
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
            Cancel
          </button>
        </form>
      )}
      <p role="status" className="text-console-muted empty:hidden">
        {outcome}
      </p>
    </div>
  );
}
