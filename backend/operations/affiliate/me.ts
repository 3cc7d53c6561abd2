/*
 * Answers an affiliate's own page and the lighter status check that signed-in browsers make. The
 * caller's ID leads to their stored record, the programme's terms and the rates of the products
 * asked about; a brief call by a non-affiliate ends there. Otherwise the account and the click
 * rows are read once and passed to the view functions, so totals, daily figures, links and tags
 * all come from the same rows. The views also drop stored fields that the page doesn't get.
 */
import type { AffiliateAccount } from "../../../src/affiliate/account";
import type { StoredPayout } from "../../../src/affiliate/commission";
import type {
  AffiliateFacts,
  AffiliateMeResult,
  AffiliateOperations,
  AffiliateTagClicks,
} from "../../../src/affiliate/operations";
import type { AffiliatePayout } from "../../../src/affiliate/payouts";
import { sumOf } from "../../../src/lib/numbers";
import { asTexts } from "../../../src/lib/records";
import { DAY_MS, dhakaDayKey } from "../../../src/lib/time";
import { reject } from "../../errors";
import type { Store } from "../../store";
import type { OperationContext } from "../handlers";
import { listApiKeys } from "./api-keys";
import { dailyStats, isUncancelled } from "./daily-stats";
import { affiliateRates, findRatedProduct } from "./rates";
import {
  SIGN_IN_AS_AFFILIATE,
  type StoredAffiliate,
  storedAffiliate,
  storedConfig,
} from "./stored-affiliates";
import { clicksOf, type StoredClicks } from "./stored-clicks";
import { type AffiliateRecord, affiliateAccount } from "./stored-earnings";
import { linksOf, shortLinkView } from "./stored-links";

/**
 * Counts both the first day and today, so the range below starts 59 days back.
 */
const DAYS_SHOWN = 60;
/**
 * The keys come from the caller, and each one costs a product lookup, so longer lists are cut off
 * here.
 */
const MOST_KEYS = 100;

/** The affiliate's account, with clicks and earnings. */
export const affiliateView = (
  { uid: _uid, createdAt: _createdAt, ...affiliate }: StoredAffiliate,
  { earned, balance }: Pick<AffiliateRecord, "earned" | "balance">,
  clicks: readonly StoredClicks[],
): AffiliateAccount => ({
  ...affiliate,
  ...balance,
  clicks: sumOf(clicks, (counted) => counted.clicks),
  orders: earned.filter(isUncancelled).length,
});

/**
 * The owner's ID and the two order fields are taken out by name, and the rest is spread. A field
 * added to stored payouts therefore reaches the affiliate unless it is taken out here too.
 */
export const payoutView = ({
  affiliateUid: _uid,
  orderIds: _ids,
  orderBdt: _sums,
  createdAt,
  doneAt,
  ...payout
}: StoredPayout): AffiliatePayout => ({ ...payout, createdAtMs: createdAt, doneAtMs: doneAt });

/**
 * Adds up the rows of one tag: 3 and 4 clicks for "blog" become one entry with 7. Rows without a
 * tag are skipped, so these counts can add up to less than the account's clicks.
 */
function clicksByTag(clicks: readonly StoredClicks[]): AffiliateTagClicks[] {
  const tags = new Map<string, number>();
  for (const { tag, clicks: count } of clicks) if (tag) tags.set(tag, (tags.get(tag) ?? 0) + count);
  return Array.from(tags, ([tag, count]) => ({ tag, clicks: count }));
}

function ratesOf(
  store: Pick<Store, "get" | "find">,
  uid: string,
  productKeys: unknown,
  now: number,
): Record<string, number> {
  // Prepared once, because the affiliate's other accounts and the config are the same for the
  // whole list.
  const rateOf = affiliateRates(store, uid, storedConfig(store), now);
  const rated = asTexts(productKeys)
    .slice(0, MOST_KEYS)
    .flatMap((key) => {
      // A key without a product is left out of the result. That differs from a rate of 0, which
      // the affiliate's own products get.
      const found = findRatedProduct(store, key);
      return found ? [[key, rateOf({ key, ...found })] as const] : [];
    });
  return Object.fromEntries(rated);
}

/**
 * The caller's status in the programme. Unless `brief` is set, also everything that their page
 * shows.
 */
export function readOwnAffiliate(
  { productKeys, brief }: Parameters<AffiliateOperations["affiliateMe"]>[0],
  { caller, store, now }: OperationContext,
): AffiliateFacts | AffiliateMeResult {
  const uid = caller.uid ?? reject("unauthenticated", SIGN_IN_AS_AFFILIATE);
  const affiliate = storedAffiliate(store, uid);
  const terms = { config: storedConfig(store), rates: ratesOf(store, uid, productKeys, now) };
  // Every signed-in browser calls this, and few users are affiliates, so skip the rest.
  if (!affiliate && brief) return { affiliate, ...terms };
  // Callers who aren't affiliates get this far too when they ask for the full page, so the record
  // may still be missing below.
  const account = affiliateAccount(store, uid, now);
  const clicks = clicksOf(store, affiliate?.code ?? "");
  const facts = { affiliate: affiliate && affiliateView(affiliate, account, clicks), ...terms };
  if (brief) return facts;
  return {
    ...facts,
    daily: dailyStats(account.earned, clicks, {
      from: dhakaDayKey(now - (DAYS_SHOWN - 1) * DAY_MS),
      to: dhakaDayKey(now),
    }),
    commissions: account.earned.map(({ earning }) => earning),
    payouts: account.payouts.map(payoutView),
    links: linksOf(store, uid).map((link) => shortLinkView(link, clicks)),
    tags: clicksByTag(clicks),
    apiKeys: listApiKeys(store, uid),
  };
}
