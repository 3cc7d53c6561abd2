import { localStore, readJson, writeJson } from "../lib/browser-storage";
import { asNumber, asRecord, asText } from "../lib/records";
import { DAY_MS } from "../lib/time";
import { documentRefOrNull, useLiveDocument } from "../platform/live";
import { newRequestId } from "./checkout";

/**
 * Stores an order request in the browser until its result is known. After a reload and in all
 * tabs it then has the same id, so that retries and a second tab don't order twice. `name`
 * identifies it among the browser's other requests.
 */
export function openOrderRequest<Content>(name: string) {
  const key = `zemora_order_request_${name}`;
  const create = () => ({ id: newRequestId(), sentAt: 0, content: undefined });
  /** Without browser storage, the request exists only here. */
  let own: { id: string; sentAt: number; content: Content | undefined } = create();
  const read = () => {
    const { id, sentAt, content } = asRecord(readJson(localStore, key));
    return asText(id) ? { id: asText(id), sentAt: asNumber(sentAt), content } : own;
  };
  const keep = (next: typeof own) => {
    own = next;
    writeJson(localStore, key, next);
  };
  const { sentAt } = read();
  // An older request was forgotten by its buyer, who may want the same again.
  if (sentAt > 0 && Date.now() - sentAt > DAY_MS) keep(create());
  else keep(read() as typeof own);

  return {
    /** Stays the same for every attempt. */
    id: () => read().id,
    /** The last request, while its result isn't known. */
    unanswered: () => read().content as Content | undefined,
    /** Call before sending. */
    begin: (content: Content) => keep({ id: read().id, sentAt: Date.now(), content }),
    /**
     * Call when nothing was ordered, with an earlier attempt that is still open. The id stays the
     * same, because an earlier attempt may still arrive.
     */
    settle: (content?: Content) => keep({ id: read().id, sentAt: Date.now(), content }),
    /** Call when the order is placed. The next order gets a new id. */
    finish: () => keep(create()),
  };
}

/** The stored result of a request whose answer was lost; null until the back end has stored it. */
export function useStoredResult<Result>(
  collection: "checkoutRequests" | "japanOrderRequests",
  buyerId: string | null | undefined,
  requestId: string | false,
): Result | null {
  const record = requestId && documentRefOrNull(collection, `${buyerId}_${requestId}`);
  return useLiveDocument(record, (document) => document.get("result") as Result, {
    tag: `[v4 shop] ${collection} failed:`,
  }).value;
}
