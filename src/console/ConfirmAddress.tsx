import { sendEmailVerification, type User } from "firebase/auth";
import { useState } from "react";
import { ActionButton } from "../app/staff-kit/ActionButton";

export type LetterState = "sent" | "failed" | "unsent";

/** The platform's letter by which somebody proves to own their address; its link leads on to the console. */
export const sendConfirmationLetter = (user: User): Promise<LetterState> =>
  sendEmailVerification(user, { url: `${location.origin}/admin` }).then(
    () => "sent",
    (error) => {
      console.error("[invite] the confirmation letter could not be sent:", error);
      return "failed";
    },
  );

type ConfirmAddressProps = { user: User; letter?: LetterState };

/** For a new password account: the console opens to confirmed addresses only. */
export function ConfirmAddress({ user, letter = "unsent" }: ConfirmAddressProps) {
  const [state, setState] = useState(letter);
  const texts: Record<LetterState, string> = {
    sent: `One more step: we sent a letter to ${user.email}. Open its link to confirm your address, then go to the admin panel.`,
    failed: "The letter to confirm your address could not be sent. Try again in a minute.",
    unsent: `The admin panel opens once ${user.email} is confirmed.`,
  };
  return (
    <div className="space-y-3 rounded-card border border-line bg-alt p-4 text-sm">
      <p role="status">{texts[state]}</p>
      <ActionButton
        busyText="Sending…"
        onClick={async () => setState(await sendConfirmationLetter(user))}
      >
        {state === "sent" ? "Send it again" : "Send the letter"}
      </ActionButton>
    </div>
  );
}
