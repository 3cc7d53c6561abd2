import { useEffect, useEffectEvent } from "react";

/**
 * Calls `turn` for the arrow keys, wherever the focus is: 1 for the next picture, -1 for the
 * previous one.
 */
export function useArrowKeys(turn: (by: 1 | -1) => void) {
  const turnByKey = useEffectEvent(turn);
  useEffect(() => {
    const onKey = ({ key }: KeyboardEvent) => {
      if (key === "ArrowRight") turnByKey(1);
      if (key === "ArrowLeft") turnByKey(-1);
    };
    window.addEventListener("keydown", onKey);
    return () => window.removeEventListener("keydown", onKey);
  }, []);
}
