/*
 * Checks that readOwnPicture returns the type and bytes of a picture under /images, and null for
 * paths of any other form.
 */
import { expect, it, test } from "vitest";
import { readOwnPicture } from "./own-picture";

it("reads a picture of the site itself", async () => {
  const picture = await readOwnPicture("/images/products/teapot.webp");
  expect(picture?.type).toBe("image/webp");
  expect(picture?.bytes.length).toBeGreaterThan(2_000);
});

// The .json path already fails by its ending; brand.png has an allowed ending, so only the path
// pattern stops it.
test.each([
  "/images/../../package.json",
  "/images/../../tools/brand.png",
  "//images/products/teapot.webp",
  "/images/products/",
  "/favicon.png",
  "https://example.com/images/a.webp",
  "",
])("returns nothing for %j", async (path) => {
  expect(await readOwnPicture(path)).toBeNull();
});
