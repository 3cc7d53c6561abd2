import { sampleId } from "../backend/sample/order-life";
import { PEOPLE } from "../backend/sample/people";
import { accountPaths, shopPaths, sitePaths } from "../src/base/paths";
import { startSiteOfLongTexts } from "./long-texts";
import { test as base, expect, type Site, signIn } from "./zemora";

const test = base.extend<object, { site: Site }>({
  site: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the names from the pattern.
    async ({}, use) => {
      const site = await startSiteOfLongTexts();
      await use(site);
      await site.stop();
    },
    { scope: "worker" },
  ],
});

const unpaidOrder = sampleId("to pay, of two sellers 0");
const deliveredOrder = sampleId("delivered 0");

const PAGES = [
  sitePaths.service("shop"),
  shopPaths.home,
  shopPaths.categories,
  shopPaths.category("tv-audio-electronics-accessories", "headphones"),
  shopPaths.product("sample-sneakers"),
  shopPaths.product("sample-fountain-pen"),
  shopPaths.cart,
  `${shopPaths.checkout}?buy=sample-mouse`,
  `${sitePaths.search}?q=https`,
  sitePaths.reviews,
  accountPaths.orders,
  accountPaths.order(unpaidOrder),
  accountPaths.order(deliveredOrder),
  accountPaths.invoice(deliveredOrder),
  accountPaths.wishlist,
  sitePaths.chatOrder("sample-link-of-shila"),
];

test("no page is wider than a phone, whatever people write", async ({ page }) => {
  test.slow();
  await page.setViewportSize({ width: 390, height: 844 });
  await signIn(page, PEOPLE.customer.email);
  for (const path of PAGES) {
    await page.goto(path);
    await expect(page.getByRole("heading", { level: 1 }).first()).toBeVisible();
    await expect(page.locator("[aria-busy=true]")).toHaveCount(0);
    const width = await page.evaluate(() => document.documentElement.scrollWidth);
    expect.soft(width, path).toBe(390);
  }
});
