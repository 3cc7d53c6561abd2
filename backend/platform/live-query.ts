import type { Change } from "./changes";
import type { Documents } from "./documents";
import { type CompiledQuery, compileQuery, type Query } from "./query";
import type { StoredDocument } from "./stored-document";

export type Difference = {
  /** Documents that entered the result or changed within it. */
  changed: StoredDocument[];
  /** Paths of documents that left the result. */
  left: string[];
};

/** Keeps one listener's result up to date after each commit. */
export type Live = {
  start: () => Difference;
  follow: (changes: Change[]) => Difference;
  /** Number of documents held in memory. */
  remembered: () => number;
  /** Whether a returning listener can continue with the changes alone. */
  canResume: boolean;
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
  remembered: () => 0,
  canResume: true,
});

export const liveQuery = (query: Query, documents: Documents): Live =>
  query.limit === undefined && !query.offset
    ? liveWithoutLimit(query, documents)
    : new LiveWindow(query, documents);

/** A live query without a limit. The document alone shows whether it was in the result. */
function liveWithoutLimit(query: Query, documents: Documents): Live {
  const { matches } = compileQuery(query);
  return {
    start: () => ({ changed: documents.query(query), left: [] }),
    follow(changes) {
      const difference: Difference = { changed: [], left: [] };
      for (const { path, before, after } of changes) {
        if (after && matches(after)) difference.changed.push(after);
        else if (before && matches(before)) difference.left.push(path);
      }
      return difference;
    },
    remembered: () => 0,
    canResume: true,
  };
}

/**
 * A live query with a limit. When a document leaves the result, an unchanged one may take its
 * place.
 */
class LiveWindow implements Live {
  readonly canResume = false;
  private readonly query: Query;
  private readonly documents: Documents;
  private readonly compiled: CompiledQuery;
  /** The documents that the listener has, in the query's order. */
  private shown = new Map<string, StoredDocument>();

  constructor(query: Query, documents: Documents) {
    this.query = query;
    this.documents = documents;
    this.compiled = compileQuery(query);
  }

  start(): Difference {
    return this.show(this.documents.query(this.query));
  }

  remembered(): number {
    return this.shown.size;
  }

  follow(changes: Change[]): Difference {
    // Skipped documents aren't remembered, so run the query again.
    if (this.query.offset) return this.start();
    const { matches } = this.compiled;
    const changed = changes.flatMap(({ after }) => (after && matches(after) ? [after] : []));
    const matching = new Set(changed.map(({ path }) => path));
    const left = changes
      .map(({ path }) => path)
      .filter((path) => this.shown.has(path) && !matching.has(path));
    if (!changed.length && !left.length) return { changed, left };
    return this.show(this.nextWindow({ changed, left }));
  }

  private show(documents: StoredDocument[]): Difference {
    const before = this.shown;
    this.shown = new Map(documents.map((document) => [document.path, document]));
    return {
      changed: documents.filter((document) => before.get(document.path) !== document),
      left: [...before.keys()].filter((path) => !this.shown.has(path)),
    };
  }

  /** Runs the query again only if a document outside the result might have moved into it. */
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
