import { memo } from "react";
import type { JapanBuyRow } from "../../../japan/buy-row";
import { QueueRows } from "../../../staff/kit/QueueRows";
import { useQueuePicks } from "../../../staff/kit/use-queue";
import { ArrivalBulkBar } from "./ArrivalBulkBar";
import { ToBuyCard } from "./ToBuyCard";
import { toBuyStage } from "./to-buy-list";
import type { WorkOnRow } from "./use-buy-steps";

const Card = memo(ToBuyCard);

type ToBuyListProps = WorkOnRow & {
  shown: JapanBuyRow[];
  now: number;
  /** Parcels can be received here. */
  hasArrivals: boolean;
  focusId: string | null;
  onWeighed: (row: JapanBuyRow, result: string) => void;
};

/** Stays as it is while somebody types into the search, until what is found has changed. */
export const ToBuyList = memo(({ shown, hasArrivals, focusId, ...card }: ToBuyListProps) => {
  const onWay = shown.filter((row) => toBuyStage(row) === "way");
  const { picked, isPicked, pick, pickAll } = useQueuePicks(onWay);
  return (
    <>
      {hasArrivals && <ArrivalBulkBar onWay={onWay} picked={picked} onPick={pickAll} />}
      <QueueRows>
        {shown.map((row) => (
          <Card
            key={row.id}
            {...card}
            row={row}
            isFocused={row.id === focusId}
            isPicked={isPicked(row)}
            onPick={pick}
          />
        ))}
      </QueueRows>
    </>
  );
});
