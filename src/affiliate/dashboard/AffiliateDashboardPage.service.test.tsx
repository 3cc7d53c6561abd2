/*
 * Runs the affiliate dashboard in a rendered page against a back end that the test environment
 * provides as the global `backend`. Tests write documents straight into its store, open the page
 * as a signed-in member, act through roles and labels as a user would, and then check the screen
 * or the store. The accounts are made once for all tests, while the approved affiliate "mina" is
 * written anew before each one. A lost connection or an odd answer is played by replacing `fetch`.
 */
import { readFileSync } from "node:fs";
import { cleanup, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type Plain, Time } from "../../../backend/platform/values";
import { LANGUAGE_KEY, LanguageProvider } from "../../base/lang";
import { DAY_MS } from "../../lib/time";
import { auth } from "../../platform/handles";
import { AffiliateDashboardPage } from "./AffiliateDashboardPage";

/**
 * The path is relative to the working directory, so the tests have to be started from the
 * project's root.
 */
const manifest = JSON.parse(readFileSync("public/affiliate.webmanifest", "utf8"));

// Made once at the top level, before any test runs, because the tests sign in to the accounts but
// never change them.
for (const uid of ["mina", "rafi"]) {
  await backend.accounts.create({ uid, email: `${uid}@example.com`, password: "secret" });
}

/**
 * Signing in while another member is signed in replaces that member, which the tests with "rafi"
 * rely on after `beforeEach`.
 */
const signIn = (uid: string) => signInWithEmailAndPassword(auth, `${uid}@example.com`, "secret");
const stored = (path: string) => backend.store.get(path);
/**
 * Lays the fields over what is stored, so `{ status: "paused" }` keeps the name and the code. The
 * merge is shallow: a nested object such as `tracking` is replaced as a whole.
 */
const set = (path: string, fields: Plain) =>
  backend.store.write((batch) => batch.set(path, { ...batch.get(path), ...fields }));

/**
 * The page is rendered without routes, so `path` doesn't choose what is shown; it only sets the
 * location that the page can read.
 */
const open = (search = "", path = "/account/affiliate") =>
  render(
    <LanguageProvider>
      <MemoryRouter initialEntries={[path + search]}>
        <AffiliateDashboardPage />
      </MemoryRouter>
    </LanguageProvider>,
  );

/**
 * The returned queries are bound to the element found now, so a section can be kept in a variable
 * while its content changes.
 */
const section = async (name: string) => within(await screen.findByRole("region", { name }));
/**
 * Searches the whole page and fails if two buttons share the name; buttons that need a context are
 * looked up in their section instead.
 */
const press = async (name: string) => userEvent.click(await screen.findByRole("button", { name }));

/** An order through Mina's link, delivered two weeks ago. */
const delivered = (id: string, changes: Plain) => {
  // With 14 days since the delivery and 7 days of hold, the commission became payable 7 days ago.
  const at = new Time(Date.now() - 14 * DAY_MS);
  set(`v4Orders/${id}`, { kind: "shop", status: "delivered", tracking: { deliveredAt: at } });
  // 3% of 20,000 is the commission of 600. `changes` comes last, so a test can replace any of
  // these values or add a link and a tag.
  set(`affiliateEarnings/${id}`, {
    affiliateUid: "mina",
    code: "MINA",
    title: "Kettle",
    productKey: "shop:kettle",
    baseBdt: 20_000,
    ratePct: 3,
    commissionBdt: 600,
    holdDays: 7,
    createdAt: at,
    ...changes,
  });
};

beforeEach(async () => {
  // Some tests cause failures on purpose; what gets logged for them stays out of the output.
  vi.spyOn(console, "error").mockImplementation(() => {});
  // Names each field that a test may have changed, since `set` merges: a status left at "paused"
  // goes back to "approved".
  set("affiliates/mina", {
    name: "Mina Rahman",
    phone: "01711000001",
    code: "MINA",
    status: "approved",
    payoutMethod: "wallet",
    bkash: "",
    createdAt: new Time(Date.now()),
  });
  await signIn("mina");
});
// The page is unmounted before the sign-out, so it doesn't react to it. The mocks are undone first
// as well, so that a replaced `fetch` can't get in the way of signing out. Clearing the storage
// drops the language that a test chose.
afterEach(async () => {
  cleanup();
  localStorage.clear();
  vi.restoreAllMocks();
  await signOut(auth);
});

test("a member asks to join, changes what they have told, and reads why it was refused", async () => {
  set("v4Users/rafi", { fullName: "Rafi Islam", phone: "01811000002" });
  await signIn("rafi");
  open();
  await screen.findByText(/When someone orders within 7 days/);
  // The fields are filled from the member's profile some time after the form appears, hence the
  // wait.
  await waitFor(() => {
    const [name, phone] = screen.getAllByRole<HTMLInputElement>("textbox");
    expect([name?.value, phone?.value]).toEqual(["Rafi Islam", "01811000002"]);
  });
  await press("Send my request");
  const thanks = await screen.findByRole("heading", { name: "Thanks, Rafi — we got your request" });
  // The focus may be on the heading or on an element around it. The body contains the heading too,
  // so without the second check a lost focus would pass.
  await waitFor(() => {
    expect(document.activeElement?.contains(thanks)).toBe(true);
    expect(document.activeElement).not.toBe(document.body);
  });

  await press("Change my details");
  // Typing adds to the text already in the field, which makes "Rafi Islam Khan".
  await userEvent.type(await screen.findByLabelText("Your name"), " Khan");
  await press("Save my details");
  await waitFor(() => expect(stored("affiliates/rafi")).toMatchObject({ name: "Rafi Islam Khan" }));
  await screen.findByText("Waiting for Zemora");
  cleanup();

  // The decision is written after the unmounting, so the page opened next has to load it from the
  // start.
  set("affiliates/rafi", { status: "rejected", rejectReason: "Your page link doesn't open." });
  open();
  await screen.findByText(/not approved: Your page link doesn't open\. You can change/);
  expect(screen.getByRole("button", { name: "Send my request" })).toBeDefined();
});

test("an affiliate makes a link, sees what it brings, and deletes it", async () => {
  // The parameter holds a whole sentence, and the page has to find the address in it and open the
  // matching tab.
  open(`?url=${encodeURIComponent("See https://jp.mercari.com/item/m1 soon")}`);
  const maker = await section("Make a link");
  const tab = maker.getByRole("tab", { name: "Any link" });
  expect(tab.getAttribute("aria-selected")).toBe("true");
  expect(maker.getByText(/^Japanese shop item/)).toBeDefined();
  await userEvent.click(maker.getByRole("tab", { name: "A category" }));
  // This tag isn't accepted, so the button stays disabled until the suggested "facebook" takes its
  // place.
  await userEvent.type(maker.getByLabelText(/^Tag/), "my.page");
  const make = maker.getByRole<HTMLButtonElement>("button", { name: "Make short link" });
  expect(make.disabled).toBe(true);
  await userEvent.click(maker.getByRole("button", { name: "facebook" }));
  await userEvent.click(make);
  await maker.findByText("Mobile Phones & Tablets — Zem Shop · tag facebook");

  // The id is made by the back end, so it is read from the store to tie the order to this link.
  const [link] = backend.store.find({ collection: "affiliateLinks" });
  delivered("sold", { linkId: link?.id, tag: "facebook" });
  // The order was written behind the page's back. This event stands for a return to the browser
  // tab, on which the page loads its data again.
  document.dispatchEvent(new Event("visibilitychange"));
  const links = await section("My links");
  await links.findByText("৳600");
  await userEvent.click(links.getByRole("button", { name: /^Delete localhost/ }));
  await links.findByText(/^No short links yet/);
  // The order still counts for its tag after its link was deleted.
  expect((await section("By tag")).getByText("0 clicks · 1 order")).toBeDefined();
});

test("in Bengali, what a link leads to is kept in English, and shown and refused in Bengali", async () => {
  localStorage.setItem(LANGUAGE_KEY, "bn");
  open();
  const maker = await section("লিংক তৈরি করুন");
  await userEvent.click(maker.getByRole("tab", { name: "ক্যাটাগরি" }));
  await userEvent.click(maker.getByRole("button", { name: "ছোট লিংক তৈরি করুন" }));
  await maker.findByText("মোবাইল ও ট্যাবলেট — Zem Shop");
  // The stored title is in English although the screen has just shown it in Bengali.
  const titles = backend.store.find({ collection: "affiliateLinks" }).map(({ data }) => data.title);
  expect(titles).toContain("Mobile Phones & Tablets — Zem Shop");

  // The open page still takes the account for approved, so the refusal comes from the back end and
  // has to be shown in Bengali.
  set("affiliates/mina", { status: "paused" });
  await userEvent.click(maker.getByRole("button", { name: "ছোট লিংক তৈরি করুন" }));
  await maker.findByText("Zemora আপনার Zem Affiliate অ্যাকাউন্ট আপাতত বন্ধ রেখেছে।");
});

test("whoever deletes links with the keyboard goes on at the next one", async () => {
  const link = { affiliateUid: "mina", path: "/picks", kind: "page" };
  // The different times give the two links a fixed order, so it is certain which one comes next.
  set("affiliateLinks/AAAAAA", { ...link, createdAt: new Time(2) });
  set("affiliateLinks/BBBBBB", { ...link, createdAt: new Time(1) });
  open();
  const links = await section("My links");
  links.getByRole("button", { name: /^Delete .*AAAAAA$/ }).focus();
  await userEvent.keyboard("{Enter}");
  await waitFor(() => expect(links.queryByText(/AAAAAA$/)).toBeNull());
  const next = links.getByRole("button", { name: /^Delete .*BBBBBB$/ });
  // Removing a focused button would leave the focus on the body, and a keyboard user would have to
  // start again at the top.
  await waitFor(() => expect(document.activeElement).toBe(next));
});

test("a product that was found and chosen is still there after a look at another tab", async () => {
  set("v4SellerProducts/kettle", { status: "active", title: "Kettle", priceBdt: 900, stock: 2 });
  open();
  const maker = await section("Make a link");
  await userEvent.type(maker.getByLabelText("Search products"), "kettle{Enter}");
  await userEvent.click(await maker.findByRole("button", { name: /^Kettle/ }));
  await userEvent.click(maker.getByRole("tab", { name: "A page" }));
  // Proves that the other tab really took the product off the screen; otherwise the last check
  // would say nothing about remembering it.
  expect(maker.queryByRole("button", { name: /^Kettle/ })).toBeNull();
  await userEvent.click(maker.getByRole("tab", { name: "A product" }));
  expect(maker.getByRole("button", { name: /^Kettle/, pressed: true })).toBeDefined();
});

test("what other apps share with the installed one is ready to become a link", async () => {
  // Path and parameter name are taken from the manifest, so the test fails if the page no longer
  // reads what the manifest promises.
  const { action, params } = manifest.share_target;
  const item = "https://jp.mercari.com/item/m1";
  open(`?${new URLSearchParams({ [params.text]: `Look at this! ${item}` })}`, action);
  const maker = await section("Make a link");
  expect(maker.getByLabelText<HTMLInputElement>(/^Paste a/).value).toBe(item);
});

/** From now on, all answers of the back end get lost. */
const dropResponses = () =>
  vi.spyOn(globalThis, "fetch").mockRejectedValue(new TypeError("Failed to fetch"));

test("what is ready is paid once, and a lost connection leaves the page as it was", async () => {
  delivered("first", {});
  open();
  const panel = await section("Withdraw");
  // Mina's bKash number is empty, so choosing this method asks for one; the wallet needs none.
  await userEvent.click(panel.getByLabelText(/^bKash/));
  expect(panel.getByText("Add your bKash number (01XXXXXXXXX) first.")).toBeDefined();
  await userEvent.click(panel.getByLabelText(/^Zem Wallet/));
  await userEvent.click(panel.getByRole("button", { name: /^Withdraw ৳/ }));
  await panel.findByText(/added to your Zem Wallet\.$/);
  await panel.findByText("Nothing is ready to withdraw yet.");
  expect((await section("Payouts")).getByText("Paid")).toBeDefined();

  // From here on requests fail, but what was loaded before must stay visible.
  dropResponses();
  await userEvent.click((await section("Make a link")).getByRole("tab", { name: "A page" }));
  await press("Make short link");
  await screen.findByText(/^The connection broke before an answer came/);
  expect((await section("Payouts")).getByText("Paid")).toBeDefined();
});

test("nothing of one member is left for the next", async () => {
  open();
  await screen.findByText("MINA");
  set("affiliates/rafi", { status: "pending", name: "Rafi" });
  // The page stays mounted during the change of member, so anything kept in its state would show
  // up here.
  await signIn("rafi");
  await screen.findByText("Waiting for Zemora");
  expect(screen.queryByText("MINA")).toBeNull();
  await signOut(auth);
  const link = await screen.findByRole("link", { name: "Sign in" });
  expect(link.getAttribute("href")).toContain("/sign-in");
});

test("who can't be told anything may try again", async () => {
  // Set before the page opens, so that its first load fails and it has nothing older to show.
  const lost = dropResponses();
  open();
  await screen.findByText("Could not open your affiliate account.");
  lost.mockRestore();
  await press("Try again");
  await screen.findByText("MINA");
});

test("a withdrawal whose answer is lost is told as what it was", async () => {
  delivered("second", {});
  open();
  const panel = await section("Withdraw");
  // Keeps the real function, because after the spying `fetch` would lead the mock back to itself.
  const ask = fetch;
  vi.spyOn(globalThis, "fetch").mockImplementation(async (...request) => {
    const answer = await ask(...request);
    // Thrown after the real request was answered: the withdrawal has taken place, and only the
    // news of it is lost.
    if (String(request[0]).endsWith("/affiliateWithdraw")) throw new TypeError("Failed to fetch");
    return answer;
  });
  await userEvent.click(panel.getByRole("button", { name: /^Withdraw ৳/ }));
  await panel.findByText(/added to your Zem Wallet\.$/);
  expect(panel.queryByText("Could not withdraw. Try again.")).toBeNull();
});

test("an answer with gaps, or with a status from after this release, still shows a dashboard", async () => {
  // Most of the config and of the commission is left out, and neither "reviewed" nor "sending" is
  // a status that the page knows.
  const result = {
    affiliate: stored("affiliates/mina"),
    config: { holdDays: 9 },
    commissions: [{ id: "a", status: "reviewed", amountBdt: 70, createdAtMs: 1 }],
    payouts: [{ id: "p", status: "sending", method: "bkash", amountBdt: 900, createdAtMs: 1 }],
  };
  // The body of a `Response` can be read once, so each call gets a new one.
  vi.spyOn(globalThis, "fetch").mockImplementation(async () => Response.json({ result }));
  open();
  // An unknown payout status falls back to a general wording, an unknown commission status is
  // shown as it came, and the missing minimum becomes ৳500.
  expect((await section("Payouts")).getByText("On the way")).toBeDefined();
  expect((await section("Earnings by order")).getByText("reviewed")).toBeDefined();
  expect(screen.getByText("From ৳500")).toBeDefined();
  expect(screen.getByText("Payable 9 days after delivery")).toBeDefined();
});
