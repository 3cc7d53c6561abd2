import { useCallback, useEffect, useEffectEvent, useRef, useState } from "react";
import { asRecord, asText } from "../lib/records";
import { deleteDraft, readDraft, readLeftDraft, saveDraft } from "../platform/drafts";
import { useLeaveWarning } from "./use-leave-warning";

type DraftState<T> = {
  value: T;
  set: (change: (current: T) => T) => void;
  /** Changes the value without storing it: for updates that the user didn't type. */
  follow: (change: (current: T) => T) => void;
  /** Deletes the stored draft after it was saved. */
  forget: () => void;
  /** Starts anew, without the stored draft. */
  discard: () => void;
  /** True while the form has unsaved input from an earlier visit. */
  isRestored: boolean;
};

/**
 * State for what somebody types in a form. It survives a reload, a closed tab and signing in, and
 * is deleted after signing out. `start` creates the value from the stored draft, or from null;
 * `toKept` removes what can't be stored, and secrets. The draft belongs to this name and address,
 * or with `owner` to this name on every page. An empty name stores nothing.
 */
export function useDraftState<T>(
  name: string,
  start: (kept: unknown) => T,
  toKept: (value: T) => unknown = (value) => value,
  owner?: string,
): DraftState<T> {
  // The build renders pages without a browser.
  const [pathname] = useState(() => globalThis.location?.pathname);
  const place = name && `${name} ${owner ?? pathname}`;
  const [found] = useState(() => place && readDraft(place));
  const [value, setValue] = useState(() => start(found || null));
  const [isRestored, setIsRestored] = useState(Boolean(found));
  const [isStorable, setIsStorable] = useState(true);
  useLeaveWarning(!isStorable);
  // Stores only drafts that were edited: a page may have a long list of forms.
  const isTyped = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: `toKept` only shapes the value.
  useEffect(() => {
    if (isTyped.current && place) setIsStorable(saveDraft(place, toKept(value)));
  }, [place, value]);

  const restore = useEffectEvent((left: unknown) => {
    if (isTyped.current || !left) return;
    isTyped.current = true;
    setIsRestored(true);
    setValue(start(left));
  });
  useEffect(() => {
    let isShown = true;
    if (place) readLeftDraft(place).then((left) => isShown && restore(left));
    return () => {
      isShown = false;
    };
  }, [place]);

  function forget() {
    isTyped.current = false;
    setIsRestored(false);
    setIsStorable(true);
    if (place) deleteDraft(place);
  }

  return {
    value,
    set: useCallback((change) => {
      isTyped.current = true;
      setValue(change);
    }, []),
    follow: setValue,
    forget,
    discard() {
      forget();
      setValue(start(null));
    },
    isRestored,
  };
}

/**
 * As `useDraftState`, for a small form with named text fields. A stored text is dropped when its
 * field has started with another text since.
 */
export function useDraftTexts<Texts extends Record<string, string>>(
  name: string,
  start: Texts,
  owner?: string,
) {
  const [before] = useState(start);
  const { value, set, forget } = useDraftState(
    name,
    (kept) => {
      const { typed, was } = asRecord(kept);
      const texts = Object.entries(asRecord(typed)).filter(
        ([field, text]) => typeof text === "string" && asRecord(was)[field] === before[field],
      );
      return { ...before, ...Object.fromEntries(texts) } as Texts;
    },
    (typed) => ({ typed, was: before }),
    owner,
  );
  return {
    typed: value,
    type: (changes: Partial<Texts>) => set((current) => ({ ...current, ...changes })),
    forget,
  };
}

/** As `useState` for a single text that is stored until it is empty again. */
export function useDraftText(
  name: string,
  owner?: string,
): [text: string, setText: (text: string) => void] {
  const { value, set, discard } = useDraftState(name, asText, undefined, owner);
  return [value, (text) => (text ? set(() => text) : discard())];
}
