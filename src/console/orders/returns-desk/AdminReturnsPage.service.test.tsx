/*
 * Tests the returns desk as a signed-in owner, from the page down to the documents it writes. Each
 * test starts from four returns in different states, opens the page and acts through visible
 * labels. Writing to the backend while the page is open plays the part of a colleague. Several
 * tests rest on one rule: a card that somebody has begun to work on stays in view until the tab
 * changes or the work is done.
 */
import { cleanup, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { afterEach, beforeEach, expect, test } from "vitest";
import { type Plain, Time } from "../../../../backend/platform/values";
import { DAY_MS } from "../../../lib/time";
import { MOST_RETURNS } from "../../../order/live-returns";
import { auth } from "../../../platform/handles";
import { OWNER_EMAILS } from "../../../platform/settings";
import { AdminReturnsPage } from "./AdminReturnsPage";

const email = OWNER_EMAILS[0] ?? "";
// The account has to exist before the sign-in below. Both are awaited at the top level, so the
// tests start signed in, and none of them signs out.
await backend.accounts.create({ uid: "owner", email, password: "secret", emailVerified: true });
await signInWithEmailAndPassword(auth, email, "secret");

// The test browser has no modal dialogs.
HTMLDialogElement.prototype.showModal = function () {
  // Only the open flag changes. Nothing here handles the Escape key, so the photo test has to send
  // the cancel event itself.
  this.open = true;
};
HTMLDialogElement.prototype.close = function () {
  this.open = false;
};

const stored = (path: string) => backend.store.get(path);

/**
 * Builds the two documents behind one return, the order and the request, under the same id. The id
 * is also the item title, which lets `card` find the return by its heading. `more` is spread last
 * and can replace any field of the request.
 */
function wish(id: string, status: string, daysAgo: number, more: Plain = {}): [string, Plain][] {
  const at = new Time(Date.now() - daysAgo * DAY_MS);
  const parties = { buyerId: "mina-rahman", sellerId: "tanvir", itemTitle: id };
  return [
    [
      `v4Orders/${id}`,
      {
        ...parties,
        kind: "shop",
        status: "delivered",
        totalBdt: 1_200,
        buyerName: "Mina Rahman",
        buyerPhone: "01711000001",
      },
    ],
    [
      `v4Returns/${id}`,
      {
        orderId: id,
        ...parties,
        amountBdt: 1_200,
        reason: "damaged",
        details: "Broken lid",
        photos: ["/images/products/teapot.webp"],
        status,
        createdAt: at,
        updatedAt: at,
        history: [{ by: "buyer", status: "requested", at, note: "" }],
        ...more,
      },
    ],
  ];
}

// The ages lie on both sides of the seller's three days: teapot at 3.1 is for staff to decide,
// kettle at 2.9 still waits for the seller. Lamp waits for its refund and cup is finished.
beforeEach(() => {
  backend.documents.setAll([
    ...wish("teapot", "requested", 3.1),
    ...wish("kettle", "requested", 2.9),
    ...wish("lamp", "approved", 5),
    ...wish("cup", "denied", 9),
  ]);
});
afterEach(cleanup);

/**
 * Waits for the teapot, which stands in the first tab, as the sign that the returns have loaded. A
 * test that removes it beforehand would hang here until the timeout.
 */
async function open() {
  render(
    <MemoryRouter>
      <AdminReturnsPage />
    </MemoryRouter>,
  );
  await screen.findByRole("heading", { name: "teapot" });
}

/**
 * Searches again on each call, so it finds the current card after a render. It throws if the
 * heading is not there.
 */
const card = (name: string) =>
  within(screen.getByRole("heading", { name }).closest("article") as HTMLElement);
/**
 * Takes a pattern because the tab's name also contains its count.
 */
const choose = async (tab: RegExp) =>
  userEvent.click(await screen.findByRole("tab", { name: tab }));

test("staff deny with a reason what the seller left unanswered, and nothing before", async () => {
  await open();
  expect(screen.queryByRole("heading", { name: "kettle" })).toBeNull();
  const press = () => userEvent.click(card("teapot").getByRole("button", { name: "Deny" }));
  const note = card("teapot").getByLabelText("Note");
  // Four letters are too short a reason. The refusal must leave them in the field, since the test
  // types on and expects "Used for a month" to be stored.
  await userEvent.type(note, "Used");
  await press();
  expect(card("teapot").getByRole("alert").textContent).toBe(
    "Please write a short reason for the buyer.",
  );
  await userEvent.type(note, " for a month");
  await press();
  await screen.findByText("Nothing here.");
  expect(stored("v4Returns/teapot")).toMatchObject({
    status: "denied",
    adminNote: "Used for a month",
  });
  // The denial empties this tab, and its empty card offers the way to the one approved return, the
  // lamp.
  await userEvent.click(screen.getByRole("button", { name: "1 refund to send" }));
  expect(card("lamp").getByRole("button", { name: /^Mark refunded/ })).toBeDefined();
  await choose(/^Waiting for seller ?1/);
  expect(card("kettle").getByText(/^Seller should answer by/)).toBeDefined();
  expect(card("kettle").queryByLabelText("Note")).toBeNull();
});

// Typing puts the card on hold, so it shows the colleague's decision instead of vanishing. Going
// to another tab ends the hold, and on the way back the teapot is gone.
test("who writes a note sees that a colleague was faster", async () => {
  await open();
  await userEvent.type(card("teapot").getByLabelText("Note"), "Used for");
  // slice(1) skips the order and leaves the request, the only document that changes here.
  const [decided] = wish("teapot", "denied", 3.1).slice(1);
  backend.documents.setAll(decided ? [decided] : []);
  expect(await card("teapot").findByText("Not accepted")).toBeDefined();
  await choose(/^Waiting for seller/);
  await choose(/^Needs Zemora decision/);
  expect(screen.queryByRole("heading", { name: "teapot" })).toBeNull();
});

test("a reason to deny never becomes the note of a refund that a colleague has allowed", async () => {
  await open();
  await userEvent.type(card("teapot").getByLabelText("Note"), "Used for a month");
  // The approval swaps the decision form for the refund form while the card is held. Both have a
  // field called "Note", and the text must not pass from one to the other.
  backend.documents.setAll(wish("teapot", "approved", 3.1));
  await card("teapot").findByRole("button", { name: /^Mark refunded/ });
  expect(card("teapot").getByLabelText<HTMLTextAreaElement>("Note").value).toBe("");
});

test("a refund is recorded once the money has been sent", async () => {
  await open();
  await choose(/^Approved — to refund ?1/);
  expect(await card("lamp").findByText("Mina Rahman · 01711000001")).toBeDefined();
  const press = () => userEvent.click(card("lamp").getByRole("button", { name: /^Mark refunded/ }));
  // Pressed without the tick, the button must only give the alert; the stored status proves that
  // nothing was recorded.
  await press();
  expect(card("lamp").getByRole("alert").textContent).toMatch(/^Tick the box/);
  expect(stored("v4Returns/lamp")?.status).toBe("approved");
  await userEvent.click(card("lamp").getByRole("checkbox"));
  await press();
  await waitFor(() =>
    expect(stored("v4Orders/lamp")).toMatchObject({ status: "refunded", refundedBdt: 1_200 }),
  );
});

// Ticking the box counts as input and holds the card, so the refund form is still there after the
// colleague's record arrives. Sending it then names the colleague and the TrxID already on record.
test("who has sent a refund that a colleague records first reads it, and keeps the form", async () => {
  await open();
  await choose(/^Approved — to refund ?1/);
  await userEvent.click(card("lamp").getByRole("checkbox"));
  backend.documents.setAll([
    ...wish("lamp", "refunded", 5),
    [
      "v4OrderStaffNotes/lamp",
      { handPayments: [{ requestId: "another", uid: "kenta", by: "Kenta", refTrx: "8KQ2M71LXA" }] },
    ],
  ]);
  await card("lamp").findByText("Refunded");
  await userEvent.type(card("lamp").getByLabelText("Note"), "9AF3XYZ123");
  await userEvent.click(card("lamp").getByRole("button", { name: /^Mark refunded/ }));
  expect((await card("lamp").findByRole("alert")).textContent).toMatch(
    /^Kenta has recorded this first \(TrxID 8KQ2M71LXA\)/,
  );
});

test("an open return stays in view, however many others have changed since", async () => {
  // The finished returns are newer than the four from the setup and fill the limit alone. The tab
  // still counts three more, the open teapot, kettle and lamp, while the denied cup drops out.
  const finished = Array.from({ length: MOST_RETURNS }, (_, at) => wish(`bowl ${at}`, "denied", 1));
  backend.documents.setAll(finished.flat());
  await open();
  expect(await screen.findByRole("tab", { name: `All${MOST_RETURNS + 3}` })).toBeDefined();
});

test("a photo opens over the page and closes with Escape", async () => {
  await open();
  await userEvent.click(card("teapot").getByRole("button", { name: "Open photo 1" }));
  const dialog = await screen.findByRole("dialog", { name: "Buyer's photos" });
  expect(within(dialog).getByAltText("Buyer's photos")).toBeDefined();
  // Browsers send this event to a modal dialog when Escape is pressed.
  dialog.dispatchEvent(new Event("cancel", { cancelable: true }));
  await waitFor(() => expect(screen.queryByRole("dialog")).toBeNull());
});
