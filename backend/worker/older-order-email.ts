import { olderPaths } from "../../src/base/paths";
import { buildDetailCard, buildDetailRow, escapeHtml } from "../../src/documents/email-blocks";
import { formatTakaRounded } from "../../src/lib/money";
import { asList, asNumber, asRecord, asText } from "../../src/lib/records";
import { HOUR_MS } from "../../src/lib/time";
import { reject } from "../errors";
import { sendLetter } from "../operations/documents/send-letter";
import { Time } from "../platform/values";
import { createLetterRateLimit } from "../rate-limits";
import type { Endpoint } from "./endpoint";

/** Anyone can place orders under another person's address, so letters are limited. */
const countLetter = createLetterRateLimit(5, HOUR_MS);

/**
 * Sends the confirmation for an order of the older checkout, once. Anyone may request it, because
 * it goes only to the order's customer and contains only the order's own details.
 */
export const confirmOlderOrder: Endpoint = (input, { store, outbox, now }) => {
  const orderNumber = asText(input.orderNumber);
  const order = store
    .find({
      collection: "orders",
      where: [{ field: "orderNumber", op: "==", value: orderNumber }],
    })
    .find(({ data }) => asRecord(data.customer).email === input.customerEmail);
  const to = asText(input.customerEmail);
  if (!order || !to) reject("not-found", "There is no such order.");
  const { path, data } = order;
  if (data.customerEmailedAt) return { body: { success: true } };
  countLetter(to.toLowerCase(), now);
  store.write((batch) => batch.update(path, { customerEmailedAt: new Time(now) }));

  const rows = {
    "ORDER NUMBER": escapeHtml(orderNumber),
    ITEMS: String(asList(data.items).length),
    TOTAL: formatTakaRounded(asNumber(data.grandTotalBDT)),
  };
  sendLetter(outbox, {
    to,
    subject: `We have your order ${orderNumber} | Zemora`,
    badge: "ORDER RECEIVED",
    headline: "We have received your order",
    // Without the customer's name: anyone can order under another person's address.
    text: "Thank you for your order. We check price and availability in Japan and write to you before you pay anything.",
    bodyHtml: buildDetailCard(
      Object.entries(rows)
        .map(([label, value]) => buildDetailRow(label, value))
        .join(""),
    ),
    path: olderPaths.trackOrder(encodeURIComponent(orderNumber)),
    button: "TRACK YOUR ORDER",
  });
  return { body: { success: true } };
};
