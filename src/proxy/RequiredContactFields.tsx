/*
 * Shows the contact inputs of a form without keeping any state. Values and problems come from the
 * parent, and each edit goes back to it as a change of one field, which the parent has to merge
 * into its values.
 */
import { useLang } from "../base/lang";
import { TextField } from "../widgets/TextField";
import type { ContactField, ContactProblems, ContactValues } from "./contact-fields";

type RequiredContactFieldsProps = {
  /** Begins the id of every field. */
  idPrefix: string;
  values: ContactValues;
  /** Receives only the changed field. */
  onChange: (change: Partial<ContactValues>) => void;
  problems: ContactProblems;
  /**
   * Problems can be passed from the start; they stay hidden until this is true.
   */
  showErrors: boolean;
  /** Stacks the fields on wide screens too. */
  stacked?: boolean;
  /**
   * Without it, the email input isn't rendered, so a problem with the email would not be visible
   * either.
   */
  withEmail?: boolean;
};

/** The contact details that Zemora needs before it buys something in Japan. */
export function RequiredContactFields({
  idPrefix,
  values,
  onChange,
  problems,
  showErrors,
  stacked = false,
  withEmail = false,
}: RequiredContactFieldsProps) {
  const { t } = useLang();
  // Gives the props that all the inputs share. A missing value becomes empty text, so an input is
  // never handed undefined.
  const field = (name: ContactField) => ({
    id: `${idPrefix}-${name}`,
    value: values[name] ?? "",
    optional: false,
    required: true,
    error: showErrors && problems[name],
    onChange: (text: string) => onChange({ [name]: text }),
  });
  return (
    <div className="grid gap-4">
      <div className={`grid gap-4 ${stacked ? "" : "md:grid-cols-2"}`}>
        <TextField {...field("name")} label={t("Full name", "পুরো নাম")} autoComplete="name" />
        <TextField
          {...field("phone")}
          label={t("WhatsApp number", "WhatsApp নম্বর")}
          type="tel"
          autoComplete="tel"
          placeholder="01XXXXXXXXX"
        />
      </div>
      {withEmail && (
        <TextField
          {...field("email")}
          label={t("Email", "ইমেইল")}
          type="email"
          autoComplete="email"
          placeholder="name@example.com"
        />
      )}
      <TextField
        {...field("address")}
        label={t("Home delivery address in Bangladesh", "বাংলাদেশে বাসার ডেলিভারি ঠিকানা")}
        autoComplete="street-address"
        placeholder={t("House, road, area, city", "বাসা, রোড, এলাকা, শহর")}
      />
    </div>
  );
}
