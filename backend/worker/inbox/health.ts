import type { AiHealth } from "../../../src/chat/inbox/agent-operations";
import { isInMetaInbox } from "../../../src/chat/inbox/channels";
import { INBOX_THREADS, toInboxThread } from "../../../src/chat/inbox/inbox-thread";
import { messageOf } from "../../../src/lib/result";
import { requireManager, requireViewer } from "../../operations/staff-call";
import { metaSender, nameOnMeta } from "../../services/meta";
import type { Endpoint } from "../endpoint";
import { liveKnowledge } from "../zemu/knowledge";
import { composeReply } from "./compose";
import { threadPath } from "./thread-store";

/** Checks the assistant with a question that it must be able to answer. */
export const healthEndpoint: Endpoint = (_input, { caller, store, now }) => {
  requireViewer(caller, "messenger", "see this");
  const start = performance.now();
  let error = "";
  try {
    const asked = { texts: ["How long does delivery take?"], earlier: [] };
    const { unanswered } = composeReply(asked, { store, now, styleNotes: "" });
    if (unanswered.length > 0) error = "It has no answer to how long a delivery takes.";
  } catch (cause) {
    error = messageOf(cause);
  }
  const ok = error === "";
  const ms = Math.round(performance.now() - start);
  const body: AiHealth = { ok, models: [{ model: "Zemu, by fixed rules", ok, ms, error }] };
  return { body };
};

/** Asks Meta for missing customer names. */
export const namesEndpoint: Endpoint = async (_input, { caller, store }) => {
  requireManager(caller, "messenger", "fill in names");
  const nameless = store
    .find({ collection: INBOX_THREADS, where: [{ field: "name", op: "==", value: "" }] })
    .map(({ id, data }) => toInboxThread({ id, data: () => data }))
    .filter(isInMetaInbox);
  const sender = metaSender(store);
  const asked = await Promise.all(
    nameless.map(async ({ id, externalId }) => ({
      id,
      name: await nameOnMeta(externalId, sender),
    })),
  );
  const found = asked.filter(({ name }) => name);
  store.write((batch) => {
    for (const { id, name } of found) batch.update(threadPath(id), { name });
  });
  return { body: { filled: found.length, tried: nameless.length } };
};

/**
 * Checks that the assistant can read its knowledge. It reads it again for every answer, so there
 * is nothing to reload.
 */
export const knowledgeEndpoint: Endpoint = (_input, { caller, store }) => {
  requireManager(caller, "messenger", "change what the AI knows");
  return { body: { entries: liveKnowledge(store).length } };
};
