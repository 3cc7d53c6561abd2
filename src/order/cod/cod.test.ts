/*
 * Runs the Cash on Delivery code from raw orders to the results staff see: grouped checkouts, call
 * text, stages, search and buyer flags. Orders pass through the real toOrder and
 * groupCodCheckouts, so the cases also cover how these parts fit together. Small helpers supply a
 * valid order and calls, and each test overrides only what it is about.
 */
import { expect, test } from "vitest";
import { HOUR_MS } from "../../lib/time";
import { type Order, toOrder } from "../order";
import { codBuyerFlags, otherOrdersFinder } from "./cod-buyer-flags";
import { codCallScript } from "./cod-call-script";
import type { CallOutcome, CodCall } from "./cod-calls";
import {
  type CodStage,
  countCodStages,
  countOpenCodCheckouts,
  groupCodCheckouts,
} from "./cod-checkout";
import { filterCodCheckouts } from "./cod-list";

const order = (id: string, fields: Record<string, unknown> = {}): Order =>
  toOrder(id, {
    kind: "shop",
    status: "awaiting_bkash_confirmation",
    paymentMethod: "cod",
    itemTitle: "Kettle",
    sellerId: "tanvir",
    totalBdt: 900,
    buyerName: "Mina",
    buyerPhone: "+880 1711-000 001",
    buyerAddress: "Road 5, Dhaka",
    createdAt: 5,
    ...fields,
  });

const call = (atMs: number, outcome: CallOutcome = "no_answer"): CodCall => ({
  atMs,
  outcome,
  by: "Sadia",
  note: "",
});

/**
 * The calls are filed under key "a", so a test that uses them needs an order with id or group id
 * "a".
 */
const called = (...times: number[]) => new Map([["a", times.map((time) => call(time))]]);

/**
 * Throws unless the orders form exactly one checkout, so a grouping mistake fails here and not in
 * a later comparison.
 */
const only = (orders: Order[], calls = called()) => {
  const [checkout, ...more] = groupCodCheckouts(orders, calls);
  if (!checkout || more.length > 0) throw new Error("Not one checkout");
  return checkout;
};

test("the orders of a checkout are one card, whose cash each seller collects", () => {
  const together = { checkoutGroupId: "g" };
  const checkout = only([
    order("a", { ...together, createdAt: 9, totalBdt: 899.6 }),
    order("b", { ...together, sellerId: "farzana", itemTitle: "Soap", quantity: 2 }),
    order("c", { ...together, sellerId: "farzana", status: "cancelled" }),
    order("paid", { paymentMethod: "bkash_manual" }),
  ]);
  // The creation time is 5, from the older order, though the first one listed has 9. The cash is
  // 899.6 rounded to 900 plus 900 for the soap; the cancelled order adds nothing and the bKash
  // order isn't in the checkout at all.
  expect(checkout).toMatchObject({ key: "g", createdAt: 5, totalCollectBdt: 1_800 });
  expect(checkout.sellers.map(({ sellerId, collectBdt }) => [sellerId, collectBdt])).toEqual([
    ["tanvir", 900],
    ["farzana", 900],
  ]);
  expect(codCallScript(checkout, (id) => id)).toBe(
    "আসসালামু আলাইকুম, আমি Zemora থেকে বলছি। আপনি Kettle, Soap × 2 অর্ডার করেছেন, ক্যাশ অন ডেলিভারি — মোট ৳1,800। 2টি আলাদা পার্সেলে আসবে (tanvir: ৳900, farzana: ৳900)। ঠিকানা: Road 5, Dhaka। অর্ডারটি কি কনফার্ম করবো?",
  );
});

// The last two cases have unanswered calls as well, to show that the order status outweighs them.
test.each<[CodStage, number[], string]>([
  ["to_call", [], "awaiting_bkash_confirmation"],
  ["retry", [1, 2], "awaiting_shurjopay"],
  ["give_up", [1, 2, 3], "awaiting_bkash_confirmation"],
  ["confirmed", [1], "delivered"],
  ["cancelled", [1, 2, 3], "refunded"],
])("stage %s", (stage, times, status) => {
  const checkout = only([order("a", { status })], called(...times));
  expect(checkout.stage).toBe(stage);
  expect(countCodStages([checkout])[stage]).toBe(1);
  // Of the five stage names, just the two closed ones, confirmed and cancelled, begin with "c".
  expect(countOpenCodCheckouts([checkout])).toBe(stage.startsWith("c") ? 0 : 1);
  // The latest call is at 2 ms, so the retry falls two hours after that.
  expect(checkout.nextTryMs).toBe(stage === "retry" ? 2 + 2 * HOUR_MS : null);
});

test("a call that older orders hold themselves counts once", () => {
  // Both orders carry the same two calls, and a third is stored apart. Five entries must merge
  // into three, of which those at 9 and 7 are unanswered.
  const codCalls = [call(7), call(8, "declined")];
  const checkout = only(
    [
      order("a", { checkoutGroupId: "a", codCalls }),
      order("b", { checkoutGroupId: "a", codCalls }),
    ],
    called(9),
  );
  expect(checkout.calls.map(({ atMs }) => atMs)).toEqual([9, 8, 7]);
  expect(checkout).toMatchObject({ noAnswer: 2, lastCallMs: 9 });
});

test("staff find a checkout by name, phone, number or item, and the oldest is first", () => {
  const checkouts = groupCodCheckouts([
    order("ab12", { createdAt: 9 }),
    order("cd34", { createdAt: 3, buyerPhone: "01911000002", buyerName: "Rafi" }),
    order("ef56", { status: "cancelled" }),
  ]);
  const found = (search: string) =>
    filterCodCheckouts(checkouts, "to_call", search).map(({ key }) => key);
  // Waiting checkouts are sorted oldest first, so the one created at 3 precedes the one created at
  // 9.
  expect(found("")).toEqual(["cd34", "ab12"]);
  expect(found("#CD")).toEqual(["cd34"]);
  expect(found("rafi")).toEqual(["cd34"]);
  expect(found("1711-000")).toEqual(["ab12"]);
  expect(found("+880 1711-000001")).toEqual(["ab12"]);
  // Three digits are below the minimum for a phone search, though the number does contain them.
  expect(found("171")).toEqual([]);
  expect(found("kett")).toHaveLength(2);
  // The id matches, but this order is cancelled and the search covers the to_call stage.
  expect(found("ef56")).toEqual([]);
});

// The amount case sits exactly on the limit, which is included. In the last case the phone numbers
// match despite different spelling, the two cancelled orders share a group and count once, and the
// order with another number is ignored.
test.each<[string, Record<string, unknown>, Record<string, unknown>[], string[]]>([
  ["a new buyer", {}, [], ["First order from this buyer"]],
  ["ten digits", { buyerPhone: "0171100000" }, [], ["Phone number does", "First order"]],
  ["৳5,000", { totalBdt: 5_000 }, [], ["First order", "High value"]],
  [
    "a buyer known by phone",
    {},
    [
      { buyerPhone: "01711000001", status: "completed", paymentMethod: "bkash_manual" },
      { buyerPhone: "01711000001", status: "cancelled", checkoutGroupId: "old" },
      { buyerPhone: "01711000001", status: "cancelled", checkoutGroupId: "old" },
      { buyerPhone: "01911000002", status: "cancelled" },
    ],
    ["1 earlier order delivered", "1 earlier Cash on Delivery order cancelled"],
  ],
])("what staff know of %s before they call", (_who, fields, others, flags) => {
  const own = order("a", fields);
  // The finder is given the checkout's own order too, so the new-buyer case also proves that it is
  // left out.
  const find = otherOrdersFinder([own, ...others.map((more, at) => order(`other-${at}`, more))]);
  const checkout = only([own]);
  const texts = codBuyerFlags(checkout, find(checkout)).map(({ text }) => text);
  // Comparing whole arrays checks the number and sequence of the flags, while each text need only
  // contain the given part.
  expect(texts).toEqual(flags.map((flag) => expect.stringContaining(flag)));
});
