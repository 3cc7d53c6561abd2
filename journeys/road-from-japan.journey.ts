import type { Page } from "@playwright/test";
import { PEOPLE } from "../backend/sample/people";
import { accountPaths, consolePaths } from "../src/base/paths";
import { callAs, expect, pay, signIn, test } from "./zemora";

const TEAPOT = "https://item.rakuten.co.jp/nambu-kobo/tetsubin-065/";

const numberIn = (text: string): number => Number(text.replace(/\D/g, ""));

/** Reports a payment as its customer does, in the box that was added last. */
async function report(page: Page, trxId: string) {
  await page.getByLabel("Transaction ID (TrxID)").last().fill(trxId);
  await page.getByRole("button", { name: "I've paid" }).last().click();
}

/** The step at which the customer's page shows the order now. */
const stepOf = (customer: Page) =>
  customer.getByRole("list", { name: "Tracking" }).locator("[aria-current=step]");

test("an order is paid in parts, bought in Japan, weighed, flown and delivered, and its customer follows it", async ({
  page: customer,
  newPerson,
  request,
}) => {
  const order = (seenPriceBdt: number) =>
    callAs(request, PEOPLE.otherCustomer.email, "orderJapanItems", {
      lines: [{ key: "teapot", url: TEAPOT, quantity: 1, seenPriceBdt }],
      buyer: { name: "Rafiqul Islam", phone: "01811000002", address: "Road 3, Uttara, Dhaka" },
      acceptChanges: true,
    });
  const { changed } = await order(1);
  const { orderIds } = await order(changed[0]?.nowBdt ?? 0);
  const id = orderIds[0] ?? "";
  await signIn(customer, PEOPLE.otherCustomer.email);
  await customer.goto(accountPaths.quote(id));
  const totalBdt = numberIn(await customer.getByText(/^Pay ৳[\d,]+$/).innerText());
  const halfBdt = Math.ceil(totalBdt / 2);
  await pay(request, "9ROAD1HALF", halfBdt);
  await report(customer, "9ROAD1HALF");
  await expect(stepOf(customer)).toContainText("Payment confirmed");

  // Japan, on a phone beside the parcels: the shop still has it, so nobody had to approve.
  const buyer = await newPerson();
  await buyer.setViewportSize({ width: 390, height: 844 });
  await signIn(buyer, PEOPLE.staff.email);
  await buyer.goto(`${consolePaths.toBuy}?order=${id}`);
  const card = buyer.locator(`#o-${id}`);
  await expect(card.getByText(/^Approved automatically/)).toBeVisible();
  await card.getByRole("button", { name: "Bought…" }).click();
  await card.getByLabel("Japanese tracking number").fill("4481-2096-3357");
  await card.getByRole("button", { name: "Save — bought" }).click();
  await expect(stepOf(customer)).toContainText("Bought in Japan");
  await card.getByRole("button", { name: "Arrived — weigh it" }).click();
  await card.getByLabel("Packed kg *").fill("2.5");
  await card.getByRole("button", { name: "Save weigh-in" }).click();
  const weighed = await buyer.getByText(/: Saved — ৳[\d,]+ more to collect/).innerText();
  const extraBdt = numberIn(/৳[\d,]+/.exec(weighed)?.[0] ?? "");
  await expect(stepOf(customer)).toContainText("At our office in Japan");

  await expect(customer.getByText(/more for the real weight$/)).toBeVisible();
  await pay(request, "9ROAD2EXTRA", extraBdt);
  await report(customer, "9ROAD2EXTRA");

  const owner = await newPerson();
  await signIn(owner, PEOPLE.owner.email);
  await owner.goto(consolePaths.order(id));
  await owner.getByRole("button", { name: /^Extra ৳.* received$/ }).click();
  await expect(customer.getByText(/The extra ৳.* is paid/)).toBeVisible();

  // Dhaka.
  const desk = await newPerson();
  await signIn(desk, PEOPLE.staff.email);
  await desk.goto(consolePaths.bangladesh);
  const parcel = desk.getByRole("listitem").filter({ hasText: id.slice(0, 8).toUpperCase() });
  const open = (tile: RegExp) => desk.getByRole("button", { name: tile }).first().click();
  await parcel.getByRole("button", { name: "Packed — ready" }).click();
  await open(/Give to a traveler/);
  await parcel.getByRole("button", { name: "Give to traveler" }).click();
  await parcel.getByLabel("Traveler name").fill("Karim");
  await parcel.getByLabel("Flight / date").fill("BG373");
  await parcel.getByRole("button", { name: "Give 1 to traveler" }).click();
  await expect(stepOf(customer)).toContainText("Shipped from Japan");
  await open(/With the traveler/);
  await parcel.getByRole("button", { name: "Landed — to courier" }).click();
  await parcel.getByLabel("Consignment / tracking no.").fill("PT-20991");
  await parcel.getByRole("button", { name: "Save — with courier" }).click();
  await expect(stepOf(customer)).toContainText("On the way to you in Bangladesh");

  // The rest is paid in cash at the door.
  await open(/In Bangladesh/);
  await parcel.getByRole("link", { name: /^Record ৳.* first$/ }).click();
  await desk.getByRole("button", { name: "Record the rest" }).click();
  await desk.getByRole("button", { name: /^The rest · ৳/ }).click();
  await desk.getByLabel("Paid by").selectOption("cash");
  await desk.getByRole("button", { name: /^Save ৳/ }).click();
  await desk.goto(consolePaths.bangladesh);
  await open(/In Bangladesh/);
  await parcel.getByRole("button", { name: "Delivered" }).click();
  await expect(stepOf(customer)).toContainText("Delivered");

  await customer.goto(accountPaths.notifications);
  for (const title of ["Bought in Japan", "On its way from Japan", "Arrived in Bangladesh"]) {
    await expect(customer.getByText(title, { exact: true })).toHaveCount(1);
  }
});
