/*
 * Shows the customer list with its counts, search, tabs and export, and a drawer for one customer.
 * Tab and search text feed the list request, whose answer supplies the tiles, the tab counts, the
 * table and the win-back candidates. The key of the opened customer drives a second request for
 * that customer's orders, and the drawer's summary is computed from those orders rather than taken
 * from the list. The time of the latest win-back mark is also part of the list request, which ties
 * the list to the marks.
 */
import { useAddressChoices, useAddressText } from "../../../base/address-choices";
import { useNow } from "../../../lib/hooks";
import { roundHalfUp } from "../../../lib/money";
import { useOrderAnswer } from "../../../order/use-order-answer";
import { callOperation } from "../../../platform/operations";
import {
  CUSTOMER_TABS,
  type CustomerCounts,
  type CustomerTab,
} from "../../../staff/customers/customer-list";
import { summarizeCustomers } from "../../../staff/customers/customer-summary";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { EXPORT, ExportButton } from "../../../staff/kit/ExportButton";
import { LoadingQueue } from "../../../staff/kit/QueueRows";
import { QueueSearch } from "../../../staff/kit/QueueSearch";
import { SegmentedTabs } from "../../../staff/kit/SegmentedTabs";
import { STAT_LINE_CLASS, StatTile } from "../../../staff/kit/StatTile";
import { useSectionAccess } from "../../../staff/section-access";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { CustomerDrawer } from "./CustomerDrawer";
import { CustomerTable, MOST_SHOWN } from "./CustomerTable";
import { useLatestWinback } from "./live-winback";
import { PhoneLookup } from "./PhoneLookup";
import { SEGMENT_STYLES } from "./segments";
import { WinbackList } from "./WinbackList";

/**
 * The segment names come from SEGMENT_STYLES, so tabs and pills use the same words. A tab added to
 * CustomerTab must get a label here to compile.
 */
const TAB_LABELS: Record<CustomerTab, string> = {
  all: "All",
  vip: SEGMENT_STYLES.vip.label,
  repeat: SEGMENT_STYLES.repeat.label,
  new: SEGMENT_STYLES.new.label,
  risky: SEGMENT_STYLES.risky.label,
  winback: "Win back",
};

/** Everybody who has placed an order. */
export function AdminCustomersPage() {
  const { canManage } = useSectionAccess("marketplace");
  // The time goes into the list request. The rest is the loading state of the marks, which holds
  // back the win-back tab alone.
  const { markedAtMs, ...markState } = useLatestWinback();
  const now = useNow();
  const [{ tab, q }, choose] = useAddressChoices(
    { tab: "all" as CustomerTab, q: "" },
    { tab: CUSTOMER_TABS },
  );
  // An empty key means that no drawer is open, and closing the drawer sets it back to empty.
  const [openKey, setOpenKey] = useAddressText("c");
  // A new mark changes markedAtMs and with it the request, so a customer who was just messaged can
  // move out of the due group. The count is the same constant that CustomerTable compares with to
  // tell whether its list is full.
  const list = useOrderAnswer("listCustomers", { tab, q, count: MOST_SHOWN, markedAtMs });
  const chosen = useOrderAnswer("ordersOfCustomer", openKey ? { key: openKey } : null);
  // Orders count only while the answer is current. Otherwise the list is empty, so a previous
  // customer's orders are not shown under a newly chosen key.
  const orders = (chosen.isCurrent && chosen.value) || [];
  // The orders belong to one customer, so the first summary is the one wanted. With no orders it
  // is undefined and no drawer is drawn, which also covers the time while they load.
  const [open] = summarizeCustomers(orders);

  // The export sends the tab and search text but no count, so it doesn't ask for the table's
  // limit. It is disabled until the list has at least one customer.
  return (
    <AdminFrame title="Customers">
      <AdminPageHeader
        title="Customers"
        subtitle="Everyone who has placed an order, with what they spent and when they last bought. Use it to thank VIPs, chase unpaid orders and spot risky buyers."
        actions={
          <ExportButton
            fileName="zemora-customers.csv"
            disabled={!list.value?.customers.length}
            load={() => callOperation("listCustomersAsCsv", { tab, q }, EXPORT)}
          >
            Export CSV
          </ExportButton>
        }
      />
      <PhoneLookup />
      <WhenLoaded of={list} failure="Could not load orders." skeleton={<LoadingQueue />}>
        {list.value && (
          <>
            <CustomerTiles counts={list.value.counts} />
            <div className="grid grid-cols-1 gap-3 lg:grid-cols-[20rem_minmax(0,1fr)] lg:gap-2">
              <QueueSearch
                label="Search customers"
                placeholder="Search name or phone…"
                q={q}
                onQ={(text) => choose({ q: text })}
              />
              <SegmentedTabs
                label="Customers"
                value={tab}
                onChange={(next) => choose({ tab: next })}
                options={CUSTOMER_TABS.map((key) => ({
                  key,
                  label: TAB_LABELS[key],
                  count: list.value?.counts[key],
                }))}
              />
            </div>
            {tab === "winback" ? (
              <WhenLoaded of={markState} failure="Could not load who has been messaged already.">
                <WinbackList customers={list.value.winback} now={now} canMark={canManage} />
              </WhenLoaded>
            ) : (
              <CustomerTable customers={list.value.customers} now={now} onOpen={setOpenKey} />
            )}
          </>
        )}
      </WhenLoaded>
      {open && (
        <CustomerDrawer customer={open} orders={orders} now={now} onClose={() => setOpenKey("")} />
      )}
    </AdminFrame>
  );
}

function CustomerTiles({ counts }: { counts: CustomerCounts }) {
  // The share is taken of all customers, not just the paying ones. With 3 returning out of 8 it is
  // 37.5, shown as 38%. The check for zero avoids 0 / 0, which would print "NaN%" when there are
  // no customers yet.
  const percent = counts.all > 0 ? roundHalfUp((counts.back / counts.all) * 100) : 0;
  return (
    <div className={STAT_LINE_CLASS}>
      <StatTile label="Customers" value={counts.all} note="Bought or tried to buy" />
      <StatTile label="Paying customers" value={counts.paying} />
      <StatTile
        label="Repeat rate"
        value={`${percent}%`}
        note="2+ paid orders"
        color={SEGMENT_STYLES.repeat.color}
      />
      <StatTile
        label="VIP"
        value={counts.vip}
        note="5+ orders or ৳50,000+"
        color={SEGMENT_STYLES.vip.color}
      />
    </div>
  );
}
