/*
 * Tests the tab bar against a simulated backend: which tab is marked, where the bar is missing,
 * what the cart's badge counts and who sees the staff tab. `show` renders the bar at an address
 * and `tabs` reads the names of its links in order. Each test leaves the bar unmounted and the
 * user signed out for the next.
 */
import { act, cleanup, render, screen, waitFor, within } from "@testing-library/react";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { doc, getDoc } from "firebase/firestore";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test } from "vitest";
import { addToJapanCart, removeJapanCartItems } from "../picks/japan-cart";
import { auth, db } from "../platform/handles";
import { simulatePhoneApp } from "../platform/simulate-phone-app";
import { changeCart, makeCartLine } from "../shop/cart";
import { BottomNav } from "./BottomNav";

const show = (path: string) =>
  render(
    <MemoryRouter initialEntries={[path]}>
      <BottomNav />
    </MemoryRouter>,
  );

const tabs = () =>
  within(screen.getByRole("navigation", { name: "Main" }))
    .getAllByRole("link")
    .map((link) => link.textContent?.trim());

afterEach(async () => {
  // Unmounting comes first, so that signing out doesn't update a bar that is still on the screen.
  cleanup();
  await signOut(auth);
});

// The cart's address marks the cart and not the shop as well. An address outside all sections
// marks no tab, so the query gives null and the label is undefined.
test.each([
  ["/", "Home"],
  ["/devivor/products/a", "Zem Shop"],
  ["/devivor/cart", "Cart"],
  ["/zavovado/requests", "Zem Proxy"],
  ["/account/orders", "Sign in"],
  ["/rudezizuze", undefined],
])("at %s the tab %s is marked", (path, label) => {
  show(path);
  expect(tabs()).toEqual(["Home", "Zem Shop", "Zem Proxy", "Cart", "Sign in"]);
  const marked = screen.queryByRole("link", { current: "page" });
  expect(marked?.textContent?.trim()).toBe(label);
});

test.each(["/sign-in", "/register", "/register/seller", "/zavovado/request"])(
  "%s has no tab bar",
  (path) => expect(show(path).container.innerHTML).toBe(""),
);

test("the cart's tab counts pieces up to 99, those from Japan as well", async () => {
  show("/");
  const item = { url: "https://shop.example/pen", title: "Pen", image: "", marketplace: "" };
  // Two pieces of one item count as 2, not as one line.
  const added = addToJapanCart({ ...item, category: "", priceJpy: 900, used: false, quantity: 2 });
  await screen.findByRole("link", { name: "2 Cart" });
  removeJapanCartItems(added.key);
  // 3 + 96 = 99 is the highest number shown as it is. The next piece makes 100, which appears as
  // "99+".
  changeCart(() => [makeCartLine("a", 3), makeCartLine("b", 96)]);
  await screen.findByRole("link", { name: "99 Cart" });
  changeCart((lines) => [...lines, makeCartLine("c", 1)]);
  await screen.findByRole("link", { name: "99+ Cart" });
  // An empty cart has no number in the tab's name.
  changeCart(() => []);
  await screen.findByRole("link", { name: "Cart" });
});

// The third value is the status in the `adminUsers` document; null writes none. The owner must
// therefore get the staff tab without such a document, and a status other than "active" must not
// be enough.
test.each([
  ["a customer", "mina@zemora.example", null, false],
  ["a member of the staff", "member@zemora.example", "active", true],
  ["a former member", "former@zemora.example", "disabled", false],
  ["an owner", "owner@zemora.example", null, true],
])("in the phone app %s finds bidding instead of the cart", async (_who, email, status, staff) => {
  await backend.accounts.create({ email, password: "secret", emailVerified: true });
  const { user } = await signInWithEmailAndPassword(auth, email, "secret");
  if (status) backend.store.write((batch) => batch.set(`adminUsers/${user.uid}`, { status }));
  const phone = simulatePhoneApp({});
  show("/");
  // Loads the lazy module ahead, so that the staff tab can ask for its data at once.
  await act(() => import("../staff/ForStaff"));
  // This request is sent after the tab bar's own, so the tab bar has its answer too.
  await act(() => getDoc(doc(db, "adminUsers", user.uid)));
  // The staff tab is missing at first for everyone, so the rows that expect none prove something
  // only after the answer has come.
  await waitFor(() => expect(screen.queryByText("Admin") !== null).toBe(staff));
  // The slice leaves out the staff tab, which comes sixth.
  expect(tabs().slice(0, 5)).toEqual(["Home", "Zem Shop", "Zem Proxy", "Zem Bid", "Account"]);
  phone.leave();
});
