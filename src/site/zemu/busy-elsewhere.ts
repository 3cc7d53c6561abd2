/** True when an element of the page has the focus, for example a text field. */
export const isBusyElsewhere = (): boolean => {
  const { activeElement } = document;
  // The heading of a new page has the focus at first.
  const isPlace = !activeElement || activeElement.matches("body, main, h1");
  return !isPlace && !activeElement.closest("[data-floating]");
};
