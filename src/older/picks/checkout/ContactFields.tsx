import { formatTakaRounded } from "../../../lib/money";
import { Field } from "../../../widgets/Field";
import { RadioChoice } from "../../../widgets/RadioChoice";
import { TextBox } from "../../../widgets/TextBox";
import { BD_DELIVERY_METHODS } from "../../pricing/shipping-costs";
import { isOwnMobile, type PicksCheckout } from "./use-picks-checkout";

type CheckoutProps = { checkout: Pick<PicksCheckout, "texts" | "type"> };

/** Who orders, and where it is delivered. */
export function ContactFields({ checkout: { texts, type } }: CheckoutProps) {
  const { name, mobile, email, city, address } = texts;
  const isWrong = mobile.trim() !== "" && !isOwnMobile(mobile);
  return (
    <div className="grid gap-4 sm:grid-cols-2">
      <Field label="Full Name *">
        {(ties) => (
          <TextBox
            {...ties}
            value={name}
            onChange={(text) => type({ name: text })}
            placeholder="Nusrat Jahan"
            autoComplete="name"
            maxLength={200}
          />
        )}
      </Field>
      <Field
        label="Mobile Number *"
        error={isWrong && "Enter a valid 11-digit Bangladeshi mobile number."}
      >
        {(ties) => (
          <TextBox
            {...ties}
            value={mobile}
            onChange={(text) => type({ mobile: text })}
            type="tel"
            placeholder="01XXXXXXXXX"
            autoComplete="tel-national"
            maxLength={40}
          />
        )}
      </Field>
      <Field label="Email Address *">
        {(ties) => (
          <TextBox
            {...ties}
            value={email}
            onChange={(text) => type({ email: text })}
            type="email"
            placeholder="you@example.com"
            autoComplete="email"
            maxLength={200}
          />
        )}
      </Field>
      <Field label="City / District *">
        {(ties) => (
          <TextBox
            {...ties}
            value={city}
            onChange={(text) => type({ city: text })}
            placeholder="Dhaka"
            autoComplete="address-level2"
            maxLength={200}
          />
        )}
      </Field>
      <div className="sm:col-span-2">
        <Field label="Full Address *">
          {(ties) => (
            <TextBox
              {...ties}
              rows={2}
              value={address}
              onChange={(text) => type({ address: text })}
              placeholder="House, road, area..."
              autoComplete="street-address"
              maxLength={1_000}
            />
          )}
        </Field>
      </div>
    </div>
  );
}

const DELIVERY_CHOICES = Object.entries(BD_DELIVERY_METHODS).map(([value, { label, cost }]) => ({
  value,
  label: `${label.en} — ${cost === 0 ? "Free" : formatTakaRounded(cost)}`,
}));

export const DeliveryChoice = ({
  legend,
  checkout: { texts, type },
}: CheckoutProps & { legend: string }) => (
  <RadioChoice
    legend={legend}
    choices={DELIVERY_CHOICES}
    value={texts.deliveryMethod}
    onChange={(deliveryMethod) => type({ deliveryMethod })}
  />
);
