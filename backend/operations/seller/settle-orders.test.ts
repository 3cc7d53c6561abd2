/*
 * Tests settling from the form to the stored payout, in both directions, and undoing it. `open`
 * builds the form with the real balance calculation, and `pay` or `receive` sends it, so changes
 * made to the shop between the two act like events while an owner has the page open. A new shop
 * for each test keeps their payouts apart.
 */
import { afterEach, beforeEach, expect, it, test } from "vitest";
import { DAY_MS } from "../../../src/lib/time";
import { toOrder } from "../../../src/order/order";
import type { CodFeePayment } from "../../../src/seller/operations";
import { PAYOUT } from "../../../src/seller/payout";
import { sellerBalances } from "../../../src/seller/seller-balance";
import { beginSettling, type Settling } from "../../../src/seller/settling";
import { type Plain, Time } from "../../platform/values";
import { openShop, type TestShop } from "../../testing/shop";
import { moveOrder } from "../order/stored-orders";

let shop: TestShop;

/**
 * With these defaults, an order paid in cash leaves the seller owing 1,000 − 900 = ৳100, and one
 * paid by bKash earns them ৳900.
 */
const delivered = (sellerId: string, payChoice: string, more: Plain = {}): Plain => ({
  kind: "shop",
  status: "delivered",
  sellerId,
  payChoice,
  totalBdt: 1_000,
  sellerPayoutBdt: 900,
  itemTitle: "Kettle",
  buyerId: "mina",
  ...more,
});

/**
 * Tanvir holds the cash of two orders, and Zemora owes him ৳150; Farzana's fee is below her
 * earnings.
 */
beforeEach(() => {
  // Farzana is owed 900 − 100 = ৳800. Tanvir owes 100 + 150 − 150 = ৳100, without `old`, which is
  // settled, and `on-its-way`, which isn't delivered.
  shop = openShop({
    "v4Orders/cash-1": delivered("tanvir", "cod"),
    "v4Orders/cash-2": delivered("tanvir", "cod", { sellerPayoutBdt: 850 }),
    "v4Orders/old": delivered("tanvir", "cod"),
    "v4Orders/prepaid": delivered("tanvir", "bkash", { sellerPayoutBdt: 150 }),
    "v4Orders/on-its-way": delivered("tanvir", "bkash", { status: "shipped" }),
    "v4Orders/soap": delivered("farzana", "cod"),
    "v4Orders/lotion": delivered("farzana", "bkash"),
    "v4Payouts/earlier": { sellerId: "tanvir", orderIds: ["old"], amountBdt: -100, createdAt: 5 },
  });
});
afterEach(() => shop.close());

const allPayouts = () =>
  shop.store.find({ collection: "v4Payouts" }).map(({ id, data }) => ({ ...PAYOUT(data), id }));
/**
 * Leaves out the payout that the shop starts with, so an empty list means that the test recorded
 * nothing.
 */
const payouts = () => allPayouts().filter(({ id }) => id !== "earlier");

/** Opens the payout form with a seller's current balance. */
function open(sellerId: string): Settling {
  const orders = shop.store
    .find({ collection: "v4Orders" })
    .map(({ id, data }) => toOrder(id, data));
  const balance = sellerBalances(orders, allPayouts()).find((each) => each.sellerId === sellerId);
  if (!balance) throw new Error(`${sellerId} has nothing to settle`);
  // Each opening gets its own request ID. Sending one form twice is therefore a repeat, while two
  // forms for the same balance are two requests.
  return beginSettling(crypto.randomUUID(), balance);
}

const pay = (settling: Settling, uid = "owner") => shop.call(uid, "createV4Payout", settling);

/**
 * `changes` comes after the form, so a test can replace its orders as well as the payment's
 * details.
 */
const receive = (settling: Settling, changes: Partial<CodFeePayment> = {}, uid = "owner") =>
  shop.call(uid, "recordV4CodFeeCollection", {
    ...settling,
    method: "bkash",
    trxId: " 9jk3 l0pq2x ",
    ...changes,
  });

it("records a payout once and writes the seller its transaction ID", async () => {
  shop.store.write((batch) => batch.set("v4Users/farzana", { email: "farzana@example.com" }));
  const payout = { ...open("farzana"), note: " 9KE2P40TRQ " };
  await Promise.all([pay(payout), pay(payout)]);
  // `orderBdt` follows the order of `orderIds`: 900 for the lotion and −100 for the soap make 800.
  expect(payouts()).toMatchObject([
    { amountBdt: 800, orderIds: ["lotion", "soap"], orderBdt: [900, -100], note: "9KE2P40TRQ" },
  ]);
  expect(shop.noticesOf("farzana")).toEqual(["payout_recorded"]);
  const [letter] = shop.outbox.list();
  // The `s` flag lets the pattern run across line breaks between the transaction ID and the
  // amount.
  expect(letter).toMatchObject({
    to: "farzana@example.com",
    text: expect.stringMatching(/9KE2P40TRQ.*৳800/s),
  });
});

it("records a seller's payment of fees", async () => {
  const payment = open("tanvir");
  await Promise.all([receive(payment), receive(payment)]);
  expect(payouts()).toMatchObject([
    {
      amountBdt: -100,
      kind: "cod_fee_collection",
      trxId: "9JK3L0PQ2X",
      orderIds: ["cash-1", "cash-2", "prepaid"],
      orderBdt: [-100, -150, 150],
    },
  ]);
  expect(shop.noticesOf("tanvir")).toEqual(["payout_recorded"]);
});

it("undoes a payout that wasn't sent, for a day, and owes its orders again", async () => {
  const payout = open("farzana");
  // 1e14 milliseconds lies after the year 5000, so a larger value can't be an ordinary closing
  // date.
  const isOpen = (id: string) => (shop.store.get(`v4Orders/${id}`)?.openUntilMs as number) > 1e14;
  await pay(payout);
  const undo = (uid = "owner") => shop.call(uid, "undoV4Payout", { payoutId: payout.id });
  await expect(undo("mina")).rejects.toThrow("Only the owners");
  // Whichever call comes second finds no record and succeeds without doing anything.
  await Promise.all([undo(), undo()]);
  expect(payouts()).toEqual([]);
  expect(open("farzana").orders).toEqual(payout.orders);
  expect(isOpen("lotion")).toBe(true);
  // One notice is for the payout and one for undoing it; the repeated undo sends none.
  expect(shop.noticesOf("farzana")).toHaveLength(2);

  // The same form can be sent again, because undoing deleted the record under its ID.
  await pay(payout);
  const yesterday = new Time(Date.now() - DAY_MS);
  shop.store.write((batch) => batch.update(`v4Payouts/${payout.id}`, { createdAt: yesterday }));
  await expect(undo()).rejects.toThrow("only be undone");
  expect(payouts()).toHaveLength(1);
});

it("tells the second of two owners that the balance is already settled", async () => {
  // Both forms must be opened before the first is sent, or the second would find no balance.
  const [first, second] = [open("farzana"), open("farzana")];
  await pay(first);
  await expect(pay(second)).rejects.toThrow("Somebody has settled this balance");
  expect(payouts()).toHaveLength(1);
});

it("settles the amounts on the form, without later deliveries and returns", async () => {
  const payout = open("farzana");
  // After the form was opened, one more order arrives and one on the form is refunded. The payout
  // must still be the ৳800 that the owner saw and sent.
  shop.store.write((batch) => {
    batch.set("v4Orders/balm", delivered("farzana", "bkash"));
    moveOrder(batch, { id: "lotion", status: "delivered" }, "refunded", { by: "admin", now: 9 });
  });
  await pay(payout);
  expect(payouts()).toMatchObject([{ amountBdt: 800, orderIds: ["lotion", "soap"] }]);
  // The refunded lotion now earns nothing but was settled at ৳900, so the next balance takes those
  // ৳900 back.
  expect(open("farzana").orders).toEqual([
    { id: "balm", dueBdt: 900 },
    { id: "lotion", dueBdt: -900 },
  ]);
});

it("pays no seller for an order whose return has been asked for meanwhile", async () => {
  const payout = open("farzana");
  // A requested return holds the ৳900 for the lotion. The soap's fee isn't held, so it alone
  // remains in the new balance.
  shop.store.write((batch) => batch.update("v4Orders/lotion", { returnStatus: "requested" }));
  await expect(pay(payout)).rejects.toThrow("can still return order");
  expect(open("farzana").orders).toEqual([{ id: "soap", dueBdt: -100 }]);
});

const naming = (...orders: Settling["orders"]) => ({ orders });

// Each row changes one thing in Tanvir's valid form. In the row for `prepaid`, the order passes
// its own check, and the refusal comes from the total of ৳150, which isn't negative.
test.each<[string, Partial<CodFeePayment>, string, string]>([
  ["by a member", {}, "mina", "Only the owners"],
  ["without its number", { trxId: "9 J K 3 L" }, "owner", "Enter the transaction ID"],
  ["in another way", { method: "constructor" as "bank" }, "owner", "Choose how"],
  ["for nothing", naming(), "owner", "No orders to settle"],
  ["for one order twice", naming(...twice("cash-1", -100)), "owner", "No orders to settle"],
  ["for what was settled", naming({ id: "old", dueBdt: -100 }), "owner", "nothing left to settle"],
  ["too early", naming({ id: "on-its-way", dueBdt: 900 }), "owner", "nothing left to settle"],
  ["for another's order", naming({ id: "soap", dueBdt: -100 }), "owner", "isn’t this seller’s"],
  ["that Zemora owes", naming({ id: "prepaid", dueBdt: 150 }), "owner", "owes nothing"],
])("refuses a payment %s", async (_how, changes, uid, sentence) => {
  await expect(receive(open("tanvir"), changes, uid)).rejects.toThrow(sentence);
  expect(payouts()).toEqual([]);
});

/**
 * A function declaration, because the table above calls it while the module loads; a `const` down
 * here would not be ready yet.
 */
function twice(id: string, dueBdt: number) {
  return [
    { id, dueBdt },
    { id, dueBdt },
  ];
}

it("accepts a transaction for one balance only", async () => {
  await receive(open("tanvir"));
  // A new cash order gives Tanvir a fresh debt of ৳100, so the used transaction is the only reason
  // left to refuse.
  shop.store.write((batch) => batch.set("v4Orders/cash-3", delivered("tanvir", "cod")));
  await expect(receive(open("tanvir"))).rejects.toThrow("an earlier balance");
});

it("refuses a fee payment that was used elsewhere, but accepts a small rounding difference", async () => {
  // This order takes up the whole ৳100 of the payment, which leaves ৳0 for the fees.
  shop.store.write((batch) =>
    batch.set("orders/o1", { bkashTrxId: "9JK3L0PQ2X", amountDueNowBDT: 100 }),
  );
  shop.receive("9JK3L0PQ2X", 100);
  await expect(receive(open("tanvir"))).rejects.toThrow("৳0 is left");
  // ৳95 against a debt of ৳100 is accepted, as no order has used any of it.
  shop.receive("SENT000095", 95);
  await receive(open("tanvir"), { trxId: "SENT000095" });
  expect(payouts()).toHaveLength(1);
});
