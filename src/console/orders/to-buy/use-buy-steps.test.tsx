/*
 * Checks that a saved step closes the form on a card, unless staff opened a form while it was
 * being saved. The answer of the mocked action is held back, so that the test can open one in
 * between.
 */
import { act, renderHook } from "@testing-library/react";
import { MemoryRouter } from "react-router";
import { expect, test, vi } from "vitest";
import { DONE, type Result } from "../../../lib/result";
import { toOrder } from "../../../order/order";
import { sendJapanBuyAction } from "../../../proxy/change-buying";
import { useBuySteps } from "./use-buy-steps";

vi.mock("../../../proxy/change-buying", () => ({ sendJapanBuyAction: vi.fn() }));

test("a form that is opened before the last step is answered stays open", async () => {
  // Approved but not bought, so “bought” is a form that fits this order's stage.
  const order = { kind: "proxy", status: "confirmed", purchaseApproval: { by: "sadia", at: 5 } };
  const row = { id: "pen", order: toOrder("pen", order), request: null };
  const work = { onWork: vi.fn(), onDone: vi.fn() };
  const { result } = renderHook(() => useBuySteps(row, work), { wrapper: MemoryRouter });
  // Holds the resolve of the latest call, so the test decides when each step is answered.
  let answer = (_result: Result) => {};
  vi.mocked(sendJapanBuyAction).mockImplementation(
    () => new Promise((resolve) => (answer = resolve)),
  );

  act(
    () =>
      void result.current.take({ action: "approve", paymentChecked: true, productChecked: true }),
  );
  act(() => result.current.toggle("bought"));
  await act(async () => answer(DONE));
  expect(result.current.panel).toBe("bought");
  expect(work.onDone).not.toHaveBeenCalled();

  // A new take forgets the earlier toggle, so this answer may close the form.
  act(() => void result.current.take({ action: "bought", costJpy: 900 }));
  await act(async () => answer(DONE));
  expect(result.current.panel).toBeNull();
  expect(work.onDone).toHaveBeenCalledOnce();
});
