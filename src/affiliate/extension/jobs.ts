/*
 * Supplies the cards that describe what the browser extension does, as plain data with no logic of
 * its own. The array order is the order a list drawn straight from it would have. Each entry pairs
 * an icon component with English and Bangla wording, and the first one builds the main site's host
 * into its text when the module loads. Two entries share the same cart icon, so only the title
 * tells them apart, and the icon cannot serve as a list key.
 */
import { Gavel, type LucideIcon, ReceiptText, ShoppingBag, ShoppingCart } from "lucide-react";
import type { Sentence } from "../../lib/sentence";
import { MAIN_SITE_HOST } from "../../platform/settings";

/**
 * Icon holds the component itself and not a rendered element, and its capital letter lets a
 * consumer write it directly as a JSX tag. Sentence also admits a plain string, so the compiler
 * does not insist on both languages here; a new entry has to bring en and bn itself. The who line
 * is display text only, and nothing in this list enforces it.
 */
type Job = { Icon: LucideIcon; title: Sentence; who: Sentence; text: Sentence };

/** The extension's functions on a shop's page, by type of user. */
export const EXTENSION_JOBS: Job[] = [
  {
    Icon: ShoppingCart,
    title: { en: "Zem Proxy shop item", bn: "Zem Proxy শপের পণ্য" },
    who: { en: "Approved sellers · Zemora team", bn: "যাচাই করা বিক্রেতা · Zemora টিম" },
    text: {
      en: `Any Japanese shop page becomes an item on ${MAIN_SITE_HOST} with the full Taka price delivered to Bangladesh, sizes, key facts and a Bangla summary, with an optional “you save” comparison against Bangladeshi shops. Zemora reviews sellers’ items before they go live.`,
      bn: `যেকোনো জাপানি শপের পেজ থেকে ${MAIN_SITE_HOST}-এ পণ্য যোগ হয়: বাংলাদেশে ডেলিভারিসহ টাকায় পুরো দাম, সাইজ, দরকারি তথ্য ও বাংলায় বিবরণ। চাইলে বাংলাদেশের শপের চেয়ে কত কম তাও দেখানো যায়। বিক্রেতার পণ্য সাইটে দেখানোর আগে Zemora যাচাই করে।`,
    },
  },
  {
    Icon: ShoppingCart,
    title: { en: "Zem Proxy request", bn: "Zem Proxy রিকোয়েস্ট" },
    who: { en: "Everyone", bn: "সবাই" },
    text: {
      en: "Found something on a Japanese site? Send it to Zemora in one click and get a quote in Taka.",
      bn: "জাপানি সাইটে কিছু পছন্দ হয়েছে? এক ক্লিকে Zemora-কে পাঠান, টাকায় কোটেশন পাবেন।",
    },
  },
  {
    Icon: ShoppingBag,
    title: { en: "Zem Shop product", bn: "Zem Shop-এর পণ্য" },
    who: { en: "Approved sellers", bn: "যাচাই করা বিক্রেতা" },
    text: {
      en: "Photos, title, price and details copied into a product — save a draft or submit for review.",
      bn: "ছবি, নাম, দাম ও বিবরণ পণ্যে কপি হয়ে যাবে। ড্রাফট রাখুন বা যাচাইয়ের জন্য পাঠান।",
    },
  },
  {
    Icon: Gavel,
    title: { en: "Zem Auction lot", bn: "Zem Auction-এর লট" },
    who: { en: "Approved sellers", bn: "যাচাই করা বিক্রেতা" },
    text: {
      en: "Turn a page into an auction lot with the right category, condition, starting bid and end time — in Taka from Bangladesh, or in yen when the item is in Japan.",
      bn: "যেকোনো পেজ থেকে নিলামের লট তৈরি করুন: ক্যাটাগরি, অবস্থা, শুরুর বিড ও শেষ সময়সহ। পণ্য বাংলাদেশে থাকলে টাকায়, জাপানে থাকলে ইয়েনে।",
    },
  },
  {
    Icon: ReceiptText,
    title: { en: "Proxy quote", bn: "Proxy কোটেশন" },
    who: { en: "Zemora staff", bn: "Zemora টিম" },
    text: {
      en: "Open the customer’s link, and the extension finds their request and fills in the quote.",
      bn: "কাস্টমারের লিংক খুললে এক্সটেনশন তাঁর রিকোয়েস্ট খুঁজে কোটেশন পূরণ করে দেয়।",
    },
  },
];
