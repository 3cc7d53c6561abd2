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
const APART = "dialog, [data-floating]";

/** Floating elements may cover the site's header: nobody buys, pays or sends anything there. */
const isInHeader = (element: Element): boolean =>
  element.closest("header") !== null && !element.closest("main");

/**
 * Skips parts that the browser hasn't rendered: they are far away, and measuring would render
 * them.
 */
const isDrawn = (element: Element): boolean =>
  element.checkVisibility?.({ contentVisibilityAuto: true }) ?? true;

/** Null until the page has been measured, so that nothing appears above a button at first. */
const protectedAreas = createStore<readonly Box[] | null>(null);

function measure(): void {
  const boxes = [...document.querySelectorAll(`${CONTROLS}, ${MARKED}`)]
    .map(seenOf)
    .filter((element) => !element.closest(APART) && !isInHeader(element) && isDrawn(element))
    .filter((element) => element.matches(MARKED) || element.clientHeight <= HIGHEST_BUTTON)
    .map((element): Box => element.getBoundingClientRect())
    .filter(({ top, bottom }) => bottom > Math.max(0, top) && top < window.innerHeight);
  if (JSON.stringify(boxes) !== JSON.stringify(protectedAreas.get())) protectedAreas.set(boxes);
}

/** Floating elements move only when the page has been still for this long. */
const REST_MS = 100;
const MOVES = ["scroll", "resize", "load", "toggle", "focusin", "focusout", "transitionend"];

/** Measures again whenever the page moves or changes. Returns a function that stops this. */
function watchPage(): () => void {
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

let watchers = 0;
let stopWatching = () => {};

const watched = {
  get: protectedAreas.get,
  subscribe(listener: () => void) {
    const unsubscribe = protectedAreas.subscribe(listener);
    if (watchers++ === 0) stopWatching = watchPage();
    return () => {
      unsubscribe();
      if (--watchers === 0) stopWatching();
    };
  },
};

/**
 * Returns the areas of the window that floating elements must not cover; null before the first
 * measurement.
 */
export const useProtectedAreas = (): readonly Box[] | null => useStore(watched);
