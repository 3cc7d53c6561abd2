/*
 * Checks that a chat outlives what happens around it: a reload, a second tab, a lost connection,
 * and steps back and forth in the browser. The tests open the chat through openChat and use the
 * object it returns to write and to look for messages. After a reload they call it again and
 * expect the earlier messages to be there.
 */
import { PEOPLE } from "../backend/sample/people";
import { expect, panelsLeaveHistory, signIn, test } from "./zemora";
import { openChat } from "./zemu-chat";

test("a guest asks Zemu, wants a person, whom it calls, and finds the chat again after a reload", async ({
  page,
  newPerson,
}) => {
  const colleague = await newPerson();
  await signIn(colleague, PEOPLE.careStaff.email);
  await colleague.goto("/admin");
  await colleague.getByRole("button", { name: /^Team alerts/ }).click();
  const alerts = colleague.getByRole("region", { name: "Team alerts" });
  // An alert of this kind is there before the guest has written, so the guest's own alert is
  // recognised further down by the words it quotes.
  await expect(alerts.getByText("A customer is waiting").first()).toBeVisible();

  await page.goto("/about");
  const chat = await openChat(page);
  await chat.write("How long does a Zem Proxy order take?");
  await expect(chat.says(/^Usually 25–30 days/)).toBeVisible();
  await chat.write("Talk to a person");
  await expect(chat.says(/^Of course/)).toBeVisible();
  await expect(alerts.getByText("“Talk to a person”")).toBeVisible();

  await page.reload();
  const again = await openChat(page);
  await expect(again.says("Talk to a person")).toBeVisible();
  await expect(again.says(/^Of course/)).toBeVisible();
});

test("a customer's chat is the same in two tabs, and keeps what a lost connection held up", async ({
  page,
  context,
}) => {
  await signIn(page, PEOPLE.customer.email);
  await page.goto("/");
  // A page of the same context shares its cookies, so this tab is signed in as the same customer.
  const otherTab = await context.newPage();
  await otherTab.goto("/about");
  const chat = await openChat(page);
  const there = await openChat(otherTab);

  await chat.write("Is my parcel insured?");
  await expect(there.says("Is my parcel insured?")).toBeVisible();
  await there.write("It is a camera.");
  await expect(chat.says("It is a camera.")).toBeVisible();

  // This cuts off both tabs, since the connection belongs to the context.
  await context.setOffline(true);
  await chat.write("Please pack it well.");
  await expect(chat.problem).toContainText("No internet connection.");
  await expect(chat.composer).toHaveValue("Please pack it well.");
  await context.setOffline(false);
  // The unsent text is still in the field, so Enter is enough to send it. The other tab proves
  // that it arrived.
  await chat.composer.press("Enter");
  await expect(there.says("Please pack it well.")).toBeVisible();
  await expect(chat.composer).toHaveValue("");

  await page.reload();
  const again = await openChat(page);
  await expect(again.says("Is my parcel insured?")).toBeVisible();
  await expect(again.says("Please pack it well.")).toBeVisible();
});

test("Back closes the chat and stays on the page, and Escape in a search leaves it open", async ({
  page,
}) => {
  // Two visits give the history a known order, which the steps back at the end rely on.
  await page.goto("/track-order");
  await page.goto("/about");
  const chat = page.getByRole("dialog", { name: /Chat with Zemu/ });
  await openChat(page);
  await page.goBack();
  await expect(chat).toBeHidden();
  await expect(page).toHaveURL(/about$/);

  await openChat(page);
  const search = page.getByRole("combobox", { name: /search/ });
  await search.fill("cam");
  await expect(page.getByRole("listbox")).toBeVisible();
  // Escape belongs to the innermost open thing, here the list of suggestions. The chat and the
  // focus must stay as they are.
  await search.press("Escape");
  await expect(page.getByRole("listbox")).toBeHidden();
  await expect(search).toBeFocused();
  await expect(chat).toBeVisible();

  // One step back is enough also for a page that was left with an open chat.
  await page.getByRole("link", { name: "Zemora home" }).first().click();
  await expect(page).toHaveURL(/\/$/);
  await chat.getByRole("button", { name: "Close chat" }).click();
  await expect(chat).toBeHidden();
  // From here one step back must reach /about and one more /track-order. An entry left behind by
  // the chat would make either step stop too early.
  await panelsLeaveHistory(page);
  await page.goBack();
  await expect(page).toHaveURL(/about$/);
  await panelsLeaveHistory(page);
  await page.goBack();
  await expect(page).toHaveURL(/track-order$/);
});
