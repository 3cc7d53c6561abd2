import { sumOf } from "../../../src/lib/numbers";
import { asNumber, asText } from "../../../src/lib/records";
import { normalizeQuotationPayments } from "../../../src/older/quotation/bill";
import { QUOTATIONS } from "../../../src/older/quotation/quotation";
import type { AllocationPurpose } from "../../../src/order/allocation";
import { orderShortRef } from "../../../src/order/order-ref";
import { normalizeTrxId } from "../../../src/order/payments";
import { B2B_ORDER } from "../../../src/quotation/business/order";
import type { Plain } from "../../platform/values";
import type { Store, StoredRow } from "../../store";
import { findIncomingPayment } from "./payments";

type Target = {
  collection: string;
  purpose: AllocationPurpose;
  /** Has the transaction. */
  field: string;
  /** It is a list of them. */
  isList?: boolean;
  name: (row: StoredRow) => string;
  /** What the record says to have got of a transaction. */
  paidBdt: (data: Plain, trxId: string, store: Pick<Store, "find">) => number;
};

/** What of a business order's money has come with a transaction: each transfer pays what is left by those before. */
function paidByBusiness(order: Plain, trxId: string, store: Pick<Store, "find">): number {
  const { status, paidBdt, paymentTrxIds } = B2B_ORDER(order);
  if (status === "cancelled") return 0;
  const arrived = paymentTrxIds
    .flatMap((id) => findIncomingPayment(store, id) ?? [])
    .sort((one, other) => one.atMs - other.atMs);
  const at = arrived.findIndex((payment) => payment.trxId === trxId);
  const before = at < 0 ? arrived : arrived.slice(0, at);
  const leftBdt = Math.max(0, paidBdt - sumOf(before, ({ amountBdt }) => amountBdt));
  return Math.min(leftBdt, arrived[at]?.amountBdt ?? leftBdt);
}

/** What else is paid to the accounts that customers' orders are paid to. */
const TARGETS: readonly Target[] = [
  {
    // Sellers send Zemora its part of the cash that their couriers took.
    collection: "v4Payouts",
    purpose: "seller’s fees",
    field: "trxId",
    name: () => "a seller’s cash orders",
    paidBdt: ({ amountBdt }) => -asNumber(amountBdt),
  },
  {
    collection: "orders",
    purpose: "older order",
    field: "bkashTrxId",
    name: ({ data }) => `older order ${asText(data.orderNumber)}`,
    // What was paid for a cancelled one waits to go back.
    paidBdt: ({ orderStatus, amountDueNowBDT }) =>
      orderStatus === "cancelled" ? 0 : asNumber(amountDueNowBDT),
  },
  {
    collection: "shopOrders",
    purpose: "older order",
    field: "paymentTransactionId",
    name: ({ id }) => `older request ${orderShortRef(id)}`,
    paidBdt: ({ status, paymentAmount, totalAmountBdt }) =>
      status === "cancelled" ? 0 : asNumber(paymentAmount) || asNumber(totalAmountBdt),
  },
  {
    collection: QUOTATIONS,
    purpose: "quotation",
    field: "paymentTrxIds",
    isList: true,
    name: ({ data }) => `quotation ${asText(data.quoteNumber)}`,
    paidBdt: ({ payments }, trxId) =>
      sumOf(
        normalizeQuotationPayments(payments).filter(({ ref }) => normalizeTrxId(ref) === trxId),
        ({ amountBDT }) => amountBDT,
      ),
  },
  {
    collection: "b2bOrders",
    purpose: "business order",
    field: "paymentTrxIds",
    isList: true,
    name: ({ data }) => `business order ${asText(data.ref)}`,
    paidBdt: paidByBusiness,
  },
];

export type PaidElsewhere = {
  target: string;
  purpose: AllocationPurpose;
  amountBdt: number;
  name: string;
};

/** What says to have been paid with a transaction, and is no order of today. Staff's browsers write most of it. */
export const paidElsewhere = (store: Pick<Store, "find">, trxId: string): PaidElsewhere[] =>
  TARGETS.flatMap(({ collection, purpose, field, isList, name, paidBdt }) =>
    store
      .find({
        collection,
        where: [{ field, op: isList ? "array-contains" : "==", value: trxId }],
      })
      .map((row) => ({
        target: row.path,
        purpose,
        amountBdt: paidBdt(row.data, trxId, store),
        name: name(row),
      })),
  ).filter(({ amountBdt }) => amountBdt > 0);
