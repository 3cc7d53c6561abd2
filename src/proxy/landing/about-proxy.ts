/*
 * Holds the texts that explain the service: the steps, with both languages side by side, and the
 * questions, with one list for each language. The fee range and the largest number of items are
 * inserted from the constants of the pricing and the request code, so these texts follow when
 * those change. The Bengali texts convert such numbers to Bengali digits first. All strings are
 * put together once, when the module loads.
 */
import { Calculator, Link2, type LucideIcon, Package, ShieldCheck } from "lucide-react";
import { toBengaliDigits } from "../../lib/numbers";
import type { Sentence } from "../../lib/sentence";
import { PROXY_FEE_RANGE } from "../../pricing/fee-rate";
import { MAX_REQUEST_ITEMS } from "../request";

/**
 * The sequence matters, because the landing page numbers the steps by their position. Its grid has
 * four columns on large screens, which these steps fill exactly.
 */
export const PROXY_HOW_IT_WORKS: readonly {
  /**
   * Capitalised because JSX treats a lowercase name as an HTML element; this way the page can
   * render the field directly as a component.
   */
  Icon: LucideIcon;
  /**
   * The English title identifies the step in the rendered list and has to be unique.
   */
  title: Sentence;
  /**
   * Both languages are needed here. An inserted number has to be converted for the Bengali one
   * only: a limit of 12 would read "12" in English and "১২" in Bengali.
   */
  text: Sentence;
}[] = [
  {
    Icon: Link2,
    title: { en: "Send a link or tell us the item", bn: "লিংক দিন বা পণ্যের নাম বলুন" },
    text: {
      en: "Paste a product link from any Japanese store or marketplace, or just describe what you want.",
      bn: "যেকোনো জাপানি শপের পণ্যের লিংক দিন, অথবা কী চান লিখুন।",
    },
  },
  {
    Icon: Calculator,
    title: { en: "See the price in Taka at once", bn: "সাথে সাথে টাকায় দাম দেখুন" },
    text: {
      en: `The item, delivery to Bangladesh and our ${PROXY_FEE_RANGE} fee show at once. Add more items and send the request; Zemora checks it and confirms the price.`,
      bn: `পণ্য, বাংলাদেশে ডেলিভারি আর আমাদের ${toBengaliDigits(PROXY_FEE_RANGE)} ফি একসাথে দেখবেন। আরও পণ্য যোগ করে রিকোয়েস্ট পাঠান, Zemora মিলিয়ে দেখে দাম কনফার্ম করবে।`,
    },
  },
  {
    Icon: ShieldCheck,
    title: { en: "Pay and we buy it in Japan", bn: "পেমেন্ট করুন, আমরা জাপানে কিনব" },
    text: {
      en: "Accept the quote and pay. Zemora buys the item in Japan, receives it and checks it.",
      bn: "কোটেশন কনফার্ম করে পেমেন্ট করুন। Zemora জাপানে পণ্যটি কিনে, হাতে পেয়ে দেখে নেবে।",
    },
  },
  {
    Icon: Package,
    title: { en: "Delivered to your door", bn: "আপনার দরজায় পৌঁছাবে" },
    text: {
      en: "It travels to Bangladesh and comes to your address. Follow every step in your account.",
      bn: "বাংলাদেশে এসে আপনার ঠিকানায় পৌঁছাবে। প্রতিটি ধাপ আপনার অ্যাকাউন্টে দেখবেন।",
    },
  },
];

/** The same questions in Bengali, in the same sequence. */
export const PROXY_FAQ_BN: { q: string; a: string }[] = [
  {
    q: "Zem Proxy কী?",
    a: "আপনার হয়ে জাপানে কেনার সার্ভিস। জাপানের যেকোনো পণ্যের লিংক দিন; Zemora সেখানে কিনে, দেখে নিয়ে বাংলাদেশে আপনার কাছে পৌঁছে দেবে। পেমেন্ট করবেন টাকায়।",
  },
  {
    q: "কোন কোন জাপানি ওয়েবসাইট থেকে কিনতে পারব?",
    a: "Mercari, Rakuten, Yahoo! Auctions, Amazon Japan, Yahoo! Shopping, ZOZOTOWN আর প্রায় সব জাপানি অনলাইন শপ। আইনমতো বাংলাদেশে পাঠানো যায় এমন প্রায় সবকিছুই কিনে দিতে পারি।",
  },
  {
    q: "দাম কীভাবে হিসাব হয়?",
    a: `Zemora-র আজকের রেটে ইয়েনের দাম, পণ্যের ধরন অনুযায়ী ডেলিভারি, আর আমাদের ${toBengaliDigits(PROXY_FEE_RANGE)} ফি। লিংক দিলেই দেখবেন। কাস্টমস চার্জ লাগলে পেমেন্টের আগেই কোটেশনে জানাব।`,
  },
  {
    q: "একসাথে কয়েকটি পণ্য অর্ডার করা যায়?",
    a: `হ্যাঁ, এক রিকোয়েস্টে ${toBengaliDigits(MAX_REQUEST_ITEMS)}টি পর্যন্ত লিংক। প্রতিটির দাম আলাদা করে কনফার্ম হয়, যেটি চান শুধু সেটিই নিতে পারবেন।`,
  },
  {
    q: "Zemora কেনার আগেই কি পেমেন্ট করতে হবে?",
    a: "কোটেশন কনফার্ম করার পরই পেমেন্ট করবেন। কেনার আগে পণ্যটি বিক্রি হয়ে গেলে তার জন্য কোনো টাকা নেব না।",
  },
  {
    q: "Zemora কি আমার হয়ে Yahoo! Auctions-এ বিড করতে পারে?",
    a: "হ্যাঁ। নিলামের লিংক আর সর্বোচ্চ কত দিতে চান জানান। Zemora আপনার হয়ে বিড করবে, জিতলে কিনে নেবে।",
  },
];

/**
 * Shown to visitors reading English and also the source of the structured data for search engines,
 * in every language. An added, removed or moved question needs the same change in the Bengali
 * list, as nothing in the types ties the two together. The answers are plain strings, so any
 * markup in them would be part of the text.
 */
export const PROXY_FAQ: { q: string; a: string }[] = [
  {
    q: "What is Zem Proxy?",
    a: "Zem Proxy is Zemora's buy-for-me service. You send a link to any product in Japan; Zemora buys it there, checks it and delivers it to you in Bangladesh. You pay in Taka.",
  },
  {
    q: "Which Japanese websites can I buy from?",
    a: "Mercari, Rakuten, Yahoo! Auctions, Amazon Japan, Yahoo! Shopping, ZOZOTOWN and almost any other Japanese online store. Whatever can legally be sent to Bangladesh, we can usually buy.",
  },
  {
    q: "How is the price calculated?",
    a: `The yen price at today's Zemora rate, plus delivery, which depends on the kind of item, plus our ${PROXY_FEE_RANGE} fee. You see it the moment you paste a link. Customs, if there is any, is confirmed in your quote before you pay.`,
  },
  {
    q: "Can I order several items at once?",
    a: `Yes, up to ${MAX_REQUEST_ITEMS} links in one request. Each item gets its own confirmed price, and you can accept each one on its own.`,
  },
  {
    q: "Do I pay before Zemora buys the item?",
    a: "You pay only after you have accepted the quote. If an item sells out before we can buy it, you are not charged for it.",
  },
  {
    q: "Can Zemora bid on Yahoo! Auctions for me?",
    a: "Yes. Send us the auction link with the most you want to pay. Zemora bids for you, and buys the item if the bid wins.",
  },
];
