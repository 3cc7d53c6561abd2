/*
 * Covers the pages where visitors look for help or leave a message: searching in Bengali and
 * sharing an answer, reading without scripts, and sending the contact and subscription forms. The
 * tests don't depend on each other.
 */
import { expect, test } from "./zemora";

test("a question in Bengali finds its answer, whose link opens it for a friend", async ({
  context,
  page,
  newPerson,
}) => {
  // The test reads the copied link back from the clipboard, which the browser refuses without this
  // permission.
  await context.grantPermissions(["clipboard-read", "clipboard-write"]);
  await page.goto("/help");
  await expect(page).toHaveURL(/\/help-center$/);
  await page.getByRole("searchbox", { name: "Search Help Center questions" }).fill("টাকা তুলতে");
  await page.getByRole("button", { name: "How do I withdraw money from my wallet?" }).click();
  await page.getByRole("button", { name: "Copy link to this answer" }).click();
  const link = await page.evaluate(() => navigator.clipboard.readText());

  const friend = await newPerson();
  await friend.goto(link);
  // The friend has a separate session and only the link, so the link alone must open the answer
  // and scroll to it.
  await expect(friend.getByText("৳500 to ৳50,000")).toBeInViewport();
});

test("whoever runs no scripts reads the answers too", async ({ browser, baseURL }) => {
  // A context made by hand doesn't take over the test's settings, so the base address is passed
  // along for "/faq" to work.
  const context = await browser.newContext({ baseURL, javaScriptEnabled: false });
  const page = await context.newPage();
  await page.goto("/faq");
  await expect(page).toHaveTitle(/^FAQ/);
  await expect(page.getByText(/^Our Dhaka office is at/)).toBeVisible();
  await context.close();
});

test("a visitor's message and the offers' letters do as they are told", async ({ page }) => {
  await page.goto("/contact");
  await page.getByLabel("Full Name").fill("Karim");
  await page.getByLabel("Email *").fill("karim@example.com");
  await page.getByLabel("Message").fill("Can you bring a bicycle?");
  await page.getByRole("button", { name: "Send Message" }).click();
  await expect(page.getByText(/^✅ Message sent!/)).toBeVisible();
  // An emptied field shows that the form is ready for another message.
  await expect(page.getByLabel("Message")).toHaveValue("");

  await page.goto("/picks");
  await page.getByLabel("Email address").fill("karim@example.com");
  await page.getByLabel(/^Email me offers/).check();
  await page.getByRole("button", { name: "Subscribe" }).click();
  await expect(page.getByText(/^You're subscribed/)).toBeVisible();
  await page.goto("/unsubscribe?email=karim%40example.com&token=guessed");
  await expect(page.getByRole("heading", { name: "Couldn't process this link" })).toBeVisible();
  // The pattern allows nothing after the path, so the email address and token must be gone from
  // the address bar.
  await expect(page).toHaveURL(/\/unsubscribe$/);
});
