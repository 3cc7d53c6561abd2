/*
 * Maps the addresses of the proxy service, the daily picks, chat orders and public order tracking
 * to pages that load on demand. Each row takes its pattern from the shared path helpers, so links
 * and routes stay in step when an address changes.
 */
import { proxyPaths, sitePaths } from "../../base/paths";
import { page, type Row } from "./rows";

/**
 * The order of the rows carries no priority between a fixed path and one with a parameter: React
 * Router ranks patterns by how specific they are.
 */
export const PROXY_ROUTES: Row[] = [
  {
    path: proxyPaths.home,
    page: page("ProxyLandingPage", () => import("../../proxy/landing/ProxyLandingPage")),
  },
  {
    path: proxyPaths.request,
    page: page("ProxyRequestPage", () => import("../../proxy/request-page/ProxyRequestPage")),
  },
  {
    path: proxyPaths.requestReceived(":id"),
    page: page(
      "ProxyRequestReceivedPage",
      () => import("../../proxy/quotes/ProxyRequestReceivedPage"),
    ),
  },
  {
    path: proxyPaths.quote(":id"),
    page: page("ProxyQuotePage", () => import("../../quotation/quotation-page/ProxyQuotePage")),
  },
  {
    path: proxyPaths.picks,
    page: page("DailyItemsBrowse", () => import("../../picks/browse/DailyItemsBrowse")),
  },
  {
    path: proxyPaths.pick(":id"),
    page: page("DailyItemDetail", () => import("../../picks/item/DailyItemDetail")),
  },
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
