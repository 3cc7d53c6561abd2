import { readJson, sessionStore, writeJson } from "../lib/browser-storage";
import { asRecord, asText } from "../lib/records";
import { newRequestId } from "./checkout";

/**
 * What is sent for one order, as often as it takes until the order is placed. The tab keeps it over a
 * reload, since people reload a page that doesn't answer. `name` tells it from the tab's other orders.
 */
export function openOrderRequest<Content>(name: string) {
  const key = `zemora_order_request_${name}`;
  const kept = asRecord(readJson(sessionStore, key));
  let id = asText(kept.id) || newRequestId();
  let content = kept.content as Content | undefined;
  const keep = (next?: Content) => {
    content = next;
    writeJson(sessionStore, key, { id, content });
  };
  return {
    /** The same for every try. */
    id: () => id,
    /** What was sent last, when nobody knows what became of it. */
    unanswered: () => content,
    /** Before it is sent. */
    begin: (next: Content) => keep(next),
    /** Nothing was ordered. The id stays, for an earlier try may still be on its way. */
    settle: () => keep(),
    /** The order is placed; the next one is another. */
    finish() {
      id = newRequestId();
      content = undefined;
      sessionStore.remove(key);
    },
  };
}
