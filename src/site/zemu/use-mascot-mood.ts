/*
 * Holds the mood and a single inactivity timer that window events restart. The timer's end may
 * change the mood to sleeping, and the next sign of life changes it back to happy. The effect runs
 * again on a mood change, which also restarts the wait.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { SECOND_MS } from "../../lib/time";
import type { Mood } from "./ZemuFigure";

const SLEEPS_AFTER_MS = 30 * SECOND_MS;
const SIGNS_OF_LIFE = ["click", "keydown", "touchstart", "pointerdown"];

/** Returns the mascot's mood. After a while without activity, a happy mascot falls asleep. */
export function useMascotMood(isPressed: () => boolean) {
  const [mood, setMood] = useState<Mood>("happy");

  // Reads the mood and the press at the moment the timer ends, not when it was set.
  const fallAsleep = useEffectEvent(() => {
    if (mood === "happy" && !isPressed()) setMood("sleeping");
  });

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    let wokenAt = 0;
    const wait = () => {
      clearTimeout(timer);
      timer = setTimeout(fallAsleep, SLEEPS_AFTER_MS);
    };
    const wake = () => {
      // Moods other than sleeping stay as they are; activity just restarts their timer.
      setMood((current) => (current === "sleeping" ? "happy" : current));
      wait();
    };
    const onMove = () => {
      // Pointer moves come in floods, so one that follows 400 ms after the last counted move is
      // ignored.
      if (Date.now() - wokenAt < SECOND_MS) return;
      wokenAt = Date.now();
      wake();
    };

    if (mood !== "sleeping") wait();
    for (const sign of SIGNS_OF_LIFE) window.addEventListener(sign, wake, { passive: true });
    window.addEventListener("pointermove", onMove, { passive: true });
    return () => {
      clearTimeout(timer);
      for (const sign of SIGNS_OF_LIFE) window.removeEventListener(sign, wake);
      window.removeEventListener("pointermove", onMove);
    };
  }, [mood]);

  return [mood, setMood] as const;
}
