import { type LookupAddress, lookup } from "node:dns";
import { type ClientRequestArgs, type IncomingMessage, request as requestHttp } from "node:http";
import { request as requestHttps } from "node:https";
import { isIP, type LookupFunction } from "node:net";
import { safeHttpUrl } from "../../src/lib/links";
import { reject } from "../errors";
import { isPublicAddress } from "./public-address";

export type Fetched = {
  /** The address after all redirects. */
  url: string;
  type: string;
  charset: string;
  bytes: Buffer;
};

type MayReach = (address: string) => boolean;

type Wanted = {
  /** A word for people: "picture", "page". */
  what: string;
  type: RegExp;
  headers: Record<string, string>;
  timeoutMs: number;
  maxBytes: number;
  /** Decides by network address; by default, only the public internet may be reached. */
  mayReach?: MayReach;
};

const MAX_REDIRECTS = 4;

/**
 * Checks the same address that is then connected to, so that a host name can't resolve
 * differently in between.
 */
const guardedLookup =
  (mayReach: MayReach): LookupFunction =>
  (host, options, callback) => {
    lookup(host, { ...options, all: true }, (error, found: LookupAddress[]) => {
      const open = found?.filter(({ address }) => mayReach(address)) ?? [];
      const [first] = open;
      if (error || !first) callback(error ?? new Error(`${host} is not public`), "", 0);
      else if (options.all) callback(null, open);
      else callback(null, first.address, first.family);
    });
  };

function open(
  url: URL,
  { headers, mayReach = isPublicAddress }: Wanted,
  signal: AbortSignal,
): Promise<IncomingMessage> {
  const host = url.hostname.replace(/^\[|\]$/g, "");
  // Numeric hosts skip the lookup, so check them here.
  if (isIP(host) && !mayReach(host)) reject("invalid-argument", "This address is not public.");
  const options: ClientRequestArgs = {
    lookup: guardedLookup(mayReach),
    signal,
    agent: false,
    headers: { "Accept-Encoding": "identity", ...headers },
  };
  const request = url.protocol === "https:" ? requestHttps : requestHttp;
  return new Promise((resolve, reject) => {
    request(url, options, resolve).on("error", reject).end();
  });
}

async function read(response: IncomingMessage, url: string, wanted: Wanted): Promise<Fetched> {
  const { what, maxBytes } = wanted;
  const contentType = response.headers["content-type"]?.toLowerCase() ?? "";
  const type = contentType.split(";")[0]?.trim() ?? "";
  if (response.statusCode !== 200 || !wanted.type.test(type)) {
    reject("invalid-argument", `There is no ${what}.`);
  }
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of response) {
    size += chunk.length;
    if (size > maxBytes) reject("invalid-argument", `This ${what} is too large.`);
    chunks.push(chunk);
  }
  const charset = /charset="?([\w-]+)/.exec(contentType)?.[1] ?? "";
  return { url, type, charset, bytes: Buffer.concat(chunks) };
}

/** Fetches a file or page from another site. Private and local addresses are refused. */
export async function fetchPublic(address: unknown, wanted: Wanted): Promise<Fetched> {
  const signal = AbortSignal.timeout(wanted.timeoutMs);
  let next = safeHttpUrl(address);
  for (let redirects = 0; next && redirects <= MAX_REDIRECTS; redirects++) {
    const url = new URL(next);
    const response = await open(url, wanted, signal);
    try {
      const { location } = response.headers;
      const isMoved = location && [301, 302, 303, 307, 308].includes(response.statusCode ?? 0);
      if (!isMoved) return await read(response, next, wanted);
      next = URL.canParse(location, url.href) ? safeHttpUrl(new URL(location, url).href) : null;
    } finally {
      response.destroy();
    }
  }
  reject("invalid-argument", "This address can't be opened.");
}

const NAMED_CHARSET = /<meta[^>]+charset=["']?([\w-]+)/i;

/** The text of a page. Some shops in Japan still write in Shift_JIS or EUC-JP. */
export function textOf({ charset, bytes }: Fetched): string {
  const start = bytes.toString("latin1", 0, 2_000);
  const name = charset || NAMED_CHARSET.exec(start)?.[1] || "utf-8";
  try {
    return new TextDecoder(name).decode(bytes);
  } catch {
    return bytes.toString("utf8");
  }
}
