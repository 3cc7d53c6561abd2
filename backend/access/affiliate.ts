import { type AccessTable, master } from "./rules";

/**
 * Browsers use the programme's operations. They only read directly which payouts wait for an owner.
 */
export const affiliateAccess: AccessTable = {
  affiliates: {},
  affiliateClicks: {},
  affiliateEarnings: {},
  affiliateKeys: {},
  affiliateLinks: {},
  affiliatePayouts: { read: [master] },
  affiliateRates: {},
  affiliateTouches: {},
  "config/affiliate": {},
};
