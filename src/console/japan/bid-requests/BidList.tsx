import { memo, useCallback } from "react";
import type { BidRequest } from "../../../japan-bids/bid-request";
import { QueueRows } from "../../../staff/kit/QueueRows";
import { useQueuePicks } from "../../../staff/kit/use-queue";
import { BidBulkBar } from "./BidBulkBar";
import { BidRequestCard } from "./BidRequestCard";
import { markSeen } from "./mark-seen";

const Card = memo(BidRequestCard);

type BidListProps = {
  shown: BidRequest[];
  /** Who else wants the same lot, by request. */
  rivals: ReadonlyMap<string, string>;
  now: number;
  canManage: boolean;
  focusId: string | null;
  /** Keeps a request in sight while somebody works on it. */
  hold: (request: BidRequest) => void;
};

/** Stays as it is while somebody types into the search, until what is found has changed. */
export const BidList = memo(({ shown, rivals, now, canManage, focusId, hold }: BidListProps) => {
  const picks = useQueuePicks(shown);
  const use = useCallback(
    (request: BidRequest) => {
      hold(request);
      if (canManage) markSeen([request]);
    },
    [canManage, hold],
  );
  return (
    <>
      {canManage && <BidBulkBar picks={picks} />}
      <QueueRows>
        {shown.map((request) => (
          <Card
            key={request.id}
            request={request}
            rivals={rivals.get(request.id) ?? ""}
            now={now}
            canManage={canManage}
            isFocused={request.id === focusId}
            isPicked={picks.isPicked(request)}
            onPick={picks.pick}
            onUse={use}
          />
        ))}
      </QueueRows>
    </>
  );
});
