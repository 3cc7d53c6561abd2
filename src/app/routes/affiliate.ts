/*
 * Connects the affiliate addresses with their pages, whose modules are imported when a callback
 * runs and not when the table is built.
 */
import { affiliatePaths } from "../../base/paths";
import { page, type Row } from "./rows";

/**
 * `affiliateExtension` and `extension` are different addresses with different pages, although both
 * modules lie in the same folder. Take care not to swap them.
 */
export const AFFILIATE_ROUTES: Row[] = [
  {
    path: affiliatePaths.home,
    page: page(
      "AffiliateLandingPage",
      () => import("../../affiliate/landing/AffiliateLandingPage"),
    ),
  },
  {
    path: affiliatePaths.api,
    page: page("AffiliateApiPage", () => import("../../affiliate/api/AffiliateApiPage")),
  },
  {
    path: affiliatePaths.affiliateExtension,
    page: page(
      "AffiliateExtensionPage",
      () => import("../../affiliate/extension/AffiliateExtensionPage"),
    ),
  },
  {
    path: affiliatePaths.extension,
    page: page("ExtensionPage", () => import("../../affiliate/extension/ExtensionPage")),
  },
  {
    path: affiliatePaths.connectExtension,
    page: page(
      "ExtensionConnectPage",
      () => import("../../affiliate/extension/ExtensionConnectPage"),
    ),
  },
];
