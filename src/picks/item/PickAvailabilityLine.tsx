/*
 * Tells the buyer whether the seller in Japan still has the item, with notices about a changed
 * price and the seller's conditions. The check result decides the line: null means still checking,
 * "available" shows the price with the age of the check, and another state says that the seller
 * couldn't be reached. The conditions come in separately from the check, so their notice can
 * appear before there is an answer.
 */
import { Check } from "lucide-react";
import { useLang } from "../../base/lang";
import { useNow } from "../../lib/hooks";
import { formatYen } from "../../lib/money";
import { SECOND_MS } from "../../lib/time";
import { Notice } from "../../widgets/Notice";
import { formatSecondsAgo } from "../auction-clock";
import { isReserved, RESERVED, type SellerCondition } from "../daily-item";
import type { JapanItemCheck } from "../operations";

type PickAvailabilityLineProps = {
  /** Null until the seller's page has been checked. */
  check: JapanItemCheck | null;
  /**
   * Today's price in yen. It is also the new price in the "old → new" text when the seller has
   * changed it.
   */
  priceJPY: number;
  conditions: readonly SellerCondition[];
};

/** The item's current availability with its seller in Japan. */
export function PickAvailabilityLine({ check, priceJPY, conditions }: PickAvailabilityLineProps) {
  const { t, bn } = useLang();
  // Asks for a clock in steps of ten seconds, so the age of the check moves on without another
  // check.
  const now = useNow(10 * SECOND_MS);
  // Also false while check is null, so the texts below test check itself as well, to tell "still
  // checking" from "not reached".
  const isAvailable = check?.state === "available";
  // A time of 0 or a missing one counts as unknown and gives "just now"; otherwise now - 0 would
  // be an age of decades. The result is shown just for an available item.
  const checkedAgo = check?.checkedAtMs
    ? formatSecondsAgo(now - check.checkedAtMs, bn)
    : t("just now", "এইমাত্র");
  // The status role covers the availability text but leaves out the age beside it. The price
  // notice needs both the flag and an earlier price, because its sentence quotes the two prices.
  return (
    <div className="grid gap-2">
      <p className="flex items-center gap-2 text-sm">
        {isAvailable ? (
          <Check size={16} aria-hidden="true" className="shrink-0 text-success" />
        ) : (
          <span
            aria-hidden="true"
            className={`mx-1 size-2 shrink-0 rounded-full bg-line-strong ${check ? "" : "animate-pulse"}`}
          />
        )}
        <span>
          <span role="status">
            {!check && t("Checking with the seller in Japan…", "জাপানের বিক্রেতার সাথে মিলিয়ে দেখছি…")}
            {isAvailable &&
              t(
                `Available in Japan at ${formatYen(priceJPY)}`,
                `জাপানে ${formatYen(priceJPY)} দামে আছে`,
              )}
            {check &&
              !isAvailable &&
              t(
                "We couldn’t reach the seller just now — we check again before you pay.",
                "এখন বিক্রেতার খবর পাইনি। পেমেন্টের আগে আবার দেখে নেব।",
              )}
          </span>
          {/* Not announced repeatedly to screen readers, because the time keeps changing. */}
          {isAvailable && (
            <span className="text-muted">
              {" "}
              {t(`— checked ${checkedAgo}`, `· ${checkedAgo} দেখেছি`)}
            </span>
          )}
        </span>
      </p>
      {check?.priceChanged && check.previousPriceJpy && (
        <p role="status" className="font-medium text-sm text-warning">
          {t(
            `The seller changed the price (${formatYen(check.previousPriceJpy)} → ${formatYen(priceJPY)}). The price above is today’s.`,
            `বিক্রেতা দাম বদলেছেন (${formatYen(check.previousPriceJpy)} → ${formatYen(priceJPY)})। উপরে আজকের দাম।`,
          )}
        </p>
      )}
      <SellerConditionsNotice conditions={conditions} />
    </div>
  );
}

/**
 * A reservation takes precedence: its alert replaces the list of the seller's notes instead of
 * joining it.
 */
function SellerConditionsNotice({ conditions }: { conditions: readonly SellerCondition[] }) {
  const { t, say } = useLang();
  if (isReserved(conditions)) {
    return (
      <Notice tone="problem" role="alert">
        {say(RESERVED)}
      </Notice>
    );
  }
  // Without this, an item with no conditions would get a notice with a heading and an empty list.
  if (conditions.length === 0) return null;
  return (
    <Notice tone="warning">
      <p className="font-semibold">{t("The seller's notes in Japan", "জাপানের বিক্রেতার কথা")}</p>
      <ul className="my-1 list-disc pl-5">
        {conditions.map(({ key, label }) => (
          <li key={key}>{label}</li>
        ))}
      </ul>
      <p>
        {t(
          "Zemora handles this with the seller before buying.",
          "কেনার আগে Zemora বিক্রেতার সাথে কথা বলে নেবে।",
        )}
      </p>
    </Notice>
  );
}
