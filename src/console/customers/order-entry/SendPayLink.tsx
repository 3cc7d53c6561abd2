/*
 * Offers a button that sends the message for some orders into a chat thread. Success replaces the
 * button with a link back to that thread; failure keeps the button and shows the reason.
 */
import { useState } from "react";
import { Link } from "react-router";
import { consolePaths, withQuery } from "../../../base/paths";
import { sendPayLink } from "../../../chat/inbox/order-drafts";
import { inEnglish } from "../../../lib/sentence";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { Problem } from "../../../widgets/FormError";

type SendPayLinkProps = { threadId: string; orderIds: readonly string[]; message: string };

/** Sends the payment link to the conversation that the order came from. */
export function SendPayLink({ threadId, orderIds, message }: SendPayLinkProps) {
  const [isSent, setIsSent] = useState(false);
  const [problem, setProblem] = useState("");

  // Clears the last problem first, so that an old reason does not stand beside a new attempt.
  async function send() {
    setProblem("");
    const sent = await sendPayLink(threadId, orderIds, message);
    setIsSent(sent.ok);
    if (!sent.ok) setProblem(inEnglish(sent.reason));
  }

  // Once sent, the button is gone, so the same message cannot be sent twice from here.
  if (isSent) {
    return (
      <p role="status" className="font-medium text-success">
        Sent in the chat. ·{" "}
        <Link
          to={withQuery(consolePaths.inbox, { t: threadId })}
          className="underline underline-offset-2"
        >
          Back to the chat
        </Link>
      </p>
    );
  }
  // The prefix is added only to a real problem, so an empty one stays empty. It tells staff that
  // the order itself exists and need not be made again.
  return (
    <>
      <ActionButton primary onClick={send}>
        Send in this chat
      </ActionButton>
      <Problem text={problem && `Order made, message not sent: ${problem}`} />
    </>
  );
}
