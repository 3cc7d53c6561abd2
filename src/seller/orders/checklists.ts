/*
 * Builds the lists that a seller ticks off while packing a parcel and handing it to the courier,
 * and remembers the ticks in the browser. The lists depend on the order: sales from Japan get
 * other help texts, and the item about cash depends on what the courier has to collect. Items and
 * ticks meet only through the item's key, so `isAllTicked` can judge whatever list applies at the
 * moment against the stored ticks.
 */
import { useEffect, useState } from "react";
import { localStore, readJson, writeJson } from "../../lib/browser-storage";
import { formatTakaRounded as taka } from "../../lib/money";
import { asRecord } from "../../lib/records";
import type { Bilingual } from "../../lib/sentence";
import type { Order } from "../../order/order";
import { isCodOrder } from "../../order/payment-methods";
import { codSummary, type Parcel } from "./parcel";

/**
 * The key is what a tick is stored under. It must be unique within its list, and ticks already
 * stored are lost for an item whose key is changed.
 */
export type ChecklistItem = { key: string; label: Bilingual; help: Bilingual };

/**
 * The keys "slip" and "seal" are also used by PACKING_HELP_IN_JAPAN and must be changed in both
 * places.
 */
const PACKING_CHECKLIST: readonly ChecklistItem[] = [
  {
    key: "match",
    label: {
      en: "Right item, right option, right quantity",
      bn: "ঠিক পণ্য, ঠিক অপশন, ঠিক পরিমাণ",
    },
    help: {
      en: "Compare with the item card: title, colour/size and the quantity badge.",
      bn: "পণ্যের কার্ডের সাথে মিলিয়ে নিন: নাম, রং বা সাইজ আর কয়টি।",
    },
  },
  {
    key: "condition",
    label: {
      en: "Checked the condition",
      bn: "পণ্যের অবস্থা দেখে নিয়েছি",
    },
    help: {
      en: "No damage, no missing parts, seals intact. Test electronics if you can.",
      bn: "ভাঙা নেই, কিছু বাদ নেই, সিল ঠিক আছে। ইলেকট্রনিকস হলে চালিয়ে দেখুন।",
    },
  },
  {
    key: "photo",
    label: {
      en: "Took a photo of the item",
      bn: "পণ্যের ছবি তুলেছি",
    },
    help: {
      en: "Your proof if the buyer reports a problem later.",
      bn: "ক্রেতা পরে সমস্যা জানালে এটিই আপনার প্রমাণ।",
    },
  },
  {
    key: "wrap",
    label: {
      en: "Wrapped it safely",
      bn: "ভালো করে মুড়িয়েছি",
    },
    help: {
      en: "Bubble wrap for glass, electronics and cosmetics. Tape bottle caps and bag liquids.",
      bn: "কাচ, ইলেকট্রনিকস ও কসমেটিকসে বাবল র‍্যাপ দিন। বোতলের মুখে টেপ দিন, তরল জিনিস ব্যাগে ভরুন।",
    },
  },
  {
    key: "slip",
    label: {
      en: "Packing slip inside the box",
      bn: "বক্সের ভিতরে প্যাকিং স্লিপ দিয়েছি",
    },
    help: {
      en: "Use the Print packing slip button — it has the order number, buyer address and phone.",
      bn: "“প্যাকিং স্লিপ প্রিন্ট করুন” চাপুন। এতে অর্ডার নম্বর, ক্রেতার ঠিকানা ও ফোন নম্বর থাকে।",
    },
  },
  {
    key: "seal",
    label: {
      en: "Box sealed and labelled",
      bn: "বক্স সিল করে লেবেল লাগিয়েছি",
    },
    help: {
      en: "Seal every edge. Write the order number and buyer name + phone on the outside. Never the price.",
      bn: "সব দিকে টেপ দিন। বাইরে অর্ডার নম্বর, ক্রেতার নাম ও ফোন লিখুন। দাম লিখবেন না।",
    },
  },
];

/**
 * Parcels in Japan go to our office, which forwards them, so the texts don't mention the buyer.
 */
const PACKING_HELP_IN_JAPAN: Record<string, Bilingual> = {
  slip: {
    en: "Use the Print packing slip button — it has the order number and the address of the Zemora Japan office.",
    bn: "“প্যাকিং স্লিপ প্রিন্ট করুন” চাপুন। এতে অর্ডার নম্বর ও Zemora-র জাপান অফিসের ঠিকানা থাকে।",
  },
  seal: {
    en: "Seal every edge. Write the order number on the outside. Never the price.",
    bn: "সব দিকে টেপ দিন। বাইরে অর্ডার নম্বর লিখুন। দাম লিখবেন না।",
  },
};

/**
 * Replaces just the help, in copies, so the shared list stays as it is. Keys and labels are the
 * same for both kinds of sale, and an item without a text for Japan keeps its own help.
 */
export const packingChecklistFor = ({ japanSale }: Order): readonly ChecklistItem[] =>
  japanSale
    ? PACKING_CHECKLIST.map((item) => ({
        ...item,
        help: PACKING_HELP_IN_JAPAN[item.key] ?? item.help,
      }))
    : PACKING_CHECKLIST;

/**
 * Its key differs from the "cod" keys with a sum, so a tick for ৳0 doesn't count once there is
 * money to collect.
 */
const PREPAID: ChecklistItem = {
  key: "cod",
  label: {
    en: "Cash-on-delivery amount set to ৳0",
    bn: "ক্যাশ অন ডেলিভারি ৳0 দিয়েছি",
  },
  help: {
    en: "The buyer has already paid Zemora. The courier must NOT collect any money from the buyer.",
    bn: "ক্রেতা আগেই Zemora-কে টাকা দিয়েছেন। কুরিয়ার ক্রেতার কাছ থেকে কোনো টাকা নেবে না।",
  },
};

/**
 * Takes the place of the cash item for parcels to the office in Japan, where the sender's payment
 * of the delivery is what matters.
 */
const PAID_BY_SELLER: ChecklistItem = {
  key: "prepaid",
  label: {
    en: "Delivery paid by you (元払い)",
    bn: "ডেলিভারি চার্জ আপনি দিয়েছেন (元払い)",
  },
  help: {
    en: "Not 着払い: the Zemora Japan office can’t take a parcel that is to be paid on arrival.",
    bn: "着払い নয়: পৌঁছানোর পর টাকা দিতে হয় এমন পার্সেল Zemora-র জাপান অফিস নিতে পারে না।",
  },
};

/**
 * Has a key of its own, so a tick for ৳0 doesn't pass for one that confirms the fee.
 */
const COURIER_FEE: ChecklistItem = {
  key: "courier fee",
  label: {
    en: "Cash-on-delivery amount set to the courier’s fee",
    bn: "ক্যাশ অন ডেলিভারিতে শুধু কুরিয়ার চার্জ দিয়েছি",
  },
  help: {
    en: "The winner has already paid Zemora for the item, and pays the courier nothing but the fee.",
    bn: "পণ্যের দাম বিজয়ী আগেই Zemora-কে দিয়েছেন। কুরিয়ার শুধু ডেলিভারি চার্জ নেবে।",
  },
};

/**
 * Picks the one item about money, and the order of the checks matters. A sale from Japan comes
 * first, whatever is due. Next, a parcel with nothing to collect gets the fee item or the ৳0 item.
 * Otherwise the item names the sum, and `hasCourierFee` no longer plays a part.
 */
function cashItem(parcel: Parcel, hasCourierFee: boolean): ChecklistItem {
  if (parcel[0].japanSale) return PAID_BY_SELLER;
  // Takes all orders of the parcel together, since the courier collects one sum for the whole
  // parcel.
  const cash = codSummary(...parcel);
  if (!cash) return hasCourierFee ? COURIER_FEE : PREPAID;
  const sum = taka(cash.collectBdt);
  // One order that isn't cash on delivery is enough for the second wording, because the sum is
  // then not the full total of the parcel.
  const [kind, what, whatBn] = parcel.every(isCodOrder)
    ? ["Cash on Delivery order", "the full order total", "অর্ডারের পুরো টাকা"]
    : ["Partly paid order", "all that is still due", "যত টাকা বাকি আছে"];
  return {
    // The sum is part of the key, so that a changed sum must be ticked again.
    key: `cod ${cash.collectBdt}`,
    label: {
      en: `Cash-on-delivery amount set to ${sum}`,
      bn: `ক্যাশ অন ডেলিভারি ${sum} দিয়েছি`,
    },
    help: {
      en: `${kind}: the courier collects exactly ${sum} from the buyer — ${what}. Not more, not less.`,
      bn: `কুরিয়ার ক্রেতার কাছ থেকে ঠিক ${sum} নেবে: ${whatBn}। কম-বেশি নয়।`,
    },
  };
}

/** The checks for handing a parcel to the courier, who may collect a fee from an auction's winner. */
export const handoverChecklistFor = (
  parcel: Parcel,
  hasCourierFee: boolean,
): readonly ChecklistItem[] => [
  {
    key: "book",
    label: {
      en: "Booked the courier",
      bn: "কুরিয়ার বুক করেছি",
    },
    help: {
      en: "Book a pickup in your courier app, or drop the parcel at their nearest point.",
      bn: "কুরিয়ারের অ্যাপে পিকআপ বুক করুন, অথবা কাছের পয়েন্টে পার্সেল দিয়ে আসুন।",
    },
  },
  cashItem(parcel, hasCourierFee),
  {
    key: "receipt",
    label: {
      en: "Kept the courier receipt",
      bn: "কুরিয়ারের রসিদ রেখেছি",
    },
    help: {
      en: "Keep the consignment slip / screenshot until the order is completed.",
      bn: "অর্ডার শেষ না হওয়া পর্যন্ত রসিদ বা স্ক্রিনশট রেখে দিন।",
    },
  },
];

/**
 * Lets the lists be judged and ticked without knowing where the ticks are kept.
 */
export type Ticks = { has: (key: string) => boolean; toggle: (key: string) => void };

/**
 * The ticks of an order's checklist, stored in this browser. "apart" has the orders of a checkout that
 * the seller sends separately.
 */
export function useFulfilChecklistTicks(
  orderId: string,
  step: "pack" | "handover" | "apart",
): Ticks {
  // Each step of an order has its own entry, such as "zm-fulfil-o1-pack", so the same key in two
  // lists doesn't clash.
  const place = `zm-fulfil-${orderId}-${step}`;
  // Storage is read once, on mount. After that the state leads and is copied to storage.
  const [ticked, setTicked] = useState(() => asRecord(readJson(localStore, place)));
  // `void` makes the effect return undefined, as React would take another return value for a
  // cleanup function.
  useEffect(() => void writeJson(localStore, place, ticked), [place, ticked]);
  return {
    // Stored data can hold anything, so just a real `true` counts as ticked.
    has: (key) => ticked[key] === true,
    // Works from the current state, so two quick toggles both count. Old keys stay: after a change
    // from "cod 1500" to "cod 1400" the new item is unticked, and a return to 1500 finds its tick
    // again.
    toggle: (key) => setTicked((current) => ({ ...current, [key]: current[key] !== true })),
  };
}

/**
 * Goes by the items of the given list, so leftover ticks for other keys don't matter. An empty
 * list counts as done.
 */
export const isAllTicked = (list: readonly ChecklistItem[], { has }: Ticks): boolean =>
  list.every(({ key }) => has(key));
