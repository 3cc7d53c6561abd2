/*
 * Derives one promotion from each product on sale and adds two past ones that cover several
 * products.
 */
import { asRecord } from "../../src/lib/records";
import type { Plain } from "../platform/values";
import { daysAgo } from "./days-ago";
import { PEOPLE } from "./people";
import { productDocuments } from "./products";

/**
 * Both numbers are days before now, so the first is the larger: [40, 33] is a week that ended 33
 * days ago.
 */
const over = (
  name: string,
  percentOff: number,
  [from, to]: [number, number],
  more: Plain = {},
) => ({
  sellerId: PEOPLE.seller.uid,
  name,
  percentOff,
  startsAt: daysAgo(from),
  endsAt: daysAgo(to),
  productIds: ["sample-mouse", "sample-keyboard", "sample-charger"],
  cancelled: false,
  createdAt: daysAgo(from),
  ...more,
});

/** Current, future and past promotions. */
export const promotionDocuments: Record<string, Plain> = {
  ...Object.fromEntries(
    Object.entries(productDocuments).flatMap(([path, { sellerId, sale, createdAt }]) => {
      // The rest in offer is the discount with its dates, so the promotion matches the product's
      // sale. Products without a promotionId are left out.
      const { promotionId, label, ...offer } = asRecord(sale);
      const productIds = [path.slice("v4SellerProducts/".length)];
      return promotionId
        ? [
            [
              `v4Promotions/${promotionId}`,
              { sellerId, name: label, ...offer, productIds, cancelled: false, createdAt },
            ],
          ]
        : [];
    }),
  ),
  "v4Promotions/sample-promotion-desk": over("Desk week", 15, [40, 33]),
  "v4Promotions/sample-promotion-flash": over("Flash sale", 30, [20, 17], {
    cancelled: true,
    cancelledAt: daysAgo(19),
  }),
};
