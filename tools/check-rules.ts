/* Compares the rules for the hosted platform with the local check, which they are made from. */
import { spawn } from "node:child_process";
import { mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { accessTable } from "../backend/access/access-table";
import { createAccess } from "../backend/access/create-access";
import { type Backend, createBackend } from "../backend/backend";
import type { Caller } from "../backend/caller";
import { claimOf } from "../backend/platform/query";
import { toWireValue } from "../backend/platform/values";
import { parseQuery } from "../backend/platform/wire-query";
import { addSampleData } from "../backend/sample";
import { PEOPLE } from "../backend/sample/people";
import { person } from "../backend/testing/access";
import { findFileDifferences } from "./check-file-rules";
import { freePort } from "./free-port";
import { installedFirestore } from "./hosted-project";
import { documentRules } from "./platform-rules";

/**
 * Document names in commits and the parents of queries begin with this, on the emulator and in the
 * local parser alike.
 */
const DATABASE = "projects/demo-zemora/databases/(default)";

/**
 * Starts the emulator with the generated rules and returns once it answers. The caller must call
 * `stop`, or the processes and the temporary folder stay behind.
 */
async function startEmulator(program: string) {
  const folder = mkdtempSync(join(tmpdir(), "zemora-rules-"));
  const rules = join(folder, "firestore.rules");
  writeFileSync(rules, documentRules());
  const port = await freePort();
  // `detached` gives the emulator a process group of its own, which `stop` needs to end it along
  // with its children.
  const emulator = spawn(
    program,
    ["start", "--host=127.0.0.1", `--port=${port}`, `--rules=${rules}`],
    { stdio: ["ignore", "pipe", "pipe"], detached: true },
  );
  // Keeps what the emulator prints, to explain a failed start. Reading both streams also keeps
  // their pipes from filling up.
  const words: string[] = [];
  for (const stream of [emulator.stdout, emulator.stderr]) {
    stream.on("data", (text) => words.push(String(text)));
  }
  const origin = `http://127.0.0.1:${port}`;
  // Any HTTP response means that it is ready. A refused connection becomes null, and another
  // attempt follows after 200 ms unless the program has ended.
  while (!(await fetch(origin).catch(() => null))) {
    if (emulator.exitCode !== null) throw new Error(words.join(""));
    await new Promise((resolve) => setTimeout(resolve, 200));
  }
  return {
    origin,
    // A negative number signals the whole process group, not just the script.
    stop() {
      // The program is a script that starts Java.
      if (emulator.pid) process.kill(-emulator.pid);
      rmSync(folder, { recursive: true });
    },
  };
}

/** The emulator checks no signatures. */
function tokenOf(caller: Caller): Record<string, string> {
  // A visitor sends no Authorization header at all, so the rules see no user.
  if (!caller) return {};
  const { uid, email, emailVerified } = caller;
  const part = (content: object) => Buffer.from(JSON.stringify(content)).toString("base64url");
  // Token times count seconds, not milliseconds; the token is valid for an hour.
  const now = Math.floor(Date.now() / 1000);
  const claims = { sub: uid, user_id: uid, email, email_verified: emailVerified };
  const times = { iat: now, exp: now + 3_600, auth_time: now };
  const firebase = { sign_in_provider: "password", identities: {} };
  // The signature after the last dot is empty, but the dot itself must stay for the token to have
  // three parts.
  const token = `${part({ alg: "none", typ: "JWT" })}.${part({ ...claims, ...times, firebase })}.`;
  return { Authorization: `Bearer ${token}` };
}

const { customer, otherCustomer, suspended, seller, staff, packer, owner } = PEOPLE;
/**
 * The names appear in the reported differences. The unconfirmed owner has the owner's email
 * address but another uid, which shows whether an unconfirmed address alone opens anything.
 */
const CALLERS: Record<string, Caller> = {
  visitor: null,
  ...Object.fromEntries(
    Object.entries({ customer, otherCustomer, suspended, seller, staff, packer, owner }).map(
      ([name, { uid, email }]) => [name, person(uid, email)],
    ),
  ),
  "unconfirmed owner": person("somebody", owner.email, false),
  moderator: person("moderator", "moderator@example.com"),
  "former moderator": person("former", "former@example.com"),
};

/** Slips are stored for orders that wait for a payment. */
const OLDER_ORDERS = {
  "orders/unpaid": { paymentStatus: "payment_pending", orderStatus: "placed" },
  "orders/cancelled": { paymentStatus: "payment_pending", orderStatus: "cancelled" },
  "orders/paid": { paymentStatus: "paid", orderStatus: "placed" },
};

/** Sample staff have rights at most desks, so these have few. */
const MORE_STAFF = {
  "adminUsers/moderator": { status: "active", permissions: { reviews: "manage", orders: "none" } },
  "adminUsers/former": { status: "disabled", permissions: { reviews: "manage" } },
};

type Filter = [field: string, op: "EQUAL" | "IN" | "ARRAY_CONTAINS", value: unknown];

/**
 * Each of these is compared with the caller's own uid, as a query for one's own documents would
 * do.
 */
const PERSON_FIELDS = [
  ...["buyerId", "sellerId", "userId", "uid", "customerId", "customer.uid", "askerId"],
  ...["adminUid", "bidderId"],
];

/** The filters of the site's queries, as far as they decide about access. */
const filtersFor = (uid: string): Filter[][] => [
  [],
  ...PERSON_FIELDS.map((field): Filter[] => [[field, "EQUAL", uid]]),
  [["sellerId", "EQUAL", "somebody-else"]],
  [["participants", "ARRAY_CONTAINS", uid]],
  [["uids", "ARRAY_CONTAINS", uid]],
  [["all", "EQUAL", true]],
  [
    ["uids", "EQUAL", []],
    ["masters", "EQUAL", false],
  ],
  [["active", "EQUAL", true]],
  [["answered", "EQUAL", true]],
  ...["published", "answered", "pending_review"].map((status): Filter[] => [
    ["status", "EQUAL", status],
  ]),
  ...[
    ["active", "sold_out"],
    ["open", "sold"],
    ["live", "closed", "ended"],
    ["open", "draft"],
  ].map((statuses): Filter[] => [["status", "IN", statuses]]),
];

/**
 * Without filters there is no `where` at all, because spreading `false` adds nothing. Even a
 * single filter is wrapped in an AND.
 */
const toStructuredQuery = (collectionId: string, filters: Filter[]) => ({
  from: [{ collectionId }],
  limit: 3,
  ...(filters.length > 0 && {
    where: {
      compositeFilter: {
        op: "AND" as const,
        filters: filters.map(([fieldPath, op, value]) => ({
          fieldFilter: { field: { fieldPath }, op, value: toWireValue(value) },
        })),
      },
    },
  }),
});

/**
 * `ask` is a function so that a request starts only when its turn comes, not while the list is
 * being built.
 */
type Question = { name: string; expected: boolean; ask: () => Promise<Response> };

/** Asks several questions at a time. Returns those with another answer than expected. */
async function findDifferences(questions: Question[]): Promise<string[]> {
  const differences: string[] = [];
  // All workers share this one iterator, so each question is taken by just one of them.
  const waiting = questions.values();
  const work = async () => {
    for (const { name, expected, ask } of waiting) {
      const answer = await ask();
      // The body is read before the status is judged, so that an unexpected status can be reported
      // with its text.
      const text = await answer.text();
      // A missing document may be asked for.
      if (![200, 403, 404].includes(answer.status)) throw new Error(`${name}: ${text}`);
      // A 404 counts as allowed: the rules let the request through, and only then was no document
      // found.
      const isAllowed = answer.status !== 403;
      if (isAllowed !== expected) differences.push(`${name}: ${isAllowed ? "allowed" : "refused"}`);
    }
  };
  // Calls `work` eight times, so up to eight requests run at once. An error in one worker rejects
  // the whole comparison.
  await Promise.all(Array.from({ length: 8 }, work));
  return differences;
}

/** The sample documents of each collection. Closed collections may have none. */
function groupByCollection({ documents }: Backend): Map<string, string[]> {
  const collections = new Map<string, string[]>();
  // Starting from the table means that collections without sample documents are asked about too.
  // Keys with a slash are left out here; nested collections come from the documents themselves.
  for (const key of Object.keys(accessTable)) if (!key.includes("/")) collections.set(key, []);
  for (const { path, collection } of documents) {
    collections.set(collection, [...(collections.get(collection) ?? []), path]);
  }
  // Hundreds of conversations have messages; a few of them are enough.
  const counts = new Map<string, number>();
  for (const name of collections.keys()) {
    const kind = name.replace(/\/.+\//, "/*/");
    const count = (counts.get(kind) ?? 0) + 1;
    counts.set(kind, count);
    const isOfCaller = Object.values(CALLERS).some((caller) => caller && name.includes(caller.uid));
    // From the fourth of a kind on, only those with a caller's uid in their path stay, since these
    // are where access depends on the person. Deleting the current key while iterating over a Map
    // is allowed.
    if (count > 3 && !isOfCaller) collections.delete(name);
  }
  return collections;
}

/**
 * The most sample documents read in each collection by each caller, besides the two paths that are
 * added for every collection.
 */
const DOCUMENTS_EACH = 6;

/**
 * Fills the local backend and the emulator with the same documents, then asks both the same
 * questions. Differences mean something only while both hold equal data.
 */
async function compare(firestore: string, origin: string): Promise<void> {
  const backend = createBackend({ folder: null, passwordCost: 2 });
  backend.stopJobs();
  await addSampleData(backend);
  // Has to come before the upload below, or the emulator would lack these staff and orders.
  backend.documents.setAll(Object.entries({ ...MORE_STAFF, ...OLDER_ORDERS }));
  const { get } = backend.store;
  const access = createAccess(accessTable, get);
  const root = `${origin}/v1/${DATABASE}/documents`;
  const post = (address: string, headers: Record<string, string>, body: object) =>
    fetch(address, { method: "POST", headers, body: JSON.stringify(body) });

  const documents = [...backend.documents];
  // Uploads in batches: 450 documents would take three commits, of 200, 200 and 50.
  for (let from = 0; from < documents.length; from += 200) {
    const writes = documents.slice(from, from + 200).map(({ path, json }) => ({
      update: { name: `${DATABASE}/documents/${path}`, fields: JSON.parse(json) },
    }));
    // The emulator accepts this token as an administrator's, so the rules under test don't apply
    // to the upload.
    const stored = await post(`${root}:commit`, { Authorization: "Bearer owner" }, { writes });
    if (!stored.ok) throw new Error(await stored.text());
  }

  const questions: Question[] = [];
  const collections = groupByCollection(backend);
  for (const [who, caller] of Object.entries(CALLERS)) {
    const headers = tokenOf(caller);
    const uid = caller?.uid ?? "nobody";
    for (const [collection, paths] of collections) {
      // Spreads the choice over the collection: 20 paths give a step of 4, so those at 0, 4, 8, 12
      // and 16 are read. An empty collection gives a step of 0, which is never used.
      const step = Math.ceil(paths.length / DOCUMENTS_EACH);
      const some = paths.filter((_path, at) => at % step === 0);
      // The caller's own id matters where documents are named after people. The Set drops it if
      // the sample already contains it.
      for (const path of new Set([...some, `${collection}/${uid}`, `${collection}/missing`])) {
        // Each part is encoded by itself, so the slashes between them remain separators.
        const address = path.split("/").map(encodeURIComponent).join("/");
        questions.push({
          name: `${who} reads ${path}`,
          expected: access.mayRead(caller, path, get(path)),
          ask: () => fetch(`${root}/${address}`, { headers }),
        });
      }

      // Splits off the last name, as a query wants its parent apart: `chats/17/messages` gives the
      // id `messages` and the place `/chats/17`, while a collection at the top has an empty place.
      const names = collection.split("/");
      const id = names.pop() ?? "";
      const place = names.map((name) => `/${name}`).join("");
      const fields = new Set(paths.flatMap((path) => Object.keys(get(path) ?? {})));
      for (const filters of filtersFor(uid)) {
        // Skips filters on fields that no sample document here has. For `customer.uid` only
        // `customer` is looked up. The empty list of filters passes, so even an empty collection
        // gets one query.
        if (!filters.every(([field]) => fields.has(field.split(".")[0] ?? ""))) continue;
        const structuredQuery = toStructuredQuery(id, filters);
        // The local check judges the very query that is sent, read by the backend's own parser.
        const query = parseQuery(`${DATABASE}/documents${place}`, structuredQuery);
        questions.push({
          name: `${who} lists ${collection} ${JSON.stringify(filters)}`,
          expected: access.mayQuery(caller, claimOf(query)),
          ask: () => post(`${root}${place}:runQuery`, headers, { structuredQuery }),
        });
      }
    }
  }

  // Runs while the emulator still holds the documents, as the engine for files is pointed at the
  // same one.
  const files = await findFileDifferences({
    firestore,
    host: new URL(origin).host,
    callers: CALLERS,
    read: get,
    orders: [...Object.keys(OLDER_ORDERS), "orders/missing"],
  });
  const differences = [...(await findDifferences(questions)), ...files.differences];
  for (const difference of differences) console.error(`✗ ${difference}`);
  const allowed = questions.filter(({ expected }) => expected).length;
  console.log(`${questions.length} questions, ${allowed} of them allowed here.`);
  console.log(`${files.asked} questions about files, ${files.allowed} of them allowed here.`);
  console.log(`The hosted platform's rules answer ${differences.length} differently.`);
  // Only sets the code, so the emulator can still be stopped; the `process.exit()` at the end then
  // uses it.
  if (differences.length > 0) process.exitCode = 1;
}

const program = installedFirestore();
if (program) {
  const emulator = await startEmulator(program);
  // The emulator runs in its own process group and could outlive this command, so it is stopped
  // even if the comparison throws.
  try {
    await compare(program, emulator.origin);
  } finally {
    emulator.stop();
  }
} else {
  console.log("Skipped: the vendor's Firestore emulator isn't installed here.");
}
// The SDK's timers would keep the process alive.
process.exit();
