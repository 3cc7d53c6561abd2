/*
 * Checks when a group of customers looks invented because nearly all of them spend their money
 * with one seller. Every case starts from five paid customers of one seller and adds or removes
 * orders around the thresholds. The result is either that seller with a count, or null.
 */
import { expect, test } from "vitest";
import { toOrder } from "./order";
import { findSingleSellerBuyers } from "./single-seller-buyers";

const bought = (buyerId: string, sellerId: string, more: Record<string, unknown> = {}) =>
  toOrder(`${buyerId}-${sellerId}`, {
    kind: "shop",
    status: "delivered",
    buyerId,
    sellerId,
    totalBdt: 500,
    ...more,
  });

/**
 * Five is the smallest group that is reported, so leaving out one gives null.
 */
const five = ["a", "b", "c", "d", "e"].map((buyer) => bought(buyer, "tanvir"));
const others = ["f", "g", "h", "i", "j"].map((buyer) => bought(buyer, "farzana"));

// With ৳50 elsewhere, 500 of 550 is about 91%, above the 75% needed; with 500 elsewhere it is
// half, so that customer drops out and four are too few. Five of ten customers isn't more than
// half.
test.each([
  ["customers of one seller", five, 5],
  ["what came back from another one", [...five, bought("a", "farzana", { status: "refunded" })], 5],
  [
    "orders elsewhere that nobody paid for",
    [
      ...five,
      bought("a", "farzana", { status: "awaiting_bkash_confirmation" }),
      bought("b", "farzana", { status: "confirmed", payChoice: "cod" }),
      bought("c", "zemora-proxy", { kind: "proxy", status: "awaiting_bkash_confirmation" }),
    ],
    5,
  ],
  ["a trifle elsewhere", [...five, bought("a", "farzana", { totalBdt: 50 })], 5],
  ["a few", five.slice(1), null],
  ["one who knows another seller", [...five, bought("a", "farzana")], null],
  ["one who buys from Japan, too", [...five, bought("a", "zemora-proxy", { kind: "proxy" })], null],
  ["only half of them", [...five, ...others], null],
])("customers who may be made up: %s", (_who, orders, customers) => {
  // A null count makes the whole expectation null.
  expect(findSingleSellerBuyers(orders)).toEqual(customers && { sellerId: "tanvir", customers });
});
