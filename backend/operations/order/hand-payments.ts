import { consolePaths } from "../../../src/base/paths";
import { asList, asRecord, asText } from "../../../src/lib/records";
import type { Order } from "../../../src/order/order";
import { orderShortRef } from "../../../src/order/order-ref";
import { ORDER_STAFF_NOTES_COLLECTION } from "../../../src/order/staff-notes";
import { reject } from "../../errors";
import { staffNameOf } from "../../staff-name";
import type { Batch, Store } from "../../store";
import type { OperationContext } from "../handlers";
import { alertMember } from "../staff/alert-staff";
import { storeForStaff, writeStaffNote } from "./write-staff-note";

type HandPayment = {
  /** Stays the same when the request is sent again after a lost answer. */
  requestId: string;
  refTrx: string;
};

const handPaymentsOf = ({ get }: Pick<Store, "get">, orderId: string) =>
  asList(get(`${ORDER_STAFF_NOTES_COLLECTION}/${orderId}`)?.handPayments).map(asRecord);

/** Keeps who has sent money for an order by hand, and with which request. */
export function storeHandPayment(
  batch: Batch,
  { id }: Pick<Order, "id">,
  { requestId, refTrx }: HandPayment,
  { caller }: Pick<OperationContext, "caller">,
): void {
  const payment = { requestId, refTrx, uid: caller.uid, by: staffNameOf(caller) };
  storeForStaff(batch, id, { handPayments: [...handPaymentsOf(batch, id), payment] });
}

/** Deletes a payment that wasn't sent. Returns those that others have sent; null without it. */
export function deleteHandPayment(batch: Batch, orderId: string, requestId: string) {
  const payments = handPaymentsOf(batch, orderId);
  const others = payments.filter((payment) => payment.requestId !== requestId);
  if (!requestId || others.length === payments.length) return null;
  storeForStaff(batch, orderId, { handPayments: others });
  return others;
}

const withTrxId = (refTrx: unknown): string => (asText(refTrx) ? ` (TrxID ${refTrx})` : "");

/**
 * For money that is recorded already. Unless this is the same request again, two people have sent
 * it: both payments are kept, both people are told, and the second one has to get it back.
 */
export function checkSentOnce(
  order: Order,
  payment: HandPayment,
  { amount, to }: { amount: string; to: "buyer" | "seller" },
  context: OperationContext,
): void {
  const { caller, store, now } = context;
  const earlier = handPaymentsOf(store, order.id);
  if (earlier.some(({ requestId }) => requestId === payment.requestId)) return;
  const [first = {}] = earlier;
  const firstBy = asText(first.by) || "A colleague";
  const by = staffNameOf(caller);
  const own = withTrxId(payment.refTrx);
  store.together(() => {
    store.write((batch) => {
      storeHandPayment(batch, order, payment, context);
      const text = `${amount} was sent to the ${to} twice: by ${firstBy}${withTrxId(first.refTrx)} and by ${by}${own}. One of them has to come back.`;
      writeStaffNote(batch, order.id, { text, by, now });
    });
    const firstUid = asText(first.uid);
    if (firstUid) {
      alertMember(store, firstUid, {
        title: `Sent twice: ${amount}`,
        body: `${by} has sent it to the ${to} too${own}, and asks for it back: ${orderShortRef(order.id)} ${order.itemTitle}`,
        link: consolePaths.order(order.id),
        tag: `sent-twice-${order.id}`,
      });
    }
  });
  reject(
    "already-exists",
    `${firstBy} has recorded this first${withTrxId(first.refTrx)}. If you have sent ${amount} too, ask the ${to} to send it back. Your payment is in the order's notes.`,
  );
}
