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
    const showChecking = () => setState((current) => ({ ...current, checking: true }));
    async function ask() {
      showChecking();
      const answer = await previewV4Coupons(wanted, entered);
      if (!isLatest) return;
      settle(answer, !answer);
      // What was taken off before the connection went comes back with it.
      if (!answer) window.addEventListener("online", ask, { once: true });
    }
    showChecking();
    const timer = setTimeout(ask, PAUSE_MS);
    return () => {
      isLatest = false;
      clearTimeout(timer);
      window.removeEventListener("online", ask);
    };
  }, [content]);

  return state;
}
