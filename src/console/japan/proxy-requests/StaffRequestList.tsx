import { memo, useCallback } from "react";
import { useIncrementalRows } from "../../../lib/use-incremental-rows";
import type { ProxyRequest } from "../../../proxy/request";
import { QueueRows } from "../../../staff/kit/QueueRows";
import { useQueuePicks } from "../../../staff/kit/use-queue";
import { MOST_ROWS, useEndOfRows } from "../../../staff/orders/use-row-count";
import { RequestBulkBar } from "./RequestBulkBar";
import { StaffProxyRequestCard } from "./StaffProxyRequestCard";
import { markRequestsSeen } from "./staff-actions";

const Card = memo(StaffProxyRequestCard);

type StaffRequestListProps = {
  /** A new one starts at the top again. */
  view: string;
  shown: ProxyRequest[];
  /** The number of all that match. */
  found: number;
  now: number;
  canManage: boolean;
  /** Keeps a request in the list while staff work on it. */
  hold: (request: ProxyRequest) => void;
  /** Called when all of `shown` are drawn. */
  onEnd: () => void;
};

/** Memoized, so that typing in the search stays fast. */
export const StaffRequestList = memo(
  ({ view, shown, found, now, canManage, hold, onEnd }: StaffRequestListProps) => {
    const { drawn, end } = useIncrementalRows(view, shown.length);
    useEndOfRows({ drawn, loaded: shown.length, found }, onEnd);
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
          {shown.slice(0, drawn).map((request) => (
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
        <div ref={end} />
        {found > shown.length && shown.length >= MOST_ROWS && (
          <p className="text-center text-console-muted">
            Showing {shown.length} of {found}. Search to find the others.
          </p>
        )}
      </>
    );
  },
);
