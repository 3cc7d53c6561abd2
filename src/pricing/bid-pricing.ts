import { roundHalfUp, roundUpTo } from "../lib/money";
import { MINUTE_MS } from "../lib/time";
import type { MasterPricingConfig } from "./master-pricing";
import { type PricedProxyLine, priceProxyLine } from "./proxy-pricing";

/** Lots that end sooner accept no more bid requests. */
export const BID_CUTOFF_MS = 30 * MINUTE_MS;

/** The assumed price of shipping inside Japan when the lot doesn't state one. */
const DEFAULT_JP_SHIPPING_JPY = 1000;

export const BID_STATUS_LABELS = {
  awaiting_deposit: { en: "Pay the deposit", bn: "ডিপোজিট দিন" },
  active: {
    en: "Deposit received — Zemora will bid",
    bn: "ডিপোজিট পেয়েছি — Zemora বিড করবে",
  },
  bid_placed: { en: "Zemora is bidding", bn: "Zemora বিড করছে" },
  outbid: {
    en: "Outbid — raise your max?",
    bn: "অন্য কেউ বেশি দিয়েছে — ম্যাক্স বাড়াবেন?",
  },
  won: { en: "Won! Pay the rest", bn: "জিতেছেন! বাকি টাকা দিন" },
  lost: { en: "Not won — deposit refunded", bn: "জেতা হয়নি — ডিপোজিট ফেরত" },
  cancelled: { en: "Cancelled", bn: "বাতিল" },
  expired: { en: "Ended before the deposit", bn: "ডিপোজিটের আগেই শেষ" },
} as const;

export type BidStatus = keyof typeof BID_STATUS_LABELS;

export const OPEN_BID_STATUSES: readonly BidStatus[] = [
  "awaiting_deposit",
  "active",
  "bid_placed",
  "outbid",
];

/** Returns the minimum bid increment at a lot's current price, in Yen. */
export function bidIncrement(currentPriceJpy: number): number {
  if (currentPriceJpy < 1_000) return 10;
  if (currentPriceJpy < 5_000) return 100;
  if (currentPriceJpy < 10_000) return 250;
  if (currentPriceJpy < 50_000) return 500;
  return 1_000;
}

/** The first bid may equal the starting price. */
export const nextMinimumBid = (lot: { currentPriceJpy: number; bids: number }): number =>
  lot.currentPriceJpy + (lot.bids > 0 ? bidIncrement(lot.currentPriceJpy) : 0);

export const bidDeposit = ({ bid }: MasterPricingConfig, bidBdt: number): number =>
  Math.max(bid.minDepositBdt, roundUpTo((bidBdt * bid.depositPct) / 100, 100));

/** The cost of a winning bid. */
export type BidEstimate = {
  line: PricedProxyLine;
  jpShippingJpy: number;
  /** Doesn't include the delivery if that isn't known. */
  totalBdt: number;
  deliveryKnown: boolean;
  /** Only the bid itself. */
  bidBdt: number;
  depositBdt: number;
};

export function estimateBid(
  pricing: MasterPricingConfig,
  bidJpy: number,
  category: string,
  rate: number,
  winnerPaysShipping: boolean,
  jpShipping?: number | null,
): BidEstimate | null {
  const jpShippingJpy = winnerPaysShipping
    ? Math.max(0, roundHalfUp(jpShipping ?? DEFAULT_JP_SHIPPING_JPY))
    : 0;
  const priceJpy = bidJpy > 0 ? bidJpy + jpShippingJpy : 0;
  const line = priceProxyLine(
    pricing,
    { priceJpy, quantity: 1, category, source: "auction" },
    rate,
  );
  if (!line) return null;
  const bidBdt = roundHalfUp(bidJpy * rate);
  return {
    line,
    jpShippingJpy,
    totalBdt: line.totalBdt,
    deliveryKnown: line.deliveryBdt !== null,
    bidBdt,
    depositBdt: bidDeposit(pricing, bidBdt),
  };
}
