import type { Caller, ReadToken } from "../caller";
import { addressOf } from "../client-address";
import { asPlatformError, PlatformError } from "../errors";
import {
  allowOrigin,
  bearerToken,
  parseFields,
  readText,
  type Service,
  sendError,
  sendJson,
} from "../http";

/** Calls by staff may contain a photo. */
const MOST_BYTES = 10 * 1024 * 1024;

const ROUTE = /^\/[^/]+\/asia-northeast1\/([^/]+)$/;

/** Implements the platform's protocol for callable functions; `run` executes them. */
export const createOperationsService = ({
  readToken,
  run,
}: {
  readToken: ReadToken;
  /** `address` is the caller's network address. */
  run: (name: string, payload: unknown, caller: Caller, address: string) => Promise<unknown>;
}): Service => ({
  matches: (path) => ROUTE.test(path),

  async handle(exchange) {
    if (allowOrigin(exchange)) return;
    const { request, response, url } = exchange;
    const [, name = ""] = ROUTE.exec(url.pathname) ?? [];
    try {
      const { data } = parseFields(await readText(request, MOST_BYTES));
      const address = addressOf(request);
      const result = await run(name, data, readToken(bearerToken(request)), address);
      sendJson(response, { result: result ?? null });
    } catch (error) {
      if (!(error instanceof PlatformError)) console.error(`[operation] ${name} failed:`, error);
      const { code, message, details } = asPlatformError(error);
      // The SDK adds the HTTP status to `message`, so pages show the copy in `details`.
      sendError(response, new PlatformError(code, message, { ...details, message }));
    }
  },
});
