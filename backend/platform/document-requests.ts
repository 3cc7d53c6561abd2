/*
 * Answers document requests with one JSON text each: it checks the caller's access, asks the store
 * and puts the results into the wire format. Single documents are checked one by one, whereas both
 * kinds of query go through one shared function that checks the query as a whole. A refusal
 * throws, so a caller never gets part of an answer.
 */
import { PlatformError } from "../errors";
import type { CallerAccess } from "./caller-access";
import type { Documents } from "./documents";
import { aggregate, claimOf } from "./query";
import { permissionDenied } from "./refusal";
import type { StoredDocument } from "./stored-document";
import { toWireValue } from "./values";
import { nameOf, pathOf, toWireDocument } from "./wire-document";
import {
  parseAggregations,
  parseQuery,
  type StructuredQuery,
  type WireAggregation,
} from "./wire-query";

type Request = {
  documents: Documents;
  access: CallerAccess;
  /** "projects/p/databases/(default)" */
  database: string;
  /** Full name of the parent document of the collections. */
  parent: string;
};

const MAX_ANSWER_LENGTH = 32_000_000;

/** Joins JSON texts into a JSON array. */
function toList(parts: string[]): string {
  // Counts UTF-16 units, not bytes, and leaves out the commas and brackets.
  const length = parts.reduce((sum, part) => sum + part.length, 0);
  if (length > MAX_ANSWER_LENGTH) {
    throw new PlatformError("resource-exhausted", "Ask for fewer documents at once");
  }
  return `[${parts.join()}]`;
}

/** Requests outside the streams: single documents, counts and single queries. Answers are JSON. */
export const documentRequests = {
  batchGet({ documents, access, database }: Request, body: { documents: string[] }): string {
    const readTime = documents.readTime();
    // A document named twice is answered once, at its first place. Nothing here waits, so no other
    // request of this process runs between taking the read time and the last read.
    const answers = [...new Set(body.documents.map(pathOf))].map((path) => {
      const document = documents.get(path);
      // The rules are asked about missing documents too, with null, before the answer tells
      // whether the document exists. One refusal fails the whole batch.
      if (!access.mayRead(path, document?.fields ?? null)) throw permissionDenied();
      // The document is already JSON text, so it is inserted as it is; stringifying it again would
      // turn it into a quoted string.
      return document
        ? `{"found":${toWireDocument(database, document)},"readTime":"${readTime}"}`
        : JSON.stringify({ missing: nameOf(database, path), readTime });
    });
    return toList(answers);
  },

  runQuery(request: Request, body: { structuredQuery: StructuredQuery }): string {
    const found = find(request, body.structuredQuery);
    const readTime = request.documents.readTime();
    // An empty result still needs one entry, to carry the read time.
    if (!found.length) return JSON.stringify([{ readTime }]);
    return toList(
      found.map(
        (document) =>
          `{"document":${toWireDocument(request.database, document)},"readTime":"${readTime}"}`,
      ),
    );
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
  ): string {
    const wanted = parseAggregations(aggregations);
    const found = find(request, structuredQuery);
    const aggregateFields = Object.fromEntries(
      wanted.map(({ alias, aggregation }) => [alias, toWireValue(aggregate(found, aggregation))]),
    );
    return JSON.stringify([
      { result: { aggregateFields }, readTime: request.documents.readTime() },
    ]);
  },
};

/**
 * The check comes before the search, and the documents found aren't checked again. So mayQuery may
 * only accept a query when the caller may read everything it could find.
 */
function find(
  { documents, access, parent }: Request,
  structuredQuery: StructuredQuery,
): StoredDocument[] {
  const query = parseQuery(parent, structuredQuery);
  if (!access.mayQuery(claimOf(query))) throw permissionDenied();
  return documents.query(query);
}
