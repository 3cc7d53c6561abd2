/*
 * Tests the buy buttons through what a visitor sees and through the cart they fill. Each test
 * renders an item, presses a button and waits for the outcome, since a used item is checked before
 * it is added. The address of the item decides which answer that check gives. The cart outlives a
 * render, so it is emptied after each test.
 */
import { cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { MemoryRouter, Route, Routes } from "react-router";
import { afterEach, expect, test } from "vitest";
import { JapanBuyButtons } from "./JapanBuyButtons";
import { addToJapanCart, japanCartLines, removeJapanCartItems } from "./japan-cart";
import type { JapanBuyItem } from "./pick-buy";

/**
 * Used, with a price and no pickId: the buttons are offered, and a press checks the item by its
 * address. Tests override only what they are about.
 */
const gameConsole: JapanBuyItem = {
  url: "https://jp.mercari.com/item/m71504429037",
  title: "Console",
  image: "",
  marketplace: "Mercari",
  category: "toys",
  priceJpy: 27_000,
  used: true,
  instant: true,
};

/**
 * Kept apart from show so that rerender can pass the same tree, which preserves the state of the
 * buttons. The router is needed for their links and navigation.
 */
const page = (item: Partial<JapanBuyItem>) => (
  <MemoryRouter>
    <JapanBuyButtons item={{ ...gameConsole, ...item }} />
  </MemoryRouter>
);
const show = (item: Partial<JapanBuyItem>) => render(page(item));

afterEach(() => {
  cleanup();
  removeJapanCartItems(japanCartLines().map(({ key }) => key));
});

// The first row is sold and an auction at once, which proves that sold is decided first.
test.each<
  [what: string, item: Partial<JapanBuyItem>, role: string, name: string, leadsTo?: string]
>([
  ["sold", { sold: true, auction: true }, "button", "Sold out"],
  ["an auction", { auction: true }, "link", "Bid with Zemora", "/rudezizuze/japan?url=https%3A"],
  ["without a price", { instant: false }, "link", "Get the full price", "/zavovado/request?url="],
])("%s", (_what, item, role, name, leadsTo = "") => {
  show(item);
  expect(screen.queryByRole("button", { name: /^Buy now/ })).toBeNull();
  expect(screen.getByRole(role, { name }).getAttribute("href") ?? "").toContain(leadsTo);
});

test("a used item that has gone meanwhile doesn't reach the cart", async () => {
  const { rerender } = show({});
  await userEvent.click(screen.getByRole("button", { name: "Add to cart: Console" }));
  expect(await screen.findByRole("button", { name: "Sold out" })).toBeDefined();
  expect(japanCartLines()).toEqual([]);

  // The list is updated as sold, and later staff list the item again.
  rerender(page({ sold: true }));
  // The sold render before this one cleared what the buttons had found out themselves. Without
  // that reset they would stay at "Sold out" here.
  rerender(page({}));
  expect(screen.getByRole("button", { name: "Add to cart: Console" })).toBeDefined();
});

// Unlike a sold item, a reserved one keeps its buttons and shows the reason as an alert.
test("what is kept for another buyer doesn't reach the cart either", async () => {
  show({ url: "https://jp.mercari.com/item/m52970318846" });
  await userEvent.click(screen.getByRole("button", { name: "Add to cart: Console" }));
  expect((await screen.findByRole("alert")).textContent).toContain("Reserved for another buyer");
  expect(japanCartLines()).toEqual([]);
});

test("a full cart says so, and an item that can't be checked is taken all the same", async () => {
  show({ url: "https://shop.example/1" });
  // Nine lines with different pickIds leave room for one more, so the press below makes ten. The
  // second item is then the eleventh and is refused.
  for (let at = 0; at < 9; at++) addToJapanCart({ ...gameConsole, pickId: `${at}` });
  await userEvent.click(screen.getByRole("button", { name: "Add to cart: Console" }));
  expect(await screen.findByRole("link", { name: "In cart — view" })).toBeDefined();
  // Removes the rendered page only; the ten lines stay in the cart for the second half.
  cleanup();
  show({ url: "https://shop.example/2", used: false });
  await userEvent.click(screen.getByRole("button", { name: "Buy now: Console" }));
  expect((await screen.findByRole("alert")).textContent).toBe("Up to 10 Japan items per order.");
});

// With a pickId and open choices, a press navigates before anything is checked or added. The
// buttons sit outside the routes, so they stay on screen while the route next to them changes.
test("shoes are bought on their own page, where a size is chosen", async () => {
  render(
    <MemoryRouter>
      <JapanBuyButtons item={{ ...gameConsole, used: false, pickId: "shoes", hasChoices: true }} />
      <Routes>
        <Route path="/item/shoes" element="Choose a size" />
        <Route path="*" element={null} />
      </Routes>
    </MemoryRouter>,
  );
  await userEvent.click(screen.getByRole("button", { name: "Add to cart: Console" }));
  expect(screen.getByText("Choose a size")).toBeDefined();
  expect(japanCartLines()).toEqual([]);
});
