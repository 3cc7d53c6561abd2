import { useState } from "react";
import { type EditConflict, type EditConflicts, withoutConflict } from "../lib/edit-conflicts";
import { type Edit, editOf, isSame, mergeEdit, rebaseEdit, withValueAt } from "../lib/record-edit";
import { isRecord } from "../lib/records";
import type { Result } from "../lib/result";
import { useDraftState } from "./use-draft-state";

type Versions<T> = {
  /** The record that the page passed last. */
  given: T;
  /** The latest known stored version. The page's own copy may be older. */
  stored: T;
  /** The stored version on which the edit is based. */
  read: T;
  typed: T;
};

/** Updates the fields that the user hasn't edited to their stored values. */
const follow = <T extends object>(versions: Versions<T>, stored: T): Versions<T> => ({
  ...versions,
  ...rebaseEdit(stored, versions),
  stored,
});

function start<T extends object>(given: T, kept: unknown): Versions<T> {
  const versions = { given, stored: given, read: given, typed: given };
  if (!isRecord(kept)) return versions;
  const { was, now } = kept as Edit<T>;
  return follow({ ...versions, read: { ...given, ...was }, typed: { ...given, ...now } }, given);
}

/** What the user has to know or to decide before the form is saved. */
export type ConflictChoices = {
  /** Null when there are no conflicts. */
  meanwhile: EditConflicts | null;
  /** Keeps the form's value, or takes the other person's. */
  decide: (conflict: EditConflict, staysMine: boolean) => void;
  /** True while the form has unsaved changes from an earlier visit. */
  isRestored?: boolean;
  discard?: () => void;
};

/**
 * A form for a record that other people may edit at the same time. Fields show the stored values
 * until they are edited. `save` passes only the changes on, to `saveEdit` or an operation. When
 * somebody else has changed the same fields, `EditConflictNotice` lets the user decide. Unsaved
 * changes are stored like those of `useDraftState`; `keptAs` names the record.
 */
export function useRecordForm<T extends object>(record: T, keptAs: string, owner?: string) {
  const draft = useDraftState<Versions<T>>(
    keptAs,
    (kept) => start(record, kept),
    ({ read, typed }) => editOf(read, typed),
    owner,
  );
  const [meanwhile, setMeanwhile] = useState<EditConflicts | null>(null);
  const { given, read, typed } = draft.value;
  if (given !== record && !isSame(given, record)) {
    draft.follow((now) => follow({ ...now, given: record }, record));
  }

  const changeBy = (change: (typed: T) => T) =>
    draft.set((now) => ({ ...now, typed: change(now.typed) }));

  const isChanged = !isSame(read, typed);
  return {
    typed,
    isChanged,
    change: (changes: Partial<T>) => changeBy((current) => ({ ...current, ...changes })),
    /**
     * As `change`, but computed from the current values: for changes that arrive later, such as
     * an upload.
     */
    changeBy,

    /** `last` are changes that were made with the same click. */
    async save<Data>(
      send: (edit: Edit<T>) => Promise<Result<Data>>,
      last: Partial<T> = {},
    ): Promise<Result<Data>> {
      const sent = { ...typed, ...last };
      const edit = editOf(read, sent);
      const answer = await send(edit);
      setMeanwhile((!answer.ok && answer.meanwhile) || null);
      if (answer.ok) {
        draft.forget();
        draft.follow((now) => {
          const stored = now.given === given ? mergeEdit(now.stored, edit).record : now.stored;
          return follow({ ...now, read: sent }, stored);
        });
      }
      return answer;
    },

    isRestored: draft.isRestored && isChanged,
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
