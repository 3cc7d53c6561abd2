import { cleanup } from "@testing-library/react";
import { afterEach } from "vitest";
import { active } from "./active";

/** React starts effects in a function of this name. */
const isFromEffect = ({ stack = "" }: Error): boolean =>
  stack.includes("commitHookEffectListMount");

/** These outlive their component on purpose: one listens for good, one keeps lists for minutes. */
const OUTLIVES = /src\/(base\/back-to-close|platform\/shared-live-list)\.ts/;

function followTimer<Set extends typeof setTimeout | typeof setInterval>(set: Set): Set {
  return new Proxy(set, {
    apply(target, self, [run, ms, ...rest]) {
      const runOnce = (...parts: unknown[]) => {
        active.delete(id);
        run(...parts);
      };
      const isOnce = set.name === "setTimeout";
      const id = Reflect.apply(target, self, [isOnce ? runOnce : run, ms, ...rest]);
      active.set(id, new Error(`${set.name} of ${ms} ms`));
      return id;
    },
  });
}

const followClear = <Clear extends typeof clearTimeout>(clear: Clear): Clear =>
  new Proxy(clear, {
    apply(target, self, [id]) {
      active.delete(id);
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
  place.addEventListener = new Proxy(place.addEventListener, {
    apply(target, self, [type, listener, options]) {
      const endsByItself = options?.once || options?.signal;
      if (listener && !endsByItself) {
        active.set(
          keyOf(type, listener, options),
          new Error(`listener for "${type}" on the ${name}`),
        );
      }
      return Reflect.apply(target, self, [type, listener, options]);
    },
  });
  place.removeEventListener = new Proxy(place.removeEventListener, {
    apply(target, self, [type, listener, options]) {
      if (listener) active.delete(keyOf(type, listener, options));
      return Reflect.apply(target, self, [type, listener, options]);
    },
  });
}

globalThis.setTimeout = followTimer(setTimeout);
globalThis.setInterval = followTimer(setInterval);
globalThis.clearTimeout = followClear(clearTimeout);
globalThis.clearInterval = followClear(clearInterval);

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
