/*
 * Gets an access token from the platform's metadata server and keeps it in memory, so that later
 * calls share it until shortly before it expires.
 */
import { asNumber, asRecord, asText } from "../../src/lib/records";
import { MINUTE_MS, SECOND_MS } from "../../src/lib/time";
import { callService } from "./call-service";

/** The hosted platform gives its own functions a token for its other services. */
const ADDRESS =
  "http://metadata.google.internal/computeMetadata/v1/instance/service-accounts/default/token";

let known = { token: "", until: 0 };

export async function platformToken(): Promise<string> {
  if (Date.now() < known.until) return known.token;
  const { body } = await callService(ADDRESS, { headers: { "Metadata-Flavor": "Google" } });
  const { access_token, expires_in } = asRecord(body);
  // A token for 3600 seconds is reused for 59 minutes; the minute taken off keeps it from expiring
  // on its way to a service.
  const lastsMs = asNumber(expires_in) * SECOND_MS;
  known = { token: asText(access_token), until: Date.now() + lastsMs - MINUTE_MS };
  return known.token;
}
