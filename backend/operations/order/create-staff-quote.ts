import { proxyPaths } from "../../../src/base/paths";
import { firstNameOf } from "../../../src/lib/names";
import { whatsappLink } from "../../../src/lib/phone";
import type { ChatOrderRequest, CreatedQuote } from "../../../src/order/operations";
import { siteOrigin } from "../../site-origin";
import type { OperationContext } from "../handlers";
import {
  describeQuotation,
  mailQuotation,
  VALID_DAYS,
  writeQuotation,
} from "../proxy/write-quotation";
import { readChatBasket } from "./chat-items";

/** Staff write down a price for somebody they chat with. Whoever holds its link can read it. */
export function createStaffQuote(
  request: ChatOrderRequest,
  context: OperationContext,
): CreatedQuote {
  const { store, outbox, now } = context;
  const { channel, ...basket } = readChatBasket(request, context);
  const quotation = { ...basket, source: "staff" as const, lead: { channel }, now };
  const { id, quoteNumber } = writeQuotation(store, quotation);
  const emailSent = mailQuotation(outbox, { id, quoteNumber }, quotation);

  const { customer, summary } = basket;
  const url = `${siteOrigin()}${proxyPaths.quote(id)}`;
  const message = [
    `Hello ${firstNameOf(customer.name)},`,
    `Your Zemora quotation ${quoteNumber}: ${describeQuotation(basket)}`,
    `See it here: ${url}`,
    `This price holds for ${VALID_DAYS} days.`,
  ].join("\n\n");
  const waUrl = whatsappLink(customer.phone, message) ?? "";
  const { totalBdt, pendingDelivery } = summary;
  return { id, quoteNumber, totalBdt, url, waUrl, message, pendingDelivery, emailSent };
}
