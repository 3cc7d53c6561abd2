/**
 * Every address of the site, for links, letters and the route table alike: a route's pattern is its
 * address with ":id" in the place of an id.
 */

const below = (folder: string) => (id: string) => `${folder}/${id}`;

const category = (department: string, subcategory?: string): string =>
  `/devivor/category/${department}${subcategory ? `/${subcategory}` : ""}`;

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
};

export const proxyPaths = {
  home: "/zavovado",
  request: "/zavovado/request",
  requestReceived: below("/zavovado/requests"),
  quote: below("/zavovado/quote"),
  picks: "/picks",
  pick: below("/item"),
};

export const auctionPaths = {
  home: "/rudezizuze",
  lot: below("/rudezizuze/items"),
  seller: below("/rudezizuze/seller"),
  ratings: below("/rudezizuze/ratings"),
  sell: "/rudezizuze/sell",
  japan: "/rudezizuze/japan",
  japanBid: below("/rudezizuze/japan"),
  japanLot: below("/rudezizuze/japan/lot"),
  dealAlerts: "/deal-alerts",
};

export const accountPaths = {
  home: "/account",
  orders: "/account/orders",
  order: below("/account/orders"),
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

export const sellerPaths = {
  home: "/seller",
  welcome: "/seller-welcome",
  apply: "/apply",
  terms: "/seller-terms",
  products: "/seller/products",
  newProduct: "/seller/products/new",
  bulkUpload: "/seller/products/bulk",
  addFromLink: "/seller/products/add-from-link",
  editProduct: (productId: string) => `/seller/products/${productId}/edit`,
  inventory: "/seller/inventory",
  orders: "/seller/orders",
  order: below("/seller/orders"),
  returns: "/seller/returns",
  finance: "/seller/finance",
  promotions: "/seller/promotions",
  coupons: "/seller/coupons",
  store: "/seller/store",
};

export const affiliatePaths = {
  home: "/affiliate",
  api: "/affiliate/api",
  affiliateExtension: "/affiliate/extension",
  extension: "/extension",
  connectExtension: "/extension/connect",
};

export const sitePaths = {
  home: "/",
  search: "/zem-search",
  trackOrder: "/track-order",
  chatOrder: below("/o"),
  walletLanding: "/zemwallet",
  reviews: "/reviews",
  help: "/help-center",
  faq: "/faq",
  contact: "/contact",
  pricing: "/pricing",
  howItWorks: "/how-it-works",
  about: "/about",
  company: "/company",
  prohibited: "/prohibited",
  download: "/download",
  privacy: "/privacy",
  terms: "/terms",
  disclosure: "/tokusho",
  refundPolicy: "/refund-policy",
  cancellationPolicy: "/cancellation-policy",
  shippingPolicy: "/shipping-policy",
  unsubscribe: "/unsubscribe",
  blog: "/blog",
  blogPost: below("/blog"),
  story: below("/blog/delivered"),
};

/** The staff console's pages. */
export const consolePaths = {
  home: "/admin",
  acceptInvite: "/admin/accept-invite",
  inbox: "/admin/inbox",
  orders: "/admin/marketplace/orders",
  order: below("/admin/marketplace/orders"),
  allOrders: "/admin/marketplace/all-orders",
  toBuy: "/admin/marketplace/to-buy",
  proxyRequests: "/admin/marketplace/proxy-requests",
  bidRequests: "/admin/marketplace/bid-requests",
  returns: "/admin/marketplace/returns",
  dailyItems: "/admin/daily-items",
  banners: "/admin/hero",
  masterSettings: "/admin/master-settings",
  team: "/admin/team",
};
