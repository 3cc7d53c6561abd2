import type { Result } from "../lib/result";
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
  fallback: string,
  isRepeatable = true,
) => callOperation(name, payload, { fallback, timeout: 60_000, isRepeatable });

export const applyAffiliate = (application: AffiliateApplication) =>
  call("affiliateApply", application, "Could not send your request. Try again.");

const COULD_NOT_OPEN = "Could not open your affiliate account.";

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
    "Could not make the link. Try again.",
  ) as Promise<Result<{ link: AffiliateShortLink }>>;

export const deleteShortLink = (id: string) =>
  call("affiliateLinks", { action: "delete", id }, "Could not delete the link.");

export const searchLinkProducts = (q: string) =>
  call(
    "affiliateLinks",
    { action: "search", q, type: "all" },
    "Could not search right now.",
  ) as Promise<Result<{ items: LinkProductHit[] }>>;

export const createApiKey = (name: string) =>
  call("affiliateApiKey", { action: "create", name }, "Could not make a key.", false) as Promise<
    Result<{ key: string }>
  >;

export const revokeApiKey = (id: string) =>
  call("affiliateApiKey", { action: "revoke", id }, "Could not delete the key.");

export const withdrawAffiliate = (method: PayoutMethod) =>
  call("affiliateWithdraw", { method }, "Could not withdraw. Try again.", false);

const COULD_NOT_SAVE = "Could not save. Try again.";

export const loadAffiliateOverview = () =>
  call("affiliateAdmin", { action: "overview" }, COULD_NOT_SAVE) as Promise<
    Result<AffiliateOverview>
  >;

/** Something that staff decide or set. */
export const changeAffiliates = (request: Exclude<AffiliateDeskRequest, { action: "overview" }>) =>
  call("affiliateAdmin", request, COULD_NOT_SAVE);
