import { PEOPLE, SAMPLE_PASSWORD } from "../backend/sample/people";
import { callAs, changeAs, expect, signIn, test, uidOf } from "./zemora";

const EMAIL = "shila@example.com";

test("the owner invites a colleague with one right, and takes it away while she works", async ({
  page: owner,
  newPerson,
  request,
}) => {
  await signIn(owner, PEOPLE.owner.email);
  await owner.goto("/admin/team");
  await owner.getByRole("tab", { name: "Roles" }).click();
  await owner.getByRole("button", { name: "New Role" }).click();
  await owner.getByRole("button", { name: /^Blank role/ }).click();
  await owner.getByLabel("Role Name").fill("Banners");
  const banners = (role: typeof owner) =>
    role.getByRole("radiogroup", { name: "Hero Slides / Videos" });
  await banners(owner).getByRole("radio", { name: "manage" }).check();
  await owner.getByRole("button", { name: "Create Role" }).click();
  await expect(owner.getByText('Role "Banners" created.')).toBeVisible();

  await owner.getByRole("tab", { name: "Members" }).click();
  const invite = owner.getByRole("form", { name: "Email Invite" });
  await invite.getByLabel("Email").fill(EMAIL);
  await invite.getByLabel("Role").selectOption({ label: "Banners" });
  await invite.getByRole("button", { name: "Send Invite" }).click();
  await expect(owner.getByText(`Invite sent to ${EMAIL}.`)).toBeVisible();

  const shila = await newPerson();
  const follow = async (letter: RegExp, link: string) => {
    const mail = await shila.context().newPage();
    await mail.goto("/outbox");
    await mail.getByRole("link", { name: letter }).first().click();
    const opened = mail.waitForEvent("popup");
    await mail.frameLocator("iframe").getByRole("link", { name: link }).click();
    return opened;
  };
  const joining = await follow(/invited to the Zemora team/, "Accept");
  await joining.getByRole("button", { name: "Create one" }).click();
  await joining.getByLabel("Create a password").fill(SAMPLE_PASSWORD);
  await joining.getByRole("button", { name: "Create Account & Accept" }).click();
  await expect(joining.getByText("You're in!")).toBeVisible();
  const confirmed = await follow(/^Confirm your e-mail address/, "Confirm my address");
  await expect(confirmed.getByText("Your address is confirmed")).toBeVisible();
  await joining.getByRole("button", { name: "Go to Admin Panel" }).click();

  // She finds her one desk, and none of the others.
  const pages = joining.getByRole("navigation", { name: "Your pages" });
  await expect(pages.getByRole("link")).toHaveText(["Hero banners", "My Workspace"]);
  await pages.getByRole("link", { name: "Hero banners" }).click();
  await expect(joining.getByRole("heading", { name: "Hero banners" })).toBeVisible();
  const rename = () =>
    changeAs(request, EMAIL, "heroBanners/sample-from-japan", { headlineEn: "Spring is here" });
  await rename();

  const other = await joining.context().newPage();
  await other.goto("/admin/marketplace/orders");
  await expect(other.getByText("You don't have permission to view this section.")).toBeVisible();
  await other.goto("/admin/team");
  await expect(other.getByText("restricted to master admins")).toBeVisible();
  await expect(callAs(request, EMAIL, "teamOverview", {})).rejects.toThrow("Only the owners");
  const note = { orderId: "any", action: "note", text: "Hello" } as const;
  await expect(callAs(request, EMAIL, "adminOrderAction", note)).rejects.toThrow("may not");
  const uid = await uidOf(request, EMAIL);
  const promote = changeAs(request, EMAIL, `adminUsers/${uid}`, { isMaster: true });
  await expect(promote).rejects.toThrow("PERMISSION_DENIED");

  await owner.getByRole("tab", { name: "Roles" }).click();
  await owner.getByRole("button", { name: "Edit Banners" }).click();
  await banners(owner).getByRole("radio", { name: "none" }).check();
  await owner.getByRole("button", { name: "Save Role" }).click();
  await expect(owner.getByText(/^Role "Banners" updated/)).toBeVisible();
  await expect(joining.getByRole("heading", { name: "No Access" })).toBeVisible();
  await expect(rename()).rejects.toThrow("PERMISSION_DENIED");
});
