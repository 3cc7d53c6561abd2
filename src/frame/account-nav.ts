/*
 * Holds the account menu as plain data: titled groups of items, each with an English and a Bengali
 * text, a path and an icon. The item helper turns positional arguments into entries, which keeps
 * the table compact. Nothing here depends on the signed-in user, so the selling entries are in the
 * list for buyers too.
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
import { accountPaths, sellerPaths } from "../base/paths";

export type AccountNavItem = {
  /**
   * Unique across all groups, so it identifies an item without its group.
   */
  key: string;
  label: string;
  bn: string;
  path: string;
  /**
   * The component itself, not an element, so whoever draws the menu sets the size and colour.
   */
  Icon: LucideIcon;
  /** Grey by default. */
  color?: string;
};

/**
 * The first four arguments are all strings, so the compiler does not notice if two are swapped.
 * Keep the order: key, English label, Bengali label, path. Without a colour, the property exists
 * but is undefined.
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
 * Related items share a colour across groups: both auction entries use "#DC2626". The items of the
 * first and last group have none and stay grey. The readonly types guard the lists at compile time
 * only; the arrays are not frozen.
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
      item("overview", "Overview", "এক নজরে", accountPaths.home, LayoutDashboard),
      item("messages", "Messages", "মেসেজ", accountPaths.messages, MessageSquare),
      item("notifications", "Notifications", "নোটিফিকেশন", accountPaths.notifications, Bell),
    ],
  },
  {
    title: "Buying",
    bn: "কেনাকাটা",
    items: [
      item("shop-orders", "Shop orders", "শপ অর্ডার", accountPaths.orders, ShoppingBag, "#F5B400"),
      item(
        "proxy-requests",
        "Proxy requests & quotes",
        "প্রক্সি রিকোয়েস্ট ও কোটেশন",
        accountPaths.quotes,
        PackageSearch,
        "#2563EB",
      ),
      item("auction", "Auction bids & wins", "বিড ও জেতা নিলাম", accountPaths.bids, Gavel, "#DC2626"),
      item("wishlist", "Wishlist", "উইশলিস্ট", accountPaths.wishlist, Heart, "#E11D48"),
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
        accountPaths.wallet,
        Wallet,
        "#16A34A",
      ),
      item(
        "affiliate",
        "Zem Affiliate",
        "Zem Affiliate",
        accountPaths.affiliate,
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
        "আমার নিলামের লট",
        accountPaths.selling,
        Hammer,
        "#DC2626",
      ),
      item("seller-center", "Seller Center", "Seller Center", sellerPaths.home, Store, "#F5B400"),
    ],
  },
  {
    title: "Settings",
    bn: "সেটিংস",
    items: [
      item("addresses", "Delivery addresses", "ডেলিভারি ঠিকানা", accountPaths.addresses, MapPin),
      item(
        "profile",
        "Profile & security",
        "প্রোফাইল ও নিরাপত্তা",
        accountPaths.profile,
        CircleUserRound,
      ),
    ],
  },
];
