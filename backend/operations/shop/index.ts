/*
 * Maps the names of the shop's operations to the functions that answer them, typed by
 * `ShopOperations`.
 */
import type { ShopOperations } from "../../../src/shop/operations";
import type { Handlers } from "../handlers";
import { placeOrder } from "./place-order";
import { previewCartCoupons } from "./preview-coupons";

export const shopOperations: Handlers<ShopOperations> = {
  placeV4ShopCartOrder: placeOrder,
  previewV4Coupons: previewCartCoupons,
};
