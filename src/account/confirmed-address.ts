import { sendEmailVerification, type User } from "firebase/auth";
import { pageLanguage } from "../base/lang";
import { auth } from "../platform/handles";

/**
 * Whether the user has confirmed their email address. If that happened after the page loaded, it
 * also renews the sign-in token, because staff's records can't be read with the old one.
 */
export async function hasConfirmedAddress(user: User): Promise<boolean> {
  if (!user.emailVerified) await user.reload();
  if (!user.emailVerified) return false;
  const { claims } = await user.getIdTokenResult();
  if (!claims.email_verified) await user.getIdToken(true);
  return true;
}

export type LetterState = "sent" | "failed";

/** Sends the platform's email to confirm an address. Its link then opens the page at `path`. */
export function sendConfirmationLetter(user: User, path: string): Promise<LetterState> {
  auth.languageCode = pageLanguage();
  return sendEmailVerification(user, { url: location.origin + path }).then(
    () => "sent",
    (error) => {
      console.error("[account] the confirmation letter could not be sent:", error);
      return "failed";
    },
  );
}
