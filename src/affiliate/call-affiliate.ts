import type { Result } from "../lib/result";
import type { Sentence } from "../lib/sentence";
import { callOperation } from "../platform/operations";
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

/** Some operations do several things: whoever asks knows which of the answers will come. */
const call = <Name extends keyof AffiliateOperations>(
  name: Name,
  payload: Parameters<AffiliateOperations[Name]>[0],
  fallback: Sentence,
  isRepeatable = true,
) => callOperation(name, payload, { fallback, timeout: 60_000, isRepeatable });

/** `before` is what the form had read: another device may have changed it since. */
export const applyAffiliate = (application: AffiliateApplication, before: AffiliateApplication) =>
  call(
    "affiliateApply",
    { ...application, before },
    {
      en: "Could not send your request. Try again.",
      bn: "রিকোয়েস্ট পাঠানো যায়নি। আবার চেষ্টা করুন।",
    },
  );

const COULD_NOT_OPEN: Sentence = {
  en: "Could not open your affiliate account.",
  bn: "দুঃখিত, আপনার Zem Affiliate অ্যাকাউন্ট খোলা যায়নি।",
};

/** Whether the signed-in user is an affiliate, the programme's settings, and these products' rates. */
export const loadAffiliateFacts = (productKeys: string[] = []): Promise<Result<AffiliateFacts>> =>
  call("affiliateMe", { productKeys, brief: true }, COULD_NOT_OPEN);

/** All that the signed-in affiliate's own page shows. */
export const loadAffiliateMe = () =>
  call("affiliateMe", { productKeys: [], brief: false }, COULD_NOT_OPEN) as Promise<
    Result<AffiliateMeResult>
  >;

/** Makes a short link to a page of the site, or of a shop in Japan; `url` may be a path. */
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
  ) as Promise<Result<{ items: LinkProductHit[] }>>;

export const createApiKey = (name: string) =>
  call(
    "affiliateApiKey",
    { action: "create", name },
    { en: "Could not make a key.", bn: "API key তৈরি করা যায়নি।" },
    false,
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
    false,
  );

const COULD_NOT_SAVE = "Could not save. Try again.";

export const loadAffiliateOverview = () =>
  call("affiliateAdmin", { action: "overview" }, COULD_NOT_SAVE) as Promise<
    Result<AffiliateOverview>
  >;

/** Something that staff decide or set. */
export const changeAffiliates = (request: Exclude<AffiliateDeskRequest, { action: "overview" }>) =>
  call("affiliateAdmin", request, COULD_NOT_SAVE);
