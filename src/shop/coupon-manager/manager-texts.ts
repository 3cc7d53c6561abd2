import type { CouponKind } from "./coupon-form";

/** Sellers' coupons are deducted from the seller's payout; Zemora pays for its own. */
export type CouponMode = "seller" | "zemora";

type ManagerTexts = {
  heading: string;
  note: string;
  /** An example code. */
  code: string;
  /** The selectable kinds of coupon. */
  kinds: Record<CouponKind, [title: string, text: string]>;
};

export const MANAGER_TEXTS: Record<CouponMode, ManagerTexts> = {
  seller: {
    heading: "Create a store coupon",
    note: "The discount comes out of your payout (the Zemora fee is worked out after it). Buyers can use one store coupon from you per order, together with one Zemora coupon.",
    code: "e.g. MYSHOP10",
    kinds: {
      all: ["All my products", "Any item from your store"],
      category: ["Some categories", "Only your items in chosen categories"],
      bundle: ["Bundle deal", "Buyer takes several of your items"],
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
export const TITLE_HINTS: Record<CouponKind, string> = {
  all: "৳200 off your first order",
  category: "Beauty week — 15% off",
  bundle: "Buy 3, save 10%",
};
