import type { AffiliateOperations } from "../../../src/affiliate/operations";
import type { Handlers } from "../handlers";
import { countClick, tieToClick } from "./referral-clicks";

export const affiliateOperations: Handlers<AffiliateOperations> = {
  affiliateClick: countClick,
  affiliateTouch: tieToClick,
};
