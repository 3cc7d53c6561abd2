import { render } from "@testing-library/react";
import { signInWithEmailAndPassword } from "firebase/auth";
import type { ReactElement } from "react";
import { MemoryRouter } from "react-router";
import { auth } from "../../src/platform/handles";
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

/** Sadia works for Zemora: "adminUsers/sadia" says what she may do. */
export async function signInSadia(): Promise<void> {
  const email = SADIA_EMAIL;
  await backend.accounts.create({ uid: "sadia", email, password: "secret", emailVerified: true });
  await signInWithEmailAndPassword(auth, email, "secret");
}

/** Opens a page of a section as the console does. */
export const openDesk = (section: PermissionSection, page: ReactElement, address = "/") =>
  render(
    <MemoryRouter initialEntries={[address]}>
      <AdminContextProvider>
        <RequireSection section={section}>{page}</RequireSection>
      </AdminContextProvider>
    </MemoryRouter>,
  );
