/*
 * Opens the test shop with a small team and lets tests play both sides of a conversation.
 * Customers' messages are written straight into the store, while staff go through the real
 * authorization and the inbox endpoints, without a server. What came of it is then read back from
 * the same store, as the thread, its messages and its events.
 */
import type { InboxAgentOperations } from "../../src/chat/inbox/agent-operations";
import type { InboxChannel } from "../../src/chat/inbox/channels";
import { INBOX_THREADS } from "../../src/chat/inbox/inbox-thread";
import { ALL_MANAGE_PERMISSIONS, NO_PERMISSIONS } from "../../src/staff/rules";
import { authorize } from "../authorize";
import type { Plain } from "../platform/values";
import { inboxEndpoints } from "../worker/inbox";
import { addThreadMessage, newThread, threadPath } from "../worker/inbox/thread-store";
import { person } from "./access";
import { emailOf, openShop } from "./shop";

const member = (name: string, permissions: Plain): Plain => ({
  status: "active",
  name,
  permissions,
});

/** Sadia manages the inbox, Rumi may only read it, Kenta has rights for orders alone. */
const TEAM: Record<string, Plain> = {
  "adminUsers/sadia": member("Sadia Rahman", ALL_MANAGE_PERMISSIONS),
  "adminUsers/rumi": member("Rumi", { ...NO_PERMISSIONS, messenger: "view" }),
  "adminUsers/kenta": member("Kenta", { ...NO_PERMISSIONS, marketplace: "manage" }),
};

type Name = keyof InboxAgentOperations;

/** The test shop, with staff who answer customers. */
export function openInbox(more: Record<string, Plain> = {}) {
  // What a test passes in comes last and replaces whole documents: its own "agentSettings/main"
  // must name every channel it needs, as nothing is merged with the one above.
  const shop = openShop({
    ...TEAM,
    "agentSettings/main": {
      channels: { messenger: "draft", instagram: "draft", whatsapp: "draft", web: "auto" },
    },
    ...more,
  });
  const { store, outbox } = shop;
  return {
    ...shop,

    /** Calls the assistant worker as a member of staff. Throws if it refuses. */
    async ask<N extends Name>(
      uid: string,
      name: N,
      input: Parameters<InboxAgentOperations[N]>[0],
    ): Promise<ReturnType<InboxAgentOperations[N]>> {
      // Rights are read from the store for each call, so a change to a member's document counts
      // from the next call on.
      const caller = authorize(person(uid, emailOf(uid)), store);
      const context = { caller, store, outbox, address: "", now: Date.now() };
      const answer = await inboxEndpoints[`POST /agent/${name}`]?.(input, context);
      // An answer without a body becomes an empty object, and so does a name without an endpoint.
      // The type is only asserted, not checked.
      return (answer && "body" in answer ? answer.body : {}) as ReturnType<InboxAgentOperations[N]>;
    },

    /** A customer writes on WhatsApp, Messenger or Instagram. */
    write(id: string, text: string, fields: Plain & { channel?: InboxChannel } = {}) {
      // A new thread and its first message share one time and one write, so neither is stored
      // without the other. Channel and name count only when the thread is made: after a first
      // message on WhatsApp, a second one with another channel leaves the thread on WhatsApp.
      const now = Date.now();
      store.write((batch) => {
        if (!batch.get(threadPath(id))) {
          batch.set(
            threadPath(id),
            newThread({ channel: "messenger", name: "Mina", ...fields }, now),
          );
        }
        addThreadMessage(batch, id, { by: "customer", text, at: now });
      });
    },

    // Empty for an unknown conversation, so a test can look at a field without checking first.
    thread: (id: string): Plain => store.get(threadPath(id)) ?? {},

    /** The messages of a conversation, each with its author. */
    said: (id: string): [by: string, text: string][] =>
      store
        .find({ collection: `${INBOX_THREADS}/${id}/messages`, orderBy: [{ field: "at" }] })
        .map(({ data }) => [String(data.by), String(data.text)]),

    // The types of what was recorded about a conversation, ordered by time like its messages but
    // kept apart from them.
    events: (id: string): string[] =>
      store
        .find({ collection: `${INBOX_THREADS}/${id}/events`, orderBy: [{ field: "at" }] })
        .map(({ data }) => String(data.type)),
  };
}

export type TestInbox = ReturnType<typeof openInbox>;
