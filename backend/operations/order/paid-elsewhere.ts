import { sumOf } from "../../../src/lib/numbers";
import { asNumber, asText } from "../../../src/lib/records";
import { normalizeQuotationPayments } from "../../../src/older/quotation/bill";
import { QUOTATIONS } from "../../../src/older/quotation/quotation";
import { orderShortRef } from "../../../src/order/order-ref";
import { normalizeTrxId } from "../../../src/order/payments";
import type { Store, StoredRow } from "../../store";

type Elsewhere = {
  amountBdt: number;
  what: string;
  /** Staff write the same money on the order as well, once there is one for this sale. */
  becomesOrder?: boolean;
};

type Place = {
  collection: string;
  /** Has the transaction. */
  field: string;
  /** It is a list of them. */
  isList?: boolean;
  read: (row: StoredRow, trxId: string) => Elsewhere;
};

/** What else is paid to the accounts that customers' orders are paid to. */
const PLACES: Place[] = [
  {
    ...{ collection: "v4Payouts", field: "trxId" },
    // Sellers send Zemora its part of the cash that their couriers took.
    read: ({ data }) => ({ amountBdt: -asNumber(data.amountBdt), what: "a seller’s cash orders" }),
  },
  {
    ...{ collection: "orders", field: "bkashTrxId" },
    read: ({ data }) => ({
      // What was paid for a cancelled one waits to go back.
      amountBdt: data.orderStatus === "cancelled" ? 0 : asNumber(data.amountDueNowBDT),
      what: `older order ${asText(data.orderNumber)}`,
    }),
  },
  {
    ...{ collection: "shopOrders", field: "paymentTransactionId" },
    read: ({ id, data }) => ({
      amountBdt:
        data.status === "cancelled"
          ? 0
          : asNumber(data.paymentAmount) || asNumber(data.totalAmountBdt),
      what: `older request ${orderShortRef(id)}`,
    }),
  },
  {
    ...{ collection: QUOTATIONS, field: "paymentTrxIds", isList: true },
    read: ({ data }, trxId) => ({
      amountBdt: sumOf(
        normalizeQuotationPayments(data.payments).filter(
          ({ ref }) => normalizeTrxId(ref) === trxId,
        ),
        ({ amountBDT }) => amountBDT,
      ),
      what: `quotation ${asText(data.quoteNumber)}`,
      becomesOrder: true,
    }),
  },
];

/** What of a transaction has paid for something else than an order of today. */
export const paidElsewhere = ({ find }: Pick<Store, "find">, trxId: string): Elsewhere[] =>
  PLACES.flatMap(({ collection, field, isList, read }) =>
    find({
      collection,
      where: [{ field, op: isList ? "array-contains" : "==", value: trxId }],
    }).map((row) => read(row, trxId)),
  ).filter(({ amountBdt }) => amountBdt > 0);

export const elsewhereBdt = (store: Pick<Store, "find">, trxId: string): number =>
  sumOf(paidElsewhere(store, trxId), ({ amountBdt }) => amountBdt);

/** What of it staff can't record for an order as well. */
export const spentElsewhereBdt = (store: Pick<Store, "find">, trxId: string): number =>
  sumOf(paidElsewhere(store, trxId), ({ amountBdt, becomesOrder }) =>
    becomesOrder ? 0 : amountBdt,
  );
