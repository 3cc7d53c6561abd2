/*
 * Draws the rows it is given, in their order, as cards, and works out what a card can't know
 * alone: whether it is picked, focused or first to be weighed. Rows are drawn bit by bit as the
 * list's end is reached.
 */
import { memo } from "react";
import { useIncrementalRows } from "../../../lib/use-incremental-rows";
import type { JapanBuyRow } from "../../../proxy/buy-row";
import { QueueRows } from "../../../staff/kit/QueueRows";
import { useFirstOpen } from "../../../staff/kit/use-first-open";
import { useIsWide } from "../../../staff/kit/use-is-wide";
import { useQueuePicks } from "../../../staff/kit/use-queue";
import { ArrivalBulkBar } from "./ArrivalBulkBar";
import { ToBuyCard } from "./ToBuyCard";
import { type ToBuyFilter, toBuyStage } from "./to-buy-list";
import type { WorkOnRow } from "./use-buy-steps";

/**
 * Redraws a card when one of its props changes. Callbacks passed down must therefore keep their
 * identity, or the memo gains nothing.
 */
const Card = memo(ToBuyCard);

type ToBuyListProps = WorkOnRow & {
  shown: JapanBuyRow[];
  filter: ToBuyFilter;
  now: number;
  focusId: string | null;
  onWeighed: (row: JapanBuyRow, result: string) => void;
};

/** Memoized, so that typing in the search stays fast. */
export const ToBuyList = memo(({ shown, filter, focusId, ...card }: ToBuyListProps) => {
  // Picks are for marking arrivals in bulk, so they cover the stage at which the card shows its
  // checkbox.
  const onWay = shown.filter((row) => toBuyStage(row) === "way");
  const picks = useQueuePicks(onWay);
  const { drawn, end } = useIncrementalRows(filter, shown.length);
  // Narrow screens show each parcel's form anyway.
  const isFolded = useIsWide();
  // An empty list on narrow screens and under other filters means that no card opens as the first.
  const first = useFirstOpen(isFolded && filter === "weigh" ? shown.map(({ id }) => id) : []);
  // Is -1 when nothing matches, and the +1 below turns that into 0, leaving drawn to decide. With
  // 20 rows drawn and the focused one at index 34, 35 are drawn, so the linked card exists to be
  // scrolled to.
  const focusAt = shown.findIndex(({ id }) => id === focusId);
  return (
    <>
      {(filter === "way" || filter === "all") && <ArrivalBulkBar picks={picks} />}
      <QueueRows>
        {shown.slice(0, Math.max(drawn, focusAt + 1)).map((row) => (
          <Card
            key={row.id}
            {...card}
            row={row}
            isFocused={row.id === focusId}
            isFirst={row.id === first}
            isPicked={picks.isPicked(row)}
            onPick={picks.pick}
          />
        ))}
      </QueueRows>
      <div ref={end} />
    </>
  );
});
