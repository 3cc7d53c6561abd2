/*
 * Checks how `newOrderFields` divides an order's price and which fields it stores. Each case
 * passes `make` only its differences from a common auction order.
 */
import { expect, it, test } from "vitest";
import { newOrderFields } from "./new-order";

const AFTER_THE_FREE_TIME = Date.parse("2030-01-01T00:00:00+06:00");

const input = {
  kind: "auction" as const,
  itemId: "lot",
  itemTitle: "Watch",
  category: "Watches & Jewelry",
  sellerId: "seller",
  buyerId: "buyer",
  buyerName: "",
  buyerPhone: "",
  quantity: 1,
  unitPriceBdt: 2_450,
  subtotalBdt: 2_450,
};

/**
 * Without `approvedAt`, the seller counts as having no approval date.
 */
const make = (changes: object, approvedAt: number | null = null) =>
  newOrderFields({ ...input, ...changes }, "o1", approvedAt, AFTER_THE_FREE_TIME);

// For the sale, 2,450 less 100 leaves 2,350; 8.6% of that is 202.1, so the fee is 202 and the
// seller gets 2,148.
test.each([
  [
    "a sale",
    { discountBdt: 100 },
    { totalBdt: 2_350, zemoraFeeBdt: 202, sellerPayoutBdt: 2_148, sellerFeeRatePct: 8.6 },
  ],
  [
    "a purchase in Japan",
    { kind: "proxy", subtotalBdt: 5_000 },
    { totalBdt: 5_000, zemoraFeeBdt: 5_000, sellerPayoutBdt: 0, sellerFeeRatePct: 100 },
  ],
  ["a discount above the price", { discountBdt: 9_000 }, { totalBdt: 0 }],
  ["half a Taka", { subtotalBdt: 100.5 }, { totalBdt: 101 }],
])("divides %s", (_what, changes, sums) => {
  expect(make(changes)).toMatchObject(sums);
});

it("takes nothing from a new seller", () => {
  // The seller is approved at the very moment of the order.
  expect(make({}, AFTER_THE_FREE_TIME)).toMatchObject({
    commissionWaived: true,
    zemoraFeeBdt: 0,
    sellerPayoutBdt: 2_450,
    sellerFeeRatePct: 0,
  });
});

it("always begins unpaid, and holds nothing that the database would refuse", () => {
  // The given status loses to the fixed one, while the additional field `lot` is kept.
  const order = make({ status: "confirmed", couponCode: "", variantId: undefined, lot: 7 });
  expect(order).toMatchObject({ id: "o1", status: "awaiting_bkash_confirmation", lot: 7 });
  expect(Object.keys(order)).not.toContain("couponCode");
  expect(Object.values(order)).not.toContain(undefined);
});

it("names a phone number that sellers and couriers can dial", () => {
  // Only the digits change; the hyphen stays.
  expect(make({ buyerPhone: "০১৭১১-০০০০০১" })).toMatchObject({ buyerPhone: "01711-000001" });
});
