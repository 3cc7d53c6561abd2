/*
 * Runs the listing page from the form to the stored records, with a signed-in test account and a
 * backend whose store the tests read and write directly. Small helpers find fields by their
 * visible labels, so a changed label or message can fail a test. Before each test the session
 * storage is emptied, the account is approved as a seller and signed in; tests that need another
 * situation change it first, before opening the page.
 */
import { cleanup, fireEvent, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { MemoryRouter, parsePath, Route, Routes } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { LanguageContext } from "../../base/lang";
import { asRecord, asTexts } from "../../lib/records";
import { auth } from "../../platform/handles";
import { isListingPhotoOf } from "../../platform/stored-files";
import { CreateListingPage } from "./CreateListingPage";
import { LISTING_FORM_DEFAULTS } from "./listing-form";
import { saveListing } from "./save-listing";

// Only the resizing is replaced; the other exports of the module stay real. The replacement keeps
// the bytes and merely labels them as JPEG.
vi.mock("../../lib/photos", async (original) => ({
  ...(await original<object>()),
  // jsdom can't draw images.
  resizeImageToJpeg: async (file: File) => new Blob([file], { type: "image/jpeg" }),
}));

// Created once while the module loads, because beforeEach signs in to this account before every
// test.
await backend.accounts.create({ uid: "tanvir", email: "tanvir@example.com", password: "secret" });

const setSeller = (isSellerApproved: boolean) =>
  backend.store.write((batch) =>
    batch.set("v4Users/tanvir", { email: "tanvir@example.com", isSellerApproved }),
  );

beforeEach(async () => {
  // Entries left by one test would otherwise still be there when the next one opens the form.
  sessionStorage.clear();
  setSeller(true);
  await signInWithEmailAndPassword(auth, "tanvir@example.com", "secret");
});
afterEach(cleanup);

/**
 * The fixed key makes a second open() in the same test look like a return to the same history
 * entry rather than a new visit. The selling route holds only a text, enough to see that the page
 * navigated there.
 */
const open = (address = "/rudezizuze/sell") =>
  render(
    <MemoryRouter initialEntries={[{ ...parsePath(address), key: "opened" }]}>
      <Routes>
        <Route path="/rudezizuze/sell" element={<CreateListingPage />} />
        <Route path="/account/selling" element="My listings" />
      </Routes>
    </MemoryRouter>,
  );

/**
 * Types at the end of what the field already holds and does not clear it; several tests rely on
 * that.
 */
const type = (label: RegExp, text: string) => userEvent.type(screen.getByLabelText(label), text);
const choose = (label: RegExp, option: string) =>
  userEvent.selectOptions(screen.getByLabelText(label), option);
const press = (name: string) => userEvent.click(screen.getByRole("button", { name }));
/**
 * Takes the first match and gives undefined if there is none, so each test that looks up a lot
 * uses a title of its own.
 */
const lotTitled = (title: string) =>
  backend.store.find({
    collection: "v4AuctionListings",
    where: [{ field: "title", op: "==", value: title }],
  })[0];

/**
 * The order matters: the subcategory is disabled until a category is chosen, and the district and
 * courier fee belong to shipping from Bangladesh. No courier is added, so the form has to offer a
 * Pathao row by itself.
 */
async function fillIn(title: string) {
  await type(/^Item title/, title);
  await choose(/^Category/, "Fashion");
  await choose(/^Subcategory/, "Sneakers");
  await choose(/^Item condition/, "Unused");
  await type(/^Description/, "Never worn.");
  await choose(/^Ships from \*/, "Bangladesh");
  await choose(/^Ships from \(district/, "Dhaka");
  await type(/^Pathao fee/, "120");
  await type(/^Starting price/, "1000");
  await userEvent.click(screen.getByLabelText(/^The information above is accurate/));
}

test("a seller lists an item with a hidden reserve", async () => {
  open();
  await press("Confirm");
  expect(screen.getByText("Please fix 7 items:")).toBeDefined();
  await fillIn("Sneakers");
  // The phone unloads the page while the camera is open.
  cleanup();
  // Nothing is filled in again after this, so the rest passes only if the form restored its
  // values.
  open();
  await press("Options (reserve price)");
  // 900 is below the starting price of 1000, which brings up the error that is pressed next;
  // pressing it must focus the field.
  await type(/^Reserve price/, "900");
  await press("Confirm");
  await press("The reserve price must be higher than the starting bid.");
  expect(document.activeElement).toBe(screen.getByLabelText(/^Reserve price/));
  // Appends a digit: "900" becomes "9000", which is above the starting price and is the reserve
  // expected at the end.
  await type(/^Reserve price/, "0");
  await press("Confirm");
  expect(await screen.findByText("Buyer pays from ৳120 · Pathao · from Dhaka")).toBeDefined();
  await press("Submit listing");
  expect(await screen.findByText("Your listing was submitted")).toBeDefined();

  const lot = lotTitled("Sneakers");
  expect(lot?.data).toMatchObject({
    status: "pending_review",
    startingBidBdt: 1000,
    hasReserve: true,
  });
  // The listing itself only says that a reserve exists. The amount is stored in another collection
  // under the same id, which is the second part of the path: "v4AuctionListings/abc" gives "abc".
  expect(backend.store.get(`v4AuctionReserves/${lot?.path.split("/")[1]}`)?.reservePriceBdt).toBe(
    9000,
  );
});

/** Simulates a Japanese keyboard, which replaces the text repeatedly until it is confirmed. */
function compose(label: RegExp, ...texts: string[]) {
  const field = screen.getByLabelText(label);
  // Each text replaces the whole value, so the last one is what stands in the field when the
  // composition ends.
  for (const value of texts) fireEvent.input(field, { target: { value }, isComposing: true });
  fireEvent.compositionEnd(field);
}

test("a seller in Japan names the prices in yen, whatever the keyboard writes", async () => {
  open();
  await fillIn("Lantern");
  // fillIn has already entered Bangladesh shipping, so this also checks that the switch leaves
  // none of it: the stored shipping must be null.
  await choose(/^Ships from \*/, "Japan");
  // Waits until the exchange rate is shown, before any yen price is entered.
  await screen.findByText(/\(¥1 = ৳/);
  compose(/^Starting price \(¥/, "３", "３０", "３０００");
  // Full-width digits and a full-width point must be read as 0.8, just as "9,000円" below must be
  // read as 9000.
  compose(/^Packed weight/, "０", "０．８");
  await type(/^Buy-it-now price \(¥/, "9,000円");
  await choose(/^Item is in/, "Osaka");
  await press("Confirm");
  expect(await screen.findByText(/ \(¥3,000\)$/)).toBeDefined();
  await press("Submit listing");
  await screen.findByText("Your listing was submitted");

  const { japan, ...lot } = lotTitled("Lantern")?.data ?? {};
  const { rate, ...terms } = asRecord(japan);
  expect(terms).toMatchObject({ startingBidJpy: 3_000, buyNowJpy: 9_000, weightKg: 0.8 });
  // The taka price is derived from the yen price with the rate stored on the lot: at a rate of
  // 0.78, for example, 3000 yen would give 2340.
  expect(lot).toMatchObject({ startingBidBdt: Math.round(3_000 * Number(rate)), shipping: null });
});

test("who may not sell yet keeps a draft", async () => {
  setSeller(false);
  open();
  await press("Save as draft");
  // The message is expected twice on the page, so a single-match query would throw here.
  expect(screen.getAllByText("Enter at least an item title to save a draft.")).toHaveLength(2);
  await fillIn("Boots");
  await press("Confirm");
  await press("Submit listing");
  expect((await screen.findByRole("alert")).textContent).toMatch(/^Your account isn't approved/);
  // The refused submission must leave the entered values in place, since they are saved as a draft
  // without being typed again.
  await press("Back to edit");
  await press("Save as draft");
  expect(await screen.findByText("My listings")).toBeDefined();
  expect(lotTitled("Boots")?.data.status).toBe("draft");
});

test("a seller reads the errors of the form in Bengali", async () => {
  render(
    <LanguageContext value={{ lang: "bn", setLang: () => {} }}>
      <MemoryRouter>
        <CreateListingPage />
      </MemoryRouter>
    </LanguageContext>,
  );
  await press("দেখে নিন");
  expect(screen.getByText("7টি জায়গা ঠিক করুন:")).toBeDefined();
  await press("পণ্যের নাম লিখুন।");
  expect(document.activeElement).toBe(screen.getByLabelText(/^পণ্যের নাম/));
});

test("the seller learns which photo can't be stored", async () => {
  const file = new File(["x"], "notes.txt", { type: "text/plain" });
  const photos = [{ id: "1", name: file.name, url: "", file }];
  const values = { ...LISTING_FORM_DEFAULTS, photos };
  // Calls the saving directly, without the page. The failure must come back as a result with a
  // reason that names the file, not as a thrown error.
  const saved = await saveListing("tanvir", { id: "notes", earlierIds: [] }, values, false);
  expect(saved).toMatchObject({ ok: false, reason: { en: '"notes.txt" is not an image.' } });
});

test("an ended lot is listed again, with its reserve and its photos", async () => {
  // Writes an ended lot straight to the store, with its reserve in a record of its own, as
  // relisting has to read both.
  backend.store.write((batch) => {
    const seller = { sellerId: "tanvir", listingId: "old" };
    const lot = { ...seller, title: "Old boots", status: "expired_unsold", startingBidBdt: 700 };
    const images = ["data:image/png;base64,iVBORw0KGgo="];
    batch.set("v4AuctionListings/old", { ...lot, images, hasReserve: true });
    batch.set("v4AuctionReserves/old", { ...seller, reservePriceBdt: 2_000 });
  });
  open("/rudezizuze/sell?relist=old");
  expect(await screen.findByText(/^Relisting “Old boots”/)).toBeDefined();
  expect(screen.getByLabelText(/^Reserve price/)).toHaveProperty("value", "2000");
  // Added to the prefilled title, which gives "Old boots again" and tells the new lot from the old
  // one.
  await type(/^Item title/, " again");
  await press("Save as draft");
  await screen.findByText("My listings");
  const [photo] = asTexts(lotTitled("Old boots again")?.data.images);
  // The old image is an inline data URL; after saving, the new lot must hold a stored photo of
  // this seller instead.
  expect(isListingPhotoOf("tanvir", photo)).toBe(true);
});

test("a visitor signs in first", async () => {
  // Undoes the sign-in from beforeEach.
  await signOut(auth);
  open("/rudezizuze/sell?relist=old");
  const link = await screen.findByRole("link", { name: "Sign in" });
  // The return address is encoded so that its own "?" and "=" stay inside the value of returnTo.
  expect(link.getAttribute("href")).toBe(
    `/sign-in?returnTo=${encodeURIComponent("/rudezizuze/sell?relist=old")}`,
  );
});
