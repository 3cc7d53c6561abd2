import type { ComponentProps } from "react";
import { useLang } from "../base/lang";
import type { Sentence } from "../lib/sentence";
import { fieldClass } from "../widgets/Field";
import type { ContactField, ContactProblems, ContactValues } from "./contact-fields";

type RequiredContactFieldsProps = {
  /** Begins the id of every field. */
  idPrefix: string;
  values: ContactValues;
  /** Gets the one field that has changed. */
  onChange: (change: Partial<ContactValues>) => void;
  problems: ContactProblems;
  showErrors: boolean;
  /** One field below the other on wide screens too. */
  stacked?: boolean;
  withEmail?: boolean;
};

/** What Zemora has to know of a customer before it buys something in Japan. */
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
  const field = (name: ContactField) => ({
    id: `${idPrefix}-${name}`,
    value: values[name] ?? "",
    problem: showErrors && problems[name],
    onChange: ({ target }: { target: { value: string } }) => onChange({ [name]: target.value }),
  });
  return (
    <div className="grid gap-4">
      <div className={`grid gap-4 ${stacked ? "" : "md:grid-cols-2"}`}>
        <ContactInput {...field("name")} label={t("Full name", "পুরো নাম")} autoComplete="name" />
        <ContactInput
          {...field("phone")}
          label={t("WhatsApp number", "WhatsApp নম্বর")}
          type="tel"
          autoComplete="tel"
          placeholder="01XXXXXXXXX"
        />
      </div>
      {withEmail && (
        <ContactInput
          {...field("email")}
          label={t("Email", "ইমেইল")}
          type="email"
          autoComplete="email"
          placeholder="name@example.com"
        />
      )}
      <ContactInput
        {...field("address")}
        label={t("Home delivery address in Bangladesh", "বাংলাদেশে বাসার ডেলিভারি ঠিকানা")}
        autoComplete="street-address"
        placeholder={t("House, road, area, city", "বাসা, রোড, এলাকা, শহর")}
      />
    </div>
  );
}

type ContactInputProps = ComponentProps<"input"> & {
  id: string;
  label: string;
  problem: Sentence | false | undefined;
};

function ContactInput({ id, label, problem, ...input }: ContactInputProps) {
  const { say } = useLang();
  return (
    <div>
      <label htmlFor={id} className="mb-1.5 block font-semibold text-sm">
        {label}
        <span aria-hidden="true" className="text-live">
          {" "}
          *
        </span>
      </label>
      <input
        type="text"
        {...input}
        id={id}
        required
        aria-invalid={problem ? true : undefined}
        aria-describedby={problem ? `${id}-err` : undefined}
        className={fieldClass}
      />
      {problem && (
        <p id={`${id}-err`} role="alert" className="mt-1.5 font-medium text-live text-sm">
          {say(problem)}
        </p>
      )}
    </div>
  );
}
