/*
 * Tests the pop-ups through their host, from a stored notification to the card on the screen. Each
 * test signs up a new customer, writes notifications to the backend's store and then checks the
 * card's text, the read mark and the address.
 */
import { cleanup, render, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { createUserWithEmailAndPassword, signOut } from "firebase/auth";
import { MemoryRouter, useLocation } from "react-router";
import { afterEach, beforeEach, expect, test } from "vitest";
import { Time } from "../../backend/platform/values";
import { auth } from "../platform/handles";
import { NotificationPopupHost } from "./NotificationPopupHost";

// Loads the lazy module first, so that the tests needn't wait for it.
await import("./NotificationPopups");

/**
 * Makes the router's current path visible to the tests.
 */
const Address = () => <p data-testid="address">{useLocation().pathname}</p>;

const show = () =>
  render(
    <MemoryRouter>
      <NotificationPopupHost />
      <Address />
    </MemoryRouter>,
  );

/** Sends several notifications to the signed-in customer at once. */
function tell(titles: string[], fields: Record<string, unknown> = {}) {
  // Needs a signed-in customer, whose id makes the notifications theirs.
  const userId = auth.currentUser?.uid;
  // One batch for all, so that they arrive together.
  backend.store.write((batch) => {
    for (const [index, title] of titles.entries()) {
      // One millisecond apart, which gives them a definite order.
      const createdAt = new Time(Date.now() + index);
      // The title is also the document's id, by which the read mark is looked up later. The extra
      // fields come last and so can replace the creation time.
      batch.set(`v4Notifications/${title}`, { userId, title, read: false, createdAt, ...fields });
    }
  });
}

/**
 * Undefined when no card is shown.
 */
const card = () => screen.queryByRole("status")?.textContent;
const isRead = (title: string) => backend.store.get(`v4Notifications/${title}`)?.read;

/**
 * Numbers the addresses, because an account's email can't be registered twice.
 */
let people = 0;

beforeEach(async () => {
  await createUserWithEmailAndPassword(auth, `person${people++}@example.com`, "secret");
});
afterEach(async () => {
  cleanup();
  await signOut(auth);
});

test("news drop in one at a time, the last five at most", async () => {
  const user = userEvent.setup();
  show();
  tell(["n1", "n2", "n3", "n4", "n5", "n6", "n7", "n8"]);
  await screen.findByRole("status");
  // Of eight, the last five stay: n4 is shown and four wait. The counter and the title touch
  // because they are separate elements without a space between them.
  expect(card()).toBe("Zemora · now · +4n4");

  // Closing brings up the next card but leaves the notification unread.
  await user.click(screen.getByRole("button", { name: "Close" }));
  expect(card()).toBe("Zemora · now · +3n5");
  expect(isRead("n4")).toBe(false);

  // Pressing the card marks it as read. It has no link, so the address stays the same.
  await user.click(screen.getByRole("button", { name: /n5/ }));
  expect(card()).toBe("Zemora · now · +2n6");
  await waitFor(() => expect(isRead("n5")).toBe(true));
  expect(screen.getByTestId("address").textContent).toBe("/");
});

test("a press on a card opens what it tells of; older news stay in their list", async () => {
  // Six seconds is just beyond the five seconds of grace.
  tell(["old"], { createdAt: new Time(Date.now() - 6_000) });
  show();
  tell(["shipped"], { body: "It is on its way.", link: "/account/orders" });
  await userEvent.click(await screen.findByRole("button", { name: /It is on its way/ }));
  expect(screen.getByTestId("address").textContent).toBe("/account/orders");
  // If the old one had been queued, its card would be next.
  expect(card()).toBeUndefined();
});

test("what the page itself shows drops no card", async () => {
  show();
  // The router starts at "/", so this link is the open page.
  tell(["here"], { link: "/" });
  tell(["elsewhere"], { link: "/account/orders" });
  await screen.findByRole("status");
  // No counter either, so the skipped one isn't waiting behind this card.
  expect(card()).toBe("Zemora · nowelsewhere");
});
