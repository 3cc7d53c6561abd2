/*
 * Shows one customer to win back, with ways to send the prepared message and to record that it was
 * sent. The message is built once and serves both the WhatsApp link and the copy button. Sending
 * and recording are separate steps: neither the link nor the copy button marks the customer.
 */
import { useState } from "react";
import { formatTakaRounded } from "../../../lib/money";
import { whatsappLink } from "../../../lib/phone";
import { inEnglish } from "../../../lib/sentence";
import { timeAgo } from "../../../lib/time-text";
import { useCopied } from "../../../lib/use-copied";
import { type WinbackCandidate, winbackMessage } from "../../../staff/customers/winback";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { ActionLink } from "../../../staff/kit/ActionLink";
import { Problem } from "../../../widgets/FormError";
import { FAILED, markWinbackMessaged } from "./live-winback";

type WinbackRowProps = {
  customer: WinbackCandidate;
  now: number;
  /** False for members who may only view. */
  canMark: boolean;
};

/** A customer to win back, with a prepared message. */
export function WinbackRow({ customer, now, canMark }: WinbackRowProps) {
  const { key, name, phone, daysSince, lastItem, paidOrders, spendBdt, messagedMs } = customer;
  const { copied, copy } = useCopied();
  // Shared by copying and marking, so the latest action decides what is shown, and a success
  // clears the other's failure.
  const [problem, setProblem] = useState("");
  const message = winbackMessage(customer);
  // Has no value when there is no usable phone; the row then points to the chat, and the text can
  // still be copied.
  const link = whatsappLink(phone, message);
  // The last fact is left out for a customer who was never messaged. With 3 paid orders and a
  // recent message, the line reads "3 paid", the amount spent, then "messaged" with its age.
  const facts = [
    `${paidOrders} paid`,
    formatTakaRounded(spendBdt),
    ...(messagedMs ? [`messaged ${timeAgo(messagedMs, now)}`] : []),
  ];

  async function copyText() {
    setProblem((await copy(message)) ? "" : FAILED);
  }

  // Success changes nothing in the row but the failure text. The row moves when the page gets a
  // new list, which the stored mark brings about through useLatestWinback.
  async function mark() {
    const answer = await markWinbackMessaged(key);
    setProblem(answer.ok ? "" : inEnglish(answer.reason));
  }

  return (
    <article className="flex flex-wrap items-center gap-x-6 gap-y-3 rounded-2xl border border-line bg-white p-4">
      <div className="wrap-anywhere min-w-0 flex-1 basis-72">
        <p>
          <b className="text-console-heading">{name || "No name saved"}</b> · {phone || "no phone"}
        </p>
        <p>
          Last order {daysSince} days ago: {lastItem || "—"}
        </p>
        <p className="text-console-muted tabular-nums">{facts.join(" · ")}</p>
        <Problem text={problem} />
      </div>
      <div className="flex flex-wrap items-center gap-2">
        {link ? (
          <ActionLink to={link}>WhatsApp</ActionLink>
        ) : (
          <span className="text-console-muted">No phone — use the chat</span>
        )}
        <ActionButton onClick={copyText}>{copied ? "Copied ✓" : "Copy text"}</ActionButton>
        {canMark && (
          <ActionButton primary busyText="Saving…" onClick={mark}>
            Messaged
          </ActionButton>
        )}
      </div>
    </article>
  );
}
