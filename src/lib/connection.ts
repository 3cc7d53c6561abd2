import { createStore } from "./store";
import { SECOND_MS } from "./time";

/** Whether a page waits for the site to be in reach again. */
export const isUnreachable = createStore(false);

const PAUSE_MS = 3 * SECOND_MS;

/** Asks the site itself: a phone may have a network that leads nowhere. */
export const isSiteReachable = (): Promise<boolean> =>
  fetch("/", { method: "HEAD", cache: "no-store" }).then(
    () => true,
    () => false,
  );

/** A moment after which something may be tried again; it ends when there is a network again. */
export const retryDelay = (): Promise<unknown> =>
  new Promise((resolve) => {
    setTimeout(resolve, PAUSE_MS);
    window.addEventListener("online", resolve, { once: true });
  });

/** Waits until the site is in reach; answers whether it had to. */
export async function waitForConnection(): Promise<boolean> {
  if (await isSiteReachable()) return false;
  isUnreachable.set(true);
  do await retryDelay();
  while (!(await isSiteReachable()));
  isUnreachable.set(false);
  return true;
}
