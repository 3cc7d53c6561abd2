/*
 * Shows staff the withdrawals in three tabs, with sums above them and a card for each.
 * `useWithdrawals` supplies the rows, and the tabs, tiles and list are all derived from them on
 * each render. The cards do the work and call back: they hold their row while a form is open,
 * release it afterwards, reload the rows and report a message. Until `rows` is there, figures show
 * "…", so that a zero means a real zero.
 */
import type { DeskWithdrawal } from "../../../account/operations";
import { sitePaths } from "../../../base/paths";
import { useNow } from "../../../lib/hooks";
import { formatTakaRounded as taka } from "../../../lib/money";
import { sumOf } from "../../../lib/numbers";
import { DAY_MS } from "../../../lib/time";
import { counted } from "../../../lib/words";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { ActionLink } from "../../../staff/kit/ActionLink";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { CardList } from "../../../staff/kit/CardList";
import { DeskNotice, useDeskMessage } from "../../../staff/kit/DeskNotice";
import { EmptyCard } from "../../../staff/kit/EmptyCard";
import { SegmentedTabs } from "../../../staff/kit/SegmentedTabs";
import { STAT_LINE_CLASS, StatTile } from "../../../staff/kit/StatTile";
import { useQueueView } from "../../../staff/kit/use-queue";
import { useSectionAccess } from "../../../staff/section-access";
import { Spinner } from "../../../widgets/BusyButton";
import { Problem } from "../../../widgets/FormError";
import { useWithdrawals } from "./use-withdrawals";
import { WithdrawalCard } from "./WithdrawalCard";

/**
 * "closed" stands for several statuses; the other two are statuses themselves.
 */
type Tab = "requested" | "paid" | "closed";

const TAB_LABELS: Record<Tab, string> = {
  requested: "To send",
  paid: "Sent",
  closed: "Rejected / cancelled",
};

/**
 * The order of the keys in `TAB_LABELS` is the order of the tabs.
 */
const TABS = Object.keys(TAB_LABELS) as Tab[];

/**
 * Whatever is neither requested nor paid counts as closed, so a row can't fall out of all tabs.
 */
const tabOf = ({ status }: DeskWithdrawal): Tab =>
  status === "requested" || status === "paid" ? status : "closed";

const amountOf = (withdrawals: readonly DeskWithdrawal[]): number =>
  sumOf(withdrawals, ({ amountBdt }) => amountBdt);

/** Staff pay out money that customers withdraw from their wallets. */
export function AdminWalletPage() {
  // Without this right the page still lists everything; a note explains it and the cards are told
  // through `canManage`.
  const { canManage } = useSectionAccess("marketplace");
  const { rows, problem, load } = useWithdrawals();
  // Keeps the chosen tab and the ids of rows that staff are working on.
  const view = useQueueView({ filters: TABS, first: "requested" });
  const [message, report] = useDeskMessage();
  const now = useNow();

  const inTab = (tab: Tab) => (rows ?? []).filter((row) => tabOf(row) === tab);
  // These follow the status alone. A cancelled withdrawal whose money is held is listed under "To
  // send", but counts as closed in the tiles and tab counts.
  const [toSend, sent, closed] = [inTab("requested"), inTab("paid"), inTab("closed")];
  // Goes by the time of sending, not of the request. One sent exactly 30 days ago is no longer
  // included.
  const lately = sent.filter(({ doneAtMs }) => now - doneAtMs < 30 * DAY_MS);
  // Staff may just have sent the money of a cancelled one, and say so here.
  const isShown = (row: DeskWithdrawal) =>
    tabOf(row) === view.filter || (view.filter === "requested" && row.heldUntilMs > now);
  // A held row stays even when its status moves it to another tab. Otherwise a form with a typed
  // TrxID would vanish as soon as the customer cancels. `filter` returns a new array, so the
  // sorting below leaves `rows` as it is.
  const shown = (rows ?? []).filter((row) => isShown(row) || view.held.has(row.id));
  // Longest waiting first.
  if (view.filter === "requested") shown.sort((a, b) => a.createdAtMs - b.createdAtMs);

  // The spinner needs neither rows nor a problem, and the empty card needs loaded rows, so a
  // failed load doesn't read as "Nothing to send". The list is keyed by the tab: changing tabs
  // mounts new cards, and what they hold in plain state starts afresh. Each card gets `load` as
  // `reload`, to fetch the rows again after a change.
  return (
    <AdminFrame title="Zem Wallet">
      <AdminPageHeader
        title="Zem Wallet withdrawals"
        subtitle="Customers asking to send their Zem Money to bKash, Nagad, Rocket or bank. Send the money, then mark it sent with the TrxID. Oldest first."
        actions={
          <>
            <ActionLink to={sitePaths.walletLanding}>Landing page</ActionLink>
            <ActionButton onClick={load}>Refresh</ActionButton>
          </>
        }
      />
      <div className={STAT_LINE_CLASS}>
        <StatTile
          label="Waiting to send"
          value={rows ? taka(amountOf(toSend)) : "…"}
          note={rows && counted(toSend.length, "request")}
          {...(toSend.length > 0 && { color: "#B45309" })}
        />
        <StatTile label="Sent, last 30 days" value={rows ? taka(amountOf(lately)) : "…"} />
        <StatTile label="Rejected / cancelled" value={rows ? closed.length : "…"} />
      </div>
      <SegmentedTabs
        label="Withdrawals"
        value={view.filter}
        onChange={view.choose}
        options={TABS.map((key) => ({
          key,
          label: TAB_LABELS[key],
          ...(rows && { count: inTab(key).length }),
        }))}
      />
      {!canManage && (
        <p className="text-console-muted">
          You may look at withdrawals. Sending and rejecting them is for staff who manage the
          marketplace.
        </p>
      )}
      <DeskNotice message={message} onClose={() => report(null)} />
      <Problem text={problem} />
      {!rows && !problem && (
        <AdminCard>
          <p role="status" className="flex items-center gap-2">
            <Spinner /> Loading…
          </p>
        </AdminCard>
      )}
      {rows && shown.length === 0 && (
        <EmptyCard
          text={
            view.filter === "requested"
              ? "Nothing to send. New requests show here and as an alert."
              : "Nothing here yet."
          }
        />
      )}
      <CardList
        key={view.filter}
        rows={shown}
        rowKey={({ id }) => id}
        card={(withdrawal, isFirst) => (
          <WithdrawalCard
            isFirst={isFirst}
            now={now}
            withdrawal={withdrawal}
            canManage={canManage}
            report={report}
            onWork={view.hold}
            onDone={view.release}
            reload={load}
          />
        )}
      />
    </AdminFrame>
  );
}
