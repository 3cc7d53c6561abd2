/*
 * Checks how the shared staff controls behave for a person using them: tabs, busy buttons, tables,
 * loading states, late badges, queues and forms that open in place. Most tests render a control,
 * act through `userEvent` and read the result by role or label. Small wrappers hold the state that
 * controlled components leave to their caller. Several tests depend on timing and wait for a state
 * to appear and pass.
 */
import { cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { useState } from "react";
import { afterEach, expect, test, vi } from "vitest";
import { ignoreDoubleTaps } from "../../lib/ignore-double-taps";
import { HOUR_MS } from "../../lib/time";
import { Table } from "../../widgets/Table";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { ActionButton } from "./ActionButton";
import { ConfirmPanel } from "./ConfirmPanel";
import { FormButtons } from "./FormButtons";
import { LateBadge } from "./LateBadge";
import { orderStatusStyle } from "./order-status";
import { QueueRows } from "./QueueRows";
import { SegmentedTabs } from "./SegmentedTabs";

// Removes what the previous test rendered, so that queries by role don't find its elements.
afterEach(cleanup);

// Statuses without a label of their own are expected to read as they are, with the pending colour
// if they begin with "awaiting_" and blue otherwise. "constructor" is a name every plain object
// inherits, so a careless lookup would find a function there.
test.each([
  ["confirmed", "Paid", "#DBEAFE"],
  ["awaiting_shurjopay", "Payment pending", "#FEF3C7"],
  ["awaiting_signature", "awaiting_signature", "#FEF3C7"],
  ["lost", "lost", "#DBEAFE"],
  ["constructor", "constructor", "#DBEAFE"],
])("the status %s reads %s", (status, label, bg) => {
  expect(orderStatusStyle(status)).toMatchObject({ label, bg });
});

/**
 * One count is 0 and one is missing, to tell the two cases apart.
 */
const options = [
  { key: "all", label: "All", count: 0 },
  { key: "new", label: "New" },
];
/**
 * `SegmentedTabs` is controlled, so something has to hold the value for a click to have an effect.
 */
function Tabs() {
  const [value, setValue] = useState("all");
  return <SegmentedTabs value={value} onChange={setValue} options={options} />;
}

test("tabs follow clicks and arrow keys, round the end", async () => {
  render(<Tabs />);
  // `textContent` joins label and count without a space, hence "All0".
  const selected = () => screen.getByRole("tab", { selected: true }).textContent;
  expect(selected()).toBe("All0");
  await userEvent.click(screen.getByRole("tab", { name: "New" }));
  expect(selected()).toBe("New");
  // The click left the focus on "New", the last tab, so the right arrow has to wrap to the first
  // one and the left arrow back again.
  await userEvent.keyboard("{ArrowRight}");
  expect(selected()).toBe("All0");
  await userEvent.keyboard("{ArrowLeft}");
  expect(selected()).toBe("New");
});

test("a button runs its action once at a time", async () => {
  // Replaced by the promise's `resolve` once `save` runs, which lets the test decide when saving
  // ends.
  let finish = () => {};
  const save = vi.fn(
    () =>
      new Promise<void>((resolve) => {
        finish = resolve;
      }),
  );
  render(
    <ActionButton onClick={save} busyText="Saving…">
      Save
    </ActionButton>,
  );
  // The second click of the pair comes while the first save is still open and must not start
  // another.
  await userEvent.dblClick(screen.getByRole("button", { name: "Save" }));
  expect(screen.getByRole("button", { name: "Saving…" })).toHaveProperty("disabled", true);
  expect(save).toHaveBeenCalledOnce();
  finish();
  // `findByRole` waits for the old label to return. The focus is expected on the button again,
  // although it was disabled in between.
  expect(await screen.findByRole("button", { name: "Save" })).toBe(document.activeElement);
});

test("a row opens by a click beside its controls; long tables show more on request", async () => {
  const onOpen = vi.fn();
  const onCall = vi.fn();
  render(
    <Table
      rows={Array.from({ length: 130 }, (_, at) => `Order ${at}`)}
      rowKey={(order) => order}
      empty="Nothing"
      onOpen={onOpen}
      columns={[
        { head: "Order", cell: (order) => order },
        { head: "Buyer", cell: (order) => <span>Buyer of {order}</span> },
        {
          cell: () => (
            <button type="button" onClick={onCall}>
              Call
            </button>
          ),
        },
      ]}
    />,
  );
  // Pressing a control inside a row must not count as opening the row.
  await userEvent.click(screen.getAllByRole("button", { name: "Call" })[0] as HTMLElement);
  expect(onCall).toHaveBeenCalledOnce();
  expect(onOpen).not.toHaveBeenCalled();
  await userEvent.click(screen.getByText("Buyer of Order 7"));
  await userEvent.click(screen.getByRole("button", { name: "Order 8" }));
  // Compares the full list of calls: a click on plain cell text and one on the row's own button
  // open one row each.
  expect(onOpen.mock.calls).toEqual([["Order 7"], ["Order 8"]]);

  // With 130 rows and 30 left, 100 are shown at first, so the last one, number 129, is still
  // missing.
  expect(screen.queryByText("Order 129")).toBeNull();
  await userEvent.click(screen.getByRole("button", { name: "Show more (30 left)" }));
  // `getByText` throws when nothing matches, so the call is a check in itself.
  screen.getByText("Order 129");
});

test("content waits for all that it is made of, and asks again only for what failed", async () => {
  // This test covers the `WhenLoaded` from the widgets folder, not the one beside it in the kit.
  const ready = { loading: false, failed: false, retry: vi.fn() };
  // Needs a `retry` of its own; the spread would otherwise share the mock of `ready` and the two
  // could not be told apart.
  const failed = { ...ready, failed: true, retry: vi.fn() };
  const { rerender } = render(
    <WhenLoaded of={[ready, { ...ready, loading: true }]}>Orders</WhenLoaded>,
  );
  expect(screen.queryByText("Orders")).toBeNull();
  rerender(<WhenLoaded of={[ready, failed]}>Orders</WhenLoaded>);
  await userEvent.click(screen.getByRole("button", { name: "Try again" }));
  expect(failed.retry).toHaveBeenCalledOnce();
  expect(ready.retry).not.toHaveBeenCalled();
  rerender(<WhenLoaded of={[ready, ready]}>Orders</WhenLoaded>);
  screen.getByText("Orders");
});

// The pairs sit around the limits: nothing below 6 hours, then whole hours rounded down, then
// whole days, where 71 hours make 2. A time in the future shows nothing.
test.each([
  [5.9, null],
  [6, "Waiting 6 h"],
  [47.9, "Waiting 47 h"],
  [71, "Waiting 2 days"],
  [-1, null],
])("after %d hours one reads %j", (hours, text) => {
  // One `now` serves both props, so no time passes between them.
  const now = Date.now();
  const { container } = render(<LateBadge since={now - hours * HOUR_MS} nowMs={now} />);
  // An empty badge gives an empty string, which is turned into null to match the table.
  expect(container.textContent || null).toBe(text);
});

test("nothing can be pressed for a moment when the cards of a queue move up", async () => {
  const cards = (names: string[]) => (
    <QueueRows>
      {names.map((name) => (
        <li key={name}>{name}</li>
      ))}
    </QueueRows>
  );
  const { rerender } = render(cards(["Camera", "Watch"]));
  // `data-resting` is the mark that the list currently ignores presses.
  const isGuarded = () => screen.getByRole("list").hasAttribute("data-resting");
  // A card added at the end moves no other card, so no guard is expected.
  rerender(cards(["Camera", "Watch", "Kettle"]));
  // Lets reactions that are already queued run first; otherwise the check could pass too early.
  await Promise.resolve();
  expect(isGuarded()).toBe(false);
  // Without "Camera" the others move up, and a second tap could land on the wrong card.
  rerender(cards(["Watch", "Kettle"]));
  await vi.waitFor(() => expect(isGuarded()).toBe(true));
  // The guard has to lift again by itself.
  await vi.waitFor(() => expect(isGuarded()).toBe(false));
});

const nothing = () => {};

/**
 * The form opens in two ways: by the button, where it should take the focus, and by typing in the
 * search field, where it should not.
 */
function WeighCard() {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <input aria-label="Search" onChange={() => setIsOpen(true)} />
      <button type="button" onClick={() => setIsOpen(!isOpen)}>
        Weigh
      </button>
      {isOpen && (
        <form>
          <input aria-label="Weight" />
          <FormButtons busy={false} onClose={nothing}>
            Save
          </FormButtons>
        </form>
      )}
    </>
  );
}

test("nothing can be pressed for a moment when a button takes another step from now on", async () => {
  const button = (step: string) => (
    <div ref={ignoreDoubleTaps} data-testid="steps">
      <button type="button" data-step={step} />
    </div>
  );
  const { rerender } = render(button("pack"));
  const isGuarded = () => screen.getByTestId("steps").hasAttribute("data-resting");
  expect(isGuarded()).toBe(false);
  // The same button stays in place and only its `data-step` changes, so a second tap would trigger
  // the next step.
  rerender(button("ship"));
  await vi.waitFor(() => expect(isGuarded()).toBe(true));
  await vi.waitFor(() => expect(isGuarded()).toBe(false));
});

test("a form that opens in place takes the focus, but never from who types", async () => {
  render(<WeighCard />);
  const search = screen.getByLabelText("Search");
  await userEvent.click(screen.getByText("Weigh"));
  expect(document.activeElement).toBe(screen.getByLabelText("Weight"));
  // Closes the form, so that the typing below is what opens it again.
  await userEvent.click(screen.getByText("Weigh"));
  await userEvent.type(search, "lens");
  expect(screen.getByLabelText("Weight")).toBeDefined();
  // The form opens at the first letter. Had it taken the focus, the remaining letters would have
  // gone into "Weight".
  expect(search).toHaveProperty("value", "lens");
});

test("a question that opens in place is read, and Enter doesn't answer it yet", () => {
  render(
    <ConfirmPanel
      question="Delete it?"
      confirmText="Delete"
      busy={false}
      onConfirm={nothing}
      onClose={nothing}
    />,
  );
  // The focus is on the form itself and not on a button, so Enter has nothing to press.
  expect(document.activeElement?.tagName).toBe("FORM");
});

/**
 * `decodeURIComponent` throws on a lone "%", which makes one card fail while rendering.
 */
const DecodedCard = ({ name }: { name: string }) => <li>{decodeURIComponent(name)}</li>;

test("a record that can't be shown leaves the rest of the queue", () => {
  // Keeps React's report of the expected error out of the test output.
  vi.spyOn(console, "error").mockImplementation(() => {});
  render(
    <QueueRows>
      {["Camera", "%", "Watch"].map((name) => (
        <DecodedCard key={name} name={name} />
      ))}
    </QueueRows>,
  );
  // The message takes the place of the failed card, so the order and the number of items stay the
  // same.
  expect(screen.getAllByRole("listitem").map(({ textContent }) => textContent)).toEqual([
    "Camera",
    expect.stringMatching(/^This record can’t be shown/),
    "Watch",
  ]);
});
