/*
 * Opens a ZIP archive held in memory and hands out its files by name. The end record leads to the
 * directory, the directory to one function per name, and calling such a function locates the
 * packed bytes and runs them through the decompressor for their method. The functions keep using
 * the given bytes, so these must stay unchanged as long as the map is in use.
 */
import { Refused } from "../../lib/result";
import type { Bytes } from "./zip";

export const DAMAGED = { en: "This Excel file looks damaged.", bn: "Excel ফাইলটি নষ্ট মনে হচ্ছে।" };

/** Far more than any product list needs. A small archive can expand to gigabytes. */
const MAX_UNPACKED = 32 * 1024 * 1024;
/** Browsers decompress each chunk completely, up to a thousand times its size. */
const STEP = 16 * 1024;

/**
 * The fixed part of the end record, without the comment after it.
 */
const END_LENGTH = 22;
/**
 * The comment's length is a 16-bit number, which limits how far back the search must go.
 */
const LONGEST_COMMENT = 0xffff;
/**
 * Signatures are compared in the byte order of the file, so they are read without the
 * little-endian flag that the numbers need.
 */
const END_SIGNATURE = 0x504b0506;
const HEADER_SIGNATURE = 0x504b0102;

/** By their numbers in archives: 0 is uncompressed, 8 is "deflate". */
const METHODS: Record<number, (packed: Bytes) => Bytes | Promise<Bytes>> = {
  0: (packed) => packed,
  8: (packed) => inflateRaw(packed),
};

/** The files of an archive by name. Each is decompressed on request. */
export type ZipDirectory = ReadonlyMap<string, () => Promise<Bytes>>;

export function readZipEntries(bytes: Bytes): ZipDirectory {
  // The bytes may be a window into a larger buffer; without the offset, positions would count from
  // that buffer's start.
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.length);
  const short = (at: number) => view.getUint16(at, true);
  const long = (at: number) => view.getUint32(at, true);

  const end = findEnd(view);
  const entries = new Map<string, () => Promise<Bytes>>();
  // The directory's position is at 16 in the end record, the number of its entries at 10.
  let at = long(end + 16);
  for (let left = short(end + 10); left > 0; left--) {
    if (view.getUint32(at) !== HEADER_SIGNATURE) throw new Refused(DAMAGED);
    const method = short(at + 10);
    const size = long(at + 20);
    const nameLength = short(at + 28);
    const file = long(at + 42);
    const name = new TextDecoder().decode(bytes.subarray(at + 46, at + 46 + nameLength));
    // Nothing is unpacked yet. If a name occurs twice, the later entry replaces the earlier one.
    entries.set(name, async () => {
      // The file's own header has 30 fixed bytes, then a name and an extra field whose length can
      // differ from the directory's. With a 19-byte name and no extra field, the data starts at
      // file + 49.
      const start = file + 30 + short(file + 26) + short(file + 28);
      // subarray would silently return fewer bytes for a file that is cut off.
      if (start + size > bytes.length) throw new Refused(DAMAGED);
      const unpack = METHODS[method];
      if (!unpack)
        throw new Refused({
          en: "This Excel file uses an unsupported compression.",
          bn: "এই Excel ফাইল যেভাবে সেভ করা, সেভাবে পড়া যায় না। Excel-এ আবার সেভ করে দিন।",
        });
      return unpack(bytes.subarray(start, start + size));
    });
    // The next header follows the 46 fixed bytes, the name, the extra field and the comment.
    at += 46 + nameLength + short(at + 30) + short(at + 32);
  }
  return entries;
}

/** The position of the archive's end record. Only a comment can follow it. */
function findEnd(view: DataView): number {
  const last = view.byteLength - END_LENGTH;
  // With fewer than 22 bytes, last is negative, the loop never runs and the file is refused.
  for (let at = last; at >= Math.max(0, last - LONGEST_COMMENT); at--) {
    if (view.getUint32(at) === END_SIGNATURE) return at;
  }
  throw new Refused({
    en: "This file is not a valid Excel (.xlsx) file.",
    bn: "এটি ঠিক Excel (.xlsx) ফাইল নয়।",
  });
}

function newInflater(): DecompressionStream {
  try {
    return new DecompressionStream("deflate-raw");
  } catch {
    throw new Refused({
      en: "This browser cannot open .xlsx files. Save the sheet as CSV (UTF-8) and upload that instead.",
      bn: "এই ব্রাউজারে .xlsx ফাইল খোলা যায় না। শিটটি CSV (UTF-8) হিসেবে সেভ করে সেটি আপলোড করুন।",
    });
  }
}

async function inflateRaw(packed: Bytes): Promise<Bytes> {
  const { readable, writable } = newInflater();
  const writer = writable.getWriter();
  // Runs alongside the reading below. Waiting for it first could stall, because writes pause while
  // nobody takes the output.
  const feed = async () => {
    for (let at = 0; at < packed.length; at += STEP) {
      await writer.write(packed.subarray(at, at + STEP));
    }
    await writer.close();
  };
  // The reader below reports the same error.
  feed().catch(() => {});

  const reader = readable.getReader();
  const chunks: Uint8Array[] = [];
  let length = 0;
  for (;;) {
    const { done, value } = await reader.read();
    if (done) break;
    length += value.length;
    // Checked before the chunk is kept, so the collected chunks never exceed the limit.
    if (length > MAX_UNPACKED) {
      // Stops the decompression. A failure to cancel is ignored so that the caller gets the
      // refusal below.
      await reader.cancel().catch(() => {});
      throw new Refused({
        en: "This Excel file is too large inside. Copy your product rows into a new file.",
        bn: "Excel ফাইলটির ভিতরে অনেক বেশি তথ্য। শুধু পণ্যের সারিগুলো নতুন ফাইলে কপি করে দিন।",
      });
    }
    chunks.push(value);
  }
  const unpacked = new Uint8Array(length);
  let at = 0;
  for (const chunk of chunks) {
    unpacked.set(chunk, at);
    at += chunk.length;
  }
  return unpacked;
}
