import type { Result } from "../lib/result";
import type { Sentence } from "../lib/sentence";
import { type CallOptions, callOperation } from "../platform/operations";
import type { AffiliateApplication, PayoutMethod } from "./account";
import type {
  AffiliateDeskRequest,
  AffiliateFacts,
  AffiliateMeResult,
  AffiliateOperations,
  AffiliateOverview,
  AffiliateShortLink,
  LinkProductHit,
} from "./operations";

const READ = { isRead: true };

/** Some operations have several actions, so the caller states which answer it expects. */
const call = <Name extends keyof AffiliateOperations>(
  name: Name,
  payload: Parameters<AffiliateOperations[Name]>[0],
  fallback: Sentence,
  effect: Pick<CallOptions, "isRead" | "isRepeatable"> = { isRepeatable: true },
) => callOperation(name, payload, { fallback, ...effect });

/**
 * `before` has the details as the form loaded them, because another device may have changed them
 * since; undefined for a new application.
 */
export const applyAffiliate = (
  application: AffiliateApplication,
  before: AffiliateApplication | undefined,
) =>
  call(
    "affiliateApply",
    { ...application, ...(before && { before }) },
    {
      en: "Could not send your request. Try again.",
      bn: "রিকোয়েস্ট পাঠানো যায়নি। আবার চেষ্টা করুন।",
    },
  );

const COULD_NOT_OPEN: Sentence = {
  en: "Could not open your affiliate account.",
  bn: "দুঃখিত, আপনার Zem Affiliate অ্যাকাউন্ট খোলা যায়নি।",
};

/** The user's affiliate account, the programme's settings and the rates of these products. */
export const loadAffiliateFacts = (productKeys: string[] = []): Promise<Result<AffiliateFacts>> =>
  call("affiliateMe", { productKeys, brief: true }, COULD_NOT_OPEN, READ);

/** All data of the signed-in affiliate's dashboard. */
export const loadAffiliateMe = () =>
  call("affiliateMe", { productKeys: [], brief: false }, COULD_NOT_OPEN, READ) as Promise<
    Result<AffiliateMeResult>
  >;

/** Creates a short link to a page on the site or in a Japanese shop; `url` can be a path. */
export const createShortLink = (url: string, tag = "", title = "") =>
  call(
    "affiliateLinks",
    { action: "create", url, tag, title },
    {
      en: "Could not make the link. Try again.",
      bn: "লিংক তৈরি করা যায়নি। আবার চেষ্টা করুন।",
    },
  ) as Promise<Result<{ link: AffiliateShortLink }>>;

export const deleteShortLink = (id: string) =>
  call(
    "affiliateLinks",
    { action: "delete", id },
    { en: "Could not delete the link.", bn: "লিংকটি মোছা যায়নি।" },
  );

export const searchLinkProducts = (q: string) =>
  call(
    "affiliateLinks",
    { action: "search", q, type: "all" },
    { en: "Could not search right now.", bn: "দুঃখিত, এখন খোঁজা যাচ্ছে না।" },
    READ,
  ) as Promise<Result<{ items: LinkProductHit[] }>>;

export const createApiKey = (name: string) =>
  call(
    "affiliateApiKey",
    { action: "create", name },
    { en: "Could not make a key.", bn: "API key তৈরি করা যায়নি।" },
    {},
  ) as Promise<Result<{ key: string }>>;

export const revokeApiKey = (id: string) =>
  call(
    "affiliateApiKey",
    { action: "revoke", id },
    { en: "Could not delete the key.", bn: "API key মোছা যায়নি।" },
  );

export const withdrawAffiliate = (method: PayoutMethod) =>
  call(
    "affiliateWithdraw",
    { method },
    { en: "Could not withdraw. Try again.", bn: "টাকা তোলা যায়নি। আবার চেষ্টা করুন।" },
    {},
  );

const COULD_NOT_SAVE = "Could not save. Try again.";

export const loadAffiliateOverview = () =>
  call("affiliateAdmin", { action: "overview" }, COULD_NOT_SAVE, READ) as Promise<
    Result<AffiliateOverview>
  >;

/** Staff decisions and settings. */
export const changeAffiliates = (request: Exclude<AffiliateDeskRequest, { action: "overview" }>) =>
  call("affiliateAdmin", request, COULD_NOT_SAVE);
