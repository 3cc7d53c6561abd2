/*
 * Follows a cash order through the phone call that has to confirm it, with three pages open at
 * once: the customer's orders and the same call list for two members of staff. What one of them
 * does must show on the others' pages without a reload. A call without an answer moves the order
 * to another tab, and the confirmation from there changes what the customer reads.
 */
import { PEOPLE } from "../backend/sample/people";
import { placeOrder } from "./buying-steps";
import { expect, signIn, signInHere, test } from "./zemora";

test("an order to be paid at the door begins with a call, and its seller packs after it", async ({
  page,
  newPerson,
}) => {
  await page.goto("/devivor/products/sample-kettle");
  await page.getByRole("button", { name: "Buy Now" }).click();
  await signInHere(page, PEOPLE.otherCustomer.email);
  await page.getByRole("radio", { name: /^Cash on Delivery/ }).check();
  await placeOrder(page);
  await expect(page.getByText("Order placed, thank you!")).toBeVisible();
  await page.goto("/account/orders");
  const order = page.getByRole("article").filter({ hasText: "Kettle" }).first();
  await expect(order.getByText("Confirming your order")).toBeVisible();

  // One member of staff works on a phone, a colleague watches the same list on a laptop.
  const [caller, colleague] = [await newPerson(), await newPerson()];
  await caller.setViewportSize({ width: 390, height: 844 });
  await signIn(caller, PEOPLE.staff.email);
  await signIn(colleague, PEOPLE.owner.email);
  const cards = [caller, colleague].map((staff) =>
    staff.getByRole("listitem").filter({ hasText: PEOPLE.otherCustomer.name }),
  );
  // Indexing an array may give undefined for the type checker. The cast says that there are two
  // cards, one for each page above.
  const [card, sameCard] = cards as [(typeof cards)[0], (typeof cards)[0]];
  for (const staff of [caller, colleague]) {
    await staff.goto("/admin/marketplace/cod");
    await staff.getByRole("tab", { name: /^To call/ }).click();
  }
  await expect(card.getByRole("link", { name: "Call" })).toHaveAttribute("href", /^tel:\+8801/);
  // The colleague must see the card now, or its disappearance after the call would prove nothing.
  await expect(sameCard).toBeVisible();
  await card.getByLabel("Note for this call").fill("Busy, try at 6 pm");
  await card.getByRole("button", { name: "No answer 0/3" }).click();
  await expect(caller.getByText("No answer logged (1/3). Try again later.")).toBeVisible();
  await expect(sameCard).toBeHidden();

  await colleague.getByRole("tab", { name: /^Call again/ }).click();
  await sameCard.getByRole("button", { name: "Details" }).click();
  await expect(sameCard.getByText(/“Busy, try at 6 pm”$/)).toBeVisible();
  await sameCard.getByRole("button", { name: "Confirmed by phone" }).click();
  await expect(colleague.getByText("Confirmed — the seller was told to pack.")).toBeVisible();
  // The customer's page has stayed open since the order was placed, so this text has to reach it
  // by itself.
  await expect(order.getByText(/^Arriving/)).toBeVisible();
});
