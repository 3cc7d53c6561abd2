import { keepFocusInRows } from "./focus";

/** People can't stop a tap that they have already begun within this time. */
const REACTION_MS = 400;

/** Within this time after a press, people press again because nothing seems to happen. */
const IMPATIENCE_MS = 1_100;

/** An answer that replaces the pressed button without a busy state arrives within this time. */
const ANSWER_MS = 3_000;

/** A second tap lands at most this far from the first one, in px. */
const SPREAD = 16;

type Point = { x: number; y: number };

/** Without a place, taps anywhere on the element are ignored. */
type Rest = { timer: ReturnType<typeof setTimeout>; place?: Point };

const resting = new Map<Element, Rest>();

/** Ignores taps on an element for a moment, or only those near a place. */
function rest(element: Element, forMs = REACTION_MS, place?: Point) {
  clearTimeout(resting.get(element)?.timer);
  element.setAttribute("data-resting", place ? "here" : "");
  const end = () => {
    element.removeAttribute("data-resting");
    resting.delete(element);
  };
  resting.set(element, { timer: setTimeout(end, forMs), place });
}

const isNear = (a: Point, b: Point): boolean =>
  Math.max(Math.abs(a.x - b.x), Math.abs(a.y - b.y)) <= 2 * SPREAD;

const isOver = (element: Element, { x, y }: Point): boolean => {
  const { left, right, top, bottom } = element.getBoundingClientRect();
  return x >= left && x <= right && y >= top && y <= bottom;
};

/** Browsers skip a resting element at a point, and find the element behind it. */
const isResting = (found: Element | null, point: Point): boolean =>
  [...resting].some(([element, { place }]) => {
    if (place && !isNear(place, point)) return false;
    if (element instanceof HTMLDialogElement) return element === found;
    return element.contains(found) || (found?.contains(element) && isOver(element, point));
  });

const TEXT_FIELD =
  "textarea, input:not([type=checkbox], [type=radio], [type=file], [type=submit], [type=range])";

/** Finds what a tap would press. Text fields do no harm; the backdrop closes its dialog. */
function controlAt(found: Element | null): Element | null {
  if (found instanceof HTMLDialogElement) return found;
  const control = found?.closest("a[href], button, summary, label, select, input") ?? null;
  const field = control instanceof HTMLLabelElement ? control.control : control;
  return field?.matches(TEXT_FIELD) ? null : control;
}

/** A counter in a button may change: people tap such a button several times. */
function actionOf(control: Element | null): string {
  if (!control || control instanceof HTMLDialogElement) return "";
  const [href, ...rest] = ["href", "aria-label", "aria-pressed", "aria-expanded"].map((name) =>
    control.getAttribute(name),
  );
  return href ?? [...rest, control.textContent].join(" ").replace(/\p{Nd}/gu, "");
}

/**
 * Watches the place of each press on the page. When another button comes there, it ignores taps for
 * a moment: the finger may already be on its way. Call this once.
 */
export function ignoreDoubleTapsEverywhere() {
  let pressedAt = 0;
  let places: (Point & { control: Element | null; action: string })[] = [];
  let frame = 0;

  const find = (point: Point) => {
    const control = controlAt(document.elementFromPoint(point.x, point.y));
    return { ...point, control, action: actionOf(control) };
  };

  function look() {
    const before = places;
    places = before.map((place) =>
      isResting(document.elementFromPoint(place.x, place.y), place) ? place : find(place),
    );
    const arrived = places.filter(
      ({ control, action }, at) => control !== before[at]?.control || action !== before[at]?.action,
    );
    for (const control of new Set(arrived.map((place) => place.control))) {
      if (!control) continue;
      const forMs = Math.max(REACTION_MS, pressedAt + IMPATIENCE_MS - performance.now());
      rest(control, forMs, places[0]);
    }
  }

  function follow() {
    look();
    const isWaiting = places.some(({ control }) => control?.matches(":disabled"));
    if (isWaiting || performance.now() < pressedAt + ANSWER_MS) {
      frame = requestAnimationFrame(follow);
    } else places = [];
  }

  const onClick = (event: MouseEvent) => {
    // A slow phone can deliver the second tap before it draws the next frame.
    look();
    if (event.target instanceof Element && isResting(event.target, event)) {
      event.preventDefault();
      event.stopImmediatePropagation();
      return;
    }
    const isByKeyboard = event.detail === 0;
    if (isByKeyboard) return;
    const { x, y } = event;
    pressedAt = performance.now();
    places = [
      { x, y },
      { x: x - SPREAD, y },
      { x: x + SPREAD, y },
      { x, y: y - SPREAD },
      { x, y: y + SPREAD },
    ].map(find);
    cancelAnimationFrame(frame);
    frame = requestAnimationFrame(follow);
  };

  // Who scrolls or types taps something else next.
  const forget = () => {
    places = [];
  };

  // A key that is held down would press one button after the other.
  const onKey = (event: KeyboardEvent) => {
    const isPress = [" ", "Enter"].includes(event.key) && event.target instanceof HTMLButtonElement;
    if (isPress && event.repeat) event.preventDefault();
  };

  window.addEventListener("click", onClick, true);
  window.addEventListener("wheel", forget, { passive: true });
  window.addEventListener("touchmove", forget, { passive: true });
  window.addEventListener("beforeinput", forget);
  window.addEventListener("keydown", onKey);
}

const moves = ({ removedNodes, nextSibling }: MutationRecord): boolean =>
  removedNodes.length > 0 || nextSibling !== null;

/**
 * Ignores taps for a moment after a card or button has left the list, also by somebody else's
 * action, because the next one moves to where somebody may just be tapping. Use it as the `ref` of
 * the list. The keyboard focus moves to the next row. A button that stays but changes what it does
 * names its step as `data-step`.
 */
export function ignoreDoubleTaps(box: HTMLElement | null) {
  if (!box) return;
  const observer = new MutationObserver((changes) => {
    if (changes.some(moves)) rest(box);
  });
  observer.observe(box, { childList: true });
  const steps = new MutationObserver(() => rest(box));
  steps.observe(box, { subtree: true, attributeFilter: ["data-step"] });
  const forgetFocus = keepFocusInRows(box);
  return () => {
    observer.disconnect();
    steps.disconnect();
    forgetFocus?.();
  };
}
