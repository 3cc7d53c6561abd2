import type { ReadToken } from "../caller";
import { PlatformError } from "../errors";
import { allowOrigin, bearerToken, readText, type Service, sendError, sendJsonText } from "../http";
import type { DocumentAccess } from "./access";
import { accessFor } from "./caller-access";
import { documentRequests } from "./document-requests";
import type { Documents } from "./documents";
import { openListenStream } from "./listen-stream";
import { toRefusal } from "./refusal";
import { MAX_BYTES, webChannel } from "./web-channel";
import { openWriteStream } from "./write-stream";

const STREAM = /^\/google\.firestore\.v1\.Firestore\/(Listen|Write)\/channel$/;
const REQUEST = /^\/v1\/((projects\/[^/]+\/databases\/[^/]+)\/documents(?:\/.+)?):(\w+)$/;

const isMethod = (name: string): name is keyof typeof documentRequests =>
  Object.hasOwn(documentRequests, name);

/** Implements the document protocol of the official SDK. */
export function createDocumentService({
  documents,
  access,
  readToken,
}: {
  documents: Documents;
  access: DocumentAccess;
  readToken: ReadToken;
}): Service {
  const accessOf = (token: string | undefined) => accessFor(readToken(token), access);
  const streams = {
    Listen: webChannel((token, send) => openListenStream(documents, accessOf(token), send)),
    Write: webChannel((token, send) => openWriteStream(documents, accessOf(token), send)),
  };

  return {
    matches: (path) => STREAM.test(path) || path.startsWith("/v1/projects/"),

    async handle(exchange) {
      if (allowOrigin(exchange)) return;
      const { request, response, url } = exchange;
      const stream = STREAM.exec(url.pathname)?.[1];
      if (stream) return streams[stream as keyof typeof streams](exchange);

      try {
        const path = decodeURIComponent(url.pathname);
        const [, parent = "", database = "", method = ""] = REQUEST.exec(path) ?? [];
        if (!isMethod(method)) throw new PlatformError("unimplemented", `No method "${method}"`);
        const body = JSON.parse(await readText(request, MAX_BYTES));
        const access = accessOf(bearerToken(request));
        const asked = { documents, access, database, parent };
        sendJsonText(response, documentRequests[method](asked, body));
      } catch (error) {
        sendError(response, toRefusal(error));
      }
    },
  };
}
