/*
 * Lets the holder of an order read it and report that they have paid. Both endpoints leave finding
 * the order and checking the caller to requireOwnOrder. A report is first turned into a proof,
 * either a transaction ID or the path of a slip. A single write then holds this proof against the
 * order's current state, refuses it if something doesn't fit, and stores the proof, the split of
 * the price and the new status together.
 */
import { asText } from "../../src/lib/records";
import { slipFolderOf } from "../../src/older/picks/deposit-slip";
import {
  isPayable,
  isReportedPaid,
  offersAdvance,
  type PicksOrder,
  splitPayment,
  toPicksOrder,
} from "../../src/older/picks/picks-order";
import { normalizeTrxId } from "../../src/order/payments";
import { reject } from "../errors";
import { findAllocations, freeMoney } from "../operations/order/allocations";
import { findIncomingPayment } from "../operations/order/payments";
import { refreshPayment } from "../operations/order/refresh-payment";
import { Time } from "../platform/values";
import type { Store } from "../store";
import type { Endpoint } from "./endpoint";
import { requireOwnOrder } from "./order-chat";

/**
 * Just one of bkashTrxId and slipPath is filled; readProof sets the other to null, so storing a
 * proof writes both fields.
 */
type Proof = Pick<PicksOrder, "paymentMethod" | "bkashTrxId" | "slipPath">;

/** Payment details by which staff can find the money. */
function readProof(orderId: string, input: Record<string, unknown>): Proof {
  const { paymentMethod } = input;
  if (paymentMethod === "bkash") {
    const bkashTrxId = normalizeTrxId(input.bkashTrxId);
    if (bkashTrxId.length < 4)
      reject("invalid-argument", "Please enter your bKash Transaction ID.");
    return { paymentMethod, bkashTrxId, slipPath: null };
  }
  const slipPath = asText(input.slipPath);
  // This is only meaningful if the path starts with the order's folder, which the condition below
  // checks too. The rest must be 1 to 20 letters or digits, so it can't contain a slash or a dot.
  // With a folder "f/", the path "f/a1" passes, while "f/x/a1" and "f/a.b" are refused.
  const ending = slipPath.slice(slipFolderOf(orderId).length);
  if (
    paymentMethod !== "bank" ||
    !slipPath.startsWith(slipFolderOf(orderId)) ||
    !/^[a-z\d]{1,20}$/i.test(ending)
  )
    reject("invalid-argument", "Please upload your deposit slip.");
  return { paymentMethod, bkashTrxId: null, slipPath };
}

const isSameProof = (order: PicksOrder, proof: Proof): boolean =>
  order.paymentMethod === proof.paymentMethod &&
  order.bkashTrxId === proof.bkashTrxId &&
  order.slipPath === proof.slipPath;

/** Whether this payment has arrived but has already paid for something else. */
function isSpent(store: Store, { bkashTrxId }: Proof): boolean {
  const payment = findIncomingPayment(store, bkashTrxId ?? "");
  const isArrived = payment !== undefined;
  // A payment that hasn't arrived yet isn't spent, so customers can report it before it is known
  // here. One with part of its money still free passes as well.
  return isArrived && freeMoney(payment, findAllocations(store, payment.trxId)).amountBdt <= 0;
}

/** Orders of the older checkout, for guests. */
export const picksOrderEndpoints: Record<string, Endpoint> = {
  "GET /order-track"(input, context) {
    const { id, data } = requireOwnOrder(input, context);
    const order = toPicksOrder(id, data);
    // The order holds its times in milliseconds. The texts made here replace them because they are
    // spread after the order.
    const [createdAt, updatedAt] = [order.createdAt, order.updatedAt].map((ms) =>
      new Date(ms).toISOString(),
    );
    return { body: { success: true, order: { ...order, createdAt, updatedAt } } };
  },

  "POST /order-track/pay"(input, context) {
    const { id, path } = requireOwnOrder(input, context);
    const proof = readProof(id, input);
    // Any other value, or none, means full payment.
    const plan = input.paymentPlan === "advance" ? "advance" : "full";
    // Another record may have received the money in the meantime.
    if (proof.bkashTrxId) refreshPayment(context.store, proof.bkashTrxId);
    // The order is read again through the batch, so the checks judge the state that the update
    // changes and not the one found before.
    context.store.write((batch) => {
      const order = toPicksOrder(id, batch.get(path));
      // The same report again: the first answer may have been lost.
      if (isReportedPaid(order) && isSameProof(order, proof)) return;
      // This stands after the check for a repeated report, which has to end quietly, and before
      // the others, which would give a reported order a misleading answer.
      if (isReportedPaid(order))
        reject("failed-precondition", "A payment was already reported for this order.");
      if (order.orderStatus === "cancelled")
        reject("failed-precondition", "This order was cancelled. Please contact Zemora support.");
      if (!isPayable(order))
        reject("failed-precondition", "This order is not ready for payment yet.");
      if (plan === "advance" && !offersAdvance(order))
        reject("invalid-argument", "This order can only be paid in full.");
      if (isSpent(context.store, proof))
        reject("already-exists", "This transaction ID was already used for another order.");
      batch.update(path, {
        ...proof,
        ...splitPayment(order, plan),
        paymentPlan: plan,
        paymentStatus: "paid",
        updatedAt: new Time(context.now),
      });
    });
    // A repeated report gets this answer too, since its return only leaves the write.
    return { body: { success: true } };
  },
};
