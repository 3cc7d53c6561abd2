/*
 * Visits a list of pages as a signed-in customer, in a phone and a laptop size, and stops at three
 * heights of each to see whether the mascot lies over something. The measuring runs inside the
 * page: it compares the mascot's rectangle with those of controls and lines of text and returns
 * what it finds underneath. An empty list is a pass, so the test first makes sure that the mascot
 * exists.
 */
import type { Page } from "@playwright/test";
import { PEOPLE } from "../backend/sample/people";
import { accountPaths, auctionPaths, proxyPaths, shopPaths, sitePaths } from "../src/base/paths";
import { mouse, unpaidOrder } from "./pages";
import { expect, signIn, test } from "./zemora";

const PAGES = [
  sitePaths.home,
  `${sitePaths.search}?q=camera`,
  sitePaths.help,
  sitePaths.faq,
  sitePaths.pricing,
  shopPaths.home,
  shopPaths.category("cameras-photography"),
  shopPaths.storefront(PEOPLE.seller.uid),
  shopPaths.cart,
  mouse,
  proxyPaths.picks,
  proxyPaths.pick("sample-running-shoes"),
  auctionPaths.home,
  accountPaths.home,
  accountPaths.orders,
  accountPaths.bids,
  accountPaths.quotes,
  accountPaths.wallet,
  accountPaths.wishlist,
  unpaidOrder,
];

/**
 * Shares of the scrollable distance. A page 2,844 pixels high in a window of 844 is looked at from
 * 0, 1,000 and 2,000.
 */
const PLACES = [0, 0.5, 1];

/** Returns the texts, links and buttons below the mascot. */
const findCovered = (page: Page): Promise<string[]> =>
  page.evaluate(() => {
    const mascot = document.querySelector("[data-floating]:has([aria-label*=Zemu])");
    // A mascot that is absent or fully transparent covers nothing.
    if (!mascot || getComputedStyle(mascot).opacity === "0") return [];
    const box = mascot.getBoundingClientRect();

    // Cuts the element's rectangle down to the part under the mascot, then to what its
    // surroundings let through. More than one pixel must remain in both directions: an overlap
    // half a pixel wide doesn't count.
    function isBelow(element: Element, { left, top, right, bottom }: DOMRect): boolean {
      const shown = { opacityProperty: true, visibilityProperty: true };
      // Leaves out the mascot's own texts and buttons, other floating parts, dialogs, and elements
      // that are hidden or transparent.
      if (element.closest("[data-floating], dialog") || !element.checkVisibility(shown))
        return false;
      const seen = {
        left: Math.max(left, box.left),
        top: Math.max(top, box.top),
        right: Math.min(right, box.right),
        bottom: Math.min(bottom, box.bottom),
      };
      // An element scrolled out of a frame keeps its full rectangle although nobody sees it there.
      // Every ancestor that clips its content therefore narrows the visible part, starting with
      // the element itself. The body is passed over, since its overflow normally acts on the
      // window.
      for (let part: Element | null = element; part; part = part.parentElement) {
        if (getComputedStyle(part).overflow === "visible" || part === document.body) continue;
        const frame = part.getBoundingClientRect();
        seen.left = Math.max(seen.left, frame.left);
        seen.right = Math.min(seen.right, frame.right);
        seen.top = Math.max(seen.top, frame.top);
        seen.bottom = Math.min(seen.bottom, frame.bottom);
      }
      return seen.right - seen.left > 1 && seen.bottom - seen.top > 1;
    }

    const covered = [...document.querySelectorAll("a, button, input, select, textarea")]
      .filter((element) => isBelow(element, element.getBoundingClientRect()))
      .map((element) => element.outerHTML.slice(0, 80));
    const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    const range = document.createRange();
    for (let text = texts.nextNode(); text; text = texts.nextNode()) {
      const { parentElement: parent, textContent: line } = text;
      // A range gives one rectangle for each line of wrapped text. The paragraph's own box would
      // also count the blank space after a short last line.
      range.selectNode(text);
      if (!parent || !line?.trim()) continue;
      if ([...range.getClientRects()].some((rect) => isBelow(parent, rect))) covered.push(line);
    }
    return covered;
  });

for (const [name, viewport] of Object.entries({
  phone: { width: 390, height: 844 },
  laptop: { width: 1280, height: 800 },
})) {
  test(`on a ${name}, the mascot covers nothing that people read or press`, async ({ page }) => {
    // Triples the time limit: 20 pages at 3 heights with 0.3 seconds each are 18 seconds of
    // waiting alone.
    test.slow();
    await page.setViewportSize(viewport);
    await signIn(page, PEOPLE.customer.email);
    for (const path of PAGES) {
      await page.goto(path);
      // Without a mascot the search below returns an empty list and would pass. It need only be
      // attached, because it may be transparent at this moment.
      await expect(page.getByRole("button", { name: /Zemu/ }).last()).toBeAttached();
      for (const place of PLACES) {
        await page.evaluate((part) => {
          const { scrollHeight } = document.documentElement;
          window.scrollTo(0, part * (scrollHeight - window.innerHeight));
        }, place);
        // The mascot moves as soon as the page is still.
        await page.waitForTimeout(300);
        // Measures again until nothing is covered, which gives the mascot time to finish moving.
        // The message names the page and height that failed.
        await expect
          .poll(() => findCovered(page), { message: `${path}, scrolled to ${place}` })
          .toEqual([]);
      }
    }
  });
}
