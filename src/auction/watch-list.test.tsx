import { act, renderHook, waitFor } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { callOperation } from "../platform/operations";
import { setAuctionWatch, useAuctionWatchlist } from "./watch-list";

vi.mock("../platform/operations");

test("a watch list that couldn't be read is whole again after the next press", async () => {
  const answer = vi.mocked(callOperation);
  answer.mockResolvedValueOnce({ ok: false, reason: "" });
  const { result } = renderHook(() => useAuctionWatchlist("mina"));
  await waitFor(() => expect(answer).toHaveBeenCalledOnce());
  expect([...result.current]).toEqual([]);

  answer.mockResolvedValueOnce({ ok: true, data: { watchCount: 1 } });
  answer.mockResolvedValueOnce({ ok: false, reason: "" });
  await act(() => setAuctionWatch("mina", "fan", true));
  expect([...result.current]).toEqual(["fan"]);

  answer.mockResolvedValueOnce({ ok: true, data: { watchCount: 3 } });
  answer.mockResolvedValueOnce({ ok: true, data: { ids: ["lamp", "camera", "fan"] } });
  await act(() => setAuctionWatch("mina", "camera", true));
  await waitFor(() => expect([...result.current].sort()).toEqual(["camera", "fan", "lamp"]));
});
