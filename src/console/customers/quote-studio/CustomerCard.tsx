import { STUDIO_CHANNELS, type StudioQuoteState } from "../../../quotation/studio-quote";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { BUTTON_PRIMARY_CLASS, BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { FormText } from "../../../staff/kit/FormText";

export type QuoteFormProps = {
  quote: StudioQuoteState;
  onChange: (changes: Partial<StudioQuoteState>) => void;
};

/** Whom the quotation is for, and how they have reached Zemora. */
export function CustomerCard({ quote: { customer, channel }, onChange }: QuoteFormProps) {
  const field = (name: keyof typeof customer) => ({
    value: customer[name],
    onChange: (text: string) => onChange({ customer: { ...customer, [name]: text } }),
    maxLength: name === "address" ? 500 : 200,
  });
  return (
    <AdminCard className="grid grid-cols-1 gap-3 p-4">
      <h2 className="text-base text-console-heading">Customer</h2>
      <fieldset className="flex flex-wrap gap-2">
        <legend className="sr-only">Channel</legend>
        {STUDIO_CHANNELS.map((its) => (
          <button
            key={its}
            type="button"
            aria-pressed={its === channel}
            onClick={() => onChange({ channel: its })}
            className={`capitalize ${its === channel ? BUTTON_PRIMARY_CLASS : BUTTON_SECONDARY_CLASS}`}
          >
            {its}
          </button>
        ))}
      </fieldset>
      <div className="grid gap-3 sm:grid-cols-2">
        <FormText label="Customer name" {...field("name")} />
        <FormText
          label="Phone / WhatsApp"
          type="tel"
          placeholder="01XXXXXXXXX"
          {...field("phone")}
        />
        <FormText label="Email (optional)" type="email" {...field("email")} />
        <FormText label="Delivery address" {...field("address")} />
      </div>
    </AdminCard>
  );
}
