/*
 * Plays through ways to earn rewards with accounts that belong to the same person, and checks that
 * each reward is given once or not at all. Accounts are linked by their phone numbers, which the
 * tests place in profiles, delivery addresses or seller records. Most tests redeem a code or
 * follow a link, place an order, pay for it and deliver it, in this order, and then look at the
 * inviter's wallet or earnings. Dates are under the tests' control, so that daily limits and
 * waiting times can pass at once.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { DAY_MS } from "../../../src/lib/time";
import { toOrder } from "../../../src/order/order";
import { orderMoney } from "../../../src/order/order-money";
import { checkout, coupon, openShop, order, type TestShop } from "../../testing/shop";

let shop: TestShop;
beforeEach(async () => {
  // Only Date is replaced, so timers keep running and the calls can finish. It comes before
  // openShop, so that the shop starts with the same clock.
  vi.useFakeTimers({ toFake: ["Date"] });
  shop = openShop({
    "v4Wallets/tanvir": { uid: "tanvir", referralCode: "ZEM-TANVIR" },
    "v4Wallets/rafi": { uid: "rafi", referralCode: "ZEM-RAFI33" },
  });
  await shop.accounts.create({ uid: "rafi", email: "rafi@example.com" });
});
afterEach(() => {
  shop.close();
  vi.useRealTimers();
});

const wallet = (uid = "mina") => shop.store.get(`v4Wallets/${uid}`);
const stored = (id: string) => shop.store.get(`v4Orders/${id}`);
const redeem = (code: string, uid = "mina") => shop.call(uid, "redeemV4Referral", { code });
const deliver = (id: string) =>
  shop.store.write((batch) => batch.update(`v4Orders/${id}`, { status: "delivered" }));

/**
 * Pays what is still due after any wallet payment, as the amount is worked out from the stored
 * order. The transaction ID is made from the order's ID, so that each order gets its own.
 */
async function payRest(orderId: string, uid = "mina") {
  const { dueBdt } = orderMoney(toOrder(orderId, stored(orderId) ?? {}));
  const trxId = `REST${orderId.slice(0, 8).toUpperCase()}`;
  shop.receive(trxId, dueBdt);
  const report = { orderIds: [orderId], method: "bkash" as const, trxId, sender: "" };
  await shop.call(uid, "reportPayment", report);
}

it("gives a new customer a welcome credit at once, for up to half of an order", async () => {
  shop.store.write((batch) =>
    batch.update("v4SellerProducts/lamp", { priceBdt: 1, stock: 10, status: "active" }),
  );
  await redeem("ZEM-RAFI33");
  expect(wallet()).toMatchObject({ liteBdt: 100, welcomeBdt: 100 });
  const send = () => shop.call("mina", "walletLiteSend", { to: "ZEM-RAFI33", amountBdt: 100 });
  // The welcome credit is part of the Zem Lite but can't be passed on: 100 less 100 leaves 0 to
  // send.
  await expect(send()).rejects.toThrow("You can send ৳0 of your Zem Lite.");

  // ৳81 with delivery, whether ordered alone or with another order.
  const [lamp = ""] = await order(shop, { items: [{ productId: "lamp", quantity: 1 }] });
  const pay = (...orderIds: string[]) => shop.call("mina", "walletPayOrders", { orderIds });
  // Half of ৳81 is 40.5, rounded down to 40. The second try fails although ৳60 of the credit is
  // left, as this order has had its half.
  expect(await pay(lamp)).toEqual({ usedLite: 40, usedMoney: 0, paidFull: false });
  await expect(pay(lamp)).rejects.toThrow("no money");
  shop.store.write((batch) => batch.update(`v4Orders/${lamp}`, { status: "cancelled" }));
  // Cancelling brings the ৳40 back as welcome credit and not as free Zem Lite, so it still can't
  // be sent.
  expect(wallet()).toMatchObject({ liteBdt: 100, welcomeBdt: 100 });
  await expect(send()).rejects.toThrow("You can send ৳0 of your Zem Lite.");

  const [kettle = ""] = await order(shop);
  // Half of ৳1,080 is 540, more than the credit, so all ৳100 can be used.
  expect(await pay(kettle)).toEqual({ usedLite: 100, usedMoney: 0, paidFull: false });
  await payRest(kettle);
  expect(stored(kettle)).toMatchObject({ status: "confirmed", walletAppliedBdt: 100 });
  expect(wallet()).toMatchObject({ liteBdt: 0, welcomeBdt: 0 });

  // Another account with the same phone number isn't a new customer.
  await redeem("ZEM-RAFI33", "second");
  shop.store.write((batch) => {
    // A copy of the first customer's address for another account. The phone number in it is what
    // links the two.
    batch.set("v4Addresses/second", { ...batch.get("v4Addresses/dhaka"), userId: "second" });
  });
  const wish = checkout({ addressId: "second" });
  const placed = await shop.call("second", "placeV4ShopCartOrder", wish);
  const orderIds = placed.ok ? placed.orderIds : [];
  // The order itself is accepted. Only paying for it with the credit is refused.
  await expect(shop.call("second", "walletPayOrders", { orderIds })).rejects.toThrow(
    "already used a welcome credit",
  );
});

it("gives no reward for orders from one's own shop or paid with credit only", async () => {
  await redeem("ZEM-TANVIR");
  const [own = ""] = await order(shop);
  await payRest(own);
  deliver(own);
  // The inviter's wallet starts without this field, so its absence shows that no money was ever
  // added.
  expect(wallet("tanvir")).not.toHaveProperty("balanceBdt");

  const soap = { items: [{ productId: "soap", variantId: "yuzu___", quantity: 1 }] };
  shop.store.write((batch) => batch.update("v4Wallets/mina", { balanceBdt: 5_000 }));
  const [given = ""] = await order(shop, soap);
  await shop.call("mina", "walletPayOrders", { orderIds: [given] });
  deliver(given);
  expect(wallet("tanvir")).not.toHaveProperty("balanceBdt");

  // Paid with real money at last, and from another shop. The two orders before didn't count, so
  // they haven't used up the reward.
  const [real = ""] = await order(shop, soap);
  await payRest(real);
  deliver(real);
  expect(wallet("tanvir")).toMatchObject({ balanceBdt: 100 });
});

it("gives no reward for inviting one's own second account", async () => {
  const givePhone = (uid: string, phone: string) =>
    shop.store.write((batch) => batch.set(`v4Users/${uid}`, { phone }));
  // Redeems the code first and then orders with the given phone number, which is only in the
  // delivery address and not in the profile.
  const buyAs = async (uid: string, phone: string) => {
    await redeem("ZEM-RAFI33", uid);
    shop.store.write((batch) =>
      batch.set(`v4Addresses/of-${uid}`, { userId: uid, phone, district: "Dhaka" }),
    );
    const placed = await shop.call(
      uid,
      "placeV4ShopCartOrder",
      checkout({ addressId: `of-${uid}` }),
    );
    const [id = ""] = placed.ok ? placed.orderIds : [];
    await payRest(id, uid);
    deliver(id);
  };
  givePhone("rafi", "01811000002");
  // The same number as above in another notation, which must not hide that both accounts belong
  // together.
  givePhone("second", "+880 1811-000002");
  expect(await redeem("ZEM-RAFI33", "second")).toMatchObject({
    reason: { en: expect.stringContaining("your own phone number") },
  });
  // This profile has no phone number, so the link to the inviter shows only in the order's
  // address. The reward is held back then.
  await buyAs("third", "01811000002");
  expect(wallet("rafi")).not.toHaveProperty("balanceBdt");

  // The first account that orders with a phone number counts as the new customer.
  await buyAs("shila", "01711000055");
  await buyAs("shila2", "01711000055");
  expect(wallet("rafi")).toMatchObject({ balanceBdt: 100 });
});

it("gives sellers no points for buying from themselves with a second account", async () => {
  const buyKettle = async () => {
    const [id = ""] = await order(shop);
    await payRest(id);
    deliver(id);
    return stored(id)?.points;
  };
  shop.store.write((batch) => {
    batch.update("v4Users/tanvir", { phone: "01811000002" });
    batch.update("v4Users/mina", { phone: "01811000002" });
  });
  // Buyer and seller share a phone number, so the order is delivered without any points stored in
  // it.
  expect(await buyKettle()).toBeUndefined();
  shop.store.write((batch) => batch.update("v4Users/mina", { phone: "01711000001" }));
  // With different numbers, the same purchase gives 1% of ৳1,080, which makes 11 points.
  expect(await buyKettle()).toMatchObject({ liteBdt: 11 });
});

it("limits one code to ten new customers a day", async () => {
  const answers: boolean[] = [];
  // One after the other, so that it is surely the eleventh that is refused.
  for (let at = 0; at < 11; at++) answers.push((await redeem("ZEM-RAFI33", `new${at}`)).ok);
  expect(answers).toEqual([...Array(10).fill(true), false]);
  vi.setSystemTime(Date.now() + DAY_MS);
  // The customer refused yesterday can use the same code today.
  expect(await redeem("ZEM-RAFI33", "new10")).toMatchObject({ ok: true });
});

it("gives sellers no discount on their own goods, from any account", async () => {
  shop.store.write((batch) => {
    batch.set(...coupon("new100"));
    batch.set("v4SellerKyc/tanvir", { phone: "01711000001" });
  });
  const wish = checkout({ couponCodes: ["NEW100"] });
  const asMina = () => shop.call("mina", "placeV4ShopCartOrder", wish);
  // Only the delivery address has the seller's number.
  expect(await asMina()).toMatchObject({
    reason: { en: expect.stringContaining("a seller with your own phone number or address") },
  });
  // Only the seller's number changes. The same request then goes through, so the refused one has
  // not used up the coupon.
  shop.store.write((batch) => batch.set("v4SellerKyc/tanvir", { phone: "01711000009" }));
  expect(await asMina()).toMatchObject({ ok: true });
});

/** Each customer buys a lamp from Tanvir. By default, all use the same phone number. */
async function bringCustomers(count: number, phoneOf = (_at: number) => "01711000077") {
  shop.store.write((batch) => {
    batch.set("affiliates/rafi", { name: "Rafi", code: "RAFI", status: "approved" });
    // Enough stock for all the orders, so that none fails for lack of lamps.
    batch.update("v4SellerProducts/lamp", { stock: 50 });
  });
  for (let at = 0; at < count; at++) {
    const [uid, phone] = [`new${at}`, phoneOf(at)];
    shop.store.write((batch) => {
      batch.set(`v4Addresses/of-${uid}`, { userId: uid, phone, district: "Dhaka" });
    });
    // Comes before the order, so that the order counts as brought by this affiliate.
    await shop.call(uid, "affiliateTouch", { code: "RAFI" });
    const wish = checkout({
      addressId: `of-${uid}`,
      items: [{ productId: "lamp", quantity: 1 }],
    });
    const placed = await shop.call(uid, "placeV4ShopCartOrder", wish);
    const [id = ""] = placed.ok ? placed.orderIds : [];
    await payRest(id, uid);
    deliver(id);
  }
}

const bonuses = () =>
  shop.store.find({ collection: "affiliateEarnings" }).map(({ data }) => data.bonusBdt);

it("counts several accounts with one phone number as one new customer", async () => {
  await bringCustomers(3);
  // Each order has its own earnings entry, but only one carries the bonus. Sorted, as it doesn't
  // matter which.
  expect(bonuses().toSorted()).toEqual([0, 0, 100]);
});

it("warns staff when a withdrawal may come from fake customers", async () => {
  // A different phone number for each customer, so the check for shared numbers finds nothing and
  // all five bonuses are given.
  await bringCustomers(5, (at) => `0171100008${at}`);
  expect(bonuses()).toEqual(Array(5).fill(100));
  vi.setSystemTime(Date.now() + 8 * DAY_MS);
  // Moves the earnings into the wallet first, as the withdrawal to bKash is taken from there. The
  // five bonuses alone make up its ৳500.
  await shop.call("rafi", "affiliateWithdraw", { method: "wallet" });
  await shop.call("rafi", "walletWithdrawRequest", {
    amountBdt: 500,
    method: "bkash",
    account: { number: "01811000002", name: "Rafi Uddin" },
  });
  const desk = () => shop.call("owner", "adminWalletWithdrawals", { action: "list" });
  // All five new customers bought from the same seller. The withdrawal isn't blocked, but staff
  // see the seller and the number of customers beside it.
  const newCustomersShop = { sellerId: "tanvir", customers: 5 };
  expect((await desk()).rows).toMatchObject([{ uid: "rafi", newCustomersShop }]);
});
