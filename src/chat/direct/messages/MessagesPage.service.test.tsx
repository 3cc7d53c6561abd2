/*
 * Runs the messages page against a test back end and checks what buyer and seller see, store and
 * are refused. `mina` is the buyer and `tanvir` the seller throughout. Their accounts are created
 * once; profiles, product and order are written before each test, and their conversation is
 * deleted after it. Messages typed in a test go through the page, whereas `sayAs` writes straight
 * to the store, like news from elsewhere.
 */
import { cleanup, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { MemoryRouter, useLocation } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Time } from "../../../../backend/platform/values";
import { IN_SELLER_CENTER } from "../../../base/history-state";
import { auth } from "../../../platform/handles";
import { MessagesPage } from "./MessagesPage";

for (const uid of ["mina", "tanvir"]) {
  await backend.accounts.create({ uid, email: `${uid}@example.com`, password: "secret" });
}
const signIn = (uid: string) => signInWithEmailAndPassword(auth, `${uid}@example.com`, "secret");

/**
 * `MemoryRouter` leaves the window's address alone, so this puts the router's own one where a test
 * can read it.
 */
const Address = () => {
  const { pathname, search } = useLocation();
  return <p data-testid="address">{pathname + search}</p>;
};

const open = (search = "", state: unknown = null) =>
  render(
    <MemoryRouter initialEntries={[{ pathname: "/account/messages", search, state }]}>
      <Address />
      <MessagesPage />
    </MemoryRouter>,
  );

/**
 * The buyer's id comes first, as in `directChatId`, whoever writes the first message.
 */
const PATH = "v4Chats/mina_tanvir";
const stored = () => backend.store.get(PATH);

/**
 * Writes the message and its conversation together, because the thread reads the one and the list
 * the other. The unread count is 1 for `mina` however often this is called.
 */
const sayAs = (senderId: string, text: string, at: number) =>
  backend.store.write((batch) => {
    const time = new Time(at);
    batch.add(`${PATH}/messages`, { senderId, text, masked: false, ref: null, createdAt: time });
    batch.set(PATH, {
      participants: ["mina", "tanvir"],
      buyerId: "mina",
      sellerId: "tanvir",
      buyerName: "Mina",
      sellerName: "Kettles & Co",
      lastMessage: text,
      lastAt: time,
      lastSenderId: senderId,
      lastRef: null,
      unread: { mina: 1 },
    });
  });

/**
 * Waits until the field appears, so awaiting it also tells a test that the thread is open.
 */
const text = () => screen.findByRole("textbox", { name: "Message" });
/**
 * The first paragraph of an item is the message, the next one its time. `getByRole` throws until
 * there is a log, so the first call in a test belongs inside `waitFor`.
 */
const bubbles = () =>
  within(screen.getByRole("log"))
    .queryAllByRole("listitem")
    .map((item) => item.querySelector("p")?.textContent);

beforeEach(async () => {
  Element.prototype.scrollTo = () => {};
  backend.store.write((batch) => {
    for (const uid of ["mina", "tanvir"]) batch.set(`v4Users/${uid}`, { uid, fullName: uid });
    const product = { sellerId: "tanvir", title: "Kettle", status: "active", priceBdt: 900 };
    batch.set("v4SellerProducts/kettle", product);
    const order = { kind: "shop", itemTitle: "Lamp", buyerId: "mina", sellerId: "tanvir" };
    batch.set("v4Orders/lamp", { ...order, status: "confirmed" });
  });
  await signIn("mina");
});
afterEach(async () => {
  // Unmounts the page first, so that it doesn't react to the sign-out and the deletions.
  cleanup();
  await signOut(auth);
  // In Firestore a deleted document leaves its subcollections behind, so the messages are deleted
  // by their own paths.
  backend.store.write((batch) => {
    for (const { path } of backend.store.find({ collection: `${PATH}/messages` })) {
      batch.delete(path);
    }
    batch.delete(PATH);
  });
});

test("a buyer asks about a product, and reads the answer as it comes", async () => {
  open("?to=tanvir&product=kettle");
  const field = await text();
  // No conversation is stored yet, so the role stands in for the name.
  expect(screen.getByRole("heading", { name: "Seller" })).toBeDefined();
  expect(
    screen.getByText("Ask your question below — the seller will get a notification."),
  ).toBeDefined();
  const chip = screen.getByRole("link", { name: "Product: Kettle" });
  expect(chip.getAttribute("href")).toBe("/devivor/products/kettle");

  // Two spaces and Enter: blank text isn't sent, so no conversation comes into being.
  await userEvent.type(field, "  {Enter}");
  expect(stored()).toBeNull();
  await userEvent.clear(field);
  await userEvent.type(field, "Call 01711 000001");
  expect(screen.getByText(/^Phone numbers, emails and links will be hidden\./)).toBeDefined();
  // Shift+Enter breaks the line and Enter alone sends. The number was visible while typing, but
  // the bubble shows dots in its place.
  await userEvent.type(field, "{Shift>}{Enter}{/Shift}Thanks{Enter}");
  await waitFor(() => expect(bubbles()).toEqual(["Call •••\nThanks"]));
  expect(screen.getByText(/contact details hidden$/)).toBeDefined();
  await waitFor(() => expect(field).toHaveProperty("value", ""));
  // The first message gives the conversation an id, which replaces the person and the product in
  // the address.
  await waitFor(() =>
    expect(screen.getByTestId("address").textContent).toBe("/account/messages?chat=mina_tanvir"),
  );

  // One second ahead, so that the answer surely sorts after the question sent just before.
  sayAs("tanvir", "It boils in two minutes.", Date.now() + 1_000);
  await waitFor(() => expect(bubbles()).toHaveLength(2));
  // The answer was stored with 1 unread; the open thread sets it to 0 without a click.
  await waitFor(() => expect(stored()?.unread).toEqual({ mina: 0 }));
});

test("a seller answers the buyer of an order", async () => {
  await signIn("tanvir");
  open("?to=mina&order=lamp");
  await text();
  expect(screen.getByRole("heading", { name: "Buyer" })).toBeDefined();
  const chip = screen.getByRole("link", { name: "Order: Lamp" });
  expect(chip.getAttribute("href")).toBe("/seller/orders/lamp");
  await userEvent.type(await text(), "It leaves today.");
  await userEvent.click(screen.getByRole("button", { name: "Send" }));
  await waitFor(() => expect(bubbles()).toEqual(["It leaves today."]));
  // The seller wrote first, yet `mina` remains the buyer, and the unread message counts for her.
  expect(stored()).toMatchObject({ buyerId: "mina", unread: { mina: 1 } });
});

test("a seller who comes from the seller centre stays there", async () => {
  sayAs("mina", "Is it heavy?", Date.now());
  await signIn("tanvir");
  // The address is the same as for a buyer; only the history state says where the user came from.
  open("", IN_SELLER_CENTER);
  const sections = () => screen.getByRole("navigation", { name: "Seller sections" });
  expect(within(sections()).getByText("Messages").getAttribute("aria-current")).toBe("page");
  await userEvent.click(await screen.findByText("Is it heavy?"));
  await text();
  // Opening the row must keep that state, or the account sections would take the place of the
  // seller's.
  expect(sections()).toBeDefined();
  expect(screen.queryByRole("navigation", { name: "Account sections" })).toBeNull();
});

test("a list of conversations leads to each, and shows the latest of many messages", async () => {
  // This message is a day older than the 300 below. Together they are 301, one more than a thread
  // shows, so "Old" must drop out.
  sayAs("tanvir", "Old", Date.UTC(2026, 0, 5, 12));
  // Each message is a millisecond later than the one before, which makes their order certain.
  for (let at = 1; at <= 300; at++) sayAs("tanvir", `News ${at}`, Date.UTC(2026, 0, 6, 12) + at);
  open();
  const row = (await screen.findByText("News 300")).closest("a") as HTMLElement;
  // `textContent` joins the parts without spaces: name, date, role, "News 300", then "1 unread".
  // Noon in UTC is 18:00 in Dhaka, so the date is still 6 January.
  expect(row.textContent).toBe("Kettles & Co6 JanSellerNews 3001 unread");
  expect(screen.getByText("Choose a conversation.")).toBeDefined();
  await userEvent.click(row);
  await waitFor(() => expect(bubbles()).toHaveLength(300));
  expect([bubbles().at(0), bubbles().at(-1)]).toEqual(["News 1", "News 300"]);
});

test("what could not be sent stays, with the reason", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  open("?to=tanvir&product=kettle");
  const field = await text();
  // The profile goes only after the field has appeared, so the page opens as usual and it is the
  // sending that fails.
  backend.store.write((batch) => batch.delete("v4Users/tanvir"));
  await userEvent.type(field, "Hello{Enter}");
  await screen.findByText(/^You can't write to them from here\./);
  expect(field).toHaveProperty("value", "Hello");
});

test("whoever isn't signed in comes back to the conversation; a stranger's is not shown", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  await signOut(auth);
  open("?to=tanvir&product=kettle");
  const link = await screen.findByRole("link", { name: "Sign In" });
  // Encoded, the whole address is one parameter; otherwise `&product=kettle` would belong to the
  // sign-in page's address.
  expect(link.getAttribute("href")).toBe(
    `/sign-in?returnTo=${encodeURIComponent("/account/messages?to=tanvir&product=kettle")}`,
  );
  cleanup();

  // `mina` takes no part in this conversation, and gets the same text as for one that doesn't
  // exist.
  backend.store.write((batch) => batch.set("v4Chats/a_b", { participants: ["a", "b"] }));
  await signIn("mina");
  open("?chat=a_b");
  await screen.findByText("This conversation can't be found.");
  expect(await screen.findByText("No messages yet", { exact: true })).toBeDefined();
});
