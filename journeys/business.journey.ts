/*
 * Follows one company from its enquiry to a paid order, with a manager on a phone and the owner in
 * the console. The enquiry becomes an account with its own rate, fee and delivery price, and the
 * quote at the end is calculated from those three. In between, an older kind of quotation is sent,
 * revised and paid in two parts. The steps build on each other and can't be reordered.
 */
import { PEOPLE } from "../backend/sample/people";
import { consolePaths, sitePaths } from "../src/base/paths";
import { expect, panelsLeaveHistory, signIn, test } from "./zemora";

/**
 * Ties the steps together: the alert, the enquiry, the table rows and the account's option are all
 * found by this name.
 */
const COMPANY = "Akash Photo House";

test("a company gets prices of its own, a quotation that it can sign, and pays in parts", async ({
  page: owner,
  newPerson,
}) => {
  await signIn(owner, PEOPLE.owner.email);
  await owner.goto(consolePaths.home);
  // The alerts are opened before the enquiry exists, so it has to appear in a panel that is
  // already open.
  await owner.getByRole("button", { name: /^Team alerts/ }).click();

  const manager = await newPerson();
  await manager.setViewportSize({ width: 390, height: 844 });
  await manager.goto("/b2b");
  await expect(manager).toHaveURL(sitePaths.consult);
  await manager.getByRole("link", { name: "Request your B2B terms" }).first().click();
  await manager.getByLabel("Business name *").fill(COMPANY);
  await manager.getByLabel("Your name *").fill("Akash Roy");
  await manager.getByLabel("Phone / WhatsApp *").fill("01711-000999");
  await manager.getByLabel("Email").fill("akash@example.com");
  await manager.getByLabel("What do you want to source? *").fill("Forty film cameras");
  await manager.getByRole("button", { name: "Send enquiry" }).click();
  await expect(manager.getByText("Enquiry received")).toBeVisible();

  // The alert comes from what another page has just sent, so the click may wait up to ten seconds
  // for it.
  await owner.getByText(`Business enquiry: ${COMPANY}`).click({ timeout: 10_000 });
  const enquiry = owner.getByRole("listitem").filter({ hasText: COMPANY });
  await enquiry.getByRole("button", { name: "Make account" }).click();
  await owner.getByLabel("Yen → Taka rate").fill("0.8");
  await owner.getByLabel("Handling fee", { exact: true }).fill("5");
  await owner.getByLabel("Delivery Japan → Bangladesh").fill("1000");
  await owner.getByLabel("Status").last().selectOption("Active");
  await owner.getByRole("button", { name: "Save account" }).click();
  await expect(owner.getByText(`Saved ${COMPANY}.`)).toBeVisible();

  await panelsLeaveHistory(owner);
  await owner.goto(consolePaths.olderQuotations);
  await owner.getByLabel("Full Name *").fill(COMPANY);
  await owner.getByLabel("Mobile Number *").fill("01711000999");
  await owner.getByLabel("Email Address *").fill("akash@example.com");
  await owner.getByLabel("Product").first().fill("Film camera");
  await owner.getByLabel("Unit ¥").first().fill("10000");
  await owner.getByLabel("Qty").first().fill("40");
  await owner.getByRole("button", { name: "Generate & Send Now" }).click();
  await expect(owner.getByText("Quotation sent to akash@example.com ✅")).toBeVisible();

  // A locator is looked up anew at each use, so this one still finds the row after the quotation
  // has been saved as a new version.
  const quotation = owner.getByRole("row").filter({ hasText: COMPANY }).first();
  await quotation.getByRole("button", { name: "Edit" }).click();
  await owner.getByLabel("Revision note").fill("After the call: 30 are enough");
  await owner.getByLabel("Qty").first().fill("30");
  await owner.getByRole("button", { name: "Save Changes…" }).click();
  await owner.getByRole("button", { name: "Save as new version (v2)" }).click();
  await expect(quotation).toContainText("“After the call: 30 are enough”");

  await quotation.getByRole("button", { name: "Bill & payments" }).click();
  // The order matters: half is paid first, then whatever is still due, which makes two payments
  // and a quotation that is fully paid.
  for (const part of [/^50% /, /^All due /]) {
    await owner.getByRole("button", { name: part }).click();
    await owner.getByRole("button", { name: "Save payment" }).click();
    await expect(owner.getByText(/^Saved ৳/)).toBeVisible();
  }
  await expect(owner.getByText("Payments (2)")).toBeVisible();
  await expect(quotation).toContainText("Paid");
  // The wait begins before the click and is awaited after it. Begun later, it could miss the
  // download; awaited here, it would block the click that starts it.
  const downloading = owner.waitForEvent("download");
  await owner.getByRole("button", { name: "Receipt" }).last().click();
  expect((await downloading).suggestedFilename()).toMatch(/\.pdf$/);

  await owner.goto(consolePaths.b2bDesk);
  await owner.getByRole("button", { name: "New quote" }).click();
  await owner.getByLabel("Account").selectOption(COMPANY);
  await owner.getByLabel("Item", { exact: true }).fill("Film camera");
  await owner.getByLabel("Qty").fill("30");
  await owner.getByLabel("Unit price").fill("10000");
  await owner.getByLabel("Total kg").fill("20");
  // The account's terms give this sum: 30 × ¥10,000 at 0.8 is ৳240,000, a fee of 5% adds 12,000,
  // and 20 kg at 1,000 add 20,000.
  await expect(owner.getByText("৳272,000")).toBeVisible();
  await owner.getByLabel("Status").selectOption("Confirmed");
  await owner.getByLabel("Paid so far").fill("272000");
  await owner.getByRole("button", { name: "Save quote" }).click();
  await expect(owner.getByRole("link", { name: "Send on WhatsApp" })).toBeVisible();
  await owner.getByRole("button", { name: "Close" }).last().click();
  await owner.getByRole("tab", { name: /^Quotes & orders/ }).click();
  const order = owner.getByRole("row").filter({ hasText: COMPANY });
  await expect(order).toContainText("Confirmed");
});
