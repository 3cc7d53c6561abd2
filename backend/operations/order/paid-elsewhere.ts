import { sumOf } from "../../../src/lib/numbers";
import { asNumber, asText } from "../../../src/lib/records";
import { orderShortRef } from "../../../src/order/order-ref";
import type { Store, StoredRow } from "../../store";

type Elsewhere = { amountBdt: number; what: string };

type Place = {
  collection: string;
  /** Has the transaction. */
  field: string;
  read: (row: StoredRow) => Elsewhere;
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
];

/** What of a transaction has paid for something else than an order of today. */
export const paidElsewhere = ({ find }: Pick<Store, "find">, trxId: string): Elsewhere[] =>
  PLACES.flatMap(({ collection, field, read }) =>
    find({ collection, where: [{ field, op: "==", value: trxId }] }).map(read),
  ).filter(({ amountBdt }) => amountBdt > 0);

export const elsewhereBdt = (store: Pick<Store, "find">, trxId: string): number =>
  sumOf(paidElsewhere(store, trxId), ({ amountBdt }) => amountBdt);
