/*
 * Checks that money which already paid for another record, such as an older order, a quotation or
 * a seller's payout, can't pay for a new order as well. Each test starts with a fresh shop and one
 * unpaid order, stores a receipt under the shared transaction number and writes the other record
 * before or after it. The receipt's matched flag and orderIds then show who holds the money, while
 * the customer's report and the staff actions show what is still allowed.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { ALL_MANAGE_PERMISSIONS } from "../../../src/staff/rules";
import type { Plain } from "../../platform/values";
import { openShop, order, type TestShop } from "../../testing/shop";
import { backfillQuotationPayments } from "../older/quotation-payments";

/**
 * The quotation in PLACES spells this as "9af3 xyz123", so a match has to ignore case and spaces.
 */
const TRX = "9AF3XYZ123";

/** Records that were paid with the same transaction, and the fields that staff then store. */
const PLACES: [what: string, path: string, before: Plain, after: Plain][] = [
  ["a seller’s cash orders", "v4Payouts/p1", {}, { trxId: TRX, amountBdt: -1_080 }],
  [
    "older order ZR-ORD-1",
    "orders/o1",
    { orderNumber: "ZR-ORD-1", bkashTrxId: null, amountDueNowBDT: 1_080 },
    { bkashTrxId: TRX },
  ],
  [
    "older request #AB12CD34",
    "shopOrders/ab12cd34ef",
    { totalAmountBdt: 1_080 },
    { paymentTransactionId: TRX, paymentAmount: null },
  ],
  [
    "quotation ZQ-1",
    "quotations/q1",
    { quoteNumber: "ZQ-1", payments: [] },
    {
      payments: [
        { id: "p1", amountBDT: 1_080, method: "bkash", ref: "9af3 xyz123", atMs: 1, by: "sadia" },
      ],
    },
  ],
];

let shop: TestShop;
let orderId: string;

beforeEach(async () => {
  const sadia = { name: "Sadia", status: "active", permissions: ALL_MANAGE_PERMISSIONS };
  shop = openShop({ "adminUsers/sadia": sadia });
  [orderId = ""] = await order(shop);
});
afterEach(() => shop.close());

const report = () =>
  shop.call("mina", "reportPayment", {
    orderIds: [orderId],
    method: "bkash",
    trxId: TRX,
    sender: "",
  });
const stored = (path: string) => shop.store.get(path);

// The receipt arrives before the record names it, so it is unmatched at first and the later write
// has to claim it. It then counts as matched with no order ids, since the holder is not one of the
// new orders.
test.each(PLACES)("money for %s pays for no order", async (what, path, before, after) => {
  // The payout has no earlier state and is created with its transaction; the other records exist
  // first and are updated.
  const isNew = Object.keys(before).length === 0;
  if (!isNew) shop.store.write((batch) => batch.set(path, before));
  shop.receive(TRX, 1_080);
  expect(stored(`incomingPayments/bkash-${TRX}`)).toMatchObject({ matched: false });
  shop.store.write((batch) => (isNew ? batch.set(path, after) : batch.update(path, after)));
  expect(stored(`incomingPayments/bkash-${TRX}`)).toMatchObject({ matched: true, orderIds: [] });

  await expect(report()).rejects.toThrow("already used for another order");
  const place = { action: "place_payment", paymentId: `bkash-${TRX}` } as const;
  // Staff can't place the money by hand either, and the error has to name the record that holds
  // it.
  await expect(shop.call("sadia", "adminOrderAction", { orderId, ...place })).rejects.toThrow(what);
  expect(stored(`v4Orders/${orderId}`)).toMatchObject({ status: "awaiting_bkash_confirmation" });
});

// Here the older order names the transaction before the money arrives, so the receipt is matched
// at once. Cancelling has to release it again, with nothing left placed.
test("money for a cancelled older order is there to be sent back", () => {
  shop.store.write((batch) => batch.set("orders/o1", { bkashTrxId: TRX, amountDueNowBDT: 1_080 }));
  shop.receive(TRX, 1_080);
  expect(stored(`incomingPayments/bkash-${TRX}`)).toMatchObject({ matched: true });
  shop.store.write((batch) => batch.update("orders/o1", { orderStatus: "cancelled" }));
  expect(stored(`incomingPayments/bkash-${TRX}`)).toMatchObject({ matched: false, placedBdt: 0 });
});

// Of the ৳1,580 received, the older order takes ৳500. The remaining ৳1,080 is exactly the new
// order's price, so the report confirms it without staff.
test("what an older order has left of a payment still pays for an order", async () => {
  const older = { bkashTrxId: TRX, amountDueNowBDT: 500 };
  shop.store.write((batch) => batch.set("orders/o1", older));
  shop.receive(TRX, 1_580);
  expect(await report()).toMatchObject({ autoConfirmed: true });
  expect(stored(`incomingPayments/bkash-${TRX}`)).toMatchObject({ matched: true });
});

// The quotation already holds the receipt, yet staff may record it on one order. That uses up the
// whole ৳1,080, so a second order finds ৳0 left.
test("staff write a quotation's payment on the order that it has become, once", async () => {
  const payment = { id: "p1", amountBDT: 1_080, method: "bkash", ref: TRX, atMs: 1, by: "sadia" };
  shop.store.write((batch) => batch.set("quotations/q1", { payments: [payment] }));
  shop.receive(TRX, 1_080);
  const [second = ""] = await order(shop);
  const record = (id: string) =>
    shop.call("sadia", "adminOrderAction", {
      orderId: id,
      action: "record_payment",
      amountBdt: 1_080,
      method: "bkash",
      ref: TRX,
      note: "",
    });
  expect(await record(orderId)).toMatchObject({ ok: true, dueBdt: 0 });
  expect(stored(`incomingPayments/bkash-${TRX}`)).toMatchObject({ matched: true });
  expect(shop.store.find({ collection: "staffAlerts" })).toEqual([]);
  await expect(record(second)).rejects.toThrow("৳0 is left");

  // Removing the payment from the quotation must not free the receipt, because the first order
  // holds it now.
  shop.store.write((batch) => batch.update("quotations/q1", { payments: [] }));
  expect(stored(`incomingPayments/bkash-${TRX}`)).toMatchObject({ orderIds: [orderId] });
});

// Unlike the quotation in PLACES, this one carries a customer's mobile number. The report is
// therefore not rejected: the order keeps the transaction number, waits with an alert for staff,
// and is confirmed once they approve the payment.
test("a customer's payment for their own quotation waits for staff, who know whether it is the same sale", async () => {
  const payment = { id: "p1", amountBDT: 1_080, method: "bkash", ref: TRX, atMs: 1, by: "sadia" };
  const customer = { mobile: "+880 1711-000001" };
  const quotation = { quoteNumber: "ZQ-1", customer, payments: [payment] };
  shop.store.write((batch) => batch.set("quotations/q1", quotation));
  shop.receive(TRX, 1_080);
  expect(await report()).toMatchObject({ autoConfirmed: false });
  const titles = shop.store.find({ collection: "staffAlerts" }).map(({ data }) => data.title);
  expect(titles).toContain("Is this order what quotation ZQ-1 was for?");
  expect(stored(`v4Orders/${orderId}`)).toMatchObject({
    status: "awaiting_bkash_confirmation",
    bkashTrxId: TRX,
    paymentCheck: { status: "waiting" },
  });
  await shop.call("sadia", "adminOrderAction", {
    orderId,
    action: "approve_payment",
    receivedBdt: 1_080,
    trxId: TRX,
    acceptShort: false,
  });
  expect(stored(`v4Orders/${orderId}`)).toMatchObject({ status: "confirmed" });
  expect(stored(`incomingPayments/bkash-${TRX}`)).toMatchObject({ matched: true });
});

// The quotation is put straight into the documents after the receipt, and the backfill then has to
// claim the money. Its method is "bank" although the receipt is stored under bkash, so the
// reference alone must decide.
test("a quotation that was paid long ago keeps its money, too", async () => {
  const payment = { id: "p1", amountBDT: 1_080, method: "bank", ref: TRX, atMs: 1, by: "sadia" };
  shop.receive(TRX, 1_080);
  shop.documents.setAll([["quotations/q1", { payments: [payment] }]]);
  backfillQuotationPayments(shop.store);
  await expect(report()).rejects.toThrow("already used for another order");
});
