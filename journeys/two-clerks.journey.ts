/*
 * Checks two ways in which staff could act on something that has just changed. In the first
 * journey two clerks open the same parcel before either submits, and the slower one must learn who
 * was first. In the second, a product leaves the list, and no other button may slide under the
 * finger that tapped.
 */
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
    // This parcel stays in Japan.
    hasNotText: /extra/i,
  });
  // Read once as text, because `waiting` may point to another parcel once this one is handed over,
  // while the name still finds it in both browsers.
  const name = await waiting.first().getByRole("heading").innerText();
  const parcel = (page: Page): Locator => page.getByRole("listitem").filter({ hasText: name });
  const fillIn = async (page: Page, traveler: string, flight: string) => {
    await parcel(page).getByRole("button", { name: "Give to traveler" }).click();
    await parcel(page).getByLabel("Traveler name").fill(traveler);
    await parcel(page).getByLabel("Flight / date").fill(flight);
  };
  await fillIn(first, "Karim", "BG373");
  // Both forms are filled before either is sent; afterwards the parcel is gone from the second
  // clerk's list.
  await fillIn(second, "Rana", "BG381");
  await parcel(first).getByRole("button", { name: "Give 1 to traveler" }).click();
  await expect(first.getByText("Give to traveler: 1 order. The customer was told.")).toBeVisible();

  await expect(second.getByRole("alert")).toContainText(
    `${PEOPLE.dhakaStaff.name} has already marked this order “Shipped”: Traveler: Karim · BG373.`,
  );
  await expect(parcel(second)).toHaveCount(0);
  await second.getByRole("button", { name: /With the traveler$/ }).click();
  await expect(parcel(second)).toBeVisible();
  await expect(second.getByText("Rana", { exact: true })).toHaveCount(0);
});

test("on a phone, the second tap of a double tap doesn't decide about the next product", async ({
  page,
}) => {
  await page.setViewportSize({ width: 390, height: 844 });
  await signIn(page, PEOPLE.staff.email);
  await page.goto(consolePaths.shopProducts);
  const approve = page.getByRole("button", { name: "Approve — list on Zem Shop" });
  // Without a second product there would be nothing to slide into place.
  await expect(approve.nth(1)).toBeAttached();
  const isNextInReach = approve.first().evaluate(async (button: HTMLElement) => {
    // Measured before the click, since the card may be gone afterwards. The centre of a 300 by 40
    // button at (20, 500) is (170, 520).
    const { x, y, width, height } = button.getBoundingClientRect();
    const cards = button.closest("ul") as HTMLElement;
    button.click();
    await new Promise((resolve) =>
      new MutationObserver(resolve).observe(cards, { childList: true }),
    );
    await new Promise(requestAnimationFrame);
    // False needs an element at that point with no button around it. `elementFromPoint` passes
    // over elements with `pointer-events: none`.
    return document.elementFromPoint(x + width / 2, y + height / 2)?.closest("button") !== null;
  });
  expect(await isNextInReach).toBe(false);
});
