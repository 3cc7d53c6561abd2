/*
 * Tests the recording of fee payments through the same named call that a browser would make. A new
 * shop is opened before each test and closed after it, so no record is carried over. One stored
 * payout, `earlier`, is there from the start and counts in the expected lengths.
 */
import { afterEach, beforeEach, expect, it, test } from "vitest";
import type { CodFeePayment } from "../../../src/seller/operations";
import type { Plain } from "../../platform/values";
import { openShop, type TestShop } from "../../testing/shop";

let shop: TestShop;

/**
 * `more` is spread last, so a test can replace a default such as the payout of ৳900.
 */
const delivered = (sellerId: string, payChoice: string, more: Plain = {}): Plain => ({
  ...{ kind: "shop", status: "delivered", sellerId, payChoice, totalBdt: 1_000 },
  ...{ sellerPayoutBdt: 900, itemTitle: "Kettle", buyerId: "mina", ...more },
});

/** Tanvir holds the cash of two orders, and Zemora ৳150 of his; Farzana's fee is below her earnings. */
beforeEach(() => {
  // Tanvir's sum is (900 − 1,000) + (850 − 1,000) + 150 = −100, so he owes ৳100; `old` is covered
  // by the earlier payout. Farzana's is −100 + 900 = 800.
  shop = openShop({
    "v4Orders/cash-1": delivered("tanvir", "cod"),
    "v4Orders/cash-2": delivered("tanvir", "cod", { sellerPayoutBdt: 850 }),
    "v4Orders/old": delivered("tanvir", "cod"),
    "v4Orders/prepaid": delivered("tanvir", "bkash", { sellerPayoutBdt: 150 }),
    "v4Orders/soap": delivered("farzana", "cod"),
    "v4Orders/lotion": delivered("farzana", "bkash"),
    "v4Payouts/earlier": { sellerId: "tanvir", orderIds: ["old"], trxId: "7AB3XYZ001" },
  });
});
afterEach(() => shop.close());

/**
 * The spaces and small letters are deliberate: the record is expected to hold `9JK3L0PQ2X`.
 */
const payment: CodFeePayment = {
  ...{ sellerId: "tanvir", amountBdt: 100, method: "bkash", trxId: " 9jk3 l0pq2x ", note: "" },
};

const record = (changes: Partial<CodFeePayment> = {}, uid = "owner") =>
  shop.call(uid, "recordV4CodFeeCollection", { ...payment, ...changes });

const payouts = () => shop.store.find({ collection: "v4Payouts", where: [] });

it("settles a seller's whole balance once, and tells the seller", async () => {
  // Both calls run at once, and two payouts are expected: the earlier one and a single new one.
  await Promise.all([record(), record()]);
  expect(payouts()).toHaveLength(2);
  expect(payouts().find(({ id }) => id !== "earlier")?.data).toMatchObject({
    ...{ amountBdt: -100, kind: "cod_fee_collection", trxId: "9JK3L0PQ2X" },
    orderIds: ["cash-1", "cash-2", "prepaid"],
  });
  expect(shop.noticesOf("tanvir")).toEqual(["payout_recorded"]);
});

test.each<[string, Partial<CodFeePayment>, string, string]>([
  ["by a member", {}, "mina", "Only the owners"],
  ["without its number", { trxId: "9 J K 3 L" }, "owner", "Enter the transaction ID"],
  ["in another way", { method: "constructor" as "bank" }, "owner", "Choose how"],
  ["after another delivery", { amountBdt: 50 }, "owner", "the seller owes ৳100 now"],
  ["by who earns more", { sellerId: "farzana" }, "owner", "owes nothing"],
  ["for two balances", { trxId: "7AB3XYZ001" }, "owner", "an earlier balance"],
  ["twice", { sellerId: "farzana", trxId: "7AB3XYZ001" }, "owner", "for another seller"],
])("records no payment %s", async (_how, changes, uid, sentence) => {
  await expect(record(changes, uid)).rejects.toThrow(sentence);
  // The one payout left is `earlier`, so a refusal has written nothing.
  expect(payouts()).toHaveLength(1);
});
