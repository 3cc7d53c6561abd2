import { ALLOCATION, type Allocation } from "../../../src/order/allocation";
import { Time } from "../../platform/values";
import type { Batch, Store } from "../../store";

const ALLOCATIONS = "paymentAllocations";

/** Stands as the author of what nobody has done by hand. */
export const BY_MESSAGE = "SMS";

/** Where the money of a transaction is. */
export const findAllocations = ({ find }: Pick<Store, "find">, trxId: string): Allocation[] =>
  find({ collection: ALLOCATIONS, where: [{ field: "trxId", op: "==", value: trxId }] })
    .map(({ id, data }) => ({ id, ...ALLOCATION(data) }))
    .filter(({ reversed }) => !reversed);

export type Part = Pick<Allocation, "amountBdt" | "purpose" | "target">;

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
