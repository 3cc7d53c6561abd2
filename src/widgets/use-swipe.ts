import { type TouchEvent, useRef } from "react";

const LEAST = 50;

/**
 * Returns touch handlers for a swipeable element. `onSwipe` gets 1 for the next item and -1 for
 * the previous one. The element needs "touch-pan-y"; otherwise a swipe to the right goes back in
 * the browser's history.
 */
export function useSwipe(onSwipe: (step: 1 | -1) => void) {
  const touchedAt = useRef<number | null>(null);
  return {
    onTouchStart({ touches }: TouchEvent) {
      // Two fingers zoom, and one finger then moves the enlarged page: neither is a swipe.
      const isPlain = touches.length === 1 && (window.visualViewport?.scale ?? 1) < 1.05;
      touchedAt.current = isPlain ? (touches[0]?.clientX ?? null) : null;
    },
    onTouchEnd({ changedTouches }: TouchEvent) {
      const from = touchedAt.current;
      touchedAt.current = null;
      const to = changedTouches[0]?.clientX;
      if (from === null || to === undefined) return;
      if (Math.abs(to - from) > LEAST) onSwipe(to < from ? 1 : -1);
    },
  };
}
