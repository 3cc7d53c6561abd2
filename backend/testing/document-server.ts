/* Serves documents to everyone, in its own process, and prints its port. */
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { openDatabase } from "../data-folder";
import { createDocumentService } from "../platform/document-service";
import { Documents } from "../platform/documents";
import { SqliteTable } from "../platform/sqlite-table";
import type { Plain } from "../platform/values";

const folder = process.argv[2] ?? null;
const anyone = () => true;
const documents = new Documents(new SqliteTable(openDatabase(folder)));
const service = createDocumentService({
  documents,
  access: { mayRead: anyone, mayQuery: anyone },
  readToken: () => null,
});
const server = createServer((request, response) => {
  service.handle({ request, response, url: new URL(request.url ?? "", "http://localhost") });
});
server.listen(0, "127.0.0.1", () => {
  console.log((server.address() as AddressInfo).port);
});

/** Changes one document as often as asked. Returns the cost of each change. */
async function change(count: number) {
  const times: number[] = [];
  for (let at = 0; at < count; at++) {
    const start = performance.now();
    documents.setAll([["live/one", { text: "x".repeat(1_000), at }]]);
    await new Promise(setImmediate);
    times.push(performance.now() - start);
  }
  globalThis.gc?.();
  return { times, heapBytes: process.memoryUsage().heapUsed };
}

/** A number asks for as many changes; documents are stored, and their first path is the answer. */
process.on("message", async (message: number | [path: string, fields: Plain][]) => {
  if (typeof message === "number") return process.send?.(await change(message));
  documents.setAll(message);
  process.send?.(message[0]?.[0]);
});
