/*
 * Starts a shop with no sample data and takes it to its first paid order. The owner registers,
 * confirms the address by letter and enters a bKash number; a new customer then orders, pays to
 * that number and reports it. The owner's approval closes the circle. Each stage needs the one
 * before it, so the steps can't be reordered.
 */
import type { Page } from "@playwright/test";
import { PEOPLE } from "../backend/sample/people";
import { accountPaths, consolePaths } from "../src/base/paths";
import { acceptQuote, reportPayment, sumToPay } from "./buying-steps";
import { expect, registerHere, test } from "./zemora";

// Holds for the whole file. No accounts exist at the start, so both people must register instead
// of signing in.
test.use({ sample: "none" });

const TEAPOT = "https://item.rakuten.co.jp/nambu-kobo/tetsubin-065/";

async function register(page: Page, name: string, email: string) {
  await page.goto(accountPaths.register);
  await registerHere(page, name, email);
  await page.waitForURL("**/");
}

test("an owner opens a new shop, and its first order is paid", async ({
  page: owner,
  context,
  newPerson,
}) => {
  await register(owner, "Owner", PEOPLE.owner.email);
  await owner.goto(consolePaths.home);
  await owner.getByRole("button", { name: "Send the letter" }).click();
  await expect(owner.getByText(/we sent a letter/)).toBeVisible();
  // Opened in the owner's context, so the confirmation link is followed in the browser where the
  // owner is signed in.
  const mail = await context.newPage();
  await mail.goto("/outbox");
  await mail.getByRole("link", { name: /^Confirm/ }).click();
  // Listening starts before the click, because a window that opens before anyone waits for it
  // would be missed.
  const confirming = mail.waitForEvent("popup");
  await mail.frameLocator("iframe").getByRole("link", { name: "Confirm my address" }).click();
  await expect((await confirming).getByText("Your address is confirmed")).toBeVisible();
  await owner.getByText("Go to Admin Panel").click();

  const missing = owner.getByRole("listitem").filter({ hasText: "Add your number for bKash" });
  await missing.getByRole("link", { name: "Add" }).click();
  // The customer's page must later show this same number as the place to pay.
  await owner.getByLabel(/^bKash/).fill("01711000009");
  await owner.getByRole("button", { name: "Save", exact: true }).click();

  const customer = await newPerson();
  await register(customer, "Shirin Akter", "shirin@example.com");
  await customer.goto(`/zavovado/request?url=${encodeURIComponent(TEAPOT)}`);
  await customer.getByLabel("WhatsApp number").fill("01811000009");
  await customer.getByLabel(/^Home delivery address/).fill("House 7, Road 3, Uttara, Dhaka");
  // The item's data has been read.
  await expect(customer.getByRole("button", { name: /^Buy now/ })).toBeVisible();
  await customer.getByRole("button", { name: "Send request to Zemora" }).click();
  await customer.getByRole("link", { name: "Review Your Quote" }).click();
  await acceptQuote(customer);
  await customer.getByRole("button", { name: "Done" }).click();
  await expect(customer.getByText("01711000009").first()).toBeVisible();
  const sumBdt = await sumToPay(customer);
  // No incoming payment is simulated here, so the report can't be matched and stays "checking"
  // until the owner approves it by hand.
  await reportPayment(customer, "9FIRSTPAID1");
  await expect(customer.getByText("We are checking 9FIRSTPAID1")).toBeVisible();

  await owner.goto(consolePaths.order(customer.url().split("/").at(-1) ?? ""));
  // The owner enters the sum that the customer was asked for, read from the customer's page before
  // the report.
  await owner.getByLabel("Amount received in taka").fill(String(sumBdt));
  await owner.getByLabel(/I checked the account/).check();
  await owner.getByRole("button", { name: "Approve payment" }).click();
  await expect(owner.getByText("Payment approved. The customer is told")).toBeVisible();
  // The customer's page isn't reloaded; the approval has to reach it while it is open.
  await expect(customer.getByText("We are buying it in Japan")).toBeVisible();
});
