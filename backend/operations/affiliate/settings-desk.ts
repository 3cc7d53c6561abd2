/*
 * Lists, sets and removes the commission rates of single products, and saves the settings of the
 * affiliate programme. Input is checked before anything is written, and a refused value throws
 * through reject. Edits go through acceptEdit, which gets the stored values together with what the
 * caller started from and what they want now. The settings are one record at CONFIG_PATH, while
 * each product's rate has its own record under its product key.
 */
import { isDeepStrictEqual } from "node:util";
import { AFFILIATE_CONFIG, CONFIG_FIGURES } from "../../../src/affiliate/affiliate-config";
import type { ProductRate } from "../../../src/affiliate/operations";
import { parseProductKey } from "../../../src/affiliate/product-key";
import { MAX_RATE_PCT, parseRatePct } from "../../../src/affiliate/rates";
import { formatNumber } from "../../../src/lib/numbers";
import { editOf } from "../../../src/lib/record-edit";
import { number, record, text, time } from "../../../src/lib/record-table";
import { asRecord, asText } from "../../../src/lib/records";
import { reject } from "../../errors";
import { Time } from "../../platform/values";
import { staffNameOf } from "../../staff-name";
import type { Store } from "../../store";
import { acceptEdit } from "../accept-edit";
import type { OperationContext } from "../handlers";
import { findRatedProduct, RATES, ratePath } from "./rates";
import { CONFIG_PATH, storedConfig } from "./stored-affiliates";

/** A product's own commission rate, `affiliateRates/{product key}`. */
const RATE = record({
  pct: number(),
  title: text(),
  imageUrl: text(),
  by: text(),
  updatedAt: time,
});

export const productRates = ({ find }: Pick<Store, "find">): ProductRate[] =>
  find({ collection: RATES }).map(({ id, data }) => {
    // The product key is the row's id and not a field of the record. The time is taken out of the
    // rest because callers get it under another name, updatedAtMs.
    const { updatedAt, ...rate } = RATE(data);
    return { key: id, ...rate, updatedAtMs: updatedAt };
  });

export function setRate(
  request: { key: string; pct: number; before?: number | null },
  { caller, store, now }: OperationContext,
): void {
  const key = asText(request.key);
  const pct = parseRatePct(request.pct);
  // parseRatePct returns null for a value it doesn't accept. This check comes before the product
  // lookup, so a bad rate is reported even if the product doesn't exist.
  if (pct === null) reject("invalid-argument", `The % must be from 0 to ${MAX_RATE_PCT}.`);
  const { title, imageUrl } =
    findRatedProduct(store, key) ?? reject("not-found", "There is no such product.");
  store.write((batch) => {
    // Leaving out before skips the comparison and overwrites the stored rate. Null is different:
    // it says that the caller saw no rate, so was becomes an empty object. With before 5 and pct
    // 8, the edit is { pct: 5 } to { pct: 8 }.
    if (request.before !== undefined) {
      const stored = batch.get(ratePath(key));
      const rate = RATE(stored);
      const before = parseRatePct(request.before);
      const edit = { was: before === null ? {} : { pct: before }, now: { pct } };
      // The result isn't used, so only a throw from acceptEdit can keep the new rate from being
      // written below.
      acceptEdit<{ pct?: number }>(stored ? { pct: rate.pct } : {}, edit, rate.by);
    }
    // The title and image are copied from the product at this moment, so the list of rates can
    // show them without looking up products.
    batch.set(ratePath(key), {
      pct,
      title,
      imageUrl,
      by: staffNameOf(caller),
      updatedAt: new Time(now),
    });
  });
}

export function removeRate({ key }: { key: string }, { store }: OperationContext): void {
  // A key that can't be parsed is ignored without an error.
  if (parseProductKey(key)) store.write((batch) => batch.delete(ratePath(key)));
}

/** Saves all settings together. Values out of range are refused. */
export function setConfig(
  { config: typed, before }: { config: unknown; before?: unknown },
  { store }: OperationContext,
): void {
  const sent = asRecord(typed);
  // The raw input is checked, before AFFILIATE_CONFIG reads it. A missing field or a number sent
  // as text, such as "5", fails Number.isInteger and is refused.
  for (const [field, { label, least, most }] of Object.entries(CONFIG_FIGURES)) {
    const value = sent[field];
    if (!Number.isInteger(value) || Number(value) < least || Number(value) > most) {
      reject("invalid-argument", `“${label}” must be from ${least} to ${formatNumber(most)}.`);
    }
  }
  const read = AFFILIATE_CONFIG(sent);
  // If reading changed, dropped or added anything in the category rates, they differ from what was
  // sent. The whole save is then refused, so that no altered rate is stored unnoticed.
  if (!isDeepStrictEqual(read.categoryRates, sent.categoryRates)) {
    reject("invalid-argument", `Each % must be 0–${MAX_RATE_PCT}.`);
  }
  const stored = storedConfig(store);
  // Without before, the stored settings are the starting point, so the edit is worked out against
  // what is stored now.
  const earlier = before ? AFFILIATE_CONFIG(before) : stored;
  const config = acceptEdit(stored, editOf(earlier, read));
  store.write((batch) => batch.set(CONFIG_PATH, config));
}
