/*
 * Keeps the mood and a single sleep timer, which every sign of activity restarts through `wake`.
 */
import { useCallback, useEffect, useRef, useState } from "react";
import { SECOND_MS } from "../../lib/time";
import type { Mood } from "./ZemuFigure";

const SLEEPS_AFTER_MS = 30 * SECOND_MS;

/** The mascot's mood. A happy one falls asleep when nothing happens on the page for a while. */
export function useMascotMood(isPressed: () => boolean) {
  const [mood, setMood] = useState<Mood>("happy");
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // The ref holds the newest callback, so `wake` stays the same function and the window listeners
  // aren't replaced on each render.
  const pressed = useRef(isPressed);
  useEffect(() => {
    pressed.current = isPressed;
  });

  const wake = useCallback(() => {
    clearTimeout(timer.current);
    setMood((current) => (current === "sleeping" ? "happy" : current));
    timer.current = setTimeout(() => {
      // Moods other than "happy" are left alone, and so is a mascot that is being pressed at that
      // moment.
      if (!pressed.current()) setMood((current) => (current === "happy" ? "sleeping" : current));
    }, SLEEPS_AFTER_MS);
  }, []);

  // Sleep is skipped, as `wake` would end it at once.
  useEffect(() => {
    if (mood !== "sleeping") wake();
  }, [mood, wake]);

  useEffect(() => {
    let movedAt = 0;
    const onMove = () => {
      // Pointer moves come in floods; restarting the timer once a second is enough.
      if (Date.now() - movedAt < SECOND_MS) return;
      movedAt = Date.now();
      wake();
    };
    const signs = ["click", "keydown", "touchstart"];
    for (const sign of signs) window.addEventListener(sign, wake, { passive: true });
    window.addEventListener("pointermove", onMove, { passive: true });
    return () => {
      for (const sign of signs) window.removeEventListener(sign, wake);
      window.removeEventListener("pointermove", onMove);
      clearTimeout(timer.current);
    };
  }, [wake]);

  return { mood, setMood, wake };
}
