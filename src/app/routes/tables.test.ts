// @vitest-environment jsdom

import { describe, expect, it } from "vitest";
import { ADMIN_NAV_GROUPS } from "../../console/frame/navigation";
import { CONSOLE_ROUTES } from "./console";
import { type Row, rowOf } from "./rows";
import { mainRoutes, SELLER_HOST_ROUTES } from "./tables";

/**
 * Reduces a lookup to a word that can be compared: the page's export name, or "redirect" for a row
 * that holds a redirect element. A path that matches no row gives "redirect" too.
 */
const pageAt = (rows: Row[], path: string) => {
  // Uses the same lookup as fetchPage, which first narrows the rows by their first segment and
  // then lets React Router choose. The first segments are compared as plain text, so a row must
  // begin with a fixed word or "*" to be a candidate; a pattern such as "/:id" would be filtered
  // out.
  const row = rowOf(rows, path);
  // Only the name is read. The page's load function is not called, so no page module is imported
  // by a lookup.
  return row && "page" in row ? row.page.name : "redirect";
};

/**
 * Keys are concrete addresses, with "x1" standing where a pattern has a parameter, and values are
 * the names given to page. Several entries guard the ranking: "/seller/orders/detail-preview" must
 * beat the order pattern, and "/admin/accept-invite" must not fall to the console, which answers
 * for "/admin/orders". "/DEVIVOR/Products/Abc/" checks that neither capitals nor a trailing slash
 * matter: firstPart lowers the first segment to "devivor", and React Router ignores case by
 * default.
 */
const MAIN_PAGES = {
  "/": "ZemoraV4Home",
  "/svc/x1": "ServiceHome",
  "/zem-search": "SearchResultsPage",
  "/help-center": "HelpCenterPage",
  "/devivor": "ShopCatalogPage",
  "/devivor/categories": "AllCategoriesPage",
  "/devivor/category/x1": "ShopCategoryPage",
  "/devivor/category/x1/x1": "ShopCategoryPage",
  "/devivor/products/x1": "ShopProductDetailPage",
  "/devivor/cart": "RealShopCartPage",
  "/devivor/checkout": "RealShopCheckoutPage",
  "/devivor/order-placed": "ShopOrderPlacedPage",
  "/devivor/storefront-preview": "PublicStorefrontPage",
  "/store/x1": "PublicStorefrontPage",
  "/zavovado": "ProxyLandingPage",
  "/zavovado/request": "ProxyRequestPage",
  "/zavovado/requests/x1": "ProxyRequestReceivedPage",
  "/zavovado/quote/x1": "ProxyQuotePage",
  "/picks": "DailyItemsBrowse",
  "/item/x1": "DailyItemDetail",
  "/o/x1": "ChatOrderPage",
  "/track-order": "PublicOrderTrackingPage",
  "/rudezizuze": "AuctionCatalogPage",
  "/rudezizuze/items/x1": "AuctionDetailPage",
  "/rudezizuze/seller/x1": "AuctionSellerPage",
  "/rudezizuze/ratings/x1": "AuctionRatingsPage",
  "/rudezizuze/sell": "CreateListingPage",
  "/rudezizuze/japan": "ZemBidPage",
  "/rudezizuze/japan/x1": "ZemBidDetailPage",
  "/rudezizuze/japan/lot/x1": "ZemBidLotPage",
  "/deal-alerts": "DealAlertsPage",
  "/account": "AccountOverviewPage",
  "/account/orders": "ShopOrdersListPage",
  "/account/orders/x1": "ShopOrderDetailPage",
  "/account/orders/x1/invoice": "OrderInvoicePage",
  "/account/bids": "AuctionBidsPage",
  "/account/bids/x1": "AuctionDealPage",
  "/account/selling": "SellerListingsPage",
  "/account/wishlist": "WishlistPage",
  "/account/addresses": "DeliveryAddressesPage",
  "/account/wallet": "WalletPage",
  "/account/affiliate": "AffiliateDashboardPage",
  "/account/messages": "MessagesPage",
  "/account/notifications": "NotificationsPage",
  "/account/profile": "ProfileSettingsPage",
  "/account/quotes": "ProxyRequestsListPage",
  "/account/quotes/x1": "ProxyQuoteDetailPage",
  "/seller-welcome": "SellerWelcomePage",
  "/devivor/sell": "SellerOnboardingPage",
  "/apply": "SellerOnboardingPage",
  "/seller": "SellerDashboardPage",
  "/seller/products": "SellerProductsPage",
  "/seller/products/new": "SellerProductEditorPage",
  "/seller/products/bulk": "SellerBulkUploadPage",
  "/seller/products/add-from-link": "SellerAddFromLinkPage",
  "/seller/products/x1/edit": "SellerProductEditorPage",
  "/seller/inventory": "SellerInventoryPage",
  "/seller/returns": "SellerReturnsPage",
  "/seller/finance": "SellerFinancePage",
  "/seller/orders": "SellerOrdersPage",
  "/seller/orders/detail-preview": "SellerOrderDetailPage",
  "/seller/orders/x1": "SellerOrderDetailPage",
  "/seller/promotions": "SellerPromotionsPage",
  "/seller/coupons": "SellerCouponsPage",
  "/seller/store": "SellerStoreSettingsPage",
  "/seller-terms": "SellerTermsV2",
  "/affiliate": "AffiliateLandingPage",
  "/affiliate/api": "AffiliateApiPage",
  "/affiliate/extension": "AffiliateExtensionPage",
  "/extension": "ExtensionPage",
  "/extension/connect": "ExtensionConnectPage",
  "/zemwallet": "ZemWalletLanding",
  "/sign-in": "SignInPage",
  "/register": "RegisterPage",
  "/download": "DownloadAppPage",
  "/about": "AboutV2",
  "/how-it-works": "HowItWorksV2",
  "/pricing": "PricingV2",
  "/contact": "ContactV2",
  "/company": "CompanyV2",
  "/faq": "FaqV2",
  "/prohibited": "ProhibitedItemsV2",
  "/privacy": "PrivacyPolicyV2",
  "/tokusho": "TokushoV2",
  "/terms": "TermsV2",
  "/refund-policy": "RefundPolicyV2",
  "/cancellation-policy": "CancellationPolicyV2",
  "/shipping-policy": "ShippingPolicyV2",
  "/unsubscribe": "UnsubscribeV2",
  "/reviews": "ReviewsPage",
  "/blog": "BlogV2",
  "/blog/x1": "BlogPostV2",
  "/blog/delivered/x1": "StoryPage",
  "/buy-from-amazon-japan-in-bangladesh": "BuyAmazonJapanV2",
  "/buy-from-rakuten-japan-in-bangladesh": "BuyRakutenJapanV2",
  "/buy-from-mercari-japan-in-bangladesh": "BuyMercariJapanV2",
  "/buy-from-yahoo-auctions-japan-in-bangladesh": "BuyYahooAuctionsJapanV2",
  "/japanese-cosmetics-bangladesh": "JapaneseCosmeticsV2",
  "/japanese-skincare-bangladesh": "JapaneseSkincareV2",
  "/japanese-electronics-bangladesh": "JapaneseElectronicsV2",
  "/japanese-watches-bangladesh": "JapaneseWatchesV2",
  "/anime-merchandise-bangladesh": "AnimeMerchandiseV2",
  "/japanese-supplements-bangladesh": "JapaneseSupplementsV2",
  "/japanese-auto-parts-bangladesh": "JapaneseAutoPartsV2",
  "/japanese-toys-bangladesh": "JapaneseToysV2",
  "/japan-shopping-delivery-dhaka": "DhakaV2",
  "/japan-shopping-delivery-chittagong": "ChittagongV2",
  "/japan-shopping-delivery-sylhet": "SylhetV2",
  "/japan-shopping-delivery-rajshahi": "RajshahiV2",
  "/japan-shopping-delivery-khulna": "KhulnaV2",
  "/buy-from-japan": "BuyFromJapanV2",
  "/electronics-japan": "ElectronicsJapanV2",
  "/cosmetics-japan": "CosmeticsJapanV2",
  "/industrial-japan": "IndustrialJapanV2",
  "/food-japan": "FoodJapanV2",
  "/fashion-japan": "FashionJapanV2",
  "/checkout": "CheckoutV2",
  "/buy/x1": "BuyNowV2",
  "/order-confirmation/x1": "OrderConfirmationV2",
  "/track/x1": "OrderTrackV2",
  "/shop/track": "ShopTrackV2",
  "/shop/track/x1": "ShopTrackV2",
  "/consult": "ConsultV2",
  "/admin/accept-invite": "AcceptInvite",
  "/admin/extension-auth": "ExtensionAuth",
  "/access-denied": "AccessDeniedScreen",
  "/devivor/products/shp-kinto-01": "ShopProductDetailPage",
  "/DEVIVOR/Products/Abc/": "ShopProductDetailPage",
  "/admin": "Console",
  "/admin/orders": "Console",
  "/no/such/page": "NotFound",
};

/**
 * These are the expected answers, not the list of the same name in seller.ts; the table under test
 * is SELLER_HOST_ROUTES. "/" differs from the main site here, and "/devivor/cart" stands for the
 * shop addresses that have no page on this host.
 */
const SELLER_HOST_PAGES = {
  "/": "SellerWelcomePage",
  "/sign-in": "SignInPage",
  "/register": "RegisterPage",
  "/apply": "SellerOnboardingPage",
  "/seller": "SellerDashboardPage",
  "/seller/products": "SellerProductsPage",
  "/seller/products/new": "SellerProductEditorPage",
  "/seller/products/bulk": "SellerBulkUploadPage",
  "/seller/products/add-from-link": "SellerAddFromLinkPage",
  "/seller/products/x1/edit": "SellerProductEditorPage",
  "/seller/inventory": "SellerInventoryPage",
  "/seller/returns": "SellerReturnsPage",
  "/seller/finance": "SellerFinancePage",
  "/seller/orders": "SellerOrdersPage",
  "/seller/orders/x1": "SellerOrderDetailPage",
  "/seller/promotions": "SellerPromotionsPage",
  "/seller/coupons": "SellerCouponsPage",
  "/seller/store": "SellerStoreSettingsPage",
  "/account/messages": "MessagesPage",
  "/seller/orders/detail-preview": "SellerOrderDetailPage",
  "/devivor/cart": "redirect",
};

/**
 * Each value is a pair: the page's export name and the guard on its row. Addresses are written in
 * full, with "/admin", although the console's own rows leave that out. Some pages answer at two
 * addresses, such as DailyItemsAdmin, and each address needs its own entry so that its guard is
 * checked too.
 */
const CONSOLE_PAGES = {
  "/admin": ["CommandCenter", "dashboard"],
  "/admin/marketplace/auctions": ["AdminAuctionModerationPage", "marketplace"],
  "/admin/marketplace/seller-stores": ["AdminSellerStoresPage", "marketplace"],
  "/admin/marketplace/returns": ["AdminReturnsPage", "master"],
  "/admin/marketplace/coupons": ["AdminCouponsPage", "master"],
  "/admin/marketplace/payouts": ["AdminSellerPayoutsPage", "master"],
  "/admin/marketplace/admins": ["AdminMasterUsersPage", "master"],
  "/admin/marketplace/products": ["AdminShopModerationPage", "marketplace"],
  "/admin/marketplace/orders": ["AdminOrdersPage", "marketplace"],
  "/admin/marketplace/orders/x1": ["AdminOrderDetailPage", "marketplace"],
  "/admin/marketplace/all-orders": ["AdminAllOrdersPage", "marketplace"],
  "/admin/marketplace/customers": ["AdminCustomersPage", "marketplace"],
  "/admin/marketplace/customers/x1": ["AdminCustomerPage", "marketplace"],
  "/admin/search": ["AdminSearchPage", "marketplace"],
  "/admin/master-settings": ["AdminMasterSettingsPage", "master"],
  "/admin/moderation": ["AdminModerationPage", "marketplace"],
  "/admin/marketplace/seller-health": ["AdminSellerHealthPage", "marketplace"],
  "/admin/marketplace/reports": ["AdminReportsPage", "marketplace"],
  "/admin/marketplace/funnel": ["SalesFunnel", "marketplace"],
  "/admin/marketplace/cod": ["AdminCodDeskPage", "marketplace"],
  "/admin/marketplace/proxy-requests": ["AdminProxyRequestsPage", "marketplace"],
  "/admin/marketplace/quote-leads": ["AdminQuoteLeadsPage", "marketplace"],
  "/admin/marketplace/bid-requests": ["AdminBidRequestsPage", "marketplace"],
  "/admin/marketplace/affiliates": ["AdminAffiliatesPage", "marketplace"],
  "/admin/marketplace/wallet": ["AdminWalletPage", "marketplace"],
  "/admin/marketplace/quotation": ["AdminQuoteStudioPage", "marketplace"],
  "/admin/marketplace/quotation/x1": ["AdminQuoteStudioPage", "marketplace"],
  "/admin/marketplace/chat-order": ["AdminChatOrderPage", "marketplace"],
  "/admin/marketplace/chat-orders": ["AdminChatOrdersPage", "marketplace"],
  "/admin/marketplace/to-buy": ["AdminToBuyPage", "marketplace"],
  "/admin/marketplace/bangladesh": ["AdminBdDeskPage", "marketplace"],
  "/admin/marketplace/price-watch": ["AdminPriceWatchPage", "marketplace"],
  "/admin/marketplace/sellers": ["AdminSellerApplicationsPage", "marketplace"],
  "/admin/marketplace/analytics": ["AdminAnalyticsPage", "marketplace"],
  "/admin/users": ["UsersManagement", "master"],
  "/admin/pricing": ["PricingTiers", "pricing"],
  "/admin/settings": ["Settings", "master"],
  "/admin/notifications": ["Notifications", "master"],
  "/admin/audit-logs": ["AuditLogs", "master"],
  "/admin/hero": ["AdminBannersPage", "hero"],
  "/admin/shop-orders": ["ShopOrders", "master"],
  "/admin/quotation": ["QuotationAdmin", "quotations"],
  "/admin/daily-items": ["DailyItemsAdmin", "products"],
  "/admin/products": ["DailyItemsAdmin", "products"],
  "/admin/orders": ["OrdersAdmin", "orders"],
  "/admin/chats": ["ChatsAdmin", "chats"],
  "/admin/reviews": ["ReviewsAdmin", "reviews"],
  "/admin/requests": ["ProductRequestsAdmin", "requests"],
  "/admin/support": ["SupportAdmin", "support"],
  "/admin/messenger": ["MessengerAdmin", "messenger"],
  "/admin/inbox": ["AdminInboxPage", "messenger"],
  "/admin/inbox/knowledge": ["AdminInboxKnowledgePage", "messenger"],
  "/admin/inbox/overview": ["AdminInboxOverviewPage", "messenger"],
  "/admin/finance/tali-khata": ["AdminTaliKhataPage", "master"],
  "/admin/marketing": ["MarketingAdmin", "marketing"],
  "/admin/stories": ["StoriesAdmin", "marketing"],
  "/admin/social": ["SocialAdmin", "social"],
  "/admin/team": ["TeamAdmin", "master"],
  "/admin/activity-log": ["ActivityLogAdmin", "master"],
  "/admin/my-workspace": ["MyWorkspace", "active member"],
  "/admin/team-activity": ["TeamActivity", "master"],
};

/**
 * Asks the table about each expected address and collects the results under the same keys. For {
 * "/faq": "FaqV2" } it returns { "/faq": answer("/faq") }. Comparing two whole objects lists all
 * wrong addresses in one failure, where a loop of assertions would stop at the first. Only the
 * listed addresses are asked, so a new route is covered once it has an entry.
 */
const answers = <T>(expected: Record<string, T>, answer: (path: string) => unknown) =>
  Object.fromEntries(Object.keys(expected).map((path) => [path, answer(path)]));

// The tables are tested as data: rows are looked up, but nothing is rendered.
describe("the route tables", () => {
  // A pattern added elsewhere in the table can take over an existing address, so this also
  // protects pages that a change did not touch.
  it("gives every address of the main site its page", () => {
    // With null there is no service sub-host, which is why "/" is expected to be ZemoraV4Home.
    expect(answers(MAIN_PAGES, (path) => pageAt(mainRoutes(null), path))).toEqual(MAIN_PAGES);
  });

  // The prop is checked beside the name, because ServiceHome is the page for any service and the
  // name alone would not show which one was chosen.
  it("opens a service's home on its own host", () => {
    // toMatchObject compares only the fields given here, so the row's path and the page's
    // functions need not be repeated.
    expect(rowOf(mainRoutes("proxy"), "/")).toMatchObject({
      page: { name: "ServiceHome" },
      props: { site: "proxy" },
    });
  });

  // Needs its own table of answers, since the same address can lead to different pages on the two
  // hosts.
  it("gives every address of the seller host its page", () => {
    // The expected object is passed twice: its keys supply the questions and its values the
    // answers.
    expect(answers(SELLER_HOST_PAGES, (path) => pageAt(SELLER_HOST_ROUTES, path))).toEqual(
      SELLER_HOST_PAGES,
    );
  });

  // The guard is compared together with the page, so that changing who may open a page fails here
  // unless the expected pair is changed as well.
  it("gives every address of the staff console its page and its guard", () => {
    // Reads the row directly instead of using pageAt, which would drop the guard.
    const rowAt = (path: string) => {
      // Console rows are relative to "/admin", so the prefix is cut off first:
      // "/admin/marketplace/orders/x1" becomes "/marketplace/orders/x1". With a string pattern,
      // replace removes only the first occurrence, which leaves the rest of
      // "/admin/marketplace/admins" intact. "/admin" itself becomes an empty string, which is
      // falsy, and is looked up as "/".
      const row = rowOf(CONSOLE_ROUTES, path.replace("/admin", "") || "/");
      // An address without a row gives two undefined values, so it shows up in the comparison
      // instead of throwing and hiding the others.
      return [row?.page.name, row?.guard];
    };
    // toEqual compares the pairs in order, so the name has to come first in both.
    expect(answers(CONSOLE_PAGES, rowAt)).toEqual(CONSOLE_PAGES);
  });
});

// The navigation and the route table each state who may open a page. This keeps the two equal, so
// that a menu item is not offered under one rule and its page guarded by another.
it("shows each console page in the navigation to those who may open it", () => {
  // The groups only matter for display, so their items are joined into one flat list.
  const rows = ADMIN_NAV_GROUPS.flatMap(({ items }) => items);
  // Adds the prefix that the navigation's paths carry: a row "marketplace/orders" is stored under
  // "/admin/marketplace/orders". The keys are patterns, so an item is found only if its path is
  // written exactly like the row's.
  const guards = new Map(CONSOLE_ROUTES.map(({ path, guard }) => [`/admin/${path}`, guard]));
  // Items with a query are left out because the keys hold paths alone. "/admin" is left out
  // because each key begins with "/admin/", slash included, so the console's first page could not
  // be found under it. An item with a stated access but no row counts as mistaken, since get
  // returns undefined for it.
  const mistaken = rows
    .filter(({ path }) => !path.includes("?") && path !== "/admin")
    .filter(({ path, access }) => guards.get(path) !== access);
  // Comparing with an empty list, rather than checking a count, makes a failure print the items
  // that disagree.
  expect(mistaken).toEqual([]);
});
