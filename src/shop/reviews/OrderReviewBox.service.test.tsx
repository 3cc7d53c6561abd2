/*
 * Takes the review box through sign-in, writing and submission against the `backend` global
 * instead of mocked functions. The first test follows one order from transit to a submitted
 * review; the second renders a long list at once. Both sign in with the account created below,
 * whose uid matches the buyer of the orders.
 */
import { cleanup, render, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword } from "firebase/auth";
import { afterEach, expect, test } from "vitest";
import { pressReady } from "../../../backend/testing/press-ready";
import { auth } from "../../platform/handles";
import { useShopProductsById } from "../live-products";
import { OrderReviewBox } from "./OrderReviewBox";
import { OwnReviewsProvider } from "./own-reviews";

afterEach(cleanup);

// Awaited at the top level, so the account exists before either test signs in.
await backend.accounts.create({
  uid: "mina",
  email: "mina@example.com",
  name: "Mina Rahman",
  password: "secret",
});

/**
 * The literal types are needed because the object is passed as the `order` prop, where a plain
 * string for kind or status would not fit. The tests spread it to vary one field.
 */
const order = {
  id: "o1",
  kind: "shop" as const,
  status: "delivered" as const,
  buyerId: "mina",
  sellerId: "seller",
  itemId: "kettle",
  itemTitle: "Kettle",
};

test("a buyer rates an order, and is told what others will see", async () => {
  backend.store.write((batch) => batch.set("v4Orders/o1", order));
  await signInWithEmailAndPassword(auth, "mina@example.com", "secret");
  const { container, rerender } = render(
    <OrderReviewBox order={{ ...order, status: "in_transit" }} />,
  );
  // The buyer is signed in, so it is the status "in_transit" that keeps the box empty.
  expect(container.textContent).toBe("");

  rerender(<OrderReviewBox order={order} />);
  await userEvent.click(await screen.findByText("Leave a review"));
  await userEvent.click(await screen.findByRole("radio", { name: "4 stars" }));
  // "Mina Rahman" is cut to "Mina", and the full stop comes from the sentence around it.
  expect(screen.getByText(/It shows your first name only:/).textContent).toContain("Mina.");
  // A function, because Cancel removes the field and reopening creates another element; a stored
  // one would be stale.
  const comment = () => screen.getByPlaceholderText("Say something about this order (optional)");
  await userEvent.type(comment(), "Boils fast");
  await userEvent.click(screen.getByText("Cancel"));
  await userEvent.click(screen.getByText("Leave a review"));
  // Cancel hides the form but keeps what was typed.
  expect(comment()).toHaveProperty("value", "Boils fast");

  // The submit button is disabled until the sending code has loaded, so a plain click could come
  // too early.
  await pressReady(screen.getByText("Submit review"));
  expect((await screen.findByText(/^You rated/)).textContent).toBe(
    'You rated this order 4/5: "Boils fast"',
  );
});

/**
 * Has to stay above the number of records a page may follow, or the second test would prove
 * nothing.
 */
const ids = Array.from({ length: 210 }, (_, at) => `many-${at}`);

function Orders() {
  const products = useShopProductsById(ids);
  // One id serves as order, review and product id, so each section should end up with one title
  // and one rating.
  return ids.map((id) => (
    <section key={id}>
      {products.get(id)?.title}
      <OrderReviewBox order={{ ...order, id }} />
    </section>
  ));
}

test("a page can show the reviews and products of more orders than it may follow records", async () => {
  backend.documents.setAll(
    ids.flatMap((id) => [
      [`v4Reviews/${id}`, { orderId: id, buyerId: "mina", rating: 4 }],
      [`v4SellerProducts/${id}`, { sellerId: "seller", title: `Kettle ${id}`, status: "active" }],
    ]),
  );
  await signInWithEmailAndPassword(auth, "mina@example.com", "secret");
  const { container } = render(
    <OwnReviewsProvider uid="mina">
      <Orders />
    </OwnReviewsProvider>,
  );
  // Splitting gives one piece more than there are matches: three matches leave four pieces.
  const countOf = (text: string) => (container.textContent?.split(text).length ?? 0) - 1;
  await waitFor(() => expect(countOf("You rated this order")).toBe(ids.length));
  // Reviews print no item title and these have no comment, so each "Kettle" comes from a loaded
  // product.
  await waitFor(() => expect(countOf("Kettle")).toBe(ids.length));
});
