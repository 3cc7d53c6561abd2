import { formatDayMonth } from "../lib/dhaka-dates";
import { toBengaliDigits } from "../lib/numbers";
import { DAY_MS } from "../lib/time";

/** From payment to the door. */
export const JAPAN_DAYS = [25, 30] as const;

const range = JAPAN_DAYS.join("–");
export const JAPAN_DELIVERY_DAYS = `${range} days`;
export const JAPAN_DELIVERY_DAYS_BN = `${toBengaliDigits(range)} দিন`;

/** Between which days something arrives that is ordered in Japan at this time: "5 Mar". */
export const deliveryWindow = (start: number): { from: string; to: string } => ({
  from: formatDayMonth(start + JAPAN_DAYS[0] * DAY_MS),
  to: formatDayMonth(start + JAPAN_DAYS[1] * DAY_MS),
});

export type JapanOrderStep = {
  key: "order" | "buy" | "japan" | "fly" | "deliver";
  title: string;
  body: string;
};

const AFTER_ORDERING: JapanOrderStep[] = [
  {
    key: "buy",
    title: "Zemora buys it in Japan",
    body: "Right after your payment is confirmed.",
  },
  {
    key: "japan",
    title: "Arrives at Zemora Japan",
    body: "The seller ships it to our Japan office. We check it.",
  },
  {
    key: "fly",
    title: "Flown to Bangladesh",
    body: "Packed and sent with the next Zemora shipment.",
  },
  { key: "deliver", title: "Delivered to you", body: "To your address in Bangladesh." },
];

/** The way of something from Japan, from the order or the winning bid to the door. */
export const japanOrderSteps = (auction = false): JapanOrderStep[] => [
  auction
    ? {
        key: "order",
        title: "You win the auction",
        body: "Zemora bids for you in Japan, never above your maximum.",
      }
    : {
        key: "order",
        title: "You order and pay",
        body: "We check the seller first — stock, price and conditions.",
      },
  ...AFTER_ORDERING,
];
