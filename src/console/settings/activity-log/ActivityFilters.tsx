/*
 * Draws the controls that narrow the activity log and reports each change to the parent. It keeps
 * no state: a control builds a complete new filter, hands it to onChange, and shows the new value
 * once the parent passes it back. The admin and action choices are computed from the entries, so
 * they offer what the loaded log contains.
 */
import { Button } from "../../../staff/kit/Button";
import { QueueSearch } from "../../../staff/kit/QueueSearch";
import type { ActivityLogEntry } from "../../../staff/live-activity";
import { Select } from "../../../widgets/Select";
import { TextField } from "../../../widgets/TextField";
import {
  type ActivityFilter,
  actionChoices,
  adminChoices,
  isFiltering,
  NO_FILTER,
} from "./activity-filter";

type ActivityFiltersProps = {
  /**
   * Pass the unfiltered entries. With a filtered list, picking one admin would remove the other
   * admins from the select.
   */
  entries: ActivityLogEntry[];
  filter: ActivityFilter;
  onChange: (filter: ActivityFilter) => void;
};

/** Filters the loaded entries. */
export function ActivityFilters({ entries, filter, onChange }: ActivityFiltersProps) {
  // Takes the field first and the value later, so set("admin") is itself a change handler. Calling
  // it with "haruka" replaces admin and copies the other fields unchanged.
  const set = (name: keyof ActivityFilter) => (value: string) =>
    onChange({ ...filter, [name]: value });
  const day = (name: "from" | "to", label: string) => (
    <TextField
      type="date"
      aria-label={label}
      value={filter[name]}
      onChange={(text) => set(name)(text)}
      className="min-w-0 flex-1"
    />
  );
  return (
    <div className="flex flex-wrap items-center gap-2">
      <QueueSearch
        q={filter.search}
        onQ={set("search")}
        placeholder="Search summary, admin, entity…"
      />
      <div className="flex min-w-0 grow gap-2 md:max-w-md">
        <Select
          className="min-w-0 flex-1"
          aria-label="Admin"
          value={filter.admin}
          onChange={set("admin")}
          options={[["all", "Admin: All"], ...adminChoices(entries)]}
        />
        <Select
          className="min-w-0 flex-1"
          aria-label="Action"
          value={filter.action}
          onChange={set("action")}
          options={[["all", "Action: All"], ...actionChoices(entries)]}
        />
      </div>
      <div className="flex min-w-0 grow items-center gap-2 md:grow-0">
        {day("from", "From date")}
        <span className="shrink-0 text-console-muted">to</span>
        {day("to", "To date")}
      </div>
      {isFiltering(filter) && <Button onClick={() => onChange(NO_FILTER)}>Clear</Button>}
    </div>
  );
}
