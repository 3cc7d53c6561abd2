/*
 * Follows one payout from both sides: the seller's finance page gives the sums owed and paid, the
 * owner records the payout on a phone, and the seller's open page must then show the money moved
 * from one sum to the other. In between, a delivery reported through `callAs` adds an order that
 * must not slip into the payout already begun.
 */
import { sampleOrderId } from "../backend/sample/order-progress";
import { PEOPLE } from "../backend/sample/people";
import { consolePaths, sellerPaths } from "../src/base/paths";
import { orderShortRef } from "../src/order/order-ref";
import { callAs, expect, signIn, test } from "./zemora";

/** "৳54,570" as a number. */
const taka = (text: string | null): number => Number(text?.replace(/[^\d-]/g, ""));

test("an owner pays a seller from a phone while another parcel arrives, and both see what is left", async ({
  page: seller,
  newPerson,
  request,
}) => {
  await signIn(seller, PEOPLE.seller.email);
  await seller.goto(sellerPaths.finance);
  // Returns a locator, not a value, so the same call reads the page afresh at the end. The label
  // must begin the list item, and the sum must be a text of its own.
  const amountOf = (label: string) =>
    seller
      .getByRole("listitem")
      .filter({ hasText: new RegExp(`^${label}`) })
      .getByText(/^৳[\d,]+$/)
      .first();
  const owedBdt = taka(await amountOf("Ready for payout").textContent());
  const paidBdt = taka(await amountOf("Paid out").textContent());
  // With nothing owed there would be no payout to record.
  expect(owedBdt).toBeGreaterThan(0);

  const owner = await newPerson();
  await owner.setViewportSize({ width: 390, height: 844 });
  await signIn(owner, PEOPLE.owner.email);
  await owner.goto(consolePaths.payouts);
  const card = owner.getByRole("listitem").filter({
    has: owner.getByRole("heading", { name: PEOPLE.seller.name, exact: true }),
  });
  await expect(card.getByText(`৳${owedBdt.toLocaleString("en-US")}`).first()).toBeVisible();
  await card.getByRole("button", { name: "Record payout" }).click();
  const panel = card.getByText(/^Confirm: Zemora already sent/);
  // Keeps the wording from before the delivery, to compare it after the reload.
  const promise = String(await panel.textContent());

  const tracking = { orderId: sampleOrderId("shipped", 0), newStatus: "delivered" } as const;
  await callAs(request, PEOPLE.seller.email, "advanceV4ShopOrderFulfillment", tracking);
  // The new order has a row of its own, outside the seller's card.
  const held = owner.getByRole("row", { name: new RegExp(orderShortRef(tracking.orderId)) });
  await expect(held).toBeVisible();

  // The owner sends the money in another app. Meanwhile the phone has closed the page.
  await owner.reload();
  // The panel is open again without a click and still names the old sum, though another order has
  // arrived since.
  await expect(panel).toHaveText(promise);
  await card.getByLabel(/^bKash transaction ID/).fill("bKash 9KE2P40TRQ");
  await card.getByRole("button", { name: "Confirm payout sent" }).click();
  await expect(owner.getByText(/^Saved — /)).toBeVisible();
  // The new parcel can still be returned.
  await expect(card).toHaveCount(0);
  await expect(held).toBeVisible();

  await expect(amountOf("Ready for payout")).toHaveText("৳0");
  // With ৳10,000 paid before and ৳54,570 owed, this expects "৳64,570".
  await expect(amountOf("Paid out")).toHaveText(`৳${(paidBdt + owedBdt).toLocaleString("en-US")}`);
  await expect(seller.getByText("bKash 9KE2P40TRQ")).toBeVisible();
});
