/*
 * Renders the storefront page at a given address and checks what visitors and search engines get.
 * Before each test, two stores, four products and a review are written to the backend's store;
 * `open` then mounts the page in a router held in memory. The tests read the result from the
 * screen and from the document's head, and one changes a product while the page is open.
 */
import { cleanup, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { MemoryRouter, Route, Routes } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type Plain, Time } from "../../../backend/platform/values";
import { PublicStorefrontPage } from "./PublicStorefrontPage";

const STORE = {
  sellerId: "tanvir",
  displayName: "Akiba Point",
  description: "Cameras from Tokyo.",
  bannerUrl: "/cover.webp",
  storeNote: "Seven days to try it.",
  status: "published",
  createdAt: new Time("2026-03-20T04:30:00Z"),
};

/**
 * `more` is spread last, so it overrides the defaults, as the pen does with its department and
 * time.
 */
const product = (title: string, more: Plain = {}): Plain => ({
  title,
  sellerId: "tanvir",
  status: "active",
  priceBdt: 900,
  stock: 3,
  categorySummary: "Cameras & Lenses",
  createdAt: new Time(1_000),
  ...more,
});

beforeEach(() => {
  vi.spyOn(console, "warn").mockImplementation(() => {});
  vi.stubGlobal("scrollTo", () => {});
  // The document outlives a test, so its head is reset each time. The page must remove or replace
  // this tag, which allows indexing.
  document.head.innerHTML = '<meta name="robots" content="index, follow">';
  backend.store.write((batch) => {
    batch.set("v4SellerStores/tanvir", STORE);
    batch.set("v4SellerStores/anika", { ...STORE, sellerId: "anika", status: "pending_review" });
    batch.set("v4SellerProducts/camera", product("Film camera", { soldCount: 1_200 }));
    batch.set("v4SellerProducts/lens", product("Wide lens", { status: "sold_out", priceBdt: 500 }));
    // This one must stay out of the titles and counts below, which is why "All" shows 3 rather
    // than 4.
    batch.set("v4SellerProducts/secret", product("Not yet", { status: "pending_review" }));
    // "Kalam" isn't in the pen's title, so finding it by that word proves that the search covers
    // keywords.
    const pen = { categorySummary: "Stationery", keywords: ["Kalam"], createdAt: new Time(2_000) };
    batch.set("v4SellerProducts/pen", product("Brush pen", pen));
    const review = { sellerId: "tanvir", itemTitle: "Film camera", createdAt: 1 };
    batch.set("v4Reviews/1", { ...review, rating: 5, comment: "Like new" });
  });
});
// Unmounts the page, so that the next test's queries don't find its elements.
afterEach(cleanup);

/**
 * The second route has no `sellerId`, which makes the same page show its layout preview.
 */
const open = (path: string) =>
  render(
    <MemoryRouter initialEntries={[path]}>
      <Routes>
        <Route path="/store/:sellerId" element={<PublicStorefrontPage />} />
        <Route path="/devivor/storefront-preview" element={<PublicStorefrontPage />} />
      </Routes>
    </MemoryRouter>,
  );

const contentOf = (selector: string) =>
  document.head.querySelector(selector)?.getAttribute("content") ?? null;
/**
 * Keeps the order on the page, so comparing the result also checks the sorting.
 */
const titles = () =>
  within(screen.getByRole("main"))
    .getAllByRole("heading", { level: 3 })
    .map(({ textContent }) => textContent);

test("customers find a store's goods, its story and what others say", async () => {
  open("/store/tanvir");
  expect(await screen.findByRole("heading", { level: 1, name: "Akiba Point" })).toBeDefined();
  // Not sorted by date: the pen is newer than the camera but comes second. The camera has 1,200
  // sales, and the sold-out lens comes last.
  expect(titles()).toEqual(["Film camera", "Brush pen", "Wide lens"]);
  // The number has an element of its own, so the whole phrase is read from the parent.
  expect(screen.getByText("1,200").parentElement?.textContent).toBe("1,200 sold");
  expect(screen.getByText("On Zemora since Mar 2026")).toBeDefined();
  expect(document.title).toBe("Akiba Point — Zem Shop — Zemora");
  expect(contentOf('meta[name="robots"]')).toBeNull();
  expect(contentOf('meta[property="og:image"]')).toMatch(/^https?:.*\/cover\.webp$/);

  await userEvent.click(screen.getByRole("button", { name: "Cameras & Photography · 2" }));
  await userEvent.selectOptions(screen.getByLabelText("Sort products"), "Price: low to high");
  // 500 comes before 900: with this sorting, the sold-out lens no longer goes last.
  expect(titles()).toEqual(["Wide lens", "Film camera"]);
  // The department chosen above still applies, so the pen isn't found until "All" is pressed. The
  // space and capitals show that the search ignores both.
  await userEvent.type(screen.getByLabelText("Search this store"), " KALAM");
  expect(screen.getByText("No products match")).toBeDefined();
  await userEvent.click(screen.getByRole("button", { name: "All · 3" }));
  expect(titles()).toEqual(["Brush pen"]);

  await userEvent.click(screen.getByRole("button", { name: /1 rating$/ }));
  expect(screen.getByText("Cameras from Tokyo.")).toBeDefined();
  expect(screen.getByText("Seven days to try it.")).toBeDefined();
  expect(screen.getByText("Like new")).toBeDefined();
});

test("shows all goods to those who look at a department whose last one has gone", async () => {
  open("/store/tanvir");
  await userEvent.click(await screen.findByRole("button", { name: "Other · 1" }));
  expect(titles()).toEqual(["Brush pen"]);
  // The pen is the only product in "Other", so delisting it removes the department that the
  // visitor has selected.
  backend.store.write((batch) =>
    batch.update("v4SellerProducts/pen", { status: "delisted", updatedAt: new Time(3_000) }),
  );
  // The change reaches the open page asynchronously, hence the wait.
  await waitFor(() => expect(titles()).toEqual(["Film camera", "Wide lens"]));
});

// The second column only completes the test's name. Both addresses must give the same page, so a
// visitor can't tell a pending store from one that doesn't exist.
test.each([
  ["anika", "a store that staff still look at"],
  ["nobody", "a made-up address"],
])("/store/%s: %s shows nothing, to search engines neither", async (sellerId) => {
  open(`/store/${sellerId}`);
  expect(await screen.findByText("Storefront not available")).toBeDefined();
  expect(document.title).toBe("Storefront Unavailable — Zemora");
  expect(contentOf('meta[name="robots"]')).toBe("noindex,nofollow");
});

test("the layout alone finds nothing, whatever is typed", async () => {
  open("/devivor/storefront-preview");
  await userEvent.type(screen.getByLabelText("Search store products"), "pen");
  expect(screen.getByText("No products match your search")).toBeDefined();
  // `getAllByRole` throws when it finds nothing, so the first button exists and the cast below
  // holds.
  const [reset] = screen.getAllByRole("button", { name: "Reset search" });
  await userEvent.click(reset as HTMLElement);
  expect(screen.getByText("No products in this preview")).toBeDefined();
  // The comparison is exact: the preview's tag has a space after the comma, that of an unavailable
  // store has none.
  expect(contentOf('meta[name="robots"]')).toBe("noindex, nofollow");
});
