/*
 * Picks the background and text colour for a customer tag, with grey for a tag that has no entry.
 */
import { ownValue } from "../../../lib/records";
import type { CUSTOMER_TAGS } from "../../../staff/customer-record";

/**
 * Keyed by the CUSTOMER_TAGS union, so a new tag without colours fails type checking.
 */
const CUSTOMER_TAG_COLORS: Record<(typeof CUSTOMER_TAGS)[number], { bg: string; color: string }> = {
  VIP: { bg: "#FFF7D6", color: "#8A5300" },
  "Special price": { bg: "#EDE9FE", color: "#5B21B6" },
  Wholesale: { bg: "#DBEAFE", color: "#1E40AF" },
  Reseller: { bg: "#E0F2FE", color: "#075985" },
  Influencer: { bg: "#FCE7F3", color: "#9D174D" },
  Risky: { bg: "#FEE2E2", color: "#B91C1C" },
  "Do not serve": { bg: "#1F2937", color: "#FFFFFF" },
};

/**
 * Takes any string: "VIP" gives brown on pale yellow, "Gift" falls back to grey.
 */
export const tagColors = (tag: string): { bg: string; color: string } =>
  ownValue(CUSTOMER_TAG_COLORS, tag) ?? { bg: "#F3F4F6", color: "#374151" };
