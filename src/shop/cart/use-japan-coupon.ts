import { useEffect, useEffectEvent, useRef, useState } from "react";
import { previewJapanCoupon } from "../../picks/japan-orders";
import type { JapanCouponLine, JapanCouponResult } from "../../picks/operations";
import { normalizeCouponCode } from "../coupon";

/** A coupon on an order from Japan. It is checked again whenever the order changes. */
export function useJapanCoupon(lines: JapanCouponLine[]) {
  const [result, setResult] = useState<JapanCouponResult | null>(null);
  const [checking, setChecking] = useState(false);
  const latest = useRef(0);
  const content = JSON.stringify(lines);

  async function check(code: string) {
    const turn = ++latest.current;
    setChecking(true);
    const answer = await previewJapanCoupon(code, lines);
    if (turn !== latest.current) return;
    setResult(answer);
    setChecking(false);
  }

  const checkAgain = useEffectEvent(() => {
    if (!result?.ok) return;
    if (lines.length > 0) check(result.code);
    else settle(null);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another basket, another discount.
  useEffect(() => checkAgain(), [content]);

  function settle(next: JapanCouponResult | null) {
    latest.current++;
    setChecking(false);
    setResult(next);
  }

  return {
    result,
    checking,
    accepted: result?.ok ? result : null,
    apply(typed: string) {
      const code = normalizeCouponCode(typed);
      if (code) check(code);
    },
    remove: () => settle(null),
    refuse: (reason: string) => settle({ ok: false, reason }),
  };
}

export type JapanCoupon = ReturnType<typeof useJapanCoupon>;
