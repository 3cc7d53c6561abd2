/** Before the router starts, so that it knows the first entry by the same name later, too. */
export const nameFirstEntry = (): string => entryKey("default");

/**
 * Names an entry of the browser's history, also after a reload. The router calls the first one of
 * every page load "default": it gets a name of its own.
 */
export function entryKey(routerKey: string): string {
  if (routerKey !== "default") return routerKey;
  if (!history.state?.key) {
    const key = Math.random().toString(36).slice(2, 10);
    history.replaceState({ ...history.state, key }, "");
  }
  return history.state.key;
}
