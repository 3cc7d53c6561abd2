/*
 * Tests how unpaid orders are sorted, when a buyer must send money, and how reported payments are
 * followed and combined. Orders are built through toOrder, so the defaults it fills in are tested
 * along with the functions. Expected objects are partial, and fields left out of them are not
 * checked.
 */
import { expect, it, test } from "vitest";
import { toOrder } from "./order";
import { mustBePaidNow, paymentsFor, splitUnpaidOrders, toPayableOrder } from "./payable-orders";

/**
 * An unpaid transfer order of 500 taka unless the fields override it; the sums below start from
 * that 500.
 */
const order = (id: string, fields: object = {}) =>
  toOrder(id, { status: "awaiting_bkash_confirmation", totalBdt: 500, ...fields });

it("sorts unpaid orders by what their buyer can do", () => {
  const { held, payable, cod } = splitUnpaidOrders([
    order("open"),
    order("card", { status: "awaiting_shurjopay" }),
    order("customs", { customsCheck: "pending" }),
    order("cash", { payChoice: "cod" }),
    order("paid", { status: "confirmed" }),
  ]);
  expect([held, payable, cod].map((orders) => orders.map(({ id }) => id))).toEqual([
    ["customs"],
    ["open", "card"],
    ["cash"],
  ]);
});

// The advance row is true through the amount due: 250 of 500 is paid, so 250 remains although the
// status is already confirmed.
test.each<[string, object, boolean]>([
  ["unpaid", {}, true],
  ["begun with an advance", { status: "confirmed", paidBdt: 250 }, true],
  ["to be paid at the door", { payChoice: "cod" }, false],
  ["held for its customs", { customsCheck: "pending" }, false],
  ["reported", { bkashTrxId: "9AF3XYZ123" }, false],
  ["cancelled", { status: "cancelled" }, false],
])("whether money has to be sent for an order that is %s", (_what, fields, expected) => {
  expect(mustBePaidNow(order("a", fields))).toBe(expected);
});

// Orders b and d have no report and share one request: 500 - 200 from the wallet + 500 = 800.
// Orders a and c name the same transaction, so they form one entry of 1,000. The unreported group
// comes first because its empty key sorts before an ID.
it("asks once for what is to be paid, and tells of each payment that is being checked", () => {
  const reported = { reportedTrxIds: ["8KQ2M71LXA"], paymentReport: { method: "nagad" } };
  const payments = paymentsFor([
    order("a", reported),
    order("b", { walletAppliedBdt: 200 }),
    order("c", reported),
    order("d"),
  ]);
  expect(payments).toMatchObject([
    { orderIds: ["b", "d"], amountBdt: 800, report: null },
    {
      orderIds: ["a", "c"],
      amountBdt: 1_000,
      report: { method: "nagad", trxId: "8KQ2M71LXA" },
    },
  ]);
});

const FIRST = "9AF3XYZ123";
const SECOND = "9AF3XYZ124";
/**
 * A payment that staff have recorded; its ref is compared with the reported IDs after normalizing,
 * which the lower-case ref below relies on.
 */
const found = (ref: string, amountBdt: number) => ({ id: ref, ref, amountBdt, atMs: 1 });

// The last reported ID decides whether a payment is awaited. While it is, earlier IDs are not
// listed as missing, as in the corrected row. Once it is recorded, the earlier one is: 400 of 500
// came with SECOND, so 100 is due and FIRST is missing. After the order has started, a report
// counts only if paymentCheck names it.
test.each<[string, object, progress: object]>([
  ["never reported", {}, { report: null, missingTrxIds: [] }],
  ["reported, in an older record", { bkashTrxId: FIRST }, { report: { trxId: FIRST } }],
  [
    "reported and corrected",
    { reportedTrxIds: [FIRST, SECOND] },
    { report: { trxId: SECOND }, isFound: false, missingTrxIds: [] },
  ],
  [
    "found in part",
    { reportedTrxIds: [FIRST, SECOND], payments: [found("9af3xyz124", 400)] },
    { report: null, receivedBdt: 400, dueBdt: 100, missingTrxIds: [FIRST] },
  ],
  [
    "found with too much, which staff look at",
    { reportedTrxIds: [FIRST], paymentCheck: { status: "ready", verdict: "over", trxId: FIRST } },
    { report: { trxId: FIRST }, isFound: true },
  ],
  [
    "found in part, after which the order began",
    { status: "processing", bkashTrxId: FIRST, paidBdt: 300 },
    { report: null, receivedBdt: 300, dueBdt: 200, missingTrxIds: [] },
  ],
  [
    "found in part, and whose rest was reported",
    {
      status: "processing",
      reportedTrxIds: [FIRST, SECOND],
      paidBdt: 300,
      paymentCheck: { status: "waiting", trxId: SECOND },
    },
    { report: { trxId: SECOND }, dueBdt: 200 },
  ],
  ["approved", { status: "confirmed", bkashTrxId: FIRST }, { report: null, dueBdt: 0 }],
])("a payment that was %s", (_what, fields, progress) => {
  expect(toPayableOrder(order("a", fields))).toMatchObject(progress);
});
