/*
 * Takes orders through their statuses in a test shop and checks what is stored, the buyer's
 * notices, the stock and the money. Each test gets a new shop with one unpaid order by "mina" for
 * three of the kettles that "tanvir" sells; "sadia" acts as staff. Scheduled jobs are given the
 * time as an argument, so a test can jump ahead by days without waiting.
 */
import { afterEach, beforeEach, expect, it, test } from "vitest";
import { inEnglish } from "../../../src/lib/sentence";
import { DAY_MS, HOUR_MS } from "../../../src/lib/time";
import type { FulfillmentRequest } from "../../../src/order/operations";
import { toOrder } from "../../../src/order/order";
import { orderMoney } from "../../../src/order/order-money";
import { codCollectedBdtFor, sellerNetPayout } from "../../../src/order/seller-money";
import { ALL_MANAGE_PERMISSIONS } from "../../../src/staff/rules";
import { type Plain, Time } from "../../platform/values";
import { openShop, order, type TestShop } from "../../testing/shop";
import { cancelForgottenOrders, completeDeliveredOrders } from "./schedules";

let shop: TestShop;
let orderId: string;

beforeEach(async () => {
  shop = openShop({
    "adminUsers/sadia": { status: "active", permissions: ALL_MANAGE_PERMISSIONS },
  });
  [orderId = ""] = await order(shop, { items: [{ productId: "kettle", quantity: 3 }] });
});
afterEach(() => shop.close());

/**
 * Writes straight to the stored order, past the checks of the operation, so that a test can begin
 * at any status. Triggers still run: setting "confirmed" this way brings the buyer the notice of a
 * confirmed payment.
 */
const change = (changes: Plain) =>
  shop.store.write((batch) => batch.update(`v4Orders/${orderId}`, changes));

/**
 * Returns the answer even when the step is refused, since refusals aren't thrown. The seller makes
 * the step unless another user is named.
 */
const move = (newStatus: FulfillmentRequest["newStatus"], uid = "tanvir", more = {}) =>
  shop.call(uid, "advanceV4ShopOrderFulfillment", { orderId, newStatus, ...more });

const stored = () => shop.store.get(`v4Orders/${orderId}`);

const tracking = { carrierName: "Zem Logistics", trackingNumber: "ZL-12" };

it("moves step by step, with times, history, notices and letters to the buyer", async () => {
  change({ status: "confirmed" });
  for (const status of ["processing", "ready_to_ship"] as const) await move(status);
  const trackingUrl = "https://courier.example/ZL-12";
  // The number mixes a Bengali 1 with a full-width 2, and must be stored as plain "ZL-12".
  const typed = { ...tracking, trackingNumber: "ZL-১２", trackingUrl };
  expect(await move("shipped", "tanvir", { tracking: typed })).toEqual({ ok: true });
  // The same step is sent again after a lost answer.
  expect(await move("shipped", "tanvir", { tracking })).toEqual({ ok: true });
  const another = { carrierName: "RedX", trackingNumber: "RX-9" };
  // Someone else with another parcel must not read "ok", or she would think that her RedX parcel
  // was recorded.
  expect(await move("shipped", "sadia", { tracking: another })).toEqual({
    ok: false,
    reason: "This order was already marked “Shipped”: Zem Logistics · ZL-12.",
  });
  await move("delivered", "sadia", { note: "Handed over" });

  // The empty objects only ask that a time is stored, whatever it is.
  expect(stored()).toMatchObject({
    status: "delivered",
    tracking: { ...tracking, trackingUrl, shippedAt: {}, deliveredAt: {} },
  });
  // The length of the list is compared too, so neither the repeated nor the refused "shipped" may
  // add an entry.
  expect(stored()?.fulfillmentHistory).toMatchObject([
    { previousStatus: "confirmed", newStatus: "processing", actorRole: "seller" },
    { newStatus: "ready_to_ship" },
    { newStatus: "shipped" },
    { newStatus: "delivered", actorRole: "admin", note: "Handed over" },
  ]);
  // The names are in alphabetical order, not in the order of the steps.
  expect(shop.noticesOf("mina")).toEqual([
    "shop_delivered",
    "shop_order_created",
    "shop_order_processing",
    "shop_payment_confirmed",
    "shop_ready_to_ship",
    "shop_shipped",
  ]);
  expect(shop.outbox.list()[0]).toMatchObject({ to: "mina@example.com" });
});

it("tells the buyer of a lot from Japan that it goes to our office first", async () => {
  change({ status: "ready_to_ship", kind: "auction", japanSale: { sellerNetJpy: 9_000 } });
  await move("shipped", "tanvir", { tracking });
  const bodies = shop.store.find({ collection: "v4Notifications" }).map(({ data }) => data.body);
  expect(bodies).toContainEqual(expect.stringContaining("to our office in Japan, which checks it"));
});

// Each row gives the changes that set up the order, the arguments for `move`, and a part of the
// expected reason. Without changes the order is still unpaid.
test.each<[string, Plain, Parameters<typeof move>, string]>([
  ["an unpaid order", {}, ["processing"], "still waiting for its payment"],
  ["another's order", { status: "confirmed" }, ["processing", "farzana"], "not yours"],
  ["one's own purchase", { status: "confirmed" }, ["processing", "mina"], "not yours"],
  ["over a step", { status: "confirmed" }, ["shipped"], "can’t go from"],
  ["back", { status: "shipped" }, ["processing"], "can’t go from"],
  ["into a refund", { status: "confirmed" }, ["refunded"], "Only Zemora"],
  ["without a courier", { status: "ready_to_ship" }, ["shipped"], "tracking number"],
  [
    "with a link that runs",
    { status: "ready_to_ship" },
    ["shipped", "tanvir", { tracking: { ...tracking, trackingUrl: "javascript:alert(1)" } }],
    "must begin with https://",
  ],
  [
    "before the extra is paid",
    { status: "ready_to_ship", weighIn: { outcome: "extra", extraStatus: "due" } },
    ["shipped", "sadia", { tracking }],
    "not paid yet",
  ],
])("moves nothing: %s", async (_what, changes, attempt, reason) => {
  change(changes);
  const { status } = stored() ?? {};
  const answer = await move(...attempt);
  // An accepted move turns into an empty text here, which contains no reason and so fails the
  // test.
  expect(answer.ok ? "" : inEnglish(answer.reason)).toContain(reason);
  expect(stored()?.status).toBe(status);
});

test.each<[string, Plain, Parameters<typeof move>[0]]>([
  ["in_transit", { kind: "proxy" }, "delivered"],
  ["delivered", { kind: "proxy" }, "completed"],
  ["delivered", { kind: "auction", japanSale: { sellerNetJpy: 9_000 } }, "completed"],
])(
  "ends nothing that is %s with money due that no courier collects: %j",
  async (status, kind, to) => {
    const totalBdt = Number(stored()?.totalBdt);
    // Leaves exactly ৳300 open, the amount that the reason must name.
    change({ status, ...kind, paidBdt: totalBdt - 300 });
    const reason = "৳300 is still due. Record the payment on the order’s page first.";
    expect(await move(to, "sadia")).toEqual({ ok: false, reason });
    const step = { orderId, action: "status", newStatus: to } as const;
    // The staff operation must refuse the step for the same reason, but it throws where `move`
    // returns an answer.
    await expect(shop.call("sadia", "adminOrderAction", step)).rejects.toThrow(reason);
    // The job that completes orders must not get around the open amount either, even 90 days
    // later.
    completeDeliveredOrders(shop.store, Date.now() + 90 * DAY_MS);
    expect(stored()?.status).toBe(status);

    const cash = { action: "record_payment", method: "cash", ref: "", note: "" } as const;
    // Recording the missing ৳300 is all that it takes for the same step to pass.
    await shop.call("sadia", "adminOrderAction", { orderId, ...cash, amountBdt: 300 });
    expect(await move(to, "sadia")).toEqual({ ok: true });
  },
);

it("cancels after 48 hours what nobody has paid for, and puts it back on sale", () => {
  const product = () => shop.store.get("v4SellerProducts/kettle");
  const placed = Date.now();
  cancelForgottenOrders(shop.store, placed + 47 * HOUR_MS);
  // The shop has 10 kettles: the order took 3 of them, so 7 are left until it is cancelled.
  expect(product()).toMatchObject({ stock: 7, soldCount: 3 });
  cancelForgottenOrders(shop.store, placed + 49 * HOUR_MS);
  expect(stored()).toMatchObject({ status: "cancelled", cancelReason: "payment_not_received_48h" });
  expect(product()).toMatchObject({ stock: 10, soldCount: 0 });
  expect(shop.noticesOf("mina")).toContain("shop_order_cancelled");
  // Another run must not put the 3 kettles back a second time, which would make 13.
  cancelForgottenOrders(shop.store, placed + 50 * HOUR_MS);
  expect(product()).toMatchObject({ stock: 10 });
});

// Each row adds one fact to an unpaid order that must keep it from being cancelled, however long
// it waits.
test.each<[string, Plain]>([
  ["paid in cash at the door", { payChoice: "cod" }],
  ["with a reported payment", { bkashTrxId: "9AF3XYZ123" }],
  ["of which a part has come", { paidBdt: 500 }],
  ["whose customs are unknown", { customsCheck: "pending" }],
  ["won at an auction", { kind: "auction" }],
])("leaves an order waiting that is %s", (_what, changes) => {
  change(changes);
  cancelForgottenOrders(shop.store, Date.now() + 30 * DAY_MS);
  expect(stored()).toMatchObject({ status: "awaiting_bkash_confirmation" });
});

it.each(["tanvir", "sadia"])(
  "counts what the seller's courier has collected of a part payment when %s says that it has come",
  async (uid) => {
    // Reads the order anew at each call, because every step changes what is stored.
    const asOrder = () => toOrder(orderId, stored() ?? {});
    change({ status: "ready_to_ship", paidBdt: 1_000 });
    await move("shipped", "tanvir", { tracking });
    const { dueBdt } = orderMoney(asOrder());
    expect(dueBdt).toBeGreaterThan(0);
    // Taken before the delivery, to show that the seller is owed the same once the courier's cash
    // is recorded.
    const owedBdt = sellerNetPayout(asOrder());
    await move("delivered", uid);
    expect(orderMoney(asOrder())).toMatchObject({ dueBdt: 0, receivedBdt: 1_000 + dueBdt });
    expect(codCollectedBdtFor(asOrder())).toBe(dueBdt);
    expect(sellerNetPayout(asOrder())).toBe(owedBdt);

    // The parcel wasn't delivered after all, so the cash wasn't collected either.
    const undo = { orderId, action: "undo_status", reason: "Wrong parcel" } as const;
    // Undoing the delivery must also take back the cash recorded with it, so the same amount is
    // due again.
    await shop.call("sadia", "adminOrderAction", undo);
    expect(orderMoney(asOrder())).toMatchObject({ dueBdt, receivedBdt: 1_000 });
    // A refund after the undone delivery must not count any cash as collected.
    await move("refunded", "sadia");
    expect(codCollectedBdtFor(asOrder())).toBe(0);
  },
);

it("asks no winner for the rest again who confirms the parcel before its seller does", async () => {
  change({ kind: "auction", status: "ready_to_ship", paidBdt: 1_000 });
  await move("shipped", "tanvir", { tracking });
  const { totalBdt } = toOrder(orderId, stored() ?? {});
  // Noted after the shipping, so that any notice caused by the buyer's confirmation would show up
  // as a difference.
  const told = shop.noticesOf("mina");
  // The buyer's own write skips the "delivered" step, where the cash is normally recorded, so a
  // trigger has to record it.
  shop.writeAs("mina", `v4Orders/${orderId}`, {
    status: "completed",
    receivedAt: new Time(Date.now()),
  });
  const order = toOrder(orderId, stored() ?? {});
  expect(orderMoney(order)).toMatchObject({ dueBdt: 0, receivedBdt: totalBdt });
  // ৳1,000 was paid before, so the courier must have collected the rest of the total.
  expect(codCollectedBdtFor(order)).toBe(totalBdt - 1_000);
  expect(order.points?.purchaseBdt).toBe(totalBdt);
  expect(shop.noticesOf("mina")).toEqual(told);
});

it("completes a delivered order once the time for a return is over", async () => {
  change({ status: "shipped" });
  await move("delivered");
  // Six days after the delivery a return is still possible; after eight the time is over.
  completeDeliveredOrders(shop.store, Date.now() + 6 * DAY_MS);
  expect(stored()?.status).toBe("delivered");
  // An open return holds the order back even after that time, and a denied one lets it go on.
  change({ returnStatus: "requested" });
  completeDeliveredOrders(shop.store, Date.now() + 8 * DAY_MS);
  expect(stored()?.status).toBe("delivered");
  change({ returnStatus: "denied" });
  completeDeliveredOrders(shop.store, Date.now() + 8 * DAY_MS);
  expect(stored()?.status).toBe("completed");
});
