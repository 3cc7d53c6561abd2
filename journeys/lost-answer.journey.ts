import type { Page } from "@playwright/test";
import { PEOPLE } from "../backend/sample/people";
import { expect, signIn, test } from "./zemora";

const placeOrder = (page: Page) =>
  page.getByRole("button", { name: "Place your order" }).first().click();

/** The order is placed, but the response is lost. */
async function loseAnswer(page: Page) {
  await page.route(
    "**/placeV4ShopCartOrder",
    async (route) => {
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );
  await placeOrder(page);
  await expect(page.getByText("Could not place your order right now.")).toBeVisible();
}

async function addToCart(page: Page, product: string) {
  await page.goto(`/devivor/products/${product}`);
  await page.getByRole("button", { name: "Add to Cart" }).click();
  await page.getByRole("dialog", { name: "Added to cart" }).waitFor();
}

test("a customer whose answer is lost reloads the page and presses again: there is one order", async ({
  page,
}) => {
  await signIn(page, PEOPLE.otherCustomer.email);
  await addToCart(page, "sample-keyboard");
  await page.goto("/devivor/checkout");
  await loseAnswer(page);

  await page.reload();
  await expect(page.getByText("nothing is ordered twice").first()).toBeVisible();
  await placeOrder(page);
  await expect(page.getByText("Order placed, thank you!")).toBeVisible();
  await expect(page.getByText("Your first try had already gone through")).toBeHidden();

  await page.getByRole("link", { name: "View order details" }).click();
  await page.getByRole("link", { name: "Your Orders" }).last().click();
  await expect(page.getByRole("article").filter({ hasText: "Keyboard" })).toHaveCount(1);
});

test("who changes the order after a lost answer gets the first one, and keeps the rest of the cart", async ({
  page,
}) => {
  await signIn(page, PEOPLE.customer.email);
  await addToCart(page, "sample-game-controller");
  await page.goto("/devivor/checkout");
  await loseAnswer(page);

  await addToCart(page, "sample-teapot");
  await page.goto("/devivor/checkout");
  await page.getByLabel("Qty").first().selectOption("2");
  await page.getByRole("button", { name: "Change" }).click();
  await page.getByRole("radio", { name: /^Parents/ }).check();
  await page.getByRole("button", { name: "Use this address" }).click();
  await page.getByRole("radio", { name: /^Nagad/ }).check();
  await placeOrder(page);

  await expect(page.getByText("Your first try had already gone through")).toBeVisible();
  const main = page.getByRole("main");
  await expect(main.getByText("Game Controller")).toBeVisible();
  await expect(main.getByText("Qty 1")).toBeVisible();
  await expect(main.getByText("House 12, Road 5")).toBeVisible();
  await expect(main.getByText("Teapot")).toBeHidden();

  await main.getByRole("link", { name: "See what is left in your cart" }).click();
  await expect(main.getByRole("listitem").filter({ hasText: "Teapot" })).toBeVisible();
  await expect(main.getByText("Game Controller")).toBeHidden();
});
