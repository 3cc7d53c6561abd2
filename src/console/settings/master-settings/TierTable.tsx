/*
 * Edits one of three price lists in the proxy settings, where each row has an upper limit and a
 * delivery price. It keeps no rows itself: each change, removal or addition builds a new list and
 * gives all of it to setPrice, and the edited prices come back as the next rows. Rows are shown in
 * their stored order, and a new one goes last. The only row left can't be removed.
 */
import { X } from "lucide-react";
import { ignoreDoubleTaps } from "../../../lib/ignore-double-taps";
import type { PriceTier, WeightBand } from "../../../pricing/master-pricing";
import { Button } from "../../../staff/kit/Button";
import { SettingNumber } from "./SettingNumber";
import { ChangedPill } from "./SettingRow";
import type { SettingsForm } from "./use-settings-form";

/**
 * `name` picks the list and `size` the field of its rows that holds the limit. The two must match,
 * because a field that the rows don't have would show every limit as 0.
 */
type TierList = {
  name: "weightBands" | "valueTiers" | "cameraTiers";
  size: "maxKg" | "maxJpy";
  title: string;
  /** Heading of the limits, such as "Up to". */
  head: string;
  before?: string;
  after?: string;
  note?: string;
};

/**
 * Covers the rows of all three lists: the limit is in either maxKg or maxJpy, so both are optional
 * here.
 */
type Row = Partial<WeightBand & PriceTier> & { bdt: number };

/**
 * Taka added to the last row's price to suggest one for a new row.
 */
const MORE_BDT = 500;

const ROW_CLASS =
  "grid grid-cols-[minmax(0,8rem)_minmax(0,7.5rem)_auto] items-center justify-start gap-x-2";

/** Delivery prices by weight or item price. */
export function TierTable({ form, list }: { form: SettingsForm; list: TierList }) {
  const { name, size, title, head, before, after, note } = list;
  const path = `proxy.${name}`;
  const rows: readonly Row[] = form.edited.pricing.proxy[name];
  const set = (next: Row[]) => form.setPrice(path, next);
  // Finds the row by identity, so `row` must be an object from the current `rows`; a copy would
  // match nothing and the change would be lost.
  const change = (row: Row, changes: Partial<Row>) =>
    set(rows.map((other) => (other === row ? { ...row, ...changes } : other)));
  const add = () => {
    const last = rows.at(-1);
    // A new row doubles the last limit: after one with limit 5 and price 1000 comes one with 10
    // and 1500. If there is no row, or its limit is 0 or NaN, the new limit is 1.
    const limit = (last?.[size] ?? 0) * 2 || 1;
    set([...rows, { [size]: limit, bdt: (last?.bdt ?? 0) + MORE_BDT }]);
  };
  return (
    <section className="border-line border-t py-3">
      <h3 className="mb-2 font-semibold text-console-heading">
        {title} {form.isChanged(`pricing.${path}`) && <ChangedPill />}
      </h3>
      <p aria-hidden="true" className={`${ROW_CLASS} mb-1 text-console-muted text-xs`}>
        <span>{head}</span>
        <span>Delivery price</span>
      </p>
      <ul ref={ignoreDoubleTaps} className="grid grid-cols-1 gap-2">
        {rows.map((row, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: rows have no id, and their fields no state.
          <li key={at} className={ROW_CLASS}>
            <SettingNumber
              label={`${head} row ${at + 1}`}
              before={before}
              after={after}
              value={row[size] ?? 0}
              onChange={(limit) => change(row, { [size]: limit ?? 0 })}
            />
            <SettingNumber
              label={`Delivery price row ${at + 1}`}
              before="৳"
              value={row.bdt}
              onChange={(bdt) => change(row, { bdt: bdt ?? 0 })}
            />
            <Button
              aria-label={`Remove row ${at + 1}`}
              disabled={rows.length === 1}
              onClick={() => set(rows.filter((other) => other !== row))}
            >
              <X size={16} aria-hidden="true" />
            </Button>
          </li>
        ))}
      </ul>
      <Button onClick={add} className="mt-3">
        Add row
      </Button>
      {note && <p className="mt-2 text-console-muted text-xs">{note}</p>}
    </section>
  );
}
