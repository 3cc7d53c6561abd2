/*
 * Receives uploaded files over HTTP, either whole in one request or announced first and then sent
 * in parts. `receive` picks the way: an `upload_id` in the address leads to `receivePart`, a
 * resumable announcement to `start`, and anything else to `receiveWhole`. The caller's check runs
 * before a file is stored. An upload in parts lives in `currentUploads` until its last part or its
 * time limit, and its result then stays in `finishedUploads` for a while. Both maps exist only in
 * memory, so a restart ends the unfinished uploads.
 */
import { randomUUID } from "node:crypto";
import { DAY_MS, HOUR_MS } from "../../src/lib/time";
import { PlatformError } from "../errors";
import { type Exchange, parseFields, readBytes, readText, requestOrigin } from "../http";
import { createClientRateLimit } from "../rate-limits";
import type { FileSettings, Files, StoredFile } from "./files";
import { PICTURE_BEGINNING, pixelsOf } from "./picture-size";

/** Throws when the sender may not store such a file. */
export type Check = (file: {
  size: number;
  contentType: string;
  /**
   * Missing when a large upload starts, because none of its content has arrived by then.
   */
  pixels?: number | undefined;
}) => void;

type Arriving = { path: string; size: number; settings: FileSettings; check: Check };

const invalid = (message: string) => new PlatformError("invalid-argument", message);

const SETTINGS = [
  "contentType",
  "cacheControl",
  "contentDisposition",
  "contentEncoding",
  "contentLanguage",
] as const;

const MAX_SETTINGS_LENGTH = 8_192;

/** Reads the settings that a browser may choose. */
export function readSettings(json: string): Partial<FileSettings> {
  const fields = parseFields(json);
  const settings: Partial<FileSettings> = {};
  for (const name of SETTINGS) {
    const value = fields[name];
    // A setting that is left out stays out, so that `withType` can fill in the content type.
    // `null` is refused below, as it isn't a string.
    if (value === undefined) continue;
    // The value becomes a response header.
    const isHeader = typeof value === "string" && /^[\x20-\x7e]*$/.test(value);
    if (!isHeader) throw invalid(`Invalid ${name}`);
    settings[name] = value;
  }
  if (fields.metadata) settings.metadata = fields.metadata as Record<string, string>;
  if (JSON.stringify(settings).length > MAX_SETTINGS_LENGTH) throw invalid("Too much metadata");
  return settings;
}

const withType = (settings: Partial<FileSettings>): FileSettings => ({
  ...settings,
  contentType: settings.contentType ?? "application/octet-stream",
});

/** Splits a body into the settings, which come first, and the file's content. */
function splitBody(body: Buffer, contentType = "") {
  const [, boundary] = /boundary="?([^";]+)/.exec(contentType) ?? [];
  const gap = "\r\n\r\n";
  const settingsStart = body.indexOf(gap) + gap.length;
  const settingsEnd = body.indexOf(`\r\n--${boundary}`, settingsStart);
  const contentStart = body.indexOf(gap, settingsEnd) + gap.length;
  // The last closing boundary counts, so content that happens to contain the same text isn't cut
  // short. A missing end gives -1, which the comparison below refuses.
  const contentEnd = body.lastIndexOf(`\r\n--${boundary}--`);
  if (settingsEnd < settingsStart || contentEnd < contentStart) throw invalid("Incomplete upload");
  return {
    settings: withType(readSettings(body.toString("utf8", settingsStart, settingsEnd))),
    content: body.subarray(contentStart, contentEnd),
  };
}

/** An upload that takes longer is treated as abandoned. */
const UPLOAD_LIFE_MS = HOUR_MS;

export function createUploads(files: Files) {
  const currentUploads = new Map<string, Arriving & { received: number }>();
  /** For senders that ask again, because the last answer was lost. */
  const finishedUploads = new Map<string, StoredFile>();
  const countBytes = createClientRateLimit(1024 ** 3, DAY_MS);

  function forget(id: string): void {
    // Once the last part has removed the entry, this does nothing, so the timer of a finished
    // upload can't discard stored content.
    if (currentUploads.delete(id)) files.discard(id).catch(() => {});
  }

  /** Small files arrive in one request. */
  async function receiveWhole({ request }: Exchange, path: string, check: Check) {
    const body = await readBytes(request);
    const { settings, content } = splitBody(body, request.headers["content-type"]);
    check({
      size: content.length,
      contentType: settings.contentType,
      pixels: pixelsOf(content),
    });
    // The fixed 8,192 makes even an empty file count.
    countBytes(content.length + MAX_SETTINGS_LENGTH);
    return files.store(path, content, settings);
  }

  /** Starts the upload of a large file and returns the address for its parts. */
  async function start({ request, response, url }: Exchange, path: string, check: Check) {
    const settings = withType(readSettings(await readText(request)));
    const size = Number(request.headers["x-goog-upload-header-content-length"]);
    check({ size, contentType: settings.contentType });
    countBytes(size + MAX_SETTINGS_LENGTH);
    const id = randomUUID();
    currentUploads.set(id, { path, size, settings, check, received: 0 });
    // The time runs from the start and isn't extended by later parts. `unref` lets the process
    // exit while the timer is pending.
    setTimeout(() => forget(id), UPLOAD_LIFE_MS).unref();
    const address = `${requestOrigin(request)}${url.pathname}?upload_id=${id}`;
    response.setHeader("X-Goog-Upload-Status", "active");
    response.setHeader("X-Goog-Upload-URL", address);
    return null;
  }

  async function receivePart({ request, response }: Exchange, id: string) {
    const finished = finishedUploads.get(id);
    if (finished) {
      response.setHeader("X-Goog-Upload-Status", "final");
      response.setHeader("X-Goog-Upload-Size-Received", finished.size);
      return finished;
    }
    const upload = currentUploads.get(id);
    if (!upload) throw new PlatformError("not-found", "This upload is over or unknown");
    const command = String(request.headers["x-goog-upload-command"]);
    if (command !== "query") {
      const offset = Number(request.headers["x-goog-upload-offset"]);
      // A part without a length could be endless. `NaN` makes the check below fail.
      const end = offset + Number(request.headers["content-length"] ?? Number.NaN);
      // A part may repeat bytes but not leave a gap: after 262,144 received bytes, offset 0 is
      // accepted and offset 300,000 is refused.
      const isNext = offset <= upload.received && end <= upload.size;
      if (!isNext) throw invalid("This part of the upload does not fit");
      // The next offset depends on what was written, not on what the headers promised. A "query"
      // skips this and just reports the count.
      upload.received = await files.write(id, offset, request);
    }
    const isLast = command.includes("finalize");
    response.setHeader("X-Goog-Upload-Status", isLast ? "final" : "active");
    response.setHeader("X-Goog-Upload-Size-Received", upload.received);
    if (!isLast) return null;

    // Removed before the first `await` below, so that neither the timer nor a second final request
    // can touch the content while it is being checked and stored.
    currentUploads.delete(id);
    try {
      if (upload.received !== upload.size) throw invalid("Not all of the upload has arrived");
      // Another file may have been stored under this path since the upload started.
      const { size, settings } = upload;
      const pixels = pixelsOf(await files.begin(id, PICTURE_BEGINNING));
      upload.check({ size, contentType: settings.contentType, pixels });
    } catch (error) {
      // `forget` no longer knows this upload, so refused content has to be discarded here.
      await files.discard(id);
      throw error;
    }
    const file = await files.finish(id, upload);
    finishedUploads.set(id, file);
    setTimeout(() => finishedUploads.delete(id), UPLOAD_LIFE_MS).unref();
    return file;
  }

  return {
    /** Returns the file, or null until the last part has arrived. */
    receive(exchange: Exchange, path: string, check: Check): Promise<StoredFile | null> {
      const uploadId = exchange.url.searchParams.get("upload_id");
      if (uploadId) return receivePart(exchange, uploadId);
      const isAnnounced = exchange.request.headers["x-goog-upload-protocol"] === "resumable";
      return isAnnounced ? start(exchange, path, check) : receiveWhole(exchange, path, check);
    },
  };
}
