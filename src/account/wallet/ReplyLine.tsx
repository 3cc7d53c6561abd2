/*
 * Shows the result of an attempt, or nothing for null; screen readers announce a failure at once
 * as an alert and a success politely as a status.
 */
import { useLang } from "../../base/lang";
import type { Sentence } from "../../lib/sentence";

/** The result of the last attempt. */
export type WalletReply = { ok: boolean; text: Sentence };

export function ReplyLine({ reply }: { reply: WalletReply | null }) {
  const { say } = useLang();
  if (!reply) return null;
  return (
    <p
      role={reply.ok ? "status" : "alert"}
      className={`font-semibold text-sm ${reply.ok ? "text-wallet-green" : "text-wallet-red"}`}
    >
      {say(reply.text)}
    </p>
  );
}
