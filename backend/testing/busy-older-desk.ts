/*
 * Offers the steps by which random days reach the older quotations, orders and requests. Most of
 * them write straight into the store, as the older pages' data would change, while paying an order
 * and reporting a payment go through the back end's own code. Sums and transaction ids come from
 * the transfers of the shared place, so these steps draw on the same money as the others. Steps
 * that undo something look for their target in the store, and so depend on what earlier ones have
 * left there.
 */
import { newPicksOrder } from "../../src/older/picks/picks-order";
import { normalizeQuotationPayments } from "../../src/older/quotation/bill";
import { Time } from "../platform/values";
import { picksOrderEndpoints } from "../worker/picks-orders";
import type { BusyPlace, BusySteps } from "./busy-place";

/** What is still sold by the older pages, and paid to the same accounts. */
export function olderDeskSteps(place: BusyPlace): BusySteps {
  const { dice, shop, chooseSeen, choose, call, transfers, newName, log } = place;
  const { store } = shop;

  return {
    /** The team writes down what somebody has sent for one of the older builder's quotations. */
    quotation() {
      const { trxId, amountBdt } = chooseSeen();
      // The update below sets the whole list to this one payment, so a fixed id is enough within
      // it.
      const payment = { id: "p1", amountBDT: amountBdt, method: "bkash", ref: trxId, atMs: 1 };
      const id = newName("quotation");
      const mobile = dice.pick(["01711000001", "01911000009"]);
      log.push(`${id} is paid by ${trxId}`);
      // Stored without payments first, so that the payment arrives as a change to a quotation that
      // exists, not together with a new one.
      store.write((batch) =>
        batch.set(`quotations/${id}`, { quoteNumber: id, customer: { mobile }, payments: [] }),
      );
      store.write((batch) => batch.update(`quotations/${id}`, { payments: [payment] }));
    },

    /** It was another customer's. */
    removePayment() {
      // Quotations whose payment was taken back have an empty list and are not chosen again.
      const paid = store
        .find({ collection: "quotations" })
        .filter(({ data }) => normalizeQuotationPayments(data.payments).length > 0);
      const { path } = choose(paid);
      log.push(`${path} was not paid after all`);
      store.write((batch) => batch.update(path, { payments: [] }));
    },

    // The order costs exactly what was sent: for a transfer of 1,500, one pen at 1,500 makes a
    // line of 1,500. It is then paid in full through the endpoint for customers, which may refuse.
    async olderOrder() {
      const { trxId: bkashTrxId, amountBdt } = chooseSeen();
      const orderNumber = newName("ZR-ORD-");
      const order = newPicksOrder(
        {
          customer: { name: "Mina", mobile: "01711000077", email: "", address: "", city: "" },
          items: [
            {
              itemId: "pen",
              name: "Pen",
              link: "",
              imageUrl: "",
              qty: 1,
              unitBDT: amountBdt,
              lineBDT: amountBdt,
              needsCustoms: false,
              isBig: false,
            },
          ],
          deliveryMethod: "hub_collect",
          advancePct: 0,
        },
        orderNumber,
        null,
      );
      const createdAt = new Time(Date.now());
      // Spread after the order, these replace the statuses that newPicksOrder has given it.
      const waiting = { orderStatus: "confirmed", paymentStatus: "payment_pending", createdAt };
      store.write((batch) => batch.set(`orders/${orderNumber}`, { ...order, ...waiting }));
      log.push(`older order ${orderNumber} tries ${bkashTrxId}`);
      // The endpoint is called directly, without a server. The phone is the last four digits of
      // the customer's mobile above, and there is no signed-in caller.
      await picksOrderEndpoints["POST /order-track/pay"]?.(
        { orderNumber, phone: "0077", paymentMethod: "bkash", bkashTrxId, paymentPlan: "full" },
        { ...shop, caller: null as never, address: orderNumber, now: Date.now() },
      );
    },

    /** The team has seen the money for an older request. */
    olderRequest() {
      const { trxId: paymentTransactionId, amountBdt: paymentAmount } = chooseSeen();
      const path = `shopOrders/${newName("request")}`;
      log.push(`${path} is paid by ${paymentTransactionId}`);
      // Again two writes: the request must be seen to go from waiting for its payment to paid.
      store.write((batch) => batch.set(path, { status: "ready_for_payment" }));
      const paid = { status: "paid", paymentTransactionId, paymentAmount };
      store.write((batch) => batch.update(path, paid));
    },

    // Older orders keep their state in orderStatus and requests in status. Writing both fields
    // lets one step cancel either kind. One that is cancelled already may be chosen again.
    cancelOlder() {
      const { path } = choose(
        ["orders", "shopOrders"].flatMap((collection) => store.find({ collection })),
      );
      log.push(`${path} is cancelled`);
      store.write((batch) => batch.update(path, { orderStatus: "cancelled", status: "cancelled" }));
    },

    /** Somebody reports what another one has sent. */
    steal() {
      // The transfer and the order are chosen independently, so they may also happen to belong
      // together. The call is made as the buyer of the order, and its promise is returned so that
      // a refusal reaches whoever runs the step.
      const { trxId } = choose(transfers.filter(({ isKnown }) => isKnown));
      const { id, buyerId } = place.anyOrder();
      return call(buyerId, "reportPayment", {
        orderIds: [id],
        method: "bkash",
        trxId,
        sender: "",
      });
    },
  };
}
