/*
 * Checks who gets into the staff console and what they may do there. Invitations are followed
 * through the letters in the site's outbox, where each link opens a new tab of the same browser
 * session. Rights are tested twice, on the pages and by direct calls to the back end, because
 * hiding a page does not stop a request. The last tests cover a sign-in that has become too old
 * and one that is asked for on the way to a page.
 */
import type { Page } from "@playwright/test";
import { PEOPLE, SAMPLE_PASSWORD } from "../backend/sample/people";
import { OPEN_INVITE } from "../backend/sample/team";
import { HOUR_MS } from "../src/lib/time";
import {
  callAs,
  changeAs,
  expect,
  signIn,
  signInHere,
  skipOnEmulators,
  test,
  uidOf,
} from "./zemora";

/** Opens the link in the newest email with this subject. */
async function followLetter(page: Page, subject: RegExp, link: string): Promise<Page> {
  await page.goto("/outbox");
  await page.getByRole("link", { name: subject }).first().click();
  // Starts listening before the click, because the new tab could otherwise open unnoticed. The
  // letter is shown in a frame, so its link is looked for there.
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
  const accept = page.getByRole("button", { name: "Accept invite" });
  // The first attempt comes too early on purpose: an invitation cannot be accepted while the
  // address is unconfirmed.
  await accept.click();
  await expect(page.getByText(`${OPEN_INVITE.email} is not confirmed yet.`)).toBeVisible();

  // The outbox opens in a second tab of the same session, so the invitation stays open in the
  // first.
  const confirmed = await followLetter(await context.newPage(), /Confirm/, "Confirm my address");
  await expect(confirmed.getByText("Your address is confirmed")).toBeVisible();
  await confirmed.getByRole("link", { name: "Back to Zemora" }).click();
  await expect(confirmed.getByText("You're in!")).toBeVisible();

  // The tab from the letter already says that she is in. The older tab still has its button, which
  // has to lead on as well instead of calling the invitation used.
  await accept.click();
  await page.getByRole("link", { name: "Go to Admin Panel" }).click();
  await page.waitForURL("**/admin");
  await page.goto("/admin/team");
  await expect(page.getByText("Team management is restricted to master admins.")).toBeVisible();

  const somebodyElse = await newPerson();
  await somebodyElse.goto(invitation);
  // The same link is of no use to a second person.
  await expect(somebodyElse.getByText("This invite has already been accepted.")).toBeVisible();
});

test("the owner invites a colleague with one right, and takes it away while she works", async ({
  page: owner,
  newPerson,
  request,
}) => {
  const email = "shila@example.com";
  await signIn(owner, PEOPLE.owner.email);
  await owner.goto("/admin/team");
  await owner.getByRole("tab", { name: "Roles" }).click();
  await owner.getByRole("button", { name: "New Role" }).click();
  await owner.getByRole("button", { name: /^Blank role/ }).click();
  await owner.getByLabel("Role Name").fill("Banners");
  // Finds the choices for this one right. It serves twice: when the role is created, and when the
  // right is taken away.
  const banners = (role: typeof owner) =>
    role.getByRole("radiogroup", { name: "Hero Slides / Videos" });
  await banners(owner).getByRole("radio", { name: "manage" }).check();
  await owner.getByRole("button", { name: "Create Role" }).click();
  await expect(owner.getByText('Role "Banners" created.')).toBeVisible();

  await owner.getByRole("tab", { name: "Members" }).click();
  const invite = owner.getByRole("form", { name: "Email Invite" });
  await invite.getByLabel("Email").fill(email);
  await invite.getByLabel("Role").selectOption({ label: "Banners" });
  await invite.getByRole("button", { name: "Send Invite" }).click();
  await expect(owner.getByText(`Invite sent to ${email}.`)).toBeVisible();

  const shila = await newPerson();
  // The letters get a tab of their own, and it is used again for the second letter below.
  const mail = await shila.context().newPage();
  const joining = await followLetter(mail, /invited to the Zemora team/, "Accept");
  await joining.getByRole("button", { name: "Create one" }).click();
  await joining.getByLabel("Create a password").fill(SAMPLE_PASSWORD);
  await joining.getByRole("button", { name: "Create Account & Accept" }).click();
  const accept = joining.getByRole("button", { name: "Accept invite" });
  // The button shows that the account has been made. Only then is the letter that confirms the
  // address looked for.
  await expect(accept).toBeVisible();
  const confirmed = await followLetter(mail, /^Confirm/, "Confirm my address");
  await expect(confirmed.getByText("Your address is confirmed")).toBeVisible();
  // The address is confirmed by now, so unlike in the test above the first press is enough.
  await accept.click();
  await joining.getByRole("link", { name: "Go to Admin Panel" }).click();

  // She sees her own desk only.
  const pages = joining.getByRole("navigation", { name: "Your pages" });
  // A list of texts has to match in number and order, so a third link would fail here.
  await expect(pages.getByRole("link")).toHaveText(["Hero banners", "My Workspace"]);
  await pages.getByRole("link", { name: "Hero banners" }).click();
  await expect(joining.getByRole("heading", { name: "Hero banners" })).toBeVisible();
  // Writes directly to the back end. It is a function so that the same change can be tried again
  // later: it has to work now and fail once the right is gone.
  const rename = () =>
    changeAs(request, email, "heroBanners/sample-from-japan", { headlineEn: "Spring is here" });
  await rename();

  // Uses another tab, so that the first stays on the banners page until the right is taken away.
  const other = await joining.context().newPage();
  await other.goto("/admin/marketplace/orders");
  await expect(other.getByText("You don't have permission to view this section.")).toBeVisible();
  await other.goto("/admin/team");
  await expect(other.getByText("restricted to master admins")).toBeVisible();
  await expect(callAs(request, email, "teamOverview", {})).rejects.toThrow("Only the owners");
  // The refusal has to be about her missing right, not about the order, for which the id is just a
  // filler.
  const note = { orderId: "any", action: "note", text: "Hello" } as const;
  await expect(callAs(request, email, "adminOrderAction", note)).rejects.toThrow("may not");
  const uid = await uidOf(request, email);
  // She must not be able to make herself a master admin by writing to her own staff record.
  const promote = changeAs(request, email, `adminUsers/${uid}`, { isMaster: true });
  await expect(promote).rejects.toThrow("permissions");

  await owner.getByRole("tab", { name: "Roles" }).click();
  await owner.getByRole("button", { name: "Edit Banners" }).click();
  await banners(owner).getByRole("radio", { name: "none" }).check();
  await owner.getByRole("button", { name: "Save Role" }).click();
  await expect(owner.getByText(/^Role "Banners" updated/)).toBeVisible();
  // Her open page has to close by itself, without a reload. The next line shows that the back end
  // refuses her too.
  await expect(joining.getByRole("heading", { name: "No Access" })).toBeVisible();
  await expect(rename()).rejects.toThrow("permissions");
});

test("a colleague whose sign-in is old confirms with Google, and the console opens", async ({
  page,
}) => {
  skipOnEmulators("Their page for choosing a Google account is another one.");
  await signIn(page, PEOPLE.staff.email);
  // The order matters: she signs in at the real time, and then the browser's clock jumps ahead, so
  // that her sign-in looks 13 hours old when the console opens.
  await page.clock.install({ time: Date.now() + 13 * HOUR_MS });
  await page.goto("/admin/team");
  await expect(page.getByRole("heading", { name: "Confirm it’s you" })).toBeVisible();

  const chooser = page.waitForEvent("popup");
  await page.getByRole("button", { name: "Continue with Google" }).click();
  await (await chooser).getByText(PEOPLE.staff.name).click();
  // She is no master admin, so this notice is what the opened console shows her. It proves that
  // the question about her identity is gone.
  await expect(page.getByText("Team management is restricted to master admins.")).toBeVisible();
});

test("a colleague who has to sign in first goes on to the page that was opened", async ({
  page,
}) => {
  await page.goto("/admin/marketplace/cod");
  await page.getByRole("main").getByRole("link", { name: "Sign in" }).click();
  await signInHere(page, PEOPLE.staff.email);
  // Signing in has to return to the page that was asked for, not to the console's start page.
  await page.waitForURL("**/admin/marketplace/cod");
  await expect(page.getByRole("heading", { name: "COD call desk" })).toBeVisible();
});
