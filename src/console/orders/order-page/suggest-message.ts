import { suggestUpdateTemplate, type UpdateTemplateKey } from "../../../order/customer-updates";
import type { Order } from "../../../order/order";
import { extraDueBdt, orderMoney } from "../../../order/order-money";
import { isCodOrder } from "../../../order/payment-methods";
import { awaitsPayment } from "./next-step";

/** The message that fits the order's current state; null if there is none. */
export function suggestMessage(order: Order): UpdateTemplateKey | null {
  const { status, weighIn, japanArrivedAt } = order;
  const isUnpaid = awaitsPayment(order);
  if (status === "cancelled") return "cancelled";
  // A paid deposit is handled with its bid, which has its own messages.
  if (order.kind === "deposit") return isUnpaid ? "payment_reminder" : null;
  // These messages are about transfers.
  if (isCodOrder(order) && (isUnpaid || status === "confirmed")) return null;
  if (status === "refunded") return null;
  if (status === "completed") return "thank_you";
  if (extraDueBdt(order) > 0) return "weigh_extra";
  if (status === "processing" && weighIn?.outcome === "credit") return "weigh_credit";
  if (status === "processing" && japanArrivedAt > 0) return "arrived_japan";
  return suggestUpdateTemplate(status, orderMoney(order));
}
