/*
 * Lays out a lot's key facts as a two-column list whose rows depend on whether the lot is open at
 * the moment passed in as `now`. An open lot shows a countdown and its end, any other lot shows
 * its status instead of the countdown. A `closesAt` of 0 means there is no time to show, and both
 * time rows are then left out. While the lot is open, the end row also reports how far the closing
 * time has moved since it was first shown.
 */
import { type ReactNode, useState } from "react";
import { useLang } from "../../base/lang";
import { formatBstDateTime } from "../../lib/dhaka-dates";
import { HOUR_MS, MINUTE_MS } from "../../lib/time";
import { counted } from "../../lib/words";
import type { AuctionListing } from "../auction-listing";
import { auctionConditionLabel } from "../lot-condition";
import {
  isNotYetLive,
  isOpenForBidding,
  lotEndsAt,
  lotStatusText,
  lotTimeLeft,
} from "../lot-state";
import { showSection } from "./show-section";

type LotFactsProps = { lot: AuctionListing; now: number };

/** The price, the number of bids and the time left. */
export function LotFacts({ lot, now }: LotFactsProps) {
  const { bn, t, say, named } = useLang();
  const { bidCount, closesAt, hasReserve, reserveMet } = lot;
  const condition = auctionConditionLabel(lot.condition);
  const isOpen = isOpenForBidding(lot, now);
  // Enlarges the countdown in the last hour: 59 minutes left counts, exactly 60 does not. `isOpen`
  // is needed because the difference turns negative after closing and would pass the comparison
  // too.
  const isClosing = isOpen && closesAt - now < HOUR_MS;
  return (
    <dl className="grid grid-cols-[auto_1fr] items-baseline gap-x-6 gap-y-2 border-line border-y py-3 text-sm">
      <Fact name={t("Bids", "বিড")}>
        <button
          type="button"
          onClick={() => showSection("bid-history")}
          className="-my-3 min-h-11 font-semibold tabular-nums underline underline-offset-4 hover:no-underline"
        >
          {t(counted(bidCount, "bid"), `${bidCount}টি বিড`)}
        </button>
      </Fact>
      {isOpen ? (
        closesAt > 0 && (
          <Fact name={t("Time left", "সময় বাকি")}>
            <b className={`tabular-nums ${isClosing ? "text-auction-ink text-lg" : ""}`}>
              {lotTimeLeft(closesAt, now, bn)}
            </b>
          </Fact>
        )
      ) : (
        <Fact name={t("Status", "অবস্থা")}>
          <b className="text-live">{say(lotStatusText(lot))}</b>
        </Fact>
      )}
      {closesAt > 0 && !isNotYetLive(lot) && (
        <Fact name={isOpen ? t("Ends", "শেষ হবে") : t("Ended", "শেষ হয়েছে")}>
          {formatBstDateTime(lotEndsAt(lot), bn)}
          {isOpen && <LateExtension closesAt={closesAt} />}
        </Fact>
      )}
      <Fact name={t("Condition", "পণ্যের অবস্থা")}>{named(condition)}</Fact>
      {hasReserve && (
        <Fact name={t("Reserve", "রিজার্ভ দাম")}>
          {reserveMet ? (
            <b className="text-success">{t("Reserve met", "উঠেছে")}</b>
          ) : (
            t("Reserve not met yet", "এখনো ওঠেনি")
          )}
        </Fact>
      )}
    </dl>
  );
}

/**
 * `contents` takes away the wrapper's own box, so the term and its value become cells of the grid
 * on the surrounding list.
 */
const Fact = ({ name, children }: { name: string; children: ReactNode }) => (
  <div className="contents">
    <dt className="text-muted">{name}</dt>
    <dd className="min-w-0">{children}</dd>
  </div>
);

/** Explains why the countdown has jumped. */
function LateExtension({ closesAt }: { closesAt: number }) {
  // The status element is rendered even while it is empty, because screen readers announce text
  // that appears inside a live region already on the page.
  const { t } = useLang();
  // State keeps the value of the first render, so later closing times are measured against it.
  // Mounted at 20:00 and moved to 20:05, it reports 5 minutes; a fresh mount starts from zero
  // again.
  const [first] = useState(closesAt);
  const minutes = Math.round((closesAt - first) / MINUTE_MS);
  return (
    <span role="status">
      {minutes > 0 && (
        <b className="block text-auction-ink">
          {t(
            `Late bids have added ${minutes} minutes.`,
            `শেষ মুহূর্তের বিডে ${minutes} মিনিট সময় বেড়েছে।`,
          )}
        </b>
      )}
    </span>
  );
}
