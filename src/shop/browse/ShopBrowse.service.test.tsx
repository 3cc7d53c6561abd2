/*
 * Renders the shop list against a backend store and checks the titles and the count that a visitor
 * sees. Requests for the whole catalogue are held back until a test calls `sendList`. This
 * separates two stages: the first products, which must appear without that list, and later changes
 * to the store, which the page must follow.
 */
import { cleanup, render, screen, waitFor } from "@testing-library/react";
import { MemoryRouter } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type Plain, Time } from "../../../backend/platform/values";
import { SHOP_DEPARTMENTS } from "../../base/departments";
import { CATALOGUE_LIST } from "../catalogue-address";
import { ShopBrowse } from "./ShopBrowse";
import { type ShopPlace, useShopView } from "./use-shop-view";

/**
 * `more` is spread last, so a test overrides just the fields it cares about; the defaults describe
 * an active product in stock.
 */
const put = (id: string, more: Plain = {}) =>
  backend.store.write((batch) =>
    batch.set(`v4SellerProducts/${id}`, {
      title: id,
      status: "active",
      stock: 3,
      priceBdt: 900,
      sellerId: "rafi",
      createdAt: new Time(Date.now()),
      ...more,
    }),
  );

const [first, second] = SHOP_DEPARTMENTS;

/** Lets the browser's requests for the whole list through. */
let sendList = () => {};

// Kettle is the newest. Gone has a later time than Teapot but no stock, and the expected lists put
// it last.
beforeEach(() => {
  put("Kettle", { categorySummary: first?.name, priceBdt: 1_200 });
  put("Teapot", { createdAt: new Time(1), categorySummary: second?.name });
  put("Gone", { stock: 0, createdAt: new Time(2) });

  // The executor runs at once, so `sendList` is set before the test starts, and each test gets a
  // list that is held back anew.
  const isSent = new Promise<void>((resolve) => {
    sendList = resolve;
  });
  // Taken before the spy is in place; looked up inside the mock, `fetch` would be the mock itself.
  const { fetch } = globalThis;
  vi.spyOn(globalThis, "fetch").mockImplementation(async (address, options) => {
    if (String(address).includes(CATALOGUE_LIST)) await isSent;
    return fetch(address, options);
  });
});
afterEach(cleanup);

const Shop = (place: ShopPlace) => <ShopBrowse shop={useShopView(place)} emptyAll="Nothing yet" />;

const open = (address: string, place: ShopPlace = {}) =>
  render(
    <MemoryRouter initialEntries={[address]}>
      <Shop {...place} />
    </MemoryRouter>,
  );

const titles = () => screen.queryAllByRole("heading").map(({ textContent }) => textContent);

// Each row has an address, a place, the expected titles in order and the text of the count. Sorted
// by price with `stock=1`, Teapot at 900 comes before Kettle at 1,200, and Gone drops out.
test.each<[string, ShopPlace, string[], string]>([
  ["/devivor", {}, ["Kettle", "Teapot", "Gone"], "3 results"],
  ["/devivor?utm_source=letter&q=tea", {}, ["Teapot"], "1 result for “tea”"],
  ["/devivor?sort=price-asc&stock=1", {}, ["Teapot", "Kettle"], "2 results"],
  ["/devivor/category/any", second ? { department: second } : {}, ["Teapot"], "1 result"],
])(
  "%s has its first products before the whole list is there",
  async (address, place, ids, count) => {
    open(address, place);
    // The titles are awaited because they arrive after a request; the count is then read from the
    // same finished page.
    await waitFor(() => expect(titles()).toEqual(ids));
    expect(screen.getByRole("status").textContent).toBe(count);
  },
);

test("a department without products says so", async () => {
  open("/devivor/category/any", { department: SHOP_DEPARTMENTS[5] ?? SHOP_DEPARTMENTS[0] });
  await screen.findByText("Nothing yet");
});

test("with the whole list, the page follows each change", async () => {
  open("/devivor");
  await waitFor(() => expect(titles()).toEqual(["Kettle", "Teapot", "Gone"]));
  // From here on the whole list can arrive, so the new product Cup and then the delisting of
  // Kettle must show without a reload.
  sendList();
  put("Cup", { soldCount: 5 });
  await waitFor(() => expect(titles()).toEqual(["Cup", "Kettle", "Teapot", "Gone"]));
  put("Kettle", { status: "delisted" });
  await waitFor(() => expect(titles()).toEqual(["Cup", "Teapot", "Gone"]));
});
