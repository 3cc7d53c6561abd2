import { INPUT_CLASS } from "../../../staff/kit/button-classes";
import { Choice } from "../../../staff/kit/Choice";
import { SERVICE_CHOICES } from "../service-choices";
import { DATE_RANGES, type Filters, SOURCES } from "./order-filters";

type OrderFiltersProps = { filters: Filters; onChange: (changes: Partial<Filters>) => void };

export const OrderFilters = ({ filters, onChange }: OrderFiltersProps) => (
  <div className="grid grid-cols-2 gap-2 max-sm:[&>:last-child]:col-span-full sm:grid-cols-3 lg:grid-cols-[minmax(0,3fr)_repeat(3,minmax(0,1fr))]">
    <input
      type="search"
      aria-label="Search orders"
      placeholder="Search #order number, item, buyer name, phone or coupon…"
      value={filters.q}
      onChange={({ target }) => onChange({ q: target.value })}
      className={`${INPUT_CLASS} max-lg:col-span-full`}
    />
    <Choice
      label="Service"
      value={filters.kind}
      options={SERVICE_CHOICES}
      onChange={(kind) => onChange({ kind })}
    />
    <Choice
      label="Where the order came from"
      value={filters.channel}
      options={SOURCES}
      onChange={(channel) => onChange({ channel })}
    />
    <Choice
      label="Date range"
      value={filters.days}
      options={DATE_RANGES}
      onChange={(days) => onChange({ days })}
    />
  </div>
);
