import {
  type RefObject,
  startTransition,
  useCallback,
  useEffect,
  useEffectEvent,
  useMemo,
  useRef,
  useState,
  useSyncExternalStore,
} from "react";
import { readJson, sessionStore, writeJson } from "./browser-storage";
import type { Store } from "./store";
import { MINUTE_MS } from "./time";

export const useStore = <T>(store: Pick<Store<T>, "get" | "subscribe">): T =>
  useSyncExternalStore(store.subscribe, store.get, store.get);

/**
 * State that survives a reload of the tab. `read` validates the stored value and gets null when
 * there is none.
 */
export function useSessionState<T>(
  key: string,
  read: (kept: unknown) => T,
): [value: T, set: (next: T) => void] {
  const [value, setValue] = useState(() => read(readJson(sessionStore, key)));
  return [
    value,
    (next) => {
      writeJson(sessionStore, key, next);
      setValue(next);
    },
  ];
}

/** Returns the current time, updated every `interval` ms. */
export function useNow(interval = MINUTE_MS): number {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), interval);
    return () => clearInterval(timer);
  }, [interval]);
  return now;
}

/** Calls `refresh` every `ms` while the page is visible, and when it becomes visible again. */
export function useRefresh(refresh: () => void, ms: number): void {
  const onTime = useEffectEvent(refresh);
  useEffect(() => {
    const ifSeen = () => {
      if (document.visibilityState === "visible") onTime();
    };
    const timer = setInterval(ifSeen, ms);
    document.addEventListener("visibilitychange", ifSeen);
    return () => {
      clearInterval(timer);
      document.removeEventListener("visibilitychange", ifSeen);
    };
  }, [ms]);
}

/**
 * Detects outdated responses. Call the hook's function when you send a request, and the function
 * that it returns when the response arrives: false means that a later request was answered first.
 */
export function useLatestAnswer(): () => () => boolean {
  const asked = useRef(0);
  const answered = useRef(0);
  return useCallback(() => {
    const own = ++asked.current;
    return () => {
      if (own < answered.current) return false;
      answered.current = own;
      return true;
    };
  }, []);
}

/** Returns true once the component has been shown for `ms`, with the same `content` if you name it. */
export function useElapsed(ms: number, content = ""): boolean {
  const [elapsed, setElapsed] = useState<string>();
  useEffect(() => {
    const timer = setTimeout(() => setElapsed(content), ms);
    return () => clearTimeout(timer);
  }, [ms, content]);
  return elapsed === content;
}

/** Returns false without a window, as when the build renders a page. */
const mediaMatches = (query: string): boolean => globalThis.matchMedia?.(query).matches ?? false;

/** Returns whether a media query matches, and updates when that changes. */
export function useMediaQuery(query: string): boolean {
  const [matches, setMatches] = useState(() => mediaMatches(query));
  useEffect(() => {
    const list = window.matchMedia?.(query);
    if (!list) return;
    const update = () => setMatches(list.matches);
    update();
    list.addEventListener("change", update);
    return () => list.removeEventListener("change", update);
  }, [query]);
  return matches;
}

const REDUCED_MOTION = "(prefers-reduced-motion: reduce)";

export const useReducedMotion = (): boolean => useMediaQuery(REDUCED_MOTION);

/** The same without a hook, for code that runs during an animation. */
export const prefersReducedMotion = (): boolean => mediaMatches(REDUCED_MOTION);

/** Runs one action at a time: while `busy`, further calls are ignored. */
export function useBusy(): { busy: boolean; run: (action: () => Promise<void>) => Promise<void> } {
  const [busy, setBusy] = useState(false);
  const running = useRef(false);
  const run = useCallback(async (action: () => Promise<void>) => {
    if (running.current) return;
    running.current = true;
    setBusy(true);
    try {
      await action();
    } finally {
      running.current = false;
      setBusy(false);
    }
  }, []);
  return { busy, run };
}

/** Removes duplicates and sorts. Returns the same array as long as the ids don't change. */
export function useDistinctIds(ids: readonly string[]): readonly string[] {
  const key = JSON.stringify([...new Set(ids)].filter(Boolean).sort());
  return useMemo(() => JSON.parse(key), [key]);
}

/**
 * Loads a module once `wanted` is true; null until it has loaded. Without a connection it waits
 * for one. `load` must be a stable function.
 */
export function useLazyModule<T>(load: () => Promise<T>, wanted: boolean): T | null {
  const [module, setModule] = useState<T | null>(null);
  useEffect(() => {
    if (!wanted) return;
    let current = true;
    const fetchIt = () =>
      load().then(
        // The module may be large, so the page stays responsive while it renders.
        (loaded) =>
          startTransition(() => {
            if (current) setModule(loaded ?? null);
          }),
        () => current && window.addEventListener("online", fetchIt, { once: true }),
      );
    fetchIt();
    return () => {
      current = false;
      window.removeEventListener("online", fetchIt);
    };
  }, [load, wanted]);
  return module;
}

/**
 * While `active`, calls `onDismiss` on a click outside of the element, when the focus leaves it,
 * and on Escape.
 */
export function useDismiss(
  element: RefObject<HTMLElement | null>,
  active: boolean,
  onDismiss: (by: "leaving" | "escape") => void,
): void {
  const dismiss = useEffectEvent(onDismiss);
  useEffect(() => {
    if (!active) return;
    const onLeave = ({ target }: Event) => {
      if (!element.current?.contains(target as Node)) dismiss("leaving");
    };
    const onKey = ({ key }: KeyboardEvent) => {
      if (key === "Escape") dismiss("escape");
    };
    document.addEventListener("mousedown", onLeave);
    document.addEventListener("focusin", onLeave);
    document.addEventListener("keydown", onKey);
    return () => {
      document.removeEventListener("mousedown", onLeave);
      document.removeEventListener("focusin", onLeave);
      document.removeEventListener("keydown", onKey);
    };
  }, [element, active]);
}
