/*
 * Routes the earlier checkout, order and tracking addresses to page modules that load on demand.
 */
import { olderPaths } from "../../base/paths";
import { page, type Row } from "./rows";

/**
 * Both tracking rows share this one object, so a module fetched for either serves both.
 */
const shopTrack = page("ShopTrackV2", () => import("../../older/shop-track/ShopTrackV2"));

/**
 * The path helpers get placeholders such as ":itemId" in place of real values, which turns an
 * address builder into a route pattern.
 */
export const OLDER_ROUTES: Row[] = [
  {
    path: olderPaths.checkout,
    page: page("CheckoutV2", () => import("../../older/picks/checkout/CheckoutV2")),
  },
  {
    path: olderPaths.buyNow(":itemId"),
    page: page("BuyNowV2", () => import("../../older/picks/checkout/BuyNowV2")),
  },
  {
    path: olderPaths.orderConfirmation(":orderNumber"),
    page: page(
      "OrderConfirmationV2",
      () => import("../../older/picks/confirmation/OrderConfirmationV2"),
    ),
  },
  {
    path: olderPaths.trackOrder(":orderNumber"),
    page: page("OrderTrackV2", () => import("../../older/picks/tracking/OrderTrackV2")),
  },
  { path: olderPaths.shopTrack, page: shopTrack },
  { path: olderPaths.shopTrackOrder(":orderId"), page: shopTrack },
];
