import { memo, useCallback, useState } from "react";
import type { ProxyRequest } from "../../../proxy/request";
import { QueueRows } from "../../../staff/kit/QueueRows";
import { ShowMore } from "../../../staff/kit/ShowMore";
import { useQueuePicks } from "../../../staff/kit/use-queue";
import { RequestBulkBar } from "./RequestBulkBar";
import { StaffProxyRequestCard } from "./StaffProxyRequestCard";
import { markRequestsSeen } from "./staff-actions";

const ROWS_AT_ONCE = 20;

const Card = memo(StaffProxyRequestCard);

type StaffRequestListProps = {
  shown: ProxyRequest[];
  now: number;
  canManage: boolean;
  /** Keeps a request in the list while staff work on it. */
  hold: (request: ProxyRequest) => void;
};

/** Memoized, so that typing in the search stays fast. */
export const StaffRequestList = memo(({ shown, now, canManage, hold }: StaffRequestListProps) => {
  const [limit, setLimit] = useState(ROWS_AT_ONCE);
  const picks = useQueuePicks(shown);
  const use = useCallback(
    (request: ProxyRequest) => {
      hold(request);
      if (canManage) markRequestsSeen([request]);
    },
    [canManage, hold],
  );
  return (
    <>
      {canManage && <RequestBulkBar picks={picks} />}
      <QueueRows>
        {shown.slice(0, limit).map((request) => (
          <Card
            key={request.id}
            request={request}
            now={now}
            canManage={canManage}
            isPicked={picks.isPicked(request)}
            onPick={picks.pick}
            onUse={use}
          />
        ))}
      </QueueRows>
      <ShowMore left={shown.length - limit} onClick={() => setLimit(limit + ROWS_AT_ONCE)} />
    </>
  );
});
