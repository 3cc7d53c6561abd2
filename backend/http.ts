import type { IncomingMessage, ServerResponse } from "node:http";
import { gzip } from "node:zlib";
import { PRODUCT_DOMAIN } from "../src/platform/settings";
import { asPlatformError, PlatformError } from "./errors";
import { waitForCpu } from "./fair-queue";
import { MemoryBudget } from "./memory-budget";
import { siteOrigin } from "./site-origin";

export type Exchange = { request: IncomingMessage; response: ServerResponse; url: URL };

/**
 * One part of the server. The first service whose `matches` accepts the path answers the request.
 */
export type Service = {
  matches: (path: string) => boolean;
  handle: (exchange: Exchange) => Promise<void> | void;
};

const EXPOSED_HEADERS =
  "X-Goog-Upload-URL, X-Goog-Upload-Status, X-Goog-Upload-Size-Received, X-HTTP-Session-Id";

/** Other host names of this machine, such as a container's. */
export const OTHER_HOSTS = (process.env.HOSTS ?? "")
  .split(",")
  .map((host) => host.trim().toLowerCase())
  .filter(Boolean);

const hostOf = (address: string): string =>
  URL.canParse(address) ? new URL(address).hostname : "";

/** Accepts addresses on this machine and the phone app's own origin. */
export const isLocalAddress = (address: string): boolean => {
  const host = hostOf(address);
  return (
    host === "localhost" ||
    host.endsWith(".localhost") ||
    host === "127.0.0.1" ||
    OTHER_HOSTS.includes(host)
  );
};

/** The site with its sub-hosts. */
const isOwnAddress = (address: string): boolean => {
  const host = hostOf(address);
  return host === PRODUCT_DOMAIN || host.endsWith(`.${PRODUCT_DOMAIN}`);
};

/** Allows calls from the site, on this machine too, and answers CORS preflight requests. */
export function allowOrigin({ request, response }: Exchange): boolean {
  const origin = request.headers.origin;
  if (origin && (isLocalAddress(origin) || isOwnAddress(origin))) {
    response.setHeader("Access-Control-Allow-Origin", origin);
    response.setHeader("Access-Control-Allow-Credentials", "true");
    response.setHeader("Access-Control-Expose-Headers", EXPOSED_HEADERS);
    response.setHeader("Vary", "Origin");
  }
  if (request.method !== "OPTIONS") return false;
  response.setHeader("Access-Control-Allow-Methods", "GET, POST, PATCH, PUT, DELETE");
  response.setHeader(
    "Access-Control-Allow-Headers",
    request.headers["access-control-request-headers"] ?? "",
  );
  response.setHeader("Access-Control-Max-Age", "7200");
  response.writeHead(204).end();
  return true;
}

/** Larger files are uploaded in parts. */
const MAX_FILE_BYTES = 32 * 1024 * 1024;
const MAX_TEXT_BYTES = 1024 * 1024;

const arriving = new MemoryBudget<IncomingMessage>(256 * 1024 * 1024, (request) =>
  request.destroy(),
);

const tooLarge = () => new PlatformError("invalid-argument", "This is too large");

/** Reads the request body, then waits for a turn on the processor. */
export async function readBytes(
  request: IncomingMessage,
  mostBytes = MAX_FILE_BYTES,
): Promise<Buffer> {
  // The hosted platform has read the body already.
  if ("rawBody" in request && Buffer.isBuffer(request.rawBody)) {
    if (request.rawBody.length > mostBytes) throw tooLarge();
    return request.rawBody;
  }
  const chunks: Buffer[] = [];
  let size = 0;
  try {
    for await (const chunk of request) {
      size += chunk.length;
      if (size > mostBytes) throw tooLarge();
      arriving.set(request, size);
      chunks.push(chunk);
    }
    await waitForCpu();
  } catch (error) {
    if (error instanceof PlatformError || request.complete) throw error;
    throw new PlatformError("unavailable", "The connection was lost");
  } finally {
    arriving.set(request, 0);
  }
  return Buffer.concat(chunks);
}

export const readText = async (
  request: IncomingMessage,
  mostBytes = MAX_TEXT_BYTES,
): Promise<string> => (await readBytes(request, mostBytes)).toString("utf8");

/** Parses a JSON object that comes from outside. */
export function parseFields(text: string): Record<string, unknown> {
  try {
    return Object(JSON.parse(text));
  } catch {
    throw new PlatformError("invalid-argument", "The request is not JSON");
  }
}

export const sendJson = (response: ServerResponse, body: unknown, status = 200): void =>
  sendJsonText(response, JSON.stringify(body), status);

/** Compressing shorter texts isn't worth the time. */
const PACKED_FROM = 4_000;

export function sendJsonText(response: ServerResponse, json: string, status = 200): void {
  const accepted = String(response.req.headers["accept-encoding"]);
  const isPacked = json.length >= PACKED_FROM && accepted.includes("gzip");
  response.writeHead(status, {
    "Content-Type": "application/json; charset=utf-8",
    ...(isPacked && { "Content-Encoding": "gzip" }),
  });
  if (isPacked) gzip(json, (_error, bytes) => response.end(bytes));
  else response.end(json);
}

/** Sends an error in the format that documents, operations and files share. */
export function sendError(response: ServerResponse, error: unknown): void {
  const { http, status, message, details } = asPlatformError(error);
  sendJson(response, { error: { code: http, status, message, details } }, http);
}

/**
 * The address under which the browser reached this server. A client can send any host name, and
 * letters to other people link to this address, so only known hosts count.
 */
export function requestOrigin({ headers }: IncomingMessage): string {
  const origin = `http://${headers.host}`;
  return isLocalAddress(origin) ? origin : siteOrigin();
}

export const bearerToken = (request: IncomingMessage): string | undefined =>
  request.headers.authorization?.replace(/^(Bearer|Firebase) /, "");
