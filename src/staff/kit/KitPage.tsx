import { type ReactNode, useState } from "react";
import { HOUR_MS } from "../../lib/time";
import { Field } from "../../widgets/Field";
import { Notice } from "../../widgets/Notice";
import { NumberField } from "../../widgets/NumberField";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { ActionButton } from "./ActionButton";
import { AdminCard } from "./AdminCard";
import { BUTTON_SECONDARY_CLASS, INPUT_CLASS } from "./button-classes";
import { DetailRow } from "./DetailRow";
import { EmptyState } from "./EmptyState";
import { ExamplePage } from "./ExamplePage";
import exampleSource from "./ExamplePage.tsx?raw";
import { FigureInput } from "./FigureInput";
import { FilterTiles } from "./FilterTiles";
import { FormText } from "./FormText";
import { LateBadge } from "./LateBadge";
import { LoadingRing } from "./LoadingRing";
import { ORDER_STATUS_STYLES, orderStatusStyle } from "./order-status";
import { KindPill, Pill } from "./Pill";
import { ProgressBar } from "./ProgressBar";
import { QueueToolbar } from "./QueueToolbar";
import { SegmentedTabs } from "./SegmentedTabs";
import { StatTile } from "./StatTile";
import { useQueueView } from "./use-queue";

/** A piece above the line that draws it. */
function Sample({ code, children }: { code: string; children: ReactNode }) {
  return (
    <AdminCard className="min-w-0 p-4">
      {children}
      <code className="mt-3 block whitespace-pre-wrap text-console-muted text-xs">{code}</code>
    </AdminCard>
  );
}

const live = { loading: false, failed: false, retry: () => {} };
const work = () => new Promise((resolve) => setTimeout(resolve, 1_500));

/** Everything that a page of the staff console is made of. Only for development. */
export function KitPage() {
  const [tab, setTab] = useState("all");
  const view = useQueueView<string>("all");
  const [courier, setCourier] = useState("Pathao");
  const [grams, setGrams] = useState<number | null>(480);
  return (
    <main className="min-h-dvh bg-alt">
      <div className="mx-auto max-w-content space-y-8 px-4 py-6 md:px-6">
        <ExamplePage />

        <details className="rounded-2xl border border-line bg-white">
          <summary className="min-h-11 px-4 py-3 font-semibold text-sm">
            How the page above is written
          </summary>
          <pre className="overflow-x-auto border-line border-t p-4 text-xs">{exampleSource}</pre>
        </details>

        <div className="grid gap-3 md:grid-cols-2 xl:grid-cols-3">
          <Sample code={"<ActionButton primary onClick={save}>Save</ActionButton>"}>
            <div className="flex flex-wrap gap-2">
              <ActionButton primary onClick={work}>
                Save
              </ActionButton>
              <ActionButton onClick={work} busyText="Sending…">
                Send
              </ActionButton>
              <ActionButton disabled onClick={work}>
                Not now
              </ActionButton>
              <a href="#top" className={BUTTON_SECONDARY_CLASS}>
                Open orders
              </a>
            </div>
          </Sample>
          <Sample code={"<SegmentedTabs value={tab} onChange={setTab} options={…} />"}>
            <SegmentedTabs
              value={tab}
              onChange={setTab}
              options={[
                { key: "all", label: "All", count: 128 },
                { key: "vip", label: "VIP", count: 0 },
                { key: "new", label: "New" },
                { key: "risky", label: "Risky", count: 7 },
                { key: "winback", label: "Win back", count: 31 },
              ]}
            />
          </Sample>
          <Sample code={"<FilterTiles tiles={…} loading={…} value={tab} onChoose={setTab} />"}>
            <FilterTiles
              tiles={[
                { key: "new", label: "New — call now", count: 3, late: 1, tone: "#B91C1C" },
                { key: "all", label: "All", count: 12, tone: "#166534" },
              ]}
              loading={false}
              value={tab}
              onChoose={setTab}
            />
          </Sample>
          <Sample code={"<QueueToolbar view={useQueueView(…)} sorts={…} tabs={…} … />"}>
            <QueueToolbar
              view={view}
              placeholder="Name or phone"
              sort="newest"
              onSort={() => {}}
              sorts={[{ key: "newest", label: "Newest first" }]}
              tabs={[
                { key: "all", label: "All", count: 12 },
                { key: "new", label: "New", count: 3 },
              ]}
            />
          </Sample>
          <Sample code={"<LateBadge since={request.createdAt} nowMs={now} />"}>
            <LateBadge since={Date.now() - 7 * HOUR_MS} />{" "}
            <LateBadge since={Date.now() - 50 * HOUR_MS} />
          </Sample>
          <Sample code={'<FigureInput accept="signed" value={amount} onChange={setAmount} … />'}>
            <FigureInput
              aria-label="Amount"
              accept="signed"
              value={grams}
              onChange={setGrams}
              className={INPUT_CLASS}
            />
          </Sample>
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
          <Sample
            code={'<StatTile label="Profit" value="৳12,400" note="this week" color="#166534" />'}
          >
            <StatTile label="Profit" value="৳12,400" note="this week" color="#166534" />
          </Sample>
          <Sample code={'<ProgressBar value={sales} max={most} color="#16A34A" />'}>
            <ProgressBar value={64} max={100} color="#16A34A" />
          </Sample>
          <Sample code={'<DetailRow label="To pay" value="৳2,450" strong />'}>
            <DetailRow label="Goods" value="৳2,300" />
            <DetailRow label="Delivery" value="৳150" />
            <DetailRow label="To pay" value="৳2,450" strong />
          </Sample>
          <Sample
            code={
              '<Field label="Courier">\n  {(ties) => <input {...ties} className={INPUT_CLASS} />}\n</Field>'
            }
          >
            <Field label="Courier">
              {(ties) => <input {...ties} className={INPUT_CLASS} placeholder="Pathao" />}
            </Field>
          </Sample>
          <Sample
            code={
              '<Field label="Weight in grams">\n  {(ties) => <NumberField {...ties} value={grams} onChange={setGrams} className={INPUT_CLASS} />}\n</Field>'
            }
          >
            <Field label="Weight in grams" error={grams === null && "Enter a whole number."}>
              {(ties) => (
                <NumberField {...ties} value={grams} onChange={setGrams} className={INPUT_CLASS} />
              )}
            </Field>
          </Sample>
          <Sample code={'<FormText label="Courier" value={courier} onChange={setCourier} />'}>
            <FormText label="Courier" value={courier} onChange={setCourier} />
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
        </div>
      </div>
    </main>
  );
}
