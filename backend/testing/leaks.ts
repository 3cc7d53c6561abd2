import { cleanup } from "@testing-library/react";
import { afterEach } from "vitest";
import { active } from "./active";

/** React starts effects in a function of this name. */
const isFromEffect = ({ stack = "" }: Error): boolean =>
  stack.includes("commitHookEffectListMount");

/** These outlive their component on purpose: one listens for good, one keeps lists for minutes. */
const OUTLIVES = /src\/(base\/back-to-close|platform\/shared-live-list)\.ts/;

/** Packages are loaded once for all test files of a process. Only the SDK's app is each file's own. */
const IS_SHARED = /node_modules\/(?!@firebase)|node:internal/;

/** What this file has started and not ended yet. */
const unfinished = new Map<unknown, { start: Error; end: () => void }>();

function begin(key: unknown, what: string, end: () => void): void {
  const start = new Error(what);
  active.set(key, start);
  unfinished.set(key, { start, end });
}

function forget(key: unknown): void {
  active.delete(key);
  unfinished.delete(key);
}

const { setTimeout, setInterval, clearTimeout, clearInterval } = globalThis;

/** Each puts functions back that are replaced below. */
const restores: (() => unknown)[] = [
  () => Object.assign(globalThis, { setTimeout, setInterval, clearTimeout, clearInterval }),
];

function followTimer<Set extends typeof setTimeout | typeof setInterval>(set: Set): Set {
  return new Proxy(set, {
    apply(target, self, [run, ms, ...rest]) {
      const runOnce = (...parts: unknown[]) => {
        forget(id);
        run(...parts);
      };
      const isOnce = set.name === "setTimeout";
      const id = Reflect.apply(target, self, [isOnce ? runOnce : run, ms, ...rest]);
      begin(id, `${set.name} of ${ms} ms`, () => clearTimeout(id));
      return id;
    },
  });
}

const followClear = <Clear extends typeof clearTimeout>(clear: Clear): Clear =>
  new Proxy(clear, {
    apply(target, self, [id]) {
      forget(id);
      return Reflect.apply(target, self, [id]);
    },
  });

function followListeners(place: EventTarget, name: string): void {
  const ids = new WeakMap<object, string>();
  const keyOf = (type: string, listener: object, options?: boolean | AddEventListenerOptions) => {
    const id = ids.get(listener) ?? crypto.randomUUID();
    ids.set(listener, id);
    const capture = typeof options === "object" ? options.capture : options;
    return `${name} ${type} ${id} ${capture === true}`;
  };
  const { addEventListener, removeEventListener } = place;
  restores.push(() => Object.assign(place, { addEventListener, removeEventListener }));
  place.addEventListener = new Proxy(addEventListener, {
    apply(target, self, [type, listener, options]) {
      const endsByItself = options?.once || options?.signal;
      if (listener && !endsByItself) {
        begin(keyOf(type, listener, options), `listener for "${type}" on the ${name}`, () =>
          removeEventListener.call(place, type, listener, options),
        );
      }
      return Reflect.apply(target, self, [type, listener, options]);
    },
  });
  place.removeEventListener = new Proxy(removeEventListener, {
    apply(target, self, [type, listener, options]) {
      if (listener) forget(keyOf(type, listener, options));
      return Reflect.apply(target, self, [type, listener, options]);
    },
  });
}

globalThis.setTimeout = followTimer(setTimeout);
globalThis.setInterval = followTimer(setInterval);
globalThis.clearTimeout = followClear(clearTimeout);
globalThis.clearInterval = followClear(clearInterval);

/** Ends what this file has started, before the next one in the same process. */
export function endEverything(): void {
  for (const restore of restores) restore();
  for (const { start, end } of unfinished.values()) {
    if (!IS_SHARED.test(start.stack?.split("\n")[3] ?? "")) end();
  }
}

const page = globalThis.document?.defaultView;
if (page) {
  followListeners(page, "window");
  followListeners(document, "document");
  followListeners(document.body, "body");
  followListeners(document.documentElement, "root element");
  globalThis.addEventListener = page.addEventListener.bind(page);
  globalThis.removeEventListener = page.removeEventListener.bind(page);
}

/** Fails a test if a component leaves a timer, listener or subscription behind after it was unmounted. */
afterEach(async () => {
  cleanup();
  // Timers without a delay end by themselves.
  await new Promise((resolve) => setTimeout(resolve));
  const left = [...active.values()].find(
    (entry) => isFromEffect(entry) && !OUTLIVES.test(entry.stack ?? ""),
  );
  active.clear();
  if (left) throw new Error(`A component is gone, and has left a ${left.message}`, { cause: left });
});
