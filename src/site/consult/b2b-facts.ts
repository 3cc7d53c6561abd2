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
import type { Both } from "../../lib/sentence";

export type Fact = { Icon: LucideIcon; title: Both; body: Both };

/** What is agreed with each business. */
export const TERMS: readonly Fact[] = [
  {
    Icon: Percent,
    title: ["Handling fee", "হ্যান্ডলিং ফি"],
    body: [
      "Our fee for buying, receiving, checking and packing your goods in Japan — set for your account, not taken from a public price list.",
      "জাপানে আপনার পণ্য কেনা, বুঝে নেওয়া, চেক করা ও প্যাক করার ফি। সবার জন্য এক রেট নয়, আপনার ব্যবসার জন্য আলাদা করে ঠিক করা।",
    ],
  },
  {
    Icon: Plane,
    title: ["Delivery to Bangladesh", "বাংলাদেশে ডেলিভারি"],
    body: [
      "The Japan-to-Bangladesh delivery cost, agreed for the kind of goods you buy and the volumes you send.",
      "জাপান থেকে বাংলাদেশে আনার খরচ। কী পণ্য আর কতটা আনেন, তা দেখে আপনার সাথে ঠিক করা হয়।",
    ],
  },
  {
    Icon: ArrowRightLeft,
    title: ["Yen-to-taka rate", "ইয়েন থেকে টাকার রেট"],
    body: [
      "The exchange rate used on your orders, agreed with you, so you can price your stock with confidence.",
      "আপনার অর্ডারে ইয়েনের যে রেট ধরা হবে, তা আগেই ঠিক করা থাকে। তাই নিশ্চিন্তে পণ্যের দাম ঠিক করতে পারবেন।",
    ],
  },
  {
    Icon: Scale,
    title: ["Minimum order volume", "সর্বনিম্ন অর্ডার"],
    body: [
      "The order size your rates are built on. Reach it and your agreed rates apply to the whole order.",
      "যত বড় অর্ডার ধরে আপনার রেট ঠিক হয়েছে। ততটা অর্ডার করলে পুরো অর্ডারেই আপনার রেট পাবেন।",
    ],
  },
];

export const STEPS: readonly Fact[] = [
  {
    Icon: MessageSquareText,
    title: ["Tell us what you source", "কী লাগবে জানান"],
    body: [
      "Products or links, your rough monthly volume and how often you order.",
      "পণ্যের নাম বা লিংক, মাসে আনুমানিক কতটা লাগে আর কত দিন পরপর অর্ডার করেন।",
    ],
  },
  {
    Icon: FileSignature,
    title: ["Agree your terms", "শর্ত ঠিক করুন"],
    body: [
      "Handling fee, delivery cost, yen rate, minimum order and below-minimum rates — in one price sheet.",
      "হ্যান্ডলিং ফি, ডেলিভারি খরচ, ইয়েনের রেট, সর্বনিম্ন অর্ডার আর তার কম হলে কত লাগবে, সব এক প্রাইস শিটে।",
    ],
  },
  {
    Icon: ClipboardList,
    title: ["Send your order", "অর্ডার পাঠান"],
    body: [
      "A product list or links. We confirm availability and the total in Taka before buying.",
      "পণ্যের লিস্ট বা লিংক দিন। কেনার আগেই জানাব পণ্য আছে কি না আর টাকায় সর্বমোট কত।",
    ],
  },
  {
    Icon: PackageCheck,
    title: ["We buy and check in Japan", "জাপানে কিনে চেক করি"],
    body: [
      "Zemora buys from the stores and suppliers, receives the goods and checks them.",
      "Zemora শপ ও সাপ্লায়ারের কাছ থেকে পণ্য কেনে, বুঝে নেয় ও চেক করে।",
    ],
  },
  {
    Icon: Truck,
    title: ["Delivered in Bangladesh", "বাংলাদেশে ডেলিভারি পান"],
    body: [
      "Shipped to Bangladesh and delivered to you, with an invoice for every order.",
      "পণ্য বাংলাদেশে এনে আপনার কাছে পৌঁছে দিই। প্রতিটি অর্ডারের সাথে ইনভয়েস থাকে।",
    ],
  },
];

export const SOURCES: readonly (readonly [name: Both, Icon: LucideIcon])[] = [
  [["Cosmetics & skincare", "কসমেটিকস ও স্কিনকেয়ার"], Sparkles],
  [["Electronics & gadgets", "ইলেকট্রনিকস ও গ্যাজেট"], Cpu],
  [["Auto parts (JDM)", "গাড়ির পার্টস (JDM)"], Car],
  [["Watches & accessories", "ঘড়ি ও অ্যাক্সেসরিজ"], Watch],
  [["Toys, games & anime", "খেলনা, গেম ও অ্যানিমে"], ToyBrick],
  [["Fashion & bags", "ফ্যাশন ও ব্যাগ"], ShoppingBag],
  [["Supplements & food", "সাপ্লিমেন্ট ও খাবার"], Pill],
  [["Tools & hardware", "টুলস ও হার্ডওয়্যার"], Wrench],
  [["Industrial machinery", "কারখানার মেশিন"], Factory],
  [["Agricultural machinery", "কৃষি যন্ত্রপাতি"], Tractor],
  [["Medical equipment", "চিকিৎসার যন্ত্রপাতি"], Stethoscope],
  [["Anything legal to export", "আইনত আনা যায় এমন সবকিছু"], Globe],
];

export const AUDIENCES: readonly Fact[] = [
  {
    Icon: Store,
    title: ["Shops & showrooms", "দোকান ও শোরুম"],
    body: [
      "Restock Japanese products your customers ask for.",
      "কাস্টমার যে জাপানি পণ্য চান, তা সবসময় স্টকে রাখুন।",
    ],
  },
  {
    Icon: Smartphone,
    title: ["Online & Facebook sellers", "অনলাইন ও ফেসবুক বিক্রেতা"],
    body: ["Source regular stock for your page or website.", "পেজ বা ওয়েবসাইটের জন্য নিয়মিত পণ্য আনুন।"],
  },
  {
    Icon: Warehouse,
    title: ["Wholesalers & distributors", "পাইকার ও ডিস্ট্রিবিউটর"],
    body: ["Bulk and repeat orders on fixed terms.", "একই শর্তে বড় অর্ডার, বারবার।"],
  },
  {
    Icon: Cog,
    title: ["Workshops & factories", "ওয়ার্কশপ ও কারখানা"],
    body: ["Parts, tools and machinery from Japan.", "জাপানের পার্টস, টুলস ও মেশিন।"],
  },
  {
    Icon: Building2,
    title: ["Offices & institutions", "অফিস ও প্রতিষ্ঠান"],
    body: [
      "Equipment and supplies for your organisation.",
      "আপনার প্রতিষ্ঠানের যন্ত্রপাতি ও দরকারি জিনিস।",
    ],
  },
];

export const REASONS: readonly Fact[] = [
  {
    Icon: FileCheck2,
    title: ["Terms in writing first", "আগে লিখিত শর্ত"],
    body: [
      "Every rate is in your price sheet before your first order — including what changes below the minimum.",
      "প্রথম অর্ডারের আগেই সব রেট প্রাইস শিটে লেখা থাকে। অর্ডার সর্বনিম্নের কম হলে কত লাগবে, সেটিও।",
    ],
  },
  {
    Icon: Globe,
    title: ["Any Japanese source", "জাপানের যেকোনো জায়গা থেকে"],
    body: [
      "Amazon Japan, Rakuten, Mercari, Yahoo! Shopping, brand stores, or the supplier you name.",
      "Amazon Japan, Rakuten, Mercari, Yahoo! Shopping, ব্র্যান্ডের শপ বা আপনার পছন্দের সাপ্লায়ার।",
    ],
  },
  {
    Icon: Languages,
    title: ["We speak Japanese", "জাপানি ভাষায় কথা বলি আমরা"],
    body: [
      "Zemora talks to Japanese sellers and suppliers for you, in Japanese.",
      "জাপানি বিক্রেতা ও সাপ্লায়ারের সাথে আপনার হয়ে জাপানি ভাষায় কথা বলে Zemora।",
    ],
  },
  {
    Icon: Banknote,
    title: ["Prices in Taka", "দাম টাকায়"],
    body: [
      "Each order is confirmed and invoiced in Taka, at the terms you agreed.",
      "আপনার ঠিক করা শর্তেই প্রতিটি অর্ডারের দাম ও ইনভয়েস হয় টাকায়।",
    ],
  },
];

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
