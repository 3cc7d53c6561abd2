/*
 * Keeps customers' searches for offers in Japan and tells them when new matches appear. Saving a
 * search stores the keys of its current offers as already seen; each later check searches again,
 * leaves out the seen keys, and sends one notice for whatever remains. The time of the last check
 * decides which alerts are due and in what order, so it has to be renewed even if nothing was
 * found. Changes to an alert are open to its owner alone.
 */
import {
  DEAL_ALERT_HOURS,
  type DealAlert,
  dealMatchesPath,
  MAX_DEAL_ALERTS,
  toDealAlert,
} from "../../../src/japan-bids/deal-alert";
import { auctionSourceLabel } from "../../../src/japan-bids/marketplace";
import type { BidOperations, DealAlertHit, DealSearch } from "../../../src/japan-bids/operations";
import { formatYenRounded } from "../../../src/lib/money";
import { asText, asTexts } from "../../../src/lib/records";
import { type Bilingual, joinSentences } from "../../../src/lib/sentence";
import { HOUR_MS } from "../../../src/lib/time";
import { cutText } from "../../../src/lib/words";
import { BID_CUTOFF_MS } from "../../../src/pricing/bid-pricing";
import type { Visitor } from "../../access/visitor";
import { reject } from "../../errors";
import { searchDeals } from "../../japan/search";
import type { Query } from "../../platform/query";
import { Time } from "../../platform/values";
import type { Store } from "../../store";
import type { StoredNotice } from "../account/notifications";
import { notifyUsers } from "../account/notify-users";
import type { Handlers } from "../handlers";
import { readDealSearch } from "./deal-search";

const ALERTS = "v4DealAlerts";

/** An alert remembers this many offers, so that it reports none twice. */
const REMEMBERED = 200;

const ownerOf = ({ uid }: Visitor): string =>
  uid ?? reject("unauthenticated", { en: "Sign in first.", bn: "আগে সাইন ইন করুন।" });

/**
 * Adds the remembered keys to each alert, because a check needs them to tell new offers from old
 * ones.
 */
const findAlerts = (
  store: Store,
  wanted: Omit<Query, "collection">,
): (DealAlert & { seen: string[] })[] =>
  store.find({ collection: ALERTS, ...wanted }).map(({ id, data }) => ({
    ...toDealAlert({ id, data: () => data }),
    seen: asTexts(data.seen),
  }));

/**
 * The source is part of the key, so that equal ids from two sources would not be confused.
 */
const keyOf = ({ source, id }: DealAlertHit): string => `${source} ${id}`;

/** Current offers that Zemora still has time to buy. */
const findDeals = (search: DealSearch, now: number): DealAlertHit[] =>
  searchDeals(search, now).filter(
    ({ endsAtMs }) => endsAtMs === undefined || endsAtMs - now >= BID_CUTOFF_MS,
  );

export const previewDealAlert: Handlers<BidOperations>["previewDealAlert"] = (
  sent,
  { caller, now },
) => {
  // The uid is not needed here; the call just refuses visitors who are not signed in.
  ownerOf(caller);
  return { hits: findDeals(readDealSearch(sent), now) };
};

/**
 * Saves a search for offers in Japan. Returns the current offers, which cause no notice later.
 */
export const saveDealAlert: Handlers<BidOperations>["saveDealAlert"] = (
  sent,
  { caller, store, now },
) => {
  const uid = ownerOf(caller);
  const search = readDealSearch(sent);
  const hits = findDeals(search, now);
  const own = findAlerts(store, { where: [{ field: "uid", op: "==", value: uid }] });
  // The order of the sources does not matter: both lists are copied and sorted before the
  // comparison, which leaves the originals as they were.
  const isSame = ({ keyword, maxPriceJpy, sources }: DealAlert) =>
    keyword === search.keyword &&
    maxPriceJpy === search.maxPriceJpy &&
    [...sources].sort().join() === [...search.sources].sort().join();
  // The same request again: the first answer was lost.
  if (own.some(isSame)) return { hits };
  // Comes after the search for a repeat, so that a customer with a full list can still send the
  // same request again. Paused alerts count towards the limit too.
  if (own.length >= MAX_DEAL_ALERTS) {
    reject("resource-exhausted", {
      en: `You have ${MAX_DEAL_ALERTS} alerts already. Delete one to save another.`,
      bn: `আপনার ${MAX_DEAL_ALERTS}টি অ্যালার্ট আছে। নতুনটি সেভ করতে একটি মুছুন।`,
    });
  }
  // With the last run set to now, the first check falls due DEAL_ALERT_HOURS later.
  store.write((batch) =>
    batch.add(ALERTS, {
      uid,
      ...search,
      active: true,
      hitsSent: 0,
      seen: hits.map(keyOf).slice(-REMEMBERED),
      lastRunAt: new Time(now),
      createdAt: new Time(now),
    }),
  );
  return { hits };
};

export const updateDealAlert: Handlers<BidOperations>["updateDealAlert"] = (
  { id, action },
  { caller, store },
) => {
  const uid = ownerOf(caller);
  const path = `${ALERTS}/${asText(id)}`;
  const alert = store.get(path);
  // A second deletion is answered like the first. Pausing or resuming a missing alert goes on to
  // the error below.
  if (!alert && action === "delete") return { ok: true };
  // An alert of somebody else gives the same answer as a missing one, so the reply does not reveal
  // that it exists.
  if (alert?.uid !== uid) {
    reject("not-found", { en: "This alert is not there any more.", bn: "এই অ্যালার্টটি আর নেই।" });
  }
  store.write((batch) => {
    // Any action other than "delete" and "resume" pauses the alert.
    if (action === "delete") batch.delete(path);
    else batch.update(path, { active: action === "resume" });
  });
  return { ok: true };
};

function describe({ title, priceJpy, source }: DealAlertHit): Bilingual {
  const [name, price, shop] = [
    cutText(title, 60),
    formatYenRounded(priceJpy),
    auctionSourceLabel(source),
  ];
  return { en: `${name}: ${price} on ${shop}.`, bn: `${name}: ${shop}-এ ${price}।` };
}

/**
 * `more` counts the offers besides the first. A single offer is linked directly, several lead to
 * the page with all matches.
 */
function noticeOf(alert: DealAlert, first: DealAlertHit, more: number): StoredNotice {
  return {
    userId: alert.uid,
    type: "deal_alert",
    byLetter: true,
    title: { en: `New in Japan: “${alert.keyword}”`, bn: `জাপানে নতুন: “${alert.keyword}”` },
    body: joinSentences(
      describe(first),
      more > 0 ? { en: `And ${more} more.`, bn: `আরও ${more}টি আছে।` } : "",
    ),
    link: more > 0 ? dealMatchesPath(alert) : first.zemoraLink,
  };
}

/** Limits the searches per minute, because after a break all alerts are due at once. */
const AT_ONCE = 50;

/** Notifies customers about new offers that match their alerts. */
export function runDealAlerts(store: Store, now = Date.now()): void {
  // The longest unchecked alerts come first. If 60 are due, this run takes 50 and the next one the
  // other 10, because each checked alert moves to the end of the order.
  const due = findAlerts(store, {
    where: [
      { field: "active", op: "==", value: true },
      { field: "lastRunAt", op: "<=", value: new Time(now - DEAL_ALERT_HOURS * HOUR_MS) },
    ],
    orderBy: [{ field: "lastRunAt" }],
    limit: AT_ONCE,
  });
  for (const alert of due) {
    const { id, seen, hitsSent } = alert;
    const news = findDeals(alert, now).filter((hit) => !seen.includes(keyOf(hit)));
    // Undefined if there is nothing new, which below both leaves the remembered offers alone and
    // prevents a notice.
    const [first] = news;
    // Groups the remembered offers with the notice about them: if one were kept without the other,
    // an offer would be reported twice or not at all.
    store.together(() => {
      // The new time is written even without news; otherwise the alert would stay due and take a
      // place in each run. New keys go to the end, so the oldest are forgotten first: 198
      // remembered and 5 new make 203, and the first 3 drop out.
      store.write((batch) =>
        batch.update(`${ALERTS}/${id}`, {
          lastRunAt: new Time(now),
          ...(first && {
            seen: [...seen, ...news.map(keyOf)].slice(-REMEMBERED),
            hitsSent: hitsSent + news.length,
            lastHitAt: new Time(now),
          }),
        }),
      );
      if (first) notifyUsers([noticeOf(alert, first, news.length - 1)], store);
    });
  }
}
