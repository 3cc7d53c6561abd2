import { useEffect, useState } from "react";
import { localStore, readJson, writeJson } from "../../lib/browser-storage";
import { formatTakaRounded as taka } from "../../lib/money";
import { asRecord } from "../../lib/records";
import type { Order } from "../../order/order";
import { isCodOrder } from "../../order/payment-methods";
import { codSummary, type Parcel } from "./parcel";

export type ChecklistItem = { key: string; label: string; help: string };

const PACKING_CHECKLIST: readonly ChecklistItem[] = [
  {
    key: "match",
    label: "Right item, right option, right quantity",
    help: "Compare with the item card: title, colour/size and the quantity badge.",
  },
  {
    key: "condition",
    label: "Checked the condition",
    help: "No damage, no missing parts, seals intact. Test electronics if you can.",
  },
  {
    key: "photo",
    label: "Took a photo of the item",
    help: "Your proof if the buyer reports a problem later.",
  },
  {
    key: "wrap",
    label: "Wrapped it safely",
    help: "Bubble wrap for glass, electronics and cosmetics. Tape bottle caps and bag liquids.",
  },
  {
    key: "slip",
    label: "Packing slip inside the box",
    help: "Use the Print packing slip button — it has the order number, buyer address and phone.",
  },
  {
    key: "seal",
    label: "Box sealed and labelled",
    help: "Seal every edge. Write the order number and buyer name + phone on the outside. Never the price.",
  },
];

/**
 * Parcels in Japan go to our office, which forwards them, so the texts don't mention the buyer.
 */
const PACKING_HELP_IN_JAPAN: Record<string, string> = {
  slip: "Use the Print packing slip button — it has the order number and the address of the Zemora Japan office.",
  seal: "Seal every edge. Write the order number on the outside. Never the price.",
};

export const packingChecklistFor = ({ japanSale }: Order): readonly ChecklistItem[] =>
  japanSale
    ? PACKING_CHECKLIST.map((item) => ({
        ...item,
        help: PACKING_HELP_IN_JAPAN[item.key] ?? item.help,
      }))
    : PACKING_CHECKLIST;

const PREPAID: ChecklistItem = {
  key: "cod",
  label: "Cash-on-delivery amount set to ৳0",
  help: "The buyer has already paid Zemora. The courier must NOT collect any money from the buyer.",
};

const PAID_BY_SELLER: ChecklistItem = {
  key: "prepaid",
  label: "Delivery paid by you (元払い)",
  help: "Not 着払い: the Zemora Japan office can’t take a parcel that is to be paid on arrival.",
};

function cashItem(parcel: Parcel): ChecklistItem {
  if (parcel[0].japanSale) return PAID_BY_SELLER;
  const cash = codSummary(...parcel);
  if (!cash) return PREPAID;
  const sum = taka(cash.collectBdt);
  const [kind, what] = parcel.every(isCodOrder)
    ? ["Cash on Delivery order", "the full order total"]
    : ["Partly paid order", "all that is still due"];
  return {
    // The sum is part of the key, so that a changed sum must be ticked again.
    key: `cod ${cash.collectBdt}`,
    label: `Cash-on-delivery amount set to ${sum}`,
    help: `${kind}: the courier collects exactly ${sum} from the buyer — ${what}. Not more, not less.`,
  };
}

/** The checks for handing a parcel to the courier. */
export const handoverChecklistFor = (...parcel: Parcel): readonly ChecklistItem[] => [
  {
    key: "book",
    label: "Booked the courier",
    help: "Book a pickup in your courier app, or drop the parcel at their nearest point.",
  },
  cashItem(parcel),
  {
    key: "receipt",
    label: "Kept the courier receipt",
    help: "Keep the consignment slip / screenshot until the order is completed.",
  },
];

export type Ticks = { has: (key: string) => boolean; toggle: (key: string) => void };

/**
 * The ticks of an order's checklist, stored in this browser. "apart" has the orders of a checkout that
 * the seller sends separately.
 */
export function useFulfilChecklistTicks(
  orderId: string,
  step: "pack" | "handover" | "apart",
): Ticks {
  const place = `zm-fulfil-${orderId}-${step}`;
  const [ticked, setTicked] = useState(() => asRecord(readJson(localStore, place)));
  useEffect(() => void writeJson(localStore, place, ticked), [place, ticked]);
  return {
    has: (key) => ticked[key] === true,
    toggle: (key) => setTicked((current) => ({ ...current, [key]: current[key] !== true })),
  };
}

export const isAllTicked = (list: readonly ChecklistItem[], { has }: Ticks): boolean =>
  list.every(({ key }) => has(key));
