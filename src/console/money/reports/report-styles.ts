/*
 * Gives each customer segment and each seller health level the label and colours of its pill.
 * `Record` over the union makes a segment or level without a style fail to compile. `at_risk` uses
 * the same pill colours as `risky`, so a change to one should consider the other.
 */
import type { PillStyle } from "../../../staff/kit/order-status";
import type { SellerHealth } from "../../catalog/seller-health/seller-health";
import type { CustomerSegment } from "../../customers/customers/customer-summary";

export const CUSTOMER_SEGMENT_STYLES: Record<CustomerSegment, PillStyle> = {
  new: { label: "New", bg: "#F3F4F6", color: "#374151" },
  repeat: { label: "Repeat", bg: "#DBEAFE", color: "#1E40AF" },
  vip: { label: "VIP", bg: "#FFF7D6", color: "#8A5300" },
  risky: { label: "Risky", bg: "#FEE2E2", color: "#B91C1C" },
};

/** `bar` is the colour of a bar that shows the same. */
export const SELLER_HEALTH_STYLES: Record<SellerHealth, PillStyle & { bar: string }> = {
  at_risk: { label: "At risk", bg: "#FEE2E2", color: "#B91C1C", bar: "#DC2626" },
  watch: { label: "Watch", bg: "#FEF3C7", color: "#92400E", bar: "#F5B400" },
  good: { label: "Healthy", bg: "#DCFCE7", color: "#166534", bar: "#16A34A" },
};
