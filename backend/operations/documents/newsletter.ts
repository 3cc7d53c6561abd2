import { randomBytes } from "node:crypto";
import type { DocumentOperations } from "../../../src/documents/operations";
import { subscriberId } from "../../../src/documents/subscriber-id";
import { unsubscribePath } from "../../../src/documents/unsubscribe-links";
import { asText } from "../../../src/lib/records";
import { HOUR_MS } from "../../../src/lib/time";
import { reject } from "../../errors";
import { type Plain, Time } from "../../platform/values";
import { createRateLimit } from "../../rate-limits";
import type { Batch, Store, StoredChange } from "../../store";
import type { Handlers } from "../handlers";

const SOURCES = ["newsletter", "checkout"];

const pathOf = (email: unknown): string => {
  const id = subscriberId(asText(email));
  if (!id)
    reject("invalid-argument", { en: "Enter a valid email address.", bn: "সঠিক ইমেইল ঠিকানা দিন।" });
  return `subscribers/${id}`;
};

const subscriptions = createRateLimit(20, HOUR_MS);

/** The token never changes, so that the link in older letters still works. */
const tokenOf = (subscriber: Plain | null): string =>
  asText(subscriber?.unsubscribeToken) || randomBytes(16).toString("hex");

/**
 * The path by which an address stops letters about the steps of its orders; null when it has done
 * so.
 */
export function stepLettersPath(store: Store, email: string): string | null {
  const id = subscriberId(email);
  if (!id) return null;
  const path = `subscribers/${id}`;
  const subscriber = store.get(path);
  if (subscriber?.stepLetters === false) return null;
  const token = tokenOf(subscriber);
  if (!subscriber) {
    const fields = { email, marketingConsent: false, unsubscribeToken: token };
    store.write((batch) => batch.set(path, fields));
  }
  return unsubscribePath({ email, token }, "steps");
}

function subscribe(batch: Batch, path: string, email: string, source: string, now: number): void {
  const before = batch.get(path);
  batch.set(path, {
    ...before,
    email,
    marketingConsent: true,
    consentDate: new Time(now),
    source,
    unsubscribeToken: tokenOf(before),
    unsubscribedAt: null,
    stepLetters: true,
  });
}

const unsubscribe = (batch: Batch, path: string, now: number): void =>
  batch.update(path, { marketingConsent: false, unsubscribedAt: new Time(now) });

/** Shows the same choice in the settings of accounts with this address. */
function updateProfiles(
  batch: Batch,
  { find }: Store,
  path: string,
  marketingOptIn: boolean,
): void {
  const email = path.slice("subscribers/".length);
  const own = find({ collection: "v4Users", where: [{ field: "email", op: "==", value: email }] });
  for (const profile of own) batch.update(profile.path, { marketingOptIn });
}

/** Updates the subscription when users change their choice in the account settings. */
export function updateSubscription({ before, data }: StoredChange, store: Store): void {
  const email = asText(data.email);
  const id = subscriberId(email);
  const agrees = data.marketingOptIn === true;
  if (!id || (before?.marketingOptIn === true) === agrees) return;
  const path = `subscribers/${id}`;
  if ((store.get(path)?.marketingConsent === true) === agrees) return;
  const now = Date.now();
  store.write((batch) =>
    agrees ? subscribe(batch, path, email, "profile", now) : unsubscribe(batch, path, now),
  );
}

/** Copies an earlier subscription of the address to a new account. */
export function copySubscriptionToProfile({ path, data }: StoredChange, store: Store): void {
  const id = subscriberId(asText(data.email));
  if (!id || store.get(`subscribers/${id}`)?.marketingConsent !== true) return;
  store.write((batch) => batch.update(path, { marketingOptIn: true }));
}

/**
 * Newsletter subscriptions. Anyone may subscribe an address, but unsubscribing needs the token
 * from a letter to it. The server creates that token, and browsers can't access these records.
 */
export const newsletterOperations: Pick<
  Handlers<DocumentOperations>,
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
      subscribe(batch, path, email.trim(), source, now);
      updateProfiles(batch, store, path, true);
    });
  },

  unsubscribeFromNewsletter({ email, token, letters }, { store, now }) {
    const path = pathOf(email);
    store.write((batch) => {
      const stored = batch.get(path)?.unsubscribeToken;
      if (!token || stored !== token) {
        reject("permission-denied", {
          en: "This unsubscribe link is invalid or already used.",
          bn: "এই লিংকটি ঠিক নেই, অথবা আগেই ব্যবহার হয়েছে।",
        });
      }
      if (letters === "steps") {
        batch.update(path, { stepLetters: false });
        return;
      }
      unsubscribe(batch, path, now);
      updateProfiles(batch, store, path, false);
    });
  },
};
