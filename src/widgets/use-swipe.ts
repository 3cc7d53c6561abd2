import { type TouchEvent, useRef } from "react";

const LEAST = 50;

/**
 * For an element that fingers turn over: `onSwipe` gets 1 for the next and -1 for the one before. The
 * element needs "touch-pan-y", else the browser takes a swipe to the right for its own way back.
 */
export function useSwipe(onSwipe: (step: 1 | -1) => void) {
  const touchedAt = useRef(0);
  return {
    onTouchStart({ touches }: TouchEvent) {
      touchedAt.current = touches[0]?.clientX ?? 0;
    },
    onTouchEnd({ changedTouches }: TouchEvent) {
      const moved = (changedTouches[0]?.clientX ?? 0) - touchedAt.current;
      if (Math.abs(moved) > LEAST) onSwipe(moved < 0 ? 1 : -1);
    },
  };
}
