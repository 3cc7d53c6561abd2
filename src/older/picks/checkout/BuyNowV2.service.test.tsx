/*
 * Runs the BuyNowV2 page against a test backend with a signed-in customer, from the stored profile
 * to the saved order. One test covers a profile that needs no form, the other a profile whose
 * number must be corrected first.
 */
import { cleanup, fireEvent, render, screen, waitFor } from "@testing-library/react";
import { signInWithEmailAndPassword } from "firebase/auth";
import { MemoryRouter, Route, Routes } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { pressReady } from "../../../../backend/testing/press-ready";
import { auth } from "../../../platform/handles";
import { BuyNowV2 } from "./BuyNowV2";

// Vitest moves this above the imports, so the page already gets the plain frame.
vi.mock("../../../frame/PageFrame", () => ({
  PageFrame: ({ children }: { children: React.ReactNode }) => children,
}));

// Runs once for the file; both tests share this session, while the item is set anew before each.
await backend.accounts.create({ uid: "mina", email: "mina@example.com", password: "secret" });
await signInWithEmailAndPassword(auth, "mina@example.com", "secret");

const HOME = { name: "Mina", phone: "01711000077", address: "Road 5", city: "Dhaka" };
const keepProfile = (phone: string) =>
  backend.documents.setAll([["customerProfiles/mina", { ...HOME, phone }]]);

beforeEach(() => {
  sessionStorage.clear();
  backend.documents.setAll([
    [
      "dailyItems/pen",
      { totalBDT: 2_000, priceJPY: 10_000, category: "stationery", status: "available" },
    ],
  ]);
});
afterEach(cleanup);

/**
 * Every path other than the item's shows "placed", so that text means the page has moved on. The
 * address asks for three pieces.
 */
const open = () =>
  render(
    <MemoryRouter initialEntries={["/buy/pen?qty=3"]}>
      <Routes>
        <Route path="/buy/:itemId" element={<BuyNowV2 />} />
        <Route path="*" element="placed" />
      </Routes>
    </MemoryRouter>,
  );
/**
 * Returns null when the field is absent, which lets a test assert that the form is closed.
 */
const mobile = () => screen.queryByLabelText(/^Mobile Number/);
const place = async () => pressReady(await screen.findByRole("button", { name: "Place Order" }));

test("a known address is enough, until somebody wants another one", async () => {
  keepProfile(HOME.phone);
  open();
  // Waiting for this text first matters: before the page has loaded, the field would be missing
  // anyway.
  await screen.findByText("Confirm and place your order — no payment needed yet.");
  expect(mobile()).toBeNull();
  await pressReady(screen.getByRole("button", { name: "Edit" }));
  expect(mobile()).toHaveProperty("value", HOME.phone);
});

test("the form stays open while a number in it is put right, and the order has that number", async () => {
  // The prefix makes the stored number fail the form's check, so the form is open without pressing
  // Edit.
  keepProfile("+8801711000077");
  open();
  await screen.findByText("Enter a valid 11-digit Bangladeshi mobile number.");
  fireEvent.change(mobile() as HTMLElement, { target: { value: "01711000088" } });
  // The number is valid now, and a form shown only for invalid profiles would have vanished.
  expect(mobile()).toHaveProperty("value", "01711000088");
  await place();
  await screen.findByText("placed");
  const [order] = backend.store.find({ collection: "orders" });
  // Three pieces at 10,325 make 30,975, which is also the grand total. The unit price differs from
  // the item's stored totalBDT of 2,000.
  expect(order?.data).toMatchObject({
    userId: "mina",
    isGuest: false,
    grandTotalBDT: 30_975,
    customer: { mobile: "01711000088", email: "mina@example.com" },
    items: [{ qty: 3, unitBDT: 10_325, lineBDT: 30_975 }],
  });
  // The profile may be saved after the page has moved on, so this check repeats until it holds.
  await waitFor(() =>
    expect(backend.store.get("customerProfiles/mina")).toMatchObject({ phone: "01711000088" }),
  );
});
