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

/** The programme's figures as staff know them, each with its bounds. */
export const CONFIG_FIGURES = {
  /** Orders within so many days of a click earn. */
  windowDays: { label: "Days a click counts", least: 1, ...DAYS },
  /** The most that one item earns; 0 for no limit. */
  capPerItemBdt: { label: "Cap per item", otherwise: 10_000, ...TAKA },
  /** For the first order that a new customer has received; 0 for none. */
  newCustomerBonusBdt: { label: "New-customer bonus", otherwise: 100, ...TAKA },
  /** In which an order may still come back after its delivery. */
  holdDays: { label: "Days after delivery", least: 0, ...DAYS },
  minPayoutBdt: { label: "Minimum withdrawal", otherwise: 500, ...TAKA },
} satisfies Record<string, Figure>;

/** A whole number within its bounds; what is missing or none stands at its default. */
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

/** The programme's settings, as staff change them. */
export const AFFILIATE_CONFIG = record({
  /** While it is off, new clicks and orders don't count. */
  enabled: (stored) => stored !== false,
  /** Shown for a product for which the back end names no rate. */
  defaultPct: percent,
  ownLinkPct: percent,
  windowDays: whole(CONFIG_FIGURES.windowDays),
  holdDays: whole(CONFIG_FIGURES.holdDays),
  minPayoutBdt: whole(CONFIG_FIGURES.minPayoutBdt),
  capPerItemBdt: whole(CONFIG_FIGURES.capPerItemBdt),
  newCustomerBonusBdt: whole(CONFIG_FIGURES.newCustomerBonusBdt),
  /** By rate key, in the place of the built-in percentages. */
  categoryRates: percents,
});

export type AffiliateConfig = ReadBy<typeof AFFILIATE_CONFIG>;

export const AFFILIATE_CONFIG_DEFAULTS: AffiliateConfig = AFFILIATE_CONFIG({});
