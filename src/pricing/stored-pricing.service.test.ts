/*
 * Follows two mounted hooks through changes of the stored documents. Prices must update on an open
 * page, while the market rate is loaded once and kept.
 */
import { cleanup, renderHook, waitFor } from "@testing-library/react";
import { afterEach, expect, it } from "vitest";
import { FX_RULE_ID, MASTER_PRICING_DEFAULTS } from "./master-pricing";
import { priceProxyLine } from "./proxy-pricing";
import { loadFxRate, useEffectiveYenRate, useMasterPricing } from "./stored-pricing";

afterEach(cleanup);

/**
 * The stored `effectiveRate` of 5 must not show up anywhere: the customers' rate is worked out
 * from `liveRate` and the pricing.
 */
const store = (minFeeBdt: number, liveRate: number) =>
  backend.documents.setAll([
    [
      "config/masterPricing",
      { pricing: { fx: { rule: FX_RULE_ID, marginPct: 2 }, proxy: { minFeeBdt } } },
    ],
    ["config/fxRate", { liveRate, effectiveRate: 5 }],
  ]);

it("shows the defaults first, then what is stored, and follows the staff from then on", async () => {
  store(700, 0.8);
  const use = () => ({ ...useMasterPricing(), yen: useEffectiveYenRate() });
  const first = renderHook(use);
  const second = renderHook(use);
  expect(first.result.current).toEqual({
    pricing: MASTER_PRICING_DEFAULTS,
    ready: false,
    yen: { rate: 0.85, ready: false },
  });

  // Only one of the hooks asks for the rate, yet both must receive it. It is 0.8 × 1.02 + 0.05 =
  // 0.866.
  for (const { result } of [first, second]) {
    await waitFor(() => expect(result.current.yen).toEqual({ rate: 0.866, ready: true }));
    expect(result.current).toMatchObject({ pricing: { proxy: { minFeeBdt: 700 } }, ready: true });
  }
  // The item costs 500 × 0.866 = 433 taka, so a percentage fee can't reach 700 and the minimum fee
  // shows.
  const line = { category: "books", priceJpy: 500, quantity: 1 };
  expect(priceProxyLine(first.result.current.pricing, line, 0.866)?.feeBdt).toBe(700);

  store(800, 0.9);
  await waitFor(() =>
    expect(first.result.current.pricing).toMatchObject({ proxy: { minFeeBdt: 800 } }),
  );
  expect(priceProxyLine(first.result.current.pricing, line, 0.866)?.feeBdt).toBe(800);
  // An open page keeps its exchange rate.
  expect(first.result.current.yen).toEqual({ rate: 0.866, ready: true });
  const fixed = { fx: { rule: FX_RULE_ID, manualLiveRate: 1 } };
  backend.documents.setAll([["config/masterPricing", { pricing: fixed }]]);
  // A manual rate arrives with the prices, so it does reach open pages.
  await waitFor(() => expect(second.result.current.yen.rate).toBe(1.05));
  store(800, 0.9);
  // Without the manual rate, the page returns to the 0.8 it loaded first, although 0.9 is stored
  // now.
  await waitFor(() => expect(second.result.current.yen.rate).toBe(0.866));

  // A direct call always reads the current rate.
  expect(await loadFxRate()).toMatchObject({ liveRate: 0.9, effectiveRate: 0.968 });
});
