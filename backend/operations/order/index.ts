/*
 * Connects the names of the order operations with the functions that carry them out. The map holds
 * no logic of its own, and its type ties it to the operations declared in the shared source
 * folder.
 */
import type { OrderOperations } from "../../../src/order/operations";
import type { Handlers } from "../handlers";
import { advanceOrder } from "./advance-order";
import { changeOrder } from "./change-order";
import { decideChatDraft } from "./chat-drafts";
import { claimChatOrders, getChatOrderLink } from "./chat-links";
import { decideCod } from "./cod-desk";
import { createChatOrder } from "./create-chat-order";
import { createStaffQuote } from "./create-staff-quote";
import { moveSellerParcel } from "./japan-seller-parcel";
import { addOrderPhoto } from "./order-photos";
import { reportPayment } from "./report-payment";
import { requestReturn } from "./request-return";
import { updateReturn } from "./returns";
import { incomingPaymentAction } from "./send-payment-back";
import { trackOrders } from "./track-orders";
import { changeWeighIn } from "./weigh-in";

/**
 * The keys are the names that callers use, as the tests do with "japanSellerParcel". Several
 * differ from their function: "adminOrderAction" runs changeOrder. A function can be renamed
 * freely, but a changed key breaks its callers.
 */
export const orderOperations: Handlers<OrderOperations> = {
  reportPayment,
  advanceV4ShopOrderFulfillment: advanceOrder,
  adminOrderAction: changeOrder,
  incomingPaymentAction,
  weighInAction: changeWeighIn,
  orderPhotoAction: addOrderPhoto,
  japanSellerParcel: moveSellerParcel,
  codDeskAction: decideCod,
  requestV4Return: requestReturn,
  updateV4Return: updateReturn,
  trackOrders,
  getChatOrderLink,
  claimChatOrders,
  createChatOrder,
  chatOrderDraftAction: decideChatDraft,
  createStaffQuote,
};
