/*
 * Holds the wording for making coupons, once for sellers and once for Zemora, plus example titles.
 * A mode picks an entry of MANAGER_TEXTS and a kind picks a title and a text within it, while
 * TITLE_HINTS depends on the kind alone. These tables are Records, so a new mode or kind doesn't
 * compile until it has its texts.
 */
import type { Bilingual, Sentence } from "../../lib/sentence";
import type { CouponKind } from "./coupon-form";

/**
 * Sellers' coupons are deducted from the seller's payout; Zemora pays for its own, which only staff
 * make.
 */
export type CouponMode = "seller" | "zemora";

/**
 * A Sentence can be a plain string or a pair of en and bn; the two entries below use one form
 * each.
 */
type ManagerTexts = {
  heading: Sentence;
  note: Sentence;
  /** An example code. */
  code: Sentence;
  /** The selectable kinds of coupon. */
  kinds: Record<CouponKind, [title: Sentence, text: Sentence]>;
};

/**
 * Sellers' texts are in both languages, Zemora's are plain English strings. The notes promise one
 * coupon per store and one of Zemora per order, which is the rule that chooseCoupons applies, so
 * the two have to change together.
 */
export const MANAGER_TEXTS: Record<CouponMode, ManagerTexts> = {
  seller: {
    heading: { en: "Create a store coupon", bn: "শপের কুপন তৈরি করুন" },
    note: {
      en: "The discount comes out of your payout (the Zemora fee is worked out after it). Buyers can use one store coupon from you per order, together with one Zemora coupon.",
      bn: "ছাড়ের টাকা আপনার আয় থেকে যায় (Zemora-র ফি ধরা হয় ছাড়ের পরে)। এক অর্ডারে ক্রেতা আপনার একটি কুপন ও Zemora-র একটি কুপন নিতে পারেন।",
    },
    code: { en: "e.g. MYSHOP10", bn: "যেমন MYSHOP10" },
    kinds: {
      all: [
        { en: "All my products", bn: "আমার সব পণ্য" },
        { en: "Any item from your store", bn: "আপনার স্টোরের যেকোনো পণ্য" },
      ],
      category: [
        { en: "Some categories", bn: "কিছু ক্যাটাগরি" },
        { en: "Only your items in chosen categories", bn: "শুধু বেছে নেওয়া ক্যাটাগরির পণ্য" },
      ],
      bundle: [
        { en: "Bundle deal", bn: "একসাথে কিনলে ছাড়" },
        { en: "Buyer takes several of your items", bn: "ক্রেতা আপনার কয়েকটি পণ্য নিলে" },
      ],
    },
  },
  zemora: {
    heading: "Create a Zemora coupon",
    note: "Zemora pays these discounts — sellers are paid as if the coupon wasn’t used. A buyer can use one Zemora coupon per order, together with store coupons.",
    code: "e.g. ZEM200",
    kinds: {
      all: ["Shop coupon", "Whole Zem Shop, every seller"],
      category: ["Category coupon", "Only items in chosen categories"],
      bundle: ["Bundle coupon", "Buy several items, save more"],
    },
  },
};

/** Example titles for each kind. */
export const TITLE_HINTS: Record<CouponKind, Bilingual> = {
  all: { en: "৳200 off your first order", bn: "প্রথম অর্ডারে ৳200 ছাড়" },
  category: { en: "Beauty week — 15% off", bn: "বিউটি সপ্তাহ — 15% ছাড়" },
  bundle: { en: "Buy 3, save 10%", bn: "3টি কিনলে 10% ছাড়" },
};
