/**
 * All addresses of the site, for links, e-mails and routes. A route's pattern is the address with
 * ":id" instead of an id.
 */

const below = (folder: string) => (id: string) => `${folder}/${id}`;

/** Adds query values to an address; skips missing and empty ones. */
export function withQuery(
  path: string,
  values: Record<string, string | number | null | undefined>,
): string {
  // `URLSearchParams` encodes keys and values, so a title can't break the address: `{ title: "Tea
  // & cup" }` gives `title=Tea+%26+cup`.
  const query = new URLSearchParams();
  // This test drops null, undefined and empty text, but also the number 0: a `jpy` of 0 doesn't
  // appear in the address. The text "0" does.
  for (const [key, value] of Object.entries(values)) if (value) query.set(key, String(value));
  // If no value is left, the path returns without a lone "?". The path must not have a query or a
  // fragment yet, because the query is simply put at its end.
  return query.size > 0 ? `${path}?${query}` : path;
}

/**
 * The second level is optional, which `below` can't express: `category("toys")` gives
 * /devivor/category/toys, and `category("toys", "puzzles")` gives /devivor/category/toys/puzzles.
 * An empty subcategory counts as missing, so it adds no slash at the end.
 */
const category = (department: string, subcategory?: string): string =>
  `/devivor/category/${department}${subcategory ? `/${subcategory}` : ""}`;

/**
 * Pages with an id are functions, the others plain strings. safe-return-to.ts builds its list of
 * allowed pages from these values, so a changed address is also accepted there at once, and the
 * former one no longer is.
 */
export const shopPaths = {
  home: "/devivor",
  categories: "/devivor/categories",
  category,
  product: below("/devivor/products"),
  cart: "/devivor/cart",
  japanCart: "/devivor/cart#japan",
  checkout: "/devivor/checkout",
  orderPlaced: "/devivor/order-placed",
  storefront: below("/store"),
  storefrontPreview: "/devivor/storefront-preview",
  /** The seller application, for visitors from the shop. */
  sell: "/devivor/sell",
};

/**
 * `below` inserts its argument unencoded, so one function can give an address, a route's pattern
 * ("/item/:id") and, in safe-return-to.ts, the source of a regular expression. Encoding the
 * argument would turn ":id" into "%3Aid" and spoil the other two uses. `picks` and `pick` lie
 * outside /zavovado, so a check for that prefix misses them.
 */
export const proxyPaths = {
  home: "/zavovado",
  request: "/zavovado/request",
  requestReceived: below("/zavovado/requests"),
  quote: below("/zavovado/quote"),
  picks: "/picks",
  pick: below("/item"),
};

/**
 * `lots` adds its fragment after the query, since everything behind "#" belongs to the fragment:
 * `lots({ q: "tea" })` gives /rudezizuze?q=tea#lots, and `lots({})` gives /rudezizuze#lots.
 * `japanBid` and `japanLot` differ by one folder: /rudezizuze/japan/x and /rudezizuze/japan/lot/x.
 */
export const auctionPaths = {
  home: "/rudezizuze",
  /** Opens the page at its list of lots, filtered by the query. */
  lots: (query: Record<string, string>) => `${withQuery("/rudezizuze", query)}#lots`,
  lot: below("/rudezizuze/items"),
  seller: below("/rudezizuze/seller"),
  ratings: below("/rudezizuze/ratings"),
  sell: "/rudezizuze/sell",
  japan: "/rudezizuze/japan",
  japanBid: below("/rudezizuze/japan"),
  japanLot: below("/rudezizuze/japan/lot"),
  dealAlerts: "/deal-alerts",
};

/**
 * `order`, `deal` and `quote` are the pages among which `buyerOrderPath` chooses, together with
 * `auctionPaths.japanBid`. `signIn` and `register` lie outside /account, so a check for that
 * prefix leaves them out.
 */
export const accountPaths = {
  home: "/account",
  orders: "/account/orders",
  order: below("/account/orders"),
  // `below` puts the id last, so an address that goes on behind the id is written out: "o1" gives
  // /account/orders/o1/invoice.
  invoice: (orderId: string) => `/account/orders/${orderId}/invoice`,
  bids: "/account/bids",
  deal: below("/account/bids"),
  selling: "/account/selling",
  wishlist: "/account/wishlist",
  addresses: "/account/addresses",
  wallet: "/account/wallet",
  affiliate: "/account/affiliate",
  messages: "/account/messages",
  notifications: "/account/notifications",
  profile: "/account/profile",
  quotes: "/account/quotes",
  quote: below("/account/quotes"),
  signIn: "/sign-in",
  register: "/register",
};

/** Returns the page where the buyer sees an order. Only shop orders have a page of their own. */
export function buyerOrderPath({
  id,
  kind,
  itemId = "",
}: {
  /**
   * Identifies a quote, a deal or a shop order, depending on `kind`. A deposit ignores it.
   */
  id: string;
  /**
   * Compared with "proxy", "deposit" and "auction". The type is a plain string, so a misspelt kind
   * isn't reported; it leads to the shop order's page.
   */
  kind: string;
  /**
   * Read for deposits alone. Callers must pass it for them: without it the address ends at
   * /rudezizuze/japan/ and names no item.
   */
  itemId?: string;
}): string {
  // A proxy purchase is shown on its quote's page: id "q1" gives /account/quotes/q1.
  if (kind === "proxy") return accountPaths.quote(id);
  // This page is found by the item, not by the order: `itemId` "x5" gives /rudezizuze/japan/x5,
  // whatever `id` holds.
  if (kind === "deposit") return auctionPaths.japanBid(itemId);
  // Every kind not handled so far ends at the shop order's page. A new kind with another page
  // needs its own branch before this.
  return kind === "auction" ? accountPaths.deal(id) : accountPaths.order(id);
}

/** The sign-in page. It returns to `returnTo` if `safeReturnPath` allows that. */
export const signInPath = (returnTo: string): string =>
  withQuery(accountPaths.signIn, { returnTo });

/** The request form, filled in with what is known about an item. */
export const proxyRequestLink = (title: string, jpy?: number, marketplace?: string): string =>
  withQuery(proxyPaths.request, { title, jpy, marketplace });

/** The registration page. It returns to `returnTo` like `signInPath`. */
export const registerPath = (returnTo: string): string =>
  withQuery(accountPaths.register, { returnTo });

/**
 * `welcome`, `apply` and `terms` lie outside /seller, so a check for that folder doesn't cover
 * them. `orderPreview` also fits the pattern of `order`: an order with the id "detail-preview"
 * would have the same address. `japanBank` is the finance page with a fragment, not a page of its
 * own.
 */
export const sellerPaths = {
  home: "/seller",
  welcome: "/seller-welcome",
  apply: "/apply",
  terms: "/seller-terms",
  products: "/seller/products",
  newProduct: "/seller/products/new",
  bulkUpload: "/seller/products/bulk",
  addFromLink: "/seller/products/add-from-link",
  // The id stands before "/edit", so the fixed addresses /seller/products/new and
  // /seller/products/bulk can't be mistaken for this page.
  editProduct: (productId: string) => `/seller/products/${productId}/edit`,
  inventory: "/seller/inventory",
  orders: "/seller/orders",
  order: below("/seller/orders"),
  orderPreview: "/seller/orders/detail-preview",
  returns: "/seller/returns",
  finance: "/seller/finance",
  japanBank: "/seller/finance#japan-bank",
  promotions: "/seller/promotions",
  coupons: "/seller/coupons",
  store: "/seller/store",
};

/**
 * `affiliateExtension` and `extension` are different addresses, and just the first lies below
 * /affiliate. The sign-in page may return to `home`, `affiliateExtension` and `connectExtension`,
 * but not to `api` or `extension`, which safe-return-to.ts doesn't list.
 */
export const affiliatePaths = {
  home: "/affiliate",
  api: "/affiliate/api",
  affiliateExtension: "/affiliate/extension",
  extension: "/extension",
  connectExtension: "/extension/connect",
};

/**
 * `privacyInEnglish` and `termsInEnglish` already contain a query, so they can't go through
 * `withQuery`, which would add a second "?". A `story` lies one level below a `blogPost`:
 * /blog/delivered/x beside /blog/x. For `chatOrder`, safe-return-to.ts accepts ids of 16 to 64
 * characters.
 */
export const sitePaths = {
  home: "/",
  // Takes the section's id without "#": "faq" gives /#faq.
  homeSection: (id: string) => `/#${id}`,
  /** The home of a service on hosts that serve all pages themselves. */
  service: below("/svc"),
  search: "/zem-search",
  trackOrder: "/track-order",
  chatOrder: below("/o"),
  walletLanding: "/zemwallet",
  reviews: "/reviews",
  help: "/help-center",
  faq: "/faq",
  contact: "/contact",
  consult: "/consult",
  pricing: "/pricing",
  howItWorks: "/how-it-works",
  about: "/about",
  company: "/company",
  prohibited: "/prohibited",
  download: "/download",
  privacy: "/privacy",
  privacyInEnglish: "/privacy?lang=en",
  terms: "/terms",
  termsInEnglish: "/terms?lang=en",
  disclosure: "/tokusho",
  refundPolicy: "/refund-policy",
  cancellationPolicy: "/cancellation-policy",
  shippingPolicy: "/shipping-policy",
  unsubscribe: "/unsubscribe",
  blog: "/blog",
  blogPost: below("/blog"),
  story: below("/blog/delivered"),
};

/** The home page with the open chat. */
export const chatLink = "/#chat";

/** Landing pages for people who search for a shop, a kind of product or a town. */
export const landingPaths = {
  amazonJapan: "/buy-from-amazon-japan-in-bangladesh",
  rakuten: "/buy-from-rakuten-japan-in-bangladesh",
  mercari: "/buy-from-mercari-japan-in-bangladesh",
  yahooAuctions: "/buy-from-yahoo-auctions-japan-in-bangladesh",
  cosmetics: "/japanese-cosmetics-bangladesh",
  skincare: "/japanese-skincare-bangladesh",
  electronics: "/japanese-electronics-bangladesh",
  watches: "/japanese-watches-bangladesh",
  anime: "/anime-merchandise-bangladesh",
  supplements: "/japanese-supplements-bangladesh",
  autoParts: "/japanese-auto-parts-bangladesh",
  toys: "/japanese-toys-bangladesh",
  dhaka: "/japan-shopping-delivery-dhaka",
  chittagong: "/japan-shopping-delivery-chittagong",
  sylhet: "/japan-shopping-delivery-sylhet",
  rajshahi: "/japan-shopping-delivery-rajshahi",
  khulna: "/japan-shopping-delivery-khulna",
  buyFromJapan: "/buy-from-japan",
  electronicsFromJapan: "/electronics-japan",
  cosmeticsFromJapan: "/cosmetics-japan",
  industrialFromJapan: "/industrial-japan",
  foodFromJapan: "/food-japan",
  fashionFromJapan: "/fashion-japan",
};

/** Old addresses that still work. */
export const olderPaths = {
  shop: "/shop",
  proxyCatalog: "/zavovado/catalog",
  proxyProduct: below("/zavovado/products"),
  payouts: "/seller/payouts",
  checkout: "/checkout",
  buyNow: below("/buy"),
  orderConfirmation: below("/order-confirmation"),
  trackOrder: below("/track"),
  shopTrack: "/shop/track",
  shopTrackOrder: below("/shop/track"),
};

/** The staff console's pages. */
export const consolePaths = {
  home: "/admin",
  acceptInvite: "/admin/accept-invite",
  extensionAuth: "/admin/extension-auth",
  accessDenied: "/access-denied",
  search: "/admin/search",

  orders: "/admin/marketplace/orders",
  order: below("/admin/marketplace/orders"),
  allOrders: "/admin/marketplace/all-orders",
  cashOnDelivery: "/admin/marketplace/cod",
  returns: "/admin/marketplace/returns",
  proxyRequests: "/admin/marketplace/proxy-requests",
  bidRequests: "/admin/marketplace/bid-requests",
  toBuy: "/admin/marketplace/to-buy",
  priceWatch: "/admin/marketplace/price-watch",
  bangladesh: "/admin/marketplace/bangladesh",

  customers: "/admin/marketplace/customers",
  customer: below("/admin/marketplace/customers"),
  quoteLeads: "/admin/marketplace/quote-leads",
  b2bDesk: "/admin/marketplace/quote-leads?view=b2b",
  quotations: "/admin/marketplace/quotation",
  quotation: below("/admin/marketplace/quotation"),
  newChatOrder: "/admin/marketplace/chat-order",
  chatOrders: "/admin/marketplace/chat-orders",
  inbox: "/admin/inbox",
  inboxKnowledge: "/admin/inbox/knowledge",
  inboxOverview: "/admin/inbox/overview",
  messenger: "/admin/messenger",
  chats: "/admin/chats",
  support: "/admin/support",
  productRequests: "/admin/requests",
  moderation: "/admin/moderation",

  shopProducts: "/admin/marketplace/products",
  auctions: "/admin/marketplace/auctions",
  sellerApplications: "/admin/marketplace/sellers",
  sellerStores: "/admin/marketplace/seller-stores",
  sellerHealth: "/admin/marketplace/seller-health",
  dailyItems: "/admin/daily-items",
  banners: "/admin/hero",
  marketing: "/admin/marketing",
  stories: "/admin/stories",
  social: "/admin/social",
  reviews: "/admin/reviews",

  reports: "/admin/marketplace/reports",
  analytics: "/admin/marketplace/analytics",
  funnel: "/admin/marketplace/funnel",
  taliKhata: "/admin/finance/tali-khata",
  wallet: "/admin/marketplace/wallet",
  payouts: "/admin/marketplace/payouts",
  coupons: "/admin/marketplace/coupons",
  affiliates: "/admin/marketplace/affiliates",

  masterSettings: "/admin/master-settings",
  team: "/admin/team",
  teamActivity: "/admin/team-activity",
  myWorkspace: "/admin/my-workspace",
  admins: "/admin/marketplace/admins",
  activityLog: "/admin/activity-log",
  auditLogs: "/admin/audit-logs",
  users: "/admin/users",
  pricingTiers: "/admin/pricing",
  settings: "/admin/settings",
  notifications: "/admin/notifications",

  /** Older console pages that still work. */
  olderProducts: "/admin/products",
  olderOrders: "/admin/orders",
  olderShopOrders: "/admin/shop-orders",
  olderQuotations: "/admin/quotation",
};
