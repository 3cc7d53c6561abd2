/*
 * Issues, lists, checks and deletes the keys with which affiliates call the partner API. A key has
 * the form prefix, id, secret: the id leads straight to the stored record, and the hash of the
 * whole key proves the rest. The full key exists only in the answer to its creation, so it can't
 * be shown again later. Checking a key and noting its use are separate steps, and updateKeyUse
 * takes the record that findApiKey returned.
 */
import { createHash, randomBytes } from "node:crypto";
import type { AffiliateApiKeyInfo, AffiliateOperations } from "../../../src/affiliate/operations";
import { API_KEY_PREFIX, MAX_API_KEYS } from "../../../src/affiliate/partner-api";
import { type ReadBy, record, text, time } from "../../../src/lib/record-table";
import { asText } from "../../../src/lib/records";
import { MINUTE_MS, newestFirst } from "../../../src/lib/time";
import { cutText } from "../../../src/lib/words";
import { reject } from "../../errors";
import { Time } from "../../platform/values";
import type { Store } from "../../store";
import type { OperationContext } from "../handlers";
import { activeAffiliate } from "./stored-affiliates";

/** A key of the partner API, `affiliateKeys/{id}`. Only the hash of its secret is stored. */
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

/**
 * The hash covers the whole key, prefix and id included, so creation and lookup must both pass in
 * the complete text.
 */
const hashOf = (key: string): string => createHash("sha256").update(key).digest("base64url");

const keysOf = ({ find }: Pick<Store, "find">, affiliateUid: string): StoredKey[] =>
  find({
    collection: "affiliateKeys",
    where: [{ field: "affiliateUid", op: "==", value: affiliateUid }],
  })
    .map(({ id, data }) => ({ ...KEY(data), id }))
    .sort(newestFirst);

/**
 * The only group captures the id. The anchors refuse text around the key, and hex digits keep
 * slashes out of the path that is built from the id.
 */
const KEY_FORM = new RegExp(`^${API_KEY_PREFIX}_([0-9a-f]+)_[0-9a-f]+$`);

/** Finds the stored key; null if it is wrong or deleted. */
export function findApiKey({ get }: Pick<Store, "get">, sent: string): StoredKey | null {
  // A malformed key leaves the id empty, so nothing is read and the result is null.
  const [, id = ""] = KEY_FORM.exec(sent) ?? [];
  const data = id ? get(keyPath(id)) : null;
  const key = data && { ...KEY(data), id };
  // Knowing an id isn't enough, because the hash of the sent text must match too. With no record,
  // the left side is undefined and never equals a hash.
  return key?.hash === hashOf(sent) ? key : null;
}

/** Stores the time of the last use, to the minute, for the key's owner. */
export function updateKeyUse({ write }: Pick<Store, "write">, key: StoredKey, now: number): void {
  // At most about one write a minute per key: a call 20 seconds after the stored time changes
  // nothing, one after 60 seconds does.
  if (now - key.lastUsedAt < MINUTE_MS) return;
  write((batch) => batch.update(keyPath(key.id), { lastUsedAt: new Time(now) }));
}

/** The keys as their owner sees them, without secrets. */
export const listApiKeys = (store: Pick<Store, "find">, uid: string): AffiliateApiKeyInfo[] =>
  keysOf(store, uid).map(({ id, name, last4, createdAt, lastUsedAt }) => ({
    id,
    name,
    last4,
    createdAtMs: createdAt,
    lastUsedAtMs: lastUsedAt,
  }));

/**
 * Each byte gives two hex digits, so this makes twice the text needed and cuts it. A length of 10
 * draws 10 bytes, gets 20 digits and keeps the first 10.
 */
const randomText = (length: number): string => randomBytes(length).toString("hex").slice(0, length);

function createKey(name: string, { caller, store, now }: OperationContext): string {
  const { uid, apiEnabled } = activeAffiliate(store, caller);
  if (!apiEnabled) {
    reject("failed-precondition", {
      en: "Zemora has not switched the API on for your account.",
      bn: "আপনার অ্যাকাউন্টে Zemora এখনো API চালু করেনি।",
    });
  }
  // Deleted keys no longer count, since deletion removes their record.
  if (keysOf(store, uid).length >= MAX_API_KEYS) {
    reject("failed-precondition", {
      en: `You can have ${MAX_API_KEYS} keys. Delete one to make another.`,
      bn: `${MAX_API_KEYS}টি key রাখা যায়। নতুন চাইলে আগে একটি মুছুন।`,
    });
  }
  const id = randomText(10);
  // The id is part of the key so that findApiKey can read one record directly instead of searching
  // by hash.
  const key = `${API_KEY_PREFIX}_${id}_${randomText(40)}`;
  store.write((batch) =>
    batch.set(keyPath(id), {
      affiliateUid: uid,
      name: cutText(name.trim(), 40) || "My key",
      last4: key.slice(-4),
      hash: hashOf(key),
      createdAt: new Time(now),
    }),
  );
  // This is the caller's one chance to see the key, as the record holds just its hash and last
  // four characters.
  return key;
}

/** Creates and deletes keys of the partner API. */
export function handleApiKeys(
  request: Parameters<AffiliateOperations["affiliateApiKey"]>[0],
  context: OperationContext,
): ReturnType<AffiliateOperations["affiliateApiKey"]> {
  if (request.action === "create") return { key: createKey(asText(request.name), context) };
  const { caller, store } = context;
  const path = keyPath(asText(request.id));
  // A missing id or an unknown key leaves no owner. That passes the check below and still answers
  // "revoked", so deleting the same key twice succeeds both times.
  const owner = request.id ? store.get(path)?.affiliateUid : null;
  if (!caller.uid || (owner && owner !== caller.uid)) {
    reject("permission-denied", { en: "This is not your key.", bn: "এই API key আপনার নয়।" });
  }
  if (owner) store.write((batch) => batch.delete(path));
  return { revoked: true };
}
