/** Moves the focus to an element that can't normally have it, such as a heading. */
export function focusElement(place: HTMLElement | null): void {
  if (!place) return;
  if (!place.hasAttribute("tabindex")) {
    place.tabIndex = -1;
    place.addEventListener("blur", () => place.removeAttribute("tabindex"), { once: true });
  }
  place.focus({ preventScroll: true });
}

/** A `ref` that scrolls a message into view: it may be below a phone's keyboard. */
export const bringIntoView = (answer: HTMLElement | null): void =>
  answer?.scrollIntoView?.({ block: "nearest" });

/** The heading of the page itself, or of its frame when the page has none. */
export const pageHeading = (): HTMLElement | null =>
  document.querySelector<HTMLElement>("main h1") ?? document.querySelector<HTMLElement>("h1");

/**
 * Moves the focus to the heading when a list has lost its last row: only the footer follows
 * below.
 */
function goOnAtHeading(): void {
  const heading = pageHeading();
  focusElement(heading);
  if (heading && heading.getBoundingClientRect().bottom < 0) {
    heading.scrollIntoView({ block: "center" });
  }
}

/**
 * Call before a box disappears by itself. If it has the focus, that moves to the record around the
 * box, or to the page's heading. The page doesn't scroll: the customer may be reading elsewhere.
 */
export function giveFocusBack(box: HTMLElement): void {
  if (!box.contains(document.activeElement)) return;
  const record = box.closest<HTMLElement>("article");
  requestAnimationFrame(() => {
    if (isFocusLost()) focusElement(record?.isConnected ? record : pageHeading());
  });
}

/** Browsers drop the focus when its element is removed or disabled. */
export const isFocusLost = (): boolean =>
  !document.activeElement || document.activeElement === document.body;

const ROW = "li, tr, article";

/** Controls that don't open a phone's keyboard when they get the focus. */
const CONTROL = "a[href], button:enabled, summary, input[type=checkbox]:enabled";

/**
 * Finds the same control in another row, such as "approve", so that people can repeat a step row
 * by row.
 */
const sameControl = (element: Element, row: Element | undefined): HTMLElement | null => {
  const name = element.getAttribute("name");
  return name ? (row?.querySelector(`[name="${name}"]:enabled`) ?? null) : null;
};

/**
 * Remembers the rows around an element. Returns a function that moves the focus to the next
 * remaining row, else the previous one, else the page's heading.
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

/** A row may disappear this long after its action has finished. */
const ROW_LEAVES_MS = 5_000;

/**
 * Remembers the focused element. Returns a function that restores the focus, or moves it to the
 * next row when the element's own row disappears.
 */
export function rememberFocus(): () => void {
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

/** A `ref` for a list: when the focused row is removed, the next row gets the focus. */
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
 * Remembers the position of a form. When the form closes while it has the focus, the focus
 * returns to the button that opened it, or to the element that replaces the form.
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
 * A `ref` for an element in a form that opens inside the page. It focuses the first field, or the
 * whole form when it has no field. It does nothing while somebody types elsewhere.
 */
export function focusForm(part: HTMLElement | null) {
  if (!part) return;
  const form = part.closest<HTMLElement>("form") ?? part;
  const before = document.activeElement;
  const giveBack = holdFormPlace(form, before);
  if (form.contains(before) || before?.matches("input, textarea")) return giveBack;
  const field = form.querySelector<HTMLElement>("input:enabled, select:enabled, textarea:enabled");
  if (field) field.focus();
  else focusElement(form);
  // Focusing scrolls only to the first line of a text area.
  part.scrollIntoView?.({ block: "nearest" });
  return giveBack;
}
