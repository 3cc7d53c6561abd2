import type { OrderOperations } from "../../../src/order/operations";
import type { Handlers } from "../handlers";
import { advanceOrder } from "./advance";
import { reportPayment } from "./report-payment";
import { requestReturn, updateReturn } from "./returns";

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
