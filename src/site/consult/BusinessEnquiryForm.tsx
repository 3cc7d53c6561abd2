import { ArrowRight } from "lucide-react";
import { type FormEvent, type ReactNode, useState } from "react";
import { useBusy } from "../../lib/hooks";
import { inEnglish } from "../../lib/sentence";
import {
  BUSINESS_TYPES,
  CONTACT_WAYS,
  DELIVERY_PREFERENCES,
  type EnquiryForm,
  MONTHLY_VALUES,
  ORDER_FREQUENCIES,
} from "../../quotation/business/enquiry-form";
import { submitBusinessEnquiry } from "../../quotation/business/submit-enquiry";
import { BusyButton } from "../../widgets/BusyButton";
import { Field, fieldClass } from "../../widgets/Field";
import { TextBox } from "../../widgets/TextBox";
import { HelpChips } from "./HelpChips";
import { actionClass } from "./look";

export const ENQUIRY_TITLE_ID = "b2b-enquiry-title";

type TextName = Exclude<keyof EnquiryForm, "services">;

type BusinessEnquiryFormProps = {
  form: EnquiryForm;
  onChange: (form: EnquiryForm) => void;
  onSent: () => void;
};

export function BusinessEnquiryForm({ form, onChange, onSent }: BusinessEnquiryFormProps) {
  const [problem, setProblem] = useState("");
  const { busy, run } = useBusy();

  const send = (event: FormEvent) => {
    event.preventDefault();
    run(async () => {
      setProblem("");
      const answer = await submitBusinessEnquiry(form);
      if (answer.ok) onSent();
      else setProblem(inEnglish(answer.reason));
    });
  };

  const bind = (name: TextName) => ({
    value: form[name],
    onChange: (text: string) => onChange({ ...form, [name]: text }),
  });
  const ask = (name: TextName, label: ReactNode, box: object = {}) => (
    <Field label={label}>{(ties) => <TextBox {...ties} {...box} {...bind(name)} />}</Field>
  );
  const choose = (name: TextName, label: string, options: readonly string[]) => (
    <Field label={label}>
      {(ties) => (
        <select
          {...ties}
          value={form[name]}
          onChange={({ target }) => bind(name).onChange(target.value)}
          className={fieldClass}
        >
          {options.map((option) => (
            <option key={option} value={option}>
              {option || "Choose…"}
            </option>
          ))}
        </select>
      )}
    </Field>
  );

  return (
    <form
      noValidate
      onSubmit={send}
      className="grid grid-cols-1 gap-x-5 gap-y-4 sm:grid-cols-2 **:focus-visible:border-b2b!"
    >
      <h3 id={ENQUIRY_TITLE_ID} className="text-lg sm:col-span-2">
        B2B enquiry
      </h3>
      {ask("company", "Business name *", { autoComplete: "organization", required: true })}
      {ask("name", "Your name *", { autoComplete: "name", required: true })}
      {ask("phone", "Phone / WhatsApp *", {
        ...{ type: "tel", autoComplete: "tel", placeholder: "01XXXXXXXXX", required: true },
      })}
      {ask("email", "Email", { type: "email", autoComplete: "email" })}
      {choose("businessType", "Type of business", ["", ...BUSINESS_TYPES])}
      {ask("city", "City", { autoComplete: "address-level2", placeholder: "e.g. Dhaka" })}
      <div className="sm:col-span-2">
        {ask("products", "What do you want to source? *", {
          rows: 4,
          placeholder: "Products, brands or links — and rough quantities if you know them",
          required: true,
        })}
      </div>
      <div className="sm:col-span-2">
        {ask(
          "listUrl",
          <>
            Product list link{" "}
            <span className="font-normal text-b2b-muted">
              (optional — Google Sheet, Drive, catalogue)
            </span>
          </>,
          { type: "url", inputMode: "url", placeholder: "https://" },
        )}
      </div>
      {choose("volume", "Order value per month", ["", ...MONTHLY_VALUES])}
      {choose("frequency", "How often", ["", ...ORDER_FREQUENCIES])}
      <HelpChips chosen={form.services} onChange={(services) => onChange({ ...form, services })} />
      {choose("delivery", "Delivery preference", ["", ...DELIVERY_PREFERENCES])}
      {choose("contactBy", "Best way to reach you", CONTACT_WAYS)}
      <div role="status" className="empty:hidden sm:col-span-2">
        {problem && (
          <p className="rounded-card border border-b2b-line bg-b2b-tint px-4 py-3 font-medium text-b2b-dark text-sm">
            {problem}
          </p>
        )}
      </div>
      <div className="flex flex-wrap items-center gap-x-5 gap-y-3 sm:col-span-2">
        <BusyButton
          type="submit"
          busy={busy}
          busyText="Sending…"
          look={actionClass("filled")}
          className="max-sm:w-full"
        >
          Send enquiry
          <ArrowRight size={18} aria-hidden="true" />
        </BusyButton>
        <p className="min-w-0 flex-1 basis-56 text-b2b-muted text-sm">
          We use these details only to prepare your B2B terms.
        </p>
      </div>
    </form>
  );
}
