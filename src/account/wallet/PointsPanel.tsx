/*
 * Shows the points rate a customer earns now and how far their purchases have come toward the tier
 * where the rate changes. Everything is worked out from the single boughtBdt prop, with the tier
 * and the rate rule taken from wallet-rules, so the panel keeps no state.
 */
import { useLang } from "../../base/lang";
import { formatTakaRounded, roundHalfUp } from "../../lib/money";
import { Panel } from "../../widgets/Panel";
import { POINTS_TIER_BDT, pointsRatePercent } from "../wallet-rules";

/** The points for the next purchases, and how much is left at the first rate. */
export function PointsPanel({ boughtBdt }: { boughtBdt: number }) {
  const { t } = useLang();
  const rate = pointsRatePercent(boughtBdt);
  // Capped at 100 so that neither the bar nor aria-valuenow passes its maximum. With a tier of
  // 1,00,000 and 45,500 bought, 45.5 rounds up to 46.
  const progress = Math.min(100, roundHalfUp((boughtBdt / POINTS_TIER_BDT) * 100));
  const tier = formatTakaRounded(POINTS_TIER_BDT);
  // Stops at zero once the tier is passed. In the same example 54,500 is left. The ৳1,00,000 in
  // the progress bar's label and in the "You passed" text is written out, so it doesn't follow
  // POINTS_TIER_BDT.
  const left = formatTakaRounded(Math.max(0, POINTS_TIER_BDT - boughtBdt));
  return (
    <Panel
      title={t(`Points: ${rate}% back as Zem Lite`, `পয়েন্ট: ${rate}% ফেরত Zem Lite হিসেবে`)}
      aside={
        <p className="text-muted text-sm tabular-nums">
          {t("Bought so far", "এ পর্যন্ত কেনা")}{" "}
          <b className="text-ink">{formatTakaRounded(boughtBdt)}</b>
        </p>
      }
    >
      <div
        role="progressbar"
        aria-label={t("Purchases toward ৳1,00,000", "৳১,০০,০০০ পর্যন্ত কেনাকাটা")}
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={progress}
        className="h-2.5 overflow-hidden rounded-full border border-line bg-image-surface"
      >
        <div
          className="h-full bg-wallet forced-colors:bg-[Highlight]"
          style={{ width: `${progress}%` }}
        />
      </div>
      <p className="mt-2 text-muted text-sm">
        {rate === 1
          ? t(
              `1% of every delivered order until ${tier} of purchases (${left} to go), then 50 poysa per ৳100.`,
              `${tier} কেনাকাটা পর্যন্ত প্রতিটি ডেলিভারি অর্ডারে ১% (আর ${left} বাকি), তারপর প্রতি ৳১০০-তে ৫০ পয়সা।`,
            )
          : t(
              "You passed ৳1,00,000 — every delivered order now gives 50 poysa per ৳100.",
              "৳১,০০,০০০ পার হয়েছে — এখন প্রতিটি ডেলিভারি অর্ডারে প্রতি ৳১০০-তে ৫০ পয়সা।",
            )}
      </p>
    </Panel>
  );
}
