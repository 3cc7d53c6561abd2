import type { jsPDF } from "jspdf";
import { roundHalfUp } from "../../lib/money";
import { formatNumber } from "../../lib/numbers";

export type Pdf = jsPDF;

export type Rgb = readonly [red: number, green: number, blue: number];

/** Lengths are in millimetres on an A4 page, font sizes in points. */
export const PDF_LAYOUT = {
  margin: 16,
  /** The top margin of the following pages. */
  top: 18,
  /** The height of the footer, which content must leave free. */
  bottom: 30,
};

export const PAGE_WIDTH = 210;
/** The right edge for right-aligned text. */
export const RIGHT = PAGE_WIDTH - PDF_LAYOUT.margin;
export const TEXT_WIDTH = RIGHT - PDF_LAYOUT.margin;

export const MM_PER_PT = 0.3528;

const palette = <Name extends string>(colors: Record<Name, Rgb>) => colors;

export const PDF_COLORS = palette({
  ink: [17, 17, 17],
  muted: [107, 114, 128],
  mutedDark: [75, 85, 99],
  sum: [55, 65, 81],
  saffron: [245, 166, 35],
  lineGray: [230, 230, 230],
  emerald: [15, 77, 68],
  white: [255, 255, 255],
});

/** Colours by payment status. */
export const STAMP_COLORS = palette({
  paid: [21, 128, 61],
  partial: [180, 83, 9],
  due: [185, 28, 28],
});

/** Creates an empty document. The PDF library loads with the first one. */
export async function createPdf(): Promise<Pdf> {
  const { jsPDF } = await import("jspdf");
  return new jsPDF({ format: "a4", unit: "mm" });
}

/** "Tk 1,250", because the standard font has no Taka sign. */
export const formatPdfTaka = (amount: number): string => `Tk ${formatNumber(roundHalfUp(amount))}`;

/** "- Tk 1,250" */
export const formatDeduction = (amount: number): string => `- ${formatPdfTaka(amount)}`;

const SYMBOLS =
  /[\u{1F000}-\u{1FFFF}\u2600-\u27BF\u2300-\u23FF\u2B00-\u2BFF\u2190-\u21FF]|[\uFE00-\uFE0F]/gu;

/** Removes the emoji at the start of a label. */
export const stripPdfSymbols = (text: string): string => text.replace(SYMBOLS, "").trim();

/** Returns the position for a block of this height: `y`, or the top of a new page. */
export function ensureRoom(pdf: Pdf, y: number, height: number): number {
  if (y + height <= pdf.internal.pageSize.getHeight() - PDF_LAYOUT.bottom) return y;
  pdf.addPage();
  return PDF_LAYOUT.top;
}

export function drawRule(
  pdf: Pdf,
  y: number,
  { from = PDF_LAYOUT.margin, to = RIGHT, width = 0.2, color = PDF_COLORS.lineGray } = {},
): void {
  pdf.setDrawColor(...color);
  pdf.setLineWidth(width);
  pdf.line(from, y, to, y);
}

type Box = { x?: number; y: number; width?: number; height: number; corner?: number };

/** Draws a box with a background, a border or both. */
export function drawBox(
  pdf: Pdf,
  { x = PDF_LAYOUT.margin, y, width = TEXT_WIDTH, height, corner = 0 }: Box,
  { fill, border, line = 0.5 }: { fill?: Rgb; border?: Rgb; line?: number },
): void {
  if (fill) pdf.setFillColor(...fill);
  if (border) {
    pdf.setDrawColor(...border);
    pdf.setLineWidth(line);
  }
  pdf.roundedRect(x, y, width, height, corner, corner, `${fill ? "F" : ""}${border ? "D" : ""}`);
}
