import { signOut } from "firebase/auth";
import { useNavigate } from "react-router";
import { sitePaths } from "../base/paths";
import { auth } from "../platform/handles";

/** Signs out and opens the home page, even if signing out fails. */
export function useSignOut(): () => Promise<void> {
  const navigate = useNavigate();
  return async () => {
    try {
      await signOut(auth);
    } catch (error) {
      console.error("[account] signing out failed:", error);
    }
    navigate(sitePaths.home);
  };
}
