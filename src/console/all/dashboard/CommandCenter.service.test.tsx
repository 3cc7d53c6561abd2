/*
 * Runs the start page inside the real admin layout and context against the test back end, which is
 * a global and not an import. Each test writes records, signs in, opens the page and looks for
 * what that person should see. Both then write again while the page is open and expect it to
 * follow without a new render.
 */
import { cleanup, render, screen, waitFor, within } from "@testing-library/react";
import { MemoryRouter, Route, Routes } from "react-router";
import { afterEach, expect, test } from "vitest";
import { signInWithEmail } from "../../../account/sign-in";
import { OWNER_EMAILS } from "../../../platform/settings";
import { AdminContextProvider } from "../../../staff/context";
import { AdminLayout } from "../../frame/AdminLayout";
import { CommandCenter } from "./CommandCenter";

const email = "dashboard-member@example.com";
// The uid has to match the document id that `giveRights` writes to.
await backend.accounts.create({ uid: "mina", email, password: "secret", emailVerified: true });
afterEach(cleanup);

const giveRights = (permissions: object) =>
  backend.store.write((batch) => batch.set("adminUsers/mina", { status: "active", permissions }));

const open = () =>
  render(
    <MemoryRouter initialEntries={["/admin"]}>
      <Routes>
        <Route
          element={
            <AdminContextProvider>
              <AdminLayout />
            </AdminContextProvider>
          }
        >
          <Route path="/admin" element={<CommandCenter />} />
        </Route>
      </Routes>
    </MemoryRouter>,
  );

test("members who may not see the marketplace find their pages in place of its figures", async () => {
  // There is no right to the marketplace here. The right to the hero banners yields the first link
  // below; the workspace comes without being named.
  giveRights({ dashboard: "view", hero: "manage" });
  await signInWithEmail(email, "secret");
  open();
  const pages = within(await screen.findByRole("region", { name: "Your pages" }));
  expect(pages.getAllByRole("link").map(({ textContent }) => textContent)).toEqual([
    "Hero banners",
    "My Workspace",
  ]);
  // `queryByRole` gives null for something absent, where `getByRole` would throw.
  expect(screen.queryByRole("region", { name: "Latest orders" })).toBeNull();

  // The page isn't opened again: the new rights have to reach the one on screen.
  giveRights({ dashboard: "view", marketplace: "view" });
  await screen.findByRole("region", { name: "Latest orders" });
  expect(screen.queryByRole("region", { name: "Your pages" })).toBeNull();
});

test("the owner is told of a missing payment number and market rate", async () => {
  // No rights are written for this account; it counts as an owner by its address alone.
  const owner = OWNER_EMAILS[0] as string;
  await backend.accounts.create({
    uid: "owner",
    email: owner,
    password: "secret",
    emailVerified: true,
  });
  await signInWithEmail(owner, "secret");
  const setNumber = (bkashNumber: string) =>
    backend.store.write((batch) => batch.set("config/orderSettings", { bkashNumber }));
  // The field is filled, yet this number doesn't count as payable, so the notice must still
  // appear.
  setNumber("01700000000");
  open();
  // The search for the link stays within this row, as other rows can have an "Add" link too.
  const row = (await screen.findByText("Add your number for bKash and Nagad")).closest("li");
  const link = within(row as HTMLElement).getByRole("link", { name: "Add" });
  expect(link.getAttribute("href")).toBe("/admin/master-settings?tab=payment");

  // This back end has never had a market rate.
  const rate = (await screen.findByText("Market rate of the Yen")).closest("li");
  expect(rate?.textContent).toContain("There is no market rate yet, so ¥1 counts as ৳0.8.");

  // The checkout offers bank transfers from the start.
  expect(screen.getByText("Add your account for bank transfers")).toBeDefined();

  setNumber("01811555010");
  // The pattern leaves out the row about bank transfers, which begins with "Add your account" and
  // may stay.
  await waitFor(() => expect(screen.queryByText(/^Add your number/)).toBeNull());
});
