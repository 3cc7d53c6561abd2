/*
 * Drives the editor page through the screen against a test backend. The page tests open an
 * address, type and press as a seller would, and then read the stored product or the messages
 * shown. The account and its approval are written once, and nothing here empties the store between
 * tests, so they work with ids and titles of their own. The last test calls the option logic
 * directly, without a page.
 */
import { cleanup, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword } from "firebase/auth";
import { MemoryRouter, Route, Routes } from "react-router";
import { afterEach, beforeEach, expect, test } from "vitest";
import { auth } from "../../platform/handles";
import { newProduct, withOptions } from "./editor-values";
import { SellerProductEditorPage } from "./SellerProductEditorPage";

// The top-level await lets the account exist before the first test signs in.
await backend.accounts.create({ uid: "tanvir", email: "tanvir@example.com", password: "secret" });
// The form refuses to submit for a seller without this approval, so the tests that end in a
// submitted product depend on it.
backend.store.write((batch) => batch.set("v4Users/tanvir", { isSellerApproved: true }));

beforeEach(async () => {
  // Removes what an earlier test may have left unsent. Within a test, entries have to survive a
  // remount, as the first one shows.
  sessionStorage.clear();
  await signInWithEmailAndPassword(auth, "tanvir@example.com", "secret");
});
// The first test also calls this midway, to imitate a reload.
afterEach(cleanup);

/**
 * The state stands for what another page would have passed along. The fixed key makes a second
 * opening look like the same history entry, as after a reload. The list is plain text here, so
 * finding "My products" shows that the form has been left.
 */
const open = (pathname: string, state?: object) =>
  render(
    <MemoryRouter initialEntries={[{ pathname, state, key: "opened" }]}>
      <Routes>
        <Route path="/seller/products/new" element={<SellerProductEditorPage />} />
        <Route path="/seller/products/:productId/edit" element={<SellerProductEditorPage />} />
        <Route path="/seller/products" element="My products" />
      </Routes>
    </MemoryRouter>,
  );

/**
 * Waits for the box, so it can be the first step on a new page. Clearing comes first, because
 * typing adds to what is already there.
 */
const type = async (label: RegExp | string, text: string) => {
  const box = await screen.findByLabelText(label);
  await userEvent.clear(box);
  await userEvent.type(box, text);
};
/**
 * Doesn't wait, so the field has to be on the screen by then.
 */
const choose = (label: RegExp, option: string) =>
  userEvent.selectOptions(screen.getByLabelText(label), option);
/**
 * A string has to match the button's whole name, and the lookup fails if two buttons share it.
 */
const press = (name: string) => userEvent.click(screen.getByRole("button", { name }));
/**
 * Reads from the store and not from the page. If nothing has that title the result is undefined,
 * which fails the expectations made on it.
 */
const titled = (title: string) =>
  backend.store.find({
    collection: "v4SellerProducts",
    where: [{ field: "title", op: "==", value: title }],
  })[0]?.data;

// Takes one form through two failed submits, a remount and a review before it is stored. Red has 2
// pieces and Blue 3, which makes a stock of 5, and the price is Blue's 900 as the lowest.
test("a new product with options goes to review, and a reload loses nothing", async () => {
  backend.store.write((batch) => batch.set("v4SellerKyc/tanvir", { stockDistrict: "Dhaka" }));
  open("/seller/products/new");
  await type(/^Product title/, "Canvas sneakers");
  await press("Submit for Review");
  expect(screen.getByText("Check 5 fields before reviewing.")).toBeDefined();
  await press("Select a product category.");
  // Pressing an error in the summary has to lead to its field.
  expect(document.activeElement).toBe(screen.getByLabelText(/^Category/));

  await choose(/^Category/, "Fashion & Apparel");
  await choose(/^Subcategory/, "Sneakers");
  await choose(/^Condition/, "New");
  await type(/^Product description/, "Never worn.");
  // Nobody types the district. It comes from the application written above and may arrive after
  // the form.
  await waitFor(() =>
    expect(screen.getByLabelText<HTMLInputElement>(/^Availability district/).value).toBe("Dhaka"),
  );
  await type(/^Unit price/, "1200");
  await userEvent.click(screen.getByLabelText(/different colours or sizes/));
  await type(/^Colours/, "Red, Blue");
  await type("Stock for Red", "2");
  await type("Price for Blue", "12.50");
  await press("Submit for Review");
  // Caused by the 12.50 entered for Blue, which isn't a whole number.
  const problem = "Blue: enter a price in whole Taka.";
  expect(screen.getAllByText(problem)).toHaveLength(2);
  await press(problem);
  // The error of an option leads to the SKU box of its row, not to the price.
  expect(document.activeElement).toBe(screen.getByLabelText("SKU for Blue"));

  // Stands for a reload. The title, the colours and Red's 2 pieces aren't typed again, yet they
  // have to reach the store.
  cleanup();
  open("/seller/products/new");
  await type("Price for Blue", "900");
  await type("Stock for Blue", "3");
  await press("Review entered details");
  // The lookup is the check, since getByText throws when the price isn't there.
  expect(within(screen.getByText("Unit price").parentElement as HTMLElement).getByText("৳900"));
  await press("Submit for Review");
  await screen.findByText("My products");
  expect(titled("Canvas sneakers")).toMatchObject({
    sellerId: "tanvir",
    status: "pending_review",
    priceBdt: 900,
    stock: 5,
    variantStock: { red___: 2, blue___: 3 },
  });
});

// The link's error has to go once a file is picked, even if that file is rejected for a reason of
// its own.
test("a video file is judged by itself, whatever was wrong with the link before", async () => {
  open("/seller/products/new");
  await type(/^Product video/, "https://youtube.com/@channel");
  await press("Submit for Review");
  expect(screen.getAllByText(/^Paste a YouTube link/)).toHaveLength(2);
  // With applyAccept on, userEvent would filter files by the input's accept list, and the page
  // would never get to judge the .mkv.
  const pick = (name: string, type: string) =>
    userEvent.upload(screen.getByLabelText("Upload a video"), new File(["x"], name, { type }), {
      applyAccept: false,
    });
  await pick("lamp.mkv", "video/x-matroska");
  await screen.findByText('"lamp.mkv" is not an MP4, WebM or MOV video.');
  expect(screen.queryByText(/^Paste a YouTube link/)).toBeNull();
  await pick("lamp.mp4", "video/mp4");
  await screen.findByText("Uploads when you submit.");
});

/**
 * A product without photos. Each test that uses it writes it under another id, so that changes
 * don't carry over.
 */
const STORED = {
  sellerId: "tanvir",
  title: "Film camera",
  categorySummary: "Other",
  condition: "Used",
  description: "Works.",
  district: "Dhaka",
  priceBdt: 18_500,
  stock: 5,
  soldCount: 0,
  status: "active",
};

// Two of five pieces are sold while the form is open. The seller didn't touch the stock, so saving
// has to keep the 3 and not bring back the 5 that the form was opened with.
test("what is sold during an edit stays sold", async () => {
  backend.store.write((batch) => batch.set("v4SellerProducts/camera", STORED));
  open("/seller/products/camera/edit");
  await type(/^Product title/, "Film camera, serviced");
  // Written after the title was typed, so the form has certainly loaded the older stock.
  backend.store.write((batch) =>
    batch.update("v4SellerProducts/camera", { stock: 3, soldCount: 2 }),
  );
  await press("Submit for Review");
  await screen.findByText("My products");
  expect(titled("Film camera, serviced")).toMatchObject({ stock: 3, status: "pending_review" });
});

// The title was changed on both sides, so the first submit stops and asks. The price was changed
// only by the other device, so its 7700 is kept without a question.
test("what another device has saved during an edit is kept, or decided first", async () => {
  backend.store.write((batch) => batch.set("v4SellerProducts/pentax", STORED));
  open("/seller/products/pentax/edit");
  await type(/^Product title/, "Film camera, cleaned");
  const theirs = { title: "Old camera", priceBdt: 7_700 };
  backend.store.write((batch) => batch.update("v4SellerProducts/pentax", theirs));
  await press("Submit for Review");
  await screen.findByText("Old camera", { selector: "b" });
  await press("Keep mine: Product title");
  // A decision alone stores nothing, so a second submit is needed.
  await press("Submit for Review");
  await screen.findByText("My products");
  expect(titled("Film camera, cleaned")).toMatchObject({ priceBdt: 7_700 });
});

// A draft may be incomplete, but a price typed as "1,200" has to stop the save and not get lost.
// The missing photo then blocks submitting, while the same form can still be saved as a draft.
test("a draft is not saved without what was typed, and needs a photo to be submitted", async () => {
  const draft = { ...STORED, status: "draft", priceBdt: 0, title: "Old lens" };
  backend.store.write((batch) => batch.set("v4SellerProducts/lens", draft));
  open("/seller/products/lens/edit");
  await screen.findByText("Finish Draft");
  await type(/^Unit price/, "1,200");
  await press("Save draft");
  expect(screen.getByText("Check 1 field before reviewing.")).toBeDefined();
  await type(/^Unit price/, "1200");
  await press("Submit for Review");
  expect(screen.getAllByText(/^Add at least one photo/)).toHaveLength(2);
  await press("Save draft");
  await screen.findByText("My products");
  expect(titled("Old lens")).toMatchObject({ priceBdt: 1200, status: "draft" });
});

// The product does exist, but the page answers as it would for an unknown one.
test("another seller's product is not found", async () => {
  const other = { ...STORED, sellerId: "farzana" };
  backend.store.write((batch) => batch.set("v4SellerProducts/theirs", other));
  open("/seller/products/theirs/edit");
  await waitFor(() =>
    expect(screen.getByText("This product was not found in your store.")).toBeDefined(),
  );
});

test("a page in Japan fills the form, and its photos come or are left to the seller", async () => {
  const draft = { title: "Tin robot", brand: "", condition: "Used" };
  const importedListing = {
    draft,
    photoUrls: ["https://example.com/a.jpg", "https://example.com/b.jpg"],
    sourceLabel: "Mercari",
    sourceUrl: "https://jp.mercari.com/item/m1",
    sourcePriceJpy: 12_000,
    originalDescription: "ブリキのロボット",
  };
  // The listing comes in through the history state. Neither photo gets added in this test, so the
  // page has to say so and leave them to the seller.
  open("/seller/products/new", { importedListing });
  expect(await screen.findByLabelText<HTMLInputElement>(/^Product title/)).toMatchObject({
    value: "Tin robot",
  });
  expect(screen.getByText(/^Price on Mercari: ¥12,000 ≈ ৳/)).toBeDefined();
  await screen.findByText("0 of 2 photos added — add the rest from your phone.");
});

// Turning "Red" into "Re" takes Red's row away, as happens while a name is being edited. Naming
// Red again has to bring back its stock of 4.
test("what was typed for an option comes back with it", () => {
  const typed = withOptions(newProduct(), { hasOptions: true, colors: "Red, Blue" });
  const rows = typed.rows.map((row) => (row.color === "Red" ? { ...row, stock: "4" } : row));
  const without = withOptions({ ...typed, rows }, { colors: "Re, Blue" });
  expect(without.rows.map(({ color }) => color)).toEqual(["Re", "Blue"]);
  expect(withOptions(without, { colors: "Red" }).rows).toMatchObject([
    { color: "Red", stock: "4" },
  ]);
});
