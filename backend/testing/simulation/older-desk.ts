import { newPicksOrder } from "../../../src/older/picks/picks-order";
import { normalizeQuotationPayments } from "../../../src/older/quotation/bill";
import { Time } from "../../platform/values";
import { picksOrderEndpoints } from "../../worker/picks-orders";
import type { RandomActions, World } from "./world";

/** Sales through the older pages, which are paid to the same accounts. */
export function olderDeskActions(world: World): RandomActions {
  const { dice, shop, chooseSeen, choose, call, transfers, newName, log } = world;
  const { store } = shop;

  return {
    /** Staff enter a payment for a quotation of the older builder. */
    quotation() {
      const { trxId, amountBdt } = chooseSeen();
      const payment = { id: "p1", amountBDT: amountBdt, method: "bkash", ref: trxId, atMs: 1 };
      const id = newName("quotation");
      const mobile = dice.pick(["01711000001", "01911000009"]);
      log.push(`${id} is paid by ${trxId}`);
      store.write((batch) =>
        batch.set(`quotations/${id}`, { quoteNumber: id, customer: { mobile }, payments: [] }),
      );
      store.write((batch) => batch.update(`quotations/${id}`, { payments: [payment] }));
    },

    /** Staff remove a payment that belonged to another customer. */
    removePayment() {
      const paid = store
        .find({ collection: "quotations" })
        .filter(({ data }) => normalizeQuotationPayments(data.payments).length > 0);
      const { path } = choose(paid);
      log.push(`${path} was not paid after all`);
      store.write((batch) => batch.update(path, { payments: [] }));
    },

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
      const waiting = { orderStatus: "confirmed", paymentStatus: "payment_pending", createdAt };
      store.write((batch) => batch.set(`orders/${orderNumber}`, { ...order, ...waiting }));
      log.push(`older order ${orderNumber} tries ${bkashTrxId}`);
      await picksOrderEndpoints["POST /order-track/pay"]?.(
        { orderNumber, phone: "0077", paymentMethod: "bkash", bkashTrxId, paymentPlan: "full" },
        { ...shop, caller: null as never, address: orderNumber, now: Date.now() },
      );
    },

    /** Staff mark an older request as paid. */
    olderRequest() {
      const { trxId: paymentTransactionId, amountBdt: paymentAmount } = chooseSeen();
      const path = `shopOrders/${newName("request")}`;
      log.push(`${path} is paid by ${paymentTransactionId}`);
      store.write((batch) => batch.set(path, { status: "ready_for_payment" }));
      const paid = { status: "paid", paymentTransactionId, paymentAmount };
      store.write((batch) => batch.update(path, paid));
    },

    cancelOlder() {
      const { path } = choose(
        ["orders", "shopOrders"].flatMap((collection) => store.find({ collection })),
      );
      log.push(`${path} is cancelled`);
      store.write((batch) => batch.update(path, { orderStatus: "cancelled", status: "cancelled" }));
    },

    /** A customer reports the transaction ID of somebody else. */
    steal() {
      const { trxId } = choose(transfers.filter(({ isKnown }) => isKnown));
      const { id, buyerId } = world.anyOrder();
      return call(buyerId, "reportPayment", {
        orderIds: [id],
        method: "bkash",
        trxId,
        sender: "",
      });
    },
  };
}
