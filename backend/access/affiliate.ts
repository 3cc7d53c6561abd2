import type { AccessTable } from "./rules";

/** Everything goes through the programme's operations: no browser reads or writes a record. */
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
