import { asRecord } from "../../src/lib/records";
import { DAY_MS } from "../../src/lib/time";
import { type Plain, Time } from "../platform/values";
import { PEOPLE } from "./people";
import { productDocuments } from "./products";

const ago = (days: number): Time => new Time(Date.now() - days * DAY_MS);

const over = (
  name: string,
  percentOff: number,
  [from, to]: [number, number],
  more: Plain = {},
) => ({
  sellerId: PEOPLE.seller.uid,
  name,
  percentOff,
  startsAt: ago(from),
  endsAt: ago(to),
  productIds: ["sample-mouse", "sample-keyboard", "sample-charger"],
  cancelled: false,
  createdAt: ago(from),
  ...more,
});

/** Current, future and past promotions. */
export const promotionDocuments: Record<string, Plain> = {
  ...Object.fromEntries(
    Object.entries(productDocuments).flatMap(([path, { sellerId, sale, createdAt }]) => {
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
    cancelledAt: ago(19),
  }),
};
