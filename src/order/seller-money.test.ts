import { expect, it } from "vitest";
import { MASTER_PRICING_DEFAULTS } from "../pricing/master-pricing";
import {
  commissionFor,
  commissionRateFor,
  zeroCommissionDaysLeft,
  zeroCommissionEndsAt,
} from "../pricing/seller-commission";
import { codAvailabilityMessage, shopDeliveryFee } from "../pricing/shop-delivery";
import { codCollectedBdtFor, payableSellerOrders, sellerNetPayout } from "./seller-money";

const dhaka = (time: string) => Date.parse(`${time}:00+06:00`);

it.each([
  [" Dhaka ", 80],
  ["Gazipur", 150],
  ["", 150],
  [undefined, 150],
])("delivers to %j for ৳%d", (district, fee) => {
  expect(shopDeliveryFee(district, MASTER_PRICING_DEFAULTS)).toBe(fee);
});

it("offers cash on delivery up to the limit", () => {
  const { shop } = MASTER_PRICING_DEFAULTS;
  expect(codAvailabilityMessage(10000, { shop })).toBe("");
  expect(codAvailabilityMessage(10001, { shop })).toEqual(
    "Cash on Delivery is available for orders up to ৳10,000.",
  );
  expect(codAvailabilityMessage(1, { shop: { ...shop, codEnabled: false } })).toEqual(
    "Cash on Delivery is not available right now.",
  );
});

it.each([
  ["Fashion & Apparel", 0.086],
  ["fashion & apparel", 0.1],
  ["Electronics", 0.1],
  ["constructor", 0.1],
])("takes from %s a share of %f", (department, rate) => {
  expect(commissionRateFor(department)).toBe(rate);
});

it.each<[approved: string | null, end: string]>([
  ["2026-03-15T09:00", "2027-04-02T00:00"],
  [null, "2027-04-02T00:00"],
  ["2027-01-01T10:00", "2027-07-03T10:00"],
])("waives the commission of a seller approved at %s until %s", (approved, end) => {
  const time = approved ? dhaka(approved) : null;
  const endsAt = dhaka(end);
  expect(zeroCommissionEndsAt(time)).toBe(endsAt);
  expect(commissionFor(0.086, time, endsAt - 1)).toEqual({ rate: 0, waived: true });
  expect(commissionFor(0.086, time, endsAt)).toEqual({ rate: 0.086, waived: false });
  expect(zeroCommissionDaysLeft(time, endsAt - 3_600_000)).toBe(1);
  expect(zeroCommissionDaysLeft(time, endsAt + 1)).toBe(0);
});

it("takes the cash that a seller already holds off the payout", () => {
  const cash = { payChoice: "cod", totalBdt: 1200, sellerPayoutBdt: 1100 };
  expect([codCollectedBdtFor(cash), sellerNetPayout(cash)]).toEqual([1200, -100]);
  const bkash = { ...cash, payChoice: "full", paymentMethod: "bkash" };
  expect([codCollectedBdtFor(bkash), sellerNetPayout(bkash)]).toEqual([0, 1100]);
  expect(sellerNetPayout({ paymentMethod: "cod" })).toBe(0);
});

it("pays delivered orders once, when there is anything to settle", () => {
  const order = (id: string, status: string, sellerPayoutBdt: number, paymentMethod = "bkash") => ({
    id,
    status,
    sellerPayoutBdt,
    paymentMethod,
    totalBdt: 500,
  });
  const orders = [
    order("owed by the seller", "completed", 450, "cod"),
    order("paid already", "delivered", 450),
    order("nothing to settle", "delivered", 0),
    order("cancelled", "cancelled", 450),
    order("owed to the seller", "delivered", 450),
  ];
  const payable = payableSellerOrders(orders, new Set(["paid already"]));
  expect(payable.map(({ id }) => id)).toEqual(["owed by the seller", "owed to the seller"]);
});
