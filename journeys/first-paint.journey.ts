/*
 * These tests check what a visitor has while most of the site's scripts are still missing. Each
 * one holds the scripts back, opens a page, reads or uses what is already drawn, then lets the
 * scripts load and checks that text, focus, position and early clicks survive the takeover. The
 * order matters: the hold must be in place before the page opens, and whatever is to be compared
 * must be read before the release. The last group runs with JavaScript turned off and needs no
 * hold.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./zemora";

/**
 * Blocks the site's scripts, as a slow connection does, but not the small one that draws the first
 * products. Returns a function that lets them load.
 */
async function holdScripts(page: Page): Promise<() => void> {
  // The Promise constructor runs its callback at once, so this placeholder has already been
  // replaced by the real resolve when the function returns.
  let letGo = () => {};
  const gone = new Promise<void>((resolve) => {
    letGo = resolve;
  });
  // A request for /assets/main-1a.js waits here, while /assets/products-1a.js fails the lookahead
  // and loads normally. Once released, the promise stays resolved, so scripts asked for later pass
  // without waiting.
  await page.route(/\/assets\/(?!products-)[^/]+\.js$/, async (route) => {
    await gone;
    await route.continue();
  });
  return letGo;
}

test("before any script has come, the goods are there and can be searched", async ({ page }) => {
  const release = await holdScripts(page);
  // Waiting for the load event would hang, because that event waits for the scripts being held.
  await page.goto("/devivor/products/sample-umbrella", { waitUntil: "commit" });
  await expect(page.getByText("Folding Umbrella for Sun and Rain, 210 g")).toBeVisible();
  const photo = page.locator("main img").first();
  await expect(photo).toHaveAttribute("src", /umbrella/);
  const place = await photo.boundingBox();

  const search = page.getByRole("combobox", { name: /^Paste a Japanese/ });
  await search.fill("kett");
  // Half the word is typed before the scripts and half after, so a field that was redrawn or lost
  // its focus would not end up with "kettle".
  release();
  await expect(page.getByRole("button", { name: "Buy Now" }).first()).toBeVisible();
  await expect(search).toBeFocused();
  expect(await photo.boundingBox(), "nothing jumps when the page takes over").toEqual(place);
  await page.keyboard.type("le");
  await expect(search).toHaveValue("kettle");
});

for (const [path, language] of [
  ["/devivor", "en"],
  ["/devivor/category/home-living", "bn"],
  ["/zem-search?q=camera", "en"],
] as const) {
  test(`${path} has its first products before the site's scripts, in ${language}`, async ({
    page,
  }) => {
    // Runs before the page's own scripts, so the language is already stored when the first
    // products are drawn.
    await page.addInitScript((lang) => localStorage.setItem("zemora_lang", lang), language);
    const release = await holdScripts(page);
    await page.goto(path, { waitUntil: "commit" });
    const list = page.getByRole("region", { name: language === "bn" ? "পণ্য" : "Products" });
    const link = list.getByRole("heading").getByRole("link").first();
    await expect(link).toHaveAttribute("href", /^\/devivor\/products\/./);
    const [name, address] = [await link.textContent(), await link.getAttribute("href")];
    const card = list.getByRole("article").first();
    await expect(card).toContainText("৳");
    const place = await card.boundingBox();

    release();
    await expect(list.getByRole("combobox")).toBeVisible();
    await expect(link).toHaveText(name ?? "");
    await expect(link).toHaveAttribute("href", address ?? "");
    const { x, y, width } = (await card.boundingBox()) ?? {};
    expect({ x, width }).toEqual({ x: place?.x, width: place?.width });
    // The left edge and width must match exactly, but the top may shift by less than 4 pixels:
    // from 310 to 313 passes, to 314 fails.
    expect(Math.abs((y ?? 0) - (place?.y ?? 0)), "nothing jumps").toBeLessThan(4);
  });
}

test("a search that cannot wait for the scripts is answered all the same", async ({ page }) => {
  const release = await holdScripts(page);
  await page.goto("/devivor", { waitUntil: "commit" });
  await page.getByRole("combobox", { name: /^Paste a Japanese/ }).fill("umbrella");
  await page.keyboard.press("Enter");
  // Enter was pressed while the scripts were held, so the search must not depend on them having
  // arrived.
  release();
  await expect(page).toHaveURL(/\/zem-search\?q=umbrella/);
  await expect(page.getByRole("link", { name: /Folding Umbrella/ }).first()).toBeVisible();
});

test("a button pressed too early does its work as soon as it can", async ({ page }) => {
  const release = await holdScripts(page);
  await page.goto("/track-order", { waitUntil: "commit" });
  await page.getByRole("button", { name: "বাংলা" }).click();
  await expect(page.getByRole("main").getByLabel("Phone number or order number")).toBeHidden();
  release();
  await expect(page.getByRole("heading", { name: "আপনার অর্ডার ট্র্যাক করুন" })).toBeVisible();
});

test.describe("without scripts", () => {
  test.use({ javaScriptEnabled: false });

  test("a department can be read", async ({ page }) => {
    await page.goto("/devivor/category/home-living");
    await expect(page.getByRole("heading", { name: "Home & Living", level: 1 })).toBeVisible();
  });
});
