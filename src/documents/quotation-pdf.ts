/*
 * Lays out a price quotation from top to bottom, from the letterhead to the terms, and adds the
 * page footers last. Each section takes the height at which it starts and returns where the next
 * one may begin, so their order matters. Totals are printed as the quotation holds them, not added
 * up again. The table waits for the photos, because its columns depend on whether one of them
 * loaded.
 */
import { drawLetterhead, drawPageFooters } from "./pdf/letterhead";
import {
  createPdf,
  ensureRoom,
  formatPdfTaka,
  PDF_COLORS,
  PDF_LAYOUT,
  type Pdf,
  STAMP_COLORS,
  stripPdfSymbols,
  TEXT_WIDTH,
} from "./pdf/page";
import { fetchPhotoDataUri, type Photo } from "./pdf/photo";
import { discountSum, drawTotals, sum } from "./pdf/sums";
import { drawTable, type PdfColumn } from "./pdf/table";
import { drawMixedText, writeParagraph } from "./pdf/text";
import { loadCanvasFonts } from "./pdf/text-image";
import type { QuotationData, QuotationLine } from "./quotation";

const { margin } = PDF_LAYOUT;
const { muted, mutedDark } = PDF_COLORS;

/**
 * The name and the contacts advance by their drawn height, at least 5, so a long name that wraps
 * pushes the rest down.
 */
function drawCustomer(pdf: Pdf, top: number, { customer }: QuotationData): number {
  const { name, mobile, email, address } = customer;
  const small = { sizePt: 9, color: mutedDark };
  drawMixedText(pdf, "Quotation For:", margin, top, { sizePt: 10, bold: true });
  let y = top + 6;
  y += Math.max(5, drawMixedText(pdf, name, margin, y, { sizePt: 10 }));
  const contacts = [mobile && `Mobile: ${mobile}`, email && `Email: ${email}`].filter(Boolean);
  y += Math.max(5, drawMixedText(pdf, contacts.join("    "), margin, y, small));
  if (address) y = writeParagraph(pdf, `Address: ${address}`, y, { ...small, lineH: 4.5 });
  return y + 3;
}

/** A table column, with the function that returns its cells' text. */
type LineColumn = PdfColumn & { of: (line: QuotationLine, at: number) => string };

/**
 * The drawCell callback recognises this column by identity, so lineColumns must use this object
 * itself, not a copy. The text is empty because the picture is drawn into the cell afterwards.
 */
const PHOTO_COLUMN: LineColumn = { title: "Photo", width: 14, of: () => "" };

/** The total width of all columns except "Product" and "Photo". */
const FIXED_WIDTH = 117;

/** Refers to the footnote about oversized products. */
const BIG_MARK = "†";

/**
 * The fixed widths 8 + 21 + 9 + 20 + 19 + 19 + 21 give the 117 of FIXED_WIDTH, and "Product" gets
 * the rest. Whoever changes one must change the constant too, or the table no longer fills
 * TEXT_WIDTH.
 */
const lineColumns = (withPhotos: boolean): LineColumn[] => [
  { title: "#", width: 8, align: "center", of: (_line, at) => String(at + 1) },
  ...(withPhotos ? [PHOTO_COLUMN] : []),
  {
    title: "Product",
    width: TEXT_WIDTH - FIXED_WIDTH - (withPhotos ? PHOTO_COLUMN.width : 0),
    of: ({ name, needsCustoms, isBig }) =>
      name + (needsCustoms ? " *" : "") + (isBig ? ` ${BIG_MARK}` : ""),
  },
  { title: "Category", width: 21, of: ({ categoryLabel }) => stripPdfSymbols(categoryLabel) },
  { title: "Qty", width: 9, align: "center", of: ({ qty }) => String(qty) },
  { title: "Item (BDT)", width: 20, align: "right", of: ({ itemBDT }) => formatPdfTaka(itemBDT) },
  {
    title: "Delivery (BDT)",
    width: 19,
    align: "right",
    // A cost of 0 counts as unknown only for a big product; for others it is printed as an amount.
    of: ({ isBig, carrierBDT }) => (isBig && carrierBDT === 0 ? "TBC" : formatPdfTaka(carrierBDT)),
  },
  {
    title: "Handling",
    width: 19,
    align: "right",
    of: ({ serviceFeeBDT, serviceTier }) =>
      formatPdfTaka(serviceFeeBDT) +
      (serviceTier && serviceTier !== "—" ? `\n(${serviceTier})` : ""),
  },
  {
    title: "Line Total",
    width: 21,
    align: "right",
    bold: true,
    of: ({ lineTotalBDT }) => formatPdfTaka(lineTotalBDT),
  },
];

const PHOTO_SIDE = 11;

/**
 * All photos are fetched before the table starts, since its drawing callbacks can't wait for them.
 * The results keep the order of the items, so photos[row] belongs to items[row].
 */
async function drawLines(pdf: Pdf, y: number, { items }: QuotationData): Promise<number> {
  const photos = await Promise.all(
    items.map(({ imageUrl }) => (imageUrl ? fetchPhotoDataUri(imageUrl) : null)),
  );
  const withPhotos = photos.some(Boolean);
  const columns = lineColumns(withPhotos);
  const rows = items.map((line, at) => columns.map((column) => column.of(line, at)));
  const end = drawTable(pdf, y, columns, rows, {
    inset: 2,
    rules: [200, 200, 200],
    head: { ground: PDF_COLORS.ink, color: PDF_COLORS.white },
    valign: "middle",
    minRowHeight: withPhotos ? 13 : 0,
    // drawTable passes the item's index, not that of the printed row, and calls this only for the
    // first part of a split row, so a photo isn't repeated.
    drawCell(row, column, cell) {
      const photo = columns[column] === PHOTO_COLUMN && photos[row];
      if (photo) drawPhoto(pdf, photo, cell);
    },
  });
  return end + 8;
}

type Frame = { x: number; y: number; width: number; height: number };

function drawPhoto(pdf: Pdf, { dataUri, format }: Photo, { x, y, width, height }: Frame): void {
  const [left, top] = [x + (width - PHOTO_SIDE) / 2, y + (height - PHOTO_SIDE) / 2];
  try {
    pdf.addImage(dataUri, format, left, top, PHOTO_SIDE, PHOTO_SIDE, undefined, "FAST");
  } catch {
    // PDFs don't support this format, so the cell stays empty.
  }
}

function drawFootnotes(pdf: Pdf, top: number, { items }: QuotationData): number {
  const notes = [
    items.some(({ needsCustoms }) => needsCustoms) &&
      "* Bangladesh customs may apply — Zemora confirms the amount",
    items.some(({ isBig }) => isBig) &&
      `${BIG_MARK} Delivery cost confirmed after size/weight check`,
  ].filter((note) => note !== false);
  if (notes.length === 0) return top;
  const look = { sizePt: 8, color: STAMP_COLORS.partial, lineH: 4.5 };
  return notes.reduce((y, note) => writeParagraph(pdf, note, y, look), top) + 3;
}

const MAX_LABEL_LENGTH = 40;

/**
 * hideDeliveryRow leaves out the row but doesn't change the grand total. An empty discountLabel
 * becomes undefined, because only then does discountSum use its default label.
 */
function drawQuotationTotals(pdf: Pdf, top: number, quotation: QuotationData): number {
  const { extraRows = [], hideDeliveryRow, discountLabel } = quotation;
  const sums = [
    sum("Subtotal", quotation.subtotalBDT),
    ...(hideDeliveryRow ? [] : [sum("Delivery fee", quotation.deliveryFeeBDT)]),
    ...extraRows.map(({ label, amountBDT }) =>
      sum(stripPdfSymbols(label).slice(0, MAX_LABEL_LENGTH), amountBDT),
    ),
    ...discountSum(quotation.discountBDT, discountLabel || undefined),
  ];
  // drawTotals doesn't check for the page's end, so the room is requested beforehand. Each extra
  // row counts 6, the least that drawSum advances; two extra rows ask for 62.
  const y = ensureRoom(pdf, top, 50 + 6 * extraRows.length);
  // drawTotals returns the position of the bar's text. The bar ends 4 below that, so 16 leaves a
  // gap of 12.
  return drawTotals(pdf, y, sums, quotation.grandTotalBDT) + 16;
}

function drawTerms(pdf: Pdf, top: number, { rate, validityLabel, notes }: QuotationData): void {
  const look = { sizePt: 8, color: muted };
  const terms = `This is a provisional quotation. Final amount is confirmed after checking stock, weight, and availability at time of purchase. Exchange rate used: 1 JPY = ${rate} BDT. ${validityLabel}.`;
  let y = writeParagraph(pdf, terms, top, look) + 3;
  if (notes) y = writeParagraph(pdf, `Note: ${notes}`, y, { ...look, italic: true }) + 3;
  const howToPay = "Pay via bKash / Nagad / Bank Transfer. Contact us to confirm your order.";
  // Unlike writeParagraph, drawMixedText doesn't look for the page's end, so the room is requested
  // here.
  drawMixedText(pdf, howToPay, margin, ensureRoom(pdf, y, 6), { sizePt: 9, bold: true });
}

/** Draws a quotation with all photos that load within ten seconds. */
export async function generateQuotationPdf(quotation: QuotationData): Promise<Pdf> {
  const [pdf] = await Promise.all([createPdf(), loadCanvasFonts(quotation)]);
  const { quoteNumber, dateLabel } = quotation;
  const head = { titleRight: "PRICE QUOTATION", docNumber: quoteNumber, dateLabel };
  let y = drawCustomer(pdf, drawLetterhead(pdf, head), quotation);
  y = await drawLines(pdf, y, quotation);
  y = drawFootnotes(pdf, y, quotation);
  y = drawQuotationTotals(pdf, y, quotation);
  drawTerms(pdf, y, quotation);
  drawPageFooters(pdf, { docNumber: quoteNumber });
  return pdf;
}
