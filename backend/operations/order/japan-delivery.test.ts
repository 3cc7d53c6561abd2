/*
 * Follows one sold lot from Japan through the steps of its seller's parcel: setting a delivery
 * cost that became known late, checking the parcel, paying the seller and taking that back. Every
 * test starts from the same shipped and paid order, whose delivery is still pending, and changes
 * the stored data first where it needs another situation. The calls go through the shop's
 * operations, and the tests then read the stored order, the notices and the staff alerts.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { toOrder } from "../../../src/order/order";
import { orderMoney } from "../../../src/order/order-money";
import { ALL_MANAGE_PERMISSIONS } from "../../../src/staff/rules";
import type { Plain } from "../../platform/values";
import { openShop, type TestShop } from "../../testing/shop";

/** A phone, for which no price list has the delivery to Bangladesh. */
const LOT: Plain = {
  rate: 0.8,
  startingBidJpy: 1_000,
  buyNowJpy: null,
  prefecture: "Tokyo",
  weightKg: 0.4,
  itemKind: "mobile",
  deliveryOffer: "part",
  sellerCoversJpy: 1_000,
};

/**
 * Two such members exist, so that one can get in the way of the other.
 */
const member = (name: string) => ({ name, status: "active", permissions: ALL_MANAGE_PERMISSIONS });

let shop: TestShop;

beforeEach(() => {
  shop = openShop({
    "v4AuctionListings/phone": { status: "sold", location: "Japan", japan: LOT },
    "v4Orders/phone": {
      id: "phone",
      itemId: "phone",
      kind: "auction",
      status: "shipped",
      itemTitle: "Phone",
      buyerId: "mina",
      sellerId: "tanvir",
      totalBdt: 7_200,
      subtotalBdt: 7_200,
      quantity: 1,
      paymentMethod: "bkash",
      japanDeliveryPending: true,
      japanSale: { sellerNetJpy: 8_100, deliveryOffer: "part", payout: "checked" },
    },
    "adminUsers/sadia": member("Sadia"),
    "adminUsers/rumi": member("Rumi"),
  });
});
afterEach(() => shop.close());

const stored = () => toOrder("phone", shop.store.get("v4Orders/phone") ?? {});
/**
 * The amount to correct is sent only when given, as a first entry has none.
 */
const set = (deliveryBdt: number, correctsBdt?: number, uid = "sadia") =>
  shop.call(uid, "japanSellerParcel", {
    orderId: "phone",
    action: "delivery",
    deliveryBdt,
    ...(correctsBdt !== undefined && { correctsBdt }),
  });
const paySeller = () =>
  shop.call("sadia", "japanSellerParcel", { orderId: "phone", action: "paid" });

test("winner and seller pay a delivery that becomes known after the payment, as the lot says", async () => {
  // The seller bears a part of the delivery here, so the payout has to wait for it.
  await expect(paySeller()).rejects.toThrow("Set the delivery first");
  await set(40_000);
  // Rumi doesn't name the stored 40,000 as the amount to correct, so it is kept.
  await expect(set(4_000, undefined, "rumi")).rejects.toThrow("Sadia has set this delivery");
  await set(4_000, 40_000);
  // The same cost again counts as known. It changes nothing and sends no notices, which the counts
  // below rely on.
  await set(4_000, 40_000);

  // At a rate of 0.8, 4,000 taka are 5,000 yen. The seller covers 1,000 yen, or 800 taka, and the
  // winner the other 3,200. So the total is 7,200 + 3,200 = 10,400, and the seller gets 8,100 -
  // 1,000 = 7,100 yen. The earlier 40,000 leaves no trace in these sums.
  expect(stored()).toMatchObject({
    totalBdt: 10_400,
    deliveryFeeBdt: 3_200,
    japanDeliveryPending: false,
    japanSale: { sellerNetJpy: 7_100, sellerDeliveryJpy: 1_000, deliveryBdt: 4_000 },
  });
  expect(orderMoney(stored())).toMatchObject({ paidBdt: 7_200, dueBdt: 3_200 });
  // The winner's share changed twice, from 0 to 39,200 and then to 3,200. The seller's share was
  // 1,000 yen both times, so the correction was no news for the seller.
  expect(shop.noticesOf("mina")).toEqual(["order_updated", "order_updated"]);
  expect(shop.noticesOf("tanvir")).toEqual(["order_updated"]);

  await paySeller();
  await expect(set(5_000, 4_000)).rejects.toThrow("The seller is paid already");
});

test("the second of two who pay a seller reads who was first, and the first one hears of it; both can take it back", async () => {
  await set(4_000);
  const pay = (uid: string, requestId: string) =>
    shop.call(uid, "japanSellerParcel", { orderId: "phone", action: "paid", requestId });
  await pay("sadia", "sadias-page");
  // The same request ID means a repeat after a lost answer, so it succeeds without a second
  // payment.
  await pay("sadia", "sadias-page");
  // Rumi's call fails, but her payment is kept all the same. The steps below depend on that.
  await expect(pay("rumi", "rumis-page")).rejects.toThrow(
    /^Sadia has recorded this first\. If you have sent ¥[\d,]+ too, ask the seller/,
  );
  expect(shop.store.get("staffAlerts/sent-twice-phone")).toMatchObject({
    uids: ["sadia"],
    body: expect.stringContaining("Rumi has sent it to the seller too"),
  });

  const takeBack = (uid: string, requestId: string) =>
    shop.call(uid, "japanSellerParcel", { orderId: "phone", action: "not_paid", requestId });
  await takeBack("sadia", "sadias-page");
  // Rumi's payment is still there, so the seller counts as paid until she takes hers back too.
  expect(stored().japanSale?.payout).toBe("paid");
  await takeBack("rumi", "rumis-page");
  expect(stored().japanSale).toMatchObject({ payout: "checked", paidAt: 0 });
  // Her earlier payment was deleted, so the same request ID counts as a new one.
  await pay("sadia", "sadias-page");
  expect(stored().japanSale?.payout).toBe("paid");
});

test("a parcel that arrives before its seller has marked it as shipped counts as shipped", async () => {
  // Puts the order back to before shipping, with a parcel that nobody has checked.
  const unsent = { status: "processing", "japanSale.payout": "" };
  shop.store.write((batch) => batch.update("v4Orders/phone", unsent));
  await shop.call("sadia", "japanSellerParcel", { orderId: "phone", action: "checked" });
  expect(stored()).toMatchObject({ status: "shipped", japanSale: { payout: "checked" } });
  expect(stored().tracking?.shippedAt).toBeGreaterThan(0);
  const bodies = shop.store.find({ collection: "v4Notifications" }).map(({ data }) => data.body);
  expect(bodies).toContainEqual(expect.stringContaining("Phone is at our office in Japan"));
});

test("a seller who pays the delivery leaves the winner's price as it is", async () => {
  shop.store.write((batch) => {
    // The offer is stored twice and both have to change: the costs are split by the lot, while the
    // checks read the order's copy.
    batch.update("v4AuctionListings/phone", { "japan.deliveryOffer": "free" });
    batch.update("v4Orders/phone", { "japanSale.deliveryOffer": "free" });
  });
  await expect(set(0.5)).rejects.toThrow("whole taka");
  await set(2_400);
  // The seller bears all of it: 2,400 taka at 0.8 are 3,000 yen, and 8,100 - 3,000 = 5,100. The
  // winner's share stays 0, so there is nothing to tell the winner.
  expect(stored()).toMatchObject({ totalBdt: 7_200, japanSale: { sellerNetJpy: 5_100 } });
  expect(shop.noticesOf("mina")).toEqual([]);
});

test.each([
  ["winner", false],
  ["part", true],
])(
  "a higher price settles the delivery only where the %s pays it",
  async (deliveryOffer, isLeft) => {
    // The price is adjusted while the order still waits for its payment.
    shop.store.write((batch) =>
      batch.update("v4Orders/phone", {
        status: "awaiting_bkash_confirmation",
        "japanSale.deliveryOffer": deliveryOffer,
      }),
    );
    await shop.call("sadia", "adminOrderAction", {
      orderId: "phone",
      action: "adjust_price",
      newTotalBdt: 9_000,
      reason: "Delivery",
    });
    // Any other difference goes to Zemora, because the seller's yen are fixed.
    const [deliveryFeeBdt, zemoraFeeBdt] = isLeft ? [0, 1_800] : [1_800, 0];
    // The price rises by 9,000 - 7,200 = 1,800. Where the winner pays the delivery, that becomes
    // the delivery fee and nothing is pending any more. Where the seller bears a part, the
    // delivery stays open.
    expect(stored()).toMatchObject({
      totalBdt: 9_000,
      japanDeliveryPending: isLeft,
      deliveryFeeBdt,
      zemoraFeeBdt,
    });
  },
);

test("a seller in Japan isn't paid for what may come back", async () => {
  await set(4_000);
  // An open return blocks the payout, and a denied one no longer does.
  shop.store.write((batch) => batch.update("v4Orders/phone", { returnStatus: "requested" }));
  await expect(paySeller()).rejects.toThrow("A return of this order is open");
  shop.store.write((batch) => batch.update("v4Orders/phone", { returnStatus: "denied" }));
  expect(await paySeller()).toEqual({ ok: true });
});
