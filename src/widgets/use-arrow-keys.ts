import { useEffect, useEffectEvent } from "react";

/** The arrow keys turn pictures, wherever the focus is: 1 is the next one, -1 the one before. */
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
