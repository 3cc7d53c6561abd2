/*
 * Describes the menu of a customer's account as plain data: groups with a title, each with its
 * entries in the order to show them. The path constants feed the entries, and `item` turns its
 * arguments into one entry. Nothing here renders, so a menu built from the groups decides on
 * language, size and layout.
 */
import {
  Bell,
  CircleUserRound,
  Gavel,
  Hammer,
  Heart,
  LayoutDashboard,
  type LucideIcon,
  MapPin,
  Megaphone,
  MessageSquare,
  PackageSearch,
  ShoppingBag,
  Store,
  Wallet,
} from "lucide-react";

/**
 * The entries below use these constants too, so a link that imports one stays in step with the
 * menu.
 */
export const ACCOUNT_HOME_PATH = "/account";
export const ACCOUNT_ORDERS_PATH = "/account/orders";
export const ACCOUNT_QUOTES_PATH = "/account/quotes";
export const ACCOUNT_BIDS_PATH = "/account/bids";
export const ACCOUNT_SELLING_PATH = "/account/selling";
export const ACCOUNT_WISHLIST_PATH = "/account/wishlist";
export const ACCOUNT_WALLET_PATH = "/account/wallet";
export const ACCOUNT_NOTIFICATIONS_PATH = "/account/notifications";
export const ACCOUNT_ADDRESSES_PATH = "/account/addresses";
export const ACCOUNT_PROFILE_PATH = "/account/profile";

/**
 * `key` is unique across all groups, not just within one. It can't be derived from the path:
 * "shop-orders" leads to `/account/orders`, and "proxy-requests" to `/account/quotes`.
 */
export type AccountNavItem = {
  key: string;
  label: string;
  bn: string;
  path: string;
  /**
   * The component itself, not a rendered element, so whoever shows the entry can set its size and
   * colour.
   */
  Icon: LucideIcon;
  /** Grey without one. */
  color?: string;
};

/**
 * The first four arguments are all strings, so the compiler won't notice if two of them are
 * swapped. Their order is key, English label, Bengali label, path.
 */
const item = (
  key: string,
  label: string,
  bn: string,
  path: string,
  Icon: LucideIcon,
  color?: string,
): AccountNavItem => ({ key, label, bn, path, Icon, color });

/**
 * Entries about buying, money and selling have a colour; those about the account itself and its
 * settings have none. A colour doesn't identify an entry: bids and the customer's own listings
 * share one, and so do shop orders and the Seller Center.
 */
export const ACCOUNT_NAV_GROUPS: readonly {
  title: string;
  bn: string;
  items: readonly AccountNavItem[];
}[] = [
  {
    title: "My account",
    bn: "আমার অ্যাকাউন্ট",
    items: [
      item("overview", "Overview", "এক নজরে", ACCOUNT_HOME_PATH, LayoutDashboard),
      item("messages", "Messages", "মেসেজ", "/account/messages", MessageSquare),
      item("notifications", "Notifications", "নোটিফিকেশন", ACCOUNT_NOTIFICATIONS_PATH, Bell),
    ],
  },
  {
    title: "Buying",
    bn: "কেনাকাটা",
    items: [
      item("shop-orders", "Shop orders", "শপ অর্ডার", ACCOUNT_ORDERS_PATH, ShoppingBag, "#F5B400"),
      item(
        "proxy-requests",
        "Proxy requests & quotes",
        "প্রক্সি অনুরোধ ও কোটেশন",
        ACCOUNT_QUOTES_PATH,
        PackageSearch,
        "#2563EB",
      ),
      item(
        "auction",
        "Auction bids & wins",
        "নিলামের বিড ও জয়",
        ACCOUNT_BIDS_PATH,
        Gavel,
        "#DC2626",
      ),
      item("wishlist", "Wishlist", "উইশলিস্ট", ACCOUNT_WISHLIST_PATH, Heart, "#E11D48"),
    ],
  },
  {
    title: "Money",
    bn: "টাকা",
    items: [
      item(
        "wallet",
        "Zem Wallet & referrals",
        "Zem Wallet ও রেফারেল",
        ACCOUNT_WALLET_PATH,
        Wallet,
        "#16A34A",
      ),
      item(
        "affiliate",
        "Zem Affiliate",
        "Zem Affiliate",
        "/account/affiliate",
        Megaphone,
        "#146B52",
      ),
    ],
  },
  {
    title: "Selling",
    bn: "বিক্রি",
    items: [
      item(
        "selling",
        "My auction listings",
        "আমার নিলামের পণ্য",
        ACCOUNT_SELLING_PATH,
        Hammer,
        "#DC2626",
      ),
      item("seller-center", "Seller Center", "Seller Center", "/seller", Store, "#F5B400"),
    ],
  },
  {
    title: "Settings",
    bn: "সেটিংস",
    items: [
      item("addresses", "Delivery addresses", "ডেলিভারির ঠিকানা", ACCOUNT_ADDRESSES_PATH, MapPin),
      item(
        "profile",
        "Profile & security",
        "প্রোফাইল ও নিরাপত্তা",
        ACCOUNT_PROFILE_PATH,
        CircleUserRound,
      ),
    ],
  },
];
