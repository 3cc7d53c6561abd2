import { formatTakaRounded } from "../../../src/lib/money";
import { sumOf } from "../../../src/lib/numbers";
import { ALLOCATION, type Allocation } from "../../../src/order/allocation";
import { PAYMENT_TOLERANCE_BDT } from "../../../src/order/payment-verdict";
import { reject } from "../../errors";
import type { Change } from "../../platform/changes";
import type { Store } from "../../store";
import { ALLOCATIONS, findAllocations, ordersOf } from "./allocations";
import { findIncomingPayment } from "./payments";

/**
 * Quotations and money that staff still check don't count: the same money can also be allocated
 * to an order.
 */
const takenBdt = ({ amountBdt, purpose, reversed }: Omit<Allocation, "id">): number =>
  reversed || purpose === "quotation" || purpose === "to check" ? 0 : amountBdt;

/** The sum of a transaction, from its message or, until that arrives, from staff's approvals. */
function cameBdt(store: Store, trxId: string, allocations: readonly Allocation[]): number {
  const arrived = findIncomingPayment(store, trxId);
  const approvals = ordersOf(store, allocations).map(({ paymentApproval }) => paymentApproval);
  const seen = approvals.find((approval) => approval?.trxId === trxId);
  return arrived?.amountBdt ?? seen?.receivedBdt ?? Number.POSITIVE_INFINITY;
}

/** Rejects any write that allocates more of a payment than has arrived. */
export function checkAllocations(changes: readonly Change[], store: Store): void {
  const written = changes
    .filter(({ after }) => after?.collection === ALLOCATIONS)
    .map(({ before, after }) => ({
      before: ALLOCATION(before?.fields),
      after: ALLOCATION(after?.fields),
    }));
  for (const trxId of new Set(written.map(({ after }) => after.trxId))) {
    const own = written.filter(({ after }) => after.trxId === trxId);
    const moreBdt = sumOf(own, ({ before, after }) => takenBdt(after) - takenBdt(before));
    if (moreBdt <= 0) continue;
    const allocations = findAllocations(store, trxId);
    const leftBdt = cameBdt(store, trxId, allocations) - sumOf(allocations, takenBdt);
    if (moreBdt <= leftBdt + PAYMENT_TOLERANCE_BDT) continue;
    reject(
      "failed-precondition",
      `Of the payment with this TrxID, ${formatTakaRounded(Math.max(0, leftBdt))} is left. Check the amount.`,
    );
  }
}
