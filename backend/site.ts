/*
 * Serves the files of a finished build over HTTP. A request's address becomes a path, the path
 * becomes a file in the folder or the page shell, and headers are set before the file is streamed
 * or sent compressed. Files are looked up on disk at each request, so a new build shows without a
 * restart; only compressed bytes stay in memory. Errors from any step end in one handler, which
 * answers 503 while a file is missing and otherwise drops the connection.
 */
import { createReadStream, existsSync, statSync } from "node:fs";
import { readFile } from "node:fs/promises";
import type { IncomingMessage, ServerResponse } from "node:http";
import { extname, join, normalize, sep } from "node:path";
import { pipeline } from "node:stream/promises";
import { cacheRule, NO_CACHE } from "./cache-rules";
import { compress, type Encoding, encodingFor } from "./compression";
import { CONTENT_SECURITY_POLICY } from "./content-security-policy";

/** Answers requests that belong to no service: the site itself. */
export type Site = (request: IncomingMessage, response: ServerResponse) => void;

const TYPES: Record<string, string> = {
  ".css": "text/css; charset=utf-8",
  ".html": "text/html; charset=utf-8",
  ".ico": "image/x-icon",
  ".jpg": "image/jpeg",
  ".js": "text/javascript; charset=utf-8",
  ".json": "application/json",
  ".png": "image/png",
  ".svg": "image/svg+xml",
  ".txt": "text/plain; charset=utf-8",
  ".webmanifest": "application/manifest+json",
  ".webp": "image/webp",
  ".woff2": "font/woff2",
};

/** The path of an address, or "/" if the address is malformed. */
function pathOf(address = "/"): string {
  // Both steps can throw: `URL` on an address it can't parse, and `decodeURIComponent` on a broken
  // escape such as "/%E0".
  try {
    return decodeURIComponent(new URL(address, "http://site").pathname);
  } catch {
    return "/";
  }
}

/**
 * JPEG, PNG, WebP and WOFF2 files are compressed by their own formats, so they are streamed as
 * they are.
 */
const COMPRESSED = new Set([".css", ".html", ".js", ".json", ".svg", ".txt", ".webmanifest"]);

/** Compresses each file of a build once. */
function createCompressed() {
  // Holds promises rather than bytes, so requests that arrive while a file is being compressed
  // share that work. A changed file replaces its entry.
  const known = new Map<string, { changedAt: number; bytes: Promise<Buffer> }>();
  return (file: string, encoding: Encoding): Promise<Buffer> => {
    const key = `${encoding} ${file}`;
    const changedAt = statSync(file).mtimeMs;
    const kept = known.get(key);
    if (kept?.changedAt === changedAt) return kept.bytes;
    const bytes = readFile(file).then(compress[encoding]);
    known.set(key, { changedAt, bytes });
    return bytes;
  };
}

/** The ETag of a file. */
function versionOf(file: string): string {
  const { size, mtimeMs } = statSync(file);
  // The tag is weak (W/) because the compressed and the plain form of a file share it.
  return `W/"${size}-${Math.round(mtimeMs)}"`;
}

/**
 * Serves a finished build: "/faq" from faq.html, and the page shell for addresses without a file.
 */
export function builtSite(folder: string): Site {
  const compressed = createCompressed();
  const isFile = (path: string) => existsSync(path) && statSync(path).isFile();

  async function send(file: string, request: IncomingMessage, response: ServerResponse) {
    const encoding = COMPRESSED.has(extname(file)) ? encodingFor(request) : null;
    // Headers go out with the first chunk, so a file that can't be opened still leaves room for a
    // 503.
    if (!encoding) return pipeline(createReadStream(file), response);
    const bytes = await compressed(file, encoding);
    // Set only once the bytes are ready, so that a 503 after a failed read doesn't claim an
    // encoding.
    response.setHeader("Content-Encoding", encoding);
    response.setHeader("Content-Length", bytes.length);
    response.end(bytes);
  }

  async function answer(path: string, request: IncomingMessage, response: ServerResponse) {
    // Decoding can bring back "..", as "/..%2Fnotes.txt" does, so the path is resolved before it
    // is compared with the folder.
    const wanted = normalize(join(folder, path));
    // The separator keeps a neighbour such as "build-old" from passing as "build". `folder` must
    // be normalized and have no separator at its end.
    const inside = wanted.startsWith(folder + sep);
    const own = [wanted, `${wanted}.html`].find((file) => inside && isFile(file));
    const file = own ?? join(folder, "index.html");
    // "/no.js" gets a 404 and "/any/page" a 200, both with the shell as the body. A dot in the
    // last part of a page's address makes it count as a file.
    const isMissing = !own && extname(path) !== "";
    response.statusCode = isMissing ? 404 : 200;
    response.setHeader("Content-Type", TYPES[extname(file)] ?? "application/octet-stream");
    if (extname(file) === ".html") {
      response.setHeader("Content-Security-Policy", CONTENT_SECURITY_POLICY);
    }
    response.setHeader("Vary", "Accept-Encoding");
    response.setHeader("Cache-Control", isMissing ? NO_CACHE : cacheRule(path));
    response.setHeader("ETag", versionOf(file));
    // Compares one whole tag. A missing address is left out, since a 304 would hide its 404.
    if (response.statusCode === 200 && request.headers["if-none-match"] === versionOf(file)) {
      response.writeHead(304).end();
      return;
    }
    await send(file, request, response);
  }

  return (request, response) => {
    const path = pathOf(request.url);
    answer(path, request, response).catch((error) => {
      // The old build is missing for a moment while a new one is written.
      if (error.code === "ENOENT" && !response.headersSent) {
        response.removeHeader("ETag");
        response.setHeader("Cache-Control", NO_CACHE);
        response.writeHead(503, { "Retry-After": "5" }).end();
        return;
      }
      // Visitors may leave the page before the file has arrived.
      if (error.code !== "ERR_STREAM_PREMATURE_CLOSE") console.error(`[site] ${path}:`, error);
      // Part of the file may have been sent already, so cutting the connection tells the browser
      // that the answer is incomplete.
      response.destroy();
    });
  };
}
