/*
 * Draws an order's steps as a row of dots with labels and dates. The block may move to a new page,
 * so the caller must continue from the returned position. Without steps, it draws nothing and
 * returns `top` unchanged.
 */
import type { InvoiceData } from "../invoice-data";
import {
  drawRule,
  ensureRoom,
  PDF_COLORS,
  PDF_LAYOUT,
  type Pdf,
  STAMP_COLORS,
  TEXT_WIDTH,
} from "./page";
import { drawMixedText, setTextStyle } from "./text";

const DOT = 2.2;

/** Draws the order's progress: connected dots, one per step. */
export function drawOrderProgress(
  pdf: Pdf,
  top: number,
  { progress: steps = [], deliveredLabel }: InvoiceData,
): number {
  if (steps.length === 0) return top;
  const green = STAMP_COLORS.paid;
  const { lineGray, white, muted, ink } = PDF_COLORS;
  // From the heading to the dates, the block takes 14.6 plus 3.2 per label line, so labels of up
  // to four lines fit into 28.
  let y = ensureRoom(pdf, top + 2, 28);
  const heading = deliveredLabel
    ? `Order progress — delivered ${deliveredLabel}`
    : "Order progress";
  drawMixedText(pdf, heading, PDF_LAYOUT.margin, y, { sizePt: 9, bold: true });
  y += 7;

  // Five steps get 35.6 each, with the first dot at 16 + 17.8 = 33.8.
  const column = TEXT_WIDTH / steps.length;
  const centerOf = (at: number) => PDF_LAYOUT.margin + column * (at + 0.5);
  const align = "center";
  let end = y;
  steps.forEach(({ label, dateLabel, done, current }, at) => {
    const x = centerOf(at);
    const next = steps[at + 1];
    if (next) {
      const ends = { from: x + DOT + 0.2, to: centerOf(at + 1) - DOT - 0.2 };
      // The line takes its colour from the step it leads to, so green ends at the last step done.
      drawRule(pdf, y, { ...ends, width: 0.8, color: next.done ? green : lineGray });
    }
    pdf.setFillColor(...(done ? green : white));
    pdf.setDrawColor(...(done ? green : lineGray));
    pdf.setLineWidth(0.6);
    pdf.circle(x, y, DOT, done ? "F" : "FD");
    if (done && current) {
      pdf.setLineWidth(0.4);
      pdf.circle(x, y, 3.4, "D");
    }

    const look = { sizePt: 7.5, bold: current, color: done ? ink : muted };
    // Splitting measures with the current font, so the style must be set before it.
    setTextStyle(pdf, look);
    const lines: string[] = pdf.splitTextToSize(label, column - 2);
    lines.forEach((line, row) => {
      drawMixedText(pdf, line, x, y + 7 + 3.2 * row, { ...look, align });
    });
    const date = done ? dateLabel || "Done" : "Not yet";
    const below = y + 7.6 + 3.2 * lines.length;
    drawMixedText(pdf, date, x, below, { sizePt: 7, color: muted, align });
    // Labels differ in their number of lines, so the lowest date decides where the block ends.
    end = Math.max(end, below);
  });
  return end + 8;
}
