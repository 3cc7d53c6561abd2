/*
 * Signs addresses up for offers and takes them off again through two named operations. Both
 * functions check their input first, so an unusable address costs no call, and both mark the call
 * as repeatable. Signing up returns a result with a message in two languages, while unsubscribing
 * reduces the outcome to a boolean.
 */
import { type Result, refuse } from "../lib/result";
import { callOperation } from "../platform/operations";
import type { SubscriptionSource } from "./operations";
import { subscriberId } from "./subscriber-id";
import type { StoppableLetters } from "./unsubscribe-links";

const tryAgain = {
  en: "Could not sign you up. Please try again.",
  bn: "সাবস্ক্রাইব করা যায়নি। আবার চেষ্টা করুন।",
};

/** Subscribes an address to offers by e-mail. */
export async function subscribeToNewsletter(
  email: string,
  source: SubscriptionSource,
): Promise<Result> {
  // An address for which no id can be formed counts as invalid.
  if (!subscriberId(email)) {
    return refuse({ en: "Enter a valid email address.", bn: "সঠিক ইমেইল ঠিকানা দিন।" });
  }
  return callOperation(
    "subscribeToNewsletter",
    { email, source },
    { fallback: tryAgain, tag: "[subscribers] subscribe failed:", isRepeatable: true },
  );
}

/** Unsubscribes an address with the data of a letter's link. Returns whether that succeeded. */
export async function unsubscribeFromNewsletter(
  email: string,
  token: string,
  letters: StoppableLetters = "offers",
): Promise<boolean> {
  // An empty token, as from a truncated link, fails here without a call.
  if (!subscriberId(email) || !token) return false;
  const { ok } = await callOperation(
    "unsubscribeFromNewsletter",
    { email, token, letters },
    { fallback: "", tag: "[subscribers] unsubscribe failed:", isRepeatable: true },
  );
  return ok;
}
