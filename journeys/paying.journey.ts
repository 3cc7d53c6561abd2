/*
 * Pays for sample orders in the browser: the customer reports a transaction ID on the order's
 * page, and `pay` brings in the money under that ID through `request`. The two must meet on ID and
 * sum, so each test reads the sum from the page and derives from it what it pays. Where the money
 * comes after the report, the open page has to change without a reload. The third test brings in
 * no money with `pay`; there the owner's approval in a second browser settles the order.
 */
import { sampleOrderId } from "../backend/sample/order-progress";
import { PEOPLE } from "../backend/sample/people";
import { consolePaths } from "../src/base/paths";
import { reportPayment, sumToPay } from "./buying-steps";
import { expect, pay, signIn, test } from "./zemora";

const orderPage = (checkout: string) => `/account/orders/${sampleOrderId(checkout, 0)}`;

test("a mistyped transaction ID is corrected, and the payment confirmed", async ({
  page,
  request,
}) => {
  await signIn(page, PEOPLE.customer.email);
  await page.goto(orderPage("to pay, of two sellers"));
  const trxId = page.getByLabel("Transaction ID (TrxID)");
  // The anchors leave out longer texts that merely contain the sum. For "Pay ৳12,340" the line
  // below keeps "৳12,340", sign and comma included, because the status text repeats it in that
  // form.
  const amount = await page.getByText(/^Pay ৳[\d,]+$/).innerText();
  const sum = amount.replace("Pay ", "");
  await reportPayment(page, "7QX4PAYING2");
  await expect(page.getByText(`We are checking 7QX4PAYING2, ${sum}`)).toBeVisible();

  // Every page shows the same payment status, and none asks for the money again.
  const summary = page.getByRole("region", { name: "Order summary" });
  await expect(summary.getByText("Checking your payment")).toBeVisible();
  // The pattern covers both wordings of a demand, "Pay ৳…" and "To pay: ৳…", anywhere on the page.
  await expect(page.getByText(/^(Pay|To pay:) ৳/)).toHaveCount(0);
  await page.getByRole("link", { name: "Your Orders" }).last().click();
  // The status text is not itself the button. The step to its parent finds the button of this very
  // order, though the list may hold others.
  await page.getByText(`Checking your payment: ${sum}`).locator("..").getByRole("button").click();

  await page.getByRole("button", { name: "Change transaction ID" }).click();
  // The form must open with the wrong ID in it, so that the customer corrects it instead of typing
  // it anew.
  await expect(trxId).toHaveValue("7QX4PAYING2");
  await trxId.fill("7QX4PAYING1");
  await page.getByRole("button", { name: "Save" }).click();
  await expect(page.getByText(`We are checking 7QX4PAYING1, ${sum}`)).toBeVisible();

  // Only the digits are left for the number: "৳12,340" becomes 12340.
  await pay(request, "7QX4PAYING1", Number(sum.replace(/\D/g, "")));
  // Waiting for the old status to go means that the payment has been matched before the page is
  // loaded again.
  await expect(page.getByText("We are checking 7QX4PAYING1")).toHaveCount(0);
  await page.goto(orderPage("to pay, of two sellers"));
  await expect(summary.getByText("Paid", { exact: true })).toBeVisible();
});

test("who has sent too little is told, and pays the rest", async ({ page, request }) => {
  await signIn(page, PEOPLE.customer.email);
  await page.goto(orderPage("partly from the wallet"));
  const sum = await sumToPay(page);
  await reportPayment(page, "8KQ2M71LXA");
  await expect(page.getByText("We are checking 8KQ2M71LXA")).toBeVisible();
  await pay(request, "8KQ2M71LXA", sum - 150);

  // Grouped by thousands as on the page: of a sum of 1,650, the 1,500 that came in reads "1,500".
  const found = (sum - 150).toLocaleString("en-US");
  await expect(page.getByText(`We found ৳${found}. ৳150 is still missing.`)).toBeVisible();
  await expect(page.getByText("Pay ৳150", { exact: true })).toBeVisible();
  // This time the money is there before the customer reports it, the reverse of the first payment.
  await pay(request, "8KQ2M71LXB", 150);
  await reportPayment(page, "8KQ2M71LXB");
  await expect(
    page.getByRole("region", { name: "Order summary" }).getByText("Paid", { exact: true }),
  ).toBeVisible();
});

test("the owner approves a payment, and the customer's open page says so", async ({
  page,
  newPerson,
}) => {
  const checkout = "to pay, of two sellers";
  await signIn(page, PEOPLE.customer.email);
  await page.goto(orderPage(checkout));
  const sum = await sumToPay(page);
  await reportPayment(page, "9OWNERSEES1");
  await expect(page.getByText("We are checking 9OWNERSEES1")).toBeVisible();

  const owner = await newPerson();
  await signIn(owner, PEOPLE.owner.email);
  await owner.goto(`${consolePaths.orders}?o=${sampleOrderId(checkout, 0)}`);
  await owner.getByLabel("Amount received in taka").fill(String(sum));
  await owner.getByLabel(/I checked the account/).check();
  await owner.getByRole("button", { name: "Approve payment" }).click();
  await expect(owner.getByText(/^Payment approved/)).toBeVisible();
  // The customer's page has not been reloaded since the report, so "Paid" has to reach it by
  // itself.
  const summary = page.getByRole("region", { name: "Order summary" });
  await expect(summary.getByText("Paid", { exact: true })).toBeVisible();
});
