/*
 * Follows money and points through a customer's wallet: paying, delivery, refunds, returns and
 * invitations. The tests change orders in the store or call operations as a certain user, then
 * read the wallet. Changing an order sets off the updates that depend on it, so the wallet can be
 * checked right after the write. Two tests call such an update a second time by hand, with the
 * order as it was, to show that nothing is counted twice.
 */
import { afterEach, beforeEach, expect, it } from "vitest";
import type { Plain } from "../../platform/values";
import { openShop, order, type TestShop } from "../../testing/shop";
import { updatePoints } from "./points";
import { refundWalletPart } from "./refund-to-wallet";

let shop: TestShop;
beforeEach(() => {
  shop = openShop({
    "v4Wallets/mina": { uid: "mina", balanceBdt: 100, liteBdt: 300 },
    "v4Wallets/rafi": { uid: "rafi", referralCode: "ZEM-RAFI33" },
  });
});
afterEach(() => shop.close());

const wallet = (uid = "mina") => shop.store.get(`v4Wallets/${uid}`);
const change = (id: string, fields: Plain) =>
  shop.store.write((batch) => batch.update(`v4Orders/${id}`, fields));
/**
 * Sorted by name, so that the tests don't depend on the order of the ledger entries.
 */
const typesOf = (uid: string) =>
  shop.store
    .find({ collection: `v4Wallets/${uid}/ledger` })
    .map(({ data }) => String(data.type))
    .sort();

/** A kettle for 1,080 Taka: 400 from the wallet, the rest through bKash. */
async function buyKettle(): Promise<string> {
  const [id = ""] = await order(shop);
  // Uses up both balances: 100 Taka of money and 300 of Zem Lite. 680 of the 1,080 Taka are left
  // to pay.
  await shop.call("mina", "walletPayOrders", { orderIds: [id] });
  shop.receive("REST680", 680);
  const report = { orderIds: [id], method: "bkash" as const, trxId: "REST680", sender: "" };
  await shop.call("mina", "reportPayment", report);
  return id;
}

it("gives points once for the money in a delivered order", async () => {
  const id = await buyKettle();
  expect(wallet()).toMatchObject({ liteBdt: 0 });
  change(id, { status: "delivered" });
  // 1% of 780 Taka: the other 300 were Zem Lite.
  expect(wallet()).toMatchObject({ liteBdt: 8, lifetimePurchaseBdt: 780 });
  // "completed" follows "delivered" and counts as arrived too, so this change must not give the 8
  // points again.
  change(id, { status: "completed" });
  expect(wallet()).toMatchObject({ liteBdt: 8, lifetimePurchaseBdt: 780 });
});

it("gives points once even if the order changes again before its trigger runs", async () => {
  const id = await buyKettle();
  const path = `v4Orders/${id}`;
  // Read before the change, as the update compares the order before and after it.
  const before = shop.store.get(path);
  change(id, { status: "delivered" });
  const data = { ...before, status: "delivered" };
  // The change above has already given the points. This second call gets the same before and data,
  // which know nothing of that, so only what is stored by now can stop it from giving 16 points.
  updatePoints({ path, id, before, data }, shop.store);
  expect(wallet()).toMatchObject({ liteBdt: 8, lifetimePurchaseBdt: 780, pointsOwedBdt: 0 });
});

it("refunds the wallet once even if the trigger of a cancelled order runs twice", async () => {
  const [id = ""] = await order(shop);
  await shop.call("mina", "walletPayOrders", { orderIds: [id] });
  const path = `v4Orders/${id}`;
  const before = shop.store.get(path);
  change(id, { status: "cancelled" });
  const data = { ...before, status: "cancelled" };
  // The wallet part was refunded when the status changed. Refunding it again would leave 200 Taka
  // and 600 Zem Lite.
  refundWalletPart({ path, id, before, data }, shop.store);
  expect(wallet()).toMatchObject({ balanceBdt: 100, liteBdt: 300 });
});

it("takes points back after a refund, and deducts spent ones from later points", async () => {
  const id = await buyKettle();
  change(id, { status: "delivered" });
  // Half of the 780 Taka comes back. The other 390 are worth 4 points, so 4 of the 8 are taken
  // away.
  change(id, { refundedBdt: 390 });
  expect(wallet()).toMatchObject({ liteBdt: 4, lifetimePurchaseBdt: 390 });
  // As if the customer had spent 3 of the 4 points. The full refund takes back the 1 that is left,
  // and the other 3 are owed.
  shop.store.write((batch) => batch.update("v4Wallets/mina", { liteBdt: 1 }));
  change(id, { status: "refunded" });
  expect(wallet()).toMatchObject({ liteBdt: 0, lifetimePurchaseBdt: 0 });
  const [next = ""] = await order(shop);
  change(next, { status: "delivered" });
  // 11 points, of which 3 were given before.
  expect(wallet()).toMatchObject({ liteBdt: 8, lifetimePurchaseBdt: 1_080, pointsOwedBdt: 0 });
});

it("refunds each balance its part of a returned order, and leaves the rest to staff", async () => {
  const id = await buyKettle();
  change(id, { status: "delivered", receivedAt: Date.now() });
  const photos = [
    "http://localhost:5173/v0/b/zemora-local/o/v4-listings%2Fmina%2Fa1.jpg?alt=media&token=t-1",
  ];
  const wish = { orderId: id, reason: "damaged" as const, details: "The lid is broken.", photos };
  await shop.call("mina", "requestV4Return", wish);
  // The two parts add up to the 1,080 Taka of the order. The wallet part goes back to the balances
  // it came from, and staff send the 680 paid through bKash.
  expect(shop.store.get(`v4Returns/${id}`)).toMatchObject({ amountBdt: 680, walletBdt: 400 });
  await shop.call("tanvir", "updateV4Return", { orderId: id, action: "accept", note: "" });
  await shop.call("owner", "updateV4Return", { orderId: id, action: "refund", note: "" });
  // Zem Lite is back at 300 and not 308, as the 8 points for the purchase are taken away with the
  // refund.
  expect(wallet()).toMatchObject({ balanceBdt: 100, liteBdt: 300, lifetimePurchaseBdt: 0 });
  expect(shop.store.get(`v4Orders/${id}`)).toMatchObject({ refundedBdt: 1_080 });
  // Paying and refunding each leave two entries, one for the money and one for the Zem Lite.
  expect(typesOf("mina")).toEqual([
    ...["order_paid", "order_paid", "order_refund", "order_refund"],
    ...["points_taken_back", "purchase_points"],
  ]);
});

it("creates a wallet once, and rewards both sides when a friend uses its ID", async () => {
  await shop.call("farzana", "ensureV4Wallet", {});
  const code = String(wallet("farzana")?.referralCode);
  expect(code).toMatch(/^ZEM-[A-Z0-9]{6}$/);
  // Calling it again must keep the code, as friends may already have it.
  await shop.call("farzana", "ensureV4Wallet", {});
  expect(wallet("farzana")).toMatchObject({ referralCode: code, balanceBdt: 0, liteBdt: 0 });

  const redeem = (typed: string, uid = "mina") =>
    shop.call(uid, "redeemV4Referral", { code: typed });
  // An unknown code and one's own code are refused. The right one works in small letters too, and
  // after it no second code is accepted.
  expect(await redeem("ZEM-NOBODY")).toMatchObject({ ok: false });
  expect(await redeem(code, "farzana")).toMatchObject({ ok: false });
  expect(await redeem(code.toLowerCase())).toEqual({ ok: true, creditedBdt: 100 });
  expect(await redeem("ZEM-RAFI33")).toMatchObject({ ok: false });
  expect(wallet()).toMatchObject({ liteBdt: 400, referredByCode: code });

  const [kettle = "", lamp = ""] = await order(shop, {
    items: ["kettle", "lamp"].map((productId) => ({ productId, quantity: 1 })),
  });
  change(kettle, { status: "shipped" });
  expect(wallet("farzana")).toMatchObject({ balanceBdt: 0 });
  // The reward comes when the first order arrives, even if it skips "delivered". The lamp is the
  // second order and adds nothing to the 100 Taka.
  change(kettle, { status: "completed" });
  change(lamp, { status: "delivered" });
  expect(wallet("farzana")).toMatchObject({ balanceBdt: 100, liteBdt: 0 });
  expect(shop.noticesOf("farzana")).toContain("wallet_received");
});

it("rewards an invitation once when the first two orders arrive together", async () => {
  await shop.call("mina", "redeemV4Referral", { code: "ZEM-RAFI33" });
  const ids = await order(shop, {
    items: ["kettle", "lamp"].map((productId) => ({ productId, quantity: 1 })),
  });
  // One write delivers both orders, so neither arrives before the other. The reward must still be
  // 100 Taka, not 0 and not 200.
  shop.store.write((batch) => {
    for (const id of ids) batch.update(`v4Orders/${id}`, { status: "delivered" });
  });
  expect(wallet("rafi")).toMatchObject({ balanceBdt: 100 });
});

it("gives no welcome credit to a customer with earlier orders", async () => {
  const id = await buyKettle();
  const redeem = () => shop.call("mina", "redeemV4Referral", { code: "ZEM-RAFI33" });
  change(id, { status: "delivered" });
  expect(await redeem()).toMatchObject({ ok: false });
  expect(wallet()?.referredByCode).toBeUndefined();
  // Only orders that have arrived stand in the way of the credit. The refused attempt stored no
  // code, so the same one can be used now.
  change(id, { status: "shipped" });
  expect(await redeem()).toMatchObject({ ok: true });
});
