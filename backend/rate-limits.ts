import { createHash } from "node:crypto";
import { MINUTE_MS } from "../src/lib/time";
import { clientAddress } from "./client-address";
import { reject } from "./errors";

const MAX_KEY_LENGTH = 200;
/**
 * Clients may choose their own keys, so the number of keys is limited. The oldest are dropped
 * first.
 */
const MAX_KEYS = 100_000;

/** Clients may choose part of the key, so long keys are stored as a hash. */
const shortened = (key: string): string =>
  key.length <= MAX_KEY_LENGTH ? key : createHash("sha256").update(key).digest("base64");

/** Counts actions per key in a fixed window that starts with the first action. */
export function createRateLimit(max: number, period: number) {
  const counts = new Map<string, { since: number; count: number }>();

  const current = (key: string, now: number) => {
    const entry = counts.get(key);
    // A clock may have been set back.
    return entry && Math.abs(now - entry.since) < period ? entry : null;
  };

  return {
    isReached: (key: string, now: number): boolean =>
      (current(shortened(key), now)?.count ?? 0) >= max,

    /** Time until the window ends. */
    restOf(key: string, now: number): number {
      const entry = current(shortened(key), now);
      return entry ? entry.since + period - now : 0;
    },

    count(sentKey: string, now: number, amount = 1): void {
      const key = shortened(sentKey);
      const entry = current(key, now);
      if (entry) {
        entry.count += amount;
        return;
      }
      counts.delete(key);
      // The oldest come first.
      for (const [old, { since }] of counts) {
        if (now - since < period && counts.size < MAX_KEYS) break;
        counts.delete(old);
      }
      counts.set(key, { since: now, count: amount });
    },
  };
}

const rejectClient = () =>
  reject("resource-exhausted", {
    en: "Too much was saved from your network. Please try again later.",
    bn: "আপনার নেটওয়ার্ক থেকে অনেক বেশি তথ্য জমা হয়েছে। পরে আবার চেষ্টা করুন।",
  });

/** Limits what one client may add per window. The server's own work isn't limited. */
export function createClientRateLimit(
  max: number,
  period: number,
  refuse: () => never = rejectClient,
) {
  const added = createRateLimit(max, period);
  return (amount: number): void => {
    const client = clientAddress();
    if (!client || amount <= 0) return;
    if (added.isReached(client, Date.now())) refuse();
    added.count(client, Date.now(), amount);
  };
}

/** Counts accepted actions and refuses those above the limit. */
function createGate(max: number, period: number, refuse: () => never) {
  const passed = createRateLimit(max, period);
  return (key: string, now: number): void => {
    if (passed.isReached(key, now)) refuse();
    passed.count(key, now);
  };
}

/** More messages than this are a flood, not a conversation. */
export const createMessageRateLimit = () =>
  createGate(30, 5 * MINUTE_MS, () =>
    reject("resource-exhausted", {
      en: "That was a lot of messages. Please wait a few minutes and try again.",
      bn: "অল্প সময়ে অনেক মেসেজ এসেছে। কয়েক মিনিট পরে আবার লিখুন।",
    }),
  );

/** Limits letters that people can have sent, because each letter costs money. */
export const createLetterRateLimit = (max: number, period: number) =>
  createGate(max, period, () =>
    reject("resource-exhausted", {
      en: "Too many letters. Please try again later.",
      bn: "অনেক ইমেইল পাঠানো হয়েছে। পরে আবার চেষ্টা করুন।",
    }),
  );

/** Limits wrong tries, because a phone number is easy to guess. */
export function createGuessRateLimit() {
  const wrongTries = createRateLimit(8, 15 * MINUTE_MS);
  return {
    check(keys: string[], now: number): void {
      if (keys.some((key) => wrongTries.isReached(key, now))) {
        reject("resource-exhausted", {
          en: "Too many tries. Please wait 15 minutes and try again.",
          bn: "অল্প সময়ে অনেকবার চেষ্টা হয়েছে। ১৫ মিনিট পরে আবার চেষ্টা করুন।",
        });
      }
    },

    countWrong(keys: string[], now: number): void {
      for (const key of keys) wrongTries.count(key, now);
    },
  };
}
