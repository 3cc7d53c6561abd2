/*
 * Runs the whole request page in a memory router against a test backend, and checks what the
 * customer sees, the address, the session storage and the stored records. Items enter through the
 * URL, a paste or typing. The tests share one list, one storage and one sign-in, which afterEach
 * clears. Within a test, cleanup followed by open stands for leaving the page and coming back,
 * with the list still in place unless the test empties it.
 */
import { cleanup, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { MemoryRouter, Route, Routes, useLocation } from "react-router";
import { afterEach, beforeEach, expect, test } from "vitest";
import { japanCartLines } from "../../picks/japan-cart";
import { forgetOrderedItems, REQUEST_DRAFT_KEY } from "../../picks/request-draft";
import { auth } from "../../platform/handles";
import { ProxyRequestPage } from "./ProxyRequestPage";
import { emptyRequestList } from "./request-list";

/**
 * Each link stands for one case: the tea has a price, the camera is a single second-hand piece,
 * and the others are sold out, forbidden, sold in sizes, or without a price on the page.
 */
const TEA = "https://item.rakuten.co.jp/uji-hanamura/matcha-30/";
const CAMERA = "https://jp.mercari.com/item/m38412075561";
const SOLD = "https://jp.mercari.com/item/m71504429037";
const FIREWORKS = "https://item.rakuten.co.jp/matsuri-toys/hanabi-40/";
const SHIRT = "https://www.uniqlo.com/jp/ja/products/E465185-000/00";
const UNPRICED = "https://www.yodobashi.com/product/100000001007120345/";

await backend.accounts.create({ uid: "mina", email: "mina@example.com", password: "secret" });
// The empty address matters: the sending test expects to be stopped until one is typed, while the
// name is filled in from this profile.
backend.store.write((batch) =>
  batch.set("v4Users/mina", { fullName: "Mina", phone: "01711000001", address: "" }),
);

/**
 * Sits outside Routes, so it stays on screen whatever route matches and lets a test read where the
 * page has navigated.
 */
const Address = () => {
  const { pathname, search } = useLocation();
  return <p data-testid="address">{pathname + search}</p>;
};
const address = () => screen.getByTestId("address").textContent ?? "";

/**
 * The catch-all route renders nothing, so going to another page leaves only the address to check.
 */
const open = (path = "/zavovado/request") =>
  render(
    <MemoryRouter initialEntries={[path]}>
      <Address />
      <Routes>
        <Route path="/zavovado/request" element={<ProxyRequestPage />} />
        <Route path="*" element={null} />
      </Routes>
    </MemoryRouter>,
  );

/**
 * Throws while the list is empty, because the page renders the list element only when it has
 * items.
 */
const list = () => screen.getByRole("list", { name: "Items in this request" });
/**
 * Counts from 0 and searches anew on each call, so a card that was replaced by a later render is
 * not held on to.
 */
const card = (at: number) => within(within(list()).getAllByRole("listitem")[at] as HTMLElement);
/**
 * The label changes once the list has an item, so both names are accepted.
 */
const link = () => screen.getByRole("textbox", { name: /Product link|Add another item/ });
/**
 * Takes the first match, because the same name may be on more than one button.
 */
const press = (name: string | RegExp) =>
  userEvent.click(screen.getAllByRole("button", { name })[0] as HTMLElement);

beforeEach(() => {
  // Adding an item and showing problems both scroll, and a DOM without layout, such as jsdom,
  // lacks this method.
  Element.prototype.scrollIntoView = () => {};
});
afterEach(async () => {
  // Unmounting comes first, so no page is left to react while the list, the storage and the
  // sign-in are cleared.
  cleanup();
  emptyRequestList();
  sessionStorage.clear();
  await signOut(auth);
});

test("each link lands at its own place, with its price", async () => {
  open(`/zavovado/request?url=${encodeURIComponent(CAMERA)}`);
  await screen.findByText(/HOSHINO R40/);
  // The query goes away once the link has been taken over.
  await waitFor(() => expect(address()).toBe("/zavovado/request"));

  await userEvent.click(link());
  // Two lines with one link each; the second is wrapped in Japanese words and full-width brackets.
  // The camera holds place 0, so the tea must land at 1 and the sold item at 2.
  await userEvent.paste(`${TEA}\nこの商品（${SOLD}）。`);
  await waitFor(() => expect(card(2).getByText(/^Sold out on Mercari/)).toBeDefined());
  // Pages may finish reading in a different order than they were added, so this card is awaited on
  // its own.
  expect(await card(1).findByText(/HANAMURA/)).toBeDefined();
  expect(card(1).getByText("Estimated total")).toBeDefined();
  // A sold-out item gets no quote, and it also keeps the quotation button disabled for the whole
  // list.
  expect(card(2).queryByText("Estimated total")).toBeNull();
  expect(screen.getByRole("button", { name: /^Get quotation \(PDF/ })).toHaveProperty(
    "disabled",
    true,
  );

  // The tab stores the list.
  cleanup();
  // Opened without a query, so the camera can only come from the kept list.
  open();
  expect(card(0).getByText(/HOSHINO R40/)).toBeDefined();
  // No link can be found in this text, so Enter brings the message instead of an item.
  await userEvent.type(link(), "a pen{Enter}");
  expect(screen.getByText("Paste a full product link — it starts with https://")).toBeDefined();
});

test("a link that comes with words from a search is read as well, and only once", async () => {
  const path = `/zavovado/request?title=tea&url=${encodeURIComponent(TEA)}`;
  open(path);
  await screen.findByText(/HANAMURA/);
  expect(card(0).getByText("Estimated total")).toBeDefined();
  cleanup();
  // The same link comes in a second time: the query is still removed, but the list must stay at
  // one item.
  open(path);
  await waitFor(() => expect(address()).toBe("/zavovado/request"));
  expect(within(list()).getAllByRole("listitem")).toHaveLength(1);
});

test("what may not be brought into Bangladesh can't be sent by typing its price", async () => {
  open(`/zavovado/request?url=${encodeURIComponent(FIREWORKS)}`);
  await screen.findByText("Fireworks can’t be brought into Bangladesh, so Zemora can’t buy this.");
  // Without a price field there is no way to give a forbidden item a price by hand.
  expect(screen.queryByRole("textbox", { name: "Price in Japan" })).toBeNull();
  // This problem shows at once, without an attempt to send first.
  expect(
    card(0).getByText("Zemora can’t buy this — remove it, or send another link."),
  ).toBeDefined();
});

test("what comes in sizes is bought in the one that the note names", async () => {
  open(`/zavovado/request?url=${encodeURIComponent(SHIRT)}`);
  await screen.findByText(/Crew Neck/);
  // The first press is refused because the note is empty; the same press works after the size is
  // typed.
  await press(/^Add to cart/);
  expect(screen.getByText("Write the size or colour you want in the note first.")).toBeDefined();
  await userEvent.type(screen.getByRole("textbox", { name: /^Size, colour or note/ }), "Mint, M");
  await press(/^Add to cart/);
  await screen.findByRole("link", { name: "In cart — view" });
  expect(japanCartLines()).toMatchObject([{ url: SHIRT, note: "Mint, M" }]);
});

test("what was ordered elsewhere leaves the list, and a second-hand thing is named as ordered", async () => {
  await signInWithEmailAndPassword(auth, "mina@example.com", "secret");
  open(`/zavovado/request?url=${encodeURIComponent(CAMERA)}`);
  await screen.findByText(/HOSHINO R40/);
  // An accepted request with the same product link is what makes the card say that the item was
  // ordered.
  const ordered = { buyerId: "mina", productUrl: CAMERA, status: "accepted", orderId: "camera" };
  backend.store.write((batch) => batch.set("v4ProxyRequests/camera", ordered));
  expect(await screen.findByText(/^You have ordered this already/)).toBeDefined();
  expect(screen.queryByRole("button", { name: /^Buy now/ })).toBeNull();

  cleanup();
  // Called while no page is mounted, as when the order was made on another page.
  forgetOrderedItems([CAMERA]);
  open();
  expect(screen.queryByText(/HOSHINO R40/)).toBeNull();
  // A later test signs in with the same account, so this order must not stay behind.
  backend.store.write((batch) => batch.delete("v4ProxyRequests/camera"));
});

test("a price that the page doesn't show is typed, and stays open", async () => {
  open(`/zavovado/request?url=${encodeURIComponent(UNPRICED)}`);
  const price = await screen.findByRole("textbox", { name: "Price in Japan" });
  await userEvent.type(price, "12,800");
  // The field keeps the comma as typed, while the stored draft holds the plain number 12800.
  expect(price).toHaveProperty("value", "12,800");
  expect(card(0).getByText("Estimated total")).toBeDefined();
  expect(sessionStorage.getItem(REQUEST_DRAFT_KEY)).toContain("12800");

  // Simulates a reload.
  cleanup();
  emptyRequestList();
  // A name and a price without a link make an item by hand, with both fields filled in.
  open("/zavovado/request?title=Pen&jpy=900");
  await screen.findByDisplayValue("Pen");
  expect(screen.getByRole("textbox", { name: "Price or budget (¥)" })).toHaveProperty(
    "value",
    "900",
  );
});

test("a signed-in customer sends the list with an address", async () => {
  await signInWithEmailAndPassword(auth, "mina@example.com", "secret");
  open(`/zavovado/request?url=${encodeURIComponent(TEA)}`);
  await screen.findByText(/HANAMURA/);
  // The profile arrives after sign-in, so the name is awaited before sending.
  await waitFor(() => expect(screen.getByLabelText(/^Full name/)).toHaveProperty("value", "Mina"));
  await press("Send request to Zemora");
  expect(
    screen.getByText("Write the full delivery address: house, road, area, city."),
  ).toBeDefined();

  await userEvent.type(screen.getByLabelText(/^Home delivery address/), "Road 5, Dhanmondi, Dhaka");
  await press("Send request to Zemora");
  await waitFor(() => expect(address()).toMatch(/^\/zavovado\/requests\/\w+$/));
  // The last part of the address is the id under which the request was stored.
  const id = address().split("/").at(-1);
  await waitFor(() =>
    expect(backend.store.get(`v4ProxyRequests/${id}`)).toMatchObject({
      buyerId: "mina",
      buyerAddress: "Road 5, Dhanmondi, Dhaka",
      status: "quoted",
      marketplace: "Rakuten",
      pricingCategory: "food_snacks",
    }),
  );
  // A sent list must not come back, so its stored draft is gone.
  expect(sessionStorage.getItem(REQUEST_DRAFT_KEY)).toBeNull();
});

test("a visitor signs in first, and gets a quotation without that", async () => {
  open(`/zavovado/request?url=${encodeURIComponent(TEA)}`);
  await screen.findByText(/HANAMURA/);
  // This press opens the form and the next one submits it, still empty, so the name is asked for
  // first.
  await press(/^Get quotation \(PDF/);
  await press("Make my quotation");
  expect(screen.getByText("Please enter your name.")).toBeDefined();
  await userEvent.type(screen.getByLabelText("Full name"), "Shila");
  await userEvent.type(screen.getByLabelText("Phone (WhatsApp)"), "01712345678");
  await userEvent.type(screen.getByLabelText("Delivery address"), "Road 11, Banani, Dhaka");
  await userEvent.type(screen.getByLabelText("Email"), "shila@example.com");

  // The phone unloaded the page while another app was open.
  cleanup();
  // The typed contact must survive the unmounting, as the filled name below shows.
  open();
  await press(/^Get quotation \(PDF/);
  expect(await screen.findByLabelText("Full name")).toHaveProperty("value", "Shila");
  await press("Make my quotation");
  await waitFor(() => expect(address()).toMatch(/^\/zavovado\/quote\/\w+$/));
  expect(backend.outbox.list()[0]).toMatchObject({ to: "shila@example.com" });

  cleanup();
  open();
  await press("Sign in and send");
  // The return address is encoded, so its slashes appear as %2F.
  expect(address()).toBe("/sign-in?returnTo=%2Fzavovado%2Frequest");
});
