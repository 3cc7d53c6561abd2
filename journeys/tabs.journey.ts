/*
 * Signs a customer in, then opens five more tabs in the same browser context, so all six share one
 * localStorage session and must show the first tab's addition without a reload.
 */
import { PEOPLE } from "../backend/sample/people";
import { expect, signIn, test } from "./zemora";

test("six open tabs of one customer all follow the cart", async ({ page, context }) => {
  await signIn(page, PEOPLE.otherCustomer.email);
  const tabs = await Promise.all(Array.from({ length: 5 }, () => context.newPage()));
  await Promise.all(tabs.map((tab) => tab.goto("/about")));

  await page.goto("/devivor");
  await page
    .getByRole("button", { name: /^Add to cart:/ })
    .first()
    .click();
  for (const tab of [page, ...tabs]) {
    await expect(tab.getByRole("banner").getByRole("link", { name: "Cart (1)" })).toBeVisible();
  }
});
