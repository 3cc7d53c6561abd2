import { useEffect, useEffectEvent, useState } from "react";
import { SECOND_MS } from "../lib/time";
import { useSwipe } from "./use-swipe";

/**
 * Returns the current slide of a slideshow. `seconds` has the time of each slide, which starts
 * again after a pause. Swiping changes the slide; `isHeld` pauses the show.
 */
export function useSlides(seconds: readonly number[], isHeld: boolean) {
  const [position, setPosition] = useState(0);
  const [isPaused, setIsPaused] = useState(false);
  const count = seconds.length;
  const shown = position % Math.max(1, count);
  const go = (to: number) => setPosition((to + count) % count);
  const touch = useSwipe((step) => count > 1 && go(shown + step));

  const next = useEffectEvent(() => go(shown + 1));
  const stay = seconds[shown] ?? 0;
  const isRunning = count > 1 && !isPaused && !isHeld;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each slide has its own time.
  useEffect(() => {
    if (!isRunning) return;
    const timer = setTimeout(next, stay * SECOND_MS);
    return () => clearTimeout(timer);
  }, [isRunning, stay, shown]);

  return {
    shown,
    go,
    isPaused,
    setIsPaused,
    /** Touch handlers for the swipeable element. */
    touch,
  };
}
