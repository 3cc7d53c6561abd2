import { Link, type LinkProps } from "react-router";
import { type PendingAction, useSignIn } from "../base/history-state";
import { accountPaths, registerPath, signInPath } from "../base/paths";

type SignInLinkProps = Omit<LinkProps, "to" | "state" | "replace" | "onClick"> & {
  /** Where one goes on after signing in, unless on this page as it is. */
  to?: string;
  /** Leads to registration; the way back is the same. */
  register?: boolean;
  /** Done for whoever comes back signed in. */
  pendingAction?: PendingAction;
};

/** "Sign in, then go on with this." */
export function SignInLink({ to, register = false, pendingAction, ...link }: SignInLinkProps) {
  const signIn = useSignIn();
  const addressFor = register ? registerPath : signInPath;
  const address = to === undefined ? accountPaths.signIn : addressFor(to);
  return (
    <Link
      {...link}
      to={address}
      onClick={(event) => {
        // A tab of its own has no page to go back to but the one in the address.
        if (event.ctrlKey || event.metaKey || event.shiftKey || event.altKey) return;
        event.preventDefault();
        signIn({ to, at: address, ...(pendingAction && { pendingAction }) });
      }}
    />
  );
}
