import { type ReactNode, useState } from "react";
import { HOUR_MS, MINUTE_MS } from "../../lib/time";
import type { AuctionListing } from "../auction-listing";
import { formatBstDateTime } from "../auction-schedule";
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

/** How the bidding stands, and until when it goes on. */
export function LotFacts({ lot, now }: LotFactsProps) {
  const { bidCount, closesAt, hasReserve, reserveMet } = lot;
  const isOpen = isOpenForBidding(lot, now);
  const isClosing = isOpen && closesAt - now < HOUR_MS;
  return (
    <dl className="grid grid-cols-[auto_1fr] items-baseline gap-x-6 gap-y-2 border-line border-y py-3 text-sm">
      <Fact name="Bids">
        <button
          type="button"
          onClick={() => showSection("bid-history")}
          className="-my-3 min-h-11 font-semibold tabular-nums underline underline-offset-4 hover:no-underline"
        >
          {bidCount} {bidCount === 1 ? "bid" : "bids"}
        </button>
      </Fact>
      {isOpen ? (
        <Fact name="Time left">
          <b className={`tabular-nums ${isClosing ? "text-auction-ink text-lg" : ""}`}>
            {lotTimeLeft(closesAt, now)}
          </b>
        </Fact>
      ) : (
        <Fact name="Status">
          <b className="text-live">{lotStatusText(lot)}</b>
        </Fact>
      )}
      {closesAt > 0 && !isNotYetLive(lot) && (
        <Fact name={isOpen ? "Ends" : "Ended"}>
          {formatBstDateTime(lotEndsAt(lot))}
          {isOpen && <LateExtension closesAt={closesAt} />}
        </Fact>
      )}
      <Fact name="Condition">{auctionConditionLabel(lot.condition)}</Fact>
      {hasReserve && (
        <Fact name="Reserve">
          {reserveMet ? <b className="text-success">Reserve met</b> : "Reserve not met yet"}
        </Fact>
      )}
    </dl>
  );
}

const Fact = ({ name, children }: { name: string; children: ReactNode }) => (
  <div className="contents">
    <dt className="text-muted">{name}</dt>
    <dd className="min-w-0">{children}</dd>
  </div>
);

/** Tells whoever has watched the clock why it has jumped. */
function LateExtension({ closesAt }: { closesAt: number }) {
  const [first] = useState(closesAt);
  const minutes = Math.round((closesAt - first) / MINUTE_MS);
  return (
    <span role="status">
      {minutes > 0 && (
        <b className="block text-auction-ink">Late bids have added {minutes} minutes.</b>
      )}
    </span>
  );
}
