import {
  createUserWithEmailAndPassword,
  sendPasswordResetEmail,
  signInWithEmailAndPassword,
  type User,
  updateProfile,
} from "firebase/auth";
import { trackEvent } from "../base/track-event";
import { DONE, type Refusal, type Result, refuse } from "../lib/result";
import { MINUTE_MS, SECOND_MS } from "../lib/time";
import { auth } from "../platform/handles";
import { ensureV4UserProfile, type Introduction } from "./change-profile";
import { signInWithGoogle } from "./google-sign-in";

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

const refusal = (error: unknown): Refusal =>
  refuse(authErrorMessage((error as { code?: string } | null)?.code));

export const signInWithEmail = (email: string, password: string): Promise<Result> =>
  signInWithEmailAndPassword(auth, email.trim(), password).then(() => DONE, refusal);

export const sendPasswordReset = (email: string): Promise<Result> =>
  sendPasswordResetEmail(auth, email.trim()).then(() => DONE, refusal);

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
    const { user } = await createUserWithEmailAndPassword(auth, email.trim(), password);
    await introduce(user, person);
    trackEvent({ name: "sign_up", method: "email" });
    return DONE;
  } catch (error) {
    return refusal(error);
  }
}

/** Whoever closes Google's window is refused without a word. */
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
