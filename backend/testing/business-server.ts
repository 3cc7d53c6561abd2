/*
 * Stands in for the hosted platform with a million documents of a large business, in a process of its
 * own. Prints its port.
 */
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { json } from "node:stream/consumers";
import { openLocalBackend } from "../local-backend";
import { collectionOf } from "../platform/stored-document";
import { type Fields, toFields } from "../platform/values";
import { nameOf, pathOf } from "../platform/wire-document";
import { manyOrders } from "../sample/many-orders";
import { sampleId } from "../sample/order-progress";
import { idOf } from "../store";

const ORDERS = 33_000;
const CUSTOMERS = 11_000;
const DOCUMENTS = 1_000_000;

/** How many documents the business has of some kinds. They are copied from the sample data. */
const COPIES: Record<string, number> = {
  incomingPayments: ORDERS,
  paymentAllocations: ORDERS,
  users: CUSTOMERS,
  v4Users: CUSTOMERS,
  v4Addresses: CUSTOMERS,
  v4Wallets: CUSTOMERS,
  customerProfiles: CUSTOMERS,
  inboxThreads: CUSTOMERS,
  v4Reviews: CUSTOMERS,
};

const DATABASE = "projects/demo-zemora/databases/(default)";
const time = new Date().toISOString();

/** Fields by document id, for each collection. */
const stored = new Map<string, Map<string, Fields>>();

/**
 * Map.set returns the map itself, so one line serves both a new collection and a known one. A path
 * that comes again replaces its fields and doesn't raise the count.
 */
function add(path: string, fields: Fields): void {
  const collection = collectionOf(path);
  const documents = stored.get(collection) ?? new Map<string, Fields>();
  stored.set(collection, documents.set(idOf(path), fields));
}

/**
 * The copies come on top of the samples that are already there. The models are put into an array
 * first, because add() writes into the very map they come from. They are used in turn: with 3
 * models, copy 4 is made from models[1]. A collection without samples stays empty, since at % 0 is
 * NaN and finds no model.
 */
function addCopies(collection: string, count: number): void {
  const models = [...(stored.get(collection)?.values() ?? [])];
  for (let at = 0; at < count; at++) {
    const model = models[at % models.length];
    if (model) add(`${collection}/${sampleId(`buyer ${at}`)}`, model);
  }
}

const sample = await openLocalBackend("memory");
sample.stopJobs();
// The sample's JSON is parsed straight into fields, while manyOrders yields plain values that
// toFields must convert first. Both have to be stored before any addCopies, which finds its models
// among them.
for (const { path, json } of sample.documents) add(path, JSON.parse(json));
for (const [path, fields] of manyOrders(ORDERS)) add(path, toFields(fields));
for (const [collection, count] of Object.entries(COPIES)) addCopies(collection, count);
/**
 * Counted after all other kinds, so that notifications fill up what is left of the million. With
 * 300,000 documents in memory, 700,000 copies would be asked for.
 */
const inMemory = [...stored.values()].reduce((sum, { size }) => sum + size, 0);
addCopies("v4Notifications", DOCUMENTS - inMemory);

/** Ids in the platform's order. */
const sorted = new Map(
  [...stored].map(([collection, rows]) => [collection, [...rows.keys()].sort()]),
);

type Cursor = { values: { referenceValue: string }[] };
type Query = {
  from: { collectionId: string }[];
  startAt?: Cursor;
  endAt?: Cursor;
  limit?: number;
};

/**
 * Looks at the first value of a cursor only, and at nothing but the id in it. Without a cursor
 * there is no bound.
 */
const idAt = (cursor?: Cursor) => cursor && idOf(pathOf(cursor.values[0]?.referenceValue ?? ""));

/**
 * Reads one page in the order of ids, from the first collection named. The start is left out and
 * the end is included, so a reader can go on from the last id it got: of a, b, c and d, a start at
 * a, an end at c and a limit of 1 give b. Without a limit, slice takes everything.
 */
function runQuery({ from, startAt, endAt, limit }: Query): object[] {
  const collection = from[0]?.collectionId ?? "";
  const [first, last] = [idAt(startAt), idAt(endAt)];
  const found = (sorted.get(collection) ?? [])
    .filter((id) => (first === undefined || id > first) && (last === undefined || id <= last))
    .slice(0, limit);
  // An empty result is still one entry, with a read time and no document.
  if (!found.length) return [{ readTime: time }];
  return found.map((id) => ({
    document: {
      name: nameOf(DATABASE, `${collection}/${id}`),
      fields: stored.get(collection)?.get(id),
      createTime: time,
      updateTime: time,
    },
    readTime: time,
  }));
}

type Body = { structuredQuery: Query; writes: object[] };

/**
 * Keyed by the word after the last colon of the requested path, as in "documents:runQuery".
 */
const answers: Record<string, (body: Body) => unknown> = {
  // A slash marks a collection inside a document. Only those at the top are listed.
  listCollectionIds: () => ({
    collectionIds: [...stored.keys()].filter((collection) => !collection.includes("/")),
  }),
  runQuery: ({ structuredQuery }) => runQuery(structuredQuery),
  // Nothing is stored. Each write gets its result, but later queries still find the same
  // documents.
  commit: ({ writes }) => ({ writeResults: writes.map(() => ({ updateTime: time })) }),
};

const server = createServer(async (request, response) => {
  const { pathname, searchParams } = new URL(request.url ?? "", "http://localhost");
  // For a method that is not in the table, the body isn't read and the answer is empty.
  const answer = answers[pathname.split(":").at(-1) ?? ""]?.((await json(request)) as Body);
  // Like the platform, which indents its answers unless told otherwise.
  const indent = searchParams.get("prettyPrint") === "false" ? 0 : 2;
  response.end(JSON.stringify(answer, null, indent));
});
// The back end may be too busy to notice that a connection was closed.
server.keepAliveTimeout = 120_000;
// Port 0 lets the system choose a free one. It is printed only once the server listens, so whoever
// reads it can connect at once.
server.listen(0, "127.0.0.1", () => console.log((server.address() as AddressInfo).port));
