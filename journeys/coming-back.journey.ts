/*
 * Checks that people get back to what they were doing after an interruption: signing in or
 * registering, a change of host, a letter, a lost connection or a new release. The tests share a
 * pattern: start something, break it off, then expect the same option, order, text or page without
 * starting over. Several begin on the shop's own host and must end on the main one.
 */
import type { Page } from "@playwright/test";
import { sampleOrderId } from "../backend/sample/order-progress";
import { PEOPLE, SAMPLE_PASSWORD } from "../backend/sample/people";
import { callAs, expect, registerHere, signIn, signInHere, test } from "./zemora";

const SHOES = "/devivor/products/sample-sneakers";

/**
 * Both options are matched exactly, since a loose "40" would also fit any other button with those
 * digits in its name.
 */
async function pickGrey40(page: Page) {
  await page.getByRole("button", { name: "Grey", exact: true }).click();
  await page.getByRole("button", { name: "40", exact: true }).click();
}

const onShopHost = (baseURL = ""): string => baseURL.replace("//", "//shop.");

test("a newcomer buys an option, registers on the way, and stands in the checkout with it", async ({
  page,
}) => {
  await page.goto(SHOES);
  await pickGrey40(page);
  await page.getByRole("button", { name: "Buy Now" }).click();
  await page.getByRole("link", { name: "Create an Account" }).click();
  await registerHere(page, "Farhana Islam", "farhana@example.com");
  await expect(page.getByRole("heading", { name: "Checkout" })).toBeVisible();
  await expect(page.getByText("Grey / 40")).toBeVisible();

  // Back from the checkout, the product page must still have the colour that was picked before
  // registering.
  await page.goBack();
  await expect(
    page.getByRole("button", { name: "Grey", exact: true, pressed: true }),
  ).toBeVisible();
});

test("the same from the shop's own host, in Bengali", async ({ page, baseURL }) => {
  await page.goto(onShopHost(baseURL) + SHOES);
  await page.getByRole("button", { name: "বাংলা" }).click();
  await pickGrey40(page);
  await page.getByRole("button", { name: "এখনই কিনুন" }).click();
  await page.getByRole("link", { name: "নতুন অ্যাকাউন্ট খুলুন" }).click();
  await page.getByLabel("পুরো নাম").fill("রফিক উদ্দিন");
  await page.getByLabel("ইমেইল").fill("rafiq@example.com");
  // The label of the second field begins with the same word, so without the exact match this would
  // find both fields and fail.
  await page.getByLabel("পাসওয়ার্ড", { exact: true }).fill(SAMPLE_PASSWORD);
  await page.getByLabel("পাসওয়ার্ডটি আবার লিখুন").fill(SAMPLE_PASSWORD);
  await page.getByRole("checkbox", { name: /মেনে নিচ্ছি/ }).check();
  await page.getByRole("button", { name: "অ্যাকাউন্ট খুলুন" }).click();
  await expect(page.getByRole("heading", { name: "চেকআউট" })).toBeVisible();
  await expect(page.getByText("Grey / 40")).toBeVisible();
  // The journey began on the shop's host, so this proves the move to the main one. An origin has
  // no path or closing slash, and the base URL must have none either.
  expect(new URL(page.url()).origin).toBe(baseURL);
});

test("what is pressed on the shop's own host is done on the main one", async ({
  page,
  baseURL,
}) => {
  await page.goto(onShopHost(baseURL));
  const card = page.getByRole("article").filter({ hasText: "Controller" }).first();
  await card.getByRole("button", { name: /cart/i }).click();
  await page.getByRole("link", { name: "Create an Account" }).click();
  await registerHere(page, "Tania Akter", "tania@example.com");
  // This locator is used for both additions, the one finished after registering and the one made
  // when already signed in.
  const added = page.getByRole("dialog", { name: "Added to cart" });
  await expect(added.getByText(/Controller/)).toBeVisible();
  await expect(added.getByText("Proceed to checkout (1 item)")).toBeVisible();

  // Now signed in, the customer goes straight on, and the chosen option is still selected.
  await page.goto(onShopHost(baseURL) + SHOES);
  await pickGrey40(page);
  await page.getByRole("button", { name: "Add to Cart" }).click();
  await expect(added.getByText("Grey / 40 · Qty 1")).toBeVisible();
  await page.reload();
  await expect(
    page.getByRole("button", { name: "Grey", exact: true, pressed: true }),
  ).toBeVisible();
  // The controller from before the registration and the shoes make two.
  await expect(page.getByRole("link", { name: "Cart (2)" })).toBeVisible();

  await page.goto(onShopHost(baseURL) + SHOES);
  await page.getByRole("button", { name: "Add to wishlist" }).click();
  await expect(page.getByRole("button", { name: "Saved to wishlist" })).toBeVisible();
  // A path alone is resolved against the base URL, so the wish saved on the shop's host is looked
  // up on the main one.
  await page.goto("/account/wishlist");
  await expect(page.getByRole("article").filter({ hasText: "Running Shoes" })).toBeVisible();
});

test("an order's letter that is opened signed out leads to that order", async ({
  page,
  request,
}) => {
  const orderId = sampleOrderId("packing", 0);
  // The constant assertion keeps "refund" and "wallet" as exact values for the type checker.
  // Without it they would widen to any string.
  const refund = { action: "refund", amountBdt: 50, mode: "wallet", reason: "a scratch" } as const;
  // The refund is made by a direct call as the owner, with no console page, because all the test
  // needs from it is the letter it causes.
  await callAs(request, PEOPLE.owner.email, "adminOrderAction", { orderId, ...refund });
  await page.goto("/outbox");
  await page
    .getByRole("link", {
      name: new RegExp(`^Part of your money is back.*${PEOPLE.customer.email}`),
    })
    .click();
  // The link in the letter opens a new page. The wait for it has to begin before the click, or the
  // event could be missed.
  const opened = page.waitForEvent("popup");
  await page.frameLocator("iframe").getByRole("link", { name: "VIEW ORDER" }).click();

  const order = await opened;
  await order.getByRole("main").getByRole("link", { name: "Sign in" }).click();
  await signInHere(order, PEOPLE.customer.email);
  await expect(order.getByRole("region", { name: /Lipstick/ })).toBeVisible();
  // Signing in must lead back to this very order and not to a general page.
  expect(order.url()).toContain(orderId);
});

test("a page that is tapped without a connection opens once there is one", async ({
  page,
  context,
}) => {
  await page.goto(SHOES);
  // The page has to be loaded before the connection goes, as nothing more can be fetched
  // afterwards.
  await expect(page.getByRole("button", { name: "Buy Now" })).toBeVisible();
  await context.setOffline(true);
  await page.getByRole("link", { name: "Cart", exact: true }).click();
  const line = page.getByText("No internet connection. The page opens as soon as it’s back.");
  await expect(line).toBeVisible();
  await expect(page.getByRole("button", { name: "Buy Now" })).toBeVisible();

  await context.setOffline(false);
  // Nobody taps again. The tap made while offline is carried out once the connection is back.
  await expect(page.getByRole("heading", { name: "Your Cart" })).toBeVisible();
  await expect(line).toBeHidden();
});

test("an address that can't be saved without a connection is kept in its form", async ({
  page,
  context,
}) => {
  await signIn(page, PEOPLE.customer.email);
  await page.goto("/account/addresses");
  await page.getByRole("button", { name: "Edit" }).first().click();
  const form = page.getByRole("dialog", { name: "Edit Address" });
  await form.getByLabel("Postal code (optional)").fill("1209");
  await context.setOffline(true);
  await form.getByRole("button", { name: "Save Changes" }).click();
  await expect(form.getByText("No internet connection.")).toBeVisible();

  await context.setOffline(false);
  // The postal code is not typed a second time, so the address shown at the end proves that the
  // form kept it.
  await form.getByRole("button", { name: "Save Changes" }).click();
  await expect(form).toBeHidden();
  await expect(page.getByText("Dhaka — 1209")).toBeVisible();
});

test("after a new release a button says so, and keeps what was typed; another page opens", async ({
  page,
}) => {
  await page.setViewportSize({ width: 390, height: 800 });
  await page.goto("/devivor");
  const search = page.getByRole("combobox", { name: /search/ });
  await expect(page.getByRole("button", { name: "Show more" })).toBeVisible();
  // The page shell has the list and the footer before the site runs.
  await page.getByRole("button", { name: /^Chat with Zemu/ }).waitFor();
  // Answers requests for the site's assets with 404, as after a release that removed the old ones.
  // What has loaded already keeps working, so the typing below succeeds, while the filters need
  // something that can't be fetched any more.
  await page.route("**/assets/*", (route) => route.fulfill({ status: 404 }));
  await search.fill("tea for two");
  await page.getByRole("button", { name: /^Filters/ }).click();
  const line = page.getByText("Zemora has a new version.");
  await expect(line).toBeVisible();
  await expect(search).toHaveValue("tea for two");

  // The assets must be reachable again before the button is pressed, or loading would fail once
  // more.
  await page.unroute("**/assets/*");
  await page.getByRole("button", { name: "Load again" }).click();
  await expect(line).toBeHidden();
  await page.getByRole("button", { name: /^Filters/ }).click();
  await expect(page.getByRole("dialog")).toBeVisible();
});
