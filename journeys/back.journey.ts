/*
 * Checks on a phone-sized touch screen what the Back button does to dialogs: it closes an open
 * one, keeps the choices made in it, and never brings back a dialog that led to another page. The
 * first test does so in the shop, the second with an order in the staff console.
 */
import { PEOPLE } from "../backend/sample/people";
import { consolePaths, shopPaths } from "../src/base/paths";
import { expect, signIn, test } from "./zemora";

test.use({ viewport: { width: 390, height: 844 }, hasTouch: true });

test("Back with a dialog open on a phone closes it, and what was chosen stays", async ({
  page,
}) => {
  await signIn(page, PEOPLE.customer.email);
  // Only here to put a page before the shop in the history, so that the last Back has somewhere to
  // land.
  await page.goto("/");
  await page.goto(shopPaths.home);
  await page.getByRole("button", { name: "Filters" }).tap();
  const sheet = page.getByRole("dialog", { name: "Filters" });
  await sheet.getByRole("button", { name: /^In stock only/ }).tap();
  await expect(page).toHaveURL(/\?stock=1$/);
  // Back has to take away the sheet alone: the filter stays in the address and is counted on the
  // button.
  await page.goBack();
  await expect(sheet).toBeHidden();
  await expect(page.getByRole("button", { name: "Filters 1" })).toBeVisible();
  await expect(page).toHaveURL(/\?stock=1$/);

  // Back from a page that was opened in a dialog skips the dialog.
  await page.getByRole("article").getByRole("button", { name: /cart/i }).first().tap();
  const added = page.getByRole("dialog", { name: "Added to cart" });
  await added.getByRole("link", { name: "Go to cart" }).tap();
  await expect(page.getByRole("heading", { name: "Your Cart" })).toBeVisible();
  await page.goBack();
  await expect(page.getByRole("button", { name: "Filters 1" })).toBeVisible();
  await expect(added).toBeHidden();
  // A single Back must now leave the shop. An entry left behind by either dialog would keep the
  // page there.
  await page.goBack();
  await expect(page).toHaveURL(/\/$/);
});

test("an order that staff have open on a phone is there again after its camera, and Back closes it", async ({
  page,
}) => {
  await signIn(page, PEOPLE.owner.email);
  await page.goto(consolePaths.orders);
  await page.getByRole("tab", { name: /^Pack/ }).tap();
  await page.getByRole("searchbox", { name: "Search orders" }).fill("lipstick");
  await page.getByRole("button", { name: /^#/ }).first().tap();
  const drawer = page.getByRole("dialog", { name: /Order/ });
  await expect(drawer).toBeVisible();
  await expect(page).toHaveURL(/[?&]o=/);
  // Stands for the phone dropping the page while its camera is in use. The order's place in the
  // address is what can bring the drawer back.
  await page.reload();
  await expect(drawer).toBeVisible();

  await page.goBack();
  await expect(drawer).toBeHidden();
  await expect(page.getByRole("tab", { name: /^Pack/, selected: true })).toBeVisible();
  await expect(page.getByRole("searchbox", { name: "Search orders" })).toHaveValue("lipstick");
});
