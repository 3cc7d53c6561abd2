import {
  type FieldReader,
  list,
  number,
  type ReadBy,
  record,
  text,
  texts,
} from "../../lib/record-table";
import { asText, ownValue } from "../../lib/records";
import { B2B_EXTRA, B2B_LINE, B2B_QUOTE } from "./quote";
import { normaliseB2BTerms } from "./terms";

/** The statuses of an order, in sequence. */
export const B2B_ORDER_STATUSES = {
  quote: "Quote",
  confirmed: "Confirmed",
  buying: "Buying in Japan",
  in_japan: "At Japan office",
  shipped: "Shipped",
  delivered: "Delivered",
  cancelled: "Cancelled",
};

export type B2BOrderStatus = keyof typeof B2B_ORDER_STATUSES;

const CONFIRMED: readonly string[] = [
  "confirmed",
  "buying",
  "in_japan",
  "shipped",
  "delivered",
] satisfies B2BOrderStatus[];

const ENDED: readonly string[] = ["delivered", "cancelled"] satisfies B2BOrderStatus[];

/** Older orders can have a status that isn't listed here. */
const status: FieldReader<string> = (stored) => asText(stored) || "quote";

/** The fields that staff can change. */
const B2B_ORDER_FIELDS = record({
  accountId: text(),
  company: text(),
  lines: list(B2B_LINE),
  extras: list(B2B_EXTRA),
  /** The terms at the time of pricing. */
  terms: normaliseB2BTerms,
  quote: B2B_QUOTE,
  status,
  paidBdt: number(),
  /** The transactions of the payments; cash has none. */
  paymentTrxIds: texts,
  /** Only visible to staff. */
  note: text(),
});

export type B2BOrderFields = ReadBy<typeof B2B_ORDER_FIELDS>;

/** A quote for a business customer and the order it becomes, `b2bOrders/{id}`. */
export const B2B_ORDER = record({
  ...B2B_ORDER_FIELDS.fields,
  /** The number shown to customers and staff. */
  ref: text(),
  createdAtMs: number(),
  updatedAtMs: number(),
  createdBy: text(),
});

export type B2BOrder = ReadBy<typeof B2B_ORDER> & { id: string };

export const b2bOrderStatusLabel = (status: string): string =>
  ownValue<string>(B2B_ORDER_STATUSES, status) ?? status;

/** True once the customer has accepted the quote, so that it counts as a sale. */
export const isB2BSale = ({ status }: Pick<B2BOrder, "status">): boolean =>
  CONFIRMED.includes(status);

/** True while staff still have work with the order. */
export const isB2BOrderOpen = ({ status }: Pick<B2BOrder, "status">): boolean =>
  !ENDED.includes(status);

/** The sum still due. */
export const b2bOrderDue = (order: Pick<B2BOrder, "status" | "quote" | "paidBdt">): number =>
  isB2BSale(order) ? Math.max(0, order.quote.totalBdt - order.paidBdt) : 0;
