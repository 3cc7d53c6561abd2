import { useStore } from "../lib/hooks";
import { createStore } from "../lib/store";
import type { Box } from "./offset-to-clear";

/** What looks like a button, figures that people compare or copy, and a form while it is filled in. */
const MARKED = ".keep-clear, form:focus-within";
const CONTROLS = "button, input, select, textarea";
/** A choice is as large as its label: the control itself may be hidden. */
const seenOf = (element: Element): Element =>
  element.matches("[type=radio], [type=checkbox]")
    ? (element.closest("label") ?? element)
    : element;
/** A higher button is a picture or a card, of which enough stays free. */
const HIGHEST_BUTTON = 64;
/** A dialog lies above all that floats, and what floats may hold buttons. */
const APART = "dialog, [data-floating]";

/** Pop-ups may lie on the site's header: nobody buys, pays or sends anything there. */
const isInHeader = (element: Element): boolean =>
  element.closest("header") !== null && !element.closest("main");

/** What the browser doesn't draw yet is far away, and measuring it would make it draw. */
const isDrawn = (element: Element): boolean =>
  element.checkVisibility?.({ contentVisibilityAuto: true }) ?? true;

/** Null until the page has been measured, so that nothing floats onto a button at first. */
const keptClear = createStore<readonly Box[] | null>(null);

function measure(): void {
  const boxes = [...document.querySelectorAll(`${CONTROLS}, ${MARKED}`)]
    .map(seenOf)
    .filter((element) => !element.closest(APART) && !isInHeader(element) && isDrawn(element))
    .filter((element) => element.matches(MARKED) || element.clientHeight <= HIGHEST_BUTTON)
    .map((element): Box => element.getBoundingClientRect())
    .filter(({ top, bottom }) => bottom > Math.max(0, top) && top < window.innerHeight);
  if (JSON.stringify(boxes) !== JSON.stringify(keptClear.get())) keptClear.set(boxes);
}

/** Nothing moves aside before the page has come to rest for so long. */
const REST_MS = 100;
const MOVES = ["scroll", "resize", "load", "toggle", "focusin", "focusout", "transitionend"];

/** Measures again whenever the page has moved or changed; answers the way to end that. */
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
  // A slow phone comes to rest only after seconds.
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
  get: keptClear.get,
  subscribe(listener: () => void) {
    const unsubscribe = keptClear.subscribe(listener);
    if (watchers++ === 0) stopWatching = watchPage();
    return () => {
      unsubscribe();
      if (--watchers === 0) stopWatching();
    };
  },
};

/** Where the window must stay clear of everything that floats above the pages; null until that is known. */
export const useKeptClear = (): readonly Box[] | null => useStore(watched);
