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

export type AccountNavItem = {
  key: string;
  label: string;
  path: string;
  Icon: LucideIcon;
  /** Grey without one. */
  color?: string;
};

const item = (
  key: string,
  label: string,
  path: string,
  Icon: LucideIcon,
  color?: string,
): AccountNavItem => ({ key, label, path, Icon, color });

export const ACCOUNT_NAV_GROUPS: readonly { title: string; items: readonly AccountNavItem[] }[] = [
  {
    title: "My account",
    items: [
      item("overview", "Overview", ACCOUNT_HOME_PATH, LayoutDashboard),
      item("messages", "Messages", "/account/messages", MessageSquare),
      item("notifications", "Notifications", ACCOUNT_NOTIFICATIONS_PATH, Bell),
    ],
  },
  {
    title: "Buying",
    items: [
      item("shop-orders", "Shop orders", ACCOUNT_ORDERS_PATH, ShoppingBag, "#F5B400"),
      item(
        "proxy-requests",
        "Proxy requests & quotes",
        ACCOUNT_QUOTES_PATH,
        PackageSearch,
        "#2563EB",
      ),
      item("auction", "Auction bids & wins", ACCOUNT_BIDS_PATH, Gavel, "#DC2626"),
      item("wishlist", "Wishlist", ACCOUNT_WISHLIST_PATH, Heart, "#E11D48"),
    ],
  },
  {
    title: "Money",
    items: [
      item("wallet", "Zem Wallet & referrals", ACCOUNT_WALLET_PATH, Wallet, "#16A34A"),
      item("affiliate", "Zem Affiliate", "/account/affiliate", Megaphone, "#146B52"),
    ],
  },
  {
    title: "Selling",
    items: [
      item("selling", "My auction listings", ACCOUNT_SELLING_PATH, Hammer, "#DC2626"),
      item("seller-center", "Seller Center", "/seller", Store, "#F5B400"),
    ],
  },
  {
    title: "Settings",
    items: [
      item("addresses", "Delivery addresses", ACCOUNT_ADDRESSES_PATH, MapPin),
      item("profile", "Profile & security", ACCOUNT_PROFILE_PATH, CircleUserRound),
    ],
  },
];
