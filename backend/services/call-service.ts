import { SECOND_MS } from "../../src/lib/time";
import { IS_LOCAL } from "../../src/platform/settings";

export type ServiceAnswer = { ok: boolean; status: number; body: unknown };

type Call = { headers?: Record<string, string>; json?: unknown; timeoutMs?: number };

/**
 * Calls an outside service. Sends `json` with POST if there is any. Throws when the service doesn't
 * answer in time. Errors never contain the address, which may hold a secret.
 */
export async function callService(
  address: string,
  { headers = {}, json, timeoutMs = 10 * SECOND_MS }: Call = {},
): Promise<ServiceAnswer> {
  const { origin } = new URL(address);
  try {
    const response = await fetch(address, {
      method: json === undefined ? "GET" : "POST",
      headers: { Accept: "application/json", "Content-Type": "application/json", ...headers },
      ...(json !== undefined && { body: JSON.stringify(json) }),
      signal: AbortSignal.timeout(timeoutMs),
    });
    const text = await response.text();
    return { ok: response.ok, status: response.status, body: text && JSON.parse(text) };
  } catch (error) {
    const reason = error instanceof Error ? error.name : "unknown error";
    throw new Error(`${origin} gave no usable answer (${reason}).`);
  }
}

/**
 * Returns the address of a service. The local site uses its own server, which plays the service;
 * without a server, as in most tests, the address is empty.
 */
export function serviceAddress(address: string, standIn: string): string {
  if (!IS_LOCAL) return address;
  const { ZEMORA_ORIGIN, ZEMORA_OUTSIDE = ZEMORA_ORIGIN } = process.env;
  return ZEMORA_OUTSIDE ? ZEMORA_OUTSIDE + standIn : "";
}
