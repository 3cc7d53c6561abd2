import { PEOPLE } from "../backend/sample/people";
import { expect, signIn, signInHere, test } from "./zemora";

const LINK = "/o/sample-link-of-shila";

test("a chat's customer reads Bengali first, and keeps the order in an account", async ({
  page,
  newPerson,
}) => {
  await page.goto(LINK);
  await expect(page.getByRole("heading", { name: "Shila Akter, আপনার Zemora অর্ডার" })).toBeVisible();
  await page.getByRole("button", { name: "EN" }).click();
  await page.getByRole("main").getByRole("link", { name: "Sign in" }).click();
  await signInHere(page, PEOPLE.otherCustomer.email);
  await page.waitForURL(`**${LINK}`);

  await page.getByRole("button", { name: "Add to my Zemora account" }).click();
  await expect(page.getByText("This order is in your Zemora account.")).toBeVisible();

  const other = await newPerson();
  await signIn(other, PEOPLE.customer.email);
  await other.goto(LINK);
  await expect(other.getByRole("heading", { name: /Shila Akter/ })).toBeVisible();
  await expect(other.getByRole("button", { name: /Add to my/ })).toHaveCount(0);
});
