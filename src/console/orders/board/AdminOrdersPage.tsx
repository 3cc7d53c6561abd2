/*
 * Renders the staff board of orders with its filters, CSV export and order drawer. The stage,
 * service, search text, open order and open box are held by the address hooks, and everything else
 * is derived from them on each render. Open orders are filtered here from `useOpenOrders`, while
 * finished stages are answered by the `listBoard` operation. Both sources end in the same pair,
 * `shown` and `count`, which feeds the list, the export and the drawer's next order.
 */
import { useCallback, useDeferredValue, useEffect, useMemo } from "react";
import { useAddressChoice, useAddressText } from "../../../base/address-choices";
import { useNow } from "../../../lib/hooks";
import { oldestFirst } from "../../../lib/time";
import { useV4Order } from "../../../order/live-orders";
import { useOpenOrders } from "../../../order/staff-orders";
import { useOrderAnswer } from "../../../order/use-order-answer";
import { callOperation } from "../../../platform/operations";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { Button } from "../../../staff/kit/Button";
import { EXPORT, ExportButton } from "../../../staff/kit/ExportButton";
import { LoadingQueue } from "../../../staff/kit/QueueRows";
import { QueueSearch } from "../../../staff/kit/QueueSearch";
import { awaitsCodCall, isOnBoard, isPaymentToCheck } from "../../../staff/orders/on-board";
import {
  boardOrders,
  nextInQueue,
  orderSearch,
  stageSummary,
} from "../../../staff/orders/order-list";
import { ordersToCsv } from "../../../staff/orders/orders-csv";
import { SERVICE_CHOICES } from "../../../staff/orders/service-choices";
import { hasFinished, ORDER_STAGES } from "../../../staff/orders/stages";
import { MOST_ROWS, useAnsweredView, useRowCount } from "../../../staff/orders/use-row-count";
import { useSectionAccess } from "../../../staff/section-access";
import { Select } from "../../../widgets/Select";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { RefundsDue } from "../refunds/RefundsDue";
import { UnallocatedPayments } from "../unallocated-payments/UnallocatedPayments";
import { BoardList } from "./BoardList";
import { BoardOrderDrawer } from "./BoardOrderDrawer";
import { CodBanner } from "./CodBanner";
import { BOARD_STAGES, StageDot, StageTabs } from "./StageTabs";

/**
 * Used until `listBoard` has given a first answer for a finished stage. As a module constant it
 * hands the memoized list the same empty array on each render.
 */
const NO_ORDERS = { orders: [], found: 0 };

/**
 * The empty string means that no box is open. Both boxes share one value, so opening one closes
 * the other.
 */
const BOXES = ["", "money", "refunds"] as const;

/** All orders by stage, from payment to delivery. */
export function AdminOrdersPage() {
  const { canManage, isMaster } = useSectionAccess("marketplace");
  const orders = useOpenOrders();
  const { rows } = orders;
  const now = useNow();
  const [stage, setStage] = useAddressChoice("stage", BOARD_STAGES);
  const [service, setService] = useAddressChoice(
    "service",
    SERVICE_CHOICES.map(([key]) => key),
  );
  const [only, setOnly] = useAddressChoice("only", ["", "reported"]);
  const [q, setQ] = useAddressText("q");
  // Typing updates the input first and the filtering of open orders follows in a later render.
  // `listBoard` and the row count take `q` itself.
  const search = useDeferredValue(q);
  const [openId, setOpenId] = useAddressText("o");
  const [box, setBox] = useAddressChoice("show", BOXES);
  // Clicking the open box writes the empty string; clicking the other one replaces the name.
  const boxOf = (name: (typeof BOXES)[number]) => ({
    isOpen: box === name,
    onToggle: () => setBox(box === name ? "" : name),
  });

  // Memoized so that a tick of `now` or a typed letter leaves the arrays as they are. Otherwise
  // the memoized `CodBanner` would redraw each time.
  const onBoard = useMemo(() => rows.filter(isOnBoard), [rows]);
  const toCall = useMemo(() => rows.filter(awaitsCodCall), [rows]);
  // Taken before service and search are applied, so the button can say “Reported (5)” while the
  // filtered list shows two.
  const reported = useMemo(() => onBoard.filter(isPaymentToCheck), [onBoard]);
  // The filter counts only in the verify stage, because the button to switch it off is drawn only
  // there. A leftover `reported` has no effect elsewhere.
  const isReported = only === "reported" && stage === "verify";
  // The count is how many rows `listBoard` is asked for, and `BoardList` triggers `onEnd` at the
  // last row. Open stages send 0 instead, as they need only the summary from that answer.
  const { count: rowCount, onEnd } = useRowCount(`${stage} ${service} ${q}`);
  // Only the back end reads the thousands of finished orders.
  const withFinished = useOrderAnswer("listBoard", {
    stage,
    q,
    service,
    count: hasFinished(stage) ? rowCount : 0,
  });
  // `done` and `closed` must come after the spread, so that the back end's numbers win. They stay
  // undefined until the answer is there.
  const summary = useMemo(
    () => ({
      ...stageSummary(onBoard, now),
      done: withFinished.value?.summary.done,
      closed: withFinished.value?.summary.closed,
    }),
    [onBoard, withFinished.value, now],
  );
  // Reported payments are already picked out, so they are searched as “all” and then put oldest
  // first. `sort` works in place and relies on `boardOrders` returning an array of its own.
  const ofOpen = useMemo(
    () =>
      isReported
        ? boardOrders(reported, "all", search, service).sort(oldestFirst)
        : boardOrders(onBoard, stage, search, service),
    [onBoard, reported, isReported, stage, service, search],
  );
  // In a finished stage `found` can exceed the loaded rows: with 100 of 1200 loaded, the export
  // button says 1200 and fetches its own CSV from the back end.
  const { orders: shown, found: count } = hasFinished(stage)
    ? (withFinished.value ?? NO_ORDERS)
    : { orders: ofOpen, found: ofOpen.length };
  // Open stages need no answer and always count as current. In the others the loading rows appear
  // only if there is nothing to show yet.
  const isCurrent = !hasFinished(stage) || withFinished.isCurrent;
  // Built from `search`, not `q`, so that the key changes in the same render as the filtered open
  // orders.
  const view = useAnsweredView(`${stage} ${service} ${search} ${isReported}`, isCurrent);
  useEffect(() => orderSearch.prepare(rows), [rows]);

  const chosen = useV4Order(openId).value;
  // The board's row comes first, so list and drawer show the same data. The single loaded order
  // covers ids that are not on the board, such as finished ones.
  const open = onBoard.find(({ id }) => id === openId) ?? chosen;
  // Follows the rows on show, so the drawer's next order respects the current filters.
  const next = open && nextInQueue(open, shown, stage);
  const close = useCallback(() => setOpenId(""), [setOpenId]);
  // Stays undefined when no stage has this key; the heading then reads “All orders”.
  const line = ORDER_STAGES.find(({ key }) => key === stage);
  // The first ten characters of the ISO string are the day as YYYY-MM-DD, in UTC rather than local
  // time.
  const fileName = `zemora-${stage}-${new Date(now).toISOString().slice(0, 10)}.csv`;

  return (
    <AdminFrame title="Payments & Fulfilment">
      <div className="flex flex-wrap gap-3 empty:hidden lg:gap-2">
        <CodBanner orders={toCall} />
        <UnallocatedPayments orders={rows} canManage={canManage} {...boxOf("money")} />
        <RefundsDue orders={rows} isMaster={isMaster} {...boxOf("refunds")} />
      </div>
      <AdminPageHeader
        title="Payments & Fulfilment"
        subtitle="Work every order stage by stage — check the payment, pack, ship with tracking, deliver. The oldest order is always at the top."
        actions={
          <ExportButton
            fileName={fileName}
            disabled={count === 0}
            load={async () =>
              hasFinished(stage)
                ? callOperation("listBoardAsCsv", { stage, q, service }, EXPORT)
                : { ok: true, data: ordersToCsv(shown) }
            }
          >
            Export CSV ({count})
          </ExportButton>
        }
      />
      <WhenLoaded of={orders} failure="Could not load orders." skeleton={<LoadingQueue />}>
        <StageTabs value={stage} onChange={setStage} summary={summary} />
        <div className="flex flex-wrap items-center gap-2">
          <p className="min-w-0 grow basis-72 line-clamp-1">
            <StageDot stage={stage} />{" "}
            {line ? (
              <>
                <b>{line.label}.</b> {line.hint}
              </>
            ) : (
              <>
                <b>All orders</b>, newest first.
              </>
            )}
          </p>
          <QueueSearch
            label="Search orders"
            q={q}
            onQ={setQ}
            placeholder="Order ID, TrxID, buyer, phone, item…"
          />
          {stage === "verify" && (
            <Button
              primary={isReported}
              aria-pressed={isReported}
              onClick={() => setOnly(isReported ? "" : "reported")}
            >
              Reported ({reported.length})
            </Button>
          )}
          <div>
            <Select
              aria-label="Service"
              value={service}
              options={SERVICE_CHOICES}
              onChange={setService}
            />
          </div>
        </div>
        <BoardList
          shown={shown}
          found={count}
          isLoading={shown.length === 0 && !isCurrent}
          stage={stage}
          view={view}
          now={now}
          canManage={canManage}
          onOpen={setOpenId}
          onEnd={onEnd}
        />
        {count > shown.length && shown.length >= MOST_ROWS && (
          <p className="text-center text-console-muted">
            Showing the newest {shown.length} — search, or export CSV for all.
          </p>
        )}
        {!canManage && (
          <p className="text-console-muted">
            View-only access — ask a Master Admin for “manage” on Marketplace to confirm payments or
            move orders.
          </p>
        )}
      </WhenLoaded>
      <BoardOrderDrawer
        order={open}
        now={now}
        canManage={canManage}
        next={next}
        onOpen={setOpenId}
        onClose={close}
      />
    </AdminFrame>
  );
}
