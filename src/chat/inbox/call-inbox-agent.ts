import { type Result, refuse } from "../../lib/result";
import { auth } from "../../platform/handles";
import { askWorker } from "../../platform/worker";

/** What the team asks of the worker that keeps its conversations with customers. */
type InboxAgentOperations = {
  /** `messageId` names the message, so that it is said once however often it is sent. */
  send: { threadId: string; text: string; messageId?: string };
};

export async function callInboxAgent<Name extends keyof InboxAgentOperations>(
  operation: Name,
  payload: InboxAgentOperations[Name],
): Promise<Result<Record<string, unknown>>> {
  const user = auth.currentUser;
  if (!user) return refuse("Sign in again.");
  const answer = await askWorker<Record<string, unknown>>(`/agent/${operation}`, {
    body: { ...payload, staffName: user.displayName || user.email || "" },
    signedIn: true,
  });
  if (answer.ok) return answer;
  return refuse(
    answer.status === 0
      ? "No connection. Check your internet and try again."
      : answer.error || "Something went wrong. Try again.",
  );
}
