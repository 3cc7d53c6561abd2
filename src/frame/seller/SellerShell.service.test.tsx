/*
 * Checks the seller page layout together with its access gate: what visitors see, how the gate
 * reacts to a changing application, and where the breadcrumb starts on each host. The pages are
 * rendered in a memory router, so the address is given as its first entry. Profiles are written to
 * the test backend while the page is mounted.
 */
import { cleanup, render, screen } from "@testing-library/react";
import { createUserWithEmailAndPassword, signOut } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test, vi } from "vitest";
import { auth } from "../../platform/handles";
import { SellerShell } from "./SellerShell";

/**
 * The default address has a query. Its text is a child of the shell, so finding "The stock" means
 * that the gate is open.
 */
const show = (path = "/seller/inventory?focus=abc") =>
  render(
    <MemoryRouter initialEntries={[path]}>
      <SellerShell active="inventory" current="Inventory">
        <p>The stock</p>
      </SellerShell>
    </MemoryRouter>,
  );

/**
 * Waiting for the heading is enough: the link belongs to the same card, so it can then be read at
 * once.
 */
const buttonOf = async (title: string, name: string) => {
  await screen.findByRole("heading", { name: title });
  return screen.getByRole("link", { name }).getAttribute("href");
};

afterEach(async () => {
  cleanup();
  vi.unstubAllGlobals();
  await signOut(auth);
});

// The capital in the address must neither bypass the gate nor be lost from the return path.
test("visitors see the sections and are asked to sign in, whatever the address's capitals", async () => {
  show("/Seller/inventory?focus=abc");
  expect(await buttonOf("Sign in to Seller Center", "Sign In")).toBe(
    "/sign-in?returnTo=%2FSeller%2Finventory%3Ffocus%3Dabc",
  );
  const sections = screen.getByRole("navigation", { name: "Seller sections" });
  expect(sections.querySelector("[aria-current=page]")?.textContent).toBe("Inventory");
  // The current section is a span and not a link, so nine links mean ten sections in all.
  expect(sections.querySelectorAll("a")).toHaveLength(9);
  expect(screen.queryByText("The stock")).toBeNull();
});

test("the gate follows an application until it opens", async () => {
  const { user } = await createUserWithEmailAndPassword(auth, "gate@x.example", "secret");
  // Writes to the profile of the account just created, which the mounted page is following.
  const become = (profile: object) =>
    backend.store.write((batch) => batch.set(`v4Users/${user.uid}`, { ...profile }));
  // Rendered only once. Each later heading must therefore come from the live profile and not from
  // a new render by the test.
  show();
  const start = "Start selling on Zem Shop";
  expect(await buttonOf(start, "Apply to sell")).toBe("/devivor/sell");

  become({ sellerApplicationStatus: "pending" });
  await screen.findByRole("heading", { name: "Your seller application is being reviewed" });
  become({ sellerApplicationStatus: "rejected", sellerApplicationNote: "Too dark" });
  await screen.findByRole("heading", { name: start });
  await screen.findByText(/was not approved. Zemora says: “Too dark”/);
  // The role stays "customer" and no application status is given, which shows that the approval
  // flag alone opens the gate.
  become({ isSellerApproved: true, role: "customer" });
  await screen.findByText("The stock");
});

test("the way to a page begins at the seller centre on its own host", () => {
  const way = () => screen.getByRole("navigation", { name: "Breadcrumb" }).textContent;
  show();
  expect(way()).toBe("Home/Zem Shop/Inventory");
  // The first page has to be removed, or the query would find two breadcrumbs and throw.
  cleanup();
  vi.stubGlobal("location", new URL("http://seller.localhost:5173/"));
  // No sign-in is needed, because the breadcrumb stands outside the gate.
  show();
  expect(way()).toBe("Seller Center/Inventory");
});
