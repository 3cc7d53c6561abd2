/*
 * Holds the wording and figures of the seller welcome page as data, leaving the layout to the
 * components. Numbers that the business may change, such as rates, months and working days, are
 * imported and woven into the sentences, so the page follows the constants. Everything is computed
 * once, when the module loads, and from top to bottom: the rates come first, then their formatted
 * limits and the host name, then the texts that quote them.
 */
import {
  Gavel,
  Layers,
  ListChecks,
  type LucideIcon,
  Percent,
  PlugZap,
  ShieldCheck,
} from "lucide-react";
import { SHOP_DEPARTMENT_NAMES, SUBCATEGORY_COUNT } from "../../base/category-tree";
import type { Bilingual } from "../../lib/sentence";
import { RETURN_WINDOW_DAYS } from "../../order/return-window";
import { MAIN_SITE_HOST, SELLER_SITE_ORIGIN } from "../../platform/settings";
import {
  commissionRateFor,
  ZERO_COMMISSION_MONTHS as MONTHS,
} from "../../pricing/seller-commission";
import { PAYOUT_WORKING_DAYS } from "../payout";
import { SELLER_REVIEW_WORKING_DAYS } from "../seller-application";

/** 0.01475 becomes "1.48%". */
export const formatRatePercent = (rate: number): string => `${Math.round(rate * 10_000) / 100}%`;

/**
 * One row for each shop department, in the order of the category tree. The rate stays a fraction,
 * such as 0.1 for 10%, so that it can be both compared and formatted.
 */
export const WELCOME_COMMISSION_ROWS = SHOP_DEPARTMENT_NAMES.map((name) => ({
  name,
  rate: commissionRateFor(name),
}));

/**
 * Taken from the rows themselves, so the limits quoted in the texts can't differ from the table.
 */
const rates = WELCOME_COMMISSION_ROWS.map(({ rate }) => rate);
/**
 * Kept as an unrounded number because the hero multiplies an order amount by it; the formatted
 * text below would be no use there. The list of departments must not be empty: Math.max without
 * arguments gives -Infinity, and Math.min gives Infinity, which would then show up in the
 * sentences.
 */
export const HIGHEST_RATE = Math.max(...rates);
/**
 * The lowest rate as text. For 0.0125 the formatter computes 125 / 100 and gives "1.25%": it
 * rounds to hundredths of a percent.
 */
export const LOW = formatRatePercent(Math.min(...rates));
/**
 * The highest rate as text. Trailing zeros don't appear, so 0.1 becomes 1000 / 100 and reads
 * "10%", not "10.00%".
 */
export const HIGH = formatRatePercent(HIGHEST_RATE);

/**
 * The address as people would read it in a sentence, without the scheme but with a port if the
 * origin names an unusual one. The setting must be an absolute URL, since `new URL` throws
 * otherwise, and it would do so while this module loads, taking down whatever imports it.
 */
const SELLER_HOST = new URL(SELLER_SITE_ORIGIN).host;

/**
 * Icon is the component itself rather than a finished element, so the section that draws it
 * chooses the size and hides it from screen readers.
 */
type Reason = { Icon: LucideIcon; title: Bilingual; text: Bilingual };

/**
 * Shown in this order. Each text exists in both languages side by side, so a change to one needs
 * the same change in the other. Imported figures update by themselves, as the months in the first
 * title do, but numbers written out as words, like the "six months" beneath it, must be edited by
 * hand when the constant changes.
 */
export const WELCOME_REASONS: Reason[] = [
  {
    Icon: Percent,
    title: { en: `0% commission for ${MONTHS} months`, bn: `${MONTHS} মাস 0% কমিশন` },
    text: {
      en: "For your first six months you keep the full amount of every order. After that we take a small fee by category. You find it on this page, and there are no hidden charges.",
      bn: "প্রথম ছয় মাস প্রতিটি অর্ডারের পুরো টাকাই আপনার। এরপর ক্যাটাগরি অনুযায়ী অল্প ফি রাখি। সব ফি এই পেজেই আছে, লুকানো কোনো খরচ নেই।",
    },
  },
  {
    Icon: ShieldCheck,
    title: { en: "No chasing for money", bn: "টাকার জন্য ঘুরতে হয় না" },
    text: {
      en: "Buyers pay Zemora. We ask you to ship only once we have confirmed the payment or, for cash on delivery, called the buyer.",
      bn: "ক্রেতা Zemora-কে পেমেন্ট করেন। পেমেন্ট কনফার্ম হলেই কেবল আপনাকে অর্ডার পাঠাতে বলি। ক্যাশ অন ডেলিভারি হলে আগে ক্রেতাকে ফোন করি।",
    },
  },
  {
    Icon: Gavel,
    title: { en: "Shop and Auction in one account", bn: "এক অ্যাকাউন্টে শপ ও নিলাম" },
    text: {
      en: "Sell ready stock on Zem Shop. Put rare, used and one-off items on Zem Auction and let buyers bid.",
      bn: "রেডি স্টক বিক্রি করুন Zem Shop-এ। দুর্লভ, ব্যবহৃত বা একটিই আছে এমন পণ্য Zem Auction-এ দিন, ক্রেতারা বিড করবেন।",
    },
  },
  {
    Icon: PlugZap,
    title: { en: "Import from Japanese sites in one click", bn: "এক ক্লিকে জাপানি সাইট থেকে পণ্য যোগ" },
    text: {
      en: "The Zemora Deravu & Vizi extension for Chrome reads photos, title and price from a product page, and suggests the words that buyers search for.",
      bn: "Chrome-এর Zemora Deravu & Vizi এক্সটেনশন পণ্যের পেজ থেকে ছবি, নাম ও দাম নিয়ে নেয়। ক্রেতারা কী লিখে খোঁজেন, সেটিও জানিয়ে দেয়।",
    },
  },
  {
    Icon: Layers,
    title: { en: "Tools for real catalogues", bn: "অনেক পণ্য সামলানোও সহজ" },
    text: {
      en: `Upload by spreadsheet, sell colours and sizes as options, and get told when stock runs low. Add promotions and coupons, across ${SUBCATEGORY_COUNT} subcategories.`,
      bn: `Excel থেকে একসাথে পণ্য তুলুন, রং ও সাইজ আলাদা অপশনে দিন, স্টক কমে এলে জানতে পারবেন। ${SUBCATEGORY_COUNT}টি সাব-ক্যাটাগরিতে অফার ও কুপনও দিতে পারবেন।`,
    },
  },
  {
    Icon: ListChecks,
    title: { en: "Order workspace that guides you", bn: "প্রতিটি অর্ডারে পরের কাজ দেখানো থাকে" },
    text: {
      en: "Each order shows the buyer’s address, the items, a packing slip to print and what to do next. The buyer gets an e-mail at every stage.",
      bn: "প্রতিটি অর্ডারে ক্রেতার ঠিকানা, পণ্য, প্রিন্ট করার প্যাকিং স্লিপ আর এরপর কী করবেন, সব থাকে। ক্রেতা প্রতি ধাপে ইমেইল পান।",
    },
  },
];

/**
 * The order carries meaning, because a step's position becomes its number on the page. The review
 * time comes from the constant for seller applications; the five minutes for applying and the one
 * minute for going live are plain wording.
 */
export const WELCOME_STEPS: { title: Bilingual; text: Bilingual }[] = [
  {
    title: { en: "Sign in or create a Zemora account", bn: "সাইন ইন করুন বা Zemora অ্যাকাউন্ট খুলুন" },
    text: {
      en: `It’s the account you shop with: one login for both. Your seller centre has a place of its own, ${SELLER_HOST}.`,
      bn: `যে অ্যাকাউন্টে কেনাকাটা করেন, বিক্রিও সেটি দিয়েই। বিক্রির কাজ হয় আলাদা সাইটে, ${SELLER_HOST}।`,
    },
  },
  {
    title: { en: "Apply in about 5 minutes", bn: "প্রায় ৫ মিনিটে আবেদন করুন" },
    text: {
      en: "Tell us your store’s name, what you sell, your national ID (NID), your phone and where your stock is. A trade licence helps, but you don’t need one.",
      bn: "স্টোরের নাম, কী বিক্রি করেন, NID, ফোন নম্বর আর পণ্য কোথায় রাখেন, জানান। ট্রেড লাইসেন্স থাকলে ভালো, না থাকলেও চলবে।",
    },
  },
  {
    title: { en: "Zemora reviews and calls you", bn: "Zemora দেখে ফোন করবে" },
    text: {
      en: `We check your documents and your phone number, then approve your seller account within ${SELLER_REVIEW_WORKING_DAYS} working days. You get an e-mail and a notification.`,
      bn: `কাগজপত্র ও ফোন নম্বর দেখে ${SELLER_REVIEW_WORKING_DAYS} কর্মদিবসের মধ্যে আপনার বিক্রেতা অ্যাকাউন্ট চালু করি। ইমেইল ও নোটিফিকেশনে জানতে পারবেন।`,
    },
  },
  {
    title: { en: "List products and start selling", bn: "পণ্য দিন, বিক্রি শুরু করুন" },
    text: {
      en: "Add products one by one, by spreadsheet or with the browser extension. Each listing gets an automatic safety check and usually goes live within a minute.",
      bn: "একটি একটি করে, Excel থেকে বা ব্রাউজার এক্সটেনশন দিয়ে পণ্য যোগ করুন। প্রতিটি পণ্য নিজে থেকেই চেক হয়, সাধারণত এক মিনিটেই শপে দেখা যায়।",
    },
  },
];

/**
 * What an applicant should have at hand. These lines repeat in short what the second step above
 * describes, so the two need to agree. The trade licence isn't listed, because that step calls it
 * helpful but not required.
 */
export const APPLY_REQUIREMENTS: Bilingual[] = [
  { en: "National ID (both sides)", bn: "NID (দুই পাশ)" },
  { en: "A mobile number Zemora can call", bn: "যে মোবাইলে Zemora ফোন করতে পারে" },
  { en: "Business and stock address", bn: "ব্যবসার ঠিকানা ও পণ্য রাখার ঠিকানা" },
  { en: "A short description of what you sell", bn: "কী বিক্রি করেন, দুই-এক কথায়" },
];

/**
 * Questions with their answers, in both languages. The fee answer quotes the same lowest and
 * highest rates as the commission rows, and the payment answer names two waiting times that follow
 * each other: first the return window after delivery, then the working days for the payout. Cash
 * on delivery is told apart there because the courier, not Zemora, hands over that money. Changing
 * when the offer starts or who pays whom means rewriting these sentences, since only their numbers
 * are imported.
 */
export const SELLER_FAQ: { question: Bilingual; answer: Bilingual }[] = [
  {
    question: { en: "When does the 0% commission start and end?", bn: "0% কমিশন কবে শুরু, কবে শেষ?" },
    answer: {
      en: `It starts the day Zemora approves your seller account and lasts ${MONTHS} months. Sellers approved before the offer launched get their ${MONTHS} months from the launch date. Seller Center shows exactly how many days you have left.`,
      bn: `যেদিন Zemora আপনার বিক্রেতা অ্যাকাউন্ট চালু করে, সেদিন থেকে ${MONTHS} মাস। অফার শুরুর আগে যাঁদের অ্যাকাউন্ট চালু হয়েছে, তাঁরা ${MONTHS} মাস পাবেন অফার শুরুর দিন থেকে। আর কত দিন বাকি, Seller Center-এ দেখতে পাবেন।`,
    },
  },
  {
    question: { en: "What do I pay after the first 6 months?", bn: "প্রথম ৬ মাসের পর কত দিতে হবে?" },
    answer: {
      en: `A percentage of each order, set by category, from ${LOW} to ${HIGH}. The full table is on this page. There is no listing fee and no monthly fee.`,
      bn: `ক্যাটাগরি অনুযায়ী প্রতিটি অর্ডারের ${LOW} থেকে ${HIGH}। পুরো তালিকা এই পেজেই আছে। পণ্য দেওয়ার ফি বা মাসিক ফি নেই।`,
    },
  },
  {
    question: {
      en: "Is my seller account separate from my buyer account?",
      bn: "কেনা আর বেচার অ্যাকাউন্ট কি আলাদা?",
    },
    answer: {
      en: `You have one Zemora login and keep buying as before. Your store, products, orders and earnings are on ${SELLER_HOST}, where you sign in separately. What you buy stays on ${MAIN_SITE_HOST}.`,
      bn: `Zemora অ্যাকাউন্ট একটিই, কেনাকাটা আগের মতোই চলবে। আপনার স্টোর, পণ্য, অর্ডার ও আয় থাকে ${SELLER_HOST}-এ, সেখানে আলাদা করে সাইন ইন করতে হয়। আপনি যা কেনেন, তা থাকে ${MAIN_SITE_HOST}-এ।`,
    },
  },
  {
    question: { en: "How do I get paid?", bn: "টাকা কীভাবে পাব?" },
    answer: {
      en: `Buyers pay Zemora. ${RETURN_WINDOW_DAYS} days after the delivery, when the order can’t be returned any more, Zemora sends your earnings by bKash within ${PAYOUT_WORKING_DAYS} working days: the order total minus the category fee, or all of it during your 0% period. With cash on delivery, your courier gives you the money.`,
      bn: `ক্রেতা Zemora-কে পেমেন্ট করেন। ডেলিভারির ${RETURN_WINDOW_DAYS} দিন পর আর রিটার্নের সুযোগ থাকে না। তখন আপনার আয় ${PAYOUT_WORKING_DAYS} কর্মদিবসের মধ্যে বিকাশে পাঠাই। অর্ডারের টাকা থেকে শুধু ক্যাটাগরির ফি বাদ যায়, 0% সময়ে কিছুই বাদ যায় না। ক্যাশ অন ডেলিভারিতে টাকা পাবেন কুরিয়ারের কাছ থেকে।`,
    },
  },
  {
    question: { en: "What can’t I sell?", bn: "কী বিক্রি করা যাবে না?" },
    answer: {
      en: "Anything on Zemora’s prohibited-items list, counterfeit goods, and items that you don’t actually have. Every listing is checked before it goes live.",
      bn: "Zemora-র নিষিদ্ধ তালিকার পণ্য, নকল পণ্য, আর যে পণ্য আসলে আপনার কাছে নেই। শপে দেখানোর আগে প্রতিটি পণ্য চেক করা হয়।",
    },
  },
];
