/*
 * Follows money from a business through `b2bOrders/pens`: saving the order or receiving the
 * payment must each lead to the same allocation. `left` reads from the stored incoming payment how
 * much is still free.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { INCOMING_PAYMENT, unallocatedBdt } from "../../../src/order/incoming-payment";
import type { Plain } from "../../platform/values";
import { openShop, order, type TestShop } from "../../testing/shop";

let shop: TestShop;

beforeEach(() => {
  shop = openShop();
  save({ ref: "B2B-7K2A", company: "Akash Traders", status: "confirmed" });
});
afterEach(() => shop.close());

const save = (fields: Plain) => shop.writeAs("owner", "b2bOrders/pens", fields);
const left = (trxId: string) =>
  unallocatedBdt({
    id: trxId,
    ...INCOMING_PAYMENT(shop.store.get(`incomingPayments/bkash-${trxId}`)),
  });

test("what a business has sent waits for no order, whichever comes first", () => {
  shop.receive("ADVANCE", 5_000);
  expect(left("ADVANCE")).toBe(5_000);
  save({ paidBdt: 5_000, paymentTrxIds: ["ADVANCE"] });
  expect(left("ADVANCE")).toBe(0);
  // `paidBdt` is the sum over all listed transactions: 5,000 from `ADVANCE` and 4,000 from `REST`,
  // which is named here before it arrives.
  save({ paidBdt: 9_000, paymentTrxIds: ["ADVANCE", "REST"] });
  shop.receive("REST", 4_000);
  expect([left("ADVANCE"), left("REST")]).toEqual([0, 0]);
});

test("what is beyond the sum that was written down stays in sight, and all of a cancelled order", () => {
  shop.receive("ADVANCE", 5_000);
  save({ paidBdt: 4_200, paymentTrxIds: ["ADVANCE"] });
  // 5,000 received less 4,200 written down leaves 800. Cancelling releases the 4,200 as well.
  expect(left("ADVANCE")).toBe(800);
  save({ status: "cancelled" });
  expect(left("ADVANCE")).toBe(5_000);
});

test("no customer's order is paid with it", async () => {
  shop.receive("ADVANCE", 5_000);
  save({ paidBdt: 5_000, paymentTrxIds: ["ADVANCE"] });
  const [orderId = ""] = await order(shop);
  // The business order has taken the full 5,000, so a customer who reports the same transaction is
  // refused.
  const transfer = { method: "bkash", trxId: "ADVANCE", sender: "" } as const;
  await expect(
    shop.call("mina", "reportPayment", { orderIds: [orderId], ...transfer }),
  ).rejects.toThrow("already used");
});
