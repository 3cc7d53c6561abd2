/*
 * Plays an auction to its end with four signed-in people, two of whom bid against each other. The
 * order of the steps matters, because every price follows from the maximum beaten before it, and
 * the seller can accept ৳6,100 once the last bid has set that price. The lot's page stays open
 * while others act, so the expectations also prove that changes arrive without a reload.
 */
import type { Page } from "@playwright/test";
import { sampleLotId } from "../backend/sample/auction";
import { PEOPLE, type SamplePerson } from "../backend/sample/people";
import { accountPaths, auctionPaths } from "../src/base/paths";
import { expect, signIn, test } from "./zemora";

const path = auctionPaths.lot(sampleLotId("instant-camera"));
// The lot ends four minutes after the sample data was made.
test.use({ sample: "new" });

const PHONE = { width: 390, height: 844 };

/**
 * Returns right after the last click and doesn't wait for an outcome, so the caller must expect a
 * text that the bid brings about before it goes on.
 */
async function bid(page: Page, maxBdt: number) {
  await page.getByRole("button", { name: "Bid", exact: true }).last().click();
  await page.getByLabel("Your maximum bid").fill(String(maxBdt));
  await page.getByRole("button", { name: "Review bid" }).click();
  await page.getByRole("button", { name: "Confirm bid" }).click();
}

test("two members fight for a lot on their phones, in its last minutes", async ({
  page: nusrat,
  newPerson,
}) => {
  const [rafiq, asker, seller] = [await newPerson(), await newPerson(), await newPerson()];
  await Promise.all([nusrat.setViewportSize(PHONE), rafiq.setViewportSize(PHONE)]);
  const enter = async (page: Page, { email }: SamplePerson) => {
    await signIn(page, email);
    await page.goto(path);
  };
  // The lot ends within minutes, so they don't wait for each other.
  await Promise.all([
    enter(nusrat, PEOPLE.customer),
    enter(rafiq, PEOPLE.otherCustomer),
    enter(asker, PEOPLE.beautySeller),
    enter(seller, PEOPLE.seller),
  ]);

  // Nobody has bid in this test yet, so this maximum comes with the sample data.
  await expect(nusrat.getByText(/Your maximum: ৳4,800 \(only you can see it\)/)).toBeVisible();
  await bid(rafiq, 6_000);
  await expect(nusrat.getByText("You have been outbid. Your maximum was ৳4,800.")).toBeVisible();
  // The price rises one step above the beaten maximum, not to the new one: 4,800 + 50 = 4,850,
  // though Rafiq would pay 6,000.
  for (const person of [nusrat, rafiq]) {
    await expect(person.getByText("Late bids have added 5 minutes.")).toBeVisible();
    await expect(person.getByText("৳4,850").first()).toBeVisible();
  }

  await asker.getByLabel("Ask the seller a question").fill("Is the film still good?");
  await asker.getByRole("button", { name: "Send question" }).click();
  await seller.getByLabel("Your answer (shown publicly)").first().fill("Until next autumn.");
  await seller.getByRole("button", { name: "Publish answer" }).first().click();
  await expect(rafiq.getByText("Until next autumn.")).toBeAttached();

  // The beaten maximum is now 6,000 and the step is 100, so 7,000 leads at 6,100.
  await bid(nusrat, 7_000);
  await expect(nusrat.getByText(/^You are the highest bidder at ৳6,100/)).toBeVisible();
  await expect(rafiq.getByText("You have been outbid. Your maximum was ৳6,000.")).toBeVisible();

  await seller.goto(accountPaths.selling);
  await seller.getByRole("button", { name: "Accept ৳6,100 & close" }).click();
  await seller.getByRole("button", { name: "Yes, sell for ৳6,100" }).click();
  await expect(rafiq.getByText("This auction has ended — sold.")).toBeVisible();
  await nusrat.getByRole("link", { name: "You won — complete your purchase" }).click();
  await expect(nusrat).toHaveURL(new RegExp(`${accountPaths.bids}/`));
  await expect(nusrat.getByText("৳6,100").first()).toBeVisible();
});
