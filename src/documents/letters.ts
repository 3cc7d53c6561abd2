/*
 * Builds the letters that staff actions trigger: quotations, team invitations, broadcast copies,
 * order confirmations and order updates. Most functions follow one path: they escape the given
 * texts, fill a letter page with a detail card and a button, and hand it to `sendRelayedEmail`,
 * whose promise they return. The broadcast copy takes another, with its own builder and
 * `sendOwnEmail`. No state is kept between calls. Values appear escaped in the HTML but raw in
 * subjects, which are plain text, so both forms of a value often stand side by side.
 */
import { CONTACT_INFO } from "../base/contact-info";
import { olderPaths } from "../base/paths";
import { formatTakaRounded } from "../lib/money";
import { MAIN_SITE_ORIGIN } from "../platform/settings";
import { buildBroadcastLetter } from "./broadcast-letter";
import {
  buildBadge,
  buildDetailCard,
  buildDetailRow,
  buildNoteBox,
  buildSmallPrint,
  escapeHtml,
} from "./email-blocks";
import { buildLetterPage } from "./email-layout";
import { sendOwnEmail, sendRelayedEmail } from "./email-transport";

/** E-mails triggered by staff actions. Each function returns whether its e-mail was sent. */

const greetingName = (name: string): string => escapeHtml(name.trim() || "there");

/**
 * Takes labels mapped to HTML, not to plain text: callers escape their values first, which lets
 * them pass markup such as a badge. Rows appear in the order in which the keys are written.
 */
const detailCard = (rows: Record<string, string>): string =>
  buildDetailCard(
    Object.entries(rows)
      .map(([label, valueHtml]) => buildDetailRow(label, valueHtml))
      .join(""),
  );

/**
 * The address has to be absolute, because an e-mail has no page that a path could be relative to.
 * Encoding keeps a number with special characters in one piece: `A/1` becomes `A%2F1`.
 */
const orderPage = (orderNumber: string): string =>
  MAIN_SITE_ORIGIN + olderPaths.trackOrder(encodeURIComponent(orderNumber));

/**
 * The fields hold plain text, which the sender escapes where it enters the HTML. `pdfBase64` is
 * the finished PDF, so it has to be created before the letter.
 */
export type QuotationEmail = {
  to: string;
  customerName: string;
  quoteNumber: string;
  grandTotalBDT: number;
  itemCount: number;
  validityLabel: string;
  pdfBase64: string;
  pdfFileName: string;
};

/**
 * Name, total and validity are prepared once, since the English part and the Bengali summary at
 * the end both show them. A change to the terms or the way to confirm has to be made in both
 * languages.
 */
export function sendQuotationEmailAdmin(quotation: QuotationEmail): Promise<boolean> {
  const { to, quoteNumber, itemCount, pdfBase64, pdfFileName } = quotation;
  const name = greetingName(quotation.customerName);
  const total = formatTakaRounded(quotation.grandTotalBDT);
  const validity = escapeHtml(quotation.validityLabel);
  const { bdPhone, bdWhatsAppHref } = CONTACT_INFO;
  // The WhatsApp address serves the link in the note as well as the button, so both open the same
  // chat.
  const html = buildLetterPage({
    badge: "PRICE QUOTATION",
    headline: "Your Zemora\nQuotation is Ready",
    subheadline: `Hi ${name}, thank you for your interest in shopping from Japan with Zemora. Please find your detailed price quotation attached as a PDF.`,
    bodyHtml:
      detailCard({
        "QUOTE NUMBER": escapeHtml(quoteNumber),
        ITEMS: String(itemCount),
        "GRAND TOTAL": total,
        VALIDITY: validity,
      }) +
      buildNoteBox(
        "grey",
        `<b>How to confirm your order:</b><br>Reply to this email, or message us on WhatsApp <a href="${bdWhatsAppHref}" style="color:inherit;white-space:nowrap">${bdPhone}</a>.`,
      ) +
      buildSmallPrint(
        "This is a provisional estimate based on the current exchange rate and typical delivery. Zemora confirms the final quotation after checking stock, weight, and availability.",
      ) +
      `<div lang="bn" style="margin-top:20px;padding-top:16px;border-top:1px solid #E5E7EB;font-size:15px;line-height:24px">
<div style="font-size:12px;color:#59636E">বাংলায়</div>
<p style="margin:4px 0 12px">প্রিয় ${name}, জাপান থেকে শপিং এর জন্য Zemora বেছে নেওয়ার জন্য ধন্যবাদ। আপনার বিস্তারিত মূল্য তালিকা PDF আকারে সংযুক্ত করা হয়েছে।</p>
<p style="margin:0">মোট: <b>${total}</b> · মেয়াদ: ${validity}<br>অর্ডার নিশ্চিত করতে এই ইমেইলের রিপ্লাই দিন অথবা WhatsApp এ যোগাযোগ করুন: <span style="white-space:nowrap">${bdPhone}</span></p>
</div>`,
    ctaUrl: bdWhatsAppHref,
    ctaLabel: "MESSAGE US ON WHATSAPP",
  });
  // The subject takes the raw quote number: an escaped one would show `&amp;` to the reader in
  // place of `&`.
  return sendRelayedEmail(to, {
    subject: `Your Zemora Price Quotation — ${quoteNumber}`,
    html,
    attachmentBase64: pdfBase64,
    attachmentName: pdfFileName,
  });
}

type StaffInvitation = { to: string; roleName: string; inviteUrl: string; invitedBy: string };

/**
 * The role stands escaped in the page and raw in the subject. The seven days and the single use
 * are wording only; nothing in this function enforces them, so the text has to be kept in step
 * with how `inviteUrl` behaves.
 */
export function sendAdminInviteEmail(invitation: StaffInvitation): Promise<boolean> {
  const { to, roleName, inviteUrl } = invitation;
  const role = escapeHtml(roleName);
  const inviter = escapeHtml(invitation.invitedBy);
  const html = buildLetterPage({
    badge: "TEAM INVITE",
    headline: "You've Been Invited\nto the Zemora Team",
    subheadline: `${inviter} invited you to join the Zemora admin team as ${role}.`,
    bodyHtml: `${detailCard({ ROLE: role, "INVITED BY": inviter })}
<p>Click below, sign in with this email address, and you'll get immediate access to your assigned sections of the admin panel.</p>
${buildSmallPrint("This invite link expires in 7 days and can only be used once. If you weren't expecting this, you can ignore this email.")}`,
    ctaUrl: inviteUrl,
    ctaLabel: "ACCEPT INVITE",
  });
  return sendRelayedEmail(to, {
    subject: `You've been invited to the Zemora team — ${roleName}`,
    html,
  });
}

/** Sends a copy of a message to everybody to its author. */
export const sendBroadcastEmail = (
  to: string,
  subject: string,
  message: string,
): Promise<boolean> => sendOwnEmail(to, { subject, html: buildBroadcastLetter(message) });

/** The data that letters need about an order of the older checkout. */
export type LetterOrder = {
  orderNumber: string;
  customer: { name: string; email: string };
};

/**
 * Asks for payment, so it belongs after the final price is settled. The formatted total is
 * computed once and repeated in the introduction, the card and the subject, which keeps the three
 * equal. The button leads to the tracking page, where the note tells the customer to pay.
 */
export function sendOrderConfirmedEmail(
  order: LetterOrder & { grandTotalBDT: number },
): Promise<boolean> {
  const { orderNumber, customer } = order;
  const total = formatTakaRounded(order.grandTotalBDT);
  const number = escapeHtml(orderNumber);
  const html = buildLetterPage({
    badge: "ORDER CONFIRMED ✓",
    headline: "Your order is\nconfirmed!",
    subheadline: `Hi ${greetingName(customer.name)}, we've checked availability for order ${number} — final price ${total}. Please pay to proceed.`,
    bodyHtml:
      detailCard({
        "ORDER NUMBER": number,
        "FINAL PRICE": total,
        STATUS: buildBadge("Confirmed ✓"),
      }) +
      buildNoteBox(
        "amber",
        "Pay via bKash or bank deposit on your tracking page — we'll start purchasing in Japan as soon as payment is confirmed.",
      ),
    ctaUrl: orderPage(orderNumber),
    ctaLabel: "PAY NOW",
  });
  const subject = `✅ Order Confirmed — Pay ${total} — ${orderNumber} | Zemora`;
  return sendRelayedEmail(customer.email, { subject, html });
}

/**
 * The wording for each stage. `text` goes into the introduction without escaping, so it has to be
 * valid HTML, with `&` written as `&amp;`. `kicker` also opens the subject, where markup or
 * entities would show literally.
 */
const ORDER_UPDATE_STAGES = {
  purchased: {
    kicker: "ITEM PURCHASED",
    headline: "We bought your\nitem in Japan!",
    text: "We've purchased your item and it's on its way to our Japan hub before shipping to Bangladesh.",
  },
  shipped: {
    kicker: "SHIPPED",
    headline: "Your order has\nshipped!",
    text: "Your item has left Japan and is on its way to Bangladesh.",
  },
  delivered: {
    kicker: "DELIVERED ✓",
    headline: "Delivered!",
    text: "Your order has been delivered. Thank you for shopping with Zemora!",
  },
};

/**
 * Derived from the keys above, so a new entry there is a new stage that `sendOrderStatusEmail`
 * accepts without further changes.
 */
export type OrderUpdateStage = keyof typeof ORDER_UPDATE_STAGES;

/**
 * The stage only selects the wording; the order is neither read nor changed here. For "delivered"
 * and order `ZR-ORD-1`, the subject becomes "DELIVERED ✓ — ZR-ORD-1 | Zemora".
 */
export function sendOrderStatusEmail(
  { orderNumber, customer }: LetterOrder,
  stage: OrderUpdateStage,
): Promise<boolean> {
  const { kicker, headline, text } = ORDER_UPDATE_STAGES[stage];
  const number = escapeHtml(orderNumber);
  const html = buildLetterPage({
    badge: kicker,
    headline,
    subheadline: `Hi ${greetingName(customer.name)}, an update on order ${number}: ${text}`,
    bodyHtml: detailCard({ "ORDER NUMBER": number }),
    ctaUrl: orderPage(orderNumber),
    ctaLabel: "TRACK YOUR ORDER",
  });
  return sendRelayedEmail(customer.email, { subject: `${kicker} — ${orderNumber} | Zemora`, html });
}
