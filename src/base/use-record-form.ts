import { useState } from "react";
import { type EditConflict, type EditConflicts, withoutConflict } from "../lib/edit-conflicts";
import { type Edit, editOf, isSame, mergeEdit, valueAt, withValueAt } from "../lib/record-edit";
import { isRecord } from "../lib/records";
import type { Result } from "../lib/result";
import { useDraftState } from "./use-draft-state";

type Versions<T> = {
  /** What the page has given last. */
  given: T;
  /** As it is stored, as far as is known here: a page may read it again only now and then. */
  stored: T;
  /** As it was when it was changed here. */
  read: T;
  typed: T;
};

/** What is typed stays, all else is as it is stored by now. */
function follow<T extends object>(versions: Versions<T>, stored: T): Versions<T> {
  const { read, typed } = versions;
  const { record, conflicts } = mergeEdit(stored, editOf(read, typed));
  const seen = conflicts.reduce(
    (all, { path }) => withValueAt(all, path, valueAt(read, path)),
    stored,
  );
  return { ...versions, stored, read: seen, typed: record };
}

function start<T extends object>(given: T, kept: unknown): Versions<T> {
  const versions = { given, stored: given, read: given, typed: given };
  if (!isRecord(kept)) return versions;
  const { was, now } = kept as Edit<T>;
  return follow({ ...versions, read: { ...given, ...was }, typed: { ...given, ...now } }, given);
}

/** The conflicts that a form's author has to decide before saving. */
export type ConflictChoices = {
  /** Null while there is nothing to decide. */
  meanwhile: EditConflicts | null;
  /** Whether what is typed stays, or what somebody else has saved. */
  decide: (conflict: EditConflict, staysMine: boolean) => void;
};

/**
 * A form over a record that others may change, too. Its fields show the record as it is stored, with
 * what is typed. `save` hands over what was changed, for `saveEdit` or an operation to compare; what
 * somebody else has changed meanwhile is shown by `EditConflictNotice`, and decided there. The tab keeps
 * what is typed under the name `keptAs`, until it is saved or discarded.
 */
export function useRecordForm<T extends object>(record: T, keptAs = "") {
  const draft = useDraftState<Versions<T>>(
    keptAs,
    (kept) => start(record, kept),
    ({ read, typed }) => editOf(read, typed),
  );
  const [meanwhile, setMeanwhile] = useState<EditConflicts | null>(null);
  const { given, read, typed } = draft.value;
  if (given !== record && !isSame(given, record)) {
    draft.follow((now) => follow({ ...now, given: record }, record));
  }

  const changeBy = (change: (typed: T) => T) =>
    draft.set((now) => ({ ...now, typed: change(now.typed) }));

  return {
    typed,
    isChanged: !isSame(read, typed),
    change: (changes: Partial<T>) => changeBy((current) => ({ ...current, ...changes })),
    /** The same by what is typed at that moment, for what comes later, such as an upload. */
    changeBy,

    async save<Data>(send: (edit: Edit<T>) => Promise<Result<Data>>): Promise<Result<Data>> {
      const edit = editOf(read, typed);
      const answer = await send(edit);
      setMeanwhile((!answer.ok && answer.meanwhile) || null);
      if (answer.ok) {
        draft.forget();
        draft.follow((now) => {
          const stored = now.given === given ? mergeEdit(now.stored, edit).record : now.stored;
          return follow({ ...now, read: typed }, stored);
        });
      }
      return answer;
    },

    discard() {
      draft.forget();
      setMeanwhile(null);
      draft.follow((now) => ({ ...now, read: now.stored, typed: now.stored }));
    },

    meanwhile,
    decide(conflict: EditConflict, staysMine: boolean) {
      const { path, value } = conflict;
      draft.set((now) => ({
        ...now,
        stored: withValueAt(now.stored, path, value),
        read: withValueAt(now.read, path, value),
        typed: staysMine ? now.typed : withValueAt(now.typed, path, value),
      }));
      setMeanwhile(meanwhile && withoutConflict(meanwhile, conflict));
    },
  };
}

export type RecordForm<T extends object> = ReturnType<typeof useRecordForm<T>>;
