/*
 * Gives every page name of the staff console the module that draws it. Paths and access rights are
 * absent here: `console.tsx` walks through the entries, hands each key to `routeOf` for those two,
 * and uses the value as the page. The `Record` type keeps both sides in step, because a name in
 * `LoadedPage` without an entry, or an entry without such a name, fails the type check. The
 * imports sit in callbacks, so building the map loads none of the console's pages. Two pages are
 * declared ahead of the map because each of them serves two names.
 */
import type { LoadedPage } from "../../console/pages";
import { type Page, page } from "./rows";

/**
 * Serves both `quotations` and `quotation`. The two keys hold the same object, yet they become two
 * routes: `console.tsx` works by key, so it calls `routeOf("quotations")` and
 * `routeOf("quotation")`, and each result brings its own path and access. The component must
 * therefore cope with both addresses. The declaration has to stay above `CONSOLE_PAGES`, since the
 * object reads it as soon as the module loads, and a `const` that is read before its declaration
 * throws.
 */
const quoteStudio = page(
  "AdminQuoteStudioPage",
  () => import("../../console/customers/quote-studio/AdminQuoteStudioPage"),
);

/**
 * Serves `dailyItems` and `olderProducts`, again as two routes with one component. In the map the
 * first is written in shorthand, so the name of this constant is also the key that goes to
 * `routeOf`. Renaming the constant alone would rename the key too, and the type check would then
 * report `dailyItems` as absent. To give `olderProducts` a page of its own, change that entry and
 * leave this constant as it is.
 */
const dailyItems = page(
  "DailyItemsAdmin",
  () => import("../../console/japan/daily-items/DailyItemsAdmin"),
);

/**
 * The module of each page of the staff console. Empty lines separate the pages, so that changes
 * to neighbouring lines don't conflict.
 */
export const CONSOLE_PAGES: Record<LoadedPage, Page> = {
  home: page("CommandCenter", () => import("../../console/all/dashboard/CommandCenter")),

  allOrders: page(
    "AdminAllOrdersPage",
    () => import("../../console/orders/all-orders/AdminAllOrdersPage"),
  ),

  orders: page("AdminOrdersPage", () => import("../../console/orders/board/AdminOrdersPage")),

  order: page(
    "AdminOrderDetailPage",
    () => import("../../console/orders/order-page/AdminOrderDetailPage"),
  ),

  toBuy: page("AdminToBuyPage", () => import("../../console/orders/to-buy/AdminToBuyPage")),

  bangladesh: page(
    "AdminBdDeskPage",
    () => import("../../console/orders/bangladesh/AdminBdDeskPage"),
  ),

  cashOnDelivery: page(
    "AdminCodDeskPage",
    () => import("../../console/orders/cod-desk/AdminCodDeskPage"),
  ),

  proxyRequests: page(
    "AdminProxyRequestsPage",
    () => import("../../console/japan/proxy-requests/AdminProxyRequestsPage"),
  ),

  newChatOrder: page(
    "AdminChatOrderPage",
    () => import("../../console/customers/new-chat-order/AdminChatOrderPage"),
  ),

  quoteLeads: page(
    "AdminQuoteLeadsPage",
    () => import("../../console/customers/quote-leads/AdminQuoteLeadsPage"),
  ),

  chatOrders: page(
    "AdminChatOrdersPage",
    () => import("../../console/customers/chat-order-drafts/AdminChatOrdersPage"),
  ),

  bidRequests: page(
    "AdminBidRequestsPage",
    () => import("../../console/japan/bid-requests/AdminBidRequestsPage"),
  ),

  auctions: page(
    "AdminAuctionModerationPage",
    () => import("../../console/catalog/lot-review/AdminAuctionModerationPage"),
  ),

  inbox: page("AdminInboxPage", () => import("../../console/customers/inbox/AdminInboxPage")),

  customers: page(
    "AdminCustomersPage",
    () => import("../../console/customers/customer-list/AdminCustomersPage"),
  ),

  customer: page(
    "AdminCustomerPage",
    () => import("../../console/customers/customer-page/AdminCustomerPage"),
  ),

  reports: page("AdminReportsPage", () => import("../../console/money/reports/AdminReportsPage")),

  funnel: page("SalesFunnel", () => import("../../console/money/funnel/SalesFunnel")),

  taliKhata: page(
    "AdminTaliKhataPage",
    () => import("../../console/money/ledger/AdminTaliKhataPage"),
  ),

  affiliates: page(
    "AdminAffiliatesPage",
    () => import("../../console/money/affiliates/AdminAffiliatesPage"),
  ),

  wallet: page("AdminWalletPage", () => import("../../console/money/wallet/AdminWalletPage")),

  dailyItems,

  olderProducts: dailyItems,

  shopProducts: page(
    "AdminShopModerationPage",
    () => import("../../console/catalog/product-review/AdminShopModerationPage"),
  ),

  masterSettings: page(
    "AdminMasterSettingsPage",
    () => import("../../console/settings/master-settings/AdminMasterSettingsPage"),
  ),

  returns: page(
    "AdminReturnsPage",
    () => import("../../console/orders/returns-desk/AdminReturnsPage"),
  ),

  priceWatch: page(
    "AdminPriceWatchPage",
    () => import("../../console/japan/price-watch/AdminPriceWatchPage"),
  ),

  quotations: quoteStudio,

  quotation: quoteStudio,

  payouts: page(
    "AdminSellerPayoutsPage",
    () => import("../../console/money/payouts/AdminSellerPayoutsPage"),
  ),

  coupons: page("AdminCouponsPage", () => import("../../console/money/coupons/AdminCouponsPage")),

  analytics: page(
    "AdminAnalyticsPage",
    () => import("../../console/money/analytics/AdminAnalyticsPage"),
  ),

  search: page("AdminSearchPage", () => import("../../console/customers/search/AdminSearchPage")),

  inboxOverview: page(
    "AdminInboxOverviewPage",
    () => import("../../console/customers/overview/AdminInboxOverviewPage"),
  ),

  inboxKnowledge: page(
    "AdminInboxKnowledgePage",
    () => import("../../console/customers/knowledge/AdminInboxKnowledgePage"),
  ),

  support: page("SupportAdmin", () => import("../../console/customers/support/SupportAdmin")),

  moderation: page(
    "AdminModerationPage",
    () => import("../../console/customers/moderation/AdminModerationPage"),
  ),

  productRequests: page(
    "ProductRequestsAdmin",
    () => import("../../console/customers/product-requests/ProductRequestsAdmin"),
  ),

  chats: page("ChatsAdmin", () => import("../../console/customers/website-chats/ChatsAdmin")),

  messenger: page("MessengerAdmin", () => import("../../console/older/messenger/MessengerAdmin")),

  sellerApplications: page(
    "AdminSellerApplicationsPage",
    () => import("../../console/catalog/seller-applications/AdminSellerApplicationsPage"),
  ),

  sellerStores: page(
    "AdminSellerStoresPage",
    () => import("../../console/catalog/seller-stores/AdminSellerStoresPage"),
  ),

  sellerHealth: page(
    "AdminSellerHealthPage",
    () => import("../../console/catalog/seller-health/AdminSellerHealthPage"),
  ),

  banners: page("AdminBannersPage", () => import("../../console/catalog/banners/AdminBannersPage")),

  marketing: page(
    "MarketingAdmin",
    () => import("../../console/catalog/marketing/offers/MarketingAdmin"),
  ),

  stories: page("StoriesAdmin", () => import("../../console/catalog/stories/StoriesAdmin")),

  social: page("SocialAdmin", () => import("../../console/catalog/marketing/social/SocialAdmin")),

  notifications: page(
    "Notifications",
    () => import("../../console/catalog/marketing/broadcasts/Notifications"),
  ),

  team: page("TeamAdmin", () => import("../../console/settings/team/TeamAdmin")),

  admins: page(
    "AdminMasterUsersPage",
    () => import("../../console/settings/admins/AdminMasterUsersPage"),
  ),

  teamActivity: page(
    "TeamActivity",
    () => import("../../console/settings/team-activity/TeamActivity"),
  ),

  myWorkspace: page("MyWorkspace", () => import("../../console/settings/workspace/MyWorkspace")),

  pricingTiers: page("PricingTiers", () => import("../../console/older/pricing/PricingTiers")),

  settings: page("Settings", () => import("../../console/older/settings/Settings")),

  auditLogs: page("AuditLogs", () => import("../../console/older/audit-log/AuditLogs")),

  activityLog: page(
    "ActivityLogAdmin",
    () => import("../../console/settings/activity-log/ActivityLogAdmin"),
  ),

  users: page("UsersManagement", () => import("../../console/older/users/UsersManagement")),

  reviews: page("ReviewsAdmin", () => import("../../console/older/reviews/ReviewsAdmin")),

  olderShopOrders: page("ShopOrders", () => import("../../console/older/shop-orders/ShopOrders")),

  olderOrders: page("OrdersAdmin", () => import("../../console/older/picks-orders/OrdersAdmin")),

  olderQuotations: page(
    "QuotationAdmin",
    () => import("../../console/older/quotations/QuotationAdmin"),
  ),
};
