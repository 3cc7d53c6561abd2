import { useEffect, useMemo, useState } from "react";
import { useBusy } from "../../../lib/hooks";
import { isUnknown } from "../../../lib/result";
import type { Sentence } from "../../../lib/sentence";
import { oldestFirst } from "../../../lib/time";
import { isOwedYen } from "../../../order/seller-money";
import { useOpenOrders } from "../../../order/staff-orders";
import { callOperation } from "../../../platform/operations";
import { EmptyState } from "../../../staff/kit/EmptyState";
import { LoadingQueue, QueueRows } from "../../../staff/kit/QueueRows";
import { useSectionAccess } from "../../../staff/section-access";
import { Problem } from "../../../widgets/FormError";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { SellerParcelRow } from "./SellerParcelRow";

type JapanSellerParcelsProps = { onCount: (count: number) => void };

/** Lots that Japanese sellers send to the office in Japan, until the seller is paid. */
export function JapanSellerParcels({ onCount }: JapanSellerParcelsProps) {
  const { canManage } = useSectionAccess("marketplace");
  const orders = useOpenOrders();
  const parcels = useMemo(() => orders.rows.filter(isOwedYen).sort(oldestFirst), [orders.rows]);
  const { busy, run } = useBusy();
  const [saving, setSaving] = useState("");
  const [problem, setProblem] = useState<Sentence>("");
  /** Tells a second payment from a request that is sent again. */
  const [requestId] = useState(() => crypto.randomUUID());
  /** Shown as unpaid on this page. Whoever has sent the money has to see that a colleague did, too. */
  const [shownUnpaid, setShownUnpaid] = useState<readonly string[]>([]);
  const paidMeanwhile = orders.rows.filter(
    ({ id, japanSale }) =>
      japanSale?.payout === "paid" && shownUnpaid.includes(id) && !(busy && saving === id),
  );
  useEffect(() => {
    const checked = parcels.filter(({ japanSale }) => japanSale?.payout === "checked");
    setShownUnpaid((known) => [...new Set([...known, ...checked.map(({ id }) => id)])]);
  }, [parcels]);

  const count = orders.loading ? null : parcels.length;
  useEffect(() => {
    if (count !== null) onCount(count);
  }, [count, onCount]);

  const move = (orderId: string, action: "checked" | "paid") =>
    run(async () => {
      setSaving(orderId);
      setProblem("");
      const request = action === "paid" ? { orderId, action, requestId } : { orderId, action };
      const answer = await callOperation("japanSellerParcel", request, {
        fallback: "Couldn't save.",
        isRepeatable: true,
      });
      if (!answer.ok) setProblem(answer.reason);
      if (action === "paid" && !isUnknown(answer)) {
        setShownUnpaid((known) => known.filter((id) => id !== orderId));
      }
    });

  return (
    <section className="grid grid-cols-1 gap-3">
      <h2 className="text-base text-console-heading">
        Japan sellers — parcels to receive ({parcels.length})
      </h2>
      <WhenLoaded of={orders} skeleton={<LoadingQueue />}>
        {parcels.length === 0 && (
          <EmptyState text="No Zem Auction lots from Japan-based sellers on their way." />
        )}
        <QueueRows>
          {[...parcels, ...paidMeanwhile].map((order) => (
            <SellerParcelRow
              key={order.id}
              order={order}
              busy={busy}
              isSaving={busy && saving === order.id}
              {...(canManage && { onMove: move })}
            />
          ))}
        </QueueRows>
      </WhenLoaded>
      <Problem text={problem} />
    </section>
  );
}
