/*
 * Tests the desk for cash-on-delivery orders by using the page as staff would and checking the
 * screen and, where it matters, the stored documents. The two accounts are created once; orders,
 * calls, stock and permissions are written again before each test. A test that needs other
 * documents from the start writes them before `open`, while changes made after it stand for a
 * colleague working at the same time.
 */
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword } from "firebase/auth";
import { collection, getDocs } from "firebase/firestore";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type Plain, Time } from "../../../../backend/platform/values";
import { openDesk } from "../../../../backend/testing/staff";
import { HOUR_MS } from "../../../lib/time";
import { COD_CALLS_COLLECTION } from "../../../order/cod/cod-calls";
import { auth, db } from "../../../platform/handles";
import { OWNER_EMAILS } from "../../../platform/settings";
import { ALL_MANAGE_PERMISSIONS, NO_PERMISSIONS } from "../../../staff/rules";
import { AdminCodDeskPage } from "./AdminCodDeskPage";

const PASSWORD = "secret";
const STAFF = "sadia@example.com";
const OWNER = OWNER_EMAILS[0] ?? "";
const account = (uid: string, email: string) =>
  backend.accounts.create({ uid, email, password: PASSWORD, emailVerified: true });
// Awaited at the top level, so both accounts exist before a test signs in.
await account("sadia", STAFF);
await account("owner", OWNER);

const stored = (path: string) => backend.store.get(path);

/**
 * Returns a path and its document, as setAll takes them. The ID is also the item and the buyer,
 * which ties order "lamp" to the stock of product "lamp" and gives it the heading "Buyer of lamp".
 * `more` is spread last and so overrides the defaults.
 */
const order = (id: string, more: Plain = {}): [string, Plain] => [
  `v4Orders/${id}`,
  {
    id,
    kind: "shop",
    status: "awaiting_bkash_confirmation",
    paymentMethod: "cod",
    itemTitle: id,
    itemId: id,
    quantity: 1,
    totalBdt: 900,
    sellerId: "tanvir",
    buyerId: id,
    buyerName: `Buyer of ${id}`,
    buyerPhone: "01711000001",
    createdAt: new Time(Date.now() - HOUR_MS),
    ...more,
  },
];

const payoutId = () => backend.store.find({ collection: "v4Payouts", where: [] })[0]?.id;

/**
 * Counted back from now, so the calls keep their age whenever the tests run.
 */
const noAnswer = (hoursAgo: number) => ({
  atMs: Date.now() - hoursAgo * HOUR_MS,
  outcome: "no_answer",
  by: "Sadia",
  note: "",
});

const staffMay = (permissions: Plain): [string, Plain] => [
  "adminUsers/sadia",
  { status: "active", permissions },
];

beforeEach(() => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  // The payout's ID isn't known beforehand, so setAll can't overwrite it. Left in place, a payment
  // recorded in one test would settle the fees that the next one expects to be owed.
  backend.store.write((batch) => batch.delete(`v4Payouts/${payoutId()}`));
  // Of the 900 for order "tea", 800 is the seller's. The remaining 100 is the fee owed, which the
  // button "Save ৳100 received" shows later.
  const delivered = { status: "delivered", sellerPayoutBdt: 800 };
  // Each order has its role: "lamp" is one unanswered call short of three, "cup" has a phone
  // number too short to call, and "tea" is delivered and owes fees.
  backend.documents.setAll([
    staffMay(ALL_MANAGE_PERMISSIONS),
    ["v4Users/tanvir", { fullName: "Tanvir", isSellerApproved: true }],
    ["v4SellerProducts/lamp", { stock: 0, soldCount: 1, status: "sold_out" }],
    ["v4CodCalls/lamp", { calls: [noAnswer(9), noAnswer(5)], lastCallMs: Date.now() }],
    order("lamp"),
    order("cup", { buyerPhone: "0171" }),
    order("tea", { sellerId: "farzana", ...delivered }),
  ]);
});
afterEach(cleanup);

/**
 * Ends only when the card for "cup" is visible, so tests can use it at once. That order must
 * therefore still be waiting for its call when the page opens.
 */
async function open(email = STAFF) {
  await signInWithEmailAndPassword(auth, email, PASSWORD);
  // Clear the platform's cache of the previous test, which would decide the opening tab.
  await getDocs(collection(db, COD_CALLS_COLLECTION));
  openDesk("marketplace", <AdminCodDeskPage />);
  await screen.findByRole("heading", { name: "Buyer of cup" });
}

/**
 * Limits a search to one order's card, since other cards can hold the same texts.
 */
const card = (name: string) =>
  within(screen.getByRole("heading", { name }).closest("article") as HTMLElement);
const press = (name: string | RegExp) => userEvent.click(screen.getByRole("button", { name }));
/**
 * Waits for the tab, because the number in its name appears only after the orders have loaded.
 * `press` doesn't wait and needs its button to be there already.
 */
const choose = async (tab: RegExp) =>
  userEvent.click(await screen.findByRole("tab", { name: tab }));

test("after the third call without an answer, the order is cancelled and its stock is back", async () => {
  await open();
  await choose(/^Call again ?1/);
  await userEvent.type(screen.getByLabelText("Note for this call"), "Phone is off");
  // The set-up holds two calls for "lamp", so this is the third, and the order changes tabs.
  await press("No answer 2/3");
  expect(await screen.findByText("No answer 3× — it is now in “Cancel now”.")).toBeDefined();
  expect(stored("v4CodCalls/lamp")?.calls).toHaveLength(3);
  expect(stored("v4Orders/lamp")).not.toHaveProperty("codCalls");

  await choose(/^Cancel now ?1/);
  expect(card("Buyer of lamp").getByText(/“Phone is off”$/)).toBeDefined();
  const reason = screen.getByLabelText<HTMLInputElement>("No answer after 3 calls");
  expect(reason.checked).toBe(true);
  // Focus would scroll a phone past the buyer's name and number.
  expect(document.activeElement).not.toBe(reason);
  await press("Cancel order & restock");
  expect(await screen.findByText(/^Cancelled — the stock is back on sale/)).toBeDefined();
  expect(stored("v4Orders/lamp")).toMatchObject({ cancelReason: "cod_no_answer" });
  // The set-up has stock 0 and "sold_out"; the one cancelled piece brings it to 1 and puts the
  // product back on sale.
  expect(stored("v4SellerProducts/lamp")).toMatchObject({ stock: 1, status: "active" });
  expect(await screen.findByText("Nothing to cancel.")).toBeDefined();
});

test("what a colleague has decided meanwhile is said, and the note stays", async () => {
  await open();
  expect(card("Buyer of cup").getByText("Can’t call")).toBeDefined();
  expect(card("Buyer of cup").queryByRole("link", { name: "WhatsApp" })).toBeNull();
  const note = screen.getByLabelText<HTMLInputElement>("Note for this call");
  await userEvent.type(note, "Said yes");
  // Change the record without telling this page.
  const { store } = backend;
  // Keeps the real method before the spy replaces it. Calling `store.get` inside the mock would
  // call the mock again without end.
  const get = store.get.bind(store);
  // Nothing is written, so the page gets no update and still offers the button, while a read
  // through `get` finds the order confirmed.
  vi.spyOn(store, "get").mockImplementation((path) => {
    const data = get(path);
    return path === "v4Orders/cup" && data ? { ...data, status: "confirmed" } : data;
  });
  await press("Confirmed by phone");
  expect((await screen.findByRole("alert")).textContent).toMatch(/^Nothing to confirm/);
  expect(note.value).toBe("Said yes");
  // The stored order was never changed, so with the real method back the same press succeeds.
  vi.mocked(store.get).mockRestore();
  await press("Confirmed by phone");
  expect(await screen.findByText("Confirmed — the seller was told to pack.")).toBeDefined();
  await waitFor(() => expect(stored("v4Orders/cup")?.status).toBe("confirmed"));
});

test("a buyer who is being called stays in sight when a colleague has decided", async () => {
  await open();
  await userEvent.type(screen.getByLabelText("Note for this call"), "At gate 2");
  // A real write this time, so the open page hears of it. The card stays with its new state while
  // a note is being typed, and goes once another tab is chosen.
  backend.store.write((batch) => batch.update("v4Orders/cup", { status: "confirmed" }));
  expect(await card("Buyer of cup").findByText(/— the sellers are packing\.$/)).toBeDefined();
  await choose(/^Call again/);
  await waitFor(() => expect(screen.queryByRole("heading", { name: "Buyer of cup" })).toBeNull());
});

test("an owner records what a seller has sent for the fees", async () => {
  await open(OWNER);
  await choose(/^Fees owed by sellers ?1/);
  expect(screen.queryByLabelText(/^Search/)).toBeNull();
  await press("Record payment…");
  const save = screen.getByRole<HTMLButtonElement>("button", { name: "Save ৳100 received" });
  // Typing adds to what is in the field: after the second call it holds "9JK 3L0PQ2X". The first
  // part alone must leave the button disabled.
  await userEvent.type(screen.getByLabelText("Transaction ID (TrxID)"), "9JK 3L");
  expect(save.disabled).toBe(true);
  await userEvent.type(screen.getByLabelText("Transaction ID (TrxID)"), "0PQ2X");
  await userEvent.click(save);
  expect(await screen.findByText(/^Saved — Seller farzan's ৳100/)).toBeDefined();
  expect(await screen.findByText(/^No seller owes Zemora/)).toBeDefined();
});

test("an owner is warned when fees are set off against money that may never have come", async () => {
  const typed = {
    id: "p",
    amountBdt: 900,
    method: "bkash",
    ref: "9JK3L0PQ2X",
    by: "Sadia",
    atMs: 1,
  };
  const paid = { paymentMethod: "bkash_manual", paidBdt: 900, payments: [typed] };
  // The same seller as for "tea". The 60 due here is less than the 100 owed there, so the seller
  // still appears on the fees tab.
  const sold = { status: "completed", sellerId: "farzana", sellerPayoutBdt: 60 };
  backend.documents.setAll([order("pot", { ...paid, ...sold })]);
  await open(OWNER);
  await choose(/^Fees owed by sellers ?1/);
  await press("Record payment…");
  expect(
    await screen.findByText(/^৳900 of the buyers’ payments was entered by hand/),
  ).toBeDefined();
  // The set-up doesn't write "pot", so it wouldn't reset it either; left behind, it would change
  // the fees in later tests.
  backend.store.write((batch) => batch.delete("v4Orders/pot"));
});

test("who may only look decides nothing", async () => {
  // Replaces the full permissions from the set-up, and does so before the page opens.
  backend.documents.setAll([staffMay({ ...NO_PERMISSIONS, marketplace: "view" })]);
  await open();
  // The buttons remain visible but disabled. "0/3" belongs to "cup", which has no recorded calls.
  for (const name of ["Confirmed by phone", "No answer 0/3", "Cancel…"]) {
    await waitFor(() =>
      expect(screen.getByRole("button", { name })).toHaveProperty("disabled", true),
    );
  }
  await choose(/^Fees owed/);
  expect(await screen.findByText(/Only a master admin can record/)).toBeDefined();
  expect(screen.queryByRole("button", { name: "Record payment…" })).toBeNull();
});
