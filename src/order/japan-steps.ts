import { flag, number, orNull, record, text, time, word } from "../lib/record-table";

/** The result of the last check of the shop's page. */
export type ShopState = "ok" | "price_down" | "price_up" | "sold_out" | "unknown";

/** The state of the shop's parcel to the Japan office, as its carrier reports it. */
export type ParcelState = "waiting" | "moving" | "not_found" | "unknown" | "stopped";

/** The steps of a Japan purchase between its payment and its weighing in Japan. */
export const JAPAN_STEPS = {
  japanBuy: orNull(
    record({
      check: word<ShopState>(),
      /** 0 when the page shows no price. */
      livePriceJpy: number(),
      /** The difference to the price that the customer paid; below 0 when it is now cheaper. */
      diffJpy: number(),
      checkedAt: time,
    }),
  ),
  /** Whether the purchase could be approved automatically, and why not. */
  autoBuyCheck: orNull(record({ ok: flag, reason: text() })),
  /** Older orders have `note` and `costJpy` here; newer ones have them in `ORDER_STAFF_NOTES`. */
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
      /** When the shop provided the tracking number. */
      since: time,
    }),
  ),
  japanArrivedAt: time,
};
