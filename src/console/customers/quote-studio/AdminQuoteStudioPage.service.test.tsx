/*
 * Runs the quotation editor against a test backend with a signed-in staff member, from typing to
 * what ends up in the store. The tests cover saving and duplicating, figures while they are typed,
 * drafts that outlive the page, changes by a colleague, links read late and a missing quotation.
 * Each test starts on a new quotation with the customer filled in from the address. The store
 * isn't emptied between tests, so their order matters.
 */
import { cleanup, fireEvent, render, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword } from "firebase/auth";
import { MemoryRouter, Route, Routes } from "react-router";
import { afterEach, beforeEach, expect, test } from "vitest";
import type { Plain } from "../../../../backend/platform/values";
import { auth } from "../../../platform/handles";
import { loadQuoteContact } from "../../../proxy/quotation-contact";
import { ALL_MANAGE_PERMISSIONS } from "../../../staff/rules";
import { AdminQuoteStudioPage } from "./AdminQuoteStudioPage";

const email = "sadia@example.com";
await backend.accounts.create({ uid: "sadia", email, password: "secret", emailVerified: true });
await signInWithEmailAndPassword(auth, email, "secret");
// The account alone isn't enough for the test's setup: this record marks it as active staff and
// gives it all manage permissions.
backend.store.write((batch) =>
  batch.set("adminUsers/sadia", { status: "active", permissions: ALL_MANAGE_PERMISSIONS }),
);

/**
 * Both addresses are routed because saving a new quotation moves on to the one with its id.
 */
const open = (address: string) =>
  render(
    <MemoryRouter initialEntries={[address]}>
      <Routes>
        <Route path="/admin/marketplace/quotation" element={<AdminQuoteStudioPage />} />
        <Route path="/admin/marketplace/quotation/:id" element={<AdminQuoteStudioPage />} />
      </Routes>
    </MemoryRouter>,
  );

/**
 * Items repeat the same labels, so the second argument picks one by position: 0 is the first item,
 * 1 the second. A label that isn't there at all throws, but a position past the end gives
 * undefined despite the cast.
 */
const field = (name: string, at = 0) =>
  screen.getAllByLabelText<HTMLInputElement>(name)[at] as HTMLInputElement;
const press = (name: string | RegExp) => userEvent.click(screen.getByRole("button", { name }));
const quotes = () => backend.store.find({ collection: "proxyQuotes" });

beforeEach(() => open("/admin/marketplace/quotation?name=Shila&phone=01712345678"));
afterEach(() => {
  cleanup();
  // Clears what the page stored for the session, so one test's unsaved typing doesn't reach the
  // next. Tests that call cleanup themselves leave it in place, which is how they imitate a page
  // that was dropped.
  sessionStorage.clear();
});

test("a new quotation is saved for its customer, and goes on at its own address", async () => {
  expect(field("Customer name").value).toBe("Shila");
  // A single item can't be removed.
  expect(screen.queryByRole("button", { name: "Remove item 1" })).toBeNull();
  await userEvent.type(field("Item name"), "Pen");
  // Typed with its sign and comma on purpose: the field has to accept a price written that way.
  await userEvent.type(field("Price (¥ each)"), "¥10,000");
  await userEvent.type(field("Line total ৳"), "9000");
  await press("+ Other");
  await userEvent.type(field("Label"), "Thanks");
  await userEvent.type(field("Amount in Taka"), "-500");
  await press("Save quotation");

  expect(await screen.findByText("Customer said yes?")).toBeDefined();
  // Taking the first quotation works because no earlier test has saved one. Its total is the typed
  // 9000 less the 500 thanks, 8500.
  const [saved] = quotes();
  expect(saved?.data).toMatchObject({ summary: { totalBdt: 8_500 }, source: "staff" });
  expect(loadQuoteContact(saved?.id ?? "")).toMatchObject({ name: "Shila", emailSent: false });

  await userEvent.type(field("Terms shown to the customer (optional)"), "Half now.");
  // The panel belongs to a saved state, so an unsaved edit must hide it.
  expect(screen.queryByText("Customer said yes?")).toBeNull();
  await press(/^Save changes/);
  expect(await screen.findByText(/^v1 · ৳8,500/)).toBeDefined();

  await press("Duplicate");
  expect(await screen.findByText("New quotation")).toBeDefined();
  // A duplicate takes over the items but not the customer, which is why saving it at once is
  // refused and the store still holds one quotation.
  expect([field("Item name").value, field("Customer name").value]).toEqual(["Pen", ""]);
  await press("Save quotation");
  expect((await screen.findByRole("alert")).textContent).toBe("Type the customer’s name.");
  expect(quotes()).toHaveLength(1);
});

test("figures are typed digit by digit, and one way of charging a fee replaces the other", async () => {
  await userEvent.type(field("Price (¥ each)"), "10000");
  await userEvent.type(field("Fee %"), "7.5");
  // On the way to 7.5 the field holds "7.", which would lose its point if each keystroke were
  // turned into a number and written back.
  expect(field("Fee %").value).toBe("7.5");
  await userEvent.type(field("Fee ৳"), "500");
  expect(field("Fee %").value).toBe("");
  await userEvent.clear(field("Qty"));
  await userEvent.type(field("Qty"), "25");
  // The quantity may stand at 25 while the field has focus; leaving the field brings it down to
  // 20.
  expect(field("Qty").value).toBe("25");
  await userEvent.tab();
  expect(field("Qty").value).toBe("20");
  await press("Reset to website price");
  expect(screen.queryByText("manual", { selector: "span" })).toBeNull();
});

test("a quotation that isn't saved yet is there again when the phone has dropped its page", async () => {
  await userEvent.type(field("Item name"), "Pen");
  await userEvent.type(field("Price (¥ each)"), "10000");
  // Unmounts without clearing the session storage, then opens the same address again.
  cleanup();
  open("/admin/marketplace/quotation?name=Shila&phone=01712345678");
  expect([field("Item name").value, field("Price (¥ each)").value]).toEqual(["Pen", "10000"]);
  expect(screen.getByText("Unsaved changes")).toBeDefined();
});

test("a draft that is opened again doesn't undo what a colleague has saved since", async () => {
  // Quotations of earlier tests are still in the store, so their ids are noted to recognise the
  // new one afterwards.
  const earlier = quotes().map(({ id }) => id);
  await userEvent.type(field("Item name"), "Pen");
  await userEvent.type(field("Price (¥ each)"), "10000");
  await press("Save quotation");
  await screen.findByText("Customer said yes?");
  const id = quotes().find((quote) => !earlier.includes(quote.id))?.id ?? "";
  const address = `/admin/marketplace/quotation/${id}`;
  const terms = "Terms shown to the customer (optional)";
  cleanup();
  open(address);
  await userEvent.type(await screen.findByLabelText(terms), "Half now.");
  // "Half now." is typed but not saved at this point, so it exists only as a draft.
  cleanup();
  const path = `studioQuotes/${id}`;
  const state = () => backend.store.get(path)?.state as Plain;
  // The colleague changes two fields: the terms, which clash with the draft, and the valid days,
  // which the draft never touched.
  const colleagues = { ...state(), terms: "All now.", validDays: 9 };
  backend.store.write((batch) => batch.update(path, { state: colleagues }));

  open(address);
  await screen.findByDisplayValue("Half now.");
  // This first save must stop at the clash and show the colleague's terms. Only after a choice is
  // made does the second save go through.
  await press(/^Save changes/);
  await screen.findByText("All now.", { selector: "b" });
  await press("Keep mine: Terms");
  await press(/^Save changes/);
  // The fields are merged one by one: the chosen terms win, and the colleague's 9 days survive
  // although the draft was begun before them.
  await waitFor(() => expect(state()).toMatchObject({ terms: "Half now.", validDays: 9 }));
});

test("what is read of a link lands at its own item, however late it comes", async () => {
  await press("Add item");
  const text = "この本 https://item.rakuten.co.jp/uji-hanamura/matcha-30/ です";
  // The link sits in the middle of a sentence, so it has to be picked out of the pasted text.
  fireEvent.paste(field("Product link", 1), { clipboardData: { getData: () => text } });
  // Removed before waiting for the link's details, so the second item moves up to first place. The
  // answer has to follow the item instead of the position it was asked from, which is why the
  // checks below look at position 0.
  await press("Remove item 1");
  await waitFor(() => expect(field("Price (¥ each)").value).not.toBe(""));
  expect(field("Item name").value).toContain("Matcha");
});

test("a quotation that isn't there says so, and leads back to the others", async () => {
  cleanup();
  // No quotation has this id, so the page must end in a message and a way back instead of an empty
  // editor.
  open("/admin/marketplace/quotation/nobody");
  expect((await screen.findByRole("alert")).textContent).toBe("This quotation is no longer there.");
  expect(screen.getByRole("link", { name: "All quotations" })).toBeDefined();
});
