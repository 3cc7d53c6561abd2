/*
 * Holds the home page text, icons, links and search suggestions for the three services, keyed by
 * service kind. It is plain data built once at import, with hosts worked out from the settings and
 * paths taken from the shared path tables. Components look up a kind and choose a language when
 * they render; ServicesBar, for one, reads the labels from here.
 */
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
import type { Bilingual } from "../../lib/sentence";
import { TRANSFER_METHOD_LIST } from "../../order/transfer-methods.built";
import { SERVICE_HOSTS } from "../../platform/settings";

/**
 * Bilingual fields are resolved when they are shown. The plain string fields have one wording for
 * both languages, so a component can print them without the language hook.
 */
type ServiceHomeContent = {
  /**
   * A brand name that stays in Latin letters in Bengali text too. ServicesBar prints it as it is.
   */
  label: string;
  /** The name of the service's own host. */
  host: string;
  /**
   * The Bengali is written as natural copy, not word for word, so a change to one language needs
   * its own rewrite in the other.
   */
  h1: Bilingual;
  /**
   * This copy relies on the page layout: the Bengali proxy text tells the reader to choose from
   * below, so the list has to stay under it. The shop and proxy texts also make promises about
   * stock, sellers and what the price includes, which appear again in points, steps and seoDesc.
   */
  sub: Bilingual;
  /** The search field's placeholder. */
  placeholder: Bilingual;
  /**
   * The two languages may stress different things. The proxy title names the Zem Proxy shop in
   * English, while the Bengali speaks of products from Japan with delivery in the price.
   */
  listTitle: Bilingual;
  /**
   * Taken from the path tables and not typed as text, so a changed route is followed here. The
   * proxy points at its picks page, while shop and auction point at their home paths.
   */
  listHref: string;
  /**
   * Each of these promises the whole list ("All open lots"), so listHref should lead to a page
   * without a narrower filter.
   */
  listCta: Bilingual;
  /** Shown when the list is empty. */
  listEmpty: Bilingual;
  /**
   * The brand is already written at the end, after a bar, in each of the three titles. Code that
   * adds the site name to page titles would show it twice.
   */
  seoTitle: string;
  /**
   * English only, like seoTitle. It repeats claims made in sub and points, such as paying in Taka,
   * so a change to the offer has to be made in each of these places.
   */
  seoDesc: string;
  /**
   * The icon is the component itself, not a rendered element, so whoever draws the point sets its
   * size and colour. A body can also be a shared value: the shop's payment point uses
   * TRANSFER_METHOD_LIST, so its methods are not typed again here.
   */
  points: { icon: LucideIcon; title: Bilingual; body: Bilingual }[];
  /**
   * Array order carries meaning, because the steps tell what the customer does from start to
   * finish. For auctions that is finding a lot, setting a top bid, then paying and receiving the
   * item. No step holds a number of its own, so reordering the array changes the story without any
   * other sign.
   */
  steps: { title: Bilingual; body: Bilingual }[];
  /** Popular searches, as shown to the reader. */
  quickSearches: Bilingual[];
};

/**
 * Takes the host out of a full URL from the settings. URL's host keeps a port that isn't the
 * scheme's default, so a setting on port 8080 gives a name ending in ":8080", while https on 443
 * shows no port. A value without a scheme can make new URL throw. That would happen at import and
 * stop every module that imports this one, ServicesBar included.
 */
const hostOf = (service: ServiceKind): string => new URL(SERVICE_HOSTS[service]).host;

/**
 * The Record type makes a missing service a compile error, so a new ServiceKind needs a full entry
 * here. The entries call hostOf while this object is being built, so that constant has to stay
 * above it; below, the import would fail with a ReferenceError. In quickSearches, brand names such
 * as Seiko are the same in both languages, while common words are translated, so Camera has a
 * Bengali form.
 */
export const SERVICE_HOME_CONTENT: Record<ServiceKind, ServiceHomeContent> = {
  shop: {
    label: "Zem Shop",
    host: hostOf("shop"),
    h1: { en: "Japanese products in stock in Bangladesh", bn: "জাপানি পণ্য, বাংলাদেশেই স্টকে" },
    sub: {
      en: "Original Japanese skincare, electronics, cameras, watches and more — already in Bangladesh, from Zemora-verified sellers. Pay in Taka.",
      bn: "আসল জাপানি স্কিনকেয়ার, ইলেকট্রনিকস, ক্যামেরা, ঘড়ি ও আরও অনেক কিছু। পণ্য বাংলাদেশেই আছে, বিক্রেতাদের Zemora যাচাই করেছে। পেমেন্ট টাকায়।",
    },
    placeholder: {
      en: "Search Japanese products in stock — brand, model, item",
      bn: "স্টকের জাপানি পণ্য খুঁজুন",
    },
    listTitle: { en: "New in Zem Shop", bn: "Zem Shop-এ নতুন" },
    listHref: shopPaths.home,
    listCta: { en: "All Zem Shop products", bn: "Zem Shop-এর সব পণ্য" },
    listEmpty: {
      en: "New Zem Shop products are on the way. Search above, or ask Zemora to buy it from Japan.",
      bn: "Zem Shop-এ নতুন পণ্য আসছে। উপরে খুঁজুন, অথবা Zemora-কে জাপান থেকে কিনে দিতে বলুন।",
    },
    seoTitle: "Zem Shop — Japanese Products in Ready Stock in Bangladesh | Zemora",
    seoDesc:
      "Shop genuine Japanese skincare, electronics, cameras, watches, fashion, toys and more — in ready stock in Bangladesh, from Zemora-verified sellers. Pay in Taka, delivered within Bangladesh.",
    points: [
      {
        icon: Boxes,
        title: { en: "Ready stock", bn: "রেডি স্টক" },
        body: { en: "Already in Bangladesh", bn: "পণ্য বাংলাদেশেই আছে" },
      },
      {
        icon: BadgeCheck,
        title: { en: "Verified sellers", bn: "যাচাই করা বিক্রেতা" },
        body: { en: "Checked by Zemora", bn: "Zemora যাচাই করেছে" },
      },
      {
        icon: Banknote,
        title: { en: "Pay in Taka", bn: "টাকায় পেমেন্ট" },
        body: TRANSFER_METHOD_LIST,
      },
    ],
    steps: [
      {
        title: { en: "Find it", bn: "খুঁজে নিন" },
        body: {
          en: "Search or browse products already in Bangladesh.",
          bn: "বাংলাদেশে থাকা পণ্য খুঁজুন বা ঘুরে দেখুন।",
        },
      },
      {
        title: { en: "Order and pay in Taka", bn: "অর্ডার করুন, টাকায় পেমেন্ট করুন" },
        body: {
          en: "The price you see is the price you pay for the item.",
          bn: "পণ্যের যে দাম দেখছেন, সেটাই দেবেন।",
        },
      },
      {
        title: { en: "Delivered in Bangladesh", bn: "হাতে পান" },
        body: {
          en: "The seller sends it to your address and you can track it.",
          bn: "বিক্রেতা আপনার ঠিকানায় পাঠাবেন, পার্সেল কোথায় আছে দেখতে পারবেন।",
        },
      },
    ],
    quickSearches: [
      { en: "Skincare", bn: "স্কিনকেয়ার" },
      { en: "Seiko", bn: "Seiko" },
      { en: "Casio", bn: "Casio" },
      { en: "Camera", bn: "ক্যামেরা" },
      { en: "Rice cooker", bn: "রাইস কুকার" },
      { en: "Anime", bn: "অ্যানিমে" },
    ],
  },
  proxy: {
    label: "Zem Proxy",
    host: hostOf("proxy"),
    h1: { en: "Buy anything from Japan, priced in Taka", bn: "জাপান থেকে যা খুশি কিনুন, দাম টাকায়" },
    sub: {
      en: "Paste a link from Mercari, Rakuten, Yahoo! Auctions or Amazon Japan — or pick from the Zem Proxy shop. The price includes the item, delivery from Japan to your home and the Zemora fee.",
      bn: "Mercari, Rakuten, Yahoo! Auctions বা Amazon Japan-এর লিংক দিন, অথবা নিচ থেকে বেছে নিন। দামের মধ্যেই পণ্য, জাপান থেকে বাসা পর্যন্ত ডেলিভারি আর Zemora ফি।",
    },
    placeholder: {
      en: "Paste a Japanese shop link, or search the Zem Proxy shop",
      bn: "জাপানি শপের লিংক দিন, বা পণ্য খুঁজুন",
    },
    listTitle: { en: "Zem Proxy shop — priced to your door", bn: "জাপানের পণ্য, ডেলিভারিসহ দাম" },
    listHref: proxyPaths.picks,
    listCta: { en: "All Zem Proxy shop items", bn: "জাপানের সব পণ্য" },
    listEmpty: {
      en: "Paste any Japanese shop link above — Zemora prices it to your door.",
      bn: "উপরে যেকোনো জাপানি শপের লিংক দিন, Zemora ডেলিভারিসহ দাম জানাবে।",
    },
    seoTitle: "Zem Proxy — Buy from Japan, Delivered to Bangladesh | Zemora",
    seoDesc:
      "Paste a link from Mercari, Rakuten, Yahoo! Auctions or Amazon Japan and get the full price in Taka — item, delivery to your home in Bangladesh and the Zemora fee. Or buy from the Zem Proxy shop.",
    points: [
      {
        icon: Link2,
        title: { en: "Any Japanese shop", bn: "যেকোনো জাপানি শপ" },
        body: { en: "Paste the link", bn: "লিংক দিন" },
      },
      {
        icon: PackageSearch,
        title: { en: "Checked in Japan", bn: "জাপানে চেক করা" },
        body: { en: "Weighed and photographed", bn: "ওজন ও ছবিসহ" },
      },
      {
        icon: Truck,
        title: { en: "To your door", bn: "বাসায় ডেলিভারি" },
        body: { en: "About 25–30 days", bn: "প্রায় ২৫–৩০ দিন" },
      },
    ],
    steps: [
      {
        title: { en: "Paste a link or pick an item", bn: "লিংক দিন বা পণ্য বেছে নিন" },
        body: {
          en: "From any Japanese shop, or from the Zem Proxy shop below.",
          bn: "যেকোনো জাপানি শপ থেকে, অথবা এই পেজের পণ্য থেকে।",
        },
      },
      {
        title: { en: "Get the full price in Taka", bn: "টাকায় পুরো দাম দেখুন" },
        body: {
          en: "Item, Japan to Bangladesh delivery and the Zemora fee — before you pay.",
          bn: "পণ্য, জাপান থেকে বাংলাদেশে ডেলিভারি আর Zemora ফি, পেমেন্টের আগেই।",
        },
      },
      {
        title: { en: "Zemora buys and delivers", bn: "Zemora কিনে পৌঁছে দেবে" },
        body: {
          en: "Checked at the Zemora Japan office, then sent to your home.",
          bn: "Zemora-র জাপান অফিসে দেখে নিয়ে আপনার বাসায় পাঠাব।",
        },
      },
    ],
    quickSearches: [
      { en: "Mercari", bn: "Mercari" },
      { en: "Rakuten", bn: "Rakuten" },
      { en: "Sneakers", bn: "স্নিকার" },
      { en: "Lens", bn: "লেন্স" },
      { en: "Nintendo", bn: "Nintendo" },
      { en: "Watch", bn: "ঘড়ি" },
    ],
  },
  auction: {
    label: "Zem Auction",
    host: hostOf("auction"),
    h1: { en: "Bid on Japanese items from Bangladesh", bn: "বাংলাদেশ থেকেই জাপানি পণ্যে বিড করুন" },
    sub: {
      en: "Bid on real lots on Zem Auction, or bid on Yahoo! Auctions and Mercari with Zem Bid. Automatic bidding, and delivery to Bangladesh.",
      bn: "Zem Auction-এর আসল লটে বিড করুন, অথবা Zem Bid দিয়ে Yahoo! Auctions ও Mercari-তে। অটো বিড আছে, জিতলে বাংলাদেশে পৌঁছে দেব।",
    },
    placeholder: { en: "Search open lots — brand, model, item", bn: "চলমান লট খুঁজুন" },
    listTitle: { en: "Open lots", bn: "যেসব লটে বিড চলছে" },
    listHref: auctionPaths.home,
    listCta: { en: "All open lots", bn: "সব লট" },
    listEmpty: {
      en: "No lots are open right now. Zem Bid can bid on Yahoo! Auctions and Mercari for you.",
      bn: "এখন কোনো লটে বিড চলছে না। Zem Bid আপনার হয়ে Yahoo! Auctions ও Mercari-তে বিড করতে পারে।",
    },
    seoTitle: "Zem Auction — Bid on Japanese Lots from Bangladesh | Zemora",
    seoDesc:
      "Bid on real items from Japan on Zem Auction, or on Yahoo! Auctions and Mercari with Zem Bid — automatic bidding, delivered to Bangladesh.",
    points: [
      {
        icon: Gavel,
        title: { en: "Real lots", bn: "আসল লট" },
        body: { en: "Open for bids now", bn: "এখনই বিড চলছে" },
      },
      {
        icon: Zap,
        title: { en: "Automatic bidding", bn: "অটো বিড" },
        body: { en: "Set your top price", bn: "সর্বোচ্চ দাম ঠিক করুন" },
      },
      {
        icon: PackageCheck,
        title: { en: "To Bangladesh", bn: "বাংলাদেশে" },
        body: { en: "Delivered by Zemora", bn: "Zemora পৌঁছে দেবে" },
      },
    ],
    steps: [
      {
        title: { en: "Find a lot", bn: "লট খুঁজুন" },
        body: {
          en: "Search open lots, or send a Yahoo! Auctions / Mercari link to Zem Bid.",
          bn: "চলমান লট খুঁজুন, অথবা Zem Bid-এ Yahoo! Auctions / Mercari-র লিংক পাঠান।",
        },
      },
      {
        title: { en: "Set your top bid", bn: "ম্যাক্স বিড দিন" },
        body: {
          en: "Zemora bids for you up to your limit.",
          bn: "আপনার ম্যাক্স পর্যন্ত Zemora আপনার হয়ে বিড করবে।",
        },
      },
      {
        title: { en: "Win and receive it", bn: "জিতে হাতে পান" },
        body: {
          en: "Pay in Taka and get it delivered to Bangladesh.",
          bn: "টাকায় পেমেন্ট করুন, বাংলাদেশে পৌঁছে দেব।",
        },
      },
    ],
    quickSearches: [
      { en: "Camera", bn: "ক্যামেরা" },
      { en: "Watch", bn: "ঘড়ি" },
      { en: "Lens", bn: "লেন্স" },
      { en: "Game", bn: "গেম" },
      { en: "Figure", bn: "ফিগার" },
      { en: "Bag", bn: "ব্যাগ" },
    ],
  },
};
