import type { CallerAccess } from "./caller-access";
import type { Documents } from "./documents";
import { toRefusal } from "./refusal";
import type { Stream } from "./web-channel";
import { parseWrite, toWireCommit, type WireWrite } from "./wire-document";

/** Tells browser and server that they mean the same stream; nothing here depends on it. */
const streamToken = btoa("stream");

/** One browser's writes, each message an atomic batch, confirmed in their order. */
export function openWriteStream(
  documents: Documents,
  access: CallerAccess,
  send: (message: object) => void,
): Stream {
  let isOver = false;

  return {
    receive(message) {
      // After a refusal the browser repeats everything later on a new stream.
      if (isOver) return;
      const { writes } = message as { writes?: WireWrite[] };
      if (!writes) return send({ streamId: "0", streamToken });
      try {
        const commit = documents.commit(writes.map(parseWrite), access);
        send({ streamToken, ...toWireCommit(commit) });
      } catch (error) {
        isOver = true;
        const { http, message, status } = toRefusal(error);
        send({ error: { code: http, message, status } });
      }
    },
    close() {
      isOver = true;
    },
  };
}
