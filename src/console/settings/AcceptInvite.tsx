/*
 * Shows the invite page as a small state machine, in which one Step value decides what is
 * rendered. The token from the address is checked first, and a usable invite leads to the sign-in
 * form. While that form is shown, the page listens for a signed-in user with the invited address,
 * whether that session is old or new. Such a user is accepted at once if the address is confirmed,
 * and otherwise after confirming it by letter. The invite is checked again right before accepting,
 * because it may have changed since the page was opened.
 */
import type { User } from "firebase/auth";
import { CircleCheck, TriangleAlert } from "lucide-react";
import { useEffect, useState } from "react";
import { Link, useSearchParams } from "react-router";
import {
  hasConfirmedAddress,
  type LetterState,
  sendConfirmationLetter,
} from "../../account/confirmed-address";
import { LogoMark } from "../../base/Logo";
import { useLang } from "../../base/lang";
import { PrivateHead } from "../../base/PrivateHead";
import { consolePaths, sitePaths, withQuery } from "../../base/paths";
import type { Sentence } from "../../lib/sentence";
import { subscribeAuthState } from "../../platform/session";
import { ConfirmAddress } from "../../staff/ConfirmAddress";
import { inviteRefusal, isSameAddress } from "../../staff/invite-rules";
import { acceptAdminInvite, getAdminInvite } from "../../staff/invites";
import type { AdminInvite } from "../../staff/records";
import { buttonClass } from "../../widgets/button-class";
import { InviteSignIn } from "./InviteSignIn";

/**
 * Each variant carries just the data its view needs, so a view can't be shown without it.
 * "invalid" means the invite was refused, while "error" means that checking or accepting it
 * failed.
 */
type Step =
  | { name: "loading" }
  | { name: "invalid"; text: Sentence; acceptedBy?: string | undefined }
  | { name: "sign-in"; invite: AdminInvite }
  | { name: "accepting" }
  | {
      name: "confirm";
      user: User;
      invite: AdminInvite;
      letter: LetterState;
      /**
       * Kept in the step because what follows the confirmation needs the same invite and user that
       * the step was made for.
       */
      onConfirmed: () => void;
    }
  | { name: "done" }
  | { name: "error"; text: Sentence };

/**
 * Doubles as the check inside accept, where a "sign-in" result simply means that the invite is
 * still usable.
 */
async function checkInvite(token: string): Promise<Step> {
  if (!token) return { name: "invalid", text: "Missing invite token." };
  try {
    const invite = await getAdminInvite(token);
    // A missing invite is passed in as well and has to yield a refusal; the cast below relies on
    // that.
    const text = inviteRefusal(invite, Date.now());
    // acceptedBy is passed on so that accept can tell the user's own earlier acceptance from
    // somebody else's.
    if (text) return { name: "invalid", text, acceptedBy: invite?.acceptedBy };
    return { name: "sign-in", invite: invite as AdminInvite };
  } catch (error) {
    // A failed read says nothing about the invite itself, so it becomes "error" and the visitor is
    // asked to open the link again.
    console.error("[invite] the invitation could not be read:", error);
    const text = "We could not check this invite. Check your connection and open the link again.";
    return { name: "error", text };
  }
}

/** Makes the signed-in user a member, unless the invitation has been withdrawn. */
async function accept(invite: AdminInvite, { uid }: User): Promise<Step> {
  // The invite in hand dates from when the page was opened. If it was pending then and revoked
  // while the person typed a password, this second read stops the acceptance.
  const checked = await checkInvite(invite.id);
  // The link in the confirmation letter opens this page in a second tab. The first one may have
  // accepted already.
  if (checked.name === "invalid" && checked.acceptedBy === uid) return { name: "done" };
  // Passes a refusal or a failed read on as the next step, so nothing is written in either case.
  if (checked.name !== "sign-in") return checked;
  const result = await acceptAdminInvite(invite);
  return result.ok
    ? { name: "done" }
    : { name: "error", text: result.reason || "Failed to accept invite." };
}

/**
 * The invite's id is the token, so a link built from it leads back to the same invitation.
 */
const pathOf = ({ id: token }: AdminInvite) => withQuery(consolePaths.acceptInvite, { token });

/**
 * Somebody who has only seen the link could register with the invited address, but couldn't read
 * its mail. So the address has to be confirmed first.
 */
async function enter(invite: AdminInvite, user: User, show: (step: Step) => void): Promise<Step> {
  // If the confirmation can't be determined, the address counts as unconfirmed, so a failure leads
  // to a letter and never to membership.
  if (await hasConfirmedAddress(user).catch(() => false)) return accept(invite, user);
  const letter = await sendConfirmationLetter(user, pathOf(invite));
  // Runs long after enter has returned its step, which is why enter needs show in addition to its
  // return value. It goes through accept, so the invite is read once more here too.
  const onConfirmed = () => {
    show({ name: "accepting" });
    accept(invite, user).then(show);
  };
  return { name: "confirm", user, invite, letter, onConfirmed };
}

/** The page that an invitation to the team links to. */
export function AcceptInvite() {
  const [query] = useSearchParams();
  const token = query.get("token") ?? "";
  const [step, setStep] = useState<Step>({ name: "loading" });

  useEffect(() => {
    // Belongs to one run of the effect. If the token changes from A to B while A is still being
    // read, the late answer for A is dropped and can't replace the result for B.
    let isCurrent = true;
    setStep({ name: "loading" });
    checkInvite(token).then((checked) => isCurrent && setStep(checked));
    return () => {
      isCurrent = false;
    };
  }, [token]);

  // Is null outside the sign-in step, so leaving that step makes the effect below end its
  // subscription.
  const invite = step.name === "sign-in" ? step.invite : null;
  useEffect(() => {
    if (!invite) return;
    return subscribeAuthState((user) => {
      // Anybody else who is signed in is ignored and the form stays, so they can still sign in
      // with the invited address.
      if (!user || !isSameAddress(user.email, invite.email)) return;
      // Leaving the sign-in step before the slow work begins also ends the subscription, so later
      // auth changes don't start a second acceptance.
      setStep({ name: "accepting" });
      enter(invite, user, setStep).then(setStep);
    });
  }, [invite]);

  return (
    <main className="flex min-h-dvh items-center justify-center bg-alt p-4">
      <PrivateHead title="Zemora Team Invite" />
      <div className="w-full max-w-[420px] space-y-5 rounded-card border border-line bg-white p-6 md:p-8">
        <div className="flex items-center gap-3">
          <LogoMark size={40} />
          <h1 className="text-lg">Zemora Team Invite</h1>
        </div>
        <StepView step={step} />
      </div>
    </main>
  );
}

/**
 * Has a case for every step name and therefore needs no default. Only the refused and finished
 * steps offer a link onwards.
 */
function StepView({ step }: { step: Step }) {
  switch (step.name) {
    case "loading":
      return <p role="status">Checking invite…</p>;
    case "accepting":
      return <p role="status">Accepting invite…</p>;
    case "sign-in":
      return <InviteSignIn invite={step.invite} />;
    case "confirm":
      return (
        <ConfirmAddress
          user={step.user}
          start={step.letter}
          path={pathOf(step.invite)}
          next="Accept invite"
          onConfirmed={step.onConfirmed}
        />
      );
    case "error":
      return <Warning text={step.text} />;
    case "invalid":
      return (
        <>
          <Warning text={step.text} />
          <Link to={sitePaths.home} className={buttonClass("plain")}>
            Back to Zemora
          </Link>
        </>
      );
    case "done":
      return (
        <>
          <div className="flex gap-3">
            <CircleCheck aria-hidden="true" className="shrink-0 text-success" />
            <div role="status">
              <p className="font-bold">You're in!</p>
              <p className="text-muted">You now have admin access to your assigned sections.</p>
            </div>
          </div>
          <Link to={consolePaths.home} className={`${buttonClass()} w-full`}>
            Go to Admin Panel
          </Link>
        </>
      );
  }
}

/**
 * Steps hold a Sentence, and say turns it into the displayed text only here, at render time.
 */
function Warning({ text }: { text: Sentence }) {
  const { say } = useLang();
  return (
    <p role="alert" className="flex gap-3">
      <TriangleAlert aria-hidden="true" className="shrink-0 text-live" />
      {say(text)}
    </p>
  );
}
