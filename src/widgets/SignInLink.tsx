import { Link, type LinkProps } from "react-router";
import { type PendingAction, useSignIn } from "../base/history-state";
import { accountPaths, registerPath, signInPath } from "../base/paths";

type SignInLinkProps = Omit<LinkProps, "to" | "state" | "replace" | "onClick"> & {
  /** Where to go after signing in; by default back to this page. */
  to?: string;
  /** Opens the registration page instead. */
  register?: boolean;
  /** The action that the page finishes after signing in. */
  pendingAction?: PendingAction;
};

/** A link to the sign-in page that brings people back afterwards. */
export function SignInLink({ to, register = false, pendingAction, ...link }: SignInLinkProps) {
  const signIn = useSignIn();
  const addressFor = register ? registerPath : signInPath;
  const address = to === undefined ? accountPaths.signIn : addressFor(to);
  return (
    <Link
      {...link}
      to={address}
      onClick={(event) => {
        // A new tab has no history, so the return path must be in the address: let the browser
        // open the link.
        if (event.ctrlKey || event.metaKey || event.shiftKey || event.altKey) return;
        event.preventDefault();
        signIn({ to, at: address, ...(pendingAction && { pendingAction }) });
      }}
    />
  );
}
