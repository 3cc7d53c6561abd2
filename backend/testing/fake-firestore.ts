import { openDatabase } from "../data-folder";
import { Firestore } from "../hosted/firestore";
import { type Service, sendJson } from "../http";
import { createDocumentService } from "../platform/document-service";
import { Documents } from "../platform/documents";
import { SqliteTable } from "../platform/sqlite-table";
import { serve } from "./serve";

const anyone = () => true;

/** Stands in for the hosted platform's documents. `faults.next` can spoil its next answers. */
export async function openFakeFirestore() {
  const documents = new Documents(new SqliteTable(openDatabase(null)));
  /** "refused" fails before the request has any effect, "lost" after it. */
  const faults: { next: ("refused" | "lost")[] } = { next: [] };
  const requests: string[] = [];
  const documentService = createDocumentService({
    documents,
    access: { mayTry: anyone, mayRead: anyone, mayQuery: anyone, mayWrite: anyone },
    readToken: () => null,
  });

  const service: Service = {
    matches: () => true,
    async handle(exchange) {
      const { request, response, url } = exchange;
      const method = url.pathname.split(":").at(-1) ?? "";
      requests.push(method);
      if (method === "listCollectionIds") {
        const names = [...documents].map(({ path }) => path.split("/")[0]);
        sendJson(response, { collectionIds: [...new Set(names)] });
        return;
      }
      const fault = method === "commit" ? faults.next.shift() : undefined;
      if (fault === "refused") return void request.socket.destroy();
      if (fault === "lost") response.end = () => response.destroy();
      await documentService.handle(exchange);
    },
  };
  const server = await serve(service);
  const firestore = new Firestore({
    origin: `http://127.0.0.1:${server.port}`,
    project: "test",
    token: () => "owner",
  });
  return { documents, faults, requests, firestore, stop: server.stop };
}
