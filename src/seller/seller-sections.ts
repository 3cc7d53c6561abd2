/*
 * Holds fixed parts of the seller centre: the navigation with its English and Bengali labels, the
 * path to the application page, and a help text for choosing a category. The type of the section
 * keys is derived from the navigation list, so a new section needs only an entry there. Messages
 * leads to the account's page, while the other sections have paths of their own.
 */
import { isSellerHost } from "../base/app-links";
import { accountPaths, sellerPaths, shopPaths } from "../base/paths";

/** The sections of the seller centre, in the navigation's sequence. */
export const SELLER_NAV_ITEMS = [
  { key: "overview", label: { en: "Overview", bn: "এক নজরে" }, to: sellerPaths.home },
  { key: "products", label: { en: "Products", bn: "পণ্য" }, to: sellerPaths.products },
  { key: "inventory", label: { en: "Inventory", bn: "স্টক" }, to: sellerPaths.inventory },
  { key: "orders", label: { en: "Orders", bn: "অর্ডার" }, to: sellerPaths.orders },
  { key: "returns", label: { en: "Returns", bn: "রিটার্ন" }, to: sellerPaths.returns },
  { key: "messages", label: { en: "Messages", bn: "মেসেজ" }, to: accountPaths.messages },
  { key: "finance", label: { en: "Finance", bn: "টাকার হিসাব" }, to: sellerPaths.finance },
  { key: "promotions", label: { en: "Promotions", bn: "অফার" }, to: sellerPaths.promotions },
  { key: "coupons", label: { en: "Coupons", bn: "কুপন" }, to: sellerPaths.coupons },
  {
    key: "store-settings",
    label: { en: "Store Settings", bn: "স্টোর সেটিংস" },
    to: sellerPaths.store,
  },
] as const;

/**
 * `as const` keeps the keys literal, so this is a union of the listed keys rather than any string,
 * and a misspelt section doesn't compile.
 */
export type SellerSection = (typeof SELLER_NAV_ITEMS)[number]["key"];

/** The application page on the current host. */
export const sellerApplyPath = (): string => (isSellerHost() ? sellerPaths.apply : shopPaths.sell);

export const CATEGORY_HELP_TEXT = {
  en: "Choose the category that best describes this product.",
  bn: "পণ্যের সাথে সবচেয়ে মেলে এমন ক্যাটাগরি বেছে নিন।",
};
