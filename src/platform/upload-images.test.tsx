/*
 * Checks that a PDF is refused by its type, before any resizing or upload.
 */
import { expect, it } from "vitest";
import { uploadListingImage } from "./upload-images";

it("keeps pictures only", async () => {
  const bill = new File([], "bill.pdf", { type: "application/pdf" });
  await expect(uploadListingImage("mina", bill)).rejects.toThrow('"bill.pdf" is not an image.');
});
