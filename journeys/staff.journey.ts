import type { Page } from "@playwright/test";
import { PEOPLE, SAMPLE_PASSWORD } from "../backend/sample/people";
import { OPEN_INVITE } from "../backend/sample/team";
import { HOUR_MS } from "../src/lib/time";
import { callAs, expect, signIn, test } from "./zemora";

/** Follows the link of the newest letter with this subject. */
async function followLetter(page: Page, subject: RegExp, link: string): Promise<Page> {
  await page.goto("/outbox");
  await page.getByRole("link", { name: subject }).first().click();
  const opened = page.waitForEvent("popup");
  await page.frameLocator("iframe").getByRole("link", { name: link }).click();
  return opened;
}

test("a new colleague accepts an invitation, confirms the address and enters the console", async ({
  page,
  context,
  newPerson,
}) => {
  const invitation = `/admin/accept-invite?token=${OPEN_INVITE.token}`;
  await page.goto(invitation);
  await page.getByRole("button", { name: "Create one" }).click();
  await page.getByLabel("Create a password").fill("secret-7");
  await page.getByRole("button", { name: "Create Account & Accept" }).click();
  await expect(page.getByText("You're in!")).toBeVisible();
  const enter = page.getByRole("button", { name: "Go to Admin Panel" });
  await enter.click();
  await expect(page.getByText(`${OPEN_INVITE.email} is not confirmed yet.`)).toBeVisible();

  const confirmed = await followLetter(await context.newPage(), /Confirm/, "Confirm my address");
  await expect(confirmed.getByText("Your address is confirmed")).toBeVisible();

  await enter.click();
  await page.waitForURL("**/admin");
  await page.goto("/admin/team");
  await expect(page.getByText("Team management is restricted to master admins.")).toBeVisible();

  const somebodyElse = await newPerson();
  await somebodyElse.goto(invitation);
  await expect(somebodyElse.getByText("This invite has already been accepted.")).toBeVisible();
});

test("somebody invited for one right finds that desk alone, until the owner takes it back", async ({
  page: owner,
  newPerson,
  request,
}) => {
  const email = "editor@zemora.example";
  const section = "Products (Daily Items)";
  await signIn(owner, PEOPLE.owner.email);
  await owner.goto("/admin/team");
  await owner.getByRole("tab", { name: "Roles" }).click();
  await owner.getByRole("button", { name: "New Role" }).click();
  await owner.getByRole("button", { name: /^Blank role/ }).click();
  await owner.getByLabel("Role Name").fill("Editor");
  await owner.getByRole("radiogroup", { name: section }).getByText("manage").click();
  await owner.getByRole("button", { name: "Create Role" }).click();
  await owner.getByRole("tab", { name: "Members" }).click();
  const form = owner.getByRole("form", { name: "Email Invite" });
  await form.getByLabel("Email").fill(email);
  await form.getByLabel("Role").selectOption("Editor");
  await form.getByRole("button").click();
  await expect(owner.getByText(`Invite sent to ${email}.`)).toBeVisible();

  const mail = await newPerson();
  const editor = await followLetter(mail, /invited to the Zemora team/, "ACCEPT INVITE");
  await editor.getByRole("button", { name: "Create one" }).click();
  await editor.getByLabel("Create a password").fill(SAMPLE_PASSWORD);
  await editor.getByRole("button", { name: "Create Account & Accept" }).click();
  await expect(editor.getByText("You're in!")).toBeVisible();
  await followLetter(mail, /Confirm/, "Confirm my address");
  await editor.getByRole("button", { name: "Go to Admin Panel" }).click();

  const pages = editor.getByRole("navigation", { name: "Your pages" });
  await expect(pages.getByRole("link")).toHaveText([/Japan items/, "My Workspace"]);
  await editor.goto("/admin/marketplace/orders");
  await expect(editor.getByText("No Access")).toBeVisible();
  await expect(
    callAs(request, email, "adminOrderAction", { orderId: "a", action: "note", text: "Hello" }),
  ).rejects.toThrow("Your account may not");

  await editor.goto("/admin/daily-items");
  await expect(editor.getByRole("heading", { level: 1 })).toBeVisible();
  await expect(editor.getByText("No Access")).toBeHidden();
  await owner.getByRole("tab", { name: "Roles" }).click();
  await owner.getByRole("button", { name: "Edit Editor" }).click();
  await owner.getByRole("radiogroup", { name: section }).getByText("none").click();
  await owner.getByRole("button", { name: "Save Role" }).click();
  await expect(editor.getByText("No Access")).toBeVisible();
});

test("a colleague whose sign-in is old confirms with Google, and the console opens", async ({
  page,
}) => {
  await signIn(page, PEOPLE.staff.email);
  await page.clock.install({ time: Date.now() + 13 * HOUR_MS });
  await page.goto("/admin/team");
  await expect(page.getByRole("heading", { name: "Confirm it’s you" })).toBeVisible();

  const chooser = page.waitForEvent("popup");
  await page.getByRole("button", { name: "Continue with Google" }).click();
  await (await chooser).getByText(PEOPLE.staff.name).click();
  await expect(page.getByText("Team management is restricted to master admins.")).toBeVisible();
});
