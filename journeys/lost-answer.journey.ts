/*
 * Breaks the network between page and back end in chosen ways and checks that what people see
 * still matches what the back end did. Orders and bids go through while their answers are thrown
 * away, a tab is closed, two tabs order the same cart together, and page scripts are held back.
 * Each trap is set after the preparing steps and right before the action it is meant for, so that
 * signing in and filling the cart run undisturbed. Results are then read from pages that show the
 * order or bid itself.
 */
import type { Page } from "@playwright/test";
import { sampleLotId } from "../backend/sample/auction";
import { PEOPLE } from "../backend/sample/people";
import { auctionPaths } from "../src/base/paths";
import { addToCart, placeOrder } from "./buying-steps";
import { expect, signIn, test } from "./zemora";

/** Requests of this operation reach the back end, but this many answers get lost. */
const loseAnswers = (page: Page, operation: string, times: number) =>
  page.route(
    `**/${operation}`,
    async (route) => {
      // The fetch carries the request to the back end and waits for its answer; the abort then
      // makes the page see a network failure. With the abort alone, the order would never have
      // been placed.
      await route.fetch();
      await route.abort();
    },
    { times },
  );

const KEYBOARD = "/devivor/products/sample-keyboard";

/**
 * Looks in the main part only, so that a product named in a menu or notice is not taken for an
 * order.
 */
const ordersWith = (page: Page, product: string) =>
  page.getByRole("main").getByRole("article").filter({ hasText: product });

// With 1, the route expires after the first request and a second attempt gets its answer. With
// 100, the page can try again many times and still hear nothing, so it has to learn of the order
// in another way.
for (const [what, times] of [
  ["one answer", 1],
  ["every answer", 100],
] as const) {
  test(`an order whose page loses ${what} opens by itself, and there is one`, async ({ page }) => {
    await signIn(page, PEOPLE.otherCustomer.email);
    await addToCart(page, KEYBOARD);
    await page.goto("/devivor/checkout");
    await loseAnswers(page, "placeV4ShopCartOrder", times);
    await placeOrder(page);
    await expect(page.getByText("Order placed, thank you!")).toBeVisible();
    await page.goto("/account/orders");
    // An attempt that placed the order again would make this 2. The exact count also needs a
    // customer who has no Keyboard order beforehand.
    await expect(ordersWith(page, "Keyboard")).toHaveCount(1);
  });
}

test("a closed tab takes nothing with it: the cart is empty, and what was ordered is there", async ({
  page,
  context,
}) => {
  await signIn(page, PEOPLE.otherCustomer.email);
  await addToCart(page, KEYBOARD);
  await addToCart(page, "/devivor/products/sample-teapot");
  await page.goto("/devivor/checkout");
  await loseAnswers(page, "placeV4ShopCartOrder", 100);
  // The wait starts before the click, as a request that leaves quickly would otherwise be missed.
  const isSent = page.waitForRequest("**/placeV4ShopCartOrder");
  await placeOrder(page);
  // Holds the closing of the tab until the request has ended, and by then the back end has
  // answered. The page itself gets no answer, so null or a failure is expected here and must not
  // end the test.
  await (await isSent).response().catch(() => null);
  await page.close();

  // A new tab of the same context is still signed in. The route went away with the closed page, so
  // requests from here on are answered normally.
  const next = await context.newPage();
  await next.goto("/devivor/cart");
  await expect(next.getByText("Your cart is empty")).toBeVisible();
  await next.goto("/account/orders");
  await expect(ordersWith(next, "Keyboard").first()).toBeVisible();
});

test("one cart that two tabs order at the same moment becomes one order", async ({
  page,
  context,
}) => {
  await signIn(page, PEOPLE.otherCustomer.email);
  await addToCart(page, KEYBOARD);
  const second = await context.newPage();
  const tabs = [page, second];
  for (const tab of tabs) {
    await tab.goto("/devivor/checkout");
    // Both tabs must have their checkout ready before either orders; a tab opened later could find
    // the cart already empty.
    await expect(tab.getByRole("button", { name: "Place your order" }).first()).toBeEnabled();
  }
  // Neither request leaves before both have been sent.
  const requests: (() => void)[] = [];
  // Set on the context, the route catches the requests of both tabs.
  await context.route("**/placeV4ShopCartOrder", async (route) => {
    await new Promise<void>((resolve) => {
      // Each request parks the function that lets it go. The first finds a length of 1 and waits;
      // the second makes it 2 and releases both. A repeated request later finds 3 or more and
      // passes at once, and releasing the earlier ones again does nothing.
      requests.push(resolve);
      if (requests.length >= tabs.length) for (const send of requests) send();
    });
    await route.continue();
  });
  // Started together, because the request of the first tab is held until the second tab has sent
  // its own.
  await Promise.all(tabs.map(placeOrder));
  for (const tab of tabs) await expect(tab.getByText("Order placed, thank you!")).toBeVisible();
  await page.goto("/account/orders");
  await expect(ordersWith(page, "Keyboard")).toHaveCount(1);
});

test("a bid counts though every answer is lost, and its page says so", async ({ page }) => {
  await signIn(page, PEOPLE.otherCustomer.email);
  await page.goto(auctionPaths.lot(sampleLotId("travel-bag")));
  await page.getByRole("button", { name: "Bid", exact: true }).last().click();
  await page.getByLabel("Your maximum bid").fill("6000");
  await page.getByRole("button", { name: "Review bid" }).click();
  // Set after the review step, so that only the confirmed bid loses its answers.
  await loseAnswers(page, "placeV4AuctionBid", 100);
  await page.getByRole("button", { name: "Confirm bid" }).click();
  // No answer to the bid gets through, so the page has to find out about it by some other request.
  await expect(page.getByText("Your bid has arrived: your maximum is ৳6,000.")).toBeVisible();
  await expect(page.getByText(/Could not place/)).toBeHidden();
});

test("a link says at once that it opens, while the network swallows everything", async ({
  page,
}) => {
  await page.goto("/devivor");
  // The sort order appears once the page works.
  await expect(page.getByRole("main").getByRole("combobox")).toBeVisible();
  // A promise runs its function at once, so the real release is in place before the route needs
  // it. The empty function only gives the variable a value until then.
  let bringNetworkBack = () => {};
  const network = new Promise<void>((resolve) => {
    bringNetworkBack = resolve;
  });
  // Set once the page works, so that it holds back just the scripts that are requested from now
  // on.
  await page.route("**/assets/*.js", async (route) => {
    await network;
    await route.continue();
  });
  await page.getByRole("link", { name: "Cart" }).first().click();
  await expect(page.getByRole("progressbar", { name: "Opening the page" })).toBeVisible();
  bringNetworkBack();
  await expect(page.getByRole("heading", { name: "Your Cart" })).toBeVisible();
  await expect(page.getByRole("progressbar", { name: "Opening the page" })).toBeHidden();
});
