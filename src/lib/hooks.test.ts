// @vitest-environment jsdom

import { renderHook, waitFor } from "@testing-library/react";
import { expect, it, vi } from "vitest";
import { useModule } from "./hooks";

it("fetches code again once there is a connection", async () => {
  const load = vi.fn().mockRejectedValueOnce(new TypeError("offline")).mockResolvedValue("panel");
  const { result } = renderHook(() => useModule(load, true));
  // A timeout runs after pending promise callbacks, so the rejected first load has settled before
  // null is checked and the event is sent.
  await new Promise((resolve) => setTimeout(resolve));
  expect(result.current).toBeNull();
  window.dispatchEvent(new Event("online"));
  await waitFor(() => expect(result.current).toBe("panel"));
});
