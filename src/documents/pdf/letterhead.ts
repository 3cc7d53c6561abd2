/*
 * Draws what frames a PDF document: the letterhead on the first page and the footers on all pages.
 * The letterhead comes first and returns where the content begins; the footers come last, when the
 * number of pages is settled. Both place their parts at fixed distances in millimetres, so a
 * change of one offset may need changes to its neighbours.
 */
import { CONTACT_INFO, OFFICE_ADDRESS } from "../../base/contact-info";
import { OPERATOR_DETAILS } from "../../platform/operator";
import { PRODUCT_DOMAIN } from "../../platform/settings";
import { drawRule, PAGE_WIDTH, PDF_COLORS, PDF_LAYOUT, type Pdf, RIGHT } from "./page";
import { drawMixedText } from "./text";

const { margin } = PDF_LAYOUT;

/** Draws the logo's bag on its disc. `x` and `y` are its top left corner. */
function drawLogoMark(pdf: Pdf, x: number, y: number, size: number): void {
  // The measures are fractions of `size`, so the mark scales as a whole. At size 12, the bag is 6
  // wide and 4.32 high, and starts 4.56 below the top.
  const middle = x + size / 2;
  const bagTop = y + 0.38 * size;
  const bagHeight = 0.36 * size;
  pdf.setFillColor(...PDF_COLORS.ink);
  // The disc has to come first, since later shapes are painted over it.
  pdf.circle(middle, y + size / 2, size / 2, "F");

  pdf.setDrawColor(...PDF_COLORS.white);
  pdf.setLineWidth(0.045 * size);
  pdf.roundedRect(x + 0.25 * size, bagTop, 0.5 * size, bagHeight, 0.04 * size, 0.04 * size, "D");
  const [left, right, handleTop] = [middle - 0.11 * size, middle + 0.11 * size, y + 0.24 * size];
  pdf.line(left, bagTop, left, handleTop);
  pdf.line(right, bagTop, right, handleTop);
  pdf.line(left, handleTop, right, handleTop);

  pdf.setFillColor(...PDF_COLORS.white);
  pdf.rect(middle - 0.07 * size, bagTop + 0.32 * bagHeight, 0.14 * size, 0.1 * size, "F");
}

/**
 * Drops empty parts, so a missing one leaves no stray separator.
 */
const joined = (parts: string[], by: string): string => parts.filter(Boolean).join(by);

/**
 * Returns an empty value without its name, so that `joined` can drop it: no phone number means no
 * lone "BD".
 */
const named = (name: string, value: string): string => value && `${name} ${value}`;

type DocumentName = { titleRight: string; docNumber: string; dateLabel: string };

/** Draws the head of the first page. Returns the position where the content begins. */
export function drawLetterhead(
  pdf: Pdf,
  { titleRight, docNumber, dateLabel }: DocumentName,
): number {
  // With a margin of 16, the operator's lines stand at 31, 36 and 41, the rule at 44, and the
  // content begins at 52. A fourth line would fall at 46, below the rule.
  const y = margin;
  drawLogoMark(pdf, margin, y - 2, 12);
  drawMixedText(pdf, "Zemora", margin + 16, y + 6, { sizePt: 18, bold: true });

  const { bdPhone, jpWhatsApp } = CONTACT_INFO;
  const operator = [
    joined([joined([OPERATOR_DETAILS.tradeName, "Zemora"], " / "), PRODUCT_DOMAIN], " · "),
    OFFICE_ADDRESS,
    joined([named("BD", bdPhone), named("JP", jpWhatsApp)], "  ·  "),
  ];
  operator.forEach((line, at) => {
    drawMixedText(pdf, line, margin, y + 15 + 5 * at, { sizePt: 9, color: PDF_COLORS.muted });
  });

  const align = "right";
  drawMixedText(pdf, titleRight, RIGHT, y + 6, { sizePt: 13, bold: true, align });
  drawMixedText(pdf, docNumber, RIGHT, y + 12, { sizePt: 10, align });
  drawMixedText(pdf, dateLabel, RIGHT, y + 17, { sizePt: 9, color: PDF_COLORS.muted, align });

  drawRule(pdf, y + 28, { width: 1, color: PDF_COLORS.saffron });
  return y + 36;
}

const THANK_YOU = "Thank you for choosing Zemora — Shop Japan, Delivered to Bangladesh.";

type PageFooter = { docNumber?: string; thankYouLine?: string };

/** Draws the footer of every page. Call it last. */
export function drawPageFooters(
  pdf: Pdf,
  { docNumber = "", thankYouLine = THANK_YOU }: PageFooter,
): void {
  // Counted once, so a page added afterwards would have no footer and the "of" numbers would be
  // too low.
  const pages = pdf.getNumberOfPages();
  // On A4, 297 high, this is 279, which puts the rule at 273. Content ends at 267, because
  // `PDF_LAYOUT.bottom` keeps 30 free.
  const y = pdf.internal.pageSize.getHeight() - 18;
  const small = { sizePt: 8, color: PDF_COLORS.muted };
  for (let page = 1; page <= pages; page++) {
    pdf.setPage(page);
    drawRule(pdf, y - 6);
    drawMixedText(pdf, thankYouLine, PAGE_WIDTH / 2, y, { sizePt: 9, align: "center" });
    drawMixedText(pdf, PRODUCT_DOMAIN, PAGE_WIDTH / 2, y + 5, { ...small, align: "center" });
    // A single page needs no number.
    if (pages === 1) continue;
    const pageLabel = joined([docNumber, `Page ${page} of ${pages}`], " · ");
    drawMixedText(pdf, pageLabel, RIGHT, y + 5, { ...small, align: "right" });
  }
}
