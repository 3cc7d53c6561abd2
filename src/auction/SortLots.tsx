/*
 * Ties a select to the `sort` parameter of the address, without state of its own: a missing or
 * empty value shows as "ending", and a choice goes to `change`.
 */
import { useLang } from "../base/lang";
import { Select } from "../widgets/Select";
import { AUCTION_SORT_OPTIONS } from "./lot-order";
import type { LotAddress } from "./use-lot-address";

/** Selects the sort order of the lots. */
export function SortLots({ address, change }: LotAddress) {
  const { t, say } = useLang();
  return (
    <Select
      aria-label={t("Sort", "সাজান")}
      value={address.get("sort") || "ending"}
      options={AUCTION_SORT_OPTIONS.map(({ key, label }) => [key, say(label)] as const)}
      onChange={(sort) => change({ sort })}
    />
  );
}
