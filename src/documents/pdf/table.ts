import { autoTable, type Cell } from "jspdf-autotable";
import { MM_PER_PT, PDF_COLORS, PDF_LAYOUT, type Pdf, type Rgb } from "./page";
import { wrapText } from "./text";
import { needsCanvasText, renderTextImage } from "./text-image";

export type PdfColumn = {
  title: string;
  /** The widths of all columns must add up to the page's width. */
  width: number;
  align?: "left" | "center" | "right";
  bold?: boolean;
};

type TableLook = {
  /** The padding of a cell. */
  inset: number;
  rules: Rgb;
  head: { ground: Rgb; color: Rgb };
  valign?: "top" | "middle";
  minRowHeight?: number;
  /** Draws additional content into a cell. */
  drawCell?: (row: number, column: number, cell: Cell) => void;
};

const TEXT_SIZE = 8;
/** This many lines fit on a page in any script. */
const MOST_LINES = 50;

/**
 * Splits a row that is taller than a page. The additional rows contain only the rest of the long
 * cells.
 */
function breakRow(pdf: Pdf, columns: PdfColumn[], cells: string[], inset: number): string[][] {
  const lines = cells.map((text, at) => {
    const { width = 0, bold = false } = columns[at] ?? {};
    return wrapText(pdf, text, { sizePt: TEXT_SIZE, bold }, width - 2 * inset).lines;
  });
  const longest = Math.max(...lines.map(({ length }) => length));
  if (longest <= MOST_LINES) return [cells];
  return Array.from({ length: Math.ceil(longest / MOST_LINES) }, (_, part) =>
    lines.map((all) => all.slice(part * MOST_LINES, (part + 1) * MOST_LINES).join("\n")),
  );
}

/**
 * Draws a table from `y`. Returns the position of its end. The head is repeated on every page,
 * and rows aren't split unless they are taller than a page.
 */
export function drawTable(
  pdf: Pdf,
  y: number,
  columns: PdfColumn[],
  rows: string[][],
  { inset, rules, head, valign = "top", minRowHeight = 0, drawCell }: TableLook,
): number {
  const { margin, top, bottom } = PDF_LAYOUT;
  const images = new Map<Cell, NonNullable<ReturnType<typeof renderTextImage>>>();
  const parts = rows.flatMap((cells, row) =>
    breakRow(pdf, columns, cells, inset).map((texts, part) => ({
      row,
      texts,
      isFirst: part === 0,
    })),
  );
  let end = y;
  autoTable(pdf, {
    startY: y,
    margin: { left: margin, right: margin, top, bottom },
    theme: "grid",
    rowPageBreak: "avoid",
    head: [columns.map(({ title }) => title)],
    body: parts.map(({ texts }) => texts),
    styles: {
      font: "helvetica",
      fontSize: TEXT_SIZE,
      textColor: [...PDF_COLORS.ink],
      lineColor: [...rules],
      lineWidth: 0.2,
      cellPadding: inset,
      overflow: "linebreak",
      valign,
      minCellHeight: minRowHeight,
    },
    headStyles: {
      fillColor: [...head.ground],
      textColor: [...head.color],
      fontSize: 7.5,
      fontStyle: "bold",
      minCellHeight: 0,
    },
    columnStyles: Object.fromEntries(
      columns.map(({ width, align = "left", bold }, at) => [
        at,
        { cellWidth: width, halign: align, fontStyle: bold ? "bold" : "normal" },
      ]),
    ),

    didParseCell({ cell, section, column: { index } }) {
      const { width = 0, align = "left", bold = false } = columns[index] ?? {};
      if (section === "head") cell.styles.halign = align;
      const text = cell.text.join("\n");
      if (section !== "body" || !needsCanvasText(text)) return;
      const image = renderTextImage(text, {
        sizePt: TEXT_SIZE,
        maxWidthMm: width - 2 * inset,
        bold,
      });
      if (!image) return;
      images.set(cell, image);
      cell.text = [];
      cell.styles.minCellHeight = Math.max(minRowHeight, image.hMm + 2 * inset);
    },

    didDrawCell({ cell, section, row, column }) {
      const image = images.get(cell);
      if (image) {
        const { dataUrl, wMm, hMm } = image;
        const { x, y: cellTop } = cell;
        const room = { x: cell.width - 2 * inset - wMm, y: cell.height - 2 * inset - hMm };
        const toRight = { left: 0, center: 0.5, right: 1 }[columns[column.index]?.align ?? "left"];
        const down = valign === "middle" ? room.y / 2 : 0;
        const left = x + inset + room.x * toRight;
        // Aligns the first line with the text in the other cells.
        const upper = cellTop + inset + down - 0.1 * TEXT_SIZE * MM_PER_PT;
        pdf.addImage(dataUrl, "PNG", left, upper, wMm, hMm, undefined, "FAST");
      }
      const part = section === "body" ? parts[row.index] : undefined;
      if (part?.isFirst) drawCell?.(part.row, column.index, cell);
    },

    didDrawPage({ cursor }) {
      end = cursor?.y ?? end;
    },
  });
  return end;
}
