/*
 * Lets two people write to each other in separate browser sessions and checks each message on the
 * other's screen. One conversation starts from a product and leads through signing in, the other
 * starts from an order. Both pages stay open during the exchange, so an answer has to appear
 * without a reload.
 */
import type { Page } from "@playwright/test";
import { sampleOrderId } from "../backend/sample/order-progress";
import { PEOPLE } from "../backend/sample/people";
import { expect, signIn, signInHere, test } from "./zemora";

/**
 * Only text inside the conversation counts, not the same words in a notice or in a list of
 * conversations.
 */
const said = (page: Page, text: string) => page.getByRole("log").getByText(text);

async function say(page: Page, text: string) {
  await page.getByRole("textbox", { name: "Message" }).fill(text);
  await page.getByRole("button", { name: "Send", exact: true }).click();
  // The emptied box is the sign that the message was taken, and it leaves the box free for the
  // next one.
  await expect(page.getByRole("textbox", { name: "Message" })).toHaveValue("");
}

test("somebody asks about a product on the shop's host, signs in on the way, and is answered", async ({
  page,
  newPerson,
  baseURL,
}) => {
  // The seller is signed in and has a page open before the question is asked, so the notice of the
  // new message has to come to a page that is already there.
  const seller = await newPerson();
  await signIn(seller, PEOPLE.homeSeller.email);
  await seller.goto("/");

  await page.goto(`${baseURL?.replace("//", "//shop.")}/devivor/products/sample-rice-cooker`);
  await page.getByRole("link", { name: "Ask the seller" }).click();
  await page.getByRole("link", { name: "Sign In", exact: true }).click();
  await signInHere(page, PEOPLE.otherCustomer.email);
  // The product's link shows that the conversation still knows what it is about after the detour
  // through signing in.
  await expect(page.getByRole("main").getByRole("link", { name: /^Product: / })).toBeVisible();
  await say(page, "Does it run on 220 volts? Call me on 01811 000 002.");
  // Phone numbers are replaced by dots, for the sender as well as for the seller.
  await expect(said(page, "Does it run on 220 volts? Call me on •••.")).toBeVisible();

  await seller.getByRole("button", { name: /New message from Rafiqul Islam/ }).click();
  await expect(said(seller, "Does it run on 220 volts? Call me on •••.")).toBeVisible();
  await say(seller, "Yes, it does.");
  await expect(said(page, "Yes, it does.")).toBeVisible();
});

test("a buyer and a seller write about an order", async ({ page, newPerson }) => {
  await signIn(page, PEOPLE.customer.email);
  await page.goto(`/account/orders/${sampleOrderId("packing", 0)}`);
  await page.getByRole("link", { name: "Message seller" }).click();
  await expect(
    page
      .getByRole("main")
      .getByRole("link", { name: /^Order: / })
      .last(),
  ).toBeVisible();
  await say(page, "Please wrap it as a gift.");

  const seller = await newPerson();
  await signIn(seller, PEOPLE.beautySeller.email);
  await seller.goto("/account/messages");
  // Text and count must stand in the same link, so an unread message of another conversation
  // doesn't match.
  await seller.getByRole("link", { name: /Please wrap it as a gift\..*1 unread/ }).click();
  await expect(said(seller, "Please wrap it as a gift.")).toBeVisible();
  // Opening the conversation is enough to mark it as read.
  await expect(seller.getByText("1 unread")).toBeHidden();
  await say(seller, "With pleasure.");
  await expect(said(page, "With pleasure.")).toBeVisible();
});
