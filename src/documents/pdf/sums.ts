import {
  drawBox,
  drawRule,
  formatDeduction,
  formatPdfTaka,
  PDF_COLORS,
  type Pdf,
  RIGHT,
} from "./page";
import { drawMixedText, setTextStyle } from "./text";

const LABELS = RIGHT - 74;
const AMOUNTS = RIGHT - 3;

type Sum = {
  label: string;
  /** The amount as printed. */
  amount: string;
};

export const sum = (label: string, amountBdt: number): Sum => ({
  label,
  amount: amountBdt < 0 ? formatDeduction(-amountBdt) : formatPdfTaka(amountBdt),
});

/** Returns the row for a discount, or for a surcharge when negative; none for 0. */
export const discountSum = (discountBdt: number, label = "Discount"): Sum[] => {
  if (discountBdt === 0) return [];
  return [discountBdt > 0 ? sum(label, -discountBdt) : sum("Additional Charge", -discountBdt)];
};

type SumLook = Omit<Parameters<typeof drawMixedText>[4], "align" | "maxWidthMm">;

const SUM_LOOK: SumLook = { sizePt: 9.5, color: PDF_COLORS.sum };

const GAP = 4;

/**
 * Draws one row of the totals on the right. Long labels wrap. Returns the position of the next
 * row.
 */
export function drawSum(pdf: Pdf, y: number, { label, amount }: Sum, look = SUM_LOOK): number {
  setTextStyle(pdf, look);
  const maxWidthMm = AMOUNTS - LABELS - pdf.getTextWidth(amount) - GAP;
  const height = drawMixedText(pdf, label, LABELS, y, { ...look, maxWidthMm });
  drawMixedText(pdf, amount, AMOUNTS, y, { ...look, align: "right" });
  return y + Math.max(6, height + 1.5);
}

/** Draws the totals with the dark bar below them. Returns the position of the bar's text. */
export function drawTotals(pdf: Pdf, y: number, sums: Sum[], grandTotalBdt: number): number {
  const end = sums.reduce((at, row) => drawSum(pdf, at, row), y);
  const left = LABELS - 4;
  drawRule(pdf, end - 2, { from: left, width: 0.4, color: PDF_COLORS.ink });
  const band = end + 5;
  drawBox(pdf, { x: left, y: band - 6, width: RIGHT - left, height: 10 }, { fill: PDF_COLORS.ink });
  const look = { sizePt: 12, bold: true, color: PDF_COLORS.white };
  drawSum(pdf, band + 1, sum("GRAND TOTAL", grandTotalBdt), look);
  return band;
}
