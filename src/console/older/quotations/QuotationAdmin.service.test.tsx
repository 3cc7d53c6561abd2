/*
 * Runs the quotations desk against the test backend, from typing in the form to the stored
 * documents and the outbox. Tests put documents in the store, open the desk, press its buttons by
 * name and then compare both the screen and the store. The store, the outbox and the sign-in are
 * shared by all tests, so `beforeEach` clears the quotations and restores the permissions. Several
 * tests change a document behind the open form to act as a colleague.
 */
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type Plain, Time } from "../../../../backend/platform/values";
import { pressReady } from "../../../../backend/testing/press-ready";
import { openDesk, signInSadia } from "../../../../backend/testing/staff";
import { QuotationAdmin } from "./QuotationAdmin";

// Runs once, before the tests, which all work as this member of staff.
await signInSadia();
// A fixed address lets a test check that the PDF reached the new tab.
URL.createObjectURL = () => "blob:pdf";
// Opening a quotation for editing scrolls to the top, which has no meaning here.
window.scrollTo = () => {};

/**
 * The amounts agree with each other: 1,000 yen at the rate of 0.9 are 900, and 100 for the carrier
 * make 1,000.
 */
const line = {
  name: "Pen",
  link: null,
  categoryLabel: "📦 Other",
  priceJPY: 1_000,
  qty: 1,
  weightKg: null,
  itemBDT: 900,
  carrierBDT: 100,
  serviceFeeBDT: 0,
  serviceTier: "—",
  lineTotalBDT: 1_000,
  needsCustoms: false,
  isBig: false,
  imageUrl: null,
};
/**
 * A sent quotation for one pen. `more` comes last and wins, but nothing is recalculated: a test
 * that changes the items must set `grandTotal` itself.
 */
const quotation = (more: Plain = {}): Plain => ({
  quoteNumber: "ZR-1",
  items: [line],
  rate: 0.9,
  deliveryMethod: "hub_collect",
  customer: { name: "Rafi", mobile: "017", email: "r@example.com", address: null, source: "Phone" },
  deliveryFee: 0,
  discount: 0,
  notes: null,
  validity: "Valid for 3 days",
  grandTotal: 1_000,
  status: "sent",
  createdAt: new Time(1_000),
  sentAt: new Time(1_000),
  ...more,
});
const payment = (id: string, amountBDT: number): Plain => ({
  id,
  amountBDT,
  method: "cash",
  ref: "",
  atMs: 1,
  note: "",
  by: "sadia",
});

/**
 * Returned by `window.open` in place of a real tab, and records where it was sent and whether it
 * was closed.
 */
const tab = { closed: false, document: {}, location: { replace: vi.fn() }, close: vi.fn() };

beforeEach(() => {
  vi.spyOn(window, "open").mockReturnValue(tab as never);
  // Some tests count the stored quotations, so none may remain from the test before.
  for (const { path } of backend.store.find({ collection: "quotations" }))
    backend.store.write((batch) => batch.delete(path));
  // The last test lowers this permission to "view"; setting it here keeps the tests independent of
  // their order.
  backend.documents.setAll([
    ["adminUsers/sadia", { status: "active", permissions: { quotations: "manage" } }],
  ]);
});
afterEach(() => {
  cleanup();
  sessionStorage.clear();
  // Undoes the spies on the window, the console and the outbox.
  vi.restoreAllMocks();
});

/**
 * `getByRole` throws when several buttons share the name, so buttons that repeat in the list are
 * looked up within their row instead.
 */
const press = (name: string | RegExp) => pressReady(screen.getByRole("button", { name }));
/**
 * Clears first, since typing would otherwise add to the text already in the field.
 */
const type = async (label: string | RegExp, text: string) => {
  await userEvent.clear(screen.getByLabelText(label));
  await userEvent.type(screen.getByLabelText(label), text);
};
/**
 * Adds the document's id, which the tests need to tell versions of one quotation apart.
 */
const stored = (): Plain[] =>
  backend.store.find({ collection: "quotations" }).map(({ id, data }) => ({ ...data, id }));
/** The browser first shows its cache from earlier tests, so every test uses its own number. */
async function edit(number: string) {
  const row = (await screen.findByText(number)).closest("tr") as HTMLElement;
  await pressReady(within(row).getByRole("button", { name: "Edit" }));
}

async function writeFor(name: string, mobile: string) {
  await type(/^Full Name/, name);
  await type(/^Mobile Number/, mobile);
  await type(/^Email Address/, `${name.toLowerCase()}@example.com`);
  await type("Unit ¥", "10000");
}

test("a quotation keeps its number, and the next customer's has another", async () => {
  openDesk("quotations", <QuotationAdmin />);
  await screen.findByText("No quotations yet.");
  await writeFor("Mina", "01711000001");
  await press("Preview & Save Draft");
  await screen.findByText(/^Draft ZR-.* saved — PDF opened in a new tab\.$/);
  expect(tab.location.replace).toHaveBeenCalledWith("blob:pdf");
  // Saving again without changes adds a second document, and both must carry the same number.
  await press("Preview & Save Draft");
  await waitFor(() => expect(stored()).toHaveLength(2));
  const [number, again] = stored().map(({ quoteNumber }) => quoteNumber);
  expect(again).toBe(number);

  await writeFor("Shila", "01811000002");
  await press("Generate & Send Now");
  await screen.findByText("Quotation sent to shila@example.com ✅");
  const sent = stored().find(({ status }) => status === "sent");
  expect(sent).toMatchObject({ customer: { name: "Shila" }, createdBy: "sadia@example.com" });
  // The form was reused for another customer, whose quotation must not continue the first one's
  // number.
  expect(sent?.quoteNumber).not.toBe(number);
  expect(backend.outbox.list()[0]).toMatchObject({
    to: "shila@example.com",
    attached: `Zemora-Quotation-${sent?.quoteNumber}.pdf`,
  });
});

test("a quotation whose letter doesn't go out stays a draft", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  backend.documents.setAll([["quotations/one", quotation({ status: "draft", sentAt: null })]]);
  openDesk("quotations", <QuotationAdmin />);
  await edit("ZR-1");
  await screen.findByText("Editing draft quotation ZR-1");
  // Fails once only, so the second press below reaches the real outbox.
  vi.spyOn(backend.outbox, "send").mockImplementationOnce(() => {
    throw new Error("No letters today");
  });
  await press("Finalise & Send");
  await screen.findByText(/^Email failed to send .* The draft is saved\.$/);
  // The failed letter must leave no trace of sending: neither the status nor the time may change.
  expect(stored()).toMatchObject([{ status: "draft", sentAt: null }]);

  await press("Finalise & Send");
  await screen.findByText(/^Editing SENT quotation ZR-1 —/);
  expect(stored()).toMatchObject([{ status: "sent", sentAt: expect.any(Time) }]);
});

// The payment of ৳300 belongs to the first version. Replacing that version must neither copy the
// payment nor hide it.
test("a new version leaves the old one, and what was paid for it, within reach", async () => {
  backend.documents.setAll([
    [
      "quotations/one",
      quotation({ quoteNumber: "ZR-2", payments: [payment("p", 300)], paymentStatus: "partial" }),
    ],
  ]);
  openDesk("quotations", <QuotationAdmin />);
  await edit("ZR-2");
  await screen.findByLabelText("Revision note");
  await type("Revision note", "After the call");
  await type("Qty", "2");
  // Saves nothing yet: for a sent quotation it first offers the choice between a new version and
  // the same number.
  await press("Save Changes…");
  expect(await screen.findByText(/^৳300 has been paid on it/)).toBeDefined();
  await press("Save as new version (v2)");
  await screen.findByText(/^Saved as v2\./);
  // The quotation from the setup has the id "one", so the other document is the new version.
  const next = stored().find(({ id }) => id !== "one");
  expect(next).toMatchObject({
    versionNumber: 2,
    previousVersionId: "one",
    revisionNote: "After the call",
    quoteNumber: "ZR-2",
    status: "sent",
  });
  // Copied payments would count the same ৳300 twice.
  expect(next).not.toHaveProperty("payments");
  // The versions point at each other: the new one names its predecessor, and the old one its
  // successor.
  expect(backend.store.get("quotations/one")?.supersededBy).toBe(next?.id);

  await pressReady(await screen.findByRole("button", { name: "History (1)" }));
  const old = (await screen.findByText("v1 · superseded")).closest("tr") as HTMLElement;
  await pressReady(within(old).getByRole("button", { name: "Bill & payments" }));
  expect(await screen.findByText("Payments (1)")).toBeDefined();
  // The old bill still lists its payment but no longer shows "Payment received".
  expect(screen.queryByText("Payment received")).toBeNull();
});

test("an advance may be a percentage with decimals", async () => {
  backend.documents.setAll([["quotations/bill", quotation({ quoteNumber: "ZR-8" })]]);
  openDesk("quotations", <QuotationAdmin />);
  const row = (await screen.findByText("ZR-8")).closest("tr") as HTMLElement;
  await pressReady(within(row).getByRole("button", { name: "Bill & payments" }));
  await screen.findByLabelText("Advance percent");
  await type("Advance percent", "12.5");
  // 12.5 % of the total of 1,000 is 125, which leaves 875.
  expect(screen.getByText(/^Pay now/).textContent).toBe("Pay now ৳125 · later ৳875");
});

/** Exactly as many as the list shows at first. */
const newer = Array.from({ length: 20 }, (_, at): [string, Plain] => [
  `quotations/newer-${at}`,
  quotation({ quoteNumber: `ZR-5${at}`, createdAt: new Time(2_000 + at) }),
]);

test("a replaced version stays within reach when it is too old for the list", async () => {
  const payments = [payment("p", 300)];
  // With this time the new version is the newest of 22 quotations, and the first version, created
  // at 1,000, is the oldest. The list starts with 20, so the first version can be reached through
  // the history alone.
  const next = { createdAt: new Time(9_000), versionNumber: 2, previousVersionId: "first" };
  backend.documents.setAll([
    ...newer,
    ["quotations/first", quotation({ quoteNumber: "ZR-7", payments, supersededBy: "next" })],
    ["quotations/next", quotation({ quoteNumber: "ZR-7", ...next })],
  ]);
  openDesk("quotations", <QuotationAdmin />);
  // Until then, the list may come from the previous test.
  await screen.findByText("ZR-7");
  await pressReady(await screen.findByRole("button", { name: "History (1)" }));
  const old = (await screen.findByText("v1 · superseded")).closest("tr") as HTMLElement;
  expect(within(old).getByRole("button", { name: "Bill & payments" })).toBeDefined();
});

test("what was paid is told of a quotation, too, that is too old for the list", async () => {
  const payments = [payment("p", 300)];
  backend.documents.setAll([["quotations/old", quotation({ quoteNumber: "ZR-6", payments })]]);
  openDesk("quotations", <QuotationAdmin />);
  await edit("ZR-6");
  // Twenty newer quotations push the one being edited out of the list while its form stays open.
  backend.documents.setAll(newer);
  // Waits until it has really left the list, or the check below would prove nothing.
  await waitFor(() => expect(screen.queryByRole("cell", { name: /ZR-6/ })).toBeNull());
  await press("Save Changes…");
  expect(await screen.findByText(/^৳300 has been paid on it/)).toBeDefined();
});

test("what a colleague has replaced meanwhile isn't changed any more", async () => {
  backend.documents.setAll([["quotations/one", quotation({ quoteNumber: "ZR-3" })]]);
  openDesk("quotations", <QuotationAdmin />);
  await edit("ZR-3");
  await press("Save Changes…");
  // The colleague's change arrives between opening the choice and making it, so the check has to
  // happen on saving.
  backend.documents.setAll([["quotations/one", quotation({ supersededBy: "two" })]]);
  await press("Update this quote (same number)");
  expect((await screen.findByRole("alert")).textContent).toMatch(/^A newer version of it/);
  // The tab meant for the PDF must not stay behind empty when saving is refused.
  expect(tab.close).toHaveBeenCalled();
  expect(stored()).toHaveLength(1);
});

test("a quotation that a colleague has changed meanwhile is neither replaced nor sent unseen", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  const draft = { quoteNumber: "ZR-8", status: "draft", sentAt: null };
  backend.documents.setAll([["quotations/one", quotation(draft)]]);
  openDesk("quotations", <QuotationAdmin />);
  await edit("ZR-8");
  await type("Qty", "2");
  // Touches two fields that this form hasn't edited; a change anywhere in the document counts.
  backend.store.write((batch) => batch.update("quotations/one", { notes: "Blue", discount: 50 }));
  // The outbox keeps letters from earlier tests, so the count is compared instead of expecting
  // none.
  const letters = backend.outbox.list().length;
  await press("Finalise & Send");
  await screen.findByText(/^Rafi, 1 item,/);
  expect(backend.outbox.list()).toHaveLength(letters);
  // The colleague's notes are still there and the quantity is still 1, so the press wrote nothing.
  expect(stored()).toMatchObject([{ notes: "Blue", items: [{ qty: 1 }] }]);
  await press("Keep mine: Saved quotation");
  await press("Update Draft");
  // Keeping one's own version replaces the colleague's: the notes are gone and the quantity is 2.
  await waitFor(() => expect(stored()).toMatchObject([{ notes: null, items: [{ qty: 2 }] }]));
});

test("whoever may only look changes neither quotations nor bills", async () => {
  backend.documents.setAll([
    ["adminUsers/sadia", { status: "active", permissions: { quotations: "view" } }],
    ["quotations/one", quotation({ quoteNumber: "ZR-4", payments: [payment("p", 300)] })],
  ]);
  openDesk("quotations", <QuotationAdmin />);
  await screen.findByText("ZR-4");
  await press("Bill & payments");
  expect(await screen.findByText("Payments (1)")).toBeDefined();
  // The buttons for editing may still show at first. The names below are read once, so they must
  // have gone by then.
  await waitFor(() => expect(screen.queryByRole("button", { name: "Edit" })).toBeNull());
  const names = screen.getAllByRole("button").map(({ textContent }) => textContent);
  // Proves that the list of names isn't simply empty, which would let the checks below pass.
  expect(names).toContain("Receipt");
  for (const name of ["Edit", "Resend", "Remove", "Save payment", "Generate & Send Now"])
    expect(names).not.toContain(name);
});
