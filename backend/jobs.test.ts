/*
 * Tests the jobs through a whole shop on a fake clock: unpaid orders, delivered orders and the
 * writes that triggers add to a commit. Each test opens its own shop, moves time with `pass` and
 * then reads the store. Nothing is awaited after `pass`, so the jobs tested here must finish their
 * writes synchronously.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { DAY_MS, HOUR_MS, MINUTE_MS } from "../src/lib/time";
import { Time } from "./platform/values";
import { openShop, order, type TestShop } from "./testing/shop";

let shop: TestShop;
// Only the date and intervals are faked; promises and `setTimeout` keep working as usual.
beforeEach(() => {
  vi.useFakeTimers({ toFake: ["Date", "setInterval", "clearInterval"] });
  shop = openShop({ "v4Wallets/mina": { uid: "mina", liteBdt: 300, balanceBdt: 500 } });
});
// The shop closes while the fake clock is still installed, so that fake intervals meet the
// matching `clearInterval`.
afterEach(() => {
  shop.close();
  vi.useRealTimers();
});

/** Lets the server run for this long. Due jobs run within a minute. */
function pass(ms: number) {
  // Setting the time fires no timers. Only the last minute is played, so even a week costs one run
  // of the minute jobs and sixty of the second jobs.
  vi.setSystemTime(Date.now() + ms - MINUTE_MS);
  vi.advanceTimersByTime(MINUTE_MS);
}

it("cancels an order that nobody pays, with its goods and the wallet's money back", async () => {
  const [id = ""] = await order(shop, { items: [{ productId: "kettle", quantity: 10 }] });
  await shop.call("mina", "walletPayOrders", { orderIds: [id] });
  const orderNow = () => shop.store.get(`v4Orders/${id}`);
  // The wallet is used up: 300 + 500 = 800, which doesn't cover the order, so it keeps waiting for
  // the rest.
  expect(orderNow()).toMatchObject({ walletAppliedBdt: 800 });
  expect(shop.store.get("v4SellerProducts/kettle")).toMatchObject({ stock: 0, status: "sold_out" });

  // At exactly 48 hours the order still stands; the run one minute later cancels it.
  pass(48 * HOUR_MS);
  expect(orderNow()).toMatchObject({ status: "awaiting_bkash_confirmation" });
  pass(MINUTE_MS);
  expect(orderNow()).toMatchObject({
    status: "cancelled",
    cancelReason: "payment_not_received_48h",
    walletAppliedBdt: 0,
  });
  expect(shop.store.get("v4SellerProducts/kettle")).toMatchObject({ stock: 10, status: "active" });
  expect(shop.store.get("v4Wallets/mina")).toMatchObject({ liteBdt: 300, balanceBdt: 500 });
  expect(shop.noticesOf("mina")).toContain("shop_order_cancelled");
});

it("completes a delivered order once nobody can send it back", () => {
  const delivered = {
    kind: "shop",
    status: "delivered",
    buyerId: "mina",
    sellerId: "tanvir",
    tracking: { deliveredAt: new Time(Date.now()) },
  };
  // The two orders differ only in `returnStatus`, so the lamp shows that a requested return holds
  // completion back.
  shop.documents.setAll([
    ["v4Orders/kettle", delivered],
    ["v4Orders/lamp", { ...delivered, returnStatus: "requested" }],
  ]);
  const statuses = () => ["kettle", "lamp"].map((id) => shop.store.get(`v4Orders/${id}`)?.status);
  pass(7 * DAY_MS);
  expect(statuses()).toEqual(["delivered", "delivered"]);
  pass(MINUTE_MS);
  expect(statuses()).toEqual(["completed", "delivered"]);
});

it("stores the wallet's way back and a payment's match together with what caused them", async () => {
  const [unpaid = "", paid = ""] = [...(await order(shop)), ...(await order(shop))];
  await shop.call("mina", "walletPayOrders", { orderIds: [unpaid] });
  await shop.call("mina", "reportPayment", {
    orderIds: [paid],
    method: "bkash",
    trxId: "9AF3XYZ123",
    sender: "",
  });
  // Each entry is one commit, as a map from path to the fields after it.
  const commits: Record<string, unknown>[] = [];
  shop.documents.onCommit((changes) =>
    commits.push(Object.fromEntries(changes.map(({ path, after }) => [path, after?.fields]))),
  );

  shop.store.write((batch) => batch.update(`v4Orders/${unpaid}`, { status: "cancelled" }));
  shop.receive("9AF3XYZ123", Number(shop.store.get(`v4Orders/${paid}`)?.totalBdt));
  // `toMatchObject` also compares the length of arrays, so a follow-up write in a commit of its
  // own would fail here.
  expect(commits).toMatchObject([
    {
      [`v4Orders/${unpaid}`]: { status: "cancelled", walletAppliedBdt: 0 },
      "v4Wallets/mina": { liteBdt: 300, balanceBdt: 500 },
    },
    {
      "incomingPayments/bkash-9AF3XYZ123": { matched: true, orderIds: [paid] },
      [`v4Orders/${paid}`]: { status: "confirmed" },
    },
  ]);
});
