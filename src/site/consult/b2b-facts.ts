/*
 * Holds the wording of the business page as plain data in English and Bengali, apart from the
 * markup that shows it. Most lists share the Fact shape of icon, title and body; the sources need
 * only a name and an icon, and the questions have a shape of their own. Nothing is computed here,
 * and array order is the only order the entries carry. Several promises are repeated between
 * lists, such as written terms, prices in Taka and the below-minimum rates, so a change of policy
 * has to be followed through all of them.
 */
import {
  ArrowRightLeft,
  Banknote,
  Building2,
  Car,
  ClipboardList,
  Cog,
  Cpu,
  Factory,
  FileCheck2,
  FileSignature,
  Globe,
  Languages,
  type LucideIcon,
  MessageSquareText,
  PackageCheck,
  Percent,
  Pill,
  Plane,
  Scale,
  ShoppingBag,
  Smartphone,
  Sparkles,
  Stethoscope,
  Store,
  ToyBrick,
  Tractor,
  Truck,
  Warehouse,
  Watch,
  Wrench,
} from "lucide-react";
import type { Bilingual } from "../../lib/sentence";

/**
 * Icon holds the component itself and not a rendered element, so whoever draws the fact decides
 * its size and colour. The capital letter lets it be used directly as a JSX tag, since a lowercase
 * name would be taken for an HTML element.
 */
export type Fact = { Icon: LucideIcon; title: Bilingual; body: Bilingual };

/** The terms that are agreed with each business. */
export const TERMS: readonly Fact[] = [
  {
    Icon: Percent,
    title: { en: "Handling fee", bn: "হ্যান্ডলিং ফি" },
    body: {
      en: "Our fee for buying, receiving, checking and packing your goods in Japan — set for your account, not taken from a public price list.",
      bn: "জাপানে আপনার পণ্য কেনা, বুঝে নেওয়া, চেক করা ও প্যাক করার ফি। সবার জন্য এক রেট নয়, আপনার ব্যবসার জন্য আলাদা করে ঠিক করা।",
    },
  },
  {
    Icon: Plane,
    title: { en: "Delivery to Bangladesh", bn: "বাংলাদেশে ডেলিভারি" },
    body: {
      en: "The Japan-to-Bangladesh delivery cost, agreed for the kind of goods you buy and the volumes you send.",
      bn: "জাপান থেকে বাংলাদেশে আনার খরচ। কী পণ্য আর কতটা আনেন, তা দেখে আপনার সাথে ঠিক করা হয়।",
    },
  },
  {
    Icon: ArrowRightLeft,
    title: { en: "Yen-to-taka rate", bn: "ইয়েন থেকে টাকার রেট" },
    body: {
      en: "The exchange rate used on your orders, agreed with you, so you can price your stock with confidence.",
      bn: "আপনার অর্ডারে ইয়েনের যে রেট ধরা হবে, তা আগেই ঠিক করা থাকে। তাই নিশ্চিন্তে পণ্যের দাম ঠিক করতে পারবেন।",
    },
  },
  {
    Icon: Scale,
    title: { en: "Minimum order volume", bn: "সর্বনিম্ন অর্ডার" },
    body: {
      en: "The order size your rates are built on. Reach it and your agreed rates apply to the whole order.",
      bn: "যত বড় অর্ডার ধরে আপনার রেট ঠিক হয়েছে। ততটা অর্ডার করলে পুরো অর্ডারেই আপনার রেট পাবেন।",
    },
  },
];

/**
 * The order of the array is the order of the process, and no entry carries a number that would
 * show a mistake. The sequence also backs promises made elsewhere: terms are agreed before an
 * order is sent, and the total in Taka is confirmed before anything is bought. The second step
 * names the four entries of TERMS plus the below-minimum rates, so a new term belongs in its text
 * too.
 */
export const STEPS: readonly Fact[] = [
  {
    Icon: MessageSquareText,
    title: { en: "Tell us what you source", bn: "কী লাগবে জানান" },
    body: {
      en: "Products or links, your rough monthly volume and how often you order.",
      bn: "পণ্যের নাম বা লিংক, মাসে আনুমানিক কতটা লাগে আর কত দিন পরপর অর্ডার করেন।",
    },
  },
  {
    Icon: FileSignature,
    title: { en: "Agree your terms", bn: "শর্ত ঠিক করুন" },
    body: {
      en: "Handling fee, delivery cost, yen rate, minimum order and below-minimum rates — in one price sheet.",
      bn: "হ্যান্ডলিং ফি, ডেলিভারি খরচ, ইয়েনের রেট, সর্বনিম্ন অর্ডার আর তার কম হলে কত লাগবে, সব এক প্রাইস শিটে।",
    },
  },
  {
    Icon: ClipboardList,
    title: { en: "Send your order", bn: "অর্ডার পাঠান" },
    body: {
      en: "A product list or links. We confirm availability and the total in Taka before buying.",
      bn: "পণ্যের লিস্ট বা লিংক দিন। কেনার আগেই জানাব পণ্য আছে কি না আর টাকায় সর্বমোট কত।",
    },
  },
  {
    Icon: PackageCheck,
    title: { en: "We buy and check in Japan", bn: "জাপানে কিনে চেক করি" },
    body: {
      en: "Zemora buys from the stores and suppliers, receives the goods and checks them.",
      bn: "Zemora শপ ও সাপ্লায়ারের কাছ থেকে পণ্য কেনে, বুঝে নেয় ও চেক করে।",
    },
  },
  {
    Icon: Truck,
    title: { en: "Delivered in Bangladesh", bn: "বাংলাদেশে ডেলিভারি পান" },
    body: {
      en: "Shipped to Bangladesh and delivered to you, with an invoice for every order.",
      bn: "পণ্য বাংলাদেশে এনে আপনার কাছে পৌঁছে দিই। প্রতিটি অর্ডারের সাথে ইনভয়েস থাকে।",
    },
  },
];

/**
 * Pairs instead of facts, because a source has no body text. They are read by position, name first
 * and icon second, and the tuple type rejects a swapped pair. The last entry is a catch-all that
 * covers whatever the eleven named kinds leave out, so new kinds belong before it. Its limit,
 * legal to export, matches the FAQ answer about items that cannot be sourced.
 */
export const B2B_SOURCES: readonly (readonly [name: Bilingual, Icon: LucideIcon])[] = [
  [{ en: "Cosmetics & skincare", bn: "কসমেটিকস ও স্কিনকেয়ার" }, Sparkles],
  [{ en: "Electronics & gadgets", bn: "ইলেকট্রনিকস ও গ্যাজেট" }, Cpu],
  [{ en: "Auto parts (JDM)", bn: "গাড়ির পার্টস (JDM)" }, Car],
  [{ en: "Watches & accessories", bn: "ঘড়ি ও অ্যাক্সেসরিজ" }, Watch],
  [{ en: "Toys, games & anime", bn: "খেলনা, গেম ও অ্যানিমে" }, ToyBrick],
  [{ en: "Fashion & bags", bn: "ফ্যাশন ও ব্যাগ" }, ShoppingBag],
  [{ en: "Supplements & food", bn: "সাপ্লিমেন্ট ও খাবার" }, Pill],
  [{ en: "Tools & hardware", bn: "টুলস ও হার্ডওয়্যার" }, Wrench],
  [{ en: "Industrial machinery", bn: "কারখানার মেশিন" }, Factory],
  [{ en: "Agricultural machinery", bn: "কৃষি যন্ত্রপাতি" }, Tractor],
  [{ en: "Medical equipment", bn: "চিকিৎসার যন্ত্রপাতি" }, Stethoscope],
  [{ en: "Anything legal to export", bn: "আইনত আনা যায় এমন সবকিছু" }, Globe],
];

/**
 * These five entries cover the same groups that the first FAQ answer lists in one sentence.
 * Workshops and factories share an entry here, as do offices and institutions, while the answer
 * names them one by one. When a group is added or dropped, both texts need the change, or the page
 * and its structured data would describe different customers.
 */
export const B2B_AUDIENCES: readonly Fact[] = [
  {
    Icon: Store,
    title: { en: "Shops & showrooms", bn: "দোকান ও শোরুম" },
    body: {
      en: "Restock Japanese products your customers ask for.",
      bn: "কাস্টমার যে জাপানি পণ্য চান, তা সবসময় স্টকে রাখুন।",
    },
  },
  {
    Icon: Smartphone,
    title: { en: "Online & Facebook sellers", bn: "অনলাইন ও ফেসবুক বিক্রেতা" },
    body: {
      en: "Source regular stock for your page or website.",
      bn: "পেজ বা ওয়েবসাইটের জন্য নিয়মিত পণ্য আনুন।",
    },
  },
  {
    Icon: Warehouse,
    title: { en: "Wholesalers & distributors", bn: "পাইকার ও ডিস্ট্রিবিউটর" },
    body: { en: "Bulk and repeat orders on fixed terms.", bn: "একই শর্তে বড় অর্ডার, বারবার।" },
  },
  {
    Icon: Cog,
    title: { en: "Workshops & factories", bn: "ওয়ার্কশপ ও কারখানা" },
    body: { en: "Parts, tools and machinery from Japan.", bn: "জাপানের পার্টস, টুলস ও মেশিন।" },
  },
  {
    Icon: Building2,
    title: { en: "Offices & institutions", bn: "অফিস ও প্রতিষ্ঠান" },
    body: {
      en: "Equipment and supplies for your organisation.",
      bn: "আপনার প্রতিষ্ঠানের যন্ত্রপাতি ও দরকারি জিনিস।",
    },
  },
];

/**
 * Each entry is a claim that other lists spell out: the first rests on the price sheet from the
 * second step, and the last on the confirmation in Taka from the third. The shops named under the
 * Japanese source are examples and not a full list; the FAQ answer on the same subject also names
 * Yahoo! Auctions.
 */
export const REASONS: readonly Fact[] = [
  {
    Icon: FileCheck2,
    title: { en: "Terms in writing first", bn: "আগে লিখিত শর্ত" },
    body: {
      en: "Every rate is in your price sheet before your first order — including what changes below the minimum.",
      bn: "প্রথম অর্ডারের আগেই সব রেট প্রাইস শিটে লেখা থাকে। অর্ডার সর্বনিম্নের কম হলে কত লাগবে, সেটিও।",
    },
  },
  {
    Icon: Globe,
    title: { en: "Any Japanese source", bn: "জাপানের যেকোনো জায়গা থেকে" },
    body: {
      en: "Amazon Japan, Rakuten, Mercari, Yahoo! Shopping, brand stores, or the supplier you name.",
      bn: "Amazon Japan, Rakuten, Mercari, Yahoo! Shopping, ব্র্যান্ডের শপ বা আপনার পছন্দের সাপ্লায়ার।",
    },
  },
  {
    Icon: Languages,
    title: { en: "We speak Japanese", bn: "জাপানি ভাষায় কথা বলি আমরা" },
    body: {
      en: "Zemora talks to Japanese sellers and suppliers for you, in Japanese.",
      bn: "জাপানি বিক্রেতা ও সাপ্লায়ারের সাথে আপনার হয়ে জাপানি ভাষায় কথা বলে Zemora।",
    },
  },
  {
    Icon: Banknote,
    title: { en: "Prices in Taka", bn: "দাম টাকায়" },
    body: {
      en: "Each order is confirmed and invoiced in Taka, at the terms you agreed.",
      bn: "আপনার ঠিক করা শর্তেই প্রতিটি অর্ডারের দাম ও ইনভয়েস হয় টাকায়।",
    },
  },
];

/**
 * English sits directly on the entry as q and a, with Bengali nested under bn, unlike the
 * Bilingual pairs above. The list goes as it is to faqPageJsonLd, and the tests expect the English
 * q as the name of each question there. The visible list joins q with bn.q and a with bn.a, so
 * every entry needs both languages. Reordering entries moves them on the page and in the
 * structured data alike. The second answer says "four things", a count that must stay equal to the
 * number of entries in TERMS.
 */
export const B2B_FAQ = [
  {
    q: "Who is Zemora B2B for?",
    a: "Businesses and traders in Bangladesh that buy from Japan regularly or in bulk: shops, online sellers, wholesalers, workshops, factories, offices and institutions.",
    bn: {
      q: "Zemora B2B কাদের জন্য?",
      a: "বাংলাদেশের যেসব ব্যবসা জাপান থেকে নিয়মিত বা একসাথে অনেক পণ্য কেনে: দোকান, অনলাইন বিক্রেতা, পাইকার, ওয়ার্কশপ, কারখানা, অফিস ও প্রতিষ্ঠান।",
    },
  },
  {
    q: "How is my price set?",
    a: "You and Zemora agree four things: the handling fee, the delivery cost to Bangladesh, the yen-to-taka rate and the minimum order volume. They are written in your price sheet before your first order, so every order is priced the same way.",
    bn: {
      q: "আমার দাম কীভাবে ঠিক হয়?",
      a: "চারটি বিষয় আপনার সাথে কথা বলে ঠিক করা হয়: হ্যান্ডলিং ফি, বাংলাদেশে ডেলিভারির খরচ, ইয়েন থেকে টাকার রেট আর সর্বনিম্ন অর্ডার। প্রথম অর্ডারের আগেই এগুলো প্রাইস শিটে লেখা থাকে, তাই প্রতিটি অর্ডারের দাম একই নিয়মে হয়।",
    },
  },
  {
    q: "What happens if an order is below my minimum?",
    a: "It still goes ahead. The below-minimum handling fee and delivery rates in your price sheet apply, so you know the price before you confirm the order.",
    bn: {
      q: "অর্ডার সর্বনিম্নের কম হলে কী হবে?",
      a: "অর্ডার তবুও যাবে। তখন প্রাইস শিটে লেখা কম অর্ডারের হ্যান্ডলিং ফি ও ডেলিভারি রেট লাগবে। তাই অর্ডার কনফার্ম করার আগেই দাম জানবেন।",
    },
  },
  {
    q: "Is the yen-to-taka rate fixed?",
    a: "The rate used on your orders, and how long it holds, are part of your agreement with Zemora.",
    bn: {
      q: "ইয়েন থেকে টাকার রেট কি একই থাকে?",
      a: "আপনার অর্ডারে কোন রেট ধরা হবে আর তা কত দিন থাকবে, দুটোই Zemora-র সাথে আপনার চুক্তিতে লেখা থাকে।",
    },
  },
  {
    q: "Where does Zemora buy from?",
    a: "From Japanese marketplaces and online stores such as Amazon Japan, Rakuten, Mercari, Yahoo! Shopping and Yahoo! Auctions, from brand stores, and from Japanese suppliers that you name.",
    bn: {
      q: "Zemora কোথা থেকে কেনে?",
      a: "Amazon Japan, Rakuten, Mercari, Yahoo! Shopping ও Yahoo! Auctions-এর মতো জাপানি সাইট, ব্র্যান্ডের শপ আর আপনি যে জাপানি সাপ্লায়ারের নাম দেবেন তাদের কাছ থেকে।",
    },
  },
  {
    q: "Do I get an invoice?",
    a: "Yes. Every order is confirmed in Taka and comes with an invoice.",
    bn: { q: "ইনভয়েস পাব কি?", a: "হ্যাঁ। প্রতিটি অর্ডার টাকায় কনফার্ম হয়, সাথে ইনভয়েস থাকে।" },
  },
  {
    q: "Is there anything you cannot source?",
    a: "Items that cannot legally leave Japan or enter Bangladesh. See our list of prohibited and restricted items, or ask us about a specific product.",
    bn: {
      q: "এমন কিছু আছে যা আনা যায় না?",
      a: "যেসব পণ্য আইনত জাপান থেকে বের করা বা বাংলাদেশে আনা যায় না। নিষিদ্ধ ও সীমিত পণ্যের তালিকা দেখুন, অথবা নির্দিষ্ট পণ্যের কথা আমাদের জিজ্ঞেস করুন।",
    },
  },
];
