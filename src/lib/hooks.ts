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
 * State that the tab keeps over a reload. `read` makes it of what was kept; null for nothing.
 */
export function useTabState<T>(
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

/** The current time, renewed every `interval` ms; every minute unless given. */
export function useNow(interval = MINUTE_MS): number {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), interval);
    return () => clearInterval(timer);
  }, [interval]);
  return now;
}

/** Calls `refresh` every `ms` while somebody looks at the page, and when they come back to it. */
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
 * Drops answers that come too late. Call the hook's function when you send a request, and the function
 * that it returns when the answer comes: false means that a later request was answered first.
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

/** False when the component is first shown, true from `ms` later on. */
export function useElapsed(ms: number): boolean {
  const [elapsed, setElapsed] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setElapsed(true), ms);
    return () => clearTimeout(timer);
  }, [ms]);
  return elapsed;
}

/** False where there is no window, as when the build draws a page. */
const mediaMatches = (query: string): boolean => globalThis.matchMedia?.(query).matches ?? false;

/** Whether a media query holds, kept up to date. */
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

/** The same at this moment, for what asks while it moves. */
export const prefersReducedMotion = (): boolean => mediaMatches(REDUCED_MOTION);

/** Runs an action once at a time: `busy` while it runs, further calls are ignored. */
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

/** The ids that there are, each once and sorted: the same list for as long as they stay the same. */
export function useDistinctIds(ids: readonly string[]): readonly string[] {
  const key = JSON.stringify([...new Set(ids)].filter(Boolean).sort());
  return useMemo(() => JSON.parse(key), [key]);
}

/**
 * Loads a module when it is first `wanted`; null until it is there. Without a connection it loads as
 * soon as there is one. `load` must stay the same function.
 */
export function useLazyModule<T>(load: () => Promise<T>, wanted: boolean): T | null {
  const [module, setModule] = useState<T | null>(null);
  useEffect(() => {
    if (!wanted) return;
    let current = true;
    const fetchIt = () =>
      load().then(
        // It may be large, and the page goes on answering meanwhile.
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
 * While `active`, leaving the element, by a mouse press elsewhere or with the keyboard's focus, or
 * the Escape key calls `onDismiss`.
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
