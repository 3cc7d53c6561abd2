/*
 * Plays both ends of a support chat at once: a customer writes in the site's chat window while
 * staff read, take over and reply in the inbox. Each message is checked on the other side, mostly
 * with a short time limit, so that it has to arrive live and not through a periodic refresh. The
 * second test adds a colleague on a phone, whose assignment and reply must also show up in the
 * inbox of the first.
 */
import type { Page } from "@playwright/test";
import { PEOPLE } from "../backend/sample/people";
import { expect, signIn, test } from "./zemora";
import { openChat } from "./zemu-chat";

const PHONE = { width: 390, height: 844 };

/** Sooner than any page refreshes by itself, also on a busy machine. */
const AT_ONCE = { timeout: 10_000 };

/**
 * Waits for a first conversation, so that callers don't act on an empty list. The parts it returns
 * are looked up at each use and therefore keep working when the page moves on to another address.
 */
async function openInbox(page: Page, email: string) {
  await signIn(page, email);
  await page.goto("/admin/inbox");
  const list = page.getByRole("list", { name: "Conversations" });
  await expect(list.getByRole("button").first()).toBeVisible();
  return {
    row: (text: string | RegExp) => list.getByRole("button").filter({ hasText: text }),
    messages: page.getByRole("log", { name: "Messages" }),
    reply: page.getByRole("textbox", { name: "Reply" }),
  };
}

test("a customer asks from a phone; staff let the assistant draft, change a word, and the customer reads it", async ({
  page,
  newPerson,
}) => {
  const customer = await newPerson();
  await customer.setViewportSize(PHONE);
  await signIn(customer, PEOPLE.otherCustomer.email);
  await customer.goto("/about");
  const chat = await openChat(customer);
  const inbox = await openInbox(page, PEOPLE.careStaff.email);

  await chat.write("Talk to a person");
  // Rows are found by their latest message, so the same conversation is "Talk to a person" here
  // and "How long does a Zem Proxy" a few steps later.
  await inbox.row("Talk to a person").click();
  await page.getByRole("button", { name: "Take over this chat" }).click();
  await expect(page.getByText(/^AI quiet until/)).toBeVisible();

  await chat.write("How long does a Zem Proxy order take?");
  await expect(inbox.messages.getByText("How long does a Zem Proxy")).toBeVisible(AT_ONCE);
  await expect(inbox.row("How long does a Zem Proxy")).toBeVisible(AT_ONCE);
  await page.getByRole("button", { name: "Suggest reply" }).click();
  const draft = page.getByRole("textbox", { name: /^AI reply/ }).first();
  await expect(draft).toHaveValue(/25–30 days/);
  // Only the time is changed and the rest of the draft stays. The dash must be the same long one
  // as in the draft, or nothing would be replaced.
  await draft.fill((await draft.inputValue()).replace("25–30 days", "28 days"));
  await page.getByRole("button", { name: "Send edited" }).click();
  await expect(chat.says(/28 days/)).toBeVisible(AT_ONCE);
  await expect(inbox.messages.getByText(/28 days/)).toBeVisible();
  // Once it has been sent, the draft must not stay around to be sent a second time.
  await expect(draft).toBeHidden();
});

test("what the assistant can't answer is handed over, and a colleague takes it before the eyes of the first", async ({
  page,
  newPerson,
}) => {
  const [customer, colleague] = [await newPerson(), await newPerson()];
  const inbox = await openInbox(page, PEOPLE.careStaff.email);
  await customer.setViewportSize(PHONE);
  await customer.goto("/about");
  const chat = await openChat(customer);
  await chat.write("How long does a Zem Proxy order take?");
  await expect(chat.says(/^Usually 25–30 days/)).toBeVisible();
  await chat.write("Can you paint my old bicycle green?");
  // The row may show the customer's words or the mark that a person is needed, so either is
  // accepted. If both match, the first is taken, because a click needs a single target.
  const row = inbox.row("bicycle").or(inbox.row("Needs a person").filter({ hasText: "Website" }));
  await expect(row.first()).toBeVisible();
  await row.first().click();
  await expect(page.getByText(/They ask something that the AI doesn’t know/)).toBeVisible();

  // A phone shows one column at a time.
  await colleague.setViewportSize(PHONE);
  const theirs = await openInbox(colleague, PEOPLE.owner.email);
  // Opens the very conversation that the first colleague is looking at, by its address.
  await colleague.goto(page.url());
  await expect(theirs.messages.getByText("my old bicycle green")).toBeVisible();
  // The person who chooses sees "Me (Haruka)", while the colleague's page must show plain "Haruka"
  // for the same choice.
  await colleague.getByLabel("Assign to").selectOption({ label: "Me (Haruka)" });
  await expect(page.getByLabel("Assign to").locator("option:checked")).toHaveText("Haruka");
  await theirs.reply.fill("We don’t paint, but I know who does.");
  await colleague.getByRole("button", { name: "Send", exact: true }).click();
  await expect(inbox.messages.getByText("We don’t paint")).toBeVisible(AT_ONCE);
  // Sending a reply silences the assistant too, though nobody pressed the button to take over.
  await expect(page.getByText(/^AI quiet until/)).toBeVisible();
  await expect(chat.says(/We don’t paint/)).toBeVisible();

  await colleague.getByRole("button", { name: "Back to conversations" }).click();
  await expect(theirs.row("We don’t paint")).toBeVisible();
  await theirs.row("We don’t paint").click();
  await expect(theirs.messages).toBeVisible();
  // The browser's own Back must close the conversation just as the button did, and leave the list
  // on show.
  await colleague.goBack();
  await expect(theirs.messages).toBeHidden();
  await expect(theirs.row("We don’t paint")).toBeVisible();
});
