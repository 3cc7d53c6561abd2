/*
 * Stops a change to an order from being stored when its sums fail the shared check, and logs the
 * order's path.
 */
import { keepsSumsRight } from "../../../src/order/order-sums";
import { reject } from "../../errors";
import type { Change } from "../../platform/changes";
import { ORDERS } from "./stored-orders";

/** Rejects any write that gives an order wrong sums. */
export function checkSums({ before, after }: Change): void {
  // Deletions pass, as nothing is left to check; a new order is compared with empty fields.
  if (after?.collection !== ORDERS || keepsSumsRight(before?.fields ?? {}, after.fields)) return;
  console.error(`[orders] the sums of ${after.path} don't add up`);
  reject("failed-precondition", {
    en: "The prices of this order don't add up, so nothing was saved. Please write to us.",
    bn: "এই অর্ডারের দামের হিসাব মিলছে না, তাই কিছু সেভ হয়নি। আমাদের জানান।",
  });
}
