/*
 * Opens the chat dialog and returns locators and a writing helper for it, so that journeys can
 * send messages and check answers without knowing its markup.
 */
import { expect, type Page } from "@playwright/test";

/** Opens the website's chat, in which Zemu answers. */
export async function openChat(page: Page) {
  await page.getByRole("button", { name: /^Chat with Zemu/ }).click();
  const chat = page.getByRole("dialog", { name: /Chat with Zemu/ });
  const composer = chat.getByRole("textbox", { name: "Message" });
  await expect(chat).toBeVisible();
  return {
    composer,
    // Looks only in the log, so text in the composer doesn't count.
    says: (text: string | RegExp) => chat.getByRole("log").getByText(text),
    problem: chat.getByRole("alert"),
    write: async (text: string) => {
      await composer.fill(text);
      await composer.press("Enter");
    },
  };
}
