/*
 * Draws a payment receipt as one centred column: letterhead, stamp, amount, a list of details
 * between two rules, thanks and an optional note. A single y moves down the page, by fixed steps
 * and by the height of each detail row. The balance decides both the stamp and the wording of the
 * thanks.
 */
import { PRODUCT_DOMAIN } from "../platform/settings";
import { drawLetterhead, drawPageFooters } from "./pdf/letterhead";
import {
  createPdf,
  drawRule,
  formatPdfTaka,
  PAGE_WIDTH,
  PDF_COLORS,
  type Pdf,
  STAMP_COLORS,
} from "./pdf/page";
import { drawStamp } from "./pdf/stamp";
import { drawMixedText } from "./pdf/text";
import { loadCanvasFonts } from "./pdf/text-image";

/** The content of a payment receipt: final texts, and amounts in whole Taka. */
export type ReceiptData = {
  receiptNumber: string;
  orderRef: string;
  dateLabel: string;
  customer: { name: string; mobile: string };
  amountPaidBDT: number;
  paymentMethodLabel: string;
  transactionRef?: string;
  /** The purpose of the payment. */
  summaryLabel: string;
  notes?: string;
  /** The state of the whole bill, including this payment. */
  totals?: { grandTotalBDT: number; paidToDateBDT: number; balanceBDT: number };
};

export const receiptFileName = (receiptNumber: string): string =>
  `Zemora-Receipt-${receiptNumber}.pdf`;

const CENTER = PAGE_WIDTH / 2;
const LEFT = CENTER - 60;
const RIGHT = CENTER + 60;

function detailsOf(receipt: ReceiptData): [label: string, value: string][] {
  const { totals, transactionRef } = receipt;
  return [
    ["Order #", receipt.orderRef],
    ["Paid By", receipt.customer.name],
    ["Mobile", receipt.customer.mobile],
    ["Payment Method", receipt.paymentMethodLabel],
    ...(transactionRef ? ([["Transaction Ref", transactionRef]] as [string, string][]) : []),
    ["Payment Date", receipt.dateLabel],
    ["Covers", receipt.summaryLabel],
    ...(totals ? totalsOf(totals) : []),
  ];
}

/**
 * An overpaid bill shows no negative amount: a balance of -500 is printed as "Balance" with 0,
 * while 500 is printed as "Balance due".
 */
const totalsOf = ({
  grandTotalBDT,
  paidToDateBDT,
  balanceBDT,
}: NonNullable<ReceiptData["totals"]>): [label: string, value: string][] => [
  ["Order total", formatPdfTaka(grandTotalBDT)],
  ["Paid so far (with this)", formatPdfTaka(paidToDateBDT)],
  [balanceBDT > 0 ? "Balance due" : "Balance", formatPdfTaka(Math.max(0, balanceBDT))],
];

/** Draws a payment receipt on one page. */
export async function generateReceiptPdf(receipt: ReceiptData): Promise<Pdf> {
  const [pdf] = await Promise.all([createPdf(), loadCanvasFonts(receipt)]);
  const { receiptNumber, dateLabel, amountPaidBDT, totals, notes } = receipt;
  const { muted, ink, emerald } = PDF_COLORS;
  // Without totals the balance counts as 0, so the receipt is stamped "PAID", as it is for an
  // overpaid bill.
  const balance = Math.max(0, totals?.balanceBDT ?? 0);
  const align = "center";
  const head = { titleRight: "PAYMENT RECEIPT", docNumber: receiptNumber, dateLabel };
  let y = drawLetterhead(pdf, head) + 4;

  // drawStamp has no picture fallback for letters that the standard font lacks, so both texts,
  // including dateLabel, must do without them.
  const stamp =
    balance === 0
      ? { title: "PAID", sub: `Zemora · ${dateLabel}`, color: STAMP_COLORS.paid }
      : {
          title: "RECEIVED",
          sub: `Balance ${formatPdfTaka(balance)}`,
          color: STAMP_COLORS.partial,
        };
  // The frame is 22 high, so its centre lies 11 below y. With "PAID" it is 54 wide, and turned by
  // 8 degrees it reaches 27 · sin 8° + 11 · cos 8°, about 14.7, below the centre. It thus ends
  // near y + 25.7, above the next text at y + 34.
  drawStamp(pdf, CENTER, y + 11, { ...stamp, angle: 8, width: 54 });

  y += 34;
  drawMixedText(pdf, "AMOUNT PAID", CENTER, y, { sizePt: 11, bold: true, color: muted, align });
  y += 9;
  drawMixedText(pdf, formatPdfTaka(amountPaidBDT), CENTER, y, { sizePt: 26, bold: true, align });
  y += 12;

  drawRule(pdf, y, { from: LEFT, to: RIGHT });
  y += 7;
  for (const [label, value] of detailsOf(receipt)) {
    drawMixedText(pdf, label, LEFT, y, { sizePt: 9, color: muted });
    const look = { sizePt: 9, bold: true, color: ink, maxWidthMm: 80, align: "right" } as const;
    // A value on one line takes 7; one that wraps at 80 mm takes its own height plus 2.7, so the
    // next row can't overlap it.
    y += Math.max(7, drawMixedText(pdf, value, RIGHT, y, look) + 2.7);
  }
  y += 2;
  drawRule(pdf, y, { from: LEFT, to: RIGHT });

  y += 14;
  const thanks =
    balance === 0 ? "Payment received — thank you!" : "Part payment received — thank you!";
  drawMixedText(pdf, thanks, CENTER, y, { sizePt: 11, bold: true, color: emerald, align });
  y += 10;
  if (notes) {
    // In a separate object the type of align widens to string, which drawMixedText doesn't accept,
    // hence the cast below.
    const look = { sizePt: 8.5, italic: true, color: muted, maxWidthMm: 138, lineH: 4, align };
    drawMixedText(pdf, `Note: ${notes}`, CENTER, y, look as Parameters<typeof drawMixedText>[4]);
  }

  drawPageFooters(pdf, { thankYouLine: `Keep this receipt for your records — ${PRODUCT_DOMAIN}` });
  return pdf;
}
