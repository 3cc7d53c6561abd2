import { configure, getConfig } from "@testing-library/react";
import { afterAll, afterEach } from "vitest";

// Forms keep unsaved texts there. The next test starts without them.
afterEach(() => globalThis.sessionStorage?.clear());

const { getElementError: errorWithPage, asyncWrapper } = getConfig();
afterAll(() => configure({ getElementError: errorWithPage, asyncWrapper }));

const { requestAnimationFrame } = globalThis;
let asksForFrame = false;
if (requestAnimationFrame) {
  globalThis.requestAnimationFrame = (run) => {
    asksForFrame = true;
    return requestAnimationFrame(run);
  };
  afterAll(() => void Object.assign(globalThis, { requestAnimationFrame }));
}

configure({
  // Responses come over a real connection, and a busy machine is slow.
  asyncUtilTimeout: 25_000,

  // Nobody acts again before the page is painted, and the focus may move in that frame.
  asyncWrapper: (act) =>
    asyncWrapper(async () => {
      asksForFrame = false;
      const result = await act();
      if (asksForFrame) await new Promise(requestAnimationFrame);
      return result;
    }),

  // `findBy…` fails many times before it succeeds. Print the page for its last error only.
  getElementError(message, container) {
    const { _disableExpensiveErrorDiagnostics: isWaiting } = getConfig() as ReturnType<
      typeof getConfig
    > & { _disableExpensiveErrorDiagnostics?: boolean };
    return isWaiting ? new Error(message ?? "") : errorWithPage(message, container);
  },
});

/** The browser's own style sheet hides some elements with these names or attributes. */
const BY_ATTRIBUTE = new Set(["DIALOG", "DETAILS", "INPUT"]);
const ATTRIBUTES = ["style", "hidden", "popover"];

const page = globalThis.document?.defaultView;
if (page) {
  const { getComputedStyle } = page;
  afterAll(() => void Object.assign(page, { getComputedStyle }));
  const computedStyle = getComputedStyle.bind(page);
  const styles = new Map<string, CSSStyleDeclaration>();
  // Tests load no style sheet, so one computed style per element name is enough. That is much faster.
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
