/*
 * Renders the share button and the affiliate bar side by side for three users and checks the links
 * they get. The accounts, the affiliates and the product are created once, when the module is
 * loaded. The cleanup after each test covers the page, the browser's storage and the sign-in, but
 * not the backend's store. Requests are counted through a spy on fetch.
 */
import { act, cleanup, fireEvent, render, screen, waitFor, within } from "@testing-library/react";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { auth } from "../../platform/handles";
import { MAIN_SITE_ORIGIN } from "../../platform/settings";
import { ProductShareButton } from "./ProductShareButton";
import { SiteStripe } from "./SiteStripe";

/**
 * The status of each user as an affiliate; null means that no affiliate document is written. Only
 * the approved one gets the bar and a link with a code.
 */
const people = { mina: "approved", rafi: "paused", sumi: null };

for (const [uid, status] of Object.entries(people)) {
  await backend.accounts.create({ uid, email: `${uid}@example.com`, password: "secret" });
  backend.store.write((batch) => {
    if (status) batch.set(`affiliates/${uid}`, { status, code: uid.toUpperCase() });
  });
}
// The document's id is the last part of both the key "shop:bag" and the path
// "/devivor/products/bag".
backend.store.write((batch) => {
  batch.set("v4SellerProducts/bag", {
    status: "active",
    title: "Canvas bag",
    priceBdt: 12_345,
    stock: 3,
    categorySummary: "Home & Living",
  });
});

/** The number of calls to an operation in the current test. */
const calls = (name: string) =>
  vi.mocked(fetch).mock.calls.filter(([address]) => String(address).endsWith(`/${name}`)).length;

beforeEach(() => {
  // jsdom has the dialog element, but not its functions.
  HTMLDialogElement.prototype.showModal = function () {
    // The property sets the open attribute, which marks the dialog as shown.
    this.open = true;
  };
  HTMLDialogElement.prototype.close = function () {
    this.open = false;
  };
  // A spy without an implementation of its own still passes the calls on, so the requests are
  // really made.
  vi.spyOn(globalThis, "fetch");
});
// The page is unmounted before the sign-out, so no component reacts to it. A tag left in storage
// would be suggested in the next test.
afterEach(async () => {
  cleanup();
  localStorage.clear();
  sessionStorage.clear();
  await signOut(auth);
});

const signIn = (uid: string) => signInWithEmailAndPassword(auth, `${uid}@example.com`, "secret");

/**
 * Null renders a product without a price.
 */
const open = (baseBdt: number | null = 12_345) =>
  render(
    <MemoryRouter>
      <ProductShareButton productKey="shop:bag" title="Canvas bag" />
      <SiteStripe productKey="shop:bag" title="Canvas bag" baseBdt={baseBdt} imageUrl="/bag.jpg" />
    </MemoryRouter>,
  );

/** The ids of all short links, by tag. */
const shortLinks = () =>
  new Map(
    backend.store
      .find({ collection: "affiliateLinks" })
      .map(({ id, data }) => [data.tag as string, id]),
  );

const field = (name: string) => screen.getByLabelText<HTMLInputElement>(name);

test("an affiliate sees what a sale brings, and gets one short link for each tag", async () => {
  await signIn("mina");
  open();
  // 2.5% of 12,345 is 308.625, which is rounded to 309.
  await screen.findByText("You earn 2.5% ≈ ৳309 per sale");
  fireEvent.click(screen.getByRole("button", { name: "Get link" }));
  await waitFor(() => expect(field("Short link").value).toMatch(/\/r\/[A-Z2-9]{6}$/));
  const untagged = field("Short link").value;

  // Each change restarts the quiet time, so the first three texts leave no link behind. Only the
  // last one does, with its tag normalized to "my-page".
  for (const text of ["M", "My", "My P", "My Page"]) {
    fireEvent.change(field("Tag"), { target: { value: text } });
  }
  await waitFor(() => expect([...shortLinks().keys()].sort()).toEqual(["", "my-page"]));
  await waitFor(() => expect(field("Short link").value).toContain("/r/"));
  fireEvent.change(field("Tag"), { target: { value: "my page!" } });
  expect(screen.getByText("A tag can have letters, numbers, - and _ only.")).toBeDefined();
  // The invalid text has an empty tag, under which the first link is still cached.
  expect(field("Short link").value).toBe(untagged);

  fireEvent.click(screen.getByRole("tab", { name: "Full link" }));
  const page = `${MAIN_SITE_ORIGIN}/devivor/products/bag`;
  // The invalid text is still in the field, so the full link has the default tag.
  expect(field("Full link").value).toBe(`${page}?aff=MINA&tag=sitestripe`);
  fireEvent.click(screen.getByRole("tab", { name: "Text + image" }));
  expect(field("HTML for a blog or website").value).toContain(`src="${MAIN_SITE_ORIGIN}/bag.jpg"`);
  // One call for the empty tag and one for "my-page"; going back to the first link needed none.
  expect(calls("affiliateLinks")).toBe(2);
});

test("the dialog of an affiliate names them, with the same short link", async () => {
  // The test compares with this count, so earlier calls can't disturb it.
  const before = calls("affiliateLinks");
  await signIn("mina");
  open();
  fireEvent.click(await screen.findByRole("button", { name: "Share" }));
  const dialog = within(await screen.findByRole("dialog"));
  await dialog.findByText(/code MINA\) — you earn 2.5% on orders of this product/);
  // Opening the dialog alone must not create a link.
  expect(calls("affiliateLinks")).toBe(before);
  fireEvent.click(dialog.getByRole("button", { name: "Make a short link" }));
  // The link must be the one stored under the empty tag, which is also the tag that the bar uses
  // while its field is empty.
  await dialog.findByText(new RegExp(`/r/${shortLinks().get("")}$`));
  // The other options keep the long address with the code.
  expect(dialog.getByText(`${MAIN_SITE_ORIGIN}/devivor/products/bag?aff=MINA`)).toBeDefined();
  expect(dialog.queryByText("Join Zem Affiliate")).toBeNull();
});

test.each(["rafi", "sumi"])("%s shares the plain link, and is asked for once", async (uid) => {
  await signIn(uid);
  open();
  // The stored user id shows that the answer has arrived and is remembered, so the page can be
  // opened again without a race.
  await waitFor(() => expect(sessionStorage.getItem("zmx_aff_not")).toBe(uid));
  // Opens the page a second time in the same session, with the storage kept.
  cleanup();
  open();
  fireEvent.click(screen.getByRole("button", { name: "Share" }));
  await screen.findByText("Join Zem Affiliate");
  expect(screen.getByText(`${MAIN_SITE_ORIGIN}/devivor/products/bag`)).toBeDefined();
  expect(screen.queryByRole("region", { name: "Zem Affiliate SiteStripe" })).toBeNull();
  // The second opening relied on the remembered answer.
  expect(calls("affiliateMe")).toBe(1);
});

test("what an affiliate saw goes with their sign-in", async () => {
  await signIn("mina");
  open(null);
  await screen.findByText("You earn 2.5%");
  // The page stays mounted here, and act lets React finish its updates before the check.
  await act(() => signOut(auth));
  expect(screen.queryByText("You earn 2.5%")).toBeNull();
});
