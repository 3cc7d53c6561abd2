/*
 * Feeds `pixelsOf` the smallest beginnings of files that it can tell apart. Most sizes are 17,000
 * × 300 or 300 × 10,000, so a mistake in byte order or offset changes the product.
 */
import { expect, test } from "vitest";
import { pixelsOf } from "./picture-size";

/**
 * Latin-1 turns each character into one byte. The 30 zeros at the end lift even "BM" over the
 * minimum length below which `pixelsOf` gives up.
 */
const file = (...parts: (string | number[])[]) =>
  Buffer.concat([
    ...parts.map((part) =>
      typeof part === "string" ? Buffer.from(part, "latin1") : Buffer.from(part),
    ),
    Buffer.alloc(30),
  ]);

/** 17,000 × 300 */
const FRAME = [0xff, 0xc2, 0, 17, 8, 0x01, 0x2c, 0x42, 0x68];
/**
 * The length 6 includes its own two bytes, so the content is a false frame marker, which must be
 * skipped and not read as a size.
 */
const NOTES = [0xff, 0xe1, 0, 6, 0xff, 0xc0, 0, 0];

test.each([
  ["JPEG", file([0xff, 0xd8], NOTES, FRAME), 5_100_000],
  ["JPEG with stray bytes", file([0xff, 0xd8], NOTES, [7, 0xff, 0xff], FRAME), 5_100_000],
  ["JPEG without a size", file([0xff, 0xd8], NOTES), Number.POSITIVE_INFINITY],
  ["PNG", file("\x89PNG\r\n\x1a\n\0\0\0\rIHDR", [0, 0, 0x42, 0x68, 0, 0, 0x01, 0x2c]), 5_100_000],
  [
    "WebP",
    file("RIFF\0\0\0\0WEBPVP8 \0\0\0\0\0\0\0\x9d\x01\x2a", [0x2c, 1, 0x10, 0x27]),
    3_000_000,
  ],
  ["lossless WebP", file("RIFF\0\0\0\0WEBPVP8L\0\0\0\0\x2f", [0x2b, 0xc1, 0xc3, 0x09]), 3_000_000],
  [
    "large WebP",
    file("RIFF\0\0\0\0WEBPVP8X\0\0\0\0\0\0\0\0", [0x67, 0x42, 0, 0x2b, 1, 0]),
    5_100_000,
  ],
  [
    "GIF",
    file("GIF89a\x01\0\x01\0\x80\0\0\0\0\0\0\0\0!\xf9\x02\0\0\0,\0\0\0\0", [0x68, 0x42, 0x2c, 1]),
    5_100_000,
  ],
  ["BMP", file("BM"), Number.POSITIVE_INFINITY],
  [
    "AVIF",
    file("\0\0\0\x1cftypavif\0\0\0\x14ispe\0\0\0\0", [0, 0, 0x42, 0x68, 0, 0, 1, 0x2c]),
    5_100_000,
  ],
  [
    "AVIF as a video",
    file(
      "\0\0\0\x18ftypisom\0\0\0\0mp41avif\0\0\0\x14ispe\0\0\0\0",
      [0, 0, 0x42, 0x68, 0, 0, 1, 0x2c],
    ),
    5_100_000,
  ],
  ["video", file("\0\0\x01\0ftypisom\0\0\0\0mp41"), undefined],
  ["PDF", file("%PDF-1.7"), undefined],
])("knows the pixels of a %s file", (_kind, bytes, pixels) => {
  expect(pixelsOf(bytes)).toBe(pixels);
});
