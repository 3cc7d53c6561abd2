/*
 * Runs the product requests page against the backend used for testing, as a signed-in member of
 * staff with either view or manage rights. The tests follow a request from the list to its end,
 * and check that text typed by visitors can't turn into a harmful link, add fields to an e-mail or
 * break the page. Each test starts from the two requests that `beforeEach` stores, and the last
 * one replaces them with its own.
 */
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type Plain, Time } from "../../../../backend/platform/values";
import { pressReady } from "../../../../backend/testing/press-ready";
import { openDesk, signInSadia } from "../../../../backend/testing/staff";
import { ProductRequestsAdmin } from "./ProductRequestsAdmin";

await signInSadia();

/**
 * A request with neither link nor e-mail unless `more` gives one.
 */
const wish = (searchTerm: string, more: Plain): Plain => ({
  searchTerm,
  link: null,
  email: null,
  createdAt: new Time(1),
  ...more,
});
/**
 * Sets the permission before the page opens, so it starts with the rights the test is about.
 */
const open = (level: string, address = "/") => {
  backend.documents.setAll([
    ["adminUsers/sadia", { status: "active", permissions: { requests: level } }],
  ]);
  openDesk("requests", <ProductRequestsAdmin />, address);
};
/**
 * Finds the whole card by its title, so that later queries can't hit a button of another request.
 */
const cardOf = async (text: string) =>
  within((await screen.findByText(text)).closest("li") as HTMLElement);

beforeEach(() =>
  backend.documents.setAll([
    ["productRequests/pen", wish("Pen", { link: "javascript:alert(1)", email: "a@b.jp?bcc=c" })],
    ["productRequests/cup", wish("Cup", { link: "https://www.shop.example/cup" })],
  ]),
);
afterEach(cleanup);

test("whatever a visitor has typed leads nowhere but where it should", async () => {
  open("view");
  const pen = await cardOf("“Pen”");
  // The full list of links on the card: the typed "javascript:" address must not be among them. In
  // both links, "?" and "=" from the e-mail are encoded, so "bcc" stays part of the address and
  // doesn't become a field.
  expect(pen.getAllByRole("link").map((link) => link.getAttribute("href"))).toEqual([
    "/admin/marketplace/quotation?email=a%40b.jp%3Fbcc%3Dc",
    `mailto:a@b.jp%3Fbcc%3Dc?subject=${encodeURIComponent('Zemora — about "Pen"')}`,
  ]);
  // The refused address is still shown, as plain text.
  expect(pen.getByText("javascript:alert(1)")).toBeDefined();
  const cup = await cardOf("“Cup”");
  const link = cup.getByRole("link", { name: "shop.example/cup" });
  expect(link.getAttribute("href")).toBe("https://www.shop.example/cup");
  // With "view" rights, there is nothing to change a request with.
  expect(screen.queryByRole("button", { name: "Done" })).toBeNull();
});

test("a request is done, comes back and goes for good", async () => {
  // Deleting asks for confirmation first, and the test must answer yes.
  vi.spyOn(window, "confirm").mockReturnValue(true);
  open("manage");
  await pressReady(await (await cardOf("“Cup”")).findByRole("button", { name: "Done" }));
  await waitFor(() => expect(screen.queryByText("“Cup”")).toBeNull());
  // The tab's name also contains a count, so only its beginning is matched.
  await userEvent.click(screen.getByRole("tab", { name: /^Done/ }));
  await pressReady((await cardOf("“Cup”")).getByRole("button", { name: "Back to new" }));
  await screen.findByText("Nothing here.");
  await userEvent.click(screen.getByRole("button", { name: /with a link/ }));
  // Choosing the tile for links keeps the "New" tab selected, as those requests are a part of the
  // new ones. Both stored requests are new again, hence the 2.
  expect(screen.getByRole("tab", { selected: true }).textContent).toBe("New2");
  await pressReady((await cardOf("“Cup”")).getByRole("button", { name: 'Delete "Cup"' }));
  await waitFor(() => expect(backend.store.get("productRequests/cup")).toBeNull());
  expect(confirm).toHaveBeenCalledWith('Delete the request "Cup"?');
});

test("a request with an emoji at any place can be answered by e-mail", async () => {
  // The emoji takes two UTF-16 units, at positions 59 and 60. A plain cut after 60 units would
  // keep half of it, and `encodeURIComponent` throws on half a pair.
  const long = `${"a".repeat(59)}🎁 for my son`;
  // The second request has half an emoji in its words and its address, which must not stop the
  // card from showing an e-mail link.
  backend.documents.setAll([
    ["productRequests/gift", wish(long, { email: "a@b.jp" })],
    ["productRequests/half", wish("Half \ud83c", { email: "\ud83ca@b.jp" })],
  ]);
  open("view");
  const gift = await cardOf(`“${long}”`);
  // The emoji is left out whole, so the subject ends after the 59 letters.
  expect(gift.getByRole("link", { name: "Email" }).getAttribute("href")).toBe(
    `mailto:a@b.jp?subject=${encodeURIComponent(`Zemora — about "${"a".repeat(59)}"`)}`,
  );
  expect((await cardOf("“Half ”")).getByRole("link", { name: "Email" })).toBeDefined();
});
