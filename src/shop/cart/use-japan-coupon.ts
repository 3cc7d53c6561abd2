/*
 * Keeps one coupon code in session state and its checked result in memory. Typed codes and changes
 * to the order both lead to check, and settle is the one place where an outcome is stored.
 */
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { useSessionState } from "../../lib/hooks";
import { asText } from "../../lib/records";
import type { Sentence } from "../../lib/sentence";
import { previewJapanCoupon } from "../../picks/japan-orders";
import type { JapanCouponLine, JapanCouponResult } from "../../picks/operations";
import { normalizeCouponCode } from "../coupon";

/**
 * The coupon of a Japan order. It is checked again after a reload, and whenever the order
 * changes.
 */
export function useJapanCoupon(lines: JapanCouponLine[]) {
  const [code, setCode] = useSessionState("zemora_coupons_japan", asText);
  const [result, setResult] = useState<JapanCouponResult | null>(null);
  const [checking, setChecking] = useState(false);
  const latest = useRef(0);
  // Compared as text, so a new array with equal lines doesn't start another check.
  const content = JSON.stringify(lines);

  async function check(wanted: string) {
    // Numbers each check so that late answers are dropped: if a second code starts turn 2, the
    // answer of turn 1 no longer matches.
    const turn = ++latest.current;
    setChecking(true);
    const answer = await previewJapanCoupon(wanted, lines);
    if (turn !== latest.current) return;
    settle(answer);
  }

  const checkAgain = useEffectEvent(() => {
    // With no lines and no accepted result, neither branch runs. A stored code therefore survives
    // a reload until the basket has filled.
    if (lines.length > 0 && code) check(code);
    else if (result?.ok) settle(null);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another basket, another discount.
  useEffect(() => checkAgain(), [content]);

  function settle(next: JapanCouponResult | null) {
    // Outdates a check that is still running, so a removed coupon can't come back with a late
    // answer.
    latest.current++;
    setChecking(false);
    setResult(next);
    // A refused code is forgotten and not tried again when the order changes.
    setCode(next?.ok ? next.code : "");
  }

  return {
    /** The accepted code, which survives a reload. */
    code,
    result,
    checking,
    accepted: result?.ok ? result : null,
    apply(typed: string) {
      const wanted = normalizeCouponCode(typed);
      if (wanted) check(wanted);
    },
    remove: () => settle(null),
    refuse: (reason: Sentence) => settle({ ok: false, reason }),
  };
}

export type JapanCoupon = ReturnType<typeof useJapanCoupon>;
