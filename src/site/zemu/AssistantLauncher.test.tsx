/*
 * Tests the launcher together with the real mascot and panel; just the chat inside is replaced, by
 * a stub that hands its props to the tests. Through these props a test sees whether the chat is
 * active and plays the chat's events. Positions are read from the mascot's style and from browser
 * storage, with the window set to 1280 by 800 before each test. Some tests replace the clock, to
 * get past delays without waiting.
 */
import { act, cleanup, fireEvent, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { MemoryRouter } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { GeneralChatPanel } from "../../chat/support/GeneralChatPanel";
import { AssistantLauncher } from "./AssistantLauncher";
import { readMascotSpot } from "./mascot-position";

/** Replaces the chat, which has its own tests with a back end. */
const chat = vi.hoisted(() => ({
  props: {} as Parameters<typeof GeneralChatPanel>[0],
}));
vi.mock("../../chat/support/GeneralChatPanel", () => ({
  GeneralChatPanel: (props: typeof chat.props) => {
    // Keeps the props of the latest render, so tests can call the current callbacks.
    chat.props = props;
    return "The chat";
  },
}));

// Loads the lazy modules first, so that the tests needn't wait for them.
await Promise.all([import("./AssistantPanel"), import("../help/faq")]);

const resize = (width: number, height: number) => {
  Object.assign(window, { innerWidth: width, innerHeight: height });
  fireEvent(window, new Event("resize"));
};
const mascot = () => screen.getByRole("button", { name: /Chat with Zemu|Close help/ });
/**
 * Turns "translate(1125px, 630px)" into "1125px 630px".
 */
const place = () =>
  mascot().parentElement?.style.transform.replace(/^translate\((.+), (.+)\)$/, "$1 $2");

// The stores hold the spot, the greeting flag and the chat's id, which would otherwise carry over
// into the next test.
beforeEach(() => {
  localStorage.clear();
  sessionStorage.clear();
  chat.props = {};
  resize(1280, 800);
  // The events here are made up, so there is no real pointer to capture.
  Element.prototype.setPointerCapture = vi.fn();
});
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

const show = (compact = false, path = "/") =>
  render(
    <MemoryRouter initialEntries={[path]}>
      <AssistantLauncher compact={compact} />
    </MemoryRouter>,
  );

test("the panel opens on the chat, shows help, and closes by Escape", async () => {
  const user = userEvent.setup();
  show();
  await user.click(mascot());
  const panel = await screen.findByRole("dialog", { name: "Chat with Zemu, Zemora's assistant" });
  expect(chat.props.active).toBe(true);

  await user.click(screen.getByRole("button", { name: "Help" }));
  expect(chat.props.active).toBe(false);
  expect(await screen.findAllByRole("button", { expanded: false })).toHaveLength(7);
  await user.click(screen.getByRole("button", { name: "What items are prohibited?" }));
  await user.click(screen.getByRole("button", { name: "Where is the Dhaka office?" }));
  // Opening the second question closed the first, so the button stands there once.
  expect(screen.getAllByRole("button", { name: "Still need help? Ask Zemu" })).toHaveLength(1);
  await user.type(screen.getByRole("searchbox"), "xyzzy");
  expect(screen.getByText("No matching questions")).toBeTruthy();
  await user.clear(screen.getByRole("searchbox"));
  await user.type(screen.getByRole("searchbox"), "anonymous");
  expect(screen.getByText("1 matching question")).toBeTruthy();

  await user.keyboard("{Escape}");
  // The panel is hidden rather than removed, which is why the search text is still there at the
  // end.
  expect(panel.hidden).toBe(true);
  expect(document.activeElement).toBe(mascot());
  await user.click(mascot());
  // Opening by the mascot returns to the chat, though Help was shown last.
  expect(chat.props.active).toBe(true);
  await user.click(screen.getByRole("button", { name: "Help" }));
  expect(screen.getByText("1 matching question")).toBeTruthy();
});

test("a panel that loads late leaves the focus where somebody types by now", async () => {
  render(<input aria-label="Search" />);
  show();
  fireEvent.click(mascot());
  // The focus moves before the panel has rendered.
  screen.getByLabelText("Search").focus();
  await screen.findByRole("dialog");
  expect(document.activeElement).toBe(screen.getByLabelText("Search"));
});

test("a chat that goes on in the background shows in the mascot", async () => {
  // A stored chat id makes the panel load while it is closed.
  localStorage.setItem("zemora_chat_general_id", "c1");
  show();
  await expect.poll(() => chat.props.onReply).toBeTruthy();
  act(() => {
    chat.props.onUnreadChange?.(3);
    chat.props.onReply?.(`Two\n words ${"x".repeat(200)}`);
  });
  expect(mascot().getAttribute("aria-label")).toMatch(/ \(3 new\)$/);
  const line = screen.getByText(/^Two words x+…$/);
  // The limit of 118 includes the ellipsis.
  expect(line.textContent).toHaveLength(118);
  fireEvent.click(line);
  expect(chat.props.active).toBe(true);
  expect(mascot().getAttribute("aria-label")).toBe("Close help");
});

const drag = (dx: number, dy: number) => {
  const from = { button: 0, pointerId: 1, clientX: 500, clientY: 500 };
  const to = { pointerId: 1, clientX: 500 + dx, clientY: 500 + dy };
  fireEvent.pointerDown(mascot(), from);
  fireEvent.pointerMove(mascot(), to);
  fireEvent.pointerUp(mascot(), to);
  // A browser can send a click after a drag too, and the mascot has to tell them apart.
  fireEvent.click(mascot());
};

test("a press that trembles is a click; more is a drag, which the browser remembers", () => {
  vi.useFakeTimers({ toFake: ["Date"] });
  show();
  expect(place()).toBe("1125px 630px");
  // About 4.5 pixels away counts as a drag; the 3.6 pixels of the last one count as a click.
  drag(-4, -2);
  expect(readMascotSpot()).toEqual({ x: 1121, y: 628 });
  expect(mascot().getAttribute("aria-expanded")).toBe("false");
  drag(-3_000, 0);
  expect(place()).toBe("0px 628px");

  resize(600, 500);
  expect(place()).toBe("0px 365px");
  // The smaller window moves the mascot, but not the remembered spot.
  expect(readMascotSpot()).toEqual({ x: 0, y: 628 });
  vi.advanceTimersByTime(110);
  drag(3, 2);
  expect(mascot().getAttribute("aria-expanded")).toBe("true");
});

test("a flick is remembered where it ends, though nothing was drawn on the way", () => {
  show();
  // `act` holds back rendering until the whole drag is over, so the end must be right without a
  // render in between.
  act(() => drag(-400, -300));
  expect(place()).toBe("725px 330px");
  expect(readMascotSpot()).toEqual({ x: 725, y: 330 });
});

test.each([
  ['{"x":"12","y":40}', false, "1125px 630px"],
  ['{"x":12}', false, "1125px 630px"],
  [null, true, "35px 663.75px"],
  ['{"x":12,"y":40}', true, "12px 40px"],
])("with the stored spot %s (compact: %s) it stands at %s", (stored, compact, expected) => {
  if (stored) localStorage.setItem("zem_agent_spot", stored);
  show(compact);
  expect(place()).toBe(expected);
});

test("it greets once a visit, and nobody who is about to pay", () => {
  vi.useFakeTimers();
  const visits: [path: string, greetings: number][] = [
    ["/account/orders/o1", 0],
    ["/", 1],
    ["/", 0],
  ];
  // The order matters, as the visits share the session store. The order page neither greets nor
  // uses up the greeting, so the second visit still gets it and the third doesn't.
  for (const [path, greetings] of visits) {
    show(false, path);
    act(() => vi.advanceTimersByTime(1_300));
    expect(screen.queryAllByText("Hiii! 👋")).toHaveLength(greetings);
    cleanup();
  }
});

test("it greets, falls asleep when nothing happens, and wakes by a key", () => {
  vi.useFakeTimers();
  show();
  const mood = () => mascot().querySelector("svg")?.dataset.mood;
  act(() => vi.advanceTimersByTime(1_200));
  expect(screen.getByText("Hiii! 👋")).toBeTruthy();
  act(() => vi.advanceTimersByTime(5_000));
  expect(screen.queryByText("Hiii! 👋")).toBeNull();
  // By now 31.2 seconds have passed without a key or pointer.
  act(() => vi.advanceTimersByTime(25_000));
  expect(mood()).toBe("sleeping");
  fireEvent.keyDown(document.body, { key: "a" });
  expect(mood()).toBe("happy");
});
