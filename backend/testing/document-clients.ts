import { initializeApp } from "firebase/app";
import {
  connectFirestoreEmulator,
  type Firestore,
  type FirestoreSettings,
  initializeFirestore,
  setLogLevel,
  terminate,
} from "firebase/firestore";
import { openDatabase } from "../data-folder";
import type { DocumentAccess } from "../platform/access";
import { createDocumentService } from "../platform/document-service";
import { Documents } from "../platform/documents";
import { SqliteTable } from "../platform/sqlite-table";
import { serveAt } from "./serve";

// Many tests cause refusals and conflicts on purpose.
setLogLevel("error");

const anyone = () => true;

/** Connects the real SDK. The user's id serves as token. */
function connectDocuments(port: number, uid?: string, settings: FirestoreSettings = {}): Firestore {
  const app = initializeApp({ projectId: "test" }, crypto.randomUUID());
  const db = initializeFirestore(app, settings);
  connectFirestoreEmulator(db, "127.0.0.1", port, { mockUserToken: uid });
  return db;
}

/** Serves documents from memory in this process. Only `access` can forbid something. */
export async function serveDocuments(access: Partial<DocumentAccess> = {}) {
  const documents = new Documents(new SqliteTable(openDatabase(null)));
  const start = (port: number) =>
    serveAt(
      port,
      createDocumentService({
        documents,
        access: { mayRead: anyone, mayQuery: anyone, ...access },
        readToken: (uid) =>
          uid ? { uid, email: "", emailVerified: true, name: "", signedInAt: 0 } : null,
      }),
    );
  let server = await start(0);
  const clients: Firestore[] = [];
  return {
    documents,
    connect(uid?: string, settings?: FirestoreSettings): Firestore {
      const client = connectDocuments(server.port, uid, settings);
      clients.push(client);
      return client;
    },
    /** Closes all connections and sessions, as a restart does. */
    async restart() {
      server.stop();
      server = await start(server.port);
    },
    async stop() {
      await Promise.all(clients.map(terminate));
      server.stop();
    },
  };
}
