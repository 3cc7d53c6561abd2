import { memo, useCallback, useState } from "react";
import { useBusy } from "../../../lib/hooks";
import { inEnglish } from "../../../lib/sentence";
import { useDrawnRows } from "../../../lib/use-drawn-rows";
import { moveOrder } from "../../../order/desk/move-order";
import { bulkNextStep, type OrderStep } from "../../../order/desk/stages";
import type { Order } from "../../../order/order";
import { orderRef, orderShortRef } from "../../../order/order-ref";
import { EmptyCard } from "../../../staff/kit/EmptyCard";
import { useQueuePicks } from "../../../staff/kit/use-queue";
import { Notice } from "../../../widgets/Notice";
import { BoardRow } from "./BoardRow";
import { SelectionBar } from "./SelectionBar";
import type { BoardStage } from "./StageTabs";

const HEADS = ["Order", "Item", "Buyer", "Amount", "Timer", "Next step"];
const NOBODY: ReadonlySet<string> = new Set();

type BoardListProps = {
  shown: Order[];
  stage: BoardStage;
  /** What was looked for: another search is drawn from its beginning. */
  view: string;
  now: number;
  canManage: boolean;
  onOpen: (id: string) => void;
};

/** The orders of a stage. It stays as it is while somebody types, until what is found has changed. */
export const BoardList = memo(function BoardList({
  shown,
  stage,
  view,
  now,
  canManage,
  onOpen,
}: BoardListProps) {
  const { picked, isPicked, pick, pickAll } = useQueuePicks(shown);
  const { drawn, end } = useDrawnRows(view, shown.length);
  const [shownStage, setShownStage] = useState(stage);
  const { busy, run } = useBusy();
  const [movingId, setMovingId] = useState("");
  const [message, setMessage] = useState<{ ok: boolean; text: string } | null>(null);
  const bulkStep = bulkNextStep(picked);

  if (shownStage !== stage) {
    setShownStage(stage);
    pickAll(NOBODY);
  }

  const takeStep = useCallback(
    (order: Order, { target, label }: OrderStep) => {
      // The money that was seen and the tracking number are typed there.
      if (target === "confirmed" || target === "shipped") return onOpen(order.id);
      run(async () => {
        setMovingId(order.id);
        setMessage(null);
        const answer = await moveOrder(order, target);
        setMovingId("");
        setMessage(
          answer.ok
            ? { ok: true, text: `${orderShortRef(order.id)} → ${label}` }
            : { ok: false, text: inEnglish(answer.reason) },
        );
      });
    },
    [run, onOpen],
  );

  const moveAll = ({ target, label }: OrderStep) =>
    run(async () => {
      setMessage(null);
      const failed: string[] = [];
      for (const order of picked) {
        const answer = await moveOrder(order, target);
        if (!answer.ok) failed.push(orderRef(order.id));
      }
      pickAll(NOBODY);
      const count = picked.length - failed.length;
      setMessage(
        failed.length === 0
          ? { ok: true, text: `${count} orders → ${label}` }
          : { ok: false, text: `${count} updated · failed: ${failed.join(", ")}` },
      );
    });

  return (
    <>
      {message && (
        <Notice tone={message.ok ? "success" : "problem"} role={message.ok ? "status" : "alert"}>
          {message.text}
        </Notice>
      )}
      {picked.length > 0 && (
        <SelectionBar
          count={picked.length}
          step={bulkStep}
          canManage={canManage}
          busy={busy}
          onMove={moveAll}
          onClear={() => pickAll(NOBODY)}
        />
      )}
      {shown.length === 0 ? (
        <EmptyCard
          text={stage === "verify" ? "No payments waiting. Nice work." : "Nothing in this stage."}
        />
      ) : (
        <div className="md:overflow-x-auto md:rounded-2xl md:border md:border-line md:bg-white">
          <table className="w-full text-left text-console-text text-sm max-md:block">
            <thead className="bg-[#F9FAFB] max-md:block max-md:bg-transparent">
              <tr className="max-md:block">
                <th className="px-4 py-2 max-md:block max-md:py-1">
                  <label className="flex items-center gap-3 font-semibold text-xs max-md:min-h-11">
                    <input
                      type="checkbox"
                      aria-label="Select all shown orders"
                      checked={picked.length === shown.length}
                      disabled={busy}
                      onChange={({ target }) =>
                        pickAll(target.checked ? new Set(shown.map(({ id }) => id)) : NOBODY)
                      }
                      className="size-5 accent-console"
                    />
                    <span className="md:hidden">Select all {shown.length}</span>
                  </label>
                </th>
                {HEADS.map((head) => (
                  <th
                    key={head}
                    className="whitespace-nowrap px-3 py-2 font-semibold text-console-muted text-xs max-md:hidden"
                  >
                    {head}
                  </th>
                ))}
              </tr>
            </thead>
            <tbody className="max-md:grid max-md:gap-2">
              {shown.slice(0, drawn).map((order) => (
                <BoardRow
                  key={order.id}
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
              ))}
            </tbody>
          </table>
        </div>
      )}
      <div ref={end} />
    </>
  );
});
