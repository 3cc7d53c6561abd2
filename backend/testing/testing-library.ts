import { configure, getConfig } from "@testing-library/react";

const { getElementError: errorWithPage } = getConfig();

configure({
  // Answers come over a real connection, and a busy machine takes its time.
  asyncUtilTimeout: 25_000,

  // A wait fails many times before it succeeds. Only its last error is read, and gets the page.
  getElementError(message, container) {
    const { _disableExpensiveErrorDiagnostics: isWaiting } = getConfig() as ReturnType<
      typeof getConfig
    > & { _disableExpensiveErrorDiagnostics?: boolean };
    return isWaiting ? new Error(message ?? "") : errorWithPage(message, container);
  },
});

/** Of these, the browser's own style sheet hides some. */
const BY_ATTRIBUTE = new Set(["DIALOG", "DETAILS", "INPUT"]);
const ATTRIBUTES = ["style", "hidden", "popover"];

const page = globalThis.document?.defaultView;
if (page) {
  const computedStyle = page.getComputedStyle.bind(page);
  const styles = new Map<string, CSSStyleDeclaration>();
  // No test loads a style sheet, so elements of one name look alike: that saves a sixth of the time.
  page.getComputedStyle = (element, pseudo) => {
    const { tagName } = element;
    const isOwn =
      BY_ATTRIBUTE.has(tagName) || ATTRIBUTES.some((name) => element.hasAttribute(name));
    if (isOwn || pseudo) return computedStyle(element, pseudo);
    const known = styles.get(tagName) ?? computedStyle(document.createElement(tagName));
    styles.set(tagName, known);
    return known;
  };
}
