import { proxyPaths, sitePaths } from "../../base/paths";
import { coming, page, type Row } from "./rows";

export const PROXY_ROUTES: Row[] = [
  { path: proxyPaths.home, page: coming("ProxyLandingPage") },
  { path: proxyPaths.request, page: coming("ProxyRequestPage") },
  { path: proxyPaths.requestReceived(":id"), page: coming("ProxyRequestReceivedPage") },
  { path: proxyPaths.quote(":id"), page: coming("ProxyQuotePage") },
  { path: proxyPaths.picks, page: coming("DailyItemsBrowse") },
  { path: proxyPaths.pick(":id"), page: coming("DailyItemDetail") },
  {
    path: sitePaths.chatOrder(":token"),
    page: page("ChatOrderPage", () => import("../../order/chat-order/ChatOrderPage")),
  },
  {
    path: sitePaths.trackOrder,
    page: page(
      "PublicOrderTrackingPage",
      () => import("../../order/tracking/PublicOrderTrackingPage"),
    ),
  },
];
