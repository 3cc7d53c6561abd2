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

/** Anybody can place orders in somebody's name, from many accounts. */
const countLetter = createLetterRateLimit(5, HOUR_MS);

/**
 * Confirms an order of the older checkout, once. Anybody can ask for it: the letter goes to nobody
 * but the order's own customer, and says what the order says.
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
  const name = asText(asRecord(data.customer).name).trim() || "there";
  sendLetter(outbox, {
    to,
    subject: `We have your order ${orderNumber} | Zemora`,
    badge: "ORDER RECEIVED",
    headline: "We have received your order",
    text: `Hi ${name}, thank you for your order. We check price and availability in Japan and write to you before you pay anything.`,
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
