/*
 * Runs the page for editing prices and payment details against a test backend, from typing in a
 * field to the stored documents. Each test starts from the same three documents and a freshly
 * rendered page. Edits by a second owner are imitated by writing to the documents behind the open
 * form. The tests then compare what the page tells with what is really stored, as the two can
 * differ when saves collide or an answer gets lost.
 */
import { cleanup, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { handlers } from "../../../../backend/operations";
import { auth } from "../../../platform/handles";
import { OWNER_EMAILS } from "../../../platform/settings";
import { MASTER_PRICING_DEFAULTS } from "../../../pricing/master-pricing";
import { AdminMasterSettingsPage } from "./AdminMasterSettingsPage";

/**
 * One owner signs in for the whole file; no test signs out.
 */
const [email = ""] = OWNER_EMAILS;
await backend.accounts.create({ uid: "owner", email, password: "secret", emailVerified: true });
await signInWithEmailAndPassword(auth, email, "secret");

const bankDetails = { bankName: "Padma", accountName: "", accountNumber: "105", branch: "" };
/**
 * Reads the stored prices directly, past anything the page may still hold.
 */
const stored = () => backend.store.get("config/masterPricing")?.pricing;

// The documents are written before the page renders, so that it loads them and nothing of an
// earlier test's save. The bKash number given here counts as not set, as the first test shows.
beforeEach(async () => {
  backend.documents.setAll([
    ["config/masterPricing", { pricing: MASTER_PRICING_DEFAULTS }],
    ["config/fxRate", { liveRate: 0.78, effectiveRate: 1, source: "google" }],
    ["config/orderSettings", { bkashNumber: "01700000000", bankDetails }],
  ]);
  render(
    <MemoryRouter>
      <AdminMasterSettingsPage />
    </MemoryRouter>,
  );
  await screen.findByRole("heading", { name: "Master settings" });
});
afterEach(async () => {
  // A save ends by reading the settings again. The next test would get the answer to that.
  await waitFor(() => expect(document.querySelector("fieldset:disabled")).toBeNull());
  cleanup();
});

const openTab = (name: string) => userEvent.click(screen.getByRole("tab", { name }));
const press = (name: string) => userEvent.click(screen.getByRole("button", { name }));
const button = (name: string) => screen.getByRole<HTMLButtonElement>("button", { name });
const field = (name: string) => screen.getByRole<HTMLInputElement>("textbox", { name });
/**
 * Typing adds to what a field holds, so the old value has to go first.
 */
async function fill(name: string, text: string) {
  await userEvent.clear(field(name));
  await userEvent.type(field(name), text);
}
/**
 * textContent joins the texts of all elements without spaces, hence expected strings such as
 * "Delivery৳2,000Fee (10%)".
 */
const panel = (name: string) => screen.getByRole("region", { name }).textContent;

// The two edits sit on different tabs and end up in different documents, yet they count together
// and go out with one save.
test("saves only what was edited, and keeps what another owner has saved meanwhile", async () => {
  expect(button("Save").disabled).toBe(true);
  await openTab("Zem Bid");
  await fill("Deposit", "25");
  await openTab("Payment details");
  expect(screen.getByText(/No bKash number is set/)).toBeDefined();
  await fill("bKash / Nagad number", "01811555010");
  expect(screen.getByText(/changes not saved yet/).textContent).toBe("2 changes not saved yet.");

  // The other owner changes a price that this form hasn't touched. The clone keeps the shared
  // defaults intact for the other tests.
  const theirs = structuredClone(MASTER_PRICING_DEFAULTS);
  theirs.shop.codMaxBdt = 7_000;
  backend.documents.setAll([["config/masterPricing", { pricing: theirs }]]);
  await press("Save");
  await screen.findByText(/^Saved\. New prices apply/);
  expect(screen.getByText("bid.depositPct: 20 → 25")).toBeDefined();
  expect(stored()).toMatchObject({ bid: { depositPct: 25 }, shop: { codMaxBdt: 7_000 } });
  expect(backend.store.get("config/orderSettings")).toMatchObject({
    bkashNumber: "01811555010",
    bankDetails,
  });
  // The other owner's 7,000 appears in the form only once the settings have been read again after
  // the save, so both checks wait.
  await waitFor(() => expect(screen.getByText("No changes.")).toBeDefined());
  await openTab("Zem Shop");
  await waitFor(() => expect(field("COD limit").value).toBe("7000"));
});

// The form was loaded with 20, holds 25 and meets a stored 30. The first save must write nothing.
// Once the owner has kept 25, the change is told as 30 → 25, measured from the other owner's price
// and not from the 20 first loaded.
test("a price that both owners have changed is decided first", async () => {
  await openTab("Zem Bid");
  await fill("Deposit", "25");
  const theirs = structuredClone(MASTER_PRICING_DEFAULTS);
  theirs.bid.depositPct = 30;
  backend.documents.setAll([["config/masterPricing", { pricing: theirs, updatedBy: "Haruka" }]]);
  await press("Save");
  await screen.findByText(/^Haruka has changed this meanwhile/);
  expect(stored()).toMatchObject({ bid: { depositPct: 30 } });
  await press("Keep mine: Deposit");
  await press("Save");
  await screen.findByText("bid.depositPct: 30 → 25");
  await screen.findByText("No changes.");
  expect(stored()).toMatchObject({ bid: { depositPct: 25 } });
});

// The real handler saves and only then the call fails, so the page gets an error for a change that
// is already stored. It still has to report 20 → 30, not a failure and not "Nothing changed."
test("a save whose answer gets lost is told as the change that it was", async () => {
  const save = handlers.adminSaveMasterSettings;
  // The real handler was taken out beforehand, as calling it through handlers here would reach the
  // mock. Only the first call fails; a later one gets through.
  vi.spyOn(handlers, "adminSaveMasterSettings").mockImplementationOnce((change, context) => {
    save(change, context);
    throw new Error("The line is down");
  });
  await openTab("Zem Bid");
  await fill("Deposit", "30");
  await press("Save");
  await screen.findByText(/^Saved\. New prices apply/);
  expect(screen.getByText("bid.depositPct: 20 → 30")).toBeDefined();
  expect(stored()).toMatchObject({ bid: { depositPct: 30 } });
});

// Four backspaces empty "0.78", and the empty field by itself switches the choice back to
// automatic.
test("a rate out of bounds can't be saved, and automatic is one empty field away", async () => {
  await userEvent.click(screen.getByRole("radio", { name: "Fixed:" }));
  expect(field("Fixed market rate").value).toBe("0.78");
  await userEvent.type(field("Fixed market rate"), "{Backspace}{Backspace}{Backspace}{Backspace}");
  expect(screen.getByRole<HTMLInputElement>("radio", { name: "Automatic" }).checked).toBe(true);

  await userEvent.click(screen.getByRole("radio", { name: "Fixed:" }));
  // The caret starts behind the four characters of "0.78". Three backspaces leave the "0", since a
  // fourth would switch to automatic again, and the typed 2.5 takes its place. That is above the
  // limit of 2.00.
  await userEvent.type(field("Fixed market rate"), "{Backspace}{Backspace}{Backspace}2.5", {
    initialSelectionStart: 4,
  });
  expect(field("Fixed market rate").value).toBe("2.5");
  expect(screen.getByRole("alert").textContent).toContain(
    "Manual market rate must be between 0.30 and 2.00 taka per yen.",
  );
  expect(button("Save").disabled).toBe(true);
  await press("Undo changes");
  expect(screen.getByText("No changes.")).toBeDefined();
});

// The total adds up as 13,280 + 2,000 + 1,328 − 100 = 16,508, with the fee being 10% of 13,280. A
// minimum fee of 3,000 is more than 1,328, so it takes over in the second panel, while the first
// keeps reckoning with the stored prices.
test("the simulator reckons with prices that are not saved yet", async () => {
  await openTab("Zem Proxy prices");
  const now = "NowItem৳13,280Delivery৳2,000Fee (10%)৳1,328Multi-item saving−৳100Total৳16,508";
  expect(panel("Now")).toBe(now);
  expect(panel("After saving")).toBe(now.replace("Now", "After saving"));
  await fill("Minimum fee", "3000");
  expect(panel("After saving")).toContain("Fee (10%)৳3,000");
  expect(panel("Now")).toBe(now);
  expect(stored()).toEqual(MASTER_PRICING_DEFAULTS);

  // A mobile has no fixed delivery price, so the panel shows words instead of an amount. Without a
  // price in yen both panels shrink to their headings.
  await userEvent.selectOptions(screen.getByLabelText("Kind of item"), "mobile");
  expect(panel("Now")).toContain("DeliveryZemora confirms");
  await userEvent.clear(field("Price in yen"));
  expect([panel("Now"), panel("After saving")]).toEqual(["Now", "After saving"]);
});

// Five weight bands are there at first, so the new one is row 6. Its limit of 6 kg and its price
// of 6,500 are filled in by the page; the test types neither.
test("rows of delivery prices and of words are added, typed and saved", async () => {
  await openTab("Zem Proxy prices");
  const bands = screen.getByRole("heading", { name: /by packed weight/ }).parentElement;
  await userEvent.click(within(bands as HTMLElement).getByRole("button", { name: "Add row" }));
  expect(field("Up to row 6").value).toBe("6");

  // A row without words blocks saving until it is filled.
  await press("Add words");
  expect(button("Save").disabled).toBe(true);
  // The three backspaces take away the "x", the space and the comma, leaving "apple watch". This
  // proves that a separator can be deleted while typing and doesn't come back.
  await userEvent.type(
    field("Words row 1"),
    "apple watch, x{Backspace}{Backspace}{Backspace}, garmin",
  );
  expect(field("Words row 1").value).toBe("apple watch, garmin");
  await userEvent.selectOptions(screen.getByLabelText("Kind of item row 1"), "watch");
  await press("Save");
  await screen.findByText(/^Saved\. New prices apply/);
  expect(stored()).toMatchObject({
    categoryWords: [{ words: ["apple watch", "garmin"], category: "watch" }],
    proxy: { weightBands: expect.arrayContaining([{ maxKg: 6, bdt: 6_500 }]) },
  });
});
