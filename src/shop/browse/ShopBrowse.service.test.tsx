import { cleanup, render, screen, waitFor } from "@testing-library/react";
import { MemoryRouter } from "react-router";
import { afterEach, beforeEach, expect, test } from "vitest";
import { type Plain, Time } from "../../../backend/platform/values";
import { SHOP_DEPARTMENTS, type ShopDepartment } from "../../base/departments";
import { ShopBrowse } from "./ShopBrowse";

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

beforeEach(() => {
  put("Kettle", { categorySummary: first?.name });
  put("Teapot", { createdAt: new Time(1), categorySummary: second?.name });
  put("Gone", { stock: 0 });
});
afterEach(cleanup);

const open = (address: string, lockedCategory?: ShopDepartment) =>
  render(
    <MemoryRouter initialEntries={[address]}>
      <ShopBrowse
        products={{ rows: [], loading: true, failed: false, retry() {} }}
        {...(lockedCategory && { lockedCategory })}
      />
    </MemoryRouter>,
  );

const titles = () => screen.queryAllByRole("heading").map(({ textContent }) => textContent);

test("while a long catalogue is on its way, its newest products are there", async () => {
  open("/devivor");
  await waitFor(() => expect(titles()).toEqual(["Kettle", "Teapot"]));
});

test("a department shows its own of them", async () => {
  open("/devivor/category/any", second);
  await waitFor(() => expect(titles()).toEqual(["Teapot"]));
});

test.each(["q=tea", "sort=price-asc"])(
  "who looks for something else waits for all of them: %s",
  async (query) => {
    open(`/devivor?${query}`);
    await new Promise((resolve) => setTimeout(resolve, 500));
    expect(titles()).toEqual([]);
    screen.getByText("Loading Zem Shop products…");
  },
);
