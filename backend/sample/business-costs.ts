/*
 * Derives the bookkeeping records that go with the other samples: monthly expenses made up from a
 * table, and costs for each order that has a proxy request and is far enough on its way. It reads
 * the documents passed in and returns only new ones, so the orders must be built before it is
 * called.
 */
import { roundHalfUp } from "../../src/lib/money";
import { asNumber } from "../../src/lib/records";
import { DAY_MS, DHAKA_OFFSET_MS, dhakaDayKey } from "../../src/lib/time";
import { toOrder } from "../../src/order/order";
import { DELIVERED_ORDER_STATUSES, isAt, WITH_COURIER_STATUSES } from "../../src/order/status";
import { type Plain, Time } from "../platform/values";
import { sampleId } from "./order-progress";

/**
 * Includes the current month, as counting starts at 0.
 */
const MONTHS = 4;

/** Monthly expenses. */
const EXPENSES: [category: string, amountBdt: number, note: string][] = [
  ["Ads", 4_500, "Facebook, Japan picks"],
  ["Internet & phone", 1_200, ""],
  ["Software & servers", 950, ""],
  ["Packaging", 1_800, "Boxes and bubble wrap"],
];

/**
 * Older months are a little cheaper: ads cost 4,500 now and 4,500 − 3 × 130 = 4,110 three months
 * ago.
 */
function expensesOf(monthsAgo: number): [string, Plain][] {
  // Shifted by the Dhaka offset so that the UTC getters give the date in Dhaka.
  const today = new Date(Date.now() + DHAKA_OFFSET_MS);
  // Date.UTC accepts negative months, so two months before January becomes November of the year
  // before.
  const first = Date.UTC(today.getUTCFullYear(), today.getUTCMonth() - monthsAgo);
  // Entries are a day apart. Early in a month later ones would lie ahead, so they are capped at
  // the present.
  return EXPENSES.map(([category, amountBdt, note], at) => [
    `taliExpenses/${sampleId(`${category} ${monthsAgo}`)}`,
    {
      month: dhakaDayKey(first).slice(0, 7),
      category,
      note,
      amountBdt: amountBdt - 130 * monthsAgo,
      createdAt: new Time(Math.min(Date.now(), first + at * DAY_MS)),
    },
  ]);
}

/** Shipping costs of parcels that have left Japan. */
function costsOf(id: string, data: Plain, request: Plain): [string, Plain][] {
  const order = toOrder(id, data);
  if (order.kind !== "proxy") return [];
  // Costs are known only once a courier has the parcel, so earlier orders get no record.
  if (!isAt([...WITH_COURIER_STATUSES, ...DELIVERED_ORDER_STATUSES], order)) return [];
  // Costs are shares of what the customer pays: on a total of ৳20,000 the payment charge is ৳250.
  const costs = {
    shippingCostBdt: roundHalfUp(asNumber(request.shippingBdt) * 0.9),
    courierCostBdt: 90,
    paymentChargeBdt: roundHalfUp(order.totalBdt * 0.0125),
    note: "",
  };
  return [[`taliKhata/${id}`, { ...costs, updatedAt: new Time(Date.now()) }]];
}

/** The owners' records of costs and expenses. */
export const businessCostDocuments = (documents: Record<string, Plain>): Record<string, Plain> =>
  Object.fromEntries([
    ...Array.from({ length: MONTHS }, (_, monthsAgo) => expensesOf(monthsAgo)).flat(),
    ...Object.entries(documents).flatMap(([path, data]) => {
      const [collection, id = ""] = path.split("/");
      // A proxy order and its request share one id, which is how the two are matched.
      const request = documents[`v4ProxyRequests/${id}`];
      return collection === "v4Orders" && request ? costsOf(id, data, request) : [];
    }),
  ]);
