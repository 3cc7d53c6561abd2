/*
 * Shows the four inputs for a customer's contact details. It keeps no state: each change hands the
 * parent a whole new customer.
 */
import { TextField } from "../../../widgets/TextField";
import type { TypedCustomer } from "./typed-item";

type CustomerFieldsProps = {
  customer: TypedCustomer;
  onChange: (customer: TypedCustomer) => void;
  addressHint?: string;
};

export function CustomerFields({ customer, onChange, addressHint }: CustomerFieldsProps) {
  // Ties an input to the customer key of the same name. Typing copies the other keys unchanged,
  // and the address may have 500 characters where the others stop at 200.
  const field = (name: keyof TypedCustomer) => ({
    value: customer[name],
    onChange: (text: string) => onChange({ ...customer, [name]: text }),
    maxLength: name === "address" ? 500 : 200,
  });
  return (
    <div className="grid gap-3 sm:grid-cols-2">
      <TextField label="Customer name" {...field("name")} />
      <TextField
        label="Phone / WhatsApp"
        type="tel"
        placeholder="01XXXXXXXXX"
        {...field("phone")}
      />
      <TextField label="Email (optional)" type="email" {...field("email")} />
      <TextField label="Delivery address" placeholder={addressHint} {...field("address")} />
    </div>
  );
}
