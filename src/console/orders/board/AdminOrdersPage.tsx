import { useCallback, useDeferredValue, useEffect, useMemo } from "react";
import { useAddressChoice, useAddressText } from "../../../base/address-choices";
import { downloadCsv } from "../../../lib/download";
import { useNow } from "../../../lib/hooks";
import { oldestFirst } from "../../../lib/time";
import { useStaffOrders } from "../../../order/staff-orders";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { Button } from "../../../staff/kit/Button";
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
import { ORDER_STAGES } from "../../../staff/orders/stages";
import { useSectionAccess } from "../../../staff/section-access";
import { Select } from "../../../widgets/Select";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { RefundsDue } from "../refunds/RefundsDue";
import { UnallocatedPayments } from "../unallocated-payments/UnallocatedPayments";
import { BoardList } from "./BoardList";
import { BoardOrderDrawer } from "./BoardOrderDrawer";
import { CodBanner } from "./CodBanner";
import { BOARD_STAGES, StageDot, StageTabs } from "./StageTabs";

const BOXES = ["", "money", "refunds"] as const;

/** All orders by stage, from payment to delivery. */
export function AdminOrdersPage() {
  const { canManage, isMaster } = useSectionAccess("marketplace");
  const orders = useStaffOrders();
  const { rows } = orders;
  const now = useNow();
  const [stage, setStage] = useAddressChoice("stage", BOARD_STAGES);
  const [service, setService] = useAddressChoice(
    "service",
    SERVICE_CHOICES.map(([key]) => key),
  );
  const [only, setOnly] = useAddressChoice("only", ["", "reported"]);
  const [q, setQ] = useAddressText("q");
  const search = useDeferredValue(q);
  const [openId, setOpenId] = useAddressText("o");
  const [box, setBox] = useAddressChoice("show", BOXES);
  const boxOf = (name: (typeof BOXES)[number]) => ({
    isOpen: box === name,
    onToggle: () => setBox(box === name ? "" : name),
  });

  const onBoard = useMemo(() => rows.filter(isOnBoard), [rows]);
  const toCall = useMemo(() => rows.filter(awaitsCodCall), [rows]);
  const summary = useMemo(() => stageSummary(onBoard, now), [onBoard, now]);
  const reported = useMemo(() => onBoard.filter(isPaymentToCheck), [onBoard]);
  const isReported = only === "reported" && stage === "verify";
  const shown = useMemo(
    () =>
      isReported
        ? boardOrders(reported, "all", search, service).sort(oldestFirst)
        : boardOrders(onBoard, stage, search, service),
    [onBoard, reported, isReported, stage, service, search],
  );
  useEffect(() => orderSearch.prepare(rows), [rows]);

  const open = (openId && onBoard.find(({ id }) => id === openId)) || null;
  const next = open && nextInQueue(open, shown, stage);
  const isPassedOn = open !== null && rows.some(({ secondChanceOf }) => secondChanceOf === open.id);
  const close = useCallback(() => setOpenId(""), [setOpenId]);
  const line = ORDER_STAGES.find(({ key }) => key === stage);
  const fileName = `zemora-${stage}-${new Date(now).toISOString().slice(0, 10)}.csv`;

  return (
    <AdminFrame title="Payments & Fulfilment">
      <CodBanner orders={toCall} />
      <div className="flex flex-wrap gap-3 empty:hidden">
        <UnallocatedPayments orders={rows} canManage={canManage} {...boxOf("money")} />
        <RefundsDue orders={rows} isMaster={isMaster} {...boxOf("refunds")} />
      </div>
      <AdminPageHeader
        title="Payments & Fulfilment"
        subtitle="Work every order stage by stage — check the payment, pack, ship with tracking, deliver. The oldest order is always at the top."
        actions={
          <Button
            disabled={shown.length === 0 || !orders.isWhole}
            onClick={() => downloadCsv(fileName, ordersToCsv(shown))}
          >
            Export ({shown.length})
          </Button>
        }
      />
      <WhenLoaded of={orders} failure="Could not load orders." skeleton={<LoadingQueue />}>
        <StageTabs value={stage} onChange={setStage} summary={summary} total={onBoard.length} />
        <div className="flex flex-wrap items-center gap-2">
          <p className="min-w-0 grow basis-72 max-sm:line-clamp-1">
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
          isWhole={orders.isWhole}
          stage={stage}
          view={`${stage} ${service} ${search} ${isReported}`}
          now={now}
          canManage={canManage}
          onOpen={setOpenId}
        />
        {!canManage && (
          <p className="text-console-muted">
            View-only access — ask a Master Admin for “manage” on Marketplace to confirm payments or
            move orders.
          </p>
        )}
      </WhenLoaded>
      <BoardOrderDrawer
        order={open}
        isPassedOn={isPassedOn}
        now={now}
        canManage={canManage}
        next={next}
        onOpen={setOpenId}
        onClose={close}
      />
    </AdminFrame>
  );
}
