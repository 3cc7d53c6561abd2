/*
 * Checks the table of counts against the access rules of the test back end. One member is created
 * per section, with view rights for that section alone; each then signs in and loads the waiting
 * work, and no read may be refused.
 */
import { cleanup, renderHook, waitFor } from "@testing-library/react";
import { afterEach, expect, test, vi } from "vitest";
import { signInWithEmail } from "../account/sign-in";
import { AdminContextProvider, useAdminContext } from "../staff/context";
import { COUNTS, useWaitingWork } from "./counts";

afterEach(cleanup);

/** Every section with a count for members. Owners may read everything anyway. */
const sections = new Set(
  Object.values(COUNTS).flatMap(({ section }) => (section === "master" ? [] : [section])),
);
/**
 * Setup and sign-in both derive the address here, so they must agree.
 */
const emailOf = (section: string) => `${section}@example.com`;

// The section name doubles as the user id. Accounts must exist before the tests run, hence the
// awaited setup at the top level.
for (const uid of sections) {
  const account = { uid, email: emailOf(uid), password: "secret", emailVerified: true };
  await backend.accounts.create(account);
  const member = { status: "active", permissions: { [uid]: "view" } };
  backend.store.write((batch) => batch.set(`adminUsers/${uid}`, member));
}

test.each([...sections])("who views %s may read what its counts ask for", async (section) => {
  // Refused reads are expected to surface as console errors, so the spy collects them for the
  // final check.
  const refused = vi.spyOn(console, "error").mockImplementation(() => {});
  await signInWithEmail(emailOf(section), "secret");
  const { result } = renderHook(
    () => ({ work: useWaitingWork(), rights: useAdminContext().permissions }),
    { wrapper: AdminContextProvider },
  );
  // Waiting for the rights as well matters: before they arrive, the queries are skipped and there
  // would be nothing to refuse.
  await waitFor(() => {
    expect(result.current.rights[section]).toBe("view");
    expect(result.current.work.loading).toBe(false);
  });
  expect(refused.mock.calls).toEqual([]);
});
