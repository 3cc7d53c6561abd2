import { cleanup, render, screen } from "@testing-library/react";
import { signInWithEmailAndPassword } from "firebase/auth";
import { MemoryRouter, Route, Routes } from "react-router";
import { afterEach, beforeEach, expect, test } from "vitest";
import { sellerPaths } from "../../base/paths";
import { auth } from "../../platform/handles";
import { SellerOrderDetailPage } from "./SellerOrderDetailPage";

await backend.accounts.create({ uid: "tanvir", email: "tanvir@example.com", password: "secret" });
backend.store.write((batch) => batch.set("v4Users/tanvir", { isSellerApproved: true }));

beforeEach(() => signInWithEmailAndPassword(auth, "tanvir@example.com", "secret"));
afterEach(cleanup);

const BAG = {
  ...{ kind: "shop", sellerId: "tanvir", buyerId: "mina", buyerAddress: "Road 5, Dhaka" },
  ...{ itemTitle: "Camera bag", variantLabel: "Brown", quantity: 1, totalBdt: 2_050 },
};

function open(fields: object) {
  backend.store.write((batch) => batch.set("v4Orders/bag", { ...BAG, ...fields }));
  render(
    <MemoryRouter initialEntries={[sellerPaths.order("bag")]}>
      <Routes>
        <Route path={sellerPaths.order(":orderId")} element={<SellerOrderDetailPage />} />
      </Routes>
    </MemoryRouter>,
  );
}

test("a seller reads what to pack and, once Zemora has called, what the courier collects", async () => {
  open({ paymentMethod: "cod", status: "awaiting_bkash_confirmation" });
  expect(await screen.findByText("1 × Camera bag (Brown)")).toBeDefined();
  expect(screen.getByText(/Zemora is confirming by phone/)).toBeDefined();
  expect(screen.queryByText(/Road 5/)).toBeNull();
  backend.store.write((batch) => batch.update("v4Orders/bag", { status: "confirmed" }));
  expect(await screen.findByText(/the courier collects exactly ৳2,050/)).toBeDefined();
});

test("of a paid order, the courier collects nothing", async () => {
  open({ paymentMethod: "bkash_manual", status: "confirmed", paidBdt: 2_050 });
  expect(await screen.findByText(/must NOT collect any money/)).toBeDefined();
});
