/*
 * Follows notifications through their life against a test back end. Staff create two, the customer
 * reads them through the hooks and marks one as read, and the customer's own attempt to create one
 * is refused. The steps build on each other: the unread counts and the final number of documents
 * depend on what came before.
 */
import { cleanup, renderHook, waitFor } from "@testing-library/react";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { afterEach, expect, test, vi } from "vitest";
import { untranslated } from "../lib/sentence";
import { auth } from "../platform/handles";
import { ALL_MANAGE_PERMISSIONS } from "../staff/rules";
import {
  createV4Notification,
  markV4NotificationRead,
  useUnreadV4NotificationCount,
  useV4Notifications,
} from "./notifications";

const signIn = (uid: string) => signInWithEmailAndPassword(auth, `${uid}@example.com`, "secret");
const all = () => backend.store.find({ collection: "v4Notifications" });

afterEach(async () => {
  cleanup();
  await signOut(auth);
});

test("staff tell a customer something, who reads it", async () => {
  for (const uid of ["mina", "staff"]) {
    const email = `${uid}@example.com`;
    await backend.accounts.create({ uid, email, password: "secret", emailVerified: true });
  }
  const record = { status: "active", permissions: ALL_MANAGE_PERMISSIONS };
  backend.store.write((batch) => batch.set("adminUsers/staff", record));

  await signIn("staff");
  await createV4Notification(
    "mina",
    "proxy_quote_ready",
    { en: "Quote", bn: "কোটেশন" },
    untranslated("Have a look."),
    "/account/quotes",
  );
  // The link leads to another site, so newV4Notification leaves it out, and the reader gets
  // undefined for it below.
  await createV4Notification(
    "mina",
    "order_updated",
    untranslated("Odd"),
    untranslated(""),
    "https://example.com",
  );
  // The id field inside each document has to equal the document's own id.
  expect(all().map(({ id, data }) => data.id === id)).toEqual([true, true]);

  await signIn("mina");
  const { result } = renderHook(() => ({
    list: useV4Notifications("mina"),
    unread: useUnreadV4NotificationCount("mina"),
  }));
  await waitFor(() => expect(result.current.unread).toBe(2));
  // Newest first: "Odd" was created second.
  expect(result.current.list.rows.map(({ title, link }) => [title, link])).toEqual([
    ["Odd", undefined],
    ["Quote", "/account/quotes"],
  ]);
  await markV4NotificationRead(result.current.list.rows[0]?.id ?? "");
  await waitFor(() => expect(result.current.unread).toBe(1));

  // A refused write is logged and doesn't throw, so the console is the place to look for it.
  const errors = vi.spyOn(console, "error").mockImplementation(() => {});
  await createV4Notification(
    "staff",
    "order_updated",
    untranslated("From a customer"),
    untranslated(""),
  );
  expect(errors).toHaveBeenCalledWith(
    "[v4 notifications] createV4Notification failed:",
    expect.objectContaining({ code: "permission-denied" }),
  );
  // Still the two from staff: the refused one left nothing behind.
  expect(all()).toHaveLength(2);
});
