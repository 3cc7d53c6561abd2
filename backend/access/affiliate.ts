import type { AccessTable } from "./rules";

/** Browsers use the programme's operations and can't read or write its records directly. */
export const affiliateAccess: AccessTable = {
  affiliates: {},
  affiliateClicks: {},
  affiliateEarnings: {},
  affiliateKeys: {},
  affiliateLinks: {},
  affiliatePayouts: {},
  affiliateRates: {},
  affiliateTouches: {},
  "config/affiliate": {},
};
