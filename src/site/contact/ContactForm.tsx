/*
 * Shows the contact form, keeps what is typed as a draft under the key "contact", and sends it
 * when submitted. One state value moves from idle to sending and then to sent or error, and it
 * decides which notice appears and whether the button is busy. Failed sends leave the fields as
 * they were, while a successful one resets them and drops the draft.
 */
import { type FormEvent, useState } from "react";
import { CONTACT_INFO } from "../../base/contact-info";
import { useLang } from "../../base/lang";
import { useDraftTexts } from "../../base/use-draft-state";
import { sendContactForm } from "../../documents/customer-notes";
import { toBengaliDigits } from "../../lib/numbers";
import { BusyButton } from "../../widgets/BusyButton";
import { Notice } from "../../widgets/Notice";
import { Select } from "../../widgets/Select";
import { TextArea } from "../../widgets/TextArea";
import { TextField } from "../../widgets/TextField";
import { FIGURES } from "../pages/figures";
import { PANEL, pageButton } from "../pages/info-look";
import { CONTACT_SUBJECTS, MAX_CONTACT_MESSAGE_LENGTH } from "./contact-message";

const { latestAnswerHours } = FIGURES.contact;

/**
 * Serves as the starting values, the reset values and the list of field names for bind. The cast
 * to string widens the subject's literal type; without it the field would accept no subject but
 * the first.
 */
const EMPTY = {
  name: "",
  email: "",
  phone: "",
  subject: CONTACT_SUBJECTS[0].en as string,
  message: "",
};

/** A form that sends a message to the team's mailbox; no account needed. */
export function ContactForm() {
  const { typed: form, type, forget } = useDraftTexts("contact", EMPTY);
  const [state, setState] = useState<"idle" | "sending" | "sent" | "error">("idle");
  const { t, say } = useLang();
  // Phone is optional and the subject starts out chosen, so these three decide whether sending is
  // possible.
  const isFilled = Boolean(form.name && form.email && form.message);

  // Gives an input its value and change handler from the field's name. The handler takes the text
  // itself, not an event, and passes on just that field: bind("email") calls type({ email: text
  // }).
  const bind = (field: keyof typeof EMPTY) => ({
    value: form[field],
    onChange: (text: string) => type({ [field]: text }),
  });

  async function send(event: FormEvent) {
    // Stops the browser from submitting the form itself and reloading the page.
    event.preventDefault();
    // A second submit during a running send ends here, so one click too many does not start
    // another request.
    if (!isFilled || state === "sending") return;
    setState("sending");
    // Here message is everything but the phone, not just the text. An empty phone is left out of
    // the request: spreading "" adds no key, while "017" adds { phone: "017" }.
    const { phone, ...message } = form;
    // Failure has to come back as a false result. A rejection would leave the state at "sending",
    // where the guard above turns down further submits.
    const isSent = await sendContactForm({ ...message, ...(phone && { phone }) });
    setState(isSent ? "sent" : "error");
    if (!isSent) return;
    // Resets the subject as well, for example from "Refund Request" back to "General Inquiry".
    type(EMPTY);
    forget();
  }

  // Subject options pair the English text as value with the translated text as label, so the draft
  // and the request hold English in either language.
  return (
    <form
      onSubmit={send}
      className={`mt-4 grid gap-x-5 gap-y-4 p-5 sm:grid-cols-2 md:p-8 ${PANEL}`}
    >
      <TextField
        label={t("Full Name", "আপনার নাম")}
        optional={false}
        placeholder={t("Your name", "পুরো নাম")}
        autoComplete="name"
        required
        {...bind("name")}
      />
      <TextField
        label={t("Email", "ইমেইল")}
        optional={false}
        type="email"
        placeholder="you@example.com"
        autoComplete="email"
        required
        {...bind("email")}
      />
      <TextField
        label={t("Phone / WhatsApp", "ফোন / WhatsApp")}
        type="tel"
        placeholder={t("Optional", "না দিলেও চলবে")}
        autoComplete="tel"
        {...bind("phone")}
      />
      <Select
        label={t("Subject", "কী নিয়ে")}
        {...bind("subject")}
        options={CONTACT_SUBJECTS.map((subject) => [subject.en, say(subject)] as const)}
      />
      <div className="sm:col-span-2">
        <TextArea
          label={t("Message", "মেসেজ")}
          optional={false}
          {...bind("message")}
          rows={5}
          required
          maxLength={MAX_CONTACT_MESSAGE_LENGTH}
          placeholder={t("How can we help?", "কীভাবে সাহায্য করতে পারি?")}
        />
      </div>
      <div className="grid gap-4 sm:col-span-2">
        {state === "sent" && (
          <Notice tone="success" role="status">
            {t(
              `✅ Message sent! We'll get back to you within ${latestAnswerHours} hours via email or WhatsApp.`,
              `✅ মেসেজ পেয়েছি! ${toBengaliDigits(latestAnswerHours)} ঘণ্টার মধ্যে ইমেইল বা WhatsApp-এ উত্তর দেব।`,
            )}
          </Notice>
        )}
        {state === "error" && <NotSent />}
        <BusyButton
          type="submit"
          busy={state === "sending"}
          busyText={t("Sending…", "পাঠানো হচ্ছে…")}
          disabled={!isFilled}
          look={pageButton()}
          className="w-full sm:justify-self-start sm:w-auto"
        >
          {t("Send Message", "মেসেজ পাঠান")}
        </BusyButton>
      </div>
    </form>
  );
}

/**
 * Offers the WhatsApp link when one is configured and otherwise asks the reader to try again. The
 * closing full stop is added in English alone, because the Bengali sentence ends with the number.
 */
function NotSent() {
  const { t } = useLang();
  const { bdPhone, bdWhatsAppHref } = CONTACT_INFO;
  return (
    <Notice tone="problem" role="alert">
      {t("Couldn't send your message.", "দুঃখিত, মেসেজটি পাঠানো যায়নি।")}{" "}
      {bdWhatsAppHref ? (
        <>
          {t("Please WhatsApp us directly at", "সরাসরি WhatsApp করুন:")}{" "}
          <a href={bdWhatsAppHref} className="whitespace-nowrap underline underline-offset-2">
            {bdPhone}
          </a>
          {t(".", "")}
        </>
      ) : (
        t("Please try again.", "আবার চেষ্টা করুন।")
      )}
    </Notice>
  );
}
