/** Puts the keyboard and screen readers to a part of the page that is nothing to press, such as its heading. */
export function focusPlace(place: HTMLElement | null): void {
  if (!place) return;
  if (!place.hasAttribute("tabindex")) {
    place.tabIndex = -1;
    place.addEventListener("blur", () => place.removeAttribute("tabindex"), { once: true });
  }
  place.focus({ preventScroll: true });
}

/** A `ref` for an answer that may stand outside of the window, as below a phone's keyboard. */
export const bringIntoView = (answer: HTMLElement | null): void =>
  answer?.scrollIntoView?.({ block: "nearest" });

/** The page's own name; that of a frame around it only where it has none. */
export const pageHeading = (): HTMLElement | null =>
  document.querySelector<HTMLElement>("main h1") ?? document.querySelector<HTMLElement>("h1");

/** Where a list was whose last row has left: below it there is only the footer. */
function goOnAtHeading(): void {
  const heading = pageHeading();
  focusPlace(heading);
  if (heading && heading.getBoundingClientRect().bottom < 0) {
    heading.scrollIntoView({ block: "center" });
  }
}

/** A browser takes the focus from whatever leaves the page or can't be used any more. */
export const isFocusLost = (): boolean =>
  !document.activeElement || document.activeElement === document.body;

const ROW = "li, tr, article";

/** What can have the focus without a phone's keyboard coming up. */
const CONTROL = "a[href], button:enabled, summary, input[type=checkbox]:enabled";

/** The control of the same name, such as "approve": whoever goes through a list does the same again. */
const sameControl = (element: Element, row: Element | undefined): HTMLElement | null => {
  const name = element.getAttribute("name");
  return name ? (row?.querySelector(`[name="${name}"]:enabled`) ?? null) : null;
};

/**
 * Remembers the rows around that of an element. Answers how to go on at the nearest that is left: the
 * next one, else the one before, else the page's heading.
 */
function rememberRow(element: Element, row = element.closest(ROW)): () => void {
  const rows = [...(row?.parentElement?.children ?? [])];
  const at = row ? rows.indexOf(row) : 0;
  const nearest = [...rows.slice(at + 1), ...rows.slice(0, at).reverse()];
  return () => {
    const next = nearest.find(({ isConnected }) => isConnected);
    const control = sameControl(element, next) ?? next?.querySelector<HTMLElement>(CONTROL);
    if (control) control.focus({ preventScroll: true });
    else goOnAtHeading();
  };
}

/** As long as a row may still leave after its last step was answered. */
const ROW_LEAVES_MS = 5_000;

/**
 * Remembers what has the focus, and answers how to give it back: to the next row if its own one is gone
 * by then, or leaves right after.
 */
export function holdFocus(): () => void {
  const element = document.activeElement;
  if (!(element instanceof HTMLElement) || isFocusLost()) return () => {};
  const goOn = rememberRow(element);
  const list = element.closest(ROW)?.parentElement;
  return () => {
    if (!element.isConnected) goOn();
    else element.focus({ preventScroll: true });
    if (!element.isConnected || !list) return;
    const observer = new MutationObserver(() => {
      if (element.isConnected) return;
      observer.disconnect();
      if (isFocusLost()) goOn();
    });
    observer.observe(list, { childList: true });
    setTimeout(() => observer.disconnect(), ROW_LEAVES_MS);
  };
}

/** A `ref` for a list: when the row that had the focus leaves it, the next one takes it. */
export function keepFocusInRows(list: HTMLElement | null) {
  if (!list) return;
  let held: { element: Element; goOn: () => void } | null = null;
  const hold = ({ target }: FocusEvent) => {
    if (!(target instanceof Element)) return;
    const row = [...list.children].find((one) => one.contains(target));
    held = { element: target, goOn: rememberRow(target, row) };
  };
  const observer = new MutationObserver(() => {
    if (!held || held.element.isConnected) return;
    if (isFocusLost()) held.goOn();
    held = null;
  });
  list.addEventListener("focusin", hold);
  observer.observe(list, { childList: true });
  return () => {
    list.removeEventListener("focusin", hold);
    observer.disconnect();
  };
}

/**
 * Remembers where a form stands. Once it has closed and taken the focus with it, what opened it gets
 * that back, or whatever stands in the form's place.
 */
function holdFormPlace(form: HTMLElement, opener: Element | null): () => void {
  const place = form.parentElement;
  const at = [...(place?.children ?? [])].indexOf(form);
  return () =>
    void requestAnimationFrame(() => {
      if (!place?.isConnected || !isFocusLost()) return;
      const isThere = opener?.isConnected && opener.matches(CONTROL);
      const instead = isThere ? opener : place.children[at];
      const control = instead?.matches(CONTROL) ? instead : instead?.querySelector(CONTROL);
      if (control instanceof HTMLElement) control.focus({ preventScroll: true });
    });
}

/**
 * A `ref` for something in a form that opens in place: its first field takes the focus, or the whole
 * form where there is only a question. Whoever types elsewhere goes on with that.
 */
export function focusForm(part: HTMLElement | null) {
  if (!part) return;
  const form = part.closest<HTMLElement>("form") ?? part;
  const before = document.activeElement;
  const giveBack = holdFormPlace(form, before);
  if (form.contains(before) || before?.matches("input, textarea")) return giveBack;
  const field = form.querySelector<HTMLElement>("input:enabled, select:enabled, textarea:enabled");
  if (field) field.focus();
  else focusPlace(form);
  // The focus alone brings no more than a field's first line into view.
  part.scrollIntoView?.({ block: "nearest" });
  return giveBack;
}
