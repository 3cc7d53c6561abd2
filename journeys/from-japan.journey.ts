import type { Page } from "@playwright/test";
import { PEOPLE } from "../backend/sample/people";
import { consolePaths } from "../src/base/paths";
import { expect, signIn, signInHere, test } from "./zemora";

const CAMERA = "https://jp.mercari.com/item/m38412075561";
const PEN = "https://www.amazon.co.jp/dp/B0C7KX2M4T";
const TEA = "https://item.rakuten.co.jp/uji-hanamura/matcha-30/";

async function addLink(page: Page, text: string) {
  await page.getByPlaceholder(/^https:/).fill(text);
  await page.getByRole("button", { name: "Get price" }).click();
}

const items = (page: Page) =>
  page.getByRole("list", { name: "Items in this request" }).getByRole("listitem");

test("a guest asks for three things and gets a quotation by letter", async ({ page }) => {
  await page.goto("/zavovado");
  await page.getByRole("textbox", { name: /^Paste a Japanese product link/ }).fill(CAMERA);
  await page.getByRole("button", { name: "Get my quote" }).click();
  await expect(items(page).first()).toContainText("¥21,500");

  await addLink(page, `この商品（${TEA}）を買いたいです。`);
  await expect(items(page).nth(1)).toContainText("Estimated total");
  await page.getByRole("button", { name: /^No link\?/ }).click();
  await page.keyboard.type("Wooden train");
  await page.getByLabel("Price or budget (¥)").fill("6,000");
  await expect(items(page).nth(2)).toContainText("Estimated total");

  // A reload keeps all of it.
  await page.reload();
  await expect(items(page)).toHaveCount(3);
  const total = page.getByText("Estimated total").last().locator("xpath=following-sibling::dd");
  await expect(total).toHaveText(/^৳[\d,]+$/);
  const price = (await total.textContent()) ?? "";

  await page.getByRole("button", { name: /^Get quotation \(PDF/ }).click();
  await page.getByLabel("Full name").fill("Shila Akter");
  await page.getByLabel("Phone (WhatsApp)").fill("01712345678");
  await page.getByLabel("Delivery address").fill("Road 11, Banani, Dhaka");
  await page.getByLabel("Email", { exact: true }).fill("shila@example.com");
  await page.getByRole("button", { name: "Make my quotation" }).click();
  await page.waitForURL("**/zavovado/quote/*");
  const address = page.url();

  await page.goto("/outbox");
  await page.getByRole("link", { name: /shila@example\.com/ }).click();
  await expect(page.getByRole("link", { name: address })).toBeVisible();
  const letter = page.frameLocator("iframe");
  await expect(letter.getByText("Wooden train")).toBeVisible();
  await expect(letter.getByText(price, { exact: true })).toBeVisible();
});

test("a customer accepts a quote in two tabs at once, and pays for one order", async ({
  page,
  request,
}) => {
  await page.goto(`/zavovado/request?url=${encodeURIComponent(CAMERA)}`);
  await expect(items(page).first()).toContainText("Estimated total");
  await page.getByRole("button", { name: "Sign in and send" }).click();
  await signInHere(page, PEOPLE.otherCustomer.email);

  // Back on the list as it was.
  await expect(items(page).first()).toContainText("¥21,500");
  await page.getByLabel(/^Home delivery address/).fill("House 7, Road 3, Uttara, Dhaka");
  await page.getByRole("button", { name: "Send request to Zemora" }).click();
  await page.getByRole("link", { name: "Review Your Quote" }).click();

  const other = await page.context().newPage();
  await other.goto(page.url());
  const tabs = [page, other];
  for (const tab of tabs) {
    await tab.getByRole("button", { name: "Accept Quote" }).click();
    await tab.getByRole("checkbox", { name: /^I understand/ }).check();
  }
  await Promise.all(
    tabs.map((tab) => tab.getByRole("button", { name: "Confirm Quote Acceptance" }).click()),
  );
  for (const tab of tabs) {
    await expect(tab.getByText(/^Quote accepted\. Order \w+ has been created\.$/)).toBeVisible();
    await tab.getByRole("button", { name: "Done" }).click();
  }

  const pay = page.getByText(/^Pay ৳[\d,]+$/);
  await expect(pay).toBeVisible();
  const amountBdt = Number((await pay.textContent())?.replace(/\D/g, ""));
  const money = { channel: "bkash", trxId: "7TWOTABS01", amountBdt };
  expect((await request.post("/local/payments", { data: money })).ok()).toBe(true);
  await page.getByLabel("Transaction ID (TrxID)").fill("7twotabs01");
  await page.getByRole("button", { name: "I've paid" }).click();
  await expect(other.getByText("Order status: Order confirmed")).toBeVisible();
});

test("staff quote a request by hand, and its customer sees the price, accepts and pays", async ({
  page: customer,
  newPerson,
  request,
}) => {
  await signIn(customer, PEOPLE.customer.email);
  await customer.goto(`/zavovado/request?url=${encodeURIComponent(PEN)}`);
  await expect(items(customer).first()).toContainText("Estimated total");
  await customer.getByLabel(/^Home delivery address/).fill("House 12, Road 5, Dhanmondi, Dhaka");
  await customer.getByRole("button", { name: "Send request to Zemora" }).click();
  await expect(customer.getByText("Zemora is checking the price now.")).toBeVisible();

  const staff = await newPerson();
  await signIn(staff, PEOPLE.staff.email);
  await staff.goto(consolePaths.proxyRequests);
  await staff.getByRole("tab", { name: /^New/ }).click();
  const row = staff.getByRole("listitem").filter({ hasText: "just now" });
  await row.getByRole("button", { name: "Prepare quote" }).click();
  await row.getByLabel("Item cost (৳)").fill("9000");
  await row.getByLabel("Zemora fee (৳)").fill("900");
  await row.getByLabel("Delivery (৳, optional)").fill("600");
  await row.getByLabel(/^Note to the customer/).fill("With a spare converter.");
  await row.getByRole("button", { name: "Send quote · ৳10,500" }).click();
  await expect(row.getByText("Quote sent")).toBeVisible();

  await customer.getByRole("link", { name: "Review Your Quote" }).click();
  await expect(customer.getByText("With a spare converter.")).toBeVisible();
  await customer.getByRole("button", { name: "Accept Quote" }).click();
  await customer.getByRole("checkbox", { name: /^I understand/ }).check();
  await customer.getByRole("button", { name: "Confirm Quote Acceptance" }).click();
  await customer.getByRole("button", { name: "Done" }).click();
  await expect(customer.getByText("Pay ৳10,500", { exact: true })).toBeVisible();
  const money = { channel: "bkash", trxId: "7TBYHAND01", amountBdt: 10_500 };
  expect((await request.post("/local/payments", { data: money })).ok()).toBe(true);
  await customer.getByLabel("Transaction ID (TrxID)").fill("7tbyhand01");
  await customer.getByRole("button", { name: "I've paid" }).click();
  await expect(customer.getByText("Order status: Order confirmed")).toBeVisible();
  await expect(row.getByText("Accepted")).toBeVisible();
});
