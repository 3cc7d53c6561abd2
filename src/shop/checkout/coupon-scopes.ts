/*
 * Gives each coupon scope its label, icon and colors, so that a coupon can be drawn from its scope
 * alone.
 */
import { Boxes, type LucideIcon, Store, Tag, Ticket } from "lucide-react";
import type { Sentence } from "../../lib/sentence";
import type { CouponScope } from "../coupon";

type ScopeLook = {
  label: Sentence;
  /**
   * Capitalized because JSX treats a lowercase tag as an HTML element.
   */
  Icon: LucideIcon;
  /** Classes for a light background with readable text. */
  tint: string;
  /** Classes for a strong background with readable text. */
  solid: string;
  border: string;
};

/**
 * The Record type makes a missing scope a type error, so a new scope needs its look here. Keep the
 * class names whole: Tailwind finds them by scanning the source text, and names put together at
 * run time would get no styles.
 */
export const COUPON_SCOPES: Record<CouponScope, ScopeLook> = {
  seller: {
    label: { en: "Store coupon", bn: "শপের কুপন" },
    Icon: Store,
    tint: "bg-shop-tint text-shop-ink",
    solid: "bg-shop text-shop-on hover:bg-shop-hover",
    border: "border-shop-line",
  },
  platform: {
    label: { en: "Zemora coupon", bn: "Zemora-র কুপন" },
    Icon: Ticket,
    tint: "bg-accent-surface text-accent",
    solid: "bg-accent text-white hover:bg-teal-deep",
    border: "border-accent/40",
  },
  category: {
    label: { en: "Category coupon", bn: "ক্যাটাগরির কুপন" },
    Icon: Tag,
    tint: "bg-proxy-tint text-proxy-ink",
    solid: "bg-proxy text-proxy-on hover:bg-proxy-hover",
    border: "border-proxy-line",
  },
  bundle: {
    label: { en: "Bundle coupon", bn: "একসাথে কেনার কুপন" },
    Icon: Boxes,
    tint: "bg-auction-tint text-auction-ink",
    solid: "bg-auction text-auction-on hover:bg-auction-hover",
    border: "border-auction-line",
  },
};
