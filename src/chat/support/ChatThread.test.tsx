import { act, cleanup, fireEvent, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, expect, test, vi } from "vitest";
import { useStore } from "../../lib/hooks";
import { createStore } from "../../lib/store";
import { MINUTE_MS } from "../../lib/time";
import { chatSenderLabel, chatTimeLabel, toBubbles } from "./bubbles";
import { ChatThread } from "./ChatThread";
import type { SupportChatMessage } from "./support-chat";

afterEach(() => {
  cleanup();
  // One test freezes the clock. Left frozen, it would stall the later ones, because user-event
  // waits on timers between keys.
  vi.useRealTimers();
});

const message = (fields: Partial<SupportChatMessage>): SupportChatMessage => ({
  id: "m1",
  sender: "customer",
  senderName: "Mina",
  text: "Hello",
  createdAt: 1,
  read: false,
  ...fields,
});

// A message sent via the agent has the other side's name, whoever is stored as its sender. A staff
// name is trimmed and put before the team, but "Zemora" isn't repeated there, and a chat partner
// of that name is shown without the team.
test.each([
  [{ sender: "customer", senderName: "" }, "Zemu", "Customer"],
  [{ sender: "admin", senderName: "Sadia", via: "agent" }, "Zemu", "Zemu"],
  [{ sender: "admin", senderName: " Sadia " }, "Zemu", "Sadia · Zemora team"],
  [{ sender: "admin", senderName: "Zemora" }, "Zemu", "Zemora team"],
  [{ sender: "admin", senderName: "Zemora" }, "Zemora", "Zemora"],
] as const)("%o writes to %s as “%s”", (fields, otherName, label) => {
  expect(chatSenderLabel(fields, otherName)).toBe(label);
});

test("times are told as people say them", () => {
  // The calendar day decides, not the distance: 3:07 PM on the 6th is less than 18 hours before
  // this moment and is still yesterday.
  vi.useFakeTimers({ now: new Date("2027-01-07T09:00+06:00") });
  expect(chatTimeLabel(Date.parse("2027-01-07T00:05+06:00"))).toBe("Today 12:05 AM");
  expect(chatTimeLabel(Date.parse("2027-01-06T15:07+06:00"))).toBe("Yesterday 3:07 PM");
  expect(chatTimeLabel(Date.parse("2027-01-04T15:07+06:00"))).toBe("Mon, Jan 4 3:07 PM");
  expect(chatTimeLabel(Date.parse("2027-01-07T00:05+06:00"), true)).toBe("আজ ১২:০৫ AM");
});

test("a pause, another side and another writer begin a new group", () => {
  // The offset keeps minute 0 apart from a `createdAt` of 0, which marks a message without a time.
  const at = (minutes: number) => 1_000_000 + minutes * MINUTE_MS;
  const staff = { sender: "admin", senderName: "Sadia" } as const;
  const groups = toBubbles(
    [
      message({ createdAt: at(0) }),
      message({ createdAt: at(14) }),
      message({ createdAt: at(30) }),
      message({ ...staff, via: "agent", createdAt: at(31) }),
      message({ ...staff, createdAt: at(32) }),
      message({ ...staff, createdAt: 0 }),
      message({ ...staff, createdAt: at(33) }),
    ],
    false,
    "Zemu",
  ).map(({ timeLabel, startsGroup, endsGroup }) => [
    timeLabel && "time",
    startsGroup && "starts",
    endsGroup && "ends",
  ]);
  // The pause of 14 minutes keeps the group, the one of 16 ends it and shows a time. At minute 31
  // the side changes and at 32 the writer, both without a new time. The message without a time
  // stays in its writer's group, and the timed one after it begins another.
  expect(groups).toEqual([
    ["time", "starts", false],
    ["", false, "ends"],
    ["time", "starts", "ends"],
    ["", "starts", "ends"],
    ["", "starts", false],
    ["", false, "ends"],
    ["time", "starts", "ends"],
  ]);
});

test("web addresses become links up to where they end, and nothing else is markup", () => {
  const text = "See (https://shop.example.jp/a?b=1) or <b>www.shop.jp</b>";
  const { container } = render(
    <ChatThread messages={[message({ text })]} onSend={vi.fn()} sending={false} />,
  );
  // The pattern for addresses stops at a closing bracket and needs http or https, so there is
  // exactly one link; `getByRole` would throw on a second.
  const link = screen.getByRole<HTMLAnchorElement>("link");
  expect(link.textContent).toBe("https://shop.example.jp/a?b=1");
  expect([link.target, link.rel]).toEqual(["_blank", "noopener noreferrer"]);
  // The tags are still there as text, so they were not read as elements.
  expect(container.textContent).toContain(text);
});

test("a text goes out by Enter, but not while Bengali is being composed, and comes back unsent", async () => {
  const user = userEvent.setup();
  const onSend = vi.fn(async () => false);
  render(<ChatThread messages={[]} onSend={onSend} sending={false} suggestions={["Track"]} />);
  const field = screen.getByRole<HTMLTextAreaElement>("textbox", { name: "Message" });
  await user.type(field, " one{Shift>}{Enter}{/Shift}two ");
  // Browsers report key code 229 for a key that an input method is handling.
  fireEvent.keyDown(field, { key: "Enter", keyCode: 229 });
  expect(onSend).not.toHaveBeenCalled();
  await user.keyboard("{Enter}");
  expect(onSend).toHaveBeenLastCalledWith("one\ntwo");
  // The text went out trimmed but comes back as it was typed, with its outer spaces.
  expect(field.value).toBe(" one\ntwo ");

  await user.click(screen.getByRole("button", { name: "Track" }));
  expect(onSend).toHaveBeenLastCalledWith("Track");
  // A refused suggestion doesn't enter the field, since the click handler ignores the answer and
  // it was never typed there.
  expect(field.value).toBe(" one\ntwo ");
});

test("what is written quickly goes out one by one, and comes back in order", async () => {
  const user = userEvent.setup();
  const answers: ((wasSent: boolean) => void)[] = [];
  // Each call leaves its resolver in `answers`, so the test decides when and how each sending
  // ends.
  const onSend = vi.fn((_text: string) => new Promise<boolean>((answer) => answers.push(answer)));
  render(<ChatThread messages={[]} onSend={onSend} sending={false} />);
  const field = screen.getByRole<HTMLTextAreaElement>("textbox", { name: "Message" });
  await user.type(field, "Hello{Enter}How much?{Enter}When?{Enter}And");
  expect(onSend.mock.calls).toEqual([["Hello"]]);
  expect(screen.getByRole("log").textContent).toMatch(/How much\?When\?Sending…$/);

  await act(async () => answers[0]?.(true));
  expect(onSend.mock.calls).toEqual([["Hello"], ["How much?"]]);
  // Refusing "How much?" also returns "When?", which is never tried. The composer puts each
  // returned text in front, so the later one has to come back first to give this order.
  await act(async () => answers[1]?.(false));
  expect(onSend).toHaveBeenCalledTimes(2);
  expect(field.value).toBe("How much?\nWhen?\nAnd");
});

/**
 * This store lies outside React and so outlives the unmounted chat.
 */
const kept = createStore("");
const KeptChat = ({ onSend }: { onSend: () => Promise<boolean> }) => (
  <ChatThread messages={[]} onSend={onSend} sending={false} typed={[useStore(kept), kept.set]} />
);

test("whoever has left the chat finds there what could not be sent", async () => {
  let answer = (_wasSent: boolean) => {};
  const onSend = () =>
    new Promise<boolean>((settle) => {
      answer = settle;
    });
  const { unmount } = render(<KeptChat onSend={onSend} />);
  await userEvent.type(screen.getByRole("textbox"), "Hello{Enter}How much?{Enter}");
  // Both texts are on their way or waiting, so nothing is left in the field at the time of
  // leaving.
  expect(kept.get()).toBe("");
  unmount();
  await act(async () => answer(false));
  expect(kept.get()).toBe("Hello\nHow much?");
});

test("a text that is too long is not cut but held back", async () => {
  const onSend = vi.fn();
  render(<ChatThread messages={[]} onSend={onSend} sending={false} />);
  const field = screen.getByRole<HTMLTextAreaElement>("textbox", { name: "Message" });
  // Sets the value in one step; typing 4,012 keys would be slow.
  fireEvent.change(field, { target: { value: "a".repeat(4_012) } });
  fireEvent.keyDown(field, { key: "Enter" });
  expect(screen.getByRole("alert").textContent).toMatch(/12 characters too long/);
  expect([field.value.length, onSend.mock.calls.length]).toEqual([4_012, 0]);
});

test("a customer sees what became of the last message; staff don't", () => {
  const show = (id: string, viewerIsAdmin: boolean) => (
    <ChatThread
      messages={[message({ id, sender: viewerIsAdmin ? "admin" : "customer" })]}
      onSend={vi.fn()}
      sending={false}
      viewerIsAdmin={viewerIsAdmin}
    />
  );
  const { rerender } = render(show("local-1", false));
  expect(screen.queryByText("Sent")).toBeTruthy();
  rerender(show("m1", false));
  expect(screen.queryByText("Delivered")).toBeTruthy();
  // The message is now from staff, so it is still the viewer's own: the status is missing because
  // of who is looking.
  rerender(show("m1", true));
  expect(screen.queryByText("Delivered")).toBeNull();
});
