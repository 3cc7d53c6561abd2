/*
 * Finds, uploads, partly reads and deletes the objects of one bucket over HTTP. Every request goes
 * through `call`, which adds the access token and turns failures into errors but hands a 404 back,
 * so that each method settles what a missing object means. A file's download token lives in its
 * metadata: `put` writes it there and `find` reads it back.
 */
import { randomUUID } from "node:crypto";
import { downloadPath, type FileSettings, type FileStore } from "../platform/files";

type Resource = { metadata?: { firebaseStorageDownloadTokens?: string } };

/** Files in the platform's storage, by its JSON protocol. */
export function createStoredFiles({
  origin,
  bucket,
  token,
}: {
  /** "https://storage.googleapis.com", or the address of an emulator. */
  origin: string;
  bucket: string;
  token: () => string;
}) {
  const call = async (address: string, options: RequestInit & { headers?: object } = {}) => {
    // `token()` runs for each request, so a renewed token is picked up. Being last, it wins over a
    // caller's own header.
    const headers = { ...options.headers, Authorization: `Bearer ${token()}` };
    const response = await fetch(`${origin}${address}`, { ...options, headers });
    if (response.ok || response.status === 404) return response;
    throw new Error(`The file storage answered ${response.status}: ${await response.text()}`);
  };

  // A slash in a path has to be encoded too: "a/b.jpg" becomes "a%2Fb.jpg", a single segment of
  // the address.
  const addressOf = (path: string) => `/storage/v1/b/${bucket}/o/${encodeURIComponent(path)}`;

  return {
    async find(path: string) {
      const response = await call(addressOf(path));
      if (response.status === 404) return null;
      const { metadata }: Resource = await response.json();
      // The field may list several tokens, separated by commas; the first one counts.
      const [token = ""] = metadata?.firebaseStorageDownloadTokens?.split(",") ?? [];
      return { path, token };
    },

    async put(
      path: string,
      content: Uint8Array,
      { metadata, ...settings }: FileSettings,
      token: string = randomUUID(),
    ): Promise<string> {
      const resource = {
        ...settings,
        name: path,
        metadata: { ...metadata, firebaseStorageDownloadTokens: token },
      };
      const boundary = randomUUID();
      const head = `--${boundary}\r\nContent-Type: application/json\r\n\r\n${JSON.stringify(resource)}\r\n--${boundary}\r\nContent-Type: ${settings.contentType}\r\n\r\n`;
      const response = await call(`/upload/storage/v1/b/${bucket}/o?uploadType=multipart`, {
        method: "POST",
        headers: { "Content-Type": `multipart/related; boundary=${boundary}` },
        body: Buffer.concat([Buffer.from(head), content, Buffer.from(`\r\n--${boundary}--`)]),
      });
      // An upload's address names no object, so a 404 can only mean the bucket.
      if (response.status === 404) throw new Error(`There is no storage bucket "${bucket}".`);
      return downloadPath({ path, token });
    },

    /** At most the first `length` bytes; none if the file has gone. */
    async begin(path: string, length: number): Promise<Buffer> {
      // Both ends of a range are included: a `length` of 10 asks for bytes 0-9. It has to be at
      // least 1.
      const headers = { Range: `bytes=0-${length - 1}` };
      const response = await call(`${addressOf(path)}?alt=media`, { headers });
      return response.ok ? Buffer.from(await response.arrayBuffer()) : Buffer.alloc(0);
    },

    async remove(path: string): Promise<void> {
      await call(addressOf(path), { method: "DELETE" });
    },
  } satisfies FileStore & Record<string, unknown>;
}
