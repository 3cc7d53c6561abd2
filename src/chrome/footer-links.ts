/*
 * Holds the footer's links and their texts as plain data, in English and Bengali. The services are
 * named by their kind and carry no address, so whoever shows them has to find one for each kind.
 * The other lists hold ready paths within the site, either directly or grouped into titled
 * columns.
 */
import type { ServiceKind } from "../base/services";

/**
 * Both texts are required, so a name that is the same in both languages, such as "Zem Wallet", is
 * written twice. A path is no unique key across the lists: `/shipping-policy` stands under Help
 * and among the guides.
 */
export type FooterLink = { en: string; bn: string; path: string };

/**
 * Here `en` and `bn` hold a short description, not the label; `name` is shared by both languages.
 */
export const FOOTER_SERVICES: { kind: ServiceKind; name: string; en: string; bn: string }[] = [
  {
    kind: "shop",
    name: "Zem Shop",
    en: "ready stock in Bangladesh",
    bn: "বাংলাদেশে রেডি স্টক",
  },
  { kind: "proxy", name: "Zem Proxy", en: "any Japanese shop", bn: "যেকোনো জাপানি শপ" },
  { kind: "auction", name: "Zem Auction", en: "live bidding", bn: "লাইভ বিডিং" },
];

/**
 * Each column has seven links, so the three end level as long as no label wraps. A path such as
 * `/#proxy-calculator` points to a place on the home page and leads there only while an element
 * has that id.
 */
export const FOOTER_LINK_COLUMNS: { en: string; bn: string; links: FooterLink[] }[] = [
  {
    en: "Help",
    bn: "সাহায্য",
    links: [
      { en: "Help Center", bn: "হেল্প সেন্টার", path: "/help-center" },
      { en: "How it works", bn: "কীভাবে কাজ করে", path: "/how-it-works" },
      { en: "Pricing & fees", bn: "দাম ও ফি", path: "/pricing" },
      { en: "Cost calculator", bn: "খরচের ক্যালকুলেটর", path: "/#proxy-calculator" },
      { en: "Delivery info", bn: "ডেলিভারির তথ্য", path: "/shipping-policy" },
      { en: "Prohibited items", bn: "নিষিদ্ধ পণ্য", path: "/prohibited" },
      { en: "FAQ", bn: "সাধারণ প্রশ্ন", path: "/faq" },
    ],
  },
  {
    en: "Company",
    bn: "কোম্পানি",
    links: [
      { en: "About Zemora", bn: "Zemora সম্পর্কে", path: "/about" },
      { en: "Company info", bn: "কোম্পানির তথ্য", path: "/company" },
      { en: "Blog", bn: "ব্লগ", path: "/blog" },
      { en: "Customer reviews", bn: "ক্রেতাদের রিভিউ", path: "/reviews" },
      { en: "Contact us", bn: "যোগাযোগ", path: "/contact" },
      { en: "Rudar'u Rovad", bn: "Rudar'u Rovad", path: "/picks" },
      { en: "Deal alerts", bn: "ডিল অ্যালার্ট", path: "/deal-alerts" },
    ],
  },
  {
    en: "Work with us",
    bn: "আমাদের সঙ্গে কাজ",
    links: [
      { en: "Sell on Zemora", bn: "Zemora-এ বিক্রি করুন", path: "/devivor/sell" },
      { en: "Zem Affiliate", bn: "Zem Affiliate", path: "/affiliate" },
      { en: "Zem Wallet", bn: "Zem Wallet", path: "/zemwallet" },
      { en: "Affiliate API", bn: "Affiliate API", path: "/affiliate/api" },
      { en: "B2B sourcing", bn: "B2B সোর্সিং", path: "/consult" },
      { en: "Chrome extension", bn: "Chrome এক্সটেনশন", path: "/extension" },
      { en: "Japan stores", bn: "জাপানের শপগুলো", path: "/#supported-stores" },
    ],
  },
];

/**
 * These paths are written out because they don't follow from the labels: "Chattogram" leads to an
 * address that spells the city "chittagong", and "Rakuten" to one that names Japan and Bangladesh
 * too.
 */
export const FOOTER_GUIDES: FooterLink[] = [
  { en: "Buy from Japan", bn: "জাপান থেকে কেনা", path: "/buy-from-japan" },
  { en: "Amazon Japan", bn: "Amazon Japan", path: "/buy-from-amazon-japan-in-bangladesh" },
  { en: "Rakuten", bn: "Rakuten", path: "/buy-from-rakuten-japan-in-bangladesh" },
  { en: "Mercari", bn: "Mercari", path: "/buy-from-mercari-japan-in-bangladesh" },
  {
    en: "Yahoo! Auctions",
    bn: "Yahoo! Auctions",
    path: "/buy-from-yahoo-auctions-japan-in-bangladesh",
  },
  { en: "Japanese cosmetics", bn: "জাপানি কসমেটিকস", path: "/japanese-cosmetics-bangladesh" },
  { en: "Electronics", bn: "ইলেকট্রনিকস", path: "/japanese-electronics-bangladesh" },
  { en: "Watches", bn: "ঘড়ি", path: "/japanese-watches-bangladesh" },
  { en: "Delivery to Dhaka", bn: "ঢাকায় ডেলিভারি", path: "/japan-shopping-delivery-dhaka" },
  { en: "Chattogram", bn: "চট্টগ্রাম", path: "/japan-shopping-delivery-chittagong" },
  { en: "Shipping policy", bn: "শিপিং নীতি", path: "/shipping-policy" },
];

/**
 * The last entry keeps its Japanese title in both languages: it is the notice that Japanese law on
 * specified commercial transactions asks of sellers.
 */
export const LEGAL_LINKS: FooterLink[] = [
  { en: "Terms of Service", bn: "ব্যবহারের শর্ত", path: "/terms" },
  { en: "Privacy Policy", bn: "গোপনীয়তা নীতি", path: "/privacy" },
  { en: "Refund Policy", bn: "রিফান্ড নীতি", path: "/refund-policy" },
  { en: "Seller Terms", bn: "বিক্রেতার শর্ত", path: "/seller-terms" },
  { en: "特定商取引法に基づく表記", bn: "特定商取引法に基づく表記", path: "/tokusho" },
];
