import type { Page } from "@playwright/test";
import { sampleLotId } from "../backend/sample/auction";
import { sampleOrderId } from "../backend/sample/order-progress";
import { PEOPLE } from "../backend/sample/people";
import {
  accountPaths,
  auctionPaths,
  consolePaths,
  proxyPaths,
  sellerPaths,
  shopPaths,
  sitePaths,
} from "../src/base/paths";
import { startSiteOfLongTexts } from "./long-texts";
import { test as base, expect, type Site, signIn } from "./zemora";

const test = base.extend<{ site: Site }>({
  // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the names from the pattern.
  site: async ({}, use) => {
    const site = await startSiteOfLongTexts();
    await use(site);
    await site.stop();
  },
});

const unpaidOrder = accountPaths.order(sampleOrderId("to pay, of two sellers", 0));
const deliveredOrder = sampleOrderId("delivered", 0);
const mouse = shopPaths.product("sample-mouse");

const PAGES = [
  sitePaths.service("shop"),
  shopPaths.home,
  shopPaths.category("tv-audio-electronics-accessories", "headphones"),
  shopPaths.product("sample-sneakers"),
  shopPaths.product("sample-fountain-pen"),
  shopPaths.storefront(PEOPLE.seller.uid),
  `${shopPaths.storefront(PEOPLE.seller.uid)}?tab=about`,
  proxyPaths.picks,
  proxyPaths.pick("sample-running-shoes"),
  proxyPaths.pick("sample-auction-1"),
  shopPaths.cart,
  shopPaths.checkout,
  `${sitePaths.search}?q=https`,
  sitePaths.reviews,
  sitePaths.blog,
  sitePaths.story("sample-story-1"),
  sitePaths.story("sample-story-2"),
  accountPaths.orders,
  unpaidOrder,
  accountPaths.order(deliveredOrder),
  accountPaths.invoice(deliveredOrder),
  accountPaths.wishlist,
  accountPaths.home,
  accountPaths.messages,
  accountPaths.notifications,
  accountPaths.addresses,
  accountPaths.wallet,
  accountPaths.quotes,
  accountPaths.quote("sample-request-helmet"),
  proxyPaths.quote("sample-quote-negotiated"),
  sitePaths.chatOrder("sample-link-of-shila"),
  auctionPaths.home,
  auctionPaths.lot(sampleLotId("folding-camera")),
  auctionPaths.seller(PEOPLE.seller.uid),
  auctionPaths.ratings(PEOPLE.seller.uid),
];

const SELLER_PAGES = [
  sellerPaths.home,
  sellerPaths.products,
  sellerPaths.inventory,
  sellerPaths.orders,
  sellerPaths.order(sampleOrderId("packing two things", 0)),
  sellerPaths.order(sampleOrderId("cash, three things in one parcel", 0)),
  sellerPaths.order(sampleOrderId("one of two has left", 1)),
  `${sellerPaths.returns}?tab=all`,
  sellerPaths.finance,
  sellerPaths.promotions,
  sellerPaths.coupons,
  sellerPaths.store,
];

const CONSOLE_PAGES = [
  consolePaths.home,
  consolePaths.orders,
  consolePaths.order(deliveredOrder),
  consolePaths.allOrders,
  consolePaths.toBuy,
  consolePaths.bangladesh,
  consolePaths.cashOnDelivery,
  consolePaths.returns,
  consolePaths.priceWatch,
  consolePaths.proxyRequests,
  consolePaths.quoteLeads,
  consolePaths.bidRequests,
  consolePaths.chatOrders,
  consolePaths.customers,
  `${consolePaths.customers}?c=${PEOPLE.customer.uid}`,
  `${consolePaths.customers}?tab=winback`,
  consolePaths.customer(PEOPLE.customer.uid),
  consolePaths.reports,
  consolePaths.taliKhata,
  consolePaths.payouts,
  consolePaths.wallet,
  consolePaths.coupons,
  consolePaths.affiliates,
  `${consolePaths.affiliates}?tab=affiliates`,
  `${consolePaths.affiliates}?tab=rates`,
  `${consolePaths.affiliates}?tab=payouts`,
  `${consolePaths.affiliates}?tab=orders`,
  consolePaths.analytics,
  consolePaths.sellerHealth,
  `${consolePaths.sellerHealth}?tab=catalog`,
  `${consolePaths.search}?q=https`,
  consolePaths.inboxKnowledge,
  `${consolePaths.inboxKnowledge}?tab=questions`,
  `${consolePaths.inboxKnowledge}?tab=style`,
  `${consolePaths.support}?ticket=sample-ticket-address`,
  consolePaths.chats,
  `${consolePaths.chats}?t=sample-chat-customer`,
  consolePaths.productRequests,
  consolePaths.messenger,
  `${consolePaths.messenger}?t=sample-thread-messenger`,
  `${consolePaths.messenger}?tab=reminders`,
  consolePaths.reviews,
  `${consolePaths.reviews}?tab=questions`,
  consolePaths.dailyItems,
  consolePaths.sellerApplications,
  consolePaths.sellerStores,
  consolePaths.shopProducts,
  consolePaths.auctions,
  consolePaths.moderation,
  `${consolePaths.moderation}?tab=reviews`,
  `${consolePaths.moderation}?tab=alerts`,
  consolePaths.marketing,
  consolePaths.stories,
  consolePaths.social,
  `${consolePaths.notifications}?tab=history`,
  consolePaths.team,
  consolePaths.teamActivity,
  consolePaths.activityLog,
];

test.beforeEach(async ({ page }) => {
  test.slow();
  await page.setViewportSize({ width: 390, height: 844 });
  await signIn(page, PEOPLE.customer.email);
});

async function expectToFit(page: Page, paths: string[]) {
  for (const path of paths) {
    await page.goto(path, { waitUntil: "commit" });
    await expect(
      page
        .getByRole("main")
        .getByText(/longlong/)
        .first(),
      path,
    ).toBeAttached();
    await expect(page.locator("[aria-busy=true]")).toHaveCount(0);
    const width = await page.evaluate(() => document.documentElement.scrollWidth);
    expect.soft(width, path).toBe(390);
  }
}

test("no page is wider than a phone, whatever people write", async ({ page }) => {
  await page.goto(mouse);
  await page.getByRole("button", { name: /wishlist/ }).click();
  await page.getByRole("button", { name: "Add to Cart" }).click();
  await page.getByRole("dialog", { name: "Added to cart" }).waitFor();
  await expectToFit(page, PAGES);
});

test("nor does the header ask for more than the window has, in Bengali", async ({ page }) => {
  await page.goto("/about");
  await page.getByRole("button", { name: "বাংলা" }).click();
  for (const width of [320, 640, 1024, 1280]) {
    await page.setViewportSize({ width, height: 800 });
    await expect.poll(() => page.evaluate(() => document.documentElement.scrollWidth)).toBe(width);
  }
});

test("nor is a page of the seller centre", async ({ newPerson }) => {
  const seller = await newPerson();
  await seller.setViewportSize({ width: 390, height: 844 });
  await signIn(seller, PEOPLE.seller.email);
  await expectToFit(seller, SELLER_PAGES);
});

// Three journeys run beside each other.
for (const part of [0, 1, 2]) {
  test(`nor is a page of the team's, part ${part + 1}`, async ({ newPerson }) => {
    const owner = await newPerson();
    await owner.setViewportSize({ width: 390, height: 844 });
    await signIn(owner, PEOPLE.owner.email);
    await expectToFit(
      owner,
      CONSOLE_PAGES.filter((_, at) => at % 3 === part),
    );
  });
}

test("the team's menu leaves an edge to tap, and leads out", async ({ newPerson }) => {
  const owner = await newPerson();
  await owner.setViewportSize({ width: 390, height: 844 });
  await signIn(owner, PEOPLE.owner.email);
  await owner.goto(consolePaths.home);
  await owner.getByRole("button", { name: "Open menu" }).click();
  const menu = owner.getByRole("dialog", { name: "Admin menu" });
  await expect(menu).toBeVisible();
  await owner.mouse.click(380, 400);
  await expect(menu).toBeHidden();

  await owner.getByRole("button", { name: "Open menu" }).click();
  const left = owner.waitForEvent("load");
  await menu.getByRole("button", { name: "Sign out" }).click();
  await left;
  await expect(owner).toHaveURL(/\/$/);
});

/** Counts the buttons that a floating element covers, fully or in part. */
const coveredButtons = (page: Page) =>
  page.evaluate(() => {
    const parts = [0.02, 0.25, 0.5, 0.75, 0.98];
    const isCovered = (button: Element) => {
      const { left, top, width, height } = button.getBoundingClientRect();
      return parts.some((x) =>
        parts.some((y) =>
          document.elementFromPoint(left + x * width, top + y * height)?.closest("[data-floating]"),
        ),
      );
    };
    return [...document.querySelectorAll("main button, main .never-covered")].filter(
      (button) => button.clientHeight <= 64 && isCovered(button),
    ).length;
  });

test("nothing ever lies on a button that buys or pays", async ({ page }) => {
  for (const path of [mouse, shopPaths.home, unpaidOrder]) {
    await page.goto(path);
    await page.getByRole("button", { name: /^Chat with Zemu/ }).waitFor();
    await page.evaluate(() => window.dispatchEvent(new Event("beforeinstallprompt")));
    await expect(page.getByText("Install Zemora App")).toBeVisible();
    for (let screen = 0; screen < 8; screen++) {
      await expect.poll(() => coveredButtons(page), path).toBe(0);
      await page.mouse.wheel(0, 190);
    }
  }
});
