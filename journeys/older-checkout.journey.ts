/*
 * Orders as a guest through an old link and checks that the order can be followed and later kept
 * in an account. The first journey uses three sessions: the page that ordered, a staff member, and
 * a phone that knows nothing but the order number and the digits asked for. Payment and chat
 * happen on the phone and must then show on the first page once an account is created there. The
 * second journey covers a guest whose email address already has an account.
 */
import type { Page } from "@playwright/test";
import { PEOPLE } from "../backend/sample/people";
import { expect, signIn, signInHere, test } from "./zemora";

/** Orders with an old link, made before the cart existed, and returns the order number. */
async function orderAsGuest(page: Page, email: string): Promise<string> {
  await page.goto("/buy/sample-tea-whisk?qty=2");
  await page.getByLabel("Full Name").fill("Shila Akter");
  await page.getByLabel("Mobile Number").fill("01711000099");
  await page.getByLabel("Email Address").fill(email);
  await page.getByLabel("City / District").fill("Dhaka");
  await page.getByLabel("Full Address").fill("House 1, Road 2");
  await page.getByRole("button", { name: "Place Order" }).click();
  // The address is read only after this heading has appeared, since before that the page could
  // still be the order form.
  await expect(page.getByRole("heading", { name: "Order Received!" })).toBeVisible();
  // The order number is the last part of the address: one that ends in /ABC123 gives ABC123.
  // Splitting a text never gives an empty list, so the fallback is there for the type.
  return page.url().split("/").at(-1) ?? "";
}

test("a guest orders by an old link, finds the order by its number, pays it and keeps it", async ({
  page,
  newPerson,
}) => {
  const orderNumber = await orderAsGuest(page, "shila@example.com");

  const staff = await newPerson();
  await signIn(staff, PEOPLE.owner.email);
  await staff.goto("/admin/orders");
  const row = staff.getByRole("row").filter({ hasText: orderNumber });
  await row.getByRole("button", { name: "Details" }).click();
  // The order is confirmed before the phone opens it and pays.
  await staff.getByRole("button", { name: "Confirm Order" }).click();

  const phone = await newPerson();
  await phone.goto(`/track/${orderNumber}`);
  // The last four digits of the mobile number given in the order: 01711000099 ends in 0099.
  await phone.getByLabel(/last 4 digits/).fill("0099");
  await phone.getByRole("button", { name: "View Order" }).click();
  await phone.getByLabel("bKash Transaction ID").fill("9AF3XYZ123");
  await phone.getByRole("button", { name: "Submit Payment" }).click();
  await expect(phone.getByText(/Payment submitted/)).toBeVisible();
  await phone.getByRole("button", { name: /Chat with Zemora about/ }).click();
  await phone.getByRole("textbox", { name: "Message" }).fill("Has it arrived?");
  await phone.keyboard.press("Enter");
  await expect(phone.getByText("Has it arrived?")).toBeVisible();

  // The staff page still shows the order's details, and the button has to appear there after the
  // payment was submitted on the phone.
  await staff.getByRole("button", { name: "Verify Payment" }).click();
  // Back on the first page, which has stayed on the received order all this time.
  await page.getByLabel("Choose a password").fill("secret1");
  await page.getByRole("button", { name: /Create Account/ }).click();
  await expect(page.getByText(/now linked to your account/)).toBeVisible();
  await page.getByRole("link", { name: /Track Your Order/ }).click();
  await expect(page.getByText("✅ Payment verified.")).toBeVisible();
  await page.getByRole("button", { name: /Chat with Zemora about/ }).click();
  // The message was written on the phone by somebody not signed in. Seeing it here shows that the
  // chat goes with the order and not with one browser.
  await expect(page.getByText("Has it arrived?")).toBeVisible();
});

test("a guest who has an account signs in, and the order is there", async ({ page }) => {
  const orderNumber = await orderAsGuest(page, PEOPLE.otherCustomer.email);
  await page.getByLabel("Choose a password").fill("secret1");
  // This address already has an account, so instead of a new one the page has to offer signing in.
  await page.getByRole("button", { name: /Create Account/ }).click();
  await page.getByRole("link", { name: "Sign in and save this order" }).click();
  await signInHere(page, PEOPLE.otherCustomer.email);
  await page.getByRole("button", { name: "Save Order to My Account" }).click();
  await expect(page.getByText(/now linked to your account/)).toBeVisible();
  await page.goto(`/track/${orderNumber}`);
  // The full mobile number is shown without asking for its last four digits.
  await expect(page.getByText("Shila Akter · 01711000099")).toBeVisible();
});
