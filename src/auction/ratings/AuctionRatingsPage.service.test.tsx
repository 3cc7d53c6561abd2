/*
 * Checks a member's ratings page against the test backend, first as the member and then as a
 * visitor. Four ratings are written once, before both tests.
 */
import { cleanup, render, screen, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { MemoryRouter, Route, Routes } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Time } from "../../../backend/platform/values";
import { auth } from "../../platform/handles";
import { AuctionRatingsPage } from "./AuctionRatingsPage";

await backend.accounts.create({ uid: "tanvir", email: "tanvir@example.com", password: "secret" });
// Ratings 1 and 1 are bad, 5 is good and 3 is neutral, so every level occurs.
backend.store.write((batch) => {
  for (const [id, rating] of Object.entries({ a: 1, b: 1, c: 5, d: 3 })) {
    const order = { kind: "auction", sellerId: "tanvir", buyerId: "mina" };
    batch.set(`v4Orders/${id}`, { ...order, status: "completed" });
    batch.set(`v4Reviews/${id}`, {
      ...order,
      rating,
      comment: `Comment ${id}`,
      itemTitle: "Camera",
      createdAt: new Time(Date.now()),
    });
  }
});

const open = (uid: string) =>
  render(
    <MemoryRouter initialEntries={[`/rudezizuze/ratings/${uid}`]}>
      <Routes>
        <Route path="/rudezizuze/ratings/:uid" element={<AuctionRatingsPage />} />
      </Routes>
    </MemoryRouter>,
  );

beforeEach(() => {
  vi.spyOn(console, "error").mockImplementation(() => {});
});
// Signing out here is what makes the second test a visitor's view.
afterEach(async () => {
  cleanup();
  await signOut(auth);
});

test("a member's ratings are counted, and the member answers one", async () => {
  await signInWithEmailAndPassword(auth, "tanvir@example.com", "secret");
  open("tanvir");
  const all = await screen.findByRole("row", { name: /^All ratings/ });
  // The columns are good, neutral, bad and the share of good: 1 ÷ (1 + 2) is 33.3%, with the
  // neutral one left out.
  expect(
    within(all)
      .getAllByRole("cell")
      .map((cell) => cell.textContent),
  ).toEqual(["1", "1", "2", "33.3%"]);
  // The score is 1 good minus 2 bad. A negative score must carry a colour of its own.
  expect(screen.getByText("-1").style.color).not.toBe("");

  const [reply] = screen.getAllByRole("button", { name: "Reply" });
  await userEvent.click(reply as HTMLElement);
  await userEvent.type(screen.getByLabelText("Your reply"), "Sorry for the delay");
  await userEvent.click(screen.getByRole("button", { name: "Post reply" }));
  // Asks for a paragraph, so that text still in the reply box doesn't satisfy it.
  await screen.findByText("Sorry for the delay", { selector: "p" });
  // Four ratings less the one just answered.
  expect(screen.getAllByRole("button", { name: "Reply" })).toHaveLength(3);
});

// Reads the reply posted by the test above, so it has to run after it.
test("others read the ratings and the reply, and can't reply themselves", async () => {
  open("tanvir");
  await screen.findByText("“Comment a”");
  expect(screen.getByText("Sorry for the delay")).toBeDefined();
  expect(screen.queryByRole("button", { name: "Reply" })).toBeNull();
});
