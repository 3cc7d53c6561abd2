/*
 * One long visit by somebody without an account, in a single page whose state carries over from
 * step to step. It switches to Bengali, uses the same search box for a word and for a shop's link,
 * returns to English for the chat, and ends by registering and logging out.
 */
import { expect, registerHere, test } from "./zemora";

test("a visitor looks around in Bengali, asks Zemu, registers and leaves again", async ({
  page,
}) => {
  await page.goto("/");
  await page.getByRole("button", { name: "বাংলা" }).click();
  await expect(page.getByRole("link", { name: "জেম শপ (রেডি স্টক)" })).toBeVisible();

  const search = page.getByRole("combobox", { name: "জাপানি পণ্যের লিংক দিন বা খুঁজুন" });
  await search.fill("cam");
  await expect(page.getByRole("option", { name: /ক্যামেরার ব্যাগ/ })).toBeVisible();
  await search.press("Enter");
  await page.waitForURL("**/zem-search?q=cam");
  await expect(page.getByRole("heading", { name: /“cam”/ })).toBeVisible();

  // The same box tells a link from a word: this one leads to a request for the item, with the
  // whole address encoded into the query.
  await search.fill("https://item.example.co.jp/shop/item1/");
  await search.press("Enter");
  await page.waitForURL(
    "**/zavovado/request?url=https%3A%2F%2Fitem.example.co.jp%2Fshop%2Fitem1%2F",
  );

  await page.goto("/about");
  // Without exact, "EN" would match any button with those letters in its name, such as "Send".
  await page.getByRole("button", { name: "EN", exact: true }).click();
  await page.getByRole("button", { name: /Chat with Zemu/ }).click();
  const chat = page.getByRole("dialog", { name: /Chat with Zemu/ });
  await chat.getByRole("textbox", { name: "Message" }).fill("How do I pay with bKash?");
  await chat.getByRole("button", { name: "Send message" }).click();
  // The question itself contains "bKash", so only a second match shows that an answer came.
  await expect(chat.getByText(/bKash/).nth(1)).toBeVisible();
  await page.keyboard.press("Escape");
  await expect(chat).toBeHidden();

  await page.getByRole("link", { name: /Sign In/ }).click();
  await page.getByRole("link", { name: "Create an Account" }).click();
  await registerHere(page, "Imran Khan", "imran@example.com");
  // Signing in began on the about page, so registering has to lead back there.
  await page.waitForURL("**/about");

  await page.getByRole("button", { name: /Imran/ }).click();
  const menu = page.getByRole("dialog", { name: "Your Zemora account" });
  await expect(menu.getByText("Regular Member")).toBeVisible();
  await menu.getByRole("button", { name: "Log out" }).click();
  await expect(page.getByRole("link", { name: /Sign In/ })).toBeVisible();
});
