import {
  Banknote,
  Bell,
  ChartColumn,
  Coins,
  CreditCard,
  Gavel,
  Gift,
  Link2,
  ListChecks,
  type LucideIcon,
  MousePointerClick,
  Package,
  Percent,
  QrCode,
  ShoppingBag,
  Store,
  Wallet,
} from "lucide-react";
import { accountPaths, sellerPaths, sitePaths } from "../../base/paths";
import { SELLER_SITE_ORIGIN } from "../../platform/settings";
import type { AppKind } from "../app-downloads";

type DownloadApp = {
  /** Also the id of its card, which other pages link to. */
  kind: AppKind;
  name: string;
  tagline: string;
  taglineBn: string;
  accent: string;
  tint: string;
  image?: string;
  Icon: LucideIcon;
  features: [Icon: LucideIcon, title: string, text: string][];
  web: { label: string; href: string };
};

export const DOWNLOAD_APPS: DownloadApp[] = [
  {
    kind: "customer",
    name: "Zemora",
    tagline: "Buy from Japan on your phone",
    taglineBn: "জাপান থেকে কেনাকাটা — এক অ্যাপে",
    accent: "#1E40AF",
    tint: "#F0F6FF",
    image: "/icon-192.png",
    Icon: ShoppingBag,
    features: [
      [
        Link2,
        "Share a link → price",
        "In Mercari, Amazon or Rakuten tap Share → Zemora. The Zem Proxy price in taka comes back in seconds.",
      ],
      [
        Gavel,
        "Zem Bid alerts",
        "Bid on Yahoo! Auctions and Mercari. Your phone tells you the moment you are outbid.",
      ],
      [
        Package,
        "Order tracking",
        "Payment confirmed, bought in Japan, shipped, delivered — every step as a notification.",
      ],
      [ShoppingBag, "Zem Shop", "Japanese products already in Bangladesh, delivered in days."],
    ],
    web: { label: "Use the website", href: sitePaths.home },
  },
  {
    kind: "seller",
    name: "Zemora Seller",
    tagline: "Run your shop from your phone",
    taglineBn: "মোবাইল থেকেই আপনার দোকান চালান",
    accent: "#8A5300",
    tint: "#FFF9E3",
    Icon: Store,
    features: [
      [
        Link2,
        "Add products from a link",
        "Share a Mercari, Amazon or Rakuten page to Zemora Seller — title, photos and price fill themselves.",
      ],
      [Bell, "New order alerts", "Get a notification for every order, question and payout."],
      [ChartColumn, "Orders & earnings", "Pack, ship and track orders, and see what you earned."],
      [Percent, "0% commission start", "New sellers pay no commission for their first months."],
    ],
    web: { label: "Open Seller Center", href: SELLER_SITE_ORIGIN + sellerPaths.home },
  },
  {
    kind: "affiliate",
    name: "Zem Affiliate",
    tagline: "Share products, earn on every order",
    taglineBn: "শেয়ার করুন, প্রতিটি অর্ডারে আয় করুন",
    accent: "#146B52",
    tint: "#EDF7F2",
    image: "/apps/affiliate-192.png",
    Icon: Gift,
    features: [
      [
        Link2,
        "Your own link",
        "Make a link or QR code for any Zemora product and share it on Facebook, WhatsApp or YouTube.",
      ],
      [
        MousePointerClick,
        "Clicks & orders",
        "See who clicked and which orders earned you a commission.",
      ],
      [
        QrCode,
        "QR for your shop",
        "Print a QR code for your counter — every scan counts as yours.",
      ],
      [Banknote, "Withdraw", "Move earnings to Zem Wallet at once, or to bKash sent by Zemora."],
    ],
    web: { label: "Open the affiliate dashboard", href: accountPaths.affiliate },
  },
  {
    kind: "wallet",
    name: "Zem Wallet",
    tagline: "Your Zemora money in one place",
    taglineBn: "আপনার Zemora টাকা — এক জায়গায়",
    accent: "#0A0A0A",
    tint: "#FFF6B3",
    image: "/apps/wallet-192.png",
    Icon: Wallet,
    features: [
      [
        Banknote,
        "Zem Money",
        "Refunds, affiliate and referral income — withdraw to bKash, Nagad, Rocket or bank.",
      ],
      [
        Coins,
        "Zem Lite & points",
        "Points on every delivered order. Spend them on Zemora or send them to a friend.",
      ],
      [CreditCard, "Pay orders", "Pay an unpaid order straight from your wallet."],
      [
        ListChecks,
        "Every taka shown",
        "Each refund, payment, point and withdrawal has its own line.",
      ],
    ],
    web: { label: "Open my Zem Wallet", href: accountPaths.wallet },
  },
];
