import { type Field, type ReadBy, record } from "../lib/record-table";
import { asRecord } from "../lib/records";
import { parseRatePct } from "./rates";

/** A number within these bounds; what is missing or none stands at its default. */
const whole =
  (otherwise: number, least: number, most: number): Field<number> =>
  (stored) =>
    typeof stored === "number" && Number.isFinite(stored)
      ? Math.min(most, Math.max(least, Math.round(stored)))
      : otherwise;

const percent: Field<number> = (stored) => parseRatePct(stored) ?? 0;

const percents: Field<Record<string, number>> = (stored) =>
  Object.fromEntries(
    Object.entries(asRecord(stored)).flatMap(([key, value]) => {
      const pct = parseRatePct(value);
      return pct === null ? [] : [[key, pct]];
    }),
  );

const MOST_BDT = 1_000_000;

/** The programme's settings, as staff change them. */
export const AFFILIATE_CONFIG = record({
  /** While it is off, new clicks and orders don't count. */
  enabled: (stored) => stored !== false,
  /** Shown for a product for which the back end names no rate. */
  defaultPct: percent,
  ownLinkPct: percent,
  /** Orders within so many days of a click earn. */
  windowDays: whole(7, 1, 90),
  /** Days after the delivery in which an order may still come back. */
  holdDays: whole(7, 0, 90),
  minPayoutBdt: whole(500, 0, MOST_BDT),
  /** The most that one item earns; 0 for no limit. */
  capPerItemBdt: whole(10_000, 0, MOST_BDT),
  /** For the first order that a new customer has received; 0 for none. */
  newCustomerBonusBdt: whole(100, 0, MOST_BDT),
  /** By rate key, in the place of the built-in percentages. */
  categoryRates: percents,
});

export type AffiliateConfig = ReadBy<typeof AFFILIATE_CONFIG>;

export const AFFILIATE_CONFIG_DEFAULTS: AffiliateConfig = AFFILIATE_CONFIG({});
