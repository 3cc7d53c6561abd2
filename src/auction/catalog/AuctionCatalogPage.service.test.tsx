/*
 * Renders the real catalogue page in an in-memory router and plays through it as a visitor would,
 * by labels and roles. Lots and settings are written to the backend's store, and the page has to
 * pick them up from there. A small probe beside the page prints the router's query string, so the
 * tests can compare what a control did to the address with what the lots show.
 */
import { cleanup, render, screen, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { MemoryRouter, useLocation } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type Plain, Time } from "../../../backend/platform/values";
import { openLot } from "../../../backend/testing/auction";
import { HOUR_MS } from "../../lib/time";
import { AuctionCatalogPage } from "./AuctionCatalogPage";

/**
 * Each key becomes the lot's id, and the fields go through openLot. The lots are set in one batch
 * and so arrive together.
 */
const list = (lots: Record<string, Plain>) =>
  backend.store.write((batch) => {
    for (const [id, fields] of Object.entries(lots)) {
      batch.set(`v4AuctionListings/${id}`, openLot(fields));
    }
  });

/**
 * MemoryRouter leaves the browser's own address alone, so the query has to be read from inside the
 * router.
 */
const Address = () => <p data-testid="address">{useLocation().search}</p>;

const open = (search = "") =>
  render(
    <MemoryRouter initialEntries={[`/rudezizuze${search}`]}>
      <AuctionCatalogPage />
      <Address />
    </MemoryRouter>,
  );

const results = async () => within(await screen.findByRole("region", { name: "Results" }));
/**
 * A link that carries none of the three titles gives undefined, which is why one caller filters
 * the result before counting.
 */
const titles = (links: HTMLElement[]) =>
  links.map((link) => /Film camera|Paper lamp|Fountain pen/.exec(link.textContent ?? "")?.[0]);

beforeEach(() => {
  vi.spyOn(console, "error").mockImplementation(() => {});
});
// Unmounts the page, or the next test would also find this one's elements on the screen.
afterEach(cleanup);

test("with nothing to bid on, the page tells how lots work", async () => {
  open();
  await screen.findByText("No lots are open right now");
  expect(screen.getAllByText(/^Example · from/)).toHaveLength(10);
});

test("every control changes the address, and the lots follow", async () => {
  // Two hours ahead, because the page drops lots whose closing time isn't later than its clock.
  const closesAt = new Time(Date.now() + 2 * HOUR_MS);
  // The camera sets no title, so the "Film camera" that is looked for comes from openLot.
  list({
    camera: { condition: "Used", currentBidBdt: 9_000, bidCount: 2 },
    lamp: { title: "Paper lamp", category: "Home & Interior", buyNowPriceBdt: 3_000, closesAt },
    pen: { title: "Fountain pen", category: "Office & Business", condition: "Unused", closesAt },
  });
  open();
  await screen.findByText("3 lots open now");
  const soon = within(screen.getByRole("region", { name: "Ending soon" }));
  expect(titles(soon.getAllByRole("link")).filter(Boolean)).toHaveLength(3);

  const seeAll = screen.getByRole("link", { name: "See all: Most bids" });
  // The hash is taken apart from the rest, since the test only asks that it points to an element
  // on the page.
  const { pathname, search, hash } = new URL((seeAll as HTMLAnchorElement).href);
  expect([pathname, search]).toEqual(["/rudezizuze", "?sort=bids"]);
  // The page scrolls past the banner to the requested section.
  expect(document.querySelector(hash)).not.toBeNull();
  await userEvent.click(seeAll);
  const found = await results();
  expect(found.getByRole("status").textContent).toBe("3 lots");
  // The typed sign and comma must not reach the address, which gets max=5000. The camera at 9,000
  // then drops out, and 2 of 3 lots remain.
  await userEvent.type(screen.getByLabelText("Maximum price"), "৳5,000");
  await userEvent.click(screen.getByRole("button", { name: "Apply" }));
  expect(screen.getByTestId("address").textContent).toBe("?sort=bids&max=5000");
  expect(found.getByRole("status").textContent).toBe("2 lots");

  await userEvent.click(screen.getByRole("radio", { name: "Unused" }));
  expect(titles(found.getAllByRole("link", { name: /pen/ }))).toEqual(["Fountain pen"]);
  // The search joins the filters already set: the lamp exists, but it isn't among the "Unused"
  // lots, so nothing matches.
  await userEvent.type(screen.getByLabelText("Search Zem Auction"), "lamp{Enter}");
  await found.findByText("No lots match");
  await userEvent.click(found.getByRole("link", { name: "Clear" }));
  await screen.findByText("3 lots open now");
  // The box isn't controlled by React state, so this holds only if the form is reset when q leaves
  // the address.
  expect(screen.getByLabelText("Search Zem Auction")).toHaveProperty("value", "");
});

test("a new lot appears by itself", async () => {
  open("?q=telescope");
  await screen.findByText("No lots match");
  // Written after the page has settled on an empty result, and without opening it again, so only a
  // live list can pass.
  list({ telescope: { title: "Telescope" } });
  await screen.findByRole("link", { name: /Telescope/ });
});

test("a search stays in its category, though staff have added that one", async () => {
  backend.store.write((batch) =>
    batch.set("config/rudEzizuzeCategories", { categories: ["Rare finds"] }),
  );
  open("?category=Rare+finds");
  // The chips and the side list both draw this button, hence the "All" query. Waiting for it makes
  // sure that the added category has arrived before the search is sent.
  await screen.findAllByRole("button", { name: "Rare finds (0)" });
  await userEvent.type(screen.getByLabelText("Search Zem Auction"), "lamp{Enter}");
  expect(screen.getByTestId("address").textContent).toBe("?category=Rare+finds&q=lamp");
});
