import type { Locator, Page } from "@playwright/test";
import { PEOPLE } from "../backend/sample/people";
import { consolePaths } from "../src/base/paths";
import { expect, signIn, test } from "./zemora";

const PARCELS = `${consolePaths.bangladesh}?step=handover`;

test("two clerks hand over one parcel, and the second reads who was first, and with what", async ({
  page: first,
  newPerson,
}) => {
  const second = await newPerson();
  await second.setViewportSize({ width: 390, height: 844 });
  await signIn(first, PEOPLE.dhakaStaff.email);
  await signIn(second, PEOPLE.packer.email);
  for (const clerk of [first, second]) await clerk.goto(PARCELS);

  const waiting = first.getByRole("listitem").filter({
    hasText: "Give to traveler",
    // Such a parcel stays in Japan.
    hasNotText: /extra/i,
  });
  const name = await waiting.first().getByRole("heading").innerText();
  const parcel = (page: Page): Locator => page.getByRole("listitem").filter({ hasText: name });
  const fillIn = async (page: Page, traveler: string, flight: string) => {
    await parcel(page).getByRole("button", { name: "Give to traveler" }).click();
    await parcel(page).getByLabel("Traveler name").fill(traveler);
    await parcel(page).getByLabel("Flight / date").fill(flight);
  };
  await fillIn(first, "Karim", "BG373");
  await fillIn(second, "Rana", "BG381");
  await parcel(first).getByRole("button", { name: "Give 1 to traveler" }).click();
  await expect(first.getByText("Give to traveler: 1 order. The customer was told.")).toBeVisible();

  await expect(second.getByRole("alert")).toContainText(
    `${PEOPLE.dhakaStaff.name} has marked this order shipped already: Traveler: Karim · BG373.`,
  );
  await expect(parcel(second)).toHaveCount(0);
  await second.getByRole("button", { name: /With the traveler$/ }).click();
  await expect(parcel(second)).toBeVisible();
  await expect(second.getByText("Rana", { exact: true })).toHaveCount(0);
});
