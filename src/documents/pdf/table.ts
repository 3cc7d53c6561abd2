import { autoTable, type Cell } from "jspdf-autotable";
import { MM_PER_PT, PDF_COLORS, PDF_LAYOUT, type Pdf, type Rgb } from "./page";
import { breakText } from "./text";
import { needsCanvasText, renderTextImage } from "./text-image";

export type PdfColumn = {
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
/** So many fit on a page in any script. */
const MOST_LINES = 50;

/** A row that is higher than a page goes on in further rows, whose other cells are empty. */
function breakRow(pdf: Pdf, columns: PdfColumn[], cells: string[], inset: number): string[][] {
  const lines = cells.map((text, at) => {
    const { width = 0, bold = false } = columns[at] ?? {};
    return breakText(pdf, text, { sizePt: TEXT_SIZE, bold }, width - 2 * inset).lines;
  });
  const longest = Math.max(...lines.map(({ length }) => length));
  if (longest <= MOST_LINES) return [cells];
  return Array.from({ length: Math.ceil(longest / MOST_LINES) }, (_, part) =>
    lines.map((all) => all.slice(part * MOST_LINES, (part + 1) * MOST_LINES).join("\n")),
  );
}

/**
 * A table from `y` on; answers where it ends. Its head is repeated on every page, and no row is
 * broken that fits on one.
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
        // Its first line then stands as high as the text beside it.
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
