/*
 * Tests how staff manage banners: pictures and films are uploaded in a dialog, shown in a preview,
 * saved or given up. A visitor's page stays open beside it and must follow without a reload.
 * noteUploads collects the addresses of uploaded files as they come in, and the tests then ask for
 * those files directly to see whether they exist.
 */
import { readFileSync } from "node:fs";
import type { Page } from "@playwright/test";
import { PEOPLE } from "../backend/sample/people";
import { expect, signIn, test } from "./zemora";

const SAMPLES = "backend/sample/banners";

/** The addresses of all files that the page has uploaded. */
function noteUploads(page: Page): string[] {
  const found: string[] = [];
  page.on("response", async (response) => {
    if (response.request().method() !== "POST" || !response.url().includes("hero-banners")) return;
    const { name, downloadTokens } = await response.json().catch(() => ({}));
    if (name)
      found.push(
        `/v0/b/zemora-local/o/${encodeURIComponent(name)}?alt=media&token=${downloadTokens}`,
      );
  });
  return found;
}

test("staff put a picture on a page, and whoever looks at that page sees it at once", async ({
  page,
  newPerson,
}) => {
  const visitor = await newPerson();
  // The visitor is on the page before there is a banner, so what appears later got there without a
  // reload.
  await visitor.goto("/devivor/category/home-living");
  await expect(visitor.getByRole("heading", { level: 1, name: "Home & Living" })).toBeVisible();

  await signIn(page, PEOPLE.owner.email);
  await page.goto("/admin/hero");
  await page.getByRole("button", { name: "Home & Living", exact: true }).click();
  await page.getByRole("button", { name: "Add banner" }).click();
  const uploads = noteUploads(page);
  const editor = page.getByRole("dialog");
  const desktopImage = editor.getByLabel(/: Desktop image/);

  // A cancelled upload leaves no file behind.
  await desktopImage.setInputFiles(`${SAMPLES}/live-lots.png`);
  await expect(editor.getByRole("status")).toContainText("(1920 × 384)");
  await expect.poll(() => uploads).toHaveLength(1);
  const [first = ""] = uploads;
  // The file chosen was a PNG, so this type shows that the picture was converted before it was
  // stored.
  await expect
    .poll(async () => (await page.request.get(first)).headers()["content-type"])
    .toBe("image/webp");
  await editor.getByRole("button", { name: "Cancel" }).click();
  // Polls, because the file may go a little later than the dialog.
  await expect.poll(async () => (await page.request.get(first)).ok()).toBe(false);

  await page.getByRole("button", { name: "Add banner" }).click();
  await editor.getByLabel("Headline (English)").fill("For every kitchen");
  await desktopImage.setInputFiles(`${SAMPLES}/in-dhaka.webp`);
  await expect(editor.getByText("This one: 1920 × 384.")).toBeVisible();
  const preview = editor.frameLocator("iframe");
  await expect(preview.getByRole("heading", { name: "For every kitchen" })).toBeVisible();
  // The preview is checked again because another tab shows it in another form.
  await editor.getByRole("tab", { name: "Phone" }).click();
  await expect(preview.getByRole("heading", { name: "For every kitchen" })).toBeVisible();
  await editor.getByRole("button", { name: "Save banner" }).click();
  await expect(editor).toBeHidden();
  const shown = visitor.getByRole("region", { name: "Home & Living", exact: true });
  await expect(shown.getByRole("heading", { name: "For every kitchen" })).toBeVisible();

  await page.getByRole("button", { name: "Turn off" }).click();
  await expect(shown).toBeHidden();
});

test("a film gets its poster, and heavy pictures become light", async ({ page }) => {
  await signIn(page, PEOPLE.owner.email);
  await page.goto("/admin/hero");
  const lighten = page.getByRole("button", { name: "Make them lighter" });
  await lighten.click();
  // The two digits are part of the test: the result has to lie between 10 and 99 KB.
  await expect(page.getByText(/^Done: 1 banner went from \d+ KB to \d\d KB\.$/)).toBeVisible();
  await expect(lighten).toBeHidden();

  await page.getByRole("button", { name: "Zem Auction main page 1/1" }).click();
  await page.getByRole("button", { name: "Add banner" }).click();
  // Starts only after the lightening, so nothing that step uploads is counted among the two files
  // below.
  const uploads = noteUploads(page);
  const editor = page.getByRole("dialog");
  await editor.getByRole("button", { name: /^Animation/ }).click();
  await editor.getByLabel(/: Video file/).setInputFiles({
    name: "new.mp4",
    mimeType: "video/mp4",
    buffer: readFileSync(`${SAMPLES}/new-today.mp4`),
  });
  await expect(editor.getByLabel("Replace: Poster image")).toBeAttached();
  // One file was chosen, but two are uploaded: the film, and the poster made from it.
  await expect.poll(() => uploads).toHaveLength(2);
  // Escape gives the banner up as Cancel does, and both files have to disappear, not just the
  // film.
  await page.keyboard.press("Escape");
  for (const file of uploads) {
    await expect.poll(async () => (await page.request.get(file)).ok()).toBe(false);
  }
  await expect(page.getByText("1 banner showing now.")).toBeVisible();
});
