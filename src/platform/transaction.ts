import {
  type DocumentData,
  type DocumentReference,
  type DocumentSnapshot,
  deleteField,
  FieldValue,
  type Firestore,
  runTransaction as runPlatformTransaction,
  serverTimestamp,
  Timestamp,
} from "firebase/firestore";
import { createStore } from "../lib/store";
import { SECOND_MS } from "../lib/time";
import {
  type DocumentWrite,
  type SeenDocument,
  type SentFields,
  type SentValue,
  TIME_OF_WRITE,
} from "./write-operation";

const isMap = (value: unknown): value is DocumentData =>
  typeof value === "object" && value !== null && Object.getPrototypeOf(value) === Object.prototype;

const toTimeText = (time: Timestamp): string =>
  `${time.toDate().toISOString().slice(0, 19)}.${String(time.nanoseconds).padStart(9, "0")}Z`;

function toSentValue(value: unknown): SentValue {
  if (typeof value === "string") return { stringValue: value };
  if (typeof value === "boolean") return { booleanValue: value };
  if (typeof value === "number") {
    return { doubleValue: Number.isFinite(value) ? value : String(value) };
  }
  if (value === null) return { nullValue: "NULL_VALUE" };
  if (Array.isArray(value)) return { arrayValue: { values: value.map(toSentValue) } };
  if (isMap(value)) return { mapValue: { fields: toSentFields(value) } };
  if (value instanceof Timestamp) return { timestampValue: toTimeText(value) };
  if (value instanceof FieldValue && value.isEqual(serverTimestamp())) {
    return { timestampValue: TIME_OF_WRITE };
  }
  throw new TypeError(`This can't be stored: ${value}`);
}

const toSentFields = (fields: DocumentData): SentFields =>
  Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, toSentValue(value)]));

const isDeletion = (value: unknown): boolean =>
  value instanceof FieldValue && value.isEqual(deleteField());

const toSentChanges = (changes: DocumentData) =>
  Object.fromEntries(
    Object.entries(changes).map(([path, value]) => [
      path,
      isDeletion(value) ? null : toSentValue(value),
    ]),
  );

/** Puts each field of inner maps on its own, so that their other fields stay. */
const withFieldPaths = (fields: DocumentData, parent = ""): DocumentData =>
  Object.fromEntries(
    Object.entries(fields).flatMap(([name, value]) => {
      const path = `${parent}\`${name.replace(/[\\`]/g, "\\$&")}\``;
      return isMap(value) && Object.keys(value).length > 0
        ? Object.entries(withFieldPaths(value, `${path}.`))
        : [[path, value]];
    }),
  );

/** One lost request isn't worth a message; without a connection, people read so within seconds. */
const READ_ATTEMPTS = 2;

/** Reads past the browser's cache. Of the platform's functions, only transactions do so at once. */
const readStored = (db: Firestore, record: DocumentReference): Promise<DocumentSnapshot> =>
  new Promise((resolve, reject) => {
    const read = runPlatformTransaction(
      db,
      async (transaction) => {
        resolve(await transaction.get(record));
        throw new Error("Browsers only read.");
      },
      { maxAttempts: READ_ATTEMPTS },
    );
    read.catch(reject);
  });

/** Has the platform's error codes, so that callers needn't know who has answered. */
function toPlatformError(error: unknown): Error {
  const { code, details } = error as {
    code?: string;
    details?: { message: string };
  };
  return details
    ? Object.assign(new Error(details.message), { code: code?.replace("functions/", "") })
    : Object.assign(new Error("The back end could not be reached."), { code: "unavailable" });
}

/** After this time, people read that no answer has come. */
export const WRITE_LIMIT_MS = 30 * SECOND_MS;

/** Reads documents and collects writes. The back end checks and stores them all at once. */
export class Transaction {
  private readonly db: Firestore;
  private readonly seen: SeenDocument[] = [];
  private readonly writes: DocumentWrite[] = [];
  /** True when an earlier attempt got no answer: what it wrote may be stored. */
  readonly mayBeStored: boolean;

  constructor(db: Firestore, mayBeStored = false) {
    this.db = db;
    this.mayBeStored = mayBeStored;
  }

  async get(record: DocumentReference): Promise<DocumentSnapshot> {
    const document = await readStored(this.db, record);
    const fields = document.data();
    this.seen.push({ path: record.path, fields: fields ? toSentFields(fields) : null });
    return document;
  }

  set({ path }: DocumentReference, fields: DocumentData, { merge = false } = {}): this {
    this.writes.push(
      merge
        ? { path, kind: "change", fields: toSentChanges(withFieldPaths(fields)), mayBeNew: true }
        : { path, kind: "set", fields: toSentFields(fields) },
    );
    return this;
  }

  /** Fails for a document that doesn't exist. Keys may be field paths such as "payment.state". */
  update({ path }: DocumentReference, changes: DocumentData): this {
    this.writes.push({ path, kind: "change", fields: toSentChanges(changes), mayBeNew: false });
    return this;
  }

  delete({ path }: DocumentReference): this {
    this.writes.push({ path, kind: "delete" });
    return this;
  }

  /** Returns the time that `serverTimestamp()` stands for. */
  async send(): Promise<Timestamp> {
    const { writes, seen } = this;
    try {
      const [{ httpsCallable }, { functions }] = await Promise.all([
        import("firebase/functions"),
        import("./functions"),
      ]);
      const { data } = await httpsCallable(functions, "write", {
        timeout: WRITE_LIMIT_MS,
      })({ writes, seen });
      const { storedAt } = data as { storedAt: string };
      return new Timestamp(Math.floor(Date.parse(storedAt) / 1000), Number(storedAt.slice(20, 29)));
    } catch (error) {
      throw toPlatformError(error);
    }
  }

  get hasRead(): boolean {
    return this.seen.length > 0;
  }

  get hasWritten(): boolean {
    return this.writes.length > 0;
  }
}

/** Counts what this page has written, for answers that may depend on it. */
export const ownWrites = createStore(0);

const MOST_ATTEMPTS = 5;
const LONGEST_PAUSE_MS = 300;

/** Somebody else has changed what was read, or the answer was lost. */
const WORTH_ANOTHER_ATTEMPT = ["aborted", "unavailable", "internal"];

/**
 * Like the platform's function, but the back end writes. If somebody else changes what `work` has
 * read, or the answer is lost, `work` reads the present state and runs again.
 */
export async function runTransaction<Answer>(
  db: Firestore,
  work: (transaction: Transaction) => Promise<Answer>,
): Promise<Answer> {
  let mayBeStored = false;
  for (let attempt = 1; ; attempt++) {
    const transaction = new Transaction(db, mayBeStored);
    const answer = await work(transaction);
    try {
      if (transaction.hasWritten) {
        await transaction.send();
        ownWrites.set((count) => count + 1);
      }
      return answer;
    } catch (error) {
      const { code = "" } = error as { code?: string };
      const mayWork = transaction.hasRead && WORTH_ANOTHER_ATTEMPT.includes(code);
      if (!mayWork || attempt === MOST_ATTEMPTS) throw error;
      mayBeStored ||= code !== "aborted";
      // Two who collide would do so again if both came back at once.
      await new Promise((resolve) => setTimeout(resolve, Math.random() * LONGEST_PAUSE_MS));
    }
  }
}
