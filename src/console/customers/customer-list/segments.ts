import type { CustomerSegment } from "../../../staff/customers/customer-summary";
import type { PillStyle } from "../../../staff/kit/order-status";
import { BLUE, GREY, RED } from "../../../staff/kit/pill-colors";

/** In the order of the tabs. */
export const SEGMENT_STYLES: Record<CustomerSegment, PillStyle> = {
  vip: { label: "VIP", bg: "#FFF7D6", color: "#8A5300" },
  repeat: { label: "Repeat", ...BLUE },
  new: { label: "New", ...GREY },
  risky: { label: "Risky", ...RED },
};
