import type { IncomingMessage, ServerResponse } from "node:http";
import { DAY_MS } from "../src/lib/time";
import type { ReadToken } from "./caller";
import { runForClient } from "./client-address";
import { PlatformError } from "./errors";
import { waitForCpu } from "./fair-queue";
import { type Service, sendError } from "./http";
import { startJobs } from "./jobs";
import { createOperations } from "./operations";
import { createShortLinkService } from "./operations/affiliate/follow-link";
import { createPartnerApi } from "./operations/affiliate/partner-api";
import type { OperationContext } from "./operations/handlers";
import { checkAllocations } from "./operations/order/check-allocations";
import { checkSums } from "./operations/order/check-sums";
import { createPaymentSmsService } from "./operations/order/payment-sms";
import { createCatalogueService } from "./operations/shop/catalogue";
import type { DocumentTable } from "./platform/document-table";
import { type DocumentGuard, Documents } from "./platform/documents";
import { createOperationsService } from "./platform/operations-service";
import { createClientRateLimit } from "./rate-limits";
import { createStore, type Store } from "./store";
import { createWorkerService } from "./worker";
import { createMetaWebhook } from "./worker/inbox/meta-webhook";

/** In characters, because documents are kept in memory. */
const MAX_GROWTH = 50_000_000;

/** Opens the documents with the checks that every commit has to pass. */
export function openDocuments(
  table: DocumentTable,
  checkQuery?: DocumentGuard["checkQuery"],
): { documents: Documents; store: Store } {
  const documents = new Documents(table, {
    checkQuery,
    checkChanges(changes) {
      changes.forEach(checkSums);
      checkAllocations(changes, store);
    },
    checkGrowth: createClientRateLimit(MAX_GROWTH, DAY_MS),
  });
  const store = createStore(documents);
  return { documents, store };
}

type Parts = Pick<OperationContext, "store" | "accounts" | "files" | "outbox"> & {
  documents: Documents;
  readToken: ReadToken;
};

/**
 * Starts what the back end does wherever it runs: operations, worker, webhooks, triggers and
 * schedules.
 */
export function startServices({ documents, readToken, ...parts }: Parts): {
  services: Service[];
  stopJobs: () => void;
} {
  const { store, files, outbox } = parts;
  const stopJobs = startJobs(documents, store, outbox);
  const catalogue = createCatalogueService(documents, store);
  return {
    services: [
      // Runs before the services that ask for a person's token: its requests are signed by their
      // sender instead.
      createMetaWebhook({ store, files }),
      createWorkerService({ readToken, store, outbox }),
      createPaymentSmsService(store),
      createShortLinkService(store),
      createPartnerApi(store),
      catalogue.service,
      createOperationsService({ readToken, run: createOperations(parts) }),
    ],
    stopJobs() {
      stopJobs();
      catalogue.stop();
    },
  };
}

/**
 * Lets one of the services answer a request. Returns false when the request is for none of them.
 * `client` is the network address of the client.
 */
export function answerRequest(
  services: readonly Service[],
  { request, response }: { request: IncomingMessage; response: ServerResponse },
  client: string,
): boolean {
  const address = request.url ?? "/";
  // "//", for example, starts like another host's address but names no host.
  if (!URL.canParse(address, "http://localhost")) {
    response.writeHead(400).end();
    return true;
  }
  const url = new URL(address, "http://localhost");
  const service = services.find(({ matches }) => matches(url.pathname));
  if (!service) return false;
  const answer = async () => {
    // Requests with a body wait for the processor only after the body has arrived.
    if (request.method === "GET") await waitForCpu();
    await service.handle({ request, response, url });
  };
  runForClient(client, answer).catch((error) => {
    if (!(error instanceof PlatformError)) {
      console.error(`[backend] ${request.method} ${url.pathname} failed:`, error);
    }
    if (response.headersSent) response.end();
    else sendError(response, error);
  });
  return true;
}
