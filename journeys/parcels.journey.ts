/*
 * Takes one cash-on-delivery checkout with goods of two sellers through phone confirmation,
 * packing, shipping, delivery and a return. Buyer, both sellers and the owner each have their own
 * session, and the work passes from one to the next: a seller can't pack before the owner has
 * confirmed the call, and the refund waits for the seller to accept the return. Things of one
 * seller travel together, yet a return concerns a single item, so the amounts and tabs are checked
 * for the parcel first and for its items afterwards.
 */
import { PEOPLE } from "../backend/sample/people";
import { accountPaths, consolePaths, sellerPaths, shopPaths } from "../src/base/paths";
import { addToCart, placeOrder } from "./buying-steps";
import { deliver, openOrder, pack, ship } from "./parcel-steps";
import { expect, signIn, test } from "./zemora";

test("three things of two sellers are packed, sent and delivered, and one of them comes back", async ({
  page: buyer,
  newPerson,
}) => {
  // Four people and a whole order life need more than the usual time limit, which this triples.
  test.slow();
  await signIn(buyer, PEOPLE.otherCustomer.email);
  for (const name of ["mouse", "car-wax", "body-lotion"]) {
    await addToCart(buyer, shopPaths.product(`sample-${name}`));
  }
  await buyer.getByRole("link", { name: "Go to cart" }).click();
  await buyer.getByRole("link", { name: "Proceed to checkout" }).click();
  // Cash on delivery is what makes the phone call and the cash amounts below necessary.
  await buyer.getByRole("radio", { name: /^Cash on Delivery/ }).check();
  await placeOrder(buyer);
  await expect(buyer.getByText("Order placed, thank you!")).toBeVisible();

  const [seller, soapSeller, owner] = [await newPerson(), await newPerson(), await newPerson()];
  await seller.setViewportSize({ width: 390, height: 844 });
  await signIn(seller, PEOPLE.seller.email);
  await openOrder(seller, "unpaid", /Confirming by phone.*Mouse/);
  // Until the phone call is confirmed, the seller sees the order but is told to hold it back.
  await expect(seller.getByRole("heading", { name: /^Do not ship yet/ })).toBeVisible();
  await signIn(owner, PEOPLE.owner.email);
  await owner.goto(consolePaths.cashOnDelivery);
  await owner.getByRole("tab", { name: /^To call/ }).click();
  const call = owner.getByRole("listitem").filter({ hasText: PEOPLE.otherCustomer.name });
  await call.getByRole("button", { name: "Details" }).click();
  // One call covers the whole checkout: afterwards both sellers can pack.
  await call.getByRole("button", { name: "Confirmed by phone" }).click();

  // Mouse and wax are one parcel at each step, and the courier collects the cash for both at once.
  await pack(seller, "One parcel = COD ৳3,550.");
  await expect(seller.getByText("Cash-on-delivery amount set to ৳3,550")).toBeVisible();
  // The number is entered for the shared parcel, and the buyer later finds it on the wax.
  await seller.getByLabel("Consignment / tracking no.").fill("SF-20990");
  await ship(seller);
  await expect(seller.getByRole("heading", { name: "On the way to the buyer" })).toBeVisible();
  // The items of a checkout have no fixed sequence.
  const both = new RegExp(`(?=.*Mouse)(?=.*Wax).*${PEOPLE.otherCustomer.name}`);
  // Each lookahead searches from the same place, so "Mouse … Wax" and "Wax … Mouse" both match,
  // while a link that names only one of them doesn't.
  await openOrder(seller, "transit", both);
  await deliver(seller);

  await signIn(soapSeller, PEOPLE.beautySeller.email);
  await openOrder(soapSeller, "pack", /Body Lotion/);
  await pack(soapSeller);
  // Delivery by hand needs no tracking number here, unlike the parcel of the other seller.
  await soapSeller.getByLabel("Courier", { exact: true }).selectOption("Hand delivery (Dhaka)");
  await ship(soapSeller);
  await deliver(soapSeller);

  await buyer.goto(`${accountPaths.orders}?tab=delivered`);
  await buyer.getByRole("link", { name: "View order details" }).first().click();
  // All that follows for the buyer happens inside the region of the wax, so the mouse and the
  // lotion stay as they are.
  const wax = buyer.getByRole("region", { name: /Car Wax/ });
  await expect(wax.getByText("SF-20990")).toBeVisible();
  await wax.getByRole("button", { name: /Return \/ refund/ }).click();
  await wax.getByLabel("What went wrong?").selectOption("Wrong item sent");
  await wax.getByLabel("Describe the problem").fill("This is shoe polish, not car wax.");
  await wax.getByLabel(/^Photos/).setInputFiles("public/images/products/car-wax.webp");
  await wax.getByRole("button", { name: "Send return request" }).click();

  await seller.goto(sellerPaths.returns);
  // The buyer's own words pick out this request among others the seller may have.
  const request = seller.getByRole("article").filter({ hasText: "This is shoe polish" });
  await request.getByRole("button", { name: "Accept return" }).click();
  await expect(request.getByText(/^Return accepted/)).toBeVisible();
  // The buyer's page is still open from sending the request and has to show the decision without a
  // reload.
  await expect(wax.getByText("Return: Approved — refund in progress")).toBeVisible();
  await owner.goto(`${consolePaths.returns}?tab=refund`);
  const refund = owner.getByRole("listitem").filter({ hasText: "Car Wax" });
  // The note takes the number of the transfer that paid the buyer back.
  await refund.getByLabel("Note").fill("9AF3XYZ778");
  // The refund is ৳1,950 for the wax, not the ৳3,550 collected for the parcel. The amount stands
  // in the checkbox and in the button, and both have to agree.
  await refund.getByRole("checkbox", { name: /sent ৳1,950 to the buyer/ }).check();
  await refund.getByRole("button", { name: "Mark refunded (৳1,950)" }).click();

  // The seller loses the earnings of the wax alone, and owes its cash.
  await openOrder(seller, "closed", /Car Wax/);
  await expect(seller.getByText(/^This order is closed and earns nothing.*৳1,950/)).toBeVisible();
  // The mouse came in the same parcel but stays among the finished orders, still delivered.
  await openOrder(seller, "done", /Mouse.*Rafiqul Islam/);
  await expect(seller.getByRole("heading", { name: /^Delivered/ })).toBeVisible();
});
