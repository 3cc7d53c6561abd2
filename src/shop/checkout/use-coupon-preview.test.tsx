/*
 * Runs the coupon preview hook against a mocked request and checks which questions are sent and
 * which answers reach the caller. The timers are real, so each test waits for the hook's short
 * pause to pass. Rerendering with another quantity stands for a buyer who changes the cart.
 */
import { cleanup, renderHook, waitFor } from "@testing-library/react";
import { afterEach, expect, test, vi } from "vitest";
import type { CouponPreview } from "../operations";
import { previewV4Coupons } from "../preview-coupons";
import { useCouponPreview } from "./use-coupon-preview";

vi.mock("../preview-coupons");

afterEach(cleanup);

const PREVIEW: CouponPreview = {
  applied: [],
  available: [],
  rejected: [],
  sellerDiscountBdt: 0,
  zemoraDiscountBdt: 100,
};

/**
 * The items array is new on each render. The hook compares its JSON text, so only a changed
 * quantity starts another check.
 */
const open = (onAnswer = vi.fn()) =>
  renderHook(
    ({ quantity }) =>
      useCouponPreview({ items: [{ productId: "cup", quantity }], codes: ["EID"], onAnswer }),
    { initialProps: { quantity: 1 } },
  );

// Each rerender clears the timer of the one before, so only quantity 3 is asked about.
test("three quick changes are one question", async () => {
  vi.mocked(previewV4Coupons).mockResolvedValue(PREVIEW);
  const { result, rerender } = open();
  rerender({ quantity: 2 });
  rerender({ quantity: 3 });
  await waitFor(() => expect(result.current).toMatchObject({ answer: PREVIEW, checking: false }));
  expect(vi.mocked(previewV4Coupons).mock.calls).toEqual([
    [[{ productId: "cup", quantity: 3 }], ["EID"]],
  ]);
});

test("an answer that comes late says nothing any more", async () => {
  // Assigned inside the promise below, whose callback runs at once, so the test can decide when
  // the first answer arrives.
  let tellLate = (_answer: CouponPreview) => {};
  const late = new Promise<CouponPreview>((resolve) => {
    tellLate = resolve;
  });
  vi.mocked(previewV4Coupons).mockReturnValueOnce(late).mockResolvedValue(PREVIEW);
  const onAnswer = vi.fn();
  const { rerender } = open(onAnswer);
  const asked = [{ productId: "cup", quantity: 1 }];
  // The first question must be on its way before the quantity changes; otherwise its timer would
  // be cancelled and the second question would get the late promise.
  await waitFor(() => expect(previewV4Coupons).toHaveBeenLastCalledWith(asked, ["EID"]));
  rerender({ quantity: 2 });
  await waitFor(() => expect(onAnswer).toHaveBeenCalledOnce());
  tellLate({ ...PREVIEW, zemoraDiscountBdt: 50 });
  // Gives the hook its turn to handle the late answer. The discount of 50 must not follow the 100
  // already reported.
  await late;
  expect(onAnswer.mock.calls).toEqual([[PREVIEW]]);
});

test("a discount that was lost with the connection comes back with it", async () => {
  vi.mocked(previewV4Coupons).mockResolvedValueOnce(null).mockResolvedValue(PREVIEW);
  const onAnswer = vi.fn();
  const { result } = open(onAnswer);
  await waitFor(() => expect(result.current.unavailable).toBe(true));
  // The hook starts listening for this event only after a failed answer, and asks again without
  // the pause.
  window.dispatchEvent(new Event("online"));
  await waitFor(() =>
    expect(result.current).toMatchObject({ answer: PREVIEW, unavailable: false }),
  );
  expect(onAnswer.mock.calls).toEqual([[null], [PREVIEW]]);
});
