import { localStore, readJson, writeJson } from "../lib/browser-storage";
import { asNumber, asRecord, asText } from "../lib/records";
import type { ReferralClick } from "./operations";
import { readClick } from "./referral-click";

const STORAGE_KEY = "zmx_aff";

/** The last click on an affiliate link, stored in this browser. */
export type StoredReferral = ReferralClick & {
  atMs: number;
  /** The last reported combination of user and click. */
  touched?: string;
};

function readReferral(from: unknown): StoredReferral | null {
  const { atMs, touched } = asRecord(from);
  const click = readClick(from);
  const isTouched = asText(touched) !== "";
  return (
    click && { ...click, atMs: asNumber(atMs), ...(isTouched && { touched: asText(touched) }) }
  );
}

export const storedReferral = (): StoredReferral | null =>
  readReferral(readJson(localStore, STORAGE_KEY));

export const storeReferral = (referral: StoredReferral): boolean =>
  writeJson(localStore, STORAGE_KEY, referral);

/**
 * Takes over a click stored by another of the site's hosts, unless this one has a later click.
 */
export function receiveReferral(from: unknown): void {
  const other = readReferral(from);
  const known = storedReferral()?.atMs ?? 0;
  if (other && other.atMs > known && other.atMs <= Date.now()) storeReferral(other);
}
