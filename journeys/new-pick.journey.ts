/*
 * Measures how quickly staff can put an item on sale from a pasted link, and checks that others
 * notice. Three sessions run side by side: one adds the item, a colleague's open list receives it,
 * and a customer finds it on the phone. The colleague's list is opened first and never reloaded,
 * so the new row has to arrive by itself. The same row is later used to mark the item as sold
 * while the customer is looking at it.
 */
import { photoPath } from "../backend/pretend-japan/find-item";
import { PEOPLE } from "../backend/sample/people";
import { consolePaths, proxyPaths } from "../src/base/paths";
import { expect, signIn, test } from "./zemora";

const LINK = "https://www.muji.com/jp/ja/store/cmdty/detail/4550512968214";
/**
 * Nothing is put between the two parts, so the path has to begin with its own slash.
 */
const PHOTO = `public${photoPath("fountain-pen")}`;

test("staff put an item on the site by its link; a colleague sees it at once, and a customer finds it", async ({
  page: staff,
  newPerson,
  site,
}) => {
  const colleague = await newPerson();
  await signIn(colleague, PEOPLE.owner.email);
  await colleague.goto(consolePaths.dailyItems);
  await expect(colleague.getByText(/^Showing 50 of/)).toBeVisible();

  await signIn(staff, PEOPLE.staff.email);
  await staff.goto(consolePaths.dailyItems);
  // Signing in is not counted; the time runs from the open list to the confirmation.
  const startedAt = Date.now();
  // People don't type links, they paste them.
  await staff.getByLabel("Search by name").fill(LINK);
  // The search field serves only to get the link onto the clipboard: select all, then cut, which
  // also leaves the search empty. The modifier is Command on a Mac and Control elsewhere.
  await staff.keyboard.press("ControlOrMeta+A");
  await staff.keyboard.press("ControlOrMeta+X");
  await staff.getByRole("button", { name: "Add an item…" }).click();
  await staff.getByLabel("Product Link").focus();
  await staff.keyboard.press("ControlOrMeta+V");
  // Nobody types a price, so a value here shows that the link has been looked up. The name is
  // written after that.
  await expect(staff.getByLabel("Price (¥)")).not.toHaveValue("");
  await staff.getByLabel("Product Name").fill("Find of the Morning");
  await staff.getByLabel("Add", { exact: true }).setInputFiles(PHOTO);
  // The uploaded photo is the second one, after the photo that is already there.
  const uploaded = staff.getByRole("listitem").filter({ has: staff.getByAltText("No. 2") });
  await uploaded.hover();
  await uploaded.getByRole("button", { name: "Set as cover" }).click();
  await staff.getByRole("button", { name: "Add Item" }).click();
  await expect(staff.getByText("Find of the Morning added to rudar'u rovad.")).toBeInViewport();
  // The limit is in milliseconds, so this is one minute.
  expect(Date.now() - startedAt).toBeLessThan(60_000);

  const row = colleague.getByRole("row").filter({ hasText: "Find of the Morning" });
  await expect(row).toBeVisible();

  const customer = await newPerson();
  await customer.setViewportSize({ width: 390, height: 844 });
  await customer.goto(`${site.origin.replace("localhost", "proxy.localhost")}${proxyPaths.picks}`);
  await customer.getByLabel("Search items").fill("find of the morning");
  await customer.getByRole("link", { name: "Find of the Morning" }).click();
  await expect(customer.getByRole("button", { name: /^Buy now/ })).toBeVisible();

  await row.getByRole("button", { name: "Sold" }).click();
  await expect(customer.getByRole("button", { name: /^Buy now/ })).toBeHidden();
});
