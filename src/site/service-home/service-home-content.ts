import {
  BadgeCheck,
  Banknote,
  Boxes,
  Gavel,
  Link2,
  type LucideIcon,
  PackageCheck,
  PackageSearch,
  Truck,
  Zap,
} from "lucide-react";
import { auctionPaths, proxyPaths, shopPaths } from "../../base/paths";
import type { ServiceKind } from "../../base/services";
import type { Both } from "../../lib/sentence";
import { SEND_NAMES_LISTED } from "../../order/send-names.built";
import { SERVICE_HOSTS } from "../../platform/settings";

type ServiceHomeContent = {
  label: string;
  /** Name of the service's own host. */
  host: string;
  h1: Both;
  sub: Both;
  /** Of the search box. */
  placeholder: Both;
  listTitle: Both;
  listHref: string;
  listCta: Both;
  /** Stands in the place of the list while there is nothing in it. */
  listEmpty: Both;
  seoTitle: string;
  seoDesc: string;
  points: { icon: LucideIcon; title: Both; body: Both }[];
  steps: { title: Both; body: Both }[];
  /** What is searched, as it reads. */
  quickSearches: Both[];
};

const hostOf = (service: ServiceKind): string => new URL(SERVICE_HOSTS[service]).host;

export const SERVICE_HOME_CONTENT: Record<ServiceKind, ServiceHomeContent> = {
  shop: {
    label: "Zem Shop",
    host: hostOf("shop"),
    h1: ["Japanese products in stock in Bangladesh", "জাপানি পণ্য, বাংলাদেশেই স্টকে"],
    sub: [
      "Original Japanese skincare, electronics, cameras, watches and more — already in Bangladesh, from Zemora-verified sellers. Pay in Taka.",
      "আসল জাপানি স্কিনকেয়ার, ইলেকট্রনিকস, ক্যামেরা, ঘড়ি ও আরও অনেক কিছু। পণ্য বাংলাদেশেই আছে, বিক্রেতাদের Zemora যাচাই করেছে। পেমেন্ট টাকায়।",
    ],
    placeholder: ["Search Japanese products in stock — brand, model, item", "স্টকের জাপানি পণ্য খুঁজুন"],
    listTitle: ["New in Zem Shop", "Zem Shop-এ নতুন"],
    listHref: shopPaths.home,
    listCta: ["All Zem Shop products", "Zem Shop-এর সব পণ্য"],
    listEmpty: [
      "New Zem Shop products are on the way. Search above, or ask Zemora to buy it from Japan.",
      "Zem Shop-এ নতুন পণ্য আসছে। উপরে খুঁজুন, অথবা Zemora-কে জাপান থেকে কিনে দিতে বলুন।",
    ],
    seoTitle: "Zem Shop — Japanese Products in Ready Stock in Bangladesh | Zemora",
    seoDesc:
      "Shop genuine Japanese skincare, electronics, cameras, watches, fashion, toys and more — in ready stock in Bangladesh, from Zemora-verified sellers. Pay in Taka, delivered within Bangladesh.",
    points: [
      {
        icon: Boxes,
        title: ["Ready stock", "রেডি স্টক"],
        body: ["Already in Bangladesh", "পণ্য বাংলাদেশেই আছে"],
      },
      {
        icon: BadgeCheck,
        title: ["Verified sellers", "যাচাই করা বিক্রেতা"],
        body: ["Checked by Zemora", "Zemora যাচাই করেছে"],
      },
      { icon: Banknote, title: ["Pay in Taka", "টাকায় পেমেন্ট"], body: SEND_NAMES_LISTED },
    ],
    steps: [
      {
        title: ["Find it", "খুঁজে নিন"],
        body: [
          "Search or browse products already in Bangladesh.",
          "বাংলাদেশে থাকা পণ্য খুঁজুন বা ঘুরে দেখুন।",
        ],
      },
      {
        title: ["Order and pay in Taka", "অর্ডার করুন, টাকায় পেমেন্ট করুন"],
        body: [
          "The price you see is the price you pay for the item.",
          "পণ্যের যে দাম দেখছেন, সেটাই দেবেন।",
        ],
      },
      {
        title: ["Delivered in Bangladesh", "হাতে পান"],
        body: [
          "The seller sends it to your address and you can track it.",
          "বিক্রেতা আপনার ঠিকানায় পাঠাবেন, পার্সেল কোথায় আছে দেখতে পারবেন।",
        ],
      },
    ],
    quickSearches: [
      ["Skincare", "স্কিনকেয়ার"],
      ["Seiko", "Seiko"],
      ["Casio", "Casio"],
      ["Camera", "ক্যামেরা"],
      ["Rice cooker", "রাইস কুকার"],
      ["Anime", "অ্যানিমে"],
    ],
  },
  proxy: {
    label: "Zem Proxy",
    host: hostOf("proxy"),
    h1: ["Buy anything from Japan, priced in Taka", "জাপান থেকে যা খুশি কিনুন, দাম টাকায়"],
    sub: [
      "Paste a link from Mercari, Rakuten, Yahoo! Auctions or Amazon Japan — or pick from the Zem Proxy shop. The price includes the item, delivery from Japan to your home and the Zemora fee.",
      "Mercari, Rakuten, Yahoo! Auctions বা Amazon Japan-এর লিংক দিন, অথবা নিচ থেকে বেছে নিন। দামের মধ্যেই পণ্য, জাপান থেকে বাসা পর্যন্ত ডেলিভারি আর Zemora ফি।",
    ],
    placeholder: [
      "Paste a Japanese shop link, or search the Zem Proxy shop",
      "জাপানি শপের লিংক দিন, বা পণ্য খুঁজুন",
    ],
    listTitle: ["Zem Proxy shop — priced to your door", "জাপানের পণ্য, ডেলিভারিসহ দাম"],
    listHref: proxyPaths.picks,
    listCta: ["All Zem Proxy shop items", "জাপানের সব পণ্য"],
    listEmpty: [
      "Paste any Japanese shop link above — Zemora prices it to your door.",
      "উপরে যেকোনো জাপানি শপের লিংক দিন, Zemora ডেলিভারিসহ দাম জানাবে।",
    ],
    seoTitle: "Zem Proxy — Buy from Japan, Delivered to Bangladesh | Zemora",
    seoDesc:
      "Paste a link from Mercari, Rakuten, Yahoo! Auctions or Amazon Japan and get the full price in Taka — item, delivery to your home in Bangladesh and the Zemora fee. Or buy from the Zem Proxy shop.",
    points: [
      {
        icon: Link2,
        title: ["Any Japanese shop", "যেকোনো জাপানি শপ"],
        body: ["Paste the link", "লিংক দিন"],
      },
      {
        icon: PackageSearch,
        title: ["Checked in Japan", "জাপানে চেক করা"],
        body: ["Weighed and photographed", "ওজন ও ছবিসহ"],
      },
      {
        icon: Truck,
        title: ["To your door", "বাসায় ডেলিভারি"],
        body: ["About 25–30 days", "প্রায় ২৫–৩০ দিন"],
      },
    ],
    steps: [
      {
        title: ["Paste a link or pick an item", "লিংক দিন বা পণ্য বেছে নিন"],
        body: [
          "From any Japanese shop, or from the Zem Proxy shop below.",
          "যেকোনো জাপানি শপ থেকে, অথবা এই পেজের পণ্য থেকে।",
        ],
      },
      {
        title: ["Get the full price in Taka", "টাকায় পুরো দাম দেখুন"],
        body: [
          "Item, Japan to Bangladesh delivery and the Zemora fee — before you pay.",
          "পণ্য, জাপান থেকে বাংলাদেশে ডেলিভারি আর Zemora ফি, পেমেন্টের আগেই।",
        ],
      },
      {
        title: ["Zemora buys and delivers", "Zemora কিনে পৌঁছে দেবে"],
        body: [
          "Checked at the Zemora Japan office, then sent to your home.",
          "Zemora-র জাপান অফিসে দেখে নিয়ে আপনার বাসায় পাঠাব।",
        ],
      },
    ],
    quickSearches: [
      ["Mercari", "Mercari"],
      ["Rakuten", "Rakuten"],
      ["Sneakers", "স্নিকার"],
      ["Lens", "লেন্স"],
      ["Nintendo", "Nintendo"],
      ["Watch", "ঘড়ি"],
    ],
  },
  auction: {
    label: "Zem Auction",
    host: hostOf("auction"),
    h1: ["Bid on Japanese items from Bangladesh", "বাংলাদেশ থেকেই জাপানি পণ্যে বিড করুন"],
    sub: [
      "Bid on real lots on Zem Auction, or bid on Yahoo! Auctions and Mercari with Zem Bid. Automatic bidding, and delivery to Bangladesh.",
      "Zem Auction-এর আসল লটে বিড করুন, অথবা Zem Bid দিয়ে Yahoo! Auctions ও Mercari-তে। অটো বিড আছে, জিতলে বাংলাদেশে পৌঁছে দেব।",
    ],
    placeholder: ["Search open lots — brand, model, item", "চলমান লট খুঁজুন"],
    listTitle: ["Open lots", "যেসব লটে বিড চলছে"],
    listHref: auctionPaths.home,
    listCta: ["All open lots", "সব লট"],
    listEmpty: [
      "No lots are open right now. Zem Bid can bid on Yahoo! Auctions and Mercari for you.",
      "এখন কোনো লটে বিড চলছে না। Zem Bid আপনার হয়ে Yahoo! Auctions ও Mercari-তে বিড করতে পারে।",
    ],
    seoTitle: "Zem Auction — Bid on Japanese Lots from Bangladesh | Zemora",
    seoDesc:
      "Bid on real items from Japan on Zem Auction, or on Yahoo! Auctions and Mercari with Zem Bid — automatic bidding, delivered to Bangladesh.",
    points: [
      { icon: Gavel, title: ["Real lots", "আসল লট"], body: ["Open for bids now", "এখনই বিড চলছে"] },
      {
        icon: Zap,
        title: ["Automatic bidding", "অটো বিড"],
        body: ["Set your top price", "সর্বোচ্চ দাম ঠিক করুন"],
      },
      {
        icon: PackageCheck,
        title: ["To Bangladesh", "বাংলাদেশে"],
        body: ["Delivered by Zemora", "Zemora পৌঁছে দেবে"],
      },
    ],
    steps: [
      {
        title: ["Find a lot", "লট খুঁজুন"],
        body: [
          "Search open lots, or send a Yahoo! Auctions / Mercari link to Zem Bid.",
          "চলমান লট খুঁজুন, অথবা Zem Bid-এ Yahoo! Auctions / Mercari-র লিংক পাঠান।",
        ],
      },
      {
        title: ["Set your top bid", "ম্যাক্স বিড দিন"],
        body: [
          "Zemora bids for you up to your limit.",
          "আপনার ম্যাক্স পর্যন্ত Zemora আপনার হয়ে বিড করবে।",
        ],
      },
      {
        title: ["Win and receive it", "জিতে হাতে পান"],
        body: [
          "Pay in Taka and get it delivered to Bangladesh.",
          "টাকায় পেমেন্ট করুন, বাংলাদেশে পৌঁছে দেব।",
        ],
      },
    ],
    quickSearches: [
      ["Camera", "ক্যামেরা"],
      ["Watch", "ঘড়ি"],
      ["Lens", "লেন্স"],
      ["Game", "গেম"],
      ["Figure", "ফিগার"],
      ["Bag", "ব্যাগ"],
    ],
  },
};
