/*
 * Renders the price components and the display currency hook as a customer meets them, and checks
 * the plain helpers for price words beside them. The clock is fixed and the Yen rate is mocked, so
 * the expected texts can be exact. The chosen currency lives in a module-wide store and in
 * localStorage, so a test that changes it affects the tests after it.
 */
import { act, cleanup, render, renderHook } from "@testing-library/react";
import { MemoryRouter } from "react-router";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import {
  displayCurrencyStore,
  setDisplayCurrency,
  useFormatDisplayPrice,
} from "./display-currency";
import { PickPrice, type PickPriceOffer } from "./PickPrice";
import { ProductPrice } from "./ProductPrice";
import { conditionBadgeLabel, variantPricePrefix } from "./price-words";

// Vitest hoists this above the imports, so the modules under test get the fixed rate. At 0.85,
// ৳8,500 is ¥10,000 and ৳1,000 is ¥1,176.
vi.mock("./stored-pricing", () => ({ useEffectiveYenRate: () => ({ rate: 0.85, ready: true }) }));

const NOW = Date.parse("2026-11-01T06:00:00Z");

beforeEach(() => {
  vi.useFakeTimers({ now: NOW });
});
// Unmounts while the fake clock is still installed, so that effects clean up the timers on the
// clock that started them.
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

it("shows prices in the chosen currency at once, and remembers it", () => {
  const { result } = renderHook(useFormatDisplayPrice, { wrapper: MemoryRouter });
  expect(result.current(1234.5)).toBe("৳1,235");
  act(() => setDisplayCurrency("JPY"));
  expect([8500, 1000].map(result.current)).toEqual(["¥10,000", "¥1,176"]);
  expect(localStorage.getItem("zemora.displayCurrency")).toBe("JPY");

  // Pages without the choice of a currency show Taka.
  const elsewhere = renderHook(useFormatDisplayPrice, {
    // The store still says JPY here; the path alone brings Taka back.
    wrapper: ({ children }) => (
      <MemoryRouter initialEntries={["/devivor"]}>{children}</MemoryRouter>
    ),
  });
  expect(elsewhere.result.current(8500)).toBe("৳8,500");
  // Puts the shared store back, because the later tests expect Taka.
  act(() => setDisplayCurrency("BDT"));
});

it.each([
  ["JPY", "JPY"],
  ["jpy", "BDT"],
])("reads the stored choice %s as %s", async (stored, currency) => {
  localStorage.setItem("zemora.displayCurrency", stored);
  // Without this, the import would return the cached module, which read the storage before the
  // test filled it.
  vi.resetModules();
  const fresh = await import("./display-currency");
  expect(fresh.displayCurrencyStore).not.toBe(displayCurrencyStore);
  expect(fresh.displayCurrencyStore.get()).toBe(currency);
});

/**
 * Joins the texts of neighbouring elements without a space, hence "৳8,100was" in the expectations.
 */
const text = (element: React.ReactElement) =>
  render(element, { wrapper: MemoryRouter }).container.textContent;

/**
 * The numbers agree: 9000 − 900 = 8100, and (12000 − 8100) / 12000 = 32.5%, shown as 33.
 */
const OFFER: PickPriceOffer = {
  priceBdt: 8100,
  regularBdt: 9000,
  discountBdt: 900,
  percentOff: 10,
  bdMarketBdt: 12000,
  saveVsBdPct: 33,
  instant: true,
};

it("shows what a pick costs, what it was and what shops in Bangladesh ask", () => {
  expect(text(<PickPrice offer={OFFER} />)).toBe(
    "৳8,100was ৳9,000−10%BD shops price ৳12,000 · save 33%Delivered to Bangladesh, all included",
  );
  // The regular price and the percentage stay set; a discount of 0 is enough to hide both.
  const plain = { ...OFFER, discountBdt: 0, bdMarketBdt: null, instant: false };
  expect(text(<PickPrice offer={plain} />)).toBe("৳8,100Delivery confirmed by Zemora");
  expect(text(<PickPrice offer={OFFER} size="page" />)).toBe("৳8,100was ৳9,000−10%");
  expect(text(<PickPrice />)).toBe("Price on request");
});

it("counts a sale down and ends it while one looks at the product", () => {
  const sale = { percentOff: 20, startsAt: NOW, endsAt: NOW + 90 * 60_000, promotionId: "" };
  const { container } = render(<ProductPrice product={{ priceBdt: 1500, sale }} size="page" />);
  expect(container.textContent).toBe("৳1,200was ৳1,500−20%Sale · ends in 1h 30m");
  act(() => vi.advanceTimersByTime(60_000));
  expect(container.textContent).toContain("ends in 1h 29m");
  // Reaches endsAt exactly, so the sale must already be over at that instant.
  act(() => vi.advanceTimersByTime(89 * 60_000));
  expect(container.textContent).toBe("৳1,500");
});

// "New, unused" stays without a badge because the pattern wants a word boundary before "used".
it.each([
  ["Like New", "Pre-owned"],
  ["Refurbished by seller", "Refurbished"],
  ["中古", "Pre-owned"],
  ["New", null],
  ["New, unused", null],
  ["", null],
])("labels the condition %j as %s", (condition, label) => {
  expect(conditionBadgeLabel(condition)?.en ?? null).toBe(label);
});

it("says from when the options differ in price", () => {
  const withPrices = (...prices: number[]) => ({
    variants: prices.map((priceBdt) => ({ priceBdt })),
  });
  expect(variantPricePrefix(withPrices(1500, 1800))).toBe("from");
  expect(variantPricePrefix(withPrices(1500, 1500))).toBeNull();
  expect(variantPricePrefix({})).toBeNull();
});
