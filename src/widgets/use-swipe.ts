import { type TouchEvent, useRef } from "react";

const LEAST = 50;

/**
 * For an element that people swipe over: `onSwipe` gets 1 for the next thing and -1 for the one before.
 * The element needs "touch-pan-y", else the browser takes a swipe to the right for its own way back.
 */
export function useSwipe(onSwipe: (step: 1 | -1) => void) {
  const touchedAt = useRef<number | null>(null);
  return {
    onTouchStart({ touches }: TouchEvent) {
      touchedAt.current = touches[0]?.clientX ?? null;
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
