/*
 * Checks that a new exchange rate saved by the owner changes the price on a page that a customer
 * already has open.
 */
import { PEOPLE } from "../backend/sample/people";
import { expect, signIn, test } from "./zemora";

test("an owner changes the exchange rate, and the page that a customer has open follows", async ({
  page,
  newPerson,
}) => {
  const customer = await newPerson();
  await customer.goto("/picks");
  await customer.getByLabel("Search items").fill("running shoes");
  await customer.getByRole("link", { name: /^Lightweight Running Shoes/ }).click();
  await expect(customer.getByText("Available in Japan at ¥9,800")).toBeVisible();
  // The price with fee, delivery and 10% discount: first at 0.85 Taka per Yen, then at 1.05.
  await expect(customer.getByText("৳11,847").first()).toBeVisible();

  await signIn(page, PEOPLE.owner.email);
  await page.goto("/admin/master-settings");
  await page.getByRole("textbox", { name: "Added per yen" }).fill("0.25");
  await page.getByRole("button", { name: "Save", exact: true }).click();
  // The added part rises by 0.20, so the rate goes from 0.85 to 1.05. The shoes at 9,800 yen then
  // cost 10,290 instead of 8,330 before fee, delivery and discount.
  await expect(page.getByText("fx.spreadBdt: 0.05 → 0.25")).toBeVisible();
  await expect(customer.getByText("৳13,787").first()).toBeVisible();
});
