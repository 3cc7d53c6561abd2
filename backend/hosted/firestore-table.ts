import { randomUUID } from "node:crypto";
import type { DocumentTable } from "../platform/document-table";
import { checkDocumentSize, type StoredDocument } from "../platform/stored-document";
import type { Ask } from "./ask-now";
import { DistantDocuments, isDistant } from "./distant-documents";
import type { Firestore } from "./firestore";

/** Names the instance that may write. Each new instance changes it. */
const WRITER = "server/writer";

/** The platform accepts 10 MiB at once. A character can have three bytes. */
const MAX_BATCH_LENGTH = 3_000_000;

/** The writes of one commit by path. */
type Writes = Map<string, string>;

const lengthOf = (writes: Writes): number =>
  [...writes.values()].reduce((sum, write) => sum + write.length, 0);

/**
 * The documents on the hosted platform. Commits are sent in batches, so a rush costs no more
 * round trips. Nothing counts as answered before `settled`.
 */
export class FirestoreTable implements DocumentTable {
  private readonly firestore: Firestore;
  private readonly since: string;
  private readonly onLost: (reason: unknown) => void;
  private documents: StoredDocument[];
  private saved: Writes = new Map();
  private waiting: Writes[] = [];
  private isStoring = false;
  /** Numbers of commits so far. */
  private committed = 0;
  private stored = 0;
  private listeners: { upTo: number; resolve: () => void }[] = [];

  readonly distant: DistantDocuments;

  private constructor(
    firestore: Firestore,
    distant: DistantDocuments,
    since: string,
    documents: StoredDocument[],
    onLost: (reason: unknown) => void,
  ) {
    this.firestore = firestore;
    this.distant = distant;
    this.since = since;
    this.documents = documents;
    this.onLost = onLost;
  }

  /**
   * Takes over from any other instance, then reads what is stored. `onLost` is called when another
   * instance has taken over from this one, whose documents are old from then on.
   */
  static async open(
    firestore: Firestore,
    ask: Ask,
    onLost: (reason: unknown) => void,
  ): Promise<FirestoreTable> {
    const json = JSON.stringify({ instance: { stringValue: randomUUID() } });
    const [since = ""] = await firestore.commit([firestore.write(WRITER, { json })]);
    const collections = await firestore.collectionIds();
    const documents = await Promise.all(
      collections
        .filter((collection) => !isDistant(collection))
        .map((collection) => firestore.documents(collection)),
    );
    return new FirestoreTable(
      firestore,
      new DistantDocuments(firestore, ask),
      since,
      documents.flat(),
      onLost,
    );
  }

  *load(): Generator<StoredDocument> {
    yield* this.documents;
    this.documents = [];
  }

  together<T>(work: () => T): T {
    this.saved = new Map();
    this.distant.failure = null;
    const result = work();
    // A trigger may have hidden the error, but what it left out would be missing for ever.
    if (this.distant.failure) throw this.distant.failure;
    if (this.saved.size > 0) {
      this.waiting.push(this.saved);
      this.committed += 1;
      if (!this.isStoring) this.storeAll();
    }
    return result;
  }

  save(path: string, document: StoredDocument | null): void {
    // The platform would refuse it, and with it all other commits of the batch.
    if (document) checkDocumentSize(path, document.fields);
    this.saved.set(path, this.firestore.write(path, document));
  }

  /** Waits until all commits so far are stored. */
  async settled(): Promise<void> {
    const upTo = this.committed;
    if (this.stored >= upTo) return;
    await new Promise<void>((resolve) => this.listeners.push({ upTo, resolve }));
  }

  private async storeAll(): Promise<void> {
    this.isStoring = true;
    try {
      while (this.waiting.length > 0) {
        const commits = this.nextCommits();
        const isComplete = this.waiting.length === 0;
        if (isComplete) this.distant.beginStoring();
        for (const batch of toBatches(commits)) {
          await this.firestore.commit([this.firestore.verify(WRITER, this.since), ...batch]);
        }
        if (isComplete) this.distant.endStoring();
        this.stored += commits.length;
        const ready = this.listeners.filter(({ upTo }) => upTo <= this.stored);
        this.listeners = this.listeners.filter(({ upTo }) => upTo > this.stored);
        for (const { resolve } of ready) resolve();
      }
      this.isStoring = false;
    } catch (error) {
      this.onLost(error);
    }
  }

  /** As many commits as fit into one batch, at least one. */
  private nextCommits(): Writes[] {
    let length = 0;
    const tooMany = this.waiting.findIndex((writes, at) => {
      length += lengthOf(writes);
      return at > 0 && length > MAX_BATCH_LENGTH;
    });
    return this.waiting.splice(0, tooMany < 0 ? this.waiting.length : tooMany);
  }
}

/** Only a commit that is too large for the platform, such as a migration, is stored in parts. */
function toBatches(commits: Writes[]): string[][] {
  const batches: string[][] = [[]];
  let length = 0;
  for (const write of new Map(commits.flatMap((writes) => [...writes])).values()) {
    length += write.length;
    if (length > MAX_BATCH_LENGTH) {
      batches.push([]);
      length = write.length;
    }
    batches.at(-1)?.push(write);
  }
  return batches;
}
