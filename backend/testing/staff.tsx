import { render } from "@testing-library/react";
import { signInWithEmailAndPassword } from "firebase/auth";
import type { ReactElement } from "react";
import { MemoryRouter } from "react-router";
import { auth } from "../../src/platform/handles";
import { OWNER_EMAILS } from "../../src/platform/settings";
import { AdminContextProvider } from "../../src/staff/context";
import { RequireSection } from "../../src/staff/page-guards";
import type { PermissionSection } from "../../src/staff/rules";

// jsdom has no modal dialogs.
HTMLDialogElement.prototype.showModal = function () {
  this.open = true;
};
HTMLDialogElement.prototype.close = function () {
  this.open = false;
};

export const SADIA_EMAIL = "sadia@example.com";

async function signIn(uid: string, email: string): Promise<void> {
  if (!backend.accounts.get(uid)) {
    await backend.accounts.create({ uid, email, password: "secret", emailVerified: true });
  }
  await signInWithEmailAndPassword(auth, email, "secret");
}

/** Sadia is a member of staff. The record "adminUsers/sadia" holds her rights. */
export const signInSadia = (): Promise<void> => signIn("sadia", SADIA_EMAIL);

/** The owner has all rights. */
export const signInOwner = (): Promise<void> => signIn("owner", OWNER_EMAILS[0] ?? "");

/** Renders a page of the staff console with its access check. */
export const openDesk = (section: PermissionSection, page: ReactElement, address = "/") =>
  render(
    <MemoryRouter initialEntries={[address]}>
      <AdminContextProvider>
        <RequireSection section={section}>{page}</RequireSection>
      </AdminContextProvider>
    </MemoryRouter>,
  );
