import { readFileSync } from "node:fs";
import { sampleOrderId } from "../backend/sample/order-progress";
import { PEOPLE } from "../backend/sample/people";
import { accountPaths } from "../src/base/paths";
import { expect, registerHere, signIn, test } from "./zemora";

test("a customer keeps an invoice, with its Bengali letters", async ({ page }) => {
  await signIn(page, PEOPLE.customer.email);
  await page.goto(accountPaths.invoice(sampleOrderId("half paid", 0)));
  const number = await page.getByText(/^ZS-/).innerText();
  const downloading = page.waitForEvent("download");
  await page.getByRole("button", { name: "Download PDF" }).click();
  const download = await downloading;
  expect(download.suggestedFilename()).toBe(`Zemora-Invoice-${number}.pdf`);
  const pdf = readFileSync(await download.path(), "latin1");
  expect(pdf).toMatch(/^%PDF/);
  expect(pdf).toContain("(Tk 6,200) Tj");
  expect(pdf.match(/\/Subtype \/Image/g)?.length).toBeGreaterThan(0);
  const letters = await page.evaluate(() =>
    [...document.fonts]
      .filter(({ family, status }) => family.includes("Variable") && status === "loaded")
      .map(({ family }) => family.replaceAll('"', "")),
  );
  expect(letters).toEqual(["Noto Sans Bengali Variable"]);
});

test("somebody chooses a new password through the letter", async ({ page, context, newPerson }) => {
  await page.goto(accountPaths.register);
  await registerHere(page, "Shirin Akter", "shirin@example.com");
  await page.waitForURL("**/");
  await page.goto(accountPaths.profile);
  await page.getByRole("button", { name: "Send Password Reset Email" }).click();
  await expect(page.getByText("Password reset email sent to shirin@example.com.")).toBeVisible();

  const mail = await context.newPage();
  await mail.goto("/outbox");
  await mail.getByRole("link", { name: /new password.*shirin/ }).click();
  const opening = mail.waitForEvent("popup");
  await mail.frameLocator("iframe").getByRole("link", { name: "Choose a new password" }).click();
  const form = await opening;
  await form.getByLabel("New password").fill("another-secret");
  await form.getByRole("button", { name: "Save password" }).click();
  await expect(form.getByText("Your password is changed")).toBeVisible();

  const other = await newPerson();
  await other.goto(accountPaths.signIn);
  await other.getByLabel("Email address").fill("shirin@example.com");
  await other.getByLabel("Password", { exact: true }).fill("another-secret");
  await other.getByRole("button", { name: "Sign In" }).click();
  await other.waitForURL("**/");
});
