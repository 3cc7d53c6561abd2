/*
 * Builds one text row for each payment field from a single list, and reads and writes the values
 * through the shared settings form. Nothing is saved here: typing only changes `form.edited`.
 */
import { asText } from "../../../lib/records";
import { PHONE_ACCOUNTS } from "../../../order/payment-details";
import { Notice } from "../../../widgets/Notice";
import { TextField } from "../../../widgets/TextField";
import { SettingRow } from "./SettingRow";
import { SettingsCard } from "./SettingsCard";
import { settingAt } from "./setting-paths";
import type { SettingsForm } from "./use-settings-form";

/**
 * The phone accounts come first, with their names joined: names A and B give "A / B number". A
 * dotted path such as "bank.branch" reaches into a nested object.
 */
export const PAYMENT_FIELDS = [
  ...PHONE_ACCOUNTS.map(({ field, names }) => ({
    path: field,
    label: `${names.join(" / ")} number`,
    placeholder: "01XXXXXXXXX",
  })),
  { path: "bank.bankName", label: "Bank name", placeholder: "e.g. Dutch-Bangla Bank" },
  { path: "bank.accountName", label: "Account name", placeholder: "" },
  { path: "bank.accountNumber", label: "Account number", placeholder: "" },
  { path: "bank.branch", label: "Branch", placeholder: "" },
];

/**
 * Paths are relative to `payment` for reading and setting, but `isChanged` needs the "payment."
 * prefix. The warnings look at the saved values, so typing a number doesn't remove one before it
 * is saved.
 */
export const PaymentDetailsTab = ({ form }: { form: SettingsForm }) => (
  <SettingsCard
    title="Where customers send money"
    text="Shown on every order payment box, chat order link and invoice."
  >
    {PAYMENT_FIELDS.map(({ path, label, placeholder }) => (
      <SettingRow key={path} label={label} changed={form.isChanged(`payment.${path}`)}>
        <TextField
          aria-label={label}
          placeholder={placeholder}
          value={asText(settingAt(form.edited.payment, path))}
          onChange={(text) => form.setPayment(path, text)}
          className="sm:w-72"
        />
      </SettingRow>
    ))}
    {PHONE_ACCOUNTS.filter(({ field }) => !form.saved.payment[field]).map(({ field, names }) => (
      <Notice key={field} tone="warning">
        No {names[0]} number is set — customers only see "send money" without a number.
      </Notice>
    ))}
  </SettingsCard>
);
