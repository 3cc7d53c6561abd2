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

function webpPixels(bytes: Buffer): number {
  const kind = bytes.toString("latin1", 12, 16);
  if (kind === "VP8X") return (bytes.readUIntLE(24, 3) + 1) * (bytes.readUIntLE(27, 3) + 1);
  if (kind === "VP8L") {
    const sizes = bytes.readUInt32LE(21);
    return ((sizes & 0x3fff) + 1) * (((sizes >>> 14) & 0x3fff) + 1);
  }
  return (bytes.readUInt16LE(26) & 0x3fff) * (bytes.readUInt16LE(28) & 0x3fff);
}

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
 * gigabytes of memory on a phone. Infinity when a JPEG file hides its size, undefined for other
 * files.
 */
export function pixelsOf(bytes: Buffer): number | undefined {
  if (bytes.length < 30) return undefined;
  const beginning = bytes.toString("latin1", 0, 12);
  if (beginning.startsWith("\xff\xd8")) return jpegPixels(bytes);
  if (beginning.startsWith("\x89PNG")) return bytes.readUInt32BE(16) * bytes.readUInt32BE(20);
  if (beginning.startsWith("GIF8")) return bytes.readUInt16LE(6) * bytes.readUInt16LE(8);
  if (/^RIFF.{4}WEBP/s.test(beginning)) return webpPixels(bytes);
  return /^.{4}ftyp(avi[fs]|hei[cx]|mif1)/s.test(beginning) ? heifPixels(bytes) : undefined;
}
