import { browserPopupRedirectResolver, getRedirectResult, type User } from "firebase/auth";
import { auth } from "../platform/handles";

/**
 * Completes a sign-in that was redirected to the provider's page. Returns the user, or null when
 * there was none.
 */
export async function completeRedirectSignIn(): Promise<User | null> {
  try {
    return (await getRedirectResult(auth, browserPopupRedirectResolver))?.user ?? null;
  } catch (error) {
    console.error("Redirect result error:", error);
    return null;
  }
}
