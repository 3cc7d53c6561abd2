import { useStore } from "../lib/hooks";
import { createStore } from "../lib/store";
import type { Box } from "./offset-to-clear";

/**
 * Elements that floating ones must not cover: buttons, figures that people compare or copy, and
 * the form in use.
 */
const MARKED = ".never-covered, form:focus-within";
const CONTROLS = "button, input, select, textarea";
/** The control itself may be hidden, so its label is measured. */
const seenOf = (element: Element): Element =>
  element.matches("[type=radio], [type=checkbox]")
    ? (element.closest("label") ?? element)
    : element;
/** Taller buttons are pictures or cards, which may be covered partly. */
const HIGHEST_BUTTON = 64;
/**
 * Excludes dialogs, which are above all floating elements, and the floating elements' own
 * buttons.
 */
export const APART = "dialog, [data-floating]";

/** Floating elements may cover the site's header: nobody buys, pays or sends anything there. */
const isInHeader = (element: Element): boolean =>
  element.closest("header") !== null && !element.closest("main");

export const isInWindow = ({ top, bottom }: Box): boolean =>
  bottom > Math.max(0, top) && top < window.innerHeight;

/**
 * Skips parts that the browser hasn't rendered: they are far away, and measuring would render
 * them.
 */
const isDrawn = (element: Element): boolean =>
  element.checkVisibility?.({ contentVisibilityAuto: true }) ?? true;

function findProtectedAreas(): Box[] {
  return [...document.querySelectorAll(`${CONTROLS}, ${MARKED}`)]
    .map(seenOf)
    .filter((element) => !element.closest(APART) && !isInHeader(element) && isDrawn(element))
    .filter((element) => element.matches(MARKED) || element.clientHeight <= HIGHEST_BUTTON)
    .map((element) => element.getBoundingClientRect())
    .filter(isInWindow);
}

/** Floating elements move only when the page has been still for this long. */
const REST_MS = 100;
const MOVES = ["scroll", "resize", "load", "toggle", "focusin", "focusout", "transitionend"];

/** Measures whenever the page moves or changes. Returns a function that stops this. */
function watchPage(measure: () => void): () => void {
  let timer: ReturnType<typeof setTimeout>;
  const measureSoon = () => {
    clearTimeout(timer);
    timer = setTimeout(measure, REST_MS);
  };
  const changes = new MutationObserver(measureSoon);
  changes.observe(document.body, { childList: true, subtree: true });
  const ending = new AbortController();
  const options = { capture: true, passive: true, signal: ending.signal };
  for (const move of MOVES) window.addEventListener(move, measureSoon, options);
  // Measures at once too, because a slow phone may need seconds until the page is still.
  measure();
  return () => {
    clearTimeout(timer);
    changes.disconnect();
    ending.abort();
  };
}

/**
 * Returns a hook for areas of the window that floating elements must not cover. They are null
 * until the page has been measured, so that nothing appears above a button at first.
 */
export function watchAreas(find: () => Box[]): () => readonly Box[] | null {
  const areas = createStore<readonly Box[] | null>(null);
  let watchers = 0;
  let stopWatching = () => {};

  function measure() {
    const found = find();
    if (JSON.stringify(found) !== JSON.stringify(areas.get())) areas.set(found);
  }

  const watched = {
    get: areas.get,
    subscribe(listener: () => void) {
      const unsubscribe = areas.subscribe(listener);
      if (watchers++ === 0) stopWatching = watchPage(measure);
      return () => {
        unsubscribe();
        if (--watchers === 0) stopWatching();
      };
    },
  };
  return () => useStore(watched);
}

export const useProtectedAreas = watchAreas(findProtectedAreas);
