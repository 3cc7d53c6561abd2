/*
 * Checks the size calculation, the HEIC detection and that a photo which decodes isn't converted.
 */
import { expect, it, vi } from "vitest";
import { fitWithin, isHeicPhoto, readablePhoto } from "./photos";

// In the last row the scale is 0.32, so the side of 1 rounds to 0 and is raised to 1.
it.each([
  [4000, 3000, 1600, 1200],
  [3000, 4000, 1200, 1600],
  [1200, 800, 1200, 800],
  [5000, 1, 1600, 1],
])("a photo of %d × %d is kept as %d × %d", (width, height, keptWidth, keptHeight) => {
  expect(fitWithin({ width, height }, 1600)).toEqual({ width: keptWidth, height: keptHeight });
});

it.each([
  ["IMG_0001.HEIC", "", true],
  ["photo.jpeg", "image/heif", true],
  ["heic.jpg", "image/jpeg", false],
])("%s of type %j is an iPhone's: %s", (name, type, isHeic) => {
  expect(isHeicPhoto(new File([], name, { type }))).toBe(isHeic);
});

it("takes a photo as it is where the browser can show it", async () => {
  vi.stubGlobal(
    "Image",
    class {
      /**
       * Decoding succeeds here, so `readablePhoto` returns the same file and never looks at its
       * HEIC name.
       */
      decode = async () => {};
    },
  );
  vi.stubGlobal("URL", { createObjectURL: () => "blob:", revokeObjectURL: () => {} });
  const photo = new File([], "IMG_0001.HEIC");
  expect(await readablePhoto(photo)).toBe(photo);
  vi.unstubAllGlobals();
});
