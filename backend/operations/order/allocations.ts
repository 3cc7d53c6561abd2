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

/** The recorded author of automatic allocations. */
export const AUTOMATIC_AUTHOR = "SMS";

/** The current allocations of a transaction, oldest first. */
export const findAllocations = ({ find }: Pick<Store, "find">, trxId: string): Allocation[] =>
  find({ collection: ALLOCATIONS, where: [{ field: "trxId", op: "==", value: trxId }] })
    .map(({ id, data }) => ({ id, ...ALLOCATION(data) }))
    .filter(({ reversed }) => !reversed)
    .sort((one, other) => one.at - other.at);

export const allocatedBdt = (allocations: readonly Pick<Allocation, "amountBdt">[]): number =>
  sumOf(allocations, ({ amountBdt }) => amountBdt);

/** The orders that received money from these allocations. */
export const ordersOf = (store: Pick<Store, "get">, allocations: readonly Allocation[]): Order[] =>
  [...new Set(allocations.map(({ target }) => target))]
    .filter((path) => path.startsWith(`${ORDERS}/`))
    .flatMap((path) => storedOrder(store, idOf(path)) ?? []);

/** True for allocations to current orders that staff don't have to check. */
export const isForOrder = (purpose: AllocationPurpose): boolean =>
  purpose === "price" || purpose === "real weight";

/** The allocations to one order. */
export const allocationsToOrder = (
  { id }: Pick<Order, "id">,
  allocations: readonly Allocation[],
): Allocation[] =>
  allocations.filter(({ target, purpose }) => target === orderPath(id) && isForOrder(purpose));

/** Whether the order's part of a payment was refunded since. */
export const hasGoneBack = (order: Order, allocations: readonly Allocation[]): boolean =>
  orderMoney(order).refundableBdt < allocatedBdt(allocationsToOrder(order, allocations));

/**
 * True when the order's part of a payment can't be redistributed: the order started with it, or
 * it was refunded.
 */
export const isSettled = (order: Order, allocations: readonly Allocation[]): boolean =>
  hasGoneBack(order, allocations) ||
  (isAt(PAID_ORDER_STATUSES, order) && allocationsToOrder(order, allocations).length > 0);

/** The part of a payment that can go to orders. It can replace the allocations in `from`. */
export type FreeMoney = IncomingPayment & { from: readonly Allocation[] };

/**
 * The part of a payment available to these orders: unallocated money, and what they already
 * received from it.
 */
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

export const orderPart = (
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

/**
 * Moves money of a transaction from some records to others. Unchanged parts keep their
 * allocation.
 */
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
