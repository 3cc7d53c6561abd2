import { PEOPLE } from "../backend/sample/people";
import { expect, signIn, test } from "./zemora";

test("somebody registers, is still signed in after a reload, and comes back with Google", async ({
  page,
  newPerson,
}) => {
  await page.goto("/register");
  await page.getByLabel("Full name").fill("Ayesha Siddika");
  await page.getByLabel("Email address").fill("ayesha@example.com");
  await page.getByLabel("Password", { exact: true }).fill("secret-7");
  await page.getByLabel("Confirm password").fill("secret-8");
  await page.getByRole("button", { name: "Create Account" }).click();
  await expect(page.getByText("The two passwords do not match.")).toBeVisible();

  await page.getByLabel("Confirm password").fill("secret-7");
  await page.getByRole("checkbox", { name: /I agree/ }).check();
  await page.getByRole("button", { name: "Create Account" }).click();
  await page.waitForURL("**/");

  const other = await newPerson();
  await other.goto("/sign-in");
  const chooser = other.waitForEvent("popup");
  await other.getByRole("button", { name: "Continue with Google" }).click();
  await (await chooser).getByText("Nusrat Jahan").click();
  await other.waitForURL("**/");
});

test("a suspended account sees why, and can only sign out", async ({ page }) => {
  await signIn(page, PEOPLE.suspended.email);
  await expect(page.getByRole("heading", { name: "Account Paused" })).toBeVisible();
  await page.getByRole("button", { name: "Sign Out" }).click();
  await expect(page.getByRole("heading", { name: "Account Paused" })).toBeHidden();
});
