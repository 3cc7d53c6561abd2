/*
 * Checks the account pages' frame as a signed-in customer and as a visitor see it, together with
 * the initials that stand in for a picture. The customer's test first writes an account, a profile
 * and notifications to the test backend, then signs in and renders, so the layout reads them
 * through its real hooks. Both layouts for narrow and wide windows are in the document at once,
 * which is why many texts are expected twice.
 */
import { cleanup, render, screen, waitFor, within } from "@testing-library/react";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test } from "vitest";
import { initialsOf } from "../lib/names";
import { auth } from "../platform/handles";
import { AccountLayout } from "./AccountLayout";

// Unmounts before signing out, so no component reacts to the ending session. Without the sign-out,
// the visitor's test would start with Mina's session.
afterEach(async () => {
  cleanup();
  await signOut(auth);
});

const sections = () => screen.getAllByRole("navigation", { name: "Account sections" });
const breadcrumb = () =>
  within(screen.getByRole("navigation", { name: "Breadcrumb" }))
    .getAllByRole("link")
    .map((link) => [link.textContent, link.getAttribute("href")]);

// At most two words count, spaces around a name don't, and an empty name gives no initials rather
// than an error.
test.each([
  ["Sample Buyer Name", "SB"],
  [" mina ", "M"],
  ["", ""],
])("the initials of “%s” are %s", (name, initials) => {
  expect(initialsOf(name)).toBe(initials);
});

test("a customer sees who they are, where they are, and what is new", async () => {
  await backend.accounts.create({ uid: "mina", email: "mina@example.com", password: "secret" });
  backend.store.write((batch) => {
    batch.set("v4Users/mina", { uid: "mina", fullName: "Mina Rahman", isSellerApproved: true });
    for (const id of ["a", "b", "c"]) batch.add("v4Notifications", { userId: "mina", title: id });
    // The fourth notification is read already, so the badge must say 3 and not 4.
    batch.add("v4Notifications", { userId: "mina", title: "seen", read: true });
  });
  await signInWithEmailAndPassword(auth, "mina@example.com", "secret");
  render(
    <MemoryRouter>
      <AccountLayout
        active="shop-orders"
        current="Order #AB12CD34"
        parent={{ to: "/account/orders", label: "Shop orders" }}
      >
        <h1>Order</h1>
      </AccountLayout>
    </MemoryRouter>,
  );

  expect(breadcrumb()).toEqual([
    ["Home", "/"],
    ["Account", "/account"],
    ["Shop orders", "/account/orders"],
  ]);
  // One for wide windows and one for narrow ones.
  expect(sections()).toHaveLength(2);
  // The count arrives after the first render, so the checks on the links below have to wait for
  // it.
  await waitFor(() => expect(screen.getAllByText("3")).toHaveLength(2));
  for (const navigation of sections()) {
    expect(within(navigation).getByRole("link", { name: "Notifications 3" })).toBeTruthy();
    // Adding or removing an entry in the account navigation changes this number.
    expect(within(navigation).getAllByRole("link")).toHaveLength(13);
    const marked = within(navigation).getAllByRole("link", { current: "page" });
    expect(marked.map(({ textContent }) => textContent?.trim())).toEqual(["Shop orders"]);
  }
  expect(await screen.findAllByText("Mina Rahman")).toHaveLength(2);
  expect(screen.getAllByText("Seller").length).toBeGreaterThan(0);
});

test("a visitor sees the page without anybody's data", async () => {
  render(
    <MemoryRouter>
      <AccountLayout active="">Please sign in</AccountLayout>
    </MemoryRouter>,
  );
  // While the session loads, the header's link lacks “Sign In” and the layout still shows its
  // sign-out buttons. Waiting for this name makes sure that the checks for absence below run on
  // the settled page.
  await waitFor(() => expect(screen.getByRole("link", { name: "Account Sign In" })).toBeTruthy());
  expect(breadcrumb()).toEqual([["Home", "/"]]);
  expect(screen.queryByRole("button", { name: "Sign out" })).toBeNull();
  expect(screen.queryByText("Zemora customer")).toBeNull();
});
