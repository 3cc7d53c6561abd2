import { STUDIO_CHANNELS, type StudioQuoteState } from "../../../quotation/studio-quote";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { ChannelChoice } from "../typed-order/ChannelChoice";
import { CustomerFields } from "../typed-order/CustomerFields";

export type QuoteFormProps = {
  quote: StudioQuoteState;
  onChange: (changes: Partial<StudioQuoteState>) => void;
};

/** Whom the quotation is for, and how they have reached Zemora. */
export const CustomerCard = ({ quote: { customer, channel }, onChange }: QuoteFormProps) => (
  <AdminCard className="grid grid-cols-1 gap-3 p-4">
    <h2 className="text-base text-console-heading">Customer</h2>
    <fieldset className="capitalize">
      <legend className="sr-only">Channel</legend>
      <ChannelChoice
        value={channel}
        options={STUDIO_CHANNELS.map((its) => [its, its] as const)}
        onChange={(chosen) => onChange({ channel: chosen })}
      />
    </fieldset>
    <CustomerFields customer={customer} onChange={(typed) => onChange({ customer: typed })} />
  </AdminCard>
);
