import { SelectBox } from "../widgets/SelectBox";
import { AUCTION_SORT_OPTIONS } from "./lot-order";
import type { LotAddress } from "./use-lot-address";

/** The order in which the lots stand. */
export const SortLots = ({ address, change }: LotAddress) => (
  <SelectBox
    label="Sort"
    value={address.get("sort") || "ending"}
    options={AUCTION_SORT_OPTIONS.map(({ key, label }) => [key, label] as const)}
    onChange={(sort) => change({ sort })}
  />
);
