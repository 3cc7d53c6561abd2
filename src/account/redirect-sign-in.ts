import { browserPopupRedirectResolver, getRedirectResult, type User } from "firebase/auth";
import { auth } from "../platform/handles";

/** Ends a sign-in that left the page for the provider's; answers its user, or null without one. */
export async function completeRedirectSignIn(): Promise<User | null> {
  try {
    return (await getRedirectResult(auth, browserPopupRedirectResolver))?.user ?? null;
  } catch (error) {
    console.error("Redirect result error:", error);
    return null;
  }
}
