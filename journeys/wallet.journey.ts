import { PEOPLE } from "../backend/sample/people";
import { callAs, expect, signInHere, test } from "./zemora";

test("a customer asks for a withdrawal and sees it go out", async ({ page, request }) => {
  await page.goto("/zemwallet");
  await page.getByRole("link", { name: "Sign in to your wallet" }).first().click();
  await signInHere(page, PEOPLE.customer.email);

  await page.getByRole("button", { name: "Withdraw" }).click();
  const form = page.getByRole("region", { name: "Withdraw Zem Money" });
  await form.getByLabel("Amount").fill("1,200");
  await form.getByRole("button", { name: "Review" }).click();
  await expect(form.getByText("Send ৳1,200 → bKash 01711000001 (Nusrat Jahan)")).toBeVisible();
  await form.getByRole("button", { name: "Confirm withdrawal" }).click();
  await expect(form.getByText("Done. Zemora will send ৳1,200 to your bKash")).toBeVisible();
  await expect(page.getByText("৳1,200 on its way to you")).toBeVisible();

  const withdrawal = page
    .getByRole("region", { name: "Withdrawals" })
    .getByRole("listitem")
    .first();
  await expect(withdrawal).toContainText("Waiting — Zemora will send it");

  const staff = PEOPLE.owner.email;
  const { rows } = await callAs(request, staff, "adminWalletWithdrawals", { action: "list" });
  const asked = rows.find(({ email }) => email === PEOPLE.customer.email);
  expect(asked).toMatchObject({ amountBdt: 1_200, status: "requested" });
  const paid = { action: "paid", id: String(asked?.id), refTrx: "9AF3XYZ123" } as const;
  await callAs(request, staff, "adminWalletWithdrawals", paid);

  await expect(withdrawal).toContainText("TrxID 9AF3XYZ123");
  await expect(withdrawal).toContainText("Sent");
  await expect(page.getByText("on its way to you")).toHaveCount(0);
  await page
    .getByRole("link", { name: /^Notifications/ })
    .first()
    .click();
  await expect(
    page.getByRole("main").getByText("৳1,200 was sent to your bKash. TrxID 9AF3XYZ123"),
  ).toBeVisible();
});
