/*
 * Serves the partner API: checks the request's key, the affiliate's status and the rate limits,
 * then sends the data or a refusal as JSON. The order of these steps matters, because the limits
 * are counted per key, and only for requests that pass the earlier checks. The data itself comes
 * from answerPartner. The counters are made with the service and shared by all its requests.
 */
import type { ServerResponse } from "node:http";
import {
  API_PER_DAY_LIMIT,
  API_PER_MINUTE_LIMIT,
  PARTNER_API_PATH,
} from "../../../src/affiliate/partner-api";
import { DAY_MS, MINUTE_MS, SECOND_MS } from "../../../src/lib/time";
import { type Exchange, type Service, sendJson } from "../../http";
import { createRateLimit } from "../../rate-limits";
import type { Store } from "../../store";
import { findApiKey, updateKeyUse } from "./api-keys";
import { answerPartner } from "./partner-answers";
import { storedAffiliate } from "./stored-affiliates";

/** All paths below this one belong to the API, even unknown ones. */
export const PARTNER_API = "/aff-api/";

/**
 * The names are sent as error codes, so programs may depend on them. Messages can change more
 * freely.
 */
const REFUSALS = {
  no_key: { status: 401, message: "Send your key in the Authorization header: Bearer zem_…" },
  bad_key: { status: 401, message: "This key is wrong or deleted." },
  api_off: {
    status: 403,
    message: "Zemora has not switched the API on for your account, or it is paused.",
  },
  not_found: { status: 404, message: "There is no such address or product." },
  rate_limited: {
    status: 429,
    message: `One key may ask ${API_PER_MINUTE_LIMIT} times a minute and ${API_PER_DAY_LIMIT} times a day. Wait as long as Retry-After says.`,
  },
};

function refuse(response: ServerResponse, code: keyof typeof REFUSALS): void {
  const { status, message } = REFUSALS[code];
  sendJson(response, { ok: false, error: { code, message } }, status);
}

/** The path below the API's address. Malformed ones match nothing. */
function pathOf(address: URL): string {
  // Decoding throws on broken percent-encoding such as "%E0%A4%A". The empty path returned then
  // has no leading slash, so it leads to not_found.
  try {
    return decodeURIComponent(address.pathname.slice(PARTNER_API_PATH.length));
  } catch {
    return "";
  }
}

/** Lets affiliates' programs read products, links and figures. Each program needs a key. */
export function createPartnerApi(store: Store): Service {
  const limits = [
    createRateLimit(API_PER_MINUTE_LIMIT, MINUTE_MS),
    createRateLimit(API_PER_DAY_LIMIT, DAY_MS),
  ];

  /** How long a key must wait for its rate limit; 0 if it needn't. */
  const waitOf = (keyId: string, now: number): number =>
    Math.max(
      ...limits.map((limit) => (limit.isReached(keyId, now) ? limit.restOf(keyId, now) : 0)),
    );

  function handle({ request, response, url }: Exchange) {
    // "Bearer" may be in any letter case. A missing header and another scheme both leave sent
    // undefined.
    const [, sent] = /^Bearer\s+(\S+)$/i.exec(request.headers.authorization?.trim() ?? "") ?? [];
    if (!sent) return refuse(response, "no_key");
    const key = findApiKey(store, sent);
    if (!key) return refuse(response, "bad_key");
    const affiliate = storedAffiliate(store, key.affiliateUid);
    // A key outlives a pause, so the account is checked at each request. A missing affiliate
    // record is refused here too.
    if (affiliate?.status !== "approved" || !affiliate.apiEnabled) {
      return refuse(response, "api_off");
    }

    const now = Date.now();
    // If both limits are reached, the longer wait counts. With the shorter one, a program would
    // return just to be refused again.
    const wait = waitOf(key.id, now);
    if (wait > 0) {
      // Rounded up, so that nobody comes back too early: 39.2 seconds becomes 40. The header must
      // be set before refuse sends the answer.
      response.setHeader("Retry-After", Math.ceil(wait / SECOND_MS));
      return refuse(response, "rate_limited");
    }
    // Counted after both limits have passed, so a refused request doesn't use up either. Requests
    // for unknown addresses do count, as the answer is looked up later.
    for (const limit of limits) limit.count(key.id, now);
    updateKeyUse(store, key, now);

    // Other methods get not_found, and they have been counted by now.
    const isRead = request.method === "GET";
    const asked = { store, affiliate, query: url.searchParams, now };
    const answer = isRead ? answerPartner(pathOf(url), asked) : null;
    if (answer) sendJson(response, { ok: true, ...answer });
    else refuse(response, "not_found");
  }

  // The added slash makes "/aff-api" match as well, but not "/aff-apis".
  return { matches: (path) => `${path}/`.startsWith(PARTNER_API), handle };
}
