import { expect, signIn, test } from "./zemora";

const LINK = "/o/sample-link-of-shila";

test("a chat's customer reads Bengali first, and keeps the order in an account", async ({
  page,
  newPerson,
}) => {
  await page.goto(LINK);
  await expect(page.getByRole("heading", { name: "Shila Akter, আপনার Zemora অর্ডার" })).toBeVisible();
  await page.getByRole("button", { name: "EN" }).click();
  await page.getByRole("main").getByRole("link", { name: "Sign in" }).click();
  await page.getByLabel("Email address").fill("rafiq@zemora.example");
  await page.getByLabel("Password", { exact: true }).fill("zemora");
  await page.getByRole("button", { name: "Sign In" }).click();
  await page.waitForURL(`**${LINK}`);

  await page.getByRole("button", { name: "Add to my Zemora account" }).click();
  await expect(page.getByText("This order is in your Zemora account.")).toBeVisible();

  const other = await newPerson();
  await signIn(other, "customer@zemora.example");
  await other.goto(LINK);
  await expect(other.getByRole("heading", { name: /Shila Akter/ })).toBeVisible();
  await expect(other.getByRole("button", { name: /Add to my/ })).toHaveCount(0);
});
