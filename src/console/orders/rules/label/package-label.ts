import { sitePaths } from "../../../../base/paths";
import { roundTo } from "../../../../lib/money";
import { clipText } from "../../../../lib/words";
import type { Order, OrderKind } from "../../../../order/order";
import { toCollectBdt } from "../../../../order/order-money";
import { orderRef } from "../../../../order/order-ref";
import { MAIN_SITE_ORIGIN } from "../../../../platform/settings";

const SERVICE_NAMES: Partial<Record<string, string>> = {
  proxy: "Zem Proxy",
  shop: "Zem Shop",
  auction: "Zem Auction",
  deposit: "Zem Bid",
} satisfies Record<OrderKind, string>;

const MOST_LINES = 5;

/** Splits an address into lines for the label. */
export function splitAddressLines(address: string): string[] {
  const parts = address
    .split(/\r?\n|,(?=\s*\S)/)
    .map((part) => part.replace(/\s+/g, " ").trim())
    .filter(Boolean);
  if (parts.length <= MOST_LINES) return parts;
  return [...parts.slice(0, MOST_LINES - 1), parts.slice(MOST_LINES - 1).join(", ")];
}

export type PackageLabel = {
  id: string;
  ref: string;
  trackUrl: string;
  service: string;
  name: string;
  phone: string;
  addressLines: string[];
  item: string;
  quantity: number;
  /** 0 for an unweighed parcel. */
  kg: number;
  /** Cash that the courier collects. */
  collectBdt: number;
  note: string;
  /** Why the label can't be printed; empty if it can. */
  problem: string;
};

/** Collects the texts of a parcel's label. */
export function packageLabel(order: Order): PackageLabel {
  const [name, phone] = [order.buyerName.trim(), order.buyerPhone.trim()];
  const addressLines = splitAddressLines(order.buyerAddress);
  const missing = [
    !name && "name",
    !phone && "phone",
    addressLines.length === 0 && "address",
  ].filter(Boolean);
  const ref = orderRef(order.id);
  const { chargedKg, weightKg } = order.weighIn ?? { chargedKg: 0, weightKg: 0 };
  return {
    id: order.id,
    ref,
    trackUrl: `${MAIN_SITE_ORIGIN}${sitePaths.trackOrder}?ref=${encodeURIComponent(ref)}`,
    service: SERVICE_NAMES[order.kind] ?? "Zemora",
    name: clipText(name, 40) || "—",
    phone: phone || "—",
    addressLines,
    item: clipText(order.itemTitle.trim(), 70) || "Zemora parcel",
    quantity: Math.max(1, Math.round(order.quantity)),
    kg: Math.max(0, roundTo(chargedKg || weightKg, 2)),
    collectBdt: toCollectBdt(order),
    note: clipText(order.buyerNote.trim(), 80),
    problem: missing.length > 0 ? `Add the customer's ${missing.join(", ")} before printing.` : "",
  };
}
