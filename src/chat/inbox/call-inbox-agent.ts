/*
 * Sends a typed inbox operation to the assistant worker on behalf of the signed-in team member.
 * The operation's name selects both the path and the types of payload and answer. Failures come
 * back as refusals with a reason to show.
 */
import { asRecord } from "../../lib/records";
import type { Refusal } from "../../lib/result";
import { auth } from "../../platform/handles";
import { callWorker } from "../../platform/worker";
import type { InboxAgentOperations } from "./agent-operations";

type Name = keyof InboxAgentOperations;

export type AgentCallResult<Answer = object> =
  | { ok: true; data: Answer }
  /** With `needsConfirm`, the reason is a question. After a "yes", call again with `force`. */
  | (Refusal & { needsConfirm: boolean });

/**
 * The const assertion keeps ok as the literal false, which lets callers tell the two result shapes
 * apart by it.
 */
const refused = (reason: Refusal["reason"], needsConfirm = false) =>
  ({ ok: false, reason, needsConfirm }) as const;

/** Calls an inbox operation of the assistant worker. Returns errors; never throws. */
export async function callInboxAgent<N extends Name>(
  operation: N,
  payload: Parameters<InboxAgentOperations[N]>[0],
): Promise<AgentCallResult<ReturnType<InboxAgentOperations[N]>>> {
  const user = auth.currentUser;
  if (!user) return refused("Sign in again.");
  // Takes the first word of the display name, or the part of the email before the "@": "Store
  // Manager" gives "Store". With neither, the split yields an empty string and "Team" is sent
  // below.
  const [staffName] = (user.displayName || user.email || "").trim().split(/[\s@]/);
  const answer = await callWorker<ReturnType<InboxAgentOperations[N]>>(`/agent/${operation}`, {
    body: { ...payload, staffName: staffName || "Team" },
    signedIn: true,
  });
  if (answer.ok) return answer;
  if (answer.status === 0) return refused("No connection. Check your internet and try again.");
  return refused(
    answer.error || "Something went wrong. Try again.",
    asRecord(answer.body).needsConfirm === true,
  );
}
