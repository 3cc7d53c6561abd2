import {
  ensureRoom,
  MM_PER_PT,
  PDF_COLORS,
  PDF_LAYOUT,
  type Pdf,
  type Rgb,
  TEXT_WIDTH,
} from "./page";
import {
  needsCanvasText,
  renderTextImage,
  splitCanvasText,
  withoutUnknownLetters,
} from "./text-image";

type Look = {
  sizePt: number;
  bold?: boolean;
  /** Ignored for texts that are drawn as a picture. */
  italic?: boolean;
  color?: Rgb;
};

type TextOptions = Look & {
  /** Longer texts wrap. */
  maxWidthMm?: number;
  /** The distance between lines. */
  lineH?: number;
  align?: "left" | "center" | "right";
};

/** Sets the font and colour for the next texts. Call it also before measuring a text. */
export function setTextStyle(
  pdf: Pdf,
  { sizePt, bold, italic, color = PDF_COLORS.ink }: Look,
): void {
  pdf.setFont("helvetica", bold ? "bold" : italic ? "italic" : "normal");
  pdf.setFontSize(sizePt);
  pdf.setTextColor(...color);
}

const lineHeight = ({ sizePt, lineH = sizePt * MM_PER_PT * 1.35 }: TextOptions): number => lineH;

const SHARE_TO_THE_LEFT = { left: 0, center: 0.5, right: 1 };

/**
 * Draws any text with the baseline of its first line at `y`, and returns its height. Texts with
 * characters that the standard font lacks, such as Bengali ones, are drawn as a picture.
 */
export function drawMixedText(
  pdf: Pdf,
  text: string,
  x: number,
  y: number,
  options: TextOptions,
): number {
  const { sizePt, maxWidthMm = TEXT_WIDTH, align = "left" } = options;
  const advance = lineHeight(options);
  const image = needsCanvasText(text) ? renderTextImage(text, { ...options, maxWidthMm }) : null;
  if (image) {
    const { dataUrl, wMm, hMm } = image;
    const left = x - wMm * SHARE_TO_THE_LEFT[align];
    const top = y - 0.95 * sizePt * MM_PER_PT;
    pdf.addImage(dataUrl, "PNG", left, top, wMm, hMm, undefined, "FAST");
    return Math.max(advance, hMm - 0.3 * sizePt * MM_PER_PT);
  }
  setTextStyle(pdf, options);
  const lines: string[] = pdf.splitTextToSize(withoutUnknownLetters(text), maxWidthMm);
  pdf.text(lines, x, y, { align, lineHeightFactor: advance / (sizePt * MM_PER_PT) });
  return lines.length * advance;
}

/**
 * Slightly less than the available width, because the PDF library underestimates the width of
 * texts.
 */
const PARAGRAPH_WIDTH = TEXT_WIDTH - 2;

type ParagraphOptions = Look & { lineH?: number };

/** Splits a text into lines. Also returns the style with which they can be drawn. */
export function wrapText<Options extends Look>(
  pdf: Pdf,
  text: string,
  options: Options,
  maxWidthMm = PARAGRAPH_WIDTH,
) {
  const canvasLines = splitCanvasText(text, { ...options, maxWidthMm });
  if (canvasLines) return { lines: canvasLines, look: { ...options, italic: false } };
  setTextStyle(pdf, options);
  const lines: string[] = pdf.splitTextToSize(withoutUnknownLetters(text), maxWidthMm);
  return { lines, look: options };
}

const PARAGRAPH_LINE = 4;

export const paragraphHeight = (pdf: Pdf, text: string, options: ParagraphOptions): number =>
  wrapText(pdf, text, options).lines.length * (options.lineH ?? PARAGRAPH_LINE);

/**
 * Draws a text over the page's width, continuing on further pages if needed. Returns the position
 * of its end.
 */
export function writeParagraph(
  pdf: Pdf,
  text: string,
  y: number,
  options: ParagraphOptions,
): number {
  const { lineH = PARAGRAPH_LINE } = options;
  const { lines, look } = wrapText(pdf, text, options);
  let at = y;
  for (const line of lines) {
    at = ensureRoom(pdf, at, lineH);
    drawMixedText(pdf, line, PDF_LAYOUT.margin, at, look);
    at += lineH;
  }
  return at;
}
