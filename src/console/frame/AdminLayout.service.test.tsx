/*
 * Drives the console's frame as a signed-in member and checks rights, the choice of desk and the
 * team alerts. A test opens an address and often writes to the backend while the page is shown, to
 * prove that the page follows without a reload. The account is created once, while local storage,
 * the member's document and the sign-in are renewed before each test. Alerts are not cleared
 * there, so a test that writes them has to consider what stays behind.
 */
import { cleanup, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signOut } from "firebase/auth";
import { MemoryRouter, Route, Routes, useLocation } from "react-router";
import { afterEach, beforeAll, beforeEach, expect, test } from "vitest";
import { Time } from "../../../backend/platform/values";
import { signInWithEmail } from "../../account/sign-in";
import { MINUTE_MS } from "../../lib/time";
import { auth } from "../../platform/handles";
import { AdminContextProvider } from "../../staff/context";
import { RequireSection } from "../../staff/page-guards";
import { AdminLayout } from "./AdminLayout";

const member = "console-member@example.com";

/**
 * The given fields come last and replace the defaults whole: `permissions: { hero: "view" }`
 * leaves no marketplace right, while a call without `permissions` brings both rights back.
 */
const setMember = (fields: object) =>
  backend.store.write((batch) =>
    batch.set(`adminUsers/${member}`, {
      status: "active",
      shortId: "SA-007",
      permissions: { marketplace: "view", hero: "view" },
      ...fields,
    }),
  );

beforeAll(async () => {
  const account = { uid: member, email: member, password: "secret", emailVerified: true };
  await backend.accounts.create(account);
});

beforeEach(async () => {
  localStorage.clear();
  setMember({});
  await signInWithEmail(member, "secret");
});

// Unmounts first, so that the page is gone before the sign-out changes the user under it.
afterEach(async () => {
  cleanup();
  await signOut(auth);
});

/**
 * Prints the router's current address, so a test can wait for a redirect by its text.
 */
const Address = () => {
  const { pathname, search } = useLocation();
  return <p>{pathname + search}</p>;
};

/**
 * One wildcard route takes the place of the real pages. Its guard asks for the marketplace right,
 * so `Address` appears only for a member who has it.
 */
const open = (path: string) =>
  render(
    <MemoryRouter initialEntries={[path]}>
      <Routes>
        <Route
          element={
            <AdminContextProvider>
              <AdminLayout />
            </AdminContextProvider>
          }
        >
          <Route
            path="/admin/*"
            element={
              <RequireSection section="marketplace">
                <Address />
              </RequireSection>
            }
          />
        </Route>
      </Routes>
    </MemoryRouter>,
  );

/**
 * Looks the navigation up again at each call and searches only inside it, so equal texts elsewhere
 * on the page don't match.
 */
const pages = () => within(screen.getByRole("navigation", { name: "Admin pages" }));

test("rights that are taken away close the page and its way at once", async () => {
  open("/admin/marketplace/cod");
  await screen.findByText("/admin/marketplace/cod");
  pages().getByRole("link", { name: /COD call desk/ });
  expect(pages().queryByRole("link", { name: "Returns" })).toBeNull();

  // The page stays mounted, so "No Access" has to come from the changed document alone.
  setMember({ permissions: { hero: "view" } });
  await screen.findByRole("heading", { name: "No Access" });
  expect(pages().queryByRole("link", { name: /COD call desk/ })).toBeNull();

  // The default permissions are back with this call, so the empty menu is due to the status and
  // not to missing rights.
  setMember({ status: "disabled" });
  await waitFor(() => expect(pages().queryAllByRole("link")).toEqual([]));
});

test("the desk follows its member's pages, and a master's choice", async () => {
  setMember({ desk: "japan" });
  open("/admin?desk=money");
  // The member's given desk wins over the one in the address, which is rewritten to match.
  await screen.findByText("/admin?desk=japan");
  await userEvent.click(screen.getByRole("button", { name: "Desk: Japan desk. Change desk" }));
  await userEvent.click(screen.getByRole("button", { name: /Orders & delivery/ }));
  await screen.findByText("/admin?desk=orders");
  await userEvent.click(pages().getByRole("link", { name: /All Orders/ }));
  await screen.findByText("/admin/marketplace/all-orders");
  // A desk given while a page of another desk is open takes effect at once, without a new address.
  setMember({ desk: "customers" });
  await screen.findByRole("button", { name: /^Desk: Customers/ });
});

test("a given desk leaves what was chosen on its dashboard", async () => {
  setMember({ desk: "japan" });
  open("/admin");
  // The platform first shows its cache from the previous test.
  await screen.findByText("/admin?desk=japan");
  // Removes the first page, so that the second `open` doesn't leave two frames in the document.
  cleanup();
  open("/admin?desk=japan&days=7");
  await userEvent.click(await screen.findByRole("button", { name: /^Desk: Japan/ }));
  // Choosing a desk must not drop other parameters such as `days=7`.
  await screen.findByText("/admin?desk=japan&days=7");
});

test("a link to another desk's page opens that desk", async () => {
  setMember({ desk: "japan" });
  open("/admin/marketplace/cod");
  // On a page, unlike on the dashboard, the page's own desk goes before the member's given one, so
  // the menu can mark the current page.
  await screen.findByRole("button", { name: /^Desk: Orders & delivery/ });
  await waitFor(() =>
    expect(pages().getByRole("link", { current: "page" }).textContent).toBe("COD call desk"),
  );
});

test("new alerts are counted until the member has seen them", async () => {
  open("/admin/marketplace/cod");
  // Only the first alert names this member in `uids`, so the count must be 1 although two are
  // written.
  backend.store.write((batch) => {
    batch.set("staffAlerts/a", {
      title: "Payment to check",
      createdAt: new Time(Date.now() - MINUTE_MS),
      uids: [member],
    });
    batch.set("staffAlerts/b", {
      title: "For another",
      createdAt: new Time(Date.now()),
      uids: ["rafi"],
    });
  });
  await userEvent.click(await screen.findByRole("button", { name: "Team alerts, 1 new" }));
  await screen.findByRole("button", { name: "Team alerts" });
  screen.getByRole("button", { name: /Payment to check/ });
  expect(screen.queryByText("For another")).toBeNull();

  // Dated 30 seconds back, before the list was opened, yet it must still count as new. Comparing
  // `createdAt` with the moment of opening would miss an alert that arrives late. `all` addresses
  // it to everybody without `uids`.
  const before = new Time(Date.now() - MINUTE_MS / 2);
  const heardOfLate = { title: "Parcel to weigh", createdAt: before, all: true };
  backend.store.write((batch) => batch.set("staffAlerts/c", heardOfLate));
  await screen.findByRole("button", { name: "Team alerts, 1 new" });
  // The member's document has no name, and the saved one equals the part of the email before the
  // @.
  expect(backend.store.get(`staffPresence/${member}`)).toMatchObject({ name: "console-member" });
});

test("an alert about another desk's page leaves the member's own menu", async () => {
  setMember({ desk: "japan" });
  const alert = { title: "Call a buyer", link: "/admin/marketplace/cod", uids: [member] };
  backend.store.write((batch) =>
    batch.set("staffAlerts/call", { ...alert, createdAt: new Time(Date.now()) }),
  );
  // Starts on a page of the Japan desk. The alert leads to the page that opened the orders desk in
  // the test above, but following it from here must keep the Japan menu.
  open("/admin/marketplace/to-buy");
  await screen.findByRole("button", { name: /^Desk: Japan/ });
  await userEvent.click(await screen.findByRole("button", { name: /^Team alerts/ }));
  await userEvent.click(await screen.findByRole("button", { name: /Call a buyer/ }));
  await screen.findByText("/admin/marketplace/cod");
  expect(screen.getByRole("button", { name: /^Desk: Japan/ })).toBeDefined();
  // Nothing before a test clears alerts, so this one would otherwise stay in the store.
  backend.store.write((batch) => batch.delete("staffAlerts/call"));
});
