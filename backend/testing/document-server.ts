import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { openDatabase } from "../data-folder";
import { createDocumentService } from "../platform/document-service";
import { Documents } from "../platform/documents";
import { SqliteTable } from "../platform/sqlite-table";

/** Serves documents to everyone, in its own process, and prints its port. */
const folder = process.argv[2] ?? null;
const anyone = () => true;
const documents = new Documents(new SqliteTable(openDatabase(folder)));
const service = createDocumentService({
  documents,
  access: { mayTry: anyone, mayRead: anyone, mayQuery: anyone, mayWrite: anyone },
  readToken: () => null,
});
const server = createServer((request, response) => {
  service.handle({ request, response, url: new URL(request.url ?? "", "http://localhost") });
});
server.listen(0, "127.0.0.1", () => {
  console.log((server.address() as AddressInfo).port);
});

/** Changes one document as often as the message says, and answers with the cost of each change. */
process.on("message", async (count: number) => {
  const times: number[] = [];
  for (let at = 0; at < count; at++) {
    const start = performance.now();
    documents.setAll([["live/one", { text: "x".repeat(1_000), at }]]);
    await new Promise(setImmediate);
    times.push(performance.now() - start);
  }
  globalThis.gc?.();
  process.send?.({ times, heapBytes: process.memoryUsage().heapUsed });
});
