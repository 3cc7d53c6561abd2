import { roundHalfUp } from "../../lib/money";
import { sumOf } from "../../lib/numbers";
import {
  anyNumber,
  flag,
  list,
  number,
  type ReadBy,
  record,
  text,
  textOrNull,
  time,
  whole,
} from "../../lib/record-table";
import { ownValue } from "../../lib/records";
import { todayDateKey } from "../../lib/time";
import type { DailyItem } from "../../picks/daily-item";
import { BD_DELIVERY_METHODS, type BdDeliveryMethod } from "../pricing/shipping-costs";

/** The statuses of an order, in sequence. */
export const PICKS_ORDER_STEPS = [
  "placed",
  "confirmed",
  "purchased",
  "shipped",
  "delivered",
] as const;

export const PICKS_STEP_LABELS: Record<(typeof PICKS_ORDER_STEPS)[number], string> = {
  placed: "Placed",
  confirmed: "Confirmed",
  purchased: "Purchased in Japan",
  shipped: "Shipped",
  delivered: "Delivered",
};

export const PICKS_ORDER_STATUS_LABELS = {
  placed: "Placed",
  confirmed: "Confirmed",
  purchased: "Purchased",
  shipped: "Shipped",
  delivered: "Delivered",
  cancelled: "Cancelled",
};

export type PicksOrderStatus = keyof typeof PICKS_ORDER_STATUS_LABELS;

export const PICKS_PAYMENT_STATUS_LABELS = {
  awaiting_confirmation: "Awaiting Confirmation",
  payment_pending: "Payment Pending",
  paid: "Paid — Awaiting Verification",
  verified: "Verified",
};

type PicksPaymentStatus = keyof typeof PICKS_PAYMENT_STATUS_LABELS;

/** Returns the label of a stored status, or the status itself when it is unknown. */
export const labelOf = (labels: Record<string, string>, status: string): string =>
  ownValue(labels, status) ?? status;

const PICKS_CUSTOMER = record({
  name: text(200),
  mobile: text(40),
  email: text(200),
  address: text(1_000),
  city: text(200),
});

export type PicksOrderCustomer = ReadBy<typeof PICKS_CUSTOMER>;

const PICKS_LINE = record({
  itemId: text(200),
  name: text(1_000),
  /** The address of the item's page in Japan. */
  link: text(2_000),
  imageUrl: text(2_000),
  qty: whole(1),
  unitBDT: number(0),
  lineBDT: number(0),
  /** Customs duty may be added. Staff check this before the customer pays. */
  needsCustoms: flag,
  /** Oversized, so staff set the delivery price. */
  isBig: flag,
});

export type PicksOrderLine = ReadBy<typeof PICKS_LINE>;

/** An order of the older checkout, `orders/{id}`. Amounts are in whole Taka. */
const PICKS_ORDER = record({
  /** The number shown to the customer. It may not be unique. */
  orderNumber: text(),
  createdAt: time,
  updatedAt: time,
  customer: PICKS_CUSTOMER,
  items: list(PICKS_LINE, 100),
  subtotalBDT: anyNumber,
  deliveryMethod: text(),
  deliveryFeeBDT: anyNumber,
  grandTotalBDT: anyNumber,
  /** "full" or "advance". */
  paymentPlan: text(),
  /** The setting at the time of the order. */
  advancePct: anyNumber,
  amountDueNowBDT: anyNumber,
  amountOnDeliveryBDT: anyNumber,
  /** "bkash" or "bank"; null until a payment is reported. */
  paymentMethod: textOrNull,
  bkashTrxId: textOrNull,
  /** The address of the deposit slip's picture in older records. */
  slipUrl: textOrNull,
  slipPath: textOrNull,
  paymentStatus: text(),
  orderStatus: text(),
  isGuest: flag,
  userId: textOrNull,
});

export type PicksOrder = ReadBy<typeof PICKS_ORDER> & { id: string };

export const toPicksOrder = (id: string, stored: unknown): PicksOrder => ({
  ...PICKS_ORDER(stored),
  id,
});

export const deliveryOf = (method: string) =>
  ownValue<BdDeliveryMethod>(BD_DELIVERY_METHODS, method);

export type NewPicksOrder = Pick<
  PicksOrder,
  "customer" | "items" | "deliveryMethod" | "advancePct"
>;

export const toPicksLine = (item: DailyItem, qty: number): PicksOrderLine => ({
  itemId: item.id,
  name: item.name,
  link: item.link,
  imageUrl: item.images[0] ?? "",
  qty,
  unitBDT: item.totalBDT,
  lineBDT: item.totalBDT * qty,
  needsCustoms: item.needsCustoms === true,
  isBig: item.isBig,
});

/** Returns the costs that staff must confirm before the price is final. */
export const unconfirmedCosts = ({
  needsCustoms,
  isBig,
}: Pick<PicksOrderLine, "needsCustoms" | "isBig">): string =>
  [needsCustoms && "Customs confirmed separately", isBig && "Delivery cost confirmed after check"]
    .filter(Boolean)
    .join(" · ");

/** Returns the total of the items and their delivery. */
export function picksTotals(items: readonly PicksOrderLine[], deliveryMethod: string) {
  const subtotalBDT = sumOf(items, ({ lineBDT }) => lineBDT);
  const deliveryFeeBDT = deliveryOf(deliveryMethod)?.cost ?? 0;
  return { subtotalBDT, deliveryFeeBDT, grandTotalBDT: subtotalBDT + deliveryFeeBDT };
}

/** Creates an order. The customer pays after staff have confirmed it. */
export function newPicksOrder(order: NewPicksOrder, orderNumber: string, userId: string | null) {
  const { customer, items, deliveryMethod, advancePct } = order;
  const totals = picksTotals(items, deliveryMethod);
  return {
    orderNumber,
    customer,
    items,
    deliveryMethod,
    advancePct,
    ...totals,
    paymentPlan: "full",
    amountDueNowBDT: totals.grandTotalBDT,
    amountOnDeliveryBDT: 0,
    paymentMethod: null,
    bkashTrxId: null,
    slipUrl: null,
    slipPath: null,
    paymentStatus: "awaiting_confirmation" satisfies PicksPaymentStatus,
    orderStatus: "placed" satisfies PicksOrderStatus,
    isGuest: userId === null,
    userId,
  };
}

/** "ZR-ORD-20250305-4821", with the date in the browser's time zone. */
export const newPicksOrderNumber = (now = new Date()): string =>
  `ZR-ORD-${todayDateKey(now).replaceAll("-", "")}-${1_000 + Math.floor(Math.random() * 9_000)}`;

export type PaymentPlan = "full" | "advance";

/** True when the advance is more than nothing and less than the whole amount. */
export const offersAdvance = ({ advancePct }: Pick<PicksOrder, "advancePct">): boolean =>
  advancePct > 0 && advancePct < 100;

/** Returns the amount to pay now and the amount to pay on delivery. */
export function splitPayment(
  { grandTotalBDT, advancePct }: Pick<PicksOrder, "grandTotalBDT" | "advancePct">,
  plan: PaymentPlan,
) {
  const now = plan === "full" ? grandTotalBDT : roundHalfUp((grandTotalBDT * advancePct) / 100);
  return { amountDueNowBDT: now, amountOnDeliveryBDT: grandTotalBDT - now };
}

type Stage = Pick<PicksOrder, "paymentStatus" | "orderStatus">;

/** True when the customer should pay now. */
export const isPayable = ({ paymentStatus, orderStatus }: Stage): boolean =>
  paymentStatus === "payment_pending" && orderStatus !== "cancelled";

/** True when the customer has reported a payment that staff haven't confirmed yet. */
export const isReportedPaid = ({ paymentStatus }: Pick<Stage, "paymentStatus">): boolean =>
  paymentStatus === "paid" || paymentStatus === "verified";

/** The last digits of the phone number, with which a guest opens the order. */
export const lastDigitsOf = ({ mobile }: Pick<PicksOrderCustomer, "mobile">): string =>
  mobile.replace(/\D/g, "").slice(-4);
