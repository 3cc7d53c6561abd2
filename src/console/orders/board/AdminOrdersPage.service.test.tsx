/*
 * Runs the orders page against a test backend and checks both what staff see and what ends up
 * stored. Each test starts from the same six orders and a staff member with full manage
 * permissions, adds what it needs, opens the page at an address and works it through buttons, tabs
 * and fields. Writing to the store while the page is open plays the part of a colleague or of an
 * arriving payment. Orders added by a test are not cleared in general, so tests that would disturb
 * later counts delete their own.
 */
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, beforeEach, expect, test } from "vitest";
import { type Plain, Time } from "../../../../backend/platform/values";
import { openLot } from "../../../../backend/testing/auction";
import { openDesk, signInSadia } from "../../../../backend/testing/staff";
import { DAY_MS } from "../../../lib/time";
import { ALL_MANAGE_PERMISSIONS, NO_PERMISSIONS } from "../../../staff/rules";
import { AdminOrdersPage } from "./AdminOrdersPage";

// Signed in once for all tests; the permissions are written anew before each.
await signInSadia();

const set = (path: string, data: Plain) => backend.store.write((batch) => batch.set(path, data));
const stored = (id: string) => backend.store.get(`v4Orders/${id}`);

/**
 * A shop order of 900 taka by default. The extra fields come last and win, so a test can change
 * the kind, the buyer or the date.
 */
const order = (id: string, status: string, more: Plain = {}) =>
  set(`v4Orders/${id}`, {
    id,
    kind: "shop",
    status,
    itemTitle: id,
    quantity: 1,
    totalBdt: 900,
    buyerId: "mina",
    buyerName: "Mina",
    buyerPhone: "01711000001",
    createdAt: new Time(Date.now()),
    ...more,
  });

// Puts back what an earlier test changed, such as an approved payment or reduced permissions. The
// two cash orders share a checkout group and count as one checkout on the page.
beforeEach(() => {
  set("adminUsers/sadia", { status: "active", permissions: ALL_MANAGE_PERMISSIONS });
  order("unpaid", "awaiting_bkash_confirmation");
  order("cash-a", "awaiting_bkash_confirmation", { paymentMethod: "cod", checkoutGroupId: "g" });
  order("cash-b", "awaiting_bkash_confirmation", { paymentMethod: "cod", checkoutGroupId: "g" });
  order("kettle", "processing");
  order("teapot", "processing");
  order("packed", "ready_to_ship");
});
// Payments are looked up by collection because each test makes up its own transaction IDs. One
// left behind would show up among the money without an order in the next test.
afterEach(() => {
  cleanup();
  const arrived = backend.store.find({ collection: "incomingPayments" });
  backend.store.write((batch) => {
    for (const { path } of arrived) batch.delete(path);
  });
});

/**
 * Waits for the tabs, so goTo, which looks for its tab without waiting, can be used straight
 * after.
 */
async function open(address = "/") {
  openDesk("marketplace", <AdminOrdersPage />, address);
  await screen.findByRole("tablist");
}

/**
 * Waits for the button to appear, so a press can follow a step whose result comes late.
 */
const press = async (name: string | RegExp) =>
  userEvent.click(await screen.findByRole("button", { name }));
const goTo = (name: RegExp) => userEvent.click(screen.getByRole("tab", { name }));

test("a payment is approved in the drawer, and cash waits at its own desk", async () => {
  await open();
  expect(screen.getByText("1 Cash on Delivery checkout")).toBeDefined();
  // Three orders await payment, but the two paid in cash are not listed here, which leaves one
  // with details.
  expect(screen.getAllByRole("button", { name: "Details" })).toHaveLength(1);
  await press("Confirm payment");
  // The first press just opens the form. Nothing may be stored until the amount, the transaction
  // ID and the tick are given and the payment is approved.
  expect(stored("unpaid")?.status).toBe("awaiting_bkash_confirmation");
  await userEvent.type(await screen.findByLabelText("Amount received in taka"), "900");
  await userEvent.type(screen.getByLabelText(/transaction ID/), "9AF3XYZ123");
  await userEvent.click(screen.getByLabelText(/I checked the account/));
  await press("Approve payment");
  await waitFor(() => expect(stored("unpaid")?.status).toBe("confirmed"));
  expect(await screen.findByText(/^Payment approved/)).toBeDefined();
  expect(await screen.findByRole("button", { name: "Mark refunded" })).toBeDefined();
});

test("who has found the money learns that a colleague has just cancelled the order", async () => {
  await open("/?o=unpaid");
  await userEvent.type(await screen.findByLabelText("Amount received in taka"), "900");
  await userEvent.type(screen.getByLabelText(/transaction ID/), "9AF3XYZ123");
  await userEvent.click(screen.getByLabelText(/I checked the account/));
  const step = { newStatus: "cancelled", at: new Time(Date.now()), byName: "Mitu" };
  order("unpaid", "cancelled", { fulfillmentHistory: [step] });
  // A direct click, with no await between it and the write above, presses the button at once, as
  // someone would who hasn't seen the cancellation yet. The answer must name the colleague and say
  // what to do about the money.
  screen.getByRole("button", { name: "Approve payment" }).click();
  await screen.findByText(/^This order was cancelled \(Mitu\)\. If its payment has arrived/);
});

// Two orders of 900 make 1,800 expected. The one payment brought 1,400, stored as 700 on each, so
// 400 is missing.
test("parcels whose one payment came short begin together, and the rest is still asked for", async () => {
  const trxId = "9SHORT0001";
  const ids = ["short-a", "short-b"];
  const sums = { verdict: "short", expectedBdt: 1_800, receivedBdt: 1_400 };
  // Both orders carry the same check with both ids, which is how approving one of them begins the
  // other too.
  for (const id of ids) {
    order(id, "awaiting_bkash_confirmation", {
      paidBdt: 700,
      payments: [{ id, amountBdt: 700, method: "bkash", ref: trxId, by: "SMS", atMs: Date.now() }],
      paymentCheck: { status: "ready", ...sums, method: "bkash", trxId, orderIds: ids },
    });
  }
  await open("/?o=short-a");
  expect(await screen.findByText("৳400")).toBeDefined();
  await userEvent.click(screen.getByRole("radio", { name: "The rest is still due" }));
  await userEvent.type(screen.getByLabelText(/^Reason for accepting/), "On delivery");
  await press("Approve payment");
  expect(await screen.findByText(/^Payment approved for 2 orders/)).toBeDefined();
  // Just the first order was opened, yet both must be confirmed.
  expect(ids.map((id) => stored(id)?.status)).toEqual(["confirmed", "confirmed"]);
});

test("the next order of the queue opens from the one before", async () => {
  // 1e6 milliseconds are about 17 minutes, enough to set a clear order: newer, unpaid, older.
  order("older", "awaiting_bkash_confirmation", { createdAt: new Time(Date.now() - 1e6) });
  order("newer", "awaiting_bkash_confirmation", { createdAt: new Time(Date.now() + 1e6) });
  await open("/?o=unpaid");
  // The open order isn't counted, nor are the cash orders, so two are waiting and the newest comes
  // first.
  await press("Next order (2 waiting)");
  expect(await screen.findByText("Order #NEWER")).toBeDefined();
  // Confirmed from outside while the newer one is open. It must drop out of the queue, which
  // leaves the older one.
  order("unpaid", "confirmed");
  await press("Next order (1 waiting)");
  expect(await screen.findByText("Order #OLDER")).toBeDefined();
  // Left in place, these two would add to the waiting payments in the tests that follow.
  for (const id of ["older", "newer"]) {
    backend.store.write((batch) => batch.delete(`v4Orders/${id}`));
  }
});

// An order of 400 days ago is no longer among the open ones, so the page has to fetch it in other
// ways: by its address, by opening its stage and by searching for its title.
test("what was finished long ago is found by its stage, by search and by its address", async () => {
  const createdAt = new Time(Date.now() - 400 * DAY_MS);
  const old = { createdAt, updatedAt: createdAt, paymentConfirmedAt: createdAt, sellerId: "" };
  order("ancient", "completed", { ...old, kind: "proxy", itemTitle: "Old radio" });
  // Makes sure of the starting point: openUntilMs isn't set by this test but filled in on writing,
  // and it must lie in the past, or the test would prove nothing about old orders.
  expect(Number(stored("ancient")?.openUntilMs)).toBeLessThan(Date.now());
  await open("/?o=ancient");
  expect(await screen.findByText("Order #ANCIENT")).toBeDefined();
  await press("Close");
  await goTo(/^Completed/);
  expect(await screen.findByRole("button", { name: "#ANCIENT" })).toBeDefined();
  // The label and its count are joined without a space in the text, so this is "Completed" with 1.
  expect(screen.getByRole("tab", { name: /^Completed/ }).textContent).toBe("Completed1");
  await goTo(/^All orders/);
  await userEvent.type(screen.getByLabelText("Search orders"), "radio");
  // The number on the button shows that the search left one order to export.
  await press("Export CSV (1)");

  // A colleague opens it again.
  await goTo(/^Delivered/);
  // The empty stage has to be seen first, so that the row found next must have come in through the
  // write and was not there before.
  await screen.findByText("Nothing in this stage.");
  order("ancient", "delivered", { ...old, kind: "proxy", itemTitle: "Old radio" });
  expect(await screen.findByRole("button", { name: "#ANCIENT" })).toBeDefined();
  // The count of the old stage follows in its own time, so it is waited for.
  await waitFor(() =>
    expect(screen.getByRole("tab", { name: /^Completed/ }).textContent).toBe("Completed0"),
  );
  // Removed so that it doesn't stay in the Delivered stage for later tests.
  backend.store.write((batch) => batch.delete("v4Orders/ancient"));
});

// First two shop orders in the packing stage, which can be ticked but offer no button, then two on
// the way, which can be moved and taken back together.
test("several orders move on together, but sellers pack their own", async () => {
  for (const id of ["scarf", "lamp"]) order(id, "shipped");
  await open();
  await goTo(/^Pack/);
  await userEvent.click(await screen.findByLabelText("Select kettle"));
  await userEvent.click(screen.getByLabelText("Select teapot"));
  const row = screen.getByLabelText("Select kettle").closest("tr");
  expect(row?.textContent).toContain("The seller packs it");
  // Looked for after the row's text has been found, so the absence isn't just a page still
  // loading.
  expect(screen.queryByRole("button", { name: /^Mark ready to ship/ })).toBeNull();

  await goTo(/^On the way/);
  await userEvent.click(await screen.findByLabelText("Select scarf"));
  await userEvent.click(screen.getByLabelText("Select lamp"));
  await press("Mark delivered (2)");
  await screen.findByText("2 orders → Mark delivered");
  // The message comes after the writes, so the stored orders can be read without waiting.
  expect([stored("scarf")?.status, stored("lamp")?.status]).toEqual(["delivered", "delivered"]);
  await press("Undo");
  await screen.findByText("Taken back: 2 orders. Nobody is told of that.");
  // Undo must bring back the status from before, not merely hide the message.
  expect([stored("scarf")?.status, stored("lamp")?.status]).toEqual(["shipped", "shipped"]);
});

test("a parcel carried by hand needs no number, and what is refunded is accounted for", async () => {
  await open("/?o=packed");
  const send = await screen.findByRole<HTMLButtonElement>("button", { name: "Mark shipped" });
  // With the courier first shown, a number is needed and none is typed. Choosing hand delivery
  // lifts that, and the same button can then be clicked.
  expect(send.disabled).toBe(true);
  await userEvent.selectOptions(screen.getByLabelText("Courier"), "Zemora hand delivery");
  await userEvent.click(send);
  await screen.findByText("Updated: Mark shipped.");
  await press("Mark refunded");
  // The search is limited to the dialog, so the answer is pressed there and not a button of the
  // page behind it.
  const question = within(screen.getByRole("alertdialog"));
  await userEvent.click(question.getByRole("button", { name: "Yes, mark refunded" }));
  await waitFor(() =>
    expect(stored("packed")).toMatchObject({ status: "refunded", refundedBdt: 900 }),
  );
});

test("nobody is asked to send back what a refused parcel has not brought", async () => {
  // Cash on delivery and without a recorded payment, so no money has come in that could go back.
  order("refused", "shipped", { paymentMethod: "cod", sellerId: "tanvir" });
  await open("/?o=refused");
  await press("Mark refunded");
  expect(screen.getByRole("alertdialog").textContent).toContain("Nothing has to be sent back");
  await press("Yes, mark refunded");
  await waitFor(() => expect(stored("refused")?.status).toBe("refunded"));
  // Either no field or a 0 will do, but no sum may be recorded as refunded.
  expect(stored("refused")?.refundedBdt ?? 0).toBe(0);
});

// The order is already in processing with 450 of 900 paid. The report for the other half must
// still bring it into the list of reported payments.
test("what is reported for the rest of an advance waits among the reported payments", async () => {
  const check = { status: "waiting", trxId: "8REST22222", at: new Time(Date.now()) };
  // The same transaction ID stands in the list, the check and the report, and the check is still
  // waiting.
  order("teapot", "processing", {
    kind: "proxy",
    paidBdt: 450,
    reportedTrxIds: [check.trxId],
    bkashTrxId: check.trxId,
    paymentCheck: check,
    paymentReport: { method: "bank", trxId: check.trxId },
  });
  await open();
  await press("Reported (1)");
  expect(await screen.findByRole("button", { name: "#TEAPOT" })).toBeDefined();
  // One row with details means that the filter shows this order and not the unpaid one, for which
  // nothing was reported.
  expect(screen.getAllByRole("button", { name: "Details" })).toHaveLength(1);
});

// Both orders are processing and differ in the weigh-in alone: without it the link leads to
// buying, with it to the packing step in Bangladesh.
test("an order from Japan goes on at the desk where it stands", async () => {
  const weighIn = { weightKg: 1.4, at: new Time(Date.now()) };
  order("bought", "processing", { kind: "proxy" });
  order("weighed", "processing", { kind: "proxy", weighIn });
  const deskOf = () => screen.findByRole("link", { name: /^Go on at/ });
  await open("/?o=bought");
  expect((await deskOf()).getAttribute("href")).toBe("/admin/marketplace/to-buy?order=bought");
  // Takes the first page away, or its link could be found in place of the second one's.
  cleanup();
  await open("/?o=weighed");
  // This desk is opened through its search, with the id in capitals, while the buying desk takes
  // the id as stored.
  const bangladesh = "/admin/marketplace/bangladesh?step=pack&q=WEIGHED";
  expect((await deskOf()).getAttribute("href")).toBe(bangladesh);
});

test("nobody ends an order whose payment comes while they are asked", async () => {
  await open("/?o=unpaid");
  await press("Cancel order (not paid)");
  expect(screen.getByRole("alertdialog")).toBeDefined();
  // The payment arrives while the question is open. The dialog has to close by itself, so that a
  // late "yes" can't cancel a paid order.
  order("unpaid", "confirmed", { paidBdt: 900 });
  await waitFor(() => expect(screen.queryByRole("alertdialog")).toBeNull());
});

// The winner's order has the same id as the lot. Passing the lot on ends that order and makes a
// second one for the next bidder, at that bidder's own 800 and not the winning 900.
test("a lot whose winner didn't pay is offered to the next bidder", async () => {
  const won = { status: "sold", currentBidderId: "mina", currentBidBdt: 900 };
  set("v4AuctionListings/camera", openLot(won));
  set("v4AuctionBids/second", { listingId: "camera", bidderId: "rafi", amountBdt: 800 });
  const sale = { kind: "auction", itemId: "camera", sellerId: "tanvir" };
  order("camera", "awaiting_bkash_confirmation", sale);
  await open("/?o=camera");
  await press("Winner didn’t pay — offer to next bidder");
  await press("Yes, offer to next bidder");
  await screen.findByText("Offered to the next bidder.");
  expect(stored("camera")?.status).toBe("cancelled");
  expect(stored("camera_offer2")).toMatchObject({ buyerId: "rafi", totalBdt: 800 });
});

// Here the order was cancelled for an overdue payment before anyone acted, so there is nothing
// left to cancel, and the offer is made from the ended order.
test("a lot is offered once, also when its winner's order has ended by itself", async () => {
  set("v4AuctionListings/lens", openLot({ status: "sold", currentBidderId: "mina" }));
  set("v4AuctionBids/lens", { listingId: "lens", bidderId: "rafi", amountBdt: 700 });
  const sale = { kind: "auction", itemId: "lens", sellerId: "tanvir" };
  order("lens", "cancelled", { ...sale, cancelReason: "payment_overdue" });
  await open("/?o=lens");
  const name = "Offer this lot to the next bidder";
  await press(name);
  await press("Yes, offer to next bidder");
  await screen.findByText("Offered to the next bidder.");
  // The cancelled order stays open on the page, and its button must go, or the lot could be
  // offered twice.
  await waitFor(() => expect(screen.queryByRole("button", { name })).toBeNull());
});

/**
 * Money that has come in but belongs to no order yet: unmatched and with an empty list of orders.
 */
const arrive = (trxId: string, amountBdt: number, sender = "") =>
  set(`incomingPayments/${trxId}`, {
    channel: "bkash",
    trxId,
    amountBdt,
    sender,
    matched: false,
    orderIds: [],
    atMs: Date.now(),
  });

test("money without an order is put on the one that fits", async () => {
  // The sum equals the order's total and the sender is the buyer's number. The cash orders share
  // both, yet the page must suggest the unpaid one.
  arrive("9AF3XYZ125", 900, "01711000001");
  await open("/?show=money");
  expect(await screen.findByText(/^Pays the order in full, and begins it/)).toBeDefined();
  await press("Put it on #UNPAID");
  await screen.findByText("৳900 put on order #UNPAID.");
  // One press does two things: it records the 900 as paid and confirms the order.
  expect(stored("unpaid")).toMatchObject({ status: "confirmed", paidBdt: 900 });
  expect(await screen.findByText("No money without an order")).toBeDefined();
});

test("money that went back can be taken back as a slip", async () => {
  // A sum of 55 is no order's total, and no sender is given, so the money is left for staff to
  // deal with.
  arrive("9AF3XYZ124", 55);
  await open("/?show=money");
  await press("It was sent back");
  await userEvent.type(screen.getByLabelText("TrxID of what you sent"), "8KQ2M71LXA");
  await press("৳55 was sent back");
  await screen.findByText("৳55 recorded as sent back.");
  // Undoing the record puts the payment back in the list, where it can again be matched to an
  // order.
  await press("Undo — it was not sent");
  await screen.findByText("9AF3XYZ124 is back in this list.");
  expect(await screen.findByRole("button", { name: "Find its order" })).toBeDefined();
});

// A cancelled order with 700 paid is owed a refund. Full manage permissions don't include sending
// money back, so the page explains this and shows no button.
test("who can't refund sees what is due, and that the owners know", async () => {
  order("ended", "cancelled", { paidBdt: 700, buyerPhone: "01811000002" });
  await open("/?show=refunds");
  expect(await screen.findByText(/^Only the owners can send money back/)).toBeDefined();
  expect(screen.queryByRole("button", { name: "Refund" })).toBeNull();
});

test("who may only look gets nothing to press", async () => {
  const permissions = { ...NO_PERMISSIONS, marketplace: "view" };
  // Replaces the full permissions before the page opens; beforeEach writes them again for any test
  // that follows.
  set("adminUsers/sadia", { status: "active", permissions });
  await open("/?o=unpaid");
  // The notice is awaited first. Checked earlier, the missing buttons could simply mean that the
  // order hadn't loaded.
  expect(await screen.findByText(/^View-only access/)).toBeDefined();
  expect(screen.queryByRole("button", { name: /Confirm payment|Approve|Cancel order/ })).toBeNull();
});
