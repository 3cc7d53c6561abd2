/*
 * Holds the texts and links of the footer as data: the services, the titled link columns, the
 * guides and the legal links. Each text is given in English and Bengali, and the component that
 * draws the footer has to pick one. Paths are taken from the shared path objects, so a page that
 * moves needs no change here.
 */
import {
  affiliatePaths,
  auctionPaths,
  landingPaths,
  proxyPaths,
  sellerPaths,
  shopPaths,
  sitePaths,
} from "../base/paths";
import type { ServiceKind } from "../base/services";

/**
 * The columns, the guides and the legal links share this shape, so one piece of code can draw them
 * all. The Bengali text is required; a name that stays the same, such as "Rakuten", is simply
 * repeated.
 */
export type FooterLink = { en: string; bn: string; path: string };

/**
 * These entries have no path or colour, so both must be looked up by kind. The name is the same in
 * both languages, and only the phrase about the service is translated. As this is an array, the
 * compiler does not demand an entry when ServiceKind grows, unlike with a Record.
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
 * A column's own texts are its title, which has no link. Two links lead to sections of the home
 * page, "proxy-calculator" and "supported-stores". The service tabs use the same section names in
 * their addresses, so renaming a section means changing both places.
 */
export const FOOTER_LINK_COLUMNS: { en: string; bn: string; links: FooterLink[] }[] = [
  {
    en: "Help",
    bn: "সাহায্য",
    links: [
      { en: "Help Center", bn: "হেল্প সেন্টার", path: sitePaths.help },
      { en: "How it works", bn: "কীভাবে কাজ করে", path: sitePaths.howItWorks },
      { en: "Pricing & fees", bn: "দাম ও ফি", path: sitePaths.pricing },
      {
        en: "Cost calculator",
        bn: "খরচের ক্যালকুলেটর",
        path: sitePaths.homeSection("proxy-calculator"),
      },
      { en: "Delivery info", bn: "ডেলিভারির তথ্য", path: sitePaths.shippingPolicy },
      { en: "Prohibited items", bn: "নিষিদ্ধ পণ্য", path: sitePaths.prohibited },
      { en: "FAQ", bn: "সাধারণ প্রশ্ন", path: sitePaths.faq },
    ],
  },
  {
    en: "Company",
    bn: "কোম্পানি",
    links: [
      { en: "About Zemora", bn: "Zemora সম্পর্কে", path: sitePaths.about },
      { en: "Company info", bn: "কোম্পানির তথ্য", path: sitePaths.company },
      { en: "Blog", bn: "ব্লগ", path: sitePaths.blog },
      { en: "Customer reviews", bn: "ক্রেতাদের রিভিউ", path: sitePaths.reviews },
      { en: "Contact us", bn: "যোগাযোগ", path: sitePaths.contact },
      { en: "Rudar'u Rovad", bn: "Rudar'u Rovad", path: proxyPaths.picks },
      { en: "Deal alerts", bn: "ডিল অ্যালার্ট", path: auctionPaths.dealAlerts },
    ],
  },
  {
    en: "Work with us",
    bn: "আমাদের সাথে কাজ",
    links: [
      { en: "Sell on Zemora", bn: "Zemora-এ বিক্রি করুন", path: shopPaths.sell },
      { en: "Zem Affiliate", bn: "Zem Affiliate", path: affiliatePaths.home },
      { en: "Zem Wallet", bn: "Zem Wallet", path: sitePaths.walletLanding },
      { en: "Affiliate API", bn: "Affiliate API", path: affiliatePaths.api },
      { en: "B2B sourcing", bn: "B2B সোর্সিং", path: sitePaths.consult },
      { en: "Chrome extension", bn: "Chrome এক্সটেনশন", path: affiliatePaths.extension },
      { en: "Japan stores", bn: "জাপানের শপগুলো", path: sitePaths.homeSection("supported-stores") },
    ],
  },
];

/**
 * All but the last lead to landing pages. The last one shares its path with "Delivery info" in the
 * Help column, so a path identifies a link only within its own list, not across the footer.
 */
export const FOOTER_GUIDES: FooterLink[] = [
  { en: "Buy from Japan", bn: "জাপান থেকে কেনা", path: landingPaths.buyFromJapan },
  { en: "Amazon Japan", bn: "Amazon Japan", path: landingPaths.amazonJapan },
  { en: "Rakuten", bn: "Rakuten", path: landingPaths.rakuten },
  { en: "Mercari", bn: "Mercari", path: landingPaths.mercari },
  {
    en: "Yahoo! Auctions",
    bn: "Yahoo! Auctions",
    path: landingPaths.yahooAuctions,
  },
  { en: "Japanese cosmetics", bn: "জাপানি কসমেটিকস", path: landingPaths.cosmetics },
  { en: "Electronics", bn: "ইলেকট্রনিকস", path: landingPaths.electronics },
  { en: "Watches", bn: "ঘড়ি", path: landingPaths.watches },
  { en: "Delivery to Dhaka", bn: "ঢাকায় ডেলিভারি", path: landingPaths.dhaka },
  { en: "Chattogram", bn: "চট্টগ্রাম", path: landingPaths.chittagong },
  { en: "Shipping policy", bn: "শিপিং নীতি", path: sitePaths.shippingPolicy },
];

/**
 * A link has one path for both languages, so the terms and the privacy policy open the pages meant
 * for English even when the label is Bengali. The last link is the notice under Japan's Act on
 * Specified Commercial Transactions, and its title stays Japanese in both languages.
 */
export const LEGAL_LINKS: FooterLink[] = [
  { en: "Terms of Service", bn: "ব্যবহারের শর্ত", path: sitePaths.termsInEnglish },
  { en: "Privacy Policy", bn: "গোপনীয়তা নীতি", path: sitePaths.privacyInEnglish },
  { en: "Refund Policy", bn: "রিফান্ড নীতি", path: sitePaths.refundPolicy },
  { en: "Seller Terms", bn: "বিক্রেতার শর্ত", path: sellerPaths.terms },
  { en: "特定商取引法に基づく表記", bn: "特定商取引法に基づく表記", path: sitePaths.disclosure },
];
