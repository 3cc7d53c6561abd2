import { type FieldReader, type ReadBy, record } from "../lib/record-table";
import { asRecord } from "../lib/records";
import { parseRatePct } from "./rates";

type Figure = {
  label: string;
  otherwise: number;
  least: number;
  most: number;
};

const DAYS = { otherwise: 7, most: 90 };
const TAKA = { least: 0, most: 1_000_000 };

/** The programme's numeric settings, with their labels and limits. */
export const CONFIG_FIGURES = {
  /** An order earns a commission if it is placed within this many days of the click. */
  windowDays: { label: "Days a click counts", least: 1, ...DAYS },
  /** The highest commission for one item; 0 for no limit. */
  capPerItemBdt: { label: "Cap per item", otherwise: 10_000, ...TAKA },
  /** For a new customer's first delivered order; 0 for none. */
  newCustomerBonusBdt: { label: "New-customer bonus", otherwise: 100, ...TAKA },
  /** The days after the delivery in which an order can still be returned. */
  holdDays: { label: "Days after delivery", least: 0, ...DAYS },
  minPayoutBdt: { label: "Minimum withdrawal", otherwise: 500, ...TAKA },
} satisfies Record<string, Figure>;

/** Reads a whole number within its limits; a missing or invalid one gets the default. */
const whole =
  ({ otherwise, least, most }: Figure): FieldReader<number> =>
  (stored) =>
    typeof stored === "number" && Number.isFinite(stored)
      ? Math.min(most, Math.max(least, Math.round(stored)))
      : otherwise;

const percent: FieldReader<number> = (stored) => parseRatePct(stored) ?? 0;

const percents: FieldReader<Record<string, number>> = (stored) =>
  Object.fromEntries(
    Object.entries(asRecord(stored)).flatMap(([key, value]) => {
      const pct = parseRatePct(value);
      return pct === null ? [] : [[key, pct]];
    }),
  );

/** The programme's settings, which staff can change. */
export const AFFILIATE_CONFIG = record({
  /** While this is off, new clicks and orders don't count. */
  enabled: (stored) => stored !== false,
  /** Displayed for a product whose rate the back end doesn't return. */
  defaultPct: percent,
  ownLinkPct: percent,
  windowDays: whole(CONFIG_FIGURES.windowDays),
  holdDays: whole(CONFIG_FIGURES.holdDays),
  minPayoutBdt: whole(CONFIG_FIGURES.minPayoutBdt),
  capPerItemBdt: whole(CONFIG_FIGURES.capPerItemBdt),
  newCustomerBonusBdt: whole(CONFIG_FIGURES.newCustomerBonusBdt),
  /** Rates set by staff, by rate key. They replace the built-in ones. */
  categoryRates: percents,
});

export type AffiliateConfig = ReadBy<typeof AFFILIATE_CONFIG>;

export const AFFILIATE_CONFIG_DEFAULTS: AffiliateConfig = AFFILIATE_CONFIG({});
