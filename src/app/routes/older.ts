import { coming, type Row } from "./rows";

const trackPage = coming("ShopTrackV2");

export const OLDER_ROUTES: Row[] = [
  { path: "/checkout", page: coming("CheckoutV2") },
  { path: "/buy/:itemId", page: coming("BuyNowV2") },
  { path: "/order-confirmation/:orderNumber", page: coming("OrderConfirmationV2") },
  { path: "/track/:orderNumber", page: coming("OrderTrackV2") },
  { path: "/shop/track", page: trackPage },
  { path: "/shop/track/:orderId", page: trackPage },
  { path: "/consult", page: coming("ConsultV2") },
];
