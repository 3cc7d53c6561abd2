import type { ReactElement } from "react";
import { type RouteObject, useRoutes } from "react-router";
import { AdminLayout } from "../../console/frame/AdminLayout";
import { AdminContextProvider } from "../../staff/context";
import { AdminGuard } from "../../staff/guard";
import { RequireActiveStaff, RequireMaster, RequireSection } from "../../staff/page-guards";
import type { PermissionSection } from "../../staff/rules";
import { MOVED_CONSOLE_ROUTES } from "./moved";
import { elementOf, type Page, type PageRow, page, toRoutes } from "./rows";
import { notFoundRoute } from "./site";

/** Who may open a page: whoever may view a section of the console, the owners, or all its members. */
type Guard = PermissionSection | "master" | "active member";

type ConsoleRow = PageRow & { guard: Guard };

const comingPage = page("ComingConsolePage", () => import("../ComingConsolePage"));

const quoteStudio = page(
  "AdminQuoteStudioPage",
  () => import("../../console/customers/quote-studio/AdminQuoteStudioPage"),
);

const dailyItems = page(
  "DailyItemsAdmin",
  () => import("../../console/japan/daily-items/DailyItemsAdmin"),
);

const coming = (name: string): Page => ({ ...comingPage, name });

const behind = (guard: Guard, rows: PageRow[]): ConsoleRow[] =>
  rows.map((row) => ({ ...row, guard }));

/** The staff console's pages, below "/admin". */
export const CONSOLE_ROUTES: ConsoleRow[] = [
  ...behind("dashboard", [
    {
      path: "",
      page: page("CommandCenter", () => import("../../console/all/dashboard/CommandCenter")),
    },
  ]),
  ...behind("marketplace", [
    { path: "marketplace/auctions", page: coming("AdminAuctionModerationPage") },
    { path: "marketplace/seller-stores", page: coming("AdminSellerStoresPage") },
    { path: "marketplace/products", page: coming("AdminShopModerationPage") },
    {
      path: "marketplace/orders",
      page: page("AdminOrdersPage", () => import("../../console/orders/board/AdminOrdersPage")),
    },
    {
      path: "marketplace/orders/:id",
      page: page(
        "AdminOrderDetailPage",
        () => import("../../console/orders/order-page/AdminOrderDetailPage"),
      ),
    },
    {
      path: "marketplace/all-orders",
      page: page(
        "AdminAllOrdersPage",
        () => import("../../console/orders/all-orders/AdminAllOrdersPage"),
      ),
    },
    { path: "marketplace/customers", page: coming("AdminCustomersPage") },
    { path: "marketplace/customers/:key", page: coming("AdminCustomerPage") },
    { path: "search", page: coming("AdminSearchPage") },
    { path: "moderation", page: coming("AdminModerationPage") },
    { path: "marketplace/seller-health", page: coming("AdminSellerHealthPage") },
    { path: "marketplace/reports", page: coming("AdminReportsPage") },
    { path: "marketplace/funnel", page: coming("SalesFunnel") },
    {
      path: "marketplace/cod",
      page: page(
        "AdminCodDeskPage",
        () => import("../../console/orders/cod-desk/AdminCodDeskPage"),
      ),
    },
    {
      path: "marketplace/proxy-requests",
      page: page(
        "AdminProxyRequestsPage",
        () => import("../../console/japan/proxy-requests/AdminProxyRequestsPage"),
      ),
    },
    {
      path: "marketplace/quote-leads",
      page: page(
        "AdminQuoteLeadsPage",
        () => import("../../console/customers/quote-leads/AdminQuoteLeadsPage"),
      ),
    },
    {
      path: "marketplace/bid-requests",
      page: page(
        "AdminBidRequestsPage",
        () => import("../../console/japan/bid-requests/AdminBidRequestsPage"),
      ),
    },
    { path: "marketplace/affiliates", page: coming("AdminAffiliatesPage") },
    { path: "marketplace/wallet", page: coming("AdminWalletPage") },
    { path: "marketplace/quotation", page: quoteStudio },
    { path: "marketplace/quotation/:id", page: quoteStudio },
    { path: "marketplace/chat-order", page: coming("AdminChatOrderPage") },
    { path: "marketplace/chat-orders", page: coming("AdminChatOrdersPage") },
    {
      path: "marketplace/to-buy",
      page: page("AdminToBuyPage", () => import("../../console/orders/to-buy/AdminToBuyPage")),
    },
    {
      path: "marketplace/bangladesh",
      page: page(
        "AdminBdDeskPage",
        () => import("../../console/orders/bangladesh/AdminBdDeskPage"),
      ),
    },
    {
      path: "marketplace/price-watch",
      page: page(
        "AdminPriceWatchPage",
        () => import("../../console/japan/price-watch/AdminPriceWatchPage"),
      ),
    },
    { path: "marketplace/sellers", page: coming("AdminSellerApplicationsPage") },
    { path: "marketplace/analytics", page: coming("AdminAnalyticsPage") },
  ]),
  ...behind("products", [
    { path: "daily-items", page: dailyItems },
    { path: "products", page: dailyItems },
  ]),
  ...behind("orders", [{ path: "orders", page: coming("OrdersAdmin") }]),
  ...behind("quotations", [{ path: "quotation", page: coming("QuotationAdmin") }]),
  ...behind("pricing", [{ path: "pricing", page: coming("PricingTiers") }]),
  ...behind("hero", [
    {
      path: "hero",
      page: page(
        "AdminBannersPage",
        () => import("../../console/catalog/banners/AdminBannersPage"),
      ),
    },
  ]),
  ...behind("marketing", [
    { path: "marketing", page: coming("MarketingAdmin") },
    { path: "stories", page: coming("StoriesAdmin") },
  ]),
  ...behind("social", [{ path: "social", page: coming("SocialAdmin") }]),
  ...behind("messenger", [
    { path: "messenger", page: coming("MessengerAdmin") },
    { path: "inbox", page: coming("AdminInboxPage") },
    { path: "inbox/knowledge", page: coming("AdminInboxKnowledgePage") },
    { path: "inbox/overview", page: coming("AdminInboxOverviewPage") },
  ]),
  ...behind("chats", [{ path: "chats", page: coming("ChatsAdmin") }]),
  ...behind("reviews", [{ path: "reviews", page: coming("ReviewsAdmin") }]),
  ...behind("requests", [{ path: "requests", page: coming("ProductRequestsAdmin") }]),
  ...behind("support", [{ path: "support", page: coming("SupportAdmin") }]),
  ...behind("active member", [
    {
      path: "my-workspace",
      page: page("MyWorkspace", () => import("../../console/settings/workspace/MyWorkspace")),
    },
  ]),
  ...behind("master", [
    {
      path: "marketplace/returns",
      page: page(
        "AdminReturnsPage",
        () => import("../../console/orders/returns-desk/AdminReturnsPage"),
      ),
    },
    { path: "marketplace/coupons", page: coming("AdminCouponsPage") },
    { path: "marketplace/payouts", page: coming("AdminSellerPayoutsPage") },
    {
      path: "marketplace/admins",
      page: page(
        "AdminMasterUsersPage",
        () => import("../../console/settings/admins/AdminMasterUsersPage"),
      ),
    },
    {
      path: "master-settings",
      page: page(
        "AdminMasterSettingsPage",
        () => import("../../console/settings/master-settings/AdminMasterSettingsPage"),
      ),
    },
    { path: "users", page: coming("UsersManagement") },
    { path: "settings", page: coming("Settings") },
    { path: "notifications", page: coming("Notifications") },
    { path: "audit-logs", page: coming("AuditLogs") },
    { path: "shop-orders", page: coming("ShopOrders") },
    { path: "finance/tali-khata", page: coming("AdminTaliKhataPage") },
    {
      path: "team",
      page: page("TeamAdmin", () => import("../../console/settings/team/TeamAdmin")),
    },
    {
      path: "activity-log",
      page: page(
        "ActivityLogAdmin",
        () => import("../../console/settings/activity-log/ActivityLogAdmin"),
      ),
    },
    {
      path: "team-activity",
      page: page("TeamActivity", () => import("../../console/settings/team-activity/TeamActivity")),
    },
  ]),
];

function guarded({ guard, ...row }: ConsoleRow): ReactElement {
  const element = elementOf(row);
  if (guard === "master") return <RequireMaster>{element}</RequireMaster>;
  if (guard === "active member") return <RequireActiveStaff>{element}</RequireActiveStaff>;
  return <RequireSection section={guard}>{element}</RequireSection>;
}

const routes: RouteObject[] = [
  {
    element: (
      <AdminGuard>
        <AdminContextProvider>
          <AdminLayout />
        </AdminContextProvider>
      </AdminGuard>
    ),
    children: [
      ...CONSOLE_ROUTES.map((row) => ({ path: row.path, element: guarded(row) })),
      ...toRoutes(MOVED_CONSOLE_ROUTES),
    ],
  },
  ...toRoutes([notFoundRoute]),
];

export const Console = () => useRoutes(routes);
