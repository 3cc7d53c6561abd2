/*
 * Drives the store settings page as a seller would and compares what it shows with what the
 * backend holds. A test first writes the starting documents with begin, then renders the page with
 * open, and uses decide to change the store behind the page's back. The stored document, the
 * session storage and the access table outlast a rendered page, so tests reset or restore them.
 */
import { act, cleanup, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword } from "firebase/auth";
import { MemoryRouter, Route, Routes } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { accessTable } from "../../../backend/access/access-table";
import type { CollectionAccess } from "../../../backend/access/rules";
import type { Plain } from "../../../backend/platform/values";
import { auth } from "../../platform/handles";
import { SellerStoreSettingsPage } from "./SellerStoreSettingsPage";

// Created once for all tests; beforeEach signs in with the same address and password.
await backend.accounts.create({ uid: "tanvir", email: "tanvir@example.com", password: "secret" });

/**
 * The document's id is the uid of the account above.
 */
const PATH = "v4SellerStores/tanvir";
/**
 * A draft that staff have sent back: the note in it is what the page shows after "Zemora sent this
 * back".
 */
const STORED = {
  sellerId: "tanvir",
  displayName: "Akiba Point",
  description: "Cameras.",
  tagline: "",
  operatingLocation: "Dhaka",
  deliveryNote: "",
  storeNote: "",
  logoUrl: "",
  bannerUrl: "",
  highlights: ["Tested in Dhaka"],
  status: "draft",
  rejectionNote: "Say more.",
};

/** Opens the page, with a stored store if given. */
const begin = (store?: Plain) =>
  backend.store.write((batch) => {
    // Removes what the previous test stored, so that begin() without a store really starts with
    // none.
    batch.delete(PATH);
    batch.set("v4Users/tanvir", { isSellerApproved: true });
    if (store) batch.set(PATH, store);
  });

beforeEach(async () => {
  // Text kept by one test must not turn up in the form of the next.
  sessionStorage.clear();
  // These replacements only set the open state, which is enough for the dialog to be found by its
  // role. They move no focus and block nothing behind the dialog.
  HTMLDialogElement.prototype.showModal = function () {
    this.open = true;
  };
  HTMLDialogElement.prototype.close = function () {
    this.open = false;
  };
  vi.spyOn(console, "error").mockImplementation(() => {});
  await signInWithEmailAndPassword(auth, "tanvir@example.com", "secret");
});
afterEach(cleanup);

/**
 * Gives each opening its own location key, visit-0, then visit-1, so it counts as a new visit and
 * not as a return to the previous one.
 */
let visits = 0;

const open = () =>
  render(
    <MemoryRouter initialEntries={[{ pathname: "/seller/store", key: `visit-${visits++}` }]}>
      <Routes>
        <Route path="/seller/store" element={<SellerStoreSettingsPage />} />
        <Route path="/seller" element="My dashboard" />
      </Routes>
    </MemoryRouter>,
  );

/**
 * Looks at once, so the button must already be there; field waits for its textbox to appear and
 * can directly follow open.
 */
const press = (name: string | RegExp) => userEvent.click(screen.getByRole("button", { name }));
const field = (name: RegExp) => screen.findByRole<HTMLInputElement>("textbox", { name });
const stored = () => backend.store.get(PATH);
/**
 * Plays staff or another device while the page is open. act lets React handle the resulting
 * updates before the test goes on.
 */
const decide = (changes: Plain) =>
  act(async () => backend.store.write((batch) => batch.update(PATH, changes)));

test("a new store is checked, saved and locked while staff look at it", async () => {
  begin();
  open();
  const name = await field(/^Store name/);
  expect(screen.getByText("Draft — not visible to customers")).toBeDefined();
  await waitFor(() => expect(document.title).toBe("Store Settings — Zemora"));

  await press("Review & Submit");
  const summary = screen.getByText("Check 3 fields before reviewing.").parentElement;
  // The focus moves only after the summary has appeared, hence the wait.
  await waitFor(() => expect(document.activeElement).toBe(summary));
  // The entries of the summary are buttons that lead to their field.
  await press("Enter a store display name.");
  expect(document.activeElement).toBe(name);

  // The spaces around the name must be gone in the stored document.
  await userEvent.type(name, " Akiba Point ");
  await userEvent.type(await field(/^Bio/), "Cameras.");
  await press("+ Gift wrapping");
  // The same highlight in lower case. The stored list below has a single entry, so case doesn't
  // make it a new one.
  await userEvent.type(await field(/^New highlight/), "gift wrapping{Enter}");
  await userEvent.click(screen.getByRole("checkbox", { name: /accurate/ }));
  await press("Review & Submit");
  const heading = screen.getByRole("heading", { name: "Review before submitting" });
  await waitFor(() => expect(document.activeElement).toBe(heading));
  await press("Submit for Review");

  expect(await screen.findByText("Submitted — awaiting Zemora review")).toBeDefined();
  await screen.findByText(/^Submitted for review/);
  // Other fields may be present, but the list of highlights must match in full.
  expect(stored()).toMatchObject({
    displayName: "Akiba Point",
    highlights: ["Gift wrapping"],
    status: "pending_review",
  });
  // The selector also finds a field that is disabled through a fieldset around it, which the
  // field's own disabled property would not show.
  expect((await field(/^Store name/)).matches(":disabled")).toBe(true);
  expect(screen.queryByRole("button", { name: "Add cover photo" })).toBeNull();
});

test("what is typed survives a decision, a reload and a way round, until it is saved or discarded", async () => {
  begin(STORED);
  open();
  expect(await screen.findByText("Zemora sent this back: Say more.")).toBeDefined();
  await userEvent.type(await field(/^Tagline/), "Tested twice");
  // Changes the very field that is being edited. The typed text must stay although the status on
  // the page changes.
  await decide({ status: "published", rejectionNote: "", tagline: "From another tab" });
  expect(await screen.findByText("Live — visible to customers")).toBeDefined();
  expect((await field(/^Tagline/)).value).toBe("Tested twice");

  // Unmounts the page as a reload would; the typed text has to come from outside the component.
  cleanup();
  open();
  expect((await field(/^Tagline/)).value).toBe("Tested twice");
  await press("Cancel");
  const dialog = screen.getByRole("alertdialog", { name: "Leave without saving?" });
  await userEvent.click(within(dialog).getByRole("button", { name: "Keep editing" }));
  await userEvent.type(await field(/^New highlight/), "3-month warranty");
  // This save stops at the tagline, which was changed on both sides, and shows the other version.
  // Only after the seller keeps their own does the second save go through.
  await press("Save Changes");
  await screen.findByText("From another tab");
  await press("Keep mine: Tagline");
  await press("Save Changes");
  expect(await screen.findByText("Draft saved.")).toBeDefined();
  // Saving leaves the status alone: the store stays published.
  expect(stored()).toMatchObject({
    tagline: "Tested twice",
    status: "published",
    highlights: ["Tested in Dhaka", "3-month warranty"],
  });

  // One more change, so that leaving has something to discard. After it the tagline is back at the
  // saved "Tested twice", without the "!".
  await userEvent.type(await field(/^Tagline/), "!");
  expect(screen.queryByText("Draft saved.")).toBeNull();
  await press("Back to Seller Dashboard");
  await press("Leave and discard");
  await screen.findByText("My dashboard");
  cleanup();
  open();
  expect((await field(/^Tagline/)).value).toBe("Tested twice");
});

test("saving leaves alone what another device has changed since, and shows it", async () => {
  begin(STORED);
  open();
  await screen.findByText("Zemora sent this back: Say more.");
  await userEvent.type(await field(/^Tagline/), "Tested twice");
  // Both fields are untouched in the form, so there is no conflict: the form takes over the new
  // description and the save keeps both.
  await decide({ description: "Cameras and lenses.", logoUrl: "https://example.com/logo.png" });
  await screen.findByDisplayValue("Cameras and lenses.");
  await press("Save Changes");
  await screen.findByText("Draft saved.");
  expect(stored()).toMatchObject({
    tagline: "Tested twice",
    description: "Cameras and lenses.",
    logoUrl: "https://example.com/logo.png",
  });

  // Now both sides change the tagline. The stored "Tested once" must survive the first save and
  // gives way to "Tested twice!" only after the choice.
  await userEvent.type(await field(/^Tagline/), "!");
  await decide({ tagline: "Tested once" });
  await press("Save Changes");
  await screen.findByText("Tested once");
  expect(stored()).toMatchObject({ tagline: "Tested once" });
  await press("Keep mine: Tagline");
  await press("Save Changes");
  await screen.findByText("Draft saved.");
  expect(stored()).toMatchObject({ tagline: "Tested twice!" });
});

test("a published store takes no phone number, and says why", async () => {
  // The note already holds a phone number. It isn't edited here, so it must not stop the later
  // save.
  begin({ ...STORED, status: "published", storeNote: "Call 01711-000011" });
  open();
  await screen.findByText("Live — visible to customers");
  await userEvent.type(await field(/^Tagline/), "Ring 01711000011");
  await press("Save Changes");
  await screen.findByText(/^Take the phone number out of the text\./);
  // Typing adds to the text that is there, so the refused text is cleared first.
  await userEvent.clear(await field(/^Tagline/));
  await userEvent.type(await field(/^Tagline/), "Tested twice");
  await press("Save Changes");
  await screen.findByText("Draft saved.");
  expect(stored()).toMatchObject({ tagline: "Tested twice", storeNote: "Call 01711-000011" });
});

test("a store begins with the name that its seller has applied with", async () => {
  begin();
  backend.store.write((batch) =>
    batch.update("v4Users/tanvir", { sellerApplication: { storeName: "Akiba Corner" } }),
  );
  open();
  expect(await screen.findByDisplayValue("Akiba Corner")).toBeDefined();
  await userEvent.type(await field(/^Bio/), "Cameras.");
  await press("Save Changes");
  await screen.findByText("Draft saved.");
  // The name was never typed, yet it is saved along with the description.
  expect(stored()).toMatchObject({ displayName: "Akiba Corner", description: "Cameras." });
});

test("a profile that could not be read is never replaced by an empty form", async () => {
  begin(STORED);
  const rights = accessTable.v4SellerStores as CollectionAccess;
  const { read } = rights;
  // With no one allowed to read, loading the store fails. The table's own object is changed, so
  // the backend sees it at once.
  rights.read = [];
  open();
  await screen.findByText("Could not load your store profile.");
  // Without a form, nothing empty can be saved over the stored profile.
  expect(screen.queryByRole("textbox", { name: /^Store name/ })).toBeNull();

  // Must be restored before the retry, which reads the store again.
  rights.read = read;
  await press("Try again");
  expect(await screen.findByDisplayValue("Akiba Point")).toBeDefined();
});
