/*
 * Runs the quotation page in a memory router against a record in the backend store, from the first
 * read to the hand-over to the request page. `set` writes the record and `open` renders the page
 * for an id, while `list` and `listed` write and read the request draft in session storage. The
 * tests share that one record and that draft, so both are reset before each test. The request page
 * is only a line of text here, enough to prove that the navigation took place.
 */
import { cleanup, fireEvent, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { createMemoryRouter, RouterProvider } from "react-router";
import { afterEach, beforeEach, expect, test } from "vitest";
import { Time } from "../../../backend/platform/values";
import { DAY_MS } from "../../lib/time";
import { REQUEST_DRAFT_KEY } from "../../picks/request-draft";
import { MAX_REQUEST_ITEMS } from "../../proxy/request";
import { parseRequestDraft } from "../../proxy/request-draft";
import { ProxyQuotePage } from "./ProxyQuotePage";

/**
 * The delivery price is unknown, so the total is the item and its 10% fee alone: 9,000 + 900 =
 * 9,900.
 */
const line = { itemBdt: 9_000, deliveryBdt: null, feeBdt: 900, feePct: 10, totalBdt: 9_900 };
const stored = {
  quoteNumber: "ZQ-1",
  rate: 0.9,
  revision: 1,
  source: "website",
  items: [{ title: "Pen", marketplace: "Mercari", priceJpy: 10_000, quantity: 2, line }],
  summary: {
    itemsBdt: 9_000,
    deliveryBdt: 0,
    feeBdt: 900,
    discountBdt: 450,
    totalBdt: 9_450,
    pendingDelivery: 1,
  },
  extras: [{ label: "Thanks", amountBdt: -300 }],
  validUntil: new Time(Date.now() + DAY_MS),
};

/**
 * The spread is shallow: a changed `summary` or `items` replaces the whole field, so a caller who
 * changes one sum must spread `stored.summary` as well.
 */
const set = (changes: object = {}) =>
  backend.store.write((batch) => batch.set("proxyQuotes/q1", { ...stored, ...changes }));

function open(id: string, state?: object) {
  const router = createMemoryRouter(
    [
      { path: "/zavovado/quote/:id", element: <ProxyQuotePage /> },
      { path: "/zavovado/request", element: "The request page" },
    ],
    { initialEntries: [{ pathname: `/zavovado/quote/${id}`, state }] },
  );
  render(<RouterProvider router={router} />);
}

beforeEach(() => {
  sessionStorage.clear();
  set();
});
afterEach(cleanup);

test("a customer reads the price, and sees what Zemora has agreed to since", async () => {
  // The handed-over quotation has another id, so the page must ignore it and wait for the stored
  // one. It has no items either, and could not be drawn.
  open("q1", { quote: { id: "another", quoteNumber: "ZQ-9" } });
  expect(await screen.findByText("Estimated total")).toBeDefined();
  expect(screen.getByText("¥10,000 × 2", { exact: false })).toBeDefined();
  expect(screen.getByText("−৳300")).toBeDefined();
  expect(screen.getByText("−৳450")).toBeDefined();
  expect(screen.getByText(/^\+ delivery for 1 item, which/)).toBeDefined();

  set({ revision: 2, source: "staff", summary: { ...stored.summary, totalBdt: 8_500 } });
  // The page reads the record again on focus, so this event is what brings the new price to the
  // screen.
  fireEvent.focus(window);
  expect(await screen.findByText("Revised · v2")).toBeDefined();
  const order = screen.getByRole("link", { name: "Order this on WhatsApp" });
  expect(decodeURIComponent(order.getAttribute("href") ?? "")).toContain("ZQ-1 (৳8,500).");
});

const listed = () => parseRequestDraft(sessionStorage.getItem(REQUEST_DRAFT_KEY));
const list = (items: readonly object[]) =>
  sessionStorage.setItem(REQUEST_DRAFT_KEY, JSON.stringify(items));

test("an estimate that has ended is asked for anew, beside what is on the list already", async () => {
  const [pen] = stored.items;
  const ink = { ...pen, title: "Ink" };
  // The price ended a day ago. Pen stands in both the quotation and the draft below; Ink is only
  // in the quotation.
  set({ validUntil: new Time(Date.now() - DAY_MS), items: [pen, ink] });
  list([
    { title: "Lamp", priceJpy: 4_000, quantity: 1 },
    { title: "Pen", priceJpy: 10_000, quantity: 3 },
  ]);
  open("q1");
  expect(await screen.findByText(/^This price has expired/)).toBeDefined();
  await userEvent.click(screen.getByRole("button", { name: "Get today’s price" }));
  expect(await screen.findByText("The request page")).toBeDefined();
  // Pen keeps the customer's own quantity of 3 rather than the quotation's 2, and only Ink is
  // added, after the items that were there.
  expect(listed()).toMatchObject([
    { title: "Lamp" },
    { title: "Pen", quantity: 3 },
    { title: "Ink", priceJpy: 10_000, quantity: 2 },
  ]);
});

test("a full list stays as it is", async () => {
  set({ validUntil: new Time(Date.now() - DAY_MS) });
  // The draft is already at the limit, so even the quotation's single item has no room.
  const titles = Array.from({ length: MAX_REQUEST_ITEMS }, (_, at) => `Lamp ${at}`);
  list(titles.map((title) => ({ title, priceJpy: 4_000, quantity: 1 })));
  open("q1");
  await userEvent.click(await screen.findByRole("button", { name: "Get today’s price" }));
  expect(await screen.findByText(/^One request can hold up to/)).toBeDefined();
  expect(listed().map(({ title }) => title)).toEqual(titles);
});

test("a link that leads nowhere says so", async () => {
  open("nobody");
  // The text goes to both a heading for screen readers and the visible empty state, so a query for
  // a single match would not do.
  expect((await screen.findAllByText("Quotation not found")).length).toBeGreaterThan(0);
});
