import type { AffiliateOperations } from "../../../src/affiliate/operations";
import type { Handlers } from "../handlers";
import { workApiKeys } from "./api-keys";
import { applyToJoin } from "./apply";
import { workAffiliates } from "./desk";
import { workLinks } from "./links";
import { tellAffiliate } from "./me";
import { countClick, tieToClick } from "./referral-clicks";
import { withdraw } from "./withdraw";

export const affiliateOperations: Handlers<AffiliateOperations> = {
  affiliateClick: countClick,
  affiliateTouch: tieToClick,
  affiliateApply: applyToJoin,
  affiliateMe: tellAffiliate,
  affiliateLinks: workLinks,
  affiliateApiKey: workApiKeys,
  affiliateWithdraw: withdraw,
  affiliateAdmin: workAffiliates,
};
