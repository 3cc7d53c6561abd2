/*
 * Taps one spot twice while the page changes under it, and counts the clicks that reach a listener
 * on the document. The listeners are installed once for the whole file, while each test gets its
 * own `main`, a cleared counter and fake timers.
 */
import { fireEvent } from "@testing-library/dom";
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { ignoreDoubleTapsEverywhere } from "./ignore-double-taps";

const pressed = vi.fn();
let page: HTMLElement;

beforeAll(() => {
  ignoreDoubleTapsEverywhere();
  // jsdom has no layout: the first control lies under the finger.
  document.elementFromPoint = () => page.querySelector("a, button, input, dialog");
  // The window's capturing listener runs before this one and stops the clicks it ignores, so
  // `pressed` records just those let through.
  document.addEventListener("click", ({ target }) =>
    pressed((target as HTMLElement).textContent || (target as HTMLElement).tagName),
  );
});

beforeEach(() => {
  vi.useFakeTimers();
  pressed.mockClear();
  page = document.body.appendChild(document.createElement("main"));
});

afterEach(async () => {
  // Places are followed for 3 s and a rest lasts at most 1.1 s, so this lets both run out before
  // the next test; the `resting` map is shared by the module.
  await vi.advanceTimersByTimeAsync(10_000);
  vi.useRealTimers();
  page.remove();
});

/**
 * A `detail` of 0 would count as a keyboard press, whose place isn't remembered.
 */
const tap = () =>
  fireEvent.click(document.elementFromPoint(0, 0) as Element, { detail: 1, bubbles: true });

// A rest ends 1,100 ms after the press: a tap at 1,000 ms is dropped, one at 1,200 ms counts. Text
// fields never rest, as `controlAt` returns null for them.
test.each([
  ["another button", "<button>Sell mug</button>", "<button>Sell lamp</button>", 300, 1],
  [
    "another button, after a second",
    "<button>Send</button>",
    "<button>Withdraw</button>",
    1_000,
    1,
  ],
  ["another button, after a while", "<button>Next</button>", "<button>Pay</button>", 1_200, 2],
  ["a link", "<button>Review</button>", '<a href="/reviews">All</a>', 300, 1],
  ["a dialog's backdrop", "<button>Edit</button>", "<dialog></dialog>", 300, 1],
  ["a text field", "<button>Edit</button>", "<input>", 300, 2],
])(
  "a second tap on %s: %s then %s after %d ms presses %d",
  async (_what, first, then, gap, count) => {
    page.innerHTML = first;
    tap();
    page.innerHTML = then;
    await vi.advanceTimersByTimeAsync(gap);
    tap();
    expect(pressed).toHaveBeenCalledTimes(count);
  },
);

test("what comes late is ignored for a moment, too", async () => {
  page.innerHTML = "<button disabled>Sending…</button>";
  tap();
  // A disabled control keeps its place watched beyond 3 s. The button that then comes rests for
  // 400 ms, so the tap after 200 ms is dropped and the one after 600 ms counts.
  await vi.advanceTimersByTimeAsync(8_000);
  page.innerHTML = "<button>Withdraw</button>";
  await vi.advanceTimersByTimeAsync(200);
  tap();
  expect(pressed).not.toHaveBeenCalledWith("Withdraw");
  await vi.advanceTimersByTimeAsync(400);
  tap();
  expect(pressed).toHaveBeenCalledWith("Withdraw");
});

test.each([
  ["a counter", "Add (1)", "Add (2)", 2],
  ["a switch", "Follow", "Following", 1],
])("%s whose text changes: %s then %s is pressed %d times", async (_what, before, after, count) => {
  page.innerHTML = `<button>${before}</button>`;
  tap();
  // Digits are left out of the comparison, so both counter texts are equal, while "Following" is a
  // new action.
  (page.firstElementChild as Element).textContent = after;
  await vi.advanceTimersByTimeAsync(200);
  tap();
  expect(pressed).toHaveBeenCalledTimes(count);
});

test("a tap elsewhere on a control that has just come is meant", async () => {
  page.innerHTML = "<button>Next</button>";
  tap();
  page.innerHTML = "<button>Agree to all of this</button>";
  await vi.advanceTimersByTimeAsync(100);
  // The rest covers 32 px around the first tap at 0, and 90 lies outside.
  fireEvent.click(page.querySelector("button") as Element, { detail: 1, clientX: 90 });
  expect(pressed).toHaveBeenLastCalledWith("Agree to all of this");
});

test.each([
  ["scrolls", "wheel", 2],
  ["types", "beforeinput", 2],
  ["only waits", "mousemove", 1],
])("who %s between two taps (%s) presses %d times", async (_what, event, count) => {
  page.innerHTML = "<button>Bid</button>";
  tap();
  page.innerHTML = "<input>";
  await vi.advanceTimersByTimeAsync(100);
  fireEvent(page.firstElementChild as Element, new Event(event, { bubbles: true }));
  page.innerHTML = "<button>Review bid</button>";
  // No frame passes before this tap: the click handler itself looks for the new button, unless
  // `wheel` or `beforeinput` has cleared the places.
  tap();
  expect(pressed).toHaveBeenCalledTimes(count);
});
