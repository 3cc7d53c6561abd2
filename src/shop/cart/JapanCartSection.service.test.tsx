/*
 * Plays a signed-in buyer who orders from the Japan section, from ticking lines to the stored
 * order. The account is signed in once, and the tests share that session. Before each test the
 * documents are set again and two lines, Pen and Ink, are put in the cart; `open` then renders the
 * section and returns the callback that reports an order. Later changes to the documents reach the
 * page while it is open.
 */
import { cleanup, render, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { addToJapanCart, japanCartLines, removeJapanCartItems } from "../../picks/japan-cart";
import { auth } from "../../platform/handles";
import { JapanCartSection } from "./JapanCartSection";

const pick = (name: string, priceJPY: number) => ({
  name,
  priceJPY,
  category: "stationery",
  weightKg: 0.2,
  status: "available",
});

/**
 * Takes just the fields that change, where `setAll` below gives whole documents.
 */
const change = (path: string, fields: object) =>
  backend.store.write((batch) => batch.update(path, { ...fields }));

await backend.accounts.create({ uid: "mina", email: "mina@example.com", password: "secret" });
await signInWithEmailAndPassword(auth, "mina@example.com", "secret");

beforeEach(() => {
  backend.documents.setAll([
    ["dailyItems/pen", pick("Pen", 10_000)],
    ["dailyItems/ink", pick("Ink", 2_000)],
    ["config/fxRate", { liveRate: 0.8, effectiveRate: 0.85 }],
    [
      "v4Coupons/welcome",
      { code: "WELCOME", sellerId: null, discountType: "fixed", value: 200, active: true },
    ],
    [
      "v4Addresses/home",
      { userId: "mina", recipientName: "Mina", phone: "0171", street: "Road 5", district: "Dhaka" },
    ],
  ]);
  for (const [pickId, title] of [
    ["pen", "Pen"],
    ["ink", "Ink"],
  ] as const) {
    const url = `https://shop.example/${pickId}`;
    // The price of 1 yen is deliberately far from the 10,000 and 2,000 in the documents: the
    // totals expected below can't come from what the cart line remembers.
    addToJapanCart({
      pickId,
      url,
      title,
      image: "",
      marketplace: "",
      category: "stationery",
      priceJpy: 1,
      used: false,
    });
  }
});

afterEach(() => {
  cleanup();
  // The cart outlives the rendered page, so its lines are removed by key after unmounting.
  removeJapanCartItems(japanCartLines().map(({ key }) => key));
});

async function open(buyKey: string | null = null) {
  const onOrdered = vi.fn();
  render(
    <MemoryRouter>
      <JapanCartSection buyKey={buyKey} isWanted={false} onOrdered={onOrdered} />
    </MemoryRouter>,
  );
  // Waits until the loaded section shows its checkout, so that a test doesn't act on the skeleton.
  await screen.findByText("Deliver to");
  return onOrdered;
}

/**
 * Matches only the start of the name, because the total follows it and changes with the coupon.
 */
const placeButton = () => screen.findByRole("button", { name: /^Place order/ });

test("only the item that was wanted at once is ordered, with a coupon that outlives a reload", async () => {
  // The key is made from the pick's id. Ink is in the cart too, but starts unticked.
  await open("pick_pen");
  expect((await placeButton()).textContent).toBe("Place order · ৳10,325");
  // Lower case and a space in the middle must still find the coupon WELCOME.
  await userEvent.type(screen.getByLabelText("Zemora coupon"), "wel come{Enter}");
  await screen.findByText("WELCOME applied");
  // Unmounting throws away the component state, as a reload would, so the code has to come back
  // from somewhere else.
  cleanup();
  const onOrdered = await open("pick_pen");
  await screen.findByText("WELCOME applied");

  // The discount is checked again when the selected items change.
  await userEvent.click(screen.getByLabelText("Buy Pen in this order"));
  await screen.findByText("Tick at least one item to order.");
  await userEvent.click(screen.getByLabelText("Buy Pen in this order"));
  // The code is still in the field, so Enter alone applies it again.
  await userEvent.type(screen.getByLabelText("Zemora coupon"), "{Enter}");
  // 10,325 less the coupon's 200.
  await waitFor(async () =>
    expect((await placeButton()).textContent).toBe("Place order · ৳10,125"),
  );
  await userEvent.click(await placeButton());
  await waitFor(() => expect(onOrdered).toHaveBeenCalled());
  // The callback receives the ids of the new orders and the keys of the lines that were bought.
  const [[id], keys] = onOrdered.mock.calls[0] as [string[], string[]];
  expect(keys).toEqual(["pick_pen"]);
  expect(backend.store.get(`v4Orders/${id}`)).toMatchObject({ totalBdt: 10_125 });
});

test("a line that names nothing can only be removed", async () => {
  // The slash in this id splits a document path in two, so the id can't name a pick. The line is
  // then treated as sold.
  addToJapanCart({
    pickId: "a/b",
    url: "https://shop.example",
    title: "Lamp",
    image: "",
    marketplace: "",
    category: "",
    priceJpy: 1,
    used: false,
  });
  await open();
  await screen.findByText("Sold in Japan — it can't be bought any more. Please remove it.");
  await userEvent.click(screen.getByRole("button", { name: "Remove Lamp" }));
  expect(screen.queryByText("Lamp")).toBeNull();
});

test("a price that has changed in Japan is asked about, a sold item is named", async () => {
  const onOrdered = await open("pick_pen");
  // The page still has the earlier exchange rate.
  change("config/fxRate", { liveRate: 0.9 });
  await userEvent.click(await placeButton());
  await screen.findByText(/Pen: the price changed in Japan/);
  // The first click only raises the question; nothing is ordered until the buyer accepts the new
  // price.
  expect(onOrdered).not.toHaveBeenCalled();
  await userEvent.click(screen.getByRole("button", { name: "Order at the new price" }));
  await waitFor(() => expect(onOrdered).toHaveBeenCalled());

  change("dailyItems/ink", { status: "sold" });
  await screen.findByText("Sold in Japan — it can't be bought any more. Please remove it.");
  // The sold line stays in the list but loses its checkbox, so it can't join another order.
  expect(screen.queryByLabelText("Buy Ink in this order")).toBeNull();
});
