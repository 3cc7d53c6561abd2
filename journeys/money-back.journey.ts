/*
 * Follows a payment that arrives after its order was cancelled, until the customer can read what
 * happens to the money. In the first journey a clerk finds the order for the payment and the owner
 * records the refund, while the customer's order page stays open and has to show both steps. In
 * the second the customer reports the transaction before the money turns up. Transaction number
 * and amount tie the steps together, so they must be the same wherever they occur.
 */
import { sampleOrderId } from "../backend/sample/order-progress";
import { PEOPLE } from "../backend/sample/people";
import { orderShortRef } from "../src/order/order-ref";
import { expect, pay, signIn, test } from "./zemora";

test("money for a cancelled order is found by staff, sent back, and its customer reads it", async ({
  page,
  newPerson,
  request,
}) => {
  const orderId = sampleOrderId("forgotten", 0);
  await signIn(page, PEOPLE.customer.email);
  await page.goto(`/account/orders/${orderId}`);
  // Makes sure that the order is already cancelled before the money comes in.
  await expect(page.getByText("Payment was not received within 48 hours.")).toBeVisible();
  await pay(request, "7QX4TOOLATE", 5_420);

  const clerk = await newPerson();
  await signIn(clerk, PEOPLE.staff.email);
  await clerk.goto("/admin/marketplace/orders");
  await clerk.getByRole("button", { name: /payments without an order/ }).click();
  const payment = clerk.getByRole("listitem").filter({ hasText: "7QX4TOOLATE" });
  await payment.getByRole("button", { name: "Find its order" }).click();
  await payment.getByLabel("Find its order").fill(orderShortRef(orderId));
  // The radio button is asked for without a name, so the short reference must lead to exactly one
  // order; two results would fail here.
  await payment.getByRole("radio").check();
  await expect(payment.getByText("This order is cancelled: the money goes on")).toBeVisible();
  await payment.getByRole("button", { name: `Put it on ${orderShortRef(orderId)}` }).click();
  await expect(clerk.getByText("৳5,420 put on order")).toBeVisible();
  // The customer's page has not been reloaded since the payment came in.
  await expect(page.getByText(/^৳5,420 comes back to you by/).first()).toBeVisible();

  const owner = await newPerson();
  await signIn(owner, PEOPLE.owner.email);
  await owner.goto("/admin/marketplace/orders?show=refunds");
  // The refund is looked up by the order's short reference, the same one the clerk used.
  const refund = owner.getByRole("listitem").filter({ hasText: orderShortRef(orderId) });
  await refund.getByRole("button", { name: "Refund" }).click();
  await refund.getByLabel("I sent it by bKash / bank").check();
  await refund.getByLabel("Refund TrxID").fill("8KQ2M71LXA");
  await refund.getByLabel("Refund reason").fill("Came after the order had ended");
  // The amount is part of the button's name, so a refund of any other sum fails at this point.
  await refund.getByRole("button", { name: "Refund ৳5,420" }).click();
  await expect(owner.getByText(`${orderShortRef(orderId)}: Refund recorded.`)).toBeVisible();

  await expect(
    page.getByText(/^We sent ৳5,420 back to you on .+ \(TrxID 8KQ2M71LXA\)/),
  ).toBeVisible();
  // A count of 0 is used because the text can occur more than once, and a check for hidden accepts
  // no more than one match.
  await expect(page.getByText(/comes back to you by/)).toHaveCount(0);
});

test("a customer who has paid too late asks for the money, and it is found", async ({
  page,
  request,
}) => {
  await signIn(page, PEOPLE.customer.email);
  await page.goto(`/account/orders/${sampleOrderId("forgotten", 0)}`);
  await page.getByRole("button", { name: "Have you sent money for it?" }).click();
  // Nothing with this number has been paid yet, so the page can only promise to look for it.
  await page.getByLabel("Transaction ID (TrxID)").fill("7QX4TOOLATE");
  await page.getByRole("button", { name: "Find my money" }).click();
  await expect(page.getByText("We are looking for 7QX4TOOLATE.")).toBeVisible();
  // The payment now meets a waiting request, and the order page changes without any work by staff
  // in this journey.
  await pay(request, "7QX4TOOLATE", 5_420);
  await expect(page.getByText(/^৳5,420 comes back to you by/).first()).toBeVisible();
});
