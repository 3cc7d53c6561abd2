import { olderPaths } from "../../base/paths";
import { coming, type Row } from "./rows";

const trackPage = coming("ShopTrackV2");

export const OLDER_ROUTES: Row[] = [
  { path: olderPaths.checkout, page: coming("CheckoutV2") },
  { path: olderPaths.buyNow(":itemId"), page: coming("BuyNowV2") },
  { path: olderPaths.orderConfirmation(":orderNumber"), page: coming("OrderConfirmationV2") },
  { path: olderPaths.trackOrder(":orderNumber"), page: coming("OrderTrackV2") },
  { path: olderPaths.shopTrack, page: trackPage },
  { path: olderPaths.shopTrackOrder(":orderId"), page: trackPage },
];
