/*
 * Holds the step-by-step texts of the three services in English and Bengali, together with the
 * link that starts each one. The numbers are not written into the sentences: they come from
 * FIGURES and the department list, so a changed business rule changes both languages at once. Each
 * sentence is put together once, when the module loads, and the result is plain data that a page
 * can look up by service kind. English uses a figure as it stands, while Bengali passes the same
 * figure through toBengaliDigits.
 */
import { SHOP_DEPARTMENT_NAMES } from "../../base/category-tree";
import { auctionPaths, proxyPaths, shopPaths } from "../../base/paths";
import type { ServiceKind } from "../../base/services";
import { toBengaliDigits } from "../../lib/numbers";
import type { Sentence } from "../../lib/sentence";
import { FIGURES } from "./figures";

/**
 * These figures come in two forms. Day counts such as returns.askDays and auction.payDays are
 * plain numbers, while delivery.japanDays is already a range joined with a dash, so it goes into a
 * sentence whole and can't be calculated with. auction.payDays is the payment window divided by
 * the length of a day, without rounding: 72 hours give 3, but 60 hours would put "2.5 days" into
 * the texts.
 */
const { auction, delivery, proxy, returns } = FIGURES;

/**
 * The record below is keyed by ServiceKind, so a kind added there fails type checking until it has
 * an entry of this shape.
 */
type ServiceSteps = {
  /**
   * A plain string, not a Sentence, because the name is the same in both languages.
   */
  name: string;
  /**
   * In display order. Title and text have the same type, so the compiler won't notice if they are
   * swapped. The type leaves the number of steps open; the services below have four each.
   */
  steps: [title: Sentence, text: Sentence][];
  /**
   * The arrow belongs to the label's text in both languages, so whatever shows the label needs no
   * icon of its own.
   */
  start: { label: Sentence; path: string };
};

/** The steps of each service, from the search to the delivery. */
export const SERVICE_STEPS: Record<ServiceKind, ServiceSteps> = {
  shop: {
    name: "Zem Shop",
    steps: [
      [
        { en: "Find a product", bn: "পণ্য খুঁজুন" },
        {
          en: `Search the shop or browse its ${SHOP_DEPARTMENT_NAMES.length} departments of Japanese products, all from verified sellers.`,
          bn: `শপে খুঁজুন, অথবা জাপানি পণ্যের ${toBengaliDigits(SHOP_DEPARTMENT_NAMES.length)}টি ক্যাটাগরি ঘুরে দেখুন। সব বিক্রেতাকে Zemora যাচাই করেছে।`,
        },
      ],
      [
        { en: "Order and pay", bn: "অর্ডার ও পেমেন্ট করুন" },
        {
          en: "Check out and pay Zemora by bKash, Nagad or bank transfer. Some orders can be paid in cash on delivery.",
          bn: "চেকআউট করে বিকাশ, নগদ বা ব্যাংকে Zemora-কে পেমেন্ট করুন। কিছু অর্ডারে ক্যাশ অন ডেলিভারিও আছে।",
        },
      ],
      [
        { en: "Seller ships", bn: "বিক্রেতা পাঠাবেন" },
        {
          en: "Once we have confirmed your payment or your cash order, the seller packs and ships. You get an email at every step.",
          bn: "পেমেন্ট বা ক্যাশ অর্ডার কনফার্ম হলে বিক্রেতা প্যাক করে পাঠাবেন। প্রতি ধাপে ইমেইল পাবেন।",
        },
      ],
      [
        { en: "Receive it", bn: "হাতে পান" },
        {
          en: `It comes to your door, and you have ${returns.askDays} days to ask for a return if something is wrong.`,
          bn: `দরজায় পৌঁছে যাবে। কোনো সমস্যা থাকলে ${toBengaliDigits(returns.askDays)} দিনের মধ্যে রিটার্ন চাইতে পারবেন।`,
        },
      ],
    ],
    start: { label: { en: "Open Zem Shop →", bn: "Zem Shop খুলুন →" }, path: shopPaths.home },
  },
  proxy: {
    name: "Zem Proxy",
    steps: [
      [
        { en: "Send the product link", bn: "পণ্যের লিংক পাঠান" },
        {
          en: "Paste a link from Amazon Japan, Rakuten, Mercari, Yahoo or any other Japanese shop.",
          bn: "Amazon Japan, Rakuten, Mercari, Yahoo বা যেকোনো জাপানি শপের লিংক দিন।",
        },
      ],
      [
        { en: "Get your Taka price", bn: "টাকায় দাম দেখুন" },
        {
          en: `Your quote is item cost + ${proxy.fee} Zemora fee + delivery. There are no hidden charges.`,
          bn: `কোটেশনে থাকে পণ্যের দাম + ${toBengaliDigits(proxy.fee)} Zemora ফি + ডেলিভারি। লুকানো কোনো চার্জ নেই।`,
        },
      ],
      [
        { en: "Accept and pay", bn: "কনফার্ম করে পেমেন্ট করুন" },
        {
          en: "Pay by bKash or bank transfer. Then we buy your item, check it and pack it in Japan.",
          bn: "বিকাশ বা ব্যাংকে পেমেন্ট করুন। তারপর জাপানে আপনার পণ্য কিনে, দেখে নিয়ে প্যাক করব।",
        },
      ],
      [
        { en: "Delivered in Bangladesh", bn: "বাংলাদেশে হাতে পান" },
        {
          en: `Usually ${delivery.japanDays} days from order to door. We keep you posted on the way.`,
          bn: `অর্ডার থেকে দরজা পর্যন্ত সাধারণত ${toBengaliDigits(delivery.japanDays)} দিন। পথে কোথায় আছে জানাতে থাকব।`,
        },
      ],
    ],
    start: {
      label: { en: "Start a Zem Proxy request →", bn: "Zem Proxy-তে রিকোয়েস্ট দিন →" },
      path: proxyPaths.home,
    },
  },
  auction: {
    name: "Zem Auction",
    steps: [
      [
        { en: "Find a lot", bn: "লট খুঁজুন" },
        {
          en: "Browse real lots from Japan: watches, cameras, skincare and hobby items.",
          bn: "জাপানের আসল লট দেখুন: ঘড়ি, ক্যামেরা, স্কিনকেয়ার ও শখের জিনিস।",
        },
      ],
      [
        { en: "Bid up to your maximum", bn: "আপনার ম্যাক্স পর্যন্ত বিড করুন" },
        {
          en: "Set the most that you will pay. We bid for you one step at a time and keep your maximum secret.",
          bn: "সর্বোচ্চ কত দেবেন ঠিক করুন। আমরা আপনার হয়ে এক ধাপ করে বিড করব, আপনার ম্যাক্স কেউ জানবে না।",
        },
      ],
      [
        {
          en: `Win and pay in ${auction.payDays} days`,
          bn: `জিতে ${toBengaliDigits(auction.payDays)} দিনের মধ্যে পেমেন্ট করুন`,
        },
        {
          en: `Add your delivery details and pay by bKash or bank transfer within ${auction.payDays} days.`,
          bn: `ডেলিভারি ঠিকানা দিন, আর ${toBengaliDigits(auction.payDays)} দিনের মধ্যে বিকাশ বা ব্যাংকে পেমেন্ট করুন।`,
        },
      ],
      [
        { en: "Delivered by Zem Logistics", bn: "Zem Logistics পৌঁছে দেবে" },
        {
          en: "We ship it to you. Seller and buyer never share their addresses.",
          bn: "আমরা আপনার কাছে পাঠাব। বিক্রেতা ও ক্রেতা কেউ কারও ঠিকানা জানেন না।",
        },
      ],
    ],
    start: {
      label: { en: "Browse Zem Auction →", bn: "Zem Auction দেখুন →" },
      path: auctionPaths.home,
    },
  },
};
