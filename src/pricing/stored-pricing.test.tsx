/*
 * Checks that failed reads still end in usable default prices and a default exchange rate.
 */
import { renderHook, waitFor } from "@testing-library/react";
import { expect, it, vi } from "vitest";
import { DEFAULT_FX_RATE } from "./customer-rate";
import { MASTER_PRICING_DEFAULTS } from "./master-pricing";
import { loadFxRate, useMasterPricing } from "./stored-pricing";

vi.mock("../platform/handles", () => ({ db: {} }));
vi.mock("firebase/firestore", () => ({
  doc: () => ({}),
  getDoc: () => Promise.reject(new Error("offline")),
  // Reports the error at once, before the caller has received the function that stops listening.
  onSnapshot: (_: unknown, _onNext: unknown, onError: (error: Error) => void) => {
    onError(new Error("offline"));
    return () => {};
  },
}));

it("goes on with the defaults when nothing can be read", async () => {
  // Keeps the expected error messages out of the test output.
  vi.spyOn(console, "error").mockImplementation(() => {});
  const { result } = renderHook(useMasterPricing);
  // `ready` means that the first attempt is over, not that it succeeded.
  await waitFor(() => expect(result.current.ready).toBe(true));
  expect(result.current.pricing).toEqual(MASTER_PRICING_DEFAULTS);
  expect(await loadFxRate()).toEqual(DEFAULT_FX_RATE);
});
