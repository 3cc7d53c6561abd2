/*
 * Draws an invoice's paid and due amounts side by side and, if there is a delivery label, a badge
 * below them. It returns the position for what follows, but never starts a new page, so the caller
 * must provide the room.
 */
import type { InvoiceData } from "../invoice-data";
import {
  drawBox,
  formatPdfTaka,
  PDF_COLORS,
  PDF_LAYOUT,
  type Pdf,
  type Rgb,
  STAMP_COLORS,
  TEXT_WIDTH,
} from "./page";
import { drawMixedText, setTextStyle } from "./text";

const GREEN_GROUND: Rgb = [240, 253, 244];
const RED_GROUND: Rgb = [254, 242, 242];

const GAP = 6;
/**
 * Two boxes and the gap fill the text width: (178 − 6) / 2 = 86.
 */
const WIDTH = (TEXT_WIDTH - GAP) / 2;

type MoneyBox = { label: string; amountBdt: number; caption: string; isDue?: boolean };

function drawMoneyBox(pdf: Pdf, x: number, y: number, box: MoneyBox): void {
  const color = box.isDue ? STAMP_COLORS.due : STAMP_COLORS.paid;
  const fill = box.isDue ? RED_GROUND : GREEN_GROUND;
  drawBox(pdf, { x, y, width: WIDTH, height: 19, corner: 2 }, { fill, border: color, line: 0.6 });
  drawMixedText(pdf, box.label.toUpperCase(), x + 5, y + 6, { sizePt: 8.5, bold: true, color });
  drawMixedText(pdf, formatPdfTaka(box.amountBdt), x + 5, y + 14.5, {
    sizePt: 16,
    bold: true,
    color,
  });
  drawMixedText(pdf, box.caption, x + WIDTH - 5, y + 6, { sizePt: 7.5, color, align: "right" });
}

/** Draws the paid and due amounts in two boxes, with the delivery date below. */
export function drawMoneyBoxes(pdf: Pdf, top: number, invoice: InvoiceData): number {
  // The captions depend on the amounts. With 500 paid and 750 due, they are "Received" and the
  // payment status; with nothing paid or due on an unpaid order, they are the payment status and
  // "Nothing to pay".
  const { amountPaidBDT, amountDueBDT, isPaid, paymentStatusLabel, deliveredLabel } = invoice;
  const isDue = amountDueBDT > 0;
  // Nothing is due although it isn't paid, so the order was cancelled or refunded.
  const notPaid = isDue ? "Nothing yet" : paymentStatusLabel;
  const received = amountPaidBDT > 0 ? "Received" : notPaid;
  const { margin } = PDF_LAYOUT;
  drawMoneyBox(pdf, margin, top, {
    label: "Amount paid",
    amountBdt: amountPaidBDT,
    caption: isPaid ? "Paid in full" : received,
  });
  drawMoneyBox(pdf, margin + WIDTH + GAP, top, {
    label: "Amount due",
    amountBdt: Math.max(0, amountDueBDT),
    caption: isDue ? paymentStatusLabel : "Nothing to pay",
    isDue,
  });

  let y = top + 23;
  if (deliveredLabel) {
    const look = { sizePt: 9, bold: true, color: PDF_COLORS.white };
    const text = `DELIVERED  ${deliveredLabel}`;
    // The width is measured in the current font, so the style has to be set first. The added 10 is
    // a padding of 5 on either side.
    setTextStyle(pdf, look);
    const width = pdf.getTextWidth(text) + 10;
    drawBox(pdf, { y, width, height: 8, corner: 1.5 }, { fill: PDF_COLORS.emerald });
    drawMixedText(pdf, text, margin + 5, y + 5.4, look);
    y += 8;
  }
  // Gives `top` + 27 without the badge and `top` + 35 with it.
  return y + 4;
}
