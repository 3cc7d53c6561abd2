/*
 * Builds order documents by running sample picks through the same functions that make an order and
 * split its payment. `olderOrder` finds the pick, computes the order and then lays the wanted
 * states, payment and times over it. It runs while the module loads, so `pickDocuments` must be
 * ready by then.
 */
import { DAY_MS, dhakaDayKey } from "../../src/lib/time";
import {
  newPicksOrder,
  type PaymentPlan,
  splitPayment,
  toPicksLine,
} from "../../src/older/picks/picks-order";
import { toDailyItem } from "../../src/picks/daily-item";
import { type Plain, Time } from "../platform/values";
import { PEOPLE, type SamplePerson } from "./people";
import { pickDocuments } from "./picks";

/**
 * One clock reading for all orders, so the gaps between them are exact.
 */
const now = Date.now();

const ADDRESS = { address: "House 12, Road 5, Dhanmondi", city: "Dhaka" };

type Sample = {
  serial: number;
  daysAgo: number;
  /** Id of the pick. */
  item: string;
  qty?: number;
  /**
   * A person without a `uid` is a guest, whose order is stored with null as its owner.
   */
  person?: Pick<SamplePerson, "name" | "phone" | "email"> & { uid?: string };
  deliveryMethod?: string;
  orderStatus?: string;
  /**
   * Left out, it counts as "verified", so unpaid samples must name their state.
   */
  paymentStatus?: string;
  /**
   * Without `paid` the order gets no payment details; with it, a missing `plan` means "full".
   */
  paid?: { plan?: PaymentPlan; bkashTrxId: string };
};

function olderOrder({
  serial,
  daysAgo,
  item,
  qty = 1,
  person = PEOPLE.customer,
  deliveryMethod = "courier_dhaka",
  orderStatus = "confirmed",
  paymentStatus = "verified",
  paid,
}: Sample): [path: string, order: Plain] {
  // Matches the end of the path and takes the first hit, so `item` must be long enough to fit one
  // pick.
  const path = Object.keys(pickDocuments).find((key) => key.endsWith(item));
  // Stops the whole import on a misspelled item, before any order is exported.
  if (!path) throw new Error(`There is no sample pick "${item}"`);
  const placedAt = now - daysAgo * DAY_MS;
  const { name, phone: mobile, email, uid = null } = person;
  // The second part of the path is the pick's id. The two `??` fallbacks only satisfy the type
  // checker, as `path` came from these keys. The order number uses the day in Dhaka without its
  // dashes, such as 20240811.
  const order = newPicksOrder(
    {
      customer: { name, mobile, email, ...ADDRESS },
      items: [toPicksLine(toDailyItem(path.split("/")[1] ?? "", pickDocuments[path] ?? {}), qty)],
      deliveryMethod,
      advancePct: 50,
    },
    `ZR-ORD-${dhakaDayKey(placedAt).replaceAll("-", "")}-${serial}`,
    uid,
  );
  // The computed order comes first, so that the sample's states and payment replace what it holds.
  return [
    `orders/sample-older-order-${serial}`,
    {
      ...order,
      orderStatus,
      paymentStatus,
      ...(paid && {
        ...splitPayment(order, paid.plan ?? "full"),
        paymentPlan: paid.plan ?? "full",
        paymentMethod: "bkash",
        bkashTrxId: paid.bkashTrxId,
      }),
      createdAt: new Time(placedAt),
      updatedAt: new Time(placedAt + DAY_MS / 8),
    },
  ];
}

/** This guest asks about her order in a chat. */
export const CHATTING_GUEST = {
  name: "Tahmina Karim",
  phone: "01712500777",
  email: "tahmina@example.com",
};

const GUEST = { name: "Shirin Sultana", phone: "01711000088", email: "shirin@example.com" };

/** Orders of the older checkout, one in each state. */
export const olderOrderDocuments: Record<string, Plain> = Object.fromEntries(
  [
    {
      serial: 4101,
      daysAgo: 0.1,
      item: "tea-whisk",
      qty: 2,
      person: GUEST,
      orderStatus: "placed",
      paymentStatus: "awaiting_confirmation",
    },
    { serial: 4102, daysAgo: 0.6, item: "diver-watch", paymentStatus: "payment_pending" },
    {
      serial: 4103,
      daysAgo: 1,
      item: "film-camera",
      person: GUEST,
      paymentStatus: "payment_pending",
    },
    {
      serial: 4104,
      daysAgo: 2,
      item: "film-camera",
      person: PEOPLE.otherCustomer,
      paymentStatus: "paid",
      paid: { plan: "advance" as const, bkashTrxId: "9BW2K7LQ40" },
    },
    {
      serial: 4105,
      daysAgo: 6,
      item: "tea-whisk",
      orderStatus: "purchased",
      paid: { bkashTrxId: "9BV1M3XC88" },
    },
    {
      serial: 4106,
      daysAgo: 14,
      item: "diver-watch",
      orderStatus: "shipped",
      paid: { plan: "advance" as const, bkashTrxId: "9BT7Q0RN15" },
    },
    {
      serial: 4109,
      daysAgo: 26,
      item: "running-shoes",
      person: CHATTING_GUEST,
      orderStatus: "shipped",
      paid: { bkashTrxId: "9BS4H8YT61" },
    },
    {
      serial: 4107,
      daysAgo: 60,
      item: "tea-whisk",
      orderStatus: "delivered",
      deliveryMethod: "hub_collect",
      paid: { bkashTrxId: "9BK4D6PZ02" },
    },
    {
      serial: 4108,
      daysAgo: 75,
      item: "film-camera",
      orderStatus: "cancelled",
      paymentStatus: "payment_pending",
    },
  ].map(olderOrder),
);
