import type { Change, Documents } from "./documents";
import { type CompiledQuery, compileQuery, type Query } from "./query";
import type { StoredDocument } from "./stored-document";

export type Difference = {
  /** Documents that came into the result or changed within it. */
  changed: StoredDocument[];
  /** Paths of those that left it. */
  left: string[];
};

/** Keeps one listener's result up to date from commit to commit. */
export type Live = {
  start: () => Difference;
  follow: (changes: Change[]) => Difference;
};

export const liveDocument = (path: string, documents: Documents): Live => ({
  start() {
    const document = documents.get(path);
    return { changed: document ? [document] : [], left: [] };
  },
  follow(changes) {
    const change = changes.find((candidate) => candidate.path === path);
    const document = change?.after;
    return { changed: document ? [document] : [], left: change && !document ? [path] : [] };
  },
});

export class LiveQuery implements Live {
  private readonly query: Query;
  private readonly documents: Documents;
  private readonly compiled: CompiledQuery;
  /** What the listener has, in the query's order if that has a limit. */
  private shown = new Map<string, StoredDocument>();

  constructor(query: Query, documents: Documents) {
    this.query = query;
    this.documents = documents;
    this.compiled = compileQuery(query);
  }

  start(): Difference {
    return this.show(this.documents.query(this.query));
  }

  follow(changes: Change[]): Difference {
    // Documents that were skipped count too, and nobody remembers which those were.
    if (this.query.offset) return this.start();
    const { matches } = this.compiled;
    const changed = changes.flatMap(({ after }) => (after && matches(after) ? [after] : []));
    const matching = new Set(changed.map(({ path }) => path));
    const left = changes
      .map(({ path }) => path)
      .filter((path) => this.shown.has(path) && !matching.has(path));
    if (!changed.length && !left.length) return { changed, left };
    if (this.query.limit !== undefined) return this.show(this.nextWindow({ changed, left }));
    for (const document of changed) this.shown.set(document.path, document);
    for (const path of left) this.shown.delete(path);
    return { changed, left };
  }

  private show(documents: StoredDocument[]): Difference {
    const before = this.shown;
    this.shown = new Map(documents.map((document) => [document.path, document]));
    return {
      changed: documents.filter((document) => before.get(document.path) !== document),
      left: [...before.keys()].filter((path) => !this.shown.has(path)),
    };
  }

  /** Runs the query again only if a document that was never shown might have moved up. */
  private nextWindow({ changed, left }: Difference): StoredDocument[] {
    const { limit = 0 } = this.query;
    const { compare } = this.compiled;
    const shown = [...this.shown.values()];
    const moved = new Set([...changed.map(({ path }) => path), ...left]);
    const next = shown
      .filter(({ path }) => !moved.has(path))
      .concat(changed)
      .sort(compare)
      .slice(0, limit);
    const [oldEnd, end] = [shown[limit - 1], next[limit - 1]];
    const isKnown = !oldEnd || (end && compare(end, oldEnd) <= 0);
    return isKnown ? next : this.documents.query(this.query);
  }
}
