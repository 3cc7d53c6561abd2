import { REF_LENGTH } from "../../../src/order/order-ref";
import { newId } from "../../store";

/**
 * Ids for what is ordered together. They begin alike, so that a purchase has one number, whichever of
 * its orders a page, a letter or a colleague names.
 */
export function newPurchaseIds(orders: number): { checkoutGroupId: string; orderIds: string[] } {
  const checkoutGroupId = newId();
  const number = checkoutGroupId.slice(0, REF_LENGTH);
  const orderIds = Array.from({ length: orders }, () => number + newId().slice(REF_LENGTH));
  return { checkoutGroupId, orderIds };
}
