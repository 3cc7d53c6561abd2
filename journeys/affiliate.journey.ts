/*
 * Follows one commission from the creator's request to the money in the wallet, with a creator, a
 * member of staff and a visitor each on a page of their own. The visitor opens the creator's short
 * link and buys two days later, and the creator's page is reloaded after each change to read the
 * new state. Payment and delivery are done by direct calls instead of through the screens. Time
 * moves only through passDays, so its calls have to stay in their order: link, two days, order,
 * seven days, withdrawal.
 */
import type { Page } from "@playwright/test";
import { PEOPLE } from "../backend/sample/people";
import { accountPaths, affiliatePaths, consolePaths } from "../src/base/paths";
import { DAY_MS } from "../src/lib/time";
import { placeOrder } from "./buying-steps";
import { callAs, expect, expectNews, pay, registerHere, signIn, test } from "./zemora";

/**
 * Months count from zero here, so 9 is October: 14 October 2027, 05:00 UTC, which is 11:00 in
 * Dhaka. The date expected further down hangs on it: 14 + 2 days until delivery + 7 days of
 * waiting = 23 October.
 */
const START = Date.UTC(2027, 9, 14, 5);

test.use({ beginsAt: START });

/** ৳441, which is 3.5 % of the price, and ৳100 for a new customer. */
const EARNED = "৳541";

/**
 * The order matters: the loop in the test sends these one at a time, each after the one before has
 * been answered.
 */
const STEPS = ["processing", "ready_to_ship", "shipped", "delivered"] as const;

/**
 * Opens no page itself: it presses the first "Buy Now" on whatever page is showing. The account is
 * made in the middle of buying, and the wait for the recipient's name makes sure that the address
 * form is back before the rest is filled in.
 */
async function orderFromHome(page: Page) {
  await page.getByRole("button", { name: "Buy Now" }).first().click();
  await page.getByRole("link", { name: "Create an Account" }).click();
  await registerHere(page, "Shirin Akter", "shirin@example.com");
  await expect(page.getByLabel("Recipient name")).toHaveValue("Shirin Akter");
  await page.getByLabel("Phone").fill("01712345678");
  await page.getByLabel("Division").selectOption("Dhaka");
  await page.getByLabel("Area").fill("Dhanmondi");
  await page.getByLabel("Street address").fill("House 12, Road 5");
  await page.getByRole("button", { name: "Add Address" }).click();
  await placeOrder(page);
  await expect(page.getByText("Order placed, thank you!")).toBeVisible();
}

test("a creator joins, shares a watch, and is paid for what a visitor buys two days later", async ({
  page: creator,
  newPerson,
  request,
  site,
}) => {
  const [staff, visitor] = [await newPerson(), await newPerson()];
  const everybody = [creator, staff, visitor];
  await creator.setViewportSize({ width: 390, height: 844 });
  let now = START;
  // Adds to the time reached so far, so passDays(2) and then passDays(7) end nine days after
  // START. The site's clock, where it can be set, and the clocks of all three pages move together;
  // otherwise a page and the site could disagree about what is payable.
  const passDays = async (days: number) => {
    now += days * DAY_MS;
    await site.setClock?.(now);
    for (const page of everybody) await page.clock.setFixedTime(now);
  };
  // Moves nothing, but fixes the three pages at START before any of them opens the site.
  await passDays(0);

  await creator.goto(affiliatePaths.home);
  await creator.getByRole("link", { name: "Sign in to join" }).click();
  await creator.getByRole("link", { name: "Create an Account" }).click();
  await registerHere(creator, "Farhana Islam", "farhana@example.com");
  await expect(creator.getByLabel("Your name")).toHaveValue("Farhana Islam");
  await creator.getByLabel("Phone / WhatsApp").fill("01812345678");
  await creator.getByLabel(/^Where will you share/).fill("facebook.com/farhana.finds");
  await creator.getByRole("button", { name: "Send my request" }).click();
  await creator.getByRole("link", { name: "Go to my affiliate page" }).click();
  await expect(creator.getByText("Waiting for Zemora")).toBeVisible();

  await signIn(staff, PEOPLE.staff.email);
  await staff.goto(consolePaths.affiliates);
  const applicant = staff.getByRole("listitem").filter({ hasText: "Farhana Islam" });
  await applicant.getByRole("button", { name: "Decide…" }).click();
  await applicant.getByRole("button", { name: "Approve", exact: true }).click();
  await expect(staff.getByText(/^Farhana Islam approved/)).toBeVisible();

  await creator.reload();
  await expect(creator.getByText("Your code FARHANA")).toBeVisible();
  const maker = creator.getByRole("region", { name: "Make a link" });
  await maker.getByLabel("Search products").fill("solar watch");
  await maker.getByLabel("Search products").press("Enter");
  await maker.getByRole("button", { name: /^Digital Solar Watch.*3\.5%/ }).click();
  await maker.getByRole("button", { name: "facebook" }).click();
  await maker.getByRole("button", { name: "Make short link" }).click();
  const link = await maker.getByText(/^localhost:\d+\/r\/\w{6}$/).textContent();

  await visitor.goto(`http://${link}`);
  await expect(visitor.getByRole("heading", { name: /^Digital Solar Watch/ })).toBeVisible();
  // Goes from the label to its parent element, because the number stands beside the label and not
  // in it.
  const figure = (label: string) => creator.getByText(label, { exact: true }).locator("..");
  await expectNews(creator, figure("Clicks · 30 days"), "1 all time");

  await passDays(2);
  await orderFromHome(visitor);
  await creator.reload();
  const earnings = creator.getByRole("region", { name: "Earnings by order" });
  await expect(earnings.getByText("Ordered — not delivered yet")).toBeVisible();
  await expect(creator.getByRole("region", { name: "By tag" })).toContainText("1 click · 1 order");

  // The address of the page after ordering carries the order's ID. One watch was bought, so the
  // whole value is taken as a single ID.
  const id = new URL(visitor.url()).searchParams.get("ids") ?? "";
  // The sum is ৳80 more than the ৳12,600 that the commission is counted on: 3.5 % of 12,600 is
  // 441, while 3.5 % of 12,680 would be 443.80.
  await pay(request, "9AF3JOURNEY", 12_680);
  const report = { method: "bkash", trxId: "9AF3JOURNEY", sender: "" } as const;
  await callAs(request, "shirin@example.com", "reportPayment", { orderIds: [id], ...report });
  for (const newStatus of STEPS) {
    const tracking = { carrierName: "Pathao", trackingNumber: "PT-1" };
    const move = { orderId: id, newStatus, tracking };
    await callAs(request, PEOPLE.owner.email, "advanceV4ShopOrderFulfillment", move);
  }
  await creator.reload();
  await expect(earnings.getByText("Delivered — payable soon · 23 Oct 2027")).toBeVisible();
  await expect(figure("Waiting")).toContainText(EARNED);

  // Exactly the seven days that the earning still had to wait, which brings the clocks to the 23
  // October shown above.
  await passDays(7);
  await creator.reload();
  await expect(earnings.getByText("Ready to withdraw")).toBeVisible();
  await creator.getByRole("button", { name: `Withdraw ${EARNED}` }).click();
  await expect(creator.getByText(`${EARNED} added to your Zem Wallet.`)).toBeVisible();
  await expect(earnings.getByText("Paid")).toBeVisible();
  await creator.goto(accountPaths.wallet);
  await expect(creator.getByRole("region", { name: "Zem Money" })).toContainText(EARNED);
});
