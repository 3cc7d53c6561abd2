/*
 * Checks how the delivery estimate is split between winner and seller, and the cases without an
 * amount, using the default pricing.
 */
import { expect, it } from "vitest";
import { MASTER_PRICING_DEFAULTS } from "../../pricing/master-pricing";
import { japanLotDeliveryBdt } from "../lot-delivery";
import { EMPTY_JAPAN_LOT_FIELDS, estimateJapanDelivery } from "./japan-fields";

/**
 * Starts from a complete lot, so each case names only what it changes.
 */
const estimate = (changes: Partial<typeof EMPTY_JAPAN_LOT_FIELDS>) =>
  estimateJapanDelivery(MASTER_PRICING_DEFAULTS, {
    ...EMPTY_JAPAN_LOT_FIELDS,
    rate: 0.83,
    startingBidJpy: "3000",
    weightKg: 1,
    ...changes,
  });

it("splits the delivery of a lot in Japan as its seller offers", () => {
  const totalBdt = japanLotDeliveryBdt(MASTER_PRICING_DEFAULTS, "default", 3_000, 1) ?? 0;
  // Makes sure that the seller's ¥1000, 830 taka at 0.83, stays below the total and is not capped.
  expect(totalBdt).toBeGreaterThan(830);
  expect(estimate({})).toMatchObject({ winnerBdt: totalBdt, sellerBdt: 0 });
  expect(estimate({ deliveryOffer: "free" })).toMatchObject({ winnerBdt: 0, sellerBdt: totalBdt });
  // 1000 × 0.83 = 830 taka for the seller, and 830 / 0.83 leads back to ¥1000.
  expect(estimate({ deliveryOffer: "part", sellerCoversJpy: "1000" })).toMatchObject({
    winnerBdt: totalBdt - 830,
    sellerBdt: 830,
    sellerJpy: 1_000,
  });
});

it("leaves to staff what has no price of its own, and waits for a starting price", () => {
  // An unknown total still gives an estimate object; without a starting price there is none.
  expect(estimate({ itemKind: "mobile" })).toMatchObject({ totalBdt: null });
  expect(estimate({ startingBidJpy: "" })).toBeNull();
});
