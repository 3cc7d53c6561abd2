/*
 * Renders console pages against a seeded backend store and checks what staff read on them. Three
 * orders of different ages are written again before each test, and each test then changes the
 * permissions or orders that it is about. The store outlives a single test: the mark that one
 * win-back test leaves behind is deleted by the next one, so their order matters.
 */
import { cleanup, render, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import type { ReactElement } from "react";
import { MemoryRouter } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type Plain, Time } from "../../../../backend/platform/values";
import { openDesk, signInSadia } from "../../../../backend/testing/staff";
import { DAY_MS } from "../../../lib/time";
import { NO_PERMISSIONS } from "../../../staff/rules";
import { AdminSellerHealthPage } from "../../catalog/seller-health/AdminSellerHealthPage";
import { AdminCustomersPage } from "../../customers/customer-list/AdminCustomersPage";
import { AdminAnalyticsPage } from "../analytics/AdminAnalyticsPage";
import { SalesFunnel } from "../funnel/SalesFunnel";
import { AdminReportsPage } from "./AdminReportsPage";

// The top-level await finishes the sign-in before the tests below are registered.
await signInSadia();

const { store } = backend;
const set = (path: string, data: Plain) => store.write((batch) => batch.set(path, data));

/**
 * Writes the whole staff document. Permissions start from none, so a test grants exactly what it
 * names.
 */
const may = (permissions: Plain) =>
  set("adminUsers/sadia", { status: "active", permissions: { ...NO_PERMISSIONS, ...permissions } });

/**
 * `more` is spread last and so replaces the defaults. A test can write an id again to change that
 * order.
 */
const order = (id: string, daysAgo: number, more: Plain = {}) =>
  set(`v4Orders/${id}`, {
    kind: "shop",
    status: "completed",
    itemTitle: "Cup",
    quantity: 1,
    totalBdt: 1_000,
    sellerId: "rafi",
    buyerId: "mina",
    buyerName: "Mina",
    buyerPhone: "01711000001",
    createdAt: new Time(Date.now() - daysAgo * DAY_MS),
    ...more,
  });

// The ages carry the expectations: 1 day lies in the latest week, 50 days in the 30 days before
// the last 30, and 70 days before both. Mina has bought recently, while Tania's latest order is 50
// days old.
beforeEach(() => {
  may({ marketplace: "manage" });
  order("new", 1);
  order("old", 70, { totalBdt: 400 });
  order("away", 50, { buyerId: "tania", buyerName: "Tania", totalBdt: 300 });
});
afterEach(cleanup);

/**
 * The pattern is text that must stay away when the data could not be read.
 */
const PAGES: [name: string, page: ReactElement, goodNews: RegExp][] = [
  ["the reports", <AdminReportsPage key="r" />, /^No paid orders/],
  ["the funnel", <SalesFunnel key="f" />, /^Nothing stuck/],
  ["the customers", <AdminCustomersPage key="c" />, /^No customers/],
  ["the sellers' health", <AdminSellerHealthPage key="h" />, /^No sellers/],
  ["the analytics", <AdminAnalyticsPage key="a" />, /^Confirmed orders/],
];

test.each(PAGES)("%s call nothing good that could not be read", async (_name, page, goodNews) => {
  // Overrides the active account from `beforeEach`, so the page's reads fail.
  set("adminUsers/sadia", { status: "disabled" });
  render(page, { wrapper: MemoryRouter });
  await screen.findByText(/^Could not load/);
  // Checked after the failure text is there; during loading it would pass for the wrong reason.
  expect(screen.queryByText(goodNews)).toBeNull();
});

test("a period is compared with the one before, and its days go into a table", async () => {
  // The spy catches the Blob that the page offers for download.
  const files = vi.spyOn(URL, "createObjectURL").mockReturnValue("blob:x");
  URL.revokeObjectURL = () => {};
  openDesk("marketplace", <AdminReportsPage />, "/?days=7");
  await screen.findByText("No sales in the previous period");
  await userEvent.click(screen.getByRole("tab", { name: "Last 30 days" }));
  // 1,000 in the last 30 days against 300 in the 30 before: 700 / 300 is 233%.
  await screen.findByText("▲ 233% vs previous 30 days");
  await userEvent.click(screen.getByRole("button", { name: "Daily CSV" }));
  const file = files.mock.calls[0]?.[0] as Blob;
  const lines = (await file.text()).split("\n");
  expect(lines).toHaveLength(31);
  expect(lines[29]).toMatch(/^\d{4}-\d\d-\d\d,1,1000$/);
});

test("the analytics keep a sale that is packed, and owe its seller what the payouts desk says", async () => {
  // The sale still counts while it is processing, but its 950 is not owed yet. Sales are 1,000 +
  // 400 + 300 = 1,700, and 380 is owed for the completed order.
  order("new", 1, { status: "processing", sellerPayoutBdt: 950 });
  order("old", 70, { totalBdt: 400, sellerPayoutBdt: 380 });
  openDesk("marketplace", <AdminAnalyticsPage />);
  await screen.findByRole("row", { name: /rafi.*3.*৳1,700.*৳380$/ });
  const owed = screen.getByText("Seller payouts owed").parentElement;
  expect(owed?.textContent).toBe("Seller payouts owed৳380");
});

test("who has been asked back leaves the list, for everybody", async () => {
  openDesk("marketplace", <AdminCustomersPage />, "/?tab=winback");
  await screen.findByText("Win back · 1 to message");
  await userEvent.click(screen.getByRole("button", { name: "Messaged" }));
  await screen.findByText("Nobody to win back right now.");
  expect(store.get("winbackMarks/tania")).toMatchObject({ by: "sadia" });
  await userEvent.click(screen.getByRole("button", { name: "Show messaged recently (1)" }));
  await screen.findByText(/messaged just now$/);
});

test("who may only look gets no button for it", async () => {
  // Without this, Tania would still count as messaged and the list would be empty.
  store.write((batch) => batch.delete("winbackMarks/tania"));
  may({ marketplace: "view" });
  openDesk("marketplace", <AdminCustomersPage />, "/?tab=winback");
  await screen.findByText("Win back · 1 to message");
  // Retried until the button is gone, because the heading alone does not show that the permissions
  // have arrived.
  await waitFor(() => expect(screen.queryByRole("button", { name: "Messaged" })).toBeNull());
});
