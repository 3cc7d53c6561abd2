/*
 * Tests the sheet reader through readUploadedSheet with files made in memory: workbooks with
 * chosen XML, damaged archives and texts in several encodings. What buildXlsx and toCsv write is
 * read back as well. The `workbook` helper makes the archives, and `cells` uses it for cases that
 * need a single row. Some cases also limit the cost of reading, so that a small file can't cause a
 * lot of work.
 */
import { deflateRawSync } from "node:zlib";
import { describe, expect, it } from "vitest";
import { costOf } from "../../../backend/testing/cost";
import { toCsv } from "../../lib/csv";
import { readUploadedSheet } from "./read-sheet";
import { buildXlsx, columnLetters, worksheetXml } from "./write-xlsx";
import { type Bytes, crc32, zipStored } from "./zip";

const bytesOf = (text: string): Bytes => new TextEncoder().encode(text);
/**
 * The default name is kept even for plain texts, because the content decides on the format.
 */
const read = (content: Bytes | string, name = "products.xlsx") =>
  readUploadedSheet(name, typeof content === "string" ? bytesOf(content) : content);

type Parts = Record<string, string | Uint8Array>;

/** A compressed archive, as created by spreadsheet programs. */
function workbook(parts: Parts, method = 8): Bytes {
  // zipStored gets bytes that are already deflated and records them as stored. The loop below then
  // changes the method in the archive's directory to 8, which means deflate, or to another number
  // to imitate an unknown compression.
  const entries = Object.entries(parts).map(([name, part]) => ({
    name,
    bytes: new Uint8Array(deflateRawSync(part)),
  }));
  const archive = zipStored(entries);
  const view = new DataView(archive.buffer);
  // The end record closes with the four-byte offset of the directory and a two-byte comment
  // length, so the offset begins 6 bytes from the end.
  let at = view.getUint32(archive.length - 6, true);
  for (const { name } of entries) {
    // The method is at byte 10 of a directory entry. The fixed part of an entry has 46 bytes and
    // the name follows, so the step is right only for names in ASCII, where characters and bytes
    // agree.
    view.setUint16(at + 10, method, true);
    at += 46 + name.length;
  }
  return archive;
}

const SHEET = "xl/worksheets/sheet1.xml";
const sheet = (rows: string) => `<worksheet><sheetData>${rows}</sheetData></worksheet>`;
/**
 * Returns the first row. There is no xl/workbook.xml in this archive, so the reader falls back to
 * the path in SHEET.
 */
const cells = async (content: string, strings = "") =>
  (
    await read(
      workbook({
        [SHEET]: sheet(`<row>${content}</row>`),
        ...(strings && { "xl/sharedStrings.xml": strings }),
      }),
    )
  )[0];

describe("a written workbook", () => {
  const rows = [["Title*", "Price"], [], ['a < b & "c"\n\t\u0001d', 2400, "", 0]];

  it("reads back as it was", async () => {
    const file = buildXlsx([{ name: "A & B", header: true, widths: [9], rows }]);
    // Numbers come back as texts, and 0 isn't mistaken for an empty cell. The name ends in .csv,
    // but the content is recognized as an archive.
    expect(await read(file, "renamed.csv")).toEqual([
      ["Title*", "Price"],
      [],
      ['a < b & "c"\n\td', "2400", "", "0"],
    ]);
  });

  it("holds only the cells that have something", () => {
    const xml = worksheetXml({ name: "Plain", rows: [[], ["", 5]] });
    expect(xml).toContain('<sheetData><row r="1"></row><row r="2"><c r="B2"><v>5</v></c></row>');
    // 26 single letters and 26 × 26 pairs make 702 columns, so index 701 is "ZZ" and 702 starts
    // with three letters.
    expect([0, 25, 26, 701, 702].map(columnLetters)).toEqual(["A", "Z", "AA", "ZZ", "AAA"]);
    // The standard check value of CRC-32 for these nine digits.
    expect(crc32(bytesOf("123456789"))).toBe(0xcbf43926);
  });
});

describe("a workbook of another program", () => {
  it("has its texts in a table, with readings that are no part of them", async () => {
    // Entry 0 has escaped characters, entry 1 is empty but still counts, and entry 2 is split into
    // two runs. The "rPh" element holds the pronunciation, which must not get into the text.
    const strings =
      '<sst><si><t xml:space="preserve">A &amp; &#x3042;</t></si><si/><si><r><t>東</t></r><r><t>京</t></r><rPh sb="0" eb="2"><t>トウキョウ</t></rPh><phoneticPr/></si></sst>';
    // The second cell has no reference and follows B1 into column C. E1 points to entry 9, which
    // doesn't exist, so it is empty. AA1 makes the row 27 cells long, hence the comparison of only
    // the first five.
    const row =
      '<c r="B1" t="s"><v>0</v></c><c t="s"><v>2</v></c><c r="E1" t="s"><v>9</v></c><c r="AA1"/>';
    expect((await cells(row, strings))?.slice(0, 5)).toEqual(["", "A & あ", "東京", "", ""]);
  });

  // For a formula the stored result is read, not the formula. In the inline text, _x000d_ is an
  // escaped carriage return, and _x005F_ is an escaped underscore, which leaves the literal text
  // _x000D_.
  it.each([
    ['<c t="b"><v>1</v></c>', "TRUE"],
    ["<c><v>1200</v></c>", "1200"],
    ["<c><v>0.30000000000000004</v></c>", "0.3"],
    ["<c><v>1.5E3</v></c>", "1500"],
    ["<c><v>2026-01-05</v></c>", "2026-01-05"],
    ['<c t="str"><f>A1&amp;"x"</f><v>a &lt; b</v></c>', "a < b"],
    ['<c t="inlineStr"><is><t>a_x000d_\nb_x005F_x000D_</t></is></c>', "a\r\nb_x000D_"],
    ["<c/>", ""],
  ])("says %s as %j", async (cell, text) => {
    expect(await cells(cell)).toEqual([text]);
  });

  it("is read from its first tab, with rows in their places", async () => {
    // The ">" in the sheet's name must not end its tag. The right relation is the second one and
    // has its Id after its Target, so neither position may matter. The element names also carry a
    // prefix.
    const file = workbook({
      "xl/workbook.xml":
        '<x:workbook xmlns:x="m"><x:sheets><x:sheet name="a>b" r:id="rId7"/></x:sheets></x:workbook>',
      "xl/_rels/workbook.xml.rels":
        '<Relationships><Relationship Id="rId1" Target="no.xml"/><Relationship Target="/xl/help.xml" Id="rId7"/></Relationships>',
      "xl/help.xml":
        '<x:worksheet xmlns:x="m"><x:row r="1"><x:c><x:v>1</x:v></x:c></x:row><x:row r="5"><x:c><x:v>5</x:v></x:c></x:row><x:row r="1048576"/></x:worksheet>',
    });
    // Rows 2 to 4 are filled in as empty. Row 1048576 is beyond the limit but has no text, so it
    // is ignored.
    expect(await read(file)).toEqual([["1"], [], [], [], ["5"]]);
  });
});

describe("a file that can't be read costs nothing", () => {
  // Zeros compress extremely well, so 200 million of them fit into a small archive.
  const bomb = new Uint8Array(200_000_000);
  // Just an end record of 22 bytes. It announces 9 entries at an offset of more than 65,000, far
  // outside of the file.
  const end = (offset: number) =>
    new Uint8Array([80, 75, 5, 6, 0, 0, 0, 0, 9, 0, 9, 0, 0, 0, 0, 0, offset, 255, 0, 0, 0, 0]);
  const good = workbook({ [SHEET]: sheet("<row><c><v>1</v></c></row>") });
  const broken = good.slice();
  // The fixed part of a local header has 30 bytes and the name 24, so the overwriting starts at
  // byte 54, where the compressed data begins.
  broken.fill(255, 54, 90);

  it.each<[string, Bytes, string]>([
    ["a bomb", workbook({ [SHEET]: bomb }), "too large inside"],
    ["half an archive", good.slice(0, 90), "not a valid Excel"],
    ["places outside of the file", end(9), "damaged"],
    ["broken data", broken, "damaged"],
    ["an unknown compression", workbook({ [SHEET]: "x" }, 12), "unsupported compression"],
    ["no sheet", workbook({ "word/document.xml": "<w/>" }), "Could not find a worksheet"],
    ["half a sheet", workbook({ [SHEET]: "<row><c><v>1" }), "damaged"],
    [
      "a text far below",
      workbook({ [SHEET]: sheet('<row r="99999999"><c><v>1</v></c></row>') }),
      "below row 10,000",
    ],
    [
      "a wrong sign",
      workbook({ [SHEET]: sheet('<row><c t="str"><v>&#x110000;</v></c></row>') }),
      "damaged",
    ],
    ["a picture", new Uint8Array([0xff, 0xd8, 0, 0, 1]), "not a spreadsheet"],
  ])("%s", async (_, file, sentence) => {
    // The right message isn't enough; the refusal has to be cheap as well.
    const cost = await costOf(() => expect(read(file)).rejects.toThrow(sentence));
    expect(cost).toBeLessThan(2_000);
  });

  it("nor does a sheet of nothing but brackets, tags or line breaks", async () => {
    // About a million characters each. Reading would take very long if a step searched the rest of
    // the text again for each match.
    const many = (text: string) => text.repeat(1_000_000 / text.length);
    const cost = await costOf(async () => {
      // The rows after the first 10,000 are empty, so they are ignored and the file isn't refused.
      await read(many("\n"), "a.csv");
      await read(many(","), "a.csv");
      await read(many('"a'), "a.csv");
      await read(workbook({ [SHEET]: sheet(many("<row/>")) }));
      await read(workbook({ [SHEET]: sheet(`<row>${many("<c/>")}</row>`) }));
      await read(workbook({ [SHEET]: sheet(`<row><c t="inlineStr">${many("<rPh >")}</c></row>`) }));
    });
    expect(cost).toBeLessThan(10_000);
  });

  it("of the old format says what to do", async () => {
    // The extension is enough for this message, also in capitals.
    await expect(read("\u0001", "Old.XLS")).rejects.toThrow("Save As → Excel Workbook (.xlsx)");
  });
});

describe("a text file", () => {
  // Puts the byte order mark of little-endian UTF-16 before the text.
  const utf16 = (text: string) => new Uint8Array([0xff, 0xfe, ...Buffer.from(text, "utf16le")]);

  // A blank line stays as a row with one empty cell, so later rows keep their numbers. In the
  // second case two semicolons outnumber one comma, and "c,d" remains one cell. Text after a
  // closing quote is added to the cell, as with the "!". The last bytes aren't valid UTF-8 and are
  // therefore read as Shift JIS.
  it.each<[string, Bytes | string, string[][]]>([
    ["with commas", "\uFEFFa,b\r\n\r\nc,\n", [["a", "b"], [""], ["c", ""]]],
    [
      "with semicolons",
      "a;b;c,d\r1;2",
      [
        ["a", "b", "c,d"],
        ["1", "2"],
      ],
    ],
    [
      "with quotes",
      'a,"b ""x"", \n1"!,5" TV\n"","""q"""',
      [
        ["a", 'b "x", \n1!', '5" TV'],
        ["", '"q"'],
      ],
    ],
    [
      "of two bytes a sign",
      utf16("দাম\tb\n1\t2"),
      [
        ["দাম", "b"],
        ["1", "2"],
      ],
    ],
    ["from Japan", new Uint8Array([0x93, 0x8c, 0x8b, 0x9e, 0x2c, 0x31]), [["東京", "1"]]],
  ])("%s", async (_, file, rows) => {
    expect(await read(file, "list.csv")).toEqual(rows);
  });

  it("reads back as it was written", async () => {
    // The quoted cell contains a separator, quotes and a line break, none of which may end it.
    const rows = [["a", 'b, "c"\r\nd'], ["1"]];
    expect(await read(toCsv(rows), "list.csv")).toEqual(rows);
  });
});
