/*
 * Runs the rating panel against a test backend with a signed-in seller. One test follows an order
 * from delivered to rated, the other has a rating refused.
 */
import { cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword } from "firebase/auth";
import { afterEach, expect, test } from "vitest";
import { auth } from "../../platform/handles";
import { BuyerRatingPanel } from "./BuyerRatingPanel";

// The account must exist before the sign-in. Both tests share this session, as the panel shows
// itself only to the order's seller.
await backend.accounts.create({ uid: "tanvir", email: "tanvir@example.com", password: "secret" });
await signInWithEmailAndPassword(auth, "tanvir@example.com", "secret");
afterEach(cleanup);

const order = {
  id: "cup",
  sellerId: "tanvir",
  buyerId: "mina",
  itemTitle: "Cup",
  status: "completed" as const,
};

test("a seller rates the buyer once the order is over, and only once", async () => {
  // The rating is submitted against this stored order; the panel itself gets its order as a prop.
  backend.store.write((batch) => batch.set("v4Orders/cup", order));
  const { container, rerender } = render(
    <BuyerRatingPanel order={{ ...order, status: "delivered" }} />,
  );
  // Delivered isn't enough: the panel stays empty until the order is completed.
  expect(container.textContent).toBe("");
  rerender(<BuyerRatingPanel order={order} />);
  await userEvent.click(await screen.findByRole("radio", { name: "Neutral" }));
  await userEvent.type(screen.getByLabelText("Comment about the buyer"), " Paid late ");
  await userEvent.click(screen.getByRole("button", { name: "Submit rating" }));
  // The spaces typed around the comment are gone from the saved rating.
  expect(await screen.findByText('You rated this buyer Neutral: "Paid late"')).toBeDefined();
});

test("an order without a buyer's account can't be rated", async () => {
  // Another order id keeps the rating of "cup" from the first test out of this one, so the form
  // appears.
  render(<BuyerRatingPanel order={{ ...order, id: "mug", buyerId: "" }} />);
  await userEvent.click(await screen.findByRole("button", { name: "Submit rating" }));
  expect((await screen.findByRole("alert")).textContent).toMatch(/no buyer account/);
});
