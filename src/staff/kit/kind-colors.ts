/*
 * Fixes the label and colours of each service; the `Record` type makes a kind without an entry a
 * type error.
 */
import type { ServiceKind } from "../../base/services";

export const KIND_COLORS: Record<
  ServiceKind,
  { label: string; color: string; text: string; tint: string }
> = {
  shop: { label: "Shop", color: "#F5B400", text: "#8A5300", tint: "#FFF7D6" },
  proxy: { label: "Proxy", color: "#2563EB", text: "#1E40AF", tint: "#EFF6FF" },
  auction: { label: "Auction", color: "#DC2626", text: "#B91C1C", tint: "#FEF2F2" },
};
