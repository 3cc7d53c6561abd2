import { Boxes, type LucideIcon, Store, Tag, Ticket } from "lucide-react";
import type { CouponScope } from "../coupon";

type ScopeLook = {
  label: string;
  Icon: LucideIcon;
  /** Light ground with readable ink. */
  tint: string;
  /** Strong ground with readable ink. */
  solid: string;
  border: string;
};

export const COUPON_SCOPES: Record<CouponScope, ScopeLook> = {
  seller: {
    label: "Store coupon",
    Icon: Store,
    tint: "bg-shop-tint text-shop-ink",
    solid: "bg-shop text-shop-on hover:bg-shop-hover",
    border: "border-shop-line",
  },
  platform: {
    label: "Zemora coupon",
    Icon: Ticket,
    tint: "bg-accent-surface text-accent",
    solid: "bg-accent text-white hover:bg-teal-deep",
    border: "border-accent/40",
  },
  category: {
    label: "Category coupon",
    Icon: Tag,
    tint: "bg-proxy-tint text-proxy-ink",
    solid: "bg-proxy text-proxy-on hover:bg-proxy-hover",
    border: "border-proxy-line",
  },
  bundle: {
    label: "Bundle coupon",
    Icon: Boxes,
    tint: "bg-auction-tint text-auction-ink",
    solid: "bg-auction text-auction-on hover:bg-auction-hover",
    border: "border-auction-line",
  },
};
