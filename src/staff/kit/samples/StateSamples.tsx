/*
 * Shows pills, figures, charts, notices and loading states with fixed values, each above its code
 * text. Nothing here holds state or loads data: the waiting and failed cases are plain objects
 * built from `live`. The status pills are the exception to hand-written content, since they are
 * generated from the shared table of order statuses.
 */
import { Notice } from "../../../widgets/Notice";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { BarChart } from "../BarChart";
import { DetailRow } from "../DetailRow";
import { EmptyState } from "../EmptyState";
import { LoadingRing } from "../LoadingRing";
import { ORDER_STATUS_STYLES, orderStatusStyle } from "../order-status";
import { KindPill, Pill } from "../Pill";
import { ProgressBar } from "../ProgressBar";
import { StatTile } from "../StatTile";
import { Sample } from "./Sample";

/**
 * A finished, successful load with a `retry` that does nothing. Samples spread it and switch on
 * one flag, so each shows a single condition. In the list of two, the first load is fine and the
 * second failed, which shows how one failure affects the whole group.
 */
const live = { loading: false, failed: false, retry: () => {} };

/**
 * A status added to `ORDER_STATUS_STYLES` gets its pill here by itself. Two statuses share the
 * label “Payment pending”, so the key is the status and not the label. In the bar chart the index
 * gives both key and day: the third value, 0, becomes “3 Jun: ৳0” and shows a day without sales,
 * while `below` names just the first and last of the four days. The detail rows add up, 2,300 +
 * 150 = 2,450, so keep the total in step when changing one.
 */
export const StateSamples = () => (
  <>
    <Sample code={"<KindPill kind={order.kind} />"}>
      <div className="flex gap-1.5">
        <KindPill kind="shop" />
        <KindPill kind="proxy" />
        <KindPill kind="auction" />
      </div>
    </Sample>
    <Sample code={"<Pill {...orderStatusStyle(order.status)} />"}>
      <div className="flex flex-wrap gap-1.5">
        {Object.keys(ORDER_STATUS_STYLES).map((status) => (
          <Pill key={status} {...orderStatusStyle(status)} />
        ))}
      </div>
    </Sample>
    <Sample code={'<StatTile label="Profit" value="৳12,400" note="this week" color="#166534" />'}>
      <StatTile label="Profit" value="৳12,400" note="this week" color="#166534" />
    </Sample>
    <Sample code={'<ProgressBar value={sales} max={most} color="#16A34A" />'}>
      <ProgressBar value={64} max={100} color="#16A34A" />
    </Sample>
    <Sample code={'<ProgressBar value={late} max={100} mark={target} color="#DC2626" />'}>
      <ProgressBar value={64} max={100} mark={20} color="#DC2626" />
    </Sample>
    <Sample
      code={
        '<BarChart label="Daily sales" bars={days} color="#16A34A" below={["1 Jun", "4 Jun"]} />'
      }
    >
      <BarChart
        label="Daily sales"
        color="#16A34A"
        bars={[40, 90, 0, 65].map((value, at) => ({
          key: at,
          value,
          text: `${at + 1} Jun: ৳${value}`,
        }))}
        below={["1 Jun", "4 Jun"]}
      />
    </Sample>
    <Sample code={'<DetailRow label="To pay" value="৳2,450" strong />'}>
      <DetailRow label="Goods" value="৳2,300" />
      <DetailRow label="Delivery" value="৳150" />
      <DetailRow label="To pay" value="৳2,450" strong />
    </Sample>
    <Sample code={'<EmptyState text="No order waits." />'}>
      <EmptyState text="No order waits." />
    </Sample>
    <Sample code={'<Notice tone="warning">Two payments wait.</Notice>'}>
      <div className="grid gap-2">
        <Notice tone="warning">Two payments wait.</Notice>
        <Notice tone="success">All payments are confirmed.</Notice>
        <Notice tone="info">Prices change at midnight.</Notice>
        <Notice tone="problem">This payment was counted before.</Notice>
      </div>
    </Sample>
    <Sample code={"<LoadingRing />"}>
      <LoadingRing />
    </Sample>
    <Sample code={"<WhenLoaded of={orders}>…</WhenLoaded>"}>
      <WhenLoaded of={{ ...live, loading: true }}>{null}</WhenLoaded>
    </Sample>
    <Sample code={"<WhenLoaded of={[orders, sellers]}>…</WhenLoaded>"}>
      <WhenLoaded of={[live, { ...live, failed: true }]}>{null}</WhenLoaded>
    </Sample>
  </>
);
