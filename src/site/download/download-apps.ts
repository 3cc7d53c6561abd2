/*
 * Describes the four apps on the download page as data: names, colours, pictures, selling points
 * and a web address for each. Nothing is computed here except the addresses, which are put
 * together from the shared path constants. The page draws one card per entry in array order, and
 * the card uses an entry's kind to find the matching APK and store page.
 */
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
import type { Bilingual } from "../../lib/sentence";
import { SELLER_SITE_ORIGIN } from "../../platform/settings";

/**
 * Has one shape for every app, with the image as the sole optional part. Texts that change with
 * the language are Bilingual; the rest is used as it stands in both.
 */
type DownloadApp = {
  /** Also the id of the app's card, for links from other pages. */
  kind: AppKind;
  /**
   * A plain string, since the app's name is not translated.
   */
  name: string;
  /**
   * Both versions can appear at once: a reader who has not chosen Bengali sees the Bengali line
   * under the English one. Each must therefore make sense next to the other.
   */
  tagline: Bilingual;
  /**
   * Colours the feature icons and, for an app without an image, the square behind its white icon.
   * It has to be dark enough for white to stand out on it and for the icons to show on the card.
   */
  accent: string;
  /**
   * Background of the card's header. Name and tagline are printed on it in dark text, so it needs
   * to stay light.
   */
  tint: string;
  /**
   * Path of a picture drawn at 56 by 56 pixels. The seller app has none and gets its Store icon on
   * the accent colour instead.
   */
  image?: string;
  /**
   * Required even where an image is set, so that removing the image still leaves the card
   * something to draw.
   */
  Icon: LucideIcon;
  /**
   * The card reads each tuple by position, so the order icon, title, text matters. The two texts
   * have the same type, and swapping them would compile and show the long text as the heading. The
   * English title is also the React key, so it must be unique within one app, though other apps
   * may repeat it.
   */
  features: [Icon: LucideIcon, title: Bilingual, text: Bilingual][];
  /**
   * Shown on the card whether or not the APK and store page are ready, so it is the one route each
   * app has to provide. An href that starts with "http" opens as an ordinary link, and others are
   * treated as paths of this site.
   */
  web: { label: Bilingual; href: string };
};

/**
 * Array order is the order of the cards, which fill two columns on wide screens: customer and
 * seller in the first row, affiliate and wallet in the second. A kind must not occur twice, as it
 * is both the React key and the card's id. A new app also needs an AppKind, which the store and
 * APK lookups use, and an entry in the page's WISHES to get a shortcut. The seller's href joins
 * origin and path because its pages are on another site; the other three stay on this one.
 */
export const DOWNLOAD_APPS: DownloadApp[] = [
  {
    kind: "customer",
    name: "Zemora",
    tagline: { en: "Buy from Japan on your phone", bn: "জাপান থেকে কেনাকাটা — এক অ্যাপে" },
    accent: "#1E40AF",
    tint: "#F0F6FF",
    image: "/icon-192.png",
    Icon: ShoppingBag,
    features: [
      [
        Link2,
        { en: "Share a link → price", bn: "লিংক শেয়ার → দাম" },
        {
          en: "In Mercari, Amazon or Rakuten tap Share → Zemora. The Zem Proxy price in taka comes back in seconds.",
          bn: "Mercari, Amazon বা Rakuten-এ Share → Zemora চাপুন। কয়েক সেকেন্ডেই টাকায় Zem Proxy-র দাম পাবেন।",
        },
      ],
      [
        Gavel,
        { en: "Zem Bid alerts", bn: "Zem Bid নোটিফিকেশন" },
        {
          en: "Bid on Yahoo! Auctions and Mercari. Your phone tells you the moment you are outbid.",
          bn: "Yahoo! Auctions ও Mercari-তে বিড করুন। কেউ বেশি বিড করলেই ফোনে জানতে পারবেন।",
        },
      ],
      [
        Package,
        { en: "Order tracking", bn: "অর্ডার ট্র্যাক" },
        {
          en: "Payment confirmed, bought in Japan, shipped, delivered — every step as a notification.",
          bn: "পেমেন্ট কনফার্ম, জাপানে কেনা, পাঠানো, ডেলিভারি: প্রতি ধাপে নোটিফিকেশন।",
        },
      ],
      [
        ShoppingBag,
        { en: "Zem Shop", bn: "Zem Shop" },
        {
          en: "Japanese products already in Bangladesh, delivered in days.",
          bn: "বাংলাদেশে স্টকে থাকা জাপানি পণ্য, কয়েক দিনেই ডেলিভারি।",
        },
      ],
    ],
    web: { label: { en: "Use the website", bn: "ওয়েবসাইটে যান" }, href: sitePaths.home },
  },
  {
    kind: "seller",
    name: "Zemora Seller",
    tagline: { en: "Run your shop from your phone", bn: "মোবাইল থেকেই আপনার দোকান চালান" },
    accent: "#8A5300",
    tint: "#FFF9E3",
    Icon: Store,
    features: [
      [
        Link2,
        { en: "Add products from a link", bn: "লিংক দিয়ে পণ্য যোগ" },
        {
          en: "Share a Mercari, Amazon or Rakuten page to Zemora Seller — title, photos and price fill themselves.",
          bn: "Mercari, Amazon বা Rakuten-এর পেজ Zemora Seller-এ শেয়ার করুন। নাম, ছবি ও দাম নিজে থেকেই বসে যাবে।",
        },
      ],
      [
        Bell,
        { en: "New order alerts", bn: "নতুন অর্ডারের খবর" },
        {
          en: "Get a notification for every order, question and payout.",
          bn: "প্রতিটি অর্ডার, প্রশ্ন ও টাকা পাওয়ার নোটিফিকেশন পান।",
        },
      ],
      [
        ChartColumn,
        { en: "Orders & earnings", bn: "অর্ডার ও আয়" },
        {
          en: "Pack, ship and track orders, and see what you earned.",
          bn: "অর্ডার প্যাক করুন, পাঠান, ট্র্যাক করুন আর কত আয় হলো দেখুন।",
        },
      ],
      [
        Percent,
        { en: "0% commission start", bn: "শুরুতে 0% কমিশন" },
        {
          en: "New sellers pay no commission for their first months.",
          bn: "নতুন বিক্রেতার প্রথম কয়েক মাস কোনো কমিশন লাগে না।",
        },
      ],
    ],
    web: {
      label: { en: "Open Seller Center", bn: "Seller Center খুলুন" },
      href: SELLER_SITE_ORIGIN + sellerPaths.home,
    },
  },
  {
    kind: "affiliate",
    name: "Zem Affiliate",
    tagline: { en: "Share products, earn on every order", bn: "শেয়ার করুন, প্রতিটি অর্ডারে আয় করুন" },
    accent: "#146B52",
    tint: "#EDF7F2",
    image: "/apps/affiliate-192.png",
    Icon: Gift,
    features: [
      [
        Link2,
        { en: "Your own link", bn: "আপনার নিজের লিংক" },
        {
          en: "Make a link or QR code for any Zemora product and share it on Facebook, WhatsApp or YouTube.",
          bn: "Zemora-র যেকোনো পণ্যের লিংক বা QR কোড বানিয়ে ফেসবুক, WhatsApp বা YouTube-এ শেয়ার করুন।",
        },
      ],
      [
        MousePointerClick,
        { en: "Clicks & orders", bn: "ক্লিক ও অর্ডার" },
        {
          en: "See who clicked and which orders earned you a commission.",
          bn: "কত ক্লিক হলো আর কোন অর্ডারে কমিশন পেলেন, দেখুন।",
        },
      ],
      [
        QrCode,
        { en: "QR for your shop", bn: "দোকানের জন্য QR" },
        {
          en: "Print a QR code for your counter — every scan counts as yours.",
          bn: "QR কোড প্রিন্ট করে কাউন্টারে রাখুন। প্রতিটি স্ক্যান আপনার নামে গোনা হবে।",
        },
      ],
      [
        Banknote,
        { en: "Withdraw", bn: "টাকা তুলুন" },
        {
          en: "Move earnings to Zem Wallet at once, or to bKash sent by Zemora.",
          bn: "আয় সাথে সাথে Zem Wallet-এ নিন, অথবা বিকাশে নিন, Zemora পাঠিয়ে দেবে।",
        },
      ],
    ],
    web: {
      label: { en: "Open the affiliate dashboard", bn: "অ্যাফিলিয়েট ড্যাশবোর্ড খুলুন" },
      href: accountPaths.affiliate,
    },
  },
  {
    kind: "wallet",
    name: "Zem Wallet",
    tagline: { en: "Your Zemora money in one place", bn: "আপনার Zemora টাকা — এক জায়গায়" },
    accent: "#0A0A0A",
    tint: "#FFF6B3",
    image: "/apps/wallet-192.png",
    Icon: Wallet,
    features: [
      [
        Banknote,
        { en: "Zem Money", bn: "Zem Money" },
        {
          en: "Refunds, affiliate and referral income — withdraw to bKash, Nagad, Rocket or bank.",
          bn: "রিফান্ড, অ্যাফিলিয়েট ও রেফারেলের আয়। বিকাশ, নগদ, রকেট বা ব্যাংকে তুলে নিন।",
        },
      ],
      [
        Coins,
        { en: "Zem Lite & points", bn: "Zem Lite ও পয়েন্ট" },
        {
          en: "Points on every delivered order. Spend them on Zemora or send them to a friend.",
          bn: "অর্ডার ডেলিভারি হলেই পয়েন্ট। Zemora-এ খরচ করুন বা বন্ধুকে পাঠান।",
        },
      ],
      [
        CreditCard,
        { en: "Pay orders", bn: "অর্ডারের পেমেন্ট" },
        {
          en: "Pay an unpaid order straight from your wallet.",
          bn: "যে অর্ডারের পেমেন্ট বাকি, সরাসরি Wallet থেকে দিন।",
        },
      ],
      [
        ListChecks,
        { en: "Every taka shown", bn: "প্রতি টাকার হিসাব" },
        {
          en: "Each refund, payment, point and withdrawal has its own line.",
          bn: "প্রতিটি রিফান্ড, পেমেন্ট, পয়েন্ট আর টাকা তোলা আলাদা করে দেখা যায়।",
        },
      ],
    ],
    web: {
      label: { en: "Open my Zem Wallet", bn: "আমার Zem Wallet খুলুন" },
      href: accountPaths.wallet,
    },
  },
];
