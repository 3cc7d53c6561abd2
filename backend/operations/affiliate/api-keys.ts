import { createHash, randomBytes } from "node:crypto";
import type { AffiliateApiKeyInfo, AffiliateOperations } from "../../../src/affiliate/operations";
import { type ReadBy, record, text, time } from "../../../src/lib/record-table";
import { asText } from "../../../src/lib/records";
import { newestFirst } from "../../../src/lib/time";
import { reject } from "../../errors";
import { Time } from "../../platform/values";
import type { Store } from "../../store";
import type { OperationContext } from "../handlers";
import { activeAffiliate } from "./stored-affiliates";

/** The same for every key, so that people see what it opens. */
const PREFIX = "zem";
const MOST_KEYS = 3;

/** A key of the partner API, `affiliateKeys/{id}`; of its secret only the hash is kept. */
const KEY = record({
  affiliateUid: text(),
  name: text(),
  last4: text(),
  hash: text(),
  createdAt: time,
  lastUsedAt: time,
});

type StoredKey = ReadBy<typeof KEY> & { id: string };

const keyPath = (id: string): string => `affiliateKeys/${id}`;

const hashOf = (key: string): string => createHash("sha256").update(key).digest("base64url");

const keysOf = ({ find }: Pick<Store, "find">, affiliateUid: string): StoredKey[] =>
  find({
    collection: "affiliateKeys",
    where: [{ field: "affiliateUid", op: "==", value: affiliateUid }],
  })
    .map(({ id, data }) => ({ ...KEY(data), id }))
    .sort(newestFirst);

/** An affiliate's keys as they see them. */
export const shownKeys = (store: Pick<Store, "find">, uid: string): AffiliateApiKeyInfo[] =>
  keysOf(store, uid).map(({ id, name, last4, createdAt, lastUsedAt }) => ({
    ...{ id, name, last4 },
    ...{ createdAtMs: createdAt, lastUsedAtMs: lastUsedAt },
  }));

const randomText = (length: number): string => randomBytes(length).toString("hex").slice(0, length);

function createKey(name: string, { caller, store, now }: OperationContext): string {
  const { uid, apiEnabled } = activeAffiliate(store, caller);
  if (!apiEnabled) {
    reject("failed-precondition", "Zemora has not switched the API on for your account.");
  }
  if (keysOf(store, uid).length >= MOST_KEYS) {
    reject("failed-precondition", `You can have ${MOST_KEYS} keys. Delete one to make another.`);
  }
  const id = randomText(10);
  const key = `${PREFIX}_${id}_${randomText(40)}`;
  store.write((batch) =>
    batch.set(keyPath(id), {
      affiliateUid: uid,
      name: name.trim().slice(0, 40) || "My key",
      ...{ last4: key.slice(-4), hash: hashOf(key) },
      createdAt: new Time(now),
    }),
  );
  return key;
}

/** Makes and deletes keys of the partner API. */
export function workApiKeys(
  request: Parameters<AffiliateOperations["affiliateApiKey"]>[0],
  context: OperationContext,
): ReturnType<AffiliateOperations["affiliateApiKey"]> {
  if (request.action === "create") return { key: createKey(asText(request.name), context) };
  const { caller, store } = context;
  const path = keyPath(asText(request.id));
  const owner = request.id ? store.get(path)?.affiliateUid : null;
  if (!caller.uid || (owner && owner !== caller.uid)) {
    reject("permission-denied", "This is not your key.");
  }
  if (owner) store.write((batch) => batch.delete(path));
  return { revoked: true };
}
