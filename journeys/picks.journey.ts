/*
 * Takes an item from Japan through search, size, cart, sign-in, order and payment, across two
 * hosts of the same site. The cart filled on the proxy host has to be there on the main one, also
 * after the sign-in. The price is raised after the cart has loaded, so the order has to stop and
 * ask before it goes through.
 */
import { PEOPLE } from "../backend/sample/people";
import { reportPayment, sumToPay } from "./buying-steps";
import { expect, pay, signInHere, test } from "./zemora";

const SHOES = "https://item.rakuten.co.jp/hashiru-shop/runner-24/";

test("a pick found on the proxy host is ordered and paid on the main one, at the price that the seller asks by then", async ({
  page,
  request,
  site,
}) => {
  await page.setViewportSize({ width: 390, height: 844 });
  // Only the host's name changes; the port of the running site stays.
  await page.goto(`${site.origin.replace("localhost", "proxy.localhost")}/picks`);
  await page.getByLabel("Search items").fill("running shoes");
  await page.getByRole("link", { name: /^Lightweight Running Shoes/ }).click();

  await expect(page.getByText("Available in Japan at ¥9,800")).toBeVisible();
  await page.getByRole("button", { name: /^Buy now/ }).click();
  await expect(page.getByText("Choose a size first.")).toBeVisible();
  await page.getByText("24.0 cm").click();
  await page.getByRole("button", { name: /^Add to cart/ }).click();
  await page.getByRole("link", { name: "In cart — view" }).click();

  // Cart and account are on the main host.
  await page.waitForURL(`${site.origin}/devivor/cart#japan`);
  await expect(page.getByText("Size: 24.0 cm")).toBeVisible();
  await page.getByRole("link", { name: "Sign in to order" }).click();
  await signInHere(page, PEOPLE.customer.email);
  const order = page.getByRole("button", { name: /^Place order/ });
  // An enabled button shows that the cart is ready, so the change of price falls between its
  // loading and the order.
  await expect(order).toBeEnabled();

  // Meanwhile the seller in Japan has changed the price.
  const raised = await request.post("/local/japan-prices", {
    data: { url: SHOES, priceJpy: 10_400 },
  });
  expect(raised.ok()).toBe(true);
  await order.click();
  await expect(page.getByText(/Running Shoes.*: the price changed in Japan/)).toBeVisible();
  await page.getByRole("button", { name: "Order at the new price" }).click();

  await expect(page.getByRole("heading", { name: /Order placed/ })).toBeVisible();
  // The money comes in first, so the report below can be confirmed at once.
  await pay(request, "9KX2PICKED", await sumToPay(page));
  // Typed in small letters, the ID must still match the payment made in capitals.
  await reportPayment(page, "9kx2picked");
  await expect(page.getByText(/^Payment confirmed — Zemora is buying it in Japan/)).toBeVisible();
});
