import { flag, number, orNull, record, text, time, word } from "../lib/record-table";

/** What the shop's page said when it was last read. */
export type ShopState = "ok" | "price_down" | "price_up" | "sold_out" | "unknown";

/** How far the shop's parcel to the Japan office has come, as its carrier tells. */
export type ParcelState = "waiting" | "moving" | "not_found" | "unknown" | "stopped";

/** What becomes of an order between its payment and the scales in Japan. */
export const JAPAN_STEPS = {
  japanBuy: orNull(
    record({
      check: word<ShopState>(),
      /** 0 when the page shows no price. */
      livePriceJpy: number(),
      /** Above the price that the customer has paid at, or below it. */
      diffJpy: number(),
      checkedAt: time,
    }),
  ),
  /** Whether it could be approved without a person, and why not. */
  autoBuyCheck: orNull(record({ ok: flag, reason: text() })),
  /** Of older orders, `note` and `costJpy` are here; newer ones have them in `ORDER_STAFF_NOTES`. */
  purchaseApproval: orNull(
    record({ by: text(), byName: text(), at: time, note: text(), auto: flag }),
  ),
  japanPurchase: orNull(record({ costJpy: number(), at: time, by: text(), byName: text() })),
  japanTracking: orNull(
    record({
      /** A `JapanCarrier`. */
      carrier: text(),
      number: text(),
      status: word<ParcelState>(),
      lastCheckedAt: time,
      /** When the shop gave the number. */
      since: time,
    }),
  ),
  japanArrivedAt: time,
};
