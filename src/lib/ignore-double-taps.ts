import { keepFocusInRows } from "./focus";

/** As long as a finger that is on its way can't be stopped any more. */
const REACTION_MS = 400;

/** Also for parts that take presses though what holds them doesn't. */
const MOVING = "**:pointer-events-none!";

const moves = ({ removedNodes, nextSibling }: MutationRecord): boolean =>
  removedNodes.length > 0 || nextSibling !== null;

/**
 * A `ref` for what holds cards or buttons. When one of them goes, by a colleague's work or one's own,
 * the next comes to where somebody may just be pressing: for a moment, nothing there can be pressed.
 * The keyboard goes on at the next one. A button that stays, and takes another step from then on, names
 * its step as `data-step`.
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
  // A key that is held down would press one after the other.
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
