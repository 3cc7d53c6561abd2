import { type LookupAddress, lookup } from "node:dns";
import { type ClientRequestArgs, type IncomingMessage, request as requestHttp } from "node:http";
import { request as requestHttps } from "node:https";
import { isIP, type LookupFunction } from "node:net";
import { safeHttpUrl } from "../../src/lib/links";
import { SECOND_MS } from "../../src/lib/time";
import { reject } from "../errors";
import { isPublicAddress } from "./public-address";

export type Picture = { type: string; bytes: Buffer };

const MAX_BYTES = 10 * 1024 * 1024;
const MAX_REDIRECTS = 4;
const TIMEOUT_MS = 10 * SECOND_MS;

/** Excludes SVG images, which may contain scripts. */
const PICTURE = /^image\/(?!svg)[\w.+-]+$/;

type MayReach = (address: string) => boolean;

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

function open(url: URL, mayReach: MayReach, signal: AbortSignal): Promise<IncomingMessage> {
  const host = url.hostname.replace(/^\[|\]$/g, "");
  // Numeric hosts skip the lookup, so check them here.
  if (isIP(host) && !mayReach(host)) reject("invalid-argument", "This address is not public.");
  const options: ClientRequestArgs = {
    lookup: guardedLookup(mayReach),
    signal,
    agent: false,
    headers: { Accept: "image/*", "Accept-Encoding": "identity", "User-Agent": "Zemora" },
  };
  const request = url.protocol === "https:" ? requestHttps : requestHttp;
  return new Promise((resolve, reject) => {
    request(url, options, resolve).on("error", reject).end();
  });
}

async function readPicture(response: IncomingMessage): Promise<Picture> {
  const type = response.headers["content-type"]?.split(";")[0]?.trim().toLowerCase() ?? "";
  if (response.statusCode !== 200 || !PICTURE.test(type))
    reject("invalid-argument", "There is no picture.");
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of response) {
    size += chunk.length;
    if (size > MAX_BYTES) reject("invalid-argument", "This picture is too large.");
    chunks.push(chunk);
  }
  return { type, bytes: Buffer.concat(chunks) };
}

/** Fetches a picture from another site that doesn't let browsers load it from here. */
export async function fetchPicture(
  address: unknown,
  mayReach: MayReach = isPublicAddress,
): Promise<Picture> {
  const signal = AbortSignal.timeout(TIMEOUT_MS);
  let next = safeHttpUrl(address);
  for (let redirects = 0; next && redirects <= MAX_REDIRECTS; redirects++) {
    const url = new URL(next);
    const response = await open(url, mayReach, signal);
    try {
      const { location } = response.headers;
      const isMoved = location && [301, 302, 303, 307, 308].includes(response.statusCode ?? 0);
      if (!isMoved) return await readPicture(response);
      next = URL.canParse(location, url.href) ? safeHttpUrl(new URL(location, url).href) : null;
    } finally {
      response.destroy();
    }
  }
  reject("invalid-argument", "This address can't be opened.");
}
