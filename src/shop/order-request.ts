import { readJson, sessionStore, writeJson } from "../lib/browser-storage";
import { asRecord, asText } from "../lib/records";
import { newRequestId } from "./checkout";

/**
 * Stores an order request in the tab until the order is placed, so that it can be retried even
 * after a reload. `name` identifies it among the tab's other requests.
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
    /** Stays the same for every attempt. */
    id: () => id,
    /** The last request, while its result isn't known. */
    unanswered: () => content,
    /** Call before sending. */
    begin: (next: Content) => keep(next),
    /**
     * Call when nothing was ordered. The id stays the same, because an earlier attempt may still
     * arrive.
     */
    settle: () => keep(),
    /** Call when the order is placed. The next order gets a new id. */
    finish() {
      id = newRequestId();
      content = undefined;
      sessionStore.remove(key);
    },
  };
}
