/*
 * Lists what is known about a lot: its status chip and source link, its title, and a table of
 * facts. The facts are built first as pairs of label and value, then drawn by one loop, so a new
 * fact needs only a new pair.
 */
import { conditionFromJapan } from "../../auction/lot-condition";
import { useLang } from "../../base/lang";
import { formatDhakaDateTime24h } from "../../lib/dhaka-dates";
import { formatYenRounded } from "../../lib/money";
import { AuctionSourceLink } from "../AuctionSourceLink";
import { LiveLotStatusBadge } from "../live-lots/LiveLotStatusBadge";
import type { ZemBidLot } from "../zem-bid-lot";

/** The lot's details, and its current state in Japan. */
export function JapanLotFacts({ lot }: { lot: ZemBidLot }) {
  const { bn, t, named } = useLang();
  // The state of the auction in Japan is in real. Its price differs from zemPriceJpy, the price
  // among customers that LotBidPanel shows.
  const { real, conditionText, categoryLabel } = lot;
  // The label also serves as the React key, so no two facts may share one. A condition or category
  // whose name comes out empty is shown as a dash.
  const facts: [label: string, value: string][] = [
    [
      t("Price in Japan now", "জাপানে এখনকার দাম"),
      `${formatYenRounded(real.currentPriceJpy)} · ${t(`${real.bids} bids`, `${real.bids}টি বিড`)}`,
    ],
    [t("Auction ends in Japan", "জাপানে নিলাম শেষ"), formatDhakaDateTime24h(lot.endsAtMs, bn)],
    [t("Zemora bidding closes", "Zemora-এ বিড বন্ধ"), formatDhakaDateTime24h(lot.closeAtMs, bn)],
    [t("Condition", "অবস্থা"), named(conditionFromJapan(conditionText)) || "—"],
    [t("Kind of item", "পণ্যের ধরন"), named(categoryLabel) || "—"],
  ];
  return (
    <div className="rounded-card border border-line p-4 md:p-5">
      <p className="flex flex-wrap items-center gap-x-3">
        <LiveLotStatusBadge lot={lot} />
        <AuctionSourceLink url={lot.url} source={lot.source} />
      </p>
      <h1 lang="ja" className="mt-1 font-body font-semibold text-lg">
        {lot.title}
      </h1>
      <dl className="mt-3 divide-y divide-line text-sm tabular-nums">
        {facts.map(([label, value]) => (
          <div key={label} className="flex justify-between gap-4 py-2">
            <dt className="shrink-0 text-muted">{label}</dt>
            <dd className="text-right font-medium">{value}</dd>
          </div>
        ))}
      </dl>
    </div>
  );
}
