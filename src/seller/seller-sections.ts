import { isSellerHost } from "../base/app-links";
import { accountPaths, sellerPaths, shopPaths } from "../base/paths";

/** The sections of the seller centre, in the navigation's sequence. */
export const SELLER_NAV_ITEMS = [
  { key: "overview", label: "Overview", to: sellerPaths.home },
  { key: "products", label: "Products", to: sellerPaths.products },
  { key: "inventory", label: "Inventory", to: sellerPaths.inventory },
  { key: "orders", label: "Orders", to: sellerPaths.orders },
  { key: "returns", label: "Returns", to: sellerPaths.returns },
  { key: "messages", label: "Messages", to: accountPaths.messages },
  { key: "finance", label: "Finance", to: sellerPaths.finance },
  { key: "promotions", label: "Promotions", to: sellerPaths.promotions },
  { key: "coupons", label: "Coupons", to: sellerPaths.coupons },
  { key: "store-settings", label: "Store Settings", to: sellerPaths.store },
] as const;

export type SellerSection = (typeof SELLER_NAV_ITEMS)[number]["key"];

/** The application page on the current host. */
export const sellerApplyPath = (): string => (isSellerHost() ? sellerPaths.apply : shopPaths.sell);

export const CATEGORY_HELP_TEXT = "Choose the category that best describes this product.";
