/*
 * Lets an owner edit the rules for auction deposits and see their effect before saving. The number
 * fields write into the shared form, and the table below reckons the deposit for a few sample bids
 * twice, once with the saved prices and once with the edited ones.
 */
import { formatTakaRounded } from "../../../lib/money";
import { bidDeposit } from "../../../pricing/bid-pricing";
import { Table } from "../../../widgets/Table";
import { NumberRows, type NumberSetting } from "./SettingRow";
import { SettingsCard } from "./SettingsCard";
import type { SettingsForm } from "./use-settings-form";

/**
 * Each path points to a number inside the pricing object, so it has to match the structure there.
 */
export const BID_SETTINGS: NumberSetting[] = [
  {
    path: "bid.depositPct",
    label: "Deposit",
    note: "% of the customer's max bid (in taka at today's rate).",
    after: "%",
  },
  { path: "bid.minDepositBdt", label: "Minimum deposit", before: "৳" },
  {
    path: "bid.winPayDays",
    label: "Days to pay after winning",
    note: "After this, the deposit is kept.",
    after: "days",
  },
];

/**
 * The amounts also serve as row keys, so no two may be equal.
 */
const BID_DEPOSIT_EXAMPLES = [8_000, 30_000, 100_000];

export const BidSettingsTab = ({ form }: { form: SettingsForm }) => (
  <SettingsCard
    title="Zem Bid (Yahoo! Auctions & Mercari)"
    text="The customer pays a deposit before Zemora bids. If Zemora wins, the deposit comes off the final price."
  >
    <NumberRows form={form} settings={BID_SETTINGS} />
    <Table
      rows={BID_DEPOSIT_EXAMPLES}
      rowKey={String}
      empty=""
      columns={[
        { head: "Max bid in taka", cell: formatTakaRounded },
        {
          head: "Deposit now",
          // Stays the same while the owner types.
          cell: (bid) => formatTakaRounded(bidDeposit(form.saved.pricing, bid)),
          number: true,
        },
        {
          head: "After saving",
          // form.next includes the edits not saved yet, so this column follows the fields.
          cell: (bid) => formatTakaRounded(bidDeposit(form.next, bid)),
          number: true,
        },
      ]}
    />
  </SettingsCard>
);
