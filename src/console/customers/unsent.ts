import type { Dispatch, SetStateAction } from "react";
import { useStore } from "../../lib/hooks";
import { asRecord } from "../../lib/records";
import { createStore } from "../../lib/store";
import { readDraft, readLeftDraft, saveDraft } from "../../platform/drafts";

const PLACE = "unsent replies";
const MAX_CACHED_ROWS = 50;

/**
 * `id` belongs to this exact text: sending it again after a lost answer can't create a second
 * message.
 */
type Unsent = { text: string; id: string };

type AllUnsent = Record<string, Unsent>;

const store = createStore(asRecord(readDraft(PLACE)) as AllUnsent);

// Replies from a tab that was closed.
readLeftDraft(PLACE).then(
  (left) => left && change((all) => ({ ...(asRecord(left) as AllUnsent), ...all })),
);

function change(make: (all: AllUnsent) => AllUnsent) {
  store.set(make);
  saveDraft(PLACE, store.get());
}

const without = (all: AllUnsent, place: string): AllUnsent =>
  Object.fromEntries(Object.entries(all).filter(([key]) => key !== place));

const textAt = (place: string): string => store.get()[place]?.text ?? "";

const write = (place: string, text: string) =>
  change((all) =>
    Object.fromEntries([
      ...Object.entries(without(all, place)).slice(1 - MAX_CACHED_ROWS),
      [place, { text, id: crypto.randomUUID() }],
    ]),
  );

/**
 * Text that is typed but not sent yet, kept for each conversation. Start `place` with the
 * conversation's id.
 */
export function useUnsent(place: string): {
  unsent: Unsent | null;
  write: (text: string) => void;
  /** Call it after sending. Keeps the text if it has changed meanwhile. */
  forget: (id: string) => void;
} {
  const all = useStore(store);
  return {
    unsent: all[place] ?? null,
    write: (text) => write(place, text),
    forget: (id) => {
      if (store.get()[place]?.id === id) change((current) => without(current, place));
    },
  };
}

/** Like `useUnsent`, with the signature of `useState`. */
export function useUnsentText(place: string): [string, Dispatch<SetStateAction<string>>] {
  const { unsent } = useUnsent(place);
  return [
    unsent?.text ?? "",
    (next) => write(place, typeof next === "function" ? next(textAt(place)) : next),
  ];
}
