/*
 * Gathers the operations on picks in one object for the server, typed by PickOperations so that
 * names and signatures are compared with what callers expect.
 */
import type { PickOperations } from "../../../src/picks/operations";
import type { Handlers } from "../handlers";
import { checkJapanItem } from "./check-japan-item";
import { liveAuctionPick } from "./live-auction-pick";
import { orderJapanItems } from "./order-japan-items";
import { previewJapanCoupon } from "./preview-japan-coupon";
import { priceWatch } from "./price-watch";

export const pickOperations: Handlers<PickOperations> = {
  checkJapanItem,
  liveAuctionPick,
  orderJapanItems,
  previewJapanCoupon,
  priceWatch,
};
