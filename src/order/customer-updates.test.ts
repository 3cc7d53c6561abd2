/*
 * Checks the customer messages, mostly in English: their frame, the amounts and conditions in the
 * bodies, the templates offered for local items and the one suggested for a status. One shared set
 * of facts describes a partly paid order, and the cases override what matters to them. The last
 * test builds every message in both languages to make sure that a reported payment silences the
 * requests for money.
 */
import { expect, it, test } from "vitest";
import { MAIN_SITE_ORIGIN } from "../platform/settings";
import {
  buildCustomerUpdateMessage,
  CUSTOMER_UPDATE_TEMPLATES,
  suggestUpdateTemplate,
  type UpdateFacts,
  type UpdateTemplateKey,
  updateTemplatesFor,
} from "./customer-updates";
import { buildUpdateIn } from "./customer-updates-in-bengali";
import { toOrder } from "./order";
import type { OrderStatus } from "./status";
import { updateFactsOf } from "./update-facts";

/**
 * 1,000 of 9,001 is paid, which leaves 8,001 due. The spaces around the name must not reach the
 * greeting.
 */
const facts: UpdateFacts = {
  name: "  Mina Rahman ",
  ref: "AB12CD34",
  title: "Film camera",
  quantity: 1,
  totalBdt: 9_001,
  paidBdt: 1_000,
  dueBdt: 8_001,
  bkashNumber: "01811555010",
};

/**
 * Cuts the frame off a message: greeting, blank line and order line in front; blank line, tracking
 * line and signature behind. A change to the number of lines in the frame must be repeated here.
 */
const bodyOf = (key: UpdateTemplateKey, changes: Partial<UpdateFacts> = {}): string[] =>
  buildCustomerUpdateMessage(key, { ...facts, ...changes })
    .split("\n")
    .slice(3, -3);

it("stands between a greeting and the way to the order", () => {
  const message = buildCustomerUpdateMessage("order_created", {
    ...facts,
    quantity: 2,
    otherItems: 1,
  });
  // Half of 9,001 is 4,500.5, so the expected ৳4,500 also fixes how the advance is rounded.
  expect(message).toBe(`Hello Mina,

Zemora order #AB12CD34 — Film camera × 2 and 1 more item
Your order is ready. Total ৳9,001 · Paid ৳1,000 · Due ৳8,001.
To start, please pay at least 50% (৳4,500) — we buy the item in Japan as soon as it arrives. The rest is paid before delivery.
Pay by bKash / Nagad to 01811555010 (Send Money) and send us the TrxID.

Track your order: ${MAIN_SITE_ORIGIN}/track-order?ref=AB12CD34
Zemora — WhatsApp BD +880 1700-000000 · Japan +81 90-0000-0000`);
  expect(buildCustomerUpdateMessage("delivered", { ...facts, name: "" })).toMatch(/^Hello there,/);
});

// Nothing is recalculated when the changes are merged in, so a case sets the amounts that its text
// depends on. The first has 4,001 due, less than the minimum of 4,500, and expects the smaller
// amount.
test.each<[UpdateTemplateKey, Partial<UpdateFacts>, string]>([
  ["order_created", { paidBdt: 5_000, dueBdt: 4_001 }, "at least 50% (৳4,001)"],
  // The placeholder number must never reach a customer.
  ["payment_reminder", { bkashNumber: "01700000000" }, "we will send the payment details"],
  ["advance_received", { lastPaymentBdt: 4_500 }, "your advance of ৳4,500 — thank you!"],
  ["paid_full", { dueBdt: 0 }, "your payment — thank you! Total ৳9,001 · Fully paid ✓."],
  [
    "weigh_extra",
    { extraBdt: 700 },
    "— kg. It is heavier than the estimate, so the delivery is ৳700",
  ],
  [
    "weigh_credit",
    { weighKg: 1.2, creditBdt: 300 },
    "1.2 kg. It is lighter than the estimate, so ৳300",
  ],
  [
    "shipped",
    { carrier: "Zem Logistics", trackingNumber: "ZL-1" },
    "Carrier: Zem Logistics · ZL-1",
  ],
  ["cancelled", { cancelNote: " sold out " }, "Your order has been cancelled (sold out)."],
])("%s with %j", (key, changes, text) => {
  expect(bodyOf(key, changes).join("\n")).toContain(text);
});

it("tells of no trip from Japan when a seller in Bangladesh has the item", () => {
  const local = { isLocal: true, work: "packing" } as const;
  const keys = updateTemplatesFor(local).map(({ key }) => key);
  expect(keys).not.toContain("arrived_japan");
  // The thank-you message is skipped because it invites every customer to order from Japan, buyers
  // of local items included.
  for (const key of keys.filter((each) => each !== "thank_you")) {
    expect(bodyOf(key, local).join("\n"), key).not.toMatch(/Japan|50%|Bangladesh/);
  }
  // The facts name no carrier or tracking link, so only the first line and the request for cash
  // remain.
  expect(bodyOf("shipped", { ...local, isCash: true })).toEqual([
    "Your item has been shipped.",
    "Please have ৳8,001 in cash ready for the courier.",
  ]);
});

test.each([
  [{ kind: "proxy" }, "We are buying your item in Japan now and will keep you updated."],
  [{ kind: "proxy", source: "zem_bid" }, "We are paying for your lot in Japan now and"],
  [{ kind: "proxy", status: "in_transit" }, "We are bringing your parcel to you and"],
  [{ kind: "shop" }, "We have asked the seller to pack your item and"],
  [{ kind: "auction", japanSale: { payout: "held" } }, "seller in Japan to send your item to our"],
  [
    { kind: "deposit" },
    "We bid for you in Japan and will keep you updated.\nYou pay the rest only if",
  ],
])("tells the buyer of a paid order (%j) what happens next", (fields, text) => {
  // Starts from stored fields to cover how `updateFactsOf` finds the work, not just the wording.
  // The fields are spread last, so a case can replace the status "confirmed".
  const order = toOrder("AB12CD34", { status: "confirmed", totalBdt: 2_400, ...fields });
  const message = buildCustomerUpdateMessage("paid_full", updateFactsOf(order));
  expect(message).toContain(text);
  // A deposit covers only part of the price, so its message must not say "Fully paid".
  expect(message.includes("Fully paid")).toBe(order.kind !== "deposit");
});

it("leaves out what there is nothing to say of", () => {
  const paid = { dueBdt: 0, paidBdt: 9_001 };
  expect(bodyOf("order_created", paid)).toHaveLength(1);
  expect(bodyOf("shipped", paid)).toEqual(["Your item has been shipped."]);
  expect(bodyOf("cancelled", { paidBdt: 0 })).toEqual(["Your order has been cancelled."]);
  // The shared facts lack a photo, a carrier and a tracking link. Any such line that slipped
  // through the filter would show up as an empty string.
  for (const { key } of CUSTOMER_UPDATE_TEMPLATES) expect(bodyOf(key)).not.toContain("");
});

test.each<[OrderStatus, number, number, UpdateTemplateKey]>([
  ["awaiting_shurjopay", 0, 900, "order_created"],
  ["awaiting_bkash_confirmation", 100, 800, "payment_reminder"],
  ["confirmed", 450, 450, "advance_received"],
  ["confirmed", 900, 0, "paid_full"],
  ["in_transit", 900, 0, "in_transit"],
  ["completed", 900, 0, "processing"],
])("fits an order that is %s with ৳%i paid and ৳%i due", (status, paidBdt, dueBdt, key) => {
  expect(suggestUpdateTemplate(status, { paidBdt, dueBdt })).toBe(key);
});

test.each(["en", "bn"] as const)(
  "in %s, no message asks for money that was reported",
  (language) => {
    // "Please pay at least 50%" doesn't match the first part, but that message also says "Send
    // Money", which does. "Please don’t pay again" must not match.
    const asks = /please pay (৳|the)|send money|পেমেন্ট করুন|সেন্ড মানি/i;
    const asking = (changes: Partial<UpdateFacts>) =>
      CUSTOMER_UPDATE_TEMPLATES.filter(({ key }) =>
        asks.test(buildUpdateIn(language, key, { ...facts, extraBdt: 500, ...changes })),
      ).map(({ key }) => key);
    // Shows that the pattern finds real requests; otherwise the empty list expected below would
    // prove nothing.
    expect(asking({})).toContain("payment_reminder");
    const reported = { reportedTrxId: "9AF3XYZ123", reportedExtraTrxId: "9AF3XYZ124" };
    expect(asking(reported).filter((key) => key !== "advance_received")).toEqual([]);
  },
);
