/*
 * Covers orders that begin in a chat, seen from the customer's side and from the staff's. The
 * first test opens a ready order link, takes it into an account, and checks what a different
 * account is offered. The second goes the whole way: links and an address in a chat, an order made
 * by staff, a pay link sent back, and a payment that shows in the inbox and on the customer's
 * page.
 */
import { PEOPLE } from "../backend/sample/people";
import { reportPayment } from "./buying-steps";
import { expect, pay, signIn, signInHere, test } from "./zemora";
import { openChat } from "./zemu-chat";

const LINK = "/o/sample-link-of-shila";

test("a chat's customer reads Bengali first, and keeps the order in an account", async ({
  page,
  newPerson,
}) => {
  await page.goto(LINK);
  await expect(page.getByRole("heading", { name: "Shila Akter, আপনার Zemora অর্ডার" })).toBeVisible();
  await page.getByRole("button", { name: "EN" }).click();
  await page.getByRole("main").getByRole("link", { name: "Sign in" }).click();
  await signInHere(page, PEOPLE.otherCustomer.email);
  await page.waitForURL(`**${LINK}`);

  await expect(page.getByText("This order is in your Zemora account.")).toBeVisible();

  const other = await newPerson();
  await signIn(other, PEOPLE.customer.email);
  await other.goto(LINK);
  // The heading must be there first. A count of zero would also pass on a page that has not been
  // drawn yet.
  await expect(other.getByRole("heading", { name: /Shila Akter/ })).toBeVisible();
  await expect(other.getByRole("button", { name: /Add to my/ })).toHaveCount(0);
});

const WANTED = [
  "https://item.rakuten.co.jp/uji-hanamura/matcha-30/",
  "https://jp.mercari.com/item/m38412075561",
];

test("two links in a chat become an order, whose payment staff see there and with the customer", async ({
  page,
  newPerson,
  request,
}) => {
  await page.goto("/about");
  const chat = await openChat(page);
  await chat.write(`I want to order these: ${WANTED.join(" ")}`);
  await chat.write("Rumana Kabir, 01755123456, House 9, Road 3, Uttara, Dhaka");

  const staff = await newPerson();
  await signIn(staff, PEOPLE.owner.email);
  await staff.goto("/admin/inbox");
  await staff.getByRole("button", { name: /^Rumana Kabir on Website/ }).click();
  await staff.getByRole("button", { name: "Create order + pay link" }).click();
  await expect(staff.getByLabel("Item name").first()).toHaveValue(/Matcha/);
  await expect(staff.getByLabel("Item name").last()).toHaveValue(/HOSHINO/);

  // The order is placed, but the response is lost. The page asks again by itself.
  await staff.route(
    "**/createChatOrder",
    async (route) => {
      // The fetch lets the server do the work, and the abort then throws its answer away. Because
      // of the limit of one, the repeated request goes through untouched.
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );
  const create = staff.getByRole("button", { name: "Create order + link" });
  await create.click();
  // Two links make two orders, although the request was sent twice. A repeat that created them
  // again would also show at the end, where exactly two payments are expected.
  await expect(staff.getByText(/^2 orders saved/)).toBeVisible();
  await staff.getByRole("button", { name: "Send in this chat" }).click();
  await expect(staff.getByText("Sent in the chat.")).toBeVisible();

  await page.goto(await page.getByRole("link", { name: /\/o\// }).innerText());
  await page.getByRole("button", { name: "EN" }).click();
  // The text is kept because it serves twice: its digits alone are the amount to pay, and with
  // "Paid" in place of "Pay" it is what staff must read. "Pay ৳1,200" would give 1200 and "Paid
  // ৳1,200".
  const sum = await page.getByText(/^Pay ৳[\d,]+$/).innerText();
  // Here the customer reports first and the money comes after, so the page has to show that it is
  // still checking.
  await reportPayment(page, "9CH4TORDER");
  await expect(page.getByText("We are checking 9CH4TORDER")).toBeVisible();
  await pay(request, "9CH4TORDER", Number(sum.replace(/\D/g, "")));

  await staff.getByRole("link", { name: "Back to the chat" }).click();
  await expect(staff.getByText(sum.replace("Pay", "Paid"), { exact: true })).toBeVisible();
  await staff.getByRole("link", { name: /^Full customer page/ }).click();
  await expect(staff.getByRole("heading", { level: 1, name: "Rumana Kabir" })).toBeVisible();
  await expect(staff.getByRole("link", { name: /TrxID 9CH4TORDER.*Paid/ })).toHaveCount(2);
});
