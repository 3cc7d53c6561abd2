/*
 * Sets or corrects what the delivery of a lot from Japan costs, after the order was made. The cost
 * is first checked against what is stored, then split between winner and seller by the lot's own
 * terms, and the new total, the new yen for the seller and the cost are written together. Only
 * those whose share has changed are told. The order passed in is the state before the write, and
 * the later sums and comparisons rely on that.
 */
import { splitJapanDeliveryCost } from "../../../src/auction/auction-order";
import { formatTakaRounded, formatYenRounded } from "../../../src/lib/money";
import type { JapanSellerStep } from "../../../src/order/operations";
import type { Order } from "../../../src/order/order";
import { orderMoney } from "../../../src/order/order-money";
import { isCodOrder } from "../../../src/order/payment-methods";
import { ENDED_ORDER_STATUSES, isAt, UNPAID_ORDER_STATUSES } from "../../../src/order/status";
import { reject } from "../../errors";
import { Time } from "../../platform/values";
import { staffNameOf } from "../../staff-name";
import { countStaffWork } from "../../staff-work";
import { notifyUsers } from "../account/notify-users";
import { storedLot } from "../auction/stored-lots";
import type { OperationContext } from "../handlers";
import { logStep } from "./log-step";
import { forBuyer, forSeller } from "./notices";
import { taka } from "./staff-actions/action";
import { updateOrder } from "./stored-orders";

type Step = Extract<JapanSellerStep, { action: "delivery" }>;

/**
 * True when the same cost was stored before. Rejects a different one that is second or too late.
 */
function isKnown({ japanSale, japanDeliveryPending }: Order, wayBdt: number, step: Step): boolean {
  const { deliveryBdt = null, deliveryBy, deliveryOffer, payout } = japanSale ?? {};
  // Comes first, so that a repeated request succeeds even after the seller was paid.
  if (deliveryBdt === wayBdt) return true;
  // No cost was stored and none is awaited, so adding one would charge the delivery twice.
  if (deliveryBdt === null && !japanDeliveryPending) {
    reject("failed-precondition", "The delivery of this lot is in its price already.");
  }
  // A correction has to name the amount that it replaces, so nobody overwrites a colleague's entry
  // without having seen it. With 40,000 stored, a request for 4,000 passes only if correctsBdt is
  // 40,000.
  if (deliveryBdt !== null && deliveryBdt !== step.correctsBdt) {
    const by = deliveryBy || "A colleague";
    reject("already-exists", `${by} has set this delivery: ${formatTakaRounded(deliveryBdt)}.`);
  }
  // A winner who pays the whole delivery leaves the seller's yen untouched, so in that case the
  // cost can still change after the payout.
  if (payout === "paid" && deliveryOffer !== "winner") {
    reject("failed-precondition", "The seller is paid already, so the delivery stays as it is.");
  }
  return false;
}

/**
 * Stores the delivery cost of a lot from Japan. Winner and seller pay it as the lot promised,
 * even when the lot itself is already paid.
 */
export function setJapanDelivery(
  order: Order,
  step: Step,
  { caller, store, now }: OperationContext,
): void {
  const wayBdt = taka(step.deliveryBdt);
  if (wayBdt <= 0) reject("invalid-argument", "Type what the delivery costs, in taka.");
  if (isAt(ENDED_ORDER_STATUSES, order)) reject("failed-precondition", "This order has ended.");
  if (isKnown(order, wayBdt, step)) return;
  const japan = storedLot(store, order.itemId)?.japan;
  if (!japan || !order.japanSale) {
    reject("not-found", "The lot of this order can’t be found, and it says who pays the delivery.");
  }

  const { sellerNetJpy: leftJpy, sellerDeliveryJpy: knownJpy } = order.japanSale;
  // The seller's earlier share is added back first, so a correction starts from the yen before any
  // delivery: 7,100 + 1,000 = 8,100. Without that, each correction would deduct another share.
  const shares = splitJapanDeliveryCost(japan, wayBdt, leftJpy + (knownJpy ?? 0));
  const { winnerBdt, sellerNetJpy, sellerDeliveryJpy } = shares;
  // The earlier fee is replaced, not added to: 46,400 - 39,200 + 3,200 = 10,400.
  const totalBdt = order.totalBdt - order.deliveryFeeBdt + winnerBdt;
  // An order that started without a payment record counts as paid, so its paid sum grows with its
  // price.
  const isPaid = !isAt(UNPAID_ORDER_STATUSES, order) && !isCodOrder(order);
  // Taken from the order before its price changes. With 7,200 received and a new total of 10,400,
  // it leaves 3,200 to be paid. Unpaid and cash on delivery orders get no such sum.
  const paid = isPaid ? { paidBdt: orderMoney(order).receivedBdt } : {};
  store.write((batch) => {
    updateOrder(batch, order.id, {
      totalBdt,
      ...paid,
      deliveryFeeBdt: winnerBdt,
      japanDeliveryPending: false,
      "japanSale.sellerNetJpy": sellerNetJpy,
      "japanSale.sellerDeliveryJpy": sellerDeliveryJpy,
      "japanSale.deliveryBdt": wayBdt,
      "japanSale.deliveryBy": staffNameOf(caller),
      updatedAt: new Time(now),
    });
    logStep(batch, order, `Set the delivery from Japan: ${formatTakaRounded(wayBdt)}`, {
      caller,
      now,
    });
    countStaffWork(batch, caller.uid, "step", now);
  });

  const { itemTitle, deliveryFeeBdt } = order;
  // The order with its new total and paid sum, so that the notice names what is due after this
  // change.
  const { dueBdt } = orderMoney({ ...order, totalBdt, ...paid });
  const [delivery, due] = [winnerBdt, dueBdt].map(formatTakaRounded);
  const toWinner = {
    type: "order_updated",
    title: { en: `To be paid: ${due}`, bn: `বাকি আছে ${due}` },
    byLetter: true,
    body: {
      en: `${itemTitle}: the delivery from Japan is ${delivery}. To be paid: ${due}.`,
      bn: `${itemTitle}: জাপান থেকে ডেলিভারি চার্জ ${delivery}। বাকি আছে ${due}।`,
    },
  } as const;
  const [share, net] = [sellerDeliveryJpy, sellerNetJpy].map(formatYenRounded);
  const toSeller = {
    type: "order_updated",
    body: {
      en: `${itemTitle}: your part of the delivery is ${share}, and you get ${net}.`,
      bn: `${itemTitle}: ডেলিভারি চার্জে আপনার ভাগ ${share}, আর আপনি পাবেন ${net}।`,
    },
  } as const;
  // Compared with the shares before the write: a correction that leaves the seller's part at 1,000
  // yen sends the seller nothing.
  const news = [
    ...(winnerBdt === deliveryFeeBdt ? [] : [forBuyer(order, toWinner)]),
    ...(sellerDeliveryJpy === (knownJpy ?? 0) ? [] : [forSeller(order, toSeller)]),
  ];
  notifyUsers(news, store);
}
