/*
 * Lists the lots whose Japanese sellers are still owed yen and saves the two steps that staff
 * take: parcel checked and seller paid. Rows come from the live open orders, so a saved step shows
 * up through that data and not through a local change. The page also remembers which parcels it
 * has shown as ready to pay, which keeps a row visible when a colleague pays first. One busy flag
 * covers the steps of every row, and messages with their undo appear above the list.
 */
import { useEffect, useMemo, useState } from "react";
import { useSellerNames } from "../../../account/live-people";
import { useBusy } from "../../../lib/hooks";
import { formatYenRounded } from "../../../lib/money";
import { isUnknown } from "../../../lib/result";
import { inEnglish } from "../../../lib/sentence";
import { oldestFirst } from "../../../lib/time";
import type { Order } from "../../../order/order";
import { isOwedYen } from "../../../order/seller-money";
import { useOpenOrders } from "../../../order/staff-orders";
import { callOperation } from "../../../platform/operations";
import { DeskNotice, toMessage, useDeskMessage } from "../../../staff/kit/DeskNotice";
import { EmptyState } from "../../../staff/kit/EmptyState";
import { LoadingQueue, QueueRows } from "../../../staff/kit/QueueRows";
import { FEW_ROWS } from "../../../staff/kit/use-first-open";
import { useSectionAccess } from "../../../staff/section-access";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { SellerParcelRow } from "./SellerParcelRow";

type JapanSellerParcelsProps = {
  onCount?: (count: number) => void;
  /** Shows only checked parcels, whose sellers wait for their money. */
  isToPay?: boolean;
};

/** Lots that Japanese sellers send to the office in Japan, until the seller is paid. */
export function JapanSellerParcels({ onCount, isToPay = false }: JapanSellerParcelsProps) {
  // Without this permission the rows get no onMove, which takes away their buttons for receiving
  // and paying.
  const { canManage } = useSectionAccess("marketplace");
  const orders = useOpenOrders();
  const sellerName = useSellerNames();
  // filter makes a new array, so sorting in place leaves orders.rows alone. The memo matters
  // beyond speed: the effect that fills shownUnpaid depends on parcels and sets a new array, so a
  // fresh list on each render would make it run without end.
  const parcels = useMemo(
    () =>
      orders.rows
        .filter((order) => isOwedYen(order) && (!isToPay || order.japanSale?.payout === "checked"))
        .sort(oldestFirst),
    [orders.rows, isToPay],
  );
  const { busy, run } = useBusy();
  const [saving, setSaving] = useState("");
  const [message, report] = useDeskMessage();
  /** Tells a second payment from a request that is sent again. */
  const [requestId] = useState(() => crypto.randomUUID());
  /** Shown as unpaid on this page. Whoever has sent the money has to see that a colleague did, too. */
  const [shownUnpaid, setShownUnpaid] = useState<readonly string[]>([]);
  // Paid orders that this page had shown as ready to pay. The one being saved here is left out
  // while busy, because the live data may turn to "paid" before the answer arrives and would make
  // one's own payment look like a colleague's.
  const paidMeanwhile = orders.rows.filter(
    ({ id, japanSale }) =>
      japanSale?.payout === "paid" && shownUnpaid.includes(id) && !(busy && saving === id),
  );
  // Adds ids and removes none, so an order is still known after it has left parcels; the Set keeps
  // repeated runs from adding duplicates.
  useEffect(() => {
    const checked = parcels.filter(({ japanSale }) => japanSale?.payout === "checked");
    setShownUnpaid((known) => [...new Set([...known, ...checked.map(({ id }) => id)])]);
  }, [parcels]);

  // Null until the orders have loaded, so the parent isn't told 0 for a list that isn't known yet.
  const count = orders.loading ? null : parcels.length;
  useEffect(() => {
    if (count !== null) onCount?.(count);
  }, [count, onCount]);

  const takeBack = (orderId: string) =>
    run(async () => {
      // Sends the same requestId that this page used when it recorded the payment.
      const answer = await callOperation(
        "japanSellerParcel",
        { orderId, action: "not_paid", requestId },
        { fallback: "Couldn't save.", isRepeatable: true },
      );
      report(toMessage(answer, "Taken back: you have not sent it."));
    });

  const move = (order: Order, action: "checked" | "paid", refTrx = "") =>
    run(async () => {
      const { id: orderId } = order;
      // The id is not cleared afterwards, so it means something only while busy is true, and both
      // places that read it check that as well.
      setSaving(orderId);
      report(null);
      // Only a payment carries the requestId and the bank's reference; a check sends just the
      // order and the action.
      const request =
        action === "paid" ? { orderId, action, requestId, refTrx } : { orderId, action };
      const answer = await callOperation("japanSellerParcel", request, {
        fallback: "Couldn't save.",
        isRepeatable: true,
      });
      if (!answer.ok) report({ ok: false, text: inEnglish(answer.reason) });
      else if (action === "paid") {
        const name = sellerName(order.sellerId);
        const amount = formatYenRounded(order.japanSale?.sellerNetJpy ?? 0);
        const text = `${amount} to ${name} is recorded, and ${name} was told.`;
        // A successful check gets no message, as the row itself changes. A payment takes the row
        // off the list, so the undo has to be offered in the notice.
        report({ ok: true, text, undo: () => takeBack(orderId) });
      }
      // A clear answer, whether yes or no, settles the matter and lets a paid row go. After an
      // unknown one the id is kept: if the order turns out to be paid, its row stays in view for
      // staff to sort out.
      if (action === "paid" && !isUnknown(answer)) {
        setShownUnpaid((known) => known.filter((id) => id !== orderId));
      }
    });

  // The section for payouts vanishes when nothing is left to pay, except while a message is open,
  // since that may hold the undo for the last payment.
  if (isToPay && parcels.length + paidMeanwhile.length === 0 && !message) return null;
  return (
    <section className="grid grid-cols-1 gap-3 lg:gap-2">
      <h2 className="text-base text-console-heading">
        {isToPay
          ? `Sellers in Japan to pay (${parcels.length})`
          : `Japan sellers — parcels to receive (${parcels.length})`}
      </h2>
      <DeskNotice message={message} onClose={() => report(null)} />
      <WhenLoaded of={orders} skeleton={<LoadingQueue />}>
        {parcels.length === 0 && (
          <EmptyState text="No Zem Auction lots from Japan-based sellers on their way." />
        )}
        <QueueRows>
          {[...parcels, ...paidMeanwhile].map((order) => (
            <SellerParcelRow
              key={order.id}
              order={order}
              seller={sellerName(order.sellerId)}
              busy={busy}
              isSaving={busy && saving === order.id}
              isOpenAtFirst={isToPay && parcels.length <= FEW_ROWS}
              {...(canManage && { onMove: move })}
            />
          ))}
        </QueueRows>
      </WhenLoaded>
    </section>
  );
}
