/*
 * Sends checkouts through the shop's operation and then checks the answer together with what was
 * stored: orders, stock, carts, coupon uses and notices. Every test begins with a newly opened
 * shop, and most act as the buyer Mina, using `place` where the answer matters and `order` where
 * the orders only prepare the next step. Prices, limits and stock are changed by writing to the
 * store between two calls. Tests that depend on the time replace only `Date`, and the hook after
 * each test restores the real clock.
 */
import { afterEach, beforeEach, describe, expect, it, test, vi } from "vitest";
import { DAY_MS } from "../../../src/lib/time";
import { toOrder } from "../../../src/order/order";
import { customerRef, orderRef } from "../../../src/order/order-ref";
import {
  MARKETPLACE_LAUNCH_AT,
  ZERO_COMMISSION_DAYS,
} from "../../../src/pricing/seller-commission";
import type { ShopCheckoutResult } from "../../../src/shop/operations";
import { type Plain, Time } from "../../platform/values";
import { checkout, coupon, openShop, order, type TestShop } from "../../testing/shop";

let shop: TestShop;
beforeEach(() => {
  shop = openShop();
});
afterEach(() => {
  shop.close();
  vi.useRealTimers();
});

const productOf = (id: string): Plain => shop.store.get(`v4SellerProducts/${id}`) ?? {};

/**
 * Sends a checkout as Mina unless another user is given; null stands for a visitor who isn't
 * signed in. `changes` replaces parts of the standard checkout, which buys one kettle for 1,000
 * plus 80 for delivery.
 */
const place = (changes?: Parameters<typeof checkout>[0], uid: string | null = "mina") =>
  shop.call(uid, "placeV4ShopCartOrder", checkout(changes));

it("refuses products without a valid price, and orders whose amounts don't add up", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  const items = ["kettle", "lamp"].map((productId) => ({ productId, quantity: 1 }));
  shop.documents.setAll([coupon("ten", { discountType: "percent", value: 10 })]);
  for (const priceBdt of [1e308, -900, Number.NaN, 0.4]) {
    shop.store.write((batch) => batch.update("v4SellerProducts/kettle", { priceBdt }));
    // A broken price may end in a thrown error instead of a refusal. Both count as refused here,
    // as long as no order is stored.
    const placed = place({ items, couponCodes: ["TEN"] }).catch(() => ({ ok: false }));
    expect(await placed).toMatchObject({ ok: false });
  }
  // The lamp in the same checkout has a valid price, but it must not be ordered alone.
  expect(shop.ordersOf("mina")).toEqual([]);

  const [lamp = ""] = await order(shop, { items: items.slice(1) });
  // The lamp's order comes to 450 + 80 = 530. The store itself refuses a total that differs from
  // this, even by half a taka, so a later update can't break the sum either.
  for (const totalBdt of [Number.NaN, 1, 530.5]) {
    const change = () =>
      shop.store.write((batch) => batch.update(`v4Orders/${lamp}`, { totalBdt }));
    expect(change).toThrow("don't add up");
  }
});

it("creates one order per line, which add up to the checkout's total", async () => {
  const items = [
    { productId: "kettle", quantity: 2 },
    { productId: "lamp", quantity: 1 },
    { productId: "soap", variantId: "rice___", quantity: 3 },
  ];
  const placed = await place({ items, addressId: "sylhet", buyerNote: "  Ring twice  " });
  // 2,000 + 450 + 1,050, and two parcels at 150.
  expect(placed).toMatchObject({ ok: true, grandTotalBdt: 3_800, paymentMethod: "bkash" });

  const orders = shop.ordersOf("mina").map(({ data }) => data);
  expect(new Set(orders.map(({ checkoutGroupId }) => checkoutGroupId)).size).toBe(1);
  // Pages, letters and staff may use the checkout's id or the id of one of its orders.
  expect(
    new Set(orders.flatMap((data) => [customerRef(toOrder("", data)), orderRef(`${data.id}`)]))
      .size,
  ).toBe(1);
  // The kettle and the lamp are both Tanvir's and travel in one parcel, so only one of the two
  // orders carries its fee. The soap is Farzana's and needs a second parcel. The orders add up to
  // 2,150 + 450 + 1,200 = 3,800, the total that the buyer was told.
  const byItem = Object.fromEntries(orders.map((data) => [data.itemId, data]));
  expect(byItem.kettle).toMatchObject({ deliveryFeeBdt: 150, totalBdt: 2_150, quantity: 2 });
  expect(byItem.lamp).toMatchObject({ deliveryFeeBdt: 0, totalBdt: 450 });
  expect(byItem.soap).toMatchObject({
    kind: "shop",
    status: "awaiting_bkash_confirmation",
    payChoice: "bkash",
    variantId: "rice___",
    variantLabel: "Rice",
    unitPriceBdt: 350,
    deliveryFeeBdt: 150,
    totalBdt: 1_200,
    buyerName: "Mina Rahman",
    buyerAddress: "Road 5, Dhanmondi, Sylhet",
    buyerNote: "Ring twice",
  });
});

it("reduces the stock, and marks the last piece as sold out", async () => {
  await order(shop, {
    items: [
      { productId: "soap", variantId: "yuzu___", quantity: 2 },
      { productId: "soap", variantId: "rice___", quantity: 1 },
    ],
  });
  // The soap had 2 yuzu and 3 rice. The two orders of one checkout must both reach the same
  // product: `stock` goes from 5 to 2, which is still the sum of the options. One option at zero
  // doesn't make the product sold out.
  expect(productOf("soap")).toMatchObject({
    stock: 2,
    variantStock: { yuzu___: 0, rice___: 2 },
    soldCount: 3,
    status: "active",
  });
  await order(shop, { items: [{ productId: "kettle", quantity: 10 }] });
  expect(productOf("kettle")).toMatchObject({ stock: 0, soldCount: 10, status: "sold_out" });
});

it("sells the plain product if the requested option no longer exists", async () => {
  const items = [
    { productId: "kettle", variantId: "blue___", quantity: 4 },
    { productId: "kettle", quantity: 4 },
  ];
  await order(shop, { items });
  // Without its option, the first line means the same goods as the second, so the two become a
  // single order for 4 + 4 = 8 pieces.
  expect(shop.ordersOf("mina").map(({ data }) => [data.variantId, data.quantity])).toEqual([
    [null, 8],
  ]);
  expect(productOf("kettle")).toMatchObject({ stock: 2, variantStock: {}, status: "active" });
  // Each line of 4 exceeds the 2 that are left, but the answer has one issue because the lines
  // were joined first. `issue` is defined further down, which works because tests run after the
  // whole file has been loaded.
  expect(await place({ items })).toMatchObject(issue("kettle", "Only 2 left in stock."));
});

it("sells the last 10 pieces to exactly 10 of 50 simultaneous customers", async () => {
  const customers = Array.from({ length: 50 }, (_, at) => `customer-${at}`);
  // Each customer needs an address of their own, as a checkout with somebody else's is refused.
  // Its id equals the user's id, so that the request below can name it.
  shop.documents.setAll(customers.map((userId) => [`v4Addresses/${userId}`, { userId }]));
  const server = await shop.serve();
  const url = `http://127.0.0.1:${server.port}/test/asia-northeast1/placeV4ShopCartOrder`;
  // The requests go over HTTP and are all started before the first answer is awaited, so that they
  // compete for the same 10 kettles.
  const answers = await Promise.all(
    customers.map(async (uid): Promise<ShopCheckoutResult> => {
      const response = await fetch(url, {
        method: "POST",
        headers: { Authorization: `Bearer ${uid}` },
        body: JSON.stringify({ data: checkout({ addressId: uid }) }),
      });
      return (await response.json()).result;
    }),
  );
  server.stop();
  expect(answers.filter(({ ok }) => ok)).toHaveLength(10);
  // Counting the stored orders as well shows that nobody was refused after their order had been
  // written, and that no order was stored twice.
  expect(shop.store.find({ collection: "v4Orders" })).toHaveLength(10);
  expect(productOf("kettle")).toMatchObject({ stock: 0, soldCount: 10, status: "sold_out" });
  expect(answers.find(({ ok }) => !ok)).toMatchObject({
    itemIssues: [{ productId: "kettle", reason: "This product is sold out." }],
  });
});

it("answers a repeated request with the first order, but doesn't store refusals", async () => {
  // The same object is sent each time, so its request id stays the same while the test changes the
  // contents. 11 kettles are one more than there are.
  const request = checkout({ items: [{ productId: "kettle", quantity: 11 }] });
  const again = () => shop.call("mina", "placeV4ShopCartOrder", request);
  expect(await again()).toMatchObject({ ok: false });

  // The refused attempt must not occupy the request id, or the buyer couldn't correct the quantity
  // and press the button again.
  request.items = [{ productId: "kettle", quantity: 4 }];
  const first = await again();
  expect(first).toMatchObject({ ok: true });
  // An unchanged repetition gets exactly the first answer, without `isEarlier`. The stock of 10 −
  // 4 = 6 shows that nothing was taken a second time.
  expect(await again()).toEqual(first);
  expect(shop.ordersOf("mina")).toHaveLength(1);
  expect(productOf("kettle")).toMatchObject({ stock: 6 });

  // After a change, the buyer learns that the answer is about the first order, and what it
  // contains.
  const changed = { ...request, addressId: "sylhet", items: [{ productId: "lamp", quantity: 1 }] };
  expect(await shop.call("mina", "placeV4ShopCartOrder", changed)).toEqual({
    ...first,
    items: [{ productId: "kettle", quantity: 4 }],
    isEarlier: true,
  });
  expect(shop.ordersOf("mina")).toHaveLength(1);
  // Another buyer's request may have the same id.
  expect(await shop.call("rafi", "placeV4ShopCartOrder", request)).toMatchObject({ ok: false });
});

it("removes the ordered lines from the account's cart, but not those of a direct purchase", async () => {
  const [kettle, rice] = [
    { productId: "kettle", quantity: 2 },
    { productId: "soap", variantId: "rice___", quantity: 1 },
  ];
  // The last two lines are the same product with different options, so a line must be found by
  // product and option together.
  const lines = [kettle, rice, { ...rice, variantId: "yuzu___" }];
  shop.store.write((batch) => batch.set("v4Carts/mina", { userId: "mina", lines }));
  const cart = () => shop.store.get("v4Carts/mina")?.lines;
  await place({ items: [kettle] });
  await place({ items: [{ ...kettle, quantity: 20 }], fromCart: true });
  // Neither call may touch the cart: the first didn't come from it, and the second did but was
  // refused, because 20 kettles are more than there are.
  expect(cart()).toEqual(lines);
  await place({ items: [kettle, rice], fromCart: true });
  expect(cart()).toEqual(lines.slice(2));
});

it("gives a second tab the order of the first, but takes the same again on purpose", async () => {
  const items = [{ productId: "kettle", quantity: 1 }];
  // Replaces only the lines and keeps whatever else the cart's document holds, so that filling the
  // cart again doesn't erase what an earlier checkout left there.
  const fill = (lines: Plain[]) =>
    shop.store.write((batch) =>
      batch.set("v4Carts/mina", { ...batch.get("v4Carts/mina"), userId: "mina", lines }),
    );
  fill(items);
  const first = await place({ items, fromCart: true });
  // The first checkout emptied the cart, but the second tab still shows the old lines and sends
  // them as a new checkout. It gets the first order back, marked as an earlier one.
  expect(await place({ items, fromCart: true })).toEqual({ ...first, isEarlier: true });
  expect(shop.ordersOf("mina")).toHaveLength(1);

  // Bought directly, put into the cart again, and much later.
  await place({ items });
  // Filling the cart again shows that the buyer wants the same goods once more, so the next
  // checkout from the cart counts as new even though it follows closely.
  fill(items);
  await place({ items, fromCart: true });
  expect(shop.ordersOf("mina")).toHaveLength(3);
  // A day later the cart is empty, as it was for the second tab, yet the checkout is accepted: the
  // protection against a second tab lasts for a limited time. Only `Date` is replaced, so real
  // timers keep running for the awaited calls.
  vi.useFakeTimers({ now: Date.now() + DAY_MS, toFake: ["Date"] });
  await place({ items, fromCart: true });
  expect(shop.ordersOf("mina")).toHaveLength(4);
});

const issue = (productId: string, reason: string) => ({ itemIssues: [{ productId, reason }] });

// Each row has a name, the changes to the standard checkout and the part of the answer that
// matters; `{}` expects no more than a refusal. Twice 6 kettles fit one by one, but not as 12 of
// 10. Ten kettles cost exactly 10,000, and only the delivery of 80 lifts them over the limit for
// cash. The cast of "gold" gets a value past the type checker that a browser could still send.
test.each<[string, Parameters<typeof checkout>[0], object]>([
  [
    "more than there is",
    { items: [{ productId: "soap", variantId: "yuzu___", quantity: 3 }] },
    issue("soap", "Only 2 left in stock."),
  ],
  [
    "the same goods twice, together more than there is",
    {
      items: [
        { productId: "kettle", quantity: 6 },
        { productId: "kettle", quantity: 6 },
      ],
    },
    issue("kettle", "Only 10 left in stock."),
  ],
  [
    "an option that is gone",
    { items: [{ productId: "soap", variantId: "mint___", quantity: 1 }] },
    issue("soap", "This option is not available any more."),
  ],
  [
    "a product that is gone",
    { items: [{ productId: "fan", quantity: 1 }] },
    issue("fan", "It was removed by the seller."),
  ],
  ["half a piece", { items: [{ productId: "kettle", quantity: 0.5 }] }, {}],
  ["less than nothing", { items: [{ productId: "kettle", quantity: -3 }] }, {}],
  ["nothing", { items: [] }, {}],
  ["another's address", { addressId: "foreign" }, { reason: "Choose a delivery address first." }],
  ["a way to pay that there isn't", { paymentMethod: "gold" as "cod" }, {}],
  [
    "an unknown coupon",
    { couponCodes: ["FREE"] },
    { reason: "FREE: There is no such coupon. Remove the coupon and try again." },
  ],
  [
    "cash for more than the limit, delivery included",
    { paymentMethod: "cod", items: [{ productId: "kettle", quantity: 10 }] },
    { reason: "Cash on Delivery is available for orders up to ৳10,000." },
  ],
])("refuses %s, and changes nothing", async (_what, changes, answer) => {
  const before = productOf("kettle");
  expect(await place(changes)).toMatchObject({ ok: false, ...answer });
  expect(shop.ordersOf("mina")).toEqual([]);
  // `toBe` compares the object itself, so even writing the same values back would make this fail.
  expect(productOf("kettle")).toBe(before);
});

it("takes cash only from people with a Bangladeshi mobile number", async () => {
  const setPhone = (phone: string) =>
    shop.store.write((batch) => batch.update("v4Addresses/sylhet", { phone }));
  const cash = { addressId: "sylhet", paymentMethod: "cod" } as const;
  // Too short, one digit short, and a complete number from another country.
  for (const phone of ["12", "0171100000", "+81 90 1234 5678"]) {
    setPhone(phone);
    const reason = {
      en: "Cash on Delivery needs a Bangladeshi mobile number in the delivery address.",
      bn: expect.any(String),
    };
    expect(await place(cash)).toEqual({ ok: false, reason });
  }
  // The foreign number is still in the address here. It only rules out cash, not a payment in
  // advance.
  expect(await place({ addressId: "sylhet" })).toMatchObject({ ok: true });
  setPhone("+880 1711-000001");
  expect(await place(cash)).toMatchObject({ ok: true });
});

it("keeps only some unpaid items for one buyer, and few for somebody who has never paid", async () => {
  // With 500 pieces, the stock is never the reason for a refusal below, only the limit for unpaid
  // items is.
  shop.store.write((batch) => batch.update("v4SellerProducts/kettle", { stock: 500 }));
  const kettles = (quantity: number, more: Parameters<typeof checkout>[0] = {}) =>
    place({ items: [{ productId: "kettle", quantity }], ...more });
  // 31 is one above the limit for a first order. Nothing is unpaid yet, so the answer must not
  // send the buyer to their unpaid orders.
  expect(await kettles(31)).toMatchObject({
    ok: false,
    reason: { en: expect.stringContaining("A first order can have up to 30 items.") },
    hasUnpaidOrders: false,
  });
  await kettles(25);
  // Cash on Delivery waits for a call.
  expect(await kettles(5, { paymentMethod: "cod" })).toMatchObject({ ok: true });
  const refusal = {
    ok: false,
    reason: { en: expect.stringContaining("unpaid orders with 30 items") },
    hasUnpaidOrders: true,
  };
  // 25 waiting for payment and 5 waiting for the call make 30, so not even one more fits.
  expect(await kettles(1)).toMatchObject(refusal);
  expect(productOf("kettle")).toMatchObject({ stock: 470 });

  // The quantity tells the two orders apart: 25 is the large one and 5 the one for cash.
  const [large, cash] = shop
    .ordersOf("mina")
    .toSorted((a, b) => Number(b.data.quantity) - Number(a.data.quantity));
  const move = (path = "", fields: Plain = {}) =>
    shop.store.write((batch) => batch.update(path, fields));
  // The call confirms the order, but nobody has paid yet.
  move(cash?.path, { status: "confirmed" });
  // The confirmed cash order no longer counts towards the 30, which leaves 30 − 25 = 5. The limit
  // itself doesn't rise, because it depends on a payment.
  expect(await kettles(6)).toMatchObject({ ok: false });
  expect(await kettles(5)).toMatchObject({ ok: true });
  move(large?.path, { status: "cancelled" });
  // Without the large order, only the last 5 are waiting, so 25 more fill the 30 again.
  expect(await kettles(25)).toMatchObject({ ok: true });
  expect(await kettles(1)).toMatchObject(refusal);
  // Who has let orders lapse gets less.
  const lapsed = { status: "cancelled", cancelReason: "payment_not_received_48h" };
  // The cash order is left out because it is to be delivered below. All the others now count as
  // lapsed, so nothing is waiting, and the limit alone decides between 6 and 5.
  for (const { path } of shop.ordersOf("mina")) if (path !== cash?.path) move(path, lapsed);
  expect(await kettles(6)).toMatchObject({
    reason: { en: expect.stringContaining("its payment didn't come") },
  });
  expect(await kettles(5)).toMatchObject({ ok: true });
  move(cash?.path, { status: "delivered" });
  // One payment doesn't open the whole shop either.
  expect(await kettles(200)).toMatchObject({ ok: true });
  // The delivered cash order counts as paid and raises the limit to 300. 5 + 200 = 205 are
  // waiting, and 100 more would make 305.
  expect(await kettles(100)).toMatchObject({
    reason: { en: expect.stringMatching(/ 205 items\. We can keep 300 items for you\./) },
  });
});

it("asks visitors to sign in", async () => {
  expect(await place({}, null)).toEqual({ ok: false, reason: "Please sign in to check out." });
});

test.each([
  ["a moment before it begins", -1, 1_080],
  ["as it begins", 0, 830],
  ["in its last moment", DAY_MS - 1, 830],
  ["as it ends", DAY_MS, 1_080],
])("charges the price of a sale %s, regardless of the browser", async (_when, after, sum) => {
  // The sale includes its first millisecond and excludes its last: at `endsAt` the full price
  // applies again. With 25 percent off, the kettle costs 750 + 80 = 830, otherwise 1,000 + 80 =
  // 1,080.
  const startsAt = Date.parse("2027-02-01T00:00:00+06:00");
  vi.useFakeTimers({ toFake: ["Date"], now: startsAt + after });
  const sale = { percentOff: 25, startsAt, endsAt: startsAt + DAY_MS, promotionId: "" };
  shop.store.write((batch) => batch.update("v4SellerProducts/kettle", { sale }));
  // The prices in the line are made up and must be ignored.
  const items = [{ productId: "kettle", quantity: 1, unitPriceBdt: 1, totalBdt: 1 }];
  // `seenTotalBdt` is what the buyer saw on the page. Outside the sale the real total is higher,
  // so the order is refused and the answer names the new total instead of charging it unseen.
  expect(await place({ items, seenTotalBdt: 830 })).toMatchObject({
    ok: sum === 830,
    grandTotalBdt: sum,
  });
});

it("charges established sellers a commission, but not on the delivery", async () => {
  // Tanvir was approved at the launch, so his free period ends at exactly this moment. Farzana was
  // approved a day ago and is still within hers.
  const now = MARKETPLACE_LAUNCH_AT + ZERO_COMMISSION_DAYS * DAY_MS;
  vi.useFakeTimers({ toFake: ["Date"], now });
  shop.store.write((batch) => {
    batch.update("v4Users/tanvir", { sellerApprovedAt: new Time(MARKETPLACE_LAUNCH_AT) });
    batch.update("v4Users/farzana", { sellerApprovedAt: new Time(now - DAY_MS) });
  });
  await order(shop, {
    items: [
      { productId: "kettle", quantity: 2 },
      { productId: "soap", variantId: "rice___", quantity: 2 },
    ],
  });
  const [kettle, soap] = ["tanvir", "farzana"].map(
    (seller) => shop.ordersOf("mina").find(({ data }) => data.sellerId === seller)?.data,
  );
  // 1.25 percent of the goods, 2,000, is 25. With the delivery included it would be 26. The payout
  // is 2,080 − 25 = 2,055.
  expect(kettle).toMatchObject({
    totalBdt: 2_080,
    sellerFeeRatePct: 1.25,
    zemoraFeeBdt: 25,
    sellerPayoutBdt: 2_055,
  });
  expect(kettle).not.toHaveProperty("commissionWaived");
  expect(soap).toMatchObject({
    sellerFeeRatePct: 0,
    zemoraFeeBdt: 0,
    commissionWaived: true,
    sellerPayoutBdt: 780,
  });
});

it("notifies the buyer once and each seller", async () => {
  await order(shop, {
    items: [
      { productId: "kettle", quantity: 1 },
      { productId: "lamp", quantity: 1 },
      { productId: "soap", variantId: "rice___", quantity: 1 },
    ],
  });
  // Three orders from one checkout are a single event for the buyer. Tanvir is told about the
  // kettle and the lamp separately, because each is an order of its own.
  expect(shop.noticesOf("mina")).toEqual(["shop_order_created"]);
  expect(shop.noticesOf("tanvir")).toEqual(["shop_new_order", "shop_new_order"]);
  expect(shop.noticesOf("farzana")).toEqual(["shop_new_order"]);
});

describe("coupons", () => {
  const items = [
    { productId: "kettle", quantity: 1 },
    { productId: "lamp", quantity: 1 },
  ];
  const used = (id: string) => shop.store.get(`v4Coupons/${id}`)?.usedCount;

  // Runs after the outer hook, which has already opened the shop.
  beforeEach(() => {
    shop.documents.setAll([
      coupon("store10", {
        sellerId: "tanvir",
        scope: "seller",
        discountType: "percent",
        value: 10,
      }),
      coupon("zem100", { perUserLimit: 1 }),
    ]);
  });

  it("reduce only the price of the goods; stores and Zemora each pay for their own", async () => {
    // The codes are sent in another order and partly in small letters. The store's 10 percent is
    // still taken from the full 1,450 and not from what Zemora's coupon leaves.
    expect(await place({ items, couponCodes: ["ZEM100", "store10"] })).toMatchObject({
      // 1,450 − 145 − 100 + 80.
      grandTotalBdt: 1_285,
    });
    const [kettle, lamp] = ["kettle", "lamp"].map(
      (id) => shop.ordersOf("mina").find(({ data }) => data.itemId === id)?.data ?? {},
    );
    // After the store's coupon, 900 and 405 remain. Zemora's 100 is split in that proportion, into
    // 69 and 31, so that the shares add up without a rounding gap. The kettle then costs 1,000 −
    // 100 − 69 + 80 = 911.
    expect(kettle).toMatchObject({
      sellerDiscountBdt: 100,
      zemoraDiscountBdt: 69,
      totalBdt: 911,
      // Tanvir gets the price minus his own coupon, plus the delivery for the courier.
      sellerPayoutBdt: 980,
      couponCodes: ["STORE10", "ZEM100"],
    });
    expect(lamp).toMatchObject({ sellerDiscountBdt: 45, zemoraDiscountBdt: 31, totalBdt: 374 });
    // Both orders carry both coupons, but a use is counted per checkout.
    expect([used("store10"), used("zem100")]).toEqual([1, 1]);
  });

  it("work once per customer, unless the order is cancelled", async () => {
    const [id] = await order(shop, { couponCodes: ["ZEM100"] });
    const reason = "ZEM100: You have already used this coupon. Remove the coupon and try again.";
    expect(await place({ couponCodes: ["ZEM100"] })).toEqual({ ok: false, reason });
    // Another account with the same phone number.
    shop.store.write((batch) => {
      // Marked as the default because the preview below names no address, so the phone number has
      // to come from the account's usual one.
      batch.set("v4Addresses/second", {
        ...batch.get("v4Addresses/dhaka"),
        userId: "second",
        isDefault: true,
      });
    });
    const cart = { items: checkout().items, couponCodes: ["ZEM100"] };
    expect(await shop.call("second", "previewV4Coupons", cart)).toMatchObject({ applied: [] });
    const second = checkout({ couponCodes: ["ZEM100"], addressId: "second" });
    expect(await shop.call("second", "placeV4ShopCartOrder", second)).toMatchObject({ ok: false });
    shop.store.write((batch) => batch.update(`v4Orders/${id}`, { status: "cancelled" }));
    expect(await place({ couponCodes: ["ZEM100"] })).toMatchObject({ ok: true });
  });

  it("become available again when the whole checkout is cancelled", async () => {
    shop.documents.setAll([coupon("last", { usageLimit: 1 })]);
    const ids = await order(shop, { items, couponCodes: ["LAST"] });
    const cancel = (id = "") =>
      shop.store.write((batch) => batch.update(`v4Orders/${id}`, { status: "cancelled" }));
    expect(await place({ couponCodes: ["LAST"] })).toMatchObject({ ok: false });
    // The coupon still reduces the price of the second order, so its single use stays taken until
    // that one is cancelled too.
    cancel(ids[0]);
    expect(used("last")).toBe(1);
    cancel(ids[1]);
    expect(used("last")).toBe(0);
    expect(await place({ couponCodes: ["LAST"] })).toMatchObject({ ok: true });
    // Later changes to the old orders must have no effect.
    shop.store.write((batch) => batch.update(`v4Orders/${ids[0]}`, { cancelNote: "Too late" }));
    // The old order is already cancelled. If any change to it gave the use back again, the count
    // would fall to 0 and the coupon could be used beyond its limit.
    expect(used("last")).toBe(1);
  });

  it("aren't used up if another coupon already covers the order", async () => {
    shop.documents.setAll([
      coupon("free", { sellerId: "tanvir", scope: "seller", discountType: "percent", value: 100 }),
    ]);
    await order(shop, { items, couponCodes: ["FREE", "ZEM100"] });
    // Both products are Tanvir's, so his 100 percent leaves nothing for Zemora's coupon to reduce.
    // The buyer keeps it for another order.
    expect([used("free"), used("zem100")]).toEqual([1, 0]);
  });

  it("never raise a price", async () => {
    shop.documents.setAll([coupon("trick", { value: -500 })]);
    // Subtracting −500 would make it 1,580. The discount is held at 0, and the order goes through
    // at its normal price.
    expect(await place({ couponCodes: ["TRICK"] })).toMatchObject({ grandTotalBdt: 1_080 });
    expect(shop.ordersOf("mina")[0]?.data).toMatchObject({ totalBdt: 1_080, discountBdt: 0 });
  });

  it("leave nothing to pay if they cover everything", async () => {
    // Delivery isn't reduced by coupons, so it must be free for the total to reach 0.
    const pricing = { shop: { deliveryInsideDhakaBdt: 0 } };
    shop.documents.setAll([
      coupon("gift", { value: 5_000 }),
      ["config/masterPricing", { pricing }],
    ]);
    const request = { couponCodes: ["GIFT"], requestId: "the-same-button" };
    // The coupon is worth more than the goods, but the total stops at 0. Both presses share a
    // request id, so the second gets the first order again.
    for (const _press of [1, 2]) {
      expect(await place(request)).toMatchObject({ ok: true, grandTotalBdt: 0 });
    }
    // With nothing to pay, no payment will arrive to confirm the order, so it begins as confirmed,
    // with that as the only entry in its history.
    expect(shop.ordersOf("mina").map(({ data }) => data)).toMatchObject([
      { status: "confirmed", totalBdt: 0, fulfillmentHistory: [{ newStatus: "confirmed" }] },
    ]);
    expect(shop.noticesOf("tanvir")).toContain("shop_payment_confirmed");
    // The buyer gets the confirmation in place of the usual notice about a new order, and only
    // once despite the two presses.
    expect(shop.noticesOf("mina")).toEqual(["shop_payment_confirmed"]);
  });
});
