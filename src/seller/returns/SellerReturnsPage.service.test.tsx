/*
 * Follows one seller through the returns page against the test backend: an empty page, requests
 * that arrive while it is open, a rejection, and what the tabs show afterwards. The steps depend
 * on their order, since each builds on the stored status and on the text typed before it.
 */
import { cleanup, render, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test } from "vitest";
import { sellerPaths } from "../../base/paths";
import { DAY_MS } from "../../lib/time";
import { auth } from "../../platform/handles";
import { SellerReturnsPage } from "./SellerReturnsPage";

await backend.accounts.create({ uid: "tanvir", email: "tanvir@example.com", password: "secret" });
afterEach(cleanup);

/**
 * Writes a delivered order and its return request in one batch under the same id, which is also
 * the item's title on screen.
 */
const ask = (id: string, status: string, daysAgo: number) =>
  backend.store.write((batch) => {
    const about = { sellerId: "tanvir", buyerId: "mina", itemTitle: id, totalBdt: 900 };
    const createdAt = Date.now() - daysAgo * DAY_MS;
    batch.set(`v4Orders/${id}`, { ...about, kind: "shop", status: "delivered" });
    batch.set(`v4Returns/${id}`, { ...about, reason: "damaged", status, createdAt });
  });

test("a seller answers what waits, late too, and Zemora gets what the seller rejects", async () => {
  backend.store.write((batch) => batch.set("v4Users/tanvir", { isSellerApproved: true }));
  await signInWithEmailAndPassword(auth, "tanvir@example.com", "secret");
  render(<SellerReturnsPage />, {
    wrapper: ({ children }) => (
      <MemoryRouter initialEntries={[sellerPaths.returns]}>{children}</MemoryRouter>
    ),
  });
  await screen.findByText("No return requests");
  // Written after the page has rendered, so the list has to update by itself. Four days is past
  // the three allowed for an answer, which brings up the notice about lateness but leaves the form
  // usable.
  ask("Kettle", "requested", 4);
  // A refunded return waits for nobody, so it may appear only under “All”.
  ask("Teapot", "refunded", 9);
  await screen.findByText("You haven’t answered in 3 days — Zemora can decide.");
  expect(screen.queryByText("Teapot")).toBeNull();

  const reject = screen.getByRole("button", { name: /^Reject/ });
  // Too short to count as a reason, so the status must still be `requested` after pressing the
  // button.
  await userEvent.type(screen.getByLabelText("Note"), "no ");
  await userEvent.click(reject);
  await screen.findByText("Please write a short reason for the buyer.");
  expect(backend.store.get("v4Returns/Kettle")?.status).toBe("requested");
  // Typing adds to the “no ” already in the field, which gives the full note expected below.
  await userEvent.type(screen.getByLabelText("Note"), "scratch in my photo");
  await userEvent.click(reject);
  await screen.findByText("Return rejected. Zemora decides now.");
  expect(backend.store.get("v4Returns/Kettle")).toMatchObject({
    status: "zemora_review",
    sellerNote: "no scratch in my photo",
  });

  // Kettle is listed here because of its new status, no longer because of its kept answer, which
  // the change of tab has dropped.
  await userEvent.click(screen.getByRole("tab", { name: "Open 1" }));
  await screen.findByText("Zemora is reviewing");
  expect(screen.queryByLabelText("Note")).toBeNull();
  await userEvent.click(screen.getByRole("tab", { name: "All 2" }));
  await waitFor(() => expect(screen.getByText("Teapot")).toBeDefined());
});
