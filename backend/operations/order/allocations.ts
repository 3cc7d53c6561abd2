import { sumOf } from "../../../src/lib/numbers";
import { ALLOCATION, type Allocation, type AllocationPurpose } from "../../../src/order/allocation";
import type { IncomingPayment } from "../../../src/order/incoming-payment";
import type { Order } from "../../../src/order/order";
import { orderMoney } from "../../../src/order/order-money";
import { isAt, PAID_ORDER_STATUSES } from "../../../src/order/status";
import { Time } from "../../platform/values";
import { type Batch, idOf, type Store } from "../../store";
import { ORDERS, orderPath, storedOrder } from "./stored-orders";

export const ALLOCATIONS = "paymentAllocations";

/** Stands as the author of what nobody has done by hand. */
export const BY_MESSAGE = "SMS";

/** Where the money of a transaction is, the first allocation first. */
export const findAllocations = ({ find }: Pick<Store, "find">, trxId: string): Allocation[] =>
  find({ collection: ALLOCATIONS, where: [{ field: "trxId", op: "==", value: trxId }] })
    .map(({ id, data }) => ({ id, ...ALLOCATION(data) }))
    .filter(({ reversed }) => !reversed)
    .sort((one, other) => one.at - other.at);

export const allocatedBdt = (allocations: readonly Pick<Allocation, "amountBdt">[]): number =>
  sumOf(allocations, ({ amountBdt }) => amountBdt);

/** The orders among what has got money of a payment. */
export const ordersOf = (store: Pick<Store, "get">, allocations: readonly Allocation[]): Order[] =>
  [...new Set(allocations.map(({ target }) => target))]
    .filter((path) => path.startsWith(`${ORDERS}/`))
    .flatMap((path) => storedOrder(store, idOf(path)) ?? []);

/** An order of today has got it, and staff needn't look at it any more. */
export const isOfOrder = (purpose: AllocationPurpose): boolean =>
  purpose === "price" || purpose === "real weight";

/** What an order has got of these. */
export const allocationsOn = (
  { id }: Pick<Order, "id">,
  allocations: readonly Allocation[],
): Allocation[] =>
  allocations.filter(({ target, purpose }) => target === orderPath(id) && isOfOrder(purpose));

/** What an order has got of a payment has gone back to the customer since. */
export const hasGoneBack = (order: Order, allocations: readonly Allocation[]): boolean =>
  orderMoney(order).refundableBdt < allocatedBdt(allocationsOn(order, allocations));

/** It has begun with its part of a payment, or that has gone back: nobody shares it out again. */
export const isSettled = (order: Order, allocations: readonly Allocation[]): boolean =>
  hasGoneBack(order, allocations) ||
  (isAt(PAID_ORDER_STATUSES, order) && allocationsOn(order, allocations).length > 0);

/** What of a payment is there for orders. A part of it may be taken from these allocations. */
export type FreeMoney = IncomingPayment & { from: readonly Allocation[] };

/** What of a payment these orders can have, also in place of what they have got: others have the rest of it. */
export function freeMoney(
  payment: IncomingPayment,
  allocations: readonly Allocation[],
  orders: readonly Order[] = [],
): FreeMoney {
  const targets = orders.map(({ id }) => orderPath(id));
  const from = allocations.filter(
    ({ purpose, target }) =>
      purpose === "to check" || (purpose === "price" && targets.includes(target)),
  );
  const taken = allocations.filter((one) => !from.includes(one));
  return { ...payment, from, amountBdt: payment.amountBdt - allocatedBdt(taken) };
}

export type Part = Pick<Allocation, "amountBdt" | "purpose" | "target">;

export const partFor = (
  { id }: Pick<Order, "id">,
  purpose: AllocationPurpose,
  amountBdt: number,
): Part => ({ target: orderPath(id), purpose, amountBdt });

const isSamePart = (one: Part, other: Part): boolean =>
  one.target === other.target && one.purpose === other.purpose && one.amountBdt === other.amountBdt;

type Reallocation = {
  from?: readonly Allocation[];
  to?: readonly Part[];
  by: string;
  now: number;
};

/** Takes money of a transaction from some records and gives it to others. What stays keeps its allocation. */
export function reallocate(
  batch: Batch,
  trxId: string,
  { from = [], to = [], by, now }: Reallocation,
): void {
  const at = new Time(now);
  const gone = [...from];
  for (const part of to) {
    const kept = gone.findIndex((allocation) => isSamePart(allocation, part));
    if (kept >= 0) gone.splice(kept, 1);
    else if (part.amountBdt > 0) batch.add(ALLOCATIONS, { trxId, ...part, by, at, reversed: null });
  }
  for (const { id } of gone) batch.update(`${ALLOCATIONS}/${id}`, { reversed: { by, at } });
}
