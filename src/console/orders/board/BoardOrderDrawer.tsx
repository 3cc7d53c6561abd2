/*
 * Shows one order in a drawer and runs the tasks that its status calls for. The outer component
 * keeps the courier, which outlasts a single order, while the inner one is mounted anew for each
 * order id, so messages and progress do not pass from one order to the next. Moves and offers go
 * through `take`, which names the running step and shows the result. The forms and buttons below
 * start them through the shared `work` object.
 */
import { useState } from "react";
import { Link } from "react-router";
import { offerV4AuctionToNextBidder } from "../../../auction/second-chance";
import { consolePaths } from "../../../base/paths";
import { useBusy } from "../../../lib/hooks";
import { BOARD_COURIERS } from "../../../order/couriers";
import type { Order } from "../../../order/order";
import { orderShortRef } from "../../../order/order-ref";
import type { CarrierDetails } from "../../../order/staff-actions";
import { FULFILLMENT_STATUSES, isAt, type OrderStatus } from "../../../order/status";
import { AdminDrawer } from "../../../staff/kit/AdminDrawer";
import { Button } from "../../../staff/kit/Button";
import type { DeskMessage } from "../../../staff/kit/DeskNotice";
import { MessageText, toMessage } from "../../../staff/kit/DeskNotice";
import { orderStyle } from "../../../staff/kit/order-status";
import { KindPill, Pill } from "../../../staff/kit/Pill";
import { serviceOf } from "../../../staff/orders/on-board";
import { NEXT_STEP_LABELS, orderStageOf } from "../../../staff/orders/stages";
import { orderTimer } from "../../../staff/orders/timer";
import { Notice } from "../../../widgets/Notice";
import { advanceOrderStatus, undoStatusChange } from "../rules/advance-order-status";
import { useColleaguesMoney } from "../rules/use-colleagues-money";
import { DrawerFacts } from "./DrawerFacts";
import { DrawerMoves } from "./DrawerMoves";
import { JapanDeskLink } from "./JapanDeskLink";
import { OrderProgress } from "./OrderProgress";
import { ParcelForm } from "./ParcelForm";
import { PaymentCheckSection } from "./PaymentCheckSection";
import { TimerBadge } from "./TimerBadge";

type BoardOrderDrawerProps = {
  /**
   * Null closes the drawer.
   */
  order: Order | null;
  now: number;
  canManage: boolean;
  /** The next order in the list, and the number waiting there. */
  next: { order: Order; waiting: number } | null;
  /**
   * Also used by the “Next order” button, which swaps the order while the drawer stays open.
   */
  onOpen: (id: string) => void;
  onClose: () => void;
};

/** An order with the tasks of its current stage. */
export function BoardOrderDrawer({ order, next, onOpen, onClose, ...rest }: BoardOrderDrawerProps) {
  // Kept for the next order: most parcels of a day go with the same courier.
  const [courier, setCourier] = useState<string>(BOARD_COURIERS[0]);
  return (
    <AdminDrawer
      open={order !== null}
      onClose={onClose}
      title={
        order && (
          <span className="flex flex-wrap items-center gap-2">
            Order {orderShortRef(order.id)}
            <Pill {...orderStyle(order)} />
            <KindPill kind={serviceOf(order)} />
          </span>
        )
      }
    >
      {order && next && (
        <Button className="mb-3 w-full" onClick={() => onOpen(next.order.id)}>
          Next order ({next.waiting} waiting)
        </Button>
      )}
      {order && (
        <DrawerContent
          key={order.id}
          order={order}
          courier={courier}
          onCourier={setCourier}
          {...rest}
        />
      )}
    </AdminDrawer>
  );
}

/**
 * The order cannot be null here, because the drawer mounts this part only when it has one.
 */
type DrawerContentProps = Pick<BoardOrderDrawerProps, "now" | "canManage"> & {
  order: Order;
  courier: string;
  onCourier: (name: string) => void;
};

/**
 * New data for the same order keeps the message and progress, as the key is just the id. The
 * payment check is also drawn for view-only staff and is told so by `canManage`; the moves and the
 * parcel form are left out for them. The parcel form further needs a shop or auction order that is
 * ready to ship.
 */
function DrawerContent({ order, courier, onCourier, now, canManage }: DrawerContentProps) {
  const { busy, run } = useBusy();
  // Names the last step started and is not reset at the end, so it means something only together
  // with `busy`.
  const [running, setRunning] = useState("");
  const [message, setMessage] = useState<DeskMessage | null>(null);
  const timer = orderTimer(order, now);
  const news = useColleaguesMoney(order);

  // The old message goes first, so that an earlier result does not stand beside a running step.
  // `step` is just a name for the progress display: a target status, “offer” or “undo”.
  const take = (step: string, action: () => Promise<DeskMessage>) =>
    run(async () => {
      setRunning(step);
      setMessage(null);
      setMessage(await action());
    });
  // `tracking` is optional and handed on unchanged to `advanceOrderStatus`.
  const move = (target: OrderStatus, tracking?: CarrierDetails) =>
    take(target, async () => {
      const answer = await advanceOrderStatus(order, target, tracking);
      // A target without a label of its own is shown by its raw status.
      const done = toMessage(answer, `Updated: ${NEXT_STEP_LABELS[target] ?? target}.`);
      // Undo is offered only for targets among the fulfilment statuses. The target is wrapped in
      // an object because `order` still holds the status from before the move. The undo runs
      // through `take` as well, so its result replaces this message.
      return answer.ok && isAt(FULFILLMENT_STATUSES, { status: target })
        ? { ...done, undo: () => take("undo", () => undoStatusChange([order], target)) }
        : done;
    });
  // Unlike `move`, this gives a message without an undo.
  const offer = () =>
    take("offer", async () =>
      toMessage(await offerV4AuctionToNextBidder(order), "Offered to the next bidder."),
    );
  // `running` is blanked unless something is in progress, so a finished step no longer shows as
  // working.
  const work = { busy, running: busy ? running : "", move, offer };

  return (
    <div className="grid grid-cols-1 gap-4">
      <OrderProgress status={order.status} />
      <div className="flex flex-wrap items-center justify-between gap-2">
        {timer && <TimerBadge timer={timer} />}
        <Link to={consolePaths.order(order.id)} className="py-1 font-semibold underline">
          Open the order’s page
        </Link>
      </div>
      {news && (
        <Notice tone="info" role="status">
          {news}
        </Notice>
      )}
      {message && (
        <Notice tone={message.ok ? "success" : "problem"} role={message.ok ? "status" : "alert"}>
          <div className="flex items-start gap-3">
            <MessageText message={message} />
          </div>
        </Notice>
      )}
      {orderStageOf(order.status) === "verify" && (
        <PaymentCheckSection
          order={order}
          canManage={canManage}
          onDone={(text) => setMessage({ ok: true, text })}
        />
      )}
      {canManage &&
        order.status === "ready_to_ship" &&
        ["shop", "auction"].includes(order.kind) && (
          <ParcelForm order={order} work={work} courier={courier} onCourier={onCourier} />
        )}
      <JapanDeskLink order={order} />
      {canManage && <DrawerMoves order={order} work={work} />}
      <DrawerFacts order={order} />
    </div>
  );
}
