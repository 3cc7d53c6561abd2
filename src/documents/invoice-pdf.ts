/*
 * Draws an invoice as a PDF by running a fixed list of blocks down the page. Each block receives
 * the position where the one before it ended and returns where the next may start; an optional
 * block with nothing to show returns its position unchanged. The blocks share no state besides the
 * PDF itself. What several of them must agree on is decided once, in `advanceOf` and
 * `accountsToPay`. Some blocks also reserve room for the block after them, so their order matters.
 */
import { roundHalfUp } from "../lib/money";
import { formatNumber, sumOf } from "../lib/numbers";
import { type InvoiceData, type InvoiceLine, NO_INVOICE_LINES } from "./invoice-data";
import { drawLetterhead, drawPageFooters } from "./pdf/letterhead";
import { drawMoneyBoxes } from "./pdf/money-boxes";
import { drawOrderProgress } from "./pdf/order-progress";
import {
  createPdf,
  drawBox,
  ensureRoom,
  formatDeduction,
  formatPdfTaka,
  PAGE_WIDTH,
  PDF_COLORS,
  PDF_LAYOUT,
  type Pdf,
  type Rgb,
  RIGHT,
  STAMP_COLORS,
  TEXT_WIDTH,
} from "./pdf/page";
import { drawStamp } from "./pdf/stamp";
import { discountSum, drawSum, drawTotals, sum } from "./pdf/sums";
import { drawTable } from "./pdf/table";
import { drawMixedText, paragraphHeight, setTextStyle, writeParagraph } from "./pdf/text";
import { loadCanvasFonts } from "./pdf/text-image";

const { margin } = PDF_LAYOUT;
const { muted, mutedDark } = PDF_COLORS;

/** Draws one block of the invoice from `y`. Returns the position of the next block. */
type DrawBlock = (pdf: Pdf, y: number, invoice: InvoiceData) => number;

/** Returns the amount due now, if the invoice asks only for an advance. */
const advanceOf = ({ kind, advance }: InvoiceData) => (kind === "advance" ? advance : undefined);

/** Old order numbers begin like quotation numbers. */
const isQuotation = (ref: string): boolean => ref.startsWith("ZR-") && !ref.startsWith("ZR-ORD-");

/**
 * Returns the lower end of the stamp, 34 below `top`, or `top` itself when there is no stamp.
 * `drawBillTo` compares this with the end of its own text.
 */
function drawInvoiceStamp(pdf: Pdf, top: number, invoice: InvoiceData): number {
  const { stamp, moneyBoxes, stampDateLabel, dateLabel, amountDueBDT } = invoice;
  if (!stamp || moneyBoxes) return top;
  const color = STAMP_COLORS[stamp];
  const texts =
    stamp === "paid"
      ? { title: "PAID", sub: `Zemora · ${stampDateLabel || dateLabel}` }
      : { title: "PARTIALLY PAID", sub: `Due ${formatPdfTaka(amountDueBDT)}` };
  drawStamp(pdf, RIGHT - 32, top + 20, { ...texts, color, width: 50 });
  return top + 34;
}

/**
 * Fills two columns from the same `top`: the customer on the left, the reference, due date and
 * stamp on the right. `y` follows the left column.
 */
const drawBillTo: DrawBlock = (pdf, top, invoice) => {
  const { customer, orderRef, dueDateLabel } = invoice;
  // Lets the left column run from the margin to 10 mm past the middle of the page; longer texts
  // wrap.
  const maxWidthMm = PAGE_WIDTH / 2 - margin + 10;
  const small = { sizePt: 9, color: mutedDark, maxWidthMm };

  drawMixedText(pdf, "Bill To:", margin, top, { sizePt: 10, bold: true });
  // "ZR-20250114-4821" is labelled as a quotation, "ZR-ORD-1" as an order.
  const refLabel = isQuotation(orderRef) ? "Quotation #:" : "Order #:";
  drawMixedText(pdf, refLabel, RIGHT - 62, top, { sizePt: 10, bold: true });
  drawMixedText(pdf, orderRef, RIGHT, top, { sizePt: 10, align: "right" });

  let y = top + 6;
  // The due date shares its line with the customer's name, so `y` doesn't move.
  if (dueDateLabel) {
    const look = { sizePt: 9, color: muted, align: "right" } as const;
    drawMixedText(pdf, `Due: ${dueDateLabel}`, RIGHT, y, look);
  }
  const nameHeight = drawMixedText(pdf, customer.name || "—", margin, y, {
    sizePt: 10,
    maxWidthMm,
  });
  // A name that wraps pushes the rest down: a height of 9 moves `y` by 9.5, while a short name of
  // height 4 still takes the minimum of 5.
  y += Math.max(5, nameHeight + 0.5);
  const contacts = [
    customer.mobile && `Mobile: ${customer.mobile}`,
    customer.email && `Email: ${customer.email}`,
  ];
  for (const contact of contacts) {
    if (contact) y += Math.max(5, drawMixedText(pdf, contact, margin, y, small));
  }
  if (customer.address) {
    y += drawMixedText(pdf, `Address: ${customer.address}`, margin, y, { ...small, lineH: 4.5 });
  }
  // The next block starts below the longer column. With a short address the stamp decides, with a
  // long one the text does.
  return Math.max(y + 2, drawInvoiceStamp(pdf, top, invoice));
};

/** Returns the text of the label above the items. */
function paymentHeadline(invoice: InvoiceData): string {
  const { isPaid, amountPaidBDT, amountDueBDT } = invoice;
  const advance = advanceOf(invoice);
  if (isPaid) return "PAID IN FULL";
  if (advance) return `ADVANCE DUE NOW: ${formatPdfTaka(advance.amountBDT)}`;
  return `${amountPaidBDT > 0 ? "BALANCE" : "AMOUNT"} DUE: ${formatPdfTaka(amountDueBDT)}`;
}

const drawPaymentState: DrawBlock = (pdf, y, invoice) => {
  // An advance invoice keeps the label even with `moneyBoxes`, since the label names the sum to
  // pay now.
  if (invoice.moneyBoxes && !advanceOf(invoice)) return drawMoneyBoxes(pdf, y, invoice);
  const headline = paymentHeadline(invoice);
  const look = { sizePt: 9, bold: true, color: PDF_COLORS.white };
  // Must come before `getTextWidth`, because the width depends on the font and size in use.
  setTextStyle(pdf, look);
  // Leaves 6 on either side of the text, but keeps the label at least 62 wide: a text of 40 gives
  // 62, a text of 60 gives 72.
  const width = Math.max(62, pdf.getTextWidth(headline) + 12);
  const fill = invoice.isPaid ? PDF_COLORS.emerald : STAMP_COLORS.partial;
  drawBox(pdf, { y, width, height: 9, corner: 1.5 }, { fill });
  drawMixedText(pdf, headline, margin + width / 2, y + 5.7, { ...look, align: "center" });
  const status = `Status: ${invoice.paymentStatusLabel}`;
  drawMixedText(pdf, status, margin + width + 6, y + 5.7, { sizePt: 8.5, color: muted });
  return y + 17;
};

/**
 * The fixed widths add up to 94 (9 + 11 + 24 + 24 + 26), and the item's name takes the rest of
 * `TEXT_WIDTH`. Change the 94 together with any of them. `toRow` must return its cells in this
 * order.
 */
const ITEM_COLUMNS = [
  { title: "#", width: 9, align: "center" },
  { title: "Item", width: TEXT_WIDTH - 94 },
  { title: "Qty", width: 11, align: "center" },
  { title: "Unit (BDT)", width: 24, align: "right" },
  { title: "Delivery (BDT)", width: 24, align: "right" },
  { title: "Line Total", width: 26, align: "right", bold: true },
] as const;

/**
 * The detail goes into the same cell as the name, on a new line; `filter` avoids an empty line
 * when there is none.
 */
const toRow = (line: InvoiceLine, at: number): string[] => [
  String(at + 1),
  [line.name, line.detail].filter(Boolean).join("\n"),
  String(line.qty),
  formatPdfTaka(line.unitBDT),
  formatPdfTaka(line.deliveryBDT),
  formatPdfTaka(line.lineTotalBDT),
];

const drawItems: DrawBlock = (pdf, y, { items }) => {
  if (items.length === 0) return writeParagraph(pdf, NO_INVOICE_LINES, y + 2, { sizePt: 9 }) + 6;
  const end = drawTable(pdf, y, [...ITEM_COLUMNS], items.map(toRow), {
    inset: 2.2,
    rules: [200, 200, 200],
    head: { ground: PDF_COLORS.ink, color: PDF_COLORS.white },
  });
  return end + 8;
};

const drawInvoiceTotals: DrawBlock = (pdf, top, invoice) => {
  const { amountPaidBDT, amountDueBDT, moneyBoxes, rateJPY, grandTotalJPYRef } = invoice;
  // Also true for an invoice that is paid in full, as any amount above zero counts.
  const isPartlyPaid = amountPaidBDT > 0;
  // Includes 26 for the box of `drawAdvance`, which comes next and doesn't ask for room itself. An
  // advance invoice with an earlier payment thus asks for 52 + 14 + 26 = 92.
  const height = 52 + (isPartlyPaid ? 14 : 0) + (advanceOf(invoice) ? 26 : 0);
  const sums = [
    sum("Subtotal", invoice.subtotalBDT),
    sum("Delivery", invoice.deliveryBDT),
    ...discountSum(invoice.discountBDT),
  ];
  let y = drawTotals(pdf, ensureRoom(pdf, top, height), sums, invoice.grandTotalBDT) + 11;
  // With `moneyBoxes` both lines appear even when nothing has been paid.
  if (isPartlyPaid || moneyBoxes) {
    const paid = { label: "Paid", amount: formatDeduction(amountPaidBDT) };
    // At zero or below, the line reads just "Balance" and loses the colour of a debt.
    const isDue = amountDueBDT > 0;
    const balance = sum(isDue ? "Balance due" : "Balance", amountDueBDT);
    const balanceColor: Rgb = isDue ? STAMP_COLORS.due : PDF_COLORS.ink;
    y = drawSum(pdf, y, paid, { sizePt: 10.5, bold: true, color: STAMP_COLORS.paid });
    y = drawSum(pdf, y, balance, { sizePt: 11.5, bold: true, color: balanceColor });
  }
  // The approximate Yen line needs both values; a zero in either leaves it out.
  if (rateJPY && grandTotalJPYRef) {
    const yen = formatNumber(roundHalfUp(grandTotalJPYRef));
    const text = `(approx. JPY ${yen} at 1 JPY = ${rateJPY} BDT)`;
    drawMixedText(pdf, text, RIGHT, y, { sizePt: 8, color: muted, align: "right" });
    y += 6;
  }
  return y;
};

const BROWN: Rgb = [146, 64, 14];
const CREAM: Rgb = [255, 251, 235];

const drawAdvance: DrawBlock = (pdf, top, invoice) => {
  const advance = advanceOf(invoice);
  if (!advance) return top;
  const y = top + 2;
  drawBox(pdf, { y, height: 20, corner: 2 }, { fill: CREAM, border: STAMP_COLORS.partial });
  // A missing or zero percentage is left out; 30 gives " (30%)".
  const share = advance.pct ? ` (${advance.pct}%)` : "";
  const rows = [
    [`Advance to pay now${share}:`, advance.amountBDT, { sizePt: 10, bold: true, color: BROWN }],
    [
      "Balance after the advance (pay before delivery):",
      advance.balanceBDT,
      { sizePt: 9, color: mutedDark },
    ],
  ] as const;
  // The two lines stand 8 and 15 below the top of the box, which is 20 high.
  rows.forEach(([label, amountBdt, look], at) => {
    const line = y + 8 + 7 * at;
    drawMixedText(pdf, label, margin + 5, line, look);
    drawMixedText(pdf, formatPdfTaka(amountBdt), RIGHT - 5, line, { ...look, align: "right" });
  });
  return y + 28;
};

/**
 * The fixed widths add up to 90, and the reference takes the rest; the rows in `drawPayments`
 * follow this order.
 */
const PAYMENT_COLUMNS = [
  { title: "Date", width: 28 },
  { title: "Method", width: 32 },
  { title: "Reference", width: TEXT_WIDTH - 90 },
  { title: "Amount", width: 30, align: "right", bold: true },
] as const;

const drawPayments: DrawBlock = (pdf, top, { payments = [] }) => {
  if (payments.length === 0) return top;
  // Asks for room for more than the heading, so that it doesn't stand alone at the end of a page.
  const y = ensureRoom(pdf, top, 22);
  drawMixedText(pdf, "Payments received", margin, y, { sizePt: 9, bold: true });
  // A negative amount, such as -500, loses its sign here because `formatDeduction` is given the
  // size of a deduction, as in the totals.
  const rows = payments.map(({ dateLabel, methodLabel, ref, amountBDT }) => [
    dateLabel || "—",
    methodLabel,
    ref || "—",
    amountBDT < 0 ? formatDeduction(-amountBDT) : formatPdfTaka(amountBDT),
  ]);
  const end = drawTable(pdf, y + 2, [...PAYMENT_COLUMNS], rows, {
    inset: 1.8,
    rules: [210, 210, 210],
    head: { ground: [243, 244, 246], color: PDF_COLORS.sum },
  });
  return end + 7;
};

const BILLING_NOTE =
  "This invoice reflects Zemora's confirmed order total. Any provisional charge (Bangladesh customs, oversize/overweight handling) is confirmed at the time it applies. Contact us immediately with any billing question.";

/** Notes up to this height stay together on one page. */
const NOTES_KEPT_TOGETHER = 40;

/**
 * Used by both `drawNotes` and `drawHowToPay`. They must ask for the same height, or the
 * instructions could move to a new page although the notes had kept room for them.
 */
const HOW_TO_PAY_HEIGHT = 22;

/** Returns the accounts to pay to; null when the invoice asks for no payment. */
function accountsToPay({ isPaid, moneyBoxes, paymentInstructions }: InvoiceData) {
  const { bkashNumber, bank } = paymentInstructions;
  // A bank without an account number doesn't count as known.
  const isKnown = Boolean(bkashNumber || bank?.accountNumber);
  // An unpaid invoice without known accounts gets no instructions if it has `moneyBoxes`;
  // otherwise `isKnown` is false and the customer is told to ask for the details.
  return isPaid || (moneyBoxes && !isKnown) ? null : { bkashNumber, bank, isKnown };
}

const drawNotes: DrawBlock = (pdf, top, invoice) => {
  const { notes, generatedLabel } = invoice;
  const small = { sizePt: 8, color: muted };
  // Drops the paragraphs without text, so they leave no gap either.
  const paragraphs = [
    { text: BILLING_NOTE, look: small },
    { text: notes && `Note: ${notes}`, look: { ...small, italic: true } },
    { text: generatedLabel, look: { ...small, sizePt: 7.5 } },
  ].flatMap(({ text, look }) => (text ? [{ text, look }] : []));
  // Counts a gap of 3 after each paragraph and takes the last one off: heights of 12, 4 and 3 give
  // 28 - 3 = 25.
  const height = sumOf(paragraphs, ({ text, look }) => paragraphHeight(pdf, text, look) + 3) - 3;
  // Keeps the notes on the same page as the payment instructions that follow.
  const together = height + 3 + (accountsToPay(invoice) ? HOW_TO_PAY_HEIGHT : 0);
  // Notes of height 25 before payment instructions ask for 25 + 3 + 22 = 50. Notes of height 45
  // ask for just 10, so they start on the current page if a little room is left.
  const start = ensureRoom(pdf, top, height > NOTES_KEPT_TOGETHER ? 10 : together);
  return paragraphs.reduce((y, { text, look }) => writeParagraph(pdf, text, y, look) + 3, start);
};

const drawHowToPay: DrawBlock = (pdf, top, invoice) => {
  const accounts = accountsToPay(invoice);
  if (!accounts) return top;

  const { bkashNumber, bank, isKnown } = accounts;
  const look = { sizePt: 8.5, color: mutedDark, lineH: 4.5 };
  let y = ensureRoom(pdf, top, HOW_TO_PAY_HEIGHT);
  drawMixedText(pdf, "How to pay:", margin, y, { sizePt: 9, bold: true });
  y += 5;
  if (bkashNumber) {
    y = writeParagraph(pdf, `bKash / Nagad (Send Money): ${bkashNumber}`, y, look);
  }
  if (bank?.accountNumber) {
    const { bankName, accountName, accountNumber, branch } = bank;
    // Blank parts are removed first, so no separator stands next to another.
    const account = [bankName, accountName, `A/C ${accountNumber}`, branch].filter(Boolean);
    y = writeParagraph(pdf, `Bank transfer: ${account.join(" · ")}`, y, look);
  }
  if (!isKnown) {
    const text = "Contact Zemora for bKash/Nagad/Bank transfer details.";
    y = writeParagraph(pdf, text, y, look);
  }
  const reference = `Please write ${invoice.invoiceNumber} as the reference and send us the TrxID.`;
  return writeParagraph(pdf, reference, y + 1, { sizePt: 8, color: muted });
};

/**
 * The order here is the order on the page. `drawAdvance` must directly follow the totals, and
 * `drawHowToPay` the notes, because the earlier block reserves the room.
 */
const BLOCKS: DrawBlock[] = [
  drawBillTo,
  drawPaymentState,
  drawItems,
  drawInvoiceTotals,
  drawAdvance,
  drawOrderProgress,
  drawPayments,
  drawNotes,
  drawHowToPay,
];

/** Draws an invoice. It calculates nothing: all amounts come from `invoice`. */
export async function generateInvoicePdf(invoice: InvoiceData): Promise<Pdf> {
  // Fonts must be ready before the first block, since the blocks draw synchronously and can't wait
  // for them.
  const [pdf] = await Promise.all([createPdf(), loadCanvasFonts(invoice)]);
  const { invoiceNumber, dateLabel } = invoice;
  const titleRight = advanceOf(invoice) ? "ADVANCE INVOICE" : "INVOICE";
  const top = drawLetterhead(pdf, { titleRight, docNumber: invoiceNumber, dateLabel });
  BLOCKS.reduce((y, draw) => draw(pdf, y, invoice), top);
  // Comes after the blocks, when the number of pages is settled.
  drawPageFooters(pdf, { docNumber: invoiceNumber });
  return pdf;
}
