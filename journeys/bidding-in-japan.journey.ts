import type { APIRequestContext, Page } from "@playwright/test";
import { itemOfLot } from "../backend/japan/find-item";
import { runningLots } from "../backend/japan/lots/lot";
import { PEOPLE } from "../backend/sample/people";
import type { StaffBidStep } from "../src/bid/operations";
import { callAs, expect, pay, signInHere, test } from "./zemora";

/** The lots that run longest, the longest last. */
const LOTS = runningLots(Date.now()).map((lot) => itemOfLot(lot));

const numberIn = (text: string): number => Number(text.replace(/\D/g, ""));

/** Pays what the page asks for, and reports it. */
async function payWhatIsDue(page: Page, request: APIRequestContext, trxId: string) {
  const due = numberIn(await page.getByText(/^Pay ৳[\d,]+$/).innerText());
  await pay(request, trxId, due);
  await page.getByLabel("Transaction ID (TrxID)").fill(trxId);
  await page.getByRole("button", { name: "I've paid" }).click();
  return due;
}

async function raise(page: Page, maxBidJpy: number) {
  await page.getByLabel("Raise your max bid").fill(`${maxBidJpy}.00`);
  await page.getByRole("button", { name: "Raise", exact: true }).click();
  const shown = maxBidJpy.toLocaleString("en-US");
  await expect(page.getByText(`Max bid raised to ¥${shown}.`)).toBeVisible();
}

test("a customer asks for a bid, pays the deposit, raises it once, wins and pays the rest", async ({
  page,
  request,
}) => {
  const lot = LOTS.at(-1);
  await page.goto("/rudezizuze/japan");
  await page.getByLabel("Auction link").fill(lot?.url ?? "");
  await page.getByRole("button", { name: "Check lot" }).click();
  const max = page.getByLabel(/^Your max/);
  const first = numberIn(await max.inputValue()) + 5_000;
  await max.fill(String(first));
  await page.getByRole("link", { name: "Sign in or create an account" }).click();
  await signInHere(page, PEOPLE.customer.email);

  await expect(max).toHaveValue(String(first));
  await page.getByLabel(/^Home delivery address/).fill("House 12, Road 5, Dhanmondi, Dhaka");
  await page.getByRole("checkbox", { name: /^If Zemora wins/ }).check();
  await page.getByRole("button", { name: /^Ask Zemora to bid up to/ }).click();
  await page.waitForURL(/\/japan\/\w{20}$/);
  const id = page.url().slice(-20);
  const record = (step: Partial<StaffBidStep>) =>
    callAs(request, PEOPLE.staff.email, "adminBidAction", { id, ...step } as StaffBidStep);

  const depositBdt = await payWhatIsDue(page, request, "9BID1DEPOSIT");
  await expect(page.getByText(/^Deposit received. Zemora will bid for you/)).toBeVisible();

  await record({ action: "bid_placed" });
  await expect(page.getByText(/^Zemora has placed your bid/)).toBeVisible();
  await record({ action: "outbid" });
  await expect(page.getByText("Outbid — raise your max?").first()).toBeVisible();
  await raise(page, first + 3_000);
  await expect(page.getByText(/^Deposit received. Zemora will bid for you/)).toBeVisible();

  const won = { wonPriceJpy: first + 1_000, jpShippingJpy: 0, deliveryBdt: 1_500 };
  await record({ action: "won", ...won });
  const banner = await page.getByText(/^Total ৳.* delivered to Bangladesh/).innerText();
  const totalBdt = numberIn(banner.slice(0, banner.indexOf("delivered")));
  expect(await payWhatIsDue(page, request, "9BID2THEREST")).toBe(totalBdt - depositBdt);
  await page.getByRole("link", { name: "Track it in My account → Orders." }).click();
  await expect(page.getByText("Order status: Order confirmed")).toBeVisible();
});

test("two customers bid against each other, and each sees at once who leads", async ({
  page,
  request,
  newPerson,
}) => {
  const url = LOTS.at(-2)?.url ?? "";
  const { key } = await callAs(request, PEOPLE.staff.email, "adminZemBidLot", {
    ...{ action: "list", url, category: "" },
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
  await join(rival, PEOPLE.otherCustomer.email, 9_000);
  await expect(rival.getByText("You are leading on Zem Bid")).toBeVisible();
  await expect(page.getByText(/^Another Zemora customer has a higher max/)).toBeVisible();
});
