/*
 * Follows one product from its form to its end with two browser sessions side by side. The seller
 * fills in the form on a phone-sized page, loses the page and then the connection, and still gets
 * the product on sale. A second person finds it by searching and keeps its page open. The seller's
 * edit and delisting come last, because the closing check watches that open page change without
 * being loaded again.
 */
import { PEOPLE } from "../backend/sample/people";
import { expect, signIn, test } from "./zemora";

/**
 * The path is relative to the folder the tests run from: photo("teapot") gives
 * public/images/products/teapot.webp.
 */
const photo = (name: string) => `public/images/products/${name}.webp`;

test("a seller lists a product on a phone that drops the page, and it is on sale a moment later", async ({
  page,
  newPerson,
}) => {
  await page.setViewportSize({ width: 390, height: 844 });
  await signIn(page, PEOPLE.seller.email);
  await page.goto("/seller");
  await page.getByRole("link", { name: "Add product" }).first().click();

  await page.getByLabel("Product title").fill("Glass Wind Chime from Edo");
  await page.getByLabel("Category").first().selectOption("Home & Living");
  await page.getByLabel("Subcategory").selectOption("Home Décor");
  await page.getByLabel("Condition").selectOption("New");
  await page.getByLabel("Product description").fill("Painted from the inside, by hand.");
  await page.getByLabel("or choose files").setInputFiles([photo("teapot"), photo("kettle")]);
  // Puts the kettle, chosen second, before the teapot.
  await page.getByRole("button", { name: "Move photo 2 left" }).click();
  await page.getByLabel("Availability district").fill("Dhaka");
  await page.getByLabel("Unit price").fill("1450");
  await page.getByLabel("This product comes in different colours or sizes").check();
  await page.getByLabel("Colours (optional)").fill("Red, Blue");
  // The label contains a colour, so the colours have to be filled in first.
  await page.getByLabel("Stock for Red").fill("3");

  // A reload drops all that the page held in memory, so the stock and both photos have to come
  // back from somewhere that outlives it.
  await page.reload();
  await expect(page.getByLabel("Stock for Red")).toHaveValue("3");
  await expect(page.getByRole("button", { name: /^Remove photo/ })).toHaveCount(2);
  // The connection breaks for a moment, and nothing is lost.
  await page.context().setOffline(true);
  // Pressed once, while offline. Nobody presses again after the connection returns, so reaching
  // the product list shows that the page sent the form by itself.
  await page.getByRole("button", { name: "Submit for Review" }).click();
  await expect(page.getByText(/^You are offline\. Keep this page open/)).toBeVisible();
  await page.context().setOffline(false);
  await page.waitForURL("**/seller/products");

  const visitor = await newPerson();
  await visitor.goto("/zem-search?q=wind%20chime");
  await visitor
    .getByRole("link", { name: /Glass Wind Chime/ })
    .first()
    .click();
  await expect(visitor.getByRole("button", { name: "Add to Cart" })).toBeVisible();

  await page.getByLabel("Search seller products").fill("wind chime");
  await expect(page.getByText("Active — for sale")).toBeVisible();
  await page.getByRole("link", { name: "Edit", exact: true }).click();
  await page.getByLabel("Brand").fill("Edo");
  await page.getByRole("button", { name: "Submit for Review" }).click();
  // Back shows the list as it was.
  await expect(page.getByText(/^Showing 1 of /)).toBeVisible();
  await expect(page.getByText("Active — for sale")).toBeVisible();
  await page.getByRole("button", { name: "Delist" }).click();
  await page.getByRole("button", { name: "Yes, delist it" }).click();
  // The visitor's page has not been reloaded since the product was on sale; the check repeats
  // until the button goes or time runs out.
  await expect(visitor.getByRole("button", { name: "Add to Cart" })).toBeHidden();
});
