/*
 * Tests the path of a return through the shop's operations, from the buyer's request to a refund,
 * a refusal or a withdrawal. beforeEach opens a new shop with five orders, so that no test builds
 * on another. ask sends the request and answer takes a step on the “kettle” order; the tests then
 * look at stored records, notices or errors. The user IDs stand for roles: mina buys, tanvir sells
 * and owner decides as staff.
 */
import { afterEach, beforeEach, expect, it, test } from "vitest";
import { DAY_MS } from "../../../src/lib/time";
import type { ReturnAction } from "../../../src/order/operations";
import { type Plain, Time } from "../../platform/values";
import { openShop, type TestShop } from "../../testing/shop";

let shop: TestShop;

const delivered = (daysAgo: number, changes: Plain = {}): Plain => ({
  kind: "shop",
  status: "delivered",
  buyerId: "mina",
  sellerId: "tanvir",
  itemTitle: "Kettle",
  totalBdt: 1_080,
  tracking: { deliveredAt: new Time(Date.now() - daysAgo * DAY_MS) },
  ...changes,
});

beforeEach(() => {
  // “kettle” and “late” lie just inside and just outside the 7 days after delivery. “done” has 80
  // of its 1,080 Taka refunded already.
  shop = openShop({
    "v4Orders/kettle": delivered(6.9),
    "v4Orders/late": delivered(7.1),
    "v4Orders/japan": delivered(1, { kind: "proxy" }),
    "v4Orders/shipped": delivered(1, { status: "shipped" }),
    "v4Orders/done": delivered(1, { status: "completed", refundedBdt: 80 }),
  });
});
afterEach(() => shop.close());

/**
 * The path holds a user ID, by which the buyer's own photos are told from those of others.
 */
const photo = (uid: string) =>
  `http://localhost:5173/v0/b/zemora-local/o/v4-listings%2F${uid}%2Fa1.jpg?alt=media&token=t-1`;

const wish = {
  orderId: "kettle",
  reason: "damaged" as const,
  details: "The lid is broken.",
  photos: [photo("mina")],
};

const ask = (changes: Partial<typeof wish> = {}, uid = "mina") =>
  shop.call(uid, "requestV4Return", { ...wish, ...changes });

const answer = (uid: string, action: ReturnAction, note = "") =>
  shop.call(uid, "updateV4Return", { orderId: "kettle", action, note });

const stored = (path: string) => shop.store.get(path);

it("leads straight to Zemora for what was bought in Japan", async () => {
  await ask({ orderId: "japan" });
  expect(stored("v4Returns/japan")).toMatchObject({ status: "zemora_review" });
  expect(stored("v4Orders/japan")).toMatchObject({ returnStatus: "zemora_review" });
  expect(shop.noticesOf("mina")).toEqual(["return_zemora_review"]);
  // An approval by staff would be announced to the seller too, but this order's kind is “proxy”,
  // so the seller hears nothing.
  await shop.call("owner", "updateV4Return", { orderId: "japan", action: "approve", note: "" });
  expect(shop.noticesOf("tanvir")).toEqual([]);
});

it("refunds cash only after the seller has brought it", async () => {
  // The seller now holds the buyer's 1,080 Taka in cash, so the refund has to wait until that
  // money is recorded as received.
  shop.store.write((batch) =>
    batch.update("v4Orders/kettle", { payChoice: "cod", sellerPayoutBdt: 980 }),
  );
  await ask();
  const undo = { orderId: "kettle", action: "undo_status", reason: "Not there yet" } as const;
  await expect(shop.call("owner", "adminOrderAction", undo)).rejects.toThrow("has arrived");
  await answer("tanvir", "accept");
  await expect(answer("owner", "refund")).rejects.toThrow("still has ৳1,080 of the buyer’s cash");
  // The negative dueBdt is money the seller owes: all 1,080 Taka of the buyer's cash, not just the
  // 100 above the seller's payout of 980.
  await shop.call("owner", "recordV4CodFeeCollection", {
    id: crypto.randomUUID(),
    sellerId: "tanvir",
    orders: [{ id: "kettle", dueBdt: -1_080 }],
    payoutsBefore: 0,
    note: "",
    method: "bkash",
    trxId: "9JK3L0PQ2X",
  });
  await answer("owner", "refund");
  expect(stored("v4Orders/kettle")).toMatchObject({ status: "refunded", refundedBdt: 1_080 });
});

it("goes from the buyer's wish to the refund, and the order follows", async () => {
  await ask();
  expect(stored("v4Returns/kettle")).toMatchObject({ amountBdt: 1_080, status: "requested" });
  expect(stored("v4Orders/kettle")).toMatchObject({ returnStatus: "requested" });

  // A seller's refusal does not end the return; it hands the decision to staff.
  await answer("tanvir", "reject", "It left here whole.");
  await answer("owner", "approve");
  await answer("owner", "refund", "8KQ2M71LXA");
  expect(stored("v4Returns/kettle")).toMatchObject({
    status: "refunded",
    sellerNote: "It left here whole.",
    history: [
      { by: "buyer", status: "requested" },
      { by: "seller", status: "zemora_review", note: "It left here whole." },
      { by: "admin", status: "approved" },
      { by: "admin", status: "refunded", note: "8KQ2M71LXA" },
    ],
  });
  expect(stored("v4Orders/kettle")).toMatchObject({
    status: "refunded",
    returnStatus: "refunded",
    refundedBdt: 1_080,
  });
  // Both lists of notices are in alphabetical order, not in the order of sending: the review
  // notice went out before the approval.
  expect(shop.noticesOf("mina")).toEqual([
    "return_approved",
    "return_zemora_review",
    "shop_order_refunded",
  ]);
  expect(shop.noticesOf("tanvir")).toEqual([
    "return_approved_seller",
    "return_requested",
    "shop_order_refunded",
  ]);
});

it("refunds a completed order too, and no Taka twice", async () => {
  await ask({ orderId: "done" });
  const step = (uid: string, action: ReturnAction) =>
    shop.call(uid, "updateV4Return", { orderId: "done", action, note: "" });
  await step("tanvir", "accept");
  await step("owner", "refund");
  // 1,080 less the 80 refunded earlier leaves 1,000 to send, and the order's refunded total ends
  // at 1,080.
  expect(stored("v4Returns/done")).toMatchObject({ amountBdt: 1_000 });
  expect(stored("v4Orders/done")).toMatchObject({ status: "refunded", refundedBdt: 1_080 });
});

// Each case spoils one thing in a valid request. The short text would reach the minimum if its
// outer spaces counted, and the six photos are the buyer's own, so only their number is refused.
test.each<[string, Partial<typeof wish>, string]>([
  ["after 7 days", { orderId: "late" }, "within 7 days"],
  ["what hasn't come yet", { orderId: "shipped" }, "within 7 days"],
  ["without a reason", { reason: "ugly" as "damaged" }, "Choose what went wrong."],
  ["in nine letters", { details: " It broke  " }, "at least 10 characters"],
  ["without a photo", { photos: [] }, "Add at least one photo"],
  ["with another's photo", { photos: [photo("rafi")] }, "Choose the photos again."],
  ["with a picture from elsewhere", { photos: ["https://example.com/a.jpg"] }, "photos again"],
  ["with six photos", { photos: Array(6).fill(photo("mina")) }, "photos again"],
])("doesn't take back %s", async (_what, changes, sentence) => {
  await expect(ask(changes)).rejects.toThrow(sentence);
});

it("takes a step once, however many press, and pays back nothing beside the return", async () => {
  await ask();
  await answer("tanvir", "accept");
  // Even 80 of the 1,080 Taka can't go back beside the open return.
  const beside = { action: "refund", amountBdt: 80, mode: "manual", reason: "Late" } as const;
  await expect(
    shop.call("owner", "adminOrderAction", { orderId: "kettle", ...beside }),
  ).rejects.toThrow("A return of this order is open.");
  // This operation reports the refusal in its answer instead of throwing.
  expect(
    await shop.call("owner", "advanceV4ShopOrderFulfillment", {
      orderId: "kettle",
      newStatus: "refunded",
    }),
  ).toMatchObject({
    ok: false,
    reason: expect.stringContaining("A return of this order is open."),
  });
  // Whichever call comes second finds the return refunded already and answers without a new step.
  // The history holds the request, the approval and one refund, and the money is counted once.
  await Promise.all([answer("owner", "refund"), answer("owner", "refund")]);
  expect(stored("v4Returns/kettle")?.history).toHaveLength(3);
  expect(stored("v4Orders/kettle")).toMatchObject({ status: "refunded", refundedBdt: 1_080 });
});

it("keeps both transactions of a refund that two people have sent, and tells both", async () => {
  await ask();
  await answer("tanvir", "accept");
  const refund = (note: string, requestId: string) =>
    shop.call("owner", "updateV4Return", { orderId: "kettle", action: "refund", note, requestId });
  await refund("Sent by bKash, 8kq2m71lxa", "first-form");
  // Sent again after a lost answer.
  await refund("Sent by bKash, 8kq2m71lxa", "first-form");
  // The repeat has the same requestId and transaction ID, so it leaves no warning for staff.
  expect(stored("v4OrderStaffNotes/kettle")?.notes).toBeUndefined();
  expect(stored("v4Orders/kettle")?.refunds).toMatchObject([{ refTrx: "8KQ2M71LXA" }]);

  // A new form with another transaction ID means that money may have left twice. The call fails,
  // yet the second payment, a staff note and an alert must stay stored, while refundedBdt still
  // counts one refund.
  await expect(refund("9AF3XYZ123", "second-form")).rejects.toThrow(
    /recorded this first \(TrxID 8KQ2M71LXA\)\. If you have sent ৳1,080 too, ask the buyer/,
  );
  expect(stored("v4OrderStaffNotes/kettle")).toMatchObject({
    handPayments: [{ refTrx: "8KQ2M71LXA" }, { refTrx: "9AF3XYZ123" }],
    notes: [{ text: expect.stringMatching(/twice.*8KQ2M71LXA.*9AF3XYZ123/) }],
  });
  expect(stored("staffAlerts/sent-twice-kettle")).toMatchObject({
    uids: ["owner"],
    title: "Sent twice: ৳1,080",
    body: expect.stringContaining("9AF3XYZ123"),
  });
  expect(stored("v4Orders/kettle")).toMatchObject({ refundedBdt: 1_080 });
});

it("takes one return of an order, from its buyer", async () => {
  await expect(ask({}, "rafi")).rejects.toThrow("not in your account");
  await ask();
  // The withdrawn return still counts as the one this order may have.
  await answer("mina", "cancel");
  await expect(ask()).rejects.toThrow("already asked");
});

it("leaves the decision to the seller for three days", async () => {
  await ask();
  const decide = () => answer("owner", "approve");
  await expect(decide()).rejects.toThrow("The seller has 3 days to answer.");
  // Moves the request back in time instead of the clock; 2.9 and 3.1 days lie on either side of
  // the limit.
  const askedAt = (days: number) =>
    shop.store.write((batch) =>
      batch.update("v4Returns/kettle", { createdAt: new Time(Date.now() - days * DAY_MS) }),
    );
  askedAt(2.9);
  await expect(decide()).rejects.toThrow("The seller has 3 days to answer.");
  askedAt(3.1);
  await decide();
  expect(stored("v4Returns/kettle")).toMatchObject({ status: "approved" });
});

// Most cases fail because the step belongs to another party. The refund by staff fails for want of
// an approval, and the seller's rejection because it gives no reason.
test.each<[string, ReturnAction]>([
  ["rafi", "cancel"],
  ["mina", "accept"],
  ["farzana", "accept"],
  ["tanvir", "approve"],
  ["tanvir", "refund"],
  ["owner", "accept"],
  ["owner", "refund"],
  ["tanvir", "reject"],
])("%s can't %s a new request without a word", async (uid, action) => {
  await ask();
  await expect(answer(uid, action)).rejects.toThrow();
  expect(stored("v4Returns/kettle")).toMatchObject({ status: "requested" });
});
