/*
 * Ties operations on existing orders to their handlers. Three operations are named differently
 * from their functions; callers use the operation's name, so the keys must keep their spelling.
 */
import type { OrderOperations } from "../../src/order/operations";
import { advanceOrder } from "../orders/advance";
import { reportPayment } from "../orders/report-payment";
import { requestReturn, updateReturn } from "../orders/returns";
import type { Handlers } from "./handlers";

type Ready = Pick<
  OrderOperations,
  "reportPayment" | "advanceV4ShopOrderFulfillment" | "requestV4Return" | "updateV4Return"
>;

export const orderOperations: Handlers<Ready> = {
  reportPayment,
  advanceV4ShopOrderFulfillment: advanceOrder,
  requestV4Return: requestReturn,
  updateV4Return: updateReturn,
};
