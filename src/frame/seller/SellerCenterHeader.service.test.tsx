/*
 * Checks the site header on the seller host, for signed-out visitors and for accounts at different
 * stages of a seller application. The host is faked through the global location, while accounts
 * and profiles go through the test backend. Both outlast a single test, so the location is
 * restored and the account signed out after each one.
 */
import { cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { createUserWithEmailAndPassword, signOut } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { auth } from "../../platform/handles";
import { SiteHeader } from "../Header";

const show = () =>
  render(
    <MemoryRouter>
      <SiteHeader activeService="shop" />
    </MemoryRouter>,
  );

const link = (name: string) => screen.findByRole("link", { name });

beforeEach(() => {
  // Set before rendering, because the header is chosen by the host.
  vi.stubGlobal("location", new URL("http://seller.localhost:5173/"));
});
afterEach(async () => {
  cleanup();
  vi.unstubAllGlobals();
  await signOut(auth);
});

// The return path is encoded, so %2Fseller stands for /seller. The shop link loses the seller part
// of the host but keeps the port.
test("the seller host has a header of its own, which invites visitors to sell", async () => {
  show();
  expect((await link("Sign in")).getAttribute("href")).toBe("/sign-in?returnTo=%2Fseller");
  expect((await link("Start selling")).getAttribute("href")).toBe("/apply");
  expect((await link("Shop on Zemora")).getAttribute("href")).toBe("http://localhost:5173/");
  expect(screen.queryByRole("navigation", { name: "Zemora services" })).toBeNull();
});

// A rejected applicant sees the same as somebody who never applied.
test.each([
  ["none", false, "Apply to sell", "Not a seller yet", "/apply"],
  ["pending", false, "Application status", "Application in review", "/apply"],
  ["rejected", false, "Apply to sell", "Not a seller yet", "/apply"],
  ["approved", true, "Dashboard", "Approved seller", "/seller"],
])("with an application that is %s", async (application, isApproved, button, status, to) => {
  // The address starts with the application status, which gives each row its own account. As no
  // name is set, the menu falls back to the address, so "pending" shows the letter P.
  const { user } = await createUserWithEmailAndPassword(auth, `${application}@x.example`, "secret");
  const profile = { isSellerApproved: isApproved, sellerApplicationStatus: application };
  backend.store.write((batch) => batch.set(`v4Users/${user.uid}`, profile));
  show();
  expect((await link(button)).getAttribute("href")).toBe(to);

  const menu = await screen.findByRole("button", { name: "Account menu" });
  expect(menu.textContent).toBe(application.charAt(0).toUpperCase());
  await userEvent.click(menu);
  expect(screen.getByText(status)).toBeTruthy();
  await userEvent.keyboard("{Escape}");
  expect(screen.queryByText(status)).toBeNull();
});
