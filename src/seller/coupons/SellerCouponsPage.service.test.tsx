/*
 * Runs the seller's coupon page against the test backend, signed in as one approved seller. The
 * first test goes through the form's complaints to a saved coupon and then switches it off; the
 * second saves another while the backend's answers are dropped. Both share one store and must run
 * in this order, because the second looks for the coupon made by the first.
 */
import { cleanup, render, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test, vi } from "vitest";
import { connection } from "../../../backend/testing/network-faults";
import { auth } from "../../platform/handles";
import { toCoupon } from "../../shop/coupon";
import { SellerCouponsPage } from "./SellerCouponsPage";

// Wraps the real transaction module so that a test can lose answers through the connection object.
// Vitest hoists this call above the imports, so the helper is imported inside the factory.
vi.mock("../../platform/transaction", async (importOriginal) =>
  (await import("../../../backend/testing/network-faults")).dropResponses(importOriginal),
);

await backend.accounts.create({ uid: "tanvir", email: "tanvir@example.com", password: "secret" });
backend.store.write((batch) => batch.set("v4Users/tanvir", { isSellerApproved: true }));
await signInWithEmailAndPassword(auth, "tanvir@example.com", "secret");
afterEach(cleanup);

const open = () =>
  render(<SellerCouponsPage />, {
    wrapper: ({ children }) => (
      <MemoryRouter initialEntries={["/seller/coupons"]}>{children}</MemoryRouter>
    ),
  });

/**
 * Reads the store itself, so assertions cover what was saved and not just what the page shows.
 */
const coupons = () =>
  backend.store.find({ collection: "v4Coupons" }).map(({ id, data }) => toCoupon(id, data));
const press = (name: string) => userEvent.click(screen.getByRole("button", { name }));

test("a seller makes a coupon that does what its kind promises, and stops it", async () => {
  open();
  expect(await screen.findByText("No coupons yet.")).toBeDefined();
  await press("Create coupon");
  expect(screen.getByRole("alert").textContent).toBe("Enter a discount greater than 0.");

  await userEvent.click(screen.getByRole("radio", { name: /^Some categories/ }));
  // Typed in lower case with a space on purpose: the saved code must be MYSHOP10.
  await userEvent.type(screen.getByLabelText("Code"), "my shop10");
  await userEvent.type(screen.getByLabelText("Percent (1–100)"), "10");
  await userEvent.type(screen.getByLabelText("Last day (optional)"), "2030-03-31");
  await press("Create coupon");
  expect(screen.getByRole("alert").textContent).toBe("Pick at least one category.");

  await userEvent.click(screen.getByRole("radio", { name: /^Bundle deal/ }));
  // Emptying the field brings up the bundle error, and also keeps the later "2" from being
  // appended to an existing value.
  await userEvent.clear(screen.getByLabelText("Minimum items (2+)"));
  await press("Create coupon");
  expect(screen.getByRole("alert").textContent).toBe("A bundle coupon needs at least 2 items.");
  await userEvent.type(screen.getByLabelText("Minimum items (2+)"), "2");
  await press("Create coupon");
  expect(await screen.findByText("Coupon MYSHOP10 is live.")).toBeDefined();
  // The last day counts in full in Bangladesh time: 23:59:59 at UTC+6 is 17:59:59Z on the same
  // date.
  expect(coupons()).toMatchObject([
    {
      sellerId: "tanvir",
      scope: "seller",
      code: "MYSHOP10",
      minQuantity: 2,
      perUserLimit: 1,
      expiresAtMs: Date.parse("2030-03-31T17:59:59Z"),
    },
  ]);
  expect(await screen.findByText("10% off · buy 2+ items · until 31 Mar")).toBeDefined();
  expect(screen.queryByRole("button", { name: "Edit" })).toBeNull();

  // The button is named after the current state, so pressing "Active" pauses the coupon.
  await press("Active");
  expect(await screen.findByRole("button", { name: "Paused" })).toBeDefined();
  await press("Shown at checkout");
  await waitFor(() => expect(coupons()).toMatchObject([{ active: false, isPublic: false }]));
});

test("a coupon that has arrived is done, though its answer was lost", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  open();
  await screen.findByText("MYSHOP10");
  await userEvent.type(screen.getByLabelText("Code"), "myshop10");
  await userEvent.type(screen.getByLabelText("Percent (1–100)"), "20");
  // Switched on only once the form is filled, so that the loss hits the creation of the coupon.
  connection.dropsResponses = true;
  await press("Create coupon");
  expect(await screen.findByText("Coupon MYSHOP10 is live.")).toBeDefined();
  connection.dropsResponses = false;
  expect(screen.getByLabelText("Code")).toHaveProperty("value", "");
  // One coupon from the first test and one from this one. A repeat that saved the coupon again
  // would make three.
  expect(coupons()).toHaveLength(2);
});
