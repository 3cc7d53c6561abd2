import { createReadStream, existsSync, statSync } from "node:fs";
import type { IncomingMessage, Server, ServerResponse } from "node:http";
import { extname, join, normalize, sep } from "node:path";

/** Answers what belongs to no service: the site itself. */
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

/** The path of an address; a wrongly spelt one names no file. */
function pathOf(address = "/"): string {
  try {
    return decodeURIComponent(new URL(address, "http://site").pathname);
  } catch {
    return "/";
  }
}

/** Serves a finished build; addresses without a file of their own get the page shell. */
export function builtSite(folder: string): Site {
  const isFile = (path: string) => existsSync(path) && statSync(path).isFile();
  return (request, response) => {
    const path = pathOf(request.url);
    const wanted = normalize(join(folder, path));
    const inside = wanted.startsWith(folder + sep);
    const file = inside && isFile(wanted) ? wanted : join(folder, "index.html");
    response.writeHead(file === wanted || !extname(path) ? 200 : 404, {
      "Content-Type": TYPES[extname(file)] ?? "application/octet-stream",
      "Cache-Control": path.startsWith("/assets/") ? "max-age=31536000, immutable" : "no-cache",
    });
    createReadStream(file).pipe(response);
  };
}

/** Lies among the sources, but nobody may fetch it; the last is the data folder's database. */
const SECRET_FILES = [
  ".env",
  ".env.*",
  ".npmrc",
  "*.{crt,pem,key,p12,pfx,cer,der}",
  "**/.git/**",
  "zemora.db*",
];

/** Serves the sources as they are, each change at once. */
export async function developmentSite(server: Server, root: string): Promise<Site> {
  const { createServer } = await import("vite");
  const vite = await createServer({
    root,
    appType: "spa",
    server: {
      middlewareMode: true,
      hmr: { server },
      allowedHosts: [".localhost"],
      fs: { deny: SECRET_FILES },
    },
    clearScreen: false,
    logLevel: "warn",
  });
  return (request, response) => vite.middlewares(request, response);
}
