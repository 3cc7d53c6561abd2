/*
 * Keeps one table of cash-on-delivery checkouts and derives two sets of sample data from it. One
 * is the list of checkouts, where the calls are taken off and the payment method is added. The
 * other holds the call notes, one document per checkout, with an id made from the checkout's name
 * by sampleId. A checkout without calls, such as "cash, for days", yields no call document at all.
 * Call times are worked out when the module loads, so the samples keep their age relative to that
 * moment.
 */
import { HOUR_MS } from "../../src/lib/time";
import {
  type CallOutcome,
  COD_CALLS_COLLECTION,
  type CodCancelReason,
} from "../../src/order/cod/cod-calls";
import type { Plain } from "../platform/values";
import { type Checkout, sampleId } from "./order-progress";
import { PEOPLE } from "./people";
import { SHOPPERS } from "./sales";

/**
 * The hours count back from now, not from the order, so a call must be younger than its checkout.
 * "cash, called twice" was ordered 1.1 days ago, which is 26.4 hours, and its calls are 20 and 0.6
 * hours old. The expression 3.2 * 24 - 2 puts a call two hours after an order of 3.2 days ago.
 * Calls are listed oldest first, and that order is stored.
 */
type Call = [outcome: CallOutcome, hoursAgo: number, note?: string];

/**
 * The payment method is left out because it is the same for the whole table and is added once, in
 * CASH_CHECKOUTS. The calls are extra and must come off again before an entry can serve as a plain
 * Checkout.
 */
type CashCheckout = Omit<Checkout, "paymentMethod"> & { calls?: Call[] };

/**
 * Builds the extra fields that a cancelled order gets through "more". The parameter type lets the
 * compiler reject a reason that isn't a CodCancelReason.
 */
const cancelledFor = (cancelReason: CodCancelReason): Plain => ({ cancelReason });

/** Cash-on-delivery orders at every stage of the confirmation call. */
const CASH: CashCheckout[] = [
  {
    name: "cash, of two sellers",
    pieces: [
      ["speaker", 1],
      ["face-masks", 2],
    ],
    daysAgo: 0.06,
    status: "awaiting_bkash_confirmation",
    address: SHOPPERS[3] ?? {},
  },
  {
    name: "cash, for days",
    pieces: [["bento-box", 1]],
    daysAgo: 2.3,
    status: "awaiting_bkash_confirmation",
    address: SHOPPERS[4] ?? {},
  },
  {
    name: "cash, without a mobile",
    pieces: [["umbrella", 1]],
    daysAgo: 0.3,
    status: "awaiting_bkash_confirmation",
    address: { ...SHOPPERS[5], userId: "sample-shopper-8", phone: "0171100010" },
  },
  {
    name: "cash, called twice",
    pieces: [["coffee-set", 1]],
    daysAgo: 1.1,
    status: "awaiting_bkash_confirmation",
    address: SHOPPERS[1] ?? {},
    calls: [
      ["no_answer", 20],
      ["no_answer", 0.6, "Rang out. Her brother says: after 6 pm."],
    ],
  },
  {
    name: "cash, nobody there",
    pieces: [["kettle", 1]],
    daysAgo: 1.9,
    status: "awaiting_bkash_confirmation",
    address: SHOPPERS[2] ?? {},
    calls: [
      ["no_answer", 40],
      ["no_answer", 26],
      ["no_answer", 5, "Phone is off"],
    ],
  },
  {
    name: "cash, agreed",
    pieces: [["vacuum-mug", 2]],
    daysAgo: 0.5,
    status: "confirmed",
    address: SHOPPERS[6] ?? {},
    calls: [["confirmed", 10, "Wants it before Friday"]],
  },
  {
    name: "cash, refused",
    pieces: [["scarf", 1]],
    daysAgo: 4,
    status: "cancelled",
    address: SHOPPERS[4] ?? {},
    more: cancelledFor("cod_declined"),
    calls: [["declined", 48, "Has found one in New Market"]],
  },
  {
    name: "cash, never reached",
    pieces: [["perfume", 1]],
    daysAgo: 6,
    status: "cancelled",
    address: SHOPPERS[0] ?? {},
    more: cancelledFor("cod_no_answer"),
    calls: [
      ["no_answer", 140],
      ["no_answer", 120],
      ["no_answer", 98],
    ],
  },
  // The sellers have collected the cash for these.
  {
    name: "cash, taken for a rice cooker",
    pieces: [["rice-cooker", 1]],
    daysAgo: 3.2,
    status: "delivered",
    address: SHOPPERS[3] ?? {},
    hasFee: true,
    calls: [["confirmed", 3.2 * 24 - 2]],
  },
  {
    name: "cash, taken for a lunch box",
    pieces: [["bento-box", 2]],
    daysAgo: 51,
    status: "completed",
    address: SHOPPERS[0] ?? {},
    hasFee: true,
    calls: [["confirmed", 51 * 24 - 2]],
  },
  {
    name: "cash, taken for towels",
    pieces: [["towels", 2]],
    daysAgo: 15,
    status: "completed",
    address: SHOPPERS[6] ?? {},
    hasFee: true,
    calls: [["confirmed", 15 * 24 - 2]],
  },
  {
    name: "cash, taken for a wallet",
    pieces: [["wallet", 1]],
    daysAgo: 12,
    status: "completed",
    address: SHOPPERS[1] ?? {},
    hasFee: true,
    calls: [["confirmed", 12 * 24 - 2]],
  },
];

/**
 * Taking "calls" out by destructuring keeps the call notes off the checkout; they reach the data
 * only through codCallDocuments.
 */
export const CASH_CHECKOUTS: Checkout[] = CASH.map(({ calls: _, ...checkout }) => ({
  ...checkout,
  paymentMethod: "cod",
}));

/** Staff notes about confirmation calls. */
export const codCallDocuments: Record<string, Plain> = Object.fromEntries(
  CASH.flatMap(({ name, calls = [] }) =>
    calls.length === 0
      ? []
      : [
          [
            `${COD_CALLS_COLLECTION}/${sampleId(name)}`,
            {
              calls: calls.map(([outcome, hoursAgo, note = ""]) => ({
                atMs: Date.now() - hoursAgo * HOUR_MS,
                outcome,
                note,
                by: PEOPLE.staff.name,
              })),
            },
          ],
        ],
  ),
);
