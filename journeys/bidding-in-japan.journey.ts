/*
 * Plays bidding in Japan through Zemora from both sides. In the first test a customer asks for a
 * bid and pays a deposit, and staff record on the request's card what happens in Japan: placed,
 * outbid, won. Each press there must show on the customer's open page, and the sums on both sides
 * must agree. In the second, two customers compete for one lot. The tests take different lots from
 * the end of LOTS, so they don't disturb each other and their auctions stay open longest.
 */
import type { APIRequestContext, Page } from "@playwright/test";
import { itemOfLot } from "../backend/pretend-japan/find-item";
import { runningLots } from "../backend/pretend-japan/lots/lot";
import { PEOPLE } from "../backend/sample/people";
import { reportPayment, sumToPay } from "./buying-steps";
import { callAs, expect, pay, signIn, signInHere, test } from "./zemora";

/** The lots that end last, in that order. */
const LOTS = runningLots(Date.now()).map((lot) => itemOfLot(lot));

/**
 * Drops everything but the digits, so "৳12,680" gives 12680 and a text without digits gives 0. Two
 * numbers in one text would run together, and "1,500.00" would become 150000, so callers cut the
 * text down to one whole number first.
 */
const numberIn = (text: string): number => Number(text.replace(/\D/g, ""));

/** Pays what the page asks for, and reports it. */
async function payWhatIsDue(page: Page, request: APIRequestContext, trxId: string) {
  const due = await sumToPay(page);
  await pay(request, trxId, due);
  await reportPayment(page, trxId);
  return due;
}

/**
 * Types the sum with decimals, as in 8000.00, and expects it back as ¥8,000.
 */
async function raise(page: Page, maxBidJpy: number) {
  await page.getByLabel("Raise your max bid").fill(`${maxBidJpy}.00`);
  await page.getByRole("button", { name: "Raise", exact: true }).click();
  const shown = maxBidJpy.toLocaleString("en-US");
  await expect(page.getByText(`Max bid raised to ¥${shown}.`)).toBeVisible();
}

test("a customer asks for a bid, raises it once, wins and pays, while staff bid in Japan", async ({
  page,
  request,
  newPerson,
}) => {
  const lot = LOTS.at(-1);
  await page.goto("/rudezizuze/japan");
  await page.getByLabel("Auction link").fill(lot?.url ?? "");
  await page.getByRole("button", { name: "Check lot" }).click();
  const max = page.getByLabel(/^Your max/);
  // Everything later is counted from this sum. If the form suggests 10,000, the first maximum is
  // 15,000, the raised one 18,000, and the winning price 16,000: too much for the first, but
  // within the second.
  const first = numberIn(await max.inputValue()) + 5_000;
  await max.fill(String(first));
  await page.getByRole("link", { name: "Sign in or create an account" }).click();
  await signInHere(page, PEOPLE.customer.email);

  // Signing in came in the middle of the form, and the maximum typed before it must still be
  // there.
  await expect(max).toHaveValue(String(first));
  await page.getByLabel(/^Home delivery address/).fill("House 12, Road 5, Dhanmondi, Dhaka");
  await page.getByRole("checkbox", { name: /^If Zemora wins/ }).check();
  await page.getByRole("button", { name: /^Ask Zemora to bid up to/ }).click();
  await page.waitForURL(/\/japan\/\w{20}$/);
  // The ID is the last 20 characters of the address, the length that the wait above has just
  // checked.
  const id = page.url().slice(-20);

  const staff = await newPerson();
  await signIn(staff, PEOPLE.staff.email);
  await staff.goto(`/admin/marketplace/bid-requests?id=${id}`);
  const card = staff.locator(`#bid-${id}`);
  const press = (name: string) => card.getByRole("button", { name, exact: true }).click();
  await expect(card.getByText("— not paid")).toBeVisible();

  const depositBdt = await payWhatIsDue(page, request, "9BID1DEPOSIT");
  await expect(page.getByText(/^Deposit received. Zemora will bid for you/)).toBeVisible();

  await press("I placed the bid");
  await expect(page.getByText(/^Zemora has placed your bid/)).toBeVisible();
  await press("Outbid — ask to raise");
  await expect(page.getByText("Outbid — raise your max?").first()).toBeVisible();
  await raise(page, first + 3_000);
  // After the raise the page is back at the message that followed the deposit, as the higher bid
  // has yet to be placed.
  await expect(page.getByText(/^Deposit received. Zemora will bid for you/)).toBeVisible();

  const raised = `Max ¥${(first + 3_000).toLocaleString("en-US")}`;
  await expect(card.getByText(raised, { exact: true })).toBeVisible();
  await press("Won…");
  await card.getByLabel(/^Winning price/).fill(String(first + 1_000));
  await card.getByLabel(/^Delivery to BD/).fill("1,500");
  const preview = await card.getByText(/customer pays ৳/).innerText();
  // Cuts off what stands before "customer pays", so that no earlier figure gets into the number.
  const toPay = numberIn(preview.slice(preview.indexOf("customer pays")));
  await press("Save win + send payment request");
  // The auction is still open.
  await press("Yes, it is won: send the payment request");
  await expect(card.getByText("Won — final order created, customer told to pay.")).toBeVisible();

  const banner = await page.getByText(/^Total ৳.* delivered to Bangladesh/).innerText();
  const totalBdt = numberIn(banner.slice(0, banner.indexOf("delivered")));
  // The deposit counts towards the total: with ৳20,000 in all and ৳3,000 paid, staff must see
  // ৳17,000. The next line checks that the payment page asks for the same.
  expect(toPay).toBe(totalBdt - depositBdt);
  expect(await payWhatIsDue(page, request, "9BID2THEREST")).toBe(toPay);
  await page.getByRole("link", { name: "Track it in My account → Orders." }).click();
  await expect(page.getByText("We are buying it in Japan")).toBeVisible();
});

test("two customers bid against each other, and each sees at once who leads", async ({
  page,
  request,
  newPerson,
}) => {
  const url = LOTS.at(-2)?.url ?? "";
  // Staff put the lot on the list first, and the key in the answer leads both customers to the
  // same lot page.
  const { key } = await callAs(request, PEOPLE.staff.email, "adminZemBidLot", {
    action: "list",
    url,
    category: "",
  });

  const join = async (customer: Page, email: string, more: number) => {
    await customer.goto(`/rudezizuze/japan/lot/${key}`);
    await customer.getByRole("link", { name: "Place a bid" }).click();
    await customer.getByRole("link", { name: "Sign in or create an account" }).click();
    await signInHere(customer, email);
    const max = customer.getByLabel(/^Your max/);
    await max.fill(String(numberIn(await max.inputValue()) + more));
    await customer.getByLabel(/^Home delivery address/).fill("Road 5, Dhanmondi, Dhaka");
    await customer.getByRole("checkbox", { name: /^If Zemora wins/ }).check();
    await customer.getByRole("button", { name: /^Ask Zemora to bid up to/ }).click();
    await payWhatIsDue(customer, request, `9BID3${email.slice(0, 5).toUpperCase()}`);
  };

  await join(page, PEOPLE.customer.email, 3_000);
  await expect(page.getByText("You are leading on Zem Bid")).toBeVisible();
  const rival = await newPerson();
  // Runs after the first customer is seen to lead, so that the change of leader has to show on
  // that customer's open page.
  await join(rival, PEOPLE.otherCustomer.email, 9_000);
  await expect(rival.getByText("You are leading on Zem Bid")).toBeVisible();
  await expect(page.getByText(/^Another Zemora customer has a higher max/)).toBeVisible();
});
