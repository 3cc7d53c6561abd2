import type { Page } from "@playwright/test";

/** Adds the product at this path to the cart, or the one on the open page. */
export async function addToCart(page: Page, path = "") {
  if (path) await page.goto(path);
  await page.getByRole("button", { name: "Add to Cart" }).click();
  await page.getByRole("dialog", { name: "Added to cart" }).waitFor();
}

/** Places the order of the open checkout. */
export const placeOrder = (page: Page) =>
  page.getByRole("button", { name: "Place your order" }).first().click();

/** Accepts the quote on the open page. */
export async function acceptQuote(page: Page) {
  await page.getByRole("button", { name: "Accept Quote" }).click();
  await page.getByRole("checkbox", { name: /^I understand/ }).check();
  await page.getByRole("button", { name: "Confirm Quote Acceptance" }).click();
}

/** The sum in Taka that the open page asks for. */
export async function sumToPay(page: Page): Promise<number> {
  const sum = await page.getByText(/^Pay ৳[\d,]+$/).innerText();
  return Number(sum.replace(/\D/g, ""));
}

/** Reports a payment on the open page. */
export async function reportPayment(page: Page, trxId: string) {
  await page.getByLabel("Transaction ID (TrxID)").fill(trxId);
  await page.getByRole("button", { name: "I've paid" }).click();
}
