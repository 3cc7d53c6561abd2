import {
  createUserWithEmailAndPassword,
  sendPasswordResetEmail,
  signInWithEmailAndPassword,
  type User,
  updateProfile,
} from "firebase/auth";
import {
  doc,
  runTransaction,
  serverTimestamp,
  type Timestamp,
  updateDoc,
} from "firebase/firestore";
import { trackEvent } from "../base/track-event";
import { MINUTE_MS, SECOND_MS } from "../lib/time";
import { auth, db } from "../platform/handles";
import { useLiveDocument } from "../platform/live";
import { signInWithGoogle } from "./google-sign-in";

/** A person's marketplace profile, `v4Users/{uid}`. */
export type UserProfile = {
  uid: string;
  email: string | null;
  fullName: string;
  phone: string;
  whatsapp: string;
  address: string;
  /** Set by staff, with the role, when they approve the seller application. */
  isSellerApproved: boolean;
  role: "customer" | "seller";
  sellerApplicationStatus: "none" | "pending" | "approved" | "rejected";
  sellerApplicationNote?: string;
  marketingOptIn?: boolean;
  createdAt: Timestamp | null;
  updatedAt: Timestamp | null;
};

/** The fields that people change themselves. */
const OWN_FIELDS = ["fullName", "phone", "whatsapp", "address", "marketingOptIn"] as const;

export type ProfileChanges = Partial<Pick<UserProfile, (typeof OWN_FIELDS)[number]>>;

/** `error` is a sentence for the visitor; there is none after they cancelled. */
export type AuthResult = { ok: true } | { ok: false; error?: string };

const ERROR_SENTENCES: Partial<Record<string, string>> = {
  "auth/invalid-email": "Enter a valid email address.",
  "auth/user-not-found": "Incorrect email or password.",
  "auth/invalid-credential": "Incorrect email or password.",
  "auth/wrong-password": "Incorrect email or password.",
  "auth/too-many-requests": "Too many attempts — please wait a moment and try again.",
  "auth/email-already-in-use": "An account already exists with this email. Try signing in instead.",
  "auth/weak-password": "Choose a password with at least 6 characters.",
  "auth/network-request-failed": "Network error — check your connection and try again.",
  "auth/app-update-required":
    "Please update the Zemora app to sign in with Google, or sign in with email.",
};

export const authErrorMessage = (code?: string): string =>
  ERROR_SENTENCES[code ?? ""] ?? "Something went wrong. Please try again.";

const refusal = (error: unknown): AuthResult => ({
  ok: false,
  error: authErrorMessage((error as { code?: string } | null)?.code),
});

export const signInWithEmail = (email: string, password: string): Promise<AuthResult> =>
  signInWithEmailAndPassword(auth, email.trim(), password).then(() => ({ ok: true }), refusal);

export const sendPasswordReset = (email: string): Promise<AuthResult> =>
  sendPasswordResetEmail(auth, email.trim()).then(() => ({ ok: true }), refusal);

export async function registerWithEmail({
  email,
  password,
  ...person
}: {
  email: string;
  password: string;
  fullName: string;
  phone: string;
}): Promise<AuthResult> {
  try {
    const { user } = await createUserWithEmailAndPassword(auth, email.trim(), password);
    await introduce(user, person);
    trackEvent({ name: "sign_up", method: "email" });
    return { ok: true };
  } catch (error) {
    return refusal(error);
  }
}

export async function continueWithGoogle(): Promise<AuthResult> {
  try {
    const user = await signInWithGoogle();
    await introduce(user);
    const { creationTime, lastSignInTime } = user.metadata;
    if (creationTime && creationTime === lastSignInTime) {
      trackEvent({ name: "sign_up", method: "google" });
    }
    return { ok: true };
  } catch (error) {
    return wasCancelled(error) ? { ok: false } : refusal(error);
  }
}

function wasCancelled(error: unknown): boolean {
  const { code, message } = (error ?? {}) as { code?: string; message?: string };
  return code === "auth/popup-closed-by-user" || /cancel/i.test(message ?? "");
}

type Introduction = { fullName?: string; phone?: string };

/**
 * Writes down who has just signed in. The account exists by now, so a failure here is no failed
 * sign-in: it is tried again in the background.
 */
async function introduce(user: User, person: Introduction = {}, pause = SECOND_MS) {
  try {
    if (person.fullName) await updateProfile(user, { displayName: person.fullName });
    await ensureV4UserProfile(user, person);
  } catch (error) {
    console.error("[v4 auth] the new profile could not be saved:", error);
    if (pause < MINUTE_MS) setTimeout(() => introduce(user, person, pause * 4), pause);
  }
}

/** Creates the profile when there is none, and otherwise changes nothing. */
export async function ensureV4UserProfile(user: User, person: Introduction = {}): Promise<void> {
  const profile = doc(db, "v4Users", user.uid);
  await runTransaction(db, async (transaction) => {
    if ((await transaction.get(profile)).exists()) return;
    transaction.set(profile, {
      uid: user.uid,
      email: user.email,
      fullName: person.fullName || user.displayName || "",
      phone: person.phone ?? "",
      whatsapp: "",
      address: "",
      isSellerApproved: false,
      role: "customer",
      sellerApplicationStatus: "none",
      createdAt: serverTimestamp(),
      updatedAt: serverTimestamp(),
    });
  });
}

export async function updateV4UserProfile(
  user: User,
  changes: ProfileChanges,
): Promise<{ ok: true } | { ok: false; reason: string }> {
  const own = OWN_FIELDS.filter((field) => changes[field] !== undefined);
  try {
    await ensureV4UserProfile(user);
    await updateDoc(doc(db, "v4Users", user.uid), {
      ...Object.fromEntries(own.map((field) => [field, changes[field]])),
      updatedAt: serverTimestamp(),
    });
    return { ok: true };
  } catch (error) {
    console.error("[v4 auth] updateV4UserProfile failed:", error);
    return { ok: false, reason: "Could not save your changes. Refresh and try again." };
  }
}

/** The profile, live; null without a user, without a record, and after a failed read. */
export function useV4UserProfile(uid: string | null): {
  profile: UserProfile | null;
  loading: boolean;
} {
  const { value, loading } = useLiveDocument(
    uid && doc(db, "v4Users", uid),
    (document) => document.data() as UserProfile,
    { tag: "[v4 auth] useV4UserProfile failed:" },
  );
  return { profile: value, loading };
}
