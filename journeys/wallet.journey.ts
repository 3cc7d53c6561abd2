/*
 * Takes withdrawals from the customer's side to the staff's answer, once sent and once rejected.
 * The customer's page stays open while staff work in a second browser, so their sessions stay
 * apart and the outcome has to arrive without a reload. Both journeys meet in `findWaiting`, which
 * needs the customer's wallet page to be open already.
 */
import type { Page } from "@playwright/test";
import { PEOPLE } from "../backend/sample/people";
import { accountPaths, consolePaths } from "../src/base/paths";
import { expect, signIn, signInHere, test } from "./zemora";

/** The newest withdrawal, as its customer sees it and as staff are asked for it. */
async function findWaiting(customer: Page, staff: Page, email: string) {
  // Locators search anew at each use: `withdrawal` is whichever item is first at that moment, and
  // `asked` becomes empty once staff have dealt with the request.
  const list = customer.getByRole("region", { name: "Withdrawals" });
  const withdrawal = list.getByRole("listitem").first();
  await expect(withdrawal).toContainText("Waiting — Zemora will send it");
  await signIn(staff, PEOPLE.staff.email);
  await staff.goto(consolePaths.wallet);
  return { withdrawal, asked: staff.getByRole("listitem").filter({ hasText: email }) };
}

test("a customer asks for a withdrawal and sees it go out", async ({ page, newPerson }) => {
  await page.goto("/zemwallet");
  await page.getByRole("link", { name: "Sign in to your wallet" }).first().click();
  await signInHere(page, PEOPLE.customer.email);

  await page.getByRole("button", { name: "Withdraw" }).click();
  const form = page.getByRole("region", { name: "Withdraw Zem Money" });
  // The amount may carry a thousands comma: “1,200” comes back as ৳1,200 in the review.
  await form.getByLabel("Amount").fill("1,200");
  await form.getByRole("button", { name: "Review" }).click();
  await expect(form.getByText("Send ৳1,200 → bKash 01711000001 (Nusrat Jahan)")).toBeVisible();
  await form.getByRole("button", { name: "Confirm withdrawal" }).click();
  await expect(form.getByText("Done. Zemora will send ৳1,200 to your bKash")).toBeVisible();
  await expect(page.getByText("৳1,200 on its way to you")).toBeVisible();

  const staff = await newPerson();
  const { withdrawal, asked } = await findWaiting(page, staff, PEOPLE.customer.email);
  await asked.getByRole("button", { name: "I sent it" }).click();
  await asked.getByLabel("TrxID").fill("9AF3XYZ123");
  await asked.getByRole("button", { name: "Mark ৳1,200 sent" }).click();
  // The request must leave the staff's list before the customer's side is checked.
  await expect(asked).toHaveCount(0);

  await expect(withdrawal).toContainText("TrxID 9AF3XYZ123");
  await expect(withdrawal).toContainText("Sent");
  // No amount is named here, so no withdrawal at all may still be on its way.
  await expect(page.getByText("on its way to you")).toHaveCount(0);
  await page
    .getByRole("link", { name: /^Notifications/ })
    .first()
    .click();
  await expect(
    page.getByRole("main").getByText("৳1,200 was sent to your bKash. TrxID 9AF3XYZ123"),
  ).toBeVisible();
});

test("a withdrawal that can't be sent comes back with its reason", async ({ page, newPerson }) => {
  await signIn(page, PEOPLE.otherCustomer.email);
  await page.goto(accountPaths.wallet);
  const staff = await newPerson();
  // Nothing is requested in this journey: the customer's sample data must already hold a waiting
  // withdrawal.
  const { withdrawal, asked } = await findWaiting(page, staff, PEOPLE.otherCustomer.email);
  await asked.getByRole("button", { name: "Reject" }).click();
  await asked.getByLabel("Reason").fill("Number and name do not match");
  await asked.getByRole("button", { name: "Reject — money back" }).click();
  await expect(staff.getByText(/is back in the customer’s Zem Money/)).toBeVisible();

  await expect(withdrawal).toContainText("Number and name do not match");
  await expect(page.getByRole("region", { name: "Zem Money" })).toContainText("৳2,400");
});
