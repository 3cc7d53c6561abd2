/*
 * Shows the found requests in steps and puts the bulk bar above them for staff who may manage.
 * Using a card holds its request in sight and, for those staff, marks it as seen. The cards are
 * memoized, so the handlers passed to them should stay the same between renders.
 */
import { memo, useCallback, useState } from "react";
import type { ProxyRequest } from "../../../proxy/request";
import { QueueRows } from "../../../staff/kit/QueueRows";
import { ShowMore } from "../../../staff/kit/ShowMore";
import { useQueuePicks } from "../../../staff/kit/use-queue";
import { ProxyRequestCard } from "./ProxyRequestCard";
import { RequestBulkBar } from "./RequestBulkBar";
import { markSeen } from "./staff-actions";

const ROWS_AT_ONCE = 20;

/**
 * Created once, outside the component; made during render, it would be a new type each time and
 * the cards would lose their state.
 */
const Card = memo(ProxyRequestCard);

type RequestListProps = {
  shown: ProxyRequest[];
  now: number;
  canManage: boolean;
  /** Keeps a request in sight while somebody works on it. */
  hold: (request: ProxyRequest) => void;
};

/** Stays as it is while somebody types into the search, until what is found has changed. */
export const RequestList = memo(({ shown, now, canManage, hold }: RequestListProps) => {
  // With 45 requests, 20 are drawn and 25 are left; a click draws 40 and leaves 5. The limit stays
  // when the search result changes.
  const [limit, setLimit] = useState(ROWS_AT_ONCE);
  // Works on all found requests, not just the rows drawn so far.
  const picks = useQueuePicks(shown);
  const use = useCallback(
    (request: ProxyRequest) => {
      // Holding applies to everybody, marking as seen only to staff who may manage.
      hold(request);
      if (canManage) markSeen([request]);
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
