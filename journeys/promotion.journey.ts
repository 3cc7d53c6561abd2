/*
 * Lets a discount end while two customers stand at the checkout, one just in time and one just too
 * late. The site's clock and the clocks in the browsers are set apart from each other: the
 * browsers stay at the evening, and only the site moves on. So the site's time must decide the
 * price, whatever the customers' pages still show.
 */
import { PEOPLE } from "../backend/sample/people";
import { sellerPaths, shopPaths } from "../src/base/paths";
import { MINUTE_MS } from "../src/lib/time";
import { toDhakaInputValue } from "../src/lib/time-text";
import { placeOrder } from "./buying-steps";
import { expect, signIn, test } from "./zemora";

/**
 * Months count from 0, so this is 14 March, and the end 50 minutes later is 00:20 on the 15th.
 */
const EVENING = new Date(2027, 2, 14, 23, 30).getTime();
const ENDS_AT = EVENING + 50 * MINUTE_MS;

test.use({ beginsAt: EVENING });

test("a promotion runs over midnight: its last second still counts, and the next one doesn't", async ({
  page: seller,
  newPerson,
  site,
}) => {
  const [early, late] = [await newPerson(), await newPerson()];
  // Done before any page opens, so that no script sees the real time.
  for (const page of [seller, early, late]) await page.clock.setFixedTime(EVENING);
  await signIn(early, PEOPLE.customer.email);
  await signIn(late, PEOPLE.otherCustomer.email);
  for (const page of [early, late]) {
    await page.goto(shopPaths.product("sample-keyboard"));
    await expect(page.getByText("৳7,200").first()).toBeVisible();
  }

  await signIn(seller, PEOPLE.seller.email);
  await seller.goto(sellerPaths.promotions);
  await seller.getByRole("button", { name: "New discount" }).click();
  await seller.getByLabel(/^Name/).fill("Night sale");
  await seller.getByRole("button", { name: "25%" }).click();
  await seller.getByLabel("Ends").fill(toDhakaInputValue(ENDS_AT));
  await seller.getByRole("checkbox", { name: /^Compact Mechanical Keyboard/ }).check();
  await seller.getByRole("button", { name: "Start promotion" }).click();
  await expect(seller.getByText("“Night sale” is live — 1 product now 25% off.")).toBeVisible();
  for (const page of [early, late]) {
    // Both pages were open before the promotion began, and must learn of it without a reload.
    await expect(page.getByText("Night sale · ends in 50m")).toBeVisible();
    await page.getByRole("button", { name: "Buy Now" }).click();
  }

  // One millisecond before the end.
  await site.setClock?.(ENDS_AT - 1);
  await placeOrder(early);
  await expect(early.getByText("Order placed, thank you!")).toBeVisible();
  // 7,200 less 25% is 5,400; the other 80 come on top of the goods.
  await expect(early.getByText("Pay ৳5,480", { exact: true })).toBeVisible();

  // This phone's clock is slow.
  await site.setClock?.(ENDS_AT);
  // The first attempt only reports the new total, since the customer had agreed to a lower one.
  // The second accepts it.
  await placeOrder(late);
  await expect(late.getByText(/^The total is ৳7,350 now. Nothing is ordered yet/)).toBeVisible();
  await placeOrder(late);
  await expect(late.getByText("Pay ৳7,350", { exact: true })).toBeVisible();
});
