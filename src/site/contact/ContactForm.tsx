import { type ChangeEvent, type FormEvent, useState } from "react";
import { CONTACT_INFO } from "../../base/contact-info";
import { sendContactForm } from "../../documents/customer-notes";
import { BusyButton } from "../../widgets/BusyButton";
import { Field, fieldClass } from "../../widgets/Field";
import { Notice } from "../../widgets/Notice";
import { TextField } from "../../widgets/TextField";
import { FIGURES } from "../pages/figures";
import { PANEL, pillClass } from "../pages/info-look";
import { CONTACT_SUBJECTS, MAX_CONTACT_MESSAGE_LENGTH } from "./contact-message";

const { latestAnswerHours } = FIGURES.contact;

const EMPTY = {
  name: "",
  email: "",
  phone: "",
  subject: CONTACT_SUBJECTS[0] as string,
  message: "",
};

/** A message to the team's mailbox, from anybody. */
export function ContactForm() {
  const [form, setForm] = useState(EMPTY);
  const [state, setState] = useState<"idle" | "sending" | "sent" | "error">("idle");
  const isFilled = Boolean(form.name && form.email && form.message);

  const bind = (field: keyof typeof EMPTY) => ({
    value: form[field],
    onChange: ({
      target,
    }: ChangeEvent<HTMLInputElement & HTMLTextAreaElement & HTMLSelectElement>) =>
      setForm({ ...form, [field]: target.value }),
  });

  async function send(event: FormEvent) {
    event.preventDefault();
    if (!isFilled || state === "sending") return;
    setState("sending");
    const { phone, ...message } = form;
    const isSent = await sendContactForm({ ...message, ...(phone && { phone }) });
    setState(isSent ? "sent" : "error");
    if (isSent) setForm(EMPTY);
  }

  return (
    <form
      onSubmit={send}
      className={`mt-4 grid gap-x-5 gap-y-4 p-5 sm:grid-cols-2 md:p-8 ${PANEL}`}
    >
      <TextField
        label="Full Name *"
        placeholder="Your name"
        autoComplete="name"
        required
        {...bind("name")}
      />
      <TextField
        label="Email *"
        type="email"
        placeholder="you@example.com"
        autoComplete="email"
        required
        {...bind("email")}
      />
      <TextField
        label="Phone / WhatsApp"
        type="tel"
        placeholder="Optional"
        autoComplete="tel"
        {...bind("phone")}
      />
      <Field label="Subject">
        {(ties) => (
          <select {...ties} {...bind("subject")} className={fieldClass}>
            {CONTACT_SUBJECTS.map((subject) => (
              <option key={subject}>{subject}</option>
            ))}
          </select>
        )}
      </Field>
      <div className="sm:col-span-2">
        <Field label="Message *">
          {(ties) => (
            <textarea
              {...ties}
              {...bind("message")}
              rows={5}
              required
              maxLength={MAX_CONTACT_MESSAGE_LENGTH}
              placeholder="How can we help?"
              className={`${fieldClass} h-auto resize-none py-2.5`}
            />
          )}
        </Field>
      </div>
      <div className="grid gap-4 sm:col-span-2">
        {state === "sent" && (
          <Notice tone="success" role="status">
            ✅ Message sent! We'll get back to you within {latestAnswerHours} hours via email or
            WhatsApp.
          </Notice>
        )}
        {state === "error" && <NotSent />}
        <BusyButton
          type="submit"
          busy={state === "sending"}
          busyText="Sending…"
          disabled={!isFilled}
          look={pillClass()}
          className="w-full sm:justify-self-start sm:w-auto"
        >
          Send Message
        </BusyButton>
      </div>
    </form>
  );
}

function NotSent() {
  const { bdPhone, bdWhatsAppHref } = CONTACT_INFO;
  return (
    <Notice tone="problem" role="alert">
      Couldn't send your message.{" "}
      {bdWhatsAppHref ? (
        <>
          Please WhatsApp us directly at{" "}
          <a href={bdWhatsAppHref} className="whitespace-nowrap underline underline-offset-2">
            {bdPhone}
          </a>
          .
        </>
      ) : (
        "Please try again."
      )}
    </Notice>
  );
}
