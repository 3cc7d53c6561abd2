/*
 * Walks a visitor who never signs in through the tracking page. Searches by phone number and by
 * order number must show no amounts, and the payment form is reached after giving the order's
 * phone number.
 */
import { sampleId } from "../backend/sample/order-progress";
import { expect, test } from "./zemora";

const PHONE = "01711 000001";
/**
 * An order number is the first eight characters of the order's id in capitals: an id of
 * “ab12cd34ef” would give “AB12CD34”.
 */
const orderNumber = sampleId("paid").slice(0, 8).toUpperCase();
const unpaidNumber = sampleId("audio-technica-m50x").slice(0, 8).toUpperCase();

test("somebody without an account follows an order and pays for another", async ({ page }) => {
  await page.goto("/track-order");
  const box = page.getByLabel("Phone number or order number").first();
  const result = page.getByRole("region", { name: "Search result" });

  await box.fill(PHONE);
  await box.press("Enter");
  await expect(result.getByRole("heading", { name: /orders for 01711000001$/ })).toBeVisible();
  await expect(result.getByText("৳")).toHaveCount(0);
  // A reload forgets a phone search, while the search by order number further down survives one.
  await page.reload();
  await expect(box).toHaveValue("");
  await expect(result.getByRole("heading")).toHaveCount(0);

  await box.fill(`#${orderNumber}`);
  await box.press("Enter");
  await expect(result.getByRole("heading", { name: "Payment received" })).toBeVisible();
  await expect(result.getByText("৳")).toHaveCount(0);
  await page.reload();
  await expect(result.getByRole("heading", { name: "Payment received" })).toBeVisible();

  await page.goto(`/track-order?ref=${unpaidNumber}`);
  const phone = result.getByLabel("Type the phone number you ordered with to see the amount.");
  // A wrong number is tried first; the same field must then still accept the right one.
  await phone.fill("01811000002");
  await phone.press("Enter");
  await expect(result.getByText("That phone number isn't the one on this order.")).toBeVisible();
  await phone.fill(PHONE);
  await phone.press("Enter");
  await result.getByLabel("Transaction ID (TrxID)").fill("8TRACK2026");
  await result.getByRole("button", { name: "I've paid" }).click();
  await expect(result.getByRole("heading", { name: "Checking your payment" })).toBeVisible();
  await expect(result.getByText(/^Thank you! Zemora confirms it/)).toBeVisible();
});
