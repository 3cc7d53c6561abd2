/*
 * Runs the checkout page in a memory router against a backend store that the tests read and write
 * directly. The usual path is to fill the cart, open the page and place the order, then to check
 * what the buyer reads, which orders exist and what stays in the cart. Several tests replace fetch
 * to lose, hold or delay order requests, because an order can exist although its answer never
 * arrived. The expected totals include delivery of ৳80 per seller, unless a test sets another
 * charge.
 */
import { cleanup, fireEvent, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { MemoryRouter, useLocation } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { auth } from "../../platform/handles";
import { changeCart, clearCart, getCartLines } from "../cart";
import { RealShopCheckoutPage } from "./ShopCheckoutPage";

/**
 * The extra fields come last, so they can override a default such as the seller or the stock.
 */
const product = (title: string, priceBdt: number, fields: object = {}) => ({
  sellerId: "tanvir",
  title,
  status: "active",
  priceBdt,
  stock: 5,
  ...fields,
});

const set = (path: string, fields: object) =>
  backend.store.write((batch) => batch.set(path, { ...fields }));
/**
 * Leaves the other fields alone: soap that is changed to sold out keeps its title.
 */
const change = (path: string, fields: object) =>
  backend.store.write((batch) => batch.update(path, { ...fields }));
const orders = () => backend.store.find({ collection: "v4Orders" });

// In newer browsers this returns a promise, which an effect must not return as its clean-up.
Element.prototype.scrollIntoView = async () => {};

// Created once, as beforeEach signs in to the same account again and again.
await backend.accounts.create({ uid: "mina", email: "mina@example.com", password: "secret" });

beforeEach(async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  // The store outlives a test, so earlier orders and prices have to go. Products and the address
  // are simply written again.
  for (const { path } of orders()) backend.store.write((batch) => batch.delete(path));
  backend.store.write((batch) => batch.delete("config/masterPricing"));
  set("v4SellerProducts/kettle", product("Kettle", 4_000));
  // Another seller, so kettle and soap make two parcels with two delivery charges. With a single
  // piece in stock, one order uses it up.
  set("v4SellerProducts/soap", product("Soap", 300, { sellerId: "farzana", stock: 1 }));
  set("v4Addresses/home", {
    userId: "mina",
    label: "Home",
    recipientName: "Mina",
    phone: "01711000001",
    district: "Dhaka",
    street: "Road 5",
    isDefault: true,
  });
  await signInWithEmailAndPassword(auth, "mina@example.com", "secret");
});

afterEach(async () => {
  // Unmounts the page first, so it doesn't react to the cart and the storage being emptied.
  cleanup();
  clearCart();
  sessionStorage.clear();
  localStorage.clear();
  await signOut(auth);
});

/**
 * Replaces the whole cart, with one piece of each product.
 */
const fill = (...ids: string[]) =>
  changeCart(() => ids.map((productId) => ({ productId, quantity: 1 })));

/**
 * Makes the current address and the isEarlier state of the navigation readable for the tests.
 */
function Place() {
  const { pathname, search, state } = useLocation();
  return (
    <output data-testid="place" data-earlier={state?.isEarlier}>
      {pathname + search}
    </output>
  );
}

/**
 * There are no routes, so the checkout stays mounted after it navigates and Place shows the new
 * address beside it.
 */
const Page = ({ address }: { address: string }) => (
  <MemoryRouter initialEntries={[address]}>
    <RealShopCheckoutPage />
    <Place />
  </MemoryRouter>
);

async function open(address = "/devivor/checkout") {
  render(<Page address={address} />);
  // The phone number appears once an address is selected and its step is closed. The match is
  // loose because the same element holds the rest of the address.
  await screen.findByText("Phone 01711000001", { exact: false });
}

/**
 * The dt belongs to the summary; PlaceOrderBar has the same words in a paragraph.
 */
const total = () => screen.getByText("Order total", { selector: "dt" }).nextSibling?.textContent;
const place = () => userEvent.click(screen.getAllByText("Place your order")[0] as HTMLElement);
const location = () => screen.getByTestId("place").textContent;

test("prices and stock change under the buyer's eyes, and what is gone is named", async () => {
  fill("kettle", "soap");
  await open();
  // 4,000 + 300 for the items and 80 for each of the two parcels.
  expect(total()).toBe("৳4,460");
  screen.getByText(/^Parcel 2 of 2/);

  change("v4SellerProducts/kettle", { priceBdt: 4_500 });
  await waitFor(() => expect(total()).toBe("৳4,960"));
  change("v4SellerProducts/soap", { stock: 0, status: "sold_out" });
  const entries = () => screen.getAllByRole("listitem").map(({ textContent }) => textContent);
  await waitFor(() => expect(entries()).toContain("Soap: Sold out"));
  // 4,500 + 80: soap counts neither as an item nor as a parcel now, yet its line stays in the
  // cart.
  expect(total()).toBe("৳4,580");
  expect(getCartLines()).toHaveLength(2);
});

test("cash on delivery gives way above its limit, and comes back by itself", async () => {
  fill("kettle");
  await open();
  const cash = screen.getByRole("radio", { name: /^Cash on Delivery/ });
  const bkash = screen.getByRole("radio", { name: /^bKash/ });
  await userEvent.click(cash);
  // With delivery of 80 this makes 10,001, one taka above the limit. The price of 9,920 below
  // makes exactly 10,000, which is still allowed.
  change("v4SellerProducts/kettle", { priceBdt: 9_921 });
  await screen.findByText("Cash on Delivery is available for orders up to ৳10,000.");
  expect(bkash).toHaveProperty("checked", true);
  change("v4SellerProducts/kettle", { priceBdt: 9_920 });
  await waitFor(() => expect(cash).toHaveProperty("checked", true));

  change("v4SellerProducts/kettle", { priceBdt: 9_921 });
  await waitFor(() => expect(bkash).toHaveProperty("checked", true));
  // bKash is already checked here, but only as a replacement. The click makes it the buyer's
  // choice, so cash is enabled again below without being selected.
  await userEvent.click(bkash);
  change("v4SellerProducts/kettle", { priceBdt: 9_920 });
  await waitFor(() => expect(cash).toHaveProperty("disabled", false));
  expect(bkash).toHaveProperty("checked", true);

  // One digit short of a mobile number.
  change("v4Addresses/home", { phone: "0171100000" });
  await screen.findByText(/^Cash on Delivery needs a Bangladeshi mobile number/);
  expect(cash).toHaveProperty("disabled", true);
});

/** Sends order requests through `way`, and all others directly. */
function divertOrders(way: (send: () => Promise<Response>) => Promise<Response>) {
  // Saved before the spy takes its place; otherwise pass would call the mock again without end.
  const send = globalThis.fetch;
  vi.spyOn(globalThis, "fetch").mockImplementation((request, options) => {
    const pass = () => send(request, options);
    return String(request).includes("placeV4ShopCartOrder") ? way(pass) : pass();
  });
}

/** Orders are placed, but this many answers get lost. Returns the number of requests. */
function loseAnswers(count: number) {
  let sent = 0;
  divertOrders(async (send) => {
    const answer = await send();
    // The backend has already handled the request at this point, so the order exists while the
    // page sees a broken connection. With a count of 1, the first answer is lost and the second
    // one arrives.
    if (sent++ < count) throw new TypeError("The connection was lost.");
    return answer;
  });
  return () => sent;
}

/** No order request arrives until the returned function is called. */
function holdOrders() {
  const held: (() => Promise<Response>)[] = [];
  divertOrders(async (send) => {
    // Unlike in loseAnswers, the backend hasn't seen the order yet when the page gets its error.
    held.push(send);
    throw new TypeError("The connection was lost.");
  });
  return () => {
    // New requests go straight through from here on. The held ones call the fetch that
    // divertOrders saved.
    vi.mocked(globalThis.fetch).mockRestore();
    return Promise.all(held.map((send) => send()));
  };
}

/**
 * A function, because the id is known only after the order has been stored.
 */
const placedUrl = () => `/devivor/order-placed?ids=${orders()[0]?.id}`;

test.each([
  ["one answer", 1],
  ["every answer", 99],
])("an order opens by itself, once, though %s is lost", async (_what, count) => {
  // The order takes the last piece, so nothing on the page can be ordered any more.
  fill("soap");
  await open();
  loseAnswers(count);
  await place();
  await waitFor(() => expect(location()).toBe(placedUrl()), { timeout: 20_000 });
  // Repeated requests for the same order must not add a second one.
  expect(orders()).toHaveLength(1);
  expect(getCartLines()).toEqual([]);
  expect(screen.queryByText(/Could not place your order/)).toBeNull();
});

test("an order whose answer was lost opens after a reload, and the next one is separate", async () => {
  fill("kettle");
  await open();
  const sent = loseAnswers(99);
  await place();
  await waitFor(() => expect(orders()).toHaveLength(1));
  cleanup();

  render(<Page address="/devivor/checkout" />);
  await waitFor(() => expect(location()).toBe(placedUrl()));
  // The reloaded page opened the order without a click and marked it as an earlier one.
  expect(screen.getByTestId("place").dataset.earlier).toBe("true");
  // The first page repeats its request, though it is closed.
  await waitFor(() => expect(sent()).toBe(3));
  // Restored only after the third request, so the repeats of the closed page still run through the
  // mock.
  vi.mocked(globalThis.fetch).mockRestore();

  cleanup();
  fill("kettle");
  await open();
  expect(screen.queryByText(/nothing is ordered twice/)).toBeNull();
  await place();
  await waitFor(() => expect(location()).toContain("/devivor/order-placed"));
  expect(orders()).toHaveLength(2);
});

test("who changes something after a lost answer gets the first order, and keeps the rest", async () => {
  fill("kettle");
  await open();
  const deliver = holdOrders();
  await place();
  await screen.findAllByText(/nothing is ordered twice\.$/, {}, { timeout: 20_000 });
  // An unknown result is a status, not a failure, so there is no alert.
  expect(screen.queryByRole("alert")).toBeNull();
  changeCart(() => [
    { productId: "kettle", quantity: 2 },
    { productId: "soap", quantity: 1 },
  ]);
  // Two kettles and a soap from two sellers: 8,000 + 300 + 160.
  await waitFor(() => expect(total()).toBe("৳8,460"));
  await userEvent.click(screen.getByRole("radio", { name: /^Nagad/ }));
  await deliver();
  await waitFor(() => expect(location()).toBe(placedUrl()));
  // The order is the one that was sent first, one kettle by bKash, not the later two kettles by
  // Nagad.
  expect(orders()).toMatchObject([{ data: { quantity: 1, payChoice: "bkash" } }]);
  // The kettle line goes completely, though its quantity was raised to 2 in the meantime. Soap
  // wasn't in the order, so it stays.
  await waitFor(() => expect(getCartLines()).toEqual([{ productId: "soap", quantity: 1 }]));
});

test("what comes into the cart before a slow answer stays there", async () => {
  fill("kettle");
  await open();
  let answer = () => {};
  const slow = new Promise<void>((resolve) => {
    answer = resolve;
  });
  divertOrders((send) => slow.then(send));
  await place();
  cleanup();
  // Soap arrives after the click, while the order is still waiting and its page is closed. Only
  // the ordered kettle may leave the cart.
  changeCart((lines) => [...lines, { productId: "soap", quantity: 1 }]);
  answer();
  await waitFor(() => expect(getCartLines()).toEqual([{ productId: "soap", quantity: 1 }]));
  expect(orders()).toMatchObject([{ data: { quantity: 1, itemId: "kettle" } }]);
});

test("one cart that two tabs order at the same moment becomes one order", async () => {
  fill("kettle");
  await open();
  const { container } = render(<Page address="/devivor/checkout" />);
  const second = within(container);
  await second.findByText("Phone 0171", { exact: false });
  const buttons = screen.getAllByRole("button", { name: "Place your order" });
  // fireEvent is synchronous, so both buttons are pressed before either page can get an answer.
  for (const button of buttons) fireEvent.click(button);
  await waitFor(() =>
    expect(screen.getAllByTestId("place").map(({ textContent }) => textContent)).toEqual([
      placedUrl(),
      placedUrl(),
    ]),
  );
  expect(orders()).toHaveLength(1);
});

test("who is late by a moment hears it line by line, and keeps the cart", async () => {
  fill("kettle", "soap");
  await open();
  await waitFor(() => expect(total()).toBe("৳4,460"));
  divertOrders((send) => {
    // Soap sells out after the click but before the backend gets the request, so the page couldn't
    // know.
    change("v4SellerProducts/soap", { stock: 0, status: "sold_out" });
    return send();
  });
  await place();
  await screen.findByText("Soap: This product is sold out.");
  expect(orders()).toHaveLength(0);
  expect(getCartLines()).toHaveLength(2);
});

test("who has too many unpaid items reads why, and gets to the orders", async () => {
  // With 30 unpaid pieces waiting, even one more kettle is refused.
  set("v4Orders/waiting", {
    kind: "shop",
    status: "awaiting_bkash_confirmation",
    buyerId: "mina",
    quantity: 30,
  });
  fill("kettle");
  await open();
  await place();
  const notice = await screen.findByRole("alert");
  expect(notice.textContent).toContain("Pay those orders or cancel them");
  const link = within(notice).getByRole("link", { name: "Go to Your orders" });
  expect(link.getAttribute("href")).toBe("/account/orders");
  expect(getCartLines()).toHaveLength(1);
});

test("a total that rises while the order is on its way is asked about first", async () => {
  fill("kettle");
  await open();
  // The first two order requests each change the delivery charge just before they are sent. For
  // the third the list is empty, the charge stays at 120 and the order goes through.
  const charges = [100, 120];
  divertOrders((send) => {
    const deliveryInsideDhakaBdt = charges.shift();
    if (deliveryInsideDhakaBdt)
      set("config/masterPricing", { pricing: { shop: { deliveryInsideDhakaBdt } } });
    return send();
  });
  await place();
  // The buyer pressed the button at 4,080, but the charge of 100 makes it 4,100. No order is made
  // until the buyer presses again.
  expect((await screen.findByRole("alert")).textContent).toContain("The total is ৳4,100 now.");
  await waitFor(() => expect(total()).toBe("৳4,100"));

  // A changed order has a new total.
  change("v4SellerProducts/kettle", { priceBdt: 3_900 });
  await waitFor(() => expect(total()).toBe("৳4,000"));
  await place();
  // 3,900 + 120, while the page showed 4,000 at the press.
  await screen.findByText(/^The total is ৳4,020 now\./);
  expect(orders()).toHaveLength(0);
  await place();
  await waitFor(() => expect(location()).toContain("/devivor/order-placed"));
  expect(orders()[0]?.data.totalBdt).toBe(4_020);
});

test("one product is bought without the cart, no more pieces than there are", async () => {
  fill("kettle");
  await open("/devivor/checkout?buy=soap&q=4");
  // Four pieces were asked for, but only one is in stock: 300 + 80. The kettle in the cart isn't
  // counted, and it is still there after the order.
  expect(total()).toBe("৳380");
  await place();
  await waitFor(() => expect(location()).toContain("/devivor/order-placed"));
  expect(getCartLines()).toHaveLength(1);

  cleanup();
  // An unknown product id leads to the same notice as an item that sold out.
  render(<Page address="/devivor/checkout?buy=nothing" />);
  const notice = await screen.findByText("These items can’t be ordered right now");
  within(notice.parentElement as HTMLElement).getByRole("link", { name: "Browse Zem Shop" });
});

test("a coupon stays over a reload, a refused code in its field", async () => {
  set("v4Coupons/eid", {
    code: "EID",
    sellerId: null,
    scope: "platform",
    discountType: "fixed",
    value: 100,
    active: true,
  });
  fill("kettle");
  await open();
  await userEvent.type(screen.getByLabelText("Coupon code"), "eid{Enter}");
  // 4,000 + 80 − 100. The code works although it was typed in small letters.
  await waitFor(() => expect(total()).toBe("৳3,980"));
  cleanup();

  await open();
  await waitFor(() => expect(total()).toBe("৳3,980"));
  await userEvent.type(screen.getByLabelText("Coupon code"), "wrong{Enter}");
  await screen.findByText("WRONG: There is no such coupon.");
  expect(screen.getByLabelText("Coupon code")).toHaveProperty("value", "WRONG");
  // The refused code doesn't displace the coupon that already applies.
  await waitFor(() => expect(total()).toBe("৳3,980"));
});

test("before there is an address, the total holds no delivery", async () => {
  backend.store.write((batch) => batch.delete("v4Addresses/home"));
  fill("kettle", "soap");
  render(<Page address="/devivor/checkout" />);
  await screen.findByText("Delivery charge appears once you choose an address.");
  // Only the items, 4,000 + 300; with an address, two parcels would add 160.
  expect(total()).toBe("৳4,300");
});
