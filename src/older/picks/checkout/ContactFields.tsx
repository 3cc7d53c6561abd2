/*
 * Draws the inputs that both older checkout pages share: contact fields and the choice of delivery
 * method. Neither component keeps state; values come from the checkout's texts, and each change
 * goes back through its type function, which merges it into the draft.
 */
import { formatTakaRounded } from "../../../lib/money";
import { RadioGroup } from "../../../widgets/RadioGroup";
import { TextArea } from "../../../widgets/TextArea";
import { TextField } from "../../../widgets/TextField";
import { BD_DELIVERY_METHODS } from "../../pricing/shipping-costs";
import { isOwnMobile, type PicksCheckout } from "./use-picks-checkout";

/**
 * Asks for just the two members used here, so these components don't depend on how an order is
 * validated or placed.
 */
type CheckoutProps = { checkout: Pick<PicksCheckout, "texts" | "type"> };

/** Fields for the customer's name, phone and delivery address. */
export function ContactFields({ checkout: { texts, type } }: CheckoutProps) {
  const { name, mobile, email, city, address } = texts;
  // An empty number shows no error, although it still keeps the order from being placed.
  // "0171234567" has 10 digits and is marked wrong; "01712345678" passes.
  const isWrong = mobile.trim() !== "" && !isOwnMobile(mobile);
  return (
    <div className="grid gap-4 sm:grid-cols-2">
      <TextField
        label="Full Name"
        optional={false}
        value={name}
        onChange={(name) => type({ name })}
        placeholder="Nusrat Jahan"
        autoComplete="name"
        maxLength={200}
      />
      <TextField
        label="Mobile Number"
        optional={false}
        error={isWrong && "Enter a valid 11-digit Bangladeshi mobile number."}
        value={mobile}
        onChange={(mobile) => type({ mobile })}
        type="tel"
        placeholder="01XXXXXXXXX"
        autoComplete="tel-national"
        maxLength={40}
      />
      <TextField
        label="Email Address"
        optional={false}
        value={email}
        onChange={(email) => type({ email })}
        type="email"
        placeholder="you@example.com"
        autoComplete="email"
        maxLength={200}
      />
      <TextField
        label="City / District"
        optional={false}
        value={city}
        onChange={(city) => type({ city })}
        placeholder="Dhaka"
        autoComplete="address-level2"
        maxLength={200}
      />
      <div className="sm:col-span-2">
        <TextArea
          label="Full Address"
          optional={false}
          rows={2}
          value={address}
          onChange={(address) => type({ address })}
          placeholder="House, road, area..."
          autoComplete="street-address"
          maxLength={1_000}
        />
      </div>
    </div>
  );
}

/**
 * Built once when the module loads. The keys are what ends up in texts.deliveryMethod, and a cost
 * of 0 reads "Free" instead of an amount.
 */
const DELIVERY_CHOICES = Object.entries(BD_DELIVERY_METHODS).map(
  ([key, { label, cost }]) =>
    [key, `${label.en} — ${cost === 0 ? "Free" : formatTakaRounded(cost)}`] as const,
);

/**
 * Changing the method stores a typed text too, but it doesn't count as typed contact, so a saved
 * address stays in its short form.
 */
export const DeliveryChoice = ({
  legend,
  checkout: { texts, type },
}: CheckoutProps & { legend: string }) => (
  <RadioGroup
    label={legend}
    options={DELIVERY_CHOICES}
    value={texts.deliveryMethod}
    onChange={(deliveryMethod) => type({ deliveryMethod })}
  />
);
