import type { ListedProblems } from "../shop/catalog-problems";
import type { CouponAbuse } from "./coupon-abuse";
import type { MarketFigures } from "./market-figures";
import type { FeePaymentMethod } from "./payout";
import type { SellerHealthRow } from "./seller-health";
import type { Settling } from "./settling";

export type CodFeePayment = Settling & { method: FeePaymentMethod; trxId: string };

export type SellerOperations = {
  /** Records that an owner paid a seller's balance. */
  createV4Payout: (payout: Settling) => { ok: true };
  /** Records that an owner received the money that a seller owed. */
  recordV4CodFeeCollection: (payment: CodFeePayment) => { ok: true };

  /** How well each seller serves buyers, and the products that can't be sold. */
  sellerHealth: (nothing: object) => { sellers: SellerHealthRow[]; problems: ListedProblems };
  marketFigures: (nothing: object) => MarketFigures;
  /** Sellers whose balance comes mostly from Zemora's coupons and buyers of theirs alone. */
  suspiciousCoupons: (nothing: object) => CouponAbuse[];
  /** The money of open orders that only a member of the team has entered. */
  typedPayments: (nothing: object) => { orderId: string; amountBdt: number }[];
};
