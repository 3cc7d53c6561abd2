/** Before the router starts, so that it knows the first entry by the same name later, too. */
export const nameFirstEntry = (): string => entryKey("default");

/**
 * Names an entry of the browser's history, also after a reload. The router calls the first one of
 * every page load "default": it gets a name of its own.
 */
export function entryKey(routerKey: string): string {
  // The build draws pages without a browser.
  if (routerKey !== "default" || typeof history === "undefined") return routerKey;
  if (!history.state?.key) {
    const key = Math.random().toString(36).slice(2, 10);
    history.replaceState({ ...history.state, key }, "");
  }
  return history.state.key;
}

/** Whether the browser still stands at the entry of a page that is shown; the next one may be on its way. */
export const isAtEntry = (routerKey: string): boolean =>
  (history.state?.key ?? "default") === routerKey;

/**
 * Does something whenever a panel above the page has closed. It has had an entry of its own, so that
 * of its page missed what was chosen meanwhile.
 */
export function onReturnToEntry(routerKey: string, act: () => void): () => void {
  const hear = () => {
    if (isAtEntry(routerKey)) act();
  };
  window.addEventListener("popstate", hear);
  return () => window.removeEventListener("popstate", hear);
}
