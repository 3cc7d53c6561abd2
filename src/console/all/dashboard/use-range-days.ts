import { useAddressChoice } from "../../../base/address-choices";
import { RANGE_OPTIONS, valuesOf } from "./view-choices";

/** Days that the chart and the sales figures cover. */
export const useRangeDays = () => useAddressChoice("days", valuesOf(RANGE_OPTIONS), 14);
