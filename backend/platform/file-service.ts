/*
 * Answers the HTTP requests for files: uploads, changed settings, deletions, folder lists, details
 * and downloads. `answer` finds the path and the caller once, demands access in each branch, and
 * returns a body that `handle` sends as JSON. Uploads get the check as a function, `demandWrite`,
 * and downloads write their own response.
 */
import type { ReadToken } from "../caller";
import { PlatformError } from "../errors";
import { allowOrigin, bearerToken, type Exchange, readText, type Service, sendJson } from "../http";
import { sendFile } from "./file-download";
import { type Check, createUploads, readSettings } from "./file-uploads";
import type { FileAccess, Files, StoredFile } from "./files";

/** "/v0/b/<bucket>/o", then "/<path>" with encoded slashes. */
const ROUTE = /^\/v0\/b\/([^/]+)\/o(?:\/(.*))?$/;

/**
 * "a%2Fb" becomes "a/b". A broken escape such as "%zz" makes `decodeURIComponent` throw, which is
 * reported as an invalid argument.
 */
function decode(path: string): string {
  try {
    return decodeURIComponent(path);
  } catch {
    throw new PlatformError("invalid-argument", "Invalid path");
  }
}

/** A file's details in the SDK's format. */
function resource(
  { path, id, size, token, createdAt, updatedAt, ...settings }: StoredFile,
  bucket: string,
) {
  // `settings` is what remains of the file, so the internal `id` isn't passed on. The size and the
  // two versions are sent as text.
  return {
    ...settings,
    name: path,
    bucket,
    size: String(size),
    generation: String(createdAt),
    metageneration: String(updatedAt),
    timeCreated: new Date(createdAt).toISOString(),
    updated: new Date(updatedAt).toISOString(),
    downloadTokens: token,
  };
}

/** Files directly under `prefix`, and its subfolders. */
function listFolder(paths: string[], prefix: string, bucket: string) {
  const folders = new Set<string>();
  const items = [];
  for (const name of paths) {
    // With the prefix "a/", the path "a/b.png" has no further slash and is an item. "a/c/d.png"
    // and "a/c/e.png" both lead to the folder "a/c/", which the set lists once.
    const slash = name.indexOf("/", prefix.length);
    if (slash < 0) items.push({ name, bucket });
    else folders.add(name.slice(0, slash + 1));
  }
  return { items, prefixes: [...folders] };
}

/** Implements the platform's file protocol. */
export function createFileService({
  files,
  access,
  readToken,
}: {
  files: Files;
  access: FileAccess;
  readToken: ReadToken;
}): Service {
  const uploads = createUploads(files);

  async function answer(exchange: Exchange): Promise<unknown> {
    const { request, url } = exchange;
    const [, bucket = "", name = ""] = ROUTE.exec(url.pathname) ?? [];
    // A path in the URL goes first. Without one, the name comes from the query.
    const path = decode(name) || (url.searchParams.get("name") ?? "");
    const caller = readToken(bearerToken(request));

    const demand = (isAllowed: boolean) => {
      if (!isAllowed) throw new PlatformError("permission-denied", `No access to "${path}"`);
    };
    // Looks up at the time of the check whether a file would be replaced, so that the rules can
    // tell a new file from an overwritten one.
    const demandWrite: Check = ({ size, contentType, pixels }) => {
      const file = { size, contentType, pixels, replaces: !!files.find(path) };
      demand(access.mayWrite(caller, path, file));
    };

    switch (request.method) {
      case "POST": {
        const file = await uploads.receive(exchange, path, demandWrite);
        // Without a finished file the answer is an empty object, because `handle` would send
        // nothing for `undefined`.
        return file ? resource(file, bucket) : {};
      }
      case "PATCH": {
        // The response contains the token that opens the file.
        demand(access.mayRead(caller, path));
        const settings = readSettings(await readText(request));
        // The new settings override the stored ones, and the result is checked as a whole before
        // it is saved.
        const changed = { ...files.get(path), ...settings };
        demandWrite(changed);
        return resource(files.change(changed), bucket);
      }
      case "DELETE":
        // There is no new file to describe, so the rules get null.
        demand(access.mayWrite(caller, path, null));
        await files.remove(path);
        return {};
      default: {
        if (!name) {
          const prefix = url.searchParams.get("prefix") ?? "";
          demand(access.mayRead(caller, prefix));
          return listFolder(files.list(prefix), prefix, bucket);
        }
        const token = url.searchParams.get("token");
        // A token in the URL takes the place of the access rules: a wrong one is refused even if
        // the caller may read the file. If the file doesn't exist, no token matches, and the
        // refusal is the same.
        demand(token ? files.find(path)?.token === token : access.mayRead(caller, path));
        const file = files.get(path);
        if (url.searchParams.get("alt") !== "media") return resource(file, bucket);
        return sendFile(exchange, file, files);
      }
    }
  }

  return {
    matches: (path) => ROUTE.test(path),
    async handle(exchange) {
      if (allowOrigin(exchange)) return;
      const body = await answer(exchange);
      // `sendFile` resolves to `undefined` after writing the response itself, so nothing is added
      // to a download.
      if (body) sendJson(exchange.response, body);
    },
  };
}
