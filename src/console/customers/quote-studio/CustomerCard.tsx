/*
 * Lets staff choose the channel and type the customer's details, and reports each edit upwards
 * without keeping any state.
 */
import { STUDIO_CHANNELS, type StudioQuoteState } from "../../../quotation/studio-quote";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { ChannelChoice } from "../order-entry/ChannelChoice";
import { CustomerFields } from "../order-entry/CustomerFields";

/**
 * Also the props of the cards for extras and discounts. The parent merges the changes, so a card
 * sends only the fields that it touched.
 */
export type QuoteFormProps = {
  quote: StudioQuoteState;
  onChange: (changes: Partial<StudioQuoteState>) => void;
};

/**
 * Pairs each channel with a label that starts with a capital, so "abc" gives ["abc", "Abc"]. The
 * stored value stays as it was.
 */
const CHANNELS = STUDIO_CHANNELS.map(
  (channel) => [channel, channel.charAt(0).toUpperCase() + channel.slice(1)] as const,
);

export const CustomerCard = ({ quote: { customer, channel }, onChange }: QuoteFormProps) => (
  <AdminCard className="grid grid-cols-1 gap-3 p-4">
    <h2 className="text-base text-console-heading">Customer</h2>
    <fieldset>
      <legend className="sr-only">Channel</legend>
      <ChannelChoice
        value={channel}
        options={CHANNELS}
        onChange={(chosen) => onChange({ channel: chosen })}
      />
    </fieldset>
    <CustomerFields customer={customer} onChange={(typed) => onChange({ customer: typed })} />
  </AdminCard>
);
