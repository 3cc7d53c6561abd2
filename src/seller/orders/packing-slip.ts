/*
 * Builds the packing slip of a parcel as one HTML string with its own styles, and writes it into a
 * new window. The first order gives the reference and the receiver, each order adds a table row,
 * and the payment box is either a sum to collect or a warning not to collect. The page is put
 * together from plain strings, which escape nothing by themselves, so a text that somebody typed
 * has to go through `escapeHtml` before it is inserted.
 */
import bengaliFont from "../../base/fonts/noto-sans-bengali.woff2?url";
import takaFont from "../../base/fonts/taka-sign.woff2?url";
import { escapeHtml } from "../../documents/email-blocks";
import { formatDhakaDate } from "../../lib/dhaka-dates";
import { formatTakaRounded as taka } from "../../lib/money";
import { sumOf } from "../../lib/numbers";
import type { Order } from "../../order/order";
import { orderShortRef } from "../../order/order-ref";
import { isCodOrder } from "../../order/payment-methods";
import { OPERATOR_DETAILS } from "../../platform/operator";
import { PRODUCT_DOMAIN } from "../../platform/settings";
import { receiverOf } from "./buyer-contact";
import { codSummary, type Parcel } from "./parcel";

/** The print window doesn't load the site's fonts, and not every system font has "৳". */
const FONTS = [
  [bengaliFont, "U+0951-0952, U+0964-0965, U+0980-09F2, U+09F4-09FE, U+200C-200D, U+25CC"],
  [takaFont, "U+09F3"],
].map(
  ([url, letters]) => `
  @font-face { font-family: "Noto Sans Bengali"; font-weight: 100 900; src: url("${url}") format("woff2");
    unicode-range: ${letters}; }`,
);

/**
 * The order of the rules matters. A media query adds no weight to a selector, so the small sizes
 * for label printers win only because they stand after the base rules. The font faces come first.
 * The Bengali ranges leave out U+09F3, so "৳" is taken from the second font under the same family
 * name.
 */
const STYLE = `${FONTS.join("")}
  * { box-sizing: border-box; }
  body { margin: 0; padding: 24px 16px; background: #fff; color: #111; overflow-wrap: anywhere;
    font: 15px/1.45 Helvetica, Arial, "Noto Sans Bengali", sans-serif; }
  .bar { max-width: 560px; margin: 0 auto 16px; text-align: right; }
  .bar button { min-height: 44px; padding: 0 20px; border: 0; border-radius: 10px; background: #111;
    color: #fff; font: inherit; font-weight: 700; }
  .slip { max-width: 560px; margin: 0 auto; padding: 20px; border: 3px solid #111; }
  .top { display: flex; justify-content: space-between; align-items: flex-start; gap: 16px; }
  .brand { font-size: 28px; font-weight: 900; line-height: 1; }
  .small { color: #555; font-size: 12px; }
  .ref { padding: 6px 10px; border: 2px dashed #111; font: 700 22px/1.2 monospace; white-space: nowrap; }
  h2 { margin: 18px 0 6px; font-size: 12px; letter-spacing: .08em; text-transform: uppercase; }
  .box { padding: 10px 12px; border: 1px solid #111; font-size: 17px; white-space: pre-line; }
  table { width: 100%; border-collapse: collapse; }
  th, td { padding: 8px; border: 1px solid #111; text-align: left; vertical-align: top; }
  th { font-size: 12px; }
  .count { width: 64px; text-align: center; }
  td.count { font-size: 22px; font-weight: 700; }
  .pay { margin-top: 18px; padding: 10px 12px; border: 2px solid #111; text-align: center;
    font-weight: 700; }
  .cash { padding: 14px 12px; border-width: 5px; font-size: 21px; }
  .sum { white-space: nowrap; }
  .cash div { font-size: 14px; font-weight: 400; }
  .note { margin-top: 18px; padding: 10px 12px; background: #eee; white-space: pre-line;
    -webkit-print-color-adjust: exact; print-color-adjust: exact; }
  footer { margin-top: 18px; color: #555; font-size: 12px; text-align: center; }
  .top, .pay, footer, tr { break-inside: avoid; }
  h2 { break-after: avoid; }
  @page { margin: 8mm; }
  @media print {
    body { padding: 0; }
    .bar { display: none; }
    .slip { -webkit-box-decoration-break: clone; box-decoration-break: clone; }
  }
  /* The small sheets of label printers. */
  @media print and (max-width: 12cm) {
    body { font-size: 12px; }
    .slip { padding: 10px; border-width: 2px; }
    .brand { font-size: 20px; }
    .ref { font-size: 15px; }
    .box { padding: 6px 8px; font-size: 14px; }
    th, td { padding: 4px 6px; }
    h2, .pay, .note, footer { margin-top: 8px; }
    .pay { padding: 6px 8px; }
    .cash { border-width: 4px; font-size: 16px; }
    .cash div { font-size: 11px; }
    .small, footer, h2 { font-size: 10px; }
  }`;

/**
 * The option gets its own line only if the title doesn't contain it already. "T-shirt (Red / M)"
 * with the variant "Red / M" stays as it is, while "Kettle" with the same variant gets "Option:
 * Red / M" below it. The comparison is exact, so a difference in case counts as different.
 */
function itemCell({ itemTitle, variantLabel }: Order): string {
  const option =
    variantLabel && !itemTitle.includes(variantLabel)
      ? `<br><span class="small">Option: ${escapeHtml(variantLabel)}</span>`
      : "";
  // Only the title is escaped here. `option` is markup whose text has been escaped above, and a
  // second pass would print its tags as letters.
  return escapeHtml(itemTitle) + option;
}

/**
 * A quantity of 0 is printed as 1, so a row never asks for zero pieces.
 */
const itemRow = (order: Order): string =>
  `<tr><td>${itemCell(order)}</td><td class="count">${Math.max(1, order.quantity)}</td></tr>`;

/**
 * Chooses the box by what `codSummary` returns: null means that there is no cash to collect and
 * gives the warning, a summary gives the sum. It inserts only fixed words and formatted amounts,
 * which is why nothing is escaped here.
 */
function paymentBox(parcel: Parcel): string {
  const cash = codSummary(...parcel);
  if (!cash) {
    // An auction's winner may pay the courier, as the lot says.
    const isFeeDue = parcel[0].kind === "auction" && !parcel[0].japanSale;
    // The first order decides for the whole parcel. "CASH (COD ৳0)" would forbid the courier to
    // take even the delivery fee, so an auction's winner gets the softer limit. A sale from Japan
    // keeps the strict one, as its parcel goes to the Zemora office there.
    const limit = isFeeDue ? "MORE THAN THE DELIVERY FEE" : "CASH (COD ৳0)";
    return `<div class="pay">PREPAID TO ZEMORA — COURIER MUST NOT COLLECT ${limit}</div>`;
  }
  // Counts the fees of cash-on-delivery orders only. With a fee of ৳80 on one such order and none
  // on the other, the slip says "(includes ৳80 delivery)"; with a sum of 0 the whole bracket is
  // dropped.
  const deliveryBdt = sumOf(parcel.filter(isCodOrder), ({ deliveryFeeBdt }) => deliveryFeeBdt);
  const delivery = deliveryBdt ? ` (includes ${taka(deliveryBdt)} delivery)` : "";
  return `<div class="pay cash">CASH ON DELIVERY — <span class="sum">COLLECT ${taka(cash.collectBdt)}</span>
<div>Courier: collect exactly this amount from the buyer${delivery}.</div></div>`;
}

/** The packing slip of a parcel as a complete HTML document. */
export function buildPackingSlipHtml(parcel: Parcel, storeName: string, now: number): string {
  // Relies on a parcel having at least one order. The others add their rows, notes and amounts,
  // but not a second address or reference.
  const [order] = parcel;
  const ref = orderShortRef(order.id);
  // Don't read the buyer's fields directly here: for a sale from Japan `receiverOf` gives the
  // office instead, and the buyer's name, phone and address must stay off that slip.
  const to = receiverOf(order);
  // Trimming comes before the fallback, so a name of one blank is printed as "—" and not as an
  // empty line. Line breaks inside the address survive, because `.box` is set to `pre-line`.
  const [name, phone, address] = [to.name, to.phone, to.address].map(
    (text) => escapeHtml(text.trim()) || "—",
  );
  // Orders of one checkout can carry the same note, and the Set keeps it from being printed twice.
  // The notes "Ring", "Ring" and an empty one become a single "Ring"; different notes get a line
  // each.
  const notes = [...new Set(parcel.map(({ buyerNote }) => buyerNote))].filter(Boolean).join("\n");
  // Without notes the `&&` passes on the empty result, and no grey box appears.
  const note = notes && `<div class="note"><b>Buyer note:</b> ${escapeHtml(notes)}</div>`;
  return `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>Packing slip ${ref}</title>
<style>${STYLE}</style>
</head>
<body>
<div class="bar"><button type="button" onclick="print()">Print packing slip</button></div>
<div class="slip">
<div class="top">
<div><div class="brand">Zemora</div><div class="small">Packing slip · ${formatDhakaDate(now)}</div></div>
<div class="ref">${escapeHtml(ref)}</div>
</div>
<h2>Ship to</h2>
<div class="box"><b>${name}</b><br>📞 ${phone}<br>${address}</div>
<h2>Items</h2>
<table>
<thead><tr><th>Item</th><th class="count">Qty</th></tr></thead>
<tbody>${parcel.map(itemRow).join("")}</tbody>
</table>
${paymentBox(parcel)}
${note}
<footer>From: ${escapeHtml(storeName || "Zemora seller")} via Zemora · ${escapeHtml(PRODUCT_DOMAIN)}<br>
Problem with this parcel? WhatsApp Zemora ${escapeHtml(OPERATOR_DETAILS.supportPhone)} with the order number above.</footer>
</div>
</body>
</html>`;
}

/** Opens the packing slip in a new window; the browser may block it. */
export function openPackingSlip(parcel: Parcel, storeName: string, now: number): void {
  // A blocked window is null, and the `?.` on the next two lines then skips the writing instead of
  // throwing.
  const slip = window.open("", "_blank", "width=720,height=900");
  slip?.document.write(buildPackingSlipHtml(parcel, storeName, now));
  // After `write` the document still waits for more input. Closing it ends the parsing, so the new
  // page counts as loaded.
  slip?.document.close();
}
