/*
 * Plays a batch of writes through in memory and returns the resulting changes, or throws at the
 * first refusal. Each write is checked and applied to a draft of its document, so later writes in
 * the batch see the effect of earlier ones. Afterwards the drafts become document versions, and
 * the access rules judge the batch's final state. Nothing is stored here, so a refusal leaves
 * nothing to undo.
 */
import type { CallerAccess } from "./caller-access";
import type { Change } from "./changes";
import { FieldDraft } from "./field-path";
import { permissionDenied } from "./refusal";
import {
  checkDocumentPath,
  checkDocumentSize,
  type StoredDocument,
  storedDocument,
} from "./stored-document";
import { identityOf, type Plain, toFields } from "./values";
import { applyWrite, conditionFailure, type Write } from "./write";

type Get = (path: string) => StoredDocument | null;

type Staged = {
  /** Every written document as it would be, even if nothing changes. */
  changes: Change[];
  /** The transform results of each write. */
  transformed: unknown[][];
};

/** Works out the changes without storing them. Throws when a write is refused. */
export function stageWrites(
  writes: Write[],
  { get, time, access }: { get: Get; time: string; access?: CallerAccess },
): Staged {
  // A missing entry means that no write has touched the path yet; null means that the document
  // doesn't exist after the earlier writes. The two must stay distinct, or a deleted document
  // would come back from `get`.
  const drafts = new Map<string, FieldDraft | null>();
  const transformed = writes.map((write) => {
    const stored = get(write.path);
    const drafted = drafts.get(write.path);
    const draft = drafted === undefined ? stored && new FieldDraft(stored.fields) : drafted;
    // After an earlier write in this batch, conditions see the batch's own time as the document's
    // last update.
    const version = drafted === undefined ? stored : drafted && { updated: time };
    checkWrite(write, version, draft, access);
    // A verified document gets no draft and so doesn't appear among the changes.
    if (write.kind === "verify") return [];
    const outcome = applyWrite(write, draft, time);
    drafts.set(write.path, outcome.draft);
    return outcome.transformed;
  });
  // Yields one change per path, however many writes it had, from the stored version straight to
  // the final one.
  const changes = Array.from(drafts, ([path, draft]) => {
    const before = get(path);
    return { path, before, after: draft && nextVersion(path, before, draft, time) };
  });
  // Has to wait for all drafts, because a rule may read other documents as they will be after the
  // batch.
  if (access) checkAccess(changes, get, time, access);
  return { changes, transformed };
}

function checkWrite(
  { path, kind, condition }: Write,
  version: { updated: string } | null,
  draft: FieldDraft | null,
  access: CallerAccess | undefined,
): void {
  checkDocumentPath(path);
  const failure = condition ? conditionFailure(path, condition, version) : null;
  // A failed condition reveals something about the document, so the caller must be allowed to
  // read it.
  const tells = failure !== null || kind === "verify";
  // Without `access` the result is undefined, not false, so the check is skipped.
  if (tells && access?.mayRead(path, draft?.fields ?? null) === false) throw permissionDenied();
  if (failure) throw failure;
  if (kind === "verify") return;
  // The draft decides, not the stored version: a write after a delete in the same batch counts as
  // "create".
  const step = kind === "delete" ? "delete" : draft ? "update" : "create";
  if (access?.mayTry(path, step) === false) throw permissionDenied();
}

/** Returns the stored version when the draft changes nothing. */
function nextVersion(
  path: string,
  before: StoredDocument | null,
  { fields }: FieldDraft,
  time: string,
): StoredDocument {
  // Fields in another order give JSON of equal length, so differing lengths rule out equality
  // cheaply. Only for equal lengths with different text does `identityOf` do its slower
  // comparison.
  const json = JSON.stringify(toFields(fields));
  const isSame =
    before?.json.length === json.length &&
    (before.json === json || identityOf(before.fields) === identityOf(fields));
  return isSame ? before : storedDocument(path, json, before?.created ?? time, time);
}

function checkAccess(changes: Change[], get: Get, time: string, access: CallerAccess): void {
  const now = Date.parse(time);
  const upcoming = new Map(changes.map(({ path, after }) => [path, after]));
  const read = (path: string) => fieldsOf(get(path));
  const readAfter = (path: string) => {
    const after = upcoming.get(path);
    // Undefined means untouched by the batch, so the stored version applies. Null means deleted
    // and must not fall back to it.
    return after === undefined ? read(path) : fieldsOf(after);
  };
  for (const { path, before, after } of changes) {
    // The document existed neither before nor after, as when a batch creates and deletes it.
    if (!before && !after) continue;
    const change = { path, before: fieldsOf(before), after: fieldsOf(after), now, read, readAfter };
    if (!access.mayWrite(change)) throw permissionDenied();
    if (after) checkDocumentSize(after);
  }
}

const fieldsOf = (document: StoredDocument | null): Plain | null => document?.fields ?? null;
