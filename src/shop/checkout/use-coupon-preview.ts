import { useEffect, useEffectEvent, useState } from "react";
import type { CheckoutItem, CouponPreview } from "../operations";
import { previewV4Coupons } from "../preview-coupons";

const PAUSE_MS = 350;

type CouponPreviewOptions = {
  items: CheckoutItem[];
  codes: string[];
  /** Gets each answer, and null when there is none. */
  onAnswer: (answer: CouponPreview | null) => void;
};

/**
 * Asks what the codes take off whenever items or codes really change, a moment after the last change.
 * Only the latest answer counts.
 */
export function useCouponPreview({ items, codes, onAnswer }: CouponPreviewOptions): {
  answer: CouponPreview | null;
  checking: boolean;
  unavailable: boolean;
} {
  const [state, setState] = useState({
    answer: null as CouponPreview | null,
    checking: false,
    unavailable: false,
  });
  const content = JSON.stringify([items, codes]);

  const settle = useEffectEvent((answer: CouponPreview | null, unavailable: boolean) => {
    setState({ answer, checking: false, unavailable });
    onAnswer(answer);
  });

  useEffect(() => {
    const [wanted, entered] = JSON.parse(content) as [CheckoutItem[], string[]];
    if (wanted.length === 0) {
      settle(null, false);
      return;
    }
    let isLatest = true;
    setState((current) => ({ ...current, checking: true }));
    const timer = setTimeout(async () => {
      const answer = await previewV4Coupons(wanted, entered);
      if (isLatest) settle(answer, !answer);
    }, PAUSE_MS);
    return () => {
      isLatest = false;
      clearTimeout(timer);
    };
  }, [content]);

  return state;
}
