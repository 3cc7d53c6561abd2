import { useDeferredValue, useMemo } from "react";
import { useAddressChoices, useAddressText } from "../../../base/address-choices";
import { useNow } from "../../../lib/hooks";
import { roundHalfUp } from "../../../lib/money";
import { useStaffOrders } from "../../../order/staff-orders";
import {
  CUSTOMER_TABS,
  type CustomerTab,
  countSegment,
  customerSearch,
} from "../../../staff/customers/customer-list";
import {
  type CustomerSummary,
  summarizeCustomers,
} from "../../../staff/customers/customer-summary";
import { customersCsv } from "../../../staff/customers/customers-csv";
import { findWinbackCustomers } from "../../../staff/customers/winback";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { CsvButton } from "../../../staff/kit/CsvButton";
import { LoadingQueue } from "../../../staff/kit/QueueRows";
import { QueueSearch } from "../../../staff/kit/QueueSearch";
import { SegmentedTabs } from "../../../staff/kit/SegmentedTabs";
import { StatTile } from "../../../staff/kit/StatTile";
import { useSectionAccess } from "../../../staff/section-access";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { OlderOrdersNotice } from "../../orders/rules/OlderOrdersNotice";
import { CustomerDrawer } from "./CustomerDrawer";
import { CustomerTable } from "./CustomerTable";
import { useWinbackMarks } from "./live-winback";
import { PhoneLookup } from "./PhoneLookup";
import { SEGMENT_STYLES } from "./segments";
import { WinbackList } from "./WinbackList";

const SEGMENTS = ["vip", "repeat", "new", "risky"] as const;

/** Everybody who has placed an order. */
export function AdminCustomersPage() {
  const { canManage } = useSectionAccess("marketplace");
  const { whole, ...orders } = useStaffOrders();
  const { marks, ...markState } = useWinbackMarks();
  const now = useNow();
  const [{ tab, q }, choose] = useAddressChoices(
    { tab: "all" as CustomerTab, q: "" },
    { tab: CUSTOMER_TABS },
  );
  const [openKey, setOpenKey] = useAddressText("c");

  const customers = useMemo(() => summarizeCustomers(orders.rows), [orders.rows]);
  const winback = useMemo(
    () => findWinbackCustomers(orders.rows, marks, now),
    [orders.rows, marks, now],
  );
  // Typing stays fast; the list follows a moment later.
  const matches = customerSearch(useDeferredValue(q));
  const shown = customers.filter(
    (customer) => (tab === "all" || customer.segment === tab) && matches(customer),
  );
  const open = customers.find(({ key }) => key === openKey);

  return (
    <AdminFrame title="Customers">
      <AdminPageHeader
        title="Customers"
        subtitle="Everyone who has placed an order, with what they spent and when they last bought. Use it to thank VIPs, chase unpaid orders and spot risky buyers."
        actions={
          <>
            <OlderOrdersNotice whole={whole} />
            <CsvButton
              file="zemora-customers.csv"
              csv={() => customersCsv(shown)}
              disabled={!orders.isWhole || shown.length === 0}
            >
              Export CSV
            </CsvButton>
          </>
        }
      />
      <PhoneLookup />
      <WhenLoaded of={orders} failure="Could not load orders." skeleton={<LoadingQueue />}>
        <CustomerTiles customers={customers} />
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
          options={[
            { key: "all", label: "All", count: customers.length },
            ...SEGMENTS.map((key) => ({
              key,
              label: SEGMENT_STYLES[key].label,
              count: countSegment(customers, key),
            })),
            {
              key: "winback",
              label: "Win back",
              count:
                markState.loading || markState.failed
                  ? undefined
                  : winback.filter(({ due }) => due).length,
            },
          ]}
        />
        {tab === "winback" ? (
          <WhenLoaded of={markState} failure="Could not load who has been messaged already.">
            <WinbackList customers={winback.filter(matches)} now={now} canMark={canManage} />
          </WhenLoaded>
        ) : (
          <CustomerTable customers={shown} now={now} onOpen={setOpenKey} />
        )}
      </WhenLoaded>
      {open && (
        <CustomerDrawer
          customer={open}
          orders={orders.rows}
          now={now}
          onClose={() => setOpenKey("")}
        />
      )}
    </AdminFrame>
  );
}

function CustomerTiles({ customers }: { customers: readonly CustomerSummary[] }) {
  const paying = customers.filter(({ paidOrders }) => paidOrders > 0).length;
  const back = customers.filter(({ paidOrders }) => paidOrders >= 2).length;
  const percent = customers.length > 0 ? roundHalfUp((back / customers.length) * 100) : 0;
  return (
    <div className="grid grid-cols-2 gap-2 lg:grid-cols-4">
      <StatTile label="Customers" value={customers.length} note="Bought or tried to buy" />
      <StatTile label="Paying customers" value={paying} />
      <StatTile
        label="Repeat rate"
        value={`${percent}%`}
        note="2+ paid orders"
        color={SEGMENT_STYLES.repeat.color}
      />
      <StatTile
        label="VIP"
        value={countSegment(customers, "vip")}
        note="5+ orders or ৳50,000+"
        color={SEGMENT_STYLES.vip.color}
      />
    </div>
  );
}
