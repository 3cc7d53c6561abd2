/*
 * Lays out the search box and the three selects that narrow the order list. It keeps no state:
 * values come in through filters, and changes go straight out to the owner.
 */
import { QueueSearch } from "../../../staff/kit/QueueSearch";
import { DATE_RANGES, type Filters, ORDER_SOURCES } from "../../../staff/orders/order-filters";
import { SERVICE_CHOICES } from "../../../staff/orders/service-choices";
import { Select } from "../../../widgets/Select";

/**
 * Each control reports only its own field, such as { days } or { q }, so the receiver must merge
 * the change into the current filters; replacing them with it would lose the rest.
 */
type OrderFiltersProps = { filters: Filters; onChange: (changes: Partial<Filters>) => void };

export const OrderFilters = ({ filters, onChange }: OrderFiltersProps) => (
  <div className="grid grid-cols-2 gap-2 max-sm:[&>:last-child]:col-span-full sm:grid-cols-3 lg:grid-cols-[minmax(0,3fr)_repeat(3,minmax(0,1fr))]">
    <div className="max-lg:col-span-full">
      <QueueSearch
        label="Search orders"
        q={filters.q}
        onQ={(q) => onChange({ q })}
        placeholder="Search #order number, item, buyer name, phone or coupon…"
      />
    </div>
    <Select
      aria-label="Service"
      value={filters.kind}
      options={SERVICE_CHOICES}
      onChange={(kind) => onChange({ kind })}
    />
    <Select
      aria-label="Where the order came from"
      value={filters.channel}
      options={ORDER_SOURCES}
      onChange={(channel) => onChange({ channel })}
    />
    <Select
      aria-label="Date range"
      value={filters.days}
      options={DATE_RANGES}
      onChange={(days) => onChange({ days })}
    />
  </div>
);
