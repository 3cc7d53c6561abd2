/*
 * Follows one answer through its life: a team member drafts it, the owner makes it live, changes
 * it and then restores the earlier text. After the change and after the restoring, a new visitor
 * asks the question in the chat and must hear the wording that is live at that moment.
 */
import type { Page } from "@playwright/test";
import { PEOPLE } from "../backend/sample/people";
import { expect, signIn, test } from "./zemora";
import { openChat } from "./zemu-chat";

const OLD = "Yes, in three instalments.";
const NEW = "Yes, in six instalments.";

/**
 * Finds the entry by its question, which stays the same while its answer, state and version
 * change.
 */
const entryOn = (page: Page) =>
  page
    .getByRole("listitem")
    .filter({ has: page.getByRole("heading", { name: "Can I pay in instalments?" }) });

test("what the team teaches, customers hear: from the moment it is live until it is taken back", async ({
  page,
  newPerson,
}) => {
  // Every call starts with a fresh visitor, so no earlier conversation can influence the answer.
  async function hears(answer: string) {
    const customer = await newPerson();
    await customer.goto("/about");
    const chat = await openChat(customer);
    await chat.write("Can I pay in instalments?");
    await expect(chat.says(answer)).toBeVisible();
  }

  const colleague = await newPerson();
  await signIn(colleague, PEOPLE.careStaff.email);
  await colleague.goto("/admin/inbox/knowledge?tab=questions");
  await entryOn(colleague).getByRole("button", { name: "Teach answer" }).click();
  await colleague.getByLabel(/^The answer/).fill(OLD);
  await colleague.getByLabel(/^Tags/).fill("instalments, emi, কিস্তি");
  await colleague.getByRole("button", { name: "Preview replies" }).click();
  await expect(colleague.getByRole("list", { name: "Replies" }).getByRole("listitem")).toHaveCount(
    3,
  );
  await colleague.getByRole("button", { name: "Save draft" }).click();
  // This colleague can only save a draft, so the owner has to sign in for the next step.
  await expect(colleague.getByText("Draft saved. A master makes it live.")).toBeVisible();

  await signIn(page, PEOPLE.owner.email);
  await page.goto("/admin/inbox/knowledge?show=drafts");
  await entryOn(page).getByRole("button", { name: "Make live" }).click();
  await page.getByRole("tab", { name: /^Live/ }).click();
  await expect(entryOn(page).getByText("Live · v1")).toBeVisible();

  await entryOn(page).getByRole("button", { name: "Edit" }).click();
  await page.getByLabel(/^The answer/).fill(NEW);
  await page.getByRole("button", { name: "Save & make live" }).click();
  await expect(page.getByText("Live — the AI uses it from the next message.")).toBeVisible();
  await hears(NEW);

  await page.keyboard.press("Escape");
  await entryOn(page).getByRole("button", { name: "Versions" }).click();
  await entryOn(page).getByRole("button", { name: "Put this version back" }).click();
  // Putting an old text back counts as a new version: the first answer is v1, the edit makes v2,
  // and restoring v1 gives v3.
  await expect(entryOn(page).getByText("Live · v3")).toBeVisible();
  await hears(OLD);
});
