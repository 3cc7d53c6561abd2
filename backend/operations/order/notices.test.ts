import { afterEach, beforeEach, expect, test } from "vitest";
import type { Plain } from "../../platform/values";
import { openShop, order, type TestShop } from "../../testing/shop";

let shop: TestShop;
let orderId: string;

beforeEach(async () => {
  shop = openShop({});
  [orderId = ""] = await order(shop, { items: [{ productId: "kettle", quantity: 1 }] });
});
afterEach(() => shop.close());

const where = [{ field: "userId", op: "==", value: "mina" }] as const;

/** What the buyer's notices say, and in Bengali. */
const texts = () =>
  shop.store
    .find({ collection: "v4Notifications", where: [...where] })
    .map(({ data }) => [data.body, data.bodyBn]);

const MOVES: Plain[] = [
  { status: "confirmed" },
  { status: "confirmed", kind: "proxy", paidBdt: 100 },
  ...["processing", "ready_to_ship", "shipped", "in_transit"].flatMap((status) => [
    { status },
    { status, kind: "proxy" },
  ]),
  { status: "shipped", tracking: { carrierName: "Zem Logistics", trackingNumber: "ZL-1" } },
  { status: "delivered" },
  { status: "cancelled" },
  { status: "cancelled", cancelReason: "payment_overdue" },
];

test.each(MOVES)("a buyer reads in Bengali of an order that becomes %o", (changes) => {
  shop.store.write((batch) => batch.update(`v4Orders/${orderId}`, changes));
  const found = texts();
  expect(found).toHaveLength(2);
  for (const [body, bengali] of found) {
    // Numbers and names are left, and no English sentence.
    expect(bengali, String(body)).not.toMatch(/\b(is|was|the|to|for|you|it|please)\b/i);
  }
});

test("an address gets no letter of every checkout when somebody orders all day long", async () => {
  const letters = () => shop.outbox.list().filter(({ to }) => to === "mina@example.com");
  const items = [{ productId: "lamp", quantity: 1 }];
  shop.store.write((batch) => batch.update("v4SellerProducts/lamp", { stock: 100 }));
  for (let count = 0; count < 30; count++) await order(shop, { items });
  expect(letters()).toHaveLength(20);
});
