/*
 * Tests the site header as a whole against a simulated backend: the marked tab, the counters and
 * the account menu. One customer with sample orders and a wallet is set up once for all tests;
 * carts, wishlist, session and `matchMedia` are reset after each. The tests find elements by role
 * and accessible name, so they check the labels for screen readers as well. Where a link leads is
 * read from a small component that prints the router's address.
 */
import { act, cleanup, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { MemoryRouter, useLocation } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { Plain } from "../../backend/platform/values";
import { orderDocuments } from "../../backend/sample/orders";
import { PEOPLE } from "../../backend/sample/people";
import type { ServiceKind } from "../base/services";
import { addToJapanCart, removeJapanCartItems } from "../picks/japan-cart";
import { auth } from "../platform/handles";
import { changeCart, clearCart } from "../shop/cart";
import { clearWishlist, toggleWishlist } from "../shop/wishlist";
import { SiteHeader } from "./Header";

/**
 * The account, the wallet and the profile below share this `uid`, which is what joins them to one
 * customer.
 */
const { uid, email, name } = PEOPLE.customer;

// Loads the lazy modules first, so that the tests needn't wait for them.
await Promise.all([import("./AccountMenu"), import("./NotificationPopups")]);
await backend.accounts.create({ uid, email, name, password: "secret" });
// The wallet holds 1,850 and 400, which the menu test expects to see added up to 2,250. The spaces
// around and inside the full name are deliberate: the button must still say just "Nusrat".
backend.documents.setAll(
  Object.entries<Plain>({
    ...orderDocuments,
    [`v4Wallets/${uid}`]: { uid, balanceBdt: 1_850, liteBdt: 400 },
    [`v4Users/${uid}`]: { uid, fullName: " Nusrat  Jahan " },
    // With the proxy orders this customer would already have the highest rank.
  }).filter(([, { kind }]) => kind !== "proxy"),
);

/**
 * Makes the router's location visible, since MemoryRouter doesn't change the address of the
 * window.
 */
const Address = () => {
  const { pathname, hash } = useLocation();
  return <p data-testid="address">{pathname + hash}</p>;
};

/**
 * Address has to be inside the same router as the header, or it would not see its navigation.
 */
function show(path = "/", activeService?: ServiceKind) {
  return render(
    <MemoryRouter initialEntries={[path]}>
      <SiteHeader activeService={activeService} />
      <Address />
    </MemoryRouter>,
  );
}

const address = () => screen.getByTestId("address").textContent;
/**
 * Uses `queryAll`, which gives an empty list when nothing matches, because some pages are expected
 * to mark no tab. `getAll` would throw there.
 */
const activeTab = () =>
  within(screen.getByRole("navigation", { name: "Zemora services" }))
    .queryAllByRole("link", { current: "page" })
    .map(({ textContent }) => textContent);

/** Simulates a desktop-sized window with a mouse or a touch screen. */
const point = (with_: "mouse" | "touch") =>
  vi.stubGlobal("matchMedia", () => ({
    matches: with_ === "mouse",
    // The empty listeners are enough because the answer never changes within a test. Each media
    // query gets the same answer, whatever it asks.
    addEventListener() {},
    removeEventListener() {},
  }));

beforeEach(() => point("mouse"));
// Cart and wishlist live in modules outside React, so unmounting doesn't empty them; without this
// the next test would start with their contents. The header is unmounted first, so that it doesn't
// react to the clearing.
afterEach(async () => {
  cleanup();
  clearCart();
  clearWishlist();
  vi.unstubAllGlobals();
  await signOut(auth);
});

// The second row shows that a given service counts more than the path: "/" alone marks the
// overview, with "proxy" it marks that service. An unknown fragment or a deeper path marks
// nothing, so the match is exact for these links.
test.each<[path: string, service: ServiceKind | undefined, tab: string[]]>([
  ["/", undefined, ["All Overview"]],
  ["/", "proxy", ["Zem Proxy (Japan Sourcing)"]],
  ["/#how-it-works", undefined, ["How It Works"]],
  ["/#elsewhere", undefined, []],
  ["/devivor/cart", undefined, ["Zem Shop (Ready Stock)"]],
  ["/consult#form", undefined, ["Zemora B2B"]],
  ["/consult/more", undefined, []],
  ["/account", undefined, []],
])("at %s, on a page of %s, the tabs mark %j", (path, service, tab) => {
  show(path, service);
  expect(activeTab()).toEqual(tab);
});

test("wishlist and both carts are counted", () => {
  show();
  expect(screen.getByRole("link", { name: "Wishlist" }).textContent).toBe("");
  // The stores are changed from outside React, so `act` is needed to have the header drawn again
  // before the checks.
  act(() => {
    toggleWishlist("shop", "kettle");
    changeCart(() => [
      { productId: "kettle", quantity: 3 },
      { productId: "lens", quantity: 145 },
    ]);
    addToJapanCart({
      url: "https://example.com/camera",
      title: "Camera",
      image: "",
      marketplace: "",
      category: "",
      priceJpy: 9000,
      used: false,
      quantity: 2,
    });
  });
  expect(screen.getByRole("link", { name: "Wishlist (1)" }).textContent).toBe("1");
  // 3 + 145 from the shop and 2 from the Japan cart make 150. The label gives the exact number,
  // while the badge stops at "99+". The wishlist counts entries instead.
  expect(screen.getByRole("link", { name: "Cart (150)" }).textContent).toBe("99+");
  // A Japan cart item is identified by "url_" and its address. Removing it takes away its quantity
  // of 2, which leaves 148.
  act(() => removeJapanCartItems("url_https://example.com/camera"));
  expect(screen.getByRole("link", { name: "Cart (148)" })).toBeTruthy();
});

/**
 * Waits for the button, because the name arrives only after the session and the profile.
 */
const entry = () => screen.findByRole("button", { name: "Account Nusrat" });
/**
 * Gives null while the menu is closed, so that tests can check for that too.
 */
const menu = () => screen.queryByRole("dialog", { name: "Your Zemora account" });

test("the menu tells a customer where they stand, and signs them out", async () => {
  const user = userEvent.setup();
  show("/devivor");
  expect((await screen.findByRole("link", { name: "Account Sign In" })).getAttribute("href")).toBe(
    "/sign-in",
  );

  await act(() => signInWithEmailAndPassword(auth, email, "secret"));
  await user.click(await entry());
  await screen.findByText("Gold Member");
  const panel = menu() as HTMLElement;
  expect(within(panel).getByText(/^৳[\d,]+ more to reach Platinum\.$/)).toBeTruthy();
  // Ends in a digit other than 0, so a count must be shown; the exact number depends on the sample
  // orders.
  expect(within(panel).getByRole("link", { name: /Payment due/ }).textContent).toMatch(/[1-9]$/);
  expect(within(panel).getByRole("link", { name: /Zem Proxy prices ready/ })).toBeTruthy();
  expect(within(panel).getByRole("link", { name: /Zem Wallet/ }).textContent).toBe(
    "Zem WalletZem Money ৳1,850 · Zem Lite ৳400৳2,250",
  );

  const sell = within(panel).getByRole("link", { name: /^Sell on Zemora/ });
  expect(sell.getAttribute("href")).toBe("/devivor/sell");

  await user.click(within(panel).getByRole("button", { name: "Log out" }));
  await screen.findByRole("link", { name: "Account Sign In" });
  expect(menu()).toBeNull();
  // The navigation may come after the header has already changed to signed out, so this waits for
  // it.
  await waitFor(() => expect(address()).toBe("/"));
});

test("pointing opens the menu and leaving closes it; Escape gives the focus back", async () => {
  const user = userEvent.setup();
  await signInWithEmailAndPassword(auth, email, "secret");
  show();
  const button = await entry();
  // Taken from `performance`, which keeps running when `Date` is stopped below.
  const pointedAt = performance.now();
  // Stops the clock, so that hovering and clicking count as one gesture on a busy machine too.
  vi.useFakeTimers({ toFake: ["Date"] });
  // Only `Date` is faked, so timers still run and the delayed opening can happen. The check after
  // it expects more than 100 ms, so that merely passing over the button doesn't open the menu.
  await user.hover(button);
  await waitFor(() => expect(menu()).toBeTruthy());
  expect(performance.now() - pointedAt).toBeGreaterThan(100);
  // Clicking right after hovering must not close the menu.
  await user.click(button);
  expect(menu()).toBeTruthy();
  // The clock must run again before leaving, as the rest is no longer part of that gesture.
  vi.useRealTimers();
  await user.unhover(button);
  await waitFor(() => expect(menu()).toBeNull());

  // The second half uses the keyboard alone. Tab has to lead from the button into the menu, and
  // Escape has to bring the focus back to that same button.
  button.focus();
  await user.keyboard("{Enter}");
  await waitFor(() => expect(menu()).toBeTruthy());
  await user.tab();
  expect(document.activeElement?.textContent).toBe("My account");
  await user.keyboard("{Escape}");
  expect(menu()).toBeNull();
  expect(document.activeElement).toBe(button);
});

test("a tap opens the account page", async () => {
  // Makes all media queries fail, including the one that stands for a mouse. The same entry then
  // navigates instead of opening a menu.
  point("touch");
  await signInWithEmailAndPassword(auth, email, "secret");
  show();
  await userEvent.click(await entry());
  expect(address()).toBe("/account");
  expect(menu()).toBeNull();
});
