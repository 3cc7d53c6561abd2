import type { ServiceKind } from "../../base/services";
import { coming, page, type Row } from "./rows";

const serviceHome = page("ServiceHome", () => import("../../shop/ServiceHome"));

/** The home of a service on its own sub-host, of the whole site elsewhere. */
export const homeRoute = (site: ServiceKind | null): Row =>
  site
    ? { path: "/", page: serviceHome, props: { site } }
    : { path: "/", page: coming("ZemoraV4Home") };

export const SITE_ROUTES: Row[] = [
  { path: "/svc/:kind", page: serviceHome },
  {
    path: "/zem-search",
    page: page("SearchResultsPage", () => import("../../shop/SearchResultsPage")),
  },
  { path: "/help-center", page: coming("HelpCenterPage") },
  { path: "/download", page: coming("DownloadAppPage") },
  { path: "/about", page: coming("AboutV2") },
  { path: "/how-it-works", page: coming("HowItWorksV2") },
  { path: "/pricing", page: coming("PricingV2") },
  { path: "/contact", page: coming("ContactV2") },
  { path: "/company", page: coming("CompanyV2") },
  { path: "/faq", page: coming("FaqV2") },
  { path: "/prohibited", page: coming("ProhibitedItemsV2") },
  { path: "/privacy", page: coming("PrivacyPolicyV2") },
  { path: "/tokusho", page: coming("TokushoV2") },
  { path: "/terms", page: coming("TermsV2") },
  { path: "/refund-policy", page: coming("RefundPolicyV2") },
  { path: "/cancellation-policy", page: coming("CancellationPolicyV2") },
  { path: "/shipping-policy", page: coming("ShippingPolicyV2") },
  { path: "/unsubscribe", page: coming("UnsubscribeV2") },
  { path: "/reviews", page: page("ReviewsPage", () => import("../../order/ReviewsPage")) },
  { path: "/blog", page: coming("BlogV2") },
  { path: "/blog/:slug", page: coming("BlogPostV2") },
  { path: "/blog/delivered/:id", page: coming("StoryPage") },
];

/** Every piece of the staff kit on one page, for those who build the console. */
export const KIT_ROUTES: Row[] = import.meta.env.DEV
  ? [{ path: "/kit", page: page("KitPage", () => import("../../staff/kit/KitPage")) }]
  : [];

/** Answers every address that no other row names. */
export const notFoundRoute: Row = {
  path: "*",
  page: page("NotFound", () => import("../NotFound")),
};
