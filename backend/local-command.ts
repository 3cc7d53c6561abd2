import { reject } from "./errors";
import { type Exchange, parseFields, readText, type Service, sendError, sendJson } from "./http";

/** Web pages name where they come from; a command on this machine has nothing to name. */
const isFromPage = ({ request }: Exchange): boolean =>
  request.headers.origin !== undefined || request.headers["sec-fetch-site"] !== undefined;

/** Lets this machine play somebody outside, such as a bank or a shop; no page can. */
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
