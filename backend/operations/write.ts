/*
 * Carries out a browser's list of writes as one request with a single time. That time replaces the
 * placeholders in the sent fields and is also the "now" of the access rules. The documents that
 * the browser relied on are compared with the stored ones first; then all writes go into a batch,
 * and the rules judge the result. A throw at any of these steps ends the request before a time is
 * returned.
 */
import { asList } from "../../src/lib/records";
import {
  type DocumentWrite,
  type SeenDocument,
  type SentValue,
  TIME_OF_WRITE,
  type WriteOperations,
} from "../../src/platform/write-operation";
import { accessTable } from "../access/access-table";
import { accessRules } from "../access/create-access";
import { isUnchanged } from "../access/rules";
import type { Visitor } from "../access/visitor";
import { reject } from "../errors";
import { Clock } from "../platform/clock";
import { permissionDenied } from "../platform/refusal";
import { checkDocumentSize } from "../platform/stored-document";
import { toPlain, toPlainValue } from "../platform/values";
import type { Batch, Store } from "../store";
import type { Handlers, OperationContext } from "./handlers";

const { mayRead, mayWrite } = accessRules(accessTable);

/** Each document needs its own access check, so a request must have a limit. */
const MAX_WRITES = 500;

/** Each store's clock. Two writes within a millisecond have different times, too. */
const clocks = new WeakMap<Store, Clock>();

/**
 * A store gets its clock at its first write and keeps it, since the order of times is only known
 * to that one `Clock`. The weak map doesn't keep a closed store in memory.
 */
function timeOfWrite(store: Store): string {
  const clock = clocks.get(store) ?? new Clock();
  clocks.set(store, clock);
  return clock.next();
}

/**
 * The reviver visits nested maps and lists too, so a placeholder is replaced at any depth. The
 * same text under another key, such as `stringValue`, stays as it is.
 */
const withTime = <T>(sent: T, time: string): T =>
  JSON.parse(JSON.stringify(sent), (kind, value) =>
    kind === "timestampValue" && value === TIME_OF_WRITE ? time : value,
  );

/**
 * The right to read comes first. Otherwise the "aborted" answer would tell callers whether their
 * guess about a hidden document is right.
 */
function checkSeen({ path, fields }: SeenDocument, caller: Visitor): void {
  const stored = caller.read(path);
  if (!mayRead(caller, path, stored)) throw permissionDenied();
  if (!isUnchanged(stored, fields && toPlain(fields))) {
    reject("aborted", "This has changed in the meantime.");
  }
}

/**
 * A null becomes undefined, but its field stays among the changes, so `batch.update` still gets
 * the field's name.
 */
const toValue = (value: SentValue | null) => (value ? toPlainValue(value) : undefined);

function apply(write: DocumentWrite, batch: Batch, caller: Visitor): void {
  const { path } = write;
  if (write.kind === "delete") batch.delete(path);
  else if (write.kind === "set") batch.set(path, toPlain(write.fields));
  else {
    // The batch is asked, not the store, so an update can follow a "set" of the same document
    // within one request.
    if (!batch.get(path)) {
      if (write.mayBeNew) batch.set(path, {});
      // Only readers of a collection learn that a document is missing.
      else if (!mayRead(caller, path, null)) throw permissionDenied();
    }
    const changes = Object.entries(write.fields).map(([field, value]) => [field, toValue(value)]);
    batch.update(path, Object.fromEntries(changes));
  }
}

/** Stores what a browser writes, if the access rules allow it. */
export function writeDocuments(
  request: Parameters<WriteOperations["write"]>[0],
  { caller, store }: Pick<OperationContext, "caller" | "store">,
): { storedAt: string } {
  const storedAt = timeOfWrite(store);
  const now = Date.parse(storedAt);
  const writes = withTime(asList(request.writes) as DocumentWrite[], storedAt);
  if (writes.length > MAX_WRITES) {
    reject("invalid-argument", `A request writes ${MAX_WRITES} documents at most`);
  }
  store.prepare(writes.map(({ path }) => path));
  for (const seen of asList(request.seen) as SeenDocument[]) checkSeen(seen, caller);
  store.write((batch) => {
    for (const write of writes) apply(write, batch, caller);
    // Each path is judged once, by its state before the request and after all of its writes. Steps
    // in between don't count: a new document that is set and then deleted has neither state and is
    // skipped.
    for (const path of new Set(writes.map((write) => write.path))) {
      const [before, after] = [store.get(path), batch.get(path)];
      if (!before && !after) continue;
      if (!mayWrite(caller, { path, before, after, now, readAfter: batch.get, find: store.find })) {
        throw permissionDenied();
      }
      if (after) checkDocumentSize(path, after);
    }
  });
  return { storedAt };
}

export const writeOperations: Handlers<WriteOperations> = { write: writeDocuments };
