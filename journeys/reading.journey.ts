import { expect, test } from "./zemora";

test("a link to one section leads there from any host, and another one through the contents", async ({
  page,
  baseURL,
}) => {
  await page.setViewportSize({ width: 390, height: 844 });
  await page.goto(`${baseURL?.replace("://", "://shop.")}/privacy#data-deletion`);
  await expect(page.getByRole("heading", { name: "5. Deleting your data" })).toBeInViewport();
  expect(new URL(page.url()).hostname).toBe("localhost");

  const contents = page.getByRole("navigation", { name: "Contents" });
  await contents.getByRole("button", { name: "5. Deleting your data" }).click();
  await contents.getByRole("link", { name: "2. ID Documents and Order Details" }).click();
  await expect(page.getByRole("heading", { name: /^2\. ID Documents/ })).toBeInViewport();
  await expect(contents.getByRole("button")).toHaveText("2. ID Documents and Order Details");

  await page.goBack();
  await expect(page.getByRole("heading", { name: "5. Deleting your data" })).toBeInViewport();
});

test("an older address of a page leaves no step to go back to", async ({ page }) => {
  await page.goto("/about");
  await page.goto("/prohibited-items");
  await expect(page).toHaveURL(/\/prohibited$/);
  await page.goBack();
  await expect(page).toHaveURL(/\/about$/);
});
