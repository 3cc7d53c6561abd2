/*
 * Tests the weighing of a parcel in Japan through the shop's operations, from the first weight to
 * the extra or credit that follows. A new shop is opened for each test with one paid order and its
 * request, and closed afterwards. Tests put the order into a state by writing to the store
 * directly, then call operations as Sadia, Rumi, Mina or nobody, and read the stored order,
 * wallet, alerts or notifications back. Most amounts follow from the quote of ৳2,000 for 1 kg, so
 * 1.4 kg costs ৳2,800 and gives an extra of ৳800. The last two tests cover order photos and the
 * payout of a seller in Japan.
 */
import { afterEach, beforeEach, expect, it, test } from "vitest";
import { toOrder } from "../../../src/order/order";
import { orderMoney, toCollectBdt } from "../../../src/order/order-money";
import type { WeighInRequest } from "../../../src/order/weigh-in";
import { ALL_MANAGE_PERMISSIONS } from "../../../src/staff/rules";
import type { Plain } from "../../platform/values";
import { openShop, type TestShop } from "../../testing/shop";
import { backfillAllocations } from "./backfill-allocations";

/**
 * Accepted as a photo, while other data with the same media type is refused with "not a photo"
 * further down. The content has to look like a JPEG, too.
 */
const PHOTO = `data:image/jpeg;base64,${Buffer.from([0xff, 0xd8, 0xff, 0xe0]).toString("base64")}`;

/** Camping gear, quoted with ৳2,000 for 1 kg. */
const PARCEL: Record<string, Plain> = {
  "v4ProxyRequests/tent4521": {
    pricingCategory: "camping_outdoor",
    jpyPrice: 9_000,
    quantity: 1,
    shippingBdt: 2_000,
  },
  "v4Orders/tent4521": {
    id: "tent4521",
    itemId: "tent4521",
    kind: "proxy",
    status: "processing",
    itemTitle: "Tent",
    buyerId: "mina",
    buyerName: "Mina",
    totalBdt: 10_000,
    paidBdt: 10_000,
    quantity: 1,
  },
};

/**
 * Replaced before each test. The helpers below read it when they are called, so they work on the
 * shop of the running test.
 */
let shop: TestShop;

beforeEach(() => {
  // The given marketplace level overrides the one from the spread. Rumi therefore differs from
  // Sadia in this permission alone, and a refusal can't come from another one.
  const member = (name: string, marketplace: string) => ({
    name,
    status: "active",
    permissions: { ...ALL_MANAGE_PERMISSIONS, marketplace },
  });
  shop = openShop({
    ...PARCEL,
    "adminUsers/sadia": member("Sadia", "manage"),
    "adminUsers/rumi": member("Rumi", "view"),
  });
});
afterEach(() => shop.close());

/**
 * Reads the store anew on each call, so it has to be called again after a change. A result that
 * was kept would show the older order.
 */
const stored = () => toOrder("tent4521", shop.store.get("v4Orders/tent4521") ?? {});
/**
 * Writes past the operations and their checks, to put the order into a state that a test starts
 * from.
 */
const change = (changes: Plain) =>
  shop.store.write((batch) => batch.update("v4Orders/tent4521", changes));

const act = (request: WeighInRequest, uid = "sadia") =>
  shop.call(uid, "weighInAction", { orderId: "tent4521", ...request });

/**
 * The extra fields are spread last, so they can replace the empty sides and photo, or add the
 * weight that is corrected.
 */
const weigh = (weightKg: number, more = {}, uid = "sadia") => {
  const parcel = { weightKg, lengthCm: null, widthCm: null, heightCm: null, photo: null };
  return act({ action: "weigh", ...parcel, ...more }, uid);
};

/**
 * The same call is refused while an extra is due and accepted once it is paid.
 */
const ship = () =>
  shop.call("sadia", "adminOrderAction", {
    orderId: "tent4521",
    action: "status",
    newStatus: "shipped",
    tracking: { carrierName: "Traveler: Karim", trackingNumber: "BG373" },
  });

/**
 * Takes the notifications of all users, not just the buyer's.
 */
const bodies = () =>
  shop.store.find({ collection: "v4Notifications" }).map(({ data }) => String(data.body));

// 1.4 kg at ৳2,000 per kg is ৳2,800, which is ৳800 above the quote. The price itself is paid in
// full, so these ৳800 are all that is left to collect.
test("a heavier parcel waits for its extra, which is asked for, reported, taken and flown", async () => {
  expect(await weigh(1.4, { photo: PHOTO })).toEqual({
    outcome: "extra",
    amountBdt: 800,
    credited: false,
  });
  expect(stored()).toMatchObject({
    weighIn: { quotedDeliveryBdt: 2_000, realDeliveryBdt: 2_800, byName: "Sadia" },
    trackingPhotos: [{ stage: "weighed" }],
  });
  expect(stored().japanArrivedAt).toBeGreaterThan(0);
  expect(toCollectBdt(stored())).toBe(800);
  // With this status, the refusal to ship comes from the unpaid extra.
  change({ status: "ready_to_ship" });
  await expect(ship()).rejects.toThrow("not paid yet");

  const transfer = { method: "bkash", trxId: "9AF3XYZ123" } as const;
  const report = { orderIds: ["tent4521"], isExtra: true, sender: "", ...transfer };
  await shop.call("mina", "reportPayment", report);
  expect(shop.store.find({ collection: "staffAlerts" })[0]?.data.title).toContain("৳800");
  await act({ action: "extra_paid", ...transfer });
  // Confirming the same transfer again must leave ৳800 paid, not ৳1,600.
  await act({ action: "extra_paid", ...transfer });
  expect(stored().weighIn).toMatchObject({ extraStatus: "paid", extraPaidBdt: 800 });
  expect(toCollectBdt(stored())).toBe(0);
  // The ৳10,000 for the order and the ৳800 extra can both be refunded.
  expect(orderMoney(stored()).refundableBdt).toBe(10_800);
  expect(await ship()).toMatchObject({ ok: true });
  // Exactly two messages name the amount, although the payment was confirmed twice. They are
  // sorted because the order in which the store returns them doesn't matter here.
  expect(
    bodies()
      .filter((body) => body.includes("৳800"))
      .sort(),
  ).toEqual([
    expect.stringContaining("We received the ৳800"),
    expect.stringContaining("Please pay ৳800 more"),
  ]);
});

// ৳4,000 of the price and ৳800 for the weight are open, so the transfer of ৳4,800 covers both
// exactly.
test("one transfer pays the rest of the price and the extra that was asked for beside it", async () => {
  change({ paidBdt: 6_000 });
  await weigh(1.4);
  shop.receive("9AF3XYZ123", 4_800);
  const transfer = { method: "bkash", trxId: "9AF3XYZ123" } as const;
  const money = { orderIds: ["tent4521"], sender: "", ...transfer };
  await shop.call("mina", "reportPayment", money);
  expect(stored()).toMatchObject({ paidBdt: 10_000, weighIn: { extraStatus: "paid" } });
  expect(toCollectBdt(stored())).toBe(0);
  // The same transaction is also reported for the extra.
  const again = await shop.call("mina", "reportPayment", { ...money, isExtra: true });
  expect(again).toMatchObject({ matched: true, missingBdt: 0 });
  // Neither the second report nor this confirmation by staff may count the money again: ৳10,800
  // stays refundable, not ৳11,600.
  await act({ action: "extra_paid", ...transfer });
  expect(stored().weighIn).toMatchObject({ extraStatus: "paid", extraPaidBdt: 800 });
  expect(orderMoney(stored()).refundableBdt).toBe(10_800);
});

// 0.7 kg costs ৳1,400, so ৳600 goes back. Both calls get the same answer, but the wallet holds
// ৳600 and not ৳1,200, and ৳9,400 of the ৳10,000 stays refundable.
it("gives the difference of a lighter parcel back once, however often it is sent", async () => {
  const answers = await Promise.all([weigh(0.7), weigh(0.7)]);
  const credit = { outcome: "credit", amountBdt: 600, credited: true };
  expect(answers).toEqual([credit, credit]);
  expect(shop.store.get("v4Wallets/mina")?.balanceBdt).toBe(600);
  expect(orderMoney(stored()).refundableBdt).toBe(9_400);
  // Another weight without naming the one it corrects is refused, and the message tells who
  // weighed first.
  await expect(weigh(2)).rejects.toThrow("weighed already: 0.7 kg by Sadia");
  expect(bodies()).toEqual([expect.stringContaining("৳600 is in your Zem Wallet")]);
});

it("lets a slip at the scales be put right until money has followed from it", async () => {
  const sides = { lengthCm: null, widthCm: null, heightCm: null };
  // A check answers like a real weighing, here ৳28,000 less the quoted ৳2,000, but leaves the
  // order without a weight.
  const check = { action: "weigh_check", weightKg: 14, ...sides } as const;
  expect(await act(check)).toMatchObject({ outcome: "extra", amountBdt: 26_000 });
  expect(stored().weighIn).toBeNull();
  change({ japanArrivedAt: 1_000 });
  await weigh(14);
  // The arrival was known before the weighing, so its time is kept.
  expect(stored().japanArrivedAt).toBe(1_000);
  // A correction names the weight that it replaces. When it is sent again, 1.4 kg is stored
  // already and 14 no longer matches, so the stored result is returned.
  const putRight = () => weigh(1.4, { correctsKg: 14 });
  expect(await putRight()).toMatchObject({ amountBdt: 800 });
  // The answer was lost.
  expect(await putRight()).toMatchObject({ amountBdt: 800 });
  expect(toCollectBdt(stored())).toBe(800);
  // A colleague's page still shows the older weight.
  await expect(weigh(2, { correctsKg: 14 })).rejects.toThrow("weighed already: 1.4 kg by Sadia");
  expect(bodies()).toContainEqual(
    expect.stringContaining("14 kg was a mistake. Your parcel weighs 1.4 kg"),
  );
  // Once the extra is paid, even a correction that names the right stored weight is refused.
  await act({ action: "extra_paid", method: "cash", trxId: "" });
  await expect(weigh(1, { correctsKg: 1.4 })).rejects.toThrow("can’t be changed any more");
});

// The category that the buyer chose must not decide the price alone. Otherwise a wrong one could
// turn a quote of ৳8,000 into a credit.
it("gives nothing back for a laptop whose buyer has called it a book", async () => {
  const productUrl = "https://www.amazon.co.jp/dp/B0D1H6YPX3";
  const called = { pricingCategory: "books", productUrl, shippingBdt: 8_000 };
  shop.store.write((batch) => batch.update("v4ProxyRequests/tent4521", called));
  expect(await weigh(1.4)).toMatchObject({ outcome: "same" });
});

test("a customer without an account sees and pays the extra with the phone number on the order", async () => {
  change({ buyerId: "chat_01711", buyerPhone: "01711000001" });
  await weigh(1.4);
  // Asks as a visitor who isn't signed in. The phone number is left out of the request entirely
  // when none is given.
  const track = async (phone?: string) => {
    const found = await shop.call(null, "trackOrders", { q: "TENT4521", ...(phone && { phone }) });
    return found.ok ? found.orders[0] : null;
  };
  // Without the phone number, the order's reference shows just that there is an extra, not the
  // weight or the amount.
  expect(await track()).toMatchObject({ hasExtra: true });
  expect(await track()).not.toHaveProperty("weight");
  const report = { orderIds: ["tent4521"], isExtra: true, phone: "01711000001", sender: "" };
  await shop.call(null, "reportPayment", { ...report, method: "nagad", trxId: "74BN1XW8QK" });
  const seen = await track("01711000001");
  expect(seen?.weight).toMatchObject({
    chargedKg: 1.4,
    asked: { amountBdt: 800, report: { method: "nagad", trxId: "74BN1XW8QK" } },
  });
  // The order stores who weighed the parcel, but the customer's view must not contain the name.
  expect(JSON.stringify(seen)).not.toContain("Sadia");
});

// There is no wallet to pay into, so the credit is only recorded. The refundable amount stays at
// ৳10,000 until somebody sends the money.
test("a customer without an account gets the difference by hand", async () => {
  change({ buyerId: "chat_01711" });
  expect(await weigh(0.7)).toMatchObject({ outcome: "credit", credited: false });
  expect(orderMoney(stored()).refundableBdt).toBe(10_000);
});

// Differences below ৳200 are ignored: 1.09 kg costs ৳180 more and changes nothing, 1.1 kg costs
// ৳200 more and is charged. The box of 40 × 30 × 20 cm is charged ৳8,000, as if it weighed 4 kg.
// With a side missing, the weight on the scales counts. A quote of 0 on a stored request makes the
// whole ৳4,000 for 2 kg an extra.
it.each<[string, Plain, weightKg: number, more: object, outcome: string, amountBdt: number]>([
  ["a little more is no matter", {}, 1.09, {}, "same", 0],
  ["৳200 are", {}, 1.1, {}, "extra", 200],
  ["a large box", {}, 1, { lengthCm: 40, widthCm: 30, heightCm: 20 }, "extra", 6_000],
  ["a box with a side missing", {}, 1, { lengthCm: 90, widthCm: 90 }, "same", 0],
  ["a watch, priced by its value", { pricingCategory: "watch" }, 0.3, {}, "same", 0],
  ["priced after weighing", { shippingBdt: 0 }, 2, {}, "extra", 4_000],
  ["10% less for several items", { shippingBdt: 1_800 }, 1, {}, "same", 0],
  ["the least price of each piece", { shippingBdt: 1_100, quantity: 2 }, 0.2, {}, "same", 0],
])("compares with the quote: %s", async (_what, request, weightKg, more, outcome, amountBdt) => {
  // Changes just the given fields, so the others keep their values from the parcel above.
  shop.store.write((batch) => batch.update("v4ProxyRequests/tent4521", request));
  expect(await weigh(weightKg, more)).toMatchObject({ outcome, amountBdt });
});

// The new total is ৳1,000 higher. Added to the delivery it makes the quote ৳2,000, which fits 1
// kg. Added to the item it leaves the quote at ৳1,000, which fits 0.5 kg.
test.each([
  ["delivery", 1],
  ["item", 0.5],
] as const)(
  "the scales compare with the delivery that was agreed on: a new price for the %s",
  async (share, kg) => {
    shop.store.write((batch) => batch.update("v4ProxyRequests/tent4521", { shippingBdt: 1_000 }));
    // The order is unpaid while its price is changed, and paid in full at the new total before it
    // is weighed.
    change({ status: "awaiting_bkash_confirmation", paidBdt: 0 });
    const price = {
      action: "adjust_price",
      newTotalBdt: 11_000,
      reason: "As agreed",
      share,
    } as const;
    await shop.call("sadia", "adminOrderAction", { orderId: "tent4521", ...price });
    change({ status: "processing", paidBdt: 11_000 });
    expect(await weigh(kg)).toMatchObject({ outcome: "same" });
  },
);

// The request has no delivery price, so the ৳2,000 that was added to the total counts as the
// quote. Without this, the customer would be asked for the same ৳2,000 again.
test("a delivery that was once added to the price alone isn't asked for again", async () => {
  shop.store.write((batch) => batch.update("v4ProxyRequests/tent4521", { shippingBdt: 0 }));
  change({ adminAdjustmentBdt: 2_000 });
  expect(await weigh(1)).toMatchObject({ outcome: "same" });
});

test("a box that was measured in mm is not charged as one in cm", async () => {
  const box = { lengthCm: 400, widthCm: 300, heightCm: 200 };
  await expect(weigh(1, box)).rejects.toThrow("in cm, not in mm");
  expect(stored().weighIn).toBeNull();
});

// 2 kg gives an extra of ৳2,000. The reason for waiving it needs three characters, and must not be
// stored on the order, which the customer's view is made from.
test("the extra is not charged for a reason, and an order that ended owes none", async () => {
  await weigh(2);
  await expect(act({ action: "extra_waive", reason: "ok" })).rejects.toThrow("at least 3");
  await act({ action: "extra_waive", reason: "good customer" });
  expect(JSON.stringify(shop.store.get("v4Orders/tent4521"))).not.toContain("good customer");
  expect(toCollectBdt(stored())).toBe(0);
  // A waived extra is settled, so it can't be paid afterwards.
  await expect(act({ action: "extra_paid", method: "cash", trxId: "" })).rejects.toThrow("settled");
  // The dotted path changes this one field and keeps the rest of the weighing. Although the extra
  // is due again, a refunded order has nothing to collect.
  change({ "weighIn.extraStatus": "due", status: "refunded" });
  expect(toCollectBdt(stored())).toBe(0);
});

test("money of somebody else pays no extra", async () => {
  await weigh(2);
  // The transaction is already recorded for an order of another buyer. It is recognised although
  // it is typed in lower case below.
  const foreign = { buyerId: "rafi", payments: [{ id: "a", ref: "8AA1112223", amountBdt: 50 }] };
  shop.store.write((batch) =>
    batch.set("v4Orders/other", { ...foreign, reportedTrxIds: ["8AA1112223"] }),
  );
  backfillAllocations(shop.store);
  const paid = act({ action: "extra_paid", method: "bkash", trxId: "8aa1112223" });
  await expect(paid).rejects.toThrow("another customer");
  expect(stored().weighIn?.extraStatus).toBe("due");
});

// Staff confirm the transfer before its message arrives. The late message must not raise the paid
// extra from ৳2,000 to ৳4,000.
test("the message of a payment that staff have taken for the weight brings nothing more", async () => {
  await weigh(2);
  await act({ action: "extra_paid", method: "bkash", trxId: "8AA1112223" });
  shop.receive("8AA1112223", stored().weighIn?.amountBdt ?? 0);
  expect(stored().weighIn).toMatchObject({ extraStatus: "paid", extraPaidBdt: 2_000 });
});

// The ৳800 goes to the extra, so the open ৳5,000 of the price stays as it is. Reporting the same
// transaction for the price is refused and changes nothing.
test("money that has paid for the weight doesn't pay for the rest of the price, too", async () => {
  change({ paidBdt: 5_000 });
  await weigh(1.4);
  shop.receive("9AF3XYZ123", 800);
  const report = {
    orderIds: ["tent4521"],
    method: "bkash" as const,
    trxId: "9AF3XYZ123",
    sender: "",
  };
  await shop.call("mina", "reportPayment", { ...report, isExtra: true });
  expect(toCollectBdt(stored())).toBe(5_000);
  await expect(shop.call("mina", "reportPayment", report)).rejects.toThrow("already used");
  expect(toCollectBdt(stored())).toBe(5_000);
});

// Covers a caller with view rights, a weight of zero, data that isn't a photo and an order that
// isn't bought yet. None of them may leave a weight behind.
test("only who may manage orders weighs, and only what waits for it", async () => {
  await expect(weigh(1, {}, "rumi")).rejects.toThrow("may not weigh");
  await expect(weigh(0)).rejects.toThrow("packed weight");
  await expect(weigh(1, { photo: "data:image/jpeg;base64,AAAA" })).rejects.toThrow("not a photo");
  change({ status: "confirmed" });
  await expect(weigh(1)).rejects.toThrow("was bought");
  expect(stored().weighIn).toBeNull();
});

// Sending the same photo twice leaves one entry on the order and one stored file.
it("adds a photo once", async () => {
  const photo = { orderId: "tent4521", dataUrl: PHOTO, stage: "packed", caption: "" } as const;
  await shop.call("sadia", "orderPhotoAction", photo);
  await shop.call("sadia", "orderPhotoAction", photo);
  expect(stored().trackingPhotos).toMatchObject([{ stage: "packed" }]);
  expect(shop.files.list("order-photos/tent4521/")).toHaveLength(1);
});

test("a seller in Japan is paid once, after the item was checked", async () => {
  change({
    kind: "auction",
    status: "delivered",
    sellerId: "tanvir",
    japanSale: { sellerNetJpy: 12_000, payout: "" },
  });
  const step = (action: "checked" | "paid") =>
    shop.call("sadia", "japanSellerParcel", { orderId: "tent4521", action });
  await expect(step("paid")).rejects.toThrow("Check the parcel");
  // Repeated steps are accepted without effect, and a late "checked" doesn't take the payout back
  // from "paid". The seller gets one notice.
  for (const action of ["checked", "checked", "paid", "paid", "checked"] as const)
    await step(action);
  expect(stored().japanSale?.payout).toBe("paid");
  expect(shop.noticesOf("tanvir")).toEqual(["payout_recorded"]);
});
