/*
 * Builds the subject and HTML of the letters about older shop requests, one function per event.
 * Each letter begins its card with gridOf, adds its own facts, and passes the result to
 * buildTemplatePage with a button. The quote also appends costTable. Nothing is read or sent here:
 * amounts, dates and names come ready from the caller. Text from a request is escaped where it
 * enters the HTML, while subjects take the short id as it is, being plain text.
 */
import { CONTACT_INFO } from "../base/contact-info";
import { consolePaths, olderPaths } from "../base/paths";
import {
  buildBadge,
  buildInfoGrid,
  buildNoteBox,
  buildPill,
  escapeHtml,
  escapeLines,
  type GridItem,
  LETTER_COLORS,
  TABLE,
} from "../documents/email-blocks";
import { buildTemplatePage, type Letter } from "../documents/email-layout";
import { hostOf, safeHttpUrl } from "../lib/links";
import { formatTaka, formatYen } from "../lib/money";
import { MAIN_SITE_ORIGIN } from "../platform/settings";

/**
 * The least a letter needs; the other request types here extend it, so shortId, gridOf and
 * trackingPage accept all of them.
 */
type ShopRequest = { orderId: string; productName: string };

/**
 * Eight characters are for people to read, in subjects and in the card: "abcdefghijkl" becomes
 * "abcdefgh". A shorter id stays whole. Links need the full id, so trackingPage doesn't use this.
 */
const shortId = ({ orderId }: ShopRequest): string => orderId.slice(0, 8);

/** The facts at the beginning of every letter about an older shop request. */
const gridOf = (request: ShopRequest, items: GridItem[]): string =>
  buildInfoGrid([
    { label: "ORDER ID", value: `#${escapeHtml(shortId(request))}` },
    { label: "PRODUCT", value: escapeHtml(request.productName) },
    ...items,
  ]);

/**
 * Readers open letters outside the site, so a bare path would lead nowhere. The path must bring
 * its own leading slash if the origin ends without one, since nothing is put between them.
 */
const onSite = (path: string): string => MAIN_SITE_ORIGIN + path;

/**
 * The id is encoded before it goes into the path, so that "a/b" becomes "a%2Fb" and stays one
 * segment.
 */
const trackingPage = ({ orderId }: ShopRequest): string =>
  onSite(olderPaths.shopTrackOrder(encodeURIComponent(orderId)));

/**
 * Gives a table row, not a block, so its result must land directly among the rows of a table. The
 * html is inserted as it is and must already be escaped.
 */
const row = (html: string): string => `<tr><td style="padding:0 28px">${html}</td></tr>`;

/**
 * The amounts are numbers and get their format in costTable. The two dates are finished text,
 * printed as the caller wrote them.
 */
type QuoteSent = ShopRequest & {
  exchangeRate: number;
  itemPriceJPY: number;
  itemPriceBDT: number;
  japanShippingJPY: number;
  japanShippingBDT: number;
  carrierFeeBDT: number;
  zemoraFeeBDT: number;
  zemoraFeePercent?: string;
  bdDeliveryBDT: number;
  customsBDT: number;
  /**
   * Printed as passed. Nothing here adds up the parts, so the caller must make them agree with it.
   */
  totalBDT: number;
  validUntil: string;
  estimatedDelivery: string;
  notes?: string;
};

/**
 * Returns three blocks in a row: the table of costs, the dark bar with the total, and the exchange
 * rate with any notes after it. They follow the grid within the same card.
 */
function costTable(quote: QuoteSent): string {
  // Labels go into the rows as HTML, hence the written-out &amp; and the escaped percentage; a new
  // label with text from a request must be escaped here. The third entry is the amount in yen,
  // given just for the costs that have one.
  const costs: [label: string, bdt: number, jpy?: number][] = [
    ["Item price", quote.itemPriceBDT, quote.itemPriceJPY],
    ["Japan shipping", quote.japanShippingBDT, quote.japanShippingJPY],
    ["Carrier fee (JP→BD)", quote.carrierFeeBDT],
    [`Zemora fee (${escapeHtml(quote.zemoraFeePercent)})`, quote.zemoraFeeBDT],
    ["BD delivery", quote.bdDeliveryBDT],
    ["Customs &amp; duties", quote.customsBDT],
  ];
  const { line, muted, ink } = LETTER_COLORS;
  // Styles stand on each cell because many mail programs ignore style sheets.
  const cell = `padding:8px 0;border-top:1px solid ${line};font-size:14px;line-height:20px`;
  // Builds on cell, so a change of padding or font there reaches the amounts as well. They must
  // not wrap, or a number could be split over two lines.
  const sum = `${cell};padding-left:8px;white-space:nowrap`;
  // Only a missing yen amount leaves the middle cell blank. An amount of 0 is still formatted and
  // shown, and the cell itself stays in each row to keep the three columns aligned.
  const rows = costs.map(
    ([label, bdt, jpy]) => `<tr>
  <td style="${cell}">${label}</td>
  <td align="right" style="${sum};color:${muted}">${jpy === undefined ? "" : formatYen(jpy)}</td>
  <td align="right" style="${sum};font-weight:600">${formatTaka(bdt)}</td>
</tr>`,
  );
  // Missing and empty notes both leave out the whole block, including its heading. Otherwise they
  // pass through escapeLines, as they may run over several lines.
  const notes = quote.notes
    ? `<div style="padding-top:8px;font-size:14px;line-height:21px"><b>Notes:</b> ${escapeLines(quote.notes)}</div>`
    : "";
  return `<table ${TABLE} style="margin-top:8px">${rows.join("")}</table>
<table ${TABLE} style="border-radius:10px;background:${ink};color:#FFFFFF"><tr>
  <td style="padding:14px 0 14px 14px;font-size:12px;font-weight:700;letter-spacing:.08em;white-space:nowrap">TOTAL</td>
  <td align="right" style="padding:14px 14px 14px 8px;font-size:24px;line-height:30px;font-weight:800;white-space:nowrap">${formatTaka(quote.totalBDT)}</td>
</tr></table>
<div style="padding-top:8px;font-size:12px;line-height:18px;color:${muted}">Exchange rate: 1 JPY = ${quote.exchangeRate} BDT</div>${notes}`;
}

/**
 * The optional fields may be missing or empty; the letter then uses a substitute or drops the row.
 */
type Delivered = ShopRequest & {
  deliveryAddress?: string;
  deliveryDistrict?: string;
  courierName?: string;
  trackingNumber?: string;
  deliveredDate: string;
};

type PaymentReceived = ShopRequest & {
  productLink: string;
  customerName: string;
  customerPhone: string;
  totalBDT: number;
  itemPriceJPY?: number;
  quoteSummary?: string;
};

/** Letters about older shop requests, each with one card of facts. */
export const EMAIL_TEMPLATES = {
  // The validity date appears three times, in the introduction, the card and the amber note, each
  // time from validUntil, so the three can't disagree. The customer accepts and pays on the
  // tracking page, where the button leads.
  shop_quote_sent: (quote: QuoteSent): Letter => ({
    subject: `Your Zemora Quote for Order #${shortId(quote)} is Ready`,
    html: buildTemplatePage({
      systemBadge: "PRICE QUOTE READY",
      badgeColor: "#4F46E5",
      headline: "Your quote\nis ready!",
      subheadline: `Here is the full cost breakdown for your order. This quote is valid until ${escapeHtml(quote.validUntil)}.`,
      infoCardContent:
        gridOf(quote, [
          { label: "EST. DELIVERY", value: escapeHtml(quote.estimatedDelivery) },
          { label: "VALID UNTIL", value: escapeHtml(quote.validUntil) },
        ]) + costTable(quote),
      extraContent: row(
        buildNoteBox(
          "amber",
          `<b>Customs &amp; duties</b> are variable — the customer is responsible for any customs duties at the Bangladesh border. This quote expires on ${escapeHtml(quote.validUntil)}.`,
        ) +
          `<div style="padding-top:16px;text-align:center">${buildPill({ href: CONTACT_INFO.bdWhatsAppHref, text: "💬 Have Questions?", ground: "#128C7E" })}</div>`,
      ),
      ctaUrl: trackingPage(quote),
      ctaText: "✅ Accept & Pay",
    }),
  }),

  // The method and the confirming team are fixed words; only the amount and the date come from the
  // request.
  shop_payment_confirmed: (
    request: ShopRequest & { totalBdt: number; confirmedDate: string },
  ): Letter => ({
    subject: `Payment Confirmed — Finding Your Traveler #${shortId(request)}`,
    html: buildTemplatePage({
      systemBadge: "PAYMENT CONFIRMED ✓",
      headline: "Payment received!\nFinding traveler...",
      subheadline:
        "Your bKash payment has been confirmed by our Dhaka team. We are now matching you with a verified Japan carrier.",
      infoCardContent: gridOf(request, [
        { label: "AMOUNT PAID", value: formatTaka(request.totalBdt) },
        { label: "PAYMENT METHOD", value: "bKash/Nagad" },
        { label: "CONFIRMED BY", value: "Zemora Dhaka Team" },
        { label: "CONFIRMED ON", value: escapeHtml(request.confirmedDate) },
      ]),
      ctaUrl: trackingPage(request),
      ctaText: "TRACK ORDER",
    }),
  }),

  shop_item_purchased: (request: ShopRequest & { travelerName: string }): Letter => ({
    subject: `Item Purchased in Japan! On its way 🇯🇵 #${shortId(request)}`,
    html: buildTemplatePage({
      systemBadge: "ITEM PURCHASED IN JAPAN",
      headline: "Your item has been\npurchased! 🛍️",
      subheadline:
        "Your carrier has purchased your item in Japan. It is now being prepared for transit to Bangladesh.",
      infoCardContent: gridOf(request, [
        { label: "PURCHASED BY", value: `${escapeHtml(request.travelerName)} in Japan` },
        { label: "STATUS", value: buildBadge("In Preparation", "transit") },
        { label: "NEXT STEP", value: "International transit" },
      ]),
      ctaUrl: trackingPage(request),
      ctaText: "TRACK ORDER",
    }),
  }),

  // The fallbacks use || so that an empty string counts as missing: a deliveryDistrict of "" shows
  // the country, and an estimatedDate of "" shows "TBD".
  shop_in_transit: (
    request: ShopRequest & {
      travelerName: string;
      deliveryDistrict?: string;
      estimatedDate?: string;
    },
  ): Letter => ({
    subject: `Your item is in transit! Japan → Bangladesh #${shortId(request)}`,
    html: buildTemplatePage({
      systemBadge: "IN TRANSIT 🇯🇵→🇧🇩",
      headline: "On its way to\nBangladesh!",
      subheadline:
        "Your item is currently in transit from Japan to Bangladesh. Your carrier is en route.",
      infoCardContent: gridOf(request, [
        { label: "CARRIER", value: escapeHtml(request.travelerName) },
        { label: "FROM", value: "Japan 🇯🇵" },
        { label: "TO", value: escapeHtml(request.deliveryDistrict || "Bangladesh 🇧🇩") },
        { label: "EST. ARRIVAL", value: escapeHtml(request.estimatedDate || "TBD") },
      ]),
      ctaUrl: trackingPage(request),
      ctaText: "TRACK ORDER",
    }),
  }),

  shop_delivered: (request: Delivered): Letter => {
    // The place is the full address, else the district, else "your address". With only the
    // district "Sylhet" and no tracking number, the card has five rows: two from gridOf, then
    // place, service and date. A tracking number adds a sixth before the date.
    const { deliveryAddress, deliveryDistrict, courierName, trackingNumber } = request;
    // Serves both the button and the link in the green note. After a delivery the button leads
    // back to the shop instead of the tracking page.
    const shop = onSite(olderPaths.shop);
    return {
      subject: `Delivered! Your item from Japan has arrived 🎉 #${shortId(request)}`,
      html: buildTemplatePage({
        systemBadge: "DELIVERED ✓",
        headline: "Your item has\narrived! 🎉",
        subheadline:
          "Your item has been successfully delivered to Bangladesh. Thank you for using Zemora!",
        infoCardContent: gridOf(request, [
          {
            label: "DELIVERED TO",
            value: escapeHtml(deliveryAddress || deliveryDistrict || "your address"),
          },
          { label: "DELIVERY SERVICE", value: escapeHtml(courierName || "RedX") },
          ...(trackingNumber ? [{ label: "TRACKING", value: escapeHtml(trackingNumber) }] : []),
          { label: "DELIVERED ON", value: escapeHtml(request.deliveredDate) },
        ]),
        extraContent: row(
          buildNoteBox(
            "green",
            `Thank you for using Zemora Shop! Shop again anytime at <a href="${shop}" style="color:inherit">${hostOf(shop)}${olderPaths.shop}</a> 🛍️`,
          ),
        ),
        ctaUrl: shop,
        ctaText: "SHOP AGAIN",
      }),
    };
  },

  // The reason is used twice, with different substitutes when it is empty: the introduction falls
  // back to a sentence about refunds, the REASON row to "N/A". The refund badge depends on paid
  // alone. The button opens the support chat, not the tracking page.
  shop_cancelled: (
    request: ShopRequest & { cancellationReason: string; cancelledBy: string; paid: boolean },
  ): Letter => ({
    subject: `Order Cancelled — #${shortId(request)} | Zemora Shop`,
    html: buildTemplatePage({
      systemBadge: "ORDER CANCELLED",
      badgeColor: "#EF4444",
      headline: "Your order has\nbeen cancelled",
      subheadline: escapeHtml(
        request.cancellationReason ||
          "Your order has been cancelled. If you paid, a refund will be processed within 3-5 business days.",
      ),
      infoCardContent: gridOf(request, [
        { label: "CANCELLED BY", value: escapeHtml(request.cancelledBy || "Zemora") },
        { label: "REASON", value: escapeHtml(request.cancellationReason || "N/A") },
        {
          label: "REFUND STATUS",
          value: request.paid ? buildBadge("Processing (3-5 days)", "pending") : "N/A",
        },
      ]),
      ctaUrl: CONTACT_INFO.bdWhatsAppHref,
      ctaText: "CONTACT SUPPORT",
    }),
  }),

  /** Sent to the team. */
  shop_admin_payment_received: (request: PaymentReceived): Letter => {
    // Without an itemPriceJPY, or with 0, the price row is left out; an empty quoteSummary
    // likewise drops its grey box.
    const { customerName, customerPhone, totalBDT, itemPriceJPY, quoteSummary } = request;
    // This is the visible text, kept as entered apart from escaping, so the team sees the link
    // even when it can't be clicked.
    const link = escapeHtml(request.productLink);
    // Only an address that safeHttpUrl returns becomes an href. It is escaped again there, because
    // a quote mark or & inside it would otherwise disturb the attribute. Without one, the box
    // shows the bare text.
    const url = safeHttpUrl(request.productLink);
    return {
      subject: `💰 Payment Received — Order #${shortId(request)} — Purchase Now`,
      html: buildTemplatePage({
        systemBadge: "PAYMENT RECEIVED",
        headline: "Payment in —\npurchase the item",
        subheadline: `${escapeHtml(customerName)} has paid. Purchase the item in Japan and move the order forward.`,
        infoCardContent:
          gridOf(request, [
            { label: "CUSTOMER", value: escapeHtml(customerName) },
            { label: "PHONE", value: escapeHtml(customerPhone) },
            { label: "AMOUNT PAID", value: formatTaka(totalBDT) },
            ...(itemPriceJPY ? [{ label: "ITEM PRICE", value: formatYen(itemPriceJPY) }] : []),
          ]) +
          (quoteSummary ? buildNoteBox("grey", escapeLines(quoteSummary)) : "") +
          buildNoteBox(
            "grey",
            url ? `<a href="${escapeHtml(url)}" style="color:inherit">${link}</a>` : link,
          ),
        ctaUrl: onSite(consolePaths.olderShopOrders),
        ctaText: "OPEN ADMIN PANEL",
      }),
    };
  },
};
