import { autoTable, type Cell } from "jspdf-autotable";
import { clipText } from "../../lib/words";
import { MM_PER_PT, PDF_COLORS, PDF_LAYOUT, type Pdf, type Rgb } from "./page";
import { needsCanvasText, renderTextImage } from "./text-image";

export type Column = {
  title: string;
  /** All columns together fill the page. */
  width: number;
  align?: "left" | "center" | "right";
  bold?: boolean;
};

type TableLook = {
  /** Between a cell's border and what it holds. */
  inset: number;
  rules: Rgb;
  head: { ground: Rgb; color: Rgb };
  valign?: "top" | "middle";
  minRowHeight?: number;
  /** Draws into a cell, by its row and column. */
  drawCell?: (row: number, column: number, cell: Cell) => void;
};

const TEXT_SIZE = 8;
const LONGEST_TEXT = 1_000;

/** A table from `y` on; answers where it ends. Its head is repeated on every page, and no row is broken. */
export function drawTable(
  pdf: Pdf,
  y: number,
  columns: Column[],
  rows: string[][],
  { inset, rules, head, valign = "top", minRowHeight = 0, drawCell }: TableLook,
): number {
  const { margin, top, bottom } = PDF_LAYOUT;
  const images = new Map<Cell, NonNullable<ReturnType<typeof renderTextImage>>>();
  let end = y;
  autoTable(pdf, {
    startY: y,
    margin: { left: margin, right: margin, top, bottom },
    theme: "grid",
    rowPageBreak: "avoid",
    head: [columns.map(({ title }) => title)],
    // A row that is higher than a page would lose its end without a word.
    body: rows.map((cells) => cells.map((text) => clipText(text, LONGEST_TEXT))),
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
        // Its first line then stands as high as the text beside it.
        const upper = cellTop + inset + down - 0.1 * TEXT_SIZE * MM_PER_PT;
        pdf.addImage(dataUrl, "PNG", left, upper, wMm, hMm, undefined, "FAST");
      }
      if (section === "body") drawCell?.(row.index, column.index, cell);
    },

    didDrawPage({ cursor }) {
      end = cursor?.y ?? end;
    },
  });
  return end;
}
