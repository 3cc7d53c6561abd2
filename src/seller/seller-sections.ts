/** The sections of the seller centre, in the order of its navigation. */
export const SELLER_NAV_ITEMS = [
  { key: "overview", label: "Overview", to: "/seller" },
  { key: "products", label: "Products", to: "/seller/products" },
  { key: "inventory", label: "Inventory", to: "/seller/inventory" },
  { key: "orders", label: "Orders", to: "/seller/orders" },
  { key: "returns", label: "Returns", to: "/seller/returns" },
  { key: "messages", label: "Messages", to: "/account/messages" },
  { key: "finance", label: "Finance", to: "/seller/finance" },
  { key: "promotions", label: "Promotions", to: "/seller/promotions" },
  { key: "coupons", label: "Coupons", to: "/seller/coupons" },
  { key: "store-settings", label: "Store Settings", to: "/seller/store" },
] as const;

export type SellerSection = (typeof SELLER_NAV_ITEMS)[number]["key"];

/** The hint under the category of a product. */
export const CATEGORY_HELP_TEXT = "Choose the category that best describes this product.";

export const SELLER_TERMS_PREVIEW_NOTE =
  "Seller terms, eligibility, product rules, fees, payout arrangements and order responsibilities are not defined in this preview, so none are shown.";
