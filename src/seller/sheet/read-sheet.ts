/*
 * Turns an uploaded file into rows of cells. The first bytes decide on the format, and the name
 * matters only for old .xls files: archives go to the workbook reader, and other content is
 * decoded and parsed as CSV. A workbook with a wrong extension is therefore still read as a
 * workbook.
 */
import { Refused } from "../../lib/result";
import { parseCsv } from "./csv";
import { readXlsxRows } from "./read-xlsx";
import type { SheetRows } from "./rows";
import { DAMAGED } from "./unzip";
import type { Bytes } from "./zip";

const startsWith = (bytes: Uint8Array, ...start: number[]): boolean =>
  start.every((byte, at) => bytes[at] === byte);

/** Excel workbooks are ZIP archives, which start with "PK". */
const isArchive = (bytes: Uint8Array): boolean => startsWith(bytes, 0x50, 0x4b);

function decodeTextFile(bytes: Bytes): string {
  // The byte order marks of UTF-16, in both byte orders.
  if (startsWith(bytes, 0xff, 0xfe)) return new TextDecoder("utf-16le").decode(bytes);
  if (startsWith(bytes, 0xfe, 0xff)) return new TextDecoder("utf-16be").decode(bytes);
  try {
    // `fatal` makes invalid UTF-8 throw instead of becoming replacement characters; the throw is
    // what leads to the Japanese encoding.
    return new TextDecoder("utf-8", { fatal: true }).decode(bytes);
  } catch {
    return japaneseDecoder().decode(bytes);
  }
}

/** Spreadsheet programs in Japan often use the Shift JIS encoding. */
function japaneseDecoder(): TextDecoder {
  try {
    // The constructor throws if the runtime doesn't know the encoding. UTF-8 then replaces the
    // unreadable bytes.
    return new TextDecoder("shift_jis");
  } catch {
    return new TextDecoder();
  }
}

/** Reads the cells of an Excel or CSV file. Throws `Refused` with a message for the seller. */
export async function readUploadedSheet(name: string, bytes: Bytes): Promise<SheetRows> {
  if (isArchive(bytes)) {
    // Messages meant for the seller pass unchanged, and other errors become the general one about
    // damage.
    return readXlsxRows(bytes).catch((error) => {
      throw error instanceof Refused ? error : new Refused(DAMAGED);
    });
  }
  if (/\.xls$/i.test(name)) {
    throw new Refused({
      en: "Old .xls files are not supported. In Excel choose File → Save As → Excel Workbook (.xlsx), then upload again.",
      bn: "পুরোনো .xls ফাইল নেওয়া যায় না। Excel-এ File → Save As → Excel Workbook (.xlsx) বেছে সেভ করে আবার আপলোড করুন।",
    });
  }
  const text = decodeTextFile(bytes);
  // Binary data often contains a zero character, which a text file doesn't. This has to follow the
  // decoding, since UTF-16 has a zero byte in each Latin letter.
  if (text.includes("\0")) {
    throw new Refused({
      en: "This is not a spreadsheet that can be read. Save it as Excel Workbook (.xlsx) without a password, or as CSV (UTF-8).",
      bn: "এই ফাইল পড়া যায় না। পাসওয়ার্ড ছাড়া Excel Workbook (.xlsx) বা CSV (UTF-8) হিসেবে সেভ করুন।",
    });
  }
  return parseCsv(text);
}
