import { MessageChannel, receiveMessageOnPort, Worker } from "node:worker_threads";
import { SECOND_MS } from "../../src/lib/time";
import { PlatformError } from "../errors";
import type { FirestoreRequest } from "./firestore";

export type Ask = (request: FirestoreRequest) => { status: number; text: string };

type Answer = { id: number; status: number; text: string };

/** Everybody waits meanwhile, so it can't be long. */
const LIMIT_MS = 2 * SECOND_MS;

/**
 * Lets code that can't wait ask the platform: another thread sends the request, and this one stands
 * still until the answer has come.
 */
export function startReader(limitMs = LIMIT_MS): Ask {
  const { port1: port, port2 } = new MessageChannel();
  const arrived = new Int32Array(new SharedArrayBuffer(4));
  const worker = new Worker(new URL("./reader.mjs", import.meta.url), {
    workerData: { port: port2, arrived, limitMs },
    transferList: [port2],
  });
  worker.unref();
  port.unref();
  let id = 0;

  return (request) => {
    const before = Atomics.load(arrived, 0);
    id += 1;
    port.postMessage({ id, ...request });
    const until = Date.now() + limitMs;
    for (let seen = before; seen !== id; seen = Atomics.load(arrived, 0)) {
      if (Atomics.wait(arrived, 0, seen, until - Date.now()) === "timed-out") break;
    }
    // An answer that came too late belongs to an earlier request.
    for (;;) {
      const answer: Answer | undefined = receiveMessageOnPort(port)?.message;
      if (answer?.id === id && answer.status > 0) return answer;
      if (!answer || answer.id === id) {
        throw new PlatformError("unavailable", "The documents can't be read right now");
      }
    }
  };
}
