/*
 * Answers the SDK's HTTP requests by passing each one to the handler in `documentRequests` that
 * its URL names, and leaves the listen channel to `webChannel`. Requests and streams both turn
 * their token into access rights through `accessOf`. What fails inside the `try` passes through
 * `toRefusal` before it is sent.
 */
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

const LISTEN = "/google.firestore.v1.Firestore/Listen/channel";
/**
 * "/v1/projects/p/databases/d/documents/a/1:commit" yields the parent
 * "projects/p/databases/d/documents/a/1", the database "projects/p/databases/d" and the method
 * "commit".
 */
const REQUEST = /^\/v1\/((projects\/[^/]+\/databases\/[^/]+)\/documents(?:\/.+)?):(\w+)$/;

/**
 * Looks at own properties only, so that an inherited name such as "toString" in a URL isn't taken
 * for a handler.
 */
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
  const listen = webChannel((token, send) => openListenStream(documents, accessOf(token), send));

  return {
    matches: (path) => path === LISTEN || path.startsWith("/v1/projects/"),

    async handle(exchange) {
      if (allowOrigin(exchange)) return;
      const { request, response, url } = exchange;
      if (url.pathname === LISTEN) return listen(exchange);

      try {
        const path = decodeURIComponent(url.pathname);
        // A path that doesn't match leaves the method empty, which is then refused like an unknown
        // name.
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
