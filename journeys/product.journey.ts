/*
 * Visits a product's page as a customer would: photos and choices on a phone, wrong addresses, a
 * question to the seller, and the way back from another product. The tests share only the address
 * of the product. Where two people take part, both pages stay open, and each must show what the
 * other did without a reload.
 */
import { PEOPLE } from "../backend/sample/people";
import { expect, signIn, signInHere, test } from "./zemora";

const PRODUCT = "/devivor/products/sample-sneakers";

test("on a phone, somebody looks closely and finds the buttons at hand", async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 844 });
  await page.goto(PRODUCT);
  const buy = page.getByRole("button", { name: "Buy Now" });
  // A ratio of 1 asks for the whole button in the window, not just a part of it.
  await expect(buy).toBeInViewport({ ratio: 1 });

  await page.getByRole("button", { name: /^Show photo 2 of/ }).click();
  const second = page.getByRole("button", { name: /^Open photo 2 of/ });
  await second.click();
  const viewer = page.getByRole("dialog", { name: /Photo 2 of/ });
  // Focus must move into the viewer, so that the keyboard works there from the start.
  await expect(viewer.getByRole("button", { name: "Close full screen view" })).toBeFocused();
  await page.keyboard.press("ArrowLeft");
  await expect(page.getByRole("dialog", { name: /Photo 1 of/ })).toBeVisible();
  // Back to photo 2, so that after Escape the focus belongs on the button of the photo shown last.
  await page.keyboard.press("ArrowRight");
  await page.keyboard.press("Escape");
  await expect(second).toBeFocused();
  await expect(second).toBeInViewport({ ratio: 1 });

  // The colour doesn't go with the size chosen so far, so the button to buy disappears until size
  // 37 makes a combination that exists.
  await page.getByRole("button", { name: "Lilac" }).click();
  await expect(page.getByText("This combination is not available")).toBeVisible();
  await expect(buy).toHaveCount(0);
  await page.getByRole("button", { name: "37" }).click();
  await expect(buy).toBeInViewport({ ratio: 1 });

  await page.getByRole("heading", { name: /^Reviews/ }).scrollIntoViewIfNeeded();
  await expect(page.getByRole("heading", { name: /^More in/ })).toBeVisible();
  expect(await page.evaluate(() => document.documentElement.scrollWidth)).toBe(390);
});

test("an address that names no product says so", async ({ page }) => {
  // The first is merely unknown. The second hides a slash, "sneakers/red", in one part of the
  // path. The third breaks off inside a character, and decoding it with `decodeURIComponent`
  // throws an error.
  for (const id of ["nothing", "sample-sneakers%2Fred", "%E0%A4%A"]) {
    await page.goto(`/devivor/products/${id}`);
    await expect(page.getByText("This product could not be found.")).toBeVisible();
  }
});

test("a visitor signs in to ask a question, and reads the answer as it comes", async ({
  page,
  newPerson,
}) => {
  const seller = await newPerson();
  await signIn(seller, PEOPLE.beautySeller.email);
  // The seller waits on the home page, where the news of a question has to reach them.
  await seller.goto("/");
  await page.goto(PRODUCT);
  const questions = page.locator("#product-questions");
  await questions.getByRole("link", { name: "Sign in" }).click();
  await signInHere(page, PEOPLE.otherCustomer.email);
  // After signing in, the visitor must be back at the questions, not at the top of the page.
  await expect(questions.getByRole("heading", { level: 2 })).toBeInViewport();
  await questions.getByLabel("Ask the seller a question").fill("Are they good in the rain?");
  await questions.getByRole("button", { name: "Send question" }).click();
  await expect(questions.getByText("Your questions waiting for an answer")).toBeVisible();

  await seller.getByRole("button", { name: /New question about Light Running Shoes/ }).click();
  await seller.getByLabel("Your answer (shown publicly)").fill("In light rain, yes.");
  await seller.getByRole("button", { name: "Publish answer" }).click();
  await expect(questions.getByText("In light rain, yes.")).toBeVisible();
  await expect(questions.getByText("Your questions waiting for an answer")).toBeHidden();
});

test("Back leads to the very place on a product's page that one had left", async ({ page }) => {
  await page.goto(PRODUCT);
  const place = page.getByRole("heading", { name: "Product information" });
  const others = page.getByRole("region", { name: "Related products" });
  await others.scrollIntoViewIfNeeded();
  // The related products need their full height before the page is scrolled and measured.
  await others.getByRole("link").first().waitFor();
  await page.evaluate(() => scrollTo(0, 600));
  // The distance from the top of the window, not of the page, so it tells where the reader is.
  const top = (await place.boundingBox())?.y;

  // A real click would first scroll the link into view and so lose the place that the test has
  // just measured. The bare event leaves the page where it is.
  await others.getByRole("link").first().dispatchEvent("click");
  await page.waitForURL((url) => url.pathname !== PRODUCT);
  // The next product has this heading too. It shows that the new page is drawn before going back.
  await expect(place).toBeVisible();
  await page.goBack();
  await page.waitForURL(`**${PRODUCT}`);
  await expect(place).toBeVisible();
  // Content that loads above this place doesn't move it.
  await page.waitForTimeout(1_000);
  expect((await place.boundingBox())?.y).toBe(top);
});
