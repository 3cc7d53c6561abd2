import { doc, serverTimestamp, setDoc } from "firebase/firestore";
import { attempt, type Result, refuse } from "../lib/result";
import { db } from "../platform/handles";

/** By which the link in a letter shows that it was sent to the subscriber. */
const newUnsubscribeToken = (): string =>
  Array.from(crypto.getRandomValues(new Uint8Array(16)), (byte) =>
    byte.toString(16).padStart(2, "0"),
  ).join("");

const tryAgain = {
  en: "Could not sign you up. Please try again.",
  bn: "সাবস্ক্রাইব করা যায়নি। আবার চেষ্টা করুন।",
};

/** Somebody agrees to get offers by e-mail, `subscribers/{address in small letters}`. */
export async function subscribeToNewsletter(email: string, source: string): Promise<Result> {
  const address = email.trim();
  if (!/^[^\s/]+@[^\s/]+$/.test(address)) {
    return refuse({ en: "Enter a valid email address.", bn: "সঠিক ইমেইল ঠিকানা দিন।" });
  }
  return attempt(
    () =>
      setDoc(
        doc(db, "subscribers", address.toLowerCase()),
        {
          email: address,
          marketingConsent: true,
          consentDate: serverTimestamp(),
          source,
          unsubscribeToken: newUnsubscribeToken(),
          unsubscribedAt: null,
        },
        { merge: true },
      ),
    { tag: "[subscribers] subscribe failed:", fallback: tryAgain },
  );
}
