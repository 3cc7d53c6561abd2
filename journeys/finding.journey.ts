/*
 * Checks that a search with its filters and sort order lasts: through a visit to a product and
 * Back, through a reload, and on a friend's page opened from the same address. That last step
 * shows that the address alone carries the choice, as the friend shares no session with the
 * visitor.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./zemora";

test("a visitor finds a product by a misspelt word and two filters, and comes back to it by Back", async ({
  page,
  newPerson,
}) => {
  await page.goto("/devivor");
  await page.getByRole("combobox", { name: /search/ }).fill("wirless hedphones");
  await page.keyboard.press("Enter");
  await page.getByRole("button", { name: "Search for “wireless headphones”" }).click();

  const filters = page.getByRole("complementary", { name: "Filters" });
  const price = filters.getByRole("button", { name: "৳10,000 – ৳25,000" });
  const inStock = filters.getByRole("button", { name: "In stock only" });
  await price.click();
  await inStock.click();
  await page.getByLabel("Sort by").selectOption("Price: high to low");
  // Takes the page as a parameter because the friend's page is searched in the same way later.
  const productOn = (shown: Page) =>
    shown.getByRole("region", { name: "Products", exact: true }).getByRole("link", {
      name: /Noise-Cancelling Headphones/,
    });
  const product = productOn(page);
  await product.click();
  await expect(page.getByRole("heading", { level: 1 })).toContainText("Headphones");

  await page.goBack();
  const isAsItWas = async () => {
    await expect(product).toBeVisible();
    await expect(price).toHaveAttribute("aria-pressed", "true");
    await expect(inStock).toHaveAttribute("aria-pressed", "true");
    await expect(page.getByLabel("Sort by")).toHaveValue("price-desc");
  };
  await isAsItWas();
  await page.reload();
  await isAsItWas();

  const friend = await newPerson();
  await friend.goto(page.url());
  await expect(productOn(friend)).toBeVisible();
  // Price and stock are the two filters. The sort order doesn't count as one.
  await expect(friend.getByRole("button", { name: /Remove filter/ })).toHaveCount(2);
});
