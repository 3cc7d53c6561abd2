/*
 * Plays staff at work on seller applications against the test backend, checking the screen and the
 * stored documents. Each test starts from the same applicants and opens the page, some with an
 * address that picks an applicant or a tab. Colleagues are played by direct writes to the store,
 * which the open page has to take up by itself.
 */
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type Plain, Time } from "../../../../backend/platform/values";
import { openDesk, signInSadia } from "../../../../backend/testing/staff";
import { DAY_MS } from "../../../lib/time";
import { ALL_MANAGE_PERMISSIONS, NO_PERMISSIONS } from "../../../staff/rules";
import { AdminSellerApplicationsPage } from "./AdminSellerApplicationsPage";

await signInSadia();

/**
 * `days` is how long ago the application was sent. `data` replaces whole fields and doesn't merge
 * into them, so `sellerApplication: null` removes the store name, district and date together.
 */
const applicant = (uid: string, days: number, data: Plain = {}): [string, Plain] => [
  `v4Users/${uid}`,
  {
    uid,
    fullName: `${uid} akter`,
    role: "customer",
    isSellerApproved: false,
    sellerApplicationStatus: "pending",
    sellerApplication: {
      storeName: `${uid} store`,
      district: "Sylhet",
      kycSubmitted: true,
      submittedAt: new Time(Date.now() - days * DAY_MS),
    },
    ...data,
  },
];
const stored = (path: string) => backend.store.get(path);

// Three applicants are pending, and Shila is approved, so she stays out of the first tab. The
// waiting times set the order: Parvin has no date, Imran has waited 4 days and Ruma 1. Parvin has
// no v4SellerKyc document, which brings up the text about the lacking NID.
beforeEach(() => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  vi.spyOn(console, "warn").mockImplementation(() => {});
  // Test DOMs such as jsdom don't implement scrollIntoView, so code that calls it would throw
  // without this stub.
  Element.prototype.scrollIntoView = vi.fn();
  backend.documents.setAll([
    ["adminUsers/sadia", { status: "active", permissions: ALL_MANAGE_PERMISSIONS }],
    applicant("Ruma", 1),
    applicant("Imran", 4),
    applicant("Parvin", 9, { sellerApplication: null, updatedAt: new Time(0) }),
    applicant("Shila", 5, { sellerApplicationStatus: "approved" }),
    ["v4SellerKyc/Ruma", { uid: "Ruma", legalName: "Ruma Akter", reviewNote: "Called" }],
    ["v4SellerKyc/Imran", { uid: "Imran", legalName: "Imran Kabir", phone: "01711000015" }],
  ]);
});
afterEach(cleanup);

/**
 * `address` carries the query, such as ?uid=Imran. The region is the opened application, so this
 * returns only once one is on screen.
 */
const openPage = async (address?: string) => {
  openDesk("marketplace", <AdminSellerApplicationsPage />, address);
  await screen.findByRole("region");
};
/**
 * The region bears the store's name, or "No store name" for an application without one.
 */
const application = async (name: string | RegExp) =>
  within(await screen.findByRole("region", { name }));
const press = async (name: string | RegExp) =>
  userEvent.click(await screen.findByRole("button", { name }));

test("staff go from one applicant to the next, who each hear the reason", async () => {
  await openPage();
  // Parvin's application has no date, so she comes first.
  const parvin = await application("No store name");
  expect(await parvin.findByText(/^No NID or address on file/)).toBeDefined();
  await press("Reject…");
  const send = screen.getByRole<HTMLButtonElement>("button", { name: "Reject application" });
  // Two letters with spaces around them aren't enough of a message, so sending stays disabled.
  await userEvent.type(screen.getByLabelText("Message to the applicant"), " no  ");
  expect(send.disabled).toBe(true);
  // The ready-made sentence takes the place of the typed text: the stored note below holds the
  // sentence without the "no".
  await press("Please re-apply with your NID and stock address.");
  await userEvent.click(send);

  // Nobody selects Imran here. The page moves on to the next applicant after a decision, and the
  // result for Parvin is shown inside his application.
  const imran = await application("Imran store");
  expect(
    await imran.findByText("Parvin akter: Rejected — the applicant has been told why."),
  ).toBeDefined();
  expect(stored("v4Users/Parvin")).toMatchObject({
    sellerApplicationStatus: "rejected",
    sellerApplicationNote: "Please re-apply with your NID and stock address.",
  });
  expect(await imran.findByText("Imran Kabir")).toBeDefined();
  // Leaves the first of the five boxes unticked, so approving asks for confirmation and names 4 of
  // 5. Once the first is ticked too, the same button approves without asking.
  for (const check of imran.getAllByRole("checkbox").slice(1)) await userEvent.click(check);
  await press("Approve seller");
  expect(screen.getByRole("alertdialog").textContent).toContain("Only 4 of 5 checks are ticked.");
  await press("Back");
  await userEvent.click(imran.getAllByRole("checkbox")[0] as HTMLElement);
  await press("Approve seller");
  await application("Ruma store");
  expect(stored("v4Users/Imran")).toMatchObject({ isSellerApproved: true, role: "seller" });
  // The ticks were never saved with the checklist button, and approving doesn't store them.
  expect(stored("v4SellerKyc/Imran")).not.toHaveProperty("reviewChecks");
});

test("who reads an application hears that a colleague has decided about it", async () => {
  await openPage("/?uid=Imran");
  await application("Imran store");
  const decided = { sellerApplicationStatus: "approved", reviewedBy: "kenta" };
  backend.store.write((batch) => batch.update("v4Users/Imran", decided));
  // With Imran decided, the page opens Parvin, who is first in the queue, and tells there what
  // happened to him.
  const parvin = await application("No store name");
  expect(await parvin.findByText("Imran store: A colleague has approved it.")).toBeDefined();
});

test("whoever applies again isn't said to be rejected by a colleague", async () => {
  const rejected = { sellerApplicationStatus: "rejected", reviewedBy: "kenta" };
  backend.documents.setAll([applicant("Imran", 4, rejected)]);
  await openPage("/?status=rejected");
  await application("Imran store");
  // Going back to pending takes Imran out of the rejected tab just as a decision would, but it is
  // his own doing, so no colleague may be named.
  const again = { sellerApplicationStatus: "pending" };
  backend.store.write((batch) => batch.update("v4Users/Imran", again));
  // Wait for the empty list first. Before the change has arrived, the check for an absent message
  // would pass without proving anything.
  await screen.findByText("Nothing here yet.");
  expect(screen.queryByText(/A colleague has/)).toBeNull();
});

test("notes are the team's own, and a colleague's come at once", async () => {
  await openPage("/?uid=Ruma");
  const ruma = await application("Ruma store");
  const note = await ruma.findByLabelText<HTMLTextAreaElement>(/^Private note/);
  // The note comes from a separate document, so the test waits for it before typing after it.
  await waitFor(() => expect(note.value).toBe("Called"));
  await userEvent.type(note, " twice ");
  await userEvent.click(ruma.getByLabelText(/^Phone/));
  await press("Save checklist & note");
  expect(await ruma.findByText("Review notes saved.")).toBeDefined();
  // The field held "Called twice " with a space at the end, which saving removes.
  expect(stored("v4SellerKyc/Ruma")).toMatchObject({
    reviewNote: "Called twice",
    reviewChecks: { phone_ok: true },
  });
  // Nothing is unsaved at this point, so the colleague's note may replace the text in the field.
  backend.store.write((batch) => batch.update("v4SellerKyc/Ruma", { reviewNote: "Honest" }));
  await waitFor(() => expect(note.value).toBe("Honest"));

  // Now the field holds an unsaved "Honest man" while the colleague stores "Lies". Saving needs a
  // choice first, and "Keep mine" settles only the note: the colleague's nid_clear tick is still
  // there after the second save.
  await userEvent.type(note, " man");
  backend.store.write((batch) =>
    batch.update("v4SellerKyc/Ruma", { reviewNote: "Lies", reviewChecks: { nid_clear: true } }),
  );
  await press("Save checklist & note");
  await press("Keep mine: Private note");
  await press("Save checklist & note");
  await waitFor(() =>
    expect(stored("v4SellerKyc/Ruma")).toMatchObject({
      reviewNote: "Honest man",
      reviewChecks: { nid_clear: true },
    }),
  );
});

test("tiles, tabs and search choose who is listed", async () => {
  await openPage();
  // Reads the names from the first list on the page. An applicant without a store name is listed
  // by full name, as Parvin is.
  const listed = () =>
    within(screen.getAllByRole("list")[0] as HTMLElement)
      .getAllByRole("button")
      .map((row) => row.querySelector("b")?.textContent);
  expect(listed()).toEqual(["Parvin akter", "Imran store", "Ruma store"]);
  await press(/^1 ?No ID photos yet/);
  expect(listed()).toEqual(["Parvin akter"]);
  // The number belongs to the button's name, so this also checks the count: Imran with 4 days and
  // Parvin, who has no date.
  await press(/^2 ?Waiting 3\+ days/);
  await userEvent.type(screen.getByRole("searchbox"), "YLH");
  // "YLH" matches inside "Sylhet" whatever the case. Ruma is found after a single day, so the
  // search isn't narrowed by the tile pressed before it. Parvin has no district and drops out.
  await waitFor(() => expect(listed()).toEqual(["Imran store", "Ruma store"]));
  await userEvent.click(screen.getByRole("tab", { name: /^Approved/ }));
  expect(listed()).toEqual(["Shila store"]);
  expect(screen.queryByRole("button", { name: "Approve seller" })).toBeNull();
  await userEvent.click(screen.getByRole("tab", { name: /^Rejected/ }));
  // The search text stays when the tab changes, so the empty tab speaks of the search and not of
  // "Nothing here yet."
  expect(await screen.findByText("No application matches that search.")).toBeDefined();
});

test("who may only look decides nothing", async () => {
  const permissions = { ...NO_PERMISSIONS, marketplace: "view" };
  backend.documents.setAll([["adminUsers/sadia", { status: "active", permissions }]]);
  await openPage("/?uid=Ruma");
  const ruma = await application("Ruma store");
  expect(await ruma.findByText(/^View-only access/)).toBeDefined();
  // Rejects if no checkbox appears, so the loop below has at least one to check.
  const checks = await ruma.findAllByRole<HTMLInputElement>("checkbox");
  // Limited to the application, since the tiles outside it are buttons too.
  expect(ruma.queryByRole("button")).toBeNull();
  for (const check of checks) {
    expect(check.disabled).toBe(true);
  }
});
