/*
 * Takes one lot through its whole life: the seller lists a camera, two customers bid against each
 * other, a third person asks a question, the winner pays, and the parcel is sent, received and
 * rated. Everybody keeps a page of their own open, and many checks read a page that nobody has
 * reloaded, so they also prove that news arrives by itself. The path returned by listCamera ties
 * the steps together: the bidders open it, and its last part is the ID for the lot's end and the
 * seller's order page.
 */
import type { Page } from "@playwright/test";
import { PEOPLE } from "../backend/sample/people";
import { accountPaths, auctionPaths, sellerPaths } from "../src/base/paths";
import { reportPayment, sumToPay } from "./buying-steps";
import { expect, pay, signIn, test, tickAll } from "./zemora";

const PHOTO = "public/images/products/film-camera.webp";

/**
 * Needs a page that is signed in as a seller. Gives back the path of the new lot, read from the
 * seller's own table, or an empty string if the link has no address.
 */
async function listCamera(page: Page): Promise<string> {
  await page.goto(auctionPaths.sell);
  await page.locator("input[type=file]").setInputFiles(PHOTO);
  await expect(page.getByAltText("Listing view 1")).toBeVisible();
  await page.getByLabel(/^Item title/).fill("Folding camera from 1962");
  await page.getByLabel(/^Category/).selectOption("Electronics, AV & Cameras");
  await page.getByLabel("Subcategory *").selectOption("Film Cameras");
  await page.getByLabel(/^Item condition/).selectOption("No noticeable scratches or dirt");
  await page
    .getByLabel(/^Description/)
    .fill("Shutter and light meter work. With its leather case.");
  // The reload in the middle tests that an unfinished listing is kept. What was typed before it
  // isn't typed again, and the row below is found by that same title, so the title has to survive
  // too.
  await page.reload();
  await expect(page.getByAltText("Listing view 1")).toBeVisible();
  await page.getByRole("combobox", { name: "Ships from (required)" }).selectOption("Bangladesh");
  await page.getByLabel("Ships from (district) *").selectOption("Dhaka");
  await page.getByLabel("Pathao fee in Taka").fill("120");
  await page.getByLabel(/^Starting price/).fill("1000");
  await page.getByLabel(/^The information above is accurate/).check();
  await page.getByRole("button", { name: "Confirm", exact: true }).click();
  await page.getByRole("button", { name: "Submit listing" }).click();
  await page.getByRole("main").getByRole("link", { name: "My auction listings" }).last().click();

  const row = page.getByRole("row").filter({ hasText: "Folding camera from 1962" });
  await expect(row.getByText("Open for bidding")).toBeVisible();
  const lot = await row.getByRole("link", { name: "View" }).getAttribute("href");
  return lot ?? "";
}

/**
 * The page must already show the lot. Waiting until no dialog is left lets the next step work on
 * the lot itself and not on a closing dialog.
 */
async function bid(page: Page, maxBdt: number) {
  await page.getByRole("button", { name: "Bid", exact: true }).first().click();
  await page.getByLabel("Your maximum bid").fill(String(maxBdt));
  await page.getByRole("button", { name: "Review bid" }).click();
  await page.getByRole("button", { name: "Confirm bid" }).click();
  await expect(page.getByRole("dialog")).toHaveCount(0);
}

test("a lot is listed, fought for, won after an extension, paid, sent and rated", async ({
  page: seller,
  newPerson,
  request,
}) => {
  // Triples the time limit, as this one test holds the whole sale.
  test.slow();
  await signIn(seller, PEOPLE.seller.email);
  const lot = await listCamera(seller);
  const listingId = lot.split("/").at(-1);
  // Asks the local server to let the lot end in so many seconds, so that the test needn't wait for
  // the real end.
  const leave = (seconds: number) =>
    request.post("/local/lot-ends", { data: { listingId, seconds } });

  const [nusrat, rafiq, asker] = [await newPerson(), await newPerson(), await newPerson()];
  await signIn(nusrat, PEOPLE.customer.email);
  await signIn(rafiq, PEOPLE.otherCustomer.email);
  await nusrat.goto(lot);
  await rafiq.goto(lot);

  // With nobody to bid against, a maximum of 1,500 leaves the price at the starting ৳1,000.
  await bid(nusrat, 1_500);
  await expect(nusrat.getByText(/^You are the highest bidder at ৳1,000\./)).toBeVisible();
  await leave(120);
  // A maximum of 1,400 loses to the hidden 1,500, but lifts the price to ৳1,450, which is 50 above
  // the losing maximum. It also comes with under two minutes left, which is what sets off the
  // extension.
  await bid(rafiq, 1_400);
  await expect(rafiq.getByText(/another bidder's maximum is higher/)).toBeVisible();
  // The first bidder's open page shows the new price and time.
  await expect(nusrat.getByText("৳1,450").first()).toBeVisible();
  // Two minutes were left before the bid, so 6 or 7 minutes can only come from an extension. Both
  // are allowed because seconds pass before the check.
  await expect(nusrat.getByText(/^[67]m/).first()).toBeVisible();
  // Goes past the maximum of 1,500, so the lead changes hands.
  await bid(rafiq, 2_500);
  await expect(nusrat.getByText(/outbid/i).first()).toBeVisible();

  await signIn(asker, PEOPLE.beautySeller.email);
  await asker.goto(lot);
  const question = asker.getByRole("textbox", { name: "Ask the seller a question" });
  await question.fill("Is the leather case the original one?");
  await asker.getByRole("button", { name: "Send question" }).click();
  await seller.goto(lot);
  await seller.getByLabel("Your answer (shown publicly)").fill("Yes, with the maker's stamp.");
  await seller.getByRole("button", { name: "Publish answer" }).click();
  await expect(asker.getByRole("main").getByText("Yes, with the maker's stamp.")).toBeVisible();

  // Comes after the question and its answer, which need a lot that is still running. The press
  // below then waits until the winner's link appears.
  await leave(1);
  await rafiq.getByRole("link", { name: "You won — complete your purchase" }).click();
  await rafiq.getByRole("button", { name: "Save and continue to payment" }).click();
  // The sum is read before the payment is reported, while the page still asks for it.
  const sumBdt = await sumToPay(rafiq);
  // Here the report comes before the money, so the page has to say that it is checking. Once the
  // money arrives, the same page must turn to confirmed without a reload.
  await reportPayment(rafiq, "9KQ7AUCTION");
  await expect(rafiq.getByText(/We are checking 9KQ7AUCTION/)).toBeVisible();
  await pay(request, "9KQ7AUCTION", sumBdt);
  await expect(rafiq.getByRole("heading", { name: /^Payment confirmed/ })).toBeVisible();

  await seller.goto(sellerPaths.order(listingId ?? ""));
  await seller.getByRole("button", { name: "Start packing" }).click();
  await tickAll(seller);
  await seller.getByRole("button", { name: "Packed — ready to ship" }).click();
  // Waits for the second checklist, so that the next tickAll doesn't run on the one for packing.
  await expect(seller.getByText("Kept the courier receipt")).toBeVisible();
  // The ৳120 is the Pathao fee that listCamera filled in.
  await expect(seller.getByText(/set cash-on-delivery to the fee: Pathao ৳120/)).toBeVisible();
  await tickAll(seller);
  await seller.getByLabel("Consignment / tracking no.").fill("SF-20871");
  await seller.getByRole("button", { name: "Mark shipped" }).click();
  await expect(rafiq.getByText("SF-20871")).toBeVisible();
  // The second tap of a double tap doesn't answer the question.
  await rafiq.getByRole("button", { name: "I received the item" }).dblclick();
  await rafiq.getByRole("button", { name: /^Yes, I have it/ }).click();

  await rafiq.getByRole("button", { name: "Leave a review" }).click();
  await rafiq.getByLabel("Comment", { exact: true }).fill("Exactly as described.");
  await rafiq.getByRole("button", { name: "Submit review" }).click();
  await expect(rafiq.getByRole("heading", { name: "Deal complete", exact: true })).toBeVisible();
  await seller.getByLabel("Comment about the buyer").fill("Paid at once.");
  await seller.getByRole("button", { name: "Submit rating" }).click();
  await expect(seller.getByText('You rated this buyer Good: "Paid at once."')).toBeVisible();

  await nusrat.goto(accountPaths.bids);
  const lost = nusrat.getByRole("listitem").filter({ hasText: "Folding camera from 1962" });
  await expect(lost.getByText("Lost")).toBeVisible();
});
