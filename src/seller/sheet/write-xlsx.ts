/*
 * Turns rows of texts and numbers into the XML parts of an Excel workbook and packs them as an
 * uncompressed archive. A sheet's position gives it an id, and that id links its file name,
 * content type, tab and relationship, so all four must be built from the same numbering. Cells
 * refer to formats by their position in the fixed styles part. Texts and sheet names are escaped
 * as they enter the XML; the finished parts are encoded as UTF-8 at the very end.
 */
import { escapeXml } from "./xml";
import { type Bytes, zipStored } from "./zip";

export type Sheet = {
  name: string;
  /** Makes the first row a header: bold and always visible. */
  header?: boolean;
  /** The widths of the columns, in characters. */
  widths?: readonly number[];
  rows: readonly (readonly (string | number)[])[];
};

/**
 * Excel accepts no longer names for its tabs.
 */
const MAX_SHEET_NAME = 31;

const OFFICE = "application/vnd.openxmlformats-officedocument.spreadsheetml";
const PACKAGE = "http://schemas.openxmlformats.org/package/2006";
const RELATIONS = "http://schemas.openxmlformats.org/officeDocument/2006/relationships";
const MAIN = 'xmlns="http://schemas.openxmlformats.org/spreadsheetml/2006/main"';

/** 0 is "A", 26 is "AA". */
export const columnLetters = (index: number): string =>
  index < 0
    ? ""
    : columnLetters(Math.floor(index / 26) - 1) + String.fromCharCode(65 + (index % 26));

const document = (root: string): string =>
  `<?xml version="1.0" encoding="UTF-8" standalone="yes"?>\n${root}`;

/**
 * Texts are stored inside the cell, so the workbook needs no table of shared strings. The style
 * number 1 is the second entry of cellXfs in STYLES, the bold one.
 */
function cellXml(value: string | number, place: string, isHeader: boolean): string {
  // An empty cell can be left out because the others carry their own place. The number 0 is still
  // written: at C2 it becomes a cell with the value 0.
  if (value === "") return "";
  const start = `<c r="${place}"${isHeader ? ' s="1"' : ""}`;
  return typeof value === "number"
    ? `${start}><v>${value}</v></c>`
    : `${start} t="inlineStr"><is><t xml:space="preserve">${escapeXml(value)}</t></is></c>`;
}

/**
 * The format prescribes the sequence of views, columns and rows; Excel can reject a sheet that has
 * them in another order.
 */
export function worksheetXml({ header = false, widths = [], rows }: Sheet): string {
  // Freezes one row, so the part that scrolls begins at A2.
  const view =
    '<sheetViews><sheetView workbookViewId="0"><pane ySplit="1" topLeftCell="A2" activePane="bottomLeft" state="frozen"/></sheetView></sheetViews>';
  // Columns count from 1 here: the third width gives min and max 3. Without widths the cols
  // element is left out, as it may not be empty.
  const columns = widths.map(
    (width, at) => `<col min="${at + 1}" max="${at + 1}" width="${width}" customWidth="1"/>`,
  );
  // Positions count from 0, but rows in a sheet from 1. Row 2 and column 27 give the place "AB3".
  const rowXml = (row: Sheet["rows"][number], at: number) => {
    const cells = row.map((value, column) =>
      cellXml(value, `${columnLetters(column)}${at + 1}`, header && at === 0),
    );
    return `<row r="${at + 1}">${cells.join("")}</row>`;
  };
  return document(
    `<worksheet ${MAIN}>${header ? view : ""}${columns.length > 0 ? `<cols>${columns.join("")}</cols>` : ""}<sheetData>${rows.map(rowXml).join("")}</sheetData></worksheet>`,
  );
}

/**
 * What the formats in STYLES have in common; they differ only in their font.
 */
const FORMAT = 'numFmtId="0" fillId="0" borderId="0"';

/**
 * Everything here is found by position: format 0 takes font 0, format 1 takes the bold font 1.
 * Inserting a font or format before these would change the look of existing cells. Excel reserves
 * the first two fills for "none" and "gray125", so both are present although the formats use only
 * the first.
 */
const STYLES = `<styleSheet ${MAIN}><fonts count="2"><font><sz val="11"/><name val="Calibri"/></font><font><b/><sz val="11"/><name val="Calibri"/></font></fonts><fills count="2"><fill><patternFill patternType="none"/></fill><fill><patternFill patternType="gray125"/></fill></fills><borders count="1"><border><left/><right/><top/><bottom/><diagonal/></border></borders><cellStyleXfs count="1"><xf ${FORMAT} fontId="0"/></cellStyleXfs><cellXfs count="2"><xf ${FORMAT} fontId="0" xfId="0"/><xf ${FORMAT} fontId="1" xfId="0" applyFont="1"/></cellXfs><cellStyles count="1"><cellStyle name="Normal" xfId="0" builtinId="0"/></cellStyles></styleSheet>`;

const relationXml = (id: number, type: string, target: string): string =>
  `<Relationship Id="rId${id}" Type="${RELATIONS}/${type}" Target="${target}"/>`;

const relationsXml = (relations: readonly string[]): string =>
  `<Relationships xmlns="${PACKAGE}/relationships">${relations.join("")}</Relationships>`;

/**
 * The name is a path below xl without its ending: "worksheets/sheet1" becomes
 * "/xl/worksheets/sheet1.xml".
 */
const partType = (name: string, type: string): string =>
  `<Override PartName="/xl/${name}.xml" ContentType="${OFFICE}.${type}+xml"/>`;

/** Creates an Excel workbook. */
export function buildXlsx(sheets: readonly Sheet[]): Bytes {
  const numbered = sheets.map((sheet, at) => ({ ...sheet, id: at + 1 }));
  const types = [
    '<Default Extension="rels" ContentType="application/vnd.openxmlformats-package.relationships+xml"/>',
    '<Default Extension="xml" ContentType="application/xml"/>',
    partType("workbook", "sheet.main"),
    partType("styles", "styles"),
    ...numbered.map(({ id }) => partType(`worksheets/sheet${id}`, "worksheet")),
  ];
  // The name is cut before it is escaped. The other way round, the cut could split an entity such
  // as "&amp;", and entities would count as several characters.
  const tabs = numbered.map(
    ({ id, name }) =>
      `<sheet name="${escapeXml(name.slice(0, MAX_SHEET_NAME))}" sheetId="${id}" r:id="rId${id}"/>`,
  );
  // Targets are relative to the folder of the part that they belong to, hence "xl/workbook.xml"
  // from the root but "worksheets/sheet1.xml" from the workbook. The styles take the first id
  // after the sheets: with two sheets, rId3.
  const parts: [name: string, root: string][] = [
    ["[Content_Types].xml", `<Types xmlns="${PACKAGE}/content-types">${types.join("")}</Types>`],
    ["_rels/.rels", relationsXml([relationXml(1, "officeDocument", "xl/workbook.xml")])],
    [
      "xl/workbook.xml",
      `<workbook ${MAIN} xmlns:r="${RELATIONS}"><sheets>${tabs.join("")}</sheets></workbook>`,
    ],
    [
      "xl/_rels/workbook.xml.rels",
      relationsXml([
        ...numbered.map(({ id }) => relationXml(id, "worksheet", `worksheets/sheet${id}.xml`)),
        relationXml(sheets.length + 1, "styles", "styles.xml"),
      ]),
    ],
    ["xl/styles.xml", STYLES],
  ];
  const files = parts.map(([name, root]) => ({ name, xml: document(root) }));
  const pages = numbered.map((sheet) => ({
    name: `xl/worksheets/sheet${sheet.id}.xml`,
    xml: worksheetXml(sheet),
  }));
  // The encoding must match the UTF-8 that each part declares in its first line.
  return zipStored(
    [...files, ...pages].map(({ name, xml }) => ({ name, bytes: new TextEncoder().encode(xml) })),
  );
}
