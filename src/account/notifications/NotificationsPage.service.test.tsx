/*
 * Renders the notifications page in a memory router against a test back end. The tests cover
 * opening cards with and without a link, the empty list, and the push box in a browser that blocks
 * notifications. They share one store and run in order: the second deletes the notification that
 * the first one wrote for rafi.
 */
import { cleanup, fireEvent, render, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { MemoryRouter, useLocation } from "react-router";
import { afterEach, expect, test, vi } from "vitest";
import { auth } from "../../platform/handles";
import { NotificationsPage } from "./NotificationsPage";

// Created once for the whole run; afterEach signs out but keeps the accounts.
await backend.accounts.create({ uid: "mina", email: "mina@example.com", password: "secret" });
await backend.accounts.create({ uid: "rafi", email: "rafi@example.com", password: "secret" });

/**
 * Shows the router's current path, so that a test can tell whether a click has navigated.
 */
const Address = () => <p data-testid="address">{useLocation().pathname}</p>;

const signIn = (uid: string) => signInWithEmailAndPassword(auth, `${uid}@example.com`, "secret");

function open() {
  render(
    <MemoryRouter initialEntries={["/account/notifications"]}>
      <Address />
      <NotificationsPage />
    </MemoryRouter>,
  );
}

afterEach(async () => {
  cleanup();
  vi.unstubAllGlobals();
  await signOut(auth);
});

/**
 * Asks the store and not the screen, because a card already looks read before its write is done.
 */
const isRead = (id: string) => backend.store.get(`v4Notifications/${id}`)?.read;

test("opening a notification marks it as read, and leads to what it tells of", async () => {
  // With an empty title the card falls back on the title of its kind, which is "Order shipped"
  // below.
  const notice = { userId: "mina", type: "shop_shipped", title: "", read: false };
  backend.store.write((batch) => {
    batch.set("v4Notifications/linked", {
      ...notice,
      body: "Kettle is on its way.",
      link: "/account/orders/kettle",
      createdAt: Date.UTC(2026, 0, 5, 12),
    });
    batch.set("v4Notifications/plain", { ...notice, title: "Welcome", body: "Hello." });
    batch.set("v4Notifications/old", { ...notice, type: "retired", body: "Odd.", read: true });
    batch.set("v4Notifications/foreign", { ...notice, userId: "rafi", body: "Secret" });
  });
  await signIn("mina");
  open();
  const linked = await screen.findByRole("link", { name: /^Order shipped ?New ?Kettle/ });
  // The time after the comma depends on the machine's time zone, so just the date is checked.
  expect(linked.textContent).toContain("1/5/2026, ");
  // These are "linked" and "plain": "old" is already read, and "foreign" belongs to another user.
  expect(screen.getAllByText("New")).toHaveLength(2);
  expect(screen.queryByText("Secret")).toBeNull();

  await userEvent.click(screen.getByRole("button", { name: /^Welcome/ }));
  await waitFor(() => expect(screen.getAllByText("New")).toHaveLength(1));
  // A card without a link marks the notification but stays on the page.
  expect(screen.getByTestId("address").textContent).toBe("/account/notifications");
  await userEvent.click(linked);
  expect(screen.getByTestId("address").textContent).toBe("/account/orders/kettle");
  await waitFor(() => expect([isRead("linked"), isRead("plain")]).toEqual([true, true]));
});

test("nothing is called empty before it has been read", async () => {
  backend.store.write((batch) => batch.delete("v4Notifications/foreign"));
  await signIn("rafi");
  open();
  // Checked straight after rendering, when the rows can't have arrived yet.
  expect(screen.queryByText("No notifications yet.")).toBeNull();
  await screen.findByText("No notifications yet.");
});

test("the page offers push messages, and says why they can't be turned on", async () => {
  await signIn("rafi");
  vi.stubGlobal("Notification", { permission: "denied", requestPermission: async () => "denied" });
  // "Android" in the user agent gives the heading its phone wording.
  vi.stubGlobal("navigator", { userAgent: "Android", onLine: true, serviceWorker: {} });
  open();
  await screen.findByText("Get these on this phone too");
  expect(screen.getByText(/^Notifications are blocked for localhost/)).toBeDefined();
  fireEvent.click(screen.getByRole("button", { name: "Turn on notifications" }));
  // This is the reason that turnOnAlerts returned, shown below the text for the blocked state,
  // which begins with "Notifications".
  await screen.findByText(/^Alerts are blocked for localhost/);
  // The button stays while blocked, so that the user can try again after changing the browser's
  // settings.
  expect(screen.getByRole("button", { name: "Turn on notifications" })).toBeDefined();
});
