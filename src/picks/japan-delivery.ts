/*
 * Describes the delivery of items from Japan: the range of days, the calendar dates for a given
 * order, and the steps on the way. The label and the dates both come from `JAPAN_DAYS`, so a
 * change to that pair moves them together; an order placed on 1 March gives 26 to 31 March. The
 * list of steps opens with one that depends on whether the item is an auction, and the rest is
 * shared.
 */
import { formatDayMonth } from "../lib/dhaka-dates";
import { toBengaliDigits } from "../lib/numbers";
import type { Sentence } from "../lib/sentence";
import { DAY_MS } from "../lib/time";

/** The days from payment to delivery. */
export const JAPAN_DAYS = [25, 30] as const;

/**
 * Gives "25–30" with an en dash. It is computed once on loading, and only the Bengali label
 * converts the digits.
 */
const range = JAPAN_DAYS.join("–");
export const JAPAN_DELIVERY_DAYS = {
  en: `${range} days`,
  bn: `${toBengaliDigits(range)} দিন`,
};

/** The expected delivery dates for an order placed at `start`, such as "5 Mar" or "৫ মার্চ". */
export const deliveryWindow = (start: number, bn = false): { from: string; to: string } => ({
  from: formatDayMonth(start + JAPAN_DAYS[0] * DAY_MS, bn),
  to: formatDayMonth(start + JAPAN_DAYS[1] * DAY_MS, bn),
});

export type JapanOrderStep = {
  /**
   * Winning an auction and placing an order share the key "order", so code that matches steps by
   * key works for both.
   */
  key: "order" | "buy" | "japan" | "fly" | "deliver";
  title: Sentence;
  body: Sentence;
};

/**
 * The array order is the order of the journey. `japanOrderSteps` copies the array on each call but
 * not the step objects, so changing a returned step would change it for every caller.
 */
const AFTER_ORDERING: JapanOrderStep[] = [
  {
    key: "buy",
    title: { en: "Zemora buys it in Japan", bn: "Zemora জাপানে কিনবে" },
    body: { en: "Right after your payment is confirmed.", bn: "আপনার পেমেন্ট কনফার্ম হলেই।" },
  },
  {
    key: "japan",
    title: { en: "Arrives at Zemora Japan", bn: "Zemora-র জাপান অফিসে পৌঁছাবে" },
    body: {
      en: "The seller ships it to our Japan office. We check it.",
      bn: "বিক্রেতা আমাদের জাপান অফিসে পাঠাবেন, আমরা দেখে নেব।",
    },
  },
  {
    key: "fly",
    title: { en: "Flown to Bangladesh", bn: "বিমানে বাংলাদেশে আসবে" },
    body: {
      en: "Packed and sent with the next Zemora shipment.",
      bn: "প্যাক করে পরের শিপমেন্টেই পাঠাব।",
    },
  },
  {
    key: "deliver",
    title: { en: "Delivered to you", bn: "আপনার হাতে পৌঁছাবে" },
    body: { en: "To your address in Bangladesh.", bn: "বাংলাদেশে আপনার ঠিকানায়।" },
  },
];

/** The steps of an item from Japan, from the order or winning bid to the delivery. */
export const japanOrderSteps = (auction = false): JapanOrderStep[] => [
  auction
    ? {
        key: "order",
        title: { en: "You win the auction", bn: "আপনি নিলাম জিতবেন" },
        body: {
          en: "Zemora bids for you in Japan, never above your maximum.",
          bn: "Zemora জাপানে আপনার হয়ে বিড করবে, কখনোই আপনার ম্যাক্সের বেশি নয়।",
        },
      }
    : {
        key: "order",
        title: { en: "You order and pay", bn: "অর্ডার ও পেমেন্ট করবেন" },
        body: {
          en: "We check the seller first — stock, price and conditions.",
          bn: "আগে বিক্রেতার স্টক, দাম ও শর্ত দেখে নেব।",
        },
      },
  ...AFTER_ORDERING,
];
