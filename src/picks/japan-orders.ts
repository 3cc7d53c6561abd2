import type { Result } from "../lib/result";
import { SECOND_MS } from "../lib/time";
import { callOperation } from "../platform/operations";
import type {
  JapanCouponLine,
  JapanCouponResult,
  JapanOrderRequest,
  JapanOrderResult,
} from "./operations";

/** Checks all items with their sellers, and orders either all or none of them. */
export const orderJapanItems = (request: JapanOrderRequest): Promise<Result<JapanOrderResult>> =>
  callOperation("orderJapanItems", request, {
    fallback: {
      en: "Could not place the order. Please try again.",
      bn: "অর্ডার করা যায়নি। আবার চেষ্টা করুন।",
    },
    timeout: 120 * SECOND_MS,
    isRepeatable: true,
  });

/** The discount of a coupon on an order from Japan. */
export async function previewJapanCoupon(
  code: string,
  lines: JapanCouponLine[],
): Promise<JapanCouponResult> {
  const answer = await callOperation(
    "previewJapanCoupon",
    { code, lines },
    {
      fallback: { en: "Could not check the coupon right now.", bn: "এখন কুপনটি দেখা যাচ্ছে না।" },
      timeout: 20 * SECOND_MS,
      isRead: true,
    },
  );
  return answer.ok ? answer.data : { ok: false, reason: answer.reason };
}
