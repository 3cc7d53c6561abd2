import { groupBy } from "../lib/group-by";
import { sumOf } from "../lib/numbers";

/** The states of a commission, with their labels. */
export const EARNING_STATUS_LABELS = {
  open: { en: "Ordered — not delivered yet", bn: "অর্ডার হয়েছে, ডেলিভারি বাকি" },
  pending: { en: "Delivered — payable soon", bn: "ডেলিভারি হয়েছে, শিগগির তোলা যাবে" },
  payable: { en: "Ready to withdraw", bn: "এখন তোলা যাবে" },
  requested: { en: "Payout on the way", bn: "টাকা পাঠানো হচ্ছে" },
  paid: { en: "Paid", bn: "টাকা পেয়েছেন" },
  cancelled: { en: "Cancelled or returned", bn: "বাতিল বা রিটার্ন" },
};

export type EarningStatus = keyof typeof EARNING_STATUS_LABELS;

/** An affiliate's commission for one order. */
export type AffiliateEarning = {
  /** The order's id. */
  id: string;
  orderRef: string;
  /** Empty for items without a page. */
  productKey: string;
  title: string;
  categoryKey: string;
  categoryLabel: string;
  status: EarningStatus;
  /** The item's price, on which the commission is calculated. */
  baseBdt: number;
  ratePct: number;
  /** Including the bonus. */
  amountBdt: number;
  /** For a new customer's first order. */
  bonusBdt: number;
  /** The commission was reduced to the limit per item. */
  capped: boolean;
  /** 0 before the delivery. */
  payableAtMs: number;
  createdAtMs: number;
  /** The short link and the tag of the click; may be empty. */
  linkId: string;
  tag: string;
};

type Sums = { orders: number; earnedBdt: number };

const sumsOf = (earnings: readonly AffiliateEarning[]): Sums => ({
  orders: earnings.length,
  earnedBdt: sumOf(earnings, ({ amountBdt }) => amountBdt),
});

const isAlive = ({ status }: AffiliateEarning): boolean => status !== "cancelled";

/** The earnings of each short link or tag, without cancelled orders. */
export function sumEarningsBy(
  earnings: readonly AffiliateEarning[],
  field: "linkId" | "tag",
): Map<string, Sums> {
  const named = earnings.filter((earning) => isAlive(earning) && earning[field]);
  const groups = groupBy(named, (earning) => earning[field]);
  return new Map([...groups].map(([key, own]) => [key, sumsOf(own)]));
}

export type CategoryEarnings = Sums & { key: string; label: string };

/** The earnings of each category, highest first. */
export const earningsByCategory = (earnings: readonly AffiliateEarning[]): CategoryEarnings[] =>
  [...groupBy(earnings.filter(isAlive), ({ categoryKey }) => categoryKey || "other")]
    .map(([key, own]) => ({ key, label: own[0].categoryLabel || "Other", ...sumsOf(own) }))
    .sort((a, b) => b.earnedBdt - a.earnedBdt);
