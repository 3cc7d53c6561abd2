import { workerData } from "node:worker_threads";

/** Sends requests for a thread that stands still until the answer has come. */
const { port, arrived, limitMs } = workerData;

port.on("message", async ({ id, url, headers, body }) => {
  let answer;
  try {
    const signal = AbortSignal.timeout(limitMs);
    const response = await fetch(url, { method: "POST", headers, body, signal });
    answer = { id, status: response.status, text: await response.text() };
  } catch (error) {
    answer = { id, status: 0, text: String(error) };
  }
  port.postMessage(answer);
  Atomics.store(arrived, 0, id);
  Atomics.notify(arrived, 0);
});
