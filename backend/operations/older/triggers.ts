import { asText } from "../../../src/lib/records";
import { refreshPayment } from "../order/refresh-payment";
import type { Trigger } from "../triggers";
import { indexQuotationPayments } from "./quotation-payments";

/** When an account takes over a guest's order, it also gets the chat about it. */
const moveChatToAccount: Trigger["run"] = ({ id, before, data }, store) => {
  const uid = asText(data.userId);
  if (!uid || before?.userId === uid) return;
  store.write((batch) => {
    for (const { path } of store.find({
      collection: "chats",
      where: [{ field: "orderId", op: "==", value: id }],
    }))
      batch.update(path, { "customer.uid": uid });
  });
};

/**
 * Updates payments that an older record refers to: they aren't unclaimed, unless the record is
 * cancelled.
 */
const updatePaymentOf =
  (field: string): Trigger["run"] =>
  ({ before, data }, store) => {
    const transactions = [before?.[field], data[field]].map(asText).filter(Boolean);
    for (const trxId of new Set(transactions)) refreshPayment(store, trxId);
  };

export const olderTriggers: Trigger[] = [
  {
    created: "quotations",
    changed: "quotations",
    name: "index of a quotation's payments",
    run: indexQuotationPayments,
  },
  { changed: "orders", name: "chat of a guest's order", run: moveChatToAccount },
  {
    changed: "orders",
    name: "payment of an older order",
    run: updatePaymentOf("bkashTrxId"),
  },
  {
    changed: "shopOrders",
    name: "payment of an older request",
    run: updatePaymentOf("paymentTransactionId"),
  },
];
