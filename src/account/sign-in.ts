import {
  createUserWithEmailAndPassword,
  sendPasswordResetEmail,
  signInWithEmailAndPassword,
  type User,
  updateProfile,
} from "firebase/auth";
import { pageLanguage } from "../base/lang";
import { trackEvent } from "../base/track-event";
import { DONE, type Refusal, type Result, refuse } from "../lib/result";
import type { Sentence } from "../lib/sentence";
import { MINUTE_MS, SECOND_MS } from "../lib/time";
import { deleteDraft, readDraft, readLeftDraft, saveDraft } from "../platform/drafts";
import { auth } from "../platform/handles";
import { ensureV4UserProfile, type RegistrationDetails } from "./change-profile";
import { signInWithGoogle } from "./google-sign-in";

const WRONG_PASSWORD = {
  en: "Incorrect email or password.",
  bn: "ইমেইল বা পাসওয়ার্ড ঠিক হয়নি।",
};

const ERROR_SENTENCES: Partial<Record<string, Sentence>> = {
  "auth/invalid-email": { en: "Enter a valid email address.", bn: "সঠিক ইমেইল ঠিকানা লিখুন।" },
  "auth/user-not-found": WRONG_PASSWORD,
  "auth/invalid-credential": WRONG_PASSWORD,
  "auth/wrong-password": WRONG_PASSWORD,
  "auth/too-many-requests": {
    en: "Too many attempts — please wait a moment and try again.",
    bn: "অল্প সময়ে অনেকবার চেষ্টা হয়েছে। একটু পরে আবার চেষ্টা করুন।",
  },
  "auth/email-already-in-use": {
    en: "An account already exists with this email. Try signing in instead.",
    bn: "এই ইমেইলে আগে থেকেই একটি অ্যাকাউন্ট আছে। সেটি দিয়ে সাইন ইন করুন।",
  },
  "auth/weak-password": {
    en: "Choose a password with at least 6 characters.",
    bn: "অন্তত ৬ অক্ষরের পাসওয়ার্ড দিন।",
  },
  "auth/network-request-failed": {
    en: "Network error — check your connection and try again.",
    bn: "ইন্টারনেট সংযোগে সমস্যা হয়েছে। সংযোগ দেখে আবার চেষ্টা করুন।",
  },
  "auth/app-update-required": {
    en: "Please update the Zemora app to sign in with Google, or sign in with email.",
    bn: "Google দিয়ে সাইন ইন করতে Zemora অ্যাপটি আপডেট করুন, অথবা ইমেইল দিয়ে সাইন ইন করুন।",
  },
};

const authErrorMessage = (code?: string): Sentence =>
  ERROR_SENTENCES[code ?? ""] ?? {
    en: "Something went wrong. Please try again.",
    bn: "দুঃখিত, একটা সমস্যা হয়েছে। আবার চেষ্টা করুন।",
  };

function refusal(error: unknown): Refusal {
  const { code } = (error ?? {}) as { code?: string };
  return refuse(authErrorMessage(code), code);
}

export const signInWithEmail = (email: string, password: string): Promise<Result> =>
  signInWithEmailAndPassword(auth, email.trim(), password).then(() => DONE, refusal);

/** Unknown addresses get the same answer, so that nobody can find out who has an account. */
export function sendPasswordReset(email: string): Promise<Result> {
  auth.languageCode = pageLanguage();
  return sendPasswordResetEmail(auth, email.trim()).then(
    () => DONE,
    (error) => (error.code === "auth/user-not-found" ? DONE : refusal(error)),
  );
}

/** The email address of a registration that got no answer. */
let unanswered = "";

/**
 * If the first attempt got no answer, it may have created the account anyway; the next one then
 * signs in to it.
 */
async function createAccount(address: string, password: string): Promise<User> {
  try {
    return (await createUserWithEmailAndPassword(auth, address, password)).user;
  } catch (error) {
    const { code } = error as { code?: string };
    if (code === "auth/network-request-failed") unanswered = address;
    if (code !== "auth/email-already-in-use" || address !== unanswered) throw error;
    const { user } = await signInWithEmailAndPassword(auth, address, password).catch((failed) => {
      throw failed.code === "auth/network-request-failed" ? failed : error;
    });
    return user;
  }
}

export async function registerWithEmail({
  email,
  password,
  ...person
}: {
  email: string;
  password: string;
  fullName: string;
  phone: string;
}): Promise<Result> {
  try {
    saveDraft(NEW_PROFILE, person);
    const user = await createAccount(email.trim(), password);
    await introduce(user, person);
    trackEvent({ name: "sign_up", method: "email" });
    return DONE;
  } catch (error) {
    return refusal(error);
  }
}

/** Closing Google's window isn't an error, so there is no message. */
export async function continueWithGoogle(): Promise<Result> {
  try {
    const user = await signInWithGoogle();
    await introduce(user);
    const { creationTime, lastSignInTime } = user.metadata;
    if (creationTime && creationTime === lastSignInTime) {
      trackEvent({ name: "sign_up", method: "google" });
    }
    return DONE;
  } catch (error) {
    return wasCancelled(error) ? refuse("") : refusal(error);
  }
}

function wasCancelled(error: unknown): boolean {
  const { code, message } = (error ?? {}) as { code?: string; message?: string };
  return code === "auth/popup-closed-by-user" || /cancel/i.test(message ?? "");
}

/** The draft with a new user's details, until the profile is stored. */
const NEW_PROFILE = "new profile";

/** The user whose profile this page stores. */
let newcomer = "";

/**
 * Stores the new user's details. The account already exists, so errors don't stop the sign-in; it
 * tries again in the background.
 */
async function introduce(user: User, person: RegistrationDetails = {}, pause = SECOND_MS) {
  newcomer = user.uid;
  saveDraft(NEW_PROFILE, person);
  try {
    if (person.fullName) await updateProfile(user, { displayName: person.fullName });
    await ensureV4UserProfile(user, person);
    deleteDraft(NEW_PROFILE);
  } catch (error) {
    console.error("[v4 auth] the new profile could not be saved:", error);
    if (pause < MINUTE_MS) setTimeout(() => introduce(user, person, pause * 4), pause);
  }
}

/** Stores the profile of a user whose page was closed or reloaded before it was stored. */
export async function finishRegistration(user: User): Promise<void> {
  if (newcomer === user.uid) return;
  const person = readDraft(NEW_PROFILE) ?? (await readLeftDraft(NEW_PROFILE));
  if (person) await introduce(user, person);
}
