/*
 * Runs the tracking page in a memory router against the test backend, going through the form as a
 * visitor would. Before each test two requests are stored and the shared auth handle is signed
 * out, so each begins as a guest. The tests then cover three routes to a request: a guest with the
 * link and the phone number, the total's label for part and full payment, and a signed-in customer
 * who has only the short code.
 */
import { cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { MemoryRouter, Route, Routes } from "react-router";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { auth } from "../../platform/handles";
import { ShopTrackV2 } from "./ShopTrackV2";

// Vitest hoists this above the imports, so ShopTrackV2 gets a frame that renders just its
// children.
vi.mock("../../frame/PageFrame", () => ({
  PageFrame: ({ children }: { children: React.ReactNode }) => children,
}));

/**
 * The first eight characters, in upper case, are the code the page shows: AB12CD34.
 */
const ID = "ab12cd34SampleRequest";
const request = {
  customerId: "mina",
  customerPhone: "8801711000001",
  productName: "Pen",
  status: "quote_sent",
  totalAmountBdt: 8_000,
  deliveryMethod: "collect",
};

beforeEach(async () => {
  // Both requests have the same phone number and differ in customerId, so a refusal of the second
  // can't come from the phone.
  backend.documents.setAll([
    [`shopOrders/${ID}`, request],
    ["shopOrders/ef56gh78SampleRequest", { ...request, customerId: "rafi" }],
  ]);
  // The last test signs in on this shared handle; without this a later test could start with that
  // account.
  await signOut(auth);
});
afterEach(cleanup);

const open = (address: string) =>
  render(
    <MemoryRouter initialEntries={[address]}>
      <Routes>
        <Route path="/shop/track/:orderId?" element={<ShopTrackV2 />} />
      </Routes>
    </MemoryRouter>,
  );

/**
 * Without a code the Order ID box keeps what it holds, such as the code filled in from the link.
 * Both boxes are cleared before typing because userEvent.type adds to the existing text, and Enter
 * submits the form.
 */
async function search(phone: string, code?: string) {
  const [codeBox, phoneBox] = [
    screen.getByLabelText("Order ID"),
    screen.getByLabelText("Phone Number"),
  ];
  if (code) {
    await userEvent.clear(codeBox);
    await userEvent.type(codeBox, code);
  }
  await userEvent.clear(phoneBox);
  await userEvent.type(phoneBox, `${phone}{Enter}`);
}

it("opens the request of a letter's link to a guest who knows its phone number", async () => {
  open(`/shop/track/${ID}`);
  expect(screen.getByLabelText("Order ID")).toHaveProperty("value", "AB12CD34");
  await search("01711000002");
  await screen.findByText("Order not found. Check your order ID and phone number.");
  // The stored number is 8801711000001, so this also checks that spaces, a plus sign and a hyphen
  // don't prevent a match.
  await search("+880 1711-000001");
  await screen.findByText("#AB12CD34");
  expect(screen.getByText("TOTAL")).toBeDefined();
  expect(screen.getByText("COLLECT AT")).toBeDefined();
  expect(screen.queryByText("TOTAL PAID")).toBeNull();
  await userEvent.click(screen.getByRole("button", { name: "← Track another order" }));
  expect(screen.getByText("Track Here")).toBeDefined();
});

// The request costs 8,000. With 4,000 paid the label stays TOTAL, and with the full 8,000 it
// becomes TOTAL PAID. A string given to findByText must match the whole text, so TOTAL doesn't
// match TOTAL PAID.
it.each([
  ["TOTAL", 4_000],
  ["TOTAL PAID", 8_000],
])("says “%s” once ৳%d have come", async (label, paymentAmount) => {
  const paid = { ...request, status: "payment_confirmed", paymentAmount };
  backend.documents.setAll([[`shopOrders/${ID}`, paid]]);
  open(`/shop/track/${ID}`);
  await search("01711000001");
  expect(await screen.findByText(label)).toBeDefined();
});

it("finds people's own requests by their code, and nobody else's", async () => {
  open("/shop/track");
  await search("8801711000001", "ab12cd34");
  await screen.findByText(/^Please open the tracking link/);
  expect(screen.getByRole("link", { name: "Sign in" })).toBeDefined();
  await backend.accounts.create({ uid: "mina", email: "mina@example.com", password: "secret" });
  await signInWithEmailAndPassword(auth, "mina@example.com", "secret");
  // This request belongs to rafi. Mina is signed in and gives the right phone number, yet gets the
  // same answer as for an order that doesn't exist.
  await search("8801711000001", "ef56gh78");
  await screen.findByText(/^Order not found/);
  await search("8801711000001", "ab12cd34");
  await screen.findByText("#AB12CD34");
});
