/*
 * Checks that a watch list whose first request failed is requested again after a later press, with
 * mocked answers taken from a queue in order.
 */
import { act, renderHook, waitFor } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import type { Result } from "../lib/result";
import { callOperation } from "../platform/operations";
import { setAuctionWatch, useAuctionWatchlist } from "./watch-list";

vi.mock("../platform/operations");

const LOST = { ok: false, reason: "" } as const;

test("a watch list that couldn't be read is whole again after the next press", async () => {
  const answers: Result<object>[] = [LOST];
  vi.mocked(callOperation).mockImplementation(async (name) =>
    // An earlier test file in this process may still ask for something.
    name === "auctionWatch" ? ((answers.shift() ?? LOST) as never) : LOST,
  );
  const { result } = renderHook(() => useAuctionWatchlist("mina"));
  await waitFor(() => expect(answers).toEqual([]));
  expect([...result.current]).toEqual([]);

  // The press succeeds, but the reload that it starts takes LOST, so only the added lot is known.
  answers.push({ ok: true, data: { watchCount: 1 } }, LOST);
  await act(() => setAuctionWatch("mina", "fan", true));
  expect([...result.current]).toEqual(["fan"]);
  await waitFor(() => expect(answers).toEqual([]));

  // isAsked is false again after that failure, so this press reloads too, and the three listed
  // lots are merged with the known ones without duplicates.
  answers.push(
    { ok: true, data: { watchCount: 3 } },
    { ok: true, data: { ids: ["lamp", "camera", "fan"] } },
  );
  await act(() => setAuctionWatch("mina", "camera", true));
  await waitFor(() => expect([...result.current].sort()).toEqual(["camera", "fan", "lamp"]));
});
