/*
 * Stores a quotation from a staff request, mails it if the customer gave an address, and returns
 * its link and message. Unlike an order, it may contain items whose delivery price is still open;
 * their number is returned as pendingDelivery.
 */
import type { ChatOrderRequest, CreatedQuote } from "../../../src/order/operations";
import { countStaffWork } from "../../staff-work";
import { newId } from "../../store";
import { readerLanguage } from "../documents/reader-language";
import type { OperationContext } from "../handlers";
import { mailQuotation, quotationMessage } from "../proxy/send-quotation";
import { storedQuotation } from "../proxy/stored-quotation";
import { writeQuotation } from "../proxy/write-quotation";
import { readChatBasket } from "./chat-items";

/** Stores a quote that staff made for a chat customer. Anybody with its link can read it. */
export function createStaffQuote(
  request: ChatOrderRequest,
  context: OperationContext,
): CreatedQuote {
  const { caller, store, outbox, now } = context;
  // The channel is taken out because it belongs to the lead, while the rest is spread into the
  // quotation.
  const { channel, ...basket } = readChatBasket(request, context);
  const { customer } = basket;
  const emailSent = customer.email !== "";
  const id = newId();
  const quote = store.together(() => {
    store.write((batch) => {
      countStaffWork(batch, caller.uid, "quotation", now);
      writeQuotation(batch, store, id, {
        ...basket,
        source: "staff",
        lead: { channel, ...(emailSent && { emailSent }) },
        now,
      });
    });
    // Read back after the write, so that mail, message and answer all use the stored numbers.
    const written = storedQuotation(store, id);
    if (emailSent) mailQuotation(outbox, written, customer.email, readerLanguage(store, customer));
    return written;
  });

  const { quoteNumber, summary } = quote;
  const { totalBdt, pendingDelivery } = summary;
  return {
    id,
    quoteNumber,
    totalBdt,
    ...quotationMessage(quote, customer),
    pendingDelivery,
    emailSent,
  };
}
