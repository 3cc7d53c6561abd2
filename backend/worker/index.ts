/*
 * Serves the requests under /worker by looking up an endpoint in one table, merged from the
 * feature modules and keyed by method and path. The handler settles the origin first, then finds
 * the endpoint, works out the caller, reads the input and runs the endpoint inside withPages. The
 * caller has to be known before the input is read, because the size limit of the body depends on
 * their rights. An endpoint returns a JSON body or a file, or throws: a PlatformError is answered
 * with its own status, anything else is logged and answered with 500.
 */
import type { ServerResponse } from "node:http";
import type { Visitor } from "../access/visitor";
import { authorize } from "../authorize";
import type { ReadToken } from "../caller";
import { addressOf } from "../client-address";
import { PlatformError } from "../errors";
import {
  allowOrigin,
  bearerToken,
  type Exchange,
  parseFields,
  readText,
  type Service,
  sendJson,
} from "../http";
import { withPages } from "../japan/pages";
import { sendEmail } from "./email";
import type { Endpoint, WorkerContext } from "./endpoint";
import { sendExchangeRate } from "./exchange-rate";
import { guestChatEndpoints } from "./guest-chat";
import { inboxEndpoints } from "./inbox";
import { itemReviewEndpoints } from "./item-reviews";
import { japanPageEndpoints } from "./japan-pages";
import { sendCampaign } from "./marketing-email";
import { orderChatEndpoints } from "./order-chat";
import { picksOrderEndpoints } from "./picks-orders";
import { pictureEndpoints } from "./remote-pictures";
import { socialReviewEndpoints } from "./social-reviews";

/** Keys are a method and a path, such as "POST /chat-general/start". */
export const endpoints: Record<string, Endpoint> = {
  ...guestChatEndpoints,
  ...orderChatEndpoints,
  ...picksOrderEndpoints,
  ...pictureEndpoints,
  ...japanPageEndpoints,
  ...itemReviewEndpoints,
  ...socialReviewEndpoints,
  ...inboxEndpoints,
  "GET /exchange-rate": sendExchangeRate,
  "POST /email": sendEmail,
  "POST /marketing-email": sendCampaign,
};

const PREFIX = "/worker";

/** A campaign contains a whole page for each of thousands of readers. */
const MOST_CAMPAIGN_BYTES = 100 * 1024 * 1024;

async function readInput(
  { request, url }: Exchange,
  caller: Visitor,
): Promise<Record<string, unknown>> {
  // Query values are strings, and a repeated parameter keeps only its last value.
  if (request.method === "GET") return Object.fromEntries(url.searchParams);
  // Only callers who may manage marketing get the 100 MB limit; for others undefined leaves the
  // limit to readText.
  const most = caller.may("marketing", "manage") ? MOST_CAMPAIGN_BYTES : undefined;
  // An empty body is read as an empty object, so a POST without fields still reaches its endpoint.
  return parseFields((await readText(request, most)) || "{}");
}

/** Sends a file from another site under our own address, so scripts in it must not run. */
function sendPicture(response: ServerResponse, { type, bytes }: { type: string; bytes: Buffer }) {
  // With nosniff the browser keeps to the declared type instead of guessing HTML from the bytes,
  // and the policy sandboxes the file when it is opened as a page. Caches may keep it for 86,400
  // seconds, which is one day.
  response.writeHead(200, {
    "Content-Type": type,
    "Content-Length": bytes.length,
    "Content-Security-Policy": "default-src 'none'; sandbox",
    "X-Content-Type-Options": "nosniff",
    "Cache-Control": "public, max-age=86400",
  });
  response.end(bytes);
}

/** The assistant worker, on the server's own port. */
export const createWorkerService = ({
  readToken,
  ...services
}: { readToken: ReadToken } & Omit<WorkerContext, "caller" | "address" | "now">): Service => ({
  matches: (path) => path.startsWith(`${PREFIX}/`),
  async handle(exchange) {
    const { request, response, url } = exchange;
    if (allowOrigin(exchange)) return;
    // "GET /worker/og-image?url=x" becomes "GET /og-image": matches has already checked the
    // prefix, so it can be cut by length, and pathname leaves out the query.
    const name = `${request.method} ${url.pathname.slice(PREFIX.length)}`;
    const endpoint = Object.hasOwn(endpoints, name) && endpoints[name];
    if (!endpoint) {
      console.warn(`[worker] "${name}" is called, but nobody has written it yet.`);
      sendJson(response, { success: false, error: "Not available yet." }, 404);
      return;
    }
    try {
      const caller = authorize(readToken(bearerToken(request)), services.store);
      const address = addressOf(request);
      const input = await readInput(exchange, caller);
      // The endpoint gets one value of now, so its time checks and the times it stores can agree.
      const answer = await withPages(() =>
        endpoint(input, { ...services, caller, address, now: Date.now() }),
      );
      if ("file" in answer) sendPicture(response, answer.file);
      else sendJson(response, answer.body, answer.status);
    } catch (error) {
      if (error instanceof PlatformError) {
        // The details are spread last, so a field of theirs replaces error or code if it has the
        // same name.
        const { http, message, code, details } = error;
        const answer = { error: message, code, ...details };
        sendJson(response, { success: false, ...answer }, http);
        return;
      }
      // The real error goes only to the log; the caller gets a general text in two languages.
      console.error(`[worker] ${name} failed:`, error);
      const sorry = { error: "Something went wrong.", messageBn: "দুঃখিত, একটা সমস্যা হয়েছে।" };
      sendJson(response, { success: false, ...sorry }, 500);
    }
  },
});
