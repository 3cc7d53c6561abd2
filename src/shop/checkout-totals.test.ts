/*
 * Checks the sums of a checkout and the grouping of its lines into parcels, with the default
 * prices.
 */
import { expect, it, test } from "vitest";
import { MASTER_PRICING_DEFAULTS } from "../pricing/master-pricing";
import { checkoutTotals, groupLinesBySeller } from "./checkout-totals";

const pricing = MASTER_PRICING_DEFAULTS;

// Two parcels to Dhaka cost 2 × 80, so 1,200.5 is rounded to 1,201 and totals 1,361. A discount of
// 900 on 700 is cut to 700, which leaves the delivery of 80. Goods of 9,920 reach exactly 10,000
// and still allow Cash on Delivery; one taka more blocks it.
test.each<[items: number, discount: number, parcels: number, district: string | undefined, object]>(
  [
    [700, 900, 1, "Dhaka", { discountBdt: 700, totalBdt: 80 }],
    [1_200.5, 0, 2, " DHAKA ", { itemsBdt: 1_201, deliveryBdt: 160, totalBdt: 1_361 }],
    [1_000, 0, 2, undefined, { deliveryPerParcelBdt: 150, totalBdt: 1_300 }],
    [1_000, 100, 0, "Dhaka North", { deliveryBdt: 0, totalBdt: 900 }],
    [-5, -5, -1, "", { itemsBdt: 0, discountBdt: 0, totalBdt: 0 }],
    [9_920, 0, 1, "Dhaka", { totalBdt: 10_000, codBlocked: "" }],
    [
      9_921,
      0,
      1,
      "Dhaka",
      { codBlocked: "Cash on Delivery is available for orders up to ৳10,000." },
    ],
  ],
)("%d less %d in %i parcels to %s", (items, discount, parcels, district, totals) => {
  expect(checkoutTotals(items, discount, parcels, district, pricing)).toMatchObject(totals);
});

it("packs one parcel for each seller, in the order of their first lines", () => {
  const lines = ["b", "a", "", "b"].map((sellerId, at) => ({ sellerId, at }));
  const parcels = groupLinesBySeller(lines);
  expect(parcels.map((parcel) => [parcel.sellerId, parcel.lines.map(({ at }) => at)])).toEqual([
    ["b", [0, 3]],
    ["a", [1]],
    ["", [2]],
  ]);
});
