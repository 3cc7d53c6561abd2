import { coming, type Row } from "./rows";

const extensionPage = coming("ExtensionPage");

export const AFFILIATE_ROUTES: Row[] = [
  { path: "/affiliate", page: coming("AffiliateLandingPage") },
  { path: "/affiliate/api", page: coming("AffiliateApiPage") },
  { path: "/affiliate/extension", page: coming("AffiliateExtensionPage") },
  { path: "/extension", page: extensionPage },
  { path: "/extension/connect", page: extensionPage },
];
