import { sendEmailVerification, type User } from "firebase/auth";

/**
 * Whether somebody has proved to own their address, perhaps since this page was loaded. A token from
 * before opens none of the staff's records, so another one takes its place.
 */
export async function hasConfirmedAddress(user: User): Promise<boolean> {
  if (!user.emailVerified) await user.reload();
  if (!user.emailVerified) return false;
  const { claims } = await user.getIdTokenResult();
  if (!claims.email_verified) await user.getIdToken(true);
  return true;
}

export type LetterState = "sent" | "failed";

/** The platform's letter by which people prove to own their address. Its link leads on to a page. */
export const sendConfirmationLetter = (user: User, path: string): Promise<LetterState> =>
  sendEmailVerification(user, { url: location.origin + path }).then(
    () => "sent",
    (error) => {
      console.error("[account] the confirmation letter could not be sent:", error);
      return "failed";
    },
  );
