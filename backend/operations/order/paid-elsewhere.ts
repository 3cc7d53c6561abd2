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
  /** The field with the transaction id. */
  field: string;
  /** True when the field is a list of ids. */
  isList?: boolean;
  name: (row: StoredRow) => string;
  /** The sum that the record claims from a transaction. */
  paidBdt: (data: Plain, trxId: string, store: Pick<Store, "find">) => number;
};

/**
 * The part of a business order's payments that came with one transaction. Each transfer covers
 * what the earlier ones left due.
 */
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

/** Other records that are paid to the same accounts as customers' orders. */
const TARGETS: readonly Target[] = [
  {
    // Sellers send Zemora its share of the cash that their couriers collected.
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
    // Money for a cancelled order is to be refunded.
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

/**
 * The records other than current orders that claim a transaction. Most are written by staff's
 * browsers, so their sums aren't verified.
 */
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
