import type { CallerAccess } from "./caller-access";
import type { Documents } from "./documents";
import { toRefusal } from "./refusal";
import type { Stream } from "./web-channel";
import { parseWrites, toWireCommit, type WireWrite } from "./wire-document";

/** The protocol requires a token; its value doesn't matter here. */
const streamToken = btoa("stream");

/** Writes by one browser. Each message is an atomic batch, and confirmations keep their order. */
export function openWriteStream(
  documents: Documents,
  access: CallerAccess,
  send: (json: string) => void,
): Stream {
  let isOver = false;

  return {
    receive(message) {
      // After a refusal, the browser repeats all writes on a new stream.
      if (isOver) return;
      const { writes } = message as { writes?: WireWrite[] };
      if (!writes) return send(JSON.stringify({ streamId: "0", streamToken }));
      try {
        const commit = documents.commit(parseWrites(writes), access);
        send(JSON.stringify({ streamToken, ...toWireCommit(commit) }));
      } catch (error) {
        isOver = true;
        const { http, message, status } = toRefusal(error);
        send(JSON.stringify({ error: { code: http, message, status } }));
      }
    },
    close() {
      isOver = true;
    },
    size: () => 0,
  };
}
