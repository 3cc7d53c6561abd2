/*
 * Puts together the desk where staff phone Cash on Delivery buyers: tiles, one tab per stage plus
 * a fees tab, a search, and then either call cards or the fee table. The chosen tab and the search
 * text live in useQueueView, and together they tell useCodDesk what to load. Rows of an open stage
 * are filtered again here, with the held rows taken into account, while a finished stage shows the
 * rows of its history. Cards report back through hold and release, and both the cards and the fee
 * table send their results to the one notice above the list.
 */
import { Phone } from "lucide-react";
import { useMemo, useState } from "react";
import { Link } from "react-router";
import { useSellerNames } from "../../../account/live-people";
import { consolePaths } from "../../../base/paths";
import { useNow } from "../../../lib/hooks";
import { COD_MAX_NO_ANSWER } from "../../../order/cod/cod-calls";
import { COD_STAGES, type CodStage, OPEN_COD_STAGES } from "../../../order/cod/cod-checkout";
import { filterCodCheckouts } from "../../../order/cod/cod-list";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { DeskNotice, useDeskMessage } from "../../../staff/kit/DeskNotice";
import { EmptyCard } from "../../../staff/kit/EmptyCard";
import { LoadingQueue } from "../../../staff/kit/QueueRows";
import { QueueSearch } from "../../../staff/kit/QueueSearch";
import { SegmentedTabs } from "../../../staff/kit/SegmentedTabs";
import { useQueueView } from "../../../staff/kit/use-queue";
import { useSectionAccess } from "../../../staff/section-access";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { CodCards } from "./CodCards";
import { CodFeeTable } from "./CodFeeTable";
import { CodTiles } from "./CodTiles";
import { useCodDesk } from "./use-cod-desk";

/**
 * The fees tab is no stage of a checkout, so a lookup in COD_STAGES finds nothing for it. The page
 * uses that to choose between the cards and the fee table.
 */
type Tab = CodStage | "fees";

const TABS: readonly (Tab | "")[] = [...COD_STAGES.map(({ key }) => key), "fees"];

/**
 * Stages left out here fall back to “Nothing here.” in the empty card.
 */
const EMPTY: Partial<Record<CodStage, string>> = {
  to_call: "No Cash on Delivery orders waiting for a call.",
  give_up: "Nothing to cancel.",
};

/** The most urgent stage that has work. */
const openingStage = (
  counts: Pick<Record<CodStage, number>, "give_up" | "to_call" | "retry">,
): CodStage =>
  (["give_up", "to_call", "retry"] as const).find((stage) => counts[stage] > 0) ?? "to_call";

/** Staff call every Cash on Delivery buyer before sellers pack the order. */
export function AdminCodDeskPage() {
  const { canManage, isMaster } = useSectionAccess("marketplace");
  const sellerName = useSellerNames();
  const now = useNow();
  // Null until the calls have loaded without failing. With no give_up, no to_call and three retry
  // checkouts, for example, the page opens on retry. A tab that staff pick goes before this one.
  const [opening, setOpening] = useState<CodStage | null>(null);
  const view = useQueueView({ filters: TABS, first: "" });
  const { filter: picked, held, search } = view;
  const [message, setMessage] = useDeskMessage();

  // The hook below needs a stage before its counts can tell which one is best, so the first load
  // asks for to_call.
  const wanted = picked || opening || "to_call";
  const { checkouts, history, counts, fees, calling, counting } = useCodDesk(
    wanted === "fees" ? null : wanted,
    search,
  );

  // Choose the tab only once, so that it doesn't change while staff work.
  if (!opening && !calling.loading && !calling.failed) setOpening(openingStage(counts));
  // Setting state while rendering makes React render this page again straight away. In the pass
  // that sets the opening stage, this line still sees the old null.
  const tab = picked || opening || "to_call";
  const stage = COD_STAGES.find(({ key }) => key === tab);
  // On the fees tab there is no stage, so this is false there.
  const isFinished = stage !== undefined && !OPEN_COD_STAGES.includes(stage.key);
  // Keeps the same array until an input changes. A new array on each render would defeat the memo
  // on CodCards.
  const open = useMemo(
    () => (tab === "fees" ? [] : filterCodCheckouts(checkouts, tab, search, held)),
    [checkouts, tab, search, held],
  );
  // Finished checkouts come from the history and skip the filter above. Until the history has a
  // value the list is empty, so WhenLoaded below is told that it is still loading whenever
  // isCurrent is false.
  const shown = isFinished ? (history.value?.checkouts ?? []) : open;

  // CodCards is keyed by the tab, so changing tabs mounts new rows and the choice of which row
  // starts open is made again.
  return (
    <AdminFrame title="COD call desk">
      <AdminPageHeader
        title={
          <span className="flex items-center gap-2">
            <Phone size={18} aria-hidden="true" /> COD call desk
          </span>
        }
        subtitle={`Call every Cash on Delivery buyer before the sellers pack. Confirmed → the sellers get the order. No answer ${COD_MAX_NO_ANSWER} times → cancel, and the stock goes back on sale.`}
        actions={
          <Link to={consolePaths.orders} className={BUTTON_SECONDARY_CLASS}>
            Payments & Fulfilment
          </Link>
        }
      />
      <CodTiles
        checkouts={calling.loading ? null : checkouts}
        fees={counting.loading ? null : fees}
        now={now}
      />
      <SegmentedTabs<Tab>
        label="Stage"
        value={tab}
        onChange={(next) => {
          // The notice belongs to work on the tab being left, so it goes away with it.
          view.choose(next);
          setMessage(null);
        }}
        options={[
          ...COD_STAGES.map(({ key, label }) => ({
            key,
            label,
            count: calling.loading ? undefined : counts[key],
          })),
          {
            key: "fees",
            label: "Fees owed by sellers",
            count: counting.loading ? undefined : fees.length,
          },
        ]}
      />
      {stage && (
        <div className="flex flex-wrap items-center gap-2">
          <p className="min-w-0 grow basis-72">{stage.hint}</p>
          <QueueSearch
            label="Search Cash on Delivery orders"
            q={view.q}
            onQ={view.setQ}
            placeholder="Buyer, phone, order no., item"
          />
        </div>
      )}
      <DeskNotice message={message} onClose={() => setMessage(null)} />
      {stage ? (
        <WhenLoaded
          of={isFinished ? [calling, { ...history, loading: !history.isCurrent }] : calling}
          failure="Could not load the orders."
          skeleton={<LoadingQueue />}
          isEmpty={shown.length === 0}
          empty={<EmptyCard text={EMPTY[stage.key] ?? "Nothing here."} />}
        >
          <CodCards
            key={tab}
            shown={shown}
            flags={history.value?.flags}
            sellerName={sellerName}
            now={now}
            canManage={canManage}
            onWork={view.hold}
            onDone={view.release}
            report={setMessage}
          />
        </WhenLoaded>
      ) : (
        <WhenLoaded of={counting} failure="Could not load the fees." skeleton={<LoadingQueue />}>
          <CodFeeTable
            fees={fees}
            sellerName={sellerName}
            isMaster={isMaster}
            report={setMessage}
          />
        </WhenLoaded>
      )}
    </AdminFrame>
  );
}
