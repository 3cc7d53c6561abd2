import type { CallerAccess } from "./caller-access";
import type { Documents } from "./documents";
import { aggregate, claimOf } from "./query";
import { permissionDenied } from "./refusal";
import type { StoredDocument } from "./stored-document";
import { toWireValue } from "./values";
import {
  nameOf,
  parseWrite,
  pathOf,
  toWireCommit,
  toWireDocument,
  type WireWrite,
} from "./wire-document";
import {
  parseAggregation,
  parseQuery,
  type StructuredQuery,
  type WireAggregation,
} from "./wire-query";

type Request = {
  documents: Documents;
  access: CallerAccess;
  /** "projects/p/databases/(default)" */
  database: string;
  /** Full name of the document above the collections that are meant. */
  parent: string;
};

/** What a browser asks outside its streams: transactions, counts, single queries. */
export const documentRequests = {
  batchGet({ documents, access, database }: Request, body: { documents: string[] }) {
    const readTime = documents.readTime();
    return body.documents.map((name) => {
      const path = pathOf(name);
      const document = documents.get(path);
      if (!access.mayRead(path, document?.fields ?? null)) throw permissionDenied();
      return document
        ? { found: toWireDocument(database, document), readTime }
        : { missing: nameOf(database, path), readTime };
    });
  },

  commit: ({ documents, access }: Request, { writes = [] }: { writes?: WireWrite[] }) =>
    toWireCommit(documents.commit(writes.map(parseWrite), access)),

  runQuery(request: Request, body: { structuredQuery: StructuredQuery }) {
    const found = find(request, body.structuredQuery);
    const readTime = request.documents.readTime();
    if (!found.length) return [{ readTime }];
    return found.map((document) => ({
      document: toWireDocument(request.database, document),
      readTime,
    }));
  },

  runAggregationQuery(
    request: Request,
    {
      structuredAggregationQuery: { structuredQuery, aggregations },
    }: {
      structuredAggregationQuery: {
        structuredQuery: StructuredQuery;
        aggregations: WireAggregation[];
      };
    },
  ) {
    const found = find(request, structuredQuery);
    const aggregateFields = Object.fromEntries(
      aggregations.map((wanted) => [
        wanted.alias,
        toWireValue(aggregate(found, parseAggregation(wanted))),
      ]),
    );
    return [{ result: { aggregateFields }, readTime: request.documents.readTime() }];
  },
};

function find(
  { documents, access, parent }: Request,
  structuredQuery: StructuredQuery,
): StoredDocument[] {
  const query = parseQuery(parent, structuredQuery);
  if (!access.mayQuery(claimOf(query))) throw permissionDenied();
  return documents.query(query);
}
