/*
 * Shows the stored exchange rate in three read-only tiles: raw rate, effective rate and time of
 * the last fetch. The document is followed live, checked, and replaced by a default while no
 * usable value is there, so the tiles have numbers to format from the first render.
 */
import { doc } from "firebase/firestore";
import { toMillis } from "../../../lib/time";
import { formatAmericanTime } from "../../../lib/time-text";
import { db } from "../../../platform/handles";
import { useLiveDocument } from "../../../platform/live";
import { DEFAULT_FX_RATE, isValidFxRate } from "../../../pricing/customer-rate";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { StatTile } from "../../../staff/kit/StatTile";

/**
 * Four decimals are kept even when they are zeros: 0.75 is shown as ¥1 = ৳0.7500.
 */
const inTaka = (rate: number): string => `¥1 = ৳${rate.toFixed(4)}`;

/** The market rate, as stored by the back end. */
export function ExchangeRateTiles() {
  const { value } = useLiveDocument(
    doc(db, "config/fxRate"),
    (document) => {
      // A document that fails the check becomes null here, so toFixed below isn't called on its
      // fields.
      const stored = document.data();
      return isValidFxRate(stored) ? stored : null;
    },
    { tag: "[older prices] the exchange rate could not be read:" },
  );
  // The fallback replaces the three fields together; a stored rate is not mixed with a default
  // time.
  const { liveRate, effectiveRate, fetchedAt } = value ?? DEFAULT_FX_RATE;
  // A falsy time, 0 included, is worded as never fetched.
  const fetched = toMillis(fetchedAt);
  return (
    <AdminCard title="Live Exchange Rate">
      <p className="mt-1 mb-4 text-console-muted">
        config/fxRate — Worker-maintained, refreshes daily
      </p>
      <div className="grid grid-cols-1 gap-3 md:grid-cols-3">
        <StatTile label="Live Rate (raw)" value={inTaka(liveRate)} />
        <StatTile
          label="Effective Rate (used everywhere)"
          value={inTaka(effectiveRate)}
          note="With what Master settings add to the market’s rate."
        />
        <StatTile
          label="Last Fetched"
          value={fetched ? formatAmericanTime(fetched) : "Never — using seed default"}
        />
      </div>
    </AdminCard>
  );
}
