import { cleanup, render, screen, within } from "@testing-library/react";
import { MemoryRouter, Route, Routes } from "react-router";
import { afterEach, expect, test } from "vitest";
import { signInWithEmail } from "../../../account/sign-in";
import { AdminContextProvider } from "../../../staff/context";
import { AdminLayout } from "../../frame/AdminLayout";
import { CommandCenter } from "./CommandCenter";

const email = "dashboard-member@example.com";
await backend.accounts.create({ uid: "mina", email, password: "secret", emailVerified: true });
afterEach(cleanup);

const giveRights = (permissions: object) =>
  backend.store.write((batch) => batch.set("adminUsers/mina", { status: "active", permissions }));

test("members who may not see the marketplace find their pages in place of its figures", async () => {
  giveRights({ dashboard: "view", hero: "manage" });
  await signInWithEmail(email, "secret");
  render(
    <MemoryRouter initialEntries={["/admin"]}>
      <Routes>
        <Route
          element={
            <AdminContextProvider>
              <AdminLayout />
            </AdminContextProvider>
          }
        >
          <Route path="/admin" element={<CommandCenter />} />
        </Route>
      </Routes>
    </MemoryRouter>,
  );
  const pages = within(await screen.findByRole("region", { name: "Your pages" }));
  expect(pages.getAllByRole("link").map(({ textContent }) => textContent)).toEqual([
    "Hero banners",
    "My Workspace",
  ]);
  expect(screen.queryByRole("region", { name: "Latest orders" })).toBeNull();

  giveRights({ dashboard: "view", marketplace: "view" });
  await screen.findByRole("region", { name: "Latest orders" });
  expect(screen.queryByRole("region", { name: "Your pages" })).toBeNull();
});
