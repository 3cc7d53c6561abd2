/*
 * Shows the B2B enquiry form and sends it. The form's values belong to the parent: each edit hands
 * a complete new EnquiryForm to onChange and comes back through the form prop. Only the sending
 * state and the last problem are kept here. After a successful submission onSent tells the parent,
 * which decides what to show next.
 */
import { ArrowRight } from "lucide-react";
import { type FormEvent, useState } from "react";
import { useLang } from "../../base/lang";
import { useBusy } from "../../lib/hooks";
import type { Sentence } from "../../lib/sentence";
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
import { buttonClass } from "../../widgets/button-class";
import { Select } from "../../widgets/Select";
import { TextArea } from "../../widgets/TextArea";
import { TextField } from "../../widgets/TextField";
import { HelpChips } from "./HelpChips";

/**
 * The section around the form takes its accessible name from the heading with this id.
 */
export const ENQUIRY_TITLE_ID = "b2b-enquiry-title";

/**
 * The services are left out because HelpChips edits them as a whole, while bind and choose handle
 * one text at a time.
 */
type TextName = Exclude<keyof EnquiryForm, "services">;

type BusinessEnquiryFormProps = {
  form: EnquiryForm;
  /**
   * Receives the whole form, not just the changed field, so the parent can store it as it is.
   */
  onChange: (form: EnquiryForm) => void;
  /**
   * Runs only when the submission was accepted; after a refusal the form stays open with its
   * values.
   */
  onSent: () => void;
};

export function BusinessEnquiryForm({ form, onChange, onSent }: BusinessEnquiryFormProps) {
  const { t, say, named } = useLang();
  // The empty string means that there is no problem, and the message box below is then left out.
  const [problem, setProblem] = useState<Sentence>("");
  const { busy, run } = useBusy();

  const send = (event: FormEvent) => {
    // Keeps the browser from submitting the form itself and loading a new page, which would cut
    // off the request.
    event.preventDefault();
    run(async () => {
      // Clears the message of an earlier attempt, so that it does not stand beside the busy button
      // during the next one.
      setProblem("");
      const answer = await submitBusinessEnquiry(form);
      // The reason is a Sentence and is put into words by say only when drawn, so it follows the
      // visitor's language.
      if (answer.ok) onSent();
      else setProblem(answer.reason);
    });
  };

  // Gives a field its value and change handler in one spread. For example, bind("city") reads
  // form.city and, on typing, passes on a copy of the form in which only city differs.
  const bind = (name: TextName) => ({
    value: form[name],
    // The copy starts from the form of this render, so a handler that changes several fields must
    // do so in one onChange call.
    onChange: (text: string) => onChange({ ...form, [name]: text }),
  });
  // Builds a select from stored option values and their names in the current language. An option
  // without a name, such as the leading "" that most callers add, reads "Choose…". The contact
  // ways are passed without such an addition.
  const choose = (name: TextName, label: string, options: readonly string[]) => (
    <Select
      label={label}
      value={form[name]}
      onChange={bind(name).onChange}
      options={options.map(
        (option) => [option, named(option) || t("Choose…", "বেছে নিন…")] as const,
      )}
    />
  );

  // With noValidate the browser does not block sending over the required, email or url fields.
  // Whatever submitBusinessEnquiry refuses appears in the status box instead, which stays in the
  // page and is hidden while empty.
  return (
    <form noValidate onSubmit={send} className="grid grid-cols-1 gap-x-5 gap-y-4 sm:grid-cols-2">
      <h3 id={ENQUIRY_TITLE_ID} className="text-lg sm:col-span-2">
        {t("B2B enquiry", "B2B ফর্ম")}
      </h3>
      <TextField
        label={t("Business name", "ব্যবসার নাম")}
        optional={false}
        {...bind("company")}
        autoComplete="organization"
        required
      />
      <TextField
        label={t("Your name", "আপনার নাম")}
        optional={false}
        {...bind("name")}
        autoComplete="name"
        required
      />
      <TextField
        label={t("Phone / WhatsApp", "ফোন / WhatsApp")}
        optional={false}
        {...bind("phone")}
        type="tel"
        autoComplete="tel"
        placeholder="01XXXXXXXXX"
        required
      />
      <TextField label={t("Email", "ইমেইল")} {...bind("email")} type="email" autoComplete="email" />
      {choose("businessType", t("Type of business", "ব্যবসার ধরন"), ["", ...BUSINESS_TYPES])}
      <TextField
        label={t("City", "শহর")}
        {...bind("city")}
        autoComplete="address-level2"
        placeholder={t("e.g. Dhaka", "যেমন ঢাকা")}
      />
      <div className="sm:col-span-2">
        <TextArea
          label={t("What do you want to source?", "কী পণ্য আনতে চান?")}
          optional={false}
          {...bind("products")}
          rows={4}
          placeholder={t(
            "Products, brands or links — and rough quantities if you know them",
            "পণ্য, ব্র্যান্ড বা লিংক লিখুন। জানা থাকলে আনুমানিক পরিমাণও দিন",
          )}
          required
        />
      </div>
      <div className="sm:col-span-2">
        <TextField
          label={
            <>
              {t("Product list link", "পণ্যের লিস্টের লিংক")}{" "}
              <span className="font-normal text-muted">
                {t(
                  "(optional — Google Sheet, Drive, catalogue)",
                  "(না দিলেও চলে: Google Sheet, Drive, ক্যাটালগ)",
                )}
              </span>
            </>
          }
          {...bind("listUrl")}
          type="url"
          inputMode="url"
          placeholder="https://"
        />
      </div>
      {choose("volume", t("Order value per month", "মাসে কত টাকার অর্ডার"), ["", ...MONTHLY_VALUES])}
      {choose("frequency", t("How often", "কত দিন পরপর"), ["", ...ORDER_FREQUENCIES])}
      <HelpChips chosen={form.services} onChange={(services) => onChange({ ...form, services })} />
      {choose("delivery", t("Delivery preference", "কেমন ডেলিভারি চান"), [
        "",
        ...DELIVERY_PREFERENCES,
      ])}
      {choose("contactBy", t("Best way to reach you", "কীভাবে যোগাযোগ করব"), CONTACT_WAYS)}
      <div role="status" className="empty:hidden sm:col-span-2">
        {problem && (
          <p className="rounded-card border border-b2b-line bg-b2b-tint px-4 py-3 font-medium text-b2b-dark text-sm">
            {say(problem)}
          </p>
        )}
      </div>
      <div className="flex flex-wrap items-center gap-x-5 gap-y-3 sm:col-span-2">
        <BusyButton
          type="submit"
          busy={busy}
          busyText={t("Sending…", "পাঠানো হচ্ছে…")}
          look={buttonClass("b2b")}
          className="max-sm:w-full"
        >
          {t("Send enquiry", "পাঠিয়ে দিন")}
          <ArrowRight size={18} aria-hidden="true" />
        </BusyButton>
        <p className="min-w-0 flex-1 basis-56 text-muted text-sm">
          {t(
            "We use these details only to prepare your B2B terms.",
            "এই তথ্য শুধু আপনার B2B শর্ত তৈরি করতে লাগে।",
          )}
        </p>
      </div>
    </form>
  );
}
