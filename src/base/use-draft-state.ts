import { useCallback, useEffect, useRef, useState } from "react";
import { useLocation } from "react-router";
import { readJson, sessionStore, writeJson } from "../lib/browser-storage";
import { asRecord } from "../lib/records";
import { entryKey } from "./entry-key";
import type { EntryState } from "./history-state";

type TypedState<T> = {
  value: T;
  set: (change: (current: T) => T) => void;
  /** Changes the value without storing it: for updates that the user didn't type. */
  follow: (change: (current: T) => T) => void;
  /** Deletes the stored draft after it was saved or discarded. */
  forget: () => void;
};

/**
 * State for what somebody types on a page. It survives a reload, going back and signing in:
 * phones unload pages in the background, for example while the camera is open. `start` creates
 * the value from the stored draft, or from null; `toKept` removes what can't be stored. The draft
 * is kept in the tab's storage, one per name, because browsers limit how often the history may
 * change. It belongs to the page where it was typed or, with `owner`, to that owner on every
 * page.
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
  // Stores only drafts that were edited: a page may have a long list of forms.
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

/** As `useDraftState`, for a small form with named text fields. */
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
