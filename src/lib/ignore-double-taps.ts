import { keepFocusInRows } from "./focus";

/** People can't stop a tap that they have already begun within this time. */
const REACTION_MS = 400;

/** Also covers children that accept taps inside a parent that doesn't. */
const MOVING = "**:pointer-events-none!";

const moves = ({ removedNodes, nextSibling }: MutationRecord): boolean =>
  removedNodes.length > 0 || nextSibling !== null;

/**
 * Ignores taps for a moment after a card or button has left the list, because the next one moves to
 * where somebody may just be tapping. Use it as the `ref` of the list. The keyboard focus moves to the
 * next row. A button that stays but changes what it does names its step as `data-step`.
 */
export function ignoreDoubleTaps(box: HTMLElement | null) {
  if (!box) return;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const rest = () => {
    clearTimeout(timer);
    box.classList.add(MOVING);
    timer = setTimeout(() => box.classList.remove(MOVING), REACTION_MS);
  };
  const observer = new MutationObserver((changes) => {
    if (changes.some(moves)) rest();
  });
  observer.observe(box, { childList: true });
  const steps = new MutationObserver(rest);
  steps.observe(box, { subtree: true, attributeFilter: ["data-step"] });
  // A key that is held down would press one button after the other.
  const onKey = (event: KeyboardEvent) => {
    const isPress = [" ", "Enter"].includes(event.key) && event.target instanceof HTMLButtonElement;
    if (isPress && (event.repeat || box.classList.contains(MOVING))) event.preventDefault();
  };
  box.addEventListener("keydown", onKey);
  const forgetFocus = keepFocusInRows(box);
  return () => {
    observer.disconnect();
    steps.disconnect();
    box.removeEventListener("keydown", onKey);
    forgetFocus?.();
  };
}
