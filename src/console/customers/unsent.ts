import type { Dispatch, SetStateAction } from "react";
import { readJson, sessionStore, writeJson } from "../../lib/browser-storage";
import { useStore } from "../../lib/hooks";
import { asRecord } from "../../lib/records";
import { createStore } from "../../lib/store";

const PLACE = "zemora.inboxUnsent";
const MOST_KEPT = 50;

/** `id` names a text as it is: when the answer to it is lost, the next try says nothing twice. */
type Unsent = { text: string; id: string };

type AllUnsent = Record<string, Unsent>;

const store = createStore(asRecord(readJson(sessionStore, PLACE)) as AllUnsent);

function change(make: (all: AllUnsent) => AllUnsent) {
  store.set(make);
  writeJson(sessionStore, PLACE, store.get());
}

const without = (all: AllUnsent, place: string): AllUnsent =>
  Object.fromEntries(Object.entries(all).filter(([key]) => key !== place));

const textAt = (place: string): string => store.get()[place]?.text ?? "";

const write = (place: string, text: string) =>
  change((all) =>
    Object.fromEntries([
      ...Object.entries(without(all, place)).slice(1 - MOST_KEPT),
      [place, { text, id: crypto.randomUUID() }],
    ]),
  );

/**
 * What somebody has typed in a conversation and not sent yet. It waits there while they look at another
 * one, and nowhere else: `place` begins with the conversation's id.
 */
export function useUnsent(place: string): {
  unsent: Unsent | null;
  write: (text: string) => void;
  /** Forgets what was sent, unless something else was typed meanwhile. */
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

/** The same for a field that keeps its text as its own state. */
export function useUnsentText(place: string): [string, Dispatch<SetStateAction<string>>] {
  const { unsent } = useUnsent(place);
  return [
    unsent?.text ?? "",
    (next) => write(place, typeof next === "function" ? next(textAt(place)) : next),
  ];
}
