import { FormText } from "../../../staff/kit/FormText";
import type { TypedCustomer } from "./typed-item";

type CustomerFieldsProps = {
  customer: TypedCustomer;
  onChange: (customer: TypedCustomer) => void;
  addressHint?: string;
};

/** Whom something is for. */
export function CustomerFields({ customer, onChange, addressHint }: CustomerFieldsProps) {
  const field = (name: keyof TypedCustomer) => ({
    value: customer[name],
    onChange: (text: string) => onChange({ ...customer, [name]: text }),
    maxLength: name === "address" ? 500 : 200,
  });
  return (
    <div className="grid gap-3 sm:grid-cols-2">
      <FormText label="Customer name" {...field("name")} />
      <FormText label="Phone / WhatsApp" type="tel" placeholder="01XXXXXXXXX" {...field("phone")} />
      <FormText label="Email (optional)" type="email" {...field("email")} />
      <FormText label="Delivery address" placeholder={addressHint} {...field("address")} />
    </div>
  );
}
