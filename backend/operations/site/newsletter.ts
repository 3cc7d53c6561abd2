import { randomBytes } from "node:crypto";
import { asText } from "../../../src/lib/records";
import { HOUR_MS } from "../../../src/lib/time";
import type { SiteOperations } from "../../../src/site/operations";
import { subscriberId } from "../../../src/site/subscriber-id";
import { reject } from "../../errors";
import { createLimit } from "../../limits";
import { Time } from "../../platform/values";
import type { Handlers } from "../handlers";

const SOURCES = ["newsletter", "checkout"];

const pathOf = (email: unknown): string => {
  const id = subscriberId(asText(email));
  if (!id)
    reject("invalid-argument", { en: "Enter a valid email address.", bn: "সঠিক ইমেইল ঠিকানা দিন।" });
  return `subscribers/${id}`;
};

const subscriptions = createLimit(20, HOUR_MS);

/**
 * Who has agreed to get offers. Anybody may agree for an address. To withdraw takes the token that
 * only letters to that address hold, so it is made here, and no browser reads or writes these records.
 */
export const newsletterOperations: Pick<
  Handlers<SiteOperations>,
  "subscribeToNewsletter" | "unsubscribeFromNewsletter"
> = {
  subscribeToNewsletter({ email, source }, { store, address, now }) {
    const path = pathOf(email);
    if (!SOURCES.includes(source)) reject("invalid-argument", "Nobody subscribes there.");
    if (subscriptions.isReached(address, now)) {
      reject("resource-exhausted", {
        en: "Too many addresses from your network. Please try again later.",
        bn: "আপনার নেটওয়ার্ক থেকে অনেক বেশি ঠিকানা দেওয়া হয়েছে। পরে আবার চেষ্টা করুন।",
      });
    }
    subscriptions.count(address, now);
    store.write((batch) => {
      const before = batch.get(path);
      batch.set(path, {
        ...before,
        email: email.trim(),
        marketingConsent: true,
        consentDate: new Time(now),
        source,
        // Older letters hold it as well, and their way out has to go on working.
        unsubscribeToken: asText(before?.unsubscribeToken) || randomBytes(16).toString("hex"),
        unsubscribedAt: null,
      });
    });
  },

  unsubscribeFromNewsletter({ email, token }, { store, now }) {
    const path = pathOf(email);
    store.write((batch) => {
      const stored = batch.get(path)?.unsubscribeToken;
      if (!token || stored !== token) {
        reject("permission-denied", "This unsubscribe link is invalid or already used.");
      }
      batch.update(path, { marketingConsent: false, unsubscribedAt: new Time(now) });
    });
  },
};
