import type { User } from "firebase/auth";
import { messageOf, type Result, refuse } from "../../../lib/result";
import { sendToExtension } from "../../../platform/staff-extension";
import { staffAccessOf } from "../../../staff/staff-access";

/** Reason for an account outside the team. */
export const NOT_STAFF = "not-staff";

/**
 * Passes a member's sign-in to the browser extension, which then acts in the member's name. Never
 * passes on or stores anything of another account.
 */
export async function connectExtension(user: User): Promise<Result> {
  try {
    if ((await staffAccessOf(user)) === "none") {
      return refuse(`${user.email} is not an active Zemora admin account.`, NOT_STAFF);
    }
  } catch {
    return refuse("We could not check your team account. Check your connection and try again.");
  }

  let idToken: string;
  try {
    idToken = await user.getIdToken(true);
  } catch (error) {
    return refuse(messageOf(error) || "Could not read your sign-in token.");
  }

  const { ok, error } = await sendToExtension({
    type: "ZEMORA_EXT_AUTH",
    idToken,
    refreshToken: user.refreshToken,
    profile: { uid: user.uid, name: user.displayName ?? "", email: user.email ?? "" },
  });
  if (ok) return { ok, data: undefined };
  return refuse(
    error ||
      "The Zemora extension didn’t accept the sign-in. Make sure it’s installed and enabled, then try again.",
  );
}
