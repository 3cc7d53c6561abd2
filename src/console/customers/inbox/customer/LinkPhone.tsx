/*
 * Lets staff link a conversation to a phone number, or correct one that is already linked. A
 * linked thread shows only a small button that opens the form; an unlinked one shows the form at
 * once. The number is sent to the inbox agent, and the result goes to the panel's report.
 */
import { useState } from "react";
import { callInboxAgent } from "../../../../chat/inbox/call-inbox-agent";
import { digitsOf } from "../../../../lib/phone";
import { type Report, toMessage } from "../../../../staff/kit/DeskNotice";
import { OneLineForm } from "./OneLineForm";

type LinkPhoneProps = {
  threadId: string;
  /** True if a number is known already. It can still be corrected. */
  isLinked: boolean;
  report: Report;
};

/** Links a conversation to a phone number, and so to its orders. */
export function LinkPhone({ threadId, isLinked, report }: LinkPhoneProps) {
  const [phone, setPhone] = useState("");
  // The starting value is read only on mount. The panel uses the phone key as this component's
  // key, so a newly saved number mounts it again and closes the form.
  const [isAsked, setIsAsked] = useState(!isLinked);
  if (!isAsked) {
    return (
      <button
        type="button"
        onClick={() => setIsAsked(true)}
        className="justify-self-start text-console-muted text-xs underline underline-offset-2 hover:text-console-heading pointer-coarse:min-h-11"
      >
        Wrong number?
      </button>
    );
  }
  return (
    <OneLineForm
      label="Customer phone"
      type="tel"
      placeholder="01XXXXXXXXX"
      value={phone}
      onChange={setPhone}
      isReady={digitsOf(phone).length >= 10}
      onSubmit={async () => {
        report(null);
        // The text goes out as typed, spaces included; the form itself only counts the digits.
        const saved = await callInboxAgent("thread", { threadId, phone });
        report(toMessage(saved, "Phone saved — orders will link to this chat."));
      }}
    >
      Link
    </OneLineForm>
  );
}
