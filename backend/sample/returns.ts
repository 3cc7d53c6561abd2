/*
 * Makes return requests for delivered sample orders and marks each order with the state of its
 * return. The checkouts in `RETURNED_CHECKOUTS` describe the orders, and `RETURNS` refers to them
 * by name; `returnDocuments` needs the finished order documents, so the orders must be built
 * first. `documentsOf` reads buyer, item and amounts from the stored order and takes status and
 * history from the list of steps. Addresses are handed out by position in `SHOPPERS`, so that list
 * must be at least as long as the checkouts.
 */
import { toOrder } from "../../src/order/order";
import { orderMoney } from "../../src/order/order-money";
import type { ReturnReason, ReturnStatus, ReturnStep } from "../../src/order/return-request";
import type { Plain } from "../platform/values";
import { daysAgo } from "./days-ago";
import { type Checkout, sampleOrderId } from "./order-progress";
import { SHOPPERS } from "./sales";

/**
 * Steps are listed from oldest to newest, so their `daysAgo` falls from one to the next.
 */
type Step = [by: ReturnStep["by"], status: ReturnStatus, daysAgo: number, note?: string];

type SampleReturn = {
  /** The first piece of this checkout is returned. */
  checkout: string;
  reason: ReturnReason;
  details: string;
  photos: string[];
  /**
   * Must be less than the age of the order and more than that of the first step, or the history
   * runs backwards.
   */
  askedDaysAgo: number;
  /**
   * What happened after the request. Without steps the return stays "requested".
   */
  steps?: Step[];
};

/** Delivered orders of returns whose buyers have no sample account. */
export const RETURNED_CHECKOUTS: Checkout[] = [
  { name: "return, forgotten", pieces: [["keyboard", 1]], daysAgo: 9, status: "delivered" },
  { name: "return, disputed", pieces: [["sneakers", 1]], daysAgo: 8, status: "delivered" },
  {
    name: "return, to pay back",
    pieces: [["humidifier", 1]],
    daysAgo: 9,
    status: "delivered",
    more: { walletAppliedBdt: 600 },
  },
  { name: "return, denied", pieces: [["sunglasses", 1]], daysAgo: 13, status: "completed" },
  { name: "return, paid back", pieces: [["helmet", 1]], daysAgo: 16, status: "refunded" },
  { name: "return, withdrawn", pieces: [["lantern", 1]], daysAgo: 11, status: "completed" },
].map((checkout, at) => ({ ...checkout, address: SHOPPERS[at] }) as Checkout);

/**
 * Each `checkout` must equal the name of a checkout, because the order's id is made from it. "to
 * return" is not in the list above, so its order has to be in the map that the caller passes in.
 */
const RETURNS: SampleReturn[] = [
  {
    checkout: "to return",
    reason: "not_working",
    details: "The nib scratches and skips, also after washing it twice with warm water.",
    photos: ["fountain-pen"],
    askedDaysAgo: 0.5,
  },
  {
    checkout: "return, forgotten",
    reason: "damaged",
    details:
      "Two keys came off in the box.\nThe parcel was open at one corner, see the second photo.",
    photos: ["keyboard-near", "keyboard"],
    askedDaysAgo: 4.2,
  },
  {
    checkout: "return, disputed",
    reason: "not_as_described",
    details: "সাইজ ৪২ লেখা, কিন্তু ভেতরে ৪০ এর ইনসোল। দুই পায়েই টাইট।",
    photos: ["sneakers-grey-side", "sneakers-grey-near", "sneakers-grey"],
    askedDaysAgo: 2.5,
    steps: [["seller", "zemora_review", 1.4, "Worn outside, the soles are dirty in her photos."]],
  },
  {
    checkout: "return, to pay back",
    reason: "missing_parts",
    details: "No adapter in the box, and the tank has no lid.",
    photos: ["humidifier"],
    askedDaysAgo: 5,
    steps: [["seller", "approved", 3.5]],
  },
  {
    checkout: "return, denied",
    reason: "other",
    details: "My husband does not like them on me after all.",
    photos: ["sunglasses"],
    askedDaysAgo: 9,
    steps: [
      ["seller", "zemora_review", 8.2, "They are exactly what she ordered."],
      ["admin", "denied", 7.5, "A change of mind is no reason for a return."],
    ],
  },
  {
    checkout: "return, paid back",
    reason: "wrong_item",
    details: "I ordered white in M and got black in L.",
    photos: ["helmet-black"],
    askedDaysAgo: 12,
    steps: [
      ["seller", "approved", 11.5, "Sorry, two parcels were mixed up."],
      ["admin", "refunded", 8.5, "bKash 9KD4M71LXA"],
    ],
  },
  {
    checkout: "return, withdrawn",
    reason: "not_working",
    details: "It did not switch on. There was a strip between the batteries!",
    photos: ["lantern"],
    askedDaysAgo: 8,
    steps: [["buyer", "cancelled", 7.9]],
  },
];

/**
 * `wish` holds what is left after the named fields are taken out, `reason` and `details`, and goes
 * into the request unchanged.
 */
function documentsOf(
  { checkout, photos, askedDaysAgo, steps = [], ...wish }: SampleReturn,
  orders: Record<string, Plain>,
): [string, Plain][] {
  const id = sampleOrderId(checkout, 0);
  const path = `v4Orders/${id}`;
  const stored = orders[path] ?? {};
  const order = toOrder(id, stored);
  // The buyer's request is put first, so the list is never empty and the cast of its last entry
  // below holds.
  const taken: Step[] = [["buyer", "requested", askedDaysAgo], ...steps];
  // The last step decides status and `updatedAt`. For "return, denied" the steps lie 9, 8.2 and
  // 7.5 days back, so the request is "denied" and was last changed 7.5 days ago.
  const [, status, changedDaysAgo] = taken.at(-1) as Step;
  const { buyerId, sellerId, kind, itemId, itemTitle, quantity, walletAppliedBdt } = order;
  // Sets the refund to 0 first, so that an order already paid back still gives the amount it had
  // before.
  const paidBdt = orderMoney({ ...order, refundedBdt: 0 }).refundableBdt;
  // The refund is split in two parts that add up to `paidBdt`. With 5,000 refundable and 600 paid
  // from the wallet, `amountBdt` is 4,400 and `walletBdt` is 600.
  const request = {
    orderId: id,
    buyerId,
    sellerId,
    kind,
    itemId,
    itemTitle,
    quantity,
    ...wish,
    status,
    amountBdt: paidBdt - walletAppliedBdt,
    walletBdt: walletAppliedBdt,
    photos: photos.map((photo) => `/images/products/${photo}.webp`),
    history: taken.map(([by, reached, days, note = ""]) => ({
      by,
      status: reached,
      at: daysAgo(days),
      note,
    })),
    createdAt: daysAgo(askedDaysAgo),
    updatedAt: daysAgo(changedDaysAgo),
  };
  // Return and order share one id. The order is copied from `stored` and not from the parsed
  // `order`, so its stored fields stay as they were. The caller's map is not changed: this copy
  // has to be merged over it for `returnStatus` to appear.
  return [
    [`v4Returns/${id}`, request],
    [path, { ...stored, returnStatus: status }],
  ];
}

/** Return requests in every state. Each order refers to its request. */
export const returnDocuments = (orders: Record<string, Plain>): Record<string, Plain> =>
  Object.fromEntries(RETURNS.flatMap((wish) => documentsOf(wish, orders)));
