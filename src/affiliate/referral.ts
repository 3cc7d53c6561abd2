import { localStore, readJson, writeJson } from "../lib/browser-storage";
import { asNumber, asRecord, asText } from "../lib/records";
import { DAY_MS, HOUR_MS } from "../lib/time";
import { callOperation } from "../platform/operations";
import { subscribeAuthState } from "../platform/session";
import type { ReferralClick } from "./operations";
import { readClick } from "./referral-click";

export const TOUCH_WINDOW_DAYS = 30;

const STORAGE_KEY = "zmx_aff";

/** The last click on an affiliate's link, as this browser remembers it. */
type StoredReferral = {
  click: ReferralClick;
  atMs: number;
  /** The user and click that were last reported together. */
  touched: string;
};

function readReferral(): StoredReferral | null {
  const stored = asRecord(readJson(localStore, STORAGE_KEY));
  const click = readClick(stored);
  return click && { click, atMs: asNumber(stored.atMs), touched: asText(stored.touched) };
}

const isWithin = (time: number, span: number, now = Date.now()): boolean =>
  time > 0 && time <= now && now - time <= span;

/** The same link counts once an hour. */
function wasJustCounted({ code, tag, link }: ReferralClick): boolean {
  const last = readReferral();
  const isSame = last?.click.code === code && last.click.tag === tag && last.click.link === link;
  return isSame && isWithin(last.atMs, HOUR_MS);
}

const report = (name: "affiliateClick" | "affiliateTouch", click: ReferralClick) =>
  callOperation(name, click, { fallback: "" });

/** Remembers the affiliate whose link brought the visitor here; the last one wins. */
export function captureAffiliate(search: string): void {
  const query = new URLSearchParams(search);
  const click = readClick({
    code: query.get("aff"),
    tag: query.get("tag"),
    link: query.get("al"),
  });
  if (click && !wasJustCounted(click)) {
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
    const { click, atMs } = referral;
    const touched = [user.uid, click.code, atMs].join("|");
    if (referral.touched === touched) return;
    const { ok } = await report("affiliateTouch", click);
    const current = readReferral();
    const isSameClick = current?.click.code === click.code && current.atMs === atMs;
    if (ok && isSameClick) writeJson(localStore, STORAGE_KEY, { ...click, atMs, touched });
  });
}
