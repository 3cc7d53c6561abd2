/** The programme's settings, as staff change them. */
export type AffiliateConfig = {
  /** While it is off, new clicks and orders don't count. */
  enabled: boolean;
  /** For a product without a rate of its own. */
  defaultPct: number;
  ownLinkPct: number;
  /** Orders within so many days of a click earn. */
  windowDays: number;
  /** Days after the delivery in which an order may still come back. */
  holdDays: number;
  minPayoutBdt: number;
  /** The most that one item earns; 0 for no limit. */
  capPerItemBdt: number;
  /** For the first order that a new customer has received; 0 for none. */
  newCustomerBonusBdt: number;
  categoryRates: Record<string, number>;
};

export const AFFILIATE_CONFIG_DEFAULTS: AffiliateConfig = {
  enabled: true,
  defaultPct: 0,
  ownLinkPct: 0,
  windowDays: 7,
  holdDays: 7,
  minPayoutBdt: 500,
  capPerItemBdt: 10_000,
  newCustomerBonusBdt: 100,
  categoryRates: {},
};
