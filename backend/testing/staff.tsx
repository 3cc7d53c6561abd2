import { render } from "@testing-library/react";
import { signInWithEmailAndPassword } from "firebase/auth";
import type { ReactElement } from "react";
import { MemoryRouter } from "react-router";
import { auth } from "../../src/platform/handles";
import { OWNER_EMAILS } from "../../src/platform/settings";
import { AdminContextProvider } from "../../src/staff/context";
import { RequireSection } from "../../src/staff/page-guards";
import type { PermissionSection } from "../../src/staff/rules";

// The tests' browser knows no modal dialogs.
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

/** Sadia works for Zemora: "adminUsers/sadia" says what she may do. */
export const signInSadia = (): Promise<void> => signIn("sadia", SADIA_EMAIL);

/** The owner may do everything. */
export const signInOwner = (): Promise<void> => signIn("owner", OWNER_EMAILS[0] ?? "");

/** Opens a page of a section as the console does. */
export const openDesk = (section: PermissionSection, page: ReactElement, address = "/") =>
  render(
    <MemoryRouter initialEntries={[address]}>
      <AdminContextProvider>
        <RequireSection section={section}>{page}</RequireSection>
      </AdminContextProvider>
    </MemoryRouter>,
  );
