import { REF_LENGTH } from "../../../src/order/order-ref";
import { newId } from "../../store";

/**
 * Ids for orders placed together. They share their first characters, so that every page, letter
 * and colleague uses the same order number.
 */
export function newPurchaseIds(orders: number): { checkoutGroupId: string; orderIds: string[] } {
  const checkoutGroupId = newId();
  const number = checkoutGroupId.slice(0, REF_LENGTH);
  const orderIds = Array.from({ length: orders }, () => number + newId().slice(REF_LENGTH));
  return { checkoutGroupId, orderIds };
}
