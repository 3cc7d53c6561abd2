import { useCallback, useEffect, useRef, useState } from "react";
import { useLocation } from "react-router";
import { readJson, sessionStore, writeJson } from "../lib/browser-storage";
import { asRecord } from "../lib/records";
import { entryKey } from "./entry-key";
import type { EntryState } from "./history-state";

type TypedState<T> = {
  value: T;
  set: (change: (current: T) => T) => void;
  /** The same for what comes from elsewhere: by itself it is nothing to keep. */
  follow: (change: (current: T) => T) => void;
  /** It is saved, or isn't wanted any more. */
  forget: () => void;
};

/**
 * What somebody types on a page: it is there again after a reload, after going back and after signing
 * in, for phones drop pages that lie in the background, as while their camera is open. `start` makes
 * it of what was kept, or of nothing; `toKept` leaves out what can't be kept. The tab keeps one of each
 * name, since browsers refuse a history that changes with every key. It belongs to the page where it
 * was typed, or, given `owner`, to whatever that names, on every page.
 */
export function useDraftState<T>(
  name: string,
  start: (kept: unknown) => T,
  toKept: (value: T) => unknown = (value) => value,
  owner?: string,
): TypedState<T> {
  const { key, pathname, state } = useLocation();
  const { typedAt = entryKey(key) } = asRecord(state) as EntryState;
  const entry = owner ?? `${typedAt} ${pathname}`;
  const place = `zemora.typed.${name}`;
  const [value, setValue] = useState(() => {
    const kept = asRecord(name && readJson(sessionStore, place));
    return start(kept.entry === entry ? kept.value : null);
  });
  // Of a long list of forms, only those are kept in which somebody has typed.
  const isTyped = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: `toKept` only shapes the value.
  useEffect(() => {
    if (isTyped.current && name) writeJson(sessionStore, place, { entry, value: toKept(value) });
  }, [entry, name, place, value]);

  return {
    value,
    set: useCallback((change) => {
      isTyped.current = true;
      setValue(change);
    }, []),
    follow: setValue,
    forget() {
      isTyped.current = false;
      sessionStore.remove(place);
    },
  };
}

/** The same for a small form whose fields are texts, each with its name. */
export function useDraftTexts<Texts extends Record<string, string>>(name: string, start: Texts) {
  const { value, set, forget } = useDraftState(name, (kept) => {
    const texts = Object.entries(asRecord(kept)).filter(
      ([field, text]) => Object.hasOwn(start, field) && typeof text === "string",
    );
    return { ...start, ...Object.fromEntries(texts) } as Texts;
  });
  return {
    typed: value,
    type: (changes: Partial<Texts>) => set((current) => ({ ...current, ...changes })),
    forget,
  };
}
