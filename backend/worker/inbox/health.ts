/*
 * Answers three staff requests about the assistant: whether it works, which customer names can be
 * filled in, and how much it knows. Each one checks the caller's role before anything else. The
 * health check runs the fixed rules and then the language model through `check`, which turns a
 * result or an error into one row.
 */
import type { AiHealth } from "../../../src/chat/inbox/agent-operations";
import { isInMetaInbox } from "../../../src/chat/inbox/channels";
import { INBOX_THREADS, toInboxThread } from "../../../src/chat/inbox/inbox-thread";
import { messageOf } from "../../../src/lib/result";
import { SECOND_MS } from "../../../src/lib/time";
import { requireManager, requireViewer } from "../../operations/staff-call";
import { askChatModel, chatModelName } from "../../services/chat-model";
import { metaSender, nameOnMeta } from "../../services/meta";
import type { Endpoint } from "../endpoint";
import { liveKnowledge } from "../zemu/knowledge";
import { composeReply } from "./compose";
import { threadPath } from "./thread-store";
import { REPLY } from "./word-reply";

/** Runs `work`, which returns or throws what is wrong. */
async function check(
  model: string,
  work: () => string | Promise<string>,
): Promise<AiHealth["models"][number]> {
  const start = performance.now();
  // Starting from a resolved promise turns a synchronous throw into a rejection, so both kinds of
  // failure end up as text in `error`. An empty text means that the check passed.
  const error = await Promise.resolve().then(work).catch(messageOf);
  return { model, ok: error === "", ms: Math.round(performance.now() - start), error };
}

/** Checks the assistant with a question that it must be able to answer. */
export const healthEndpoint: Endpoint = async (_input, { caller, store, now }) => {
  requireViewer(caller, "messenger", "see this");
  const rules = await check("Zemu, by fixed rules", () => {
    const asked = { texts: ["How long does delivery take?"], earlier: [] };
    const { unanswered } = composeReply(asked, { store, now, styleNotes: "" });
    return unanswered.length > 0 ? "It has no answer to how long a delivery takes." : "";
  });
  const name = chatModelName();
  const model = await check(name ?? "Language model", async () => {
    if (!name) return "Not set up, so the fixed rules also word the answers.";
    // The model's answer isn't examined. Only an error makes this row fail.
    await askChatModel([{ role: "user", content: "Say hello." }], [REPLY], 10 * SECOND_MS);
    return "";
  });
  // One working part is enough: without a language model its row fails, but the whole is still ok
  // if the rules answer.
  const body: AiHealth = { ok: rules.ok || model.ok, models: [rules, model] };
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
  // The lookups run side by side and end before the batch opens. If one rejects, no name is
  // stored.
  const asked = await Promise.all(
    nameless.map(async ({ id, externalId }) => ({
      id,
      name: await nameOnMeta(externalId, sender),
    })),
  );
  // A thread whose lookup gave no name keeps its empty one, so the next call tries it again.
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
