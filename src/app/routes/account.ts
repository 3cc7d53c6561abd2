import { coming, page, type Row } from "./rows";

/** The seller host has these too. */
export const SIGN_IN_ROUTES: Row[] = [
  { path: "/sign-in", page: page("SignInPage", () => import("../SignInPage")) },
  { path: "/register", page: page("RegisterPage", () => import("../RegisterPage")) },
];
export const messagesPage = coming("MessagesPage");

export const ACCOUNT_ROUTES: Row[] = [
  { path: "/account", page: coming("AccountOverviewPage") },
  { path: "/account/orders", page: coming("ShopOrdersListPage") },
  { path: "/account/orders/:orderId", page: coming("ShopOrderDetailPage") },
  { path: "/account/orders/:orderId/invoice", page: coming("OrderInvoicePage") },
  { path: "/account/bids", page: coming("AuctionBidsPage") },
  { path: "/account/bids/:orderId", page: coming("AuctionDealPage") },
  { path: "/account/selling", page: coming("SellerListingsPage") },
  { path: "/account/wishlist", page: coming("WishlistPage") },
  { path: "/account/addresses", page: coming("DeliveryAddressesPage") },
  { path: "/account/wallet", page: coming("WalletPage") },
  { path: "/account/affiliate", page: coming("AffiliateDashboardPage") },
  { path: "/account/messages", page: messagesPage },
  { path: "/account/notifications", page: coming("NotificationsPage") },
  { path: "/account/profile", page: coming("ProfileSettingsPage") },
  { path: "/account/quotes", page: coming("ProxyRequestsListPage") },
  { path: "/account/quotes/:id", page: coming("ProxyQuoteDetailPage") },
  { path: "/zemwallet", page: coming("ZemWalletLanding") },
  ...SIGN_IN_ROUTES,
];
