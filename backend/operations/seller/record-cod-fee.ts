import { sellerPaths } from "../../../src/base/paths";
import { formatTakaRounded } from "../../../src/lib/money";
import { asText, asTexts, ownValue } from "../../../src/lib/records";
import { toMillis } from "../../../src/lib/time";
import { normalizeTrxId } from "../../../src/order/payments";
import { isSentBySeller, settlementsOf } from "../../../src/order/seller-money";
import {
  FEE_PAYMENT_METHODS,
  MIN_FEE_TRX_LENGTH,
  type SellerCodFee,
  sellerCodFeesOwed,
} from "../../../src/seller/cod-fees";
import type { CodFeePayment } from "../../../src/seller/operations";
import { reject } from "../../errors";
import { Time } from "../../platform/values";
import type { Store } from "../../store";
import { notify } from "../account/notifications";
import type { OperationContext } from "../handlers";
import { findOrders } from "../order/stored-orders";

const PAYOUTS = "v4Payouts";

function balanceOf(store: Store, sellerId: string): SellerCodFee | undefined {
  const bySeller = { field: "sellerId", op: "==", value: sellerId } as const;
  const payouts = store.find({ collection: PAYOUTS, where: [bySeller] });
  const settlements = settlementsOf(
    payouts.map(({ data }) => ({
      orderIds: asTexts(data.orderIds),
      createdAt: toMillis(data.createdAt),
    })),
  );
  return sellerCodFeesOwed(findOrders(store, bySeller).filter(isSentBySeller), settlements)[0];
}

/** Money that a seller has sent for fees settles all that was delivered until now. */
export function recordCodFee(
  payment: CodFeePayment,
  { caller, store, now }: OperationContext,
): { ok: true } {
  if (!caller.isMaster) reject("permission-denied", "Only the owners can record a payment.");
  const sellerId = asText(payment.sellerId);
  const trxId = normalizeTrxId(payment.trxId).slice(0, 40);
  const method = ownValue<string>(FEE_PAYMENT_METHODS, asText(payment.method));
  if (!method) reject("invalid-argument", "Choose how it was paid.");
  if (trxId.length < MIN_FEE_TRX_LENGTH) {
    reject("invalid-argument", "Enter the transaction ID from the payment message.");
  }
  const [known] = store.find({
    collection: PAYOUTS,
    where: [{ field: "trxId", op: "==", value: trxId }],
  });
  if (known && known.data.sellerId !== sellerId) {
    reject("already-exists", "This transaction is recorded for another seller.");
  }
  const balance = balanceOf(store, sellerId);
  const owesNothing = !balance || balance.netBdt >= 0;
  // Pressed again because the answer was lost.
  if (known && owesNothing) return { ok: true };
  if (known) reject("already-exists", "This transaction has settled an earlier balance already.");
  if (owesNothing) reject("failed-precondition", "This seller owes nothing now.");
  const amountBdt = -balance.netBdt;
  if (amountBdt !== payment.amountBdt) {
    const owed = formatTakaRounded(amountBdt);
    reject("failed-precondition", `The balance has changed: the seller owes ${owed} now.`);
  }
  const { orderIds } = balance;
  store.write((batch) => {
    const id = batch.add(PAYOUTS, {});
    batch.set(`${PAYOUTS}/${id}`, {
      ...{ id, sellerId, amountBdt: -amountBdt, orderIds, kind: "cod_fee_collection" },
      ...{ method: payment.method, trxId, note: asText(payment.note).trim().slice(0, 300) },
      createdAt: new Time(now),
    });
    const received = `${formatTakaRounded(amountBdt)} from you by ${method} (TrxID ${trxId})`;
    const settled = `${orderIds.length} order${orderIds.length === 1 ? " is" : "s are"}`;
    notify(batch, {
      userId: sellerId,
      type: "payout_recorded",
      title: "Payment received",
      body: `Zemora received ${received} for the Zemora fees on your Cash on Delivery orders. ${settled} now settled.`,
      link: sellerPaths.finance,
    });
  });
  return { ok: true };
}
