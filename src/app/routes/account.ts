/*
 * Ties the addresses of a customer's account, and of signing in, to the pages that open there.
 * Each row pairs a path with a page whose module is imported by a callback, so building the tables
 * loads none of the pages. The sign-in rows form a table of their own, which is spread into the
 * account table at its end.
 */
import { accountPaths, sitePaths } from "../../base/paths";
import { page, type Row } from "./rows";

/** Also used by the seller host. */
export const SIGN_IN_ROUTES: Row[] = [
  { path: accountPaths.signIn, page: page("SignInPage", () => import("../../account/SignInPage")) },
  {
    path: accountPaths.register,
    page: page("RegisterPage", () => import("../../account/RegisterPage")),
  },
];

/**
 * The array below reads this constant while the module loads, so it must stay above it. Code that
 * imports it gets the same page object as the account table, with no second import to keep in
 * step.
 */
export const messagesPage = page(
  "MessagesPage",
  () => import("../../chat/direct/messages/MessagesPage"),
);

/**
 * Paths that contain an id are functions. They are called here with a placeholder such as
 * ":orderId" in place of a real id, which gives a pattern for the router. The page receives the
 * value under that name, so renaming a placeholder means changing the page that reads it. The
 * wallet has two rows: `accountPaths.wallet` opens the wallet itself, and
 * `sitePaths.walletLanding` opens a separate landing page.
 */
export const ACCOUNT_ROUTES: Row[] = [
  {
    path: accountPaths.home,
    page: page("AccountOverviewPage", () => import("../../site/account-home/AccountOverviewPage")),
  },
  {
    path: accountPaths.orders,
    page: page("ShopOrdersListPage", () => import("../../shop/orders/ShopOrdersListPage")),
  },
  {
    path: accountPaths.order(":orderId"),
    page: page("ShopOrderDetailPage", () => import("../../shop/orders/ShopOrderDetailPage")),
  },
  {
    path: accountPaths.invoice(":orderId"),
    page: page("OrderInvoicePage", () => import("../../order/invoice/OrderInvoicePage")),
  },
  {
    path: accountPaths.bids,
    page: page("AuctionBidsPage", () => import("../../auction/bids/AuctionBidsPage")),
  },
  {
    path: accountPaths.deal(":orderId"),
    page: page("AuctionDealPage", () => import("../../auction/deal/AuctionDealPage")),
  },
  {
    path: accountPaths.selling,
    page: page("SellerListingsPage", () => import("../../auction/own-listings/SellerListingsPage")),
  },
  {
    path: accountPaths.wishlist,
    page: page("WishlistPage", () => import("../../shop/wishlist/WishlistPage")),
  },
  {
    path: accountPaths.addresses,
    page: page(
      "DeliveryAddressesPage",
      () => import("../../account/addresses/DeliveryAddressesPage"),
    ),
  },
  {
    path: accountPaths.wallet,
    page: page("WalletPage", () => import("../../account/wallet/WalletPage")),
  },
  {
    path: accountPaths.affiliate,
    page: page(
      "AffiliateDashboardPage",
      () => import("../../affiliate/dashboard/AffiliateDashboardPage"),
    ),
  },
  { path: accountPaths.messages, page: messagesPage },
  {
    path: accountPaths.notifications,
    page: page("NotificationsPage", () => import("../../account/notifications/NotificationsPage")),
  },
  {
    path: accountPaths.profile,
    page: page(
      "ProfileSettingsPage",
      () => import("../../account/profile-settings/ProfileSettingsPage"),
    ),
  },
  {
    path: accountPaths.quotes,
    page: page("ProxyRequestsListPage", () => import("../../proxy/quotes/ProxyRequestsListPage")),
  },
  {
    path: accountPaths.quote(":id"),
    page: page("ProxyQuoteDetailPage", () => import("../../proxy/quotes/ProxyQuoteDetailPage")),
  },
  {
    path: sitePaths.walletLanding,
    page: page("ZemWalletLanding", () => import("../../account/wallet-landing/ZemWalletLanding")),
  },
  ...SIGN_IN_ROUTES,
];
