/*
 * These journeys follow goods bought in Japan from a pasted link to a quotation or an order. A
 * guest gets a quotation by letter; signed-in customers send a request, accept its quote and, in
 * two of the tests, pay for it. Customer and staff work in separate browser sessions, and pages
 * left open are expected to show what the other side did without being reloaded. The helpers for
 * signing in, accepting and paying are shared, so the tests themselves mostly spell out what
 * differs: customs, prices set by hand, or a size named late.
 */
import type { Page } from "@playwright/test";
import { GOODS } from "../backend/pretend-japan/find-item";
import { PEOPLE } from "../backend/sample/people";
import { accountPaths, consolePaths, withQuery } from "../src/base/paths";
import { acceptQuote, reportPayment, sumToPay } from "./buying-steps";
import { callAs, expect, pay, signIn, signInHere, test } from "./zemora";

const CAMERA = "https://jp.mercari.com/item/m38412075561";
const PEN = "https://www.amazon.co.jp/dp/B0C7KX2M4T";
const SHOES = "https://zozo.jp/shop/hayate-run/goods/74102833/";
const TEA = "https://item.rakuten.co.jp/uji-hanamura/matcha-30/";

async function addLink(page: Page, text: string) {
  await page.getByPlaceholder(/^https:/).fill(text);
  await page.getByRole("button", { name: "Get price" }).click();
}

/**
 * The list is looked up again at every use, so the same helper works after a reload, after signing
 * in and in any page passed to it.
 */
const items = (page: Page) =>
  page.getByRole("list", { name: "Items in this request" }).getByRole("listitem");

test("a guest asks for three things and gets a quotation by letter", async ({ page }) => {
  await page.goto("/zavovado");
  await page.getByRole("textbox", { name: /^Paste a Japanese product link/ }).fill(CAMERA);
  await page.getByRole("button", { name: "Get my quote" }).click();
  await expect(items(page).first()).toContainText("¥21,500");

  // The link stands inside a Japanese sentence, between full-width brackets, and has to be picked
  // out of it.
  await addLink(page, `この商品（${TEA}）を買いたいです。`);
  await expect(items(page).nth(1)).toContainText("Estimated total");
  await page.getByRole("button", { name: /^No link\?/ }).click();
  // Types into whatever has the focus, so the button before it must put the cursor in the field
  // for the item's name.
  await page.keyboard.type("Wooden train");
  await page.getByLabel("Price or budget (¥)").fill("6,000");
  await expect(items(page).nth(2)).toContainText("Estimated total");

  // Everything is still there after a reload.
  await page.reload();
  await expect(items(page)).toHaveCount(3);
  // The items show an "Estimated total" as well, so the last one on the page is taken, and then
  // the value that follows its label.
  const total = page.getByText("Estimated total").last().locator("xpath=following-sibling::dd");
  await expect(total).toHaveText(/^৳[\d,]+$/);
  // textContent reads once and doesn't wait for a price. The check before it makes sure that a sum
  // such as ৳12,345 is there, since this text is later looked for in the letter.
  const price = (await total.textContent()) ?? "";

  await page.getByRole("button", { name: /^Get quotation \(PDF/ }).click();
  await page.getByLabel("Full name").fill("Shila Akter");
  await page.getByLabel("Phone (WhatsApp)").fill("01712345678");
  await page.getByLabel("Delivery address").fill("Road 11, Banani, Dhaka");
  await page.getByLabel("Email", { exact: true }).fill("shila@example.com");
  await page.getByRole("button", { name: "Make my quotation" }).click();
  await page.waitForURL("**/zavovado/quote/*");
  // Kept because the letter must link to this very quotation.
  const address = page.url();

  await page.goto("/outbox");
  await page.getByRole("link", { name: /shila@example\.com/ }).click();
  await expect(page.getByRole("link", { name: address })).toBeVisible();
  const letter = page.frameLocator("iframe");
  // The start of the title is enough to recognise the camera. It comes from the same data that the
  // pretend shop answers with.
  await expect(letter.getByText(GOODS[CAMERA]?.title.slice(0, 15) ?? "")).toBeVisible();
  // Anyone can have a letter sent to a stranger, so it contains no typed names.
  await expect(letter.getByText("Wooden train")).toHaveCount(0);
  await expect(letter.getByText(price, { exact: true })).toBeVisible();
});

test("a customer accepts a quote in two tabs at once, and pays for one order once its customs are known", async ({
  page,
  newPerson,
  request,
}) => {
  // The link is encoded because it is itself a value in a query; its own slashes and colon must
  // not be read as part of the outer address.
  await page.goto(`/zavovado/request?url=${encodeURIComponent(CAMERA)}`);
  await expect(items(page).first()).toContainText("Estimated total");
  await page.getByRole("button", { name: "Sign in and send" }).click();
  // The guest signs in halfway through, and the list made before that has to survive it.
  await signInHere(page, PEOPLE.otherCustomer.email);

  // Back shows the list as it was.
  await expect(items(page).first()).toContainText("¥21,500");
  await page.getByLabel(/^Home delivery address/).fill("House 7, Road 3, Uttara, Dhaka");
  await page.getByRole("button", { name: "Send request to Zemora" }).click();
  await page.getByRole("link", { name: "Review Your Quote" }).click();

  // A page of the same context shares its cookies, so the second tab is signed in as the same
  // customer.
  const other = await page.context().newPage();
  await other.goto(page.url());
  const tabs = [page, other];
  // Both tabs are brought to the last step first. Only then can the two confirmations be sent
  // together.
  for (const tab of tabs) {
    await tab.getByRole("button", { name: "Accept Quote" }).click();
    await tab.getByRole("checkbox", { name: /^I understand/ }).check();
  }
  // Neither click waits for the other. Confirming one after the other would not test what happens
  // when they meet.
  await Promise.all(
    tabs.map((tab) => tab.getByRole("button", { name: "Confirm Quote Acceptance" }).click()),
  );
  // Neither tab may show an error: the one that comes second must also be told that the order
  // exists.
  for (const tab of tabs) {
    await expect(tab.getByText(/^Quote accepted\. Order \w+ has been created\.$/)).toBeVisible();
    await tab.getByRole("button", { name: "Done" }).click();
  }

  const due = page.getByText(/^Pay ৳[\d,]+$/);
  const held = page.getByText("Checking the customs", { exact: true });
  // Until customs are known the final sum isn't, so the page must not ask for money yet.
  await expect(held).toBeVisible();
  await expect(due).toBeHidden();

  // Somebody else buys the same camera. This order is held for customs, too.
  const order = (seenPriceBdt: number) =>
    callAs(request, PEOPLE.customer.email, "orderJapanItems", {
      lines: [{ key: "camera", url: CAMERA, quantity: 1, seenPriceBdt }],
      buyer: { name: "Nusrat Jahan", phone: PEOPLE.customer.phone, address: "Road 5, Dhaka" },
      acceptChanges: true,
    });
  // The first call claims to have seen a price of 1 taka, so the answer lists the camera as
  // changed, with its present price. The second call sends that price back and gets the order. If
  // nothing were listed, it would send 0.
  const { changed } = await order(1);
  const { orderIds } = await order(changed[0]?.nowBdt ?? 0);
  const buyer = await newPerson();
  await signIn(buyer, PEOPLE.customer.email);
  await buyer.goto(accountPaths.quote(orderIds[0] ?? ""));
  await expect(buyer.getByText("Checking the customs", { exact: true })).toBeVisible();

  const staff = await newPerson();
  await signIn(staff, PEOPLE.staff.email);
  // Two orders are now waiting for customs. Searching by the phone number leaves the row of the
  // customer from the two tabs.
  await staff.goto(withQuery(consolePaths.orders, { q: PEOPLE.otherCustomer.phone }));
  const waiting = staff.getByRole("row").filter({ hasText: "Customs to confirm" });
  await expect(waiting).toContainText(PEOPLE.otherCustomer.name);
  // The order's id is the last part of the customer's own address: a path ending in /abc gives
  // "abc".
  await staff.goto(consolePaths.order(page.url().split("/").at(-1) ?? ""));
  await staff.getByRole("button", { name: "No customs" }).click();
  await expect(held).toBeHidden();
  await expect(due).toBeVisible();
  // The money is booked under capitals and reported in small letters, so the two must be matched
  // without regard to case. The sum is read from the page, as it is only known after customs.
  await pay(request, "7TWOTABS01", await sumToPay(page));
  await reportPayment(page, "7twotabs01");
  // This tab was last touched when its quote was accepted. That it shows the payment proves that
  // both tabs ended at the same order, and that an open page follows along.
  await expect(other.getByText("We are buying it in Japan")).toBeVisible();
});

test("staff quote a request by hand, and its customer sees the price, accepts and pays", async ({
  page: customer,
  newPerson,
  request,
}) => {
  await signIn(customer, PEOPLE.customer.email);
  await customer.goto(`/zavovado/request?url=${encodeURIComponent(PEN)}`);
  await expect(items(customer).first()).toContainText("Estimated total");
  await customer.getByLabel(/^Home delivery address/).fill("House 12, Road 5, Dhanmondi, Dhaka");
  await customer.getByRole("button", { name: "Send request to Zemora" }).click();
  // No price is offered by itself here, which is why staff have to make the quote in the next
  // steps.
  await expect(customer.getByText("Zemora is checking the price now.")).toBeVisible();

  const staff = await newPerson();
  await signIn(staff, PEOPLE.staff.email);
  await staff.goto(consolePaths.proxyRequests);
  await staff.getByRole("tab", { name: /^New/ }).click();
  // Tells the new request from older ones in the list. The row is looked up at every use, so it
  // must still say "just now" when its acceptance is checked at the end.
  const row = staff.getByRole("listitem").filter({ hasText: "just now" });
  await row.getByRole("button", { name: "Prepare quote" }).click();
  await row.getByLabel("Item cost (৳)").fill("9000");
  await row.getByLabel("Zemora fee (৳)").fill("900");
  await row.getByLabel("Delivery (৳, optional)").fill("600");
  await row.getByLabel(/^Note to the customer/).fill("With a spare converter.");
  // The button adds up what was typed: 9000 + 900 + 600 = 10,500. Finding it by this name checks
  // the sum before it is sent.
  await row.getByRole("button", { name: "Send quote · ৳10,500" }).click();
  await expect(row.getByText("Quote sent")).toBeVisible();

  await customer.getByRole("link", { name: "Review Your Quote" }).click();
  await expect(customer.getByText("With a spare converter.")).toBeVisible();
  await acceptQuote(customer);
  await customer.getByRole("button", { name: "Done" }).click();
  await expect(customer.getByText("Pay ৳10,500", { exact: true })).toBeVisible();
  // Must be exactly the quoted sum, as the customer's page asks for ৳10,500.
  await pay(request, "7TBYHAND01", 10_500);
  await reportPayment(customer, "7tbyhand01");
  await expect(customer.getByText("We are buying it in Japan")).toBeVisible();
  // The staff's page has stayed open since the quote was sent and must learn of the acceptance by
  // itself.
  await expect(row.getByText("Accepted")).toBeVisible();
});

test("shoes that were asked for without a size are bought in the one that their customer names late", async ({
  page: customer,
  newPerson,
}) => {
  await signIn(customer, PEOPLE.customer.email);
  // Title and price in yen travel in the address, as if the customer had typed them. No size is
  // among them, which is what the rest of this test depends on.
  const typed = new URLSearchParams({ url: SHOES, title: "Hayate sneakers", jpy: "8910" });
  await customer.goto(`/zavovado/request?${typed}`);
  await expect(items(customer).first()).toContainText("Estimated total");
  await customer.getByLabel(/^Home delivery address/).fill("House 12, Road 5, Dhanmondi, Dhaka");
  await customer.getByRole("button", { name: "Send request to Zemora" }).click();

  const staff = await newPerson();
  await signIn(staff, PEOPLE.staff.email);
  await staff.goto(consolePaths.proxyRequests);
  const row = staff.getByRole("listitem").filter({ hasText: "Hayate sneakers" });
  await row.getByRole("button", { name: "Prepare quote" }).click();
  await row.getByLabel("Item cost (৳)").fill("7500");
  await row.getByLabel("Zemora fee (৳)").fill("750");
  await row.getByLabel("Delivery (৳, optional)").fill("2000");
  // 7500 + 750 + 2000 = 10,250, the same sum that the customer is asked to pay at the end.
  await row.getByRole("button", { name: "Send quote · ৳10,250" }).click();

  await customer.getByRole("link", { name: "Review Your Quote" }).click();
  // This first attempt is stopped because the size is missing. The dialog stays open, so after
  // filling it in only the confirmation has to be pressed again.
  await acceptQuote(customer);
  await expect(customer.getByText("Write the size or colour you want first.")).toBeVisible();
  await customer.getByLabel("Which size or colour?").fill("26.5 cm");
  await customer.getByRole("button", { name: "Confirm Quote Acceptance" }).click();
  await customer.getByRole("button", { name: "Done" }).click();
  await expect(customer.getByText("Pay ৳10,250", { exact: true })).toBeVisible();
  await expect(customer.getByText("26.5 cm")).toBeVisible();
});
