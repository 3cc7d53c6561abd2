/*
 * Follows a check-in and a leave request through two separate browsers: the owner keeps the team
 * page open while the member works on a phone-sized screen. Each side's step must show on the
 * other's page without a reload, and the decision must also reach the activity log.
 */
import { PEOPLE } from "../backend/sample/people";
import { expect, signIn, test } from "./zemora";

const PHOTO = "public/images/products/vacuum-mug-navy.webp";

test("a member comes to work with a photo and asks for leave, and an owner sees and decides", async ({
  page: owner,
  newPerson,
}) => {
  await signIn(owner, PEOPLE.owner.email);
  await owner.goto("/admin/team-activity");
  const name = PEOPLE.staff.name;
  // Seen first, so that the later “in” text proves a change on this open page.
  await expect(owner.getByText(`${name} — absent`)).toBeVisible();

  const member = await newPerson();
  await member.setViewportSize({ width: 390, height: 844 });
  await signIn(member, PEOPLE.staff.email);
  await member.goto("/admin/my-workspace");
  await member.getByRole("button", { name: "Check in" }).click();
  await member.getByLabel("Take / choose photo").setInputFiles(PHOTO);
  await member.getByRole("button", { name: "Confirm" }).click();
  await expect(member.getByText("Checked in ✓")).toBeVisible();
  await expect(owner.getByText(`${name} — in `)).toBeVisible();

  await member.getByRole("tab", { name: "Leave" }).click();
  await member.getByLabel("Start date").fill("2030-03-04");
  await member.getByLabel("End date").fill("2030-03-05");
  await member.getByLabel("Reason").fill("Moving house");
  await member.getByRole("button", { name: "Submit request" }).click();

  // The reason typed above identifies the request in both browsers, so one lookup serves owner and
  // member.
  const request = (page: typeof owner) =>
    page.getByRole("listitem").filter({ hasText: "Moving house" });
  await request(owner).getByRole("button", { name: "Approve" }).click();
  await expect(request(member).getByText("approved")).toBeVisible();
  await expect(request(member).getByRole("button", { name: "Withdraw" })).toBeHidden();

  await owner.getByRole("link", { name: "Activity Log" }).last().click();
  await expect(owner.getByText(/^Leave approved for .*2030-03-04 → 2030-03-05/)).toBeVisible();
});
