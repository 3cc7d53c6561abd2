/*
 * Checks how much of an order or a request a visitor is told, and which state and stage its status
 * is turned into. One stored order is varied by a few fields per case and converted with toOrder
 * before it is shown. The expected views build on each other: the phone view is extended to the
 * number view, and that to the full one.
 */
import { expect, test } from "vitest";
import { toOrder } from "../../../src/order/order";
import type { OrderStatus } from "../../../src/order/status";
import type { Plain } from "../../platform/values";
import { type Knowledge, trackedOrder, trackedRequest } from "./tracked-order";

const stored: Plain = {
  kind: "shop",
  status: "in_transit",
  itemTitle: "Kettle",
  quantity: 2,
  buyerId: "mina",
  buyerName: "Md. Mina Rahman",
  buyerPhone: "01711000001",
  buyerAddress: "House 12",
  totalBdt: 1_080,
  paymentConfirmedAt: 20,
  createdAt: 10,
  updatedAt: 60,
  tracking: {
    carrierName: "Courier",
    trackingNumber: "C-1",
    trackingUrl: "javascript:alert(1)",
    shippedAt: 50,
    inTransitAt: 60,
  },
};

const track = (changes: Plain = {}, knows: Knowledge = "both") =>
  trackedOrder(toOrder("ab12cd34rest", { ...stored, ...changes }), "AB12CD34", knows);

const BY_PHONE = {
  ref: "•••••D34",
  kind: "shop",
  channel: "website",
  state: "moving",
  stage: 4,
  paymentReported: false,
  cod: false,
  customsPending: false,
  placedAt: 10,
};

/**
 * Prep is done because the order is past it, at stage 4, but its time is 0 because no history
 * records it.
 */
const BY_NUMBER = {
  ...BY_PHONE,
  ref: "AB12CD34",
  updatedAt: 60,
  steps: [
    { key: "placed", done: true, at: 10 },
    { key: "paid", done: true, at: 20 },
    { key: "prep", done: true, at: 0 },
    { key: "shipped", done: true, at: 50 },
    { key: "transit", done: true, at: 60 },
    { key: "delivered", done: false, at: 0 },
  ],
  title: "Kettle",
  quantity: 2,
  firstInitial: "M",
  hasCourier: true,
};

/**
 * The stored link starts with javascript: and is dropped, while the courier's name and number
 * stay.
 */
const COURIER = { name: "Courier", number: "C-1", url: "" };

// The comparison also fails on a field too many, so one that leaks into a smaller view is noticed.
test.each<[Knowledge, object]>([
  ["phone", BY_PHONE],
  ["ref", BY_NUMBER],
  ["both", { ...BY_NUMBER, courier: COURIER, orderId: "ab12cd34rest", totalBdt: 1_080, dueBdt: 0 }],
])("whoever knows %s is told this and no more", (knows, told) => {
  expect(track({}, knows)).toEqual(told);
});

test.each<[status: OrderStatus, more: Plain, told: object]>([
  ["awaiting_bkash_confirmation", {}, { state: "payment_due", stage: 0, dueBdt: 1_080 }],
  ["awaiting_shurjopay", { walletAppliedBdt: 300 }, { state: "payment_due", dueBdt: 780 }],
  [
    "awaiting_bkash_confirmation",
    { bkashTrxId: "9AF3XYZ123" },
    { state: "payment_due", paymentReported: true },
  ],
  [
    "awaiting_bkash_confirmation",
    { customsCheck: "pending" },
    { state: "payment_due", customsPending: true },
  ],
  ["awaiting_bkash_confirmation", { payChoice: "cod" }, { state: "moving", stage: 0, cod: true }],
  [
    "confirmed",
    { bkashTrxId: "9AF3XYZ123" },
    { state: "moving", stage: 1, paymentReported: false },
  ],
  ["processing", { paidBdt: 540 }, { stage: 2, dueBdt: 540 }],
  ["ready_to_ship", {}, { stage: 2 }],
  ["shipped", {}, { stage: 3 }],
  ["delivered", {}, { state: "delivered", stage: 5 }],
  ["completed", {}, { state: "delivered", stage: 5 }],
  ["cancelled", {}, { state: "cancelled", stage: -1, dueBdt: 0 }],
  ["refunded", {}, { state: "refunded", stage: -1, dueBdt: 0 }],
])("an order that is %s, with %o", (status, more, told) => {
  // The stored order was paid at 20, which is cleared here so that each case sets its own payment.
  // With 300 of the 1,080 from the wallet, for instance, 780 is due.
  expect(track({ status, paymentConfirmedAt: 0, ...more })).toMatchObject(told);
});

test("only a lot that is sold from Japan comes from there", () => {
  expect(track({ kind: "auction" }).isLocal).toBe(true);
  expect(track({ kind: "auction", japanSale: { sellerNetJpy: 9_000 } }).isLocal).toBeUndefined();
});

// A status without a state of its own becomes quote. The stored subtotal of 900 must not appear,
// even for a visitor who knows both, and the initial is a single character without the vowel sign
// that follows it.
test.each([
  ["pending_review", "quote"],
  ["clarification_requested", "quote"],
  ["quoted", "quoted"],
  ["declined", "cancelled"],
  ["unavailable", "unavailable"],
])("a request that is %s has no sums", (status, state) => {
  const request = { status, productTitle: "Pen", buyerName: "মিনা", subtotalBdt: 900, createdAt: 5 };
  expect(trackedRequest("ab12cd34", request, "both")).toEqual({
    ...BY_PHONE,
    ref: "AB12CD34",
    kind: "request",
    state,
    stage: -1,
    placedAt: 5,
    updatedAt: 0,
    steps: [],
    title: "Pen",
    quantity: 1,
    firstInitial: "ম",
  });
});
