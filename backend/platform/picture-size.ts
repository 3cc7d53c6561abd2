/** The size stands near the beginning of a picture, after any notes of the camera. */
export const PICTURE_BEGINNING = 1024 * 1024;

/** Frame headers of a JPEG file. The other markers of this range hold tables. */
const isFrame = (marker: number): boolean =>
  marker >= 0xc0 && marker <= 0xcf && ![0xc4, 0xc8, 0xcc].includes(marker);

const hasLength = (marker: number): boolean => marker !== 0x01 && (marker < 0xd0 || marker > 0xd9);

function jpegPixels(bytes: Buffer): number {
  let at = 2;
  while (at + 9 <= bytes.length) {
    const marker = bytes.readUInt8(at + 1);
    // Programs that show pictures skip what isn't a marker, so this does too.
    if (bytes[at] !== 0xff || marker === 0xff || marker === 0) at += 1;
    else if (isFrame(marker)) return bytes.readUInt16BE(at + 5) * bytes.readUInt16BE(at + 7);
    else at += hasLength(marker) ? 2 + bytes.readUInt16BE(at + 2) : 2;
  }
  return Number.POSITIVE_INFINITY;
}

/** The first frame can be larger than the size at the beginning, and browsers then show all of it. */
function gifPixels(bytes: Buffer): number {
  const colours = bytes.readUInt8(10);
  let at = 13 + (colours & 0x80 ? 3 * 2 ** ((colours & 7) + 1) : 0);
  while (bytes[at] === 0x21) {
    at += 2;
    while (bytes[at]) at += 1 + (bytes[at] ?? 0);
    at += 1;
  }
  if (at + 9 > bytes.length) return Number.POSITIVE_INFINITY;
  const [width = 0, height = 0] = [6, 8].map((side) => bytes.readUInt16LE(side));
  const [left = 0, top = 0, across = 0, down = 0] = [1, 3, 5, 7].map((side) =>
    bytes.readUInt16LE(at + side),
  );
  return Math.max(width, left + across) * Math.max(height, top + down);
}

function webpPixels(bytes: Buffer): number {
  const kind = bytes.toString("latin1", 12, 16);
  if (kind === "VP8X") return (bytes.readUIntLE(24, 3) + 1) * (bytes.readUIntLE(27, 3) + 1);
  if (kind === "VP8L") {
    const sizes = bytes.readUInt32LE(21);
    return ((sizes & 0x3fff) + 1) * (((sizes >>> 14) & 0x3fff) + 1);
  }
  return (bytes.readUInt16LE(26) & 0x3fff) * (bytes.readUInt16LE(28) & 0x3fff);
}

/** Formats that browsers show under any name, and that no phone takes photos in: BMP, ICO, JXL. */
const UNUSUAL = ["BM", "\0\0\x01\0", "\0\0\x02\0", "\xff\x0a", "\0\0\0\x0cJXL "];

/** AVIF and HEIC name the size of the picture and of each of its parts. */
function heifPixels(bytes: Buffer): number {
  let most = 0;
  for (let at = bytes.indexOf("ispe"); at >= 0; at = bytes.indexOf("ispe", at + 4)) {
    if (at + 16 > bytes.length) break;
    most = Math.max(most, bytes.readUInt32BE(at + 8) * bytes.readUInt32BE(at + 12));
  }
  return most;
}

/**
 * The number of pixels of a picture, from the beginning of its file: a small file can need
 * gigabytes of memory on a phone. Infinity when the file hides its size, undefined for other files.
 */
export function pixelsOf(bytes: Buffer): number | undefined {
  if (bytes.length < 30) return undefined;
  const beginning = bytes.toString("latin1", 0, 12);
  if (beginning.startsWith("\xff\xd8")) return jpegPixels(bytes);
  if (beginning.startsWith("\x89PNG")) return bytes.readUInt32BE(16) * bytes.readUInt32BE(20);
  if (beginning.startsWith("GIF8")) return gifPixels(bytes);
  if (/^RIFF.{4}WEBP/s.test(beginning)) return webpPixels(bytes);
  if (beginning.startsWith("ftyp", 4)) {
    // The kinds that a file can be read as.
    const kinds = bytes.toString("latin1", 8, Math.min(bytes.readUInt32BE(0), 200));
    return /avi[fs]|hei[cx]|mif1/.test(kinds) ? heifPixels(bytes) : undefined;
  }
  const isUnusual = UNUSUAL.some((start) => beginning.startsWith(start));
  return isUnusual ? Number.POSITIVE_INFINITY : undefined;
}
