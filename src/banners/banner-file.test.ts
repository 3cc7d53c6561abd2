/*
 * Checks the rules for uploaded banner files: accepted types and sizes, the wording of sizes, and
 * how pictures are scaled and compressed until they fit. No real files or image encoding are
 * needed, since small fakes supply the type and byte count.
 */
import { expect, test, vi } from "vitest";
import {
  BANNER_IMAGE_FILE_LIMIT,
  BANNER_IMAGE_TARGET_BYTES,
  type BannerFileType,
  checkBannerFile,
  formatFileSize,
} from "./banner-file";
import { shrink } from "./banner-picture";

const file = (type: string, size: number) => ({ type, size }) as Blob;

// Limits are inclusive: 80 × 1,048,576 = 83,886,080 bytes pass and one more fails. The TIFF is
// also over 40 MB, but the type is checked first, so its message wins.
test.each<[BannerFileType, string, number, string | null]>([
  ["image", "image/heic", BANNER_IMAGE_FILE_LIMIT, null],
  ["image", "image/jpeg", 45_000_000, "That image is over 40 MB — export a smaller copy first."],
  ["image", "image/tiff", 45_000_000, "Use a JPG, PNG, WebP, GIF or iPhone (HEIC) photo."],
  ["video", "video/webm", 83_886_080, null],
  ["video", "video/mp4", 83_886_081, "Videos must be under 80 MB — shorten or compress it first."],
  ["video", "image/png", 1, "Use an MP4 or WebM video."],
])("into a place for an %s goes a file of %s with %d bytes: %s", (slot, type, size, problem) => {
  expect(checkBannerFile(file(type, size), slot)).toBe(problem);
});

// 100 bytes would round to 0 KB and are raised to 1. One byte below a megabyte still reads in KB,
// as 1024.
test.each([
  [100, "1 KB"],
  [1_048_575, "1024 KB"],
  [1_048_576, "1.0 MB"],
])("%d bytes read %s", (bytes, text) => {
  expect(formatFileSize(bytes)).toBe(text);
});

/**
 * Returns the same byte count whatever the size and quality, so the test alone decides whether an
 * attempt fits.
 */
const encoder = (bytes: number) =>
  vi.fn(async (_size: object, _quality: number) => file("image/webp", bytes));

test("a large picture is kept small, at its best quality", async () => {
  const encode = encoder(BANNER_IMAGE_TARGET_BYTES);
  const size = { width: 4_000, height: 1_500 };
  // 1920 / 4000 = 0.48, and 1500 × 0.48 = 720. A result of exactly the target size is accepted at
  // the first attempt.
  expect(await shrink(size, 1920, encode)).toMatchObject({ width: 1920, height: 720 });
  expect(await shrink(size, 1200, encode)).toMatchObject({ width: 1200, height: 450 });
  expect(encode.mock.calls.map(([, quality]) => quality)).toEqual([0.82, 0.82]);
});

test("a picture that stays heavy is tried five times, ever smaller, and refused", async () => {
  const encode = encoder(BANNER_IMAGE_TARGET_BYTES + 1);
  await expect(shrink({ width: 800, height: 600 }, 1920, encode)).rejects.toThrow(/too detailed/);
  // The picture isn't enlarged to 1920. Quality drops first and the dimensions shrink only at the
  // fifth attempt.
  expect(encode.mock.calls.map(([size, quality]) => [...Object.values(size), quality])).toEqual([
    [800, 600, 0.82],
    ...Array(3).fill([800, 600, 0.75]),
    [786, 590, 0.75],
  ]);
});
