/*
 * Tests the whole home page against the test backend's store: how live goods mix with examples in
 * the rows, and which main heading appears when a banner has no English words. Each test renders
 * the page in a memory router and waits for content that arrives late before it reads anything.
 */
import { cleanup, render, screen, waitFor, within } from "@testing-library/react";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test } from "vitest";
import { Time } from "../../../backend/platform/values";
import { HOUR_MS } from "../../lib/time";
import { ZemoraV4Home } from "./ZemoraV4Home";

// Skips the intro, because jsdom doesn't support modal dialogs.
localStorage.setItem("zm-intro-at", String(Date.now()));

/**
 * Gives a time relative to the present, so negative values lie in the past.
 */
const from = (ms: number) => new Time(Date.now() + ms);

afterEach(cleanup);

/** Returns the titles of a row's cards. */
const row = (id: string) =>
  within(document.getElementById(id) as HTMLElement)
    .getAllByRole("heading", { level: 3 })
    .map(({ textContent }) => textContent);

test("examples fill the rows until there are live goods, which come first", async () => {
  render(<ZemoraV4Home />, { wrapper: MemoryRouter });
  // The lower sections load lazily, so the test waits here; row would throw on an id that isn't in
  // the document yet.
  await screen.findByRole("region", { name: "Why buyers trust Zemora" });
  expect(screen.getByRole("heading", { level: 1 }).textContent).toMatch(/^Send us a Japanese link/);
  const examples = row("zem-shop-section");
  expect(examples).toHaveLength(10);
  expect(row("zem-proxy-section")).toHaveLength(10);
  expect(row("zem-auction-section")).toHaveLength(10);
  expect(screen.getByRole("heading", { name: "In stock in Bangladesh" })).toBeDefined();

  // Shared fields of a product that can be sold and a lot that can be bid on; each record below
  // changes just what its case needs.
  const product = { status: "active", stock: 2, priceBdt: 900 };
  const lot = { status: "open", currentBidBdt: 500, bidCount: 1 };
  backend.store.write((batch) => {
    batch.set("v4SellerProducts/old", { ...product, title: "Kettle", createdAt: from(-HOUR_MS) });
    batch.set("v4SellerProducts/new", { ...product, title: "Teapot", createdAt: from(0) });
    // Zero stock must keep this product out although its status is active.
    batch.set("v4SellerProducts/gone", { ...product, stock: 0, title: "Cup", createdAt: from(0) });
    batch.set("v4AuctionListings/open", { ...lot, title: "Lens", closesAt: from(HOUR_MS) });
    // The status still says open, so the closing time an hour ago is what must rule this lot out.
    batch.set("v4AuctionListings/over", { ...lot, title: "Flash", closesAt: from(-HOUR_MS) });
    batch.set("v4Reviews/one", {
      buyerName: "Mina Akter",
      buyerId: "mina",
      rating: 5,
      createdAt: from(0),
      comment: "Arrived in two days.",
      itemTitle: "Kettle",
      kind: "shop",
    });
  });
  // Newest comes first, so Teapot precedes Kettle. Two live products push out two examples, which
  // leaves 2 + 8 = 10 cards.
  await waitFor(() =>
    expect(row("zem-shop-section")).toEqual(["Teapot", "Kettle", ...examples.slice(0, 8)]),
  );
  await screen.findByText(/· 1 lot open now/);
  expect(row("zem-auction-section")).toHaveLength(10);
  expect(row("zem-auction-section")[0]).toBe("Lens");
  expect(await screen.findByText(/from 1 verified review$/)).toBeDefined();
});

// Neither case supplies an English headline, which is what should keep the page's own heading in
// place.
test.each([
  ["no words", {}],
  ["Bengali words alone", { headlineBn: "নববর্ষের অফার" }],
])("a banner with %s leaves the page its English heading", async (_, words) => {
  backend.store.write((batch) =>
    batch.set("heroBanners/sale", {
      placement: "home",
      active: true,
      mediaUrl: "/a.webp",
      ...words,
    }),
  );
  render(<ZemoraV4Home />, { wrapper: MemoryRouter });
  expect(await screen.findByRole("region", { name: "Zemora" })).toBeDefined();
  expect(screen.getByRole("heading", { level: 1 }).textContent).toMatch(/delivered to Bangladesh$/);
});
