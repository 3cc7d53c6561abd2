/*
 * Runs the deal alerts page as a signed-in customer, with the page frame as the one part that is
 * mocked here. The first test takes an alert from the form through saving, pausing and deleting;
 * the second opens the page at a URL made by dealMatchesPath and expects results without a click.
 * Answers arrive asynchronously, so the tests wait with findBy queries before they look at
 * anything that depends on them.
 */
import { cleanup, render, screen, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test, vi } from "vitest";
import { auth } from "../../platform/handles";
import { dealMatchesPath } from "../deal-alert";
import { DealAlertsPage } from "./DealAlertsPage";

// Replaced by its children, so the tests render the page's content without the frame around it.
vi.mock("../../frame/PageFrame", () => ({
  PageFrame: ({ children }: { children: React.ReactNode }) => children,
}));

// Awaited at the top level, so the account exists before either test signs in.
await backend.accounts.create({ uid: "mina", email: "mina@example.com", password: "secret" });

// Without this, the first test's page could still be in the document, and the second test's label
// queries would match two forms.
afterEach(cleanup);

const press = async (name: string) => userEvent.click(await screen.findByRole("button", { name }));

test("a customer saves what to look for, pauses it and deletes it", async () => {
  await signInWithEmailAndPassword(auth, "mina@example.com", "secret");
  render(<DealAlertsPage />, { wrapper: MemoryRouter });
  const save = await screen.findByRole("button", { name: "Save alert" });
  await userEvent.type(screen.getByLabelText("What are you looking for?"), "カメラ");
  const budget = screen.getByLabelText("Max price (¥)");
  // One yen below the form's minimum of 100, so saving stays disabled although the keyword is long
  // enough.
  await userEvent.type(budget, "99");
  expect(save).toHaveProperty("disabled", true);
  await userEvent.clear(budget);
  // The yen sign and the comma have to be understood as 90000, or the later press on the save
  // button would do nothing.
  await userEvent.type(budget, "¥90,000");
  // Both sites start selected because the URL names none. These two presses deselect both, which
  // makes the form invalid; the next press selects Mercari alone.
  await press("Yahoo! Auctions");
  await press("Mercari");
  expect(save).toHaveProperty("disabled", true);
  await press("Mercari");
  await press("Save alert");

  expect(await screen.findByText(/^Alert saved/)).toBeDefined();
  expect(screen.getByText(/listed now$/)).toBeDefined();
  expect(await screen.findByText("Your alerts (1/5)")).toBeDefined();
  await press("Pause");
  expect(await screen.findByRole("button", { name: "Resume" })).toBeDefined();
  await press("Delete alert");
  expect(await screen.findByText("No alerts yet.")).toBeDefined();
});

test("a notice of several offers leads to them", async () => {
  await signInWithEmailAndPassword(auth, "mina@example.com", "secret");
  const search = { keyword: "カメラ", maxPriceJpy: 90_000, sources: ["mercari" as const] };
  render(
    <MemoryRouter initialEntries={[dealMatchesPath(search)]}>
      <DealAlertsPage />
    </MemoryRouter>,
  );
  // Nothing was pressed: the form searches by itself when the URL holds a valid search.
  expect(await screen.findByText(/listed now$/)).toBeDefined();
  expect(screen.getByLabelText("Max price (¥)")).toHaveProperty("value", "90000");
  const matches = within(screen.getByRole("region", { name: "Matches" }));
  // At some hours there are no auctions, but there are always offers at a fixed price.
  expect(matches.getAllByText(/^Mercari/).length).toBeGreaterThan(0);
  expect(matches.queryByText(/^Yahoo! Auctions/)).toBeNull();
});
