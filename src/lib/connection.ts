import { createStore } from "./store";
import { SECOND_MS } from "./time";

/** True while a page waits for the connection to return. */
export const isUnreachable = createStore(false);

const PAUSE_MS = 3 * SECOND_MS;

/** Sends a request to the site: a phone may be on a network that has no internet access. */
export const isSiteReachable = (): Promise<boolean> =>
  fetch("/", { method: "HEAD", cache: "no-store" }).then(
    () => true,
    () => false,
  );

/** Waits before the next attempt; ends early when the browser goes online. */
export const retryDelay = (): Promise<unknown> =>
  new Promise((resolve) => {
    setTimeout(resolve, PAUSE_MS);
    window.addEventListener("online", resolve, { once: true });
  });

/**
 * Rejects like a lost connection when the answer takes longer than `ms`. The request may still be
 * carried out.
 */
export function answerWithin<T>(ms: number, answer: Promise<T>): Promise<T> {
  let timer: ReturnType<typeof setTimeout>;
  const limit = new Promise<never>((_, reject) => {
    const late = Object.assign(new Error("No answer came in time."), { code: "unavailable" });
    timer = setTimeout(() => reject(late), ms);
  });
  return Promise.race([answer, limit]).finally(() => clearTimeout(timer));
}

/** Waits until the site can be reached. Returns true when it had to wait. */
export async function waitForConnection(): Promise<boolean> {
  if (await isSiteReachable()) return false;
  isUnreachable.set(true);
  do await retryDelay();
  while (!(await isSiteReachable()));
  isUnreachable.set(false);
  return true;
}
