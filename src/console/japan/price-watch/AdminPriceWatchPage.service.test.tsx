/*
 * Runs the price watch page against a test backend, as a signed-in member of staff. One long test
 * follows a single item from a refused link to the end of its watch, so each step builds on what
 * the previous ones stored. Expectations look both at the screen and at the stored document.
 */
import { cleanup, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { pressReady } from "../../../../backend/testing/press-ready";
import { announcement } from "../../../base/announce";
import { auth } from "../../../platform/handles";
import { ALL_MANAGE_PERMISSIONS } from "../../../staff/rules";
import { AdminPriceWatchPage } from "./AdminPriceWatchPage";

const email = "sadia@example.com";
// The account has to exist before the sign-in below can succeed.
await backend.accounts.create({ uid: "sadia", email, password: "secret", emailVerified: true });
await signInWithEmailAndPassword(auth, email, "secret");

const PEN = "amazon-B0C7KX2M4T";
const stored = () => backend.store.get(`priceWatch/${PEN}`);
/**
 * Replaces only the marketplace right, so the test can take it away and give it back while the
 * page stays open.
 */
const setRights = (marketplace: string) =>
  backend.documents.setAll([
    [
      "adminUsers/sadia",
      { status: "active", permissions: { ...ALL_MANAGE_PERMISSIONS, marketplace } },
    ],
  ]);

beforeEach(() => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  // Each test starts with full rights, whatever the last one left.
  setRights("manage");
});
afterEach(cleanup);

test("staff watch a link, set its target and stop, and read what was refused", async () => {
  render(<AdminPriceWatchPage />, { wrapper: MemoryRouter });
  expect(await screen.findByText("Nothing watched yet. Paste a link above.")).toBeDefined();
  const link = screen.getByLabelText<HTMLInputElement>(/link$/);
  const watch = screen.getByRole<HTMLButtonElement>("button", { name: "Watch" });
  await userEvent.type(link, "www.amazon.co.jp/dp/B0C7KX2M4T");
  expect(watch.disabled).toBe(true);
  await userEvent.clear(link);
  await userEvent.type(link, "https://example.com/a{Enter}");
  expect((await screen.findByRole("alert")).textContent).toContain("can’t read pages of this site");
  // A refused link stays in the field, so it can be corrected.
  expect(link.value).toBe("https://example.com/a");

  await userEvent.clear(link);
  await userEvent.type(link, "https://www.amazon.co.jp/dp/B0C7KX2M4T");
  // The yen sign and the comma are accepted: this is read as 11500, as the button label below
  // shows.
  await userEvent.type(screen.getByLabelText(/^Alert under/), "¥11,500");
  await userEvent.click(watch);
  const row = within(await screen.findByRole("listitem"));
  expect(row.getByText("¥12,400")).toBeDefined();
  expect(await screen.findByText("The item is watched now.")).toBeDefined();
  expect(link.value).toBe("");
  await userEvent.click(row.getByRole("button", { name: "Under ¥11,500" }));
  await userEvent.clear(row.getByLabelText("Alert under (yen)"));
  await userEvent.click(row.getByRole("button", { name: "Save" }));
  expect(await row.findByRole("button", { name: "Set target" })).toBeDefined();
  // Saving the emptied field stores null, and the button offers to set a target again.
  expect(stored()?.targetJpy).toBeNull();

  setRights("view");
  // The row still offers the button, but the action is refused and the reason appears in the row.
  await pressReady(row.getByRole("button", { name: "Stop" }));
  expect((await row.findByRole("alert")).textContent).toBe("Your account may not watch prices.");
  setRights("manage");
  await pressReady(row.getByRole("button", { name: "Stop" }));
  await waitFor(() => expect(screen.queryByRole("listitem")).toBeNull());
  // Stopping keeps the document and only marks it inactive.
  expect(stored()?.active).toBe(false);
  await waitFor(() => expect(announcement.get().text).toMatch(/isn’t watched any more\.$/));
});
