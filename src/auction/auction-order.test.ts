/*
 * Checks who bears the delivery cost of a lot sold from Japan. The computed fields are spread over
 * the sold order, as they replace its total. At the rate of 0.8 the payout of ৳6,480 is ¥8,100,
 * and the seller's share of the delivery comes off that.
 */
import { expect, it } from "vitest";
import { MASTER_PRICING_DEFAULTS } from "../pricing/master-pricing";
import { japanSaleFields } from "./auction-order";
import type { JapanLotDetails } from "./japan-lot";

/** A kettle of 2 kg, whose delivery to Bangladesh costs ৳4,000 or ¥5,000. */
const KETTLE: JapanLotDetails = {
  rate: 0.8,
  startingBidJpy: 1_000,
  buyNowJpy: null,
  prefecture: "Tokyo",
  weightKg: 2,
  itemKind: "kitchenware",
  deliveryOffer: "winner",
  sellerCoversJpy: null,
};

// When both pay, the seller's ¥1,000 is ৳800, so the winner adds ৳3,200 to ৳7,200. A row without
// `sellerJpy` expects a pending delivery and an unchanged total.
it.each<[string, Partial<JapanLotDetails>, total: number, netJpy: number, sellerJpy?: number]>([
  ["the winner pays it", {}, 11_200, 8_100, 0],
  ["the seller pays it", { deliveryOffer: "free" }, 7_200, 3_100, 5_000],
  ["both do", { deliveryOffer: "part", sellerCoversJpy: 1_000 }, 10_400, 7_100, 1_000],
  ["nobody knows it yet", { itemKind: "mobile" }, 7_200, 8_100],
])(
  "adds the way from Japan to the order of a lot: %s",
  (_who, details, total, netJpy, sellerJpy) => {
    const sold = { totalBdt: 7_200, sellerPayoutBdt: 6_480 };
    const japan = { ...KETTLE, ...details };
    const order = { ...sold, ...japanSaleFields({ japan }, sold, MASTER_PRICING_DEFAULTS) };
    expect(order).toMatchObject({
      totalBdt: total,
      japanSale: {
        sellerNetJpy: netJpy,
        payout: "",
        ...(sellerJpy !== undefined && { sellerDeliveryJpy: sellerJpy }),
      },
      japanDeliveryPending: sellerJpy === undefined,
    });
  },
);
