/*
 * Reads the public pages as search engines, affiliates and readers meet them. The first test
 * switches scripts off, so titles, headings and structured data must already be in the HTML that
 * the server sends. The other two leave scripts on and move by links, where the manifest, the
 * search and the suggested articles have to follow.
 */
import { expect, test } from "./zemora";

test("what search engines lead to can be read before any script has run", async ({
  browser,
  baseURL,
}) => {
  // Scripts are switched off for a whole context, so the test makes its own. It must then pass on
  // the base address for short paths and close the context itself.
  const context = await browser.newContext({ baseURL, javaScriptEnabled: false });
  const page = await context.newPage();
  await page.goto("/buy-from-japan");
  await expect(page).toHaveTitle("Buy Anything From Japan | Zemora Japan Shopping Service");
  await expect(page.getByRole("heading", { name: "Is it worth it?" })).toBeVisible();
  const told = await page.locator('script[type="application/ld+json"]').allTextContents();
  // Compares the order as well as the types: a block that is missing, added or moved fails the
  // test.
  expect(told.map((text) => JSON.parse(text)["@type"])).toEqual([
    ...["WebApplication", "Organization", "WebSite", "ItemList", "Service"],
    ...["WebPage", "BreadcrumbList", "FAQPage", "HowTo"],
  ]);

  await page.goto("/blog");
  await page.getByRole("link", { name: /^How Zemora works How to Track/i }).click();
  await expect(page).toHaveTitle("How to Track Your Zemora Order");
  await expect(page.getByRole("columnheader", { name: "Usual time" })).toBeVisible();

  await page.goto("/affiliate/extension");
  await expect(page).toHaveTitle(/^Zem Affiliate Chrome extension/);
  await context.close();
});

test("the affiliates' page installs their app, and the next page the shop's", async ({ page }) => {
  // The same locator serves for both pages, since it looks at the document anew each time.
  const manifest = page.locator('link[rel="manifest"]');
  await page.goto("/affiliate");
  await expect(page.getByRole("link", { name: "Sign in to join" })).toBeVisible();
  await expect(manifest).toHaveAttribute("href", "/affiliate.webmanifest");
  await page.getByRole("link", { name: "Browse products" }).click();
  await expect(manifest).toHaveAttribute("href", "/manifest.webmanifest");
});

test("a reader finds an article, reads on and asks for a price", async ({ page }) => {
  await page.goto("/blog/no-such-article");
  // An unknown article leads to the blog's list instead of an error.
  await expect(page).toHaveURL(/\/blog$/);
  await page.getByLabel("Search the blog").fill("customs");
  const articles = page.getByRole("region", { name: "Articles" }).getByRole("link");
  // Waits until the search has narrowed the list, so the click below lands on a result.
  await expect(articles).toHaveCount(3);
  await articles.filter({ hasText: "Customs Rules" }).click();
  await page
    .getByRole("region", { name: "Read next" })
    .getByRole("link", { name: /Price Explained/ })
    .click();
  await expect(page.getByRole("heading", { level: 1 })).toHaveText(/^Where Every Taka Goes/);
  await page.getByRole("link", { name: "Paste a link" }).click();
  await expect(page).toHaveURL(/\/zavovado\/request$/);
});
