import { localStore, readJson, writeJson } from "../lib/browser-storage";
import { asNumber, asRecord, asText } from "../lib/records";
import { DAY_MS, HOUR_MS } from "../lib/time";
import { callOperation } from "../platform/operations";
import { subscribeAuthState } from "../platform/session";
import type { ReferralClick } from "./operations";

export const TOUCH_WINDOW_DAYS = 30;

const STORAGE_KEY = "zmx_aff";

/** The last click on an affiliate's link, as this browser remembers it. */
type StoredReferral = ReferralClick & {
  atMs: number;
  /** The user and click that were last reported together. */
  touched?: string;
};

const matching = (text: string, form: RegExp): string => (form.test(text) ? text : "");

const normalizeCode = (text: string): string =>
  matching(text.trim().toUpperCase(), /^[A-Z0-9]{4,16}$/);

/** The label of a link, "my-page"; empty when the text can't be one. */
export const normalizeTag = (text: string): string =>
  matching(text.trim().toLowerCase().replace(/\s+/g, "-"), /^[a-z0-9_-]{1,30}$/);

export const normalizeLinkId = (text: string): string =>
  matching(text.trim().toUpperCase(), /^[A-HJ-NP-Z2-9]{6}$/);

const toClick = (code: string, tag: string, link: string): ReferralClick => ({
  code,
  ...(tag && { tag }),
  ...(link && { link }),
});

function readReferral(): StoredReferral | null {
  const stored = asRecord(readJson(localStore, STORAGE_KEY));
  const code = normalizeCode(asText(stored.code));
  if (!code) return null;
  const click = toClick(
    code,
    normalizeTag(asText(stored.tag)),
    normalizeLinkId(asText(stored.link)),
  );
  return { ...click, atMs: asNumber(stored.atMs), touched: asText(stored.touched) };
}

const isWithin = (time: number, span: number, now = Date.now()): boolean =>
  time > 0 && time <= now && now - time <= span;

const report = (name: "affiliateClick" | "affiliateTouch", { code, tag, link }: ReferralClick) =>
  callOperation(name, toClick(code, tag ?? "", link ?? ""), { fallback: "" });

/** Remembers the affiliate whose link brought the visitor here; the last one wins. */
export function captureAffiliate(search: string): void {
  const query = new URLSearchParams(search);
  const code = normalizeCode(query.get("aff") ?? "");
  const click = toClick(
    code,
    normalizeTag(query.get("tag") ?? ""),
    normalizeLinkId(query.get("al") ?? ""),
  );
  const before = readReferral();
  const isSame = before?.code === code && before.tag === click.tag && before.link === click.link;
  if (code && !(isSame && isWithin(before.atMs, HOUR_MS))) {
    writeJson(localStore, STORAGE_KEY, { ...click, atMs: Date.now() });
    report("affiliateClick", click);
  }
  followSignIns();
}

const isTouchable = (referral: StoredReferral | null): referral is StoredReferral =>
  referral !== null && isWithin(referral.atMs, TOUCH_WINDOW_DAYS * DAY_MS);

let isFollowing = false;

/** Ties whoever signs in to the click, once for each click. */
function followSignIns() {
  if (isFollowing || !isTouchable(readReferral())) return;
  isFollowing = true;
  subscribeAuthState(async (user) => {
    const referral = readReferral();
    if (!user || !isTouchable(referral)) return;
    const touched = [user.uid, referral.code, referral.atMs].join("|");
    if (referral.touched === touched) return;
    const { ok } = await report("affiliateTouch", referral);
    const current = readReferral();
    const isSameClick = current?.code === referral.code && current.atMs === referral.atMs;
    if (ok && isSameClick) writeJson(localStore, STORAGE_KEY, { ...referral, touched });
  });
}
