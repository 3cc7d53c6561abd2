import { useEffect, useState } from "react";
import { useStore } from "../lib/hooks";
import { createStore } from "../lib/store";
import { HOUR_MS, SECOND_MS } from "../lib/time";
import { callOperation } from "../platform/operations";

/**
 * The difference between the back end's clock, which closes the lots, and this device's clock.
 */
const lead = createStore(0);

const MOST_TRIES = 3;
const QUICK_MS = 400;

let isAskedFor = false;

/** Uses the fastest of several answers, which is the most accurate. */
async function readLead(): Promise<void> {
  let quickest = Number.POSITIVE_INFINITY;
  for (let tries = 0; tries < MOST_TRIES && quickest > QUICK_MS; tries++) {
    const sentAt = Date.now();
    const answer = await callOperation("auctionClock", {}, { fallback: "" });
    const took = Date.now() - sentAt;
    if (!answer.ok || took >= quickest) continue;
    quickest = took;
    lead.set(Math.round(answer.data.nowMs - sentAt - took / 2));
  }
  isAskedFor = quickest < Number.POSITIVE_INFINITY;
}

const CALM_STEP_MS = 30 * SECOND_MS;

const stepFor = (left: number): number => (left > 0 && left <= HOUR_MS ? SECOND_MS : CALM_STEP_MS);

/**
 * The back end's current time, at which lots close. Updates every half minute, and every second
 * in the hour before `closesAt`. The updates are aligned with `closesAt`, so that the countdown
 * ends on every screen at the same time.
 */
export function useAuctionNow(closesAt = 0): number {
  const ahead = useStore(lead);
  const [now, setNow] = useState(Date.now);

  useEffect(() => {
    if (isAskedFor) return;
    isAskedFor = true;
    readLead();
  }, []);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const tick = () => {
      clearTimeout(timer);
      const time = Date.now();
      setNow(time);
      const left = closesAt - time - ahead;
      const step = stepFor(left);
      const rest = left % step;
      timer = setTimeout(tick, rest > 0 ? rest : rest + step);
    };
    tick();
    // Timers stop while a phone sleeps.
    document.addEventListener("visibilitychange", tick);
    return () => {
      clearTimeout(timer);
      document.removeEventListener("visibilitychange", tick);
    };
  }, [closesAt, ahead]);

  return now + ahead;
}
