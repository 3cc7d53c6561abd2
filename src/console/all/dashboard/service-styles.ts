/*
 * Holds the label and colours of each dashboard service, and the order in which the chart layers
 * them.
 */
import { ownValue } from "../../../lib/records";

type ServiceStyle = { label: string; color: string; text: string };

/**
 * `satisfies` checks each entry but keeps the exact keys, from which `DashboardService` is
 * derived.
 */
export const DASHBOARD_SERVICE_STYLES = {
  shop: { label: "Shop", color: "#F5B400", text: "#FCD34D" },
  proxy: { label: "Proxy", color: "#60A5FA", text: "#BFDBFE" },
  auction: { label: "Auction", color: "#F87171", text: "#FECACA" },
  deposit: { label: "Bid deposit", color: "#94A3B8", text: "#E2E8F0" },
} satisfies Record<string, ServiceStyle>;

export type DashboardService = keyof typeof DASHBOARD_SERVICE_STYLES;

/**
 * Accepts any string; a kind without an entry gets the shop style.
 */
export const serviceStyle = (kind: string): ServiceStyle =>
  ownValue<ServiceStyle>(DASHBOARD_SERVICE_STYLES, kind) ?? DASHBOARD_SERVICE_STYLES.shop;

/** From front to back. */
export const CHART_SERVICE_ORDER: DashboardService[] = ["proxy", "shop", "auction", "deposit"];
