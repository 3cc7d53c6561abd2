import type { IncomingMessage, ServerResponse } from "node:http";
import { dirname, join } from "node:path";
import { fileURLToPath } from "node:url";
import { DAY_MS } from "../src/lib/time";
import { IS_LOCAL } from "../src/platform/settings";
import { accessTable } from "./access/access-table";
import { createAccess } from "./access/create-access";
import { fileAccess } from "./access/files";
import { runForClient } from "./client-address";
import { openDatabase, unlockDataFolder } from "./data-folder";
import { PlatformError } from "./errors";
import { waitForCpu } from "./fair-queue";
import { sendError } from "./http";
import { startJobs } from "./jobs";
import { createOperations } from "./operations";
import { updateAccountRecord } from "./operations/account/account-record";
import { createShortLinkService } from "./operations/affiliate/follow-link";
import { createPartnerApi } from "./operations/affiliate/partner-api";
import { createLotCommandService } from "./operations/auction/lot-command";
import { checkAllocations } from "./operations/order/check-allocations";
import { checkSums } from "./operations/order/check-sums";
import { createIncomingPaymentService } from "./operations/order/incoming-payments";
import { createPaymentSmsService } from "./operations/order/payment-sms";
import { createOutbox, type Outbox } from "./outbox";
import { createOutboxService } from "./outbox-page";
import type { Account } from "./platform/account-records";
import { createAccountService } from "./platform/account-service";
import { createAccounts } from "./platform/accounts";
import { createDocumentService } from "./platform/document-service";
import { Documents } from "./platform/documents";
import { createFileService } from "./platform/file-service";
import { createFiles } from "./platform/files";
import { createIndexCheck } from "./platform/indexes";
import { createOperationsService } from "./platform/operations-service";
import { sellerCommandService } from "./pretend-japan/seller-command";
import { exchangeRateService } from "./pretend-services/exchange-rates";
import { pushMessageService } from "./pretend-services/push-messages";
import { createClientRateLimit } from "./rate-limits";
import { createMailer } from "./services/email";
import { createStore, type Store } from "./store";
import { createWorkerService } from "./worker";
import { createMetaKeys, createMetaWebhook } from "./worker/inbox/meta-webhook";

const INDEX_FILE = join(dirname(fileURLToPath(import.meta.url)), "../firestore.indexes.json");

/** In characters, because documents are kept in memory. */
const MAX_GROWTH = 50_000_000;

export type Backend = ReturnType<typeof createBackend>;

/** Builds all services that the site calls. Without a folder, nothing survives the process. */
export function createBackend({
  folder,
  passwordCost,
}: {
  folder: string | null;
  passwordCost?: number;
}) {
  const sql = openDatabase(folder);
  const documents = new Documents(sql, {
    checkQuery: createIndexCheck(INDEX_FILE),
    checkChanges(changes) {
      changes.forEach(checkSums);
      checkAllocations(changes, store);
    },
    checkGrowth: createClientRateLimit(MAX_GROWTH, DAY_MS),
  });
  const store: Store = createStore(documents);
  const localOutbox = createOutbox(sql);
  const outbox: Outbox = IS_LOCAL ? localOutbox : createMailer(store);
  const accounts = createAccounts(sql, { outbox, passwordCost });
  const files = createFiles(sql, folder);
  const keepRecord = (account: Account) => updateAccountRecord(store, account);
  accounts.list().forEach(keepRecord);
  accounts.onCreate(keepRecord);
  accounts.onRename(keepRecord);
  const { readToken } = accounts;

  const services = [
    createDocumentService({
      documents,
      access: createAccess(accessTable, store.get),
      readToken,
    }),
    createAccountService(accounts),
    createFileService({ files, access: fileAccess(store.get), readToken }),
    // Runs before the services that ask for a person's token: its requests are signed by their
    // sender instead.
    createMetaWebhook({ store, files }),
    createMetaKeys(store),
    createWorkerService({ readToken, store, outbox }),
    createOutboxService(localOutbox),
    createIncomingPaymentService(store),
    createPaymentSmsService(store),
    createLotCommandService(store),
    createShortLinkService(store),
    createPartnerApi(store),
    sellerCommandService,
    exchangeRateService,
    pushMessageService,
    createOperationsService({
      readToken,
      run: createOperations({ store, accounts, files, outbox }),
    }),
  ];
  const stopJobs = startJobs(documents, store, outbox);
  const answering = new Set<ServerResponse>();

  return {
    documents,
    store,
    accounts,
    files,
    outbox: localOutbox,
    stopJobs,

    /**
     * Answers a request to one of the services. Returns false when the request is for the site.
     */
    handle(request: IncomingMessage, response: ServerResponse): boolean {
      const address = request.url ?? "/";
      // "//", for example, starts like another host's address but names no host.
      if (!URL.canParse(address, "http://localhost")) {
        response.writeHead(400).end();
        return true;
      }
      const url = new URL(address, "http://localhost");
      const service = services.find(({ matches }) => matches(url.pathname));
      if (!service) return false;
      answering.add(response);
      response.on("close", () => answering.delete(response));
      const answer = async () => {
        // Requests with a body wait for the processor only after the body has arrived.
        if (request.method === "GET") await waitForCpu();
        await service.handle({ request, response, url });
      };
      runForClient(request.socket.remoteAddress ?? "", answer).catch((error) => {
        if (!(error instanceof PlatformError)) {
          console.error(`[backend] ${request.method} ${url.pathname} failed:`, error);
        }
        if (response.headersSent) response.end();
        else sendError(response, error);
      });
      return true;
    },

    /** Open pages reconnect to the next back end on their own. */
    close() {
      stopJobs();
      for (const response of answering) response.destroy();
      sql.close();
      if (folder) unlockDataFolder(folder);
    },
  };
}
