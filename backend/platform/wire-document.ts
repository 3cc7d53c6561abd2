import { PlatformError } from "../errors";
import type { Commit } from "./documents";
import type { StoredDocument } from "./stored-document";
import { type Fields, Time, toPlain, toPlainValue, toWireValue, type WireValue } from "./values";
import type { Condition, Transform, Write } from "./write";

const ROOT = /^(projects\/[^/]+\/databases\/[^/]+)\/documents(?:\/|$)/;

/** "projects/p/databases/(default)/documents/users/u1" → "users/u1" */
export function pathOf(name: string): string {
  if (!ROOT.test(name)) throw new PlatformError("invalid-argument", `Not a full name: "${name}"`);
  return name.replace(ROOT, "");
}

/** `database` is "projects/p/databases/(default)", as the browser sends it. */
export const nameOf = (database: string, path: string): string => `${database}/documents/${path}`;

/** The document as JSON text. */
export const toWireDocument = (database: string, document: StoredDocument): string => {
  const { path, json, created, updated } = document;
  const name = JSON.stringify(nameOf(database, path));
  return `{"name":${name},"fields":${json},"createTime":"${created}","updateTime":"${updated}"}`;
};

export type WireWrite = {
  update?: { name: string; fields?: Fields };
  delete?: string;
  verify?: string;
  updateMask?: { fieldPaths?: string[] };
  updateTransforms?: WireTransform[];
  currentDocument?: { exists?: boolean; updateTime?: string };
};

type WireTransform = {
  fieldPath: string;
  setToServerValue?: "REQUEST_TIME";
  increment?: WireValue;
  minimum?: WireValue;
  maximum?: WireValue;
  appendMissingElements?: { values?: WireValue[] };
  removeAllFromArray?: { values?: WireValue[] };
};

/** Each document needs its own access check, so a batch must have a limit. */
const MAX_WRITES = 500;

export function parseWrites(writes: WireWrite[]): Write[] {
  if (writes.length > MAX_WRITES) {
    throw new PlatformError("invalid-argument", `A batch has ${MAX_WRITES} writes at most`);
  }
  return writes.map(parseWrite);
}

function parseWrite(write: WireWrite): Write {
  const condition = parseCondition(write.currentDocument);
  if (write.delete) return { kind: "delete", path: pathOf(write.delete), condition };
  if (write.verify) return { kind: "verify", path: pathOf(write.verify), condition };
  if (!write.update) throw new PlatformError("invalid-argument", "Unknown kind of write");
  return {
    kind: "set",
    path: pathOf(write.update.name),
    fields: toPlain(write.update.fields),
    mask: write.updateMask && (write.updateMask.fieldPaths ?? []),
    transforms: write.updateTransforms?.map(parseTransform),
    condition,
  };
}

function parseCondition(condition: WireWrite["currentDocument"]): Condition | undefined {
  if (condition?.updateTime) return { updated: new Time(condition.updateTime).text };
  return condition && { exists: condition.exists === true };
}

function parseTransform(transform: WireTransform): Transform {
  const { fieldPath: field, appendMissingElements, removeAllFromArray } = transform;
  if (transform.setToServerValue) return { field, kind: "server-time" };
  for (const kind of ["increment", "minimum", "maximum"] as const) {
    const by = transform[kind];
    if (by) return { field, kind, by: Number(toPlainValue(by)) };
  }
  const items = (appendMissingElements ?? removeAllFromArray)?.values ?? [];
  return {
    field,
    kind: appendMissingElements ? "append-missing" : "remove-all",
    items: items.map(toPlainValue),
  };
}

/** The answer to a browser's commit. */
export const toWireCommit = ({ time, results }: Commit) => ({
  commitTime: time,
  writeResults: results.map(({ updated, transformed }) => ({
    updateTime: updated,
    transformResults: transformed.map((value) => toWireValue(value)),
  })),
});
