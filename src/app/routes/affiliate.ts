import { affiliatePaths } from "../../base/paths";
import { coming, type Row } from "./rows";

const extensionPage = coming("ExtensionPage");

export const AFFILIATE_ROUTES: Row[] = [
  { path: affiliatePaths.home, page: coming("AffiliateLandingPage") },
  { path: affiliatePaths.api, page: coming("AffiliateApiPage") },
  { path: affiliatePaths.affiliateExtension, page: coming("AffiliateExtensionPage") },
  { path: affiliatePaths.extension, page: extensionPage },
  { path: affiliatePaths.connectExtension, page: extensionPage },
];
