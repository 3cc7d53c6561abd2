/*
 * Turns a grouped checkout into the plain data an invoice is drawn from. The orders that were
 * neither cancelled nor refunded supply the rows, sums, payments and progress, while the number,
 * date, customer, status label and notes draw on the whole group. Amounts paid and due are added
 * up once from orderMoney and handed to the status and the notes, so these agree with the figures
 * shown. Times of 0 mean "not known" throughout and become empty labels.
 */
import { accountPaths, buyerOrderPath } from "../base/paths";
import type { InvoiceData, InvoiceLine, InvoicePayment } from "../documents/invoice-data";
import { formatDhakaClock, formatLongDhakaDate } from "../lib/dhaka-dates";
import { sumOf } from "../lib/numbers";
import { inEnglish } from "../lib/sentence";
import { OPERATOR_DETAILS } from "../platform/operator";
import { PRODUCT_DOMAIN } from "../platform/settings";
import { itemWithOption } from "./item-with-option";
import type { Order } from "./order";
import { activeOrders, discountOf, groupPayment, type ShopOrderGroup } from "./order-group";
import { orderMoney } from "./order-money";
import { shopOrderStatus } from "./order-stage";
import { type OrderTimelineStep, orderTimeline } from "./order-timeline";
import { CHECKING_CUSTOMS, CHECKING_PAYMENT, isHeldForCustoms } from "./payable-orders";
import { activePayments, paymentMethodKeyLabel } from "./payments";
import { DELIVERED_ORDER_STATUSES, isAt } from "./status";

/**
 * Counts the "Status: " in front too; longer text is simply cut off.
 */
const MAX_DETAIL_LENGTH = 110;

/**
 * Without the check, an unknown time of 0 would be printed as a day in 1970.
 */
const longDate = (ms: number): string => (ms ? formatLongDhakaDate(ms) : "");

function toLine(order: Order, now: number): InvoiceLine {
  const { headline, detail } = shopOrderStatus(order, now);
  // The line total leaves the discount out, as that has a row of its own. With 900 + 100 and a
  // price of 1,200 the line shows 1,000, and the other 200 appears as a discount of −200.
  return {
    name: itemWithOption(order),
    detail: `Status: ${[headline, detail].map(inEnglish).filter(Boolean).join(" · ")}`.slice(
      0,
      MAX_DETAIL_LENGTH,
    ),
    qty: order.quantity,
    unitBDT: order.unitPriceBdt,
    deliveryBDT: order.deliveryFeeBdt,
    lineTotalBDT: order.subtotalBdt + order.deliveryFeeBdt,
  };
}

/**
 * "12345678" becomes "••••5678". A ref of up to four characters stays whole, so the empty one of a
 * wallet payment gets no dots.
 */
const maskPaymentRef = (ref: string): string => (ref.length > 4 ? `••••${ref.slice(-4)}` : ref);

/** Payments received and refunds sent. */
const paymentsOf = (orders: readonly Order[]): InvoicePayment[] =>
  [
    ...orders
      .flatMap(({ payments }) => activePayments(payments))
      .map(({ atMs, method, ref, amountBdt }) => ({
        atMs,
        ref,
        amountBdt,
        methodLabel: method === "other" ? "Payment" : paymentMethodKeyLabel(method),
      })),
    ...orders
      .filter(({ walletAppliedBdt }) => walletAppliedBdt > 0)
      .map(({ walletAppliedBdt, paymentConfirmedAt }) => ({
        atMs: paymentConfirmedAt,
        ref: "",
        amountBdt: walletAppliedBdt,
        methodLabel: "Zem Wallet",
      })),
    ...orders
      .flatMap(({ refunds }) => refunds)
      .map(({ at, refTrx, amountBdt }) => ({
        atMs: at,
        ref: refTrx,
        amountBdt: -amountBdt,
        methodLabel: "Refund to you",
      })),
  ]
    .sort((a, b) => a.atMs - b.atMs)
    .map(({ atMs, methodLabel, ref, amountBdt }) => ({
      methodLabel,
      dateLabel: longDate(atMs),
      ref: maskPaymentRef(ref),
      amountBDT: amountBdt,
    }));

/**
 * The measure by which slowestTimeline compares orders; on a tie the earlier order's steps are
 * kept.
 */
const doneSteps = (steps: readonly OrderTimelineStep[]): number =>
  steps.filter(({ done }) => done).length;

/** The slowest order determines the progress of the checkout. */
const slowestTimeline = (orders: readonly Order[]): OrderTimelineStep[] =>
  orders
    .map(orderTimeline)
    .reduce<OrderTimelineStep[] | null>(
      (slowest, steps) => (slowest && doneSteps(slowest) <= doneSteps(steps) ? slowest : steps),
      null,
    ) ?? [];

function deliveredLabelOf(orders: readonly Order[]): string | undefined {
  // every() is true for an empty list, so without the length check a wholly cancelled checkout
  // would count as delivered.
  const isDelivered =
    orders.length > 0 && orders.every((order) => isAt(DELIVERED_ORDER_STATUSES, order));
  if (!isDelivered) return undefined;
  // The last step of each timeline gives its delivery time, or 0 when none is known.
  const times = orders.map((order) => orderTimeline(order).at(-1)?.atMs ?? 0);
  // The checkout is complete with its latest delivery. If no order has a time, the maximum is 0,
  // longDate gives "" and the label becomes "Yes".
  return longDate(Math.max(...times)) || "Yes";
}

/**
 * The order of the checks matters. Ended checkouts come first because nothing is due on them
 * either, and they would read "Paid". Customs comes before the payment check and before cash, so a
 * held order shows that reason. What is left is told apart by the amount: 1,400 paid with 600 due
 * is "Part paid", 0 paid is "Payment pending".
 */
function paymentStatusOf(group: ShopOrderGroup, paidBdt: number, dueBdt: number): string {
  const payment = groupPayment(group);
  if (payment === "cancelled") return "Cancelled";
  if (payment === "refunded") return "Refunded";
  if (dueBdt === 0) return "Paid";
  if (group.orders.some(isHeldForCustoms)) return CHECKING_CUSTOMS.en;
  if (payment === "checking") return CHECKING_PAYMENT.en;
  if (group.cod) return "Cash on Delivery";
  return paidBdt > 0 ? "Part paid" : "Payment pending";
}

function notesOf({ payment, cod, orders }: ShopOrderGroup, dueBdt: number): string {
  const { supportPhone, supportEmail } = OPERATOR_DETAILS;
  // An empty phone or email drops out here, so no bare "WhatsApp" or stray separator is left.
  const contacts = [supportPhone && `WhatsApp ${supportPhone}`, supportEmail].filter(Boolean);
  // The invitation to pay is left out for cash and for orders held for customs. Conditions that
  // fail leave false in the list, which the filter removes before joining.
  return [
    `Payment: ${inEnglish(payment)}.`,
    dueBdt > 0 &&
      !cod &&
      !orders.some(isHeldForCustoms) &&
      `Pay or check this order any time at ${PRODUCT_DOMAIN}${orders[0] ? buyerOrderPath(orders[0]) : accountPaths.orders}.`,
    contacts.length > 0 && `Questions: ${contacts.join(" · ")}`,
  ]
    .filter(Boolean)
    .join(" ");
}

/** The invoice of a whole checkout, without cancelled and refunded orders. */
export function buildShopInvoiceData(group: ShopOrderGroup, now = Date.now()): InvoiceData {
  const live = activeOrders(group);
  const money = live.map(orderMoney);
  const paidBdt = sumOf(money, (order) => order.paidBdt);
  // Includes cash still to be collected, unlike group.dueBdt, so a Cash on Delivery invoice shows
  // its full amount as due.
  const dueBdt = sumOf(money, (order) => order.dueBdt);
  // With no live orders the sum is 0 as well; the length check keeps a cancelled checkout from
  // being stamped as paid.
  const isPaid = live.length > 0 && dueBdt === 0;
  // The sums cover live orders only, so the subtotal plus delivery less the discount gives the
  // grand total: 1,800 + 200 + 200 = 2,200 for a surcharge of 200. The invoice number is the ref
  // without its "#": "#AB12CD34" becomes "ZS-AB12CD34".
  return {
    invoiceNumber: `ZS-${group.ref.slice(1)}`,
    orderRef: group.ref,
    dateLabel: longDate(group.placedAtMs),
    customer: {
      name: group.shipTo.name,
      mobile: group.shipTo.phone,
      address: group.shipTo.address,
    },
    items: live.map((order) => toLine(order, now)),
    subtotalBDT: sumOf(live, ({ subtotalBdt }) => subtotalBdt),
    deliveryBDT: sumOf(live, ({ deliveryFeeBdt }) => deliveryFeeBdt),
    discountBDT: discountOf(live),
    grandTotalBDT: sumOf(live, ({ totalBdt }) => totalBdt),
    amountPaidBDT: paidBdt,
    amountDueBDT: dueBdt,
    paymentStatusLabel: paymentStatusOf(group, paidBdt, dueBdt),
    isPaid,
    paymentInstructions: {},
    payments: paymentsOf(live),
    stamp: isPaid ? "paid" : paidBdt > 0 ? "partial" : null,
    moneyBoxes: true,
    progress: slowestTimeline(live).map(({ label, atMs, done, current }) => ({
      label: inEnglish(label),
      dateLabel: longDate(atMs),
      done,
      current,
    })),
    deliveredLabel: deliveredLabelOf(live),
    generatedLabel: `Made from your live order on ${longDate(now)}, ${formatDhakaClock(now)} (Dhaka time).`,
    notes: notesOf(group, dueBdt),
  };
}
