/*
 * Tests the search box of the header with its list of suggestions, by keyboard and by pointer.
 * Each test starts with a fresh box on a page of the proxy service, beside a button that stands
 * for the rest of the page. Results are read from the printed router address, except where the
 * search leaves for another host. The list appears with a delay, so tests wait for it before they
 * press keys.
 */
import { cleanup, render, screen, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { MemoryRouter, useLocation } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { MAIN_SITE_ORIGIN } from "../platform/settings";
import { HeaderSearch } from "./HeaderSearch";

// Loads the lazy module first, so that the tests needn't wait for it.
await import("./SearchSuggestions");

/**
 * Prints path and query, because the search text travels in the query.
 */
const Address = () => {
  const { pathname, search } = useLocation();
  return <p data-testid="address">{pathname + search}</p>;
};

const address = () => screen.getByTestId("address").textContent;
const box = () => screen.getByRole("combobox", { name: "Paste a Japanese product link or search" });
/**
 * A closed list counts as no rows, so that tests can expect a length of 0. An open list without
 * rows would throw.
 */
const rows = () => {
  const list = screen.queryByRole("listbox", { name: "Search suggestions" });
  return list ? within(list).getAllByRole("option") : [];
};
/** The row marked as active for screen readers. */
const active = () => {
  // The focus stays in the box while the arrows move, and this attribute names the chosen row by
  // its id. Without a chosen row the result is null.
  const id = box().getAttribute("aria-activedescendant");
  return id && document.getElementById(id)?.textContent;
};

// The scope "proxy" matters for the tests that press Enter without a row: it decides where free
// text goes.
beforeEach(() => {
  render(
    <MemoryRouter>
      <HeaderSearch defaultScope="proxy" />
      <button type="button">Elsewhere</button>
      <Address />
    </MemoryRouter>,
  );
});
afterEach(cleanup);

test("the arrows go round the list, and Enter opens the row that they reached", async () => {
  const user = userEvent.setup();
  await user.type(box(), "bid");
  await screen.findByRole("listbox", { name: "Search suggestions" });
  expect(rows()).toHaveLength(4);
  expect(active()).toBeNull();

  // With no row chosen, going up starts at the last of the four rows. Going down from there wraps
  // to the first, and once more reaches the second, the search in the shop.
  await user.keyboard("{ArrowUp}");
  expect(active()).toContain("Get “bid” from Japan");
  await user.keyboard("{ArrowDown}");
  expect(active()).toContain("Go to Zem Auction");
  await user.keyboard("{ArrowDown}{Enter}");
  expect(address()).toBe("/zem-search?q=bid&in=shop");
  expect(box()).toHaveProperty("value", "bid");
  expect(rows()).toHaveLength(0);
});

test("without a chosen row Enter looks for the text in the service of the page", async () => {
  const user = userEvent.setup();
  await user.type(box(), "rice cooker");
  await screen.findByRole("listbox");
  // Escape closes the list and also drops the row that the arrow had chosen. Otherwise Enter would
  // open that row instead of a request with the typed text.
  await user.keyboard("{ArrowDown}{Escape}");
  expect(box().getAttribute("aria-expanded")).toBe("false");
  await user.keyboard("{Enter}");
  expect(address()).toBe("/zavovado/request?title=rice%20cooker");
});

test("from a service's own host, Zemora's home is on the main one", async () => {
  const assign = vi.fn();
  // A URL object has the properties of a location, such as host and origin, and only `assign` is
  // added. The router can't reach another host, so a call of `assign` is what shows that the page
  // is left.
  vi.stubGlobal("location", Object.assign(new URL("http://shop.localhost:5173/"), { assign }));
  await userEvent.type(box(), "home{Enter}");
  expect(assign).toHaveBeenCalledExactlyOnceWith(`${MAIN_SITE_ORIGIN}/`);
  vi.unstubAllGlobals();
});

test("typing on forgets the chosen row", async () => {
  const user = userEvent.setup();
  await user.type(box(), "trac");
  await screen.findByRole("listbox");
  // The arrow chooses a row, then "k" completes the word "track". The choice belonged to the old
  // suggestions, so the button must act on the text alone, which leads to the tracking page.
  await user.keyboard("{ArrowDown}k");
  expect(active()).toBeNull();
  await user.click(screen.getByRole("button", { name: "Search" }));
  expect(address()).toBe("/track-order");
});

test("a press on a row opens it; a press elsewhere closes the list, and so does going on by Tab", async () => {
  const user = userEvent.setup();
  await user.type(box(), "camera bags");
  await screen.findByRole("listbox");
  await user.click(screen.getByRole("button", { name: "Elsewhere" }));
  expect(rows()).toHaveLength(0);

  await user.click(box());
  // The first Tab stays within the search, so the list remains open. The second one leaves it for
  // the button outside, and only that closes the list.
  await user.tab();
  expect(rows()).not.toHaveLength(0);
  await user.tab();
  expect(document.activeElement?.textContent).toBe("Elsewhere");
  expect(rows()).toHaveLength(0);

  await user.click(box());
  // The `>` holds the mouse button down without releasing it, so the row has to open on the press
  // and not on the click. The focus must remain in the box, since losing it would close the list
  // before the row was opened.
  await user.pointer({ keys: "[MouseLeft>]", target: rows()[0] });
  expect(address()).toBe("/devivor/category/cameras-photography/camera-bags");
  expect(document.activeElement).toBe(box());
});
