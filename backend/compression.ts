/*
 * Compresses bytes with Brotli or gzip, and picks one from a request's `Accept-Encoding` header.
 */
import type { IncomingMessage } from "node:http";
import { promisify } from "node:util";
import { brotliCompress, constants, gzip } from "node:zlib";

export const compress = {
  br: (bytes: Buffer | string) =>
    promisify(brotliCompress)(bytes, { params: { [constants.BROTLI_PARAM_QUALITY]: 6 } }),
  gzip: promisify<Buffer | string, Buffer>(gzip),
} as const;

export type Encoding = keyof typeof compress;

/** The best compression that the browser accepts. */
export function encodingFor({ headers }: IncomingMessage): Encoding | null {
  const accepted = String(headers["accept-encoding"]);
  // The order here decides: "gzip, br" gives "br". A missing header reads as "undefined", matches
  // neither and gives `null`.
  return (["br", "gzip"] as const).find((name) => accepted.includes(name)) ?? null;
}
