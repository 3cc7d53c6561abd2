import { BUTTON_SECONDARY_CLASS, INPUT_CLASS } from "../../../staff/kit/button-classes";
import { QueueSearch } from "../../../staff/kit/QueueSearch";
import type { ActivityLogEntry } from "../../../staff/live-activity";
import {
  type ActivityFilter,
  actionChoices,
  adminChoices,
  isFiltering,
  NO_FILTER,
} from "./activity-filter";

type ActivityFiltersProps = {
  entries: ActivityLogEntry[];
  filter: ActivityFilter;
  onChange: (filter: ActivityFilter) => void;
};

/** Chooses among the entries that are loaded. */
export function ActivityFilters({ entries, filter, onChange }: ActivityFiltersProps) {
  const set = (name: keyof ActivityFilter) => (value: string) =>
    onChange({ ...filter, [name]: value });
  const day = (name: "from" | "to", label: string) => (
    <input
      type="date"
      aria-label={label}
      value={filter[name]}
      onChange={({ target }) => set(name)(target.value)}
      className={`${INPUT_CLASS} min-w-0`}
    />
  );
  return (
    <div className="flex flex-wrap items-center gap-2">
      <QueueSearch
        q={filter.search}
        onQ={set("search")}
        placeholder="Search summary, admin, entity…"
      />
      <Choice name="Admin" value={filter.admin} onChange={set("admin")}>
        {adminChoices(entries)}
      </Choice>
      <Choice name="Action" value={filter.action} onChange={set("action")}>
        {actionChoices(entries)}
      </Choice>
      <div className="flex min-w-0 grow items-center gap-2 md:grow-0">
        {day("from", "From date")}
        <span className="text-console-muted">to</span>
        {day("to", "To date")}
      </div>
      {isFiltering(filter) && (
        <button
          type="button"
          onClick={() => onChange(NO_FILTER)}
          className={BUTTON_SECONDARY_CLASS}
        >
          Clear
        </button>
      )}
    </div>
  );
}

type ChoiceProps = {
  name: string;
  value: string;
  onChange: (key: string) => void;
  children: (readonly [key: string, label: string])[];
};

const Choice = ({ name, value, onChange, children }: ChoiceProps) => (
  <select
    aria-label={name}
    value={value}
    onChange={({ target }) => onChange(target.value)}
    className={`${INPUT_CLASS} min-w-0 grow basis-40 md:w-auto md:max-w-56 md:grow-0`}
  >
    <option value="all">{name}: All</option>
    {children.map(([key, label]) => (
      <option key={key} value={key}>
        {label}
      </option>
    ))}
  </select>
);
