/*
 * Tests who gets into the staff console and what they see there, using accounts and records from
 * the `backend` global. A test signs in if it needs to, calls `openConsole` and waits for the text
 * that a guard shows or for the address it leads to. The accounts are made once for all tests,
 * while the records of the two standing members are written anew before each. Unmounting and
 * signing out afterwards keep a session from reaching the next test.
 */
import { cleanup, render, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signOut, type User } from "firebase/auth";
import { disableNetwork, enableNetwork } from "firebase/firestore";
import { MemoryRouter, Route, Routes, useLocation } from "react-router";
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { signInWithEmail } from "../account/sign-in";
import { HOUR_MS } from "../lib/time";
import { auth, db } from "../platform/handles";
import { OWNER_EMAILS } from "../platform/settings";
import { AdminContextProvider, useAdminContext } from "./context";
import { AdminGuard } from "./guard";
import { RequireActiveStaff, RequireMaster, RequireSection } from "./page-guards";

const owner = OWNER_EMAILS[0] ?? "";
const member = "member@example.com";
const customer = "customer@example.com";
const newcomer = "newcomer@example.com";

/**
 * Starts from an active member each time, so earlier changes don't add up. The merge is shallow:
 * passing `permissions` replaces them all.
 */
function setMember(uid: string, fields: Record<string, unknown>) {
  const record = { status: "active", permissions: { orders: "view" }, shortId: "SA-001" };
  backend.store.write((batch) => batch.set(`adminUsers/${uid}`, { ...record, ...fields }));
}

beforeAll(async () => {
  // The uid is the email address, so `setMember` can find an account's record by the same
  // constant.
  const create = (email: string, emailVerified = true) =>
    backend.accounts.create({ uid: email, email, password: "secret", emailVerified });
  await create(owner);
  await create(member);
  await create(customer);
  await create(newcomer, false);
});

beforeEach(() => {
  setMember(member, {});
  setMember(newcomer, {});
});

afterEach(async () => {
  // Unmount first, so that the sign-out doesn't set off redirects in a console that is still open.
  cleanup();
  await signOut(auth);
});

/**
 * Prints the address for every route outside the console, which makes a redirect visible as text.
 */
const Address = () => {
  const { pathname, search } = useLocation();
  return <p>{pathname + search}</p>;
};

const ShortId = () => <p>Member {useAdminContext().shortId}</p>;

/**
 * The address has a query so that a test can check that the way back keeps it. Each guard wraps a
 * text of its own, which shows whether it let the member through.
 */
const openConsole = () =>
  render(
    <MemoryRouter initialEntries={["/admin/orders?tab=new"]}>
      <Routes>
        <Route
          path="/admin/*"
          element={
            <AdminGuard>
              <AdminContextProvider>
                <ShortId />
                <RequireSection section="orders">Orders page</RequireSection>
                <RequireSection section="orders" level="manage">
                  Order changes
                </RequireSection>
                <RequireActiveStaff>Workspace</RequireActiveStaff>
                <RequireMaster>Team page</RequireMaster>
              </AdminContextProvider>
            </AdminGuard>
          }
        />
        <Route path="*" element={<Address />} />
      </Routes>
    </MemoryRouter>,
  );

test("a visitor is turned away", async () => {
  openConsole();
  // Looked up without waiting: the loading state has to be there from the first render.
  screen.getByRole("status", { name: "Loading" });
  await screen.findByText("/access-denied");
});

test.each([
  ["customer", customer],
  ["member who is disabled", member],
  ["member whose address isn't confirmed", newcomer],
])("a %s is turned away", async (_who, email) => {
  // Applies to the member alone. The customer has no record at all, and the newcomer's is active,
  // so only the unconfirmed address can keep the newcomer out.
  setMember(member, { status: "disabled" });
  await signInWithEmail(email, "secret");
  openConsole();
  await screen.findByText("/access-denied");
});

test("a member sees what their rights allow at each moment", async () => {
  await signInWithEmail(member, "secret");
  openConsole();
  await screen.findByText("Orders page", { exact: false });
  screen.getByText("Member SA-001");
  screen.getByText("Workspace", { exact: false });
  screen.getByText("Team management is restricted to master admins.");
  expect(screen.queryByText("Order changes")).toBeNull();

  // The console stays open from here on: the new rights have to arrive through the live record.
  setMember(member, { permissions: { orders: "manage" } });
  await screen.findByText("Order changes", { exact: false });

  // This write brings back the default right to view orders, so it is the status alone that hides
  // the page.
  setMember(member, { status: "disabled" });
  await screen.findByText("Your team account isn’t active.");
  expect(screen.queryByText("Orders page", { exact: false })).toBeNull();
});

test("a member without a connection for a moment waits for it", async () => {
  // An account of its own, whose record no earlier test has read.
  const onTheRoad = "on-the-road@example.com";
  const account = { uid: onTheRoad, email: onTheRoad, password: "secret", emailVerified: true };
  await backend.accounts.create(account);
  setMember(onTheRoad, {});
  await signInWithEmail(onTheRoad, "secret");
  // Kept from before the spy, which would otherwise call itself. Only requests for "/" are
  // answered here; all others go out as usual.
  const send = globalThis.fetch;
  vi.spyOn(globalThis, "fetch").mockImplementation(async (...request) =>
    request[0] === "/" ? new Response() : send(...request),
  );
  await disableNetwork(db);
  openConsole();
  // Wait for this request, so that the check below sees more than the loading state of the first
  // render.
  await waitFor(() => expect(fetch).toHaveBeenCalledWith("/", expect.anything()));
  screen.getByRole("status", { name: "Loading" });

  await enableNetwork(db);
  // `enableNetwork` concerns Firestore alone and raises no browser event, so the test sends one
  // itself.
  window.dispatchEvent(new Event("online"));
  await screen.findByText("Orders page", { exact: false });
});

test("an owner needs no record", async () => {
  await signInWithEmail(owner, "secret");
  openConsole();
  await screen.findByText("Team page", { exact: false });
});

test("an address that was confirmed after the page was loaded opens the console", async () => {
  await signInWithEmail(newcomer, "secret");
  // Fetches a token before the address is confirmed, so the one at hand still says that it isn't.
  await auth.currentUser?.getIdToken();
  backend.accounts.sendLetter(newcomer, "VERIFY_EMAIL", { origin: "" });
  const link = backend.outbox.list()[0]?.links?.[0] ?? "";
  // The accounts are made only once, so the newcomer stays confirmed: tests that need an
  // unconfirmed address go above this one.
  backend.accounts.confirmEmail(link.split("oobCode=")[1] ?? "");
  openConsole();
  await screen.findByText("Orders page", { exact: false });
  // Called without forcing a refresh: the claim can be true only if the token was renewed in the
  // meantime.
  expect((await auth.currentUser?.getIdTokenResult())?.claims.email_verified).toBe(true);
});

test("a slow answer about an earlier sign-in never stands for a later one", async () => {
  await signInWithEmail(customer, "secret");
  // Spying on the prototype covers the user objects of both sign-ins.
  const prototype = Object.getPrototypeOf(auth.currentUser) as User;
  const { getIdTokenResult } = prototype;
  let answer = () => {};
  const slow = new Promise<void>((resolve) => {
    answer = resolve;
  });
  // A `function` and not an arrow, because `this` tells whose token is asked for. Only the
  // customer's answer is held back, until `answer` is called.
  vi.spyOn(prototype, "getIdTokenResult").mockImplementation(async function (this: User) {
    if (this.email === customer) await slow;
    return getIdTokenResult.call(this);
  });
  openConsole();
  // The second sign-in must not begin before the check of the first is under way.
  await waitFor(() => expect(prototype.getIdTokenResult).toHaveBeenCalledOnce());

  await signInWithEmail(member, "secret");
  await screen.findByText("Orders page", { exact: false });
  answer();
  // Gives the late answer time to take effect. If it were applied to the member, the page would be
  // gone.
  await new Promise((resolve) => setTimeout(resolve, 100));
  screen.getByText("Orders page", { exact: false });
});

test("after 12 hours people show once more who they are", async () => {
  await signInWithEmail(member, "secret");
  // Keeps the real clock for the mock to call. The sign-in comes before the shift, so it now looks
  // 13 hours old, past the limit of 12.
  const now = Date.now;
  vi.spyOn(Date, "now").mockImplementation(() => now() + 13 * HOUR_MS);
  openConsole();
  await screen.findByRole("heading", { name: "Confirm it’s you" });
  screen.getByText(`Signed in as ${member}.`);
  // The account was made with a password only, so Google isn't offered.
  expect(screen.queryByRole("button", { name: "Continue with Google" })).toBeNull();

  const confirm = screen.getByRole("button", { name: "Confirm with password" });
  expect(confirm).toHaveProperty("disabled", true);
  const password = screen.getByLabelText<HTMLInputElement>("Your account password");
  await userEvent.type(password, "wrong{Enter}");
  await screen.findByText("That password is not right for this account.");
  // The field has to be empty again, or the next text would be added to "wrong".
  expect(password.value).toBe("");
  await userEvent.type(password, "secret{Enter}");
  await screen.findByText("Orders page", { exact: false });
});

test("or they sign in again, and are told the way back", async () => {
  await signInWithEmail(member, "secret");
  const now = Date.now;
  vi.spyOn(Date, "now").mockImplementation(() => now() + 13 * HOUR_MS);
  openConsole();
  await userEvent.click(await screen.findByRole("button", { name: "Sign out and sign in again" }));
  // The whole address is encoded into one parameter, so "?tab=new" stays part of the way back.
  await screen.findByText("/signin?redirect=%2Fadmin%2Forders%3Ftab%3Dnew");
  expect(auth.currentUser).toBeNull();
});
