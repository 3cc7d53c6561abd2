/** The content of a file in memory. */
export type Bytes = Uint8Array<ArrayBuffer>;

export type ZipEntry = { name: string; bytes: Bytes };

/**
 * The CRC-32 polynomial with its bits reversed, as the lowest bit is handled first.
 */
const POLYNOMIAL = 0xedb88320;
/**
 * Built by the first call of crc32 and reused by later ones.
 */
let crcTable: number[] | undefined;

/**
 * For 128, seven shifts leave 1, and the eighth step yields the bits of the polynomial.
 */
const crcOfByte = (byte: number): number => {
  let crc = byte;
  for (let bit = 0; bit < 8; bit++) crc = crc & 1 ? (crc >>> 1) ^ POLYNOMIAL : crc >>> 1;
  return crc;
};

/**
 * Bit operations give signed numbers; the last shift makes the result unsigned. Empty input gives
 * 0.
 */
export function crc32(bytes: Uint8Array): number {
  crcTable ??= Array.from({ length: 256 }, (_, byte) => crcOfByte(byte));
  let crc = 0xffffffff;
  for (const byte of bytes) crc = (crcTable[(crc ^ byte) & 0xff] ?? 0) ^ (crc >>> 8);
  return ~crc >>> 0;
}

/** Numbers in archives are stored with the lowest byte first. */
const short = (value: number): number[] => [value & 0xff, (value >>> 8) & 0xff];
/**
 * 0x12345678 becomes 78 56 34 12.
 */
const long = (value: number): number[] => [...short(value), ...short(value >>> 16)];

const VERSION = short(20);
/**
 * Marks names as UTF-8, which is how zipStored encodes them.
 */
const UTF8_NAMES = short(0x0800);
const STORED = short(0);
/** 1 January 1980, midnight. */
const TIME = [...short(0), ...short(33)];
const NONE = short(0);

function join(parts: readonly ArrayLike<number>[]): Bytes {
  const joined = new Uint8Array(parts.reduce((length, part) => length + part.length, 0));
  let at = 0;
  for (const part of parts) {
    joined.set(part, at);
    at += part.length;
  }
  return joined;
}

/** Creates an archive without compression. */
export function zipStored(entries: readonly ZipEntry[]): Bytes {
  const files: Bytes[] = [];
  const directory: Bytes[] = [];
  // Where the next file's header will start, counted from the beginning of the archive.
  let offset = 0;
  for (const { name, bytes } of entries) {
    const nameBytes = new TextEncoder().encode(name);
    const size = long(bytes.length);
    const sizes = [...long(crc32(bytes)), ...size, ...size, ...short(nameBytes.length)];
    // Both headers of a file share these fields. The directory's has one more version in front and
    // the fields of rest behind.
    const about = [...VERSION, ...UTF8_NAMES, ...STORED, ...TIME, ...sizes, ...NONE];
    const file = join([[0x50, 0x4b, 3, 4], about, nameBytes, bytes]);
    // No comment, first disk, no attributes.
    const rest = [...NONE, ...NONE, ...NONE, ...long(0), ...long(offset)];
    directory.push(join([[0x50, 0x4b, 1, 2], VERSION, about, rest, nameBytes]));
    files.push(file);
    offset += file.length;
  }
  const headers = join(directory);
  const count = short(entries.length);
  const place = [...count, ...count, ...long(headers.length), ...long(offset)];
  // The files must come first: the offsets in the directory and the end record count on it.
  return join([...files, headers, [0x50, 0x4b, 5, 6], NONE, NONE, place, NONE]);
}
