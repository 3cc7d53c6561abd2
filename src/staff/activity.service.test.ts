/*
 * Checks the activity log against the test backend: the full shape of a stored entry, and that
 * logging settles quietly when nobody is signed in or the write is refused. The tests share the
 * stored log and the session, so their order matters.
 */
import { signOut } from "firebase/auth";
import { expect, test, vi } from "vitest";
import { signInWithEmail } from "../account/sign-in";
import { auth } from "../platform/handles";
import { OWNER_EMAILS } from "../platform/settings";
import { logAdminActivity } from "./activity";

const owner = OWNER_EMAILS[0] ?? "";
const activity = {
  action: "pricing.updated",
  entityType: "config",
  summary: "Pricing updated",
} as const;

/**
 * Reads the store directly, without the access rules that the signed-in user is subject to.
 */
const entries = () => backend.store.find({ collection: "adminActivityLog" });

test("an entry says who did what, and leaves out nothing", async () => {
  await backend.accounts.create({ email: owner, password: "secret", emailVerified: true });
  await signInWithEmail(owner, "secret");
  await logAdminActivity(activity);
  // The account has no display name, so its address serves as the name. The missing optional
  // fields must be stored as null. The server sets the timestamp, so any value will do.
  expect(entries()[0]?.data).toEqual({
    ...activity,
    adminUid: auth.currentUser?.uid,
    adminShortId: null,
    adminName: owner,
    entityId: null,
    before: null,
    after: null,
    timestamp: expect.anything(),
  });
});

test("logging never fails: a visitor writes nothing, a refusal is told to the console", async () => {
  await signOut(auth);
  await logAdminActivity(activity);

  // Keeps the expected error out of the test output and records it for the check below.
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  await backend.accounts.create({ email: "a@example.com", password: "secret" });
  await signInWithEmail("a@example.com", "secret");
  await logAdminActivity(activity);
  expect(log).toHaveBeenCalledWith("Failed to log admin activity:", expect.anything());
  // The single entry is the one from the test above.
  expect(entries()).toHaveLength(1);
});
