import type { PickOperations } from "../../../src/picks/operations";
import type { Handlers } from "../handlers";
import { orderJapanItems } from "./order-japan-items";
import { previewJapanCoupon } from "./preview-japan-coupon";

export const pickOperations: Handlers<PickOperations> = { orderJapanItems, previewJapanCoupon };
