/*
 * Supplies the general pages of the main site, its home route, a development-only catalogue and
 * the fallback for unknown addresses. The home route is a function because its page depends on the
 * host: a service's sub-host gets that service's page, with the service passed as a prop. The
 * remaining rows are fixed lists. The fallback can stand anywhere in a table, since React Router
 * ranks "*" below more specific patterns, and rowOf keeps it as a candidate for every path.
 */
import { sitePaths } from "../../base/paths";
import type { ServiceKind } from "../../base/services";
import { page, type Row } from "./rows";

/**
 * Used when homeRoute gets null, and drawn without extra props.
 */
const home = page("ZemoraV4Home", () => import("../../site/home/ZemoraV4Home"));
/**
 * Learns its service in two ways: homeRoute("proxy") passes the prop site: "proxy", while the
 * address from sitePaths.service carries it as the ":kind" parameter and passes no prop. A change
 * to the component has to keep both working.
 */
const serviceHome = page("ServiceHome", () => import("../../site/service-home/ServiceHome"));

/** The home page: a service's own on its sub-host, the main one elsewhere. */
export const homeRoute = (site: ServiceKind | null): Row =>
  site
    ? { path: sitePaths.home, page: serviceHome, props: { site } }
    : { path: sitePaths.home, page: home };

/**
 * Blog posts and stories share the beginning "/blog" without clashing, as they differ in length:
 * "/blog/x1" fits the pattern with ":slug", and "/blog/delivered/x1" fits the one with ":id". A
 * parameter matches exactly one segment, so a post's slug cannot contain a slash.
 */
export const SITE_ROUTES: Row[] = [
  { path: sitePaths.service(":kind"), page: serviceHome },
  {
    path: sitePaths.search,
    page: page("SearchResultsPage", () => import("../../site/search/SearchResultsPage")),
  },
  {
    path: sitePaths.help,
    page: page("HelpCenterPage", () => import("../../site/help/HelpCenterPage")),
  },
  {
    path: sitePaths.download,
    page: page("DownloadAppPage", () => import("../../site/download/DownloadAppPage")),
  },
  { path: sitePaths.about, page: page("AboutV2", () => import("../../site/pages/AboutV2")) },
  {
    path: sitePaths.howItWorks,
    page: page("HowItWorksV2", () => import("../../site/pages/HowItWorksV2")),
  },
  { path: sitePaths.pricing, page: page("PricingV2", () => import("../../site/pages/PricingV2")) },
  {
    path: sitePaths.contact,
    page: page("ContactV2", () => import("../../site/contact/ContactV2")),
  },
  {
    path: sitePaths.consult,
    page: page("ConsultV2", () => import("../../site/consult/ConsultV2")),
  },
  { path: sitePaths.company, page: page("CompanyV2", () => import("../../site/pages/CompanyV2")) },
  { path: sitePaths.faq, page: page("FaqV2", () => import("../../site/help/FaqV2")) },
  {
    path: sitePaths.prohibited,
    page: page("ProhibitedItemsV2", () => import("../../site/legal/ProhibitedItemsV2")),
  },
  {
    path: sitePaths.privacy,
    page: page("PrivacyPolicyV2", () => import("../../site/legal/PrivacyPolicyV2")),
  },
  {
    path: sitePaths.disclosure,
    page: page("TokushoV2", () => import("../../site/legal/TokushoV2")),
  },
  { path: sitePaths.terms, page: page("TermsV2", () => import("../../site/legal/TermsV2")) },
  {
    path: sitePaths.refundPolicy,
    page: page("RefundPolicyV2", () => import("../../site/legal/RefundPolicyV2")),
  },
  {
    path: sitePaths.cancellationPolicy,
    page: page("CancellationPolicyV2", () => import("../../site/legal/CancellationPolicyV2")),
  },
  {
    path: sitePaths.shippingPolicy,
    page: page("ShippingPolicyV2", () => import("../../site/legal/ShippingPolicyV2")),
  },
  {
    path: sitePaths.unsubscribe,
    page: page("UnsubscribeV2", () => import("../../site/unsubscribe/UnsubscribeV2")),
  },
  {
    path: sitePaths.reviews,
    page: page("ReviewsPage", () => import("../../site/reviews/ReviewsPage")),
  },
  { path: sitePaths.blog, page: page("BlogV2", () => import("../../site/blog/BlogV2")) },
  {
    path: sitePaths.blogPost(":slug"),
    page: page("BlogPostV2", () => import("../../site/blog/BlogPostV2")),
  },
  {
    path: sitePaths.story(":id"),
    page: page("StoryPage", () => import("../../site/stories/StoryPage")),
  },
];

/** A catalogue of the staff console's components, only in development. */
export const KIT_ROUTES: Row[] = import.meta.env.DEV
  ? [{ path: "/kit", page: page("KitPage", () => import("../../staff/kit/KitPage")) }]
  : [];

/** Matches every address without a page. */
export const notFoundRoute: Row = {
  path: "*",
  page: page("NotFound", () => import("../NotFound")),
};
