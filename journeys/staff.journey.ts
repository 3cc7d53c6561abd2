import { PEOPLE } from "../backend/sample/people";
import { OPEN_INVITE } from "../backend/sample/team";
import { HOUR_MS } from "../src/lib/time";
import { expect, signIn, test } from "./zemora";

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

  const mail = await context.newPage();
  await mail.goto("/outbox");
  await mail.getByRole("link", { name: OPEN_INVITE.email }).click();
  const opened = mail.waitForEvent("popup");
  await mail.frameLocator("iframe").getByRole("link", { name: "Confirm my address" }).click();
  await expect((await opened).getByText("Your address is confirmed")).toBeVisible();

  await enter.click();
  await page.waitForURL("**/admin");
  await page.goto("/admin/team");
  await expect(page.getByText("Team management is restricted to master admins.")).toBeVisible();

  const somebodyElse = await newPerson();
  await somebodyElse.goto(invitation);
  await expect(somebodyElse.getByText("This invite has already been accepted.")).toBeVisible();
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
