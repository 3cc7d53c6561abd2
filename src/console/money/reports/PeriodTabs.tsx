/*
 * Turns a list of day counts into the chosen count and a ready row of tabs that changes it.
 */
import { useAddressChoice } from "../../../base/address-choices";
import { SegmentedTabs } from "../../../staff/kit/SegmentedTabs";
import { PERIODS, type PeriodDays } from "../../../staff/orders/period";

/** The selected period, kept in the page's address, and its tabs. */
export function usePeriod<Days extends PeriodDays>(choices: readonly Days[]) {
  // The second choice is passed along as the default, so the list needs at least two entries: 7,
  // 30, 90, 365 gives 30. Tabs work with text keys, so a picked key is turned back into a number;
  // the cast holds because the keys are made from the same choices.
  const [days, setDays] = useAddressChoice("days", choices, choices[1]);
  const tabs = (
    <SegmentedTabs
      label="Period"
      value={String(days)}
      onChange={(key) => setDays(Number(key) as Days)}
      options={choices.map((choice) => ({ key: String(choice), label: PERIODS[choice] }))}
    />
  );
  return { days, tabs };
}
