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
import type { AppKind } from "../../banners/app-downloads";
import { accountPaths, sellerPaths, sitePaths } from "../../base/paths";
import type { Both } from "../../lib/sentence";
import { SELLER_SITE_ORIGIN } from "../../platform/settings";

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
  features: [Icon: LucideIcon, title: Both, text: Both][];
  web: { label: Both; href: string };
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
        ["Share a link → price", "লিংক শেয়ার → দাম"],
        [
          "In Mercari, Amazon or Rakuten tap Share → Zemora. The Zem Proxy price in taka comes back in seconds.",
          "Mercari, Amazon বা Rakuten-এ Share → Zemora চাপুন। কয়েক সেকেন্ডেই টাকায় Zem Proxy-র দাম পাবেন।",
        ],
      ],
      [
        Gavel,
        ["Zem Bid alerts", "Zem Bid নোটিফিকেশন"],
        [
          "Bid on Yahoo! Auctions and Mercari. Your phone tells you the moment you are outbid.",
          "Yahoo! Auctions ও Mercari-তে বিড করুন। কেউ বেশি বিড করলেই ফোনে জানতে পারবেন।",
        ],
      ],
      [
        Package,
        ["Order tracking", "অর্ডার ট্র্যাক"],
        [
          "Payment confirmed, bought in Japan, shipped, delivered — every step as a notification.",
          "পেমেন্ট কনফার্ম, জাপানে কেনা, পাঠানো, ডেলিভারি: প্রতি ধাপে নোটিফিকেশন।",
        ],
      ],
      [
        ShoppingBag,
        ["Zem Shop", "Zem Shop"],
        [
          "Japanese products already in Bangladesh, delivered in days.",
          "বাংলাদেশে স্টকে থাকা জাপানি পণ্য, কয়েক দিনেই ডেলিভারি।",
        ],
      ],
    ],
    web: { label: ["Use the website", "ওয়েবসাইটে যান"], href: sitePaths.home },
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
        ["Add products from a link", "লিংক দিয়ে পণ্য যোগ"],
        [
          "Share a Mercari, Amazon or Rakuten page to Zemora Seller — title, photos and price fill themselves.",
          "Mercari, Amazon বা Rakuten-এর পেজ Zemora Seller-এ শেয়ার করুন। নাম, ছবি ও দাম নিজে থেকেই বসে যাবে।",
        ],
      ],
      [
        Bell,
        ["New order alerts", "নতুন অর্ডারের খবর"],
        [
          "Get a notification for every order, question and payout.",
          "প্রতিটি অর্ডার, প্রশ্ন ও টাকা পাওয়ার নোটিফিকেশন পান।",
        ],
      ],
      [
        ChartColumn,
        ["Orders & earnings", "অর্ডার ও আয়"],
        [
          "Pack, ship and track orders, and see what you earned.",
          "অর্ডার প্যাক করুন, পাঠান, ট্র্যাক করুন আর কত আয় হলো দেখুন।",
        ],
      ],
      [
        Percent,
        ["0% commission start", "শুরুতে 0% কমিশন"],
        [
          "New sellers pay no commission for their first months.",
          "নতুন বিক্রেতার প্রথম কয়েক মাস কোনো কমিশন লাগে না।",
        ],
      ],
    ],
    web: {
      label: ["Open Seller Center", "Seller Center খুলুন"],
      href: SELLER_SITE_ORIGIN + sellerPaths.home,
    },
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
        ["Your own link", "আপনার নিজের লিংক"],
        [
          "Make a link or QR code for any Zemora product and share it on Facebook, WhatsApp or YouTube.",
          "Zemora-র যেকোনো পণ্যের লিংক বা QR কোড বানিয়ে ফেসবুক, WhatsApp বা YouTube-এ শেয়ার করুন।",
        ],
      ],
      [
        MousePointerClick,
        ["Clicks & orders", "ক্লিক ও অর্ডার"],
        [
          "See who clicked and which orders earned you a commission.",
          "কত ক্লিক হলো আর কোন অর্ডারে কমিশন পেলেন, দেখুন।",
        ],
      ],
      [
        QrCode,
        ["QR for your shop", "দোকানের জন্য QR"],
        [
          "Print a QR code for your counter — every scan counts as yours.",
          "QR কোড প্রিন্ট করে কাউন্টারে রাখুন। প্রতিটি স্ক্যান আপনার নামে গোনা হবে।",
        ],
      ],
      [
        Banknote,
        ["Withdraw", "টাকা তুলুন"],
        [
          "Move earnings to Zem Wallet at once, or to bKash sent by Zemora.",
          "আয় সাথে সাথে Zem Wallet-এ নিন, অথবা বিকাশে নিন, Zemora পাঠিয়ে দেবে।",
        ],
      ],
    ],
    web: {
      label: ["Open the affiliate dashboard", "অ্যাফিলিয়েট ড্যাশবোর্ড খুলুন"],
      href: accountPaths.affiliate,
    },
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
        ["Zem Money", "Zem Money"],
        [
          "Refunds, affiliate and referral income — withdraw to bKash, Nagad, Rocket or bank.",
          "রিফান্ড, অ্যাফিলিয়েট ও রেফারেলের আয়। বিকাশ, নগদ, রকেট বা ব্যাংকে তুলে নিন।",
        ],
      ],
      [
        Coins,
        ["Zem Lite & points", "Zem Lite ও পয়েন্ট"],
        [
          "Points on every delivered order. Spend them on Zemora or send them to a friend.",
          "অর্ডার ডেলিভারি হলেই পয়েন্ট। Zemora-এ খরচ করুন বা বন্ধুকে পাঠান।",
        ],
      ],
      [
        CreditCard,
        ["Pay orders", "অর্ডারের পেমেন্ট"],
        [
          "Pay an unpaid order straight from your wallet.",
          "যে অর্ডারের পেমেন্ট বাকি, সরাসরি Wallet থেকে দিন।",
        ],
      ],
      [
        ListChecks,
        ["Every taka shown", "প্রতি টাকার হিসাব"],
        [
          "Each refund, payment, point and withdrawal has its own line.",
          "প্রতিটি রিফান্ড, পেমেন্ট, পয়েন্ট আর টাকা তোলা আলাদা করে দেখা যায়।",
        ],
      ],
    ],
    web: { label: ["Open my Zem Wallet", "আমার Zem Wallet খুলুন"], href: accountPaths.wallet },
  },
];
