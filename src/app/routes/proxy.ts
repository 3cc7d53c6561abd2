import { coming, page, type Row } from "./rows";

export const PROXY_ROUTES: Row[] = [
  { path: "/zavovado", page: coming("ProxyLandingPage") },
  { path: "/zavovado/request", page: coming("ProxyRequestPage") },
  { path: "/zavovado/requests/:id", page: coming("ProxyRequestReceivedPage") },
  { path: "/zavovado/quote/:id", page: coming("ProxyQuotePage") },
  { path: "/picks", page: coming("DailyItemsBrowse") },
  { path: "/item/:id", page: coming("DailyItemDetail") },
  {
    path: "/o/:token",
    page: page("ChatOrderPage", () => import("../../order/ChatOrderPage")),
  },
  {
    path: "/track-order",
    page: page("PublicOrderTrackingPage", () => import("../../order/PublicOrderTrackingPage")),
  },
];
