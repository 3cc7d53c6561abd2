import { useState } from "react";
import { callInboxAgent } from "../../../../chat/inbox/call-inbox-agent";
import { digitsOf } from "../../../../lib/phone";
import { type Report, toMessage } from "../../../../staff/kit/DeskNotice";
import { OneLineForm } from "./OneLineForm";

/** Tells whose orders belong to a conversation. */
export function LinkPhone({ threadId, report }: { threadId: string; report: Report }) {
  const [phone, setPhone] = useState("");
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
        const saved = await callInboxAgent("thread", { threadId, phone });
        report(toMessage(saved, "Phone saved — orders will link to this chat."));
      }}
    >
      Link
    </OneLineForm>
  );
}
