/*
 * Shows one status text and two buttons, all driven by a single state. The first button checks the
 * address and either hands over to the caller or says why not; the second sends a letter and takes
 * its outcome as the new state.
 */
import type { User } from "firebase/auth";
import { useState } from "react";
import {
  hasConfirmedAddress,
  type LetterState,
  sendConfirmationLetter,
} from "../account/confirmed-address";
import { ActionButton } from "./kit/ActionButton";

/**
 * Besides the outcomes of sending, there is "unsent" before a first letter, "waiting" after a
 * check that found no confirmation, and "unknown" after a check that failed.
 */
type State = LetterState | "unsent" | "waiting" | "unknown";

type ConfirmAddressProps = {
  user: User;
  start: State;
  /** Address of the page that the link in the letter opens. */
  path: string;
  /** What the user can open once the address is confirmed. */
  next: string;
  onConfirmed: () => void;
};

/** Members have to confirm the e-mail address that they were invited by. */
export function ConfirmAddress({ user, start, path, next, onConfirmed }: ConfirmAddressProps) {
  // The prop sets the first state; a later change of it has no effect.
  const [state, setState] = useState(start);
  // The Record type makes the compiler demand a text for a newly added state.
  const texts: Record<State, string> = {
    unsent: `You are on the team. The console opens once you confirm ${user.email}, with a link that we send there.`,
    sent: `One more step: we sent a letter to ${user.email}. Open its link to confirm your address.`,
    failed: "The letter to confirm your address could not be sent. Try again in a minute.",
    waiting: `${user.email} is not confirmed yet. Open the link in the letter that we sent there.`,
    unknown: "We could not check your address. Check your connection and try again.",
  };

  async function enter() {
    // Null keeps a failed check apart from a plain no: true calls onConfirmed, false gives
    // "waiting" and null gives "unknown".
    const isConfirmed = await hasConfirmedAddress(user).catch(() => null);
    if (isConfirmed) onConfirmed();
    else setState(isConfirmed === null ? "unknown" : "waiting");
  }

  return (
    <div className="space-y-4 rounded-card border border-line bg-alt p-4 text-console-text text-sm">
      <p role="status">{texts[state]}</p>
      <div className="flex flex-wrap gap-2">
        <ActionButton primary onClick={enter}>
          {next}
        </ActionButton>
        <ActionButton
          busyText="Sending…"
          onClick={async () => setState(await sendConfirmationLetter(user, path))}
        >
          {state === "unsent" ? "Send the letter" : "Send the letter again"}
        </ActionButton>
      </div>
    </div>
  );
}
