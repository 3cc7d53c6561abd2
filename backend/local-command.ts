import { reject } from "./errors";
import { type Exchange, parseFields, readText, type Service, sendError, sendJson } from "./http";

/** Browsers send the origin of the calling page; commands on this machine send none. */
const isFromPage = ({ request }: Exchange): boolean =>
  request.headers.origin !== undefined || request.headers["sec-fetch-site"] !== undefined;

/**
 * A service for commands on this machine that play an outside party, such as a bank or a shop.
 * Web pages can't call it.
 */
export const localCommand = (
  address: string,
  run: (sent: Record<string, unknown>) => unknown,
): Service => ({
  matches: (path) => path === address,
  async handle(exchange) {
    const { request, response } = exchange;
    try {
      if (request.method !== "POST" || isFromPage(exchange)) {
        reject("permission-denied", "Only this machine's own commands may do this.");
      }
      sendJson(response, run(parseFields(await readText(request))));
    } catch (error) {
      sendError(response, error);
    }
  },
});
