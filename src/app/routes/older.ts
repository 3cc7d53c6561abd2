import { olderPaths } from "../../base/paths";
import { coming, page, type Row } from "./rows";

const shopTrack = page("ShopTrackV2", () => import("../../older/shop-track/ShopTrackV2"));

export const OLDER_ROUTES: Row[] = [
  { path: olderPaths.checkout, page: coming("CheckoutV2") },
  { path: olderPaths.buyNow(":itemId"), page: coming("BuyNowV2") },
  { path: olderPaths.orderConfirmation(":orderNumber"), page: coming("OrderConfirmationV2") },
  { path: olderPaths.trackOrder(":orderNumber"), page: coming("OrderTrackV2") },
  { path: olderPaths.shopTrack, page: shopTrack },
  { path: olderPaths.shopTrackOrder(":orderId"), page: shopTrack },
];
