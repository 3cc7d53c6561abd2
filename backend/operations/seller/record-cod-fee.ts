/*
 * Records money that a seller sent for fees, as a settlement with a negative total. The method and
 * transaction ID are checked at once; `settleOrders` then checks the orders and calls back with
 * their total. The checks that need that total, and the one for an earlier use of the transaction,
 * run in this callback, whose result is written with the payout.
 */
import { sellerPaths } from "../../../src/base/paths";
import { formatTakaRounded } from "../../../src/lib/money";
import { asText, ownValue } from "../../../src/lib/records";
import { cutText } from "../../../src/lib/words";
import { PAYMENT_TOLERANCE_BDT } from "../../../src/order/payment-verdict";
import { normalizeTrxId } from "../../../src/order/payments";
import type { CodFeePayment } from "../../../src/seller/operations";
import { FEE_PAYMENT_METHODS, MIN_FEE_TRX_LENGTH } from "../../../src/seller/payout";
import { reject } from "../../errors";
import type { Store } from "../../store";
import type { OperationContext } from "../handlers";
import { findAllocations, freeMoney } from "../order/allocations";
import { findIncomingPayment } from "../order/payments";
import { PAYOUTS, settleOrders } from "./settle-orders";

function checkIsUnused(store: Store, trxId: string): void {
  const byTransaction = { field: "trxId", op: "==", value: trxId } as const;
  if (store.find({ collection: PAYOUTS, where: [byTransaction] }).length === 0) return;
  reject("already-exists", "This transaction has settled an earlier balance already.");
}

/** Throws if a customer's order has already used this payment. */
function checkIsLeft(store: Store, trxId: string, amountBdt: number): void {
  // A transaction that no incoming payment is known for passes here.
  const payment = findIncomingPayment(store, trxId);
  if (!payment) return;
  const leftBdt = freeMoney(payment, findAllocations(store, trxId)).amountBdt;
  // Refuses only if part of the payment is used and the rest, even with the tolerance, is below
  // the debt. If orders used all of ৳100, ৳0 is left and a debt of ৳100 is refused; an unused ৳95
  // passes.
  if (leftBdt < payment.amountBdt && leftBdt + PAYMENT_TOLERANCE_BDT < amountBdt) {
    const left = formatTakaRounded(leftBdt);
    reject("failed-precondition", `Of the payment with this TrxID, ${left} is left.`);
  }
}

/** Records a seller's payment of fees, and settles all orders that it covers. */
export function recordCodFee(payment: CodFeePayment, context: OperationContext): { ok: true } {
  const trxId = normalizeTrxId(payment.trxId).slice(0, 40);
  // Looks among the table's own keys, so an inherited name such as `constructor` is no method.
  const method = ownValue<string>(FEE_PAYMENT_METHODS, asText(payment.method));
  if (!method) reject("invalid-argument", "Choose how it was paid.");
  if (trxId.length < MIN_FEE_TRX_LENGTH) {
    reject("invalid-argument", "Enter the transaction ID from the payment message.");
  }
  return settleOrders(payment, context, (amountBdt, orderCount) => {
    // Must stay inside the callback: `settleOrders` answers a repeated request before calling it.
    // Outside, the repeat would find its own payout and be refused.
    checkIsUnused(context.store, trxId);
    if (amountBdt >= 0) reject("failed-precondition", "This seller owes nothing now.");
    checkIsLeft(context.store, trxId, -amountBdt);
    const received = formatTakaRounded(-amountBdt);
    const settled = `${orderCount} order${orderCount === 1 ? " is" : "s are"}`;
    const note = cutText(asText(payment.note).trim(), 300);
    return {
      fields: { kind: "cod_fee_collection", method: payment.method, trxId, note },
      notice: {
        title: { en: "Payment received", bn: "আপনার পেমেন্ট পেয়েছি" },
        body: {
          en: `Zemora received ${received} from you by ${method} (TrxID ${trxId}) for the Zemora fees on your Cash on Delivery orders. ${settled} now settled.`,
          bn: `ক্যাশ অন ডেলিভারি অর্ডারের Zemora ফি বাবদ ${received} পেয়েছি (TrxID ${trxId})। ${orderCount}টি অর্ডারের হিসাব মিটে গেছে।`,
        },
        link: sellerPaths.finance,
      },
    };
  });
}
