/*
 * Runs the review page for store profiles against a test backend and checks both the screen and
 * what is stored. The first test takes two waiting stores through the two possible decisions, down
 * to the notifications sent to their sellers. The second checks that a failed read shows an error
 * and not an empty queue. The documents are set before each test, so the tests do not depend on
 * each other's decisions.
 */
import { cleanup, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { MemoryRouter } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type Plain, Time } from "../../../../backend/platform/values";
import { openDesk, signInSadia } from "../../../../backend/testing/staff";
import { ALL_MANAGE_PERMISSIONS } from "../../../staff/rules";
import { AdminSellerStoresPage } from "./AdminSellerStoresPage";

await signInSadia();

/**
 * `data` is spread last, so a test store can replace the defaults, as the second one does with its
 * `createdAt`.
 */
const store = (sellerId: string, data: Plain): [string, Plain] => [
  `v4SellerStores/${sellerId}`,
  { sellerId, status: "pending_review", createdAt: new Time(1_000), ...data },
];
const stored = (id: string) => backend.store.get(`v4SellerStores/${id}`);

beforeEach(() => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  // The two stores cover different gaps: the first has a logo address that must not become a link
  // and no banner, the second has no name and a banner path without a host.
  backend.documents.setAll([
    ["adminUsers/sadia", { status: "active", permissions: ALL_MANAGE_PERMISSIONS }],
    store("anika", { displayName: "Kagaz", logoUrl: "javascript:alert(1)" }),
    store("sohel", { createdAt: new Time(2_000), bannerUrl: "/banner.webp" }),
  ]);
});
// Unmounts the page, so that queries in the next test do not find leftovers of this one.
afterEach(cleanup);

/**
 * Finds the store by its heading and limits later queries to the `article` around it, because both
 * cards have buttons with the same names.
 */
const card = async (title: string) =>
  within(
    (await screen.findByRole("heading", { level: 2, name: title })).closest(
      "article",
    ) as HTMLElement,
  );

test("staff publish a store, and send the next one back with a note", async () => {
  openDesk("marketplace", <AdminSellerStoresPage />);
  // "Provided" appears once, for the logo, as there is no banner. The single link is the preview
  // of the store: the `javascript:` logo address counts as provided but gets no link.
  const kagaz = await card("Kagaz");
  expect(kagaz.getAllByText("Provided")).toHaveLength(1);
  expect(kagaz.getAllByRole("link")).toHaveLength(1);
  await userEvent.click(kagaz.getByRole("button", { name: /^Approve/ }));
  await waitFor(() => expect(screen.queryByText("Kagaz")).toBeNull());
  expect(stored("anika")).toMatchObject({ status: "published", rejectionNote: "" });

  // A store without a name is listed under the fallback title. Its note is typed with spaces
  // around it and must be stored and sent without them.
  const untitled = await card("Untitled store");
  await userEvent.click(untitled.getByRole("button", { name: /^Reject/ }));
  await userEvent.type(untitled.getByLabelText(/^Note/), " Name it. ");
  await userEvent.click(untitled.getByRole("button", { name: "Send back to draft" }));
  expect(await screen.findByText("Nothing waiting for review right now.")).toBeDefined();
  expect(stored("sohel")).toMatchObject({ status: "draft", rejectionNote: "Name it." });
  // Sorting makes the comparison independent of the order in which the backend returns the
  // notifications.
  const told = backend.store.find({ collection: "v4Notifications" });
  expect(told.map(({ data }) => [data.userId, data.type, data.body]).sort()).toEqual([
    [
      "anika",
      "store_published",
      "Zemora approved your store profile. It is now visible to customers.",
    ],
    ["sohel", "store_rejected", "Name it."],
  ]);
});

test("a queue that could not be read is never called empty", async () => {
  // Disabling the staff account makes the read of the queue fail.
  backend.documents.setAll([["adminUsers/sadia", { status: "disabled" }]]);
  render(<AdminSellerStoresPage />, { wrapper: MemoryRouter });
  expect(await screen.findByText(/^Could not load the store profiles/)).toBeDefined();
  expect(screen.queryByText(/^Nothing waiting/)).toBeNull();
});
