import { asRecord, asText, isRecord } from "../../lib/records";
import { DONE, type Result, refuse } from "../../lib/result";
import { callWorker, type WorkerAnswer } from "../../platform/worker";
import { type PaymentPlan, type PicksOrder, toPicksOrder } from "./picks-order";

const NO_ANSWER = "Network error — please try again.";

const refusalOf = (answer: WorkerAnswer<unknown> & { ok: false }, fallback: string) =>
  refuse(answer.status === 0 ? NO_ANSWER : answer.error || fallback);

/** Opens an order by its number and the last four digits of its phone number. */
export async function trackPicksOrder(
  orderNumber: string,
  phone: string,
): Promise<Result<PicksOrder>> {
  const answer = await callWorker<{ order?: unknown }>("/order-track", {
    method: "GET",
    query: { orderNumber, phone },
  });
  if (!answer.ok) return refusalOf(answer, "Order not found.");
  const { order } = asRecord(answer.data);
  return isRecord(order)
    ? { ok: true, data: toPicksOrder(asText(order.id), order) }
    : refuse("Order not found.");
}

export type PicksPayment = {
  orderNumber: string;
  /** The last four digits of the order's phone number. */
  phone: string;
  paymentMethod: "bkash" | "bank";
  paymentPlan: PaymentPlan;
  bkashTrxId?: string;
  slipPath?: string;
};

/** Reports a payment, so that staff can check it. */
export async function submitPicksOrderPayment(payment: PicksPayment): Promise<Result> {
  const answer = await callWorker("/order-track/pay", { body: payment });
  return answer.ok ? DONE : refusalOf(answer, "Could not submit payment.");
}
