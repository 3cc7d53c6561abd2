import { olderPaths } from "../../src/base/paths";
import { normaliseChat } from "../../src/chat/support/support-chat";
import { buildBadge, buildDetailCard, buildDetailRow } from "../../src/documents/email-blocks";
import { MINUTE_MS, toMillis } from "../../src/lib/time";
import { sendLetter } from "../operations/documents/send-letter";
import type { Outbox } from "../outbox";
import type { Store, StoredChange } from "../store";

/** Emails the team's answer to a customer who has left the website's chat. */
export function mailChatAnswer({ path, data }: StoredChange, store: Store, outbox: Outbox): void {
  const chatId = path.split("/")[1] ?? "";
  const isOfTeam = data.sender === "admin" && !data.via;
  const isNew = Date.now() - toMillis(data.createdAt) < MINUTE_MS;
  const { customer, orderNumber } = normaliseChat(chatId, store.get(`chats/${chatId}`) ?? {});
  if (!isOfTeam || !isNew || !customer?.email) return;
  const about = orderNumber ? ` about order ${orderNumber}` : "";
  sendLetter(outbox, {
    to: customer.email,
    subject: "💬 Zemora replied to your message | Zemora",
    badge: "ZEMORA REPLIED",
    headline: "Zemora replied to\nyour message",
    // Without the customer's name: guests can type another person's address.
    text: `We've replied to your message${about}.`,
    bodyHtml: buildDetailCard(buildDetailRow("STATUS", buildBadge("New Reply"))),
    path: orderNumber ? olderPaths.trackOrder(encodeURIComponent(orderNumber)) : "/",
    button: orderNumber ? "VIEW REPLY" : "OPEN CHAT",
  });
}
