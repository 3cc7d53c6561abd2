/*
 * Turns orders into the texts of parcel labels. packageLabels groups the orders into parcels with
 * parcelOf, and packageLabel builds one label from each group: the address and contact come from
 * the group's first order, while pieces, weight and cash are summed over the whole group.
 * Incomplete customer data doesn't throw; it ends up in the label's problem text, which the caller
 * has to check before printing.
 */
import { sitePaths } from "../../../../base/paths";
import { roundTo } from "../../../../lib/money";
import { sumOf } from "../../../../lib/numbers";
import { clipText, counted } from "../../../../lib/words";
import type { Order, OrderKind } from "../../../../order/order";
import { toCollectBdt } from "../../../../order/order-money";
import { orderRef } from "../../../../order/order-ref";
import { MAIN_SITE_ORIGIN } from "../../../../platform/settings";
import { parcelOf } from "../../../../seller/orders/parcel";

const SERVICE_NAMES: Partial<Record<string, string>> = {
  proxy: "Zem Proxy",
  shop: "Zem Shop",
  auction: "Zem Auction",
  deposit: "Zem Bid",
} satisfies Record<OrderKind, string>;

/**
 * Limits both the address lines and the item lines of a label.
 */
const MOST_LINES = 5;

/** Splits an address into lines for the label. */
export function splitAddressLines(address: string): string[] {
  // A comma splits only if something other than white space follows it, so one at the end stays in
  // its part. Parts that are blank after trimming are dropped.
  const parts = address
    .split(/\r?\n|,(?=\s*\S)/)
    .map((part) => part.replace(/\s+/g, " ").trim())
    .filter(Boolean);
  if (parts.length <= MOST_LINES) return parts;
  // Nothing of a long address is lost: a, b, c, d, e, f becomes four single lines and "e, f".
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
  /** One line for each item; a long list ends with the number of the others. */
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

/**
 * Counts at least one piece, even for an order whose quantity is 0.
 */
const piecesOf = ({ quantity }: Order): number => Math.max(1, Math.round(quantity));

function itemLines(parcel: readonly [Order, ...Order[]]): string {
  const [{ itemTitle }, ...others] = parcel;
  // A single item gets more room, 70 characters instead of 32, and no piece count in its text.
  if (others.length === 0) return clipText(itemTitle.trim(), 70) || "Zemora parcel";
  const lines = parcel.map((order) => `${clipText(order.itemTitle, 32)} × ${piecesOf(order)}`);
  // splice also shortens lines itself: of 12 lines, 4 stay and 8 move to rest, which leaves the
  // fifth line for their number.
  const rest = lines.length > MOST_LINES ? lines.splice(MOST_LINES - 1) : [];
  if (rest.length > 0) lines.push(`and ${counted(rest.length, "more item")}`);
  return lines.join("\n");
}

/**
 * Uses || rather than ??, so a charged weight of 0 falls through to the measured one.
 */
const kgOf = ({ weighIn }: Order): number => weighIn?.chargedKg || weighIn?.weightKg || 0;

/** One label for each parcel of the orders. `all` has the other orders of their checkouts. */
export function packageLabels(orders: readonly Order[], all: readonly Order[]): PackageLabel[] {
  // Holds the ids already covered by a label. Without it, two selected orders of one parcel would
  // give two labels, each asking for the full cash.
  const labelled = new Set<string>();
  return orders.flatMap((order) => {
    if (labelled.has(order.id)) return [];
    const parcel = parcelOf(order, all);
    for (const { id } of parcel) labelled.add(id);
    return packageLabel(parcel);
  });
}

/** Collects the texts of a parcel's label. */
function packageLabel(parcel: readonly [Order, ...Order[]]): PackageLabel {
  const [order] = parcel;
  const [name, phone] = [order.buyerName.trim(), order.buyerPhone.trim()];
  const addressLines = splitAddressLines(order.buyerAddress);
  // Looks at the trimmed values, before the label puts a dash in place of an empty name or phone.
  const missing = [
    !name && "name",
    !phone && "phone",
    addressLines.length === 0 && "address",
  ].filter(Boolean);
  const ref = orderRef(order.id);
  return {
    id: order.id,
    ref,
    trackUrl: `${MAIN_SITE_ORIGIN}${sitePaths.trackOrder}?ref=${encodeURIComponent(ref)}`,
    service: SERVICE_NAMES[order.kind] ?? "Zemora",
    name: clipText(name, 40) || "—",
    phone: phone || "—",
    addressLines,
    item: itemLines(parcel),
    quantity: sumOf(parcel, piecesOf),
    kg: Math.max(0, roundTo(sumOf(parcel, kgOf), 2)),
    collectBdt: sumOf(parcel, toCollectBdt),
    note: clipText(order.buyerNote.trim(), 80),
    problem: missing.length > 0 ? `Add the customer's ${missing.join(", ")} before printing.` : "",
  };
}
