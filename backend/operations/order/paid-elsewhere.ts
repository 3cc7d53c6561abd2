import { sumOf } from "../../../src/lib/numbers";
import { isSamePhone } from "../../../src/lib/phone";
import { asNumber, asRecord, asText } from "../../../src/lib/records";
import { normalizeQuotationPayments } from "../../../src/older/quotation/bill";
import { QUOTATIONS } from "../../../src/older/quotation/quotation";
import { orderShortRef } from "../../../src/order/order-ref";
import { normalizeTrxId } from "../../../src/order/payments";
import { B2B_ORDER } from "../../../src/quotation/business/order";
import type { Plain } from "../../platform/values";
import type { Store, StoredRow } from "../../store";
import { findIncomingPayment } from "./payments";

type Elsewhere = {
  amountBdt: number;
  what: string;
  /**
   * The phone number of whom it was quoted to. Once there is an order for that sale, staff write the same
   * money on it as well.
   */
  quotedTo?: string;
};

type Place = {
  collection: string;
  /** Has the transaction. */
  field: string;
  /** It is a list of them. */
  isList?: boolean;
  read: (row: StoredRow, trxId: string, store: Pick<Store, "find">) => Elsewhere;
};

/** What of a business order's money has come with a transaction: each transfer pays what is left by those before. */
function paidByBusiness(store: Pick<Store, "find">, order: Plain, trxId: string): number {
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
const PLACES: Place[] = [
  {
    collection: "v4Payouts",
    field: "trxId",
    // Sellers send Zemora its part of the cash that their couriers took.
    read: ({ data }) => ({ amountBdt: -asNumber(data.amountBdt), what: "a seller’s cash orders" }),
  },
  {
    collection: "orders",
    field: "bkashTrxId",
    read: ({ data }) => ({
      // What was paid for a cancelled one waits to go back.
      amountBdt: data.orderStatus === "cancelled" ? 0 : asNumber(data.amountDueNowBDT),
      what: `older order ${asText(data.orderNumber)}`,
    }),
  },
  {
    collection: "shopOrders",
    field: "paymentTransactionId",
    read: ({ id, data }) => ({
      amountBdt:
        data.status === "cancelled"
          ? 0
          : asNumber(data.paymentAmount) || asNumber(data.totalAmountBdt),
      what: `older request ${orderShortRef(id)}`,
    }),
  },
  {
    collection: QUOTATIONS,
    field: "paymentTrxIds",
    isList: true,
    read: ({ data }, trxId) => ({
      amountBdt: sumOf(
        normalizeQuotationPayments(data.payments).filter(
          ({ ref }) => normalizeTrxId(ref) === trxId,
        ),
        ({ amountBDT }) => amountBDT,
      ),
      what: `quotation ${asText(data.quoteNumber)}`,
      quotedTo: asText(asRecord(data.customer).mobile),
    }),
  },
  {
    collection: "b2bOrders",
    field: "paymentTrxIds",
    isList: true,
    read: ({ data }, trxId, store) => ({
      amountBdt: paidByBusiness(store, data, trxId),
      what: `business order ${asText(data.ref)}`,
    }),
  },
];

/** What of a transaction has paid for something else than an order of today. */
export const paidElsewhere = (store: Pick<Store, "find">, trxId: string): Elsewhere[] =>
  PLACES.flatMap(({ collection, field, isList, read }) =>
    store
      .find({
        collection,
        where: [{ field, op: isList ? "array-contains" : "==", value: trxId }],
      })
      .map((row) => read(row, trxId, store)),
  ).filter(({ amountBdt }) => amountBdt > 0);

export const elsewhereBdt = (store: Pick<Store, "find">, trxId: string): number =>
  sumOf(paidElsewhere(store, trxId), ({ amountBdt }) => amountBdt);

const isQuoted = ({ quotedTo }: Elsewhere): boolean => quotedTo !== undefined;

/** What has paid for something that never becomes an order of today. */
export const paidForGood = (store: Pick<Store, "find">, trxId: string): Elsewhere[] =>
  paidElsewhere(store, trxId).filter((one) => !isQuoted(one));

/** The quotation for which somebody has sent it, where it has paid for nothing else. */
export function quotationPaidWith(
  store: Pick<Store, "find">,
  trxId: string,
  phone: string,
): Elsewhere | null {
  const elsewhere = paidElsewhere(store, trxId);
  const isOwn = (one: Elsewhere) => isQuoted(one) && isSamePhone(one.quotedTo ?? "", phone);
  return elsewhere.every(isOwn) ? (elsewhere[0] ?? null) : null;
}
