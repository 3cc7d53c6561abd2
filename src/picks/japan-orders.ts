import { SECOND_MS } from "../lib/time";
import { type Answer, callOperation, type RefusalCode } from "../platform/operations";
import type {
  JapanCouponLine,
  JapanCouponResult,
  JapanOrderRequest,
  JapanOrderResult,
} from "./operations";

/** Under these codes the back end refuses in words that are written for people. */
const FOR_PEOPLE: readonly RefusalCode[] = [
  "invalid-argument",
  "failed-precondition",
  "not-found",
  "unauthenticated",
  "resource-exhausted",
];

/** Checks every item with its seller and orders all of them, or none. */
export const orderJapanItems = (request: JapanOrderRequest): Promise<Answer<JapanOrderResult>> =>
  callOperation("orderJapanItems", request, {
    fallback: "Could not place the order. Please try again.",
    readable: FOR_PEOPLE,
    timeout: 120 * SECOND_MS,
  });

/** What a coupon takes off an order from Japan. */
export async function previewJapanCoupon(
  code: string,
  lines: JapanCouponLine[],
): Promise<JapanCouponResult> {
  const answer = await callOperation(
    "previewJapanCoupon",
    { code, lines },
    {
      fallback: "Could not check the coupon right now.",
      readable: FOR_PEOPLE,
      timeout: 20 * SECOND_MS,
    },
  );
  return answer.ok ? answer.data : { ok: false, reason: answer.reason };
}
