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

const isAlive = ({ status }: AffiliateEarning): boolean => status !== "cancelled";

/** The earnings of each short link or tag, without cancelled orders. */
export function sumEarningsBy(
  earnings: readonly AffiliateEarning[],
  field: "linkId" | "tag",
): Map<string, Sums> {
  const sums = new Map<string, Sums>();
  for (const earning of earnings.filter(isAlive)) {
    const key = earning[field];
    if (!key) continue;
    const { orders, earnedBdt } = sums.get(key) ?? { orders: 0, earnedBdt: 0 };
    sums.set(key, { orders: orders + 1, earnedBdt: earnedBdt + earning.amountBdt });
  }
  return sums;
}

export type CategoryEarnings = Sums & { key: string; label: string };

/** The earnings of each category, highest first. */
export function earningsByCategory(earnings: readonly AffiliateEarning[]): CategoryEarnings[] {
  const rows = new Map<string, CategoryEarnings>();
  for (const { categoryKey, categoryLabel, amountBdt } of earnings.filter(isAlive)) {
    const key = categoryKey || "other";
    const row = rows.get(key) ?? { key, label: categoryLabel || "Other", orders: 0, earnedBdt: 0 };
    rows.set(key, { ...row, orders: row.orders + 1, earnedBdt: row.earnedBdt + amountBdt });
  }
  return [...rows.values()].sort((a, b) => b.earnedBdt - a.earnedBdt);
}
