/*
 * Wires one database, the stores built on it, accounts, files and the HTTP services into a single
 * object. `handle` offers a request to the services and remembers the response until it closes.
 * `close` takes this down in reverse: first the jobs, then the open responses, then the database
 * they may depend on.
 */
import type { IncomingMessage, ServerResponse } from "node:http";
import { dirname, join } from "node:path";
import { fileURLToPath } from "node:url";
import { IS_LOCAL } from "../src/platform/settings";
import { accessTable } from "./access/access-table";
import { createAccess } from "./access/create-access";
import { fileAccess } from "./access/files";
import { openDatabase, unlockDataFolder } from "./data-folder";
import { updateAccountRecord } from "./operations/account/account-record";
import { createOutbox, type Outbox } from "./outbox";
import { createOutboxService } from "./outbox-page";
import { outsideParties } from "./outside-parties";
import type { Account } from "./platform/account-records";
import { createAccountService } from "./platform/account-service";
import { createAccounts } from "./platform/accounts";
import { createDocumentService } from "./platform/document-service";
import { createFileService } from "./platform/file-service";
import { createFiles } from "./platform/files";
import { createIndexCheck } from "./platform/indexes";
import { SqliteTable } from "./platform/sqlite-table";
import { createMailer } from "./services/email";
import { answerRequest, openDocuments, startServices } from "./shared-services";

const INDEX_FILE = join(dirname(fileURLToPath(import.meta.url)), "../firestore.indexes.json");

export type Backend = ReturnType<typeof createBackend>;

/**
 * Builds the back end of this machine, with its own stand-in for the hosted platform. Without a
 * folder, nothing survives the process.
 */
export function createBackend({
  folder,
  passwordCost,
}: {
  folder: string | null;
  passwordCost?: number;
}) {
  const sql = openDatabase(folder);
  const { documents, store } = openDocuments(new SqliteTable(sql), createIndexCheck(INDEX_FILE));
  const localOutbox = createOutbox(sql);
  // Letters go to the mailer unless the back end runs locally. The local outbox exists in both
  // cases, because its service and the returned object use it.
  const outbox: Outbox = IS_LOCAL ? localOutbox : createMailer(store);
  const accounts = createAccounts(sql, { outbox, passwordCost });
  const files = createFiles(sql, folder);
  const keepRecord = (account: Account) => updateAccountRecord(store, account);
  // Existing accounts get their records refreshed at each start; the two listeners below do the
  // same for accounts created or renamed later.
  accounts.list().forEach(keepRecord);
  accounts.onCreate(keepRecord);
  accounts.onRename(keepRecord);
  // Handed on as a bare function, so it must work without `this`.
  const { readToken } = accounts;

  const shared = startServices({ documents, store, accounts, files, outbox, readToken });
  const services = [
    createDocumentService({
      documents,
      access: createAccess(accessTable, store.get),
      readToken,
    }),
    createAccountService(accounts),
    createFileService({ files, access: fileAccess(store.get), readToken }),
    createOutboxService(localOutbox),
    ...outsideParties(store),
    ...shared.services,
  ];
  const answering = new Set<ServerResponse>();

  return {
    documents,
    store,
    accounts,
    files,
    outbox: localOutbox,
    stopJobs: shared.stopJobs,

    /**
     * Answers a request to one of the services. Returns false when the request is for the site.
     */
    handle(request: IncomingMessage, response: ServerResponse): boolean {
      // Node gives no remote address once the socket is gone; the client is then the empty string.
      const client = request.socket.remoteAddress ?? "";
      if (!answerRequest(services, { request, response }, client)) return false;
      answering.add(response);
      // "close" fires after a finished answer as well as a broken connection, so the set holds
      // just the responses still open.
      response.on("close", () => answering.delete(response));
      return true;
    },

    /** Open pages reconnect to the next back end on their own. */
    close() {
      shared.stopJobs();
      // Destroying a response leads to its removal from this set, which a `Set` allows even during
      // the loop.
      for (const response of answering) response.destroy();
      sql.close();
      // Comes last, so the folder is released only after its database is closed.
      if (folder) unlockDataFolder(folder);
    },
  };
}
