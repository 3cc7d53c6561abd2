/*
 * Runs the review page against a test backend and follows staff decisions from the buttons to the
 * stored records. Before each test, three waiting lots and the rights of the signed-in member are
 * set up afresh. `open` renders the page and waits until the lots are there; `card`, `press` and
 * `titles` then work on what is visible, while `stored` reads the record itself.
 */
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type Plain, Time } from "../../../../backend/platform/values";
import { openLot } from "../../../../backend/testing/auction";
import { openDesk, signInSadia } from "../../../../backend/testing/staff";
import { HOUR_MS } from "../../../lib/time";
import { ALL_MANAGE_PERMISSIONS, NO_PERMISSIONS } from "../../../staff/rules";
import { AdminAuctionModerationPage } from "./AdminAuctionModerationPage";

// Signs in once for the whole file; `beforeEach` only renews the rights.
await signInSadia();

/**
 * Returns a path and its record. The title doubles as the document id, which lets `stored` find a
 * lot by title, and `hours` says how long it has been waiting. `data` comes last, so it can
 * override any default.
 */
const lot = (title: string, hours: number, data: Plain = {}): [string, Plain] => {
  const sent = new Time(Date.now() - hours * HOUR_MS);
  return [
    `v4AuctionListings/${title}`,
    openLot({ title, status: "pending_review", createdAt: sent, updatedAt: sent, ...data }),
  ];
};
const stored = (title: string) => backend.store.get(`v4AuctionListings/${title}`);

beforeEach(() => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  // Each lot stands for a case of its own: Camera has waited more than 24 hours and has no
  // duration, Watch has a buy-now price and was held by the AI, and Lamp was approved by the AI
  // but flagged by the rules.
  backend.documents.setAll([
    ["adminUsers/sadia", { status: "active", permissions: ALL_MANAGE_PERMISSIONS }],
    lot("Camera", 30, { durationDays: null }),
    lot("Watch", 3, {
      buyNowPriceBdt: 9_000,
      moderation: {
        flags: ["AI check: Show the back."],
        ai: { verdict: "hold", sellerMessage: "Please show the back.", photosChecked: true },
      },
    }),
    lot("Lamp", 2, { moderation: { flags: ["No link."], ai: { verdict: "approve" } } }),
  ]);
});
afterEach(cleanup);

const open = async () => {
  openDesk("marketplace", <AdminAuctionModerationPage />);
  await screen.findByRole("heading", { level: 2, name: "Camera" });
};
/**
 * Every lot has buttons of the same names, so a press has to be limited to the article around its
 * heading.
 */
const card = (title: string) =>
  within(screen.getByRole("heading", { level: 2, name: title }).closest("article") as HTMLElement);
/**
 * The parameter `within` hides the imported function of that name inside this helper.
 */
const press = async (name: string | RegExp, within: Pick<typeof screen, "getByRole"> = screen) =>
  userEvent.click(within.getByRole("button", { name }));
/**
 * `queryAllByRole` returns an empty list where `getAllByRole` would throw, so an empty page can be
 * checked as well.
 */
const titles = () =>
  screen.queryAllByRole("heading", { level: 2 }).map((heading) => heading.textContent);

test("staff put one lot live, and ask for a change of the next", async () => {
  await open();
  // Longest waiting first: 30, 3 and 2 hours.
  expect(titles()).toEqual(["Camera", "Watch", "Lamp"]);
  expect(card("Camera").getByText("5 days (older listing)")).toBeDefined();
  expect(card("Lamp").getByText("Held by the safety rules:")).toBeDefined();
  expect(card("Watch").getByText("AI check: held it · photos + text")).toBeDefined();
  await press("Go live now", card("Camera"));
  await waitFor(() => expect(titles()).toEqual(["Watch", "Lamp"]));
  expect(stored("Camera")).toMatchObject({ status: "open", reviewedBy: "sadia" });

  await press("Ask seller to fix", card("Watch"));
  // Asking for a change also records that staff have seen the lot.
  await waitFor(() => expect(stored("Watch")?.staffSeenAt).toBeDefined());
  const note = card("Watch").getByLabelText<HTMLTextAreaElement>(/written by the AI/);
  expect(note.value).toBe("Please show the back.");
  await userEvent.clear(note);
  // "Back " alone is not enough to send. Its trailing space stays in the field, so the next typing
  // completes "Back and sides".
  await userEvent.type(note, "Back ");
  const send = card("Watch").getByRole<HTMLButtonElement>("button", { name: "Send to seller" });
  expect(send.disabled).toBe(true);
  await userEvent.type(note, "and sides");
  await userEvent.click(send);
  // Watch leaves the list as its status is now `draft`, no longer `pending_review`.
  await waitFor(() => expect(titles()).toEqual(["Lamp"]));
  expect(stored("Watch")).toMatchObject({
    status: "draft",
    moderation: { askSeller: { text: "Back and sides" } },
  });
});

test("several go live at once, and who was faster with one of them is named", async () => {
  // The stored decision holds only the id "kenta"; this profile supplies the name for the message.
  backend.documents.setAll([["v4Users/kenta", { fullName: "Kenta Mori" }]]);
  await open();
  await userEvent.click(screen.getByLabelText("Select all 3"));
  const now = new Time(Date.now());
  const decision = { status: "draft", reviewedBy: "kenta", reviewedAt: now, updatedAt: now };
  // Written straight to the store, as if from another desk. The plain `.click()` below follows
  // without an `await`, which `userEvent` would need and which could let the page catch up first.
  backend.store.write((batch) => batch.update("v4AuctionListings/Watch", decision));
  // This page hasn't received the change yet.
  screen.getByRole("button", { name: "Go live (3)" }).click();
  // Three were picked, but Watch isn't counted, since its decision had already been made.
  expect(await screen.findByText("2 approved — bidding is open.")).toBeDefined();
  expect(screen.getByRole("alert").textContent).toBe(
    "Watch: Kenta Mori has already sent it back to the seller.",
  );
  expect(await screen.findByText("Nothing waiting for review right now. 👍")).toBeDefined();
});

test("views and marks show what is new, and everything comes back", async () => {
  await open();
  await press(/^1 ?Waiting 24 h/);
  expect(titles()).toEqual(["Camera"]);
  // The tab replaces the previous view instead of narrowing it further: Camera goes and Watch
  // appears.
  await userEvent.click(screen.getByRole("tab", { name: /^Buy-it-now/ }));
  expect(titles()).toEqual(["Watch"]);
  await userEvent.type(screen.getByRole("searchbox"), "zzz");
  expect(await screen.findByText("No lot matches that search.")).toBeDefined();
  await press("Show everything");
  await waitFor(() => expect(titles()).toHaveLength(3));
  await press("Mark all 3 seen");
  // The button disappears once no lot is new.
  await waitFor(() => expect(screen.queryByRole("button", { name: /^Mark all/ })).toBeNull());
});

test("staff choose the categories that buyers filter by", async () => {
  await open();
  await press(/^Auction categories \(25\)/);
  const list = await screen.findByLabelText<HTMLTextAreaElement>("Categories, one per line");
  await userEvent.clear(list);
  await press("Save categories");
  expect(await screen.findByText("Enter at least one category.")).toBeDefined();
  // Four lines with spaces, an empty line and a repeated name have to end up as two categories.
  await userEvent.type(list, " Pets {Enter}{Enter}Pets{Enter}Fashion");
  await press("Save categories");
  expect(await screen.findByText(/^Saved\./)).toBeDefined();
  expect(backend.store.get("config/rudEzizuzeCategories")).toMatchObject({
    categories: ["Pets", "Fashion"],
  });
  expect(await screen.findByText("Auction categories (2)")).toBeDefined();
});

test("who may only look changes nothing", async () => {
  // Replaces the full rights from `beforeEach` before the page opens.
  const permissions = { ...NO_PERMISSIONS, marketplace: "view" };
  backend.documents.setAll([["adminUsers/sadia", { status: "active", permissions }]]);
  await open();
  // The missing checkboxes show that the view-only rights have taken effect.
  await waitFor(() => expect(screen.queryByRole("checkbox")).toBeNull());
  await press("Details & photos", card("Camera"));
  expect(card("Camera").getByText("Lot ID")).toBeDefined();
  expect(card("Camera").getByText(/^View-only access/)).toBeDefined();
  expect(screen.queryByRole("button", { name: /^(Go live|Ask|Mark)/ })).toBeNull();
  // Opening the details without the right to manage must not mark the lot as seen.
  expect(stored("Camera")?.staffSeenAt).toBeUndefined();
});
