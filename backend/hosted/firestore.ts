import { setTimeout as wait } from "node:timers/promises";
import { SECOND_MS } from "../../src/lib/time";
import { type ErrorCode, PlatformError } from "../errors";
import { LoadedDocument, type StoredDocument } from "../platform/stored-document";
import { type Fields, toPlain } from "../platform/values";
import { nameOf, pathOf } from "../platform/wire-document";

export type WireDocument = {
  name: string;
  fields?: Fields;
  createTime: string;
  updateTime: string;
};

type FirestoreSettings = {
  /** "https://firestore.googleapis.com", or the address of an emulator. */
  origin: string;
  project: string;
  token: () => string;
};

/** One call of the protocol, ready to be sent from any thread. */
export type FirestoreRequest = { url: string; headers: Record<string, string>; body: string };

/** A lost connection, a conflict or a busy platform: the same call can succeed later. */
const PASSING: ErrorCode[] = [
  "aborted",
  "deadline-exceeded",
  "internal",
  "resource-exhausted",
  "unauthenticated",
  "unavailable",
];

const isPassing = (error: unknown): boolean =>
  !(error instanceof PlatformError) || PASSING.includes(error.code);

export const fromWire = ({ name, fields, createTime, updateTime }: WireDocument): StoredDocument =>
  new LoadedDocument(pathOf(name), toPlain(fields), createTime, updateTime);

/** Reads the answer to a call. Throws the platform's error as our own. */
export function readAnswer(status: number, text: string): unknown {
  const answer = JSON.parse(text);
  if (status === 200) return answer;
  // Streamed answers put the error into a list.
  const { error = {} } = Array.isArray(answer) ? answer[0] : answer;
  const code = String(error.status ?? "internal").toLowerCase();
  throw new PlatformError(code.replaceAll("_", "-") as ErrorCode, String(error.message));
}

const readWhole = async <Answer>(response: Response): Promise<Answer> =>
  readAnswer(response.status, await response.text()) as Answer;

/** The end of each object in the answer. A field of that name would have an object, not a text. */
const READ_TIME = /"readTime":\s*"[^}]*\}/g;

/**
 * Reads the documents of an answer while it arrives, each by itself: to decode a text of megabytes
 * takes the processor ten times as long.
 */
async function readDocuments(response: Response): Promise<StoredDocument[]> {
  if (!response.ok || !response.body) return readWhole(response);
  const found: StoredDocument[] = [];
  let rest: Buffer = Buffer.alloc(0);
  for await (const piece of response.body) {
    const bytes = Buffer.concat([rest, piece]);
    let start = 0;
    for (const { index, 0: end } of bytes.toString("latin1").matchAll(READ_TIME)) {
      const next = index + end.length;
      const text = bytes.toString("utf8", bytes.indexOf("{", start), next);
      const { document }: { document?: WireDocument } = JSON.parse(text);
      if (document) found.push(fromWire(document));
      start = next;
    }
    rest = bytes.subarray(start);
  }
  // Perhaps an error that came after the first documents.
  if (rest.includes("{")) throw new PlatformError("internal", `Not a document: ${rest}`);
  return found;
}

const LONGEST_PAUSE_MS = 5 * SECOND_MS;

const PAGE_SIZE = 1_000;

/**
 * Parts of a large collection, which are read at the same time. Most ids begin with a random digit or
 * letter.
 */
const PART_STARTS = ["8", "G", "O", "W", "e", "m", "u"];

/** The part of Firestore's REST protocol that the back end needs. */
export class Firestore {
  readonly database: string;
  private readonly settings: FirestoreSettings;

  constructor(settings: FirestoreSettings) {
    this.settings = settings;
    this.database = `projects/${settings.project}/databases/(default)`;
  }

  /** `parent` is the path of the document whose collections are meant. */
  request(method: string, body: string, parent = ""): FirestoreRequest {
    const { origin, token } = this.settings;
    const place = [this.database, "documents", parent].filter(Boolean).join("/");
    return {
      url: `${origin}/v1/${encodeURI(place)}:${method}`,
      headers: { Authorization: `Bearer ${token()}`, "Content-Type": "application/json" },
      body,
    };
  }

  /**
   * Waits until the platform has answered. No call does harm when it arrives twice, so a lost answer is
   * no problem.
   */
  private async call<Answer>(
    method: string,
    body: string,
    read: (response: Response) => Promise<Answer> = readWhole,
  ): Promise<Answer> {
    for (let pause = 50; ; pause = Math.min(2 * pause, LONGEST_PAUSE_MS)) {
      try {
        const { url, ...rest } = this.request(method, body);
        return await read(await fetch(`${url}?prettyPrint=false`, { method: "POST", ...rest }));
      } catch (error) {
        if (!isPassing(error)) throw error;
        console.warn(`[documents] ${method} failed and is tried again:`, error);
        await wait(pause);
      }
    }
  }

  async collectionIds(): Promise<string[]> {
    const found: string[] = [];
    let pageToken: string | undefined;
    do {
      const body = JSON.stringify({ pageSize: 300, pageToken });
      const answer = await this.call<{ collectionIds?: string[]; nextPageToken?: string }>(
        "listCollectionIds",
        body,
      );
      found.push(...(answer.collectionIds ?? []));
      pageToken = answer.nextPageToken;
    } while (pageToken);
    return found;
  }

  /** All documents of a collection, in any order. */
  async documents(collectionId: string): Promise<StoredDocument[]> {
    const found: StoredDocument[] = [];
    /** Reads one page of the documents after the first name, up to the second one. */
    const read = async (after?: string, upTo?: string): Promise<string | undefined> => {
      const structuredQuery = {
        from: [{ collectionId }],
        orderBy: [{ field: { fieldPath: "__name__" }, direction: "ASCENDING" }],
        startAt: after && { values: [{ referenceValue: after }], before: false },
        endAt: upTo && { values: [{ referenceValue: upTo }], before: false },
        limit: PAGE_SIZE,
      };
      const page = await this.call("runQuery", JSON.stringify({ structuredQuery }), readDocuments);
      for (const document of page) found.push(document);
      const last = page.length === PAGE_SIZE && page.at(-1);
      return last ? nameOf(this.database, last.path) : undefined;
    };

    const last = await read();
    if (!last) return found;
    const starts = PART_STARTS.map((id) => nameOf(this.database, `${collectionId}/${id}`));
    const ends = [last, ...starts.filter((name) => name > last), undefined];
    await Promise.all(
      ends.slice(1).map(async (end, at) => {
        let after = ends[at];
        while (after) after = await read(after, end);
      }),
    );
    return found;
  }

  /** Stores all writes or none, and returns the time at which each document was changed. */
  async commit(writes: string[]): Promise<string[]> {
    const { writeResults = [] } = await this.call<{ writeResults?: { updateTime: string }[] }>(
      "commit",
      `{"writes":[${writes.join()}]}`,
    );
    return writeResults.map(({ updateTime }) => updateTime);
  }

  /** Replaces the document, or deletes it when there is none. */
  write(path: string, document: { json: string } | null): string {
    const name = JSON.stringify(nameOf(this.database, path));
    return document
      ? `{"update":{"name":${name},"fields":${document.json}}}`
      : `{"delete":${name}}`;
  }

  /** Lets a commit fail if the document has changed since that time. */
  verify(path: string, updateTime: string): string {
    return JSON.stringify({
      verify: nameOf(this.database, path),
      currentDocument: { updateTime },
    });
  }
}
