/*
 * Takes a customer from a product page to a confirmed payment, while a rival buys the last camera
 * out of the customer's cart and a visitor watches that product. The checkout must already be open
 * with the camera in it when the rival orders, as the test is about how an open page changes. The
 * total, the payment and the stock that is left are then checked against what could still be
 * bought.
 */
import { PEOPLE } from "../backend/sample/people";
import { addToCart, placeOrder, reportPayment } from "./buying-steps";
import { expect, pay, signIn, signInHere, test } from "./zemora";

const SHOES = "/devivor/products/sample-sneakers";
const LAST_CAMERA = "/devivor/products/sample-film-camera";

test("a customer buys from two sellers while somebody else takes the last piece", async ({
  page,
  request,
  newPerson,
}) => {
  // A visitor picks a colour and a size, signs in on the way, and comes straight back to both.
  await page.goto(SHOES);
  await page.getByRole("button", { name: "Grey", exact: true }).click();
  await page.getByRole("button", { name: "40", exact: true }).click();
  await page.getByRole("button", { name: "Buy Now" }).click();
  await signInHere(page, PEOPLE.customer.email);
  await expect(page.getByRole("heading", { name: "Checkout" })).toBeVisible();
  await expect(page.getByText("Grey / 40")).toBeVisible();

  // Now several items go into the cart.
  await page.getByRole("link", { name: "(1 item)" }).click();
  await page.getByRole("button", { name: "Grey", exact: true }).click();
  await page.getByRole("button", { name: "40", exact: true }).click();
  await addToCart(page);
  await addToCart(page, "/devivor/products/sample-game-controller");
  await addToCart(page, LAST_CAMERA);
  await page.getByRole("link", { name: "Go to cart" }).click();
  await page.getByRole("link", { name: "Proceed to checkout" }).click();
  // Three products make two parcels, which is why delivery is charged twice in the total below.
  await expect(page.getByText("Parcel 2 of 2")).toBeVisible();

  await page.getByRole("button", { name: "Change" }).click();
  await page.getByRole("radio", { name: /^Parents/ }).check();
  await page.getByRole("button", { name: "Use this address" }).click();
  await page.getByRole("button", { name: "Apply WELCOME200" }).click();
  await expect(page.getByText("−৳200").first()).toBeVisible();

  // Somebody looks at the camera while a second customer buys it.
  const visitor = await newPerson();
  await visitor.goto(LAST_CAMERA);
  // This page is not loaded again. The same open page has to change to sold out after the rival's
  // order.
  await expect(visitor.getByText("Only 1 left in stock")).toBeVisible();
  const rival = await newPerson();
  await signIn(rival, PEOPLE.otherCustomer.email);
  await rival.goto(LAST_CAMERA);
  await rival.getByRole("button", { name: "Buy Now" }).click();
  await placeOrder(rival);
  await expect(rival.getByText("Order placed, thank you!")).toBeVisible();
  await expect(visitor.getByText("Currently sold out")).toBeVisible();

  // The first customer reads what is sold out. The other items, address and coupon stay.
  const gone = page.getByRole("listitem").filter({ hasText: "Film Camera" });
  // The count comes first so that exactly one line speaks of the camera, and the text check then
  // has a single line to read.
  await expect(gone).toHaveCount(1);
  await expect(gone).toHaveText(/: Sold out$/);
  const total = page.getByRole("definition").last();
  // Shoes at 5,175, controller at 4,650, two parcels at 150, less 200.
  await expect(total).toHaveText("৳9,925");
  await placeOrder(page);

  await expect(page.getByText("One step left: pay below so the seller can ship it.")).toBeVisible();
  await expect(page.getByText("Pay ৳9,925", { exact: true })).toBeVisible();
  // The money arrives before the customer reports it. The ID is typed in small letters below, so
  // the two must match whatever their case.
  await pay(request, "9KX2BUYING", 9_925);
  await reportPayment(page, "9kx2buying");
  await expect(
    page.getByText("Payment confirmed — the seller is preparing your order."),
  ).toBeVisible();

  // The piece just bought has left the stock of this colour and size, so one remains.
  await page.goto(SHOES);
  await page.getByRole("button", { name: "Grey", exact: true }).click();
  await page.getByRole("button", { name: "40", exact: true }).click();
  await expect(page.getByText("Only 1 left in stock")).toBeVisible();
});
