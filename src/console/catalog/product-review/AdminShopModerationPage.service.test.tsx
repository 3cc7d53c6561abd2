/*
 * Runs the moderation page against the test backend and checks both the screen and the stored
 * products. Each test starts with two pending products, opens the page and finds a card by its
 * title. A colleague's decision is played by writing to the store directly.
 */
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type Plain, Time } from "../../../../backend/platform/values";
import { openDesk, signInSadia } from "../../../../backend/testing/staff";
import { MINUTE_MS } from "../../../lib/time";
import { ALL_MANAGE_PERMISSIONS, NO_PERMISSIONS } from "../../../staff/rules";
import { AdminShopModerationPage } from "./AdminShopModerationPage";

await signInSadia();

/**
 * `age` is in minutes. `data` is spread last, so it can replace any of the default fields.
 */
const product = (title: string, age: number, data: Plain = {}): [string, Plain] => {
  const sent = new Time(Date.now() - age * MINUTE_MS);
  return [
    `v4SellerProducts/${title}`,
    {
      sellerId: "tanvir",
      title,
      priceBdt: 18_500,
      stock: 2,
      images: [],
      status: "pending_review",
      createdAt: sent,
      updatedAt: sent,
      ...data,
    },
  ];
};
const stored = (title: string) => backend.store.get(`v4SellerProducts/${title}`);

// Lens is 9 minutes old and Tripod 60, so the page must put Tripod first although it is listed
// second here. Their video addresses cover both cases: one that can't be shown to buyers and one
// that can.
beforeEach(() => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  backend.documents.setAll([
    ["adminUsers/sadia", { status: "active", permissions: ALL_MANAGE_PERMISSIONS }],
    ["v4Users/kenta", { fullName: "Kenta Mori" }],
    product("Lens", 9, { videoUrl: "javascript:alert(1)", brand: "Kumo" }),
    product("Tripod", 60, { videoUrl: "https://youtu.be/aqz-KE-bpKQ" }),
  ]);
});
afterEach(cleanup);

/**
 * Waits for the Lens card, so the products have arrived before a test looks for anything. A test
 * that uses this needs Lens to be pending.
 */
const open = async () => {
  openDesk("marketplace", <AdminShopModerationPage />);
  await screen.findByRole("heading", { level: 2, name: "Lens" });
};
/**
 * Both cards have the same buttons, so the search is limited to the article around one title.
 */
const card = (title: string) =>
  within(screen.getByRole("heading", { level: 2, name: title }).closest("article") as HTMLElement);
const titles = () =>
  screen.queryAllByRole("heading", { level: 2 }).map((heading) => heading.textContent);

test("staff list one product, turn the next down with a reason, and nothing is left", async () => {
  await open();
  expect(titles()).toEqual(["Tripod", "Lens"]);
  expect(card("Lens").getByText("৳18,500 · 2 in stock")).toBeDefined();
  expect(card("Lens").getByText(/will not be shown to buyers/)).toBeDefined();
  // The address is a script, so it may appear as text but not as a link.
  expect(card("Lens").queryByRole("link")).toBeNull();
  expect(card("Tripod").getByRole("link").textContent).toBe("https://youtu.be/aqz-KE-bpKQ");

  await userEvent.click(card("Tripod").getByRole("button", { name: /^Approve/ }));
  await waitFor(() => expect(titles()).toEqual(["Lens"]));
  expect(stored("Tripod")).toMatchObject({ status: "active", reviewedBy: "sadia" });
  await userEvent.type(card("Lens").getByLabelText(/^Why/), "Show the glass.");
  await userEvent.click(card("Lens").getByRole("button", { name: /^Reject/ }));
  expect(await screen.findByText("Nothing waiting for review right now.")).toBeDefined();
  expect(stored("Lens")).toMatchObject({ status: "delisted", rejectionNote: "Show the glass." });
});

test("whoever is second reads who was first, though the card is gone", async () => {
  await open();
  // Fetched before the colleague's write, because the card may be gone afterwards. The plain click
  // below follows the write with no await between them, so the page still holds the old state when
  // it is pressed.
  const approve = card("Lens").getByRole("button", { name: /^Approve/ });
  const now = new Time(Date.now());
  const decision = { status: "delisted", reviewedBy: "kenta", reviewedAt: now, updatedAt: now };
  backend.store.write((batch) => batch.update("v4SellerProducts/Lens", decision));
  // This page hasn't received the change yet.
  approve.click();
  expect((await screen.findByRole("alert")).textContent).toContain(
    "“Lens”: Kenta Mori has already delisted it.",
  );
  // The message outlives the Lens card, which is why it has to appear outside the card.
  expect(titles()).toEqual(["Tripod"]);
  await userEvent.click(screen.getByRole("button", { name: "Dismiss" }));
  expect(screen.queryByRole("alert")).toBeNull();
});

test("who may only look decides nothing", async () => {
  const permissions = { ...NO_PERMISSIONS, marketplace: "view" };
  backend.documents.setAll([["adminUsers/sadia", { status: "active", permissions }]]);
  await open();
  // Waits because the access rights may arrive later than the products.
  await waitFor(() => expect(card("Lens").getByText(/^View-only access/)).toBeDefined());
  // getAllByRole throws when it finds no button, so this loop can't pass without checking one.
  for (const button of card("Lens").getAllByRole<HTMLButtonElement>("button")) {
    expect(button.disabled).toBe(true);
  }
});
