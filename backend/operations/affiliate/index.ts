/*
 * Connects the names of the affiliate operations to the functions that carry them out. The type
 * ties this table to the contract in `AffiliateOperations`, which callers use too, so a handler
 * and its request and result types must change together.
 */
import type { AffiliateOperations } from "../../../src/affiliate/operations";
import type { Handlers } from "../handlers";
import { handleApiKeys } from "./api-keys";
import { applyToJoin } from "./apply";
import { handleAffiliateDesk } from "./desk";
import { handleShortLinks } from "./links";
import { readOwnAffiliate } from "./me";
import { countClick, storeLastClick } from "./referral-clicks";
import { withdrawEarnings } from "./withdraw";

export const affiliateOperations: Handlers<AffiliateOperations> = {
  affiliateClick: countClick,
  affiliateTouch: storeLastClick,
  affiliateApply: applyToJoin,
  affiliateMe: readOwnAffiliate,
  affiliateLinks: handleShortLinks,
  affiliateApiKey: handleApiKeys,
  affiliateWithdraw: withdrawEarnings,
  affiliateAdmin: handleAffiliateDesk,
};
