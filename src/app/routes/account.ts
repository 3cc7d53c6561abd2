import { coming, type Page, page, type Row } from "./rows";

/** The seller host has these too. */
export const SIGN_IN_ROUTES: Row[] = [
  { path: "/sign-in", page: page("SignInPage", () => import("../../account/SignInPage")) },
  { path: "/register", page: page("RegisterPage", () => import("../../account/RegisterPage")) },
];

const comingAccountPage = page("ComingAccountPage", () => import("../ComingAccountPage"));

/** A page of the account that is still to be built. */
const comingAccount = (name: string): Page => ({ ...comingAccountPage, name });

export const messagesPage = comingAccount("MessagesPage");

export const ACCOUNT_ROUTES: Row[] = [
  { path: "/account", page: comingAccount("AccountOverviewPage") },
  {
    path: "/account/orders",
    page: page("ShopOrdersListPage", () => import("../../order/ShopOrdersListPage")),
  },
  {
    path: "/account/orders/:orderId",
    page: page("ShopOrderDetailPage", () => import("../../order/ShopOrderDetailPage")),
  },
  {
    path: "/account/orders/:orderId/invoice",
    page: page("OrderInvoicePage", () => import("../../order/OrderInvoicePage")),
  },
  { path: "/account/bids", page: comingAccount("AuctionBidsPage") },
  { path: "/account/bids/:orderId", page: comingAccount("AuctionDealPage") },
  { path: "/account/selling", page: comingAccount("SellerListingsPage") },
  {
    path: "/account/wishlist",
    page: page("WishlistPage", () => import("../../shop/WishlistPage")),
  },
  { path: "/account/addresses", page: comingAccount("DeliveryAddressesPage") },
  { path: "/account/wallet", page: comingAccount("WalletPage") },
  { path: "/account/affiliate", page: comingAccount("AffiliateDashboardPage") },
  { path: "/account/messages", page: messagesPage },
  { path: "/account/notifications", page: comingAccount("NotificationsPage") },
  { path: "/account/profile", page: comingAccount("ProfileSettingsPage") },
  { path: "/account/quotes", page: comingAccount("ProxyRequestsListPage") },
  { path: "/account/quotes/:id", page: comingAccount("ProxyQuoteDetailPage") },
  { path: "/zemwallet", page: coming("ZemWalletLanding") },
  ...SIGN_IN_ROUTES,
];
