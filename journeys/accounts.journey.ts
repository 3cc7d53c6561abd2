/*
 * Plays four account journeys in a real browser: registering, signing in with Google, changing a
 * password through a letter, and meeting the notice of a suspended account. The password journey
 * passes through three pages: the one that registers, a second person's page that shows the
 * outbox, and the popup that the letter's link opens, where the new password is set and then
 * tried.
 */
import { PEOPLE } from "../backend/sample/people";
import { expect, registerHere, signIn, signInHere, skipOnEmulators, test } from "./zemora";

test("somebody corrects the second password, and registers", async ({ page }) => {
  await page.goto("/register");
  await page.getByLabel("Full name").fill("Ayesha Siddika");
  await page.getByLabel("Email address").fill("ayesha@example.com");
  await page.getByLabel("Password", { exact: true }).fill("secret-7");
  await page.getByLabel("Confirm password").fill("secret-8");
  // The agreement is still unticked at this press, so the complaint about the passwords has to
  // appear without waiting for that box.
  await page.getByRole("button", { name: "Create Account" }).click();
  await expect(page.getByText("The two passwords do not match.")).toBeVisible();

  await page.getByLabel("Confirm password").fill("secret-7");
  await page.getByRole("checkbox", { name: /I agree/ }).check();
  await page.getByRole("button", { name: "Create Account" }).click();
  await page.waitForURL("**/");
});

test("somebody signs in with Google", async ({ page }) => {
  skipOnEmulators("Their page for choosing a Google account is another one.");
  await page.goto("/sign-in");
  // The wait for the popup starts before the press and is awaited after it. Started afterwards, it
  // could miss a popup that opens at once.
  const chooser = page.waitForEvent("popup");
  await page.getByRole("button", { name: "Continue with Google" }).click();
  await (await chooser).getByText("Nusrat Jahan").click();
  await page.waitForURL("**/");
});

test("somebody chooses a new password through the letter, and signs in with it", async ({
  page,
  newPerson,
}) => {
  const email = "shirin@example.com";
  await page.goto("/register");
  await registerHere(page, "Shirin Akter", email);
  await page.waitForURL("**/");
  await page.goto("/account/profile");
  await page.getByRole("button", { name: "Send Password Reset Email" }).click();
  await expect(page.getByText(`Password reset email sent to ${email}.`)).toBeVisible();

  const mail = await newPerson();
  // The outbox can hold other letters, so the link is found by its subject and the address
  // together.
  await mail.goto("/outbox");
  await mail.getByRole("link", { name: new RegExp(`^Choose a new password.*${email}`) }).click();
  const [letterPage] = await Promise.all([
    mail.waitForEvent("popup"),
    mail
      .frameLocator("iframe")
      .getByRole("link", { name: /choose a new password/i })
      .click(),
  ]);
  await letterPage.getByLabel("New password").fill("much better");
  await letterPage.getByRole("button", { name: "Save password" }).click();
  await expect(letterPage.getByText("Your password is changed")).toBeVisible();
  await letterPage.getByRole("link", { name: "Back to Zemora" }).click();

  await letterPage.goto("/sign-in");
  // The helper fills in its own password, which the reset has replaced, so this attempt must fail.
  // The email stays in the form, and only the password is typed again below.
  await signInHere(letterPage, email);
  await expect(letterPage.getByText("Incorrect email or password.")).toBeVisible();
  await letterPage.getByLabel("Password", { exact: true }).fill("much better");
  await letterPage.getByRole("button", { name: "Sign In" }).click();
  await letterPage.waitForURL("**/");
});

test("a suspended account sees why, and can only sign out", async ({ page }) => {
  await signIn(page, PEOPLE.suspended.email);
  await page.goto("/");
  await expect(page.getByRole("heading", { name: "Account Paused" })).toBeVisible();
  await page.getByRole("button", { name: "Sign Out" }).click();
  await expect(page.getByRole("heading", { name: "Account Paused" })).toBeHidden();
});
