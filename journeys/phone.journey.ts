/*
 * Measures pages in a window as narrow as a phone's, filled with very long texts, and checks that
 * menus and floating elements leave room for what people tap. The `site` fixture is replaced by
 * one that starts with those texts, and the hook sets the window before each test signs in.
 * `expectToFit` walks through a list of paths for customers, sellers and the team;
 * `coveredButtons` looks for overlaps inside the page itself.
 */
import type { Page } from "@playwright/test";
import { PEOPLE } from "../backend/sample/people";
import { consolePaths, shopPaths } from "../src/base/paths";
import { addToCart } from "./buying-steps";
import { startSiteOfLongTexts } from "./long-texts";
import { CONSOLE_PAGES, CUSTOMER_PAGES, mouse, SELLER_PAGES, unpaidOrder } from "./pages";
import type { Site } from "./site";
import { test as base, expect, signIn } from "./zemora";

/**
 * A fixture without a scope lives for one test, so each test gets its own site and its own data
 * directory. What follows `use` runs when the test is over.
 */
const test = base.extend<{ site: Site }>({
  // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the names from the pattern.
  site: async ({}, use, testInfo) => {
    const site = await startSiteOfLongTexts(testInfo.outputPath("data"));
    await use(site);
    await site.stop();
  },
});

test.beforeEach(async ({ page }) => {
  // Triples the time limit, since one test may walk through many pages.
  test.slow();
  await page.setViewportSize({ width: 390, height: 844 });
});

async function expectToFit(page: Page, paths: string[]) {
  for (const path of paths) {
    // Goes on as soon as the response begins to arrive. The two expectations below do the waiting,
    // for the content that matters here.
    await page.goto(path, { waitUntil: "commit" });
    // A page without its long text would pass the measurement and prove nothing, so the text must
    // be there first.
    await expect(
      page
        .getByRole("main")
        .getByText(/longlong/)
        .first(),
      path,
    ).toBeAttached();
    // Parts that are still loading could widen the page later.
    await expect(page.locator("[aria-busy=true]")).toHaveCount(0);
    const width = await page.evaluate(() => document.documentElement.scrollWidth);
    // A soft expectation lets the loop go on, so one run names each path that is too wide.
    expect.soft(width, path).toBe(390);
  }
}

test("no page is wider than a phone, whatever people write", async ({ page }) => {
  await signIn(page, PEOPLE.customer.email);
  await page.goto(mouse);
  await page.getByRole("button", { name: /wishlist/ }).click();
  await addToCart(page);
  await expectToFit(page, CUSTOMER_PAGES);
});

test("nor does the header ask for more than the window has, in Bengali", async ({ page }) => {
  await signIn(page, PEOPLE.customer.email);
  await page.goto("/about");
  await page.getByRole("button", { name: "বাংলা" }).click();
  for (const width of [320, 640, 1024, 1280]) {
    await page.setViewportSize({ width, height: 800 });
    // The layout may need a moment after the window changes, hence the repeated measurement.
    await expect.poll(() => page.evaluate(() => document.documentElement.scrollWidth)).toBe(width);
  }
});

test("nor is a page of the seller centre", async ({ page: seller }) => {
  await signIn(seller, PEOPLE.seller.email);
  await expectToFit(seller, SELLER_PAGES);
});

// Three journeys run beside each other.
for (const part of [0, 1, 2]) {
  // Part 0 takes the pages at 0, 3, 6 and so on, part 1 those at 1, 4, 7. Together the parts cover
  // the list without overlap.
  test(`nor is a page of the team's, part ${part + 1}`, async ({ page: owner }) => {
    await signIn(owner, PEOPLE.owner.email);
    await expectToFit(
      owner,
      CONSOLE_PAGES.filter((_, at) => at % 3 === part),
    );
  });
}

test("the team's menu leaves an edge to tap, and leads out", async ({ page: owner }) => {
  await signIn(owner, PEOPLE.owner.email);
  await owner.goto(consolePaths.home);
  await owner.getByRole("button", { name: "Open menu" }).click();
  const menu = owner.getByRole("dialog", { name: "Admin menu" });
  await expect(menu).toBeVisible();
  // In a window 390 wide, this is 10 pixels from the right edge, beside the menu.
  await owner.mouse.click(380, 400);
  await expect(menu).toBeHidden();

  await owner.getByRole("button", { name: "Open menu" }).click();
  // The wait has to begin before the click, or a quick load would be missed.
  const left = owner.waitForEvent("load");
  await menu.getByRole("button", { name: "Sign out" }).click();
  await left;
  await expect(owner).toHaveURL(/\/$/);
});

/** Counts the buttons that a floating element covers, fully or in part. */
const coveredButtons = (page: Page) =>
  page.evaluate(() => {
    // Five shares in each direction make 25 points. For a button 100 wide at 20 they lie at 22,
    // 45, 70, 95 and 118, so an overlap at the edge counts too.
    const parts = [0.02, 0.25, 0.5, 0.75, 0.98];
    const isCovered = (button: Element) => {
      const { left, top, width, height } = button.getBoundingClientRect();
      // Outside the window `elementFromPoint` gives null, so a button out of view counts as free.
      // That is why the test scrolls.
      return parts.some((x) =>
        parts.some((y) =>
          document.elementFromPoint(left + x * width, top + y * height)?.closest("[data-floating]"),
        ),
      );
    };
    // Anything taller than 64 pixels is left out of the count.
    return [...document.querySelectorAll("main button, main .never-covered")].filter(
      (button) => button.clientHeight <= 64 && isCovered(button),
    ).length;
  });

test("nothing ever lies on a button that buys or pays", async ({ page }) => {
  await signIn(page, PEOPLE.customer.email);
  for (const path of [mouse, shopPaths.home, unpaidOrder]) {
    await page.goto(path);
    await page.getByRole("button", { name: /^Chat with Zemu/ }).waitFor();
    // Imitates the browser's offer to install the site, which brings up the floating invitation.
    await page.evaluate(() => window.dispatchEvent(new Event("beforeinstallprompt")));
    await expect(page.getByText("Install Zemora App")).toBeVisible();
    // Steps of 190 pixels are much shorter than the window, so a button is met at several heights
    // on its way up.
    for (let screen = 0; screen < 8; screen++) {
      await expect.poll(() => coveredButtons(page), path).toBe(0);
      await page.mouse.wheel(0, 190);
    }
  }
});
