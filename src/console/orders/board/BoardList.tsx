/*
 * Draws the table of the board and carries out the status moves started in it, for one order or
 * for a selection. Both kinds share one `run` and one message, which offers an undo after full
 * success. Steps that need details are passed to the page through `onOpen` instead. Rows are drawn
 * bit by bit while the reader scrolls, and `onEnd` tells the page when the loaded ones run out.
 */
import { Fragment, memo, useCallback, useState } from "react";
import { useBusy } from "../../../lib/hooks";
import { attemptEach } from "../../../lib/result";
import { useIncrementalRows } from "../../../lib/use-incremental-rows";
import type { Order } from "../../../order/order";
import { orderRef, orderShortRef } from "../../../order/order-ref";
import type { OrderStatus } from "../../../order/status";
import type { DeskMessage } from "../../../staff/kit/DeskNotice";
import { DeskNotice, toMessage } from "../../../staff/kit/DeskNotice";
import { EmptyCard } from "../../../staff/kit/EmptyCard";
import { PickTable } from "../../../staff/kit/PickTable";
import { LoadingQueue } from "../../../staff/kit/QueueRows";
import { useQueuePicks } from "../../../staff/kit/use-queue";
import { awaitsCustomer } from "../../../staff/orders/order-list";
import { bulkNextStep, type OrderStep } from "../../../staff/orders/stages";
import { useEndOfRows } from "../../../staff/orders/use-row-count";
import { advanceOrderStatus, undoStatusChange } from "../rules/advance-order-status";
import { BoardBulkBar } from "./BoardBulkBar";
import { BoardRow } from "./BoardRow";
import type { BoardStage } from "./StageTabs";

/**
 * The order must match the cells of `BoardRow`, which starts with one more cell for the checkbox.
 * The heading row inside the table therefore spans 6 + 1 = 7 columns.
 */
const HEADS = [
  ...["Order", "Item", "Buyer", "Amount", "Timer"].map((head) => ({ head })),
  { head: "Next step", stays: true },
];

type BoardListProps = {
  shown: Order[];
  /** The number of all that match. */
  found: number;
  /** True until it is known that no order matches. */
  isLoading: boolean;
  stage: BoardStage;
  /** Changes with the search; the list then starts at the top again. */
  view: string;
  now: number;
  canManage: boolean;
  onOpen: (id: string) => void;
  /** Called when the reader comes to the last order. */
  onEnd: () => void;
};

/** Memoized, so that typing in the search stays fast. */
export const BoardList = memo(function BoardList({
  shown,
  found,
  isLoading,
  stage,
  view,
  now,
  canManage,
  onOpen,
  onEnd,
}: BoardListProps) {
  const { picked, isPicked, pick, pickAll, clear } = useQueuePicks(shown);
  // Three numbers are in play: rows drawn, rows loaded and rows found, for example 40 of 100 of
  // 340. `end` goes on the empty element below the table.
  const { drawn, end } = useIncrementalRows(view, shown.length);
  useEndOfRows({ drawn, loaded: shown.length, found }, onEnd);
  // The stage that the current selection belongs to.
  const [shownStage, setShownStage] = useState(stage);
  // One flag for the whole list: while one order is being moved, the step buttons of the other
  // rows, “select all” and the bulk bar are blocked too.
  const { busy, run } = useBusy();
  // Tells which row shows “Working…”. It stays empty during a bulk move or an undo, where no
  // single row stands out.
  const [movingId, setMovingId] = useState("");
  const [message, setMessage] = useState<DeskMessage | null>(null);
  // Null when the picked orders have no step in common; the bar then explains why.
  const bulkStep = bulkNextStep(picked);
  // The heading for waiting customers goes above this order, so the orders before it must be the
  // payments to check. With the first waiting order at index 3, three rows come before the
  // heading; at index 0 it is left out.
  const firstWaiting = stage === "verify" ? shown.find(awaitsCustomer) : undefined;

  // Setting state during render makes React start again before it draws the rows, so a selection
  // is not carried into another stage. `setShownStage` ends the cycle; without it the condition
  // would stay true on each pass.
  if (shownStage !== stage) {
    setShownStage(stage);
    clear();
  }

  // `from` is the status that the orders have just reached, not the one they had before: callers
  // pass the target of the step.
  const takeBack = useCallback(
    (orders: readonly Order[], from: OrderStatus) =>
      run(async () => {
        setMessage(null);
        setMessage(await undoStatusChange(orders, from));
      }),
    [run],
  );

  // Keeps its identity while its dependencies do, so that a new message does not redraw all the
  // memoized rows.
  const takeStep = useCallback(
    (order: Order, { target, label }: OrderStep) => {
      // These steps need details, which staff type in the drawer.
      if (target === "confirmed" || target === "shipped") return onOpen(order.id);
      run(async () => {
        setMovingId(order.id);
        setMessage(null);
        // A refusal arrives as an answer, not as an exception, so the row is released in both
        // cases and only the message differs.
        const answer = await advanceOrderStatus(order, target);
        setMovingId("");
        const undo = () => takeBack([order], target);
        const done = toMessage(answer, `${orderShortRef(order.id)} → ${label}`);
        setMessage(answer.ok ? { ...done, undo } : done);
      });
    },
    [run, onOpen, takeBack],
  );

  const moveAll = ({ target, label }: OrderStep) =>
    run(async () => {
      setMessage(null);
      // Goes through the whole selection and returns just the orders that were refused. With 5
      // picked and 2 refused, the message says 3 updated and names the two.
      const refused = await attemptEach(picked, (order) => advanceOrderStatus(order, target));
      const failed = refused.map(({ item }) => orderRef(item.id));
      const count = picked.length - failed.length;
      // The undo below still has its orders, because it holds the `picked` of this render. It is
      // offered only when none failed, since it takes back the whole selection.
      clear();
      setMessage(
        failed.length === 0
          ? { ok: true, text: `${count} orders → ${label}`, undo: () => takeBack(picked, target) }
          : { ok: false, text: `${count} updated · failed: ${failed.join(", ")}` },
      );
    });

  return (
    <>
      <div className="sticky top-bar z-20 grid grid-cols-1 gap-2 empty:hidden">
        <DeskNotice message={message} onClose={() => setMessage(null)} />
        {picked.length > 0 && (
          <BoardBulkBar
            count={picked.length}
            step={bulkStep}
            canManage={canManage}
            busy={busy}
            onMove={moveAll}
            onClear={clear}
          />
        )}
      </div>
      {isLoading && <LoadingQueue />}
      {shown.length === 0 && !isLoading && (
        <EmptyCard
          text={stage === "verify" ? "No payments waiting. Nice work." : "Nothing in this stage."}
        />
      )}
      {shown.length > 0 && (
        <div className="md:overflow-hidden md:rounded-2xl md:border md:border-line md:bg-white">
          <PickTable
            heads={HEADS}
            all={{
              label: "Select all shown orders",
              count: shown.length,
              checked: picked.length === shown.length,
              disabled: busy,
              onChange: (checked) => (checked ? pickAll() : clear()),
            }}
          >
            {shown.slice(0, drawn).map((order, at) => (
              <Fragment key={order.id}>
                {order === firstWaiting && at > 0 && (
                  <tr className="border-line max-md:block md:border-t">
                    <td
                      colSpan={HEADS.length + 1}
                      className="px-4 pt-4 pb-2 font-bold text-console-heading lg:py-1"
                    >
                      Waiting for the customer to pay
                    </td>
                  </tr>
                )}
                <BoardRow
                  order={order}
                  now={now}
                  showStatus={stage === "all"}
                  canManage={canManage}
                  isPicked={isPicked(order)}
                  onPick={pick}
                  onOpen={onOpen}
                  onStep={takeStep}
                  isMoving={movingId === order.id}
                  busy={busy}
                />
              </Fragment>
            ))}
          </PickTable>
        </div>
      )}
      <div ref={end} />
    </>
  );
});
