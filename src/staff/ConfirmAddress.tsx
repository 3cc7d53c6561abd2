import { sendEmailVerification, type User } from "firebase/auth";
import { useState } from "react";
import { useNavigate } from "react-router";
import { consolePaths } from "../base/paths";
import { ActionButton } from "./kit/ActionButton";

export type LetterState = "sent" | "failed";

/** The platform's letter by which people prove to own their address. Its link leads on to the console. */
export const sendConfirmationLetter = (user: User): Promise<LetterState> =>
  sendEmailVerification(user, { url: location.origin + consolePaths.home }).then(
    () => "sent",
    (error) => {
      console.error("[invite] the confirmation letter could not be sent:", error);
      return "failed";
    },
  );

type State = LetterState | "unsent" | "waiting" | "unknown";

type ConfirmAddressProps = { user: User; start: State };

/** The way in for a new password account: the console opens to confirmed addresses only. */
export function ConfirmAddress({ user, start }: ConfirmAddressProps) {
  const navigate = useNavigate();
  const [state, setState] = useState(start);
  const texts: Record<State, string> = {
    unsent: `You are on the team. The console opens once you confirm ${user.email}, with a link that we send there.`,
    sent: `One more step: we sent a letter to ${user.email}. Open its link to confirm your address.`,
    failed: "The letter to confirm your address could not be sent. Try again in a minute.",
    waiting: `${user.email} is not confirmed yet. Open the link in the letter that we sent there.`,
    unknown: "We could not check your address. Check your connection and try again.",
  };

  async function enter() {
    try {
      await user.reload();
    } catch {
      return setState("unknown");
    }
    if (user.emailVerified) navigate(consolePaths.home);
    else setState("waiting");
  }

  return (
    <div className="space-y-4 rounded-card border border-line bg-alt p-4 text-console-text text-sm">
      <p role="status">{texts[state]}</p>
      <div className="flex flex-wrap gap-2">
        <ActionButton primary onClick={enter}>
          Go to Admin Panel
        </ActionButton>
        <ActionButton
          busyText="Sending…"
          onClick={async () => setState(await sendConfirmationLetter(user))}
        >
          {state === "unsent" ? "Send the letter" : "Send the letter again"}
        </ActionButton>
      </div>
    </div>
  );
}
