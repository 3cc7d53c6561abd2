/*
 * Keeps documents in memory and answers for them in two ways: over HTTP to the real Firestore
 * client of the back end, and through a plain function that returns at once. Both ways share the
 * documents, the list of requested methods and the queue of faults. Commits and the list of
 * collections are handled here, and other HTTP requests go to the document service. Tests queue
 * faults before the request that should meet them.
 */
import { openDatabase } from "../data-folder";
import { PlatformError } from "../errors";
import type { Ask } from "../hosted/ask-now";
import { Firestore } from "../hosted/firestore";
import { readText, type Service, sendJson } from "../http";
import { accessFor } from "../platform/caller-access";
import { documentRequests } from "../platform/document-requests";
import { createDocumentService } from "../platform/document-service";
import { Documents } from "../platform/documents";
import { SqliteTable } from "../platform/sqlite-table";
import { type Fields, toPlain } from "../platform/values";
import { pathOf } from "../platform/wire-document";
import { serve } from "./serve";

const MAX_BYTES = 10 * 1024 * 1024;

/**
 * A write is expected to carry one of update, delete or verify. Verify changes nothing: it only
 * demands that a document is still as it was read.
 */
type Commit = {
  writes: {
    update?: { name: string; fields: Fields };
    delete?: string;
    verify?: string;
    currentDocument?: { updateTime: string };
  }[];
};

function commit(documents: Documents, { writes }: Commit) {
  // Every verify is checked before anything is written, so a conflict leaves all documents as they
  // were. Nothing is awaited in between, so no other request can slip in. For a missing document
  // the left side is undefined, which passes only if the write names no update time.
  for (const { verify, currentDocument } of writes) {
    if (verify && documents.get(pathOf(verify))?.updated !== currentDocument?.updateTime) {
      throw new PlatformError("failed-precondition", "This document has changed");
    }
  }
  documents.commit(
    writes.flatMap((write) => {
      // A verify yields an empty list, which flatMap drops.
      if (write.delete) return { kind: "delete", path: pathOf(write.delete) } as const;
      const { name, fields } = write.update ?? {};
      return name ? ({ kind: "set", path: pathOf(name), fields: toPlain(fields) } as const) : [];
    }),
  );
  // One result for each write, in the same order. The times are read after the commit and so are
  // the new ones. A delete or verify has none, and JSON leaves the field out.
  return {
    writeResults: writes.map(({ update }) => ({
      updateTime: update && documents.get(pathOf(update.name))?.updated,
    })),
  };
}

const anyone = () => true;
const access = { mayRead: anyone, mayQuery: anyone };
const database = "projects/test/databases/(default)";

/** Stands in for the hosted platform's documents. `faults.next` can spoil its next answers. */
export async function openFakeFirestore() {
  const documents = new Documents(new SqliteTable(openDatabase(null)));
  /** "refused" fails before the request has any effect, "lost" after it. */
  const faults: { next: ("refused" | "lost")[] } = { next: [] };
  // The methods asked for, in order of arrival, including those that a fault then spoils.
  const requests: string[] = [];
  const documentService = createDocumentService({
    documents,
    access,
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
      // Over HTTP only commits take a fault from the queue. Reads leave it for the next commit.
      if (method !== "commit") return documentService.handle(exchange);
      const body = JSON.parse(await readText(request, MAX_BYTES));
      const fault = faults.next.shift();
      // The client sees a broken connection for both faults and can't tell them apart. After
      // "lost" the documents have changed, after "refused" they have not.
      const answer = fault === "refused" ? null : commit(documents, body);
      if (fault) request.socket.destroy();
      else sendJson(response, answer);
    },
  };
  /** Answers at once, as the thread does that asks the platform. */
  const ask: Ask = ({ url, body }) => {
    // From "/v1/projects/test/databases/(default)/documents:runQuery" this takes
    // "projects/test/databases/(default)/documents" and "runQuery".
    const [, parent = "", method = ""] = /\/v1\/(.*):(\w+)$/.exec(decodeURI(url)) ?? [];
    requests.push(method);
    // Either kind of fault gives the same answer here, since a read has no effect that could be
    // kept or lost.
    if (faults.next.shift()) return { status: 503, text: '{"error":{"status":"UNAVAILABLE"}}' };
    const asked = { documents, access: accessFor(null, access), database, parent };
    // Whatever is not batchGet is answered as a query.
    const answer = method === "batchGet" ? documentRequests.batchGet : documentRequests.runQuery;
    return { status: 200, text: answer(asked, JSON.parse(body)) };
  };
  const server = await serve(service);
  const firestore = new Firestore({
    origin: `http://127.0.0.1:${server.port}`,
    project: "test",
    token: () => "owner",
  });
  return { documents, faults, requests, firestore, ask, stop: server.stop };
}
