/*
 * Tells a visitor that the page is closed to them and offers the step that may help. Signed-out
 * people get a sign-in link, and team members with an unconfirmed address get the form that sends
 * a letter. The session decides whether a member record is looked up, and that record or the owner
 * check decides whether the form appears.
 */
import { doc } from "firebase/firestore";
import { useNavigate } from "react-router";
import { PrivateHead } from "../base/PrivateHead";
import { consolePaths } from "../base/paths";
import { useLiveDocument } from "../platform/live";
import { useAuthUser } from "../platform/session";
import { SignInLink } from "../widgets/SignInLink";
import { ConfirmAddress } from "./ConfirmAddress";
import { members, toMember } from "./records";
import { isOwnerEmail } from "./rules";

/** Shown at every console address to people who aren't staff. */
export function AccessDeniedScreen() {
  const navigate = useNavigate();
  const { user, loading } = useAuthUser();
  // Null for signed-out and for confirmed users, which rules out both the record lookup and the
  // form.
  const unconfirmed = user && !user.emailVerified ? user : null;
  const member = useLiveDocument(unconfirmed && doc(members, unconfirmed.uid), toMember, {
    tag: "[staff] the own record could not be read:",
  });
  // Owners are recognised by address and need no record. Others need an active one, so a disabled
  // member sees just the denial, as does a member whose record has not arrived.
  const isOnTeam = isOwnerEmail(unconfirmed?.email) || member.value?.status === "active";
  return (
    <main className="flex min-h-dvh flex-col items-center justify-center gap-4 bg-black px-6 text-center text-white">
      <PrivateHead title="Access Denied — Zemora" />
      <h1 className="text-xl text-teal-light">Access Denied</h1>
      <p>This page is for administrators only.</p>
      {unconfirmed && isOnTeam && (
        <div className="max-w-sm text-left">
          <ConfirmAddress
            user={unconfirmed}
            start="unsent"
            path={consolePaths.home}
            next="Go to Admin Panel"
            onConfirmed={() => navigate(consolePaths.home)}
          />
        </div>
      )}
      {!user && !loading && (
        <SignInLink className="inline-flex min-h-11 items-center rounded-card bg-white px-5 font-semibold text-black">
          Sign in
        </SignInLink>
      )}
      <button
        type="button"
        onClick={() => location.assign("/")}
        className="min-h-11 rounded-card border border-white/40 px-5 font-semibold"
      >
        Return to Home
      </button>
    </main>
  );
}
