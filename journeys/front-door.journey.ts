/*
 * Two ways in from the home page, both of which must not lose what the visitor has already done. A
 * price worked out in the calculator has to reappear in the request, and a product added to the
 * cart before signing in has to be there afterwards, at the same place on the page.
 */
import { PEOPLE } from "../backend/sample/people";
import { expect, signInHere, test } from "./zemora";

const CAMERA = "https://jp.mercari.com/item/m38412075561";

test("a stranger learns what a link costs at the door, and is asked for no more later", async ({
  page,
}) => {
  await page.goto("/");
  await expect(page.getByRole("heading", { level: 1 })).toContainText("Japan");
  await page.getByRole("link", { name: "Pricing & Calculator" }).click();
  const calculator = page.locator("#proxy-calculator");
  await expect(calculator).toBeInViewport();

  await calculator.getByLabel(/product link/).fill(CAMERA);
  // Leaving the field is enough to have the link priced; no button is pressed.
  await page.keyboard.press("Tab");
  await expect(calculator.getByText(/¥21,500/)).toBeVisible();
  const total = calculator.getByText("Total in Bangladesh").locator("xpath=following-sibling::dd");
  const price = (await total.textContent()) ?? "";
  await calculator.getByRole("button", { name: /get my quotation/ }).click();

  const item = page.getByRole("list", { name: "Items in this request" }).getByRole("listitem");
  await expect(item).toContainText("Estimated total");
  // The price shown on the home page is compared as text, so the request must give the same sum in
  // the same format.
  await expect(item).toContainText(price);

  await page.goBack();
  await expect(calculator).toBeVisible();
  await page.getByLabel("Phone number or order number").first().fill("01700000000");
  await page.keyboard.press("Enter");
  // The pattern ends right after the path, so the phone number must not show up in the address.
  await page.waitForURL(/\/track-order$/);
});

test("who puts something into the cart signs in on the way, and comes back to the same place", async ({
  page,
}) => {
  await page.goto("/");
  const shop = page.locator("#zem-shop-section");
  await shop
    .getByRole("button", { name: /^Add .* to cart$/ })
    .first()
    .click();
  await signInHere(page, PEOPLE.customer.email);
  await expect(page.getByRole("dialog", { name: "Added to cart" })).toBeVisible();
  await page.getByRole("button", { name: "Continue shopping" }).click();
  // Being back on the home page isn't enough: it must also be scrolled to the shop.
  await expect(shop).toBeInViewport();
});
