/*
 * Checks how money of one received transaction is shared out, and that `backfillAllocations`
 * rebuilds the same records from older orders. Each test opens its own shop, receives a payment
 * under `TRX` and compares the allocations that still count, written as short strings. Reversed
 * ones drop out of that list but stay in the collection.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import type { Plain } from "../../platform/values";
import { openShop, order, type TestShop } from "../../testing/shop";
import { findAllocations, orderPart, reallocate } from "./allocations";
import { backfillAllocations } from "./backfill-allocations";

const TRX = "9AF3XYZ123";

let shop: TestShop;

beforeEach(() => {
  shop = openShop();
});
afterEach(() => shop.close());

const parts = () =>
  findAllocations(shop.store, TRX).map(
    ({ amountBdt, purpose, target }) => `${amountBdt}: ${purpose}, ${target}`,
  );

test("no write gives away more of a payment than has come, also not in parts", () => {
  shop.receive(TRX, 1_000);
  // Gives each sum to another order (`o0`, `o1`) and passes no `from`, so a call only adds. 600 +
  // 500 exceeds 1,000 and the whole write fails: the next call still finds 1,000 free, takes 600
  // and leaves 400.
  const give = (...sums: number[]) =>
    shop.store.write((batch) => {
      const to = sums.map((sum, at) => orderPart({ id: `o${at}` }, "price", sum));
      reallocate(batch, TRX, { to, by: "Sadia", now: 1 });
    });
  expect(() => give(600, 500)).toThrow("৳1,000 is left");
  give(600);
  expect(() => give(500)).toThrow("৳400 is left");
  expect(parts()).toEqual(["600: price, v4Orders/o0"]);
});

test("an undone payment says who has undone it, and its money is free again", async () => {
  const [orderId = ""] = await order(shop);
  shop.receive(TRX, 1_080);
  const act = (action: object) =>
    shop.call("owner", "adminOrderAction", { orderId, ...action } as never);
  await act({ action: "place_payment", paymentId: `bkash-${TRX}` });
  expect(parts()).toEqual([`1080: price, v4Orders/${orderId}`]);
  // `void_payment` takes the id of the order's own payment entry, which differs from the `bkash-`
  // id of the incoming payment.
  const payments = shop.store.get(`v4Orders/${orderId}`)?.payments as { id: string }[];
  await act({ action: "void_payment", paymentId: payments[0]?.id, reason: "Another's" });
  expect(parts()).toEqual([]);
  const [gone] = shop.store.find({ collection: "paymentAllocations" });
  expect(gone?.data).toMatchObject({ amountBdt: 1_080, reversed: { by: expect.any(String) } });
});

const PAID = { kind: "shop", status: "confirmed", totalBdt: 700 };
const ENTRY = { id: "p", amountBdt: 700, method: "bkash", ref: TRX, by: "Sadia", atMs: 1 };

// With 1,000 received, two orders that each count 700 get 700 and then the remaining 300.
test.each<[what: string, documents: Record<string, Plain>, expected: string[]]>([
  [
    "recorded by staff",
    { "v4Orders/o1": { ...PAID, paidBdt: 700, payments: [ENTRY] } },
    ["700: price, v4Orders/o1"],
  ],
  [
    "reported, and nothing else written down",
    { "v4Orders/o1": { ...PAID, paidBdt: 700, bkashTrxId: TRX } },
    ["700: price, v4Orders/o1"],
  ],
  [
    "counted twice",
    {
      "v4Orders/o1": { ...PAID, paidBdt: 700, payments: [ENTRY] },
      "v4Orders/o2": { ...PAID, paidBdt: 700, payments: [{ ...ENTRY, atMs: 2 }] },
    },
    ["700: price, v4Orders/o1", "300: price, v4Orders/o2"],
  ],
  [
    "paid for a business",
    { "b2bOrders/b1": { status: "confirmed", paidBdt: 900, paymentTrxIds: [TRX] } },
    ["900: business order, b2bOrders/b1"],
  ],
])("older data gets its allocations: %s", (_what, documents, expected) => {
  // Stopped before anything is written, so that the allocations come from the backfill.
  shop.stopJobs();
  shop.receive(TRX, 1_000);
  shop.documents.setAll(Object.entries(documents));
  backfillAllocations(shop.store);
  expect(parts()).toEqual(expected);
});
