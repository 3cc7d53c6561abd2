import type { ListedProblems } from "../shop/catalog-problems";
import type { CouponAbuse } from "./coupon-abuse";
import type { MarketFigures } from "./market-figures";
import type { FeePaymentMethod, SellerPayout } from "./payout";
import type { HeldOrder, SellerBalance, TypedMoney } from "./seller-balance";
import type { SellerHealthRow } from "./seller-health";
import type { Settling } from "./settling";

export type CodFeePayment = Settling & { method: FeePaymentMethod; trxId: string };

export type SellerOperations = {
  /** Records that an owner paid a seller's balance. */
  createV4Payout: (payout: Settling) => { ok: true };
  /** Deletes the record of a payout that wasn't sent. */
  undoV4Payout: (payout: { payoutId: string }) => { ok: true };
  /** Records that an owner received the money that a seller owed. */
  recordV4CodFeeCollection: (payment: CodFeePayment) => { ok: true };

  /**
   * What Zemora and its sellers owe each other, the delivered orders that can still come back, and
   * as many of the newest payouts as asked for. `after` only tells a new question from an earlier
   * one: the newest payout that the page knows.
   */
  sellerBalances: (view: { payouts: number; after: string }) => {
    balances: SellerBalance[];
    held: HeldOrder[];
    payouts: SellerPayout[];
    /** The number of all payouts. */
    payoutCount: number;
  };

  /** How well each seller serves buyers, and the products that can't be sold. */
  sellerHealth: (nothing: object) => { sellers: SellerHealthRow[]; problems: ListedProblems };
  marketFigures: (nothing: object) => MarketFigures;
  /** Sellers whose balance comes mostly from Zemora's coupons and buyers of theirs alone. */
  suspiciousCoupons: (nothing: object) => CouponAbuse[];
  typedPayments: (nothing: object) => TypedMoney[];
};
