import type { Caller, ReadToken } from "../caller";
import { allowOrigin, bearerToken, type Exchange, readText, type Service, sendJson } from "../http";
import type { Outbox } from "../outbox";
import type { Store } from "../store";

export type WorkerContext = { caller: Caller; store: Store; outbox: Outbox; now: number };

export type WorkerAnswer = { status?: number; body: Record<string, unknown> };

/** Answers one request; `input` is the query of a GET and the JSON body of a POST. */
export type Endpoint = (
  input: Record<string, unknown>,
  context: WorkerContext,
) => WorkerAnswer | Promise<WorkerAnswer>;

/** Keys are a method and a path, such as "POST /chat-general/start". */
const endpoints: Record<string, Endpoint> = {};

const PREFIX = "/worker";

async function readInput({ request, url }: Exchange): Promise<Record<string, unknown>> {
  if (request.method === "GET") return Object.fromEntries(url.searchParams);
  const body: unknown = JSON.parse((await readText(request)) || "{}");
  return typeof body === "object" && body !== null ? (body as Record<string, unknown>) : {};
}

/** The assistant worker under the server's own port. */
export const createWorkerService = ({
  readToken,
  ...services
}: { readToken: ReadToken } & Omit<WorkerContext, "caller" | "now">): Service => ({
  matches: (path) => path.startsWith(`${PREFIX}/`),
  async handle(exchange) {
    const { request, response, url } = exchange;
    if (allowOrigin(exchange)) return;
    const name = `${request.method} ${url.pathname.slice(PREFIX.length)}`;
    const endpoint = Object.hasOwn(endpoints, name) && endpoints[name];
    if (!endpoint) {
      console.warn(`[worker] "${name}" is called, but nobody has written it yet.`);
      sendJson(response, { success: false, error: "Not available yet." }, 404);
      return;
    }
    try {
      const caller = readToken(bearerToken(request));
      const context = { ...services, caller, now: Date.now() };
      const { status, body } = await endpoint(await readInput(exchange), context);
      sendJson(response, body, status);
    } catch (error) {
      console.error(`[worker] ${name} failed:`, error);
      sendJson(response, { success: false, error: "Something went wrong." }, 500);
    }
  },
});
