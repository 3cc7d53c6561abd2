/** An affiliate's code, the label they gave the link, and the short link that was followed. */
export type ReferralClick = { code: string; tag?: string; link?: string };

export type AffiliateOperations = {
  /** Counts a click. */
  affiliateClick: (click: ReferralClick) => void;
  /** Ties the signed-in user to a click. */
  affiliateTouch: (click: ReferralClick) => void;
};
