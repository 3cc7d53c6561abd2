/*
 * Brings one order from Japan to its customer through the hands of a buyer, a packer and staff in
 * Dhaka, each in a browser of their own. The customer's page stays open throughout, and `step`
 * reads from it where the order stands after each action. Sums are read from the page once and
 * carried along, so what was paid, is still owed and is collected at the end must add up. The
 * notifications at the end repeat the whole road, which is why the steps can't change places.
 */
import type { Locator, Page } from "@playwright/test";
import { PEOPLE, type SamplePerson } from "../backend/sample/people";
import { accountPaths, consolePaths } from "../src/base/paths";
import { callAs, expect, pay, signIn, test } from "./zemora";

const TEAPOT = "https://item.rakuten.co.jp/nambu-kobo/tetsubin-065/";
const CUSTOMER = PEOPLE.otherCustomer;

/**
 * Reads the first run of digits and commas: "Pay ৳12,345" gives 12345. A text without digits gives
 * NaN.
 */
const numberIn = (text: string): number => Number(/[\d,]+/.exec(text)?.[0].replaceAll(",", ""));

/** The customer reports a payment in the newest box. */
async function report(page: Page, trxId: string) {
  // Each further payment adds a box, and the earlier ones may still be on the page.
  await page.getByLabel("Transaction ID (TrxID)").last().fill(trxId);
  await page.getByRole("button", { name: "I've paid" }).last().click();
}

test("four people in two countries bring an order to its customer, who follows each step and hears of it once", async ({
  page: customer,
  newPerson,
  request,
}) => {
  // Opens a page for one person at work, signed in and with the window set beforehand. Those at a
  // desk get a width of 1280.
  const atWork = async ({ email }: SamplePerson, path: string, width = 1280) => {
    const page = await newPerson();
    await page.setViewportSize({ width, height: 900 });
    await signIn(page, email);
    await page.goto(path);
    return page;
  };
  // Orders at the price that the customer claims to have seen.
  const order = (seenPriceBdt: number) =>
    callAs(request, CUSTOMER.email, "orderJapanItems", {
      lines: [{ key: "teapot", url: TEAPOT, quantity: 1, seenPriceBdt }],
      buyer: { name: CUSTOMER.name, phone: CUSTOMER.phone, address: "Road 3, Uttara, Dhaka" },
      acceptChanges: true,
    });
  // A price of 1 can't be right, so the first call orders nothing and answers with the current
  // price. The second call orders at that one.
  const { changed } = await order(1);
  const { orderIds } = await order(changed[0]?.nowBdt ?? 0);
  const id = orderIds[0] ?? "";

  // The customer's page stays open until the parcel is there, and nobody reloads it.
  await signIn(customer, CUSTOMER.email);
  await customer.goto(accountPaths.quote(id));
  const yours = customer.getByRole("region", { name: "Your order" });
  // Finds whichever step is current at the moment of use, so one locator serves for the whole
  // journey.
  const step = yours.getByRole("list", { name: "Tracking" }).locator("[aria-current=step]");
  const totalBdt = numberIn(await yours.getByText(/^Pay ৳[\d,]+$/).innerText());
  // The two payments come to half the total, rounded up. For 20,001 they are 3,000 and 7,001,
  // which leaves 10,000. The total must be above 6,000, or the second would not be positive.
  const [firstBdt, secondBdt] = [3_000, Math.ceil(totalBdt / 2) - 3_000];
  await pay(request, "9ROAD1FIRST", firstBdt);
  await report(customer, "9ROAD1FIRST");
  const taka = (amountBdt: number) => `৳${amountBdt.toLocaleString("en-US")}`;
  // The first payment alone is too little, so the step doesn't move on until the second has come.
  await expect(yours.getByText(`Still to pay ${taka(totalBdt - firstBdt)}`)).toBeVisible();
  await pay(request, "9ROAD2SECOND", secondBdt);
  await report(customer, "9ROAD2SECOND");
  await expect(step).toContainText("Payment confirmed");
  // This half stays open until the parcel is in Dhaka.
  const restBdt = totalBdt - firstBdt - secondBdt;
  await expect(yours.getByText(`Still to pay ${taka(restBdt)}`)).toBeVisible();

  // Tokyo: the item is still available, so it needs no approval.
  const buyer = await atWork(PEOPLE.japanStaff, `${consolePaths.toBuy}?order=${id}`);
  // Takes the page as an argument, because buyer and packer find the same order in two browsers.
  const toBuy = (page: Page): Locator => page.locator(`#o-${id}`);
  await toBuy(buyer).getByRole("button", { name: "Bought…" }).click();
  await toBuy(buyer).getByLabel("Japanese tracking number").fill("4481-2096-3357");
  await toBuy(buyer).getByRole("button", { name: "Save — bought" }).click();
  await expect(step).toContainText("Bought in Japan");

  // The packer stands beside the parcels, with a phone.
  const packer = await atWork(PEOPLE.packer, `${consolePaths.toBuy}?order=${id}`, 390);
  await toBuy(packer).getByRole("button", { name: "Arrived — weigh it" }).click();
  await toBuy(packer).getByLabel("Packed kg *").fill("2.5");
  await toBuy(packer).getByRole("button", { name: "Save weigh-in" }).click();
  // The weight decides what the customer still pays, so saving it takes a second confirmation.
  await toBuy(packer).getByRole("button", { name: "Yes, save it" }).click();
  const weighed = await packer.getByText(/: Saved — ৳[\d,]+ more to collect/).innerText();
  // Begins at the currency sign, since digits in front of it would otherwise be read as the sum.
  const extraBdt = numberIn(weighed.slice(weighed.indexOf("৳")));
  await expect(step).toContainText("At our office in Japan");

  // The parcel waits until the difference is paid. The exact sum confirms it.
  await expect(
    yours.getByText(`Please pay ${taka(extraBdt)} more for the real weight`),
  ).toBeVisible();
  // Kept apart from the price: the extra changes neither `restBdt` nor the total checked at the
  // end.
  await pay(request, "9ROAD3EXTRA", extraBdt);
  await report(customer, "9ROAD3EXTRA");
  await expect(yours.getByText(`The extra ${taka(extraBdt)} is paid`)).toBeVisible();

  // The lists in Bangladesh's part of the console show the first eight characters of the ID, in
  // capitals.
  const parcelOn = (page: Page) =>
    page.getByRole("listitem").filter({ hasText: id.slice(0, 8).toUpperCase() });
  // The parcel moves to another tile with each step, so the tile has to be opened before the
  // parcel can be found.
  const open = (page: Page, tile: RegExp) =>
    page.getByRole("button", { name: tile }).first().click();
  await packer.goto(consolePaths.bangladesh);
  await parcelOn(packer).getByRole("button", { name: "Packed — ready" }).click();
  await open(packer, /Give to a traveler/);
  await parcelOn(packer).getByRole("button", { name: "Give to traveler" }).click();
  await parcelOn(packer).getByLabel("Traveler name").fill("Karim");
  await parcelOn(packer).getByLabel("Flight / date").fill("BG373");
  await parcelOn(packer).getByRole("button", { name: "Give 1 to traveler" }).click();
  await expect(step).toContainText("Shipped from Japan");

  // Dhaka: the customer is called, and pays the rest in cash.
  const dhaka = await atWork(PEOPLE.dhakaStaff, consolePaths.bangladesh);
  await open(dhaka, /With the traveler/);
  const parcel = parcelOn(dhaka);
  // Dhaka must see the same rest that the customer saw after the second payment.
  await expect(parcel.getByText(`Collect ${taka(restBdt)}`)).toBeVisible();
  await parcel.getByRole("button", { name: "Landed — to courier" }).click();
  await parcel.getByLabel("Consignment / tracking no.").fill("PT-20991");
  await parcel.getByRole("button", { name: "Save — with courier" }).click();
  await expect(step).toContainText("On the way to you in Bangladesh");
  await open(dhaka, /In Bangladesh/);
  const call = parcel.getByRole("link", { name: "Call" });
  await expect(call).toHaveAttribute("href", `tel:${CUSTOMER.phone}`);
  // With money still open, the parcel offers this link, named after the sum, and the form behind
  // it is already set to cash.
  await parcel.getByRole("link", { name: `Record ${taka(restBdt)} first` }).click();
  await expect(dhaka.getByLabel("Paid by")).toHaveValue("cash");
  await dhaka.getByRole("button", { name: `Save ${taka(restBdt)}` }).click();
  await expect(yours.getByText(`Paid ${taka(totalBdt)}`)).toBeVisible();
  // Recording the cash led away from the parcels, so the list and its tile have to be opened
  // again.
  await dhaka.goto(consolePaths.bangladesh);
  await open(dhaka, /In Bangladesh/);
  await parcel.getByRole("button", { name: "Delivered" }).click();
  await expect(step).toContainText("Delivered");

  await customer.goto(accountPaths.notifications);
  // A sample auction, on which the customer has bid, can end meanwhile.
  const unread = customer.getByRole("link").filter({ hasText: "New", hasNotText: "Auction" });
  const news = unread.locator("b");
  // A list demands exactly these entries in this order, newest first. A message sent twice, or one
  // left out, fails here.
  await expect(news).toHaveText([
    "Order delivered",
    "Arrived in Bangladesh",
    "On its way from Japan",
    "Ready to leave Japan",
    "The real weight of your parcel", // The extra is paid.
    /^Please pay ৳[\d,]+: your parcel waits in Japan$/,
    "Bought in Japan",
    "Payment confirmed",
    "Part of your payment is missing",
    /^Order placed: pay ৳[\d,]+ by /,
  ]);
});
