/*
 * Tests how a paid proxy order is bought in Japan: the automatic check of the shop's page, the
 * approval, the purchase, the parcel's tracking and its arrival. Each test opens a fresh store
 * with one unpaid order for a pen, then pays by a reported TrxID and a matching SMS, or writes the
 * paid status directly. Staff actions then go through the same operation as in the console, and
 * the tests read the order, staff notes, ledger and notices back from the store. The clock is
 * fake, so repeated checks and parcel updates happen when a test lets time pass.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { HOUR_MS, MINUTE_MS } from "../../../src/lib/time";
import type { JapanBuyAction } from "../../../src/proxy/operations";
import { ALL_MANAGE_PERMISSIONS } from "../../../src/staff/rules";
import { type Plain, Time } from "../../platform/values";
import { findItem, GOODS } from "../../pretend-japan/find-item";
import { changePrice, changeStock } from "../../pretend-japan/price";
import { openShop, type TestShop } from "../../testing/shop";

const URL = "https://www.amazon.co.jp/dp/B0C7KX2M4T";
const PEN = GOODS[URL];
const PRICE_JPY = findItem(URL, 0)?.priceJpy ?? 0;

const member = (name: string) => ({ name, status: "active", permissions: ALL_MANAGE_PERMISSIONS });

let shop: TestShop;
beforeEach(() => {
  // At noon, because the team's work is counted by day.
  const now = Date.UTC(2027, 0, 3, 6);
  // Just the date and intervals are faked. Promises and other timers stay real, so awaited calls
  // finish without advancing the clock.
  vi.useFakeTimers({ now, toFake: ["Date", "setInterval", "clearInterval"] });
  shop = openShop({
    "adminUsers/sadia": member("Sadia"),
    "adminUsers/karim": member("Karim"),
    "adminUsers/reader": { ...member("Reader"), permissions: { marketplace: "view" } },
    "v4ProxyRequests/pen": { buyerId: "mina", productUrl: URL, jpyPrice: PRICE_JPY },
    "v4Orders/pen": {
      id: "pen",
      kind: "proxy",
      itemId: "pen",
      itemTitle: "Pen",
      buyerId: "mina",
      status: "awaiting_bkash_confirmation",
      totalBdt: 12_000,
      createdAt: new Time(Date.now()),
    },
  });
});
afterEach(() => {
  // The pretend goods belong to a module and outlive a test. Without this reset, a pen made dearer
  // or sold out in one test would spoil the next one's check.
  shop.close();
  if (PEN) {
    changePrice(PEN, PRICE_JPY);
    changeStock(PEN, true);
  }
  vi.useRealTimers();
});

const order = () => shop.store.get("v4Orders/pen") as Plain & { status: string };
/** The staff notes, hidden from the buyer. */
const noted = () => shop.store.get("v4OrderStaffNotes/pen");
/**
 * Writes past the operations and their rules, but the store still reacts to the change: a new paid
 * status starts the check of the shop's page before the next line of the test.
 */
const change = (changes: Plain) =>
  shop.store.write((batch) => batch.update("v4Orders/pen", changes));
const act = (request: JapanBuyAction, uid = "sadia") =>
  shop.call(uid, "japanBuyAction", { orderId: "pen", ...request });
/**
 * Sorted, so expected lists must be alphabetical and say nothing about the order in which notices
 * were sent.
 */
const titles = () =>
  shop.store
    .find({ collection: "v4Notifications" })
    .map(({ data }) => String(data.title))
    .sort();

/** The payment arrives with a text message from the provider. */
async function pay() {
  const report = { orderIds: ["pen"], method: "bkash" as const, trxId: "9AF3XYZ123", sender: "" };
  await shop.call("mina", "reportPayment", report);
  shop.receive("9AF3XYZ123", 12_000);
}

/** Lets the server run for this long. Due jobs run within a minute. */
function pass(ms: number) {
  // Setting the clock fires no intervals; advancing it does. An hour is thus a jump of 59 minutes
  // and one minute that is really played, instead of sixty minutes of repeated jobs.
  vi.setSystemTime(Date.now() + ms - MINUTE_MS);
  vi.advanceTimersByTime(MINUTE_MS);
}

test("a paid order goes to the office in Japan, and its customer gets one notice per step", async () => {
  await pay();
  expect(order()).toMatchObject({
    status: "confirmed",
    japanBuy: { check: "ok", livePriceJpy: PRICE_JPY, diffJpy: 0 },
    autoBuyCheck: { ok: true },
    purchaseApproval: { byName: "Zemora", auto: true },
  });

  // A bad tracking number must refuse the whole purchase, so the order stays confirmed and can
  // still be bought.
  const purchase = { action: "bought", costJpy: 12_500 } as const;
  await expect(act({ ...purchase, carrier: "yamato", number: "1234" })).rejects.toThrow(
    "10 digits",
  );
  expect(order()).toMatchObject({ status: "confirmed" });
  await act(purchase);
  // The same request again: the first answer was lost.
  await act(purchase);
  await expect(act(purchase, "karim")).rejects.toThrow(
    "Sadia has bought this already, for ¥12,500",
  );

  // Both spellings come down to 123456789012, so the second request is a harmless repeat even from
  // a colleague. A different number is refused until the first is stopped.
  await act({ action: "tracking", carrier: "yamato", number: "1234-5678-9012" });
  await act({ action: "tracking", carrier: "yamato", number: "1234 5678 9012" }, "karim");
  const other = { action: "tracking", carrier: "sagawa", number: "999988887777" } as const;
  await expect(act(other, "karim")).rejects.toThrow("123456789012 is followed already");
  const parcel = () => (order().japanTracking as Plain).status;
  const states = [parcel()];
  for (const ms of [10 * MINUTE_MS, HOUR_MS]) {
    pass(ms);
    states.push(parcel());
  }
  expect(states).toEqual(["not_found", "waiting", "moving"]);

  // A wrong tracking number can be corrected.
  await act({ action: "stop_tracking" });
  // An hour was enough to move the parcel on before. Now the status must stay as it is, which
  // shows that a stopped number is no longer followed.
  pass(HOUR_MS);
  expect(parcel()).toBe("stopped");
  await act({ ...other, number: "999988886666" });
  expect(order().japanTracking).toMatchObject({ number: "999988886666", status: "not_found" });

  // Two people press the button at once. Both calls succeed, but the list of titles below has one
  // notice of the arrival.
  await Promise.all([act({ action: "arrived" }), act({ action: "arrived" }, "karim")]);
  expect(order()).toMatchObject({ status: "processing", japanPurchase: { byName: "Sadia" } });
  expect(noted()).toEqual({ purchaseJpy: 12_500 });
  // The cost belongs in the staff notes. Searching the whole order as text also finds it in a
  // field that nobody thought of.
  expect(JSON.stringify(order())).not.toContain("12500");
  expect(titles().filter((title) => title !== "Payment confirmed")).toEqual([
    "Arrived at our office in Japan",
    "Bought in Japan",
    expect.stringMatching(/^Order placed: pay ৳12,000 by /),
  ]);
  // Six of Sadia's calls were accepted, including a repeat and a corrected number, yet they count
  // as two pieces of work.
  expect(shop.store.get("adminUsers/sadia")?.doneKinds).toEqual({ japan_buy: 2 });
});

// Any difference in price needs a person, even a lower price. Deleting the request leaves no
// product address to look up, hence the unknown page.
test.each<[string, () => void, check: string, reason: string]>([
  [
    "it got dearer",
    () => PEN && changePrice(PEN, PRICE_JPY + 800),
    "price_up",
    "it costs ¥800 more now",
  ],
  [
    "it got cheaper",
    () => PEN && changePrice(PEN, PRICE_JPY - 800),
    "price_down",
    "it costs ¥800 less now",
  ],
  ["it was sold", () => PEN && changeStock(PEN, false), "sold_out", "it is sold out"],
  [
    "its page is unknown",
    () => shop.store.write((batch) => batch.delete("v4ProxyRequests/pen")),
    "unknown",
    "the shop’s page can’t be read",
  ],
])("a person must approve the purchase when %s", async (_what, happen, check, reason) => {
  // Must come before the payment, because the check runs at the moment the order becomes
  // confirmed.
  happen();
  await pay();
  expect(order()).toMatchObject({ japanBuy: { check }, autoBuyCheck: { ok: false, reason } });
  await expect(act({ action: "bought", costJpy: 1 })).rejects.toThrow(
    "Approve the purchase first.",
  );
  const approval = { action: "approve", paymentChecked: true, productChecked: true } as const;
  // Both boxes must be ticked. The cast gets a false past the type, as a faulty client could send
  // it.
  await expect(act({ ...approval, productChecked: false as true })).rejects.toThrow("Check the");
  await act({ ...approval, note: " Asked the customer " });
  // A second approval raises no error, but the first one stays: neither Sadia's name nor her note
  // is replaced.
  await act(approval, "karim");
  expect(order().purchaseApproval).toMatchObject({ byName: "Sadia" });
  expect(noted()).toEqual({ purchaseNote: "Asked the customer" });
  expect(JSON.stringify(order())).not.toContain("Asked");
});

test("a payment approved by staff still needs a person to approve the purchase", () => {
  // No SMS backs this status, so the payment counts as approved by staff. The page itself is fine,
  // which shows that the two conditions are judged separately.
  change({ status: "confirmed" });
  expect(order()).toMatchObject({
    japanBuy: { check: "ok" },
    autoBuyCheck: { ok: false, reason: "the payment was not matched with an SMS" },
  });
  expect(order().purchaseApproval).toBeUndefined();
});

test("a payment from the wallet needs no check", () => {
  change({ status: "confirmed", paymentMethod: "wallet" });
  expect(order()).toMatchObject({ autoBuyCheck: { ok: true }, purchaseApproval: { auto: true } });
});

test("a second-hand item is approved for one customer only", () => {
  const productUrl = "https://jp.mercari.com/item/m38412075561";
  const ids = ["pen", "twin"];
  shop.store.write((batch) => {
    for (const id of ids) {
      // Different TrxIDs, so that the twin is refused because of the item and not because of a
      // shared payment.
      const reported = { reportedTrxIds: [`9${id.toUpperCase()}999`] };
      batch.set(`v4ProxyRequests/${id}`, { productUrl, jpyPrice: 21_500, orderId: id });
      batch.set(`v4Orders/${id}`, { ...order(), id, itemId: id, ...reported });
    }
  });
  // Paid one after the other: the pen is approved first, and the twin's check then finds that
  // approval on another paid order of the same item.
  for (const id of ids) {
    const paid = { status: "confirmed", paymentMethod: "wallet" };
    shop.store.write((batch) => batch.update(`v4Orders/${id}`, paid));
  }
  expect(order()).toMatchObject({ autoBuyCheck: { ok: true } });
  const reason = "somebody else has paid for it, and there is only one";
  const isRefused = { autoBuyCheck: { ok: false, reason } };
  expect(shop.store.get("v4Orders/twin")).toMatchObject(isRefused);
  // The item is bought, but its shop's page may not show that yet.
  change({ status: "processing" });
  // Long enough for the hourly check to run again on the twin. The pen's order has moved on to
  // processing and must still count as taken.
  pass(2 * HOUR_MS);
  expect(shop.store.get("v4Orders/twin")).toMatchObject(isRefused);
});

test("the shop is checked again while an order waits", async () => {
  await pay();
  if (PEN) changeStock(PEN, false);
  // The first check was made at payment. After 59 minutes it is still recent; after 61 it is older
  // than an hour and is repeated.
  pass(HOUR_MS - MINUTE_MS);
  expect(order().japanBuy).toMatchObject({ check: "ok" });
  pass(2 * MINUTE_MS);
  expect(order().japanBuy).toMatchObject({ check: "sold_out" });
});

test("a won lot can be paid for without approval", async () => {
  // An owner has entered another price in the ledger, which stays.
  shop.store.write((batch) => batch.set("taliKhata/pen", { actualJpy: 9_100 }));
  change({ status: "confirmed", source: "zem_bid" });
  // Won lots skip the page check altogether, so there is neither a result nor an approval, and the
  // purchase must work without them.
  expect(order().japanBuy).toBeUndefined();
  await act({ action: "bought", costJpy: 9_000 });
  expect(order().status).toBe("processing");
  expect(shop.store.get("taliKhata/pen")).toEqual({ actualJpy: 9_100 });
});

test("an undone step can be repeated", async () => {
  await pay();
  await act({ action: "bought", costJpy: 12_500 });
  const undo = { orderId: "pen", action: "undo_status", reason: "Wrong order" } as const;
  await shop.call("sadia", "adminOrderAction", undo);
  expect(order().japanPurchase).toBeUndefined();
  await act({ action: "bought", costJpy: 11_000 }, "karim");
  expect(order()).toMatchObject({ japanPurchase: { byName: "Karim" } });
  // The second cost replaces the first, while the reason for undoing stays beside it. The
  // customer, already told once, gets no second notice.
  expect(noted()).toEqual({
    purchaseJpy: 11_000,
    reasons: [{ text: "Wrong order", at: expect.any(Time) }],
  });
  expect(shop.store.get("taliKhata/pen")).toMatchObject({ actualJpy: 11_000 });
  expect(titles().filter((title) => title === "Bought in Japan")).toHaveLength(1);

  // Once the parcel is weighed in Japan, the purchase can no longer be undone.
  change({ weighIn: { chargedKg: 1 } });
  await expect(shop.call("sadia", "adminOrderAction", undo)).rejects.toThrow("is weighed in Japan");
});

// The order is unpaid in all four cases, so the different codes also show that rights and the
// action's name are checked before the status. Plain objects inherit a property called
// "constructor", so a careless lookup by name would find something there.
test.each<[string, JapanBuyAction, uid: string, code: string]>([
  ["who may only look", { action: "arrived" }, "reader", "permission-denied"],
  ["customers", { action: "arrived" }, "mina", "permission-denied"],
  ["an unpaid order", { action: "arrived" }, "sadia", "failed-precondition"],
  ["another action", { action: "constructor" as "arrived" }, "sadia", "invalid-argument"],
])("refuses %s", async (_whom, request, uid, code) => {
  await expect(act(request, uid)).rejects.toMatchObject({ code });
});
