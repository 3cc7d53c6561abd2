import type { SellerHealth } from "../../../seller/seller-health";
import type { PillStyle } from "../../../staff/kit/order-status";
import { AMBER, GREEN, RED } from "../../../staff/kit/pill-colors";

/** `stripe` is the colour of the card's edge. */
export const SELLER_HEALTH_STYLES: Record<SellerHealth, PillStyle & { stripe: string }> = {
  at_risk: { label: "At risk", ...RED, stripe: "#DC2626" },
  watch: { label: "Watch", ...AMBER, stripe: "#F5B400" },
  good: { label: "Healthy", ...GREEN, stripe: "#16A34A" },
};
