/*
 * Follows a delivered order until it has become a public story, then follows a reader of that
 * story through subscribing, one offer by mail and unsubscribing. The desk and the reader are
 * separate people whose pages stay open together, so the desk's subscriber count has to follow
 * what the reader does. Letters are read in the site's outbox. A second test sends a broadcast to
 * a customer whose notifications are already open.
 */
import type { Page } from "@playwright/test";
import { sampleId } from "../backend/sample/order-progress";
import { PEOPLE } from "../backend/sample/people";
import { orderRef } from "../src/order/order-ref";
import { expect, signIn, test } from "./zemora";

/**
 * The capital letter and the plus sign are there to be kept: the outbox is searched for this
 * spelling below.
 */
const READER = "Salma+news@example.com";
const TITLE = "The camera of my father's youth";
const WORDS = "It smells of old leather, and every button works.";

/** Staff write a story about a delivered order, with the photos that the buyer allowed. */
async function publishStory(desk: Page) {
  await desk.goto("/admin/stories");
  await desk.getByLabel("Order number").fill(orderRef(sampleId("pentax-k1000")));
  await desk.getByRole("button", { name: "Load order" }).click();
  // Waits for the order before anything is typed. It has no review, so the customer's words are
  // filled in by hand.
  await expect(desk.getByText(/^Loaded order #\w+ \(completed\)\. No review/)).toBeVisible();
  await desk.getByLabel("Title").fill(TITLE);
  await desk.getByLabel("Customer's own words").fill(WORDS);
  // The first photo goes to the end, so that the second is the cover.
  const first = desk.getByRole("button", { name: "Photo 1" });
  await first.click();
  // The first press takes the photo out and the second adds it again at the end: 1, 2 becomes 2,
  // and then 2, 1.
  await first.click();
  const publish = desk.getByRole("button", { name: "Publish" });
  // Title, words and photos are not enough. The story can be published only after the customer's
  // consent has been ticked and explained.
  await expect(publish).toBeDisabled();
  await desk.getByRole("checkbox", { name: /^The customer agreed/ }).check();
  await desk.getByLabel("How the customer agreed").fill("WhatsApp, yesterday");
  await publish.click();
  await expect(desk.getByText(/^Published/)).toBeVisible();
}

async function sendOffer(desk: Page) {
  // The number in the label changes with the subscribers, so the pattern accepts whatever it is.
  await desk.getByRole("button", { name: /^Send to \d+ subscribers$/ }).click();
}

test("a delivered order becomes a story; its reader looks on, subscribes, gets one offer and ends it", async ({
  page: desk,
  newPerson,
}) => {
  await signIn(desk, PEOPLE.owner.email);
  await publishStory(desk);

  const reader = await newPerson();
  await reader.goto("/blog");
  const card = reader.getByRole("link", { name: TITLE });
  await expect(card).toBeVisible();
  // The connection breaks for a moment, and the page asks again by itself.
  await reader.route("**/publicStories", (route) => route.abort(), { times: 1 });
  await card.click();
  // Just one request was cut off, and the test does not reload, so the heading can appear only if
  // the page has asked a second time.
  await expect(reader.getByRole("heading", { level: 1, name: TITLE })).toBeVisible();
  await expect(reader.getByText(`“${WORDS}”`)).toBeVisible();
  // The cover is the photo that was second in the order, which shows that the new sequence was
  // saved.
  await expect(reader.getByRole("img", { name: /photo from the order$/ })).toHaveAttribute(
    "src",
    /film-camera-near/,
  );
  await reader.getByRole("main").getByRole("link", { name: "Blog" }).click();
  await reader.getByRole("region", { name: "Articles" }).getByRole("link").first().click();
  await reader.getByRole("link", { name: "Shop ready stock" }).click();
  await reader.getByRole("main").locator('a[href*="/products/"]').first().click();
  await expect(reader.getByRole("button", { name: "Buy Now" })).toBeVisible();

  await reader.goto("/picks");
  const form = reader.locator("form").filter({ hasText: "Get new-arrival offers" });
  await form.getByLabel("Email address").fill(READER);
  await form.getByRole("checkbox").check();
  await form.getByRole("button", { name: "Subscribe" }).click();
  await expect(reader.getByText(/^You're subscribed/)).toBeVisible();

  // Playwright dismisses dialogs that nobody listens for, which would cancel the sending. This has
  // to be in place before the first offer goes out.
  desk.on("dialog", (dialog) => dialog.accept());
  await desk.goto("/admin/marketing");
  await desk.getByLabel("Subject line").fill("New from Japan");
  await desk.getByLabel("Headline", { exact: true }).fill("Fresh this week");
  await desk.getByLabel("Subheadline").fill("Three things that we like.");
  await desk
    .getByRole("group", { name: /^Featured/ })
    .getByRole("checkbox")
    .first()
    .check();
  await sendOffer(desk);
  // The new reader is one of these six, which is why five remain at the end.
  await expect(desk.getByText("Sent 6/6 (0 failed)", { exact: true })).toBeVisible();
  // Pressed a second time, as after a lost response.
  await sendOffer(desk);
  await expect(desk.getByText(/6 of them had this offer already/)).toBeVisible();

  await reader.goto("/outbox");
  const letters = reader.getByRole("link", { name: /^New from Japan.*Salma\+news@/ });
  // One letter despite two sendings: the second run recognised all six as served.
  await expect(letters).toHaveCount(1);
  await letters.click();
  // The listener comes before the click, as the tab may open at once.
  const opened = reader.waitForEvent("popup");
  await reader
    .frameLocator("iframe")
    .getByRole("link", { name: /^Unsubscribe/ })
    .click();
  await expect((await opened).getByRole("heading", { name: "You're unsubscribed" })).toBeVisible();
  // The desk has not been reloaded, and its button already counts one subscriber less.
  await expect(desk.getByRole("button", { name: "Send to 5 subscribers" })).toBeVisible();
});

test("what the owners tell everybody stands in a customer's notifications", async ({
  page,
  newPerson,
}) => {
  const customer = await newPerson();
  await signIn(customer, PEOPLE.customer.email);
  // The customer opens the list before the broadcast is written, so the message has to arrive on
  // an open page.
  await customer.goto("/account/notifications");

  await signIn(page, PEOPLE.owner.email);
  await page.goto("/admin/notifications");
  await page.getByLabel("Broadcast Title").fill("Eid Mubarak");
  await page.getByLabel("Message Body").fill("We are back on Sunday.");
  await page.getByRole("button", { name: "Send Broadcast Now" }).click();
  await expect(page.getByText(/^✓ Broadcast sent to \d+ users/)).toBeVisible();
  // Looks in the main part of the page, so that a notice shown elsewhere on it does not count.
  await expect(customer.getByRole("main").getByText("Eid Mubarak")).toBeVisible();
});
