import { useEffect, useEffectEvent, useState } from "react";
import type { CheckoutItem, CouponPreview } from "../operations";
import { previewV4Coupons } from "../preview-coupons";

const PAUSE_MS = 350;

type CouponPreviewOptions = {
  items: CheckoutItem[];
  codes: string[];
  /** Receives each answer; null when the request fails. */
  onAnswer: (answer: CouponPreview | null) => void;
};

/** Checks the discounts shortly after items or codes change. Only the latest answer counts. */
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
      // Discounts that were lost with the connection are checked again when it returns.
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
