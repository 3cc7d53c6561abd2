/*
 * Changes what an unpaid order costs, either to a new total typed by staff or by adding confirmed
 * customs. The core is priceChange, which the undo and void actions use as well: it puts the
 * reason, and sometimes a new quote, into the batch, but only returns the changes to the order.
 * The caller must write these in the same batch. A new total can also start the order, if the
 * money received now covers the advance.
 */
import { formatTakaRounded } from "../../../../src/lib/money";
import { asNumber, asText, ownValue } from "../../../../src/lib/records";
import type { Order } from "../../../../src/order/order";
import { orderMoney } from "../../../../src/order/order-money";
import { advanceMinimumBdt } from "../../../../src/order/payments";
import {
  type PriceShare,
  priceQuestion,
  splitPriceChange,
} from "../../../../src/order/price-change";
import { isAt, UNPAID_ORDER_STATUSES } from "../../../../src/order/status";
import { reject } from "../../../errors";
import { type Plain, Time } from "../../../platform/values";
import type { Batch } from "../../../store";
import { acceptEdit } from "../../accept-edit";
import { moveOrder, updateOrder } from "../stored-orders";
import { storeStaffReason } from "../write-staff-note";
import { type Action, ALREADY_DONE, reasonOf, taka, withEntry } from "./action";

type Change = { reason: string; by: string; now: number; share?: PriceShare | undefined };

/** Updates the delivery price in the quote, which the weighing in Japan is compared with. */
function agreeOnDelivery(batch: Batch, { id, itemId }: Order, moreBdt: number): void {
  const path = `v4ProxyRequests/${itemId || id}`;
  const quote = batch.get(path);
  // Without a stored quote there is nothing to keep in step, and the order's own price still
  // changes.
  if (!quote) return;
  batch.update(path, {
    shippingBdt: Math.max(0, asNumber(quote.shippingBdt) + moreBdt),
    subtotalBdt: asNumber(quote.subtotalBdt) + moreBdt,
  });
}

/** The changes to an order for a new price. */
export const priceChange = (
  batch: Batch,
  order: Order,
  toBdt: number,
  { reason, by, now, share }: Change,
): Plain => {
  const fromBdt = order.totalBdt;
  // Signed: going from 5000 to 4600 gives -400, which lowers the fields below by 400.
  const moreBdt = toBdt - fromBdt;
  const entry = { at: new Time(now), fromBdt, toBdt, by };
  // The reason is stored apart from the entry, which holds just the time, both totals and the
  // name.
  storeStaffReason(batch, order.id, reason, now);
  const changes = {
    totalBdt: toBdt,
    priceAdjustments: withEntry(batch, order, "priceAdjustments", entry),
  };
  // Such an order has a delivery fee of its own, which takes the whole difference. The adjustment
  // field stays as it is, or the difference would count twice.
  if (share === "delivery" && order.japanSale) {
    return { ...changes, deliveryFeeBdt: order.deliveryFeeBdt + moreBdt };
  }
  if (share === "delivery") agreeOnDelivery(batch, order, moreBdt);
  return {
    ...changes,
    adminAdjustmentBdt: order.adminAdjustmentBdt + moreBdt,
    ...splitPriceChange(order, moreBdt, share),
  };
};

function shareOf(order: Order, answer: unknown): PriceShare | undefined {
  const question = priceQuestion(order);
  // Where the order raises no question about the change, an answer that was sent anyway is
  // ignored.
  if (!question) return undefined;
  // The answer must be one of the question's own keys, which is what makes the cast below hold.
  return ownValue(question.answers, asText(answer))
    ? (answer as PriceShare)
    : reject("invalid-argument", `Choose an answer. ${question.text}`);
}

/** Changes an order's price. The money already received can then be enough to start it. */
export const adjustPrice: Action<"adjust_price"> = (order, request, { store, now, by }) => {
  const newTotalBdt = taka(request.newTotalBdt);
  const reason = reasonOf(request);
  if (newTotalBdt <= 0) reject("invalid-argument", "Type the new total, in taka.");
  if (!isAt(UNPAID_ORDER_STATUSES, order) || !["proxy", "auction"].includes(order.kind)) {
    reject("failed-precondition", "The price of this order can’t be changed any more.");
  }
  // Comes before the comparison with the total that was seen, so repeating a change that went
  // through isn't treated as a clash.
  if (newTotalBdt === order.totalBdt) return ALREADY_DONE;
  // A request that doesn't say which total was on the screen counts as having seen the current
  // one.
  const seen = request.seenTotalBdt ?? order.totalBdt;
  acceptEdit(
    { total: String(order.totalBdt) },
    { was: { total: String(seen) }, now: { total: String(newTotalBdt) } },
    order.priceAdjustments.at(-1)?.by,
  );
  // Only the delivery from Japan still had to be priced.
  const isForWay =
    order.japanDeliveryPending &&
    order.japanSale?.deliveryOffer === "winner" &&
    newTotalBdt > order.totalBdt;
  // A rise that prices the pending delivery is delivery by definition, so staff aren't asked what
  // it is for.
  const share = isForWay ? "delivery" : shareOf(order, request.share);
  const { paidBdt, receivedBdt } = orderMoney(order);
  // The new total may equal what was paid but not go below it: with 2000 paid, 2000 passes and
  // 1999 is rejected.
  if (newTotalBdt < paidBdt) {
    const paid = formatTakaRounded(paidBdt);
    reject("failed-precondition", `The customer has paid ${paid} already. Type that or more.`);
  }
  const moneyDueBdt = newTotalBdt - order.walletAppliedBdt;
  // The first condition keeps an order without any money from starting when the advance comes out
  // as 0. The wallet part is taken off the total before the advance is worked out.
  const begins = receivedBdt > 0 && receivedBdt >= advanceMinimumBdt(moneyDueBdt);
  store.write((batch) => {
    const changes = {
      ...priceChange(batch, order, newTotalBdt, { reason, by, now, share }),
      ...(isForWay && { japanDeliveryPending: false }),
    };
    const at = new Time(now);
    // Both branches write the price. Starting the order also records the step and the time of
    // confirmation.
    if (begins) {
      const confirmed = { ...changes, paymentConfirmedAt: at };
      moveOrder(batch, order, "confirmed", { by: "admin", byName: by, now, changes: confirmed });
    } else {
      updateOrder(batch, order.id, { ...changes, updatedAt: at });
    }
  });
  return { ok: true, confirmed: begins };
};

/** Stores the customs charge, after which the buyer can pay. */
export const confirmCustoms: Action<"confirm_customs"> = (order, request, { store, now, by }) => {
  const customsBdt = taka(request.customsBdt);
  // The raw value is tested too, because 0 is a valid charge and must be told apart from a missing
  // number.
  if (typeof request.customsBdt !== "number" || customsBdt < 0) {
    reject("invalid-argument", "Type the customs, in taka.");
  }
  // Repeating the same sum is harmless, but a different one is rejected with the name of whoever
  // confirmed first. This also keeps the customs from being added to the total twice.
  if (order.customsCheck === "confirmed") {
    return order.customsBdt === customsBdt
      ? ALREADY_DONE
      : reject(
          "failed-precondition",
          `${order.customsConfirmedBy || "Somebody"} has confirmed the customs already: ${formatTakaRounded(order.customsBdt)}.`,
        );
  }
  if (order.customsCheck !== "pending" || !isAt(UNPAID_ORDER_STATUSES, order)) {
    reject("failed-precondition", "This order is not waiting for its customs.");
  }
  // A total of 3000 with customs of 450 becomes 3450.
  const totalBdt = order.totalBdt + customsBdt;
  store.write((batch) =>
    updateOrder(batch, order.id, {
      customsCheck: "confirmed",
      customsBdt,
      customsConfirmedBy: by,
      totalBdt,
      updatedAt: new Time(now),
    }),
  );
  return { ok: true };
};
