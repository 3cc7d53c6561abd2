import { pipeline } from "node:stream/promises";
import type { Exchange } from "../http";
import type { Files, StoredFile } from "./files";

/** First and last byte of the range that a video player requests. */
function readRange(header: string | undefined, size: number): [number, number] | null {
  const [, first, last] = /^bytes=(\d*)-(\d*)$/.exec(header ?? "") ?? [];
  if (!first && !last) return null;
  if (!first) return [Math.max(0, size - Number(last)), size - 1];
  return [Number(first), last ? Math.min(Number(last), size - 1) : size - 1];
}

export async function sendFile(
  { request, response }: Exchange,
  file: StoredFile,
  files: Files,
): Promise<void> {
  const { size, contentType, cacheControl, contentDisposition } = file;
  const range = readRange(request.headers.range, size);
  const [first, last] = range ?? [0, size - 1];
  if (range && first > last) {
    response.writeHead(416, { "Content-Range": `bytes */${size}` }).end();
    return;
  }
  const content = size > 0 ? await files.read(file, first, last) : [];
  response.writeHead(range ? 206 : 200, {
    "Content-Type": contentType,
    "Content-Length": last - first + 1,
    "Cache-Control": cacheControl ?? "private, max-age=0",
    "Accept-Ranges": "bytes",
    ...(range && { "Content-Range": `bytes ${first}-${last}/${size}` }),
    ...(contentDisposition && { "Content-Disposition": contentDisposition }),
    "X-Content-Type-Options": "nosniff",
    // The sandbox keeps an uploaded page or drawing from running as a page of the site. PDFs run
    // only in the browser's viewer, which doesn't work in a sandbox.
    ...(contentType !== "application/pdf" && { "Content-Security-Policy": "sandbox" }),
  });
  await pipeline(content, response).catch((error) => {
    // Video players disconnect as soon as they have enough.
    if (error.code !== "ERR_STREAM_PREMATURE_CLOSE") throw error;
  });
}
