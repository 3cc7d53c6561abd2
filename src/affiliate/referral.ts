/*
 * Remembers the affiliate link that brought a visitor and ties it to the user who signs in. A
 * click in the URL is stored and reported, then a subscription to the sign-in state reads the
 * stored click again at each change and reports it for that user. The two halves meet only in
 * storage, so a click has to be stored before followSignIns looks for it.
 */
import { DAY_MS, HOUR_MS } from "../lib/time";
import { callOperation } from "../platform/operations";
import { subscribeAuthState } from "../platform/session";
import type { ReferralClick } from "./operations";
import { readClick } from "./referral-click";
import { type StoredReferral, storedReferral, storeReferral } from "./stored-referral";

const TOUCH_WINDOW_DAYS = 30;

function isWithin(time: number, span: number): boolean {
  const now = Date.now();
  // A time of 0 or in the future is outside any span.
  return time > 0 && time <= now && now - time <= span;
}

/** Repeated clicks on the same link only count once per hour. */
function wasJustCounted({ code, tag, link }: ReferralClick): boolean {
  const last = storedReferral();
  // Without a stored click, the first comparison already fails, because a click's code is never
  // undefined.
  const isSame = last?.code === code && last.tag === tag && last.link === link;
  return isSame && isWithin(last.atMs, HOUR_MS);
}

const report = (
  name: "affiliateClick" | "affiliateTouch",
  click: ReferralClick & { atMs?: number },
) => callOperation(name, click, { fallback: "" });

/** Stores the affiliate whose link brought the visitor. A later click replaces an earlier one. */
export function captureAffiliate(search: string): void {
  const query = new URLSearchParams(search);
  const click = readClick({
    code: query.get("aff"),
    tag: query.get("tag"),
    link: query.get("al"),
  });
  // A repeat within the hour isn't stored either, so the hour runs from the counted click and
  // reloading doesn't extend it.
  if (click && !wasJustCounted(click)) {
    storeReferral({ ...click, atMs: Date.now() });
    report("affiliateClick", click);
  }
  // Runs even without a click in the URL, since one from an earlier visit may still be waiting for
  // a sign-in.
  followSignIns();
}

const isTouchable = (referral: StoredReferral | null): referral is StoredReferral =>
  referral !== null && isWithin(referral.atMs, TOUCH_WINDOW_DAYS * DAY_MS);

let isFollowing = false;

/** Reports each user who signs in after a click, once per click. */
function followSignIns() {
  // Without a recent click the flag stays false, so a later call can still subscribe.
  if (isFollowing || !isTouchable(storedReferral())) return;
  isFollowing = true;
  subscribeAuthState(async (user) => {
    const referral = storedReferral();
    if (!user || !isTouchable(referral)) return;
    const { atMs, touched: before, ...click } = referral;
    // Another user or a newer click gives a different marker and is reported again.
    const touched = [user.uid, click.code, atMs].join("|");
    if (before === touched) return;
    const { ok } = await report("affiliateTouch", { ...click, atMs });
    // A new click may have been stored during the request, and writing the old one back would
    // replace it. After a failure no marker is written, so the next sign-in tries again.
    const current = storedReferral();
    const isSameClick = current?.code === click.code && current.atMs === atMs;
    if (ok && isSameClick) storeReferral({ ...click, atMs, touched });
  });
}
