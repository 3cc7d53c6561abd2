import { createServer, type IncomingMessage, type ServerResponse } from "node:http";
import { setTimeout as wait } from "node:timers/promises";
import { HOUR_MS, SECOND_MS } from "../../src/lib/time";
import { FIREBASE_WEB_CONFIG, FUNCTIONS_REGION } from "../../src/platform/settings";
import type { Service } from "../http";
import { migrate } from "../migrations";
import { outsideParties } from "../outside-parties";
import { createMailer } from "../services/email";
import { platformToken } from "../services/platform-token";
import { answerRequest, openDocuments, startServices } from "../shared-services";
import { accountDirectory, withAccountRecords } from "./accounts";
import { startReader } from "./ask-now";
import { Firestore } from "./firestore";
import { FirestoreTable } from "./firestore-table";
import { createTokenReader, loadCertificates } from "./id-tokens";
import { keepFresh } from "./keep-fresh";
import { createStoredFiles } from "./stored-files";

const TOKEN_KEPT_MS = 20 * SECOND_MS;

/** Called each minute. The platform gives a function the processor only while somebody waits. */
const CLOCK = "/clock";
const CLOCK_MS = 58 * SECOND_MS;

const OPERATION = /^\/\w+(?=$|\?)/;

/** The client's own headers come first; the platform adds the last one. */
const clientOf = ({ headers }: IncomingMessage): string =>
  String(headers["x-forwarded-for"] ?? "")
    .split(",")
    .at(-1)
    ?.trim() ?? "";

/** Keeps an answer back until all that it could tell of is stored. */
function holdBack(response: ServerResponse, settled: () => Promise<void>): void {
  const { end } = response;
  response.end = (...args: unknown[]) => {
    settled().then(() => Reflect.apply(end, response, args));
    return response;
  };
}

/** An instance that can't store any more must not answer. The next one begins with what is stored. */
function endInstance(reason: unknown): never {
  console.error("[back end] this instance may no longer write, and ends:", reason);
  process.exit(1);
}

/** Opens the back end on the hosted platform, or on its emulators if their addresses are set. */
export async function openHostedBackEnd() {
  const { env } = process;
  const project = env.GCLOUD_PROJECT ?? FIREBASE_WEB_CONFIG.projectId;
  const emulator = env.FIRESTORE_EMULATOR_HOST;
  const token = emulator
    ? () => "owner"
    : await keepFresh("the server's token", TOKEN_KEPT_MS, platformToken);
  const certificates = env.FIREBASE_AUTH_EMULATOR_HOST
    ? () => null
    : await keepFresh("the certificates", HOUR_MS, loadCertificates);
  const storage = env.STORAGE_EMULATOR_HOST ?? "https://storage.googleapis.com";

  const origin = emulator ? `http://${emulator}` : "https://firestore.googleapis.com";
  const firestore = new Firestore({ origin, project, token });
  const table = await FirestoreTable.open(firestore, startReader(), endInstance);
  const { documents, store } = openDocuments(table);
  migrate(store);
  const shared = startServices({
    documents,
    store,
    accounts: accountDirectory(store),
    files: createStoredFiles({
      origin: storage,
      bucket: FIREBASE_WEB_CONFIG.storageBucket,
      token,
    }),
    outbox: createMailer(store),
    readToken: withAccountRecords(createTokenReader(project, certificates), store),
  });

  const answerFrom = (
    services: readonly Service[],
    request: IncomingMessage,
    response: ServerResponse,
  ) => {
    holdBack(response, () => table.settled());
    const isKnown = answerRequest(services, { request, response }, clientOf(request));
    if (!isKnown) response.writeHead(404).end();
  };

  // The emulator answers one call at a time, so shops and banks need an address of their own: the
  // back end asks them while it answers.
  if (env.ZEMORA_OUTSIDE) {
    const outside = outsideParties(store);
    createServer((request, response) => answerFrom(outside, request, response)).listen(
      Number(new URL(env.ZEMORA_OUTSIDE).port),
      "127.0.0.1",
    );
  }

  return {
    async answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
      if (request.url === CLOCK) {
        await wait(CLOCK_MS);
        response.end();
        return;
      }
      // The site calls operations by their name alone.
      if (OPERATION.test(request.url ?? "")) {
        request.url = `/${project}/${FUNCTIONS_REGION}${request.url}`;
      }
      answerFrom(shared.services, request, response);
    },
  };
}
