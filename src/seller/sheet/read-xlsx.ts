/*
 * Reads the first sheet of an Excel workbook as rows of texts. readXlsxRows opens the archive,
 * finds the sheet through the workbook's relations, loads the table of shared strings, and then
 * goes through the rows and their cells. Rows and cells are put where their references say, so
 * gaps become empty entries, and those without a reference follow the one before.
 */
import { Refused } from "../../lib/result";
import { MAX_COLUMNS, placeRow, type SheetRows } from "./rows";
import { DAMAGED, readZipEntries, type ZipDirectory } from "./unzip";
import { cellText, elementsOf, richText, xmlAttribute } from "./xml";
import type { Bytes } from "./zip";

/** Reads a file of the workbook's archive; empty when it is missing. */
async function readPart(entries: ZipDirectory, name: string): Promise<string> {
  const bytes = await entries.get(name)?.();
  // A missing file gives undefined, which decodes to an empty text.
  const xml = new TextDecoder().decode(bytes);
  // Some programs add a namespace prefix to all element names, such as "<x:row>".
  const [, prefix] = /<([\w-]{1,20}):(?:worksheet|workbook|sst)\s/.exec(xml.slice(0, 2_000)) ?? [];
  if (!prefix) return xml;
  return xml.replaceAll(`<${prefix}:`, "<").replaceAll(`</${prefix}:`, "</");
}

/** The path of the workbook's first sheet. */
async function firstSheet(entries: ZipDirectory): Promise<string> {
  const workbook = await readPart(entries, "xl/workbook.xml");
  const relations = await readPart(entries, "xl/_rels/workbook.xml.rels");
  const [sheet] = elementsOf(workbook, "sheet");
  // Without an id no relation is searched, and the usual path at the end is used.
  const id = sheet && xmlAttribute(sheet.attributes, "r:id");
  for (const { attributes } of id ? elementsOf(relations, "Relationship") : []) {
    const target = xmlAttribute(attributes, "Target");
    if (target && xmlAttribute(attributes, "Id") === id) {
      // A leading slash means the root of the archive; other targets are relative to "xl/".
      // "./worksheets/a.xml" becomes "xl/worksheets/a.xml".
      return target.startsWith("/") ? target.slice(1) : `xl/${target.replace(/^\.\//, "")}`;
    }
  }
  return "xl/worksheets/sheet1.xml";
}

/** "A" is 0, "AA" is 26. */
const columnIndexFromLetters = (letters: string): number =>
  [...letters.toUpperCase()].reduce((sum, letter) => sum * 26 + letter.charCodeAt(0) - 64, 0) - 1;

/** Removes rounding errors: 0.1 + 0.2 becomes "0.3". */
function numberCellText(text: string): string {
  // 2026-01-05 matches the pattern too, but Number makes it NaN, so it is returned as it stands.
  const number = /^[\d\s.eE+-]+$/.test(text) && text.trim() ? Number(text) : Number.NaN;
  if (!Number.isFinite(number)) return text;
  // BigInt writes out all digits of large integers, where String would change to "1e+21".
  return Number.isInteger(number)
    ? BigInt(number).toString()
    : String(Number(number.toPrecision(12)));
}

function readCell(type: string | undefined, content: string, shared: readonly string[]): string {
  // Has to come first, because these cells keep their text in another element than "v".
  if (type === "inlineStr") return richText(content);
  const [value] = elementsOf(content, "v");
  if (type === "b") return value?.content === "1" ? "TRUE" : "FALSE";
  if (!value) return "";
  // The value is a position in the shared table. One that isn't there gives an empty text.
  if (type === "s") return shared[Number(value.content)] ?? "";
  // Texts from formulas and error values stay as they are; the remaining cells, such as those
  // without a type, are treated as numbers.
  return type === "str" || type === "e" ? cellText(value.content) : numberCellText(value.content);
}

function readCells(row: string, shared: readonly string[]): string[] {
  const cells: string[] = [];
  let column = -1;
  for (const { attributes, content } of elementsOf(row, "c")) {
    const place = xmlAttribute(attributes, "r");
    // "B1" becomes "B" and so 1. The start at -1 puts a first cell without a reference into column
    // 0.
    column = place ? columnIndexFromLetters(place.replace(/\d/g, "")) : column + 1;
    // Has to precede the filling below, or a reference far to the right would create a huge number
    // of empty cells. It also skips the -1 of a reference without letters.
    if (!(column >= 0 && column < MAX_COLUMNS)) continue;
    while (cells.length < column) cells.push("");
    cells[column] = readCell(xmlAttribute(attributes, "t"), content, shared);
  }
  return cells;
}

/** Reads the first sheet of a workbook. */
export async function readXlsxRows(bytes: Bytes): Promise<SheetRows> {
  const entries = readZipEntries(bytes);
  const sheet = await readPart(entries, await firstSheet(entries));
  if (!sheet)
    throw new Refused({
      en: "Could not find a worksheet in this Excel file.",
      bn: "এই Excel ফাইলে কোনো শিট পাওয়া যায়নি।",
    });
  const strings = await readPart(entries, "xl/sharedStrings.xml");
  // Empty entries keep their place in the list, since cells refer to it by position.
  const shared = Array.from(elementsOf(strings, "si"), ({ content }) => richText(content));

  const rows: SheetRows = [];
  let index = -1;
  for (const { attributes, content } of elementsOf(sheet, "row")) {
    // References count from 1. A row without one follows the last: after index 4, 4 + 2 - 1 gives
    // 5.
    index = Number(xmlAttribute(attributes, "r") ?? index + 2) - 1;
    // The negated form also catches NaN, which fails every comparison.
    if (!(index >= 0)) throw new Refused(DAMAGED);
    placeRow(rows, index, readCells(content, shared));
  }
  return rows;
}
