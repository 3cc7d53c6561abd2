/*
 * Lets a master back up the closed carrier service's data and then delete it. p2pArchive checks
 * the caller and picks a step. The steps share one state record, which names the latest backup and
 * tells when the data was deleted. Deletion depends on that state: it needs a recent backup and a
 * typed word, and runs once.
 */
import { ownValue } from "../../../src/lib/records";
import type {
  P2pArchiveAnswer,
  P2pArchiveState,
  P2pArchiveStep,
  P2pCounts,
} from "../../../src/staff/operations";
import { isFreshBackup, P2P_DELETE_WORD } from "../../../src/staff/p2p-archive";
import { reject } from "../../errors";
import { Time } from "../../platform/values";
import { logActivity } from "../../staff-activity";
import type { Batch, Store, StoredRow } from "../../store";
import type { OperationContext } from "../handlers";
import { requireMaster } from "../staff-call";

const STATE = "archives/p2p";

/** In characters. A larger backup is only stored on the server. */
const MAX_HANDED_OVER = 5_000_000;

const NOTHING_YET: P2pArchiveState = {
  backupPath: "",
  backupAtMs: 0,
  backupBytes: 0,
  backupCounts: {},
  deletedAtMs: 0,
  deletedCounts: {},
};

/**
 * Fields that aren't stored yet get their empty values, so the state is complete before the first
 * backup too. It takes only get, so it reads from the store or from within a batch.
 */
const stateOf = ({ get }: Pick<Store, "get">): P2pArchiveState => ({
  ...NOTHING_YET,
  ...get(STATE),
});

const COLLECTIONS = ["trips", "bookings", "ratings", "sendRequests", "carrierVerifications"];

/** Carriers' earnings and customers' prices, by category. */
const PRICES = ["travelerEarnings", "tripCustomerPricing"];

/** All records of the closed carrier service, by type. */
function findRecords({ find, get }: Store): Record<string, StoredRow[]> {
  const records = COLLECTIONS.map((collection) => [collection, find({ collection })]);
  // Only these two records are taken from config, which also holds settings of the running shop.
  // One that doesn't exist is dropped below, so it is neither counted nor backed up.
  const config = PRICES.map((id) => ({ id, path: `config/${id}`, data: get(`config/${id}`) }));
  return { ...Object.fromEntries(records), config: config.filter(({ data }) => data !== null) };
}

/**
 * Messages lie in a collection below their record, so finding the record doesn't bring them along.
 * Backup and deletion both go through here and so cover the same kinds of records.
 */
const withMessages = ({ find }: Store, row: StoredRow): StoredRow[] => [
  row,
  ...find({ collection: `${row.path}/messages` }),
];

/**
 * Counts the records found at the top, without their messages: a booking with 12 messages counts
 * as 1.
 */
const countsOf = (records: Record<string, StoredRow[]>): P2pCounts =>
  Object.fromEntries(Object.entries(records).map(([kind, rows]) => [kind, rows.length]));

const log = (batch: Batch, { caller, now }: OperationContext, summary: string) =>
  logActivity(batch, caller, {
    action: "pricing.updated",
    entityType: "master_settings",
    entityId: "p2pArchive",
    summary: `Master settings: ${summary}`,
    now,
  });

async function backUp(context: OperationContext): Promise<P2pArchiveAnswer> {
  const { store, files, now } = context;
  const records = findRecords(store);
  const documents = Object.values(records)
    .flat()
    .flatMap((row) => withMessages(store, row))
    .map(({ path, data }) => [path, data]);
  const time = new Date(now).toISOString();
  const json = JSON.stringify(
    { backedUpAt: time, documents: Object.fromEntries(documents) },
    (_name, value) => (value instanceof Time ? value.text : value),
    1,
  );
  const bytes = Buffer.from(json);
  // Browsers can't access this folder.
  const backupPath = `backups/zemora-p2p-${time.replace(/\W/g, "-")}.json`;
  // The file is stored before the state names it. If this fails, the state keeps pointing to the
  // earlier backup, and deletion can't rely on a file that was never written.
  await files.put(backupPath, bytes, { contentType: "application/json" });

  const state = store.write((batch) => {
    const next = {
      ...stateOf(batch),
      backupPath,
      backupAtMs: now,
      backupBytes: bytes.length,
      backupCounts: countsOf(records),
    };
    batch.set(STATE, next);
    log(batch, context, `old P2P data backed up as ${backupPath}`);
    return next;
  });
  // A text that is too long is left out of the answer; the path in the state still tells where the
  // file is.
  return { state, ...(json.length <= MAX_HANDED_OVER && { json }) };
}

function deleteAll(context: OperationContext, confirm: unknown): P2pArchiveAnswer {
  const { store, now } = context;
  const before = stateOf(store);
  // Comes before the other checks, so a repeated request gets the stored result even without the
  // word or once the backup is too old.
  if (before.deletedAtMs > 0) return { state: before };
  if (confirm !== P2P_DELETE_WORD) reject("invalid-argument", `Type ${P2P_DELETE_WORD} first.`);
  if (!isFreshBackup(before, now))
    reject("failed-precondition", "Make a backup first: there is none of the last 24 hours.");

  const records = findRecords(store);
  const state = { ...before, deletedAtMs: now, deletedCounts: countsOf(records) };
  // The deletions, the new state and the log entry go into one batch, so the state is written
  // together with what it reports.
  store.write((batch) => {
    for (const row of Object.values(records).flat())
      for (const { path } of withMessages(store, row)) batch.delete(path);
    batch.set(STATE, state);
    log(batch, context, "old P2P data deleted");
  });
  return { state };
}

/**
 * The steps take the same arguments; only delete uses the word.
 */
const STEPS = {
  status: ({ store }: OperationContext) => ({ state: stateOf(store) }),
  backup: backUp,
  delete: deleteAll,
};

/** Backs up the records of the closed carrier service and deletes them. */
export async function p2pArchive(
  { op, confirm }: P2pArchiveStep,
  context: OperationContext,
): Promise<P2pArchiveAnswer> {
  requireMaster(context.caller);
  // The step comes from the request, so a name outside the table is refused here before anything
  // is called.
  const step = ownValue(STEPS, op) ?? reject("invalid-argument", "There is no such step.");
  return step(context, confirm);
}
