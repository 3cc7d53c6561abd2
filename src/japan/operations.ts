import type { JapanCarrier } from "./carriers";

/** What staff do to have an order bought in Japan. */
export type JapanBuyAction =
  | { action: "approve"; paymentChecked: true; productChecked: true; note?: string }
  | { action: "bought"; costJpy: number; carrier?: JapanCarrier; number?: string }
  | { action: "tracking"; carrier: JapanCarrier; number: string }
  | { action: "arrived" }
  | { action: "stop_tracking" };

/** What staff do with the links whose price they watch; without a target, it is null. */
export type WatchAction =
  | { action: "add"; url: string; targetJpy: number | null }
  | { action: "target"; id: string; targetJpy: number | null }
  | { action: "remove"; id: string };

export type JapanOperations = {
  japanBuyAction: (request: JapanBuyAction & { orderId: string }) => { ok: true };
  priceWatchAction: (request: WatchAction) => { ok: true };
};
