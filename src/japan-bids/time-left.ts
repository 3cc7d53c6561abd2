import type { Sentence } from "../lib/sentence";
import { DAY_MS, HOUR_MS, MINUTE_MS } from "../lib/time";

/** The time until a lot ends, such as "1d 1h left", "3h 5m left" or "5m left". */
export function bidTimeLeft(endsAtMs: number, now: number): Sentence {
  const left = endsAtMs - now;
  if (left < 1_000) return { en: "Ended", bn: "শেষ" };
  const days = Math.floor(left / DAY_MS);
  const hours = Math.floor((left % DAY_MS) / HOUR_MS);
  const minutes = Math.floor((left % HOUR_MS) / MINUTE_MS);
  if (days > 0) return { en: `${days}d ${hours}h left`, bn: `${days} দিন ${hours} ঘণ্টা বাকি` };
  return hours > 0
    ? { en: `${hours}h ${minutes}m left`, bn: `${hours} ঘণ্টা ${minutes} মিনিট বাকি` }
    : { en: `${minutes}m left`, bn: `${minutes} মিনিট বাকি` };
}
