/** Call this before the router starts, so that the first history entry keeps its name. */
export const nameFirstEntry = (): string => entryKey("default");

/**
 * Returns a name for a history entry that survives a reload. The router calls the first entry of
 * every page load "default", so that one gets its own name.
 */
export function entryKey(routerKey: string): string {
  // The build renders pages without a browser.
  if (routerKey !== "default" || typeof history === "undefined") return routerKey;
  if (!history.state?.key) {
    const key = Math.random().toString(36).slice(2, 10);
    history.replaceState({ ...history.state, key }, "");
  }
  return history.state.key;
}

/**
 * True while the browser is at the history entry of the shown page. The address may change before
 * the next page renders.
 */
export const isAtEntry = (routerKey: string): boolean =>
  (history.state?.key ?? "default") === routerKey;

/**
 * Calls `act` whenever a panel above the page has closed. The panel had its own history entry, so
 * the page's entry lacks changes made meanwhile.
 */
export function onReturnToEntry(routerKey: string, act: () => void): () => void {
  const hear = () => {
    if (isAtEntry(routerKey)) act();
  };
  window.addEventListener("popstate", hear);
  return () => window.removeEventListener("popstate", hear);
}
